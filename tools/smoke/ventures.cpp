// What a founder does beside the company: tokens, cards against a rival founder, a product launch, talks about a
// takeover, a month of day trading, and what money can buy.
#include "catalogue/luxuries.h"
#include "catalogue/markets.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/holdem.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/product_launch.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/temper.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Takes one founder through a chain of side dealings and checks the money and state each leaves
// behind. Parts that spend top up the cash first, then compare against a figure read just before
// the deal, so the growing balance does not disturb them. The parts are tied together by order:
// the token bought first is held through sixty months and sold in rug_pull, and walk_out needs a
// rival still there after takeover. Those that play months also move the whole game on for the
// parts after them.
constexpr double ANTE = 500'000;

// Finds the first token not yet rugged, or null if there is none. The pointer leads into
// game.coins, so callers keep the id and look the token up again once a month has passed.
Coin* live_coin(Game& game) {
    const auto live = std::ranges::find(game.coins, false, &Coin::rugged);
    return live == game.coins.end() ? nullptr : &*live;
}

// The distance is the same in both directions: double the anchor and half of it both give about
// 0.69. The floors keep a zero price from reaching the logarithm or the division.
double log_distance(double price, double anchor) {
    return std::abs(std::log(std::max(price, 1e-12) / std::max(anchor, 1e-12)));
}

void tokens(SmokeTest& t) {
    Game& game = t.game;
    t.check(game.coins.size() == 10, "ten tokens listed (%d)", game.coins.size());
    game.personal_cash += 100'000'000;
    const double pocket = game.personal_cash, worth = personal_worth(game);
    buy_coin(game, "bitgold", 20'000'000);
    t.check(game.personal_cash < pocket, "buying a token spends your own money");
    t.check(crypto_value(game) > 0, "and shows up as holdings (%s)", fmt_money(crypto_value(game)));
    // Had the holding not counted, worth would have dropped by the full 20,000,000. The 10,000,000
    // of slack leaves room for what the purchase itself costs.
    t.check(personal_worth(game) > worth - 10'000'000, "which counts toward what you are worth");
}

// Follows one token month by month for its range, then looks at all tokens once at the end. The
// range needs the monthly samples, as a price can swing widely and still finish near its start.
void five_years_of_prices(SmokeTest& t) {
    Game& game = t.game;
    const auto price = [&] {
        // Looked up by id each time, since months pass between calls; a token that is no longer
        // listed reads as 0.
        const Coin* coin = coin_by_id(game, "bitgold");
        return coin ? coin->price : 0;
    };
    const double start = price();
    double low = start, high = start;
    int rugs = 0;
    for (int month = 0; month < 60; ++month) {
        t.months(1);
        low = std::min(low, price());
        high = std::max(high, price());
        // A collapsed token counts only while its rug_month is 0, so one that stays listed with
        // another value there is not counted again.
        rugs += static_cast<int>(
            std::ranges::count_if(game.coins, [](const Coin& c) { return c.rugged && c.rug_month == 0; }));
    }
    // A range of 50 to 80 gives 1.6 and passes, 50 to 65 gives 1.3 and fails.
    t.check(high / std::max(low, 1e-9) > 1.4, "tokens move violently (ranged %s .. %s over five years)", fmt_price(low),
            fmt_price(high));
    const double grown = price() / std::max(start, 1e-9);
    t.check(grown > 0.01 && grown < 100, "and a token that cannot rug stays within 100x either way (%.3fx)", grown);
    for (const Coin& coin : game.coins) {
        // The tether is only asked of live tokens.
        if (coin.rugged) continue;
        const double away = log_distance(coin.price, coin.anchor);
        // Printed just when the next check is about to fail, so the report carries the token's raw
        // figures.
        if (away >= 8)
            t.note("%s price %.10f anchor %.10f vol %.2f drift %.4f rug %.4f", coin.sym, coin.price, coin.anchor,
                   coin.vol, coin.drift, coin.rug);
        // Eight log units is a factor of nearly 3,000 either way, so this catches runaway prices
        // and not ordinary swings.
        t.check(away < 8, "%s is still tethered to its anchor (%.1f log units away)", coin.sym, away);
    }
    t.note("rug pulls that happened naturally this run: %d", rugs);
}

