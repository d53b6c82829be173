/*
 * Plays one hand of hold'em between the founder and a rival, from posting the blind to the result.
 * The hand lives in game.heads_up; the buttons call the simulation and then refresh(), which
 * rebuilds the page from it. A showdown is already settled in the game when the page first sees
 * it, so a timer lays out the board in steps, and until told_ is set the page draws from
 * as_seen(), a copy without the ending. The shown_ fields remember the last build, so that only
 * new cards are dealt in.
 */
#include "ui/casino/heads_up_screen.h"

#include "base/text.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/people.h"
#include "simulation/state/temper.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_heads_up_screen(Shell& shell, int rival) { return make<HeadsUpScreen>(shell, rival); }

namespace {

constexpr double CARD_W = 84;
constexpr double CARD_H = 118;
constexpr double BOARD_W = 72;
constexpr double BOARD_H = 104;
// Both the smallest blind and the unit that the offered blind and its step are rounded to.
constexpr double LEAST_BLIND = 100'000;
constexpr double USUAL_BLIND = 1'000'000;
constexpr size_t LINES_SHOWN = 5;
constexpr double TO_TURN = 1;    // seconds for the rival's cards
constexpr double TO_READ = 1.15; // and for each further one

std::string_view street_caption(std::string_view street) {
    if (street == "preflop") return "BEFORE THE FLOP";
    if (street == "flop") return "THE FLOP";
    if (street == "turn") return "THE TURN";
    return street == "river" ? "THE RIVER" : "THE BOARD";
}

std::string_view headline(std::string_view outcome) {
    if (outcome == "won") return "You take it.";
    if (outcome == "won_fold") return "They folded. Yours.";
    if (outcome == "lost") return "They take it.";
    if (outcome == "split") return "Split pot.";
    return outcome == "folded" ? "You folded." : "The cards are on the table.";
}

} // namespace

HeadsUpScreen::HeadsUpScreen(Shell& shell, int rival) : Screen(shell, PageKind::Pocket), rival_index(rival) {
    // The name, not the index, identifies the rival from here on: refresh() looks the position up
    // again, as the list can change under the page.
    if (is_rival(game, rival)) firm_ = game.rivals[static_cast<size_t>(rival)].name;
    // A purse that the blind empties has nothing left to play with.
    const double tenth = std::floor(game.personal_cash / 10 / LEAST_BLIND) * LEAST_BLIND;
    // A tenth of the purse, rounded down to a whole 100,000 and held between the limits: 3,470,000
    // gives 300,000, 50 million gives 1,000,000, and 500,000 rounds to 0 and is raised to 100,000.
    ante = std::clamp(tenth, LEAST_BLIND, USUAL_BLIND);
}

const HeadsUpHand* HeadsUpScreen::hand() const {
    if (probe_hand) return &*probe_hand;
    return game.heads_up && game.heads_up->rival == rival_index ? &*game.heads_up : nullptr;
}

void HeadsUpScreen::_build() { told_ = hand() && hand()->revealed; }

// An open hand waits for the founder, and so does one whose end nobody has seen.
void HeadsUpScreen::left() {
    if (!probe_hand && hand() && !hand()->outcome.empty() && !turning_cards()) forfeit_heads_up(game);
}

// --- The showdown ---

bool HeadsUpScreen::turning_cards() const { return !told_ && !probe_hand && hand() && hand()->revealed; }

// What the game has already paid back but the page must not show yet; add_head() takes it off the
// purse. won is net of the stake: staked 3M and won 2M hide 5M, while staked 3M and won -3M hide
// nothing.
UnseenPay HeadsUpScreen::unseen_pay() const {
    return {.to_founder = turning_cards() ? hand()->staked + hand()->won : 0};
}

