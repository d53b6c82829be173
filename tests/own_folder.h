// A folder for one test, empty at first and gone after it, so that tests can run side by side.
#pragma once

#include "base/files.h"

#include <filesystem>
#include <string>
#include <unistd.h>

namespace quorvane {

struct OwnFolder {
    OwnFolder() {
        std::filesystem::remove_all(path);
        make_folder(path);
    }
    ~OwnFolder() { std::filesystem::remove_all(path); }
    OwnFolder(const OwnFolder&) = delete;

    const Path path = std::filesystem::temp_directory_path() / ("quorvane_test_" + std::to_string(getpid()));
};

// The program's data lie in it.
struct OwnData : OwnFolder {
    OwnData() { set_data_folder(path); }
};

} // namespace quorvane
