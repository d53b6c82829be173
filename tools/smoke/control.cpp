// Prices that follow the forecast, an airport on any plot, a save in the middle of a trade, and the loss of control.
#include "catalogue/economy.h"
#include "simulation/business/building.h"
#include "simulation/business/works.h"
#include "simulation/company/ruin.h"
#include "simulation/company/shares.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <algorithm>

namespace quorvane {

namespace {

// Prices the same kind of question three ways, by changing only the economy and the horizon, and
// compares the answers. The economy and its drift are the only state it touches, and both are put
// back at the end.
void slump_prices(SmokeTest& t) {
    Game& game = t.game;
    const double economy = game.economy;
    // With the drift at zero, the prices differ only through the economy and the horizon handed to
    // the lambda below.
    const double drift = std::exchange(game._econ_drift, 0);
    const auto price = [&](double now, int months) {
        game.economy = now;
        Prediction question;
        question.kind = "slump";
        // The end is a month on the game's own clock, not a length of time: asked in month 60, a
        // horizon of 3 ends in month 63.
        question.ends = game.months_elapsed + months;
        return _prediction_fair(game, question);
    };
    const double certain = price(0.83, 3);
    const double impossible = price(1.16, 3);
    const double later = price(0.83, 12);
    t.check(certain > 0.9, "a slump three months out that cannot be escaped prices as one (%.2f)", certain);
    t.check(impossible < 0.1, "and one that cannot happen prices as that (%.2f)", impossible);
    t.check(later < certain, "a year out the same question is less certain (%.2f against %.2f)", later, certain);
    game.economy = economy;
    game._econ_drift = drift;
}

void airports(SmokeTest& t) {
    Game& game = t.game;
    // Minus one means no plot yet, so the first free plot fills both. If all rents are equal, or
    // only one plot is free, the two stay the same and the check below leaves before anything is
    // built.
    int cheap = -1, dear = -1;
    for (const int plot : t._free_plots()) {
        if (cheap < 0 || plot_rent(game, plot) < plot_rent(game, cheap)) cheap = plot;
        if (dear < 0 || plot_rent(game, plot) > plot_rent(game, dear)) dear = plot;
    }
    if (!t.check(cheap >= 0 && cheap != dear, "there is a cheap plot and a dear one to compare")) return;
    game.player().cash += 2e9;
    const double economy = std::exchange(game.economy, 1);
    const int units[2] = {t.build_on("airport", cheap), t.build_on("airport", dear)};
    if (t.check(units[0] > 0 && units[1] > 0, "an airport is built on both")) {
        double net[2];
        for (int i = 0; i < 2; ++i) {
            Unit& unit = *get_unit(game, units[i]);
            // Ticked directly for this one unit, so no month passes. It has to come before the
            // next line, which reads the revenue of the tick.
            _tick_utility(game, game.player(), unit);
            net[i] = unit.revenue - unit_upkeep(game, unit);
        }
        // Signs are compared here, not amounts: 5 and 900 agree, but so would -5 and -900, which
        // is why the next check asks for both to be positive.
        t.check((net[0] >= 0) == (net[1] >= 0), "the same utility is worth owning in both (cheap %s, dear %s)",
                fmt_money(net[0]), fmt_money(net[1]));
        t.check(net[0] > 0 && net[1] > 0, "and an airport actually pays for itself");
    }
    // Runs even when the check above failed, so an airport built alone is removed too.
    for (const int unit : units)
        if (unit > 0) demolish(game, unit);
    game.economy = economy;
}

void save_in_a_session(SmokeTest& t) {
    Game& game = t.game;
    const auto tradable = [&](const Rival& rival) { return can_trade_stock(game, rival.name); };
    const auto rival = std::ranges::find_if(game.rivals, tradable);
    if (!t.check(rival != game.rivals.end(), "a rival is available to trade")) return;
    rival->held = 1000;
    // Cost covers the whole holding, not one share, so the position starts with neither gain nor
    // loss.
    rival->cost = 1000 * rival->price;
    // Copied, because the rival is looked up afresh by name after the sale and again after the
    // save.
    const std::string name = rival->name;
    if (!t.check(begin_stock_session(game, name), "a trading session opens")) return;
    session_sell(game, 1);
    t.check(game.session && game.session->held <= 0.0001, "selling everything empties the session's position");
    t.check(rival_by_name(game, name)->held > 0, "while the rival's own holding is still standing mid-session");
    save_game(game, SAVE_SLOTS - 1);
    t.check(!game.session, "saving settles the live session instead of freezing it");
    const double left = rival_by_name(game, name)->held;
    t.check(left <= 0.0001, "and the shares that were sold are gone (%s left)", fmt_int(left));
}

void dilution(SmokeTest& t) {
    Game& game = t.game;
    Company& co = game.player();
    co.cash = std::max(co.cash, 1e9);
    // The tuple copies these values, so they keep the old figures while the company is diluted
    // below.
    const auto [shares, mine, cash] = std::tuple(co.shares_out, co.owner_shares, co.cash);
    const auto [finished, verdict] = std::tuple(game.finished, game.verdict);
    const double fair = fair_share_price(game);
    co.shares_out *= 1000;
    t.check(fair_share_price(game) < 0.01 * fair, "a thousandfold dilution cuts what a share is really worth");
    // The count goes back before the valuation, so the placing starts from the real number of
    // shares.
    co.shares_out = shares;
    const double worth = company_valuation(game);
    issue_shares(game, 50 * shares);
    const double raised = co.cash - cash;
    // A negative valuation counts as zero and one unit is left for rounding: at a worth of -5
    // million the placing may raise no more than 1.
    t.check(raised <= std::max(worth, 0.0) + 1,
            "a placing cannot raise more than the company is worth (%s raised against %s)", fmt_money(raised),
            fmt_money(worth));
    game.finished = false;
    game.verdict.clear();
    _lose_control(game);
    t.check(game.verdict == "ousted" && game.finished, "diluted below control, the run ends as ousted");
    t.check(Db::CONTROL_MIN > 0 && Db::CONTROL_MIN <= 1, "and control is a real threshold (%.0f%%)",
            Db::CONTROL_MIN * 100);
    co.shares_out = shares;
    co.owner_shares = mine;
    co.cash = cash;
    game.finished = finished;
    game.verdict = verdict;
}

} // namespace

// The four checks share one game and run in this order. Nothing here waits; the co_return is what
// makes the function a coroutine.
Task<> smoke_control(SmokeTest& t) {
    slump_prices(t);
    airports(t);
    save_in_a_session(t);
    dilution(t);
    co_return;
}

} // namespace quorvane
