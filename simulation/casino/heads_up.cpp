/*
 * Plays a hand kept in game.heads_up, which is open while its `outcome` is empty. start_holdem
 * takes the antes and deals; holdem_act makes the founder's move and then runs the rival's answer
 * and further streets until the founder must act again or the hand ends. The founder's chips leave
 * the pocket as they are bet, while the rival's are only counted in the pot and reach its books in
 * finish.
 */
#include "simulation/casino/heads_up.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/temper.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double CONFIDENT = 0.45; // the strength from which a rival bets and never folds
constexpr double RAISES_FROM = 0.64;

// `my_street` is what the rival has to match on this street, `staked` the sum for the whole hand.
// Once set, `all_in` stays set; a payment of 0 does not set it.
void pay(Game& game, double amount) {
    HeadsUpHand& hand = *game.heads_up;
    game.personal_cash -= amount;
    hand.my_street += amount;
    hand.staked += amount;
    hand.pot += amount;
    hand.all_in |= amount > 0 && game.personal_cash <= 0;
}

// Ends the hand with this back in the pocket. What the founder won or lost is the rival's loss or gain, but for the
// rake of a split pot.
void finish(Game& game, std::string_view outcome, double back) {
    HeadsUpHand& hand = *game.heads_up;
    // After antes of 100 each, a win brings back 200 less 6 percent, 188, so the rival is charged
    // 88. If it can pay only 50, the other 38 comes off `back`.
    if (outcome != "split") back -= _pay_rival(game, hand.rival, hand.staked - back);
    game.personal_cash += back;
    hand.outcome = outcome;
    hand.won = back - hand.staked;
}

void tell_why(HeadsUpHand& hand, const BestHand& better, const BestHand& other) {
    const std::string card = deciding_card(better, other);
    _tell(hand.log, "%s beats %s.%s", better.name, other.name, card.empty() ? "" : fill(" The %s decides.", card));
}

void show_down(Game& game) {
    HeadsUpHand& hand = *game.heads_up;
    // Naming the last street makes _deal_board fill the board to five cards, which an all-in hand
    // may reach with none dealt.
    hand.street = "river";
    _deal_board(hand.board, hand.deck, hand.street);
    hand.revealed = true;
    const BestHand& mine = hand.my_hand.emplace(holdem_best(hand.mine, hand.board));
    const BestHand& theirs = hand.their_hand.emplace(holdem_best(hand.theirs, hand.board));
    if (mine.value > theirs.value) {
        tell_why(hand, mine, theirs);
        finish(game, "won", hand.pot * (1 - HOLDEM_RAKE));
    } else if (mine.value < theirs.value) {
        tell_why(hand, theirs, mine);
        finish(game, "lost", 0);
    } else {
        _tell(hand.log, "Split: both %s.", mine.name);
        // Each side takes back its own chips less the rake: 100 staked returns 94. The rival's
        // books are left alone.
        finish(game, "split", hand.staked * (1 - HOLDEM_RAKE));
    }
}

void put_in(HeadsUpHand& hand, double amount) {
    hand.their_street += amount;
    hand.pot += amount;
}

void open_betting(HeadsUpHand& hand, double strength, bool bluffs) {
    if ((strength < CONFIDENT && !bluffs) || hand.raises >= HOLDEM_MAX_RAISES)
        return _tell(hand.log, "%s checks.", hand.ceo);
    // The size follows the ante and not the pot: an ante of 100 and a style with raise 1.3 bet
    // 130.
    const double bet = hand.ante * poker_style(hand.style).raise;
    put_in(hand, bet);
    hand.to_call = bet - hand.my_street;
    ++hand.raises;
    _tell(hand.log, "%s bets %s.", hand.ceo, fmt_money(bet));
}

void answer_bet(Game& game, double facing, double strength, bool bluffs) {
    HeadsUpHand& hand = *game.heads_up;
    const PokerStyle& style = poker_style(hand.style);
    const bool confident = strength >= CONFIDENT || bluffs;
    // The pot already holds the bet being faced. A confident or bluffing rival skips this test, so
    // no bet is too large for it.
    if (!confident && facing > _holdem_tolerance(style, hand.pot, strength, hand.street)) {
        _tell(hand.log, "%s folds.", hand.ceo);
        return finish(game, "won_fold", hand.pot * (1 - HOLDEM_RAKE));
    }
    // The founder's bet has already brought `raises` to 1, so the comparison lets the rival raise
    // once on top of it. A founder who is all in could not answer a raise and is only called.
    if (strength >= RAISES_FROM && hand.raises <= HOLDEM_MAX_RAISES && !hand.all_in) {
        // The amount covers the call as well: facing 100 in a pot of 300 with raise 1.3 adds 100 +
        // 195 = 295, of which the founder owes 195.
        const double adds = facing + hand.pot * 0.5 * style.raise;
        put_in(hand, adds);
        hand.to_call = adds - facing;
        ++hand.raises;
        return _tell(hand.log, "%s raises to %s.", hand.ceo, fmt_money(adds));
    }
    put_in(hand, facing);
    // Nothing owed is the sign by which let_rival_answer closes the street.
    hand.to_call = 0;
    _tell(hand.log, "%s calls %s.", hand.ceo, fmt_money(facing));
}

