/*
 * Fixed data for the player's homes: how many bays each has, which shell some of them use, and the
 * staff who can be hired with their wage and effect. The rows are private constexpr arrays, and
 * other code reaches them through the three tables at the end. Bays and shells are tied only by
 * the text of the home's id, so renaming a home means changing it in both lists.
 */
#include "catalogue/homes.h"

namespace quorvane::Db {
namespace {

using enum Perk;

// Not sorted by bays: home_marblecourt with 8 follows mansion_beverly with 10.
constexpr HomeBays BAY_ROWS[] = {
    {"penthouse", 2},        {"townhouse", 2},       {"beachhouse", 3},     {"chalet", 3},
    {"vineyard", 4},         {"ranch", 6},           {"manor", 6},          {"island", 6},
    {"castle", 8},           {"mansion_lake", 8},    {"estate_country", 8}, {"mansion_beverly", 10},
    {"home_marblecourt", 8}, {"home_cliffhouse", 8}, {"home_hanging", 10},  {"home_arcology", 10},
    {"home_palazzo", 10},    {"home_skydeck", 12},   {"home_pavilion", 12}, {"home_helix", 14},
    {"home_oasis", 12},      {"home_citadel", 14},   {"home_crystal", 16},  {"home_harbour", 16},
    {"home_keep", 20},
};

// Covers fewer homes than the bays do: home_keep, for one, has 20 bays but no row here, so a
// lookup must allow for a missing id. Homes may share a shell, as beachhouse and island do.
constexpr MansionShell SHELL_ROWS[] = {
    {"penthouse", "shell_night"},      {"townhouse", "shell_estate"},     {"beachhouse", "shell_beach"},
    {"chalet", "shell_alpine"},        {"vineyard", "shell_garden"},      {"ranch", "shell_desert"},
    {"manor", "shell_manor"},          {"island", "shell_beach"},         {"castle", "shell_manor"},
    {"mansion_lake", "shell_marble"},  {"estate_country", "shell_drive"}, {"mansion_beverly", "shell_palm"},
    {"home_arcology", "shell_atrium"}, {"home_crystal", "shell_crystal"},
};

// clang-format off
// role, name, wage, effect, power, flavour line
constexpr StaffSpec STAFF_ROWS[] = {
    {"driver", "Personal Driver", 30'000, STANDING, 0.015,
     "Knows every short cut, and forgets every address."},
    {"chef", "Private Chef", 45'000, STANDING, 0.02,
     "Cooks for twelve at an hour's notice and calls it a quiet night."},
    {"house", "House Staff", 60'000, STANDING, 0.025,
     "The beds are made, the silver shines, and nobody has ever seen it happen."},
    {"pilots", "Flight Crew", 90'000, UPKEEP, 0.02,
     "They have filed the flight plan before you have finished saying lunch."},
    {"bodyguards", "Bodyguards", 55'000, STANDING, 0.03,
     "Two steps behind, one step ahead."},
    {"security", "Security Detail", 75'000, STANDING, 0.04,
     "They know the gate, the garden and what the postman had for breakfast."},
    {"pr", "PR Team", 120'000, BRAND, 4.0,
     "Can turn no comment into a compliment, in four languages."},
    {"lawyers", "Retained Lawyers", 150'000, DEALS, 0.03,
     "They read the small print, because they wrote most of it."},
};
// clang-format on

} // namespace

// constinit makes the compiler reject a table that would need code at startup, so static
// initialisers elsewhere can already read it.
constinit const Table<HomeBays> HOME_BAYS{BAY_ROWS};
constinit const Table<MansionShell> MANSION_SHELLS{SHELL_ROWS};
// The scale of power depends on the effect: the BRAND row has 4.0, the others 0.015 to 0.04.
// Giving a row another effect therefore calls for a new power too.
constinit const Table<StaffSpec> STAFF{STAFF_ROWS};

} // namespace quorvane::Db