void rug_pull(SmokeTest& t) {
    Game& game = t.game;
    Coin* doomed = live_coin(game);
    if (!t.check(doomed, "a live token to push off a cliff")) return;
    const std::string id = doomed->id;
    // Makes the collapse due in the next month instead of leaving it to chance.
    doomed->rug = 1;
    game.personal_cash += 20'000'000;
    buy_coin(game, id, 5'000'000);
    const double before = doomed->held * doomed->price;
    t.check(before > 0, "took a position in a doomed token (%s)", fmt_money(before));
    t.months(1);
    // The month may have changed the list, so the token is fetched again by id and doomed is not
    // used any more. A token that has vanished counts as worth 0.
    const Coin* gone = coin_by_id(game, id);
    const double after = gone ? gone->held * gone->price : 0;
    t.check(gone && gone->rugged, "a rug pull collapses the project outright");
    t.check(after < 0.1 * before, "and the position is worth almost nothing (%s left of %s)", fmt_money(after),
            fmt_money(before));
    // This is the holding from tokens(), kept through the five years; 1 sells all of it.
    sell_coin(game, "bitgold", 1);
    const Coin* sold = coin_by_id(game, "bitgold");
    t.check(!sold || SmokeTest::same(sold->held, 0), "selling out clears the position");
}

// Only hands that reached an outcome are counted, so folds can never exceed hands.
struct Evening {
    int hands = 0;
    int folds = 0; // by the rival
};

// The founder bets a share of the pot whenever nothing is owed, or only ever checks and calls.
Evening play_hands(Game& game, int rival, int most, double bet) {
    Evening evening;
    for (int hand = 0; hand < most; ++hand) {
        // A founder deals once a month, so without this the second hand would be refused.
        game.table_cooldown.clear();
        if (!start_holdem(game, rival, ANTE)) break;
        // Twelve moves bound a hand that does not come to an end.
        for (int move = 0; move < 12 && game.heads_up->outcome.empty(); ++move) {
            // Whatever is owed is called, so the founder never folds here, and a hand won by a
            // fold is the rival's. Otherwise the bet is a share of the pot: 0.6 of 1,000,000 is
            // 600,000.
            if (game.heads_up->to_call > 0)
                holdem_act(game, "call");
            else if (bet > 0)
                holdem_act(game, "bet", bet * game.heads_up->pot);
            else
                holdem_act(game, "check");
        }
        // An unfinished hand ends the evening uncounted, which is why the reset after the loop is
        // needed too.
        if (game.heads_up->outcome.empty()) break;
        ++evening.hands;
        if (game.heads_up->outcome == "won_fold") ++evening.folds;
        game.heads_up.reset();
    }
    game.heads_up.reset();
    return evening;
}

// Plays the same rival twice, first only checking and calling, then betting, to see that folding
// answers to pressure. No month passes, so the iterator and the index both keep pointing at the
// same rival.
void cards(SmokeTest& t) {
    Game& game = t.game;
    // A ruthless founder never folds.
    const auto seat = std::ranges::find_if(
        game.rivals, [&](const Rival& rival) { return ceo_style(game, rival.name).key != "ruthless"; });
    if (!t.check(seat != game.rivals.end(), "a founder who can be talked out of a hand")) return;
    const int rival = static_cast<int>(seat - game.rivals.begin());

    game.personal_cash += 200'000'000;
    const double pocket = game.personal_cash;
    const Evening passive = play_hands(game, rival, 400, 0);
    // Exactly 400 means that no deal was refused and no hand ran out of moves.
    t.check(passive.hands == 400, "played %d hands of hold'em against a founder (%d folded to you)", passive.hands,
            passive.folds);
    t.check(game.personal_cash != pocket, "and money moved across the table (%s)",
            fmt_money(game.personal_cash - pocket));
    t.check(seat->house_pnl != 0, "which lands in their earnings rather than nowhere");

    // A bet of 0.6 of the pot, once called, makes the pot 2.2 times as large: 1,000,000 becomes
    // 2,200,000. Repeated within a hand this grows fast, hence the far larger purse.
    game.personal_cash += 2'000'000'000;
    const Evening bold = play_hands(game, rival, 300, 0.6);
    t.check(bold.hands > 0, "played %d hands betting into them", bold.hands);
    t.check(bold.folds > 0, "and a founder folds to pressure sometimes (%d of %d)", bold.folds, bold.hands);
    // Whole numbers: with 300 hands the limit is 225, so up to 224 folds pass.
    t.check(bold.folds < bold.hands * 3 / 4, "but not most of the time, or betting is free money (%d of %d)",
            bold.folds, bold.hands);

    // The last hand of the evening has left a cooldown behind, which would refuse the first deal
    // here.
    game.table_cooldown.clear();
    t.check(start_holdem(game, rival, ANTE), "a founder deals when they are free");
    // Clears the table, so that the refusal below is owed to the cooldown and not to a hand still
    // open.
    game.heads_up.reset();
    t.check(!start_holdem(game, rival, ANTE), "and will not deal again the same month");
    const int wait = table_wait(game, seat->name);
    t.check(wait > 0, "which the table says out loud (%d month)", wait);
    game.heads_up.reset();
}