void rival_replies(Game& game) {
    HeadsUpHand& hand = *game.heads_up;
    const double strength = _holdem_strength(hand.theirs, hand.board);
    const bool bluffs = _holdem_bluffs(game, poker_style(hand.style), strength);
    // Above 0 only when the founder has bet on this street; after a check, or on a new street, the
    // rival may open instead.
    const double facing = hand.my_street - hand.their_street;
    if (facing > 0)
        answer_bet(game, facing, strength, bluffs);
    else
        open_betting(hand, strength, bluffs);
}

// The next street's cards come and the rival opens it. After the river, or when the founder has nothing left to bet,
// the hands are shown.
void end_street(Game& game) {
    HeadsUpHand& hand = *game.heads_up;
    const HoldemStreet* next = _next_street(hand.street);
    if (!next || hand.all_in) return show_down(game);
    hand.street = next->id;
    // Bets and raises count per street; left standing, the last street's chips would look like a
    // bet to be faced.
    hand.to_call = hand.my_street = hand.their_street = 0;
    hand.raises = 0;
    // The board has to be dealt before the rival replies, since its strength is judged from it.
    _deal_board(hand.board, hand.deck, hand.street);
    _tell(hand.log, next->told);
    rival_replies(game);
}

void let_rival_answer(Game& game) {
    rival_replies(game);
    // A fold leaves nothing to call either, so the outcome is tested first. If the rival bet or
    // raised, the hand waits for the founder.
    if (game.heads_up->outcome.empty() && game.heads_up->to_call <= 0) end_street(game);
}

void fold(Game& game) {
    _tell(game.heads_up->log, "You fold.");
    finish(game, "folded", 0);
}

// What the pocket cannot cover goes back out of the pot.
void call(Game& game) {
    HeadsUpHand& hand = *game.heads_up;
    const double asked = hand.to_call;
    const double paid = spendable(asked, game.personal_cash);
    pay(game, paid);
    hand.to_call = 0;
    if (paid < asked) {
        // The rival's unmatched chips leave the pot: asked for 200 and paying 120, the founder
        // plays for a pot smaller by 80.
        hand.pot = std::max(0.0, hand.pot - (asked - paid));
        _tell(hand.log, "You are all in for %s; %s comes back to them.", fmt_money(paid), fmt_money(asked - paid));
    } else {
        _tell(hand.log, "You call %s.", fmt_money(paid));
    }
    end_street(game);
}

void bet(Game& game, double amount) {
    HeadsUpHand& hand = *game.heads_up;
    pay(game, amount);
    // No amount to call is recorded here; the rival reads the bet from the difference between the
    // two street sums.
    ++hand.raises;
    _tell(hand.log, "You bet %s.", fmt_money(amount));
    let_rival_answer(game);
}

void check(Game& game) {
    _tell(game.heads_up->log, "You check.");
    let_rival_answer(game);
}

} // namespace

const HeadsUpHand* start_holdem(Game& game, int rival, double ante) {
    const double stake = spendable(ante, game.personal_cash);
    if (stake <= 0 || !is_rival(game, rival)) return nullptr;
    const Rival& firm = game.rivals[static_cast<size_t>(rival)];
    // The last refusal; beyond this point the earlier hand is overwritten.
    if (!table_ready(game, firm.name)) return nullptr;
    HeadsUpHand& hand = game.heads_up.emplace();
    hand.rival = rival;
    hand.name = firm.name;
    hand.ceo = firm.ceo.empty() ? "They" : firm.ceo;
    hand.style = ceo_style(game, firm.name).key;
    hand.ante = stake;
    hand.deck = _poker_deck(game);
    // The rest starts with the deal, so a hand that is folded or forfeited uses up the rival's
    // turn as well.
    _rest_from_table(game, firm.name);
    pay(game, stake);
    // pay has counted the founder's ante alone. The pot is set to both antes and the street sum
    // cleared, or the ante would pass for a bet on the first street; `staked` keeps it.
    hand.pot = stake * 2;
    hand.my_street = 0;
    for (auto* cards : {&hand.mine, &hand.theirs})
        for (Card& card : *cards) card = hand.deck.deal();
    _tell(hand.log, "Both of you are in for %s.", fmt_money(stake));
    // An ante that emptied the pocket leaves nothing to bet with, so the cards are shown at once.
    if (hand.all_in) show_down(game);
    game.state_changed.emit();
    return &hand;
}

const HeadsUpHand* holdem_act(Game& game, std::string_view action, double amount) {
    if (!game.heads_up) return nullptr;
    // Stays valid through the move, because finishing a hand marks it and does not remove it.
    const HeadsUpHand& hand = *game.heads_up;
    if (!hand.outcome.empty()) return &hand;
    const bool owes = hand.to_call > 0;
    if (action == "fold") {
        fold(game);
    } else if (action == "call") {
        if (owes && game.personal_cash <= 0) return &hand; // the purse was emptied elsewhere
        call(game);
    } else if (action == "bet") {
        const double staked = spendable(amount, game.personal_cash);
        // A founder who owes chips can only call or fold; there is no raise over the rival's bet.
        // A refused move returns the hand unchanged and emits no signal.
        if (staked <= 0 || owes || hand.raises >= HOLDEM_MAX_RAISES) return &hand;
        bet(game, staked);
    } else {
        if (owes) return &hand;
        check(game);
    }
    game.state_changed.emit();
    return &hand;
}

void forfeit_heads_up(Game& game) {
    if (game.heads_up && game.heads_up->outcome.empty()) finish(game, "folded", 0);
    game.heads_up.reset();
}

} // namespace quorvane
