// Which slot this program saves into. Two windows of the game on one data folder never write over each other's runs: a
// slot belongs to the program that plays it, until that plays another or ends.
#pragma once

#include "base/files.h"

#include <memory>
#include <string_view>

namespace quorvane {

// Gives back the slot held before; -1 claims none. Whether the slot is this program's now.
bool claim_slot(int slot);
// Whether another program plays the run of a slot.
bool played_elsewhere(int slot);
// Keeps all other programs from a slot as long as the lock lives, unless one of them has it already. Whoever asks for
// the slot meanwhile, also to claim it, shares the lock. None is needed for -1.
using SlotLock = std::shared_ptr<const FileLock>;
SlotLock hold_slot(int slot);

// Two computers that share a data folder see nothing of each other's locks, only what the other has saved. So this
// program remembers what it has last read from a slot's file or written there; a write that failed may have come
// through all the same. Whoever has the path from `slot_path` has also waited for a write that went on.
void know_save(const Path& file, std::string_view text, bool written = true);
// Whether the file is still that one, or gone.
bool knows_save(const Path& file);

} // namespace quorvane
