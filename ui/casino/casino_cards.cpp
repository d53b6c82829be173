// The card games of the casino's page: blackjack and video poker.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "catalogue/ventures.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/casino/video_poker.h"
#include "simulation/state/format.h"
#include "ui/casino/card_face.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

constexpr double TAIL = 0.15;       // after the last card of a deal
constexpr double POKER_TOLD_H = 88; // below the cards, so that nothing moves when the hand is told

// Whatever is not named here reads as a loss, so a new outcome needs a line of its own.
std::string_view outcome_text(std::string_view outcome) {
    if (outcome == "blackjack") return "Blackjack!";
    if (outcome == "win") return "You win.";
    if (outcome == "push") return "Push.";
    if (outcome == "bust") return "Bust.";
    return "Dealer wins.";
}

std::string lost_by_leaving(double staked) {
    return fill("Staked %s. Leave the table or the game and it is lost.", fmt_money(staked));
}

template <class Cards> std::vector<std::string> texts_of(const Cards& cards) {
    std::vector<std::string> texts;
    for (const Card card : cards) texts.push_back(card.text());
    return texts;
}

} // namespace

// --- Blackjack ---

// The row begins at the left, and six cards have room at their whole size: were those that lie there to move at the tap
// on "Stand", they would tell that the dealer is going to draw.
void CasinoScreen::add_hand(Column* felt, const std::vector<std::string>& cards, const Fresh& fresh, double lead) {
    constexpr double GAP = 6;
    constexpr size_t DEALT = 2; // to each side, and as many places wait for them
    constexpr double FIT = 6;
    constexpr double FELT_EDGES = 40;
    // At least 2, so that an empty hand does not divide by zero below.
    const auto count = static_cast<double>(std::max(cards.size(), DEALT));
    const double columns = std::min(width() - 2 * EDGE_PAD, Cards::WIDEST_TWO) - Cards::ACROSS;
    const double room = two_columns() ? columns / 2 - FELT_EDGES : 644;
    // In two columns the width is cut to suit six cards with their gaps. The fixed 74 of one
    // column suits eight: (644 - 6 * 8) / 8 = 74.5, while nine come down to 65.6.
    const double widest = two_columns() ? std::floor(room / FIT - GAP) : 74;
    const Vec2 whole{widest, std::round(widest * 1.4)};
    // Only the width gives way, and not below 24; the height stays, so a long hand does not make
    // the row lower.
    const double wide = std::max(24.0, std::min(whole.x, (room - GAP * count) / count));
    Row* row = felt->add(hbox(GAP));
    if (cards.empty())
        for (size_t place = 0; place < DEALT; ++place) row->add(card_place(whole.x, whole.y));
    for (size_t i = 0; i < cards.size(); ++i) {
        Panel* card = cards[i] == "?" ? card_back(wide, whole.y) : card_panel(cards[i], wide, whole.y);
        // Only the first two cards had a place waiting for them; further ones get none underneath.
        Panel* under = i < DEALT ? card_place(wide, whole.y) : nullptr;
        Control* place = lay(row, card, under, fresh.order[i], DEAL_BEAT, lead);
        // Its back lies there until it is turned over: its going would tell that the hand is over.
        if (static_cast<int>(i) == fresh.turned) place->insert(1, card_back(wide, whole.y));
    }
}

// Offers the bet without a hand and the moves with one. In two columns the table and the bet
// controls are there throughout, and the hand goes to those controls as a Round. In one column a
// card below the table holds the moves and later the result.
void CasinoScreen::_blackjack_ui() {
    const auto deal = [this] {
        // Forgets both hands, so that the cards of the next deal count as new. Settling follows at
        // once, in case the deal already ended the hand.
        dealt_.erase("bj_p");
        dealt_.erase("bj_d");
        bj_start(game, unit_id, bet, rival_index);
        _bj_settle();
    };
    if (!game.bj) {
        if (two_columns()) add_bj_table({});
        return _bet_controls("Deal", deal);
    }
    const BlackjackHand& hand = *game.bj;
    add_bj_table(hand);
    if (two_columns())
        return _bet_controls(
            "Deal", deal,
            Round{hand.bet, lost_by_leaving(hand.bet), [this](Row* row) { add_bj_buttons(row, true); }, hand.over});

    Column* card = add_card();
    // The moves stay until the last card lies: their going would tell. A tap on them shows how it ended.
    if (!hand.over || hidden_) add_bj_moves(card, hand.bet);
    // Takes copies of the outcome and the net, not the hand, as it may run later. It clears the
    // card first, which may still hold the moves.
    if (hand.over)
        once_seen(card, [this, card, outcome = hand.outcome, net = hand.payout - hand.bet] {
            card->clear();
            add_bj_result(card, outcome, net);
        });
}

