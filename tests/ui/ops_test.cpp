/*
 * Checks the company's operations tab: its dashboard, the list of businesses, the money and rivals
 * sections and the side panel. The tests build businesses with closed months of their own, open a
 * section and compare the figures shown with sums that can be done by hand. Many checks are about
 * the order in which texts stand on the page, since the same name or amount may appear in several
 * places. The company's monthly history is set apart from that of its businesses, so the two can
 * disagree on purpose.
 */
#include "ui/company/ops_tab.h"

#include "scene.h"
#include "simulation/business/building.h"
#include "ui/company/finance_cards.h"
#include "ui/kit/sparkline.h"

namespace quorvane {
namespace {

class OpsTest : public PageTest {
  protected:
    // Shows a new page and rebuilds it with the wanted section, so changes made to the game since
    // the last call are seen.
    OpsTab* open(std::string_view section = "overview") {
        auto* page = show<OpsTab>();
        page->section = section;
        page->refresh();
        frames();
        return page;
    }
    // A business with the revenue and the profit of each closed month, the newest last.
    Unit& add_unit(std::string type, std::string name, std::vector<std::pair<double, double>> months = {}) {
        Unit unit{.id = static_cast<int>(100 + game.player().units.size()), .type = BuildingType(type), .plot = 0};
        unit.name = std::move(name);
        for (const auto& [revenue, net] : months) {
            // The profit is not set but follows from the costs: a month of 1000 with a profit of
            // 100 gets costs of 900. Closing it makes it a finished month before the next one is
            // written over it.
            unit.fin = {.revenue = revenue, .cogs = revenue - net};
            _fin_close(unit);
        }
        // The reference points into a vector, so the next business that is added may leave it
        // dangling unless room was reserved.
        return game.player().units.emplace_back(unit);
    }
    // Each text of a page once, in reading order.
    std::vector<std::string> texts() {
        std::vector<std::string> all;
        // What is hidden stays out, so a text counts only where a player could see it.
        for (const Control* control : all_controls(*shell.content))
            if (control->visible_in_tree()) all.push_back(read(*control).text);
        return all;
    }
    // Tells whether the wanted texts follow one another, with anything in between. {"A", "C"} is
    // found in A, B, C but not in C, A. Texts must match whole. Taking the first match each time
    // is enough: if that fails, no other choice would succeed.
    bool in_order(std::initializer_list<std::string_view> wanted) {
        auto next = wanted.begin();
        for (const std::string& text : texts())
            if (next != wanted.end() && text == *next) ++next;
        return next == wanted.end();
    }
};

TEST_F(OpsTest, a_new_company_is_told_how_to_begin_unless_its_run_builds_nothing) {
    for (const char* section : {"overview", "biz"}) {
        open(section);
        EXPECT_TRUE(says("No businesses yet")) << section;
        EXPECT_FALSE(says("COMPANY SNAPSHOT"));
    }
    open("money");
    EXPECT_FALSE(says("No businesses yet")) << "money it has";
    // A run that builds nothing must not be told to build, so it gets the dashboard at once,
    // without the offers that lead to businesses or brands.
    game.rules.fields.no_building = true;
    open();
    EXPECT_FALSE(says("No businesses yet"));
    EXPECT_TRUE(says("COMPANY SNAPSHOT"));
    for (const char* offer :
         {"+  Build New Business", "+  Develop a New Product Brand", "Businesses", "Brands", "Growth"})
        EXPECT_FALSE(button(offer)) << offer;
    // These two sections must still have a button to press.
    press("Rivals");
    press("Money");
    open("biz");
    EXPECT_FALSE(says("No businesses yet"));
    EXPECT_TRUE(says("MY BUSINESSES  ·  0"));
}

TEST_F(OpsTest, figures_of_businesses_follow_the_chosen_period) {
    // 29 months of 1000 and 100, then one of 5000 and -700. The last quarter is 5000 + 2 × 1000 =
    // 7000 with a profit of 200 - 700 = -500; the year adds eleven usual months, 16,000 and 400;
    // all thirty give 34,000 and 2,200.
    std::vector<std::pair<double, double>> months(30, {1000, 100});
    months.back() = {5000, -700};
    add_unit("store", "Corner shop", months);
    // Its month is still running and has not been closed.
    add_unit("farm", "New farm").fin = {.revenue = 40, .net = 8};
    open("biz");
    const std::tuple<const char*, const char*, const char*, const char*> cases[] = {
        {"Last month", "revenue $5,000", "-$700", "REVENUE · PROFIT (MO)"},
        {"Last quarter", "revenue $7,000", "-$500", "REVENUE · PROFIT (QTR)"},
        {"Last year", "revenue $16,000", "$400", "REVENUE · PROFIT (YR)"},
        {"All time", "revenue $34,000", "$2,200", "REVENUE · PROFIT (ALL TIME)"},
    };
    for (const auto& [period, revenue, net, head] : cases) {
        press(period);
        for (const char* text : {revenue, net, head}) EXPECT_TRUE(says(text)) << period << ": " << text;
        // The store is a loser exactly in the periods whose profit begins with a minus.
        EXPECT_EQ(says("LOSING MONEY"), *net == '-') << period;
    }
    press("Last month");
    EXPECT_TRUE(says("revenue $40")) << "what has not closed a month yet shows the running one";
}

TEST_F(OpsTest, the_companys_own_profit_stands_below_that_of_its_businesses) {
    add_unit("store", "Corner", {{900, 300}, {900, 300}});
    open("biz");
    EXPECT_FALSE(says("COMPANY PROFIT")) << "no month is closed";
    // The company's own months: -500 is the last, and both together make -570. The businesses
    // earned 300 in each, so neither line can be mistaken for the other.
    game.player().history = {{.net = -70}, {.net = -500}};
    open("biz");
    EXPECT_TRUE(in_order({"ALL BUSINESSES", "$300", "COMPANY PROFIT", "-$500"}));
    press("Last quarter");
    EXPECT_TRUE(in_order({"ALL BUSINESSES", "$600", "COMPANY PROFIT", "-$570"}));
}

TEST_F(OpsTest, goods_that_no_shelf_or_line_took_count_as_the_market_pays_for_them) {
    // Keeps the two references below valid when the second business is added.
    game.player().units.reserve(2);
    // The factory books 10,000 for what it made and a profit of 500. The market pays 9,200 for it,
    // 8% less, so its cut on the whole is 800 and the profit falls to -300.
    std::vector<UnitSlot>& lines = add_unit("factory", "Works", {{10'000, 500}}).slots;
    std::vector<UnitSlot>& shelves = add_unit("store", "Corner").slots;
    const auto add = [this](std::vector<UnitSlot>& slots, std::string_view product, double UnitSlot::* units) {
        UnitSlot& slot = slots.emplace_back();
        slot.product.set(game.products, product);
        // As many units as are worth 1000 at the day's price, 250 at a price of 4, so that each
        // product weighs the same. The pointer to a member chooses whether they were made or sold.
        slot.*units = 1000 / game.market_price[static_cast<size_t>(slot.product.product())];
    };
    // Sets the company's month, checks the profit on the tab and in the table of the finance page,
    // and returns whether the tab explains the market's cut.
    const auto told = [this](double shop_sales, std::string_view profit) {
        game.player().history = {{.revenue = shop_sales, .goods_sold = 9200}};
        open("biz");
        EXPECT_TRUE(in_order({"ALL BUSINESSES", profit})) << profit;
        const auto labels = all_of<Label>(*site_table(game, false));
        EXPECT_EQ(std::ranges::count(labels, profit, &Label::text), 1) << "both pages name the same";
        return says("less the market's cut where no shelf or line of yours takes it");
    };
    for (const char* made : {"bread", "fabric"}) add(lines, made, &UnitSlot::made);
    EXPECT_FALSE(told(0, "-$300")) << "then nothing is counted twice";
    // A shelf that sells what the factory does not make takes nothing off the market, so the cut
    // stays at 800.
    add(shelves, "soda", &UnitSlot::sold);
    EXPECT_TRUE(told(700, "-$300")) << "of something else";
    EXPECT_TRUE(says("LOSING MONEY"));
    // Now half of the output has a shelf. The cut falls on the other 5,000 alone, 400, and leaves
    // 100.
    add(shelves, "bread", &UnitSlot::sold);
    EXPECT_TRUE(told(700, "$100")) << "the fabric goes to the market";
    // With the fabric gone, all that is made has a shelf, and the full 500 remains.
    lines.pop_back();
    EXPECT_TRUE(told(700, "$500"));
    shelves.clear();
    lines.clear();
    for (const char* made : {"fabric", "tshirt"}) add(lines, made, &UnitSlot::made);
    // The shirts are worth 3,000 of 4,000, so 7,500 of the revenue goes to the market. 8% of that
    // is 600, and 500 - 600 = -100; the fabric counts as used up by the shirts' line.
    lines[1].made *= 3; // three quarters of all, from more fabric than there is
    EXPECT_TRUE(told(0, "-$100")) << "only the shirts do";
}

TEST_F(OpsTest, only_what_lost_money_is_among_the_losers_the_worst_first) {
    add_unit("store", "Even", {{10, 0}});
    add_unit("store", "Bad", {{10, -50}});
    add_unit("store", "Worse", {{10, -90}});
    open("biz");
    EXPECT_TRUE(
        in_order({"LOSING MONEY  ·  LAST MONTH", "Worse", "-$90", "Bad", "-$50", "MY BUSINESSES  ·  3", "Even"}));
    // Asks for the next heading after the name, because the shop does stand further down in the
    // list.
    EXPECT_FALSE(in_order({"LOSING MONEY  ·  LAST MONTH", "Even", "MY BUSINESSES  ·  3"}));
}

TEST_F(OpsTest, the_worst_losers_stand_above_a_long_list) {
    // Shops 1 to 7 lose ten times their number, so Shop 7 is the worst and Shop 3 the fifth. The
    // -$20 of Shop 2 is the first to be left out at the top.
    for (int i = 1; i <= 41; ++i) add_unit("store", "Shop " + std::to_string(i), {{10, i <= 7 ? -10.0 * i : 5}});
    open("biz");
    EXPECT_TRUE(in_order({"LOSING MOST  ·  LAST MONTH", "Shop 7", "Shop 3", "MY BUSINESSES  ·  41"}));
    EXPECT_FALSE(in_order({"LOSING MOST  ·  LAST MONTH", "-$20", "MY BUSINESSES  ·  41"})) << "five of them";
    EXPECT_TRUE(in_order({"MY BUSINESSES  ·  41", "LOSING MONEY  ·  LAST MONTH", "Shop 7", "Shop 1"}));
    // Takes away Shops 1 and 2 and adds two that lose nothing. The list stays as long as it was,
    // but there are now five losers, no more than the short list holds.
    game.player().units.erase(game.player().units.begin(), game.player().units.begin() + 2);
    for (const char* name : {"New", "Newer"}) add_unit("store", name);
    open("biz");
    EXPECT_FALSE(says("LOSING MOST")) << "five would only stand there twice";
    EXPECT_TRUE(says("LOSING MONEY"));
}

TEST_F(OpsTest, the_list_is_narrowed_by_category_and_search) {
    add_unit("store", "Corner", {{100, 10}});
    add_unit("store", "Plaza", {{300, 10}});
    add_unit("farm", "Meadow", {{200, 50}});
    OpsTab* page = open("biz");
    // Sorted by revenue: Meadow earns the most and still comes second.
    EXPECT_TRUE(in_order({"REVENUE · PROFIT (MO)", "Plaza", "Meadow", "Corner"}));
    EXPECT_FALSE(says("Showing"));

    // Neither the space in front nor the capitals matter, and the kind of business is searched as
    // well as its name.
    page->list_state.q = " retail STORE";
    page->refresh();
    EXPECT_TRUE(says("Showing 2 of 3"));
    EXPECT_FALSE(says("Meadow"));
    page->list_state.q = "nothing like it";
    page->refresh();
    EXPECT_TRUE(says("Showing 0 of 3"));

    page->list_state.q.clear();
    // Looks up the category by what it contains, so the test does not depend on its name.
    page->list_cat = std::ranges::find_if(Db::BUILD_CATS, [](const Db::BuildCat& category) {
                         return std::ranges::find(category.types, "farm") != category.types.end();
                     })->name;
    page->refresh();
    EXPECT_TRUE(says("Showing 1 of 3"));
    // Removes Meadow, the one farm. A filter that went on pointing at an empty category would hide
    // the two stores.
    game.player().units.pop_back();
    page->refresh();
    EXPECT_EQ(page->list_cat, "All") << "nothing is left in the category";
    EXPECT_TRUE(says("Plaza"));
}

TEST_F(OpsTest, the_dashboard_compares_the_month_once_there_are_two) {
    add_unit("store", "Corner", {{100, 10}});
    // 500 of 2,000 is a margin of 25%. With a single month there is nothing to compare, so neither
    // arrow nor line may appear.
    game.player().history = {{.revenue = 2000, .net = 500}};
    OpsTab* page = open();
    EXPECT_TRUE(says("1 business across 1 city"));
    EXPECT_TRUE(says("25.0%")) << "the margin";
    EXPECT_FALSE(says("▲"));
    EXPECT_TRUE(all_of<Sparkline>(*page).empty());

    // The revenue falls from 2,000 to 1,500, by a quarter, and the margin is -300 / 1,500 = -20%.
    game.player().history.push_back({.revenue = 1500, .net = -300});
    page->refresh();
    EXPECT_TRUE(says("▼ 25.0%"));
    EXPECT_TRUE(says("-20.0%"));
    EXPECT_EQ(all_of<Sparkline>(*page).size(), 1u);
}

TEST_F(OpsTest, the_three_best_businesses_stand_on_the_dashboard_with_their_trend) {
    add_unit("store", "Third", {{9000, 900}});
    // The average includes the newest month itself: (24,000 + 36,000) / 2.
    add_unit("store", "First", {{90000, 24000}, {90000, 36000}});
    add_unit("store", "Fourth", {{9000, 800}});
    add_unit("store", "Second", {{9000, 950}});
    open();
    EXPECT_TRUE(in_order({"TOP PERFORMING BUSINESSES", "First", "Second", "Third"}));
    EXPECT_FALSE(says("Fourth"));
    // 36,000 against 30,000 on average
    EXPECT_TRUE(says("▲ 20%"));
    // The others have one closed month each and so no trend to show.
    EXPECT_EQ(std::ranges::count_if(texts(), [](const std::string& text) { return text.starts_with("▲"); }), 1);
}

TEST_F(OpsTest, a_crisis_leaves_no_hole_below_the_tabs_of_a_wide_window) {
    add_unit("store", "Corner");
    game.player().cash = -2e6;
    stage.set_size({2276, 1280});
    open();
    // Gives the height at which the first such text begins, or -1 if it is not there.
    const auto top = [this](std::string_view text) {
        for (const Control* control : all_controls(*shell.content))
            if (read(*control).text == text) return control->global_rect().y;
        return -1.0;
    };
    EXPECT_LT(top(game.company_name()), top("CASH CRISIS"));
    // At most 50 further down than the crisis, so the snapshot stands beside that card and not
    // beneath it.
    EXPECT_LT(top("COMPANY SNAPSHOT"), top("CASH CRISIS") + 50) << "both begin below the head";
}

TEST_F(OpsTest, own_takings_stand_below_the_leader_of_a_trade) {
    add_unit("store", "Corner");
    game.player().cat_rev["Food"] = 2e6;
    game.rivals.at(0).cat_rev["Food"] = 5e9;
    open("rivals");
    // Apparel closes the row: both amounts have to stand between the two trades, not just anywhere
    // on the page.
    EXPECT_TRUE(in_order({"Food", game.rivals[0].name + "   $5.00B", "you   $2.00M", "Apparel"}));
}

TEST_F(OpsTest, the_side_panel_waits_for_a_run) {
    OpsTab* page = open();
    Column* side = make<Column>(8);
    game.configured = false;
    // A refusal has to leave the column untouched, which the count after it checks.
    EXPECT_FALSE(page->build_side(side));
    EXPECT_EQ(side->child_count(), 0);
    game.configured = true;
    EXPECT_TRUE(page->build_side(side));
    EXPECT_EQ(side->child_count(), 4);
}

TEST_F(OpsTest, only_a_renamed_company_is_told_to_wait_for_the_next_name) {
    add_unit("store", "Corner");
    game.finished = true;
    open();
    EXPECT_FALSE(says("Rebranded recently"));
    // Two months of twelve have passed, which leaves ten.
    game.rebrand_month = game.months_elapsed - 2;
    open();
    EXPECT_TRUE(says("Rebranded recently. Again in 10 months."));
}

} // namespace
} // namespace quorvane
