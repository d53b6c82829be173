// The tax office has looked at past bills: what it asked for and what it took. Nothing is left to decide.
#include "base/text.h"
#include "catalogue/tax.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

namespace {

// Sums up to this count as nothing, so that remainders from rounding don't bring up rows of their
// own.
constexpr double WORTH_SHOWING = 1;

// Reports an audit whose sums are already settled: `refresh` reads them from the pending audit,
// and the one button clears it and closes the page. No money is moved here.
class AuditScreen : public Screen {
  public:
    explicit AuditScreen(Shell& shell) : Screen(shell, PageKind::Audit) {}

    void refresh() override {
        const int offset = begin_rebuild();
        // With no audit pending the page is rebuilt empty, so a refresh after the button has
        // cleared it is harmless.
        if (game.pending_audit) show(*game.pending_audit);
        end_rebuild(offset);
    }

  private:
    void _build() override { body->tall()->pack(Pack::Centre); }

    void show(const Audit& audit) {
        const double taken = audit.from_company + audit.from_pocket;
        // A bill of 500,000 with 300,000 from the company and 150,000 from the founder leaves
        // 50,000 uncollected. It never goes below zero, even if more was taken than billed.
        const double uncollected = std::max(audit.bill - taken, 0.0);
        Column* card = add_card();
        // The auditors' heads stand high in the picture.
        if (PictureView* art = IconView::banner("covers", "tax_audit")) card->add(art)->set_focus(0.3);
        card->add(title("Audited", FONT_XL, BAD, TextAlign::Centre));
        const std::string years = audit.years <= 1 ? "last year's return" : fill("%d years of returns", audit.years);
        card->add(wrap_label(fill("They went back over %s. Every structure held up exactly as long as somebody was not "
                                  "looking at it.",
                                  years)))
            ->set_align(TextAlign::Centre);

        card->add(separator());
        card->add(stat_row("Tax you kept back", fmt_money(audit.owed), MUTED, FONT_M));
        // The constant is a factor on the tax owed, so 1 is taken off to show the penalty alone: a
        // factor of 1.5 would read 50%.
        card->add(stat_row("Penalty on top", fill("%.0f%%", (Db::AUDIT_PENALTY - 1) * 100), WARN, FONT_M));
        // When all of the bill was collected, it equals the sum taken in the next row, so it is
        // shown only when the two differ.
        if (uncollected > WORTH_SHOWING) card->add(stat_row("What they assessed", fmt_money(audit.bill), WARN, FONT_M));
        card->add(stat_row("Taken, immediately", fmt_money(taken), BAD, FONT_L));
        // The split matters only once the founder has paid too; otherwise the company's share is
        // the whole sum taken above.
        if (audit.from_pocket > WORTH_SHOWING) {
            card->add(separator());
            card->add(stat_row("From the company", fmt_money(audit.from_company), MUTED));
            card->add(stat_row("From your own pocket", fmt_money(audit.from_pocket), BAD));
            const std::string_view scored = worth_is_goal(game) ? ", which is the figure this run is scored on" : "";
            card->add(wrap_label(fill("The company could not cover it. The rest came out of your own money%s.", scored),
                                 FONT_XS, FAINT));
        }
        if (uncollected > WORTH_SHOWING) {
            card->add(separator());
            card->add(stat_row("They could not reach", fmt_money(uncollected), WARN));
            card->add(wrap_label("There was not that much money to take. They emptied what they could find and stopped "
                                 "there.",
                                 FONT_XS, FAINT));
        }
        card->add(separator());
        card->add(wrap_label("The file is closed and the heat is back to nothing. How you answer the next bill decides "
                             "whether it starts filling again.",
                             FONT_XS, FAINT));
        card->add(buy_button("Take it", [this] {
            // The audit must be cleared as well as the page closed, or it would still count as
            // pending. The card's `audit` refers to what is cleared here, so the button captures
            // only `this` and reads the game afresh.
            game.pending_audit.reset();
            shell.pop_screen();
        }));
    }
};

} // namespace

Page* make_audit_screen(Shell& shell) { return make<AuditScreen>(shell); }

} // namespace quorvane
