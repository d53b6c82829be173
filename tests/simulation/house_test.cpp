// Habits of the house that a compiler cannot hold.
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <set>
#include <string>

namespace {

// Calls `look` with every line of the simulation, but for the door itself, and where it stands.
template <class Look> void read_simulation(Look&& look) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator("simulation")) {
        if (entry.path().extension() != ".cpp" || entry.path().filename() == "money.cpp") continue;
        std::ifstream file(entry.path());
        std::string line;
        for (int at = 1; std::getline(file, line); ++at) look(line, entry.path().string() + ":" + std::to_string(at));
    }
}

// The function that is called with what stands at a place of the line.
std::string called_with(const std::string& line, size_t at) {
    int open = 0;
    while (at-- > 0) {
        if (line[at] == ')') ++open;
        if (line[at] != '(' || open-- > 0) continue;
        size_t from = at;
        while (from > 0 && (std::isalnum(static_cast<unsigned char>(line[from - 1])) || line[from - 1] == '_')) --from;
        return line.substr(from, at - from);
    }
    return "";
}

// The functions that may change a number of their caller's.
std::set<std::string> takers_in(const std::string& line) {
    std::set<std::string> names;
    for (size_t at = line.find("double& "); at != line.npos; at = line.find("double& ", at + 1))
        if (!line.substr(0, at).ends_with("const ")) names.insert(called_with(line, at));
    names.erase("");
    return names;
}

// `co.cash += 5`, `double& purse = co.cash` and `collect(co.cash, due)`, but neither a comparison nor what a book or an
// event's outcome tells of the cash.
bool moves_cash(const std::string& line, const std::set<std::string>& takers) {
    for (size_t at = line.find("cash"); at != line.npos; at = line.find("cash", at + 1)) {
        const std::string before = line.substr(0, at);
        if (!before.ends_with(".") && !before.ends_with("->")) continue;
        if (before.ends_with("rec.") || before.ends_with("now.") || before.ends_with("changed.")) continue;
        const size_t next = line.find_first_not_of(' ', at + 4);
        const std::string after = next == line.npos ? "" : line.substr(next, 2);
        if (after == "+=" || after == "-=" || after == "= ") return true;
        if (after.starts_with("(") || std::isalnum(static_cast<unsigned char>(line[at + 4]))) continue;
        if (before.find("double& ") != before.npos || takers.contains(called_with(line, at))) return true;
    }
    return false;
}

} // namespace

TEST(House, a_companys_cash_changes_behind_one_door_only) {
    std::set<std::string> takers;
    read_simulation([&](const std::string& line, const std::string&) { takers.merge(takers_in(line)); });
    ASSERT_EQ(takers_in("double collect(Game& game, double& purse, double due) {"), std::set<std::string>{"collect"});
    for (const char* past : {"    co.cash -= price;", "    double& purse = co.cash;",
                             "    audit.paid = collect(game.player().cash, std::max(0.0, due));"})
        ASSERT_TRUE(moves_cash(past, {"collect"})) << past;
    for (const char* fair : {"    if (co.cash >= price) return;", "    collect(purse, std::min(co.cash, due));",
                             "    collect(purse, game.cash());"})
        ASSERT_FALSE(moves_cash(fair, {"collect"})) << fair;

    read_simulation([&](const std::string& line, const std::string& place) {
        EXPECT_FALSE(moves_cash(line, takers))
            << place << " moves a company's cash past its books; earn(), pay() and sell_goods() of state/money.h keep "
            << "them: " << line;
    });
}

// A misspelt word compiles, and what it asks is never true. The loader's repairs are left out: they know what older
// games called things.
TEST(House, a_word_that_code_compares_with_also_stands_elsewhere) {
    std::map<std::string, std::string> compared; // where
    std::set<std::string> known;
    for (const char* room : {"scene", "catalogue", "simulation", "ui", "shell"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(room)) {
            if (entry.is_directory() || entry.path().filename() == "load_repairs.cpp") continue;
            std::ifstream file(entry.path());
            const std::string code(std::istreambuf_iterator<char>(file), {});
            // From each quote to the next: what stands between two texts is taken for one, too, which does no harm.
            size_t from = code.find('"');
            for (size_t to; from != code.npos && (to = code.find('"', from + 1)) != code.npos; from = to) {
                const std::string word = code.substr(from + 1, to - from - 1);
                const size_t before = code.find_last_not_of(" \n", from - 1);
                const bool asked = code[before] == '=' && (code[before - 1] == '=' || code[before - 1] == '!');
                if (!asked) known.insert(word);
                // A letter may stand in a row of letters, and `scene` asks for what systems call themselves.
                else if (word.size() > 1 && std::string_view(room) != "scene")
                    compared[word] = entry.path().string();
            }
        }
    EXPECT_GT(compared.size(), 100u);
    for (const auto& [word, file] : compared)
        EXPECT_TRUE(known.contains(word)) << file << " compares with \"" << word << "\", which nothing is called.";
}
