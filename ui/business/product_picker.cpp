// The products that a shelf, a production line or a laboratory may work on, compared by what matters for it.

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/goods.h"
#include "simulation/business/retail.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/business/shelf_choice.h"
#include "ui/kit/art.h"
#include "ui/kit/list_tools.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

using namespace Ui;

namespace {

// Builds the page on which a slot is given a product. show draws the advice, the search field and
// the sort row, then lists the products from assignable_for that match the search, under category
// headings or ordered by sort_value. The unit's family (shop shelf, production line or laboratory)
// decides which sort keys are offered and which figures each card compares. A changed search or
// sort calls refresh, while tools_ keeps the player's entries in the page object. A press on a
// card's button hands the product's id to choose.
constexpr double LINE_ON_A_PHONE = 648; // within a card

enum class Family { Shelf, Line, Lab };

// Retail is asked first, and whatever is neither retail nor a laboratory counts as a production
// line, so a new kind of building lands there unless it is given a case.
Family family_of(const Unit& unit) {
    return unit.type.retail() ? Family::Shelf : unit.type.kind() == Db::Kind::LAB ? Family::Lab : Family::Line;
}

// The lists are static because references to them are returned. Each key must also be known to
// sort_value, except "category", which show handles by itself.
const std::vector<ListTools::SortOption>& sorts(Family family) {
    static const std::vector<ListTools::SortOption> SHELF = {{"category", "Category A-Z"},
                                                             {"price", "Price"},
                                                             {"spend", "Shoppers spend"},
                                                             {"share", "Your share"},
                                                             {"stock", "Your stock"}};
    static const std::vector<ListTools::SortOption> LINE = {
        {"category", "Category A-Z"}, {"price", "Price"}, {"margin", "Margin"}, {"capacity", "Capacity"}};
    static const std::vector<ListTools::SortOption> LAB = {
        {"category", "Category A-Z"}, {"price", "Price"}, {"tech", "Technology"}};
    return family == Family::Shelf ? SHELF : family == Family::Line ? LINE : LAB;
}

class ProductPicker : public SlotChoice {
  public:
    using SlotChoice::SlotChoice;

  protected:
    void show(const Unit& unit) override;

  private:
    std::vector<int> candidates(const Unit& unit) const;
    void add_advice(const Unit& unit, Column* card);
    void list_by_category(const Unit& unit, std::vector<int> products);
    double sort_value(const Unit& unit, int product) const;
    bool searched(int product) const;
    void add_locked(const std::vector<int>& locked);
    void add_option(const Unit& unit, int product);
    void add_shelf_rows(Column* card, const Unit& unit, int product);
    void add_line_rows(Column* card, const Unit& unit, int product);

    std::string_view name(int product) const { return Db::pname(game.products, product); }
    std::string_view category(int product) const { return Db::cat_of(game.products, product); }
    double price(int product) const { return game.market_price[static_cast<size_t>(product)]; }

