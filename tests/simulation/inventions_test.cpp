// Products of the player's own, from the drawing board to the shelf and under licence.
#include "catalogue/design.h"
#include "scene.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/business/shelves.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/run/month.h"
#include "simulation/run/product_launch.h"
#include "simulation/saves/load.h"
#include "simulation/state/find.h"

#include <cmath>

namespace quorvane {
namespace {

// A billion in cash keeps these tests from failing for want of money. It is set past the books, so
// they compare cash before and after a step; one that needs a shortage sets its own.
Game inventor() {
    Game game = founded();
    game.player().cash = 1e9;
    return game;
}

// All taps on the pick that adds most to quality.
DesignPlan all_quality(std::string_view budget, int taps) {
    DesignPlan picks;
    picks.budget = budget;
    const Db::BrandStage* stage = nullptr;
    const Db::BrandPick* best = nullptr;
    // Only a strictly better pick replaces the best so far, so the first of equals wins. The stage
    // is noted together with its pick, since the plan below is keyed by both; the table must hold
    // at least one pick.
    for (const Db::BrandStage& each : Db::BRAND_STAGES)
        for (const Db::BrandPick& pick : each.picks)
            if (!best || pick.quality > best->quality) stage = &each, best = &pick;
    picks.plan[std::string(stage->key)][std::string(best->key)] = taps;
    return picks;
}

TEST(Design, reaches_as_far_as_its_budget) {
    const Game game = founded();
    const double full = score_brand(game, "bread", all_quality("lean", 3)).craft;
    EXPECT_GT(full, 1);
    // Craft 1 is neutral, so only the part above it is compared. Three taps that gain `full - 1`
    // on the lean budget gain three sevenths of that on the largest one.
    EXPECT_NEAR(score_brand(game, "bread", all_quality("everything", 3)).craft - 1, (full - 1) * 3 / 7, 1e-12);
    EXPECT_DOUBLE_EQ(score_brand(game, "bread", {.budget = "lean"}).inputs, 0.901);

    const BrandScore plain = score_brand(game, "bread", {});
    const Db::Product& bread = game.products[game.products.find("bread")];
    EXPECT_DOUBLE_EQ(plain.sell, bread.base);
    EXPECT_DOUBLE_EQ(plain.craft, 1);
    // A budget that nobody knows is no error: the score still comes back, with a neutral margin.
    const BrandScore raw = score_brand(game, "corn", {.budget = "no such budget"});
    EXPECT_DOUBLE_EQ(raw.margin, 1);
    EXPECT_EQ(raw.verdict, 10);
}

TEST(Inventions, take_half_a_year_and_then_sell_like_any_other) {
    Game game = inventor();
    // The second company shows what an invention means for a subsidiary. It is founded before the
    // cash is noted, or its capital would count towards the cost of the invention.
    found_subsidiary(game, 20'000'000, "Retail");
    const int shop = built(game, "shop").id;
    const double cash = game.cash();
    const std::string id = invent_product(game, "  ", "bread", all_quality("proper", 5));
    // A blank name is replaced by the company's name and that of the product it is based on.
    ASSERT_EQ(id, "own_1");
    EXPECT_DOUBLE_EQ(cash - game.cash(), 750'000);
    EXPECT_DOUBLE_EQ(game.player().rec.rnd, 750'000);

    const Invention& invention = *invention_of(game, id);
    EXPECT_EQ(invention.name, game.company_name() + " " + std::string(game.products[game.products.find("bread")].name));
    const auto product = static_cast<size_t>(game.products.find(id));
    EXPECT_DOUBLE_EQ(game.market_price.at(product), invention.base);
    EXPECT_DOUBLE_EQ(game.player().tech.at(product), 40 * invention.craft);
    EXPECT_DOUBLE_EQ(game.companies[1].tech.at(product), 24);
    EXPECT_TRUE(game.companies[1].auto_buy.at(product));

    // A shelf refuses a product that is still in development and stays empty.
    assign_slot(game, shop, 0, id);
    EXPECT_TRUE(get_unit(game, shop)->slots[0].product.empty());
    // A copy of the text, made before the loop loads the game over itself: `invention` points into
    // the old state and must not be used after that.
    const std::string ready = invention.name + " is ready for production.";
    // Seven looks, but only six months: the news must be there at the seventh look and not before.
    // Saving and loading at each look must neither lose it nor tell it twice.
    for (int month = 0; month <= 6; ++month) {
        EXPECT_EQ(std::ranges::count(game.feed, ready, &StoryEntry::text), month == 6) << month;
        ASSERT_TRUE(load_text(game, save_text(game)));
        if (month < 6) advance_month(game);
    }
    for (const int shelf : {0, 1}) assign_slot(game, shop, shelf, id);
    // Far more stock than two shelves can sell, so that both have goods and the sum below covers
    // two of them.
    game.player().stock.at(product).qty = 1e6;
    advance_month(game);
    const auto& shelves = get_unit(game, shop)->slots;
    EXPECT_GT(shelves[1].sold, 0);
    EXPECT_EQ(product_sales(game, id).units, shelves[0].sold + shelves[1].sold);
    EXPECT_EQ(product_sales(game, id).shelves, 2);
    EXPECT_EQ(std::ranges::count(game.feed, ready, &StoryEntry::text), 1) << "told once";

    EXPECT_EQ(invent_product(game, "Second", "", {}), "");
    // The refused attempt above has used up no number, so this one is the second.
    EXPECT_EQ(invent_product(game, "Second", "bread", {}), "own_2");
    game.player().cash = invention_cost(game) - 1;
    EXPECT_EQ(invent_product(game, "Third", "bread", {}), "");
}

TEST(Licences, pay_a_fee_and_then_royalties_while_the_rival_lives) {
    Game game = inventor();
    const std::string id = invent_product(game, "Loaf", "bread", {});
    const std::string rival = game.rivals[0].name;
    EXPECT_FALSE(licence_invention(game, id, rival)); // in development
    // The calendar is moved without playing the months, so development ends while demand, prices
    // and rivals stay as the test sets them.
    game.months_elapsed += 6;
    game.inventions[0].demand = 40'000;
    game.market_price[static_cast<size_t>(game.products.find(id))] = 10;
    game.economy = 1.8;
    game.rivals[0].size = 1;
    game.rivals[1].size = 0.3;
    EXPECT_DOUBLE_EQ(licence_offer(game, game.inventions[0], game.rivals[0]), 53'760);
    // Three tenths of the larger rival's fee would be 16,128, so an offer does not simply shrink
    // with size.
    EXPECT_DOUBLE_EQ(licence_offer(game, game.inventions[0], game.rivals[1]), 25'000);

    const double cash = game.cash();
    EXPECT_TRUE(licence_invention(game, id, rival));
    EXPECT_FALSE(licence_invention(game, id, rival));
    EXPECT_FALSE(licence_invention(game, id, "nobody"));
    // One fee only: neither the repeated licence nor the unknown rival has paid anything.
    EXPECT_DOUBLE_EQ(game.cash(), cash + 53'760);
    // 7,840 a month from a rival of size 1. The second one, of size 0.3, adds 2,352.
    const double royalty = 40'000 * 0.1 * 1.4 * 10 * 0.14;
    _tick_royalties(game);
    EXPECT_DOUBLE_EQ(game.cash(), cash + 53'760 + royalty);
    EXPECT_TRUE(licence_invention(game, id, game.rivals[1].name));
    EXPECT_DOUBLE_EQ(invention_royalties(game, game.inventions[0]), 1.3 * royalty) << "each pays by its own size";
    // Both licensees go, and the royalties end with them although nobody has withdrawn the
    // licences.
    game.rivals.erase(game.rivals.begin(), game.rivals.begin() + 2);
    EXPECT_DOUBLE_EQ(invention_royalties(game, game.inventions[0]), 0);
}

TEST(Launch, splits_one_budget_three_ways) {
    Game game = inventor();
    built(game, "shop");
    built(game, "shop", "bread");
    built(game, "store");
    ASSERT_TRUE(can_launch(game, "toys"));
    EXPECT_FALSE(can_launch(game, "bread"));
    // Taken before the launch, which spends cash and raises tech; the checks below hold the launch
    // to this forecast.
    const LaunchForecast plan = launch_forecast(game, "toys", 0.34, 0.33, 0.33);
    // All of the budget in the third share lowers the price to 0.7 of what it is with nothing
    // there.
    EXPECT_NEAR(launch_forecast(game, "toys", 0, 0, 1).price, launch_forecast(game, "toys", 0.5, 0.5, 0).price * 0.7,
                1e-9);

    const double cash = game.cash();
    const ProductLaunch* launch = begin_launch(game, "toys", 0.34, 0.33, 0.33);
    ASSERT_TRUE(launch);
    EXPECT_EQ(launch->placed, 2);
    const Company& co = game.player();
    EXPECT_DOUBLE_EQ(cash - co.cash, plan.budget);
    EXPECT_DOUBLE_EQ(co.rec.rnd, plan.budget * 0.33);
    EXPECT_DOUBLE_EQ(co.rec.rnd + co.rec.marketing, plan.budget);
    EXPECT_DOUBLE_EQ(co.tech[static_cast<size_t>(game.products.find("toys"))], plan.tech);
    EXPECT_NEAR(co.units[0].slots[0].price, plan.price, 0.005);

    const int month = game.months_elapsed;
    double sold = 0;
    // Adds up the sales month by month, apart from the launch's own count. The connection has to
    // live until the quarter is over, or months would be missed.
    const Connection till = game.month_ticked.connect([&] { sold += product_sales(game, "toys").revenue; });
    const auto report = run_launch_quarter(game);
    EXPECT_EQ(game.months_elapsed, month + 3);
    EXPECT_GT(sold, 0);
    EXPECT_DOUBLE_EQ(report->actual, sold);
    EXPECT_DOUBLE_EQ(report->forecast, plan.quarter);
    EXPECT_FALSE(run_launch_quarter(game));
    // The twelve months count from the launch and not from its report, which comes three months
    // later.
    EXPECT_EQ(game.launch_cooldown["toys"], month + 12);
}

TEST(Launch, a_tax_bill_waits_for_its_report) {
    Game game = inventor();
    // No event cards, so that nothing but the tax bill waits for an answer.
    game.rules.fields.event_mult = 0;
    built(game, "shop");
    advance_month(game); // to February
    game._taxable_personal = 1e6;
    ASSERT_TRUE(begin_launch(game, "toys", 1, 0, 0));
    run_launch_quarter(game);
    ASSERT_EQ(game.month, 5);
    EXPECT_TRUE(game.tax_due) << "nobody could answer it";
    advance_month(game);
    EXPECT_FALSE(game.tax_due) << "and now somebody could have";

    // A bill from before is settled as ever.
    game.tax_due = TaxBill{.corp = 100, .year = game.year, .month = game.month};
    // Toys are still in their cooldown, so another product is launched.
    ASSERT_TRUE(begin_launch(game, launchable(game).front(), 1, 0, 0));
    run_launch_quarter(game);
    EXPECT_FALSE(game.tax_due);
}

TEST(Launch, stops_with_the_run) {
    Game game = inventor();
    built(game, "shop");
    ASSERT_TRUE(begin_launch(game, "toys", 1, 0, 0));
    const int month = game.months_elapsed;
    // Ends the run at the first tick: the quarter stops after one month instead of three and still
    // gives its report.
    const Connection ends = game.month_ticked.connect([&] { game.finished = true; });
    EXPECT_TRUE(run_launch_quarter(game));
    EXPECT_EQ(game.months_elapsed, month + 1);
}

} // namespace
} // namespace quorvane
