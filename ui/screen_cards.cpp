// Cards that several pages show: the ways out of a cash crisis, and the other ways to win.
#include "ui/screen.h"

#include "base/text.h"
#include "simulation/credit.h"
#include "simulation/format.h"
#include "simulation/valuation.h"

#include <algorithm>

namespace quorvane {

void Screen::add_crisis_banner() {
    // Being overdrawn by up to 1 does not count as a crisis.
    if (!game.configured || game.finished || game.cash() >= -1) return;
    const double overdrawn = -game.cash();
    Column* card = add_card();
    card->add(Ui::label("CASH CRISIS", Ui::FONT_M, Ui::BAD));
    card->add(Ui::wrap_label(
        fill("The company balance is %s overdrawn. Operations are running on the credit line; when the credit and "
             "everything saleable run out, the company is bankrupt and the run ends.",
             fmt_money(overdrawn)),
        Ui::FONT_XS));
    // The bank is offered only above a limit of 1e6.
    const double credit = credit_limit(game);
    if (credit > 1e6) {
        // Covers the debt and three months of upkeep, as far as the credit goes: 2M overdrawn with
        // 1M upkeep asks for 5M, but a limit of 4M makes it 4M. The button captures this amount by
        // value, so it borrows what its label says even if the balance has moved since.
        const double cover = std::min(credit, overdrawn + 3 * monthly_upkeep(game));
        card->add(Ui::buy_button(
            fill("Borrow %s from the bank", fmt_money_short(cover)), [&game = game, cover] { take_loan(game, cover); },
            true));
    }
    card->add(Ui::nav_button(
        "Raise capital: sell new shares", [this] { open_wealth("company"); }, true));
    // The founder's own money is likewise offered only above 1e6.
    if (game.personal_cash > 1e6)
        card->add(Ui::nav_button(
            fill("Put in your own money (%s available)", fmt_money_short(game.personal_cash)),
            [this] { open_wealth("you"); }, true));
    card->add(Ui::wrap_label("Closing loss-making sites and selling stock also raises cash.", Ui::FONT_XS, Ui::FAINT));
}

void Screen::add_other_endings() {}

} // namespace quorvane
