#include "ui/collection/collection_rooms.h"

#include "catalogue/luxuries.h"

namespace quorvane {

namespace {

constexpr CollectionRoomSpec ROOM_ROWS[] = {
    {"gallery", "Your gallery", "Art", {}, {}},
    {"watches", "Your watches", "Watches", {}, {}},
    {"jewelry", "Your jewelry", "Jewelry", {}, {}},
    {"dock", "Your dock", "Sea & Air", {"yacht", "megayacht", "speedboat"}, "sea_"},
    {"hangar", "Your hangar", "Sea & Air", {"jet", "airline", "helicopter", "chopper_exec"}, "air_"},
};

} // namespace

constinit const Table<CollectionRoomSpec> ROOMS{ROOM_ROWS};

bool belongs(const CollectionRoomSpec& room, std::string_view piece) {
    if (Db::luxury_cat(piece) != room.category) return false;
    if (room.prefix.empty()) return true;
    return piece.starts_with(room.prefix) || room.types.contains(piece);
}

} // namespace quorvane
