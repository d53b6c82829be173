/*
 * Shows the finance page over a company and a founder whose state is set by hand or played for a
 * few months, then compares the page's rows with the simulation's own figures. The fixture finds a
 * figure by the text to its left, so the wording of a row is part of what is tested. Buttons are
 * pressed by their text as well, and what they did is read from the game. Where a test changes the
 * game behind an open page, it refreshes the page before it reads again. Two cards also stand on a
 * page of their own, where the number of rebuilds can be counted.
 */
#include "ui/company/finance_tab.h"

#include "scene.h"
#include "scene/text.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/run/month.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "ui/company/city_tab.h"
#include "ui/company/finance_cards.h"
#include "ui/kit/pages.h"
#include "ui/kit/wealth_cards.h"

#include <map>

namespace quorvane {
namespace {

// A page of a single card, that may rebuild itself with each choice as the company's page does.
class CardPage : public Screen {
  public:
    // With `rebuilds` false the cards must update themselves after a choice; with true the whole
    // page is built anew from the chosen values.
    CardPage(Shell& shell, bool rebuilds) : Screen(shell), rebuilds_(rebuilds) {}
    // Hands both cards the values kept on the page, so a rebuild starts from the last choice and
    // not from the defaults. The offset from `begin_rebuild` must go back into `end_rebuild` once
    // the cards stand.
    void refresh() override {
        ++built;
        const int offset = begin_rebuild();
        build_income_statement(*this, months, [this](int chosen) {
            months = chosen;
            if (rebuilds_) refresh();
        });
        build_bank(*this, amount, [this](double chosen) {
            amount = chosen;
            if (rebuilds_) refresh();
        });
        end_rebuild(offset);
    }

    // The same coding as `statement` takes: a count of months, with 0 for all time.
    int months = 1;
    double amount = 1e6;
    // Counts the builds, the first one included.
    int built = 0;

