// The slots that hold a product: what a shelf sells and for how much, what a line makes and what it takes, and what a
// laboratory works on.

#include "base/text.h"
#include "catalogue/economy.h"
#include "simulation/business/goods.h"
#include "simulation/business/production.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/business/unit_cards.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

namespace quorvane {

using namespace Ui;

namespace {

// Fills the card of one slot that holds a product: a shop's shelf, a factory's line or a
// laboratory's project. Each of the three slot functions starts with _slot_header(), which draws
// the name and the way to the product picker and returns the product; on NO_PRODUCT they stop
// there, so what follows may index the company's arrays by it. A full shelf in a shop with many
// slots goes to add_brief_shelf() instead. Figures are drawn for any owner, while controls that
// steer the business appear only where it is `mine`. Handlers keep the page and plain values, and
// those that depend on a slot's present content look it up again at the tap.
std::string of_hundred(double value) { return fill("%.0f / 100", value); }

// The capture binds to the UnitScreen itself and not to a member of the Business, so the handler
// still works when the Business of this rebuild is gone.
Callback pick_product(const Business& business, int slot) {
    return
        [&page = business.page, slot] { page.shell.push_screen(make_product_picker(page.shell, page.unit_id, slot)); };
}

// The slot's product, or NO_PRODUCT if it is empty.
int _slot_header(const Business& business, int slot, Column* card) {
    UnitScreen& page = business.page;
    const int product = business.slot(slot).product.product();
    const bool empty = product == Db::NO_PRODUCT;
    Row* top = card->add(hbox());
    top->add(label(fill("Slot %d", slot + 1), FONT_S, MUTED));
    top->add(spacer());
    // An empty slot has nothing to change; it gets "Assign product" below instead.
    if (business.mine && !empty) top->add(nav_button("Change", pick_product(business, slot), true));
    if (empty) {
        // With many slots the word and the button join the row that carries the slot's number;
        // otherwise they stand beneath it. The cast gives both branches one type, as a Row and a
        // Column have only the base in common here.
        Control* into = business.many_slots() ? static_cast<Control*>(top) : card; // one line for each there
        into->add(label("Empty", FONT_M, MUTED))->fit_y(Fit::Centre);
        if (business.mine) into->add(primary_button("Assign product", pick_product(business, slot)));
        return product;
    }
    const Db::ProductIndex& products = page.game.products;
    Row* row = card->add(hbox(16));
    row->add(IconView::product(page.game, product, page.two_columns() ? 78 : 88));
    Column* names = row->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(std::string(Db::pname(products, product)), FONT_M));
    names->add(label(std::string(Db::cat_of(products, product)), FONT_XS, FAINT));
    return product;
}

} // namespace

// The caption keeps its natural width and the value takes what is left, set to the right, so rows
// below each other line up at both edges.
Row* whole_row(std::string caption, std::string value, Colour colour, double size) {
    Row* row = hbox(8);
    row->add(label(std::move(caption), size, MUTED));
    row->add<Label>(std::move(value), size, readable(colour), Face::Bold, TextAlign::Right)
        ->set_mode(Label::Clipped)
        ->wide();
    return row;
}

// --- Shelves ---

