/*
 * Holds the table of rooms and answers two questions about a row: whether a luxury belongs in it,
 * and where a display case sets its pieces. Rows with a slot width are cases, and case_places()
 * gives their places as shares of the picture. The dock and the hangar have no slot and carry a
 * width, a depth range and a gamma for a floor instead.
 */
#include "ui/collection/collection_rooms.h"

#include "catalogue/luxuries.h"

#include <algorithm>

namespace quorvane {

namespace {

// A case's capacity must not exceed its places: 3 by 5 on the wall, 5 by 6 cushions, and 2 by 5 on
// the shelves, which matches the default of 10.
constexpr CollectionRoomSpec ROOM_ROWS[] = {
    {.id = "gallery",
     .title = "Your gallery",
     .category = "Art",
     .capacity = 15,
     .backdrop = "gallery_bg",
     .door = 0.82,
     .slot = 0.22,
     .empty = "Bare walls and very good lighting. The gallery fills up one auction at a time."},
    {.id = "watches",
     .title = "Your watches",
     .category = "Watches",
     .capacity = 30,
     .backdrop = "watchcase_bg",
     .door = 0.3,
     .slot = 0.15,
     .empty = "Thirty empty cushions, lit and waiting."},
    {.id = "jewelry",
     .title = "Your jewelry",
     .category = "Jewelry",
     .backdrop = "vitrine_bg",
     .door = 0.2,
     .slot = 0.3,
     .shelf = true,
     .empty = "Five lit shelves behind glass, holding nothing at all."},
    {.id = "dock",
     .title = "Your dock",
     .category = "Sea & Air",
     .types = {"yacht", "megayacht", "speedboat"},
     .prefix = "sea_",
     .backdrop = "marina_bg",
     .item_w = 0.3,
     .y_from = 0.24,
     .y_to = 0.9,
     .gamma = 0.6,
     .empty = "Deep water, good moorings, nothing tied up to them."},
    {.id = "hangar",
     .title = "Your hangar",
     .category = "Sea & Air",
     .types = {"jet", "airline", "helicopter", "chopper_exec"},
     .prefix = "air_",
     .backdrop = "hangar_bg",
     .item_w = 0.34,
     .y_from = 0.17,
     .y_to = 0.93,
     .gamma = 0.55,
     .empty = "An empty apron and a very quiet tower."},
};

// The places that the pictures were painted for
constexpr double CUSHION_X[] = {0.182, 0.3401, 0.4993, 0.6583, 0.8165};
constexpr double CUSHION_Y[] = {0.2725, 0.3801, 0.4875, 0.5956, 0.7041, 0.8126};
constexpr double SHELF_X[] = {0.34, 0.66};
constexpr double SHELF_Y[] = {0.275, 0.42, 0.562, 0.706, 0.86};
constexpr Rect WALL{0.136, 0.122, 0.776, 0.602};
constexpr int WALL_COLS = 3;
constexpr int WALL_ROWS = 5;

// As many columns as the wall has, and the rows in its middle.
std::vector<Vec2> wall_places(int pieces) {
    // Whole rows are returned, so there may be more places than pieces: 4 pieces give 3 columns
    // and 2 rows, 6 places. Two pieces give one row, each half a cell from the middle. None counts
    // as one.
    const int count = std::clamp(pieces, 1, WALL_COLS * WALL_ROWS);
    const int columns = std::min(WALL_COLS, count);
    const int rows = (count + columns - 1) / columns;
    const Vec2 cell{WALL.w / WALL_COLS, WALL.h / WALL_ROWS};
    std::vector<Vec2> places;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column)
            places.push_back(WALL.centre() +
                             Vec2{(column - (columns - 1) / 2.0) * cell.x, (row - (rows - 1) / 2.0) * cell.y});
    return places;
}

} // namespace

constinit const Table<CollectionRoomSpec> ROOMS{ROOM_ROWS};

// The category must match first. A row without a prefix takes all of it; otherwise either the
// prefix or a listed type is enough. Thus "jet" is refused by the dock and taken by the hangar,
// though both share a category.
bool belongs(const CollectionRoomSpec& room, std::string_view piece) {
    if (Db::luxury_cat(piece) != room.category) return false;
    if (room.prefix.empty()) return true;
    return piece.starts_with(room.prefix) || room.types.contains(piece);
}

std::vector<Vec2> case_places(const CollectionRoomSpec& room, int pieces) {
    if (room.id == "gallery") return wall_places(pieces);
    std::vector<Vec2> places;
    if (room.id == "watches") {
        for (const double y : CUSHION_Y)
            for (const double x : CUSHION_X) places.push_back({x, y});
        return places;
    }
    // Up to five pieces stand alone in the middle of their shelves. A sixth turns every shelf into
    // a pair, so that six fill the upper three.
    const bool one_each = pieces <= static_cast<int>(std::size(SHELF_Y));
    for (const double y : SHELF_Y)
        if (one_each)
            places.push_back({0.5, y});
        else
            for (const double x : SHELF_X) places.push_back({x, y});
    return places;
}

} // namespace quorvane
