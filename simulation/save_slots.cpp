/*
 * Turns slot numbers into file paths in the data folder and tells from the files there which slots
 * are taken. The functions for labels, metadata and restoring do nothing or return empty results.
 */
#include "simulation/save_slots.h"

#include "base/text.h"

#include <algorithm>

namespace quorvane {

namespace {
// Clamped, so -1 names the files of slot 0; callers for whom -1 means no slot have to check first.
Path slot_file(int slot, std::string_view ending) {
    return data_file(fill("save_%d.%s", std::clamp(slot, 0, SAVE_SLOTS - 1), ending));
}
} // namespace

Path slot_path(int slot) { return slot_file(slot, "json"); }
Path slot_meta_path(int slot) { return slot_file(slot, "meta"); }
Path slot_tmp_path(int slot) { return slot_file(slot, "tmp"); }

bool has_save(int slot) {
    // A negative slot asks whether there is a save in any slot.
    if (slot >= 0) return file_exists(slot_path(slot));
    for (int any = 0; any < SAVE_SLOTS; ++any)
        if (file_exists(slot_path(any))) return true;
    return false;
}

int first_free_slot() {
    for (int slot = 0; slot < SAVE_SLOTS; ++slot)
        if (!has_save(slot)) return slot;
    return -1;
}

// Before a run is configured no slot is live, whatever `active_slot` says.
bool slot_is_live(const Game& game, int slot) { return game.configured && slot == game.active_slot; }

std::optional<SlotInfo> slot_info(int) { return {}; }
std::vector<Slot> slots() { return {}; }
void load_slot_labels(Game&) {}
void name_slot(Game&, int, std::string_view) {}
bool delete_slot(Game&, int) { return false; }
std::string backup_dir() { return path_text(data_file("backups")); }
std::string backup_slot(const Game&, int) { return ""; }
std::vector<Backup> backups() { return {}; }
bool restore_backup(const Game&, std::string_view, int) { return false; }
void _migrate_legacy_save(const Game&) {}
void _write_slot_meta_live(const Game&, int) {}
void _write_slot_meta(const Game&, int, const Json&) {}

} // namespace quorvane
