#include "own_folder.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace quorvane {

OwnFolder::OwnFolder() : path(make_passing_folder()) {}
OwnFolder::~OwnFolder() { remove_folder(path); }

OwnData::OwnData() { set_data_folder(path); }

} // namespace quorvane

// What a test's game saves never lands in the folder that the program was started from.
int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    const quorvane::OwnData data;
    setenv("TMPDIR", data.path.c_str(), 1); // whatever a test leaves behind goes with it
    return RUN_ALL_TESTS();
}
