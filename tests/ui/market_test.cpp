/*
 * Drives the market tab and the product pages on a simulated stage and compares their texts,
 * buttons and pictures with the numbers of the simulation. A test usually changes the game first
 * and then opens or refreshes a page, because a page that is already built goes on showing the old
 * state. The fixture's helpers do the opening, let some frames pass so that the layout is settled,
 * and read names back from the labels. A few tests ask the simulation directly and then look for
 * the same result on the page.
 */
#include "ui/company/market_tab.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/world/economy.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "ui/founder/holdings_list.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sparkline.h"

#include <numeric>

namespace quorvane {
namespace {

class MarketTest : public PageTest {
  protected:
    // The page is first shown with its default view, so the chosen one needs a refresh to be built
    // and frames to be laid out. Whoever changes the page through the returned pointer has to
    // refresh it again.
    MarketTab* open(std::string_view view) {
        auto* page = show<MarketTab>();
        page->view = view;
        page->refresh();
        frames();
        return page;
    }
    // Pushes a new screen at each call, so calling it again after a change to the game shows the
    // product in its present state.
    void open_product(std::string_view id) {
        shell.push_screen(make_product_screen(shell, id));
        frames();
    }
    int product(std::string_view id) const { return game.products.find(id); }
    // The names of the shown products, as their cells stand.
    std::vector<std::string> cells() {
        std::vector<std::string> names;
        // A product's name is known by its layout alone, wrapped and centred. Another label with
        // both traits would be taken for a product, and a name laid out otherwise would be missed.
        for (const Label* label : all_of<Label>(*shell.content))
            if (label->mode() == Label::Wrapped && label->align() == TextAlign::Centre) names.push_back(label->text());
        return names;
    }
};

// The start value must be 0.0: std::accumulate sums in the type of its start, and with a plain 0
// it would cut every step down to an int.
double total_of(const std::vector<Holding>& holdings) {
    return std::accumulate(holdings.begin(), holdings.end(), 0.0,
                           [](double sum, const Holding& holding) { return sum + holding.value; });
}

TEST_F(MarketTest, the_table_of_holdings_adds_up_to_the_headline) {
    game.rivals.at(0).held = 1000;
    // Two bonds of one issuer have to share a row, while the third has no issuer's name at all.
    game.bonds = {{"Treasury", 2e6, 0.01}, {"Treasury", 1e6, 0.01}, {"", 5e5, 0.01}};
    game.coins.at(0).held = 10;
    game.coins.at(0).rugged = true;
    game.coins.at(1).held = 1;
    game.coins.at(1).mine = true;
    game.pennies.at(0).held = 100;
    // A negative holding is a bet on NO. Ten of them at a YES price of 0.3 are worth 10 × (1 -
    // 0.3) = 7, which is the value expected below.
    game.predictions = {{.id = 1, .question = "Rain?", .held = -10, .cost = 5, .price = 0.3}};
    game.venture_book = {{.id = 1, .name = "Seedling", .invested = 1e6}};
    game.fx_book = {{.id = 1, .cur = game.forex.at(0).id, .margin = 1e6, .entry = game.forex.at(0).rate}};

    const std::vector<Holding> company = company_holdings(game);
    const std::vector<Holding> founder = founder_holdings(game);
    EXPECT_NEAR(total_of(company) + total_of(founder), holdings_total(game), 1);
    EXPECT_EQ(std::ranges::count(company, "Treasury  (bond)", &Holding::name), 1) << "one row for each issuer";
    EXPECT_EQ(founder.front().name, game.coins[1].name + "  (yours)");
    EXPECT_EQ(std::ranges::find(founder, "NO bet  ·  Rain?", &Holding::name)->value, 7);

    open("exchange");
    const std::vector<Label*> labels = all_of<Label>(*shell.content);
    const auto total = std::ranges::find(labels, "TOTAL", &Label::text);
    // Has to stop the test, since the next check reads two places beyond the label that was found.
    ASSERT_NE(total, labels.end());
    // The labels come in the order of the tree, so the second one after TOTAL is the column with
    // the value.
    EXPECT_EQ(total[2]->text(), fmt_money_short(holdings_total(game)));
    EXPECT_TRUE(says("--")) << "the rival's shares have no recorded cost";
}

TEST_F(MarketTest, tickers_wait_for_two_months_of_prices) {
    game.coins.clear();
    open("exchange");
    EXPECT_FALSE(says("YOUR CO"));
    EXPECT_FALSE(says("CRYPTO"));
    // Two months are the least that give a change: from 2 to 1.5 is -0.5 / 2, a fall of 25%.
    game.player().history = {{.share = 2}, {.share = 1.5}};
    open("exchange");
    EXPECT_TRUE(says("YOUR CO  ▼25.0%"));
}

TEST_F(MarketTest, the_side_panel_counts_on_beyond_the_goal) {
    MarketTab* page = open("exchange");
    // Brings the personal worth to exactly 1.25 times the goal. With a goal of 100 and a worth of
    // 40 it adds 85.
    game.personal_cash += goal_amount(game) * 1.25 - personal_worth(game);
    Column* side = make<Column>(8);
    ASSERT_TRUE(page->build_side(side));
    // The column was built apart from the page and has to hang on it before its texts can be
    // found.
    page->body->add(side);
    EXPECT_EQ(side->child_count(), 4);
    for (const char* text : {"Against the goal", "125.0%", "Monthly out"}) EXPECT_TRUE(says(text)) << text;
}

TEST_F(MarketTest, a_trading_floor_is_pictured_whole_on_a_wide_page) {
    stage.set_size({1153, 1280});
    open("exchange");
    int floors = 0;
    for (const PictureView* art : all_of<PictureView>(*shell.content)) {
        if (art->picture() != IconView::art_for("exchange", "penny")) continue;
        ++floors;
        // The height must keep the picture's proportions, less one pixel for rounding. A picture
        // of 400 by 200 shown 300 wide needs at least 149.
        EXPECT_GE(art->height(), art->width() * art->picture().height() / art->picture().width() - 1);
    }
    // Without this count the test would also pass on a page with no such picture, as the loop
    // would check nothing.
    EXPECT_EQ(floors, 1);
}

TEST_F(MarketTest, goods_are_searched_filtered_and_sorted) {
    MarketTab* page = open("goods");
    std::vector<std::string> names = cells();
    EXPECT_GT(names.size(), 50u);
    // Sorted without regard to case, as the projection puts both names into lower case before they
    // are compared.
    EXPECT_TRUE(std::ranges::is_sorted(names, {}, lower));
    press("All goods  ·  by name  ▼");
    press("High to low");
    // Turning the direction must give the very same goods backwards, so none may be lost or added.
    std::ranges::reverse(names);
    EXPECT_EQ(cells(), names);

    press("Mining");
    EXPECT_EQ(cells().size(), game.products.by_cat("Mining").size());
    EXPECT_FALSE(button("Mining")) << "what was chosen folds away";
    // Set behind the field's back, so nothing is rebuilt before the refresh.
    page->tools.q = "no such thing";
    page->refresh();
    frames();
    EXPECT_TRUE(says("Nothing matches that search."));
    EXPECT_TRUE(says("MARKET PULSE")) << "of the whole category";
    EXPECT_TRUE(cells().empty());
}

TEST_F(MarketTest, each_of_the_goods_has_a_door_of_its_own) {
    open("goods");
    // Copied as strings before the press, because the list they are read from gives way to the
    // product's page.
    const std::string first = cells().front(), last = cells().back();
    // Takes the last of many equal buttons: if every button led to the first product, the first
    // one would not show it.
    ASSERT_TRUE(press_last("Trade  ›"));
    EXPECT_TRUE(says(last));
    EXPECT_FALSE(says(first)) << "the list is still there";
}

TEST_F(MarketTest, goods_are_shown_at_the_price_of_the_day) {
    game.market_price[product("bread")] = 12.34;
    open("goods");
    EXPECT_TRUE(says("$12.34"));
}

TEST_F(MarketTest, a_tap_that_ends_a_search_still_counts) {
    MarketTab* page = open("goods");
    press("All goods  ·  by name  ▼");
    all_of<TextField>(*page).at(0)->take_focus();
    stage.handle(TextEvent{.text = "cho"});
    // The button is looked up anew for the press and for the release, so the finger follows it if
    // the end of the search moves it.
    for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
        stage.handle(PointerEvent{.kind = kind, .touch = true, .position = button("Food")->global_rect().centre()});
    frames();
    // Both have to survive: the category that was tapped and the "cho" that was typed, which
    // together leave one product.
    EXPECT_EQ(page->filter_cat, "Food");
    EXPECT_EQ(cells(), std::vector<std::string>{"Chocolate"});
}

TEST_F(MarketTest, supply_is_told_only_beyond_a_noticeable_pressure) {
    const int bread = product("bread");
    // The limit itself is still steady on both sides; 0.001 beyond it the word changes.
    const std::pair<double, Supply> cases[] = {
        {0.08, Supply::Steady}, {0.081, Supply::Tight}, {-0.08, Supply::Steady}, {-0.081, Supply::Glut}};
    for (const auto& [pressure, supply] : cases) {
        game._market_pressure[bread] = pressure;
        EXPECT_EQ(market_supply(game, bread), supply) << pressure;
    }
    // The last case has left the pressure at -0.081, and the page must tell the same as the
    // function.
    open_product("bread");
    EXPECT_TRUE(says("GLUT"));
}

TEST_F(MarketTest, the_pulse_is_that_of_the_goods_below_it) {
    game.economy = 1;
    MarketTab* page = open("goods");
    const auto apparel = game.products.by_cat("Apparel");
    ASSERT_GE(apparel.size(), 3u);
    // One tight product outweighs none, one tight and one glutted cancel out, and a second glutted
    // one tips the balance. The word is the same for all goods as for the category, so the many
    // steady ones do not water it down.
    const struct {
        double first, second, third; // the pressure on three of the goods
        const char* word;
    } CASES[] = {{0, 0, 0, "steady"}, {1, 0, 0, "tight"}, {1, -1, 0, "steady"}, {1, -1, -1, "plentiful"}};
    for (const auto& [first, second, third, word] : CASES) {
        const double pressure[] = {first, second, third};
        // Each case sets all three, so nothing is left over from the one before.
        for (size_t i = 0; i < 3; ++i) game._market_pressure[apparel[i]] = pressure[i];
        for (const auto& [goods, told] : {std::pair{"All", word}, {"Apparel", word}, {"Food", "steady"}}) {
            page->filter_cat = goods;
            page->refresh();
            const std::vector<Label*> labels = all_of<Label>(*page);
            EXPECT_NE(std::ranges::find(labels, told, &Label::text), labels.end())
                << goods << ": " << first << ' ' << second << ' ' << third;
        }
    }

    // The expected figure is the mean season of all goods as a distance from 1: a mean of 1.05
    // reads +5%. The pressures of the last case are still set and have no part in it.
    double seasons = 0;
    for (const int id : game.products.all_ids()) seasons += Db::season(game.products[id].cat, game.month);
    page->filter_cat = "All";
    page->refresh();
    EXPECT_TRUE(says(fill("%+.0f%%", (seasons / game.products.size() - 1) * 100)));
}

TEST_F(MarketTest, a_span_of_the_portfolio_begins_as_many_months_ago_as_it_says) {
    // Each month's value is its own number, so the first point of a line tells which month it
    // begins with. For 3M that is 17, three months before the 20th, and not 18 as the last three
    // entries would give.
    for (int month = 1; month <= 20; ++month) game.player().history.push_back({.portfolio = month});
    open("exchange");
    for (const auto& [span, months] : {std::pair{"3M", 3}, {"6M", 6}, {"1Y", 12}}) {
        press(span);
        EXPECT_EQ(all_of<Sparkline>(*shell.content).at(0)->values.front(), 20 - months) << span;
    }
}

TEST_F(MarketTest, goods_are_bought_and_sold_from_their_page) {
    game.player().cash = 1e6;
    open_product("bread");
    EXPECT_TRUE(button("Sell all")->disabled());
    const double place = button("Buy $100,000")->global_rect().y;
    press("Buy $100,000");
    EXPECT_NEAR(game.cash(), 9e5, 100);
    // Rebuilds the page as it stands after the purchase; a line that came or went above the button
    // would shift it.
    shell.stack.back()->refresh();
    frames();
    EXPECT_EQ(button("Buy $100,000")->global_rect().y, place) << "a second tap finds the same button";
    EXPECT_TRUE(says("Auto-sell keeps a month's need and sells the rest at 8% off."));
    press("Sell all");
    EXPECT_EQ(game.player().stock[product("bread")].qty, 0);
    // The filled square marks a switch that is on, so this press has to turn it off.
    press("■  Auto-buy");
    EXPECT_FALSE(game.player().auto_buy[product("bread")]);
}

TEST_F(MarketTest, whoever_makes_a_product_is_not_told_to) {
    game.player().cash = 1e9;
    open_product("wheat");
    EXPECT_TRUE(says("You do not have one."));
    // Values in braces are worked out from left to right, so the second farm looks for a free plot
    // after the first has taken its own.
    const int farms[] = {build(game, "farm", free_plots(game).front()), build(game, "farm", free_plots(game).front())};
    // The company now has the right building, but it makes something else.
    assign_slot(game, farms[0], 0, "corn");
    open_product("wheat");
    EXPECT_TRUE(says("You have one. Give it a slot"));
    assign_slot(game, farms[1], 1, "wheat");
    open_product("wheat");
    EXPECT_FALSE(says("Give it a slot"));
    open_product("laptop");
    EXPECT_TRUE(
        says("You can neither make it nor sell it in a shop yet: that takes technology 60, and yours is 40.0."));
    EXPECT_FALSE(says("Build one and that margin is yours."));
    EXPECT_FALSE(says("selling on a shelf")) << "no shop takes it";
    // Exactly the level that is asked for is enough.
    game.player().tech[product("laptop")] = 60;
    open_product("laptop");
    EXPECT_TRUE(says("Build one and that margin is yours."));
    EXPECT_TRUE(says("selling on a shelf"));
    game.rules.fields.no_building = true;
    open_product("corn");
    EXPECT_FALSE(says("Made in a"));
}

TEST_F(MarketTest, only_what_shops_sell_has_a_brand) {
    open_product("iron_ore");
    // A misspelt id would make the missing brand below prove nothing.
    ASSERT_NE(product("iron_ore"), Db::NO_PRODUCT);
    EXPECT_TRUE(says("Technology"));
    EXPECT_FALSE(says("Your share, all cities"));
}

} // namespace
} // namespace quorvane
