// The five places that a run can be saved in: their files, what the saves page lists of them, the player's names for
// them, and copies in a folder of backups.
#pragma once

#include "base/files.h"
#include "simulation/state/game.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

inline constexpr int SAVE_SLOTS = 5;
inline constexpr int LONGEST_LABEL = 40; // characters of a slot's name

// A slot number out of range means the nearest slot.
Path slot_path(int slot);
Path slot_meta_path(int slot);
// Writes a slot beside the running game. Whoever asks for a slot's files, and the program's end, waits for it.
void write_aside(std::function<bool()> write);
bool writes_aside();
// Whether such a write has failed since the last call, as far as it is known.
bool take_failed_write();
// Whether a slot holds a save; any slot for -1.
bool has_save(int slot = -1);
int first_free_slot(); // also free of runs that another program has just founded; or -1
// The same, and it belongs to this program from now on.
int claim_free_slot();
// Whether the running game saves there.
bool slot_is_live(const Game& game, int slot);

// What the saves page shows of a run without reading the whole save.
struct SlotInfo {
    std::string company;
    std::string label;
    std::string founder;
    int year = 0;
    int months = 0;
    double worth = 0;
    int sites = 0;
    std::string difficulty;
    std::string run; // the scenario's or the difficulty's name
    std::string mode;
    double last_played = 0; // seconds since 1970
};
template <class Fields> void fields(Fields& f, SlotInfo& info) {
    f("company", info.company);
    f("label", info.label);
    f("founder", info.founder);
    f("year", info.year);
    f("months", info.months);
    f("worth", info.worth);
    f("sites", info.sites);
    f("difficulty", info.difficulty);
    f("run", info.run);
    f("mode", info.mode);
    f("last_played", info.last_played);
}
// Nothing for an empty slot.
std::optional<SlotInfo> slot_info(int slot);

struct Slot : SlotInfo {
    int slot = 0;
    std::string mark; // `slot_mark`, when it was read
    bool used = false;
    bool elsewhere = false; // played by another program
};
std::vector<Slot> slots(); // all of them, in order
// Another one as soon as anybody saves, names or erases something there.
std::string slot_mark(int slot);

void load_slot_labels(Game& game);
bool name_slot(Game& game, int slot, std::string_view label); // a blank label removes the name; whether it is kept
bool delete_slot(Game& game, int slot);                       // whether there was a save

struct Backup {
    std::string path;
    std::string name;
};
std::string backup_dir();
// The path of the copy, or "". It replaces the run's last one from that slot, and never another run's.
std::string backup_slot(int slot);
std::vector<Backup> backups(); // by name
// Replaces what the slot holds, once the backup has proved to load. Else nothing is changed.
bool restore_backup(const Game& game, std::string_view path, int slot);
// False when a file is certainly something else; nobody knows of one that cannot be read.
bool may_be_save(std::string_view path);

// Moves the single save of early versions into the first slot.
void _migrate_legacy_save(const Game& game);
// What the list shows of the running game, as it is written.
std::string _slot_meta_live(const Game& game, int slot);
// The same of another run, which a slot holds from now on.
void _write_slot_meta(const Game& game, int slot, const Game& run);

} // namespace quorvane