namespace {

// Onto one line the price and onto the next the market's; on the same column both take their own.
void add_pricing(const Business& shop, int slot, Control* line, Control* next) {
    UnitScreen& page = shop.page;
    const double price = shop.slot(slot).price;
    const double expected = expected_price(page.game, shop.slot(slot).product.product());
    // In whole cents, as prices are: the highest can be reached.
    const auto to_cents = [](double amount) { return std::round(amount * 100) / 100; };
    // A twentieth of the expected price, but at least a cent: 12.34 gives 0.617 and so a step of
    // 0.62, while 0.08 gives 0.004, which rounds to nothing and would leave the stepper stuck.
    const double step = std::max(0.01, to_cents(expected * 0.05));
    const auto set = [&page, slot](double value) { set_price(page.game, page.unit_id, slot, value); };
    // The price can go from one cent to four times what shoppers expect, so 12.34 allows up to
    // 49.36. The limit is worked out at the rebuild and moves with the market only when the page
    // is built again.
    line->add(stepper(price, step, page.then_refresh(set),
                      {.formatter = fmt_price, .min = 0.01, .max = to_cents(4 * expected)}));

    // At the market as it stands at the tap: the page may be some weeks old.
    const auto follow_market = [&page, slot, set](double share) {
        // Each call makes a separate handler with its own share: with 20 expected at the tap, 1
        // asks 20 and 0.9 asks 18.
        return page.then_refresh([&page, slot, set, share] {
            const Unit* unit = get_unit(page.game, page.unit_id);
            // If the unit is gone or the slot has been emptied since the rebuild, this ends as
            // NO_PRODUCT and no price is set.
            const int product = unit ? unit->slots[static_cast<size_t>(slot)].product.product() : Db::NO_PRODUCT;
            if (product != Db::NO_PRODUCT) set(expected_price(page.game, product) * share);
        });
    };
    Row* quick = next->add(hbox(8));
    quick->add(nav_button("Match market", follow_market(1), true))->wide();
    quick->add(nav_button("Undercut 10%", follow_market(0.9), true))->wide();
}

// Where much else shares the line, the word stands only beside a budget: "Set a campaign" says it all.
void _shelf_marketing_row(UnitScreen& page, int product, Control* into, bool brief = false) {
    // The budget belongs to the player's company and the product, not to this shelf, so all
    // shelves with the same product show the same sum and open the same campaign.
    const double budget = page.game.player().ad_budget[static_cast<size_t>(product)];
    // A copy, as the handler needs the id after this call has returned.
    const std::string id(page.game.products[product].id);
    Row* row = into->add(hbox());
    if (!brief || budget > 0) row->add(label("Marketing", FONT_S, MUTED));
    row->add(spacer());
    row->add(nav_button(
        budget > 0 ? fill("%s / mo  ›", fmt_money_short(budget)) : "Set a campaign  ›",
        [&page, id] { page.shell.push_screen(make_ad_budget_screen(page.shell, id)); }, true));
}

} // namespace

