#include "simulation/casino/casino.h"

#include "simulation/state/find.h"

namespace quorvane {

void _settle_bet(Game& game, int unit_id, double stake, double payout, int rival) {
    game.personal_cash += payout - stake;
    if (is_rival(game, rival)) return _pay_rival(game, rival, stake - payout);
    if (Company* house = company_of_unit(game, unit_id)) house->cash += stake - payout;
}

void _pay_rival(Game& game, int rival, double amount) {
    if (is_rival(game, rival)) game.rivals[static_cast<size_t>(rival)].house_pnl += amount;
}

} // namespace quorvane
