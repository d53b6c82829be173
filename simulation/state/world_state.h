// The cities, their plots, and the national economy.
#pragma once

#include "simulation/state/place.h"

#include <map>
#include <string>
#include <vector>

namespace quorvane {

struct WorldState {
    std::vector<City> cities;
    std::vector<Plot> plots;
    std::map<std::string, bool> countries_open; // a new run opens the home country
    int world_grew_month = -99;
    int world_repair_rev = 0;
    double economy = 1;
    double _econ_drift = 0;
};
template <class Fields> void fields(Fields& f, WorldState& s) {
    f("economy", s.economy);
    f("econ_drift", s._econ_drift);
    f("plots", s.plots);
    f("cities", s.cities);
    f("countries_open", s.countries_open);
    f("world_grew_month", s.world_grew_month);
    f("world_repair_rev", s.world_repair_rev);
}

} // namespace quorvane
