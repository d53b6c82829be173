// Does looking at a company's shares leave it open for trade, and does buying lock that one alone?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/markets/trading.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "tools/probes/worlds.h"

namespace quorvane {

namespace {

// Loads a saved game and follows which rivals' shares can be traded: after loading, after one
// month, after a session that only looks, and after one that buys. Each stage prints the rivals
// for which can_trade_stock says no, and at the start and the end the raw month stamps as well, so
// that a lock can be traced to its stamp. The order matters, since the look must come before the
// purchase on the same company to tell the two effects apart.
void _report(const Game& game, std::string_view when) {
    std::vector<std::string> locked;
    for (const Rival& rival : game.rivals)
        if (!can_trade_stock(game, rival.name)) locked.push_back(rival.name);
    say("  %-44s tradable %d of %d%s", when, game.rivals.size() - locked.size(), game.rivals.size(),
        locked.empty() ? "" : "   LOCKED: " + joined(locked, ", "));
}

void tell_stamps(const Game& game) {
    std::vector<std::string> stamps;
    for (const auto& [asset, month] : game._traded_this_month) stamps.push_back(fill("%s: %d", asset, month));
    say("  _traded_this_month = {%s}", joined(stamps, ", "));
}

// Opens two sessions on the first rival. The first advances ten steps without an order; the second
// advances once and spends a tenth of the session's cash. If the look had locked the company, the
// second session would not open and the last report would show the lock without a purchase. Each
// session that opens is ended before the report.
void trade(Game& game) {
    if (game.rivals.empty()) return say("  this save has no rivals to trade");
    const std::string name = game.rivals.front().name;
    const bool opened = begin_stock_session(game, name);
    say("  session opened on %s: %s", name, opened ? "yes" : "NO");
    if (opened) {
        for (int step = 0; step < 10; ++step) session_advance(game);
        end_session(game);
    }
    _report(game, fill("after PEEKING at %s (must stay tradable)", name));
    if (begin_stock_session(game, name)) {
        session_advance(game);
        session_buy(game, 0.1 * session_cash(game));
        end_session(game);
    }
    _report(game, fill("after BUYING %s (must lock that one)", name));
    tell_stamps(game);
}

// Events are answered before the month advances, so none from the save is left waiting when the
// new month's locks are reported. A save that does not load ends the run with "refused".
void probe(Game& game) {
    say("=== STOCK LOCK ===");
    if (!load_text(game, device_save(0).value_or(""))) return say("refused");
    _report(game, fill("after load  (months_elapsed %d)", game.months_elapsed));
    tell_stamps(game);
    answer_events(game);
    advance_month(game);
    _report(game, fill("after one month (months_elapsed %d)", game.months_elapsed));
    trade(game);
    say("=== STOCK LOCK DONE ===");
}

} // namespace

void StockLockProbe::run(Main& shell) {
    probe(shell.game);
    quit(0);
}

} // namespace quorvane
