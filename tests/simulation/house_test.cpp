// Habits of the house that a compiler cannot hold.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>

TEST(House, a_companys_cash_changes_behind_one_door_only) {
    const std::regex write(R"((\.|->)cash\s*(=|\+=|-=)[^=])");
    const std::regex other(R"((rec|now|changed)\.cash)"); // what a book or an event's outcome tells of it
    for (const auto& entry : std::filesystem::recursive_directory_iterator("simulation")) {
        if (entry.path().extension() != ".cpp" || entry.path().filename() == "money.cpp") continue;
        std::ifstream file(entry.path());
        std::string line;
        for (int at = 1; std::getline(file, line); ++at)
            EXPECT_FALSE(std::regex_search(line, write) && !std::regex_search(line, other))
                << entry.path().string() << ":" << at << " moves a company's cash past its books; earn(), pay() and "
                << "sell() of state/money.h keep them: " << line;
    }
}
