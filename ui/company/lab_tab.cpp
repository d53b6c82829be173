/*
 * Shows the company's advertising or its research, whichever the tab names. refresh() builds the
 * head and the two chips, then hands the page to build_ads() or build_research(), which take all
 * they need from the page's game and so work on other pages too. Budgets and lab projects are not
 * edited here: the cards open the screens for that. The selected research category is stored with
 * the game's kept choices and not in the tab, so it is shared by the pages that show the section.
 */
#include "ui/company/lab_tab.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
#include "simulation/business/shelves.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <numeric>
#include <tuple>

namespace quorvane {

using namespace Ui;

Page* make_lab_tab(Shell& shell) { return make<LabTab>(shell); }

void LabTab::refresh() {
    const int offset = begin_rebuild();
    add_way_back();
    // Whatever else the tab holds counts as advertising.
    const bool research = tab == "rnd";
    begin_head();
    // Kept in a variable because build_ads() later adds the total spending to this same card.
    Column* head = add_card();
    head->add(title(research ? "Research & Development" : "Advertising"));
    head->add(wrap_label(
        research
            ? "Technology raises the quality of everything you manufacture and unlocks the advanced products. Only "
              "that can pay: point a lab at goods that you can't make yet, sell them, and give it the next."
            : "Brand awareness makes shoppers pick you at the same price. It decays about 3% a month, so a "
              "campaign has to be fed to hold."));
    begin_beside();
    Row* tabs = body->add(hbox(8));
    tabs->add(chip("Advertising", !research, then_refresh([this] { tab = "ads"; })));
    tabs->add(chip("R&D labs", research, then_refresh([this] { tab = "rnd"; })));
    begin_main();
    if (research)
        build_research(*this);
    else
        build_ads(*this, head);
    end_rebuild(offset);
}

// --- Advertising ---

namespace {

// Brand runs from 0 to 100, hence the division for the meter. A campaign whose product is off the
// shelves is marked, since its budget still stands.
void add_campaign(Screen& page, int product, bool shelved) {
    const Company& company = page.game.player();
    const double brand = company.brand[product];
    const double budget = company.ad_budget[product];
    Column* card = page.add_card();
    Row* row = card->add(hbox(14));
    row->add(IconView::product(page.game, product, 92));
    Column* column = row->add(vbox(8))->pack(Pack::Centre);
    Row* head = column->add(hbox(8));
    head->add(wrap_title(std::string(page.game.products[product].name), FONT_M));
    head->add(label(fill("brand %.0f", brand), FONT_S, brand >= 40 ? GOOD : MUTED))->fit_y(Fit::Centre);
    if (!shelved) column->add(pill("NOT ON SHELVES", WARN))->fit_x(Fit::Begin);
    column->add(meter(brand / 100, WARN));
    // The callback keeps a copy of the product's id but refers to the page itself, so the page has
    // to outlive the button.
    Button* open = card->add(nav_button(
        budget > 0 ? fmt_money_short(budget) + " / month  ›" : "Start a campaign  ›",
        [&page, id = std::string(page.game.products[product].id)] {
            page.shell.push_screen(make_ad_budget_screen(page.shell, id));
        },
        true));
    at_foot(open)->fit_x(Fit::End);
}

} // namespace

void build_ads(Screen& page, Column* total) {
    const Game& game = page.game;
    const std::vector<double>& budgets = game.player().ad_budget;
    const double spent = charged_advertising(game, game.player()); // a full brand costs nothing
    // Without a card from the caller the total goes straight onto the page.
    Column* into = total ? total : page.body;
    into->add(stat_row("Total ad spend", fmt_money(spent) + " / month", spent > 0 ? WARN : MUTED));
    // The budgets add up to more than is charged when some brand is already full: 30,000 budgeted
    // and 20,000 charged brings the note. The 1 keeps rounding from doing so. Starting from 0.0
    // keeps the sum a double; a plain 0 would cut each partial sum to a whole number.
    if (std::accumulate(budgets.begin(), budgets.end(), 0.0) > spent + 1)
        into->add(wrap_label("A campaign that can lift its brand no further costs nothing.", FONT_XS, FAINT));

    const std::vector<int> shelved = shelf_products(game);
    // Looks in the shelved products and not in the growing list below, so the answer stays the
    // same after campaigns off the shelves have joined it.
    const auto on_shelf = [&shelved](int product) { return std::ranges::find(shelved, product) != shelved.end(); };
    std::vector<int> products = shelved;
    // Adds products that have a budget but no shelf, so the player can still reach the campaign
    // and stop it.
    for (const int product : game.products.all_ids())
        if (budgets[product] > 0 && !on_shelf(product)) products.push_back(product);
    // Stable, so products with equal names keep the order in which they were gathered.
    std::ranges::stable_sort(products, {}, [&game](int product) { return game.products[product].name; });

    if (products.empty())
        page.begin_main(); // a sentence needs more room than a third of the page
    else
        page.begin_rows();
    page.add_heading("What you are advertising");
    if (products.empty())
        page.add_card()->add(wrap_label("You aren't selling anything in stores yet. Open a store and stock a "
                                        "department, then come back to advertise it."));
    for (const int product : products) add_campaign(page, product, on_shelf(product));
}

// --- Research ---

namespace {

// A product's picture beside its name, a figure and a bar.
void add_technology(Column* into, const Game& game, int product, std::string figure, Colour colour, double height) {
    // The bar shows the company's present technology out of 100, while the figure is worded by the
    // caller, which lets a lab add its monthly budget.
    Row* row = into->add(hbox(14));
    row->add(IconView::product(game, product, 84));
    Column* column = row->add(vbox(8))->pack(Pack::Centre);
    column->add(stat_row(std::string(game.products[product].name), std::move(figure), colour));
    column->add(meter(game.player().tech[product] / 100, LINK, height));
}

void add_lab(Screen& page, const Unit& lab) {
    const Game& game = page.game;
    Column* card = page.add_card();
    card->add(wrap_title(lab.name, FONT_M, lab.type.spec().tint));
    for (const UnitSlot& slot : lab.slots) {
        const int product = slot.product.product();
        // An empty slot has to be caught first, because its product is no index into the catalogue
        // or the technology list.
        if (product == Db::NO_PRODUCT)
            card->add(stat_row("Empty project slot", "-", WARN));
        else
            add_technology(card, game, product,
                           fill("%.1f / 100   (%s/mo)", game.player().tech[product],
                                fmt_money_short(research_budget(game.player(), slot))),
                           LINK, 10);
    }
    // Holds the unit's id and not a reference to the unit, which may no longer be valid when the
    // button is pressed.
    Button* manage = card->add(nav_button(
        "Manage", [&page, unit = lab.id] { page.shell.push_screen(make_unit_screen(page.shell, unit)); }, true));
    at_foot(manage)->fit_x(Fit::End);
}

// What farms, mines and factories make, by category and name.
std::vector<int> manufactured(const Game& game) {
    std::vector<int> products;
    for (const Unit& unit : game.player().units) {
        // Shops, labs and other units that don't produce are left out, and so are producing ones
        // of the "Starter" category.
        if (!unit.type.producing() || unit.type.spec().cat == "Starter") continue;
        for (const UnitSlot& slot : unit.slots)
            if (slot.product.product() != Db::NO_PRODUCT) products.push_back(slot.product.product());
    }
    // The product itself is the last key, so that repeats end up side by side even if two products
    // share category and name. unique() below removes only neighbours: 4, 9, 4 becomes 4, 4, 9 and
    // then 4, 9.
    std::ranges::sort(products, {}, [&game](int product) {
        return std::tuple(game.products[product].cat, game.products[product].name, product);
    });
    // unique() only moves the kept products to the front and returns the leftover tail, which
    // still has to be erased.
    const auto repeated = std::ranges::unique(products);
    products.erase(repeated.begin(), repeated.end());
    return products;
}

} // namespace

void build_research(Screen& page) {
    const Game& game = page.game;
    page.begin_main();
    page.add_heading("R&D labs");
    bool any = false;
    for (const Unit& unit : game.player().units) {
        if (unit.type.kind() != Db::Kind::LAB) continue;
        add_lab(page, unit);
        any = true;
    }
    if (!any)
        page.add_card()->add(wrap_label(fill("No labs. Build an R&D Lab in the City tab to push technology past its "
                                             "starting level of %d.",
                                             Db::STARTING_TECH)));

    const std::vector<int> made = manufactured(game);
    // Without manufactured goods the section ends after the labs.
    if (made.empty()) return;
    page.begin_beside();
    page.add_heading("Technology  -  what you manufacture");
    const auto category = [&game](int product) { return game.products[product].cat; };
    std::vector<std::string_view> categories;
    // Comparing with the last category is enough, because manufactured() sorts by category first.
    for (const int product : made)
        if (categories.empty() || categories.back() != category(product)) categories.push_back(category(product));
    // A reference, so the reset to "All" below also changes the stored choice. It is needed when
    // nothing of the chosen category is manufactured any more; the filter would otherwise leave an
    // empty card.
    std::string& chosen = kept_choices(game).research_cat;
    if (std::ranges::find(categories, chosen) == categories.end()) chosen = "All";

    if (categories.size() > 1) {
        Flow* chips = page.body->add<Flow>()->wide();
        // The count is auto because size() and ranges::count() return different integer types.
        const auto add = [&](std::string_view name, auto count) {
            chips
                ->add(chip(
                    fill("%s  %d", name, count), chosen == name,
                    page.then_refresh([&game, name = std::string(name)] { kept_choices(game).research_cat = name; })))
                ->set_text_clipped(false);
        };
        add("All", made.size());
        for (const std::string_view name : categories) add(name, std::ranges::count(made, name, category));
    }

    Column* card = page.add_card();
    std::string_view group;
    for (const int product : made) {
        if (chosen != "All" && category(product) != chosen) continue;
        // Headings appear only when all categories are listed. group starts empty, so the first
        // heading gets no separator above it.
        if (chosen == "All" && category(product) != group) {
            if (!group.empty()) card->add(separator());
            group = category(product);
            card->add(heading(group));
        }
        const double tech = game.player().tech[product];
        add_technology(card, game, product, fill("%.1f / 100", tech), tech >= 60 ? GOOD : MUTED, 6);
    }
}

} // namespace quorvane
