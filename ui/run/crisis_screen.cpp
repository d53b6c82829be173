// The company runs on an overdraft: every way out of it on one page. Nothing is sold unless the player taps it.
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/company/avoidable_cost.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/company/shares.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

namespace {

// Limits on the rows shown at a time. Since the page is rebuilt after each sale, the next piece or
// site moves up into the list.
constexpr size_t PIECES_OFFERED = 6;
constexpr size_t SITES_OFFERED = 3;

// Gathers the ways to raise cash. Some are carried out here through `add_sale`, which sells and
// then refreshes; the others only open the page where the player decides. Every refresh asks again
// whether the crisis lasts, so a sale that ends it turns the page into the short note of relief.
class CrisisScreen : public Screen {
  public:
    explicit CrisisScreen(Shell& shell) : Screen(shell, PageKind::Crisis) {}

    void refresh() override {
        const int offset = begin_rebuild();
        // Asked at each rebuild and not once on opening, since a sale on this page can end the
        // crisis.
        if (cash_crisis(game)) {
            // The cards are built in the order of their importance while the target changes
            // between the two columns: the state and the possessions go into the main one, the
            // ways out and the sites beside it.
            begin_main();
            show_state();
            begin_beside();
            show_ways_out();
            begin_main();
            show_possessions();
            begin_beside();
            show_sites();
            body->add(primary_button("I understand, let me play", [this] { shell.pop_screen(); }));
        } else {
            show_relief();
        }
        end_rebuild(offset);
    }

  private:
    // What can be sold, for how much, and the button for it.
    template <class Sale> void add_sale(Column* card, std::string name, std::string brings, Sale sale) {
        // The name takes the spare width and is cut short if it must be, so that the price and the
        // button keep their places in the row.
        Row* row = card->add(hbox(12));
        row->add(label(std::move(name), FONT_S, TEXT))->set_mode(Label::Ended)->wide()->fit_y(Fit::Centre);
        row->add(label(std::move(brings), FONT_S, GOOD, TextAlign::Right))->fit_y(Fit::Centre);
        // What is sold leaves the list, and the next one comes under the finger.
        row->add(small_button("Sell", then_refresh(std::move(sale)), 104))->set_deliberate();
    }

    void _build() override { body->tall()->pack(Pack::Centre); }

    // Shown in place of all the ways out, so nothing more can be sold from here once the cash is
    // back.
    void show_relief() {
        Column* card = add_card();
        card->add(wrap_title("The balance is back above water"));
        card->add(wrap_label(fill("Cash is %s. Nothing else has changed, and the same thing will happen again if the "
                                  "monthly bill outruns what comes in.",
                                  fmt_money(game.cash()))));
        card->add(primary_button("Back to it", [this] { shell.pop_screen(); }));
    }

    void show_state() {
        // The limit is used twice below, to choose the wording and to colour its row, so that both
        // tell the same story.
        const double credit = credit_limit(game);
        Column* card = add_card();
        if (PictureView* art = IconView::banner("covers", "cash_crisis")) card->add(art);
        card->add(title("Cash crisis"));
        card->add(stat_row("The company balance is", fmt_money(game.cash()), BAD));
        card->add(wrap_label(
            !helps(game, credit) // then no loan is offered below
                ? "The bank will not extend another dollar against what you own. Nothing is sold without your say-so "
                  "-- but the bills keep coming, and the run ends when nothing here can cover them."
                : "Operations are running on the credit line. Nothing is sold without your say-so, and none of the "
                  "ways out are hidden."));
        // Both spans must show a profit. A year at +200,000 with a last quarter at -30,000 gets no
        // such comfort, because the business is then part of the problem.
        const double profit = statement(game, 12).net;
        if (profit > 0 && statement(game, 3).net > 0) // or it has begun to lose money
            card->add(wrap_label(fill("The business itself is profitable: %s over the last year. It needs cash, not "
                                      "surgery.",
                                      fmt_money(profit)),
                                 FONT_S, GOOD));
        // A sum is green only if it would really help, by the same test that decides whether the
        // founder's own money is offered among the ways out.
        const auto help = [this](double sum) { return helps(game, sum) ? GOOD : MUTED; };
        card->add(separator());
        card->add(stat_row("Monthly bill", fmt_money(-monthly_out(game).total())));
        card->add(stat_row("Credit still available", fmt_money(credit), help(credit)));
        card->add(stat_row("Your own money", fmt_money(game.personal_cash), help(game.personal_cash)));
        // Names a cost that could be ended, and only when there is one: money raised below would
        // otherwise drain away through it.
        if (const auto cost = avoidable_cost(game))
            card->add(
                wrap_label(fill("%s. End that first, or it takes whatever you put in.", cost->text), FONT_S, BAD));
    }

