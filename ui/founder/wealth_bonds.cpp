// The wealth page's bond desk. Bonds are bought with and sold into the company's cash.
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "catalogue/ventures.h"
#include "simulation/markets/bonds.h"
#include "simulation/state/business_state.h"
#include "simulation/state/format.h"

namespace quorvane {

using namespace Ui;

void StocksTab::_add_bonds() {
    add_heading("Bond desk");
    body->add(purse_bar(game, true));
    // With no bonds held there is no book card at all, so add_book need not deal with an empty
    // list.
    if (!game.bonds.empty()) add_book();

    begin_beside();
    Column* treasury = add_card();
    treasury->add(title("Treasury", FONT_M));
    treasury->add(wrap_label("Sovereign paper. It pays less than anything else on this exchange and it has never once "
                             "failed to."));
    treasury->add(stat_row("Coupon", fill("%.2f%% a month", treasury_rate_mo(game) * 100)));
    // The literal stands where a rival's name stands for corporate paper: it is both the issuer
    // handed to buy_bond and the key of the offer.
    add_lots(treasury, "Treasury");

    begin_rows();
    add_heading("Corporate paper");
    if (game.rivals.empty()) add_card()->add(wrap_label("No listed issuers left."));
    for (const Rival& rival : game.rivals) {
        Column* card = add_card();
        Row* row = card->add(hbox());
        row->add(wrap_title(rival.name, FONT_M));
        // The colour warns of an issuer that is losing money; the rate itself is a monthly
        // fraction shown as a percentage.
        row->add(pill(fill("%.2f%%/mo", corp_bond_rate_mo(game, rival) * 100), rival.earnings < 0 ? WARN : LINK));
        card->add(wrap_label(fill("Pays the premium its balance sheet demands. If the firm fails you recover %.0f "
                                  "cents on the dollar; if it is bought out you are redeemed at par.",
                                  Db::CORP_RECOVERY * 100),
                             FONT_XS, FAINT));
        add_lots(card, rival.name);
    }
}

void StocksTab::add_book() {
    constexpr double SALE_WIDTH = 244; // what the usual lots need
    Column* card = add_card();
    card->add(heading("Your book"));
    // The index runs beside the reference because bond_bid and sell_bond take a position in
    // game.bonds.
    for (int index = 0; const Bond& bond : game.bonds) {
        if (index > 0) card->add(separator());
        Row* row = card->add(hbox());
        Column* terms = row->add(vbox(2));
        terms->add(title(bond.name, FONT_S));
        terms->add(wrap_label(fill("%s face  ·  %.2f%%/mo coupon", fmt_money(bond.face), bond.rate * 100), FONT_XS));
        // The handler keeps the position and a copy of the bond as it was drawn. The position
        // alone could point at a different bond by the time of the press.
        row->add(sell_button(fill("Sell %s", fmt_money(bond_bid(game, index))),
                             then_refresh([this, index, shown = bond] {
                                 // Bonds of a firm that failed leave the list, and those after them move up.
                                 if (static_cast<size_t>(index) >= game.bonds.size()) return;
                                 const Bond& now = game.bonds[static_cast<size_t>(index)];
                                 // Exact comparison of the numbers is right here, since shown was
                                 // copied from the same bond. If name, face or rate differs,
                                 // nothing is sold and the refresh shows the present list.
                                 if (now.name == shown.name && now.face == shown.face && now.rate == shown.rate)
                                     sell_bond(game, index);
                             }),
                             true))
            ->set_deliberate() // the next bond moves up under the finger
            ->set_min_width(SALE_WIDTH)
            ->fit_y(Fit::Centre);
        ++index;
    }
}

// Shared by the Treasury and the corporate cards. The issuer becomes the offer's key, which the
// buy handler gives back to stay_at.
void StocksTab::add_lots(Column* card, std::string_view issuer) {
    add_offer(issuer, card_root(card));
    const double mark = bond_mark(game, {std::string(issuer), 1, 0});
    // The mark is a fraction of face, and the haircut comes off on top: 0.90 with a haircut factor
    // of 0.98 would read 88%. The colour looks at the mark alone, so paper at par is not flagged
    // merely because of the haircut.
    card->add(stat_row("Sells back today at", fill("%.0f%% of face", mark * Db::BOND_SELL_HAIRCUT * 100),
                       mark < 1 ? WARN : MUTED));
    Row* row = at_foot(card->add(hbox(8)));
    // The handler owns a string copy of the issuer, because the string_view may not outlive this
    // call. A lot is disabled when company cash is below its face; cash exactly equal to it is
    // enough.
    for (const double face : bond_lots(game))
        row->add(buy_button(
                     fill("Buy %s", fmt_money(face)),
                     [this, name = std::string(issuer), face] {
                         stay_at(name);
                         buy_bond(game, name, face);
                     },
                     true))
            ->set_disabled(game.cash() < face)
            ->wide();
}

} // namespace quorvane
