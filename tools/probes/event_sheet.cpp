// What does every answer to every event do to a company and its founder? Written into a file to compare and to sort,
// with a list of what hits a young company hardest.
#include "base/files.h"
#include "base/json.h"
#include "catalogue/events.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/events/events.h"
#include "simulation/founder/luxuries.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Every answer starts from this same world, so rows differ by the event and the answer and not by
// luck of the start.
constexpr int64_t SEED = 20260101;
constexpr double GROWN = 500e6; // in the till; the founder's pocket holds a tenth of it
constexpr double YOUNG = 2e6;
constexpr double SCALE = 0.12; // of what a card costs
constexpr size_t WORST = 12;

// The words stand in the order of the enum and are picked by its value. The assert checks only
// their number, so if the enum is reordered the words must be moved by hand. Some neighbours share
// a word, such as the two kinds of cash.
std::string_view word_of(Db::Needs needs) {
    constexpr std::string_view WORDS[] = {"",        "sites", "stock",   "retail",  "crypto", "holdings",
                                          "cash",    "cash",  "revenue", "revenue", "luxury", "casino",
                                          "kitchen", "docks", "wealthy", "pocket",  "channel"};
    static_assert(std::size(WORDS) == static_cast<size_t>(Db::Needs::CHANNEL) + 1);
    return WORDS[static_cast<size_t>(needs)];
}

// An event without choices still counts as one answer, number 0, so it is played and gets a row
// like the rest.
int answers_to(const Db::EventSpec& event) { return std::max(1, static_cast<int>(event.choices.size())); }

// One answer, in a world of its own.
EventOutcome _fire(Game& game, const Db::EventSpec& event, int choice, double size) {
    // A new game for each call keeps the effects of one answer out of the next. The world gets a
    // store, a factory, a farm and a car before the event comes, so that an event which strikes at
    // buildings, goods or luxuries has something to strike.
    new_game(game, SEED);
    game.configured = true;
    game.player().cash += size;
    game.personal_cash += size / 10;
    // With fewer than three open plots nothing is built, and the event meets a company without
    // sites.
    if (const std::vector<int> plots = open_plots(game); plots.size() >= 3) {
        assign_slot(game, build(game, "store", plots[0]), 0, "soda");
        assign_slot(game, build(game, "factory", plots[1]), 0, "soda");
        build(game, "farm", plots[2]);
    }
    buy_luxury(game, "car_hatch");
    // Six months are played to give the company some history, and whatever comes up in them gets
    // its first answer.
    for (int month = 0; month < 6; ++month) {
        advance_month(game);
        answer_event(game);
    }
    // Both purses are set back to their exact size after the six months have moved them. Without
    // this the shares in hits_on_the_young, which divide by the fixed sizes, would be wrong.
    game.player().cash = size;
    game.personal_cash = size / 10;
    // Events about goods are aimed at the line that the store and the factory were given above;
    // the others get an empty target.
    const bool of_goods = event.needs == Db::Needs::RETAIL || event.needs == Db::Needs::STOCK;
    // Replaces whatever the last month left pending, so resolve_event answers the event asked for.
    game.pending_event =
        PendingEvent{.id = std::string(event.id), .scale = SCALE, .target = of_goods ? "soda" : std::string()};
    return resolve_event(game, choice);
}

// Amounts below 1 in either direction count as untouched: -5000 for the company and 0.4 for the
// founder make "company".
std::string_view _purse(const EventOutcome& outcome) {
    const bool company = std::abs(outcome.cash) >= 1;
    const bool personal = std::abs(outcome.personal) >= 1;
    if (company && personal) return "both";
    return company ? "company" : personal ? "personal" : "neither";
}

// Without choices there is no entry to index, so a made-up label with no hint takes its place.
Json option_row(const Db::EventSpec& event, int choice, const EventOutcome& outcome) {
    const Db::EventChoice told =
        event.choices.empty() ? Db::EventChoice{"It happens to you", ""} : event.choices[static_cast<size_t>(choice)];
    return Json::Object{{"label", told.label},     {"hint", told.hint},
                        {"company", outcome.cash}, {"personal", outcome.personal},
                        {"worth", outcome.worth},  {"stock", outcome.stock},
                        {"brand", outcome.brand},  {"lines", Json::Array(outcome.lines.begin(), outcome.lines.end())},
                        {"purse", _purse(outcome)}};
}