HeadsUpHand HeadsUpScreen::as_seen(const HeadsUpHand& hand) const {
    HeadsUpHand seen = hand;
    if (!turning_cards()) return seen;
    seen.board.resize(open_board_);
    seen.street = open_board_ == 0 ? "preflop" : open_board_ == 3 ? "flop" : open_board_ == 4 ? "turn" : "river";
    seen.their_hand.reset();
    // Needs the showdown's line to be the last in a log that is not empty.
    seen.log.pop_back(); // which hand beats which
    seen.outcome = "";
    seen.won = 0;
    return seen;
}

// One beat of the showdown. A board last seen empty goes 0, 3, 4, 5, the flop coming as one, and
// the beat after the last card sets told_. If the river was already open, the first beat tells the
// result.
void HeadsUpScreen::open_next() {
    if (!turning_cards()) return;
    // The rebuild below replaces the buttons, so a finger that is down is waited for, in tries
    // 0.05 seconds apart.
    if (shell.pointer_down()) return beat_.start(0.05);
    if (visible()) stage().input.page_changes();
    if (open_board_ < hand()->board.size()) {
        open_board_ = std::max<size_t>(3, open_board_ + 1);
        beat_.start(TO_READ);
        Sfx::play("card");
    } else {
        told_ = true;
    }
    refresh();
    shell.consumed_redraw();
}

// --- The page ---

void HeadsUpScreen::refresh() {
    const int offset = begin_rebuild();
    const Rival* rival = rival_by_name(game, firm_);
    if (!rival) {
        Column* card = add_card();
        card->add(wrap_label("They are no longer trading."));
        card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        return end_rebuild(offset);
    }
    // hand() compares against this index, so it has to be brought up to date before hand() is
    // called.
    rival_index = rival_position(game, firm_);
    const HeadsUpHand* played = hand();
    // Outside a showdown these follow the game. During one they keep their last values:
    // open_board_ is where the turning starts, and a fresh can_lose_ could give the result away.
    if (!turning_cards()) {
        open_board_ = played ? played->board.size() : 0;
        can_lose_ = house_limit(game, rival_index);
    } else if (!beat_.running()) {
        // Only when the timer is idle, so a refresh in mid-showdown does not put off the next
        // card.
        beat_.start(TO_TURN);
    }
    add_head(*rival);
    if (played) {
        const HeadsUpHand shown = as_seen(*played);
        // The order matters: the first two calls compare against shown_mine_ and shown_board_,
        // which add_my_cards() then updates.
        add_their_cards(shown);
        add_board(shown);
        add_my_cards(shown);
        begin_beside();
        if (!shown.log.empty()) add_log(shown);
        if (shown.revealed || !shown.outcome.empty())
            add_result(shown);
        else
            shown.to_call > 0 ? add_answers(shown) : add_moves(shown);
    } else {
        // With no hand on the table the record is cleared, so the next one is dealt in from its
        // first card and its showdown is turned afresh.
        shown_board_ = 0;
        shown_mine_ = shown_theirs_ = told_ = false;
        begin_beside();
        add_blind_card(*rival);
    }
    end_rebuild(offset);
}

void HeadsUpScreen::add_head(const Rival& rival) {
    Column* card = add_card();
    Row* top = card->add(hbox());
    // Red as long as it costs the hand
    const bool costs = hand() && as_seen(*hand()).outcome.empty();
    top->add(costs ? solid_button("‹ Leave", BAD.darker(0.12f), leave(), true) : small_button("‹ Leave", leave()));
    top->add(spacer());
    top->add(pill(fmt_money(game.personal_cash - unseen_pay().to_founder), LINK));

    const CeoStyle& temper = ceo_style(game, rival.name);
    Row* row = card->add(hbox(14));
    row->add(IconView::avatar(face_for_name(rival.ceo), 72, "?"));
    Column* who = row->add(vbox(2));
    who->add(title(rival.ceo.empty() ? "A founder" : rival.ceo, FONT_M));
    who->add(label(rival.name, FONT_XS, MUTED))->set_mode(Label::Ended)->wide();
    who->add(label(std::string(temper.name), FONT_XS, WARN));

    const PokerStyle& style = poker_style(temper.key);
    // The tiny addition is for products that fall just short: 0.29 * 100 is 28.999999999999996,
    // which would be cut to 28.
    card->add(stat_row("Bluffs about", fill("%d%% of the time", style.bluff * 100 + 1e-9)));
    card->add(stat_row("Pays off to", fill("%dx the blind", style.calls_to)));
    card->add(stat_row("Can lose", "up to " + fmt_money_short(can_lose_)));
}