// Before the first deal, the places of the cards.
void CasinoScreen::add_bj_table(const BlackjackHand& hand) {
    const std::vector<std::string> mine = texts_of(hand.player);
    std::vector<std::string> theirs = texts_of(hand.dealer);
    // The dealer's second card is not named until the hand is over; add_hand() lays a back for the
    // question mark.
    if (!hand.over && !theirs.empty()) theirs = {theirs.front(), "?"};
    const Fresh fresh_mine = _fresh_cards("bj_p", mine);
    const Fresh fresh_theirs = _fresh_cards("bj_d", theirs);
    const double p_air = fresh_mine.count * DEAL_BEAT;
    // The player's cards fall first and the dealer's start after them. At 2 new cards each, that
    // is 2 beats for the player and 4 beats and 0.15 seconds in all. The player's total shows
    // after p_air, the dealer's after air.
    const double air = p_air + fresh_theirs.count * DEAL_BEAT + TAIL;
    outcome_in(air);

    Column* felt = felt_card();
    body->add(card_root(felt));
    felt->add(felt_caption("DEALER"));
    add_hand(felt, theirs, fresh_theirs, p_air);
    const auto add_total = [&](const std::vector<Card>& cards, double size, double after_deal) {
        const int total = bj_total(cards);
        const Colour ink = total > 21 ? FELT_LOSS : Colour(1, 1, 1);
        _after_deal(felt->add(title(std::to_string(total), size, ink)), after_deal);
    };
    // Only at the end, as the total would give away the hidden card.
    if (hand.over)
        add_total(hand.dealer, FONT_M, air);
    else
        felt->add(title("", FONT_M)); // keeps the room, so that nothing moves when the hand ends
    felt->add(felt_caption("YOU"));
    add_hand(felt, mine, fresh_mine, 0);
    if (mine.empty())
        felt->add(title("", FONT_L));
    else
        add_total(hand.player, FONT_L, p_air);
    // In one column the verdict stands in the card below, from add_bj_result().
    if (!two_columns()) return;

    // The verdict's room is kept, too.
    Row* told = felt->add(hbox(24))->set_min_height(44);
    if (hand.over)
        once_seen(told, [this, told, outcome = hand.outcome, net = hand.payout - hand.bet] {
            told->add<Label>(std::string(outcome_text(outcome)), FONT_L, felt_money(net), Face::Bold);
            told->add(_payout_label(net, FONT_L, TextAlign::Left))->set_colour(felt_money(net));
        });
}

void CasinoScreen::add_bj_buttons(Row* row, bool on_felt) {
    // Makes the handler for one move: act changes the hand, then _bj_settle() looks whether that
    // ended it. Both run inside play(), and the function is held by value, since the tap comes
    // after this method is over.
    const auto move = [this](const BlackjackHand* (*act)(Game&)) {
        const auto once = [this, act] {
            act(game);
            _bj_settle();
        };
        return [this, once] { play(once); };
    };
    row->add((on_felt ? _gold_button : primary_button)("Hit", move(bj_hit)))->wide();
    row->add(on_felt ? _gold_button("Stand", move(bj_stand)) : button("Stand", move(bj_stand)))->wide();
}

void CasinoScreen::add_bj_moves(Column* card, double staked) {
    add_bj_buttons(card->add(hbox(10)), false);
    card->add(wrap_label(lost_by_leaving(staked), FONT_XS, FAINT));
}

void CasinoScreen::add_bj_result(Column* card, std::string_view outcome, double net) {
    card->add(title(std::string(outcome_text(outcome)), FONT_L, money_color(net)));
    card->add(_payout_label(net, FONT_L, TextAlign::Left));
    // Takes the finished hand away, so that _blackjack_ui() finds none and offers the bet again.
    card->add(primary_button("Deal again", then_show([this] { forfeit_bj(game); })));
}

// A finished hand counts once, however often it is shown.
void CasinoScreen::_bj_settle() {
    // The order counts: an unfinished hand leaves before sess is touched. For a finished one the
    // exchange sets the mark and returns the former value: false the first time, which goes on to
    // record, and true on later calls, which stop here.
    if (!game.bj || !game.bj->over || std::exchange(game.bj->sess, true)) return;
    _record(game.bj->bet, game.bj->payout);
    // The stake lay in the purse until now, and its going would tell that the hand is over.
    if (hidden_) hide_outcome(game.bj->payout - game.bj->bet);
}

// --- Video poker ---

