/*
 * Draws the market page anew at each refresh, either as the exchange overview or as the list of
 * goods, and fills the cards that stand beside it. What the player picks is kept in the screen's
 * fields; chips and search change a field and then rebuild, so the page follows from those fields
 * and the game. For goods, the category gives a pool of products. The market pulse is worked out
 * from that whole pool, while the cells show what the search leaves of it, in the chosen order.
 */
#include "ui/company/market_tab.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/company/month_end.h"
#include "simulation/goals/goals.h"
#include "simulation/run/product_launch.h"
#include "simulation/state/format.h"
#include "simulation/world/economy.h"
#include "simulation/worth/valuation.h"
#include "ui/company/exchange_overview.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_market_tab(Shell& shell) { return make<MarketTab>(shell); }

void MarketTab::refresh() {
    const int offset = begin_rebuild();
    Row* views = body->add(hbox(8));
    views->add(chip("Exchange", view == "exchange", then_refresh([this] { view = "exchange"; })));
    views->add(chip("Goods", view == "goods", then_refresh([this] { view = "goods"; })));
    // A view other than "goods" falls through to the exchange, so an unknown name still draws a
    // page.
    if (view == "goods")
        show_goods();
    else
        build_exchange_overview(*this, chart_months);
    end_rebuild(offset);
}

// --- Goods ---

void MarketTab::show_goods() {
    show_rules();
    begin_beside();
    if (const size_t count = launchable(game).size(); count > 0)
        body->add(tinted_button(fill("Launch a new product  (%d available)", count), ACCENT,
                                [this] { shell.push_screen(make_launch_screen(shell, {})); }));
    body->add(keyboard_aware(ListTools::search_field(tools, "Search products", [this] { refresh(); })));
    show_choices();

    // Kept apart from the filtered list below, because the pulse and the result count both need
    // the category as it was before the search narrowed it.
    const std::vector<int> pool = category_products();
    begin_main();
    show_pulse(pool);

    std::vector<int> shown;
    // Name and category are joined into one text, so typing a category finds its products even
    // under "All".
    std::ranges::copy_if(pool, std::back_inserter(shown), [this](int product) {
        return ListTools::matches(tools, fill("%s %s", game.products[product].name, game.products[product].cat));
    });
    sort_products(shown);
    begin_rows();
    body->add(ListTools::result_count(static_cast<int>(shown.size()), static_cast<int>(pool.size())));
    if (shown.empty()) add_card()->add(wrap_label("Nothing matches that search."));
    Grid* cells = body->add(tiles(2, 270));
    for (const int product : shown) cells->add(product_cell(product));
}

void MarketTab::show_rules() {
    Column* card = add_card();
    card->add(title("Open Market"));
    // Both constants are factors around 1, turned into percentages here: a premium of 1.25 would
    // read 25%, and a sale factor of 0.75 would read 25% off.
    card->add(wrap_label(fill("Everything can be bought and sold at the market price. Buying costs a %.0f%% premium "
                              "and dumping takes %.0f%% off, but the real cost is depth: suppliers aren't "
                              "bottomless, so the harder you lean on a market the dearer it gets.",
                              (Db::BUY_PREMIUM - 1) * 100, (1 - Db::SELL_DISCOUNT) * 100)));
    card->add(stat_row("Warehouse value", fmt_money(inventory_value(game)), ACCENT));
}

void MarketTab::show_choices() {
    static const std::vector<ListTools::SortOption> SORTS = {{"name", "Name"},        {"price", "Price"},
                                                             {"move", "Price move"},  {"stock", "In warehouse"},
                                                             {"share", "Your share"}, {"tech", "Technology"}};
    if (!two_columns()) { // there is no room to keep them open
        // The result of the find is used without a check, so tools.sort has to hold one of the
        // keys above. A new sort key must be added to SORTS before it can be set.
        const std::string_view sort = std::ranges::find(SORTS, tools.sort, &ListTools::SortOption::key)->label;
        body->add(fold_chip(fill("%s  ·  by %s", filter_cat == "All" ? "All goods" : filter_cat, lower(sort)),
                            choices_open_));
        if (!choices_open_) return;
    }
    show_categories();
    body->add(ListTools::sort_row(tools, SORTS, [this] { refresh(); }));
}

void MarketTab::show_categories() {
    Grid* choices = body->add(chips(3));
    const auto add = [this, choices](std::string_view category) {
        // The handler holds a view of the name, not a copy, so whatever is passed to add has to
        // outlive the chip.
        choices->add(chip(std::string(category), filter_cat == category, then_refresh([this, category] {
                              filter_cat = category;
                              choices_open_ = false;
                          }),
                          IconView::art_for("icons", "cat_" + lower(category)), false));
    };
    add("All");
    for (const std::string_view category : Db::ALL_CATS) add(category);
}

// Lists the products category by category, in the order of ALL_CATS. A filter that matches no
// category gives an empty list.
std::vector<int> MarketTab::category_products() const {
    std::vector<int> products;
    for (const std::string_view category : Db::ALL_CATS)
        if (filter_cat == "All" || filter_cat == category)
            for (const int product : game.products.by_cat(category)) products.push_back(product);
    return products;
}