// Unlike left(), this also gives up a hand that is still open.
Callback HeadsUpScreen::leave() {
    return [this] {
        // Another founder's hand waits for its own page.
        if (game.heads_up && game.heads_up->rival == rival_index) forfeit_heads_up(game);
        shell.pop_screen();
    };
}

void HeadsUpScreen::add_blind_card(const Rival& rival) {
    const double most = std::max(LEAST_BLIND, game.personal_cash);
    ante = std::clamp(ante, LEAST_BLIND, most);
    Column* card = add_card();
    card->add(heading("Blind"));
    card->add(title(fmt_money(ante), FONT_XL, GOLD));
    card->add(
        wrap_label(fill("Both of you post it before a card is dealt. Every bet after that is measured against it. "
                        "The house keeps %d%% of the pot, whoever wins it.",
                        std::lround(HOLDEM_RAKE * 100))));
    // Five percent of the purse to the nearest 100,000: 7.4 million gives 370,000 and so 400,000.
    // Below a million it rounds to 0, which the stepper call raises to the least blind.
    const double step = std::floor(game.personal_cash * 0.05 / LEAST_BLIND + 0.5) * LEAST_BLIND;
    card->add(stepper(ante, std::max(LEAST_BLIND, step), then_refresh([this](double sum) { ante = sum; }),
                      {.formatter = fmt_money, .min = LEAST_BLIND, .max = most}));
    if (!table_ready(game, rival.name)) {
        card->add(wrap_label(fill("They have played you this month and gone back to work. Come back in %s.",
                                  counted(table_wait(game, rival.name), "month")),
                             FONT_S, WARN));
        card->add(primary_button("Not dealing"))->set_disabled(true);
        return;
    }
    if (house_limit(game, rival_index) < 1) {
        card->add(wrap_label(rival_stake(rival) >= 1
                                 ? "All of their firm is yours, so there is nothing to win from them."
                                 : "Their firm has nothing left to lose.",
                             FONT_S, WARN));
        card->add(primary_button("Not dealing"))->set_disabled(true);
        return;
    }
    card->add(primary_button("Sit down",
                             [this] {
                                 rival_index = rival_position(game, firm_);
                                 forfeit_heads_up(game); // a hand left open elsewhere
                                 if (start_holdem(game, rival_index, ante)) Sfx::play("card");
                                 show_moves();
                             }))
        ->set_deliberate() // the blind is posted at once
        ->set_disabled(game.personal_cash < ante);
}

// --- The hand ---

// The cards that won wear a gold edge.
double HeadsUpScreen::gold_edge(const HeadsUpHand& hand, Card card) {
    if (!hand.their_hand || !hand.my_hand || hand.outcome.empty()) return 0;
    const auto wins = [card](const BestHand& best, const BestHand& other) {
        // Equal values count as a win, so a split pot marks the best five of both hands.
        return best.value >= other.value && std::ranges::count(best.five, card) > 0;
    };
    return wins(*hand.my_hand, *hand.their_hand) || wins(*hand.their_hand, *hand.my_hand) ? 4 : 0;
}

// Two cards beside what they are worth.
Row* HeadsUpScreen::add_hole(std::string_view whose, std::string worth, double size, Colour ink) {
    Row* row = add_card()->add(hbox(10));
    // This column must stay the row's first child and the worth its second line: add_my_cards()
    // finds that label by position.
    Column* told = row->add(vbox(6));
    told->add(wrap_title(upper(whose), FONT_XS));
    told->add(wrap_label(std::move(worth), size, ink));
    return row;
}

