/*
 * Settles bets as one difference between the pocket and whoever runs the house. The stake is not
 * taken beforehand, so a loss leaves the pocket here and a win is cut to what the house can pay.
 */
#include "simulation/casino/casino.h"

#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>

namespace quorvane {

double house_limit(const Game& game, int rival, int unit_id, double unseen) {
    if (is_rival(game, rival)) return table_limit(game.rivals[static_cast<size_t>(rival)], unseen);
    const Company* house = company_of_unit(game, unit_id);
    return house ? std::max(0.0, house->cash + unseen) : 0;
}

double _settle_bet(Game& game, int unit_id, double stake, double payout, int rival) {
    if (is_rival(game, rival)) {
        // The rival's gain is stake less payout: 100 staked for 250 passes -150. If its limit is
        // 100, 50 stays unpaid and the payout becomes 200.
        payout -= _pay_rival(game, rival, stake - payout);
    } else if (Company* house = company_of_unit(game, unit_id)) {
        payout = std::min(payout, stake + house_limit(game, -1, unit_id));
        earn(*house, stake - payout, For::CAPITAL);
    } else if (unit_id >= 0) {
        payout = stake; // the casino was closed in mid-hand
    }
    game.personal_cash += payout - stake;
    return payout;
}

double _pay_rival(Game& game, int rival, double amount) {
    if (!is_rival(game, rival)) return std::max(0.0, -amount); // a firm that is gone pays nothing
    const double unpaid = std::max(0.0, -amount - house_limit(game, rival));
    // Adding back the unpaid part books only what was really paid.
    game.rivals[static_cast<size_t>(rival)].house_pnl += amount + unpaid;
    return unpaid;
}

} // namespace quorvane