// Plays every answer at the grown size and sums up whose money the event touches. The first answer
// sets the word, and a later one that differs turns it into "both" for good: company, neither,
// company ends as "both".
Json event_row(Game& game, const Db::EventSpec& event) {
    Json::Array options;
    std::string_view purse;
    for (int choice = 0; choice < answers_to(event); ++choice) {
        const EventOutcome outcome = _fire(game, event, choice, GROWN);
        const std::string_view touched = _purse(outcome);
        purse = choice == 0 || purse == touched ? touched : "both";
        options.push_back(option_row(event, choice, outcome));
    }
    say("  %-18s %-9s %s", event.id, purse, event.title);
    return Json::Object{{"id", event.id},
                        {"title", event.title.empty() ? event.id : event.title},
                        {"cat", event.cat},
                        {"severity", event.severity},
                        {"nature", event.nature == Db::Nature::POSITIVE ? "positive" : "negative"},
                        {"needs", word_of(event.needs)},
                        {"body", event.body},
                        {"weight", event.weight},
                        {"purse", purse},
                        {"options", std::move(options)}};
}

struct Hit {
    std::string_view event;
    int choice = 0;
    double amount = 0;
    double share = 0; // of what the purse held
};

// Plays every answer at the young size, keeps those that cost money and returns the heaviest dozen
// by share. The sort is stable, so equal shares stay in catalogue order, and a shorter list is
// returned as it is.
std::vector<Hit> hits_on_the_young(Game& game) {
    std::vector<Hit> hits;
    for (const Db::EventSpec& event : Db::EVENTS)
        for (int choice = 0; choice < answers_to(event); ++choice) {
            const EventOutcome outcome = _fire(game, event, choice, YOUNG);
            // Takes the lower of the two amounts, so a gain in one purse does not soften a loss in
            // the other. A company loss of 500,000 from a till of 2,000,000 is a share of 0.25; if
            // only the founder pays, 50,000 from a pocket of 200,000 is also 0.25.
            const double amount = std::min(outcome.cash, outcome.personal);
            const double purse = outcome.cash < 0 ? YOUNG : YOUNG / 10;
            if (amount < 0) hits.push_back({event.id, choice, amount, -amount / purse});
        }
    std::ranges::stable_sort(hits, std::greater(), &Hit::share);
    hits.resize(std::min(hits.size(), WORST));
    return hits;
}

} // namespace

// Goes through the catalogue twice, first at the grown size for the file and then at the young
// size for the printed list. The shell's game is started anew for each answer, so nothing of an
// earlier game survives.
void EventSheet::run(Main& shell) {
    Json::Array rows;
    for (const Db::EventSpec& event : Db::EVENTS) rows.push_back(event_row(shell.game, event));

    say("--- the same events against a %s company ---", fmt_money(YOUNG));
    int grave = 0;
    for (const Hit& hit : hits_on_the_young(shell.game)) {
        // Exactly half does not count; the mark in the printed line uses the same limit.
        grave += hit.share > 0.5;
        say("  %-18s option %d  %s  = %.0f%% of the till%s", hit.event, hit.choice, fmt_money(hit.amount),
            hit.share * 100, hit.share > 0.5 ? "  <-- more than half the till" : "");
    }
    say("=== %d event outcomes take more than half a young company's cash ===", grave);

    // Taken now because the rows are moved into the file's text below and must not be counted
    // afterwards.
    const size_t count = rows.size();
    const std::string file = project_folder() + "research/events.json";
    const bool written = replace_file(path_from(file), readable_json(std::move(rows)));
    if (written)
        say("=== EVENT SHEET: %d events written to %s ===", count, file);
    else
        say("=== EVENT SHEET FAIL (cannot write) ===");
    quit(written ? 0 : 1);
}

} // namespace quorvane
