/*
 * Lets the player trade a coin or a rival's shares along a month of prices that is drawn in
 * advance. A session starts from a copy of the holding and cost, and buying and selling change
 * that copy while the cash moves at once. Ending the session writes the copy back if there was a
 * trade and marks the asset as traded for this month; a session that was merely watched keeps its
 * path and step, to go on from there later. One session is open at a time, in game.session, and
 * most functions here work on that one.
 */
#include "simulation/markets/trading.h"

#include "base/clamp.h"
#include "catalogue/firms.h"
#include "catalogue/markets.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/coins.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/position.h"
#include "simulation/state/speed.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

constexpr std::string_view STOCK = "stock";

// The month's mark of a rival, beside those of the coins.
std::string stock_mark(std::string_view rival) { return "co:" + std::string(rival); }

// The mark holds the month it was made in, so it lapses by itself when the month changes and needs
// no clearing.
bool traded_this_month(const Game& game, const std::string& asset) {
    const auto traded = game._traded_this_month.find(asset);
    return traded != game._traded_this_month.end() && traded->second == game.months_elapsed;
}

// The kept course, moved to the price of today: an event may have changed it since the last look.
MonthPath* kept_month(Game& game, const std::string& asset, double price) {
    const auto kept = game.month_paths.find(asset);
    if (kept == game.month_paths.end()) return nullptr;
    MonthPath& month = kept->second;
    // Scaling keeps the shape of the course: if the path stands at 20 and the price is now 25, the
    // whole path is multiplied by 1.25. The step must lie within the path.
    const double moved = price / month.path[static_cast<size_t>(month.step)];
    if (moved != 1)
        for (double& point : month.path) point *= moved;
    return &month;
}

// The month as it goes on from the last look, or as it is drawn now.
template <class Draw> TradingSession month_of(Game& game, const std::string& asset, double price, Draw draw) {
    TradingSession session;
    // A path already kept is taken up at its step and draw is not called, so opening the same
    // asset again does not give a new month.
    if (const MonthPath* month = kept_month(game, asset, price)) {
        session.path = month->path;
        session.step = month->step;
    } else {
        session = draw();
        // Kept as soon as it is drawn, before a step is taken.
        game.month_paths[asset] = {session.path, 0};
    }
    return session;
}

const TradingSession* open(Game& game, TradingSession session) {
    session.serial = ++game.session_serial;
    session.opening_held = session.held;
    session.opening_price = session.path[static_cast<size_t>(session.step)];
    game.session = std::move(session);
    // Follows the move into game.session because session_cash reads the purse from there. The cash
    // and gains at the opening are what end_session measures the result against.
    game.session->opening_cash = session_cash(game);
    game.session->opening_gains = game._taxable_gains;
    set_speed(game, 0);
    game.state_changed.emit();
    return &*game.session;
}

// One month is traded at a time. What is open settles first, and that may be a trade in the very asset that is asked
// for.
bool make_room(Game& game, const std::string& asset, bool (*tradable)(const Game&, std::string_view)) {
    if (!tradable(game, asset)) return false;
    end_session(game);
    return tradable(game, asset);
}

// The month's takings come on top of it.
void set_price(Rival& rival, double price) {
    // Sessions deal in prices with the takings included, so they come off again here: 100 with
    // takings of 3 is stored as 97.
    rival.price = std::max(price - takings_per_share(rival), Db::LOWEST_SHARE_PRICE);
}

bool of_stock(const TradingSession& session) { return session.kind == STOCK; }

// What is for sale of the units that are wanted: of shares, whole ones that somebody else owns. Coins have no end.
double on_offer(const Game& game, const TradingSession& session, double wanted) {
    if (!of_stock(session)) return wanted;
    const Rival* rival = rival_by_name(game, session.stock);
    // Counts with the session's holding, as the one on the rival is out of date until the session
    // ends. If 12.7 are wanted and others own 10, 10 are on offer.
    return rival ? std::floor(std::min(wanted, std::max(0.0, rival->shares - session.held))) : 0;
}

} // namespace

