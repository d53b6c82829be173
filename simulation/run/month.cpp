/*
 * Carries the game through one month in a fixed order of stages. advance_month() opens the books,
 * moves the economy, lets the companies produce, sell and pay, then turns to events, rivals, the
 * founder and finance. Only after that does the date advance and each company's rec move into its
 * history, so whatever should count for the month has to be booked before close_books(). Ruin,
 * milestones and the year's end are judged on those closed books, and the save and the signals
 * come last.
 */
#include "simulation/run/month.h"

#include "base/clock.h"
#include "base/log.h"
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/effects.h"
#include "simulation/business/films.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
#include "simulation/business/retail.h"
#include "simulation/business/services.h"
#include "simulation/business/setbacks.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/month_end.h"
#include "simulation/company/ruin.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/creator/creator_month.h"
#include "simulation/events/events.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/goals.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/markets/ventures.h"
#include "simulation/rivals/rival_month.h"
#include "simulation/saves/save.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/world/economy.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

void open_books(Game& game) {
    game._trade_counts.month = -1; // the player may have built since a page last asked
    for (Company& co : game.companies) {
        std::fill(co.used.begin(), co.used.end(), 0.0);
        co.budget = month_budget(game, co);
        for (Unit& unit : co.units) unit.fin = _blank_fin();
        // A record that already bears this date is kept, with whatever was booked since the last
        // month closed.
        if (co.rec.year != game.year || co.rec.month != game.month) co.rec = _blank_rec(game);
    }
}

void tick_companies(Game& game) {
    for (Company& co : game.companies) {
        _tick_casino(game, co);
        _tick_commerce(game, co);
        _tick_surplus(game, co);
        _tick_payroll(game, co);
        _tick_setbacks(game, co);
        _tick_marketing(game, co);
        _tick_ventures(game, co);
        _tick_overheads(game, co);
    }
}

void tick_founder(Game& game) {
    _tick_crypto(game);
    _tick_pennies(game);
    _tick_forex(game);
    _tick_predictions(game);
    _tick_vc(game);
    _tick_royalties(game);
    _tick_self_creator(game);
    _tick_luxuries(game);
    _tick_staff(game);
    _tick_magnates(game);
    _tick_investments(game);
}

void tick_finance(Game& game) {
    // Counts down and stops before index 0: with three companies it visits 2, then 1. The player's
    // company is settled last, after failed subsidiaries are closed and dividends are paid.
    for (size_t i = game.companies.size(); i-- > 1;) _tick_finance(game, game.companies[i]);
    _close_failed_subsidiaries(game);
    _tick_sub_dividends(game);
    _tick_finance(game, game.player());
}

// A month in which a going concern books nothing is a fault of the game, unless events keep its doors shut.
void check_for_dead_month(const Game& game) {
    const Company& co = game.player();
    if (co.history.empty() || co.rec.revenue != 0 || co.rec.wages != 0) return;
    // Still the month before, because close_books() calls this check ahead of pushing the current
    // record.
    const MonthBook& before = co.history.back();
    const auto open = std::count_if(co.units.begin(), co.units.end(),
                                    [&](const Unit& unit) { return unit.idle_until < game.months_elapsed; });
    if (open <= 3 || before.revenue == 0 || before.wages == 0) return;
    log_error(fill("DEAD MONTH: %d units booked no revenue and no wages in %d-%02d", open, game.year, game.month));
}

void close_books(Game& game) {
    check_for_dead_month(game);
    for (Company& co : game.companies) {
        if (co.history.size() >= MONTHS_KEPT) co.history.erase(co.history.begin());
        co.history.push_back(std::move(co.rec));
        // The move leaves rec in no state to rely on, so it is filled anew before anything books
        // into it.
        co.rec = _blank_rec(game);
    }
}

// What is ready by now, what may end a run, and what the closed books earn or owe.
void judge_month(Game& game) {
    _tick_inventions(game);
    _tick_tax(game);
    _check_ruin(game);
    if (loses_control(game, ownership(game))) _lose_control(game);
    _check_milestones(game);
    _check_trophies(game);
    // The date has moved on, so month 1 means that December was just closed. A run begun in July
    // reaches its first January after six months and closes no year then, but does at eighteen.
    if (game.month == 1 && game.months_elapsed >= 12) _close_year(game);
}

} // namespace

void _advance_date(Game& game) {
    ++game.months_elapsed;
    if (++game.month <= 12) return;
    game.month = 1;
    ++game.year;
}

void advance_month(Game& game) {
    if (game.companies.empty()) return;
    end_session(game); // at the prices of the month that is over
    int64_t watch = monotonic_microseconds();
    const auto stage = [&](const char* name) {
        const int64_t now = monotonic_microseconds();
        // The exchange returns the old mark and sets the new one, so each stage is timed from the
        // end of the one before. The sums grow over all months played.
        game.perf[name] += now - std::exchange(watch, now);
    };

    open_books(game);
    stage("open_books");

    _tick_economy(game);
    _tick_prices(game);
    stage("economy");

    // Taken for all companies before the first one manages or produces, and kept until
    // tick_companies() is through. Without the clear after it, next month's entries would pile up
    // behind these.
    for (const Company& co : game.companies) game._month_effects.push_back(company_effects(co));
    for (Company& co : game.companies) {
        _tick_management(game, co);
        _tick_research(game, co);
        _tick_production(game, co);
    }
    stage("production");

    _tick_retail(game);
    stage("retail");

    _tick_film_slate(game);

    tick_companies(game);
    game._month_effects.clear();
    _close_products(game);
    stage("commerce");

    _tick_events(game);
    _tick_event_tail(game, game.player());
    _tick_rivals(game);
    _tick_rival_lifecycle(game);
    stage("rivals");

    tick_founder(game);
    stage("personal");

    tick_finance(game);
    stage("finance");

    for (Company& sub : subsidiaries(game)) _tick_ceo(game, sub);
    stage("ceo");

    // Has to come before close_books(), whose blank records are made for the new month; with the
    // old date, open_books() would replace them and lose what was booked in between.
    _advance_date(game);
    close_books(game);
    judge_month(game);
    stage("close_books");

    // Once a year, when the books are closed and judged, so that the save holds a finished month.
    if (game.month == 1 && game.configured && !game.no_autosave) {
        if (game.saves_aside)
            save_game_aside(game);
        else
            save_game(game);
    }
    stage("autosave");

    // Sent last, so that listeners find the whole month done.
    game.month_ticked.emit();
    game.state_changed.emit();
    stage("signals");
}

} // namespace quorvane
