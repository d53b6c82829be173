// One product on the open market: its price, who makes it, what the company has of it, and trading it.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/business/goods.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/economy.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

namespace {

// Holds on to the product by its key and looks up the index anew at each refresh. The show methods
// all read that index, so they may run only after refresh() has set it. Callbacks fire later,
// between rebuilds, and therefore go by the key again instead of trusting an index from the time
// they were made.
class ProductScreen : public Screen {
  public:
    ProductScreen(Shell& shell, std::string_view product) : Screen(shell), pid(product) {}

    void refresh() override {
        const int offset = begin_rebuild();
        // Has to come first: show_head() indexes the products and the market prices with it
        // straight away.
        product_ = game.products.find(pid);
        begin_main();
        show_head();
        begin_beside();
        show_maker();
        show_position();
        begin_main();
        show_trade();
        end_rebuild(offset);
    }

    // A copy of its own, since the constructor gets only a view and the callbacks need the key for
    // as long as the screen lives.
    const std::string pid;

  private:
    void show_head();
    void show_maker();
    void advise_making(Column* card, std::string_view maker);
    void show_position();
    void show_trade();

    // Demand above zero marks what shops can sell. It decides on the brand and market share rows,
    // on the tip about reselling and on the wording of the advice.
    bool for_shops() const { return game.products[product_].demand > 0; }

