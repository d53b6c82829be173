/*
 * Presses the buttons of the advertising and research pages and checks what they then say and what
 * they leave in the game. The fixture writes units and budgets straight into the player, so a page
 * is shown, pushed or refreshed afterwards before its texts are read. Amounts set by a button are
 * read back from the player through the same helper that sets them.
 */
#include "ui/company/lab_tab.h"

#include "scene.h"
#include "simulation/business/marketing.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"

namespace quorvane {
namespace {

class LabTest : public PageTest {
  protected:
    // Each entry of lines becomes a slot, an empty one included, so {"bread", ""} gives two. Ids
    // are the number of units plus 100, which keeps them apart as long as none is removed in
    // between.
    void add_unit(std::string_view type, std::vector<std::string_view> lines) {
        Unit unit{
            .id = static_cast<int>(game.player().units.size()) + 100, .type = type, .name = "The " + std::string(type)};
        for (const std::string_view line : lines) unit.slots.emplace_back().product.set(game.products, line);
        game.player().units.push_back(unit);
    }
    double& budget(std::string_view id) { return game.player().ad_budget[game.products.find(id)]; }
    void open_budget(std::string_view id) {
        shell.push_screen(make_ad_budget_screen(shell, id));
        frames();
    }
};

TEST_F(LabTest, products_on_sale_and_products_with_a_budget_are_advertised) {
    show<LabTab>();
    EXPECT_TRUE(says("You aren't selling anything in stores yet."));
    EXPECT_TRUE(says("$0 / month"));

    add_unit("store", {"bread", "bread", ""});
    // Jeans stand in no slot and are listed for their budget alone.
    budget("jeans") = 250'000;
    show<LabTab>();
    EXPECT_TRUE(says("NOT ON SHELVES"));
    EXPECT_TRUE(button("$250K / month  ›"));
    press("Start a campaign  ›");
    EXPECT_TRUE(says("MONTHLY CAMPAIGN"));
}

TEST_F(LabTest, a_campaign_is_set_by_preset_and_by_step) {
    budget("bread") = 123'456;
    open_budget("bread");
    press("+");
    EXPECT_EQ(budget("bread"), 173'456) << "the odd part stays";
    press("$1.00M");
    EXPECT_EQ(budget("bread"), 1e6);
    press("Off");
    EXPECT_EQ(budget("bread"), 0);
    EXPECT_TRUE(button("−")->disabled());
    EXPECT_TRUE(game.player().ad_manual[game.products.find("bread")]) << "the marketing executive leaves it alone";

    budget("bread") = 9e6;
    open_budget("bread");
    EXPECT_TRUE(button("+")->disabled());
    press("−");
    // A step depends on the amount: 50,000 up from 123,456, but 4,000,000 down from 9,000,000.
    EXPECT_EQ(budget("bread"), 5e6);
}

TEST_F(LabTest, a_campaign_is_advised_by_what_the_product_sells) {
    std::vector<Unit>& units = game.player().units;
    for (int city = 0; city < CITIES_WORTH_ADVERTISING; ++city)
        for (int shop = 0; shop < 2; ++shop) {
            add_unit("store", {"bread"});
            units.back().plot = game.cities[city].first_plot;
            // Eight shelves at 387,500 sell 3,100,000 a month. A twentieth of that is 155,000, and
            // the advice names 150,000.
            units.back().slots[0].revenue = 3.1e6 / 8;
        }
    constexpr std::string_view BEST = "Pays best at a twentieth of what it sells: $150,000 a month.";
    for (const double spent : {0.0, 6e5}) {
        budget("bread") = spent;
        open_budget("bread");
        ASSERT_TRUE(says(BEST)) << "as the buttons can set";
        const auto labels = all_of<Label>(*shell.stack.back());
        const auto advice = std::ranges::find_if(labels, [&](Label* each) { return each->text().starts_with(BEST); });
        EXPECT_EQ((*advice)->colour() == Ui::readable(Ui::WARN), spent > 0);
    }
    // Shelves were added two to a city, so 0, 1, 2, 4 and 6 remain. Erasing from the back keeps
    // the smaller indices valid.
    for (const int second : {7, 5, 3}) units.erase(units.begin() + second); // five shelves, in as many cities
    open_budget("bread");
    EXPECT_TRUE(says("Seldom pays before it sells $1,000,000 a month from 6 shelves in 4 cities")) << "on fewer";
}

TEST_F(LabTest, technology_is_filtered_by_category_until_the_run_ends) {
    add_unit("farm", {"wheat"});
    add_unit("factory", {"bread", "jeans", "bread"});
    add_unit("lab", {"bread", ""});
    show<LabTab>();
    press("R&D labs");
    EXPECT_TRUE(says("Empty project slot"));
    // Wheat, bread and jeans: a product that fills several slots counts once.
    EXPECT_TRUE(button("All  3"));
    press("Apparel  1");
    EXPECT_EQ(kept_choices(game).research_cat, "Apparel");
    EXPECT_FALSE(says("Wheat"));
    add_unit("lab", {"bread"});
    game.player().units.back().name = "The other lab";
    shell.stack.back()->refresh();
    ASSERT_TRUE(press_last("Manage"));
    EXPECT_TRUE(says("The other lab"));
    shell.pop_screen();

    // A new serial is enough to drop the kept filter, so the wheat hidden above comes back.
    ++game.run_serial;
    shell.stack.back()->refresh();
    EXPECT_TRUE(says("Wheat"));
}

} // namespace
} // namespace quorvane
