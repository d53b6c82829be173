// The rooms in which the founder's collection stands, and what belongs in each.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

#include <string_view>

namespace quorvane {

struct CollectionRoomSpec {
    std::string_view id;
    std::string_view title;
    std::string_view category; // of luxuries
    // Where several rooms share a category: the pieces of this one, by id or by how the id begins
    ShortList<std::string_view, 4> types;
    std::string_view prefix;
};
extern const Table<CollectionRoomSpec> ROOMS;

bool belongs(const CollectionRoomSpec& room, std::string_view piece);

} // namespace quorvane
