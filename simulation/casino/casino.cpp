#include "simulation/casino/casino.h"

#include "simulation/state/find.h"
#include "simulation/state/money.h"

#include <algorithm>

namespace quorvane {

// Its shares are priced once a month, so what the tables brought or cost since then counts beside them.
double house_limit(const Game& game, int rival) {
    if (!is_rival(game, rival)) return 0;
    const Rival& firm = game.rivals[static_cast<size_t>(rival)];
    return std::max(0.0, rival_market_cap(firm) + firm.house_pnl);
}

double _settle_bet(Game& game, int unit_id, double stake, double payout, int rival) {
    if (is_rival(game, rival))
        payout -= _pay_rival(game, rival, stake - payout);
    else if (Company* house = company_of_unit(game, unit_id))
        earn(*house, stake - payout, For::CAPITAL);
    game.personal_cash += payout - stake;
    return payout;
}

double _pay_rival(Game& game, int rival, double amount) {
    if (!is_rival(game, rival)) return std::max(0.0, -amount); // a firm that is gone pays nothing
    const double unpaid = std::max(0.0, -amount - house_limit(game, rival));
    game.rivals[static_cast<size_t>(rival)].house_pnl += amount + unpaid;
    return unpaid;
}

} // namespace quorvane
