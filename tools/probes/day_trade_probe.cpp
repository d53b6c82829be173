// Can a player trade a company's shares this month, and does the trading page open on a live session?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/markets/trading.h"
#include "simulation/saves/load.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "tools/probes/worlds.h"
#include "ui/collection/collection_rooms.h"
#include "ui/kit/pages.h"

#include <algorithm>

namespace quorvane {

namespace {

// The first company in the game's own order that can be traded now; an empty name means that there
// is none. The answer changes as trades are made, so callers ask again instead of keeping it.
std::string first_tradable_rival(const Game& game) {
    const auto found =
        std::ranges::find_if(game.rivals, [&](const Rival& rival) { return can_trade_stock(game, rival.name); });
    return found == game.rivals.end() ? std::string() : found->name;
}
std::string first_tradable_coin(const Game& game) {
    const auto found = std::ranges::find_if(game.coins, [&](const Coin& coin) { return can_trade(game, coin.id); });
    return found == game.coins.end() ? std::string() : found->id;
}

// Needs an open session on a company's stock: both the session and the rival are used without a
// test.
void tell_session(const Game& game) {
    const TradingSession& session = *game.session;
    const Rival& rival = *rival_by_name(game, session.stock);
    say("    purse=%s  kind=%s  whole units=%s", session.purse, session.kind, true_false(session_whole_units(game)));
    say("    session_cash=%s  price=%s  held=%s", fmt_money(session_cash(game)), fmt_price(session_price(game)),
        session.held);
    say("    float=%s  already held=%s  room=%s", rival.shares, rival.held, rival.shares - session.held);
}

bool buy(Game& game) {
    // A tenth of the session's cash, at most a billion. With 50,000 in cash and a price of 8,000
    // that is 5,000, or 0.625 shares, which is less than one where only whole units are traded;
    // the line below points that out.
    const double spend = std::min(0.1 * session_cash(game), 1e9);
    const double wanted = spend / std::max(session_price(game), 1e-12);
    say("    trying to spend %s at %s -> %.2f share(s)%s", fmt_money(spend), fmt_price(session_price(game)), wanted,
        session_whole_units(game) && wanted < 1 ? "  <-- ROUNDS TO ZERO WHOLE SHARES" : "");
    const double before = game.session->held;
    session_buy(game, spend);
    // Judged by what is held before and after, so a purchase that is accepted but moves no shares
    // counts as a failure.
    const bool bought = game.session->held > before;
    say("    held %s -> %s   %s", before, game.session->held, bought ? "BOUGHT" : "*** NOTHING HAPPENED ***");
    say(bought ? "  VERDICT: the engine trades fine from here."
               : "  VERDICT: the session opens but a buy moves no shares. That is the bug.");
    say("    acted=%s (this is what stamps the month)", true_false(game.session->acted));
    return bought;
}

// The exit code that ends the probe here; nothing while there is more to see.
std::optional<int> check_engine(Game& game) {
    // Here and below the comma tells the verdict first and then gives the exit code.
    if (!load_text(game, device_save(0).value_or(""))) return say("  save refused to load"), 1;
    answer_events(game); // whose page would cover all others
    say("  month %d (%d/%d), personal %s, company %s", game.months_elapsed, game.month, game.year,
        fmt_money(game.personal_cash), fmt_money(game.cash()));
    const std::string rival = first_tradable_rival(game);
    say("  first tradable company: %s", rival.empty() ? "<none>" : rival);
    // Code 0: with every company locked there is nothing to trade, which is told but is no
    // failure.
    if (rival.empty()) return say("  VERDICT: every company is locked -- the month stamp is the block."), 0;
    const bool opened = begin_stock_session(game, rival);
    say("  begin_stock_session(%s): %s", rival, opened ? "opened" : "REFUSED");
    // Code 1, because can_trade_stock and begin_stock_session contradict each other.
    if (!opened) return say("  VERDICT: the gate says tradable but the session will not open."), 1;
    tell_session(game);
    const bool bought = buy(game);
    // Closed before the result is judged, so that the pages that follow do not find this session
    // still open.
    end_session(game);
    if (!bought) return say("=== DAY TRADE FAIL ==="), 1;
    return {};
}

// Opens the pages one after another and takes a picture of each. Only expect_live can lower good;
// a picture that was not written, or a page skipped for lack of something to show, does not fail
// the probe.
class Pages {
  public:
    explicit Pages(Main& shell) : shell_(shell), game_(shell.game) {}

