// The table at which the founder haggles with a rival's chief executive over the last shares of a firm that the company
// already controls.
#include "base/text.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/temper.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

constexpr double USUAL_PREMIUM = 1.15; // on the market's price, without any talks

// The talks themselves live in game.talks; the screen keeps just the rival's name and the offer
// being prepared. _build joins or opens the talks, refresh reads their state to draw the table,
// the agreement or the walk-out, and left ends them. Since making an offer changes the talks and
// then refreshes, the next panel follows without any further switch.
class NegotiationScreen : public Screen {
  public:
    NegotiationScreen(Shell& shell, std::string_view name) : Screen(shell), rival_name(name) {}

    void refresh() override {
        const int offset = begin_rebuild();
        const Rival* rival = rival_by_name(game, rival_name);
        if (!rival || !ours()) {
            body->add(wrap_label("There is nobody to talk to."));
            body->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        } else {
            begin_main();
            show_head(*rival, *game.talks);
            // Acceptance is tested before done, so an agreed deal can be signed even if the talks
            // also count as done.
            if (talks_accepted(*game.talks))
                show_agreement(*game.talks);
            else if (game.talks->done)
                show_walk_out();
            else
                show_table(*game.talks);
        }
        end_rebuild(offset);
    }

    // However the page is left, the talks end with it.
    void left() override {
        if (!ours()) return;
        // Finished talks are merely cleared. Open ones go through walk_away, because leaving
        // halfway counts as breaking them off.
        if (game.talks->done)
            game.talks.reset();
        else
            walk_away(game);
    }

    const std::string rival_name;
    double offer = 0;

  protected:
    void _build() override {
        // Talks already open with this rival go on, and offer then stays 0 until show_offer lifts
        // it to half the fair value. Otherwise older talks are broken off before new ones begin;
        // if begin_talks gives null, offer keeps its 0.
        if (ours()) return;
        walk_away(game);
        if (const Talks* talks = begin_talks(game, rival_name)) offer = talks->fair;
    }

  private:
    bool ours() const { return game.talks && game.talks->rival == rival_name; }
    // Debt counts as an empty purse: with cash of -2 million and a price of 5 million, 5 million
    // is missing, not 7.
    double purse() const { return std::max(0.0, game.cash()); }

    void show_head(const Rival& rival, const Talks& talks);
    void show_table(const Talks& talks);
    void show_offer(const Talks& talks);
    void show_agreement(const Talks& talks);
    void show_walk_out();
};

void NegotiationScreen::show_head(const Rival& rival, const Talks& talks) {
    const CeoStyle& style = CEO_STYLES[talks.style];
    Column* card = add_card();
    // In one line, so that a phone shows the offer's button without scrolling
    Row* row = card->add(hbox(16));
    row->add(small_button("‹ Leave", [this] { shell.pop_screen(); }, 120))->fit_y(Fit::Centre);
    if (PictureView* logo = IconView::art_node("logos", IconView::mark(rival_logo_index(rival)), 64)) row->add(logo);
    Column* names = row->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(rival.name));
    names->add(wrap_label(rival.ceo.empty() ? "Their founder" : rival.ceo, FONT_XS, FAINT));
    row->add(pill(upper(style.name), WARN))->fit_y(Fit::Centre);
    card->add(wrap_label(std::string(style.tell)));
    card->add(separator());
    card->add(stat_row("You already own", fill("%.0f%% of the shares", rival_stake(rival) * 100), ACCENT));
    card->add(stat_row("The rest is worth", fmt_money(talks.fair)));
    card->add(stat_row("Company cash", fmt_money(game.cash()), game.cash() > talks.fair ? ACCENT : WARN));
    const StoresGained stores = stores_gained(game, rival);
    if (stores.count < stores.all)
        card->add(wrap_label(fill("%d of their %d stores come to you, worth %s to build. The others go back to open "
                                  "land.",
                                  stores.count, stores.all, fmt_money(stores.worth)),
                             FONT_XS));
    else if (stores.all > 0)
        card->add(wrap_label(
            fill("All of their %d stores come to you, worth %s to build.", stores.all, fmt_money(stores.worth)),
            FONT_XS));
    card->add(wrap_label(
        fill("The company itself ends, and with it your own shares of %s.", fmt_money(rival.held * rival.price)),
        FONT_S, WARN));
}

void NegotiationScreen::show_table(const Talks& talks) {
    const bool last = talks.patience <= 1;
    Column* card = add_card();
    card->add(heading("On the table"));
    card->add(stat_row("They are asking", fmt_money(talks.asking), WARN));
    card->add(stat_row("Patience left", counted(talks.patience, "more refusal"), last ? BAD : MUTED));
    // Patience is shown as a part of the style's full measure: 2 left out of 4 fills half the
    // meter. The cast keeps the division from dropping the fraction.
    card->add(meter(static_cast<double>(talks.patience) / CEO_STYLES[talks.style].patience, last ? BAD : WARN));
    for (const TalksRound& round : talks.history)
        card->add(stat_row("You: " + fmt_money(round.offer), "they countered " + fmt_money(round.ask), WARN));
    show_offer(talks);
}

