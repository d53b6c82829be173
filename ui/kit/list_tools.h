// Searching and sorting for pages with long lists. The page keeps one `ListState` for each list as a field of its own;
// the controls write to it and then ask for a rebuild.
#pragma once

#include "scene/scene.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <limits>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quorvane {

struct ListState {
    std::string q;    // the query as typed
    std::string sort; // the key of the chosen option; the first one while empty
    bool desc = true;
};

namespace ListTools {

struct SortOption {
    std::string_view key;
    std::string_view label;
};

// Rebuilds on Enter and when the field is left, not at each letter.
TextField* search_field(ListState& state, std::string placeholder, std::function<void()> on_change);
// In a line where the page is wide, else below a caption.
Control* sort_row(ListState& state, const std::vector<SortOption>& options, std::function<void()> on_change,
                  bool in_a_line = false);
Label* result_count(int shown, int total);

bool matches(const ListState& state, std::string_view text);

// Sorts the rows by the number that `value_of(row)` gives. Equal rows keep their order; no number counts as the lowest.
template <class Rows, class ValueOf> Rows& apply_sort(const ListState& state, Rows& rows, ValueOf value_of) {
    using Valued = std::pair<double, typename Rows::value_type>; // a number may take long to find
    std::vector<Valued> valued;
    for (auto& row : rows) {
        const double value = static_cast<double>(value_of(row));
        valued.emplace_back(std::isnan(value) ? -std::numeric_limits<double>::infinity() : value, std::move(row));
    }
    if (state.desc)
        std::ranges::stable_sort(valued, std::greater(), &Valued::first);
    else
        std::ranges::stable_sort(valued, {}, &Valued::first);
    std::ranges::transform(valued, rows.begin(), [](Valued& each) { return std::move(each.second); });
    return rows;
}

} // namespace ListTools
} // namespace quorvane
