// The roulette panel of the casino's page.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "scene/tween.h"
#include "ui/casino/roulette_wheel.h"

#include <array>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// The key selects the entry in ROULETTE_BETS and is what a tap hands back. The text is merely what
// stands on the cell.
struct OutsideBet {
    std::string_view key;
    std::string_view text;
    Colour fill;
};
// The order is the one on the cloth: one row of six when it lies down, or low, even, red above
// black, odd, high when it stands up.
constexpr std::array<OutsideBet, 6> OUTSIDE = {{{"low", "1-18", FELT},
                                                {"even", "EVEN", FELT},
                                                {"red", "RED", CHIP_RED},
                                                {"black", "BLACK", CHIP_BLACK},
                                                {"odd", "ODD", FELT},
                                                {"high", "19-36", FELT}}};

// The number matters to a straight bet alone: "straight" with 17 gives "number 17", while any
// other key gives its name from the table in lower case.
std::string bet_name(std::string_view key, int pick) {
    return key == "straight" ? fill("number %d", pick) : lower(ROULETTE_BETS[key].name);
}

// Zero is tested first, as it is neither red nor black.
Colour number_ink(int number) { return number == 0 ? ACCENT : roulette_is_red(number) ? BAD : TEXT; }

// The number on show runs through pockets from anywhere but the one where the ball will lie, which would tell it.
void run_through_pockets(Label* shown, int number, int from) {
    const auto show = [shown](int passing) {
        shown->set_text(std::to_string(passing))->set_colour(number_ink(passing));
    };
    // The label was made with the winning number in it. This replaces it at once, before the first
    // step of the tween.
    show(pocket_at(from));
    Tween& run = tween(shown);
    // Each step moves on by five places, so from 2 the run goes 2, 7, 12 and so on. The pauses
    // come from the wheel's own step times, which keeps the number in pace with it.
    for (int step = 0; step < WHEEL_STEPS; ++step) {
        const int passing = pocket_at(5 * step + from);
        run.call([show, passing] { show(passing); }).wait(wheel_step_seconds(step));
    }
    // Only now is the real number set. It is squeezed to 0.7 of its height and springs back within
    // 0.2 seconds.
    run.call([show, shown, number] {
           show(number);
           shown->set_scale({1, 0.7});
       })
        .scale({1, 1}, 0.2, Curve::Overshoot);
}

// The cloth with a cell for every bet.
class BettingFelt {
  public:
    using Choose = std::function<void(std::string_view bet, int pick)>;

    // The number counts only when the bet is "straight", but it is kept through the other bets
    // too.
    std::string_view bet; // selected, with its number
    int pick = 0;
    // Minus one stands for no result, as no cell has that number.
    int landed = -1; // where the ball lies
    // In seconds. Zero marks the landed cell at once.
    double air = 0;  // until the ball is there
    Choose choose;

    // The wide layout, with zero at the left of three rows of twelve numbers.
    void lie_down(Column* card) const {
        Row* top = card->add(hbox(GAP));
        top->add(number(0))->set_min_width(54)->wide(0)->fit_y(Fit::Fill);
        Grid* numbers = top->add(grid(12, GAP));
        // The grid is filled row by row, but the numbers climb by column. The top row is 3, 6, ...
        // 36 and the bottom one 1, 4, ... 34; row 1, column 2 gives 3 * 2 + 3 - 1 = 8.
        for (int row = 0; row < 3; ++row)
            for (int column = 0; column < 12; ++column) numbers->add(number(3 * column + 3 - row));
        add_dozens(card);
        Row* outside = card->add(hbox(GAP));
        for (const OutsideBet& cell : OUTSIDE) outside->add(outside_bet(cell));
    }
    // The narrow layout, with zero across the top and the numbers in reading order, six to a row.
    // It offers the same bets as the wide one.
    void stand_up(Column* card) const {
        card->add(number(0));
        Grid* numbers = card->add(grid(6, GAP));
        for (int on = 1; on < ROULETTE_POCKETS; ++on) numbers->add(number(on));
        add_dozens(card);
        Grid* outside = card->add(grid(3, GAP));
        for (const size_t at : {0, 1, 2, 3, 4, 5}) outside->add(outside_bet(OUTSIDE[at]));
    }

  private:
    static constexpr double GAP = 4;

    static void set_look(Button* cell, const StyleBox& box) {
        ButtonLook& look = cell->change_look();
        // The loop overwrites every part, so the hover and pressed fills have to be set after it.
        for (ButtonLook::Part& part : look.parts) part = {_pad(box, 2, 4), {1, 1, 1}};
        look[ButtonLook::Hover].box.fill = box.fill.lighter(0.1f);
        look[ButtonLook::Pressed].box.fill = box.fill.darker(0.2f);
    }
    Button* cell(std::string text, Colour fill, double height, std::string_view key, int on) const {
        // With "red" chosen and 17 still kept as the number, only RED is lit. With "straight" and
        // 17, only the cell 17 is.
        const bool selected = bet == key && (key != "straight" || pick == on);
        // The callback is copied into the button, because this object is gone once the page is
        // built while the buttons live on. The key is held as a view, so it must point to text
        // that outlasts the button, as the literals here do.
        Button* made = make<Button>(std::move(text), [choose = choose, key, on] { choose(key, on); });
        made->set_min_height(height)->wide()->set_text_clipped(true)->set_size_of_text(FONT_XS)->set_face(Face::Bold);
        set_look(made, selected ? _box(fill.lighter(0.22f), 6, CHIP_GOLD, 3) : _box(fill, 6, fill.lighter(0.18f), 1));
        return made;
    }
    Button* number(int on) const {
        const Colour fill = pocket_colour(on);
        Button* made = cell(std::to_string(on), fill, 56, "straight", on);
        if (on != landed) return made;
        // The look is worked out now and carried by value, so it can be applied after this object
        // is gone. It replaces the look of a selected cell as well.
        const auto land = [made, box = _box(fill.lighter(0.34f), 6, {1, 1, 1}, 5)] { set_look(made, box); };
        // While the ball is in the air the cell waits, or the cloth would tell the number before
        // the wheel does.
        if (air > 0)
            tween(made).wait(air).call(land);
        else
            land();
        return made;
    }
    // The current number goes along as the pick, so a tap on an outside bet does not lose the
    // number chosen before.
    Button* outside_bet(const OutsideBet& on) const { return cell(std::string(on.text), on.fill, 52, on.key, pick); }
    void add_dozens(Column* card) const {
        Row* row = card->add(hbox(GAP));
        for (const std::string_view key : {"dozen1", "dozen2", "dozen3"})
            row->add(cell(std::string(ROULETTE_BETS[key].name), FELT, 52, key, pick));
    }
};

} // namespace