  private:
    bool rebuilds_;
};

class FinanceTest : public PageTest {
  protected:
    // What stands to the right of a text, by its place in the page's order.
    std::string value(std::string_view name, int nth = 0) {
        for (Row* row : all_of<Row>(*shell.content)) {
            const std::vector<Label*> labels = all_of<Label>(*row);
            // `nth` goes down only when the name matches, since the tests before it cut the
            // condition short. With `nth` 1 the first match lowers it to 0 and the second one is
            // returned.
            if (labels.size() == 2 && labels[0]->text() == name && nth-- == 0) return labels[1]->text();
        }
        // A missing row yields a text no figure can equal, so the comparison fails with a message
        // that can be read, and a caller needs no check of its own.
        return "no such row";
    }
    // Looks at the first row of each name. The map keeps one entry for a name, so a name that
    // stands twice on the page needs `value` with an `nth`.
    void expect_rows(const std::map<std::string, std::string>& rows) {
        for (const auto& [name, text] : rows) EXPECT_EQ(value(name), text) << name;
    }
    // Gives the company one business that sells something: it tries plots from 0 upwards until one
    // accepts a store, then puts bread into the first slot. Without a product the shop would have
    // no sales to put in the books.
    void open_shop() {
        int plot = 0;
        while (!can_build(game, "store", plot)) ++plot;
        const int id = build(game, "store", plot);
        assign_slot(game, id, 0, "bread");
    }
};

TEST_F(FinanceTest, the_income_statement_tells_what_the_books_say) {
    open_shop();
    take_loan(game, 2e6);
    // Five months are more than a quarter and less than a year, so the month, the quarter and all
    // time cover different spans.
    for (int month = 0; month < 5; ++month) advance_month(game);
    show<FinanceTab>();
    // The map goes through its keys in alphabetical order, so the chips are pressed as All time,
    // Month, Quarter, whatever the order written here.
    for (const auto& [chip, months] : std::map<std::string, int>{{"Quarter", 3}, {"All time", 0}, {"Month", 1}}) {
        press(chip);
        const Statement sum = statement(game, months);
        // Without sales and interest the rows below could agree by all being zero.
        ASSERT_GT(sum.revenue, 0);
        ASSERT_GT(sum.interest, 0);
        // Costs are stored as positive sums and shown with a minus, while the principal repaid is
        // a memo and carries none. The debt is a sum over the months: charged on 2,000,000 and
        // then 1,900,000, it would read as an average of 1,950,000.
        expect_rows(
            {{"Period", months == 3   ? "3 months"
                        : months == 1 ? "1 month"
                                      : "5 months"},
             {"Revenue from customers", fmt_money(sum.revenue)},
             {"Cost of goods sold", "-" + fmt_money(sum.cogs)},
             {"Gross profit", fmt_money(sum.revenue - sum.cogs)},
             {"Business upkeep", "-" + fmt_money(sum.upkeep)},
             {"Interest", "-" + fmt_money(sum.interest)},
             {months == 1 ? "  on debt of" : "  on an average debt of", fmt_money(*sum.debt_charged / sum.months)},
             {"Depreciation", "-" + fmt_money(sum.depreciation)},
             {"NET PROFIT", fmt_money(sum.net)},
             {"Memo: loan principal repaid", fmt_money(sum.principal)}});
        const Unit& shop = game.player().units[0];
        // The table of businesses has its own span: the last month for Month, but twelve months
        // for both other chips, not the three of the quarter.
        EXPECT_TRUE(says(fmt_money(unit_window(shop, months == 1 ? 1 : 12).net)));
        EXPECT_TRUE(says(months == 1 ? "performers, last month" : "performers, rolling year"));
    }
}

TEST_F(FinanceTest, tax_and_what_comes_from_holdings_show_only_where_there_is_some) {
    // The books are written by hand, so their `net` need not follow from their other fields; the
    // page has to add up what is stored.
    game.player().history = {MonthBook{.revenue = 100, .net = 80}};
    show<FinanceTab>();
    EXPECT_FALSE(says("Corporation tax"));
    EXPECT_FALSE(says("Dividends from holdings"));
    EXPECT_FALSE(says("Monthly net profit")) << "one month is no line";
    EXPECT_FALSE(says("of which events and claims"));
    game.player().history.push_back({.upkeep = 900, .claims = 700, .training = 60});
    game.player().history.push_back({.trading = -7, .investments = 5, .tax = 30, .bond_loss = 4, .net = 80});
    press("Quarter");
    // Three books fall into the quarter. The profit after tax is the net of 80 and 80 less 30 of
    // tax, which is 130. A negative `trading` keeps its own sign, while `bond_loss` and `tax` are
    // positive in the books and get their minus on the page.
    expect_rows({{"Period", "3 months"},
                 {"Business upkeep", "-$900"},
                 {"  of which events and claims", "$700"},
                 {"  of which training", "$60"},
                 {"Surplus sold on the market", "-$7"},
                 {"Dividends from holdings", "$5"},
                 {"Losses on bonds", "-$4"},
                 {"Corporation tax", "-$30"},
                 {"Profit after tax", "$130"}});
    EXPECT_TRUE(says("Monthly net profit"));
}

TEST_F(FinanceTest, a_long_table_of_businesses_keeps_both_ends) {
    // Fills the company with `count` stores and returns the names in the order of the table, with
    // the line for the omitted ones among them. The angle brackets mark the names, so other labels
    // can be left out.
    const auto shown = [this](int count) {
        game.player().units.clear();
        for (int i = 0; i < count; ++i) {
            Unit unit{.id = i + 1, .type = "store", .name = "<" + std::to_string(i) + ">"};
            // Net profit grows with the number in the name, so a table that runs from best to
            // worst counts down.
            unit.fin.net = i * 10;
            game.player().units.push_back(unit);
        }
        std::string lines;
        for (const Label* label : all_of<Label>(*site_table(game, false)))
            if (label->text().starts_with("<") || label->text().starts_with("· ")) lines += label->text();
        return lines;
    };
    EXPECT_EQ(shown(12), "<11><10><9><8><7><6><5><4><3><2><1><0>");
    // Twelve fit in full. Of thirteen, the best five and the worst five stay and 7, 6 and 5 are
    // folded into one line.
    EXPECT_EQ(shown(13), "<12><11><10><9><8>· 3 more in between ·<4><3><2><1><0>");
    game.player().units.clear();
    show<FinanceTab>();
    EXPECT_FALSE(says("PROFIT AND LOSS BY BUSINESS"));
    // With no businesses the choice of a period must still work, although there is no table to
    // build again.
    press("Quarter");
}

TEST_F(FinanceTest, the_sheets_add_up_to_what_company_and_founder_are_worth) {
    open_shop();
    // Set after the shop was built, so its price does not count; the loan and the purchases below
    // then move the cash, and the rows read what is left.
    game.player().cash = 90e6;
    take_loan(game, 3e6);
    buy_bond(game, "Treasury", 5e6);
    found_subsidiary(game, 6e6, "Media", "Little Sister");
    const std::string& rival = game.rivals[0].name;
    buy_rival_shares(game, rival, 100'000);
    // At these prices OLD is worth 0.5 times 100, or $50, and NEW 2 times 1000, or $2,000, which
    // makes the $2,050 of crypto. A rugged coin still counts at its price.
    game.coins = {Coin{.sym = "OLD", .price = 0.5, .held = 100, .rugged = true},
                  Coin{.sym = "NEW", .price = 2, .held = 1000}};
    game.pennies = {PennyStock{.price = 0.5, .held = 9000}};
    // What was paid and what it is worth differ, so the row of possessions shows which of the two
    // it takes: the 3,000,000 of today.
    game.luxuries = {{.id = "yacht", .paid = 2e6, .value = 3e6}};
    show<FinanceTab>();

    const Company& company = game.player();
    expect_rows({{"Cash", fmt_money(company.cash)},
                 {"Inventory (at market)", fmt_money(inventory_value(game))},
                 {"Property & equipment", fmt_money(company.units[0].book)},
                 {"Bonds (at face)", "$5,000,000"},
                 {"Shareholdings", fmt_money(investments_value(game))},
                 {"Little Sister  (100%, yours)", "$6,000,000"},
                 {"Total assets", fmt_money(assets_value(game))},
                 {"Debt", "-$3,000,000"},
                 {"Company net worth", fmt_money(net_worth(game))},
                 {"Share price", fmt_price(company.share_price)}});
    EXPECT_TRUE(says(rival + "  ("));
    // The parts are added once more by hand, so a holding that is left out or counted twice shows
    // up even where page and simulation agree. Debt is no part of it: it comes off later, in the
    // net worth.
    EXPECT_NEAR(assets_value(game),
                company.cash + inventory_value(game) + company.units[0].book + 5e6 + investments_value(game), 1);

    expect_rows({{"Cash in your bank", fmt_money(game.personal_cash)},
                 {"Crypto", "$2,050"},
                 {"NEW", "$2,000"},
                 {"OLD (RUGGED)", "$50"},
                 {"Penny stocks", "$4,500"},
                 {"Possessions", "$3,000,000"},
                 {std::string(luxury_spec("yacht").name), "$3,000,000"},
                 {"Your 100.0% of the company", fmt_money(net_worth(game))},
                 {"YOUR NET WORTH", fmt_money_full(personal_worth(game))}});
}

TEST_F(FinanceTest, figures_leave_room_for_their_names_at_every_width) {
    // Long figures with a minus leave the least room for the names beside them, and owing far more
    // than the five dollars below nothing calls up the longest name.
    game.player().history = {{.net_worth = 1e8}, {.net_worth = -9e8}};
    game.player().cash = -5;
    game.player().debt = 888'888'888;
    game.personal_cash = 888'888'888;
    for (const double width : {720, 1153, 1707, 1860, 2048, 2276}) {
        stage.set_size({width, 1280});
        show<FinanceTab>();
        EXPECT_TRUE(says("What the company owes beyond all it has"));
        for (const Label* name : all_of<Label>(*shell.stack.back())) {
            // Labels in the `Ended` mode are the ones measured; wrapped labels may take another
            // line instead.
            if (name->mode() != Label::Ended) continue;
            const Reading shown = read(*name);
            // The one unit of slack is for rounding in the layout.
            EXPECT_LE(text_width(shown.text, shown.text_size), name->width() + 1)
                << shown.text << " is cut at " << width;
        }
        // Takes the page away before the next width, so that each is laid out on a fresh one.
        shell.pop_screen();
    }
}

TEST_F(FinanceTest, the_bank_lends_steps_and_takes_back) {
    auto* page = show<FinanceTab>();
    const double credit = credit_limit(game);
    const double cash = game.cash();
    // Read before any loan, this is also the largest debt expected further down, when all of it is
    // borrowed at once.
    expect_rows({{"Available credit", fmt_money(credit)}});
    EXPECT_TRUE(button("Repay")->disabled());
    // Kept to show that the rows which appear with a debt do not push the button away from under
    // the finger.
    const double place = button("Borrow")->global_rect().y;
    press("Borrow");
    EXPECT_EQ(game.debt(), 1e6);
    EXPECT_EQ(game.cash(), cash + 1e6);
    page->refresh();
    frames();
    EXPECT_EQ(button("Borrow")->global_rect().y, place) << "what is owed stands below the button";
    // Read after the loan, because the rows tell the rate at the present debt.
    const double rate = effective_interest_rate(game);
    // A month costs a twelfth of the yearly rate and a sixtieth of the debt: for 1,000,000 the
    // principal is $16,667, and the interest comes on top.
    expect_rows({{"Outstanding debt", "$1,000,000"},
                 {"Interest each month", fmt_money(1e6 * rate / 12)},
                 {"Principal each month", fmt_money(1e6 / 60)},
                 {"Total payment", fmt_money(1e6 * rate / 12 + 1e6 / 60)}});
    EXPECT_TRUE(says("Each month repays a sixtieth of what is left."));
    press("Repay");
    EXPECT_EQ(game.debt(), 0);
    EXPECT_EQ(game.cash(), cash);
    press("Borrow");
    page->refresh();
    press("Repay all ($1.00M)");
    EXPECT_EQ(game.debt(), 0);
    page->refresh();
    press("Borrow " + fmt_money_short(credit));
    // The debt was paid off first, so the whole limit is open again and the button names the same
    // sum as at the start.
    EXPECT_NEAR(game.debt(), credit, 1);

    // With a debt but no cash there is nothing to repay with, so the button offers $0, not the
    // debt.
    game.player().cash = 0;
    page->refresh();
    EXPECT_TRUE(button("Repay")->disabled());
    EXPECT_TRUE(button("Repay all ($0)")->disabled());
    // Without cash the company has no credit either, and the loan buttons close in turn.
    game.player().debt = 0;
    page->refresh();
    EXPECT_TRUE(button("Borrow")->disabled());
    EXPECT_TRUE(button("Borrow $0")->disabled());
    EXPECT_TRUE(button("−")->disabled()) << "there is nothing left to choose";
}

TEST_F(FinanceTest, the_loan_that_an_alert_names_takes_one_tap) {
    constexpr double LOAN = 549'000;
    // The credit is just the loan, a little more, and far more. In the first case there is no room
    // above the loan, so the stepping is left out.
    for (const double credit : {LOAN, 720'000.0, 30e6}) {
        // Turns the wanted credit into the cash that gives it. Clearing the debt as well keeps the
        // loan of the last pass from using it up.
        game.player().cash = credit / CREDIT_RATIO;
        game.player().debt = 0;
        // The door is a callable and is opened at once, as a tap on the alert would do.
        CityTab::door_of(shell, {.tab = "bank", .loan = LOAN})();
        frames();
        EXPECT_TRUE(says("$549,000")) << credit;
        if (credit > LOAN) { // a step starts from it
            press("+");
            EXPECT_TRUE(says(fmt_money(LOAN + amount_step(credit)))) << credit;
            // Steps back, so that the loan taken below is again the sum of the alert, which is no
            // round step itself.
            press("−");
        }
        press("Borrow");
        EXPECT_EQ(game.debt(), LOAN) << credit;
    }
}

TEST_F(FinanceTest, a_double_click_borrows_the_sum_on_the_button) {
    const double credit = credit_limit(game);
    stage.set_size({2276, 1280}); // where the bank stands in reach
    show<FinanceTab>();
    frames(60); // the page was read
    // The first click already borrows the full credit. The cash it brings raises the limit, so a
    // second click that got through would push the debt above `credit`.
    double_click(*button("Borrow " + fmt_money_short(credit)));
    EXPECT_NEAR(game.debt(), credit, 1) << "what the loan brings lets the bank lend more";
}

TEST_F(FinanceTest, loans_are_chosen_in_round_steps) {
    // The steps agree with a tenth of the credit, taken to the nearest half million: 300,000
    // becomes 500,000, 1,200,000 becomes 1,000,000 and 1,300,000 becomes 1,500,000.
    for (const auto& [credit, step] : std::map<double, double>{{3e6, 5e5}, {12e6, 1e6}, {13e6, 1.5e6}}) {
        game.player().cash = credit / CREDIT_RATIO;
        auto* page = show<FinanceTab>();
        press("+");
        EXPECT_EQ(page->loan_amount, 1e6 + step) << credit;
        shell.pop_screen();
    }
}

TEST_F(FinanceTest, the_largest_loan_is_the_last_step) {
    // Of a limit of 4,000,000 the company already owes 1,000,000, so 3,000,000 are left. From the
    // first 1,000,000, four steps of half a million end exactly there, and the fifth is refused.
    game.player().cash = 4e6 / CREDIT_RATIO;
    game.player().debt = 1e6;
    auto* page = show<FinanceTab>();
    for (int step = 0; step < 4; ++step) press("+");
    EXPECT_TRUE(button("+")->disabled());
    EXPECT_NEAR(page->loan_amount, 3e6, 1);
    press("Borrow");
    EXPECT_NEAR(game.debt(), 4e6, 1);
}

TEST_F(FinanceTest, choices_on_a_card_survive_a_page_that_rebuilds_itself) {
    game.player().history = {MonthBook{.revenue = 100}, MonthBook{.revenue = 50}};
    for (const bool rebuilds : {false, true}) {
        auto* page = show<CardPage>(rebuilds);
        press("All time");
        EXPECT_EQ(value("Revenue from customers"), "$150");
        // The bank has six: minus, plus, two to borrow and two to repay. The other four belong to
        // the income statement. A rebuild that left the old cards standing would count more.
        EXPECT_EQ(all_of<Button>(*page).size(), 4u + 6) << "neither lost nor doubled";
        press("+");
        press("+");
        // The second step has to start from the first. If the first were forgotten, a step of half
        // a million would stop at 1,500,000.
        EXPECT_GT(page->amount, 1.5e6);
        EXPECT_TRUE(says(fmt_money(page->amount)));
        // One build to show the page, and one more for each of the three choices where the page
        // rebuilds itself.
        EXPECT_EQ(page->built, rebuilds ? 4 : 1);
        press("Borrow");
        EXPECT_EQ(game.debt(), page->amount);
        // Clears the debt for the second pass, which expects the debt to equal its own loan.
        repay_loan(game, game.debt());
    }
}

TEST_F(FinanceTest, tickets_are_sold_once_a_month_to_who_can_pay) {
    // One ticket costs $50,000, so five cost 250,000, just more than this purse holds.
    game.personal_cash = 240'000;
    auto* page = show<FinanceTab>();
    EXPECT_TRUE(button("5 tickets")->disabled());
    EXPECT_TRUE(button("20 tickets")->disabled());
    press("1 ticket");
    ASSERT_TRUE(game.last_lottery);
    page->refresh();
    EXPECT_EQ(value("Last draw"), fmt_money(game.last_lottery->won) + " back on $50,000");
    EXPECT_TRUE(button("The next draw is next month"));
    EXPECT_FALSE(button("1 ticket"));
}

TEST_F(FinanceTest, a_risky_investment_waits_for_its_quarter) {
    auto* page = show<FinanceTab>();
    EXPECT_TRUE(button("Take the meeting"));
    // Two months into a wait of three leave one.
    game.hustle_month = game.months_elapsed - 2;
    page->refresh();
    EXPECT_TRUE(button("Back in 1 month"));
}

} // namespace
} // namespace quorvane