namespace {

// What there is to pay with, and who is paid first.
void add_company_cash(const Business& business, double paid_first, Column* card) {
    const double cash = business.page.game.cash();
    // Left out where nothing is paid ahead, so that no row of zero stands above the cash.
    if (paid_first > 0) card->add(stat_row("Production, paid first", fmt_money(paid_first), BAD));
    card->add(stat_row("Company cash", fmt_money(cash), cash_color(cash)));
}

// To the product's page, where it is bought.
void add_product_door(UnitScreen& page, int product, std::string text, Column* card) {
    card->add(nav_button(
        std::move(text),
        [&page, id = std::string(page.game.products[product].id)] {
            page.shell.push_screen(make_product_screen(page.shell, id));
        },
        true));
}

// Why a shelf was empty before the month was over, and what would fill it.
void add_shortage(const Business& shop, int slot, Column* card) {
    const Game& game = shop.page.game;
    const int product = shop.slot(slot).product.product();
    // In a subsidiary's shop the message stays and the door is left out.
    const auto add_door = [&](std::string_view text) {
        if (shop.mine) add_product_door(shop.page, product, std::string(text), card);
    };
    // The cases build on each other. A shelf that ran short may have been restocked since; if not,
    // auto-buy may be off; if it is on, either there is money and next month helps, or there is
    // none. Asking about money first would hide the simpler cure of switching auto-buy on.
    if (!still_short(shop.co, shop.slot(slot))) {
        const double stock = shop.co.stock[static_cast<size_t>(product)].qty;
        card->add(wrap_label(fill("Now in stock: %s.", fmt_int(stock)), FONT_S, GOOD));
        add_door("Buy more  ›");
    } else if (!shop.co.auto_buy[static_cast<size_t>(product)]) {
        card->add(wrap_label("! Ran out of stock. Produce more, or switch on auto-buy for this product in the Open "
                             "Market.",
                             FONT_S, BAD));
        add_door("Switch on auto-buy  ›");
    } else if (!out_of_money(game, shop.co, product)) {
        card->add(wrap_label("! Ran out of stock. Auto-buy is on, so next month brings more.", FONT_S, WARN));
        add_door("Buy more now  ›");
    } else {
        add_spent_money(shop, "stock", card);
        // The month's money may have run out and new cash come in since. The door is offered only
        // if the cash covers the buying price: with a price of 40, cash of 50 shows it and 30 does
        // not.
        if (game.cash() >= buying_price(game, product)) add_door("Buy some now  ›");
    }
}

// What a shelf asks, against what shoppers expect.
struct Asked {
    double expected;
    std::string apart; // in per cent
    Colour colour;
};
Asked asked_at(const Game& game, const UnitSlot& shelf) {
    const double expected = expected_price(game, shelf.product.product());
    // Rounding to cents can lift a price by up to half a cent, and the last digit leaves room for
    // inexact sums. With 9.996 expected, a shelf at 10.00 is fair, as the limit is 10.0011, and
    // one at 10.01 is not.
    const bool fair = shelf.price < expected + 0.0051; // shelves ask whole cents, the market's price has parts of one
    // A price of 11 where 10 is expected reads "+10%", and 9 reads "-10%". The lower bound of a
    // cent keeps an expected price of zero from being divided by.
    return {expected, fill("%+.0f%%", (shelf.price / std::max(expected, 0.01) - 1) * 100),
            sold_below_cost(game, shelf) ? BAD
            : fair                       ? GOOD
                                         : WARN};
}

// Among many shelves: one line says which this is and what it asks, the next how to steer it, and the figures stand
// three abreast.
void add_brief_shelf(const Business& shop, int slot, Column* card) {
    UnitScreen& page = shop.page;
    const Game& game = page.game;
    const UnitSlot& shelf = shop.slot(slot);
    const int product = shelf.product.product();
    const auto at = static_cast<size_t>(product);
    // Set before the rows go in, and only on this brief form of the card.
    card->set_spacing(4); // five shelves and what is below them fit a window
    Row* top = card->add(hbox(12));
    top->add(IconView::product(game, product, TAP_S));
    Column* names = top->add(vbox(0))->pack(Pack::Centre)->wide();
    names->add(title(std::string(Db::pname(game.products, product)), FONT_S));
    names->add(label(fill("Slot %d  ·  %s", slot + 1, Db::cat_of(game.products, product)), FONT_XS, FAINT));
    if (shop.mine) {
        // Added now so that it stands under the first line, and filled next: the stepper goes into
        // the first line, the quick prices and the marketing button into this one. "Change" comes
        // after the stepper so that it ends the first line.
        Row* below = card->add(hbox(16));
        add_pricing(shop, slot, top, below);
        _shelf_marketing_row(page, product, below, true);
        top->add(nav_button("Change", pick_product(shop, slot), true));
    }
    // Here the shortage follows the controls; on the full card it stands before them.
    if (shelf.ran_short) add_shortage(shop, slot, card);

    Row* columns = card->add(hbox(24));
    const auto add_column = [columns](double share, std::initializer_list<Row*> rows) {
        Column* column = columns->add(vbox(2))->wide(share);
        for (Row* row : rows) column->add(row);
    };
    const auto figure = [](const char* name, std::string value, Colour colour = TEXT) {
        return whole_row(name, std::move(value), colour, FONT_XS);
    };
    const Asked asked = asked_at(game, shelf);
    // The same Asked as on the full card, so both forms show one price, distance and colour for
    // the same shelf.
    add_column(1.2, {figure("Shoppers expect", fmt_price(asked.expected)),
                     figure("Your price", fill("%s  (%s)", fmt_price(shelf.price), asked.apart), asked.colour),
                     figure("Shelf usage", fill("%.0f%%", shelf.util * 100))});
    add_column(1, {figure("Sold last month", fmt_int(shelf.sold)), figure("Revenue", fmt_money(shelf.revenue), GOOD)});
    add_column(0.9, {figure("Share, all cities", fill("%.1f%%", game.share_of_market[at] * 100)),
                     figure("Stock quality", of_hundred(shop.co.stock[at].quality)),
                     figure("Brand", of_hundred(shop.co.brand[at]))});
}

} // namespace

// The warning is shown for any owner, the sums only for the player's own business: the cash is the
// game's and not that of business.co. No line is named to full_work() here, as only the part that
// is paid before is needed.
void add_spent_money(const Business& business, std::string_view goods, Column* card) {
    card->add(wrap_label(fill("! No money left for %s this month.", goods), FONT_S, BAD));
    if (business.mine) add_company_cash(business, full_work(business.page.game, business.co).before, card);
}

