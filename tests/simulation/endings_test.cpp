// Short runs to every ending there is, won and lost.
#include "catalogue/economy.h"
#include "catalogue/luxuries.h"
#include "catalogue/scenarios.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/company/ruin.h"
#include "simulation/goals/goals.h"
#include "simulation/goals/trophies.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/founding.h"
#include "simulation/world/world.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"

#include <functional>

namespace quorvane {
namespace {

// A run whose main goal is out of reach, without the noise of events.
Game quiet_game() {
    Game game = founded();
    game.rules.fields.goal = 1e15;
    game.rules.fields.event_mult = 0;
    return game;
}

// Starts a run under the rules of a scenario. The main goal is left alone, unlike in quiet_game(),
// and the events are switched off only after new_game() has been given the scenario's rules.
Game scenario(std::string_view id) {
    Game game;
    game.difficulty = "custom";
    new_game(game, 7, -1, "Testers", Db::scenario_rules(Db::SCENARIOS[id]));
    game.configured = true;
    game.no_autosave = true;
    game.rules.fields.event_mult = 0;
    return game;
}

// Shops for some trades in every city, and neither a rival nor room for one.
void rule_the_market(Game& game, std::span<const std::string_view> trades, int shops_each) {
    game.rivals.clear();
    // The plots refer to rivals by index, so these must be cleared along with the list, or they
    // would point at rivals that no longer exist.
    for (Plot& plot : game.plots) plot.rival = -1;
    for (size_t city = 0; city < game.cities.size(); ++city) {
        if (!country_open(game, game.cities[city].country)) continue;
        game.cities[city].open = true;
        for (const std::string_view cat : trades) {
            // Takes the first product of the trade that has demand and is available from the
            // start. The result is used unchecked, so every trade passed in needs such a product.
            const auto sold = std::ranges::find_if(game.products.by_cat(cat), [&](int product) {
                return game.products[product].demand > 0 && game.products[product].unlock <= 0;
            });
            for (int shop = 0; shop < shops_each; ++shop)
                built(game, cat == "Auto" ? "dealer" : "store", game.products[*sold].id, static_cast<int>(city));
        }
    }
    // Must come after the shops are built, since it uses up every plot that is left and built()
    // needs free ones.
    for (Plot& plot : game.plots)
        if (plot.is_free()) plot.estate = "park";
    game.player().cash = 1e8;
    std::ranges::fill(game.player().brand, 97);
}

// A creator whose fans and fortune stay small.
Game creator() {
    Game game = quiet_game();
    game.mode = "influencer";
    // The creator is optional and must exist before a row of the table sets its followers.
    game.self_creator.emplace();
    return game;
}

// One way for a run to end: begin() makes a fresh game just short of that ending, and months is
// the exact number of months it then takes, so an ending that comes too early fails as well.
struct Ending {
    const char* name;
    std::function<Game()> begin;
    int months; // until it ends
    const char* verdict;
    const char* reason;
};

// Endings that must be held for half a year come in month 6, those that count at once in month 1.
// Most alternative wins start from quiet_game() or creator(), whose main goal is too far away to
// end the run first.
const Ending ENDINGS[] = {
    {"the fortune is made",
     [] {
         Game game = founded();
         // Adds the goal to what the founder already has, so that the first month's costs do not
         // push the fortune back below it.
         game.personal_cash += game.rules.goal();
         return game;
     },
     1, "won", ""},
    {"three trades held for half a year",
     [] {
         Game game = quiet_game();
         rule_the_market(game, Db::RETAIL_CATS, 1);
         return game;
     },
     6, "won", "trades"},
    {"one product held for half a year",
     [] {
         Game game = quiet_game();
         // Only one trade is ruled, so the win for three trades cannot come first and hide the one
         // for a product.
         rule_the_market(game, std::array{std::string_view("Health")}, 2);
         return game;
     },
     6, "won", "product"},
    {"the richest for half a year",
     [] {
         Game game = quiet_game();
         // Enough to be the richest by far, but only a tenth of the goal of 1e15, so the run is
         // not won by fortune.
         game.personal_cash = 1e14;
         return game;
     },
     6, "won", "richest"},
    {"the fans are won",
     [] {
         Game game = creator();
         game.self_creator->followers = 1.2 * game.rules.goal_followers();
         return game;
     },
     1, "won", ""},
    {"five pieces went off",
     [] {
         Game game = creator();
         game.viral_total = 5;
         return game;
     },
     6, "won", "hits"},
    {"the craft is learned",
     [] {
         Game game = creator();
         // Only the number of known fits matters here, so made-up keys from 0 to 64 will do.
         for (int fit = 0; fit < 65; ++fit) game.known_fits[std::to_string(fit)] = true;
         return game;
     },
     6, "won", "craft"},
    {"all six trades",
     [] {
         Game game = scenario("retail_king");
         rule_the_market(game, Db::RETAIL_CATS, 1);
         return game;
     },
     6, "won", "scenario"},
    {"three takeovers",
     [] {
         Game game = scenario("hostile_takeover");
         game.absorbed_count = 3;
         return game;
     },
     1, "won", "scenario"},
    {"a collection worth half a billion",
     [] {
         Game game = scenario("luxury_mogul");
         // Well above the half billion that is asked for, so a change in value over six months
         // cannot break the streak.
         game.luxuries.push_back({.id = std::string(Db::LUXURIES.at(0).id), .value = 2e9});
         return game;
     },
     6, "won", "scenario"},
    {"twenty properties",
     [] {
         Game game = scenario("real_estate_baron");
         for (int i = 0; i < 20; ++i) built(game, i % 2 ? "apartments" : "office");
         // Set after the building, so that neither the cost of twenty properties nor their upkeep
         // ends the run early.
         game.player().cash = 1e9;
         return game;
     },
     6, "won", "scenario"},
    {"ten years survived", [] { return scenario("recession_survival"); }, 120, "won", "scenario"},
    {"out of time",
     [] {
         Game game = quiet_game();
         game.rules.fields.deadline_years = 2;
         return game;
     },
     24, "expired", ""},
    {"ruined",
     [] {
         Game game = quiet_game();
         game.player().cash = 0;
         game.personal_cash = 0;
         return game;
     },
     1, "insolvent", ""},
    {"insolvent",
     [] {
         Game game = quiet_game();
         // Here the company does own something, unlike in the row above, but the shop cannot make
         // up for a hole of a billion.
         built(game, "shop");
         game.personal_cash = 0;
         game.player().cash = -1e9;
         return game;
     },
     1, "insolvent", ""},
    {"ousted",
     [] {
         Game game = quiet_game();
         // Selling 60 percent leaves the founder a minority of 40 percent, which costs them the
         // company at the next month's end.
         take_funding(game, 1'000'000, 0.6, "Seed round");
         return game;
     },
     1, "ousted", ""},
};

TEST(Endings, each_comes_in_its_month) {
    for (const Ending& ending : ENDINGS) {
        SCOPED_TRACE(ending.name);
        Game game = ending.begin();
        int announced = 0;
        const Connection watch = game.run_finished.connect([&] { ++announced; });
        int months = 0;
        // Three months of slack let a late ending show up as a wrong count, and stop the loop if
        // the ending never comes.
        while (!game.finished && months < ending.months + 3) {
            advance_month(game);
            ++months;
        }
        EXPECT_EQ(months, ending.months) << game.headlines.front();
        EXPECT_EQ(game.verdict, ending.verdict) << game.headlines.front();
        EXPECT_EQ(game.win_reason, ending.reason);
        EXPECT_EQ(game.speed, 0);
        // The end must be signalled exactly once, not again by a second check in the same month.
        EXPECT_EQ(announced, 1);
    }
}

TEST(Endings, who_loses_the_company_keeps_their_own_money_and_none_of_its_debts) {
    Game game = founded();
    game.personal_cash = 20e6;
    game.player().history.assign(12, {.net = 9e6});
    // Gives the founder's worth for a verdict and a sum in the company's till. Each expected
    // figure is either the pocket's 20 million plus the till, or the pocket alone: 20 - 50 = -30
    // while the debts are still theirs, and 20 once they are not.
    const auto worth = [&game](const char* verdict, double till) {
        game.verdict = verdict;
        game.player().cash = till;
        return personal_worth(game);
    };
    EXPECT_EQ(worth("", -50e6), -30e6);
    game.finished = true;
    EXPECT_EQ(worth("expired", -50e6), -30e6) << "who may play on still owes it";
    EXPECT_EQ(worth("ousted", -50e6), 20e6);
    EXPECT_EQ(worth("ousted", 50e6), 70e6) << "the shares are still theirs";
    EXPECT_EQ(worth("insolvent", 50e6), 20e6) << "what is left goes to those whom it owes";
    EXPECT_EQ(worth("insolvent", -50e6), 20e6);
    const std::vector<RichEntry> rich = rich_list(game);
    // The rich list must follow the same rule as personal_worth(), or the two would show different
    // fortunes for the same person.
    EXPECT_EQ(std::ranges::find(rich, true, &RichEntry::is_player)->worth, 20e6);

    for (const char* verdict : {"insolvent", "ousted"}) {
        game.verdict = verdict;
        game.trophies.clear();
        // The worth of 20 million would be enough for this trophy, so it is the verdict that has
        // to hold it back.
        _check_trophies(game);
        EXPECT_FALSE(game.trophies.contains("worth_10m")) << "being rid of debts is no way to earn it: " << verdict;
    }
}

TEST(Endings, a_carried_on_run_has_no_goal_and_no_clock) {
    Game game = founded();
    game.rules.fields.deadline_years = 1;
    game.rules.fields.event_mult = 0;
    for (int month = 0; month < 12; ++month) advance_month(game);
    ASSERT_EQ(game.verdict, "expired");
    continue_playing(game);
    EXPECT_EQ(months_left(game), -1);
    // Would win at once if the run still had a goal. The twelve months that follow also pass the
    // length of the old deadline.
    game.personal_cash = 1e12;
    for (int month = 0; month < 12; ++month) advance_month(game);
    EXPECT_FALSE(game.finished);
}

TEST(Endings, an_ousted_founder_who_stays_is_not_ousted_again) {
    Game game = quiet_game();
    take_funding(game, 1'000'000, 0.6, "Seed round");
    advance_month(game);
    ASSERT_EQ(game.verdict, "ousted");
    continue_playing(game);
    // The founder's share is still 40 percent, so the cause of the first ending is still there and
    // must not end the run again.
    advance_month(game);
    EXPECT_FALSE(game.finished);
}

TEST(Goals, a_streak_breaks_unless_a_country_was_just_opened) {
    Game game = quiet_game();
    game.personal_cash = 1e14;
    // Five months are one short of the six needed, so nothing is won yet.
    for (int month = 0; month < 5; ++month) advance_month(game);
    EXPECT_EQ(alt_won(game), "");
    const double fortune = std::exchange(game.personal_cash, 0);
    // Marks a country as opened just now. The founder is no longer the richest, yet the streak
    // stands still at 5 instead of breaking.
    game.world_grew_month = game.months_elapsed;
    advance_month(game);
    EXPECT_EQ(game.alt_hold["richest"], 5);
    // Puts the opening far into the past, so the pause is over and the streak drops to 0. Once the
    // fortune is back it starts again at 1, not at 6.
    game.world_grew_month = -99;
    advance_month(game);
    EXPECT_EQ(game.alt_hold["richest"], 0);
    game.personal_cash = fortune;
    advance_month(game);
    EXPECT_EQ(game.alt_hold["richest"], 1);
}

TEST(Goals, a_scenarios_objective_is_held_without_a_break) {
    Game game = scenario("luxury_mogul");
    const std::vector<LuxuryEntry> collection = {{.id = std::string(Db::LUXURIES.at(0).id), .value = 2e9}};
    // The first round holds the collection for five months and then goes a month without it. If
    // those months still counted, the second round would win after its first month, and the check
    // before each later month would fail.
    for (const int months : {5, 6}) {
        game.luxuries = collection;
        for (int month = 0; month < months; ++month) {
            ASSERT_FALSE(game.finished);
            advance_month(game);
        }
        game.luxuries.clear();
        if (months == 5) advance_month(game);
    }
    EXPECT_EQ(game.verdict, "won");
}

TEST(Goals, warn_two_years_and_one_year_before_the_end) {
    Game game = quiet_game();
    game.rules.fields.deadline_years = 3;
    std::vector<int> warned;
    const Connection watch = game.news.connect([&](const std::string& text) {
        // months_left() is read while the news arrives, so it gives the month of the warning and
        // not the end of the run.
        if (text.find("months left to reach") != std::string::npos) warned.push_back(months_left(game));
    });
    // The deadline falls after 36 months; stopping at 35 keeps the ending itself out of the
    // picture.
    for (int month = 0; month < 35; ++month) advance_month(game);
    EXPECT_EQ(warned, (std::vector{24, 12}));
}

TEST(Ruin, spare_change_or_any_stock_keeps_the_run_alive) {
    // The stock is given as a sum of money and turned into a quantity at the market price. Each
    // call founds its own game, because a ruined one is finished for good.
    const auto ruined = [](double pocket, double stock) {
        Game game = quiet_game();
        game.player().cash = 0;
        game.personal_cash = pocket;
        game.player().stock[0].qty = stock / game.market_price[0];
        _check_ruin(game);
        return game.finished;
    };
    EXPECT_TRUE(ruined(0, 0));
    EXPECT_FALSE(ruined(1, 0));
    EXPECT_FALSE(ruined(0, 200'000));
}

TEST(Ruin, a_subsidiary_sells_goods_first_and_never_its_last_business) {
    Game game = quiet_game();
    Company& co = game.companies.emplace_back(_make_company(game, "Daughter", 1e9, false));
    for (int i = 0; i < 2; ++i) ASSERT_GE(_build_for(game, co, "shop", free_plot(game)), 0);
    co.cash = 0;
    // The first shop makes a loss and the second does not, which decides which of them is sold
    // when the goods run out.
    co.units[0].fin12.net = -5;
    const int sold_plot = co.units[0].plot;
    const int kept = co.units[1].id;
    co.stock[0].qty = 1'000'000 / game.market_price[0];
    // Half of the stock is worth 500'000 on the market, and a hurried sale counts 85 percent of it
    // before the discount.
    const double half = 425'000 * Db::SELL_DISCOUNT; // of what it brings in a fire sale

    // The result is the part of the sum that could not be raised, so 0 means that all of it was
    // found. Only as much stock is sold as is needed, and half remains.
    EXPECT_EQ(_raise_emergency_cash(game, co, half), 0);
    EXPECT_NEAR(co.stock[0].qty * game.market_price[0], 500'000, 1);
    // Sums that do not divide evenly leave no rest either.
    for (int part = 0; part < 1000; ++part) EXPECT_EQ(_raise_emergency_cash(game, co, 1000.0 / 7 + part / 9.0), 0);
    co.stock[0].qty = 500'000 / game.market_price[0];
    EXPECT_EQ(co.units.size(), 2u);

    // One dollar more than the remaining goods bring forces the sale of a shop. The one with the
    // loss goes, its plot becomes free, and what it brings beyond that dollar stays as cash.
    EXPECT_EQ(_raise_emergency_cash(game, co, half + 1), 0);
    ASSERT_EQ(co.units.size(), 1u);
    EXPECT_EQ(co.units[0].id, kept);
    EXPECT_TRUE(game.plots[static_cast<size_t>(sold_plot)].is_free());
    EXPECT_GT(co.cash, 0);

    // With no goods left and only one shop, nothing more is sold and the whole 1'000 is reported
    // as missing.
    EXPECT_EQ(_raise_emergency_cash(game, co, 1'000), 1'000);
    EXPECT_EQ(co.units.size(), 1u);
}

} // namespace
} // namespace quorvane
