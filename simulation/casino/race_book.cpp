/*
 * Draws up a race card with random strengths, prices each horse from its share of the total, and
 * runs the race once for a single bet. The card lives in game.race: race_card must fill it before
 * race_run can use it, and a card that has run takes no more bets. Prices and finishing order both
 * rest on the same strengths, which is what keeps the return near its target.
 */
#include "simulation/casino/race_book.h"

#include "base/clamp.h"
#include "simulation/casino/casino.h"
#include "simulation/founder/luxuries.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>
#include <string_view>
#include <vector>

namespace quorvane {

namespace {

constexpr std::array<std::string_view, 12> RACE_NAMES = {
    "Northern Ledger", "Paper Fortune", "Dividend Day",   "Margin Call",     "Blue Chip",  "Compound Annie",
    "Solvency",        "Bear Trap",     "Golden Quarter", "Insider Whisper", "Fine Print", "Hostile Bid"};

constexpr double RETURNED = 0.88; // of all stakes, before the odds are rounded
constexpr double SHORTEST_ODDS = 1.3;

// The index drawn counts only the horses still running, so running maps it back to the place on
// the card. Both lists drop the same entry to stay in step.
std::array<int, 6> finishing_order(Rng& rng, const RaceCard& card) {
    std::vector<int> running(card.horses.size());
    std::iota(running.begin(), running.end(), 0);
    std::vector<double> strengths;
    for (const RaceHorse& horse : card.horses) strengths.push_back(horse.strength);
    std::array<int, 6> order{};
    for (int& place : order) {
        const auto taker = static_cast<std::ptrdiff_t>(_race_place(strengths, rng.uniform()));
        place = running[static_cast<size_t>(taker)];
        running.erase(running.begin() + taker);
        strengths.erase(strengths.begin() + taker);
    }
    return order;
}

} // namespace

// Needs at least one horse. With strengths 1, 0.5, 1.5 and luck 0.4 the mark is 1.2: the first
// horse leaves 0.2, the second uses it up and takes the place. The size check keeps rounding at
// high luck from stepping past the last horse.
size_t _race_place(std::span<const double> strengths, double luck) {
    double left = luck * std::accumulate(strengths.begin(), strengths.end(), 0.0);
    size_t taker = 0;
    while ((left -= strengths[taker]) > 0 && taker + 1 < strengths.size()) ++taker;
    return taker;
}

const RaceCard& race_card(Game& game, int unit_id) {
    RaceCard card;
    card.unit = unit_id;
    std::vector<std::string_view> names(RACE_NAMES.begin(), RACE_NAMES.end());
    double sum = 0;
    for (RaceHorse& horse : card.horses) {
        horse.strength = game._rng.uniform(0.5, 1.5);
        sum += horse.strength;
        const auto name = names.begin() + game._rng.whole(0, static_cast<int>(names.size()) - 1);
        horse.name = *name;
        // A name once given is struck out, so no two horses share one.
        names.erase(name);
    }
    // Odds need the finished sum, hence the second pass. A horse of 1.5 in a field of 6 wins a
    // quarter of the time and gets 0.88 * 6 / 1.5 = 3.52, rounded to 3.5.
    for (RaceHorse& horse : card.horses)
        horse.odds = std::max(SHORTEST_ODDS, std::floor(RETURNED * sum / horse.strength * 10 + 0.5) / 10);
    // Changes the name and the mark only; the horse keeps the strength and odds it drew.
    if (owns_luxury(game, "racehorse")) {
        card.horses.back().name = "Your Racehorse";
        card.horses.back().yours = true;
    }
    return game.race.emplace(card);
}

const RaceCard* race_run(Game& game, double bet, int pick, int rival) {
    if (!game.race || game.race->run) return nullptr;
    RaceCard& card = *game.race;
    const double stake = spendable(bet, game.personal_cash);
    // Refusals come before the draw, so they use up no luck and leave the card open.
    if (stake <= 0 || pick < 0 || pick >= static_cast<int>(card.horses.size())) return nullptr;
    card.order = finishing_order(game._rng, card);
    card.run = true;
    card.bet = stake;
    card.pick = pick;
    // A win is the stake times the odds, so 100 at 3.5 makes 350. The payout kept on the card is
    // what the settlement returns.
    const double won = card.order.front() == pick ? stake * card.horses[static_cast<size_t>(pick)].odds : 0;
    card.payout = _settle_bet(game, card.unit, stake, won, rival);
    game.state_changed.emit();
    return &card;
}

} // namespace quorvane