    // Each offer is added only if it can bring something, so the card is filled first and gets its
    // heading and place on the page afterwards.
    void show_ways_out() {
        Column* card = Ui::card();
        offer_loan(card);
        // What a usual lot of new shares would raise. At zero there is nothing to gain from the
        // offer, so it is left out.
        if (const double placing = share_issue_value(game, share_lot(game)); placing > 0)
            card->add(nav_button(
                fill("Raise capital: sell new shares  ·  ~%s", fmt_money_short(placing)),
                [this] { open_wealth("company"); }, true));
        if (helps(game, game.personal_cash))
            card->add(nav_button(
                fill("Put in your own money  ·  %s available", fmt_money_short(game.personal_cash)),
                [this] { open_wealth("you"); }, true));
        offer_holdings(card, "Sell shares in rivals", "holdings", rival_shares_bid(game));
        offer_holdings(card, "Sell bonds", "bonds", bonds_bid(game));
        // Small stocks are not worth a place here: 100,000 exactly is still left out. The sale is
        // made at once, unlike the offers above that lead to other pages.
        if (const double goods = inventory_distress_value(game); goods > 100'000)
            add_sale(card, "Dump the warehouse", "~" + fmt_money_short(goods), [this] { dump_inventory(game); });
        // One site is enough for this offer, while the list of sites to sell needs two. The last
        // site can therefore be closed only by way of the page of businesses.
        if (!game.player().units.empty()) {
            card->add(nav_button("Close a site", [this] { shell.open_businesses(); }, true));
            card->add(wrap_label("Closing a loss-making site cuts next month's bill as well as raising cash now. "
                                 "Selling stock raises less and costs nothing later.",
                                 FONT_XS, FAINT));
        }
        // With no offer at all the heading would stand above an empty card.
        if (card->child_count() == 0) return;
        add_heading("Ways out");
        body->add(card_root(card));
    }

    // What the company holds on a market is sold there.
    void offer_holdings(Column* card, std::string_view what, std::string_view section, double value) {
        // Leaves out holdings worth nothing or only a fraction of a dollar. The button keeps
        // `section` as a view until it is tapped, so callers must pass text that lives on, as the
        // literals above do.
        if (value >= 1)
            card->add(nav_button(
                fill("%s  ·  ~%s", what, fmt_money_short(value)), [this, section] { open_wealth(section); }, true));
    }

    void show_possessions() {
        if (game.luxuries.empty()) return;
        // A copy, so that sorting for this page does not change the order of the collection in the
        // game.
        std::vector<LuxuryEntry> pieces = game.luxuries;
        // The dearest come first, by their listed value. The price beside each is the lower one of
        // a hurried sale.
        std::ranges::stable_sort(pieces, std::greater(), &LuxuryEntry::value);
        add_heading("Sell a possession");
        Column* card = add_card();
        card->add(wrap_label("Yours, not the company's. A distress sale takes a haircut on an already-discounted "
                             "price, and every penny of it goes straight to the company. Nothing here is ever sold "
                             "without this button.",
                             FONT_XS, FAINT));
        // `first` must not be asked for more than there is, hence the smaller of the two counts.
        for (const LuxuryEntry& piece : std::span(pieces).first(std::min(pieces.size(), PIECES_OFFERED))) {
            // A piece without a name in the catalogue is shown by its id, so its row is never
            // blank.
            const std::string_view name = luxury_spec(piece.id).name;
            // The button keeps the id and not the piece, because the sorted copy is gone by the
            // time it is tapped.
            add_sale(card, std::string(name.empty() ? piece.id : name), fmt_money_short(hurried_value(piece)),
                     [this, id = piece.id] { sell_luxury_into_company(game, id); });
        }
        // With nine pieces, six are listed and the line says three more.
        if (pieces.size() > PIECES_OFFERED)
            card->add(
                wrap_label(fill("And %d more in the collection.", pieces.size() - PIECES_OFFERED), FONT_XS, FAINT));
    }

    void show_sites() {
        const std::vector<Unit>& units = game.player().units;
        // The only site is not offered: selling it would leave the company without a business.
        if (units.size() < 2) return;
        // Pointers spare copying whole units, but hold only while the page is built, since a sale
        // changes the list they point into. The buttons keep ids for that reason.
        std::vector<const Unit*> worst;
        for (const Unit& unit : units) worst.push_back(&unit);
        // The lowest profit over the year comes first: nets of 40,000, -15,000 and 5,000 are
        // listed as -15,000, 5,000 and 40,000.
        std::ranges::stable_sort(worst, {}, [](const Unit* unit) { return unit->fin12.net; });
        add_heading("Sell a site");
        Column* card = add_card();
        // The rate is written out in this text while the prices come from `salvage_value`, so a
        // change to one has to be made in the other.
        card->add(wrap_label("Salvage is 55 cents on the book dollar, and the site's upkeep leaves the monthly bill "
                             "with it.",
                             FONT_XS, FAINT));
        for (const Unit* unit : std::span(worst).first(std::min(worst.size(), SITES_OFFERED)))
            add_sale(card, unit->name, fmt_money_short(salvage_value(*unit)),
                     [this, id = unit->id] { demolish(game, id); });
    }
};

} // namespace

Page* make_crisis_screen(Shell& shell) { return make<CrisisScreen>(shell); }

} // namespace quorvane