void HeadsUpScreen::add_their_cards(const HeadsUpHand& hand) {
    const bool known = hand.revealed && hand.their_hand;
    Row* row = add_hole(hand.ceo.empty() ? "Them" : hand.ceo, known ? hand.their_hand->name : "", FONT_S, TEXT);
    for (size_t i = 0; i < hand.theirs.size(); ++i) {
        Panel* shown =
            row->add(hand.revealed ? card_panel(hand.theirs[i], CARD_W, CARD_H, gold_edge(hand, hand.theirs[i]))
                                   : card_back(CARD_W, CARD_H));
        // Dealt in on the first build of a hand, while shown_mine_ is still false, and again when
        // the backs become faces.
        if (hand.revealed != shown_theirs_ || !shown_mine_) deal_in(shown, static_cast<int>(i), 0.12);
    }
    shown_theirs_ = hand.revealed;
}

void HeadsUpScreen::add_board(const HeadsUpHand& hand) {
    Column* felt = felt_card();
    body->add(card_root(felt));
    felt->add(felt_caption(std::string(street_caption(hand.street)), TextAlign::Centre));
    Row* row = felt->add(make<Row>(8))->fit_x(Fit::Centre);
    for (size_t i = 0; i < 5; ++i) {
        if (i >= hand.board.size()) {
            row->add(card_place(BOARD_W, BOARD_H));
            continue;
        }
        Panel* card = row->add(card_panel(hand.board[i], BOARD_W, BOARD_H, gold_edge(hand, hand.board[i])));
        // Counted from the first new card, so the turn after a flop gets 0 and does not wait for
        // the three cards already lying there.
        if (i >= shown_board_) deal_in(card, static_cast<int>(i - shown_board_), 0.12);
    }
    Row* pot = felt->add(hbox(8));
    pot->add(felt_caption("Pot"));
    pot->add<Label>(fmt_money(hand.pot), FONT_M, CHIP_GOLD, Face::Bold);
}

void HeadsUpScreen::add_my_cards(const HeadsUpHand& hand) {
    const bool known = hand.mine.size() + hand.board.size() >= 5;
    Row* row = known ? add_hole("You", holdem_best(hand.mine, hand.board).name, FONT_S, TEXT)
                     : add_hole("You", "Two cards and a long way to go.", FONT_XS, FAINT);
    // A hand is read once its cards have landed.
    if (hand.board.size() > shown_board_) show_after(row->first_child()->child(1), 0.12 * hand.board.size() + 0.1);
    shown_board_ = hand.board.size();
    for (size_t i = 0; i < hand.mine.size(); ++i) {
        Panel* shown = row->add(card_panel(hand.mine[i], CARD_W, CARD_H, gold_edge(hand, hand.mine[i])));
        if (!shown_mine_) deal_in(shown, static_cast<int>(i), 0.12);
    }
    shown_mine_ = true;
}

void HeadsUpScreen::add_log(const HeadsUpHand& hand) {
    Column* card = add_card();
    card->set_spacing(2);
    const size_t count = hand.log.size();
    // The last five lines at most: of seven, those at 2 to 6. The min keeps the unsigned start
    // from wrapping on a short log.
    for (size_t i = count - std::min(count, LINES_SHOWN); i < count; ++i)
        card->add(wrap_label(hand.log[i], FONT_XS, i + 1 == count ? TEXT : FAINT));
    // The moves stay where they are below it.
    for (size_t i = count; two_columns() && i < LINES_SHOWN; ++i) card->add(label(" ", FONT_XS));
}

// --- Moves ---

Callback HeadsUpScreen::move(std::string_view action, double amount) {
    // The view is captured, not its text, so action must outlive the button; string literals do.
    return [this, action, amount] {
        Sfx::play(action == "call" || action == "bet" ? "chip" : "card");
        holdem_act(game, action, amount);
        show_moves();
    };
}

