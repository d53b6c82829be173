// The founder's homes: their garages and interiors, the household staff, and what a hurried sale costs.
#pragma once

#include "catalogue/luxuries.h"

#include <array>
#include <string_view>

namespace quorvane::Db {

struct HomeBays {
    std::string_view id;
    int bays = 2;
};
extern const Table<HomeBays> HOME_BAYS;
// The driveway is everybody's, with or without a home.
inline constexpr int DRIVEWAY_BAYS = 2;

// The interior picture of a home; one without an entry takes a shell of the set by the hash of its id.
struct MansionShell {
    std::string_view id;
    std::string_view shell;
};
extern const Table<MansionShell> MANSION_SHELLS;
inline constexpr std::array<std::string_view, 13> MANSION_SHELL_SET{
    "shell_night", "shell_estate", "shell_desert", "shell_garden", "shell_beach",  "shell_marble", "shell_manor",
    "shell_dusk",  "shell_alpine", "shell_palm",   "shell_drive",  "shell_atrium", "shell_crystal"};

// A role of the household, filled at most once; its wage is paid each month from the founder's pocket.
struct StaffSpec {
    std::string_view id;
    std::string_view name;
    double cost = 0;
    Perk effect = Perk::NONE;
    double power = 0;
    std::string_view desc;
};
// In the order of the staff tab.
extern const Table<StaffSpec> STAFF;

// What remains of a piece's resale value when it has to be sold today.
inline constexpr double DISTRESS_HAIRCUT = 0.8;

} // namespace quorvane::Db
