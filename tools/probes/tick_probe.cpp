// Where does a player's revenue die or jump? Saves from phones, played on month by month.
#include "base/clock.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "tools/probes/worlds.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int MONTHS = 30;
// At zero the loop in warp has no turns, so the first save is watched from the very month it was
// saved in.
constexpr int WARP_MONTHS = 0; // played ahead on the first save before anybody watches

void warp(Game& game) {
    const int64_t start = monotonic_microseconds();
    for (int month = 1; month <= WARP_MONTHS; ++month) {
        answer_events(game);
        advance_month(game);
        // Reports once every twenty years: month 240 prints as y+20, month 480 as y+40.
        if (month % 240 == 0)
            say("    warp y+%d  cash %s  worth %s", month / 12, fmt_money(game.cash()), fmt_money(net_worth(game)));
    }
    say("  warped %d months in %.1fs; year %d", WARP_MONTHS, double(monotonic_microseconds() - start) / 1e6, game.year);
}

struct Trade {
    double revenue = 0;
    double net = 0;
    int units = 0;
    int dead = 0; // of them without revenue
};
// Adds up the newest book of each unit. A unit with an empty log is left out of both counts, so
// units can be smaller than the number the company owns.
Trade last_trade(const Company& co) {
    Trade trade;
    for (const Unit& unit : co.units) {
        if (unit.log.empty()) continue;
        const UnitBook& last = unit.log.back();
        trade.revenue += last.revenue;
        trade.net += last.net;
        ++trade.units;
        trade.dead += last.revenue <= 0;
    }
    return trade;
}

void watch(Game& game, int number) {
    // -1 stands for no month seen yet. Both marks test before, so the first watched month gets
    // neither.
    double before = -1;
    int dead_months = 0;
    for (int month = 0; month < MONTHS; ++month) {
        // Taken before the events are answered, so d(cash) covers what the answers cost or brought
        // in as well as the month itself.
        const double cash = game.cash();
        const int answered = answer_events(game);
        advance_month(game);
        const Trade trade = last_trade(game.player());
        std::string mark;
        // Only the fall is marked. Revenues of 500, 0, 0 mark the second month and not the third,
        // because before is 0 by then.
        if (trade.revenue <= 0 && before > 0) {
            mark = "  <-- REVENUE DIED";
            ++dead_months;
        } else if (before >= 0 && trade.revenue > std::max(4 * before, 1000.0)) {
            // The floor of 1,000 keeps small sums quiet: 100 to 900 is no spike, 2,000 must pass
            // 8,000. From 0 to 1,500 counts and shows as x1500.0, since the divisor is at least 1.
            mark = fill("  <-- SPIKE x%.1f", trade.revenue / std::max(before, 1.0));
        }
        say("  m%02d rev %14s net %13s cash %14s d(cash) %13s trade %12s units %d dead %d ev %d%s", month,
            fmt_money(trade.revenue), fmt_money(trade.net), fmt_money(game.cash()), fmt_money(game.cash() - cash),
            fmt_money(last_month(game).trading), trade.units, trade.dead, answered, mark);
        before = trade.revenue;
    }
    say("save_%d: %d dead-revenue months of %d", number, dead_months, MONTHS);
}

} // namespace

void TickProbe::run(Main& shell) {
    Game& game = shell.game;
    say("=== TICK (real saves, %d months each) ===", MONTHS);
    for (int number = 0; number < 5; ++number) {
        const std::optional<std::string> save = device_save(number);
        if (!save) continue;
        if (!load_text(game, *save)) {
            say("save_%d: refused", number);
            continue;
        }
        say("save_%d: %d cities, cash %s", number, game.cities.size(), fmt_money(game.cash()));
        // Must come before watch, so that the watched months follow the warped ones.
        if (number == 0) warp(game);
        watch(game, number);
    }
    say("=== TICK DONE ===");
    quit(0);
}

} // namespace quorvane
