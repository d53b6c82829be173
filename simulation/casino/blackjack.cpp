/*
 * Plays one hand that lives in game.bj across several calls. bj_start deals it, bj_hit and
 * bj_stand move it on, and each way of ending runs through settle, which moves the money and sets
 * `over`. A settled hand stays in place, so that it can still be read, until the next start or a
 * forfeit.
 */
#include "simulation/casino/blackjack.h"

#include "base/clamp.h"
#include "simulation/casino/casino.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int MOST = 21;
constexpr int DEALER_STANDS = 17;
// Aces are stored above the king, so bj_total has to test for them before it caps court cards at
// 10.
constexpr int ACE = 14;

Card deal(Game& game, BlackjackHand& hand) {
    if (hand.left == 0) {
        shuffle_decks(game._rng, hand.shoe);
        hand.left = hand.shoe.size();
    }
    // Cards come off the back of the shoe, and `left` is both the count and the position: with 52
    // left, the next card is at index 51.
    return hand.shoe[--hand.left];
}

bool is_natural(std::span<const Card> hand) { return hand.size() == 2 && bj_total(hand) == MOST; }

double pays(std::string_view outcome) {
    // Factors include the stake: 100 on a natural returns 250, a gain of 150. "lose" and "bust"
    // both fall through to 0.
    if (outcome == "blackjack") return 2.5;
    if (outcome == "win") return 2;
    return outcome == "push" ? 1 : 0;
}

void settle(Game& game, BlackjackHand& hand, std::string_view outcome) {
    hand.outcome = outcome;
    // The stake was never taken from the pocket, so this one call books the whole result. Callers
    // check `over` first, or a hand would be paid twice.
    hand.payout = _settle_bet(game, hand.unit, hand.bet, hand.bet * pays(outcome), hand.rival);
    hand.over = true;
}

// A player's natural beats every hand but the dealer's own; a 21 of more cards ties with it.
std::string_view outcome_of(const BlackjackHand& hand, bool natural) {
    if (natural) return is_natural(hand.dealer) ? "push" : "blackjack";
    const int player = bj_total(hand.player);
    const int dealer = bj_total(hand.dealer);
    // A bust player never gets here, because bj_hit settles that at once; a dealer over 21
    // therefore always loses.
    if (dealer > MOST || player > dealer) return "win";
    return player == dealer ? "push" : "lose";
}

// The dealer also draws against a natural. That cannot change the outcome, as a hand of three
// cards is no natural.
void finish(Game& game, BlackjackHand& hand, bool natural) {
    while (bj_total(hand.dealer) < DEALER_STANDS) hand.dealer.push_back(deal(game, hand));
    settle(game, hand, outcome_of(hand, natural));
}

const BlackjackHand* open_or_settled(const Game& game) { return game.bj ? &*game.bj : nullptr; }

} // namespace

int bj_total(std::span<const Card> hand) {
    int total = 0;
    int high_aces = 0;
    for (const Card card : hand) {
        total += card.value == ACE ? 11 : std::min<int>(card.value, 10);
        high_aces += card.value == ACE;
    }
    // Aces drop from 11 to 1 one at a time, and only while needed: two aces and a 9 make 31, then
    // 21.
    for (; total > MOST && high_aces > 0; --high_aces) total -= 10;
    return total;
}

const BlackjackHand* bj_start(Game& game, int unit_id, double bet, int rival) {
    // Comes before the new stake is measured, so the lost one is already out of the pocket. The
    // old hand is gone even if the new bet is then refused.
    if (game.bj && !game.bj->over) forfeit_bj(game);
    const double stake = spendable(bet, game.personal_cash);
    if (stake <= 0) return nullptr;
    BlackjackHand& hand = game.bj.emplace();
    hand.unit = unit_id;
    hand.rival = rival;
    hand.bet = stake;
    for (int round = 0; round < 2; ++round) {
        hand.player.push_back(deal(game, hand));
        hand.dealer.push_back(deal(game, hand));
    }
    if (is_natural(hand.player)) finish(game, hand, true);
    game.state_changed.emit();
    return open_or_settled(game);
}

const BlackjackHand* bj_hit(Game& game) {
    if (!game.bj || game.bj->over) return open_or_settled(game);
    BlackjackHand& hand = *game.bj;
    hand.player.push_back(deal(game, hand));
    // A total of exactly 21 leaves the hand open; the player still has to stand.
    if (bj_total(hand.player) > MOST) settle(game, hand, "bust");
    game.state_changed.emit();
    return open_or_settled(game);
}

const BlackjackHand* bj_stand(Game& game) {
    if (!game.bj || game.bj->over) return open_or_settled(game);
    finish(game, *game.bj, false);
    game.state_changed.emit();
    return open_or_settled(game);
}

void forfeit_bj(Game& game) {
    if (game.bj && !game.bj->over) settle(game, *game.bj, "lose");
    game.bj.reset();
}

} // namespace quorvane
