// Gains and losses that must reach the books, a street of homes, the letter from the tax office, and what a founder is
// worth.
#include "simulation/business/property.h"
#include "simulation/business/shelves.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/ventures.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <cmath>

namespace quorvane {

namespace {

// Makes trades and runs single simulation steps whose results must show up in the company's month
// book, in the purses or in the founder's worth. The sale groups copy the book before a sale and
// compare it with the live one afterwards; here the price is tripled after buying, so that the
// sale must show a profit. The first four groups work directly on t.game, where housing puts the
// economy back to 1 and audits resets the clock and the tax fields. holdings runs last on its own
// copy, so its purchases vanish with it.
void share_sale(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash = 400'000'000;
    if (!t.check(!game.rivals.empty(), "there is a rival to invest in")) return;
    const std::string name = game.rivals[0].name;
    buy_rival_shares(game, name, 20'000);
    game.rivals[0].price *= 3;
    const MonthBook before = game.player().rec;
    sell_rival_shares(game, name, 20'000);
    const MonthBook& after = game.player().rec;
    const double gain = after.trading - before.trading;
    t.check(gain > 0, "selling shares at a profit books a trading gain (%s)", fmt_money(gain));
    t.check(std::abs(after.net - before.net - gain) < 1,
            "and the SAME gain reaches net, so the tax assessment can see it");
}

void bond_sale(SmokeTest& t) {
    Game& game = t.game;
    buy_bond(game, "Treasury", 10'000'000);
    if (!t.check(!game.bonds.empty(), "there is a bond to sell")) return;
    // The old book has to be a copy, since the reference taken after the sale reads the live
    // record and would otherwise be compared with itself.
    const MonthBook before = game.player().rec;
    // The sale takes the last bond in the list. The guard above keeps this index from becoming -1.
    sell_bond(game, static_cast<int>(game.bonds.size()) - 1);
    const MonthBook& after = game.player().rec;
    const double loss = after.bond_loss - before.bond_loss;
    t.check(loss > 0, "selling a bond early books the haircut as a loss (%s)", fmt_money(loss));
    // A loss lowers net, so the subtraction runs from before to after: a haircut of 50,000 must
    // leave net 50,000 lower, give or take less than 1.
    t.check(std::abs(before.net - after.net - loss) < 1, "and it comes off net rather than off nothing");
}

void housing(SmokeTest& t) {
    Game& game = t.game;
    t.months(1);
    t.answer();
    game.player().cash = 200'000'000;
    const int id = t.build_on("housing", t._best_free());
    if (!t.check(id > 0, "a residential estate can be built")) return;
    // The reference is used until the end of the group. That works because nothing below builds or
    // removes a unit; only the housing tick runs.
    Unit& estate = *get_unit(game, id);
    if (!t.check(estate.slots.size() == 3, "with three streets to decide about")) return;
    assign_slot(game, id, 0, "let_family");
    assign_slot(game, id, 1, "mortgage_sub");
    // Sets the economy and then runs just the housing step for this one estate, so no other part
    // of a month can disturb the figures. The losses collected on the way are dropped.
    const auto live = [&](double economy, int months) {
        game.economy = economy;
        LossNews losses;
        for (int month = 0; month < months; ++month) _tick_housing(game, game.player(), estate, losses);
    };
    live(1.05, 24);
    const double rent = estate.slots[0].revenue;
    // A street without an occupancy figure counts as 0 and so fails the check on it.
    const double lent = estate.slots[1].occ.value_or(0);
    t.check(rent > 0, "letting them pays a rent (%s a month)", fmt_money(rent));
    t.check(estate.slots[1].revenue > rent, "and in a good economy the mortgage book pays better (%s)",
            fmt_money(estate.slots[1].revenue));
    t.check(lent > 0.6, "with the book almost fully lent (%.0f%%)", lent * 100);
    live(0.8, 12);
    const double left = estate.slots[1].occ.value_or(0);
    // The bar is relative to the level reached in the good years: with 95% lent before the slump,
    // less than 57% may remain after it.
    t.check(left < 0.6 * lent, "a slump takes the subprime book apart (%.0f%% -> %.0f%% lent)", lent * 100, left * 100);
    const double let = estate.slots[0].occ.value_or(0);
    t.check(let > 0.6, "while the tenants stay where they are (%.0f%% let)", let * 100);
    game.economy = 1;
}

void audits(SmokeTest& t) {
    Game& game = t.game;
    const int now = game.months_elapsed;
    int hits = 0;
    for (int year = 1; year <= 40; ++year) {
        // Each pass jumps twelve months further from the same start, so the fortieth stands 480
        // months ahead. The open entry and the heat are set again every time, so that all passes
        // start alike.
        game.months_elapsed = now + 12 * year;
        game._tax_open = {{1'000'000, 2000}};
        game.tax_heat = 1;
        // Both purses are added together, so a charge counts whichever of them pays it.
        const double before = game.personal_cash + game.cash();
        _audit_check(game);
        if (before - game.personal_cash - game.cash() > 1) ++hits;
    }
    game.months_elapsed = now;
    game._tax_open.clear();
    game.tax_heat = 0;
    // 36 of 40 means that at least nine years in ten must cost money.
    t.check(hits >= 36, "at a full heat bar the letter arrives nearly every year (%d of 40)", hits);
}

// In a copy of the run, since later groups count what is held.
void holdings(SmokeTest& t) {
    Game game = t.game;
    // The extra money comes first, because the purchases below draw on it.
    game.personal_cash += 100'000'000;
    buy_coin(game, "bitgold", 1'000'000);
    for (const PennyStock& stock : game.pennies) buy_penny(game, stock.id, 10'000);
    buy_luxury(game, "penthouse");
    for (const Prediction& question : game.predictions) bet_prediction(game, question.id, 1, 10'000);
    if (!game.vc_rounds.empty()) back_venture(game, game.vc_rounds[0].id);
    open_forex(game, game.forex[0].id, 1, 1'000'000);
    // The company enters only by the founder's share: owning 80% of a company worth 50 million
    // adds 40 million. A new kind of personal holding that personal_worth counts needs its own
    // term here, or the sums drift apart.
    const double held = game.personal_cash + crypto_value(game) + penny_value(game) + luxury_value(game) +
                        prediction_value(game) + venture_at_cost(game) + forex_value(game) +
                        ownership(game) * net_worth(game);
    t.check(std::abs(personal_worth(game) - held) < 1, "what you are worth is exactly the sum of what you hold (%s)",
            fmt_money(personal_worth(game)));
}

} // namespace

Task<> smoke_gains(SmokeTest& t) {
    share_sale(t);
    bond_sale(t);
    housing(t);
    audits(t);
    holdings(t);
    co_return;
}

} // namespace quorvane
