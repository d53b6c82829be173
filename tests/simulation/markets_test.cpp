// The founder's markets, to the cent: currencies, penny stocks, coins and one's own launches.
#include "catalogue/markets.h"
#include "scene.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/state/dice.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"

#include <cmath>
#include <set>

namespace quorvane {
namespace {

// Checks the founder's private markets against sums worked out by hand, from currency margins to
// launches of one's own coin. A test founds a game, often pins a price, a volatility or a chance
// of failure that the dice would otherwise decide, trades, and then runs one market's tick or a
// whole month. Cash, holdings and taxable gains are read back from that same Game. A trading
// session lives in it too: it must be begun before it can be advanced or traded in, and ending it
// books price and holdings.
Game trader(double cash = 10'000'000) {
    Game game = founded();
    game.personal_cash = cash;
    return game;
}

// Both roll functions take a const game, so asking twice must give one answer. The launch tests
// below lean on this when they look at a month's roll before launching.
TEST(Dice, fall_the_same_way_all_run_and_otherwise_next_month) {
    const Game game = founded();
    EXPECT_EQ(_hash01(game, "launch:3"), _hash01(game, "launch:3"));
    EXPECT_NE(_hash01(game, "launch:3"), _hash01(game, "launch:4"));
    double sum = 0;
    double squares = 0;
    for (int i = 0; i < 20'000; ++i) {
        const double roll = _hash_normal(game, "n" + std::to_string(i));
        sum += roll;
        squares += roll * roll;
    }
    // The mean of 20,000 normal rolls strays by about 1 / sqrt(20,000) = 0.007, so 0.03 allows
    // some four times that. The mean square equals the variance only because the mean is near 0.
    EXPECT_NEAR(sum / 20'000, 0, 0.03);
    EXPECT_NEAR(squares / 20'000, 1, 0.05);
}

TEST(Forex, charges_its_spread_twice_and_never_more_than_the_margin) {
    Game game = trader(100'000);
    // Side 0 is taken as long, and the margin is cut to the 100,000 at hand. At 20x that moves
    // 2,000,000, whose spread of 0.0008 costs 1,600 on opening and again on closing: 98,400, then
    // 96,800.
    ASSERT_TRUE(open_forex(game, "eur", 0, 1e12, 20));
    EXPECT_EQ(game.fx_book.front().side, 1);
    EXPECT_DOUBLE_EQ(forex_value(game), 98'400);
    EXPECT_EQ(game.timeline.back().text, "Went long EUR at 1.0900, 20x.");
    ASSERT_TRUE(close_forex(game, 1));
    EXPECT_DOUBLE_EQ(game.personal_cash, 96'800);
    EXPECT_TRUE(game.headlines.front().ends_with("Closed long EUR: down $3,200.")) << game.headlines.front();
    EXPECT_FALSE(close_forex(game, 1));

    ASSERT_TRUE(open_forex(game, "eur", 1, 50'000, 20));
    const double left = game.personal_cash;
    // Half of 1,000,000 is ten times the 50,000 put up. The position goes, yet the pocket is not
    // asked for the rest.
    game.forex.front().rate *= 0.5;
    game.forex.front().vol = 0;
    _tick_forex(game);
    EXPECT_TRUE(game.fx_book.empty());
    EXPECT_DOUBLE_EQ(game.personal_cash, left);
}

TEST(Forex, a_margin_call_pays_back_what_is_left) {
    Game game = trader();
    for (const size_t i : {0u, 1u}) {
        // Without volatility, and with the dollar's own yield, neither chance nor carry enters the
        // sum below.
        ForexPair& pair = game.forex[i];
        pair.vol = 0;
        pair.yield = Db::FOREX_USD_YIELD;
        ASSERT_TRUE(open_forex(game, pair.id, 1, 50'000, 5));
    }
    const double pocket = game.personal_cash;
    // The anchor moves along with the rate, so that the fall stays at exactly 16% through the
    // tick.
    game.forex[1].rate = game.forex[1].anchor = 0.84 * game.forex[1].rate;
    _tick_forex(game);
    ASSERT_EQ(game.fx_book.size(), 1u);
    EXPECT_EQ(game.fx_book[0].cur, game.forex[0].id);
    // Only the opening spread counts here: 40,000 + 200 + 740 = 40,940 lost, so 9,060 of the
    // 50,000 comes back. Interest runs on the 200,000 borrowed, not on the whole 250,000.
    const double lost = 250'000 * (0.16 + 0.0008) + 200'000 * 0.0037; // by the rate, to the desk and in interest
    EXPECT_NEAR(game.personal_cash - pocket, 50'000 - lost, 0.01);
}

TEST(Forex, a_position_is_closed_out_just_where_its_card_says) {
    // Moving the rate first shows that the room is measured from today's rate and not from the one
    // at opening.
    for (const int side : {1, -1})
        for (const double moved : {1.0, 1.1, 0.9}) {
            Game game = trader();
            ASSERT_TRUE(open_forex(game, "eur", side, 50'000, 5));
            const ForexPosition& position = game.fx_book.front();
            double& rate = game.forex.front().rate;
            rate *= moved;
            // The room is a share of the rate. With a room of 0.1 a long position is closed out
            // 10% lower and a short one 10% higher, hence the sign.
            rate *= 1 - side * fx_room(game, position);
            EXPECT_NEAR(fx_equity(game, position), 50'000 * Db::FOREX_MAINTENANCE, 1e-6) << side << " " << moved;
        }
}

TEST(Forex, refuses_what_the_desk_does_not_offer) {
    struct Case {
        const char* pair;
        double margin;
        int leverage;
        bool opens;
    };
    // 500 is the least margin, and a leverage of 2 is not on offer. NaN needs a case of its own
    // because it fails every comparison, so a plain "less than the least" would let it through.
    for (const Case& c : {Case{"eur", 500, 1, true}, Case{"eur", 499.99, 1, false}, Case{"eur", 500, 2, false},
                          Case{"xxx", 500, 1, false}, Case{"eur", std::nan(""), 1, false}}) {
        Game game = trader();
        EXPECT_EQ(open_forex(game, c.pair, -1, c.margin, c.leverage), c.opens) << c.pair << c.margin << c.leverage;
        EXPECT_EQ(game.fx_book.size(), c.opens);
    }
}

TEST(Forex, pays_carry_and_charges_for_borrowed_money) {
    Game game = trader();
    for (ForexPair& pair : game.forex) pair.vol = 0;
    open_forex(game, "mxn", 1, 100'000, 5);
    open_forex(game, "mxn", -1, 100'000, 5);
    _tick_forex(game);
    // Carry is 2,500 a month and changes sign with the side. The costs do not: 400 of spread plus
    // 1,480 of interest on the 400,000 borrowed. The long one books 620, the short one -4,380.
    const double carry = 500'000 * 0.06 / 12;
    const double costs = 500'000 * 0.0008 + 1'480;
    EXPECT_NEAR(game.fx_book[0].book, carry - costs, 1e-6);
    EXPECT_NEAR(game.fx_book[1].book, -carry - costs, 1e-6);
}

TEST(Pennies, lose_the_spread_on_each_side_and_everything_in_a_failure) {
    Game game = trader(1'000'000);
    game.pennies[0].price = 0.5;
    // The order is cut to the million at hand, and 6% of it goes to the spread: 940,000 / 0.5 =
    // 1,880,000 shares.
    buy_penny(game, game.pennies[0].id, 1e9);
    EXPECT_DOUBLE_EQ(game.pennies[0].held, 1'880'000);
    EXPECT_DOUBLE_EQ(penny_value(game), 940'000);
    // A share of 7 counts as all of them. The sale loses another 6%: 940,000 * 0.94 = 883,600.
    sell_penny(game, game.pennies[0].id, 7);
    EXPECT_DOUBLE_EQ(game.personal_cash, 883'600);
    EXPECT_DOUBLE_EQ(game.pennies[0].cost, 0);

    buy_penny(game, game.pennies[0].id, 1e9);
    const std::string failed = game.pennies[0].name;
    // A chance of 1 makes the failure certain on the next tick.
    game.pennies[0].fail = 1;
    _tick_pennies(game);
    EXPECT_TRUE(game.pennies[0].dead);
    EXPECT_DOUBLE_EQ(penny_value(game), 0);
    // The failed stock keeps its place and name for five more ticks; the sixth after the failure
    // lists another in its stead.
    for (int month = 1; month < 6; ++month) _tick_pennies(game);
    EXPECT_EQ(game.pennies[0].name, failed);
    _tick_pennies(game);
    EXPECT_FALSE(game.pennies[0].dead);
    EXPECT_NE(game.pennies[0].name, failed);
}

TEST(Pennies, each_gain_is_taxed_on_what_its_own_shares_cost) {
    Game game = trader(3'000'000);
    for (PennyStock& stock : game.pennies) stock.price = 1;
    buy_penny(game, game.pennies[0].id, 2'000'000);
    buy_penny(game, game.pennies[1].id, 1'000'000);
    for (PennyStock& stock : game.pennies) stock.price = 3;
    sell_penny(game, game.pennies[1].id, 0.5);
    // Half of 940,000 shares bring 1,325,400 against half of their million: a gain of 825,400. All
    // of the first stock gains 5,301,600 - 2,000,000, four times as much, which makes five in all.
    // A cost averaged over both stocks would fit neither sum.
    const double one = 470'000 * 3 * 0.94 - 500'000;
    EXPECT_NEAR(game._taxable_gains, one, 1e-6);
    sell_penny(game, game.pennies[0].id, 1);
    EXPECT_NEAR(game._taxable_gains, 5 * one, 1e-6);
}

// With each name for relisting in use, both plain and with "Holdings" added, a search that
// insisted on an unused one would never return.
TEST(Pennies, a_month_ends_though_every_name_is_taken) {
    Game game = trader();
    for (const std::string_view name : Db::PENNY_RELIST)
        for (const char* more : {"", " Holdings"}) {
            PennyStock stock = game.pennies[0];
            stock.name = std::string(name) + more;
            game.pennies.push_back(stock);
        }
    game.pennies[0].dead = true;
    // The wait is set to its full length, so the next tick has to find a name at once.
    game.pennies[0].dead_month = Db::PENNY_DELIST_MONTHS;
    Game edited;
    ASSERT_TRUE(load_text(edited, save_text(game)));
    ASSERT_EQ(edited.pennies.size(), game.pennies.size());
    _tick_pennies(edited);
    EXPECT_FALSE(edited.pennies[0].dead);
}

TEST(Coins, lose_the_fee_on_each_side) {
    Game game = trader();
    game.coins[3].price = 10;
    // Each 500 buys 492.5 worth at a price of 10, so two make 98.5 coins. Selling them brings 985
    // * 0.985 = 970.225, a loss, and so nothing is taxed.
    for (int half = 0; half < 2; ++half) buy_coin(game, "avalon", 500);
    EXPECT_DOUBLE_EQ(game.coins[3].held, 98.5);
    const double before = game.personal_cash;
    sell_coin(game, "avalon", 1);
    EXPECT_NEAR(game.personal_cash - before, 970.225, 1e-6);
    EXPECT_EQ(game._taxable_gains, 0);
    EXPECT_DOUBLE_EQ(crypto_value(game), 0);
}

TEST(Coins, a_month_is_told_from_its_first_price_whatever_moved_it) {
    const std::pair<const char*, void (*)(Game&)> moves[] = {
        {"an event", [](Game& g) { _crypto_shock(g, 0.4); }},
        {"trading by hand",
         [](Game& g) {
             begin_session(g, "solaris");
             session_buy(g, 1'000);
             end_session(g);
         }},
        {"a look and an event",
         [](Game& g) {
             begin_session(g, "solaris");
             while (session_advance(g)) continue;
             end_session(g);
             _crypto_shock(g, 0.4);
         }},
    };
    // A shock or a session changes the price before the tick does. If the tick took its starting
    // price from there, the month's change would leave that part out.
    for (const auto& [name, move] : moves) {
        Game game = trader();
        for (int month = 0; month < 2; ++month) { // the first one has no price before it
            Coin& coin = *coin_by_id(game, "solaris");
            // A collapse by chance must not cut in.
            coin.rug = 0;
            const double opening = coin.price;
            move(game);
            _tick_crypto(game);
            ++game.months_elapsed;
            EXPECT_DOUBLE_EQ(coin.last, opening) << name << ", month " << month;
        }
    }
}

TEST(Coins, a_rug_pull_collapses_bleeds_and_makes_room) {
    Game game = trader();
    const double price = game.coins[0].price;
    buy_coin(game, "bitgold", 1'000'000);
    // Anything above 1 beats every roll, so the collapse is certain.
    game.coins[0].rug = 1.1;
    _tick_crypto(game);
    EXPECT_DOUBLE_EQ(game.coins[0].price, price * 0.03);
    // A collapsed coin is no longer sold: the cash stays at what the first purchase left.
    buy_coin(game, "bitgold", 1'000'000);
    EXPECT_DOUBLE_EQ(game.personal_cash, 9'000'000);
    // The price keeps 0.55 of itself each month, about 0.05 after five. One tick later another
    // coin takes the place and what the old holding was still worth is paid out.
    for (int month = 1; month < 6; ++month) _tick_crypto(game);
    EXPECT_NEAR(game.coins[0].price, price * 0.03 * std::pow(0.55, 5), 1e-9);
    _tick_crypto(game);
    EXPECT_NE(game.coins[0].id, "bitgold");
    EXPECT_GT(game.personal_cash, 9'000'000); // the dust
    EXPECT_EQ(game.coins[0].held, 0);
}

TEST(Predictions, no_question_is_open_twice) {
    for (int64_t seed = 1; seed <= 5; ++seed) {
        Game game = founded("standard", seed);
        for (int month = 0; month < 120; ++month, ++game.months_elapsed) {
            _tick_predictions(game);
            std::set<std::string> open;
            for (const Prediction& question : game.predictions)
                if (question.kind == "world") {
                    // insert reports false in second when the text is already in the set, that is,
                    // when two open questions read alike.
                    EXPECT_TRUE(open.insert(question.question).second) << question.question;
                }
        }
    }
}

// The roll and the luck of a launch each take one of 100,000 values.
TEST(CoinLaunch, returns_less_than_it_costs_at_every_tier) {
    struct Tier {
        const char* key;
        double chance;
        double back; // for each dollar
    };
    for (const Tier& tier : {Tier{"garage", 0.06, 0.83}, Tier{"paid", 0.1273, 0.86}, Tier{"blitz", 0.2319, 0.88},
                             Tier{"saturate", 0.38, 0.83}}) {
        int hits = 0;
        double spread = 0;
        // Going through all the values gives exact shares instead of a sample: at "garage" 0 to
        // 5,999 hit, which is 6,000 of 100,000.
        for (int value = 0; value < 100'000; ++value) {
            hits += value / 100'000.0 < launch_chance(tier.key);
            spread += Db::LAUNCH_SPREAD_LO + (Db::LAUNCH_SPREAD_HI - Db::LAUNCH_SPREAD_LO) * value / 100'000.0;
        }
        EXPECT_NEAR(hits / 1e5, tier.chance, 0.0001) << tier.key;
        // The expected return is the chance, times the tier's pay, times the mean spread. All four
        // stay below 1, so launching over and over loses money.
        EXPECT_NEAR(hits / 1e5 * launch_pay_mult(tier.key) * spread / 1e5, tier.back, 0.005) << tier.key;
    }
}

TEST(CoinLaunch, pays_first_and_lists_on_a_hit) {
    Game game = trader(1e9);
    while (_hash01(game, "launch:" + std::to_string(game.months_elapsed)) < 0.38) ++game.months_elapsed;
    // The month was picked for a roll that misses even at the dearest tier. The 200 million is
    // gone all the same, and blanks fall back to the stock name and symbol.
    const auto missed = launch_coin(game, "  ", "", "saturate");
    ASSERT_TRUE(missed);
    EXPECT_FALSE(missed->hit);
    EXPECT_EQ(missed->name, "Your Token");
    EXPECT_EQ(missed->sym, "NEW");
    EXPECT_DOUBLE_EQ(game.personal_cash, 8e8);
    EXPECT_FALSE(launch_coin(game, "Again", "", "garage"));
    EXPECT_EQ(launch_wait(game), 12);

    // The wait has to run out first; only then is a month sought whose roll hits at the cheapest
    // tier.
    game.months_elapsed += 12;
    while (_hash01(game, "launch:" + std::to_string(game.months_elapsed)) >= 0.06) ++game.months_elapsed;
    const auto hit = launch_coin(game, "Zoë 100%s", " éclat! ", "garage", "mine_moon");
    ASSERT_TRUE(hit && hit->hit);
    EXPECT_DOUBLE_EQ(game.personal_cash, 8e8 - 2e6 + hit->raise);
    // The whole raise is taxed, without the 2 million fee taken off.
    EXPECT_DOUBLE_EQ(game._taxable_personal, hit->raise);
    const Coin& coin = game.coins.back();
    EXPECT_EQ(coin.id, "mine1");
    EXPECT_EQ(coin.name, "Zoë 100%s");
    // Cut to four letters and not to four bytes: the accented one takes two bytes in UTF-8.
    EXPECT_EQ(coin.sym, "ÉCLA");
    EXPECT_EQ(coin.art, "mine_moon");
    // The founder is paid by the raise and holds none of the new coin.
    EXPECT_EQ(crypto_value(game), 0);

    Game sunny = trader();
    EXPECT_EQ(launch_coin(sunny, "Sun Coin", "", "garage")->sym, "SUN");

    // The founder's coins leave the dice of the run alone.
    Game other = founded();
    _tick_crypto(other);
    Game same = founded();
    // The two runs differ by this coin alone. Had it drawn from the shared generator, everything
    // rolled after it would change.
    same.coins.push_back(coin);
    _tick_crypto(same);
    EXPECT_EQ(same._rng.state(), other._rng.state());
}

TEST(Trading, the_month_ends_where_it_was_going_to_whatever_is_traded) {
    Game game = trader();
    buy_coin(game, "solaris", 1'000'000);
    Coin& coin = *coin_by_id(game, "solaris");
    ASSERT_TRUE(begin_session(game, "solaris"));
    // A copy, since the session is gone once it ends. Its 121 prices are the opening one and 120
    // steps, the last being the month's close.
    const std::vector<double> path = game.session->path;
    ASSERT_EQ(path.size(), 121);
    EXPECT_NEAR(path.front(), coin.price, 1e-9);
    for (int step = 0; step < 30; ++step) EXPECT_TRUE(session_advance(game));
    const double held = coin.held;
    session_sell(game, 0.5);
    sell_coin(game, "solaris", 1); // the coin trades in its session alone
    EXPECT_DOUBLE_EQ(coin.held, held);
    const auto report = end_session(game);
    EXPECT_DOUBLE_EQ(coin.price, path.back());
    EXPECT_DOUBLE_EQ(coin.held, held / 2);
    // The edge compares the sale with holding on: 1,000 coins sold at 5 before a close of 4 make
    // 1,000.
    EXPECT_NEAR(report->edge, held / 2 * (path[30] - path.back()), 1e-3);
    EXPECT_FALSE(can_trade(game, "solaris"));
    EXPECT_FALSE(begin_session(game, "solaris"));
    coin.rug = 0;
    _tick_crypto(game);
    // The session has already spent this month's move, so the tick must not add another.
    EXPECT_DOUBLE_EQ(coin.price, path.back());
    ++game.months_elapsed;
    EXPECT_TRUE(can_trade(game, "solaris"));
}

TEST(Trading, a_watched_session_leaves_no_trace) {
    Game game = trader();
    const std::string rival = game.rivals[0].name;
    const double price = game.rivals[0].price;
    ASSERT_TRUE(begin_stock_session(game, rival));
    // The order buys nothing and no step was taken, so the session counts as unused and the month
    // stays open for trading.
    session_buy(game, price * 0.1); // not even one share
    EXPECT_FALSE(game.session->acted);
    EXPECT_DOUBLE_EQ(end_session(game)->edge, 0);
    EXPECT_TRUE(can_trade_stock(game, rival));
    EXPECT_DOUBLE_EQ(game.rivals[0].price, price);
}

// Otherwise whoever dislikes a month draws another one.
TEST(Trading, a_month_that_was_only_watched_is_never_drawn_anew) {
    for (const bool saved : {false, true}) {
        Game game = trader();
        Coin* coin = coin_by_id(game, "solaris");
        coin->rug = 0;
        begin_session(game, "solaris");
        const std::vector<double> path = game.session->path;
        for (int step = 0; step < 40; ++step) session_advance(game);
        const auto report = end_session(game);
        // Without a trade the session stops where the watching stopped, and the report must not
        // give the close away.
        EXPECT_DOUBLE_EQ(report->to, path[40]) << "the close stays unknown";
        EXPECT_DOUBLE_EQ(coin->price, path[40]);
        if (saved) {
            ASSERT_TRUE(load_text(game, save_text(game)));
            // Loading replaces the coins, so the old pointer may not be used again.
            coin = coin_by_id(game, "solaris");
        }
        ASSERT_TRUE(begin_session(game, "solaris"));
        // The same path is taken up at step 40, with that step's price as the opening one.
        EXPECT_EQ(game.session->step, 40);
        EXPECT_DOUBLE_EQ(game.session->opening_price, path[40]);
        EXPECT_DOUBLE_EQ(game.session->path.back(), path.back());
        while (session_advance(game)) continue;
        end_session(game);
        // Watched to its end without a trade, a session stops one step short of the close, at 119
        // of 0 to 120. Only the month itself brings the last price.
        EXPECT_DOUBLE_EQ(coin->price, path[119]);
        advance_month(game);
        EXPECT_DOUBLE_EQ(coin_by_id(game, "solaris")->price, path.back());
        begin_session(game, "solaris");
        EXPECT_EQ(game.session->step, 0);
    }
}

TEST(Trading, what_moves_the_price_closes_the_session_first) {
    const std::pair<const char*, void (*)(Game&)> moves[] = {
        {"a month", advance_month},
        {"an event", [](Game& g) { _crypto_shock(g, -0.6); }},
        {"another session", [](Game& g) { begin_session(g, "bitgold"); }},
    };
    for (const auto& [name, move] : moves) {
        Game game = trader();
        ASSERT_TRUE(begin_session(game, "solaris"));
        const int serial = game.session->serial;
        session_buy(game, 1'000'000);
        const double held = game.session->held;
        move(game);
        // The third move leaves a session open, but a new one, which the serial tells apart.
        EXPECT_TRUE(!game.session || game.session->serial != serial) << name;
        EXPECT_DOUBLE_EQ(coin_by_id(game, "solaris")->held, held) << name;
    }
}

TEST(Trading, what_is_bought_by_hand_is_worth_its_price_at_once) {
    Game game = trader();
    game.personal_cash = 1e8;
    // Coins are paid from the founder's pocket and shares from the company's cash, so both are
    // filled.
    game.player().cash = 1e8;
    for (const bool shares : {false, true}) {
        ASSERT_TRUE(shares ? begin_stock_session(game, game.rivals[0].name) : begin_session(game, "solaris"));
        const double worth = personal_worth(game);
        session_buy(game, 5e7);
        EXPECT_NEAR(personal_worth(game), worth - game.session->fees, 1'000) << shares;
        while (session_advance(game)) {
        }
        // Ending the session should only book what the last step already showed.
        const double at_close = personal_worth(game);
        end_session(game);
        EXPECT_NEAR(personal_worth(game), at_close, 1'000) << shares;
    }
}

TEST(Trading, shares_are_whole_and_run_out) {
    Game game = trader();
    Rival& rival = game.rivals[0];
    rival.shares = 1'000;
    game.player().cash = 1e12;
    ASSERT_TRUE(begin_stock_session(game, rival.name));
    // Ten and a half prices buy ten whole shares. The next two orders could pay for far more than
    // exist and stop at 1,000.
    session_buy(game, session_price(game) * 10.5);
    EXPECT_DOUBLE_EQ(game.session->held, 10);
    session_buy(game, 1e12);
    session_buy(game, 1e12);
    EXPECT_DOUBLE_EQ(game.session->held, 1'000);
    // 999.9 shares are rounded down to 999, so one is left.
    session_sell(game, 0.9999);
    EXPECT_DOUBLE_EQ(game.session->held, 1);
    end_session(game);
    EXPECT_DOUBLE_EQ(rival.held, 1);
    EXPECT_FALSE(can_trade_stock(game, rival.name));
    advance_month(game);
    EXPECT_TRUE(can_trade_stock(game, game.rivals[0].name));
}

TEST(Trading, a_rug_pull_is_not_undone_by_an_open_session) {
    Game game = trader();
    ASSERT_TRUE(begin_session(game, "solaris"));
    const double closing = game.session->path.back();
    session_buy(game, 1'000'000);
    const double held = game.session->held;
    Coin& coin = *coin_by_id(game, "solaris");
    coin.rug = 1.1;
    _tick_crypto(game);
    EXPECT_FALSE(game.session);
    // The tick closes the session first, which books the purchase and the closing price, and the
    // collapse then works on that price. The other way round, closing would write the old price
    // back.
    EXPECT_DOUBLE_EQ(coin.price, closing * 0.03);
    EXPECT_DOUBLE_EQ(coin.held, held);
}

} // namespace
} // namespace quorvane