bool can_trade(const Game& game, std::string_view coin) {
    const Coin* found = coin_by_id(game, coin);
    return found && !found->rugged && !traded_this_month(game, found->id);
}

bool can_trade_stock(const Game& game, std::string_view rival) {
    return rival_by_name(game, rival) && !traded_this_month(game, stock_mark(rival));
}

bool in_session(const Game& game, std::string_view asset) {
    return game.session && (of_stock(*game.session) ? game.session->stock : game.session->coin) == asset;
}

const TradingSession* begin_session(Game& game, std::string_view coin) {
    // Copied before make_room, since the view may point into the session that is ended there.
    const std::string id(coin);
    if (!make_room(game, id, can_trade)) return nullptr;
    // Looked up after make_room, which has confirmed that the coin exists and may just have
    // changed its price by settling.
    const Coin& traded = *coin_by_id(game, id);
    // The closing price is drawn inside the lambda, so a kept month leaves the random generator
    // untouched.
    TradingSession session = month_of(game, id, traded.price, [&] {
        const double closing = _next_month_price(game, traded);
        return _bridge_session(game, traded.price, closing, traded.vol);
    });
    session.coin = id;
    session.held = traded.held;
    session.cost = traded.cost;
    return open(game, std::move(session));
}

const TradingSession* begin_stock_session(Game& game, std::string_view rival) {
    const std::string name(rival);
    if (!make_room(game, name, can_trade_stock)) return nullptr;
    const Rival& traded = *rival_by_name(game, name);
    const double takings = takings_per_share(traded);
    const double opening = share_value(traded);
    TradingSession session = month_of(game, stock_mark(name), opening, [&] {
        // The takings are added to the closing price so that both ends of the path are on the
        // footing that set_price expects.
        const double closing = std::max(_next_share_price(game, traded) + takings, Db::LOWEST_SHARE_PRICE);
        return _bridge_session(game, opening, closing, Db::STOCK_SESSION_VOL);
    });
    session.kind = STOCK;
    session.purse = "company";
    session.stock = name;
    session.held = traded.held;
    session.cost = traded.cost;
    return open(game, std::move(session));
}

double _next_month_price(Game& game, const Coin& coin) {
    const double shock = game._rng.normal(0, coin.vol);
    // Adds up exponents, so a move of 0.1 raises the price by about 10.5%. The pull is measured
    // against the anchor already moved on by its drift.
    const double move = _coin_pull(game, coin, coin.anchor * std::exp(coin.drift)) + shock;
    return std::max(coin.price * std::exp(move), LOWEST_COIN_PRICE);
}

double _next_share_price(const Game& game, const Rival& rival) {
    return rival_fair_price(game, rival, rival_position(game, rival.name), next_trailing(rival));
}

TradingSession _bridge_session(Game& game, double start, double target, double vol) {
    std::array<double, SESSION_STEPS + 1> walk{};
    // The steps are scaled so that together they have the deviation vol, whatever the number of
    // steps.
    for (size_t i = 1; i < walk.size(); ++i)
        walk[i] = walk[i - 1] + game._rng.normal(0, vol / std::sqrt(static_cast<double>(SESSION_STEPS)));
    const double from = std::log(std::max(start, LOWEST_COIN_PRICE));
    const double to = std::log(std::max(target, LOWEST_COIN_PRICE));
    TradingSession session;
    for (size_t i = 0; i < walk.size(); ++i) {
        const double t = static_cast<double>(i) / SESSION_STEPS;
        // A random walk bent to meet both ends: taking off t times its last value removes the
        // noise at the end, and at the start there is none. Between, the course follows the
        // logarithms, so from 100 to 121 the middle without noise is 110. The path has
        // SESSION_STEPS + 1 points.
        session.path.push_back(std::exp((1 - t) * from + t * to + walk[i] - t * walk.back()));
    }
    return session;
}

