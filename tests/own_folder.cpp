#include "own_folder.h"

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
