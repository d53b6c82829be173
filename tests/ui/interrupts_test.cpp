// The pages that come by themselves when the company is in trouble, a year closes, a trophy is earned or the run ends.
#include "catalogue/scenarios.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/goals/goals.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/kit/pages.h"

namespace quorvane {
namespace {

// Shows an interrupt above an ordinary page, as the player would meet it. Tests may call come()
// several times: the later pages then lie on the earlier ones, and the checks read the one on top.
class InterruptPageTest : public PageTest {
  protected:
    void come(Page* page) {
        // Pushed for the first interrupt of a test only, so that closing it leaves one page
        // behind.
        if (shell.stack.empty()) shell.push_screen(make<Page>(shell)); // what the player was looking at
        shell.push_screen(page);
        frames();
    }
    // True when just the page underneath is left. Another interrupt still waiting on the stack
    // makes it false.
    bool closed() const { return shell.stack.size() == 1; }
};

TEST_F(InterruptPageTest, a_loan_ends_a_cash_crisis) {
    game.player().units.resize(1);
    // The book value gives the bank something to lend on. As this is the only site, selling it is
    // not offered.
    game.player().units[0].book = 100e6;
    game.player().cash = -4e6;
    come(make_crisis_screen(shell));
    EXPECT_TRUE(says("Operations are running on the credit line."));
    EXPECT_FALSE(says("SELL A SITE")) << "a company needs one";
    const std::vector<Button*> buttons = all_of<Button>(*shell.content);
    ASSERT_TRUE(buttons[0]->text().starts_with("Borrow $4."));
    // Copied before the press, since the caption has to be compared with the debt that the press
    // creates.
    const std::string named = buttons[0]->text();
    press(named);
    // The sum on the button must be exactly the one borrowed, and it must lift 4,000,000 of
    // overdraft to zero or more.
    EXPECT_EQ(named, "Borrow " + fmt_money_short(game.debt()) + " from the bank");
    EXPECT_GE(game.cash(), 0);
    EXPECT_TRUE(says("The balance is back above water"));
    press("Back to it");
    EXPECT_TRUE(closed());
}

TEST_F(InterruptPageTest, a_cash_crisis_offers_the_dearest_possessions_and_the_worst_sites) {
    // So deep a hole that none of the sales below ends the crisis, and the page keeps offering
    // more.
    game.player().cash = -500e6;
    // Values run from 100,000 for piece 0 to 800,000 for piece 7, so the dearest is the last one
    // added.
    for (int i = 0; i < 8; ++i) game.luxuries.push_back({.id = "piece " + std::to_string(i), .value = 1e5 * (i + 1)});
    for (int i = 0; i < 4; ++i) {
        Unit unit;
        unit.id = i + 1;
        unit.name = "Site " + std::to_string(i);
        // Site 0 breaks even and Site 3 loses the most, so the worst site is also the last one
        // added.
        unit.fin12.net = -i;
        game.player().units.push_back(unit);
    }
    game.player().stock[static_cast<size_t>(game.products.find("bread"))].qty = 1e6;
    come(make_crisis_screen(shell));
    // The first Sell on the page belongs to the warehouse, which is why the bread was put in
    // stock.
    ASSERT_TRUE(press_first("Sell"));
    EXPECT_FALSE(says("Dump the warehouse")) << "it is sold";
    EXPECT_TRUE(says("The bank will not extend another dollar"));
    EXPECT_TRUE(says("piece 7"));
    // 800,000 x 0.7 x 0.8 = 448,000.
    EXPECT_TRUE(says("$448K")) << "0.7 of the value, and 0.8 of that in a hurry";
    EXPECT_FALSE(says("piece 1"));
    // Six of the eight are listed, 7 down to 2, which leaves pieces 1 and 0.
    EXPECT_TRUE(says("And 2 more in the collection."));
    EXPECT_FALSE(says("Site 0"));

    // With the warehouse gone, the first Sell is now that of piece 7. The six places then go to
    // pieces 6 down to 1.
    ASSERT_TRUE(press_first("Sell"));
    EXPECT_FALSE(says("piece 7"));
    EXPECT_TRUE(says("piece 1")) << "the next one takes its place";

    EXPECT_TRUE(says("Site 3"));
    std::vector<Button*> sales = all_of<Button>(*shell.content);
    // Drops buttons with longer captions, such as the one that closes a site, so that the index
    // below counts sales alone.
    std::erase_if(sales, [](const Button* each) { return each->text() != "Sell"; });
    ASSERT_EQ(sales.size(), 6u + 3);
    // Indices 0 to 5 are the six pieces and 6 is the first of the three sites, the worst one: Site
    // 3.
    sales[6]->press();
    frames();
    EXPECT_EQ(game.player().units.size(), 3u);
    EXPECT_FALSE(says("Site 3"));
    press("Close a site");
    EXPECT_TRUE(says("MY BUSINESSES  ·  3"));
}

TEST_F(InterruptPageTest, a_cash_crisis_names_the_cost_that_takes_whatever_is_put_in) {
    game.player().cash = -4e6;
    // One losing month without any budget set: a loss alone does not bring the advice to end a
    // cost.
    game.player().history = {{.net = -2e6}};
    come(make_crisis_screen(shell));
    EXPECT_FALSE(says("End that first"));
    set_ad_budget(game, "bread", 2.5e6);
    // The reference stays valid because no other unit is added after it.
    Unit& lab = game.player().units.emplace_back(Unit{.type = "lab"});
    lab.slots.emplace_back().product.set(game.products, "bread");
    lab.slots[0].budget = 1e6;
    come(make_crisis_screen(shell));
    EXPECT_TRUE(
        says("Advertising is set to take $2,500,000 a month. End that first, or it takes whatever you put in."));
    const double bill = monthly_out(game).total();
    // 2,500,000 for advertising and 1,000,000 for the lab already make 3,500,000. Whatever else is
    // due each month comes on top, hence more than and not equal.
    EXPECT_GT(bill, 3.5e6) << "with research";
    EXPECT_TRUE(says(fmt_money(-bill)));
}

TEST_F(InterruptPageTest, the_bank_refuses_where_its_last_dollars_pay_neither_the_hole_nor_a_month) {
    new_game(game, 7, 200'000, "Small", Db::scenario_rules(Db::SCENARIOS["from_nothing"]));
    build(game, "smallholding", cheapest_plot(game));
    const double site = game.player().units.at(0).book; // all that the bank lends on
    // A hole of an eighth of the site's book value can be filled by a loan. In the second case the
    // hole is just 10 short of the whole book value: the bank would still lend more than a dollar,
    // but the page must not offer a loan that rescues nobody.
    for (const auto& [cash, helps] : {std::pair{-site / 8, true}, {10 - site, false}}) {
        game.player().cash = cash;
        EXPECT_GT(credit_limit(game), 1);
        come(make_crisis_screen(shell));
        // Exactly one of the two is shown: either the loan or the refusal.
        EXPECT_EQ(says("Borrow"), helps);
        EXPECT_EQ(says("The bank will not extend another dollar"), !helps);
    }
}

TEST_F(InterruptPageTest, a_company_that_has_begun_to_lose_money_needs_more_than_cash) {
    game.player().cash = -4e6;
    for (const double lately : {20.0, -20.0}) {
        game.player().history.assign(12, {.net = 100});
        // Only the last three of twelve months change. At -20 each, the year still sums to 900 -
        // 60 = 840, so the verdict has to come from the recent months and not from the yearly
        // total.
        for (size_t month = 9; month < 12; ++month) game.player().history[month].net = lately;
        come(make_crisis_screen(shell));
        EXPECT_EQ(says("It needs cash, not surgery."), lately > 0);
    }
}

TEST_F(InterruptPageTest, a_double_click_in_a_cash_crisis_sells_one_site) {
    // Deep enough that the page still offers sites after one is sold. Otherwise the second click
    // would find nothing to hit and the test would prove little.
    game.player().cash = -500e6;
    for (int number = 1; number <= 4; ++number) {
        Unit unit;
        unit.id = number;
        unit.name = "Smallholding " + std::to_string(number);
        game.player().units.push_back(unit);
    }
    come(make_crisis_screen(shell));
    frames(60); // the page was read
    // Both clicks go to the place of the first Sell button, where the next site's button moves up
    // after the sale.
    double_click(*button("Sell"));
    EXPECT_EQ(game.player().units.size(), 3u) << "the next site came under the finger, and only its number differs";
}

TEST_F(InterruptPageTest, what_the_company_holds_on_the_markets_is_a_way_out_of_a_crisis) {
    // Nothing is held yet, so neither way out may be shown.
    game.player().cash = -4e6;
    come(make_crisis_screen(shell));
    EXPECT_FALSE(says("Sell shares in rivals"));
    EXPECT_FALSE(says("Sell bonds"));

    Rival& rival = game.rivals[1];
    rival.held = 1000;
    // A bond named after a rival is priced by that rival's state, and a size of 0 pulls its price
    // down.
    game.rivals[2].size = 0; // nobody trusts its paper
    game.bonds = {{.name = "Treasury", .face = 3e6}, {.name = game.rivals[2].name, .face = 20e6}};
    come(make_crisis_screen(shell));
    // The Treasury bond brings 0.97 of its 3,000,000, which is 2,910,000. The rival's brings 0.388
    // of its 20,000,000, which is 7,760,000. Together they make 10,670,000.
    press("Sell bonds  ·  ~$10.67M");
    press("Sell $2,910,000");
    press("Sell $7,760,000");
    // -4,000,000 + 10,670,000.
    EXPECT_DOUBLE_EQ(game.cash(), 6.67e6);
    // The bonds have ended the crisis, so the overdraft is put back before the page below is used
    // again.
    game.player().cash = -4e6;
    shell.pop_screen();
    const std::string brings = fmt_money_short(rival_shares_bid(game));
    press("Sell shares in rivals  ·  ~" + brings);
    // From zero, the cash after the sale is the proceeds themselves.
    game.player().cash = 0;
    EXPECT_TRUE(press_first("Sell all"));
    // Compared as short text, because the button promised a rounded sum.
    EXPECT_EQ(fmt_money_short(game.cash()), brings);
}

TEST_F(InterruptPageTest, the_way_to_put_in_own_money_ends_at_the_purse) {
    game.player().cash = -4e6;
    game.personal_cash = 9e6;
    come(make_crisis_screen(shell));
    press("Put in your own money  ·  $9.00M available");
    press("Invest all ($9,000,000)");
    // The whole purse goes in: -4,000,000 + 9,000,000.
    EXPECT_DOUBLE_EQ(game.cash(), 5e6);
}

TEST_F(InterruptPageTest, a_small_company_is_saved_by_a_small_sum) {
    game.player().cash = -120'000;
    // The hole is 120,000. A purse of 90,000 cannot fill it and is not offered, while 150,000 can.
    for (const auto& [purse, offered] : {std::pair{90'000.0, false}, {150'000.0, true}}) {
        game.personal_cash = purse;
        come(make_crisis_screen(shell));
        EXPECT_EQ(says("Put in your own money"), offered) << purse;
    }
}

TEST_F(InterruptPageTest, an_audit_tells_what_it_took_and_what_it_could_not_reach) {
    // The company paid the whole bill of 8,000,000, so neither the pocket nor an unpaid rest may
    // be mentioned.
    game.pending_audit = Audit{.bill = 8e6, .owed = 5e6, .years = 1, .from_company = 8e6};
    come(make_audit_screen(shell));
    EXPECT_TRUE(says("last year's return"));
    EXPECT_FALSE(says("From your own pocket"));
    EXPECT_FALSE(says("They could not reach"));
    press("Take it");
    EXPECT_FALSE(game.pending_audit);
    EXPECT_TRUE(closed());

    // Set again because taking the first audit cleared it. Now 5,000,000 + 1,000,000 of the
    // 8,000,000 were found, which leaves 2,000,000 out of reach.
    game.pending_audit = Audit{.bill = 8e6, .owed = 5e6, .years = 4, .from_company = 5e6, .from_pocket = 1e6};
    come(make_audit_screen(shell));
    EXPECT_TRUE(says("4 years of returns"));
    EXPECT_TRUE(says("From your own pocket"));
    EXPECT_TRUE(says("$2,000,000")) << "out of reach";
    EXPECT_TRUE(says("the figure this run is scored on"));
    // Such a run is scored on a collection, so the remark about the scored figure has to go.
    game.rules.scenario_win = "collection";
    come(make_audit_screen(shell));
    EXPECT_FALSE(says("the figure this run is scored on"));
}

TEST_F(InterruptPageTest, a_year_is_summed_up) {
    // No change carries a plus sign, and the minus sign stands before the dollar.
    const std::pair<double, const char*> cases[] = {{0, "(+$0)"}, {-1.2e6, "(-$1.20M)"}, {250e3, "(+$250K)"}};
    for (const auto& [change, text] : cases) {
        come(make_recap_screen(shell, Yearbook{.year = 2031, .worth_delta = change}));
        EXPECT_TRUE(says("2031"));
        EXPECT_TRUE(says(text));
        press("Onward");
        // Each round ends with the page closed, so the next recap is again the only one on the
        // stack.
        EXPECT_TRUE(closed());
    }
}

TEST_F(InterruptPageTest, a_trophy_shows_the_cover_that_it_made) {
    // Only this trophy gets a cover, so the card of the other one must show none.
    _issue_cover(game, "acquirer", "Buys the Competition");
    come(make_milestone_screen(shell, "acquirer"));
    EXPECT_TRUE(says("Buys the Competition"));
    come(make_milestone_screen(shell, "sites_5"));
    EXPECT_FALSE(says("Buys the Competition"));
    press("Carry on");
    EXPECT_TRUE(says("Buys the Competition")) << "the other trophy of the same month waits below";
}

TEST_F(InterruptPageTest, a_double_tap_leaves_the_card_of_the_next_trophy) {
    // Two cards above the base page make a stack of three.
    for (const char* trophy : {"sites_5", "sites_10"}) come(make_milestone_screen(shell, trophy));
    frames(60);
    // Taken once, before the first tap: the second tap falls on the same spot, where the next card
    // has its own button.
    const Vec2 at = button("Carry on")->global_rect().centre();
    for (const auto kind : {PointerEvent::Press, PointerEvent::Release, PointerEvent::Press, PointerEvent::Release}) {
        stage.handle(PointerEvent{.kind = kind, .touch = true, .position = at});
        frames(5);
    }
    // The base page and one card: the second tap was swallowed. A later, deliberate press still
    // closes the remaining card.
    EXPECT_EQ(shell.stack.size(), 2u);
    press("Carry on");
    EXPECT_TRUE(closed());
}

TEST_F(InterruptPageTest, what_a_bankrupt_company_owes_is_not_the_founders_debt) {
    game.player().cash = -400e6;
    game.personal_cash = 5e6;
    game.finished = true;
    // Ends the run with the given verdict and also builds the side column into the page, so that
    // its text is searched too.
    const auto ends = [&](const char* verdict) {
        game.verdict = verdict;
        Page* page = make_end_screen(shell);
        come(page);
        page->build_side(page->add<Column>(8));
        EXPECT_FALSE(says("tight"));
    };
    for (const char* verdict : {"insolvent", "ousted"}) {
        ends(verdict);
        // The company's 400,000,000 of overdraft is not taken off: the purse of 5,000,000 is what
        // remains to the founder.
        EXPECT_TRUE(says("you walk away with $5,000,000.")) << verdict;
        EXPECT_TRUE(says("You walk away with")) << verdict;
        EXPECT_FALSE(says("Your net worth")) << verdict;
    }
    ends("time");
    EXPECT_TRUE(says("Your net worth"));

    // A purse of 1.2 times the goal reads as 120%, yet nothing is celebrated, because the company
    // ended far below zero.
    game.personal_cash = goal_metric(game).goal * 1.2;
    for (const char* verdict : {"insolvent", "ousted"}) {
        ends(verdict);
        EXPECT_TRUE(says("120% of goal")) << verdict;
        EXPECT_FALSE(says("Goal surpassed")) << "with what the company owed: " << verdict;
    }
}

TEST_F(InterruptPageTest, each_ending_is_told_and_leaves_its_ways_on) {
    struct Ending {
        const char* verdict;
        const char* title;
        bool plays_on;
    };
    game.finished = true;
    for (const Ending& ending : {Ending{"insolvent", "Bankrupt", false}, Ending{"ousted", "Voted out", true},
                                 Ending{"time", "Time's up", true}}) {
        game.verdict = ending.verdict;
        come(make_end_screen(shell));
        EXPECT_TRUE(says(ending.title));
        // button() gives null where there is none: a bankrupt company cannot be played on, the
        // other two can.
        EXPECT_EQ(button("Keep playing (clock off)") != nullptr, ending.plays_on) << ending.title;
    }
    // The last ending of the loop is still on top. The first press only asks, and the shell must
    // not have been called yet.
    press("Start a new run");
    EXPECT_TRUE(shell.called.empty()) << "one tap is not enough";
    EXPECT_EQ(shell.stack.back()->kind, PageKind::End);
    auto* page = static_cast<Screen*>(shell.stack.back());
    // The page has scrolled to its end by itself, since the warning would otherwise appear out of
    // sight.
    EXPECT_EQ(page->scroller->offset(), page->scroller->farthest()) << "the warning stands below the button";
    press("Really discard this company and start over?");
    EXPECT_EQ(shell.called, std::vector<std::string>{"show_setup"});
}

TEST_F(InterruptPageTest, only_what_the_run_calls_won_is_celebrated) {
    game.rules = Db::scenario_rules(Db::SCENARIOS["luxury_mogul"]);
    game.luxuries.push_back({.id = "piece", .value = 600e6});
    // The value is above the goal of 500,000,000, but held for only 4 months. That is too short
    // for this run, so it expires without a title.
    game.scenario_hold = 4;
    game.finished = true;
    game.verdict = "expired";
    come(make_end_screen(shell));
    EXPECT_TRUE(says("Time's up"));
    EXPECT_TRUE(says("You finished at $600,000,000 of $500,000,000 collected, held for 4 months."));
    EXPECT_TRUE(says("Not held for long enough"));
    EXPECT_FALSE(says("The title you have earned"));
    // With nothing collected the share is told as 0% and not left out.
    game.luxuries.clear();
    come(make_end_screen(shell));
    EXPECT_TRUE(says("collected (0%)."));
    EXPECT_TRUE(says("0% of goal"));
}

TEST_F(InterruptPageTest, a_win_tells_the_time_to_spare_down_to_the_month) {
    game.rules.fields.deadline_years = 3;
    game.finished = true;
    game.verdict = "won";
    // The dates put the deadline at January 2029. September 2028 is 4 months before it, and
    // December 2027 is 13 months before it, told as 1 year because months are left out once a full
    // year remains.
    for (const auto& [year, month, spare] : {std::tuple{2027, 12, "with 1 year left to spare"},
                                             {2028, 9, "with 4 months left to spare"},
                                             {2028, 12, "with 1 month left to spare"},
                                             {2029, 1, "with no time left to spare"}}) {
        game.year = year;
        game.month = month;
        come(make_end_screen(shell));
        EXPECT_TRUE(says(spare)) << year << ' ' << month;
    }
}

TEST_F(InterruptPageTest, a_goal_surpassed_tells_by_how_much) {
    game.finished = true;
    game.verdict = "won";
    // Fills the distance to the goal and adds 5,000,000, so the surplus is known whatever the new
    // game started with.
    game.personal_cash += goal_metric(game).goal - goal_metric(game).value + 5e6;
    come(make_end_screen(shell));
    EXPECT_TRUE(says("Goal surpassed  +$5.00M"));
    EXPECT_FALSE(says("YOUR JOURNEY")) << "there is no road yet";
    press("Keep playing (clock off)");
    EXPECT_FALSE(game.finished);
    // Play goes on paused, so no time passes before the player chooses a speed.
    EXPECT_EQ(game.speed, 0);
    EXPECT_TRUE(closed());
}

} // namespace
} // namespace quorvane
