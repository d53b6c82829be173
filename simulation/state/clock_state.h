// When a run is, how fast it goes, and its chance.
#pragma once

#include "base/fields.h"
#include "base/rng.h"

#include <array>
#include <cstdint>

namespace quorvane {

inline constexpr int START_YEAR = 2026;

struct ClockState {
    int year = START_YEAR;
    int month = 1;
    int months_elapsed = 0;
};
template <class Fields> void fields(Fields& f, ClockState& s) {
    f("year", s.year);
    f("month", s.month);
    f("months_elapsed", s.months_elapsed);
}

// How fast the months go by at present.
struct Pace {
    int speed = 0;
    double _accum = 0; // frame time gathered toward the next month
    bool held = false; // by something that the player has to read first
};

// What sets the seeds of the other generators apart from the run's own.
inline constexpr uint64_t FILM_OFFSET = 101;
inline constexpr uint64_t PENNY_DICE = 0x50454E4E; // "PENN"
inline constexpr uint64_t FOREX_DICE = 0x464F5245; // "FORE"
inline constexpr uint64_t SLOT_DICE = 0x534C4F54;  // "SLOT"

struct Generators {
    Rng _rng; // its seed is the seed of the run
    Rng _film_rng;
    Rng _penny_rng;
    Rng _fx_rng;
    Rng _slot_rng;
};

// How the generators are saved. Each state has two keys, as a number and as a text: the text is exact and wins. Only
// the run's own seed is saved; the others follow from it.
struct SavedRng {
    const char* key;
    Rng Generators::* generator;
    uint64_t offset;
    uint64_t flips;

    uint64_t seed(uint64_t of_run) const { return (of_run + offset) ^ flips; }
};
inline constexpr std::array<SavedRng, 5> SAVED_RNGS = {{
    {"rng_state", &Generators::_rng, 0, 0},
    {"film_state", &Generators::_film_rng, FILM_OFFSET, 0},
    {"penny_state", &Generators::_penny_rng, 0, PENNY_DICE},
    {"fx_state", &Generators::_fx_rng, 0, FOREX_DICE},
    {"slot_state", &Generators::_slot_rng, 0, SLOT_DICE},
}};

} // namespace quorvane
