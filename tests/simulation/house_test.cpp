// Habits of the house that a compiler cannot hold.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <string>

namespace {

// `co.cash += 5`, but neither a comparison nor what a book or an event's outcome tells of the cash.
bool moves_cash(const std::string& line) {
    for (size_t at = line.find("cash"); at != line.npos; at = line.find("cash", at + 1)) {
        const std::string before = line.substr(0, at);
        if (!before.ends_with(".") && !before.ends_with("->")) continue;
        if (before.ends_with("rec.") || before.ends_with("now.") || before.ends_with("changed.")) continue;
        const size_t next = line.find_first_not_of(' ', at + 4);
        const std::string after = next == line.npos ? "" : line.substr(next, 2);
        if (after == "+=" || after == "-=" || after == "= ") return true;
    }
    return false;
}

} // namespace

TEST(House, a_companys_cash_changes_behind_one_door_only) {
    ASSERT_TRUE(moves_cash("    co.cash -= price;"));
    for (const auto& entry : std::filesystem::recursive_directory_iterator("simulation")) {
        if (entry.path().extension() != ".cpp" || entry.path().filename() == "money.cpp") continue;
        std::ifstream file(entry.path());
        std::string line;
        for (int at = 1; std::getline(file, line); ++at)
            EXPECT_FALSE(moves_cash(line)) << entry.path().string() << ":" << at
                                           << " moves a company's cash past its books; earn(), pay() and sell() of "
                                           << "state/money.h keep them: " << line;
    }
}