void _store_slot(const Business& shop, int slot, Column* card) {
    // An empty slot takes the ordinary way even among many, since _slot_header() has its own short
    // form for it. So add_brief_shelf() can rely on there being a product.
    if (shop.many_slots() && !shop.slot(slot).product.empty()) return add_brief_shelf(shop, slot, card);
    const int product = _slot_header(shop, slot, card);
    if (product == Db::NO_PRODUCT) return;
    const auto at = static_cast<size_t>(product);
    const UnitSlot& shelf = shop.slot(slot);
    const Game& game = shop.page.game;

    if (shelf.ran_short) add_shortage(shop, slot, card); // what one came for stands first
    const Asked asked = asked_at(game, shelf);
    card->add(stat_row("Shoppers expect", fmt_price(asked.expected)));
    card->add(stat_row("Your price", fill("%s  (%s)", fmt_price(shelf.price), asked.apart), asked.colour));
    if (shop.mine) {
        // The card is given for both places, which puts the stepper and the quick prices on rows
        // of their own.
        add_pricing(shop, slot, card, card);
        _shelf_marketing_row(shop.page, product, card);
    }

    card->add(separator());
    card->add(stat_row("Sold last month", fmt_int(shelf.sold) + " units"));
    card->add(stat_row("Revenue", fmt_money(shelf.revenue), GOOD));
    card->add(stat_row("Market share, all cities", fill("%.1f%%", game.share_of_market[at] * 100)));
    card->add(stat_row("Stock quality", of_hundred(shop.co.stock[at].quality)));
    card->add(stat_row("Brand", of_hundred(shop.co.brand[at])));
    Control* usage = shop.page.in_a_line(card, 16);
    usage->add(label("Shelf usage", FONT_S, MUTED));
    // The meter takes the usage as a fraction, so 0.85 is passed as it is; the brief card
    // multiplies it by 100 to print "85%".
    usage->add(meter(shelf.util, LINK))->fit_y(Fit::Centre);
}

// --- Production ---

