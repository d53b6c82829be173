// Where business happens: cities, and the plots of their maps.
#pragma once

#include "base/fields.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <string>

namespace quorvane {

struct Plot {
    double traffic = 1; // footfall
    int unit = -1;      // id of the unit that stands here
    int city = 0;
    int rival = -1; // position in `rivals` of the firm whose store stands here
    std::optional<std::string> rival_kind;
    std::optional<std::string> estate; // the founder's home that stands here

    // Within what any place sees, in whole hundredths.
    void set_traffic(double footfall) { traffic = std::round(std::clamp(footfall, 0.45, 1.75) * 100) / 100; }
    bool is_free() const { return unit == -1 && rival == -1 && (!estate || estate->empty()); }
};
template <class Fields> void fields(Fields& f, Plot& plot) {
    f("traffic", plot.traffic);
    f("unit", plot.unit);
    f("city", plot.city);
    f("rival", plot.rival);
    f("rival_kind", plot.rival_kind);
    f("estate", plot.estate);
}

// A city's plots are the run of `cols` × `rows` entries of the game's plots from `first_plot` on, row by row.
struct City {
    std::string name;
    std::string country = "usa";
    std::string desc;
    double demand = 1;
    double wealth = 1;
    double rent = 1;
    int first_plot = 0;
    bool open = true;
    std::string map;
    int cols = 15;
    int rows = 15;
    std::optional<bool> seeded; // rival stores were placed here by a load

    int plot_count() const { return cols * rows; }
};
template <class Fields> void fields(Fields& f, City& city) {
    f("name", city.name);
    f("country", city.country);
    f("desc", city.desc);
    f("demand", city.demand);
    f("wealth", city.wealth);
    f("rent", city.rent);
    f("first_plot", city.first_plot);
    f("open", city.open);
    f("map", city.map);
    f("cols", city.cols);
    f("rows", city.rows);
    f("seeded", city.seeded);
}

} // namespace quorvane
