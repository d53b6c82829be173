/*
 * Keeps a tally of wins across runs in a settings file, and words the title and text of a won run.
 * Recording a win reads the whole record, extends it in memory and saves it back, with the run's
 * id keeping one run from counting twice. The titles and texts are chosen by the run's
 * `win_reason`, which must be set before they are asked for.
 */
#include "simulation/goals/career.h"

#include "base/settings.h"
#include "base/text.h"
#include "catalogue/rules.h"
#include "simulation/goals/goals.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::string_view SECTION = "career";

Path career_file() { return data_file("career.cfg"); }

// Empty when the file is broken: half a record is none.
Settings career_record(Settings::Found* found = nullptr) {
    // The state is taken into a local first because `found` may be null, and the test for a broken
    // file needs it either way.
    Settings::Found state;
    Settings record = Settings::load(career_file(), &state);
    if (found) *found = state;
    return state == Settings::Found::broken ? Settings() : record;
}

bool contains(const std::vector<std::string>& list, std::string_view text) {
    return std::ranges::find(list, text) != list.end();
}

} // namespace

// Loads the file anew on each call, so a win just saved shows at once. Without a stored count the
// wins are 0.
Career career() {
    const Settings record = career_record();
    return {static_cast<int>(record.whole(SECTION, "wins", 0)), record.texts(SECTION, "scenarios")};
}

void _career_record_win(const Game& game) {
    const std::string& scenario = game.rules.scenario_id;
    // Runs that do not save themselves leave no mark, nor do those of custom difficulty, unless
    // they play a scenario.
    if (game.no_autosave || (game.difficulty == "custom" && scenario.empty())) return;

    // A file that cannot be opened just now may hold every win so far: better to lose this one than all of them.
    Settings::Found found;
    Settings record = career_record(&found);
    if (found == Settings::Found::unreadable) return;
    // The damaged file is moved aside before a new record takes its name; if the move fails,
    // nothing is written. After it, counting starts again from this win.
    if (found == Settings::Found::broken && !rename_file(career_file(), data_file("career.bad"))) return;

    std::vector<std::string> runs = record.texts(SECTION, "runs");
    // A run already listed returns before anything changes, so winning it again from an older save
    // adds nothing. A run without an id has no such guard and is counted each time.
    if (!game.run_id.empty()) {
        if (contains(runs, game.run_id)) return;
        runs.push_back(game.run_id);
    }
    std::vector<std::string> scenarios = record.texts(SECTION, "scenarios");
    // A scenario is listed once however often it is won, while `wins` below still rises: a second
    // win in another run takes 4 wins to 5 and leaves this list alone.
    if (!scenario.empty() && !contains(scenarios, scenario)) scenarios.push_back(scenario);

    record.set(SECTION, "wins", record.whole(SECTION, "wins", 0) + 1);
    record.set(SECTION, "runs", runs);
    record.set(SECTION, "scenarios", scenarios);
    record.save(career_file());
}

// A reason that matches none of the keys means the route's main goal, so a new alternative goal
// needs its own title here.
std::string win_title(const Game& game) {
    const std::string& reason = game.win_reason;
    if (reason == "scenario") return (game.rules.name.empty() ? "Scenario" : game.rules.name) + ": Done";
    if (reason == "trades") return "Ran the Table";
    if (reason == "product") return "Everybody's Buying It";
    if (reason == "richest") return "Richest Alive";
    if (reason == "hits") return "Lightning, Repeatedly";
    if (reason == "craft") return "Knows What Works";
    return creator_route(game) ? "Household Name" : "Ostrevin";
}

// A scenario and the main goals have no text here and give an empty string. The half year is
// written into the wording, not worked out from ALT_HOLD_MONTHS.
std::string win_blurb(const Game& game) {
    const std::string& reason = game.win_reason;
    if (reason == "trades")
        return fill("You held %d whole trades against the entire field for half a year. Not the biggest fortune in the "
                    "world -- the firm everyone else has to price against.",
                    ALT_TRADES_NEEDED);
    if (reason == "product")
        return fill("%d%% of every one sold, anywhere, was yours, and it stayed that way for half a year. You did not "
                    "win the market. You became it.",
                    std::lround(ALT_SHARE_NEEDED * 100));
    if (reason == "richest")
        return "Six months at the top of the rich list. Every list of the people who matter starts with your name now.";
    if (reason == "hits")
        return fill("%d pieces that went further than anyone planned, including you. Once is luck. This many is a "
                    "person who knows where the room is looking before the room does.",
                    CREATOR_VIRAL_NEEDED);
    if (reason == "craft")
        return "You learned what suits what -- not by reading it, by making it, mostly outside your own beat and at "
               "your own cost. Nobody has to tell you what a documentary wants.";
    return "";
}

} // namespace quorvane