double session_cash(const Game& game) {
    if (!game.session) return 0;
    return game.session->purse == "company" ? game.cash() : game.personal_cash;
}

// A negative amount pays into the founder's purse, as pay_in does for coins.
void _session_spend(Game& game, double amount) {
    if (!game.session) return;
    if (game.session->purse != "company")
        game.personal_cash -= amount;
    else if (!game.companies.empty())
        pay(game.player(), amount, For::CAPITAL);
}

bool session_whole_units(const Game& game) { return game.session && of_stock(*game.session); }

bool session_offers(const Game& game) { return game.session && on_offer(game, *game.session, 1) > 0; }

// The step stops at the last point, where false is returned and session_over turns true. No more
// trades are taken from then on.
bool session_advance(Game& game) {
    if (!game.session) return false;
    game.session->step = std::min(game.session->step + 1, SESSION_STEPS);
    return game.session->step < SESSION_STEPS;
}

bool session_over(const Game& game) { return !game.session || game.session->step >= SESSION_STEPS; }

void session_buy(Game& game, double spend) {
    if (session_over(game)) return;
    TradingSession& session = *game.session;
    // The fee is built into the price. At a fee of 0.01 and a price of 50 a unit costs about
    // 50.51, so 100 buys 1.98 units worth 99, and 1 is the fee.
    const double price = std::max(session_price(game), LOWEST_COIN_PRICE) / (1 - Db::CRYPTO_SESSION_FEE);
    const double asked = spendable(spend, session_cash(game));
    const double units = on_offer(game, session, asked / price);
    if (units <= 0) return;
    // Whole shares rarely use up the whole sum, so just those bought are paid for: 100 at 30 a
    // share buys 3 and costs 90.
    const double paid = of_stock(session) ? units * price : asked;
    // From here on end_session settles at the last point of the path, wherever the session is
    // left.
    session.acted = true;
    _session_spend(game, paid);
    session.held += units;
    session.cost += paid;
    session.fees += paid * Db::CRYPTO_SESSION_FEE;
    ++session.trades;
    game.state_changed.emit();
}

namespace {

// Shares are the company's, and so is the gain; coins are the founder's, who is taxed on them.
void pay_in(Game& game, const TradingSession& session, double proceeds, double basis) {
    if (of_stock(session)) {
        sell_shares(game.player(), proceeds, basis);
        return;
    }
    // The negative amount adds the proceeds to the founder's cash.
    _session_spend(game, -proceeds);
    const Coin* coin = coin_by_id(game, session.coin);
    _book_gain(game, proceeds, basis, coin ? coin->name : "a token");
}

} // namespace

void session_sell(Game& game, double fraction) {
    if (session_over(game)) return;
    TradingSession& session = *game.session;
    // Nobody buys the shares of a firm that is gone.
    if (of_stock(session) && !rival_by_name(game, session.stock)) return;
    const double units = part_of(session, fraction);
    // Shares are sold whole, so a part of 2.5 shares sells 2, and a part below 1 sells nothing.
    const SoldPart sold = take_units(session, of_stock(session) ? std::floor(units) : units);
    if (sold.units <= 0) return;
    const double gross = sold.units * std::max(session_price(game), LOWEST_COIN_PRICE);
    session.acted = true;
    session.fees += gross * Db::CRYPTO_SESSION_FEE;
    ++session.trades;
    // The fee comes off the proceeds before the gain is worked out, so it lowers the gain as well.
    pay_in(game, session, gross * (1 - Db::CRYPTO_SESSION_FEE), sold.basis);
    game.state_changed.emit();
}

