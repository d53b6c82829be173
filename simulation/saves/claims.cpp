#include "simulation/saves/claims.h"

#include "base/text.h"

#include <utility>

namespace quorvane {

namespace {

struct SlotClaim {
    Path path;
    FileLock lock;
};
SlotClaim own;

Path lock_path(int slot) { return data_file(fill("save_%d.lock", slot)); }

} // namespace

bool claim_slot(int slot) {
    if (slot >= 0 && own.path == lock_path(slot)) return true;
    if (slot < 0) {
        own = {};
        return true;
    }
    make_folder(data_folder());
    SlotClaim claim{lock_path(slot), FileLock(lock_path(slot))};
    if (!claim.lock.ours()) return false;
    own = std::move(claim);
    return true;
}

bool played_elsewhere(int slot) {
    const Path path = lock_path(slot);
    return path != own.path && FileLock::held(path);
}

FileLock hold_slot(int slot) {
    const Path path = lock_path(slot);
    return path == own.path ? FileLock() : FileLock(path);
}

} // namespace quorvane
