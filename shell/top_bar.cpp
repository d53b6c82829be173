/*
 * Keeps two labelled amounts at the top of the window and picks their meaning from the game mode
 * and the open tab. The constructor lays out two pills among three spacer controls, set_wide()
 * shifts the free room between those spacers, and update_amounts() rewrites captions, texts and
 * colours on each call. Pay that the player has not seen yet is reversed out of cash and worth, so
 * those figures stand as they did before the payment.
 */
#include "shell/top_bar.h"

#include "shell/chrome.h"
#include "shell/nav_bar.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/kit.h"
#include "ui/kit/page.h"

#include <cmath>

namespace quorvane {

namespace {

constexpr Colour WHITE{1, 1, 1};

// How many fans the last closed month brought.
double new_fans(const Game& game) {
    if (game.companies.empty()) return 0;
    const auto& months = game.player().history;
    // A change needs two closed months, so a first month gives 0 and not its whole following. A
    // month without a fan figure counts as 0.
    if (months.size() < 2) return 0;
    return months.back().fans.value_or(0) - months[months.size() - 2].fans.value_or(0);
}

} // namespace

TopBar::TopBar() {
    Row* row = add<Row>(12);
    lead_ = row->add<Control>();
    first_ = add_pill(*row, "CASH", {0.12f, 0.65f, 0.35f, 0.16f}, 210);
    middle_ = row->add<Control>();
    second_ = add_pill(*row, "WORTH", WHITE.with_alpha(0.08f), 186);
    tail_ = row->add<Control>();
    // wide_ is still false, so this gives the narrow padding; the spacers get their shares only
    // once set_wide() runs.
    restyle();
}

TopBar::Amount TopBar::add_pill(Row& row, std::string_view caption, Colour tint, double least_width) {
    Row* pill = row.add<Panel>(Ui::_pad(Ui::_box(tint, 999), 14, 3))->add<Row>(16);
    Label* name = pill->add<Label>(std::string(caption), Ui::FONT_XS, Chrome::FAINT, Face::Bold, TextAlign::Right);
    name->fit_y(Fit::Centre);
    Label* value = pill->add<Label>("", Ui::FONT_L, WHITE, Face::Bold, TextAlign::Right);
    value->set_min_width(least_width);
    return {name, value};
}

// The amounts stand in the middle of the page, which begins beside the rail.
void TopBar::restyle() { set_style(Chrome::bar({wide_ ? float(NavBar::RAIL_W) + 16 : 16, 8, 16, 8}, 3)); }

void TopBar::set_wide(bool wide) {
    wide_ = wide;
    restyle();
    // Outer spacers with equal shares push both pills to the middle; in a narrow window the middle
    // spacer takes all the room and drives them apart.
    lead_->set_visible(wide)->wide(wide ? 1 : 0);
    tail_->set_visible(wide)->wide(wide ? 1 : 0);
    middle_->set_min_width(wide ? 24 : 0)->wide(wide ? 0 : 1);
}

void TopBar::Amount::show(std::string_view name, std::string text, Colour colour) const {
    caption->set_text(std::string(name));
    value->set_text(std::move(text))->set_colour(colour);
}

void TopBar::update_amounts(const Game& game, std::string_view tab, bool pocket_page, const UnseenPay& unseen) {
    const bool creator = game.mode == "influencer";
    // With 5,000 in hand, of which 2,000 is unseen, the founder's amount reads 3,000.
    const double own = game.personal_cash - unseen.to_founder;
    const double company = game.cash() + unseen.from_company;
    const double purse = creator ? own : company;
    const bool both_purses = !creator && (tab == "market" || pocket_page);
    first_.show(both_purses ? "COMPANY" : "CASH", fmt_money_short(purse), Chrome::sign(purse > 0));

    if (both_purses) {
        second_.show("YOU", fmt_money_short(own), Chrome::sign(own > 0));
    } else if (creator && (tab == "ops" || tab == "market")) {
        const double fans = new_fans(game);
        second_.show("NEW FANS", (fans >= 0 ? "+" : "−") + fmt_count(std::abs(fans)), Chrome::sign(fans >= 0));
    } else if (tab == "ops") {
        const double net = last_month(game).net;
        second_.show("PROFIT", (net > 0 ? "+" : "") + fmt_money_short(net), Chrome::sign(net >= 0));
    } else if (creator) {
        second_.show("FANS", fmt_fans(following(game)), WHITE);
    } else {
        // The founder loses the unseen pay but regains a share of what left the company: an owner
        // of 60% who got 600 out of 1,000 shows no change.
        const double worth =
            personal_worth(game) - unseen.to_founder - unseen.in_chips + ownership(game) * unseen.from_company;
        second_.show("WORTH", fmt_money_short(worth), WHITE);
    }
}

} // namespace quorvane