    ListState tools_{.q = {}, .sort = "category"};
    // Read anew on each call of show, before any card is added, because add_option compares with
    // it to mark the chosen product.
    int current_ = Db::NO_PRODUCT; // what the slot holds
};

void ProductPicker::show(const Unit& unit) {
    current_ = unit.slots[static_cast<size_t>(slot)].product.product();
    add_advice(unit, add_head("Clear slot", fill("Assign to %s, slot %d", unit.name, slot + 1)));
    // Calling refresh is enough to apply a new search or order, since both are read back from
    // tools_.
    const auto rebuild = [this] { refresh(); };
    begin_beside();
    body->add(keyboard_aware(ListTools::search_field(tools_, "Search products", rebuild)));
    body->add(ListTools::sort_row(tools_, sorts(family_of(unit)), rebuild, two_columns()));

    std::vector<int> products = candidates(unit);
    // Counted before the search removes anything, so that the result line can set the matches
    // against the whole: 3 found among 40, say.
    const int total = static_cast<int>(products.size());
    const auto missed = [this](int product) { return !searched(product); };
    std::erase_if(products, missed);
    std::vector<int> locked = locked_for(game, unit);
    // Locked goods go through the same search, so the note about them speaks only of what the
    // player is looking for.
    std::erase_if(locked, missed);
    begin_rows();
    body->add(ListTools::result_count(static_cast<int>(products.size()), total));
    // If a search finds nothing but locked goods, the note about technology is the answer, and
    // "Nothing matches" would be wrong.
    if (!locked.empty())
        add_locked(locked);
    else if (products.empty())
        add_card()->add(wrap_label("Nothing matches that search."));
    // The headings need their own pass over the list, so this order never reaches sort_value,
    // which has no case for it.
    if (tools_.sort == "category") return list_by_category(unit, std::move(products));
    ListTools::apply_sort(tools_, products, [&](int product) { return sort_value(unit, product); });
    for (const int product : products) add_option(unit, product);
}

// The list by category begins with some of the worst.
void ProductPicker::add_advice(const Unit& unit, Column* card) {
    const Family family = family_of(unit);
    // A laboratory leaves before best_goods is asked, as its advice is the same whatever the slot
    // holds.
    if (family == Family::Lab) {
        card->add(wrap_label("Only goods that you can't make yet can bring in what their research costs.", FONT_XS));
        return;
    }
    const int best = best_goods(game, unit, slot);
    // Without a best product there is nothing to name, and the card keeps only its head.
    if (best == Db::NO_PRODUCT) return;
    std::string advice = fill(family == Family::Shelf ? "Earns most here: %s, by what shoppers spend."
                                                      : "Earns most here: %s, with the highest margin.",
                              name(best));
    // Beside a long name there is no room for the reason.
    if (text_width(advice, FONT_XS) > LINE_ON_A_PHONE) advice = fill("Earns most here: %s.", name(best));
    card->add(wrap_label(std::move(advice), FONT_XS, ACCENT));
}

// Name and category are searched as one text, so typing a category finds all the products in it.
bool ProductPicker::searched(int product) const {
    return ListTools::matches(tools_, fill("%s %s", name(product), category(product)));
}

// What waits for technology would seem not to exist otherwise.
void ProductPicker::add_locked(const std::vector<int>& locked) {
    // The list must not be empty, which show checks before the call. A single product is named
    // along with the level it needs and the player's own, for example 50 and 42.3; several are
    // only counted.
    const int first = locked.front();
    body->add(
        wrap_label(locked.size() > 1
                       ? fill("%d more take a higher technology. An R&D Lab raises yours.", locked.size())
                       : fill("%s: that takes technology %.0f, and yours is %.1f. An R&D Lab raises it.", name(first),
                              game.products[first].unlock, game.player().tech[static_cast<size_t>(first)]),
                   FONT_XS, FAINT));
}

std::vector<int> ProductPicker::candidates(const Unit& unit) const {
    std::vector<int> products;
    for (const std::string& id : assignable_for(game, unit)) products.push_back(game.products.find(id));
    return products;
}

void ProductPicker::list_by_category(const Unit& unit, std::vector<int> products) {
    // Sorting by name once is enough: the passes below keep this order within each category, while
    // ALL_CATS sets the order of the categories.
    std::ranges::stable_sort(products, {}, [this](int product) { return name(product); });
    for (const std::string_view each : Db::ALL_CATS) {
        bool first = true;
        for (const int product : products) {
            if (category(product) != each) continue;
            // The exchange gives true just once per category, so the heading comes right before
            // its first product, and a category without matches gets none.
            if (std::exchange(first, false)) add_heading(each);
            add_option(unit, product);
        }
    }
}

// Gives the raw figure behind each sort key. Spending is that of the city where the unit stands,
// whereas share, stock and technology belong to the player as a whole. An unknown key gives 0 for
// all and so ranks none above another.
double ProductPicker::sort_value(const Unit& unit, int product) const {
    const auto at = static_cast<size_t>(product);
    if (tools_.sort == "price") return price(product);
    if (tools_.sort == "spend") return shoppers_spend(game, city_of_plot(game, unit.plot), product);
    if (tools_.sort == "share") return game.share_of_market[at];
    if (tools_.sort == "stock") return game.player().stock[at].qty;
    if (tools_.sort == "tech") return game.player().tech[at];
    if (tools_.sort == "margin") return making_margin(game, product);
    if (tools_.sort == "capacity") return Db::slot_capacity(game.products, product, unit.type);
    return 0;
}

// --- One candidate ---

void ProductPicker::add_option(const Unit& unit, int product) {
    Column* card = add_card();
    const bool beside = two_columns();
    // Everything about the product goes into two columns beside its picture: names takes the title
    // and price, figures the rows that depend on the family.
    const auto [names, figures] = beside_picture(card, IconView::product(game, product, beside ? 100 : 150), 18);
    names->set_spacing(2);
    // In a wide window the button stands beside the name, so that more products are seen at once.
    Row* top = beside ? names->add(hbox(8)) : nullptr;
    // In a wide window the title gets its own column that pushes the button to the far end of the
    // row; otherwise it goes straight into names.
    Column* head = beside ? top->add(vbox(2))->wide() : names;
    head->add(wrap_title(std::string(name(product)), beside ? FONT_M : FONT_L));
    // The category is left out only in a wide window sorted by category, where the heading above
    // the cards already tells it.
    if (!beside || tools_.sort != "category") head->add(label(std::string(category(product)), FONT_XS, FAINT));
    Control* prices = in_a_line(head);
    prices->add(label(fmt_price(price(product)), beside ? FONT_L : FONT_XL, ACCENT));
    prices->add(label(beside ? "market" : "market price", FONT_XS, FAINT))->fit_y(Fit::Centre);

    switch (family_of(unit)) {
    case Family::Shelf:
        add_shelf_rows(figures, unit, product);
        break;
    case Family::Line:
        add_line_rows(figures, unit, product);
        break;
    case Family::Lab: {
        const bool known = product_unlocked(game, product);
        // For a product not yet unlocked the caption carries the goal and the value the progress:
        // "Unlocks at 50" beside "42.3 / 100".
        figures->add(stat_row(known ? "Technology" : fill("Unlocks at %.0f", game.products[product].unlock),
                              fill("%.1f / 100", game.player().tech[static_cast<size_t>(product)]),
                              known ? LINK : GOOD));
        break;
    }
    }
    const bool chosen = product == current_; // taken once more, a shelf would lose its price
    // The id is copied into the callback as a string, because the press comes after the locals
    // here are gone.
    Button* select = nav_button(
        chosen ? "Selected" : "Select", [this, id = std::string(game.products[product].id)] { choose(id); }, beside);
    select->set_disabled(chosen);
    if (beside)
        top->add(select)->fit_y(Fit::Begin);
    else
        at_foot(card->add(select));
}

// Demand and spending are those of the unit's city, but the stock is all that the player holds of
// the product, not what lies in this shop.
void ProductPicker::add_shelf_rows(Column* card, const Unit& unit, int product) {
    const auto at = static_cast<size_t>(product);
    const int city = city_of_plot(game, unit.plot);
    const double wanted = units_wanted(game, city, product);
    const double stock = game.player().stock[at].qty;
    card->add(stat_row("City demand", fill(two_columns() ? "%s / month" : "%s units / month", fmt_int(wanted))));
    card->add(stat_row("Your stock", fmt_int(stock) + " units", stock > 0 ? GOOD : WARN));
    card->add(stat_row("Shelf price", fmt_price(expected_price(game, product))));
    card->add(stat_row("Your share now, all cities", fill("%.1f%%", game.share_of_market[at] * 100)));
    card->add(stat_row("Shoppers spend", fmt_money_short(shoppers_spend(game, city, product)) + " / month"));
}

void ProductPicker::add_line_rows(Column* card, const Unit& unit, int product) {
    card->add(
        stat_row("Capacity", fill("%s units / month", fmt_int(Db::slot_capacity(game.products, product, unit.type)))));
    std::vector<std::string> inputs;
    // Quantities are rounded to two decimals for display alone: 0.3333 is shown as x0.33.
    for (const Db::Product::Input& input : Db::inputs_of(game.products, product))
        inputs.push_back(fill("%s x%s", name(input.product), number_text(std::round(input.quantity * 100) / 100)));
    // A raw material ends here with no margin row, although the sort by margin still ranks it.
    if (inputs.empty()) {
        card->add(stat_row("Inputs", "none (raw material)", GOOD));
        return;
    }
    card->add(wrap_label("Inputs: " + joined(inputs, ", ")));
    // The same function as behind the "margin" sort key, so the order of the cards agrees with the
    // figures on them.
    const double margin = making_margin(game, product);
    card->add(stat_row("Est. margin", fill("%.0f%%", margin * 100), money_color(margin)));
}

} // namespace

// The slot counts from 0, as it indexes the unit's slots directly; only the texts on the page add
// 1.
Page* make_product_picker(Shell& shell, int unit_id, int slot) { return make<ProductPicker>(shell, unit_id, slot); }

} // namespace quorvane