    int product_ = Db::NO_PRODUCT; // found anew at each rebuild
};

void ProductScreen::show_head() {
    const Db::Product& spec = game.products[product_];
    // Rounded to whole percents before use, so the text and its colour judge the same number. A
    // drift of -0.124 becomes -12 and shows as good, because a price under the base favours the
    // buyer.
    const double drift = std::round(price_drift(game, product_) * 100);
    Column* card = add_card();
    Row* row = card->add(hbox(8));
    row->add(back_button([this] { shell.pop_screen(); }));
    row->add(spacer());
    row->add(pill(std::string(spec.cat), LINK));

    row = card->add(hbox(16));
    row->add(IconView::product(game, product_, 168));
    Column* column = row->add(vbox(6))->pack(Pack::Centre);
    column->add(wrap_title(std::string(spec.name)));
    column->add(wrap_label(fill("%s  (%+.0f%% vs base)", fmt_price(game.market_price[product_]), drift), FONT_S,
                           drift < 0 ? GOOD : WARN));

    // Only two states are tested by name and whatever is left counts as a glut, so a further value
    // of Supply would be shown as one too.
    const Supply supply = market_supply(game, product_);
    // Always there: a trade that moves the market must not move the buttons below.
    const bool steady = supply == Supply::Steady, tight = supply == Supply::Tight;
    row = card->add(hbox(8));
    row->add(steady ? pill("STEADY", MUTED) : tight ? pill("SUPPLY TIGHT", BAD) : pill("GLUT", LINK));
    row->add(wrap_label(steady  ? "supply and demand are level"
                        : tight ? "demand is outrunning supply"
                                : "the market is oversupplied",
                        FONT_XS))
        ->set_align(TextAlign::Right)
        ->fit_y(Fit::Centre);
}

void ProductScreen::show_maker() {
    const std::string_view maker = game.products[product_].src;
    // No maker means nothing to tell. A run that builds nothing skips the card as well, since its
    // advice is all about putting up a building.
    if (maker.empty() || game.rules.no_building()) return;
    Column* card = add_card();
    // The maker may be a building's key or just a word. A known key shows the building's name,
    // anything else is printed as it stands.
    card->add(stat_row("Made in a",
                       std::string(Db::BUILDINGS.has(maker) ? std::string_view(Db::BUILDINGS[maker].name) : maker),
                       TEXT, FONT_M));
    advise_making(card, maker);
    // Reselling is mentioned only when the player could really do it: the product sells in shops,
    // is unlocked and is ready.
    if (for_shops() && product_unlocked(game, product_) && product_ready(game, product_))
        card->add(wrap_label("Buying here and selling on a shelf is a thin living. The money is in making it.", FONT_XS,
                             FAINT));
}

// Nothing for whoever makes it already.
void ProductScreen::advise_making(Column* card, std::string_view maker) {
    const std::vector<Unit>& units = game.player().units;
    // A smallholding grows what farms grow, and a workshop makes what factories make.
    const auto can_make = [maker](const Unit& unit) { return unit.type.spec().makes == maker; };
    // Asks for two things, the right sort of building and a slot set to this product. A unit that
    // passes can_make but not this one has the means and isn't using them, which is the case the
    // advice is for.
    const auto makes = [&](const Unit& unit) {
        return can_make(unit) && std::ranges::any_of(unit.slots, [this](const UnitSlot& slot) {
                   return slot.product.product() == product_;
               });
    };
    if (std::ranges::any_of(units, makes)) return;
    // Comes before any word about building, because a new building is no help while the technology
    // is short. With 40 needed and 32.5 reached, the line names both numbers and the method ends.
    if (!product_unlocked(game, product_)) {
        card->add(wrap_label(fill("%s yet: that takes technology %.0f, and yours is %.1f. An R&D Lab raises it.",
                                  for_shops() ? "You can neither make it nor sell it in a shop" : "You can't make it",
                                  game.products[product_].unlock, game.player().tech[product_]),
                             FONT_S, WARN));
        return;
    }
    const bool invented = game.products[product_].own; // then nobody else makes it
    // The units were searched by what they make, own_count by the exact building. A smallholding
    // can therefore pass here while the count of farms is zero, and then the text says "You have
    // what it takes." instead of "You have one."
    if (std::ranges::any_of(units, can_make))
        card->add(
            wrap_label(fill("%s Give it a slot for this and you keep the manufacturing margin%s.",
                            own_count(game.player(), maker) > 0 ? "You have one." : "You have what it takes.",
                            invented ? "" : " instead of paying it to whoever made the ones you are buying here")));
    else
        card->add(wrap_label(invented ? "You do not have one. Build one and the manufacturing margin is yours."
                                      : "You do not have one. Everything you buy on this page was made by somebody "
                                        "else, at their margin. Build one and that margin is yours.",
                             FONT_S, WARN));
}

void ProductScreen::show_position() {
    const Company& company = game.player();
    const StockEntry& stock = company.stock[product_];
    Column* card = add_card();
    card->add(heading("Your position"));
    card->add(stat_row("In warehouse", fmt_int(stock.qty) + " units", stock.qty > 0 ? TEXT : MUTED));
    // An empty warehouse has no meaningful average, so cost and quality show a dash instead of
    // whatever the entry still holds.
    const bool any = stock.qty > 0;
    // Good only when the goods cost less than the market asks now: 8 against 10 is good, while 10
    // against 10 already counts as bad.
    card->add(stat_row("Avg unit cost", any ? fmt_price(stock.cost) : "-",
                       !any                                       ? MUTED
                       : stock.cost < game.market_price[product_] ? GOOD
                                                                  : BAD));
    card->add(stat_row("Avg quality", any ? fill("%.0f / 100", stock.quality) : "-", any ? TEXT : MUTED));
    card->add(stat_row("Technology", fill("%.1f / 100", company.tech[product_]), LINK));
    // Brand and market share follow only for goods that shops sell.
    if (!for_shops()) return;
    const double share = game.share_of_market[product_];
    card->add(stat_row("Brand", fill("%.0f / 100", company.brand[product_])));
    // The share is a fraction: 0.2 reads as 20.0% and stands out, while 0.12 stays muted because
    // it is not above 0.15.
    card->add(stat_row("Your share, all cities", fill("%.1f%%", share * 100), share > 0.15 ? GOOD : MUTED));
}

void ProductScreen::show_trade() {
    const Company& company = game.player();
    Column* card = add_card();
    card->add(heading("Trade"));
    Row* row = card->add(hbox(8));
    row->add(toggle("Auto-buy", company.auto_buy[product_], [this] { toggle_auto_buy(game, pid); }, ACCENT));
    row->add(toggle("Auto-sell surplus", company.auto_sell[product_], [this] { toggle_auto_sell(game, pid); }, BAD));
    // The constant is the part of the price that is kept, not the part taken off, hence the
    // subtraction: 0.9 would read as 10% off.
    card->add(wrap_label(
        fill("Auto-sell keeps a month's need and sells the rest at %.0f%% off.", (1 - Db::SELL_DISCOUNT) * 100),
        FONT_XS, FAINT));

    row = card->add(hbox(8));
    // One test for both buttons. They go dead only when not even one unit can be paid for, so a
    // button may be live although its sum is more than the cash in hand.
    const bool affordable = company.cash >= buying_price(game, product_); // a single one
    // The sum becomes a quantity at the moment of the press, at the price of that moment: 100,000
    // at 25 a unit asks for 4,000. A price worked out now could be stale by then.
    for (const double sum : {100'000.0, 500'000.0})
        row->add(small_button("Buy " + fmt_money(sum),
                              [this, sum] { buy_now(game, pid, sum / buying_price(game, game.products.find(pid))); }))
            ->set_disabled(!affordable)
            ->wide();
    row->add(sell_button(
                 "Sell all",
                 [this] {
                     // The proceeds are measured as the change in cash and not computed from a
                     // price. Cash going from 5,000 to 5,600 is reported as 600, so it has to be
                     // read before the sale.
                     const double before = game.cash();
                     // The quantity is read at the press as well, since the stock may have changed
                     // after the button was built.
                     sell_now(game, pid, game.player().stock[game.products.find(pid)].qty);
                     shell.toast(fill("Sold for %s.", fmt_money(game.cash() - before)));
                 },
                 true))
        ->set_deliberate()
        ->set_disabled(company.stock[product_].qty <= 0)
        ->wide();
}

} // namespace

Page* make_product_screen(Shell& shell, std::string_view product) { return make<ProductScreen>(shell, product); }

} // namespace quorvane
