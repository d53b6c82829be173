// The rooms in which the founder's collection stands, and what belongs in each.
#pragma once

#include "base/geometry.h"
#include "base/short_list.h"
#include "base/table.h"

#include <string_view>
#include <vector>

namespace quorvane {

struct CollectionRoomSpec {
    std::string_view id;
    std::string_view title;
    std::string_view category; // of luxuries
    // Where several rooms share a category: the pieces of this one, by id or by how the id begins
    ShortList<std::string_view, 4> types;
    std::string_view prefix;
    int capacity = 10; // pieces on a page
    std::string_view backdrop;
    double door = 0; // how far down the backdrop the part lies that its door shows: 0 its top, 1 its foot
    // A display case: a piece's width as a share of the picture's, and whether it stands on its place or hangs around
    // it
    double slot = 0;
    bool shelf = false;
    // A floor, where there are no places: the largest piece's width as a share of the stage's, how far up and down
    // pieces may stand, and how much of their difference in size is shown
    double item_w = 0;
    double y_from = 0;
    double y_to = 1;
    double gamma = 1;
    std::string_view empty; // what is said of it while it holds nothing

    bool is_case() const { return slot > 0; }
};
extern const Table<CollectionRoomSpec> ROOMS;

bool belongs(const CollectionRoomSpec& room, std::string_view piece);

// Where a display case sets so many pieces, as shares of its picture, in the order in which they fill.
std::vector<Vec2> case_places(const CollectionRoomSpec& room, int pieces);

} // namespace quorvane
