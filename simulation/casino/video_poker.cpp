/*
 * Deals a hand of video poker, lets the player mark cards to hold, and replaces the others once.
 * The hand lives in `game.poker` from `poker_start` on, and `drawn` marks it as settled, so that a
 * stake is settled either by the draw or by a forfeit.
 */
#include "simulation/casino/video_poker.h"

#include "base/clamp.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/poker_hands.h"

namespace quorvane {

const DrawHand* poker_start(Game& game, int unit_id, double bet, int rival) {
    // The old stake is settled before the pocket is looked at for the new one. The old hand is
    // gone even if the new bet is then refused.
    if (game.poker && !game.poker->drawn) forfeit_poker(game);
    const double stake = spendable(bet, game.personal_cash);
    if (stake <= 0) return nullptr;
    DrawHand& hand = game.poker.emplace();
    hand.unit = unit_id;
    hand.rival = rival;
    hand.bet = stake;
    hand.deck = _poker_deck(game);
    for (Card& card : hand.hand) card = hand.deck.deal();
    game.state_changed.emit();
    return &hand;
}

void poker_toggle(Game& game, int index) {
    if (!game.poker || game.poker->drawn || index < 0 || index >= 5) return;
    bool& held = game.poker->hold[static_cast<size_t>(index)];
    held = !held;
    game.state_changed.emit();
}

const DrawHand* poker_draw(Game& game) {
    if (!game.poker) return nullptr;
    DrawHand& hand = *game.poker;
    // A repeated call gets the finished hand back without settling it twice.
    if (hand.drawn) return &hand;
    for (size_t i = 0; i < hand.hand.size(); ++i)
        if (!hand.hold[i]) hand.hand[i] = hand.deck.deal();
    hand.drawn = true;
    hand.over = true;
    const Db::PokerPay& row = poker_score(hand.hand);
    hand.result = row.name;
    hand.key = row.key;
    hand.payout = _settle_bet(game, hand.unit, hand.bet, hand.bet * row.pays, hand.rival);
    game.state_changed.emit();
    return &hand;
}

void forfeit_poker(Game& game) {
    if (game.poker && !game.poker->drawn) _settle_bet(game, game.poker->unit, game.poker->bet, 0, game.poker->rival);
    game.poker.reset();
}

} // namespace quorvane
