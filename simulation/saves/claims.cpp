#include "simulation/saves/claims.h"

#include "base/files.h"
#include "base/text.h"

namespace quorvane {

namespace {

struct Claim {
    Path path;
    FileLock lock;
};
Claim own;

Path lock_path(int slot) { return data_file(fill("save_%d.lock", slot)); }

} // namespace

bool claim_slot(int slot) {
    if (slot >= 0 && own.path == lock_path(slot)) return true;
    if (slot >= 0 && played_elsewhere(slot)) return false;
    own = {};
    if (slot < 0) return true;
    make_folder(data_folder());
    own = {lock_path(slot), FileLock(lock_path(slot))};
    return true;
}

bool played_elsewhere(int slot) {
    const Path path = lock_path(slot);
    return path != own.path && FileLock::held(path);
}

} // namespace quorvane
