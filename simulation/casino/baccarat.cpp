/*
 * Plays a whole coup in one call and keeps no hand between calls. The bet is checked, the cards
 * are dealt by fixed drawing rules, the totals pick a winner, and _settle_bet moves the money.
 * Cards are bare ranks throughout; suits are drawn only after settlement and have no bearing on
 * the result.
 */
#include "simulation/casino/baccarat.h"

#include "base/clamp.h"
#include "simulation/casino/casino.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int NATURAL = 8;

// Tens and court cards count nothing: a queen, 12, is cut to 10 and then to 0.
int points(int card) { return std::min(card, 10) % 10; }

// What the banker does once the player's third card is worth so much.
bool banker_draws(int total, int third) {
    switch (total) {
    case 0:
    case 1:
    case 2:
        return true;
    case 3:
        return third != 8;
    case 4:
        return third >= 2 && third <= 7;
    case 5:
        return third >= 4 && third <= 7;
    case 6:
        return third == 6 || third == 7;
    default:
        return false;
    }
}

void deal_coup(Rng& rng, std::vector<int>& player, std::vector<int>& banker) {
    const auto deal_to = [&](std::vector<int>& hand) { hand.push_back(rng.whole(1, 13)); };
    for (auto* hand : {&player, &player, &banker, &banker}) deal_to(*hand);
    // Taken before any third card, because both the natural and the banker's own draw go by the
    // two-card total.
    const int opening = bacc_total(banker);
    if (bacc_total(player) >= NATURAL || opening >= NATURAL) return;
    const bool player_draws = bacc_total(player) <= 5;
    if (player_draws) deal_to(player);
    // The player's last card is a third card only if the player drew; otherwise the banker simply
    // draws on 5 or less. A banker on 3 draws against a third card of 7 but stands against an 8.
    if (player_draws ? banker_draws(opening, points(player.back())) : opening <= 5) deal_to(banker);
}

// Of the stake.
double pays(const BaccaratSide& side, std::string_view winner) {
    // The stake is part of the return: 100 on a winning banker gives 100 * (1 + 19 / 20) = 195.
    if (side.id == winner) return 1 + static_cast<double>(side.wins) / side.of;
    // A winning bet on the tie has returned above, so here a tie hands back a stake on either
    // hand.
    return winner == "tie" ? 1 : 0;
}

std::string draw_suits(Rng& rng, size_t cards) {
    std::string suits;
    while (suits.size() < cards) suits += POKER_SUITS[rng.bits() % POKER_SUITS.size()];
    return suits;
}

} // namespace

int bacc_total(const std::vector<int>& cards) {
    int total = 0;
    for (const int card : cards) total += points(card);
    return total % 10;
}

std::string bacc_card_name(int card, char suit) {
    const int value = std::clamp(card, 1, 13);
    // The ace has to be caught first: ranks start at 2 for index 0, so a value of 1 would fall
    // before the table.
    return std::string(value == 1 ? "A" : POKER_RANKS[static_cast<size_t>(value - 2)]) + suit;
}

std::optional<BaccaratResult> baccarat(Game& game, int unit_id, std::string_view side, double bet, int rival) {
    const double stake = spendable(bet, game.personal_cash);
    const auto backed = std::ranges::find(BACCARAT_SIDES, side, &BaccaratSide::id);
    if (stake <= 0 || backed == BACCARAT_SIDES.end()) return {};
    BaccaratResult result;
    deal_coup(game._rng, result.player, result.banker);
    result.p_total = bacc_total(result.player);
    result.b_total = bacc_total(result.banker);
    result.winner = result.p_total == result.b_total ? "tie" : result.p_total > result.b_total ? "player" : "banker";
    result.side = backed->id;
    result.bet = stake;
    // The house may pay less than the odds promise, so the net below is worked out from what
    // really came back.
    result.payout = _settle_bet(game, unit_id, stake, stake * pays(*backed, result.winner), rival);
    result.net = result.payout - stake;
    game.state_changed.emit();
    result.p_suits = draw_suits(game._rng, result.player.size());
    result.b_suits = draw_suits(game._rng, result.banker.size());
    return result;
}

} // namespace quorvane
