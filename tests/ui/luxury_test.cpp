// The founder's shop and collection by their buttons.
#include "ui/collection/luxury_screen.h"

#include "business.h"
#include "catalogue/homes.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "ui/kit/kept_choices.h"

#include <set>

namespace quorvane {
namespace {

// Compares what the page says with game.luxuries, game.staff and game.personal_cash, which the
// tests also set directly. After a direct change the page is shown, redrawn or refreshed, or
// another of its buttons is pressed, before its texts are read.
class LuxuryTest : public BusinessTest {
  protected:
    // What the shell does after each change.
    void press_on(std::string_view text) {
        press(text);
        redraw();
    }
    // Counts the pieces on offer by their visible buttons, whether they read "Buy" or start with
    // "Needs".
    int cards() {
        return static_cast<int>(std::ranges::count_if(all_of<Button>(*shell.content), [](Button* found) {
            return found->visible_in_tree() && (found->text() == "Buy" || found->text().starts_with("Needs"));
        }));
    }
};

TEST_F(LuxuryTest, what_is_bought_moves_from_the_shop_to_the_collection_and_back) {
    const std::vector<const Db::LuxurySpec*> on_sale = luxury_catalogue();
    // find gives an iterator to a pointer, hence the two stars. The sums below hold only if the
    // "Buy" that is pressed belongs to this piece, the first watch in the catalogue.
    const Db::LuxurySpec& watch =
        **std::ranges::find(on_sale, "Watches", [](const Db::LuxurySpec* piece) { return Db::luxury_cat(piece->id); });
    game.personal_cash = 1e9;
    show<LuxuryScreen>("Watches");
    EXPECT_FALSE(says("City Penthouse"));
    press_on("Buy");
    EXPECT_DOUBLE_EQ(game.personal_cash, 1e9 - watch.cost);
    EXPECT_FALSE(says(std::string(watch.name)));

    press("Owned  (1)");
    EXPECT_TRUE(says(std::string(watch.name)));
    // Read before the sale, which takes the piece out of the collection.
    const double price = resale_value(game.luxuries[0]);
    press_on("Sell for " + fmt_money(price));
    EXPECT_DOUBLE_EQ(game.personal_cash, 1e9 - watch.cost + price);
    EXPECT_TRUE(says("You own nothing but the business."));
    press("For sale");
    EXPECT_TRUE(says(std::string(watch.name)));
}

TEST_F(LuxuryTest, a_new_home_looks_for_its_plot_at_once) {
    game.personal_cash = 1e12;
    auto* page = show<LuxuryScreen>("Homes");
    press("Buy");
    EXPECT_EQ(kept_choices(game).place_pending, game.luxuries[0].id);
    EXPECT_NE(shell.stack.back(), page) << "the map lies over the shop";
    EXPECT_TRUE(says("Tap free land, and your "));
    // Taken after the purchase: leaving the map and the shop without choosing a plot neither
    // refunds the home nor charges for it again.
    const double left = game.personal_cash;
    shell.pop_screen();
    shell.pop_screen();
    EXPECT_DOUBLE_EQ(game.personal_cash, left);
}

TEST_F(LuxuryTest, the_shop_sorts_filters_and_grows_as_it_is_read) {
    game.personal_cash = 1e5;
    auto* page = show<LuxuryScreen>();
    const int first = cards();
    EXPECT_LT(first, 40) << "not all at once";
    // Reaching the end makes the list grow, which moves the end, so farthest() is asked anew each
    // round. The frames give the page time to add its cards before the next jump.
    for (int i = 0; i < 200; ++i) {
        page->scroller->set_offset(page->scroller->farthest());
        frames(3);
    }
    EXPECT_EQ(cards(), std::ssize(luxury_catalogue()));
    const int offset = page->scroller->offset();
    redraw();
    EXPECT_EQ(page->scroller->offset(), offset) << "a month's end leaves the reader where they were";

    game.personal_cash = 0;
    press("Affordable");
    EXPECT_TRUE(says("You cannot afford anything here right now."));
    // Owning everything goes before being unable to pay: the cash is still 0 and the filter still
    // on, yet the page gives the other reason.
    for (const Db::LuxurySpec* piece : luxury_catalogue()) game.luxuries.push_back({.id = std::string(piece->id)});
    redraw();
    EXPECT_TRUE(says("You own everything here."));
}

TEST_F(LuxuryTest, the_shop_opens_with_things_for_sale_and_unfolds_its_choices) {
    game.personal_cash = 1e9;
    auto* page = show<LuxuryScreen>();
    const double first = button("Buy")->global_rect().bottom();
    EXPECT_LT(first, stage.size().y) << "on a phone";
    press("All  ▼");
    press("Watches");
    EXPECT_EQ(page->shop_filter, "Watches");
    EXPECT_TRUE(button("Watches  ▼")) << "what was chosen folds away";
    EXPECT_FALSE(says("City Penthouse"));

    show<LuxuryScreen>("Animals");
    EXPECT_TRUE(says("Holds steady  ·  volatile")) << "a racehorse";
}

TEST_F(LuxuryTest, the_household_is_hired_paid_and_let_go) {
    game.personal_cash = 50e3; // the driver and the chef
    auto* page = show<LuxuryScreen>();
    press("Staff  (0)");
    int open = 0;
    // Each comparison adds 0 or 1, so this counts the roles that can be hired now. With 50,000
    // there are two.
    for (const Button* found : all_of<Button>(*page)) open += found->text() == "Hire" && !found->disabled();
    EXPECT_EQ(open, 2);
    press_on("Hire");
    EXPECT_DOUBLE_EQ(game.personal_cash, 50e3) << "the first wage falls due with the month";
    EXPECT_TRUE(says("ON STAFF"));
    press("Perks");
    EXPECT_TRUE(says("2% fewer and milder setbacks")) << "1.5 per cent, rounded";
    press("Staff  (1)");
    press_on("Let them go");
    EXPECT_TRUE(game.staff.empty());

    game.personal_cash = 1e9;
    // Hired without the page, hence the refresh. Letting go and hiring are then both tried on the
    // last role of Db::STAFF, which shows that a button acts for its own row and not for the
    // first.
    for (const Db::StaffSpec& role : Db::STAFF) hire_staff(game, role.id);
    page->refresh();
    ASSERT_TRUE(press_last("Let them go"));
    EXPECT_EQ(game.staff.size(), Db::STAFF.size() - 1);
    const std::string last(std::prev(Db::STAFF.end())->id);
    EXPECT_FALSE(game.staff.contains(last));
    page->refresh();
    ASSERT_TRUE(press_last("Hire"));
    EXPECT_TRUE(game.staff.contains(last));
}

TEST_F(LuxuryTest, of_two_homes_the_chosen_one_is_moved_or_sold) {
    game.personal_cash = 1e9;
    for (const char* home : {"penthouse", "beachhouse"}) buy_luxury(game, home);
    // The sell buttons are told apart by their price alone, so this one picks the beach house,
    // which was bought second.
    const std::string price = fmt_money(resale_value(game.luxuries[1]));
    // If both buttons moved the same home, the set would keep one id and its size would be 1.
    std::set<std::string> moved;
    for (const bool last : {false, true}) {
        show<LuxuryScreen>();
        press("Owned  (2)");
        ASSERT_TRUE(last ? press_last("Place it on the map") : press_first("Place it on the map"));
        moved.insert(kept_choices(game).place_pending);
    }
    EXPECT_EQ(moved.size(), 2u);

    show<LuxuryScreen>();
    press("Owned  (2)");
    press("Sell for " + price);
    EXPECT_TRUE(owns_luxury(game, "penthouse"));
    EXPECT_FALSE(owns_luxury(game, "beachhouse"));
}

} // namespace
} // namespace quorvane