void launch(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 500'000'000;
    const std::vector<std::string_view> products = launchable(game);
    // Having nothing to launch is not a failure, so this part ends without a check.
    if (products.empty()) return;
    const std::string product(products.front());
    // The three shares add up to 1. The checks below tie the first to awareness and the last to
    // price, so heavy and light are opposites with the middle share held equal.
    const LaunchForecast heavy = launch_forecast(game, product, 0.8, 0.1, 0.1);
    const LaunchForecast light = launch_forecast(game, product, 0.1, 0.1, 0.8);
    const LaunchForecast balanced = launch_forecast(game, product, 0.34, 0.33, 0.33);
    t.check(heavy.brand > light.brand, "spending on awareness buys brand (%.0f vs %.0f)", heavy.brand, light.brand);
    t.check(light.price < heavy.price, "and spending on price holds the shelf lower (%s vs %s)", fmt_price(light.price),
            fmt_price(heavy.price));
    t.check(balanced.share > 0, "a balanced split takes real share (%.1f%%)", balanced.share * 100);
    const ProductLaunch* begun = begin_launch(game, product, 0.34, 0.33, 0.33);
    if (!t.check(begun, "the launch commits")) return;
    t.check(begun->placed > 0, "and stocks %d store(s)", begun->placed);
    // No report becomes a blank one, so the check can still run.
    const auto quarter = run_launch_quarter(game).value_or(LaunchReport());
    t.check(quarter.actual > 0, "the first quarter earned %s against a plan of %s", fmt_money(quarter.actual),
            fmt_money(quarter.forecast));
}

// Seven shares in ten, so the chief executive has to talk.
void control(Game& game, Rival& rival) {
    rival.held = 0.7 * rival.shares;
    // Lifts any refusal to talk that earlier talks have left.
    game._talks_closed.clear();
}

void takeover(SmokeTest& t) {
    Game& game = t.game;
    if (!t.check(!game.rivals.empty(), "there is a rival to take over")) return;
    control(game, game.rivals[0]);
    game.player().cash += 5'000'000'000;
    t.check(can_negotiate(game, &game.rivals[0]), "a controlled rival will talk");
    if (!t.check(begin_talks(game, std::string(game.rivals[0].name)), "talks open")) return;
    // Kept apart from game.talks, because later checks compare the moving asking price with the
    // floor as it was at the start.
    const double reserve = game.talks->reserve;
    const double softest = std::ranges::min_element(CEO_STYLES, {}, &CeoStyle::grip)->grip;
    // The lowest floor any style could reach: the softest grip, less a deals discount held to 18
    // percent. A discount of 0.25 would be cut to 0.18 and leave a factor of 0.82. The check
    // allows another thousandth for rounding.
    const double bound =
        game.talks->fair * RESERVE_MIN * softest * (1 - std::clamp(luxury_effect(game, Db::Perk::DEALS), 0.0, 0.18));
    t.check(reserve > 0.999 * bound, "their floor respects its own construction (%s vs a bound of %s)",
            fmt_money(reserve), fmt_money(bound));
    make_offer(game, 0.6 * game.talks->fair);
    t.check(!game.talks->done, "a lowball does not end it outright");
    // One unit of money is allowed for rounding.
    t.check(game.talks->asking >= reserve - 1, "and their counter never dips below their own floor (%s vs %s)",
            fmt_money(game.talks->asking), fmt_money(reserve));
    make_offer(game, reserve);
    // Talks are done after a deal and after a walk-out alike; only a positive agreed sum marks a
    // deal.
    t.check(game.talks->done && game.talks->agreed > 0, "meeting their floor closes the deal at %s",
            fmt_money(game.talks->agreed));
    // Counted before closing, since the stores change hands in close_deal. The rival needs at
    // least one for the check to hold.
    const size_t sites = game.player().units.size();
    t.check(close_deal(game), "and the deal completes");
    t.check(game.player().units.size() > sites, "their stores became yours (%d -> %d sites)", sites,
            game.player().units.size());
}

void walk_out(SmokeTest& t) {
    Game& game = t.game;
    // Takes whoever now stands first among the rivals, and ends without a check if nobody is left.
    if (game.rivals.empty()) return;
    control(game, game.rivals[0]);
    const std::string name = game.rivals[0].name;
    if (!t.check(begin_talks(game, name), "a second founder sits down")) return;
    int offers = 0;
    // An offer of 1 is as good as nothing. The limit of 20 ends the loop if the founder never
    // walks out, and the check below then fails.
    for (; offers < 20 && !game.talks->done; ++offers) make_offer(game, 1);
    t.check(game.talks->done && game.talks->agreed <= 0, "refusing repeatedly makes them walk (after %d offers)",
            offers);
    t.check(talks_blocked_until(game, name) > game.months_elapsed, "and they will not talk again for a year");
    // control() has given the player the shares, so it is the walk-out that must turn this down.
    t.check(!can_negotiate(game, rival_by_name(game, name)), "which the exchange screen can see");
    // Drops the finished talks, so the parts that follow do not find them on the table.
    game.talks.reset();
}

