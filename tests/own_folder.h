// A folder for one test, empty at first and gone after it, so that tests can run side by side.
#pragma once

#include "base/files.h"

namespace quorvane {

struct OwnFolder {
    OwnFolder();
    ~OwnFolder();
    OwnFolder(const OwnFolder&) = delete;

    const Path path;
};

// The program's data lie in it.
struct OwnData : OwnFolder {
    OwnData();
};

} // namespace quorvane
