/*
 * Gathers the positions in the game state into rows that a list can show, once for what the
 * company owns and once for what the founder owns. Each kind of position is turned into a name, a
 * cost, a value now and a colour, and empty positions are mostly left out on the way. Both public
 * functions end in the same sort, so the order of gathering matters only between rows that tie.
 * The game is only read here.
 */
#include "ui/founder/holdings_list.h"

#include "base/text.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rival_worth.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/theme.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Rows marked first lead, and the rest go from the highest value to the lowest. The sort is
// stable, so equal rows keep the order in which they were gathered and don't swap places between
// two refreshes.
void sort_holdings(std::vector<Holding>& list) {
    std::ranges::stable_sort(
        list, [](const Holding& a, const Holding& b) { return a.first != b.first ? a.first : a.value > b.value; });
}

std::string or_else(const std::string& name, std::string_view otherwise) {
    return name.empty() ? std::string(otherwise) : name;
}

void add_coins(const Game& game, std::vector<Holding>& list) {
    for (const Coin& coin : game.coins) {
        // Written as a negated test so that a NaN amount is skipped along with zero and negative
        // ones.
        if (!(coin.held > 0)) continue;
        // The order of the tests decides: a coin that is both the player's own and rugged reads
        // "yours".
        const char* kind = coin.mine ? "yours" : coin.rugged ? "rugged" : "token";
        list.push_back({fill("%s  (%s)", coin.name, kind), coin.cost, coin_value(game, coin),
                        coin.mine ? Ui::SPOT : Ui::PLUM, coin.mine});
    }
}

void add_bets(const Game& game, std::vector<Holding>& list) {
    for (const Prediction& bet : game.predictions) {
        // The sign of held is the side of the bet and its size is the number of shares.
        const double shares = std::abs(bet.held);
        if (!(shares >= 0.0001)) continue;
        const bool yes = bet.held > 0;
        // A NO share is worth what YES lacks to 1. Held -50 at a price of 0.30 gives 50 shares at
        // 0.70, so a value of 35.
        const double mark = std::clamp(yes ? bet.price : 1 - bet.price, 0.0, 1.0);
        list.push_back({(yes ? "YES" : "NO") + fill(" bet  ·  %s", bet.question), bet.cost, shares * mark, Ui::LINK});
    }
}

void add_currencies(const Game& game, std::vector<Holding>& list) {
    for (const ForexPosition& position : game.fx_book) {
        // The pair may not be found; the row then reads "FX" in place of a code.
        const ForexPair* pair = fx_by_id(game, position.cur);
        list.push_back({fill("%s %dx %s", position.side > 0 ? "Long" : "Short", position.lev, pair ? pair->code : "FX"),
                        position.margin, fx_equity(game, position), Ui::WARN});
    }
}

} // namespace

std::vector<Holding> company_holdings(const Game& game) {
    std::vector<Holding> list;
    // Cost and value are the same figure here and for subsidiaries, so these rows show neither
    // gain nor loss.
    if (const double stake = stake_value(game); stake > 0)
        list.push_back(
            {fill("%s  ·  your %.0f%%", game.company_name(), ownership(game) * 100), stake, stake, Ui::GOLD});
    for (const Company& sub : subsidiaries(game)) {
        const double value = sub_ownership(sub) * co_net_worth(game, sub);
        list.push_back({sub.name + "  (subsidiary)", value, value, Ui::GOLD});
    }
    for (const Rival& rival : game.rivals)
        if (rival.held > 0) list.push_back({rival.name, rival.cost, held_shares_value(game, rival), Ui::ACCENT});

    std::vector<Holding> bonds; // one for each issuer
    for (const Bond& bond : game.bonds) {
        // The shown name is also the key for merging, so all bonds without a name share one
        // "Treasury" row.
        const std::string name = or_else(bond.name, "Treasury") + "  (bond)";
        auto issuer = std::ranges::find(bonds, name, &Holding::name);
        // Inserting can move the vector's storage, so the iterator has to be taken again from
        // insert() before it is used below.
        if (issuer == bonds.end()) issuer = bonds.insert(bonds.end(), {name, 0, 0, Ui::LINK});
        // Bonds count at face value on both sides: faces of 1000 and 500 from one issuer make one
        // row with cost 1500 and value 1500.
        issuer->cost += bond.face;
        issuer->value += bond.face;
    }
    list.insert(list.end(), bonds.begin(), bonds.end());
    sort_holdings(list);
    return list;
}

std::vector<Holding> founder_holdings(const Game& game) {
    std::vector<Holding> list;
    for (const PennyStock& stock : game.pennies)
        if (stock.held > 0)
            list.push_back({or_else(stock.name, or_else(stock.id, "?")) + "  (penny)", stock.cost,
                            stock.held * stock.price, Ui::WARN});
    add_coins(game, list);
    add_bets(game, list);
    add_currencies(game, list);
    for (const VentureStake& venture : game.venture_book)
        if (venture.invested > 0)
            list.push_back(
                {or_else(venture.name, "Round") + "  (venture)", venture.invested, venture.invested, Ui::SPOT});
    sort_holdings(list);
    return list;
}

} // namespace quorvane