    Task<> look() {
        // A window size holds for all pages that follow until the next resize.
        co_await resize(PHONE_W, 3000);
        co_await show(make_stocks_tab(shell_, "holdings"), "daytrade_stocks_tab");
        co_await check_stock();
        co_await check_coin();
        shell_.show_tab("founder");
        co_await frames(8);
        shoot("pocket_founder");
        co_await resize(PHONE_W, 2600);
        co_await show(make_luxury_screen(shell_, "Sport"), "shop_sport");
        co_await resize(PHONE_W, PHONE_H);
        co_await look_at_rooms();
        co_await look_at_casino();
    }
    bool good = true;

  private:
    Task<> resize(int width, int height) {
        resize_window(width, height);
        co_await frames(4);
    }
    void shoot(const std::string& name) {
        if (save_shot(name)) say("  wrote %s.png", name);
    }
    // The name is taken by value, so the task has its own copy while it waits for frames. The
    // picture must be taken before the screen is popped.
    Task<> show(Page* page, std::string name) {
        shell_.push_screen(page);
        co_await frames(10);
        shoot(name);
        shell_.pop_screen();
        co_await frames(4);
    }
    // The page on top must show its live session rather than the card that refuses an asset already traded.
    void expect_live(std::string_view told, std::string_view refused) {
        // Both are needed: a session in the game, and no refusal card on the screen. Once good is
        // false, later pages cannot raise it again.
        const bool live = game_.session && !find_label(*shell_.content, "already traded");
        say(live ? told : refused);
        good = good && live;
    }

    Task<> check_stock() {
        // Asked anew, because check_engine has already bought into a company this month and that
        // one may be locked by now.
        const std::string rival = first_tradable_rival(game_);
        say("  pushing TradingScreen for %s (fresh, untraded)", rival);
        if (rival.empty()) co_return;
        co_await resize(PHONE_W, PHONE_H);
        Page* page = make_trading_screen(shell_, rival, "stock");
        shell_.push_screen(page);
        co_await frames(8);
        // Moves the session on by hand, so that the picture shows a session under way; the refresh
        // brings the page up to date with it.
        for (int step = 0; step < 12; ++step) session_advance(game_);
        page->refresh();
        co_await frames(6);
        say("  session at step %d of %d", game_.session ? game_.session->step : -1, SESSION_STEPS);
        shoot("daytrade_trading_screen");
        // This session can only come from the page, since check_engine closed its own.
        say("  after pushing TradingScreen: session empty=%s", true_false(!game_.session));
        expect_live("  first paint is the live session, not the refusal card",
                    "  FAIL: a fresh company opened on the already-traded card");
        shell_.pop_screen();
        co_await frames(4);
    }

    Task<> check_coin() {
        const std::string coin = first_tradable_coin(game_);
        say("  first tradable token: %s", coin.empty() ? "<none>" : coin);
        if (coin.empty()) co_return;
        // No steps are played here: the very first paint is what is judged.
        shell_.push_screen(make_trading_screen(shell_, coin, "coin"));
        co_await frames(8);
        shoot("daytrade_coin_screen");
        expect_live("  token first paint is the live session too",
                    "  FAIL: a fresh TOKEN opened on the already-traded card");
        shell_.pop_screen();
        co_await frames(4);
    }

    Task<> look_at_rooms() {
        // Counts the pieces in all five rooms, while only two of them are opened for a picture
        // below.
        for (const std::string_view room : {"gallery", "watches", "jewelry", "dock", "hangar"})
            say("  room %-9s holds %d", room, std::ranges::count_if(game_.luxuries, [&](const LuxuryEntry& piece) {
                    return belongs(ROOMS[room], piece.id);
                }));
        for (const std::string_view room : {"jewelry", "watches"})
            co_await show(make_collection_room(shell_, room), fill("room_%s", room));
    }

    Task<> look_at_casino() {
        // Finds the first unit whose type id contains "casino"; without one the id is -1 and no
        // page is opened.
        const auto casino = std::ranges::find_if(
            game_.player().units, [](const Unit& unit) { return unit.type.id().find("casino") != std::string::npos; });
        const int id = casino == game_.player().units.end() ? -1 : casino->id;
        say("  a casino unit: %d", id);
        if (id >= 0) co_await show(make_casino_screen(shell_, id, -1), "pocket_casino");
    }

    Main& shell_;
    Game& game_;
};

Task<> probe(Main& shell) {
    say("=== DAY TRADE ===");
    // A code means that the engine check has settled the matter, so no page is opened. No value
    // lets the probe go on.
    if (const std::optional<int> code = check_engine(shell.game)) {
        quit(*code);
        co_return;
    }
    Pages pages(shell);
    // Without a window the pages are skipped and good stays true, so the result then rests on the
    // engine check alone.
    if (!launch_options().headless) co_await pages.look();
    // The trading pages may have left a session open.
    end_session(shell.game);
    say("=== DAY TRADE %s ===", pages.good ? "OK" : "FAIL");
    quit(pages.good ? 0 : 1);
}

} // namespace

void DayTradeProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