void CasinoScreen::_poker_ui() {
    const auto deal = [this] {
        dealt_.erase("poker");
        // The same handler serves "Deal again", so a finished hand has to go before the next one
        // starts.
        forfeit_poker(game);
        poker_start(game, unit_id, bet, rival_index);
    };
    if (!game.poker) {
        if (two_columns()) add_empty_poker_table();
        _bet_controls("Deal", deal);
        return add_poker_pays();
    }
    const DrawHand& hand = *game.poker;
    const Fresh fresh = _fresh_cards("poker", texts_of(hand.hand));
    // Five new cards take 5 beats and 0.15 seconds; after a draw that replaced two, it is 2 beats
    // and 0.15 seconds.
    const double air = fresh.count * DEAL_BEAT + TAIL;
    outcome_in(air);
    Column* felt = felt_card();
    body->add(card_root(felt));
    add_poker_cards(felt, hand, fresh);
    Column* told = felt->add(vbox(4))->set_min_height(POKER_TOLD_H);
    if (hand.drawn) {
        // What pays nothing is named too: a pair of fours is no "No pair".
        const std::string name = hand.payout > 0 ? std::string(hand.result) : holdem_hand_name(hand.hand);
        _after_deal(told->add(title(name, FONT_M, hand.payout > 0 ? CHIP_GOLD : FELT_FAINT, TextAlign::Centre)), air);
        // A hand that only returns the stake comes to zero, though it is named in gold as a paying
        // one: 100 back for 100 gives 0.
        const double net = hand.payout - hand.bet;
        told->add(_payout_label(net, FONT_L, TextAlign::Centre, air))->set_colour(felt_money(net));
        _bet_controls("Deal again", deal);
        return add_poker_pays();
    }
    told->add(felt_caption("Tap a card to keep it", TextAlign::Centre));
    constexpr const char* RULE = "Held cards stay; the rest are replaced from the deck.";

    const auto draw = [this] {
        play([this] {
            // Records only when a hand comes back, so a draw that yields none leaves the figures
            // alone.
            if (const DrawHand* drawn = poker_draw(game)) _record(drawn->bet, drawn->payout);
        });
    };
    if (two_columns()) {
        told->add(felt_caption(RULE, TextAlign::Centre));
        _bet_controls("Deal", deal, Round{hand.bet, lost_by_leaving(hand.bet), [draw](Row* row) {
                                              row->add(_gold_button("Draw", draw))->wide();
                                          }});
        return add_poker_pays();
    }
    Column* card = add_card();
    card->add(stat_row("Staked", fmt_money(hand.bet), GOLD));
    card->add(primary_button("Draw", draw));
    card->add(wrap_label(RULE, FONT_XS, FAINT));
    card->add(wrap_label("Leave the table or the game and the hand is lost.", FONT_XS, FAINT));
    add_poker_pays();
}

double CasinoScreen::poker_card_height() const { return wide_columns() ? 230 : 150; }

void CasinoScreen::add_empty_poker_table() {
    Column* felt = felt_card();
    body->add(card_root(felt));
    Row* row = felt->add(hbox(8));
    for (int place = 0; place < 5; ++place) row->add(card_place(0, poker_card_height()))->wide();
    // The same room as below dealt cards, so the felt keeps its height when the first hand falls.
    felt->add(vbox())->set_min_height(POKER_TOLD_H);
}

void CasinoScreen::add_poker_cards(Column* felt, const DrawHand& hand, const Fresh& fresh) {
    Row* row = felt->add(hbox(8));
    for (int i = 0; i < 5; ++i) {
        const auto at = static_cast<size_t>(i);
        Button* card = make<Button>("", then_show([this, i] { poker_toggle(game, i); }));
        card->set_min_height(poker_card_height())->set_disabled(hand.drawn);
        // Each part of the button's look gets the same box, so that the gold edge of a held card
        // shows in all of them.
        for (ButtonLook::Part& part : card->change_look().parts) part.box = card_style(hand.hold[at] ? 4 : 0);
        card->add<CardFace>()->card = hand.hand[at].text();
        lay(row, card, card_place(0, poker_card_height()), fresh.order[at], DEAL_BEAT)->wide();
    }
}

void CasinoScreen::add_poker_pays() {
    begin_main();
    Column* card = add_card();
    // Clears first, so that it can run more than once: the rows depend on hidden_ and on the hand
    // at the moment they are filled.
    as_seen(card, [this, card] {
        card->clear();
        fill_poker_pays(card);
    });
}

void CasinoScreen::fill_poker_pays(Column* card) {
    card->add(heading("Pays (on your stake)"));
    for (const Db::PokerPay& row : Db::POKER_PAYS) {
        if (!(row.pays > 0)) continue;
        // Held back while hidden_ is set, as a lit row would tell the hand before its cards lie.
        const bool paid = !hidden_ && game.poker && game.poker->key == row.key;
        Row* line = card->add(
            stat_row(std::string(row.name), fill("%d x", row.pays), paid ? ACCENT : MUTED, paid ? FONT_S : FONT_XS));
        // Relies on stat_row() putting the name first, as a Label.
        if (paid) static_cast<Label*>(line->first_child())->set_colour(ACCENT);
    }
    card->add(wrap_label("A pair of jacks or better returns your stake. Anything less loses it.", FONT_XS, FAINT));
}

} // namespace quorvane
