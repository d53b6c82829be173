/*
 * Keeps track of the slot locks this program holds and of the save contents it knows. claim_slot
 * takes its lock through hold_slot and keeps it in `own`, while `held` lets later callers share a
 * living lock without prolonging its life.
 */
#include "simulation/saves/claims.h"

#include "base/text.h"
#include "simulation/saves/load.h"

#include <algorithm>
#include <map>
#include <utility>
#include <vector>

namespace quorvane {

namespace {

SlotLock own;                                       // of the run being played
std::map<Path, std::weak_ptr<const FileLock>> held; // by this program
std::map<Path, std::vector<size_t>> seen;           // hashes of what a file of a slot may hold

Path lock_path(int slot) { return data_file(fill("save_%d.lock", slot)); }

} // namespace

bool claim_slot(int slot) {
    // Taken before `own` changes, so a refused claim leaves the earlier one in place.
    SlotLock lock = hold_slot(slot);
    if (!lock->ours()) return false;
    own = std::move(lock);
    return true;
}

bool played_elsewhere(int slot) {
    const Path path = lock_path(slot);
    const auto mine = held.find(path);
    // Its own living lock is ruled out first, so this program does not count as another.
    return (mine == held.end() || mine->second.expired()) && FileLock::held(path);
}

SlotLock hold_slot(int slot) {
    if (slot < 0) return std::make_shared<FileLock>();
    std::weak_ptr<const FileLock>& known = held[lock_path(slot)];
    if (SlotLock lock = known.lock()) return lock;
    make_folder(data_folder());
    const auto lock = std::make_shared<const FileLock>(lock_path(slot));
    // Only a lock that was won is shared; after a refusal the next caller tries afresh.
    if (lock->ours()) known = lock;
    return lock;
}

void know_save(const Path& file, std::string_view text, bool written) {
    std::vector<size_t>& hashes = seen[file];
    // After a failed write the older hashes stay, so both the old and the new content count as
    // known.
    if (written) hashes.clear();
    hashes.push_back(std::hash<std::string_view>()(text));
}

bool knows_save(const Path& file) {
    const auto text = read_file(file, MOST_SAVE_BYTES);
    const std::vector<size_t>& hashes = seen[file];
    return !text || std::ranges::find(hashes, std::hash<std::string_view>()(*text)) != hashes.end();
}

} // namespace quorvane
