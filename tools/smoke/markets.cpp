// Currencies on borrowed money, honest cards, great works that earn from their first month, and coins of one's own.
#include "catalogue/markets.h"
#include "catalogue/buildings.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/state/dice.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

// Checks currency trading, blackjack, large buildings, coin launches, poker ranking and a heads-up
// hand, mostly by playing them through the simulation's own calls. The groups share t.game and set
// or top up the money they need, so they don't rely on earlier winnings. Random events are turned
// off after blackjack, and that setting stays in force when the run moves on. Poker ranking is the
// exception, as it compares fixed hands and touches no game state. The comparison here allows a
// relative error of 0.00001, with the same figure as an absolute floor near zero.
bool about_equal(double a, double b) { return std::abs(a - b) < std::max(0.00001 * std::abs(a), 0.00001); }

void currencies(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash = 10'000'000;
    t.check(game.forex.size() == Db::FOREX_PAIRS.size(), "the currency board lists %d pairs", game.forex.size());
    if (!t.check(game.forex.size() >= 2, "there are two pairs to trade")) return;
    const std::string up = game.forex[0].id;
    const std::string down = game.forex[1].id;
    double before = game.personal_cash;
    t.check(open_forex(game, up, 1, 100'000, 20), "a leveraged long opens");
    t.check(std::abs(before - game.personal_cash - 100'000) < 1, "the margin and only the margin leaves your pocket");
    if (!t.check(game.fx_book.size() == 1, "leaving one position on the book")) return;
    // The size of a position is its margin times the leverage: 100,000 at 20x makes 2,000,000.
    const double controls = fx_notional(game.fx_book[0]);
    t.check(std::abs(controls - 2'000'000) < 1, "20x on %s controls %s", fmt_money(100'000), fmt_money(controls));
    const double equity = forex_value(game);
    t.check(equity > 0 && equity <= 100'000, "and is carried at its equity, spread already paid (%s)",
            fmt_money(equity));
    game.forex[0].vol = 0; // the move alone decides
    // The drop loses 10% of 2,000,000, which is 200,000 and twice the margin, so the position
    // can't survive the tick.
    game.forex[0].rate *= 0.9;
    before = game.personal_cash;
    _tick_forex(game);
    const double back = game.personal_cash - before;
    t.check(game.fx_book.empty(), "a 10% move against a 20x position is a margin call");
    // The payout may be zero but not negative, so a loss beyond the margin is never charged to the
    // pocket.
    t.check(back >= 0 && back < 100'000, "and it hands back what was left, never more (%s)", fmt_money(back));

    game.personal_cash = 10'000'000;
    t.check(open_forex(game, down, -1, 50'000, 5), "a short opens too");
    // Taken after the margin has left, so any money that closing returns shows up as a rise.
    before = game.personal_cash;
    // The book is tested for being empty first, since the call reads its first entry.
    t.check(!game.fx_book.empty() && close_forex(game, game.fx_book[0].id), "and closes on demand");
    t.check(game.personal_cash > before, "paying back into your pocket");
    t.check(game.fx_book.empty(), "with nothing left on the book");

    // The book is empty at this point, so exactly one position must come back from the save.
    open_forex(game, up, 1, 25'000, 5);
    const double value = forex_value(game);
    save_game(game);
    load_game(game);
    if (!t.check(game.fx_book.size() == 1, "an open position survives a save")) return;
    t.check(std::abs(forex_value(game) - value) < 1, "at the same value (%s)", fmt_money(forex_value(game)));
    // The id is read from the loaded book, and closing the position leaves no open trade for later
    // groups.
    close_forex(game, game.fx_book[0].id);
}

void blackjack(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash = 10'000'000;
    // Without any building the hand is started under id 1.
    const int unit = game.player().units.empty() ? 1 : game.player().units[0].id;
    int worst = 0;
    for (int hand = 0; hand < 300; ++hand) {
        // The hand is played by a fixed rule: draw below 12, then stand. At 11 or less no card can
        // bust the player, since an ace may count as 1. Each call may return null, which ends the
        // run of hands.
        const BlackjackHand* bj = bj_start(game, unit, 100);
        if (!bj) break;
        while (bj && !bj->over && bj_total(bj->player) < 12) bj = bj_hit(game);
        if (bj && !bj->over) bj = bj_stand(game);
        if (!bj) break;
        // Counts start again with every hand and cover the player's and the dealer's cards
        // together. The card value is the index, so it has to stay below 15.
        std::array<int, 15> seen{};
        for (const auto* cards : {&bj->player, &bj->dealer})
            for (const Card& card : *cards) worst = std::max(worst, ++seen[card.value]);
    }
    // The limit grows with the number of decks; six decks would give 4 * 6 / 6 + 4 = 8 cards of
    // one rank in a hand.
    t.check(worst <= static_cast<int>(4 * BJ_DECKS / 6 + 4),
            "blackjack never deals an impossible hand (worst rank seen %d times)", worst);
}

void great_works(SmokeTest& t) {
    Game& game = t.game;
    for (const std::string_view type : {"theater", "hotel_group", "shipping"}) {
        // Three times the building cost is added for each type, so one purchase doesn't use up the
        // money for the next.
        game.player().cash += 3 * Db::BUILDINGS[type].cost;
        const int id = t.build_on(type, t._worst_free());
        if (!t.check(id > 0, "%s built", type)) continue;
        const auto lines = assignable_for(game, *get_unit(game, id));
        if (!t.check(!lines.empty(), "%s offers lines of business to open (%d)", type, lines.size())) continue;
        assign_slot(game, id, 0, lines[0]);
        t.months(1);
        // The unit is looked up again after the month, because a pointer from before it might no
        // longer be valid, and the unit may be gone.
        const Unit* unit = get_unit(game, id);
        t.check(unit && unit->revenue > 0, "and %s then actually earns (%s a month)", type,
                fmt_money(unit ? unit->revenue : 0));
    }
}

void coin_launches(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash += 4e9;
    // A launch month this far back puts the cooldown out of the way.
    game.last_launch = -9999;
    const size_t coins = game.coins.size();
    // The roll comes from a hash of the key, such as launch:14 for month 14. Asking twice in one
    // month must therefore give the same number, and reading it here doesn't use up a random draw.
    const auto roll = [&](int month) { return _hash01(game, fill("launch:%d", month)); };
    const int now = game.months_elapsed;
    t.check(about_equal(roll(now), roll(now)), "a launch roll is stable within a month");
    t.check(!about_equal(roll(now + 1), roll(now)), "and a different month is a different roll");
    // These starting values let the first tier pass both comparisons. After that the tiers must be
    // listed with rising chances and falling multiples.
    double last_chance = -1;
    double last_multiple = 999;
    for (const Db::LaunchTier& tier : Db::LAUNCH_TIERS) {
        const double chance = launch_chance(tier.key);
        const double multiple = launch_pay_mult(tier.key);
        // The expected return is the chance times the multiple times the middle of the spread. A
        // chance of 0.3, a multiple of 2.5 and a spread from 0.8 to 1.2 give 0.3 * 2.5 * 1.0 =
        // 0.75 per dollar. Any change to the tiers or the spread has to keep this below 1.
        const double expected = chance * multiple * (Db::LAUNCH_SPREAD_LO + Db::LAUNCH_SPREAD_HI) / 2;
        t.check(chance > last_chance, "%s buys a better chance (%.0f in 100)", tier.key, chance * 100);
        t.check(multiple < last_multiple, "%s pays a smaller multiple (%.2fx)", tier.key, multiple);
        t.check(chance < 0.5, "%s still fails more often than it lands", tier.key);
        t.check(expected < 1, "%s is a losing bet (EV %.3f per dollar)", tier.key, expected);
        last_chance = chance;
        last_multiple = multiple;
    }
    const auto launch = launch_coin(game, "Probe Coin", "PRBE", "blitz");
    if (t.check(launch.has_value(), "the launch resolves")) {
        // hit adds as 1 or 0, so a success must add exactly one coin and a failure none.
        t.check(game.coins.size() == coins + launch->hit, "it lists exactly when the book filled (hit=%s)",
                launch->hit ? "true" : "false");
        // The new coin is read from the end of the list, which makes sense only after a hit; a
        // failed launch skips these checks.
        if (launch->hit && !game.coins.empty()) {
            const Coin& coin = game.coins.back();
            t.check(coin.held == 0, "and you hold none of it, so it cannot mark up your own worth");
            t.check(std::ranges::find(Db::COIN_MARKS, coin.art) != std::end(Db::COIN_MARKS),
                    "the token it listed wears a real mark (%s)", coin.art.empty() ? "none" : coin.art);
            t.check(coin.mine, "and it is flagged off the calibrated random stream");
        }
    }
    // This sits outside the branch above, so a failed launch must start the cooldown as well.
    t.check(!launch_ready(game), "and the cooldown starts");
}

void poker_hands(SmokeTest& t) {
    // The order runs from strongest to weakest, and the loop below compares neighbours only. Eight
    // comparisons are enough for nine hands, because the values are plain ordered numbers. A new
    // row must go in at its proper rank.
    constexpr std::array<std::pair<std::string_view, std::string_view>, 9> HANDS = {{
        {"straight flush", "9H 8H 7H 6H 5H"},
        {"quads", "9H 9S 9D 9C 5H"},
        {"full house", "9H 9S 9D 5C 5H"},
        {"flush", "AH JH 8H 6H 3H"},
        {"straight", "9H 8S 7D 6C 5H"},
        {"trips", "9H 9S 9D JC 5H"},
        {"two pair", "9H 9S 5D 5C KH"},
        {"one pair", "9H 9S KD 7C 5H"},
        {"high card", "AH JS 8D 6C 3H"},
    }};
    const auto beats = [](std::string_view one, std::string_view other) {
        return poker_value(to_cards(one)) > poker_value(to_cards(other));
    };
    for (size_t i = 0; i + 1 < HANDS.size(); ++i)
        t.check(beats(HANDS[i].second, HANDS[i + 1].second), "%s outranks %s", HANDS[i].first, HANDS[i + 1].first);
    // The weaker pair holds a king as its kicker, so this fails if side cards are weighed before
    // the pair.
    t.check(beats("KH KS 3D 4C 7H", "3H 3S KD 4C 7S"), "a pair of kings beats a pair of threes");
    // Both hands hold two aces, a seven and a four, which leaves the king against the queen to
    // decide.
    t.check(beats("AH AS KD 4C 7H", "AD AC QS 4H 7D"), "and the better kicker wins when the pair is the same");
    t.check(beats("AH KH QH JH 10H", "9S 8S 7S 6S 5S"), "a royal outranks a lower straight flush");
    // In the second hand the ace counts as one, so it is a straight to the five and loses to a
    // straight to the six.
    t.check(beats("6H 5S 4D 3C 2H", "AH 2S 3D 4C 5H"), "the wheel is the lowest straight, not the highest");
    // The best five are three aces and two kings, with the deuce and the seven left out. The name
    // is put in lower case, so its capitals don't matter to the search.
    const std::string name = lower(holdem_best(to_cards("AH AS KD KC AD 2H 7S")).name);
    t.check(name.find("full") != name.npos || name.find("house") != name.npos,
            "seven cards resolve to the best five (%s)", name);
}

void heads_up(SmokeTest& t) {
    Game& game = t.game;
    if (game.rivals.empty()) return;
    game.personal_cash += 500'000'000;
    game.table_cooldown.clear();
    // Read after the top-up, so the drop measured below comes from the hand alone.
    const double before = game.personal_cash;
    const HeadsUpHand* hand = start_holdem(game, 0, 1'000'000);
    if (!t.check(hand, "a heads-up hand starts")) return;
    t.check(game.personal_cash < before, "and the blind leaves your pocket");
    t.check(hand->mine[0].value > 0 && hand->mine[1].value > 0, "you hold two cards");
    t.check(hand->board.empty(), "and the board is empty before the flop");
    int passes = 0;
    // Each act returns the hand to go on with, and the pointer is replaced every time. The player
    // calls when something is owed and checks otherwise, never raising or folding, and twelve acts
    // is the ceiling that stops an endless hand.
    for (; passes < 12 && hand && hand->outcome.empty(); ++passes)
        hand = holdem_act(game, hand->to_call > 0 ? "call" : "check");
    // The outcome is read from the game, because the last act may have returned null.
    const std::string_view outcome = game.heads_up ? game.heads_up->outcome : std::string_view();
    t.check(!outcome.empty(), "and the hand always reaches an end (%s)", outcome.empty() ? "none" : outcome);
    t.check(passes < 12, "without spinning");
    // Clears the finished hand, so the game doesn't carry it into whatever runs next.
    game.heads_up.reset();
}

} // namespace

Task<> smoke_markets(SmokeTest& t) {
    currencies(t);
    blackjack(t);
    // From here on a card that shuts a place would decide by luck what one month earns.
    t.game.rules.fields.event_mult = 0;
    great_works(t);
    coin_launches(t);
    poker_hands(t);
    heads_up(t);
    co_return;
}

} // namespace quorvane
