/*
 * Every draw adds a fixed step to the state and scrambles the sum, so the state alone decides what
 * follows.
 */
#include "base/rng.h"

#include <cmath>
#include <numbers>

namespace quorvane {

namespace {

uint64_t mixed(uint64_t z) {
    z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9u;
    z = (z ^ (z >> 27)) * 0x94d049bb133111ebu;
    return z ^ (z >> 31);
}

} // namespace

void Rng::set_seed(uint64_t seed) {
    seed_ = seed;
    // Runs of neighbouring seeds must not walk the same path a few steps apart.
    state_ = mixed(seed + 0x9e3779b97f4a7c15u);
}

uint64_t Rng::next() {
    state_ += 0x9e3779b97f4a7c15u;
    return mixed(state_);
}

uint32_t Rng::bits() { return static_cast<uint32_t>(next() >> 32); }

// A double holds 53 bits exactly, so the largest result stays just below 1.
double Rng::uniform() { return static_cast<double>(next() >> 11) * 0x1.0p-53; }

int Rng::whole(int low, int high) {
    if (high < low) high = low;
    // Counted in 64 bits, as the full range of int has 2^32 values. From 1 to 6, bits of
    // 0x80000000 give 1 + 3 = 4.
    const uint64_t count = static_cast<uint64_t>(static_cast<int64_t>(high) - low + 1);
    return static_cast<int>(low + static_cast<int64_t>((bits() * count) >> 32));
}

double Rng::normal(double mean, double deviation) {
    // Taking the uniform from 1 keeps zero away from the logarithm.
    const double radius = std::sqrt(-2.0 * std::log(1.0 - uniform()));
    const double turn = 2.0 * std::numbers::pi * uniform();
    return mean + deviation * radius * std::cos(turn);
}

} // namespace quorvane
