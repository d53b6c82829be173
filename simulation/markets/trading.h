// One month of a coin or of a rival's shares as a path of prices that the player trades along by hand. Trading decides
// when the player holds the asset, never where the month ends.
#pragma once

#include "simulation/state/game.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

inline constexpr int SESSION_STEPS = 120;

bool can_trade(const Game& game, std::string_view coin);
bool can_trade_stock(const Game& game, std::string_view rival);
// Whether a session on this coin or rival is open: until it closes, the asset trades nowhere else.
bool in_session(const Game& game, std::string_view asset);

// Each opens `game.session` and pauses the clock; null when refused. A session that is still open is closed first.
const TradingSession* begin_session(Game& game, std::string_view coin);
const TradingSession* begin_stock_session(Game& game, std::string_view rival);
double _next_month_price(Game& game, const Coin& coin);
double _next_share_price(const Game& game, const Rival& rival);
TradingSession _bridge_session(Game& game, double start, double target, double vol);

double session_cash(const Game& game); // in the session's purse
void _session_spend(Game& game, double amount);
bool session_whole_units(const Game& game);
bool session_offers(const Game& game); // anything more: the company may hold every share
// One step along the path; false once the month is over.
bool session_advance(Game& game);
bool session_over(const Game& game);
void session_buy(Game& game, double spend);
void session_sell(Game& game, double fraction);

// How the player did against simply holding on.
struct SessionReport {
    std::string coin;
    std::string stock; // the rival's name, when shares were traded
    double opening = 0;
    double passive = 0;
    double active = 0;
    double edge = 0;
    int trades = 0;
    double fees = 0;
    double tax = 0; // on the founder's gains, due in April
    double from = 0;
    double to = 0;
};
// Settles at the month's closing price, whatever step the session reached. A session without a trade settles nothing:
// it leaves the price where it was watched to, and the next look goes on from there. Nothing when no session is open.
std::optional<SessionReport> end_session(Game& game);

// Where the month of an asset ends that was watched but not traded; nothing for one that nobody looked at.
std::optional<double> watched_close(Game& game, const Coin& coin);
// Whether a kept month can be gone on with: a damaged save may hold any numbers.
bool _is_whole(const MonthPath& month);

} // namespace quorvane
