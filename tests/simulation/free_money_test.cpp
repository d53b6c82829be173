// Nobody grows rich without a business: ways around the market that would pay for nothing.
#include "catalogue/firms.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/digital.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/casino.h"
#include "simulation/company/credit.h"
#include "simulation/company/rebrand.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/state/find.h"
#include "simulation/worth/valuation.h"

using namespace quorvane;

TEST(FreeMoney, investors_are_never_bought_out_below_what_their_shares_stand_for) {
    Game game;
    found(game);
    Company& co = game.player();
    co.history = {MonthBook{.net = -co.cash / 50}}; // after which the exchange pays less than the books
    co.share_price = fair_share_price(game);
    issue_shares(game, 1'000'000);
    // The books per share are read after the issue, so they already hold what the new investors
    // paid in.
    const double books = net_worth(game) / co.shares_out;
    const double before = co.cash;
    buy_back_shares(game, 1'000'000);
    // One share out of the million is left as room for rounding.
    EXPECT_GE(before - co.cash, 999'999 * books);

    issue_shares(game, 1'000'000);
    // The money is given before the worth is measured, so that only a gain from the price of
    // buying in would show.
    game.personal_cash += 1e6;
    const double worth = personal_worth(game);
    invest_personal(game, 1e6);
    EXPECT_LE(personal_worth(game), worth + 0.01) << "the founder buys in at that price, too";
}

TEST(FreeMoney, shares_issued_after_a_good_trade_cost_as_much_to_buy_back) {
    Game game;
    found(game);
    Company& co = game.player();
    co.history.assign(12, MonthBook{.net = co.cash / 50});
    co.share_price = fair_share_price(game);
    // Opens a gap between a share price fixed on the old cash and books that are now far higher.
    // New shares go out at the one and must not come back at it, so the round trip has to cost the
    // company something.
    co.cash *= 2; // within the month, before the exchange prices the shares anew
    const double before = co.cash;
    issue_shares(game, 100'000);
    buy_back_shares(game, 100'000);
    EXPECT_EQ(ownership(game), 1);
    EXPECT_LT(co.cash, before);
}

TEST(FreeMoney, a_loss_made_on_purpose_buys_nobody_out_cheaply) {
    Game game;
    found(game);
    game.configured = true;
    game.player().history.assign(12, MonthBook{.revenue = 50e6, .net = 10e6});
    advance_month(game);
    const double worth = personal_worth(game);
    while (ownership(game) > 0.52) issue_shares(game, share_lot(game));
    // Leaves just what the rebranding costs. The till is then empty and the month closes with a
    // loss, which pushes the price down right before the founder buys in.
    pay_dividend(game, game.cash() - rebrand_cost(game));
    ASSERT_TRUE(rebrand(game, "Another Name", "")) << "a loss that weighs eight times on the price";
    advance_month(game);
    invest_personal(game, game.personal_cash);
    // Far more shares than there are, which stands for as many as can be had.
    buy_back_shares(game, 1e12);
    EXPECT_LE(personal_worth(game), worth);
}

TEST(FreeMoney, a_price_is_remembered_for_thirteen_months) {
    Game game;
    found(game);
    Company& co = game.player();
    // Of fourteen months, index 1 is the thirteenth from the end, so its price of 50 still counts.
    // One more month makes it the fourteenth, and 3 is the highest price left.
    co.history.assign(14, MonthBook{.share = 3});
    co.history[1].share = 50;
    EXPECT_EQ(own_share_price(game), 50);
    EXPECT_EQ(buyback_price(game), 50);
    co.history.push_back({.share = 3});
    EXPECT_EQ(own_share_price(game), 3);
}

TEST(FreeMoney, investors_of_the_founding_sell_for_what_they_paid_or_a_year_later) {
    Game game;
    found(game);
    const double worth = personal_worth(game);
    take_funding(game, 52.5e6, 0.37, "Series A");
    EXPECT_DOUBLE_EQ(game._year_worth_anchor, personal_worth(game)) << "no gain of the first year";
    Game later;
    // The second game is made from a save, so the price that investors paid has to survive saving
    // and loading for the loop below to hold.
    ASSERT_TRUE(load_text(later, save_text(game)));
    // The last month in which the investors still sell for what they paid. At twelve, further
    // down, the price may fall below that.
    later.months_elapsed = 11;
    for (Game* run : {&game, &later}) {
        buy_back_shares(*run, 1e12);
        EXPECT_GT(ownership(*run), 0.9999);
        EXPECT_NEAR(personal_worth(*run), worth, 100);
    }
    take_funding(later, 52.5e6, 0.37, "Series B");
    later.months_elapsed = 12;
    EXPECT_LT(buyback_price(later), later.player().investors_paid);
}

TEST(FreeMoney, new_owners_take_over_no_debts) {
    Game game;
    found(game);
    Company& co = game.player();
    // Borrows to the limit and pays everything out: the founder has the cash and the company keeps
    // the debt. The earnings set below are worth 1.01 times that debt, so the shares have a price
    // just above nothing.
    take_loan(game, credit_limit(game));
    pay_dividend(game, co.cash);
    ASSERT_LT(net_worth(game), -1e6);
    // It earns just enough for somebody to buy its shares.
    co.history.assign(12, MonthBook{.net = -net_worth(game) * 1.01 / (12 * Db::EARNINGS_MULTIPLE)});
    const double worth = personal_worth(game);
    while (ownership(game) > 0.55) issue_shares(game, share_lot(game));
    // The till was emptied by the dividend, so what is in it now came from the new shares. The
    // founder may not gain more than that, or part of the debt would have moved to the buyers.
    EXPECT_LE(personal_worth(game), worth + co.cash + 1) << "more than the new owners paid in";
}

TEST(FreeMoney, a_floated_subsidiary_costs_its_investors_part_of_it) {
    Game game;
    found(game);
    game.player().cash = 100e6;
    found_subsidiary(game, 50e6, "Retail");
    const double worth = net_worth(game);
    const int sub = game.companies[1].id;
    ipo_subsidiary(game, sub, 0.49);
    EXPECT_LE(net_worth(game), worth + 1) << "what was sold is not one's own";
    // Set by hand to almost nothing, to see whether the parent can take back the 49 percent it
    // sold for next to no money.
    game.companies[1].share_price = 0.05;
    merge_subsidiary(game, sub);
    ASSERT_EQ(game.companies.size(), 1u);
    EXPECT_LE(net_worth(game), worth * 1.0001);
}

TEST(FreeMoney, a_client_pays_its_agencies_one_commission) {
    Game game;
    found(game);
    game.player().cash = 1e9;
    const Rival& client = game.rivals[0];
    // Agencies add up between calls: the second call brings them to five. All serve one client, so
    // the sum of a month's fees must stay that of a single agency.
    const auto fees = [&](int agencies) {
        for (int i = 0; i < agencies; ++i) built(game, "agency", std::string(CLIENT_ACCOUNT) + client.name);
        ++game.months_elapsed; // the accounts are counted once a month
        double sum = 0;
        for (Unit& unit : game.player().units) {
            const double before = game.player().cash;
            _tick_agency(game, game.player(), unit);
            sum += game.player().cash - before;
        }
        return sum;
    };
    const double one = fees(1);
    EXPECT_NEAR(one, agency_fee(client), 1);
    EXPECT_NEAR(fees(4), one, 1);
}

TEST(FreeMoney, a_firm_that_is_bought_and_closed_brings_no_more_than_it_cost) {
    Game game;
    found(game);
    game.player().cash = 10e9;
    Rival& rival = game.rivals[0];
    rival.price = 0.5; // sold for a song
    // Each further hotel costs its builder more than the last.
    for (size_t at = 0; at < game.plots.size(); ++at) {
        // Leaves the firm with hotels on the first six plots and nothing elsewhere, so that what
        // its buildings are worth does not depend on the seed.
        Plot& plot = game.plots[at];
        if (plot.rival == 0) plot.rival = -1;
        if (at >= 6) continue;
        plot.rival = 0;
        plot.rival_kind = "hotel";
    }
    // A copy, because merge_rival() takes the firm out of the list and the reference to it must
    // not be used after that.
    const std::string name = rival.name;
    Prediction question;
    question.id = 900;
    question.kind = "rival_gone";
    question.subject = name;
    question.price = 0.05;
    question.ends = 6;
    game.predictions.push_back(question);
    game.personal_cash = 1e6;
    // The whole pocket goes on the firm's end. Finding 1e6 there afterwards means that the stake
    // came back and nothing was won with it.
    ASSERT_TRUE(bet_prediction(game, 900, 1, 1e6));

    const double before = game.player().cash;
    buy_rival_shares(game, name, rival.shares);
    merge_rival(game, name);
    ASSERT_FALSE(rival_by_name(game, name));
    ASSERT_FALSE(game.player().units.empty());
    double books = 0;
    for (const Unit& unit : game.player().units) books += unit.book;
    // If the stores were booked at their building cost instead of the price paid, tearing them
    // down would turn a cheap purchase into cash.
    EXPECT_NEAR(books, before - game.player().cash, 0.0001 * books) << "the stores stand for what was paid for them";
    while (!game.player().units.empty()) demolish(game, game.player().units.front().id);
    EXPECT_LE(game.player().cash, before);
    EXPECT_NEAR(game.personal_cash, 1e6, 1) << "a bet on what the player decides is called off";
}

TEST(FreeMoney, a_firms_shares_know_at_once_what_its_tables_won_or_lost) {
    Game game;
    found(game);
    game.player().cash = 10e9;
    const std::string name = game.rivals[0].name;
    Rival& rival = game.rivals[0];
    const double worth = house_limit(game, 0);
    buy_rival_shares(game, name, rival.shares);
    ASSERT_EQ(rival.held, rival.shares);
    const double before_win = net_worth(game);
    // Changes the takings alone and leaves the share price as it was, so the checks below show
    // whether the value follows without a new month.
    rival.house_pnl -= worth; // the founder broke the bank before the last shares were bought
    EXPECT_LT(net_worth(game), before_win - worth * 0.95) << "nobody buys new shares on what is gone";
    for (const bool by_hand : {true, false}) {
        Game sold;
        // Assigns just the Run part of the game. Each way of selling gets a fresh copy, so the
        // first sale does not move the price for the second.
        static_cast<quorvane::Run&>(sold) = game;
        const double before = sold.player().cash;
        if (by_hand) {
            ASSERT_TRUE(begin_stock_session(sold, name));
            session_sell(sold, 1);
            end_session(sold);
        } else {
            sell_rival_shares(sold, name, rival.shares);
        }
        EXPECT_LT(sold.player().cash - before, worth * 0.02) << by_hand;
    }
    const double price = order_price(game.player(), rival);
    _pay_rival(game, 0, 2 * worth);
    // Twice the worth is paid back after one was lost, so the price has to rise by more than one
    // worth spread over the shares.
    EXPECT_GT(order_price(game.player(), rival), price + worth / rival.shares);
}

TEST(FreeMoney, an_exchange_of_ones_own_takes_no_spread_on_either_side) {
    Game game;
    found(game);
    game.player().cash = 10e9;
    built(game, "exchange");
    const double before = game.player().cash;
    // Buying and selling the same number with no month between them should cancel to the cent when
    // no spread is taken.
    buy_rival_shares(game, game.rivals[0].name, 10'000);
    sell_rival_shares(game, game.rivals[0].name, 10'000);
    EXPECT_NEAR(game.player().cash, before, 0.01);
}

TEST(Subsidiary, founded_with_what_its_first_business_costs_opens_it) {
    for (const Db::SubVertical& vertical : Db::SUB_VERTICALS) {
        Game game;
        found(game);
        game.player().cash = 10e9;
        // One percent above the cost, or the least capital allowed if that is more. Exactly one
        // unit has to open in the first turn of the new company's head.
        const double needed = std::max(first_business_cost(game, vertical.name) * 1.01, SUB_MIN_CAPITAL);
        found_subsidiary(game, needed, vertical.name);
        _tick_ceo(game, game.companies[1]);
        EXPECT_EQ(game.companies[1].units.size(), 1u) << vertical.name;
    }
}