namespace {

void settle_coin(Game& game, const TradingSession& session, double closing) {
    if (Coin* coin = coin_by_id(game, session.coin)) {
        // The session's copy replaces the holding and cost on the coin, including whatever was
        // written there while the session was open.
        coin->held = session.held;
        coin->cost = session.cost;
        move_coin(*coin, closing);
    }
    // Marked even if the coin is gone by now.
    game._traded_this_month[session.coin] = game.months_elapsed;
    game._session_settled[session.coin] = game.months_elapsed;
}

void _end_stock_session(Game& game, const TradingSession& session, double closing) {
    if (Rival* rival = rival_by_name(game, session.stock)) {
        // The firm's number of shares is read again at the end, and the holding may not exceed it.
        rival->held = std::clamp(session.held, 0.0, std::max(0.0, rival->shares));
        rival->cost = session.cost;
        set_price(*rival, closing);
    }
    game._traded_this_month[stock_mark(session.stock)] = game.months_elapsed;
    // Keyed by the bare name, while the mark above carries the prefix from stock_mark.
    game._rival_settled[session.stock] = game.months_elapsed;
}

// The last point stays unknown until the month is over. Returns the price that the asset has now.
double leave_watched(Game& game, const TradingSession& session) {
    // Even a session stepped to the end is kept one step short. That hides the last point and
    // leaves a step below SESSION_STEPS, as _is_whole demands.
    const int step = std::min(session.step, SESSION_STEPS - 1);
    const double price = session.path[static_cast<size_t>(step)];
    const bool stock = of_stock(session);
    // Replaces the kept month, so the next session on this asset resumes at this step.
    game.month_paths[stock ? stock_mark(session.stock) : session.coin] = {session.path, step};
    if (stock) {
        if (Rival* rival = rival_by_name(game, session.stock)) set_price(*rival, price);
    } else if (Coin* coin = coin_by_id(game, session.coin)) {
        move_coin(*coin, price);
    }
    return price;
}

} // namespace

// Gives the end of the kept month at today's scale: a path that stands at 10 and ends at 12 closes
// at 24 once the price is 20.
std::optional<double> watched_close(Game& game, const Coin& coin) {
    const MonthPath* month = kept_month(game, coin.id, coin.price);
    return month ? std::optional(month->path.back()) : std::nullopt;
}

// Checks what the users of a kept month rely on: a step that lies inside the path, prices above 0
// to divide by, and at least one point to come. A price that is not a number fails too, since both
// comparisons are then false.
bool _is_whole(const MonthPath& month) {
    constexpr double HIGHEST = 1e15; // far above any price, and no sum of such prices overflows
    return month.path.size() == SESSION_STEPS + 1 && month.step >= 0 && month.step < SESSION_STEPS &&
           std::ranges::all_of(month.path, [](double price) { return price >= LOWEST_COIN_PRICE && price <= HIGHEST; });
}

std::optional<SessionReport> end_session(Game& game) {
    if (!game.session) return std::nullopt;
    // Has to be read while the session is still in place, since session_cash gives 0 without one.
    const double purse = session_cash(game);
    // Takes the session out of the game before settling, so that whatever runs during the
    // settlement finds none open.
    const TradingSession session = *std::exchange(game.session, std::nullopt);
    // After a trade the asset goes straight to the end of the month, even if the session is left
    // early. Without one it stays at the price last seen.
    const double closing = session.acted ? session.path.back() : leave_watched(game, session);
    if (session.acted) (of_stock(session) ? _end_stock_session : settle_coin)(game, session, closing);

    SessionReport report;
    report.coin = session.coin;
    report.stock = session.stock;
    report.opening = session.opening_held * session.opening_price;
    // What the opening holding would have made untouched. With 10 units opened at 5 and a close of
    // 6, it is 10.
    report.passive = session.opening_held * closing - report.opening;
    // The change in cash plus what is still held, less the opening value. If those 10 units were
    // sold for 55 after fees, it is 5, and the edge below is -5.
    report.active = purse - session.opening_cash + session.held * closing - report.opening;
    report.edge = report.active - report.passive;
    report.trades = session.trades;
    report.fees = session.fees;
    // Covers the gains booked since the session opened, not those made earlier.
    report.tax = tax_on_gains(game._taxable_gains - session.opening_gains).due;
    report.from = session.opening_price;
    report.to = closing;
    game.state_changed.emit();
    return report;
}

} // namespace quorvane
