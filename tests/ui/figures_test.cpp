// The same thing has the same value on every page that shows it.
#include "scene.h"

#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/run/month.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"

#include <cmath>
#include <map>

namespace quorvane {
namespace {

// The value is in dollars with its unit worked in. Two amounts count as the same when they differ
// by no more than their exact_to together.
struct Amount {
    double value = 0;
    double exact_to = 0; // pages round large amounts
};

// An amount as pages write them; nothing for any other text.
std::optional<Amount> amount_of(std::string_view text) {
    const size_t dollar = text.find('$');
    // At most two characters may stand before the dollar, enough for a sign, so a sentence that
    // mentions a price later on is no amount. The sign is not read: a loss and a gain of one size
    // give the same value.
    if (dollar == std::string_view::npos || dollar > 2) return {};
    const std::string digits = replaced(text.substr(dollar + 1), ",", "");
    size_t read = 0;
    Amount amount{std::abs(std::stod(digits, &read)), 0};
    const size_t point = digits.find('.');
    // This is the worth of the last digit shown. For "$1.25M" four characters are read and the
    // point is at 1, so it is 0.1 to the power of 2, or 0.01, and the unit makes that 10,000.
    // Without a point, find returns npos, which is never below read, and the result is 1.
    amount.exact_to = point < read ? std::pow(0.1, read - point - 1) : 1;
    const std::string_view unit = trimmed(std::string_view(digits).substr(read));
    constexpr std::pair<std::string_view, double> UNITS[] = {{"K", 1e3},        {"M", 1e6},       {"B", 1e9},
                                                             {"thousand", 1e3}, {"million", 1e6}, {"billion", 1e9}};
    // Only the start has to match, so more words may follow the unit. Case tells "M" from
    // "million".
    for (const auto& [name, factor] : UNITS)
        if (unit.starts_with(name)) {
            amount.value *= factor;
            amount.exact_to *= factor;
            break;
        }
    return amount;
}

class FiguresTest : public PageTest {
  protected:
    // The texts of each page in the order of its controls, which is what lets a caption be paired
    // with the amount after it.
    std::map<std::string, std::vector<std::string>> pages;

    // Takes the first plot that allows the business. The search has no end of its own, so there
    // must be such a plot.
    int open_business(std::string_view type, std::string_view line) {
        int plot = 0;
        while (!can_build(game, type, plot)) ++plot;
        // Noted while the plot is still free, and under the type's name, so a second business of
        // that type replaces the page kept from the first.
        note("build " + std::string(type), make_build_screen(shell, plot));
        const int id = build(game, type, plot);
        if (!line.empty()) assign_slot(game, id, 0, line);
        return id;
    }

    // What a page and the panel beside it say, one text after the other.
    void note(const std::string& name, Page* page, std::string_view section = {}) {
        shell.push_screen(page);
        if (!section.empty()) page->show_section(section);
        frames();
        // The side panel is added to the page itself, so its texts are found together with the
        // page's and come after them. The page goes away with the pop below, and only the copied
        // strings stay.
        Column* side = page->add<Column>(0);
        page->build_side(side);
        std::vector<std::string>& texts = pages[name];
        texts.clear();
        // Empty texts are left out, or one between a caption and its amount would part the two.
        for (const Control* control : all_controls(*page))
            if (const std::string text = read(*control).text; !text.empty()) texts.push_back(text);
        shell.pop_screen();
        frames();
    }

    // Each amount that follows a caption on a page.
    std::vector<Amount> amounts(const std::string& page, std::string_view caption) const {
        std::vector<Amount> found;
        const std::vector<std::string>& texts = pages.at(page);
        // A caption matches alone or with two spaces and more text after it. A match whose next
        // text is no amount is passed over. A page that was never noted makes at() throw.
        for (size_t i = 0; i + 1 < texts.size(); ++i)
            if (texts[i] == caption || texts[i].starts_with(std::string(caption) + "  "))
                if (const auto amount = amount_of(texts[i + 1])) found.push_back(*amount);
        return found;
    }

