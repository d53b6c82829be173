// Does looking at a page change nothing? Each is opened and closed again, and the game must stay as it was.
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/run/new_game.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <functional>

namespace quorvane {

namespace {

// The overloads of text_of turn numbers, maps and open hands into text, so fields of different
// types can be kept in one list and compared alike.
std::string text_of(double value) { return number_text(value); }
// A std::map is walked in key order, so equal maps give equal texts however they were filled.
template <class Value> std::string text_of(const std::map<std::string, Value>& map) {
    std::string text;
    for (const auto& [key, value] : map) text += fill("%s=%s ", key, value);
    return text;
}
// What is open on a table or a market, if anything. Each hand and session differs from the next in one of these.
template <class Open, class... Parts>
std::string text_of(const std::optional<Open>& open, const Parts Open::*... parts) {
    // Reads each named member from the open value and strings them together: a buy-in of 100 at
    // hand 3 reads "open 100 3 ". Only the named members are compared, so a change in another one
    // goes unnoticed.
    return open ? "open " + (std::string() + ... + fill("%s ", (*open).*parts)) : "none";
}

// The lambdas in the table capture nothing, which lets them become plain function pointers and the
// table a constant.
struct Watched {
    std::string_view name;
    std::string (*text)(const Game& game);
};
// A field is only guarded if it has an entry here. The size must grow with the entries; set too
// high, it would leave an empty function pointer for _snapshot to call.
constexpr std::array<Watched, 15> WATCH = {{
    {"personal_cash", [](const Game& g) { return text_of(g.personal_cash); }},
    {"cash", [](const Game& g) { return text_of(g.cash()); }},
    {"months_elapsed", [](const Game& g) { return text_of(g.months_elapsed); }},
    {"_traded_this_month", [](const Game& g) { return text_of(g._traded_this_month); }},
    {"_session_settled", [](const Game& g) { return text_of(g._session_settled); }},
    {"_rival_settled", [](const Game& g) { return text_of(g._rival_settled); }},
    {"table_cooldown", [](const Game& g) { return text_of(g.table_cooldown); }},
    {"table", [](const Game& g) { return text_of(g.table, &RingTable::buyin, &RingTable::hand_no); }},
    {"heads_up", [](const Game& g) { return text_of(g.heads_up, &HeadsUpHand::name, &HeadsUpHand::pot); }},
    {"session", [](const Game& g) { return text_of(g.session, &TradingSession::serial, &TradingSession::step); }},
    {"poker", [](const Game& g) { return text_of(g.poker, &DrawHand::bet, &DrawHand::payout); }},
    {"bj", [](const Game& g) { return text_of(g.bj, &BlackjackHand::bet, &BlackjackHand::payout); }},
    {"pending_event", [](const Game& g) { return text_of(g.pending_event, &PendingEvent::id); }},
    {"countries_open", [](const Game& g) { return text_of(g.countries_open); }},
    {"world_repair_rev", [](const Game& g) { return text_of(g.world_repair_rev); }},
}};

using Snapshot = std::vector<std::string>;
// The texts come in the order of WATCH, which is how _diff finds the name that belongs to each.
Snapshot _snapshot(const Game& game) {
    Snapshot texts;
    for (const Watched& watched : WATCH) texts.push_back(watched.text(game));
    return texts;
}
// Both snapshots must come from _snapshot, since they are read up to the length of WATCH without a
// check.
std::vector<std::string> _diff(const Snapshot& a, const Snapshot& b) {
    std::vector<std::string> names;
    for (size_t i = 0; i < WATCH.size(); ++i)
        if (a[i] != b[i]) names.emplace_back(WATCH[i].name);
    return names;
}

// Uses a casino the player already has, or tries the open plots in turn until one takes the
// building. Gives -1 when none does, and the page for the own floor is then skipped.
int _ensure_casino(Game& game) {
    const auto casino =
        std::ranges::find_if(game.player().units, [](const Unit& unit) { return unit.type == "casino"; });
    if (casino != game.player().units.end()) return casino->id;
    for (const int plot : open_plots(game))
        if (const int id = build(game, "casino", plot); id > 0) return id;
    return -1;
}

// The page is made only when open is called, so the probe can take its snapshot first.
struct Journey {
    std::string_view name;
    std::function<Page*()> open; // null when there is nothing to show
};

// The functions outlive this call, so the locals rivals, coin and casino are copied into them,
// while shell and game are held by reference and must live on. A missing rival, coin or casino
// gives null instead of a page.
std::vector<Journey> journeys(Main& shell, int casino) {
    Game& game = shell.game;
    const bool rivals = !game.rivals.empty();
    // The first coin that is not rugged, or the end of the list. This is a position in game.coins,
    // so that list must not be rebuilt before the coin's page is opened.
    const auto coin = std::ranges::find(game.coins, false, &Coin::rugged);
    return {
        {"StocksTab (exchange)", [&] { return make_stocks_tab(shell, ""); }},
        {"TradingScreen coin",
         [&, coin] { return coin == game.coins.end() ? nullptr : make_trading_screen(shell, coin->id, "coin"); }},
        {"TradingScreen stock",
         [&, rivals] { return rivals ? make_trading_screen(shell, game.rivals[0].name, "stock") : nullptr; }},
        {"HeadsUpScreen", [&, rivals] { return rivals ? make_heads_up_screen(shell, 0) : nullptr; }},
        {"TableScreen (sit card)", [&] { return make_table_screen(shell); }},
        {"CasinoScreen (own floor)",
         [&, casino] { return casino > 0 ? make_casino_screen(shell, casino, -1) : nullptr; }},
        {"CasinoScreen (rival guest)", [&, rivals] { return rivals ? make_casino_screen(shell, -1, 0) : nullptr; }},
    };
}

// Runs as a coroutine because pages need the program to go on between opening and closing. The
// money and the casino are in place before the first snapshot, so setting them up does not count
// as a change.
Task<> probe(Main& shell) {
    Game& game = shell.game;
    new_game(game, 4242);
    game.personal_cash = game.player().cash = 5e9;
    const int casino = _ensure_casino(game);
    say("=== JOURNEY (open a screen, close it, nothing must move) ===");
    int failures = 0;
    for (const Journey& journey : journeys(shell, casino)) {
        // Taken anew for each page and before it is even made, so a change is charged to the page
        // that caused it and also covers the making.
        const Snapshot before = _snapshot(game);
        Page* page = journey.open();
        // A skipped page is no failure, so a world without rivals can still pass.
        if (!page) {
            say("  %-30s skipped (nothing to show)", journey.name);
            continue;
        }
        shell.push_screen(page);
        co_await settle();
        shell.pop_screen();
        co_await settle();
        // Comes after the second wait, so whatever closing the page does is compared as well.
        const std::vector<std::string> moved = _diff(before, _snapshot(game));
        failures += !moved.empty();
        if (moved.empty())
            say("  %-30s ok", journey.name);
        else
            say("  %-30s CHANGED: %s", journey.name, joined(moved, ", "));
    }
    say("=== JOURNEY %s (%d screens moved state by being looked at) ===", verdict(failures == 0), failures);
    quit(failures == 0 ? 0 : 1);
}

} // namespace

// Only starts the coroutine and returns; the probe itself quits the program when the last page is
// closed.
void JourneyProbe::run(Main& shell) {
    if (can_capture("--journey")) stage().start(probe(shell));
}

} // namespace quorvane