void NegotiationScreen::show_offer(const Talks& talks) {
    const double least = talks.fair * 0.5;
    // Twice the fair value stays within reach of a poor company, and a rich one may go up to its
    // cash. For a positive fair value that keeps most above least, as clamp requires.
    const double most = std::max(game.cash(), talks.fair * 2);
    // About 2% of the fair value in round hundreds of thousands, and at least one of them. A fair
    // value of 12.4 million gives 248,000 and so 200,000; 2 million gives 40,000, which rounds to
    // 0 and is raised to 100,000.
    const double step = std::max(100'000.0, std::round(talks.fair * 0.02 / 100'000) * 100'000);
    // Repeated at each drawing, because a chip may set an amount beyond the limits, such as an ask
    // above most.
    offer = std::clamp(offer, least, most);

    begin_beside();
    const auto choose = then_refresh([this](double amount) { offer = amount; });
    Column* card = add_card();
    // In one line, so that a phone also shows why the button below is disabled
    Row* head = card->add(hbox(16));
    head->add(heading("Your offer"))->fit_y(Fit::Centre);
    head->add(title(fmt_money(offer), FONT_XL, ACCENT, TextAlign::Right));
    card->add(stepper(offer, step, choose, {.formatter = fmt_money, .min = least, .max = most}));
    Row* chips = card->add(hbox(8));
    // A chip is marked when the offer lies within half a unit of its amount, so tiny differences
    // between doubles do not matter.
    for (const auto& [name, amount] : {std::pair{"Fair value", talks.fair}, std::pair{"+10%", talks.fair * 1.1},
                                       std::pair{"+25%", talks.fair * 1.25}, std::pair{"Their ask", talks.asking}})
        chips->add(chip(name, std::abs(offer - amount) < 0.5, [choose, amount = amount] { choose(amount); }));

    // The stepper can go above the cash, since most is at least twice the fair value. The button
    // is where such an offer is stopped.
    const bool short_of_cash = offer > purse();
    body->add(primary_button("Make the offer", then_refresh([this] { make_offer(game, offer); })))
        ->set_deliberate()
        ->set_disabled(short_of_cash);
    if (short_of_cash) body->add(wrap_label("You cannot cover that.", FONT_XS, BAD));
    body->add(wrap_label("They will never counter below their own floor, so each counter tells you something. Refuse "
                         "them once too often and they leave the table for a year.",
                         FONT_XS, FAINT));
}

void NegotiationScreen::show_agreement(const Talks& talks) {
    // What the flat premium would have cost, less what was agreed: for a fair value of 10 million,
    // 11.5 less 10.8 gives 0.7 million saved. A negative figure means that the talks cost more
    // than the premium.
    const double saved = talks.fair * USUAL_PREMIUM - talks.agreed;
    begin_beside();
    Column* card = add_card();
    card->add(hbox())->add(pill("AGREED", ACCENT));
    card->add(wrap_label("They took " + fmt_money(talks.agreed), FONT_L, ACCENT));
    card->add(
        stat_row("Against the old flat premium", (saved > 0.5 ? "+" : "") + fmt_money(saved), money_color(saved)));
    if (!game.rules.no_building())
        card->add(wrap_label("Their stores in your cities become yours, stocked with whatever they were strong in."));
    // Positive while the company cannot pay, which disables the signing and prints the gap.
    const double missing = talks.agreed - purse();
    const auto sign = [this] {
        if (close_deal(game))
            shell.pop_screen();
        else
            refresh(); // the deal has lapsed, and the news says why
    };
    card->add(primary_button("Sign and pay", sign))->set_deliberate()->set_disabled(missing > 0);
    if (missing > 0) card->add(wrap_label(fill("You need %s more.", fmt_money(missing)), FONT_XS, BAD));
}

// Reached when the talks are done without acceptance. The button pops the page and left then
// clears the finished talks, so nothing is reset here.
void NegotiationScreen::show_walk_out() {
    begin_beside();
    Column* card = add_card();
    card->add(hbox())->add(pill("TALKS OVER", BAD));
    card->add(title("They walked away", FONT_L, BAD));
    card->add(wrap_label("You spent their patience without meeting their floor. They will not take a call for a year, "
                         "and their shares will not sit still while you wait."));
    card->add(primary_button("Leave", [this] { shell.pop_screen(); }));
}

} // namespace

Page* make_negotiation_screen(Shell& shell, std::string_view rival) { return make<NegotiationScreen>(shell, rival); }

} // namespace quorvane