void MarketTab::sort_products(std::vector<int>& products) const {
    // Lower case makes the order ignore capitals. With desc set the names run from A to Z, the
    // opposite of a plain descending sort, so they are handled before apply_sort is reached.
    if (tools.sort == "name") { // "high to low" begins with A
        std::ranges::stable_sort(products, {}, [this](int product) { return lower(game.products[product].name); });
        if (!tools.desc) std::ranges::reverse(products);
        return;
    }
    const Company& company = game.player();
    // The last branch serves "move" and any key not named here, which makes the price drift the
    // default order.
    ListTools::apply_sort(tools, products, [&](int product) {
        return tools.sort == "price"   ? game.market_price[product]
               : tools.sort == "stock" ? company.stock[product].qty
               : tools.sort == "share" ? game.share_of_market[product]
               : tools.sort == "tech"  ? company.tech[product]
                                       : price_drift(game, product);
    });
}

void MarketTab::show_pulse(const std::vector<int>& pool) {
    // An empty pool would divide by zero in the averages below.
    if (pool.empty()) return;
    double season = 0;
    double drift = 0;
    int scarce = 0; // goods that are tight, less those in glut
    for (const int product : pool) {
        season += Db::season(game.products[product].cat, game.month);
        drift += price_drift(game, product);
        const Supply supply = market_supply(game, product);
        // A comparison counts as 1 or 0, so a tight product adds 1, one in glut takes 1 away and
        // the others leave the sum alone.
        scarce += (supply == Supply::Tight) - (supply == Supply::Glut);
    }
    // The economy scales the average season, and 1 stands for no change. With an economy of 1.1
    // and two products at seasons 1.0 and 1.4, the average is 1.2, the product 1.32 and the figure
    // +32%.
    const double demand = (game.economy * (season / static_cast<double>(pool.size())) - 1) * 100;
    // Drifts that add up to -0.1 over two products become -5,000,000 and then exactly -5. Without
    // the rounding a stray digit could push that past the test for less than -5 and show the pill.
    drift = std::round(drift * 1e8 / static_cast<double>(pool.size())) / 1e6; // per cent, and a sharp 5 stays one

    Column* card = add_card();
    Row* head = card->add(hbox(8));
    head->add(heading("Market pulse"))->fit_y(Fit::Centre);
    head->add(spacer());
    if (demand > 4 || drift < -5) head->add(pill("OPPORTUNITY", GOLD));

    Row* figures = card->add(hbox(8));
    const auto figure = [figures](std::string_view icon, std::string_view caption, std::string value, Colour colour) {
        Column* column = figures->add(vbox(2));
        if (PictureView* art = IconView::art_node("icons", icon, 56)) column->add(art);
        column->add(label(std::string(caption), FONT_XS, FAINT, TextAlign::Centre));
        column->add(title(std::move(value), FONT_M, colour, TextAlign::Centre));
    };
    figure("chart_up", "Demand", fill("%+.0f%%", demand), demand >= 0 ? GOOD : BAD);
    // The sign is turned because cheaper goods suit a buyer: a fall in prices is coloured as a
    // gain would be.
    figure("tag", "Prices", fill("%+.0f%%", drift), money_color(-drift));
    if (scarce > 0)
        figure("package", "Supply", "tight", WARN);
    else if (scarce < 0)
        figure("package", "Supply", "plentiful", GOOD);
    else
        figure("package", "Supply", "steady", MUTED);
}

Control* MarketTab::product_cell(int product) {
    const Db::Product& spec = game.products[product];
    // Rounding comes before the choice of colour, so a fall of 0.3% counts as no fall and is
    // coloured WARN.
    const double drift = std::round(price_drift(game, product) * 100);
    Column* card = Ui::card();
    card->add(IconView::product(game, product, 96))->fit_x(Fit::Centre);
    card->add(wrap_title(std::string(spec.name), FONT_S))->set_align(TextAlign::Centre);
    card->add(label(fill("%s  (%+.0f%%)", fmt_price(game.market_price[product]), drift), FONT_XS,
                    drift < 0 ? GOOD : WARN, TextAlign::Centre));

    const double held = game.player().stock[product].qty;
    const Supply supply = market_supply(game, product);
    const auto note = [card](std::string text, Colour colour) {
        card->add(label(std::move(text), FONT_XS, colour, TextAlign::Centre))->set_mode(Label::Ended);
    };
    // A cell has one note, and the state of supply takes precedence over what the warehouse holds.
    // The category is the fallback that keeps the line filled.
    if (supply == Supply::Tight)
        note("supply tight", BAD);
    else if (supply == Supply::Glut)
        note("market glut", FAINT);
    else if (held > 0)
        note(fmt_int(held) + " units held", FAINT);
    else
        note(std::string(spec.cat), FAINT);
    card->add(spacer())->tall();
    card->add(small_button("Trade  ›",
                           [this, id = std::string(spec.id)] { shell.push_screen(make_product_screen(shell, id)); }));
    return card_root(card);
}

// --- Beside the page ---

bool MarketTab::build_side(Column* box) {
    // Nothing has been added to the box yet, so a game that is not set up or has no company leaves
    // it untouched.
    if (!game.configured || game.companies.empty()) return false;
    Column* wealth = add_side_card(box, "Your wealth");
    wealth->add(stat_row("Cash", fmt_money_short(game.personal_cash), cash_color(game.personal_cash)));
    wealth->add(stat_row("Net worth", fmt_money_short(personal_worth(game))));
    wealth->add(goal_row(true));

    Column* goal = add_side_card(box, "Against the goal");
    const double progress = goal_metric(game).progress();
    goal->add(stat_row("Progress", fill("%.1f%%", progress * 100), cash_color(progress)));
    goal->add(stat_row("Year", std::to_string(game.year)));
    goal->add(stat_row("Monthly out", fmt_money_short(monthly_out(game).total()), BAD));

    add_month_card(box);
    add_place_card(box);
    return true;
}

} // namespace quorvane