namespace {

struct Shelf {
    // Below zero means that no shop sells the product or has room, and then the other fields say
    // nothing.
    int unit = -1;
    std::string shop;
    int slot = -1;
    bool sells = false; // the product already; else the shelf is free
};

// Where the player's shops sell a product, or else where one of them has room for it.
Shelf shelf_for(const Game& game, int product) {
    // The first free slot met, kept in case no shop sells the product. The search goes on after
    // finding it, so a shop further down that already sells the product wins over an earlier one
    // that only has room.
    Shelf free;
    for (const Unit& unit : game.player().units) {
        if (!unit.type.retail()) continue;
        for (int slot = 0; slot < std::ssize(unit.slots); ++slot) {
            const Line& line = unit.slots[static_cast<size_t>(slot)].product;
            // Ends the search at the first match. The product must be a real one: NO_PRODUCT would
            // match an empty slot and report it as selling.
            if (line.product() == product) return {unit.id, unit.name, slot, true};
            // The test on free.unit keeps the first find from being replaced by later ones;
            // `sells` stays false by default.
            if (line.empty() && free.unit < 0) free = {unit.id, unit.name, slot};
        }
    }
    return free;
}

void add_shelf_door(UnitScreen& page, int product, Column* card) {
    const Shelf shelf = shelf_for(page.game, product);
    // Takes the shop's id by value, as the Shelf is local to this call, and the handlers below run
    // later.
    const auto open_shop = [&page, shop = shelf.unit] { page.shell.push_screen(make_unit_screen(page.shell, shop)); };
    if (shelf.unit < 0) {
        card->add(wrap_label("No store of yours has a free shelf for this. Build one, or clear a slot, and the button "
                             "to stock it appears here.",
                             FONT_XS, FAINT));
    } else if (shelf.sells) {
        card->add(nav_button(fill("On the shelf at %s  ›", shelf.shop), open_shop, true))->set_text_clipped(true);
    } else {
        // Copies the shelf, the product and open_shop, and refers only to the page.
        const auto stock = [=, &page] {
            const Unit* shop = get_unit(page.game, shelf.unit);
            // Somebody else may have filled it since.
            if (!shop || !shop->slots[static_cast<size_t>(shelf.slot)].product.empty()) return page.refresh();
            // Before the shop is opened, so that its page already finds the product on the shelf.
            assign_slot(page.game, shelf.unit, shelf.slot, page.game.products[product].id);
            open_shop();
        };
        card->add(buy_button(fill("Stock it at %s", shelf.shop), stock, true))->set_text_clipped(true);
    }
}

// Why a line made less than it could, or soon may, though nothing is amiss with what it takes.
void add_lack_of_money(const Business& maker, const FullWork& cost, std::string why, Colour colour, Column* card) {
    card->add(wrap_label(std::move(why), FONT_S, colour));
    // For a subsidiary the reason is enough; the cash below would not be its own.
    if (!maker.mine) return;
    card->add(stat_row("This line at full work", fmt_money(cost.line), BAD));
    add_company_cash(maker, cost.before, card);
}

void add_inputs(const Business& maker, const FullWork& cost, bool unpaid, int product, double capacity, Column* card) {
    const Db::ProductIndex& products = maker.page.game.products;
    const auto inputs = Db::inputs_of(products, product);
    if (inputs.empty()) {
        card->add(wrap_label("Raw material, no inputs needed."));
        return;
    }
    card->add(separator());
    card->add(wrap_label("What it takes, per month at full capacity"));
    int missing = Db::NO_PRODUCT; // the first that is neither there nor bought
    for (const Db::Product::Input& input : inputs) {
        const auto at = static_cast<size_t>(input.product);
        // Reckoned for the line at full capacity, not for what it made last month: 1,000 units
        // that each take 2 need 2,000.
        const double need = capacity * input.quantity;
        const double have = maker.co.stock[at].qty;
        // Stock alone may cover the need, or else the goods that full_work() counts. With 2,000
        // needed, 500 in stock and 2,500 counted there, the input is not stocked but still enough,
        // and reads as coming from own lines.
        const bool stocked = have >= need, enough = stocked || cost.goods[at] >= need, buys = maker.co.auto_buy[at];
        // An input that is being bought does not count as missing even when money is short, since
        // the door to auto-buy would not help it.
        if (!enough && !buys && missing == Db::NO_PRODUCT) missing = input.product;
        // The order matters: the first case that fits wins, so an input that is covered is never
        // said to lack money. Both figures go to each pattern, though some use only the need.
        const char* pattern = stocked          ? "%s a month  ·  %s in stock"
                              : enough         ? "%s a month  ·  from your own lines"
                              : buys && unpaid ? "%s a month  ·  no money left for it"
                              : buys           ? "%s a month  ·  bought in as needed"
                                               : "%s a month  ·  only %s in stock, not buying";
        // Follows the same cases as the wording: covered is good, bought in with money is neutral,
        // and the rest is red.
        const Colour colour = enough ? GOOD : buys && !unpaid ? MUTED : BAD;
        // The longest of these take two lines on a phone.
        Row* row = card->add(hbox(8));
        row->add(label(fill("  %s", Db::pname(products, input.product)), FONT_XS, MUTED));
        row->add<Label>(fill(pattern, fmt_int(need), fmt_int(have)), FONT_XS, colour, Face::Bold, TextAlign::Right)
            ->set_mode(Label::Wrapped)
            ->wide();
    }
    // Without a missing input the card ends on a calm note, even if one is red for want of money;
    // that warning already stands at the top of the card.
    if (missing == Db::NO_PRODUCT) {
        card->add(wrap_label("Materials are bought the month they are used, so an empty warehouse is normal. What "
                             "stops a line is having neither the stock nor the money.",
                             FONT_XS, FAINT));
        return;
    }
    card->add(wrap_label("Anything marked red is holding this line back. Either make it yourself, or switch on "
                         "auto-buy for it in the Open Market and it will be bought the month it is needed.",
                         FONT_XS, BAD));
    // One door at a time, to the first missing input. Once auto-buy is on for it, the next rebuild
    // passes over it and offers the next.
    if (maker.mine)
        add_product_door(maker.page, missing, fill("Auto-buy for %s  ›", Db::pname(products, missing)), card);
}

} // namespace

