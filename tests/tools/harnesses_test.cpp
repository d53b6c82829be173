// What the command line may hold.
#include "base/files.h"
#include "base/text.h"
#include "scene/program.h"
#include "tools/harnesses.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace quorvane;

// Checks unknown_arguments(), which gives back the words of a command line that no tool reads. A
// table fixes how names and values pair up: of "--saves a b" only "b" is left over, and a
// "--saves" at the end may lack its value. The second test searches the tools' sources for names
// they read and asks whether they are known.
TEST(Harnesses, only_what_nobody_reads_is_unknown) {
    using Words = std::vector<std::string>;
    const std::pair<Words, Words> cases[] = {
        {{}, {}},
        {{"--tick", "--saves", "some folder", "--import"}, {}},
        {{"--shot-page", "unit_screen", "--press", "Sell", "--press", "@1,2"}, {}},
        {{"--windowed", "--play=3", "", "--saves"}, {"--windowed", "--play=3", ""}},
        {{"--saves", "a", "b"}, {"b"}}};
    for (const auto& [given, unknown] : cases) EXPECT_EQ(unknown_arguments(given), unknown) << joined(given, " ");
}

TEST(Harnesses, whatever_the_tools_read_is_known) {
    size_t found = 0;
    const Path tools = path_from(project_folder() + "tools");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(tools)) {
        if (entry.path().extension() != ".cpp") continue;
        const std::string code = read_file(entry.path()).value_or("");
        for (const std::string_view reader : {"has_argument(", "values_of(", "values_or(", "numbers_after("}) {
            const std::string call = std::string(reader) + "\"--";
            for (size_t at = code.find(call); at != std::string::npos; at = code.find(call, at + 1), ++found) {
                // Skips the reader's name, its bracket and the quote: "has_argument(" has 13
                // characters, so the name begins 14 after the match.
                const size_t word = at + reader.size() + 1;
                const std::vector<std::string> given{code.substr(word, code.find('"', word) - word), "value"};
                const bool alone = reader == "has_argument(";
                // A name that stands alone leaves "value" over, hence 1; one that takes a value
                // uses it up, hence 0.
                EXPECT_EQ(unknown_arguments(given).size(), alone ? 1u : 0u)
                    << given[0] << ": name it in tools/harnesses.cpp, among what is read "
                    << (alone ? "alone" : "with a value");
            }
        }
    }
    // Without this, a search that matched nothing would pass.
    EXPECT_GT(found, 10u);
}
