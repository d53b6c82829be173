// A computer-run firm. It owns no units: its stores are marks on the plots of the map.
#pragma once

#include "base/fields.h"

#include <algorithm>
#include <array>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// The categories that rivals trade in, in the order of a rival's `focus`.
inline constexpr std::array<std::string_view, 6> FOCUS_CATS = {"Food",   "Household",   "Apparel",
                                                               "Health", "Electronics", "Auto"};
// A category's position there; the number of them for any other category.
constexpr size_t focus_position(std::string_view cat) {
    return static_cast<size_t>(std::ranges::find(FOCUS_CATS, cat) - FOCUS_CATS.begin());
}

inline constexpr double RIVAL_FAIL_SIZE = 0.18; // at this size an established rival collapses

struct Rival {
    std::string name;
    std::string ceo;
    double ceo_stake = 0.3;
    std::string kind = "retail";
    std::array<double, 6> focus{0.5, 0.5, 0.5, 0.5, 0.5, 0.5}; // by `FOCUS_CATS`; one that a save leaves out is half
    double size = 1;
    std::map<std::string, double> cat_rev;
    double price_idx = 1;
    double quality = 45;
    double brand = 20;
    double momentum = 0;
    double vigour = 1;
    int age = 0;
    double shares = 5'000'000;
    double held = 0; // by the player's company
    double cost = 0;
    double revenue = 0;
    double earnings = 0;
    double ttm = 0;
    double house_book = 0;
    double price = 6;
    int logo = 0;
    std::vector<double> hist;
    double shock = 1;
    double house_pnl = 0;
    double grudge = 0;
    double ad_spend = 0;

    // Every rival trades a little in what is none of the categories.
    double focus_on(size_t position) const { return position < focus.size() ? focus[position] : 0.5; }
    double focus_on(std::string_view cat) const { return focus_on(focus_position(cat)); }
};

// The focus is saved as a map from category to weight.
struct FocusMap {
    std::array<double, 6>& weights;
};
template <class Fields> void fields(Fields& f, FocusMap& focus) {
    for (size_t i = 0; i < FOCUS_CATS.size(); ++i) f(FOCUS_CATS[i], focus.weights[i]);
}
template <class Fields> void fields(Fields& f, Rival& r) {
    FocusMap focus{r.focus};
    f("name", r.name);
    f("ceo", r.ceo);
    f("ceo_stake", r.ceo_stake);
    f("kind", r.kind);
    f("focus", focus);
    f("size", r.size);
    f("cat_rev", r.cat_rev);
    f("price_idx", r.price_idx);
    f("quality", r.quality);
    f("brand", r.brand);
    f("momentum", r.momentum);
    f("vigour", r.vigour);
    f("age", r.age);
    f("shares", r.shares);
    f("held", r.held);
    f("cost", r.cost);
    f("revenue", r.revenue);
    f("earnings", r.earnings);
    f("ttm", r.ttm);
    f("house_book", r.house_book);
    f("price", r.price);
    f("logo", r.logo);
    f("hist", r.hist);
    f("shock", r.shock);
    f("house_pnl", r.house_pnl);
    f("grudge", r.grudge);
    f("ad_spend", r.ad_spend);
}

} // namespace quorvane