void _prod_slot(const Business& maker, int slot, Column* card) {
    const int product = _slot_header(maker, slot, card);
    if (product == Db::NO_PRODUCT) return;
    const Game& game = maker.page.game;
    const UnitSlot& line = maker.slot(slot);
    const StockEntry& stock = maker.co.stock[static_cast<size_t>(product)];
    // Depends on the product and on the type of building, so the same product can have another
    // capacity elsewhere.
    const double capacity = Db::slot_capacity(game.products, product, maker.unit.type);

    // Worked out once for this line and then used throughout: to decide on a warning, for the sums
    // in it and for the goods that the inputs are checked against.
    const FullWork cost = full_work(game, maker.co, &line);
    // Whether money has stopped the line this month. It is kept because add_inputs() needs it too,
    // to word and colour the inputs that are bought in. The outlook for next month is asked only
    // if this is false, so at most one of the two warnings appears.
    const bool unpaid = stopped_by_money(game, maker.co, maker.unit, line, cost);
    if (unpaid) // what one came for stands first
        add_lack_of_money(maker, cost, "! No money left for this line's wages and materials this month.", BAD, card);
    else if (may_lack_money(game, maker.co, maker.unit, line, cost))
        add_lack_of_money(maker, cost, "! Next month's money may not pay for this line.", WARN, card);
    card->add(stat_row("Capacity", fmt_int(capacity) + " units / month"));
    // Nothing made is a bad sign only for a line that is no longer fresh; a fresh one is shown in
    // a neutral colour.
    card->add(stat_row("Produced last month", fmt_int(line.made) + " units",
                       line.made > 0 ? GOOD
                       : line.fresh  ? MUTED
                                     : BAD));
    card->add(label(fill("Utilization  %.0f%%", line.util * 100), FONT_S, MUTED));
    // From 0.9 upwards the line counts as well used: 0.89 is a warning, 0.9 is not.
    card->add(meter(line.util, line.util < 0.9 ? WARN : GOOD));
    // Quality, cost and quantity come from the company's stock of this product, so all its lines
    // that make the product show the same ones.
    card->add(stat_row("Output quality", of_hundred(stock.quality)));
    // Before anything was made the warehouse holds no cost, but the market's price.
    card->add(stat_row("Unit cost", line.made > 0 || stock.qty > 0 ? fmt_price(stock.cost) : "-"));
    card->add(stat_row("Market price", fmt_price(game.market_price[static_cast<size_t>(product)])));
    // A product without demand of its own gets no offer of a shelf; it may still be an input for
    // other lines.
    if (game.products[product].demand > 0) add_shelf_door(maker.page, product, card);
    add_inputs(maker, cost, unpaid, product, capacity, card);
}

// --- Research ---

void _lab_slot(const Business& lab, int slot, Column* card) {
    // The budget moves in steps of 50,000 up to 2 million, which is 40 steps from zero.
    constexpr double STEP = 50'000;
    constexpr double MOST = 2'000'000;
    const int product = _slot_header(lab, slot, card);
    if (product == Db::NO_PRODUCT) return;
    UnitScreen& page = lab.page;
    const UnitSlot& line = lab.slot(slot);
    // Held by the company for each product, so two laboratories at work on the same one show the
    // same level.
    const double tech = lab.co.tech[static_cast<size_t>(product)];

    card->add(stat_row("Technology level", fill("%.1f / 100", tech), LINK));
    // The level runs to 100 and the meter takes a fraction: 62.5 fills it to 0.625.
    card->add(meter(tech / 100, LINK));
    // For a laboratory `util` is no share of capacity but last month's gain in level, so it is
    // printed as it is: 0.35 reads "+0.35".
    card->add(stat_row("Progress last month", fill("+%.2f", line.util)));
    card->add(separator());
    if (lab.mine) {
        // The budget is set for this slot of this unit, whereas the level above is shared by the
        // whole company.
        const auto set = [&page, slot](double amount) { set_lab_budget(page.game, page.unit_id, slot, amount); };
        card->add(label("Monthly research budget", FONT_S, MUTED));
        card->add(stepper(line.budget, STEP, page.then_refresh(set), {.formatter = fmt_money, .max = MOST}));
    }
    card->add(wrap_label("Technology sets the quality ceiling for everything you manufacture from this product. "
                         "Higher quality wins market share at the same price."));
    // The budget control stays above even then; the note only tells the player to move on.
    if (tech >= 100)
        card->add(wrap_label(
            "There is nothing left to learn here. Choose another product: until then research costs nothing.", FONT_S,
            WARN));
}

} // namespace quorvane
