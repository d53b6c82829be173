// What the founder does at the ring table: takes a seat, plays a hand, and stands up.
#include "ui/casino/table_screen.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/casino/holdem.h"
#include "simulation/state/format.h"
#include "ui/casino/felt.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

constexpr double THOUSAND = 1000;
// Rounds to the nearest thousand, halves upwards: 2,499 gives 2,000 and 2,500 gives 3,000.
double whole_thousands(double sum) { return std::floor(sum / THOUSAND + 0.5) * THOUSAND; }

constexpr double BAR_H = 56;
// Measured from the page's foot to the bar's top, so a bar of 56 leaves 22 free below it.
constexpr double BAR_ABOVE_FOOT = 78;
constexpr double EDGE = 20;

} // namespace

// --- The seat ---

void TableScreen::add_sit_down_card() {
    Column* card = Ui::card();
    card->add(heading("Sit down"));
    if (!table_can_sit(game))
        card->add(
            wrap_label(fill("The founders have played you this month and gone back to work. The table deals again "
                            "in %s.",
                            counted(table_wait_months(game), "month")),
                       FONT_S, WARN));
    else if (table_founders(game).empty())
        card->add(wrap_label("Nobody to play against."));
    else
        add_stakes(card);
    put_centred(card_root(card), size() / 2, std::min(width() - 2 * EDGE, 620.0));
}

void TableScreen::add_stakes(Column* card) {
    const double pocket = game.personal_cash;
    // The first proposal follows the purse: with 4,000,000 in cash the small blind is 2,000, the
    // big one 4,000 and the buy-in 400,000, a tenth of the cash. Zero means that nothing has been
    // chosen yet; _build() sets it back to that when the cash no longer covers the stakes.
    if (small_blind <= 0) small_blind = std::max(THOUSAND, whole_thousands(pocket * 0.0005));
    const double big_blind = 2 * small_blind;
    const double least = TABLE_MIN_BB * big_blind;
    if (buyin <= 0) buyin = std::min(pocket, 100 * big_blind);
    // What higher blinds alone ask for goes again with them.
    const double paid = clamp_lower(buyin, least, std::max(least, pocket));
    const int most = static_cast<int>(table_founders(game).size());
    // The clamp needs at least one founder, or its lower bound would exceed its upper one.
    // add_sit_down_card() sees to that by coming here only when the list is not empty.
    seats = std::clamp(seats, 1, most);
    // Wraps a setter so that the card is built again after each change, because the limits and
    // steps of the other steppers depend on it.
    const auto then_show = [this](auto change) {
        return [this, change](double chosen) {
            change(chosen);
            show_now();
        };
    };

    card->add(label("Blinds", FONT_S, MUTED));
    // A step is half the blind, rounded afterwards: from 3,000 up by 1,500 gives 4,500, which
    // becomes 5,000. The upper limit is the highest blind in whole thousands whose least buy-in
    // the cash still covers.
    card->add(stepper(small_blind, std::max(THOUSAND, small_blind * 0.5),
                      then_show([](double sum) { small_blind = whole_thousands(std::max(sum, THOUSAND)); }),
                      {.formatter = [](double sum) { return fill("%s / %s", fmt_money(sum), fmt_money(2 * sum)); },
                       .min = THOUSAND,
                       .max = std::max(THOUSAND, std::floor(pocket / (2 * TABLE_MIN_BB * THOUSAND)) * THOUSAND)}));
    card->add(label(fill("Buy-in  ·  at least %d big blinds", TABLE_MIN_BB), FONT_S, MUTED));
    // Steps by a quarter of the sum shown, but by ten big blinds at least.
    card->add(stepper(
        paid, std::max(10 * big_blind, std::floor(paid * 0.25 + 0.5)), then_show([](double sum) { buyin = sum; }),
        {.formatter =
             [big_blind](double sum) { return fill("%s  (%d bb)", fmt_money(sum), sum / std::max(big_blind, 1.0)); },
         .min = least,
         .max = std::max(least, pocket)}));
    card->add(label("Founders at the table", FONT_S, MUTED));
    card->add(stepper(seats, 1, then_show([](double count) { seats = static_cast<int>(count); }),
                      {.min = 1, .max = static_cast<double>(most)}));
    card->add(
        wrap_label(fill("The house keeps %d%% of every pot. %d hands a sitting, then the founders go back to work "
                        "for a month. Nobody pays more than their firm is worth.",
                        std::lround(HOLDEM_RAKE * 100), TABLE_HANDS),
                   FONT_XS, FAINT));
    // Without the least buy-in the steppers still show their lowest values, so the button itself
    // has to refuse.
    card->add(primary_button("Sit down", [this] { sit_down(); }))->set_disabled(pocket < least);
}

void TableScreen::sit_down() {
    game.table_paced = true; // a save that emptied the table has cleared it
    // When the table does not start, nothing is dealt, and the redraw shows the sit-down card or
    // whatever now holds.
    if (table_start(game, buyin, small_blind, seats)) {
        Sfx::play("notify");
        table_deal(game);
    }
    show_now();
}

