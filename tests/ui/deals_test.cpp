// What a running company grows by, walked by its buttons: a product of its own, a launch, another name, and a rival
// talked into selling.
#include "base/text.h"
#include "business.h"
#include "catalogue/economy.h"
#include "simulation/business/inventions.h"
#include "simulation/business/production.h"
#include "simulation/business/shelves.h"
#include "simulation/company/rebrand.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/month.h"
#include "simulation/run/product_launch.h"
#include "simulation/state/format.h"
#include "ui/company/invent_screen.h"
#include "ui/company/ops_tab.h"
#include "ui/company/rebrand_screen.h"

namespace quorvane {
namespace {

// The fixture works on whatever page is on top of the shell's stack. Its helpers that open a page
// or enter text run the frames themselves, so a check with says can follow at once. A test that
// changes the game directly has to call redraw or refresh a page before it reads the new text.
class DealsTest : public BusinessTest {
  protected:
    void SetUp() override {
        BusinessTest::SetUp();
        game.goal_announced = true; // or the first month would win the run
    }
    // The cast yields null when the page is not a Screen, and the page is on the stack by then
    // either way. Tests that need no members of the special screen ask for plain Page.
    template <class Screen> Screen* push(Page* page) {
        shell.push_screen(page);
        frames();
        return dynamic_cast<Screen*>(page);
    }
    // Replaces what the first text field of the top page holds. The text event names no field,
    // hence the focus, and the selection over the whole text makes the new text take its place
    // instead of joining it. The page must have a field, since front() is taken unchecked.
    void type(std::string_view text) {
        TextField* field = all_of<TextField>(*shell.stack.back()).front();
        field->take_focus();
        field->select(0, field->text().size());
        stage.handle(TextEvent{.text = std::string(text)});
        frames();
    }
    // False for a button that is missing as well as for one that is disabled.
    bool can_press(std::string_view text) { return button(text) && !button(text)->disabled(); }
    OpsTab* company(std::string_view section) {
        auto* tab = show<OpsTab>();
        press(section);
        return tab;
    }
    // Gives the player 70% of the first rival, so of 1,000 shares 700 are held. The result refers
    // into game.rivals and must not be used once the rival is taken over, so a test that needs the
    // name afterwards copies it first.
    Rival& controlled() {
        Rival& rival = game.rivals[0];
        rival.held = rival.shares * 0.7;
        return rival;
    }
};

TEST_F(DealsTest, a_product_is_designed_made_and_sold_under_its_own_name) {
    // Far below the $750,000 asked, so the first half of the test can walk through every step but
    // not pay.
    game.player().cash = 1000;
    company("Brands");
    EXPECT_TRUE(says("Nothing of your own yet"));
    press("Develop a product brand");
    EXPECT_TRUE(says("The company has $1,000. This needs $750,000."));

    type("zzz");
    EXPECT_TRUE(says("Nothing matches that."));
    // The search finds a product by more than its id: this word leads to the one whose id is
    // "phone".
    type("mobile");
    EXPECT_TRUE(all_of<TextField>(*shell.stack.back()).front()->has_focus())
        << "the field stays while the list follows";
    press("Make my own");
    EXPECT_FALSE(can_press("Name it and build it")) << "nothing is placed yet";
    auto* page = dynamic_cast<InventScreen*>(shell.stack.back());
    ASSERT_EQ(page->base_pid, "phone");
    press("Everything at it");
    // Each tap places one of the seven points, and with the seventh no "+" may be pressed any
    // longer.
    for (int tap = 0; tap < 7; ++tap) press("+"); // the first pick there is
    EXPECT_TRUE(says("7 of 7 placed"));
    EXPECT_FALSE(can_press("+"));
    // The smaller effort has three points, so four of the seven placed are taken back instead of
    // the choice being refused.
    press("Keep it lean");
    EXPECT_TRUE(says("3 of 3 placed"));
    press("Name it and build it");
    EXPECT_FALSE(can_press("Build it  ·  $750,000"));
    EXPECT_TRUE(says("Nothing you own can make it yet.")) << "before it is paid";

    // The cash is changed behind the page's back, so the page has to be refreshed before its
    // button can be enabled.
    game.player().cash = 1e9;
    page->refresh();
    type("  Kessler One ");
    press("Build it  ·  $750,000");
    EXPECT_TRUE(says("Nothing you own can make it yet."));
    ASSERT_EQ(game.inventions.size(), 1u);
    EXPECT_EQ(game.inventions[0].base_pid, "phone");
    // Counts labels that read exactly "Done", one for each finished step of the plan. It looks at
    // the same page object each time, so that page must still be on the stack.
    const auto steps_done = [&] {
        return std::ranges::count_if(all_of<Label>(*page), [](const Label* label) { return label->text() == "Done"; });
    };
    EXPECT_EQ(steps_done(), 1);
    add_unit("pharmacy");
    redraw();
    EXPECT_EQ(steps_done(), 2) << "there is a shop";
    press("Back to the company");
    EXPECT_TRUE(says("6 months left"));

    // Only the month counter moves. No month is simulated, so the wait of six months ends without
    // any other change to the company.
    game.months_elapsed += 6;
    redraw();
    EXPECT_TRUE(says("Nothing is making it. Build a factory and give it a line."));
    const std::string id = game.inventions[0].id;
    const int workshop = add_unit("workshop").id;
    redraw();
    EXPECT_FALSE(says("Build a factory"));
    EXPECT_TRUE(says("You have what it takes: give it a line."));
    const int store = add_unit("store").id;
    // The launch page lies over the company's page just for these two checks. It is popped again
    // so that the next redraw reads the company's page.
    push<Page>(make_launch_screen(shell, id));
    EXPECT_TRUE(says("You have what it takes: give it a line.")) << "its launch says the same";
    EXPECT_TRUE(says("felt only in what you make yourself"));
    shell.pop_screen();
    // The chain is closed one link at a time: a line in the workshop makes the product, and the
    // text changes again only when a shop has it on a shelf.
    assign_slot(game, workshop, 0, id);
    redraw();
    EXPECT_TRUE(says("It is being made and sold nowhere."));
    assign_slot(game, store, 0, id);
    // Two closed months are fewer than the year asked for below, so the page has to say how many
    // it has.
    for (int month = 0; month < 2; ++month) advance_month(game);
    redraw();
    EXPECT_TRUE(says("1 shop"));
    press("Last year");
    EXPECT_TRUE(says("Only 2 closed months to go on so far."));
    // Whole labels are compared, so one that reads "10 units" would not count.
    EXPECT_EQ(std::ranges::count(all_of<Label>(*shell.stack.back()), "0 units", &Label::text), 0);
    press("Open the product page");
    EXPECT_TRUE(says("Technology"));
}

TEST_F(DealsTest, attention_leaves_the_picks_that_got_it_first) {
    auto* page = push<InventScreen>(make_invent_screen(shell));
    // Setting the product and the step by hand skips the page where a product is chosen, and
    // refresh then builds the step with the picks.
    page->base_pid = "phone";
    page->step = 0;
    page->refresh();
    press("Everything at it");
    std::vector<Button*> more;
    // The buttons are collected anew for each tap, because a press may rebuild the page and leave
    // old pointers behind. With all others erased, the index is the number of the pick.
    const auto give = [&](size_t pick) {
        more = all_of<Button>(*page);
        std::erase_if(more, [](const Button* each) { return each->text() != "+"; });
        more[pick]->press();
    };
    // Seven taps: two each on picks 8, 2 and 0, and one on 7. Keeping it lean leaves three, so
    // four must go: the three on the launch's picks and one of the design's four, which leaves 1 +
    // 2.
    for (const size_t pick : {8, 8, 2, 2, 0, 7, 0}) give(pick);
    press("Keep it lean");
    // Launch was first: its two picks go before the design's.
    EXPECT_EQ(page->picks.plan["launch"].size(), 0u);
    EXPECT_EQ(page->picks.plan["design"], (std::map<std::string, int>{{"simplicity", 1}, {"looks", 2}}));
}

TEST_F(DealsTest, a_launch_stocks_the_shops_that_sell_such_goods_and_reports_its_quarter) {
    auto* page = push<Page>(make_launch_screen(shell, {}));
    EXPECT_TRUE(says("Nothing to launch"));
    const int pharmacy = add_unit("pharmacy").id;
    const int dealer = add_unit("dealer").id;
    page->refresh();
    frames();
    EXPECT_FALSE(button("Bread")) << "neither shop sells any";
    press(Db::pname(game.products, game.products.find("car")));

    // The signs stand in the order of the shares: 0 is awareness, 1 is quality. The buttons are
    // looked up again on each call.
    const auto press_step = [&](std::string_view sign, size_t which) {
        std::vector<Button*> signs = all_of<Button>(*page);
        std::erase_if(signs, [&](const Button* each) { return each->text() != sign; });
        signs[which]->press();
        frames();
    };
    press_step("+", 0);
    EXPECT_TRUE(says("33%")) << "quality keeps its share while the price has one to give";
    // A step is 5 points, as the fall from 100% to 95% below shows. Awareness starts at about a
    // third, so the 14 taps in all ask for 70 points more, enough to reach the cap.
    for (int tap = 0; tap < 13; ++tap) press_step("+", 0);
    EXPECT_TRUE(says("100%")) << "awareness takes it all";
    press_step("+", 1);
    EXPECT_TRUE(says("95%")) << "and gives some back to quality";

    const int month = game.months_elapsed;
    // Worked out before the launch, since the months it runs change the game. The shares are those
    // left on the page: 95% awareness, 5% quality and nothing for the price.
    const double budget = launch_forecast(game, "car", 0.95, 0.05, 0).budget;
    for (Button* each : all_of<Button>(*page))
        if (each->text().starts_with("Commit ")) {
            // The label holds a sum, so the button is found by how it starts. The loop must end
            // with the press, which may replace the buttons that the list points to.
            each->press();
            break;
        }
    frames();
    EXPECT_EQ(game.months_elapsed, month + 3);
    // The launch runs three months, so the third book from the end is that of its first month,
    // where the 5% for quality is booked as research.
    EXPECT_NEAR(game.player().history.end()[-3].rnd, 0.05 * budget, 1) << "the rest went into awareness";
    EXPECT_TRUE(says("FIRST QUARTER"));
    // The shelf is filled by the launch itself, and only in the shop that sells such goods.
    EXPECT_EQ(get_unit(game, dealer)->slots[0].product, "car");
    EXPECT_TRUE(get_unit(game, pharmacy)->slots[0].product.empty());
    press("Done");
}

TEST_F(DealsTest, a_chosen_launch_waits_for_its_money) {
    add_unit("store");
    auto* page = push<Page>(make_launch_screen(shell, {}));
    press("Television");
    const double budget = launch_budget(game, "tv");
    // Looks for the button by the television's own budget, so it is null if the page has turned to
    // another product once the cash fell short.
    const auto commit = [&](double cash) {
        game.player().cash = cash;
        page->refresh();
        frames();
        return button(fill("Commit %s and launch", fmt_money(budget)));
    };
    // One dollar too little disables the button, and the exact budget is enough.
    for (const double cash : {budget - 1, budget}) {
        ASSERT_TRUE(commit(cash)) << "another one took its place";
        EXPECT_EQ(commit(cash)->disabled(), cash < budget);
    }
}

TEST_F(DealsTest, a_launch_tells_when_the_lines_take_the_money_for_its_goods) {
    constexpr std::string_view WARNING = "! After this launch your lines take all the money that its goods need.";
    add_unit("store");
    Company& co = game.player();
    auto* page = push<Page>(make_launch_screen(shell, "bread"));
    // Sets the cash so that this much is left once the launch is paid, and returns whether the
    // page warns.
    const auto told = [&](double beyond) {
        co.cash = launch_budget(game, "bread") + beyond;
        page->refresh();
        frames();
        return says(WARNING);
    };
    co.debt = 1e12; // nobody lends more
    EXPECT_FALSE(told(0)) << "there are no lines";
    // Holds only while the farm and its lines are set up and full_work is read, as told sets the
    // cash anew each time.
    co.cash = 1e9;
    const int farm = add_unit("farm").id;
    for (const int slot : {0, 1}) assign_slot(game, farm, slot, "corn");
    // The argument is worked out before told changes the cash, so full_work still sees the 1e9.
    EXPECT_TRUE(told(full_work(game, co).before));
    EXPECT_FALSE(told(-1)) << "it cannot be launched at all";
    EXPECT_FALSE(told(1e9));
}

TEST_F(DealsTest, a_launch_in_a_runs_last_month_reports_on_that_month) {
    add_unit("store");
    push<Page>(make_launch_screen(shell, {}));
    // The run ends on the first tick, so the launch gets one of its three months and the report
    // must be about that one.
    const Connection ends = game.month_ticked.connect([&] { game.finished = true; });
    for (Button* each : all_of<Button>(*shell.stack.back()))
        if (each->text().starts_with("Commit ")) {
            each->press();
            break;
        }
    frames();
    EXPECT_TRUE(says("The run ended after 1 month"));
}

TEST_F(DealsTest, a_company_takes_another_name_and_mark) {
    add_unit("store");
    company("Overview");
    press("Rebrand  ·  " + fmt_money_short(18e6));
    auto* page = dynamic_cast<RebrandScreen*>(shell.stack.back());
    EXPECT_TRUE(says("taken")) << "by a rival";
    press("Pick");
    // Read while the page is still there, to be compared with the company's logo after the page
    // has closed.
    const std::string mark = page->picked_logo;
    press("Next  ·  The name and the bill");
    EXPECT_TRUE(says("That is already the name."));
    // A blank counts as no name, and a rival's name is taken.
    const std::pair<std::string, const char*> refusals[] = {
        {" ", "It needs a name."}, {game.rivals[0].name, "Somebody already trades under that name."}};
    for (const auto& [name, reason] : refusals) {
        type(name);
        EXPECT_TRUE(says(reason)) << name;
    }
    // A cleared field stays clear.
    all_of<TextField>(*page).front()->select(0, 99);
    stage.handle(KeyEvent{.key = Key::Backspace});
    page->refresh();
    EXPECT_EQ(page->new_name, "");

    // The blanks at both ends are dropped: the button and the company carry the name without them.
    type(" Helios Continental ");
    frames();
    // The name is part of a button's text, so a long one must not push the button past the page's
    // right edge.
    for (const Button* each : all_of<Button>(*page))
        EXPECT_LE(each->global_rect().right(), page->global_rect().right()) << each->text();
    press("Spend $18,000,000 and become Helios Continental");
    EXPECT_EQ(game.company_name(), "Helios Continental");
    EXPECT_EQ(game.company_logo, mark);
    EXPECT_TRUE(says("Rebranded recently. Again in 12 months.")) << "the company's page is back";
}

TEST_F(DealsTest, the_price_on_the_button_is_paid_however_long_the_player_types) {
    game.player().history.assign(12, MonthBook{.revenue = 1e9});
    // Lets four months pass while the field has the focus, then compares the money really taken
    // with the sum in the button's text. A press that takes nothing fails too, as "$0" is not in
    // that text.
    const auto pays_what_it_says = [this](Page& page, std::string_view action) {
        redraw();
        type("Helios");
        for (int month = 0; month < 4; ++month) advance_month(game);
        frames();
        EXPECT_TRUE(all_of<TextField>(page).front()->has_focus());
        const std::vector<Button*> buttons = all_of<Button>(page);
        const auto spends =
            std::ranges::find_if(buttons, [&](Button* each) { return each->text().starts_with(action); });
        // A failed ASSERT leaves only this lambda, and the test goes on with the next page.
        ASSERT_NE(spends, buttons.end()) << action;
        const std::string told = (*spends)->text();
        // Read right before the press, since the months above have moved the cash.
        const double cash = game.cash();
        (*spends)->press();
        const std::string paid = fmt_money(cash - game.cash());
        EXPECT_NE(told.find(paid), std::string::npos) << told << " took " << paid;
        frames();
    };
    auto* rebranding = push<RebrandScreen>(make_rebrand_screen(shell));
    // The step is set by hand, and the redraw at the start of the lambda brings it on the page.
    rebranding->step = RebrandScreen::STEP_NAME;
    pays_what_it_says(*rebranding, "Spend ");
    auto* inventing = push<InventScreen>(make_invent_screen(shell));
    inventing->base_pid = "bread";
    inventing->step = InventScreen::review_step();
    pays_what_it_says(*inventing, "Build it");
}

TEST_F(DealsTest, a_controlled_rival_is_talked_down_and_taken_over) {
    const std::string name = controlled().name;
    push<Page>(make_negotiation_screen(shell, name));
    // Opening the page has started the talks. A reserve 10% above the fair value means that an
    // offer of exactly that value is countered: with 100 as fair, they hold out for 110.
    game.talks->reserve = 1.1 * game.talks->fair;
    press("Fair value");
    press("Make the offer");
    EXPECT_TRUE(says("they countered"));
    EXPECT_DOUBLE_EQ(game.talks->last_offer, game.talks->fair);
    game.player().cash = 0;
    redraw();
    EXPECT_TRUE(says("You cannot cover that."));
    EXPECT_FALSE(can_press("Make the offer"));

    game.player().cash = 1e13;
    redraw();
    press("Their ask");
    press("Make the offer");
    EXPECT_TRUE(says("AGREED"));
    const double price = game.talks->agreed;
    // Signing needs the whole price: $1,000 short is refused, and a cash of exactly the price will
    // do.
    game.player().cash = price - 1000;
    redraw();
    EXPECT_TRUE(says("You need $1,000 more."));
    game.player().cash = price;
    redraw();
    press("Sign and pay");
    EXPECT_FALSE(rival_by_name(game, name));
    EXPECT_FALSE(game.player().units.empty()) << "its stores";
}

TEST_F(DealsTest, where_nothing_may_be_built_no_stores_are_promised) {
    const std::string name = controlled().name;
    // Each sentence is compared with the flag, so it must show under one rule and be absent under
    // the other. Leaving at the end closes the talks, and the second pass starts new ones.
    for (const bool builds : {true, false}) {
        game.rules.fields.no_building = !builds;
        push<Page>(make_tab(shell, "stocks"));
        press("Stock market");
        EXPECT_EQ(says("hands you its stores in the cities open to you."), builds);
        EXPECT_EQ(says("none of its stores come to you."), !builds);
        push<Page>(make_negotiation_screen(shell, name));
        press("Their ask");
        press("Make the offer");
        EXPECT_TRUE(says("AGREED"));
        EXPECT_EQ(says("Their stores in your cities become yours"), builds);
        press("‹ Leave");
    }
}

TEST_F(DealsTest, talks_end_by_a_walk_out_or_with_their_page) {
    const std::string name = controlled().name;
    push<Page>(make_negotiation_screen(shell, name));
    press("‹ Leave");
    EXPECT_FALSE(game.talks);
    push<Page>(make_negotiation_screen(shell, name));
    for (int tries = 0; tries < 9 && !game.talks->done; ++tries) {
        // Raised before each offer so that none can reach it. The loop stops at the walk-out, or
        // after nine tries.
        game.talks->reserve = 1e12; // whatever their temper
        press("Make the offer");
    }
    EXPECT_TRUE(says("They walked away"));
    press("Leave");
    EXPECT_FALSE(game.talks);
    // Leaving early lets the player come back, as above, but after a walk-out there are no new
    // talks.
    push<Page>(make_negotiation_screen(shell, name));
    EXPECT_TRUE(says("There is nobody to talk to."));
}

TEST_F(DealsTest, the_last_shares_may_cost_nothing) {
    Rival& rival = controlled();
    // With every share already held there is nothing left to pay for, so the price is $0 and even
    // a company in the red can sign.
    rival.held = rival.shares;
    game.player().cash = -5;
    push<Page>(make_negotiation_screen(shell, rival.name));
    press("Make the offer");
    EXPECT_TRUE(says("They took $0"));
    press("Sign and pay");
    EXPECT_EQ(game.absorbed_count, 1);
}

TEST_F(DealsTest, the_directory_ranks_everybody_in_business) {
    company("Rivals");
    EXPECT_TRUE(says("1. "));
    // The player's own company is counted with the rivals, hence the one more.
    EXPECT_TRUE(says(fill("%d firms trading", game.rivals.size() + 1)));
    EXPECT_TRUE(says("No premises on any city map.")) << "the player's";
    game.rivals.clear();
    redraw();
    EXPECT_TRUE(says("You have the run of the place"));
}

} // namespace
} // namespace quorvane
