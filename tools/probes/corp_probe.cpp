// What does a corporate building bring a grown company, and how long until it has paid for itself?
#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int WARMUP = 60; // months
// Months over which revenue is gathered, and the divisor that turns the sum into a monthly
// average.
constexpr int WINDOW = 12;
// An upper limit: the company stays smaller when the free plots run out first.
constexpr int EMPIRE_SITES = 40;
constexpr int PATIENCE = 240; // months until a building must have repaid
// The level of the economy for the one slump month; play_even_months holds it at 1 otherwise.
constexpr double SLUMP = 0.78;

// The index of the first plot that neither a unit nor a rival holds, or -1 when all are taken.
// Callers must test for the -1 before they build.
int _free_plot(const Game& game) {
    const auto plot = std::ranges::find_if(game.plots, [](const Plot& p) { return p.unit == -1 && p.rival == -1; });
    return plot == game.plots.end() ? -1 : static_cast<int>(plot - game.plots.begin());
}

// Cycles through TYPES, so 40 sites come to 20 stores, 10 factories and 10 farms. The plot is
// looked up anew each round because the last building took one. Twice the cost is paid in before
// each building, which keeps money from limiting the growth.
void _grow_an_empire(Game& game) {
    constexpr std::array<std::string_view, 4> TYPES = {"store", "factory", "farm", "store"};
    for (int site = 0; site < EMPIRE_SITES; ++site) {
        const int plot = _free_plot(game);
        if (plot < 0) break;
        const std::string_view type = TYPES[site % TYPES.size()];
        game.player().cash += 2 * Db::BUILDINGS[type].cost;
        fill_slots_in_turn(game, build(game, type, plot));
    }
    game.player().cash += 5e9;
}

// In an even economy: a slump would condemn every building.
void play_even_months(Game& game, int months) {
    // One month per call, so that the economy is set back to 1 before each of them and no drift
    // can build up over the 60 months of the warm-up.
    for (int month = 0; month < months; ++month) {
        game.economy = 1;
        game._econ_drift = 0;
        play_months(game, 1);
    }
}

struct Payback {
    std::string text;
    bool trap = false;
};
// Months until the cost is earned back. A cost of 3.5M at 29K net gives 120.7, told as "121 mo
// (10.1 yr)", and is no trap because it is below PATIENCE. A net of zero or less leaves first,
// which also keeps the division from a zero.
Payback payback(double cost, double net) {
    if (net <= 0) return {"NEVER", true};
    const double months = cost / net;
    const bool trap = months > PATIENCE;
    return {fill("%.0f mo  (%.1f yr)%s", months, months / 12, trap ? "  <- worse than a corner shop" : ""), trap};
}

double revenue_of(const Game& game, int unit_id) {
    const Unit* unit = get_unit(game, unit_id);
    return unit ? unit->revenue : 0;
}

struct Count {
    int tested = 0;
    int traps = 0;
};

// Founds a new world for each type, so no building profits from the one tested before it. The
// early returns come before the count is raised: a type without a spec, a plot or a permit to
// build is left out of the totals.
void test(Game& game, std::string_view type, Count& count) {
    const Db::BuildingSpec& spec = Db::BUILDINGS[type];
    if (spec.id.empty()) return say("%-22s  (no building spec)", type);
    game.difficulty = "standard";
    new_game(game, 4242);
    _grow_an_empire(game);
    play_even_months(game, WARMUP);

    // Covers the price and 400 months of upkeep, far beyond the window, so that the new building
    // does not drain the company while it is measured.
    game.player().cash += spec.cost + 400 * spec.upkeep;
    const int plot = _free_plot(game);
    if (plot < 0) return say("%-22s  (no free plot)", type);
    const int id = build(game, type, plot);
    if (id <= 0) return say("%-22s  (could not build)", type);
    fill_slots_in_turn(game, id);

    double revenue = 0;
    // Stops early when the building is gone; revenue_of gives 0 for the month in which it went.
    for (int month = 0; month < WINDOW && get_unit(game, id); ++month) {
        play_even_months(game, 1);
        revenue += revenue_of(game, id);
    }
    // Asked before the slump month, so a building that goes under only in the slump still gets its
    // payback and is shown as DEAD.
    const bool lost = !get_unit(game, id);
    const double economy = game.economy;
    game.economy = SLUMP;
    // Calls advance_month directly, since play_even_months would set the economy back to 1 and
    // undo the slump.
    advance_month(game);
    const double slump = revenue_of(game, id);
    game.economy = economy;

    const double earned = revenue / WINDOW;
    const double net = earned - spec.upkeep;
    // A lost building keeps the default trap = false: it counts as tested but not as one that
    // fails to repay.
    const Payback found = lost ? Payback{"(lost mid-window)"} : payback(spec.cost, net);
    ++count.tested;
    count.traps += found.trap;
    say("%-22s %11s %11s %11s %11s  %-18s slump %s", type, fmt_money_short(spec.cost), fmt_money_short(spec.upkeep),
        fmt_money_short(earned), fmt_money_short(net), found.text, slump <= 0 ? "DEAD" : fmt_money_short(slump));
}

} // namespace

void CorpProbe::run(Main& shell) {
    say("=== CORPORATE TIER ===");
    say("One of each, every line open, averaged over %d months.", WINDOW);
    say("Each in its own fresh world: seed 4242, built at month %d.", WARMUP);
    say("%-22s %11s %11s %11s %11s  %s", "BUILDING", "COST", "UPKEEP", "EARNED/mo", "NET/mo", "PAYBACK");
    Count count;
    for (const std::string_view type : Db::CORP_LINES.ids()) test(shell.game, type, count);
    say("\n%d of %d never repay, or take over twenty years to.", count.traps, count.tested);
    say("A plain Retail Store costs $3.5M and nets around $29K a month, which is a 120-month payback. That is the bar "
        "these have to clear.");
    quit(0);
}

} // namespace quorvane