// On a phone the moves stand at the page's foot, and stay there while the hand's story grows above them.
void HeadsUpScreen::show_moves() {
    refresh();
    // The farthest offset depends on the heights of the new cards, so layout comes before
    // scrolling.
    stage().layout();
    if (!two_columns()) scroller->set_offset(scroller->farthest());
    shell.consumed_redraw();
}

// The buttons that take each other's place stand at the same height: below one line, and over another.
Column* HeadsUpScreen::add_action_card(Control* head) {
    Column* card = add_card();
    card->add(head)->set_min_height(48);
    return card;
}

void HeadsUpScreen::add_answers(const HeadsUpHand& hand) {
    const double pocket = game.personal_cash;
    Column* card = add_action_card(wrap_label(fill("They want %s to see it.", fmt_money(hand.to_call)), FONT_S, WARN));
    Row* row = card->add(hbox(10));
    // A purse short of the bet can still call with what it has: 2M to call and 1.5M in hand reads
    // as all in for 1.5M.
    const std::string call =
        pocket >= hand.to_call ? "Call " + fmt_money(hand.to_call) : "All in " + fmt_money(std::max(0.0, pocket));
    // A street is read before it is paid for.
    row->add(primary_button(call, move("call")))
        ->set_deliberate()
        ->set_text_clipped(true)
        ->set_disabled(pocket <= 0)
        ->wide(2);
    row->add(sell_button("Fold", move("fold")))->set_deliberate()->wide(); // "Bet" stood here a moment ago
    add_staked(card, hand);
}

void HeadsUpScreen::add_moves(const HeadsUpHand& hand) {
    const double pocket = game.personal_cash;
    // Sixty percent of the pot, at least the blind, at most the purse: a pot of 4M with a blind of
    // 1M gives 2.4M, or 1.5M if that is all there is.
    const double bet = std::min(std::max(hand.pot * 0.6, hand.ante), pocket);
    const bool all_in = bet >= pocket && pocket > 0;
    Column* card = add_action_card(
        wrap_label("Betting into a founder who does not fold is how you pay for the privilege.", FONT_XS, FAINT));
    Row* row = card->add(hbox(10));
    row->add(button("Check", move("check")))->set_deliberate()->wide();
    row->add(tinted_button((all_in ? "All in " : "Bet ") + fmt_money_short(bet), GOLD, move("bet", bet)))
        ->set_deliberate()
        ->set_disabled(pocket <= 0 || hand.raises >= HOLDEM_MAX_RAISES)
        ->wide();
    add_staked(card, hand);
}

void HeadsUpScreen::add_staked(Column* card, const HeadsUpHand& hand) {
    card->add(wrap_label(fill("Staked %s. Leave the table or the game and it is lost.", fmt_money(hand.staked)),
                         FONT_XS, FAINT));
}

void HeadsUpScreen::add_result(const HeadsUpHand& hand) {
    // No outcome yet means the cards are still being turned: the headline stays neutral, the sum
    // is left out and Done is disabled until the last beat rebuilds the page.
    const bool told = !hand.outcome.empty();
    const Colour colour = money_color(hand.won);
    Row* row = hbox(8);
    row->add(title(std::string(headline(hand.outcome)), FONT_M, colour))->fit_y(Fit::Centre);
    if (told) row->add(title((hand.won > 0 ? "+" : "") + fmt_money(hand.won), FONT_L, colour, TextAlign::Right));
    Column* card = add_action_card(row);
    // "Call" stood here a moment ago, and the cards are still to be read.
    card->add(primary_button("Done", leave()))->set_deliberate()->set_disabled(!told);
    card->add(wrap_label("Money across this table moves through their company's earnings, so a good night dents their "
                         "share price and a bad one funds them.",
                         FONT_XS, FAINT));
}

} // namespace quorvane
