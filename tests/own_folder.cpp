#include "own_folder.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <string>
#include <unistd.h>

namespace quorvane {

OwnFolder::OwnFolder() : path(std::filesystem::temp_directory_path() / ("quorvane_test_" + std::to_string(getpid()))) {
    std::filesystem::remove_all(path);
    make_folder(path);
}
OwnFolder::~OwnFolder() { std::filesystem::remove_all(path); }

OwnData::OwnData() { set_data_folder(path); }

} // namespace quorvane

// What a test's game saves never lands in the folder that the program was started from.
int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    const quorvane::OwnData data;
    return RUN_ALL_TESTS();
}
