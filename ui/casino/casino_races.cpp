// The race book's panel of the casino's page.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "simulation/casino/race_book.h"
#include "simulation/state/format.h"
#include "ui/casino/race_strip.h"
#include "ui/kit/art.h"
#include "ui/kit/sfx.h"

namespace quorvane {

using namespace Ui;

// The pick is an index into the card's runners, so it goes back to the first one with each new
// card. Otherwise the old number would back whichever runner now stands in that place.
void CasinoScreen::draw_race_card() {
    race_card(game, unit_id);
    race_pick = 0;
}

void CasinoScreen::_racing_ui() {
    // A card stays as long as it belongs to this unit, so a rebuild of the page shows the same
    // runners or the same result. This check has to come before the card is read in the next line.
    if (!game.race || game.race->unit != unit_id) draw_race_card();
    const RaceCard& card = *game.race;
    Column* felt = felt_card();
    body->add(card_root(felt));
    felt->add(title("The Race Book", FONT_L, CHIP_GOLD));
    felt->add(felt_caption("Six runners. The odds carry the book's cut."));
    // A card that has not been run still takes bets. Past this point there is a result, which is
    // either being raced on the strip or listed.
    if (!card.run) return add_runners(card);
    // As high as the runners' list, so that nothing below moves between two races.
    constexpr double RUNNERS_ROOM = 587;
    if (two_columns()) card_root(felt)->set_min_height(RUNNERS_ROOM);
    // The start time doubles as the flag for a race on show: above zero while it runs, and set
    // back to zero by end_race().
    if (_race_started > 0) {
        felt->add<RaceStrip>(*this, card)->wide()->tall()->set_min_height(310);
        felt->add(felt_caption("Tap to jump to the wire", TextAlign::Centre));
        if (two_columns())
            add_race_controls(card, [](Row* row) {
                row->add(_felt_chip("They're off!", false, nullptr))->set_min_height(TAP)->set_disabled(true);
            });
        return;
    }
    add_race_result(felt, card);
}

// The order holds runner indices by finishing place. With the order 3, 0, ... and a pick of 3, the
// first row takes the money colour. With a pick of 0 the first row is white and the backed runner
// in second is as faint as the rest.
void CasinoScreen::add_race_result(Column* felt, const RaceCard& card) {
    for (size_t place = 0; place < card.order.size(); ++place) {
        const int horse = card.order[place];
        const bool won = place == 0;
        const Colour ink = !won ? FELT_FAINT : horse == card.pick ? FELT_MONEY : Colour(1, 1, 1);
        Row* row = felt->add(hbox(12));
        row->add<Label>(fill("%d.", place + 1), FONT_S, ink, Face::Bold)->set_min_width(44);
        row->add<Label>(std::string(card.horses[static_cast<size_t>(horse)].name), won ? FONT_M : FONT_S, ink,
                        won ? Face::Bold : Face::Regular)
            ->wide();
    }
    // What is shown is the net result: a stake of 100 with a payout of 350 reads as 250, and with
    // no payout as -100.
    felt->add(_payout_label(card.payout - card.bet, FONT_L))->set_colour(felt_money(card.payout - card.bet));
    const auto renew = then_show([this] {
        draw_race_card();
        last = {};
    });
    if (two_columns())
        add_race_controls(card, [renew](Row* row) { row->add(_gold_button("Fresh card", renew))->wide(); });
    else
        body->add(primary_button("Fresh card", renew));
}

// From the start until a new card is drawn
void CasinoScreen::add_race_controls(const RaceCard& card, std::function<void(Row*)> add_moves) {
    // The name comes from the pick kept with the card, which is the one that was raced, not from
    // the page's current choice.
    const std::string_view backed = card.horses[static_cast<size_t>(card.pick)].name;
    _bet_controls("", nullptr,
                  Round{card.bet, fill("Staked %s on %s", fmt_money(card.bet), backed), std::move(add_moves)});
}

void CasinoScreen::add_runners(const RaceCard& card) {
    Column* runners = add_card();
    runners->add(heading("Back a runner"));
    for (int i = 0; i < static_cast<int>(card.horses.size()); ++i) {
        const RaceHorse& horse = card.horses[static_cast<size_t>(i)];
        Row* row = runners->add(hbox(10));
        if (PictureView* glyph = IconView::art_node("glyphs", "horse", 52)) row->add(glyph)->set_tint(silks(horse, i));
        row->add(chip(fill("%s   ·   %.1fx%s", horse.name, horse.odds, horse.yours ? "   ·   YOURS" : ""),
                      race_pick == i, then_show([this, i] { race_pick = i; })));
    }
    // If no race comes back, no start time is set and the runners stay. Otherwise the payout is
    // hidden before the clock starts, so that the purse does not tell the result while the strip
    // runs.
    _bet_controls("They're off!", [this] {
        last = {};
        const RaceCard* race = race_run(game, bet, race_pick, rival_index);
        if (!race) return;
        hide_outcome(race->payout);
        Sfx::play("notify");
        _race_started = stage().time.seconds();
    });
}

void CasinoScreen::end_race() {
    _race_started = 0;
    animate_next_ = false; // also in the frame that began it: nothing is left to be revealed
    see_outcome();
    // Both the wire and a change of game end a race. The flag is set together with the record, so
    // a second call adds nothing to the visit, and without a race that has run it is not touched.
    if (game.race && game.race->run && !std::exchange(game.race->sess, true))
        _record(game.race->bet, game.race->payout);
}

// The race must be ended first, as that turns the animation off. It is turned on again for the one
// rebuild that shows the result.
void CasinoScreen::_finish_race() {
    end_race();
    animate_next_ = true;
    show_now();
}

} // namespace quorvane