void day_trading(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash += 50'000'000;
    const Coin* live = live_coin(game);
    if (!t.check(live, "a live token to trade")) return;
    const std::string id = live->id;
    const auto price = [&] { return coin_by_id(game, id)->price; };
    t.check(can_trade(game, id), "and it has not been traded this month");
    if (!t.check(begin_session(game, id), "a session opens")) return;
    // A copy, since the session is ended below. The path runs from index 0, today's price, to
    // SESSION_STEPS, the closing price, which is therefore fixed before any trade.
    const std::vector<double> path = game.session->path;
    const double closing = path[SESSION_STEPS];
    t.check(SmokeTest::same(path[0], price()), "the path starts at today''s price");
    double wander = 0;
    // Both ends are left out, so this measures only the movement in between.
    for (size_t step = 1; step < SESSION_STEPS; ++step) wander = std::max(wander, std::abs(path[step] / path[0] - 1));
    t.check(wander > 0.01, "and wanders on the way (%.0f%% at its furthest)", wander * 100);

    const double pocket = game.personal_cash;
    session_buy(game, 1'000'000);
    session_sell(game, 1);
    const double cost = pocket - game.personal_cash;
    const double kept = 1 - Db::CRYPTO_SESSION_FEE;
    // The fee is taken on the way in and again on the way out, with no step between to move the
    // price. A fee of 0.01 would leave 0.99 twice, 0.9801, and cost 19,900 of the 1,000,000.
    t.check(std::abs(cost - 1'000'000 * (1 - kept * kept)) < 1, "a same-tick round trip costs exactly the spread (%s)",
            fmt_money(cost));
    // Heavy buying and selling, to show below that trades do not shift the closing price.
    for (int trade = 0; trade < 30; ++trade) {
        session_advance(game);
        session_buy(game, 0.3 * game.personal_cash);
        session_advance(game);
        session_sell(game, 0.5);
    }
    // The work is in the condition: it steps until the session has no step left.
    while (session_advance(game)) {
    }
    const auto summary = end_session(game);
    const double settled = price();
    t.check(SmokeTest::same(settled, closing), "the month lands exactly where it was always going to (%s)",
            fmt_price(settled));
    t.check(summary && SmokeTest::same(summary->fees, 0), "hand trading is spread-free");
    t.check(!can_trade(game, id), "the token is locked for the rest of the month");
    t.months(1);
    // The session has already moved this token for the month, so the tick has to leave it alone
    // once.
    t.check(SmokeTest::same(price(), settled), "and the monthly tick does not move it a second time");
}

void luxuries(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash += 400'000'000;
    // A purchase turns cash into possessions, so total worth may even fall. Spending 30 million on
    // something valued at 25 lowers the total by 5, but raises this figure by 25.
    const auto beside_the_pocket = [&] { return personal_worth(game) - game.personal_cash; };
    const double before = beside_the_pocket();
    buy_luxury(game, "penthouse");
    t.check(owns_luxury(game, "penthouse"), "bought a penthouse");
    const double credit = luxury_effect(game, Db::Perk::CREDIT);
    t.check(credit > 0, "which buys cheaper credit (%.0f%%)", credit * 100);
    buy_luxury(game, "car_lambrusco");
    const double regard = luxury_effect(game, Db::Perk::BRAND);
    t.check(regard > 0, "and a supercar lifts consumer regard (+%.0f)", regard);
    buy_luxury(game, "yacht");
    t.check(luxury_effect(game, Db::Perk::DEALS) > 0, "and a yacht softens acquisition premiums");
    t.check(luxury_value(game) > 0, "the collection is worth %s", fmt_money(luxury_value(game)));
    t.check(beside_the_pocket() > before, "and counts toward what you are worth");
    // Read right before the sale, so the difference is the proceeds alone.
    const double pocket = game.personal_cash;
    sell_luxury(game, "yacht");
    t.check(!owns_luxury(game, "yacht"), "sold the yacht");
    const double back = game.personal_cash - pocket;
    const double cost = luxury_spec("yacht").cost;
    t.check(back < cost, "at a loss (%s back on %s)", fmt_money(back), fmt_money(cost));
}

} // namespace

Task<> smoke_ventures(SmokeTest& t) {
    tokens(t);
    five_years_of_prices(t);
    rug_pull(t);
    cards(t);
    launch(t);
    takeover(t);
    walk_out(t);
    day_trading(t);
    luxuries(t);
    co_return;
}

} // namespace quorvane
