// The company tab's own brands: what the player designed, how it sells, and what it still lacks to sell.
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/state/format.h"
#include "ui/company/ops_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/periods.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

// Without inventions there is nothing to measure, so the section ends at the invitation and the
// period picker is left out. Otherwise the picker stands above the brands, since its choice sets
// the period for the sales in their cards.
void OpsTab::_add_brands() {
    const auto develop = [this] { shell.push_screen(make_invent_screen(shell)); };
    if (game.inventions.empty()) {
        Column* card = add_card();
        card->add(title("Nothing of your own yet"));
        card->add(
            wrap_label("Everything on your shelves was designed by somebody else. Design something and it is yours: "
                       "your margin and your name."));
        card->add(nav_button("Develop a product brand", develop));
        return;
    }
    _add_period_picker();
    begin_rows();
    for (const Invention& own : game.inventions) add_brand(own);
    body->add(nav_button("+  Develop another", develop));
}

void OpsTab::add_brand(const Invention& own) {
    Column* card = add_card();
    Row* head = card->add(hbox(16));
    head->add(IconView::product(game, own.id, 110));
    Column* names = head->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(own.name, FONT_M));
    names->add(wrap_label(fill("%s  ·  made in a %s", own.cat, own.src), FONT_XS, FAINT));
    // A brand still in development shows its countdown and stops there. With ready at 14 and 11
    // months elapsed, 3 months are left.
    if (!invention_ready(game, own)) {
        card->add(
            stat_row("In development", counted(own.ready - game.months_elapsed, "month") + " left", WARN, FONT_M));
        return;
    }

    card->add(separator());
    add_brand_sales(card, own);
    // Takes no period, unlike add_brand_sales, so changing the picker leaves the counts of shops
    // and lines alone.
    const ProductSales live = product_sales(game, own.id);
    card->add(stat_row("On sale in", counted(live.shelves, "shop"), MUTED));
    card->add(stat_row("Being made by", counted(live.lines, "line"), MUTED));
    if (const double royalties = invention_royalties(game, own); royalties > 0)
        card->add(stat_row("Royalties from " + counted(std::ssize(own.licences), "license"), fmt_money(royalties), GOOD,
                           FONT_M));
    // One hint at a time, in the order of the work: without a line there is nothing new to put on
    // a shelf, so the missing line is named first, even if the shelves are empty too.
    if (live.lines == 0)
        card->add(wrap_label(line_wanted(game, own.src), FONT_XS, WARN));
    else if (live.shelves == 0)
        card->add(
            wrap_label("It is being made and sold nowhere. Put it on a shelf in one of your shops.", FONT_XS, WARN));
    card->add(at_foot(nav_button("Open the product page",
                                 [this, id = own.id] { shell.push_screen(make_product_screen(shell, id)); })));
}

void OpsTab::add_brand_sales(Column* card, const Invention& own) {
    const int months = period_months(period);
    const ProductMonth sold = product_window(game, own.id, months);
    card->add(stat_row("Sold  ·  " + _period_label(), fmt_count(sold.units) + " units", sold.units > 0 ? GOOD : MUTED,
                       FONT_M));
    card->add(stat_row("Which earned", fmt_money(sold.revenue), money_color(sold.revenue), FONT_M));
    // Warns that a young product fills just part of the period: with 3 closed months out of 12,
    // the sums above rest on those 3.
    if (const int closed = product_months(game, own.id); closed < months)
        card->add(wrap_label(fill("Only %s to go on so far.", counted(closed, "closed month")), FONT_XS, FAINT));
}

} // namespace quorvane