void TableScreen::stand_up() {
    // The chips are cashed in before the page goes, since the visit that table_leave() returns is
    // what carries the result for the toast. Without a visit the page just closes.
    if (const auto visit = table_leave(game))
        shell.toast((visit->net >= 0 ? "Won " : "Lost ") + fmt_money(std::abs(visit->net)) + " at the table.");
    shell.pop_screen();
}

// --- A hand ---

void TableScreen::act(std::string_view action, double amount) {
    // The raise row belongs to the decision just taken and must not stand open at the next one.
    raising_ = false;
    Sfx::play(action == "fold" || action == "check" ? "card" : "chip");
    table_act(game, action, amount);
    show_now();
}

void TableScreen::add_actions() {
    const RingTable& table = *game.table;
    // While the board is still being turned, the hand is already settled in the game's state. A
    // button to deal or cash out would give that away and cut the showdown short.
    if (turning_cards()) return;
    Row* bar = hbox(10);
    if (table_your_turn(game)) {
        add_moves(bar);
    } else if (table.phase == "showdown" && table.hand_no < TABLE_HANDS) { // without chips it closes the table
        bar->add(primary_button("Deal the next hand",
                                [this] {
                                    raising_ = false;
                                    Sfx::play("card");
                                    table_deal(game);
                                    show_now();
                                }))
            ->wide();
    } else if (table.phase == "showdown" || table.phase == "closed") {
        // After the last hand the showdown stays on view, and leaving is the one move offered.
        bar->add(primary_button(table.phase == "showdown" ? "Cash out" : "Stand up", [this] { stand_up(); }))->wide();
    }
    for (Control* button : bar->children()) button->set_min_height(BAR_H);
    put(bar, {width() / 2, height() - BAR_ABOVE_FOOT}, std::min(width() - 2 * EDGE, Screen::MAX_BODY_W));
}

void TableScreen::add_moves(Row* bar) {
    const double owed = table_to_call(game);
    bar->add(sell_button("Fold", [this] { act("fold"); }))->wide();
    const bool checks = owed <= 0;
    bar->add(button(checks ? "Check" : "Call " + fmt_money(owed), [this, checks] { act(checks ? "check" : "call"); }))
        ->set_deliberate() // the next street may come at once, and is to be read first
        ->set_text_clipped(true)
        ->wide(1.4);
    // A raise needs chips beyond the call, with a hundredth as tolerance for rounding, and a round
    // that has not used up its raises.
    const bool may_raise = game.table->seats[0].stack > owed + 0.01 && game.table->raises < TABLE_MAX_RAISES;
    bar->add(_gold_button(checks ? "Bet" : "Raise",
                          [this] {
                              raising_ = !raising_;
                              // Opening the row starts from the least raise again, whatever was
                              // picked before.
                              raise_to_ = table_min_raise_to(game);
                              show_now();
                          }))
        ->set_disabled(!may_raise)
        ->wide();
    if (raising_ && may_raise) add_raise_row();
}

void TableScreen::add_raise_row() {
    const TableSeat& you = game.table->seats[0];
    const double cap = you.bet + you.stack;
    // A stack below the least raise can only go all in.
    const auto held = [least = table_min_raise_to(game), cap](double sum) { return clamp_upper(sum, least, cap); };
    // Held again at each build, since raise_to_ was stored earlier and the bounds come from the
    // table as it is now.
    raise_to_ = held(raise_to_);
    struct Choice {
        const char* name;
        double sum;
    };
    const double bet = game.table->cur_bet;
    const double pot = table_pot(game);
    Row* row = hbox(8);
    for (const Choice& choice :
         {Choice{"Min", 0}, Choice{"½ pot", bet + pot * 0.5}, Choice{"Pot", bet + pot}, Choice{"All in", cap}}) {
        // Sums are totals to raise to, not amounts on top. With a bet of 200 and a pot of 600,
        // half the pot is 500 and the pot 800. "Min" passes 0 and is lifted to the least raise.
        const double sum = held(choice.sum);
        row->add(_felt_chip(choice.name, std::abs(raise_to_ - sum) < 1, [this, sum] {
            raise_to_ = sum;
            show_now();
        }));
    }
    // At the cap the move is sent as "allin" without a sum; the hundredth absorbs rounding.
    row->add(_gold_button("To " + fmt_money(raise_to_),
                          [this, cap] { raise_to_ >= cap - 0.01 ? act("allin") : act("raise", raise_to_); }))
        ->set_size_of_text(FONT_S)
        ->set_min_width(170);
    for (Control* control : row->children()) control->set_min_height(50);
    // The row starts 66 above the bar and is 50 high, which leaves 16 between them.
    put(row, {width() / 2, height() - BAR_ABOVE_FOOT - 66}, std::min(width() - 2 * EDGE, Screen::MAX_BODY_W));
}

} // namespace quorvane
