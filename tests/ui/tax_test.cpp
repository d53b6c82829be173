/*
 * Checks the tax page by putting a bill into the game state, showing the page, then reading its
 * labels or pressing an answer. Most tests go through assess; one lets _tick_tax draw up the bill
 * from months of profit and a booked gain. A pressed answer settles the bill and leaves an outcome
 * on the page, so the checks compare the text, the outcome and the cash in the game.
 */
#include "base/text.h"
#include "simulation/founder/tax.h"
#include "ui/run/tax_screen.h"

#include "scene.h"

#include <algorithm>

namespace quorvane {
namespace {

class TaxPageTest : public PageTest {
  protected:
    // Profit is worked back from the corporate part at 21%: corp 1e6 gives about 4.76 million. The
    // bill has to be in place before the page is shown.
    TaxScreen* assess(double corp, double personal = 0) {
        game.tax_due = TaxBill{.corp = corp, .personal = personal, .profit = corp / 0.21, .year = 2027, .month = 4};
        return show<TaxScreen>();
    }
};

TEST_F(TaxPageTest, each_answer_says_what_it_costs_now_and_later) {
    assess(1e6);
    EXPECT_TRUE(says("The 2027 assessment"));
    EXPECT_TRUE(says("Every cent of it, on time."));
    EXPECT_TRUE(says("A year of trading, assessed."));
    EXPECT_TRUE(says("Personal tax"));
    EXPECT_FALSE(says("WHAT IS ALREADY OUT THERE"));
    EXPECT_TRUE(says("$420,000"));
    EXPECT_TRUE(says("$580,000"));
    EXPECT_TRUE(says("-$928,000"));

    game.tax_heat = 0.05;
    assess(1e6);
    EXPECT_TRUE(says("WHAT IS ALREADY OUT THERE"));
    EXPECT_TRUE(says("Barely"));
    EXPECT_FALSE(says("-$0"));
}

TEST_F(TaxPageTest, the_parts_of_an_assessment_add_up_to_it) {
    for (int month = 0; month < 3; ++month) game.player().history.emplace_back().net = 20e6;
    game._taxable_personal = 3e6;
    _book_gain(game, 5e6, 1e6, "a coin");
    game.month = 4;
    game.months_elapsed = 3;
    _tick_tax(game);
    show<TaxScreen>();
    EXPECT_TRUE(says("Three months of trading, assessed."));
    double parts = 0, assessed = 0;
    const auto labels = all_of<Label>(*shell.content);
    // An amount is the label right after its name, so the loop stops one short of the end. Adding
    // to i, instead of subtracting from size(), keeps an empty list from wrapping round to a huge
    // count.
    for (size_t i = 0; i + 1 < labels.size(); ++i) {
        std::string digits = labels[i + 1]->text();
        // Keeping just the digits turns "$12,600,000" into 12600000. Whole dollars add up exactly
        // in a double, so the sums can be compared for equality.
        std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
        if (labels[i]->text().ends_with('%')) parts += to_whole(digits, 0);
        if (labels[i]->text() == "Assessed") assessed = to_whole(digits, 0);
    }
    EXPECT_GT(assessed, 15e6);
    EXPECT_EQ(parts, assessed) << "A new tax needs a row of its own in TaxScreen::show_assessment.";
}

TEST_F(TaxPageTest, the_receipt_shows_what_was_really_taken) {
    game.personal_cash = 100'000;
    TaxScreen* page = assess(1e6, 500'000);
    EXPECT_TRUE(says("$1,100,000")) << "and what is to be taken, before the answer";
    EXPECT_FALSE(says("Every cent of it, on time."));
    press("Pay it in full");
    EXPECT_FALSE(game.tax_due);
    ASSERT_TRUE(page->outcome);
    // The founder owes 500,000 and has 100,000, so 1,000,000 + 100,000 is paid and 400,000 stays
    // missing.
    EXPECT_DOUBLE_EQ(page->outcome->answer.pays, 1.1e6);
    EXPECT_DOUBLE_EQ(page->outcome->answer.missing, 400'000);
    EXPECT_TRUE(says("-$1,100,000"));
    EXPECT_FALSE(says("Nobody will ever ask about this year."));
    EXPECT_FALSE(says("Stayed in them")) << "there was nothing to keep";
    EXPECT_TRUE(says("Carried on the whole file"));
}

TEST_F(TaxPageTest, an_answer_that_overdraws_the_company_says_by_how_much) {
    game.player().cash = 500'000;
    assess(1e6, 300'000);
    EXPECT_TRUE(says("$500,000")) << "in full";
    EXPECT_TRUE(says("$220,000"));
    const auto labels = all_of<Label>(*shell.content);
    EXPECT_EQ(std::ranges::count(labels, "Company overdrawn by", &Label::text), 2) << "the islands leave it some";
    press("Claim every allowance");
    // 500,000 of cash less 720,000, which is 72% of the corporate part.
    EXPECT_DOUBLE_EQ(game.cash(), -220'000);
}

TEST_F(TaxPageTest, a_bill_that_the_month_has_settled_cannot_be_answered_again) {
    TaxScreen* page = assess(1e6);
    // Settles the bill without a redraw, so the button pressed next still belongs to the old page.
    settle_tax(game, 0, true);
    const double cash = game.cash();
    press("Route it through the islands");
    EXPECT_EQ(game.cash(), cash);
    EXPECT_FALSE(page->outcome);
    EXPECT_TRUE(says("Nothing due"));
}

TEST_F(TaxPageTest, what_comes_of_an_answer_is_read_from_its_top) {
    for (const bool settled : {false, true}) {
        TaxScreen* page = assess(1e6, 500'000);
        // Starts from the bottom, since an offset of 0 afterwards would otherwise prove nothing.
        page->scroller->set_offset(page->scroller->farthest());
        frames();
        ASSERT_GT(page->scroller->offset(), 0) << "the last answer stands below a phone's edge";
        if (settled) settle_tax(game, 0, true);
        press("Route it through the islands");
        EXPECT_EQ(page->scroller->offset(), 0) << settled;
    }
}

} // namespace
} // namespace quorvane
