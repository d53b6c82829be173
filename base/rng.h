// The game's only source of chance: one 64-bit word of state beside the seed that it grew from. Both are saved, so a
// loaded run draws what it would have drawn.
#pragma once

#include <cstdint>

namespace quorvane {

class Rng {
  public:
    Rng() = default;
    explicit Rng(uint64_t seed) { set_seed(seed); }

    // Restarts the sequence.
    void set_seed(uint64_t seed);
    uint64_t seed() const { return seed_; }
    // As hash texts print it.
    int64_t signed_seed() const { return static_cast<int64_t>(seed_); }

    uint64_t state() const { return state_; }
    void set_state(uint64_t state) { state_ = state; } // goes on where a save left it

    // Raw 32 bits.
    uint32_t bits();
    // From 0 up to, but not including, 1.
    double uniform();
    double uniform(double low, double high) { return low + (high - low) * uniform(); }
    // A whole number, both ends included. One draw, whatever the range.
    int whole(int low, int high);
    // Two uniforms a draw; no spare value is kept, for no save would hold it.
    double normal(double mean = 0, double deviation = 1);

  private:
    uint64_t next();

    uint64_t seed_ = 0;
    uint64_t state_ = 0;
};

} // namespace quorvane