void CasinoScreen::_roulette_ui() {
    constexpr double WHEEL_SIZE = 240;
    // Null when the last round shown was not roulette, or when there was none. Wheel, texts and
    // cloth then show no result.
    const auto* result = std::get_if<RouletteShown>(&last);
    // The delay applies only to the rebuild that follows a spin. Any other rebuild shows the same
    // result at rest.
    const double air = animate_next_ ? WHEEL_SECONDS : 0;
    Row* table = add_card()->add(hbox(12));
    RouletteWheel* wheel =
        result ? make<RouletteWheel>(result->number, result->wheel_from, result->wheel_to) : make<RouletteWheel>(-1);
    table->add(wheel)->set_min_size(WHEEL_SIZE, WHEEL_SIZE)->wide();
    Column* told = table->add(vbox(2))->pack(Pack::Centre);
    told->wide();
    if (result) {
        outcome_in(air);
        const int number = result->number;
        Label* shown = told->add(title(std::to_string(number), 76, number_ink(number), TextAlign::Centre));
        if (animate_next_) {
            wheel->spin();
            run_through_pockets(shown, number, visit.spins);
        }
        const std::string_view colour = number == 0 ? "zero" : result->red ? "red" : "black";
        // The colour, the payout and the verdict all wait for the same time as the ball, since any
        // of them would give the result away.
        _after_deal(told->add(title(std::string(colour), FONT_S, MUTED, TextAlign::Centre)), air);
        told->add(_payout_label(result->net, FONT_M, TextAlign::Centre, air));
        Column* verdict = told->add(vbox(4));
        verdict->add(result->won ? pill("WON", ACCENT) : pill("LOST", BAD));
        verdict->add(wrap_label(fill("%d came up  ·  you backed %s", number, result->backed), FONT_XS))
            ->set_align(TextAlign::Centre);
        _after_deal(verdict, air);
    } else {
        told->add(title("Place your bets.", FONT_M, MUTED, TextAlign::Centre));
    }

    Column* cloth = felt_card();
    body->add(card_root(cloth));
    cloth->set_spacing(4);
    const BettingFelt felt{roulette_bet, roulette_pick, result ? result->number : -1, result ? air : 0,
                           then_show([this](std::string_view chosen, int pick) {
                               roulette_bet = chosen;
                               roulette_pick = pick;
                           })};
    // Remembered so that resized() rebuilds the page only when the width crosses the limit.
    wide_felt_ = width() >= FELT_WIDE_MIN;
    wide_felt_ ? felt.lie_down(cloth) : felt.stand_up(cloth);

    _bet_controls("Spin the wheel", [this] {
        // A refused spin leaves the last result and the visit's record as they were.
        const auto spun = roulette(game, unit_id, roulette_bet, bet, roulette_pick, rival_index);
        if (!spun) return;
        // How far the wheel turns is up to the moment, and the next spin begins where it stands.
        const auto* before = std::get_if<RouletteShown>(&last);
        // Only the fraction of a turn counts as the place where the wheel stands: after 1.43 it
        // starts from 0.43. It is read before the result is replaced, as the pointer looks into
        // the old one.
        const double from = before ? std::fmod(before->wheel_to, 1) : 0;
        // Between one turn and just under two: a remainder of 500 gives about 1.50, so a wheel
        // that starts from 0.43 ends near 1.93.
        const double turns = 1 + static_cast<double>(stage().time.milliseconds() % 997) / 997;
        // The name of the bet is stored with the result, so that choosing another cell afterwards
        // does not change what the verdict says was backed.
        last = RouletteShown{*spun, bet_name(roulette_bet, roulette_pick), from, from + turns};
        _record(spun->bet, spun->payout);
    });

    const RouletteBet& chosen = ROULETTE_BETS[roulette_bet];
    Column* selection = add_card();
    selection->add(stat_row("Betting on", bet_name(roulette_bet, roulette_pick), GOLD));
    selection->add(stat_row("Pays", fill("%d to 1", chosen.pays)));
    selection->add(stat_row("Chance", std::string(chosen.chance)));
    // The edge is one pocket in 37: an even-money bet wins on 18 and loses on 19, which is 1/37 or
    // about 2.7% of the stake.
    selection->add(wrap_label("Single zero: the house edge is 2.7% on every bet here.", FONT_XS, FAINT));
}

} // namespace quorvane
