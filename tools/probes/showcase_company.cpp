/*
 * Brings the company into its rarer situations and pictures the pages that go with them: a
 * rebrand, an event with a question, a cash crisis, tax bills, an audit, the setup of a new game
 * and the tutorial. Each step writes the state its page needs straight into the game or the page,
 * so nothing has to be played to get there. Pending events, bills and audits are cleared again
 * after their pictures and the till is put back after the crisis, while the cash raised for the
 * rebrand stays.
 */
#include "tools/probes/showcase.h"

#include "catalogue/events.h"
#include "shell/main_scene.h"
#include "simulation/company/rebrand.h"
#include "simulation/events/events.h"
#include "ui/company/rebrand_screen.h"
#include "ui/kit/pages.h"
#include "ui/run/event_screen.h"
#include "ui/run/setup_screen.h"
#include "ui/run/tax_screen.h"
#include "ui/run/tutorial.h"

#include <algorithm>

namespace quorvane {

namespace {

Task<> show_rebrand(Gallery& gallery) {
    Game& game = gallery.game;
    game.rebrand_month = -99;
    // Raised to twice the cost if it is lower, never reduced, so the price does not stand in the
    // way of the rebrand.
    game.player().cash = std::max(game.cash(), 2 * rebrand_cost(game));
    auto* page = make<RebrandScreen>(gallery.shell);
    gallery.shell.push_screen(page);
    co_await gallery.shoot("rebrand_mark");
    page->step = RebrandScreen::STEP_NAME;
    page->new_name = "Helios Continental";
    page->refresh();
    co_await gallery.shoot("rebrand_name");
    gallery.shell.pop_screen();
}

Task<> show_event(Gallery& gallery) {
    Game& game = gallery.game;
    const auto asks = [](const Db::EventSpec& event) { return !event.choices.empty(); };
    const Db::EventSpec* event = &Db::EVENTS["classaction"];
    // Without choices there would be no question to picture, so the first event that has some
    // steps in. The table must hold at least one, for the search result is dereferenced at once.
    if (!asks(*event)) event = &*std::ranges::find_if(Db::EVENTS, asks);
    game.pending_event = _event_card(game, *event, 0.18);
    auto* page = make<EventScreen>(gallery.shell, event->id);
    gallery.shell.push_screen(page);
    co_await gallery.shoot("event_question");
    // Filled in by hand without any choice being made, so these sums appear on the page but do not
    // touch the company's cash.
    page->outcome =
        EventOutcome{.lines = {"The settlement is paid and sealed.", "No admission, which is what the money bought."},
                     .cash = -1.8e9,
                     .worth = -2.4e9,
                     .brand = -6};
    page->refresh();
    co_await gallery.shoot("event_outcome");
    gallery.shell.pop_screen();
    game.pending_event.reset();
}

Task<> show_bills(Gallery& gallery) {
    Game& game = gallery.game;
    // Kept because the crisis page is pictured with the company 240 million in the red; the tax
    // pages after it need the real till again.
    const double till = game.cash();
    game.player().cash = -240e6;
    co_await gallery.show(make_crisis_screen(gallery.shell), "crisis");
    game.player().cash = till;
    game.tax_due = TaxBill{.corp = 41.92e9,
                           .personal = 8.4e9,
                           .profit = 96e9,
                           .drawn = 12e9,
                           .gains = 3.1e9,
                           .year = game.year,
                           .month = game.month};
    co_await gallery.show(make_tax_screen(gallery.shell), "tax_bill");
    game.tax_due.reset();
    // The two shares add up to the bill: 9 + 9.6 = 18.6 billion.
    game.pending_audit = Audit{.bill = 18.6e9, .owed = 12.4e9, .years = 4, .from_company = 9e9, .from_pocket = 9.6e9};
    co_await gallery.show(make_audit_screen(gallery.shell), "tax_audit");
    game.pending_audit.reset();
    auto* receipt = make<TaxScreen>(gallery.shell);
    // The page is given its result directly; no bill is pending any more at this point.
    receipt->outcome = TaxScreen::Outcome{.name = "Paid in full",
                                          .after = "Nothing owed and nothing carried. The file is closed.",
                                          .answer = {.pays = 4.2e6}};
    co_await gallery.show(receipt, "tax_outcome");
}

Task<> show_way_in(Gallery& gallery) {
    auto* page = make<SetupScreen>(gallery.shell);
    page->confirmed = true;
    gallery.shell.push_screen(page);
    co_await gallery.shoot("onboarding");
    page->show_guide = true;
    co_await gallery.shoot_at(page, 1500, "onboarding_guide");
    // The same page goes on to the scenarios, so the guide has to be closed first.
    page->show_guide = false;
    page->route = "business";
    co_await gallery.shoot_at(page, 1450, "setup_scenarios");
    gallery.shell.pop_screen();

    gallery.shell.show_tab("city");
    gallery.shell.start_tutorial(true);
    co_await gallery.shoot("tutorial_card");
    // The cast gives null when there is no overlay or it is something else. Finishing the tutorial
    // keeps its card off whatever is shown next.
    if (auto* guide = dynamic_cast<Tutorial*>(gallery.shell.tutorial_overlay())) guide->_finish();
}

} // namespace

Task<> show_company(Gallery& gallery) {
    co_await show_rebrand(gallery);
    co_await show_event(gallery);
    co_await show_bills(gallery);
    co_await show_way_in(gallery);
}

} // namespace quorvane
