#include "simulation/equity.h"

namespace quorvane {

double personal_worth(const Game&) { return 0; }
void invest_personal(Game&, double) {}
double max_dividend(const Game&) { return 0; }
void pay_dividend(Game&, double) {}
double company_valuation(const Game&) { return 0; }
double fair_share_price(const Game&) { return 0; }
void issue_shares(Game&, double) {}
double max_buyback(const Game&) { return 0; }
void buy_back_shares(Game&, double) {}
Rival* rival_by_name(Game&, std::string_view) { return nullptr; }
const Rival* rival_by_name(const Game&, std::string_view) { return nullptr; }
double rival_stake(const Rival&) { return 0; }
int rival_logo_index(const Rival&) { return -1; }
double rival_market_cap(const Rival&) { return 0; }
void buy_rival_shares(Game&, std::string_view, double) {}
void sell_rival_shares(Game&, std::string_view, double) {}

} // namespace quorvane