    void expect_one_value_everywhere(int farms);
};

// A run that sells raw goods, and runs this many more farms.
void FiguresTest::expect_one_value_everywhere(int farms) {
    // A plain page at the bottom, so that every pop in note leaves one on the stack.
    shell.push_screen(make<Page>(shell));
    game.player().cash = 40e6;
    const int shop = open_business("shop", "bread");
    const int farm = open_business("smallholding", "wheat");
    const int cafe = open_business("cafe", "");
    const int works = open_business("warehouse", "");
    const int office = open_business("hq", "coo");
    take_loan(game, 5e6);
    game.personal_cash = 3'456'789;
    toggle_auto_sell(game, "wheat");
    if (farms > 0) {
        // Hundreds of farms need more money and more plots than the first cities offer.
        game.player().cash += 1e10;
        for (City& city : game.cities) city.open = true;
    }
    for (int plot = 0; farms > 0; ++plot) {
        // Ends the test when the plots run out before the farms are all built. Plots that cannot
        // take a farm are skipped without being counted.
        ASSERT_LT(plot, std::ssize(game.plots));
        if (!can_build(game, "smallholding", plot)) continue;
        assign_slot(game, build(game, "smallholding", plot), 0, "wheat");
        --farms;
    }
    game.player().brand.assign(game.player().brand.size(), 100); // full, so no advert is charged
    game.player().ad_budget[static_cast<size_t>(game.products.find("bread"))] = 1e6;
    // Profit and takings are those of a closed month. All pages compared below are noted after
    // these months, with none passing in between.
    for (int month = 0; month < 4; ++month) advance_month(game);

    note("home", make_city_tab(shell));
    note("company", make_ops_tab(shell));
    note("rivals", make_ops_tab(shell), "rivals");
    std::vector<std::string>& firms = pages["rivals"]; // the player's own among them
    // Cuts the list down to the nine texts from "YOU" on, so that no rival's profit is taken for
    // the player's. If "YOU" is missing, nothing is left and the check for found amounts fails.
    firms.erase(firms.begin(), std::ranges::find(firms, "YOU"));
    firms.resize(std::min<size_t>(firms.size(), 9));
    note("finance", make_finance_tab(shell));
    note("markets", make_market_tab(shell));
    note("founder", make_founder_tab(shell));
    note("equity", make_stocks_tab(shell, "company"));
    note("purse", make_stocks_tab(shell, "you"));
    note("shop", make_unit_screen(shell, shop));
    note("farm", make_unit_screen(shell, farm));
    note("cafe", make_unit_screen(shell, cafe));
    note("works", make_unit_screen(shell, works));
    note("office", make_unit_screen(shell, office));
    // Built with the executive who cuts the upkeep in place
    const int second = open_business("shop", "");
    note("second shop", make_unit_screen(shell, second));
    // Opening the second shop has noted this page anew, so its upkeep and that of the shop itself
    // come from the same state of the company.
    std::vector<std::string>& offers = pages["build shop"]; // from the shop on
    offers.erase(offers.begin(), std::ranges::find(offers, "Corner Shop"));
    offers.resize(std::min<size_t>(offers.size(), 12));

    struct Thing {
        const char* name;
        std::vector<std::pair<const char*, const char*>> shown; // page, caption
    };
    // Each entry is one quantity with the places that show it. The caption with "100.0%" holds
    // only while the founder owns the whole company.
    const Thing things[] = {
        {"the founder's fortune",
         {{"home", "Net worth"},
          {"finance", "YOUR NET WORTH"},
          {"markets", "Net worth"},
          {"founder", "Net worth"},
          {"founder", "Your worth"},
          {"equity", "PERSONALLY WORTH"},
          {"purse", "NET WORTH"}}},
        {"the founder's money",
         {{"finance", "Cash in your bank"}, {"founder", "Cash"}, {"purse", "IN YOUR BANK"}, {"markets", "Cash"}}},
        {"the company's worth",
         {{"home", "Company worth"},
          {"company", "COMPANY VALUE"},
          {"company", "Worth"},
          {"finance", "Company net worth"},
          {"equity", "Company value"}}},
        {"the founder's stake", {{"equity", "Your stake"}, {"finance", "Your 100.0% of the company"}}},
        {"the company's upkeep",
         {{"home", "of which upkeep"},
          {"company", "of which upkeep"},
          {"markets", "of which upkeep"},
          {"founder", "of which upkeep"}}},
        {"the bills", {{"home", "Bills"}, {"company", "Bills"}, {"markets", "Bills"}}},
        {"all that goes out in a month", {{"company", "Monthly out"}, {"markets", "Monthly out"}}},
        {"last month's profit",
         {{"home", "PROFIT"}, {"company", "TOTAL PROFIT (MO)"}, {"finance", "NET PROFIT"}, {"rivals", "Profit"}}},
        {"last month's takings",
         {{"home", "REV (MO)"}, {"company", "TOTAL REVENUE (MO)"}, {"rivals", "Revenue this month"}}},
        {"the company's money", {{"home", "CASH"}, {"finance", "Cash"}}},
        {"a shop's upkeep", {{"build shop", "Monthly upkeep"}, {"second shop", "UPKEEP (MO)"}}},
    };
    for (const Thing& thing : things) {
        std::optional<Amount> first;
        for (const auto& [page, caption] : thing.shown) {
            const std::vector<Amount> found = amounts(page, caption);
            // A caption that is gone or renamed must fail here, or its page would silently drop
            // out of the comparison.
            EXPECT_FALSE(found.empty()) << "The page \"" << page << "\" no longer says \"" << caption << "\".";
            for (const Amount& amount : found) {
                if (!first) first = amount;
                // The first amount found is the measure for all others. "$1.25M" and "$1,254,321"
                // differ by 4,321 and pass, as 10,000 + 1 is allowed.
                EXPECT_NEAR(amount.value, first->value, amount.exact_to + first->exact_to)
                    << thing.name << " on the page \"" << page << "\" under \"" << caption << "\"";
            }
        }
    }

    // What a panel sums up are its rows.
    double rows = 0;
    double exact_to = 0;
    // A row that shows no amount is left out, and of several amounts under one caption only the
    // first counts. Each row adds its own rounding to what the sum may be off by.
    for (const char* row : {"Bills", "Salaries", "Research", "Training", "Wages", "Repayment"})
        if (const std::vector<Amount> found = amounts("company", row); !found.empty()) {
            rows += found.front().value;
            exact_to += found.front().exact_to;
        }
    const Amount sum = amounts("company", "Monthly out").at(0);
    EXPECT_NEAR(sum.value, rows, exact_to + sum.exact_to);
}

TEST_F(FiguresTest, no_two_pages_give_different_values_for_the_same_thing) { expect_one_value_everywhere(0); }
// The larger company has larger sums, which pages may shorten, so the rounding in exact_to matters
// more here.
TEST_F(FiguresTest, nor_do_they_in_a_company_of_hundreds_of_businesses) { expect_one_value_everywhere(300); }

} // namespace
} // namespace quorvane
