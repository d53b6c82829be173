/*
 * Builds the company tab from nothing at each refresh: a banner, the ways to grow, the section
 * chips and then the chosen section. The refresh runs between begin_rebuild and end_rebuild, and
 * begin_head, begin_main and begin_beside say where the next cards go, so the order of calls is
 * also the layout. What the player has chosen, such as the section, the months of the statement or
 * the size of a loan, is kept in the tab itself and so outlives the widgets, which do not last
 * beyond a rebuild. Buttons either write such a choice or push another screen. The side column is
 * filled separately, by build_side.
 */
#include "ui/company/ops_tab.h"

#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/inventions.h"
#include "simulation/business/merits.h"
#include "simulation/business/works.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rebrand.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "ui/company/finance_cards.h"
#include "ui/company/lab_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sparkline.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

namespace quorvane {

using namespace Ui;

Page* make_ops_tab(Shell& shell) { return make<OpsTab>(shell); }

namespace {

// The key is what the tab stores and compares, the label is what the player reads. The growth page
// uses the same pair for its two choices.
struct Section {
    std::string_view key;
    std::string_view label;
};
// The keys must match the strings tested in refresh(), since an unmatched one falls through to the
// dashboard. WITHOUT_SITES picks from this list by position (0, 3 and 4 for overview, rivals and
// money), so a section inserted or moved here changes that shorter list as well.
constexpr std::array SECTIONS = {Section{"overview", "Overview"}, Section{"biz", "Businesses"},
                                 Section{"brands", "Brands"},     Section{"rivals", "Rivals"},
                                 Section{"money", "Money"},       Section{"growth", "Growth"}};

// Of a run that builds nothing
constexpr std::array WITHOUT_SITES = {SECTIONS[0], SECTIONS[3], SECTIONS[4]};

int cities_of(const Game& game) {
    // A set, so several businesses in one city count once: three units on plots in two cities give
    // 2, and no units give 0.
    std::set<int> cities;
    for (const Unit& unit : game.player().units) cities.insert(city_of_plot(game, unit.plot));
    return static_cast<int>(cities.size());
}

} // namespace

void OpsTab::refresh() {
    // The offset is carried over the whole rebuild and handed back at the end, so a return
    // anywhere between the two calls would leave the rebuild unfinished.
    const int offset = begin_rebuild();
    game.rules.no_building() ? begin_main() : begin_head(); // without ways to grow the head would leave a hole
    // This test and the one after begin_main are opposites, so exactly one of the two calls runs,
    // whatever the layout.
    if (!two_columns()) add_crisis_banner();
    add_banner();
    begin_beside();
    if (!game.rules.no_building()) add_ways_to_grow();
    add_sections();
    begin_main();
    if (two_columns()) add_crisis_banner(); // in the head it would leave a hole beside it, below the tabs
    // The order of the tests matters. Brands, rivals, money and growth open even for a company
    // without a business, while the overview and the businesses give way to the first steps until
    // there is one. A run that builds nothing skips those steps, so its dashboard has to cope with
    // an empty list of units.
    if (section == "brands") {
        _add_brands();
    } else if (section == "rivals") {
        _add_rivals();
    } else if (section == "money") {
        add_money();
    } else if (section == "growth") {
        add_growth();
    } else if (game.player().units.empty() && !game.rules.no_building()) {
        add_first_steps();
    } else if (section == "biz") {
        add_businesses();
    } else {
        _add_dashboard();
    }
    end_rebuild(offset);
}

void OpsTab::add_banner() {
    PictureView* art = IconView::cover("branding", "company_banner", wide_columns() ? 176 : BANNER_H);
    // Without the picture there is no banner at all, and the company's name and its count of
    // businesses go with it.
    if (!art) return;
    Column* card = add_card();
    art->set_focus(0.9); // with the feet
    if (wide_columns()) {
        Row* row = card->add(hbox(16));
        row->add(art)->wide();
        // From here card means the column beside the picture, so the lines below serve both
        // layouts: next to the art when wide, under it when narrow.
        card = row->add(vbox(4))->pack(Pack::Centre);
    } else {
        card->add(art);
    }
    card->add(wrap_title(game.company_name()));
    const int cities = cities_of(game);
    const std::string businesses = counted(std::ssize(game.player().units), "business", "es");
    card->add(
        wrap_label(fill(cities == 1 ? "%s across %d city" : "%s across %d cities", businesses, cities), FONT_S, MUTED));
}

void OpsTab::add_ways_to_grow() {
    Button* build = primary_button("+  Build New Business", [this] { shell.push_screen(make_map_screen(shell)); });
    Button* develop =
        nav_button("+  Develop a New Product Brand", [this] { shell.push_screen(make_invent_screen(shell)); });
    if (wide_columns()) {
        Row* ways = body->add(hbox(8));
        ways->add(build)->wide(3);
        ways->add(develop)->wide(4);
    } else {
        body->add(build);
        body->add(develop);
    }
    // A company that has invented nothing gets the buttons alone, without a line saying zero.
    if (game.inventions.empty()) return;
    const auto ready =
        std::ranges::count_if(game.inventions, [this](const Invention& own) { return invention_ready(game, own); });
    // Both numbers are signed, so the subtraction can't wrap. Five inventions with three ready
    // read as "3 of your own on the market, 2 still in development." With none waiting the second
    // half falls away.
    const auto waiting = std::ssize(game.inventions) - ready;
    const std::string rest = waiting > 0 ? fill(", %d still in development", waiting) : "";
    body->add(wrap_label(fill("%d of your own on the market%s.", ready, rest), FONT_XS, FAINT));
}

void OpsTab::add_sections() {
    Control* choices = body->add(chips(3));
    // The two lists differ in length and therefore in type, so one expression can't choose between
    // them and the whole call is written twice.
    game.rules.no_building() ? add_choices(choices, WITHOUT_SITES, section) : add_choices(choices, SECTIONS, section);
}

void OpsTab::add_first_steps() {
    Column* card = add_card();
    card->add(title("No businesses yet"));
    card->add(
        wrap_label("Tap Build to pick an empty plot on the city map. A classic opening: one Retail Store downtown "
                   "selling goods you buy on the open market, then a Factory to make those goods yourself and "
                   "keep the manufacturing margin."));
}

void OpsTab::add_money() {
    // The callback only stores the number of months in the tab, from where the next rebuild passes
    // it in again. The loan amount below goes the same way round.
    build_income_statement(*this, stmt_period, [this](int months) { stmt_period = months; });
    begin_beside();
    tell_and_press([this] { build_company_balance(*this); },
                   [this] { build_bank(*this, loan_amount, [this](double amount) { loan_amount = amount; }); });
}

void OpsTab::add_growth() {
    add_choices(body->add(grid(2)), std::array{Section{"ads", "Advertising"}, Section{"rnd", "R&D labs"}}, growth_tab);
    // Any value other than "rnd" shows the advertising, so a wrong key still gives a page.
    if (growth_tab == "rnd")
        build_research(*this);
    else
        build_ads(*this);
}

// --- The dashboard ---

void OpsTab::_add_dashboard() {
    add_identity();
    add_revenue();
    add_profit();
    begin_beside();
    add_snapshot();
    add_top_businesses();
}

void OpsTab::add_identity() {
    Column* card = add_card();
    Row* row = card->add(hbox(16));
    // A missing logo leaves the name standing alone in the row.
    if (PictureView* logo = IconView::art_node("logos", game.company_logo, 96)) row->add(logo);
    Column* name = row->add(vbox(4))->pack(Pack::Centre);
    name->add(heading("Trading as"));
    name->add(wrap_title(game.company_name()));
    // A company that may not be renamed for another reason has nothing to wait for.
    if (const int wait = rebrand_wait(game); wait > 0)
        card->add(wrap_label(fill("Rebranded recently. Again in %s.", counted(wait, "month")), FONT_XS, FAINT));
    else if (rebrand_ready(game))
        card->add(nav_button(fill("Rebrand  ·  %s", fmt_money_short(rebrand_cost(game))),
                             [this] { shell.push_screen(make_rebrand_screen(shell)); }));
}

void OpsTab::add_revenue() {
    const std::vector<MonthBook>& history = game.player().history;
    const double revenue = takings(last_month(game));
    // The last book but one: with three months in the history this is index 1. With fewer than two
    // it stays 0, which also keeps the size from being subtracted below zero.
    const double before = history.size() > 1 ? takings(history[history.size() - 2]) : 0;

    Column* card = add_card();
    card->add(heading("Total revenue (mo)"));
    Row* row = card->add(hbox());
    row->add(title(fmt_money_short(revenue), FONT_XL, LINK));
    // A percentage needs something to be measured against, so a month after one without takings
    // shows no change.
    if (before > 0) row->add(change_pill("%s%.1f%%", revenue, before));
    // One month makes a point and not a line, so the chart waits for the second.
    if (history.size() < 2) return;
    std::vector<double> series;
    for (const MonthBook& month : recent_months(game, 12)) series.push_back(takings(month));
    card->add<Sparkline>()->setup(series)->set_min_height(130);
}

void OpsTab::add_profit() {
    const MonthBook& month = last_month(game);
    Column* card = add_card();
    Row* row = card->add(hbox());
    row->add(big_stat("Total profit (mo)", fmt_money_short(month.net), money_color(month.net)));
    // The margin divides by the takings. A month that sold nothing shows its profit, or its loss,
    // alone.
    if (takings(month) <= 0) return;
    Column* margin = row->add<Column>(2);
    margin->add(heading("Margin"))->set_align(TextAlign::Right);
    // The net is divided by the takings, so 30 on takings of 120 is 25.0%. A loss gives a negative
    // margin, in the same colour as the loss itself.
    margin
        ->add(label(fill("%.1f%%", month.net / takings(month) * 100), FONT_L, money_color(month.net), TextAlign::Right))
        ->set_min_height(LINE_HEIGHT * FONT_XL); // level with the profit
}

void OpsTab::add_snapshot() {
    add_heading("Company snapshot");
    Grid* tiles = body->add(grid(2));
    const auto tile = [tiles](std::string_view glyph, std::string_view caption, std::string value, Colour colour) {
        // Qualified because the variable being declared has the same name and already hides the
        // function in its own initialiser.
        Column* card = Ui::card();
        // The grid gets the card's root, while the contents go into the card itself. Adding the
        // card directly would leave its root out of the page.
        tiles->add(card_root(card));
        Row* row = card->add(hbox(12));
        row->add(IconView::glyph(glyph, 44));
        Column* column = row->add(vbox(2));
        column->add(heading(caption));
        column->add(title(std::move(value), FONT_M, colour));
    };
    tile("ops", "Businesses", fill("%d active", game.player().units.size()), TEXT);
    tile("ops", "Employees", fmt_int(headcount(game)), LINK);
    tile("stocks", "Share price", fmt_price(game.share_price()), LINK);
    const double worth = net_worth(game);
    tile("money", "Company value", fmt_money_short(worth), cash_color(worth));
}

void OpsTab::add_top_businesses() {
    constexpr size_t PLACES = 3;
    constexpr double NOTABLE = 1000; // the least average to compare a month with
    // Taken over the period chosen in the tab, so the ranking can change with that choice.
    std::vector<Result> best = results();
    if (best.empty()) return;
    // Highest net first. Businesses that earned the same keep the order in which results() gave
    // them.
    std::ranges::stable_sort(best, std::greater{}, [](const Result& result) { return result.book.net; });
    // The smaller of the two numbers, since resize would otherwise pad a company of two businesses
    // with an empty third result, whose unit is then dereferenced below.
    best.resize(std::min(best.size(), PLACES));

    add_heading("Top performing businesses");
    Column* card = add_card();
    for (const auto& [unit, book] : best) {
        // A line before each business but the first, told apart by its unit. This works because
        // the list holds a unit once.
        if (unit != best.front().unit) card->add(separator());
        Row* row = card->add(hbox(12));
        if (PictureView* art = IconView::art_node("buildings", unit->type, 84)) row->add(art);
        Column* who = row->add(vbox(4))->pack(Pack::Centre);
        who->add(wrap_title(unit->name, FONT_S));
        Row* standing = who->add(hbox(8));
        standing->add(stars(unit_stars(*unit), FONT_XS));
        const double average = average_month(*unit).net;
        // A small average makes any month look wild: 5,000 against an average of 50 is a rise of
        // 9,900%. So the change shows only for averages beyond 1,000 either way, and only once the
        // log holds more than one month. It compares a single month with the average, whatever
        // period the amounts beside it cover.
        if (unit->log.size() > 1 && std::abs(average) > NOTABLE)
            standing->add(change_pill("%s%.0f%%", unit_window(*unit, 1).net, average));
        add_amounts(row, book);
        add_door(row, *unit, "›");
    }
}

// --- Beside the page ---

bool OpsTab::build_side(Column* side) {
    // Tested before anything is added, so a false answer leaves the column as it was handed over.
    if (!game.configured || game.companies.empty()) return false;
    // Fetched once, so the rows and the total at the bottom come from the same figures.
    const MonthlyOut out = monthly_out(game);
    Column* cost = add_side_card(side, "Running cost");
    cost->add(stat_row("Bills", fmt_money_short(out.bills), BAD));
    // Smaller and muted because it breaks down the bills above and is not one more item to add to
    // them.
    cost->add(stat_row("of which upkeep", fmt_money_short(monthly_upkeep(game)), MUTED, FONT_XS));
    // From here to the repayment, a cost of zero gets no row. A company with only bills and wages
    // sees the bills, their upkeep, the wages and the total.
    if (out.salaries > 0) cost->add(stat_row("Salaries", fmt_money_short(out.salaries), BAD));
    if (out.research > 0) cost->add(stat_row("Research", fmt_money_short(out.research), BAD));
    if (out.training > 0) cost->add(stat_row("Training", fmt_money_short(out.training), BAD));
    if (out.wages > 0) cost->add(stat_row("Wages", fmt_money_short(out.wages), BAD));
    if (out.repayment > 0) cost->add(stat_row("Repayment", fmt_money_short(out.repayment), BAD));
    cost->add(stat_row("Monthly out", fmt_money_short(out.total()), BAD));

    Column* group = add_side_card(side, "The group");
    group->add(stat_row("Companies", std::to_string(game.companies.size())));
    group->add(stat_row("Worth", fmt_money_short(net_worth(game))));
    // The stake is a fraction of one, so 0.62 reads as 62%.
    group->add(stat_row("Your stake", fill("%.0f%%", ownership(game) * 100), ACCENT));
    add_balance(group, "Till");

    add_month_card(side);
    add_place_card(side, "Till");
    return true;
}

} // namespace quorvane
