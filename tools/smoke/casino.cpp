// Tens of thousands of rounds at the founder's own casino and at a rival's: what the games promise is what they pay.
#include "simulation/casino/blackjack.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/casino/roulette.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/casino/video_poker.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace quorvane {

namespace {

constexpr double PURSE = 60e9;
constexpr int SPINS = 40'000;
constexpr double SPIN_STAKE = 500'000;

// The stated returns are checked by reading the paytable, the real ones by playing. Only the
// second part moves money.
void slot_machine(SmokeTest& t) {
    Game& game = t.game;
    const int casino = t.unit["casino"];
    for (const std::string_view mode : {"slots", "highroller"}) {
        const double pays = paytable(mode).stated_return;
        t.check(pays < 1, "%s pays back %.2f%% -- the house keeps %.2f%%", mode, pays * 100, (1 - pays) * 100);
    }
    // A single zero among the weights is enough to fail this.
    t.check(std::ranges::all_of(SLOT_SYMBOLS.at(JACKPOT_SYMBOL).weights, [](int weight) { return weight > 0; }),
            "the jackpot symbol is one the reels can actually show");

    // 40,000 spins at 500,000 stake 20 billion in all, a third of the purse, so the money cannot
    // run out halfway and cut the sample short.
    game.personal_cash = PURSE;
    int paying = 0, jackpots = 0;
    // A refused spin comes back empty and counts as neither paying nor a jackpot. Were many
    // refused, the lower bound below would catch it.
    for (int round = 0; round < SPINS; ++round)
        if (const auto result = spin(game, casino, "slots", SPIN_STAKE)) {
            paying += result->payout > 0;
            jackpots += result->kind == "jackpot";
        }
    // The bounds are 9,600 and 13,600, both exclusive. Multiplying before dividing matters with
    // whole numbers: 24 / 100 on its own would be 0.
    t.check(paying > SPINS * 24 / 100 && paying < SPINS * 34 / 100,
            "about a quarter of spins pay something (%d in 40,000, expected ~11,400)", paying);
    const double swing = game.personal_cash - PURSE;
    t.check(swing < 0, "40,000 spins lose money (%s over %s staked, %d jackpots)", fmt_money(swing),
            fmt_money(SPINS * SPIN_STAKE), jackpots);
    t.check(!spin(game, casino, "highroller", 1000), "a stake below the table minimum is refused");
}

void rival_casinos(SmokeTest& t) {
    Game& game = t.game;
    int house = -1, pitches = 0, host = -1;
    // The last rival of this kind wins if there are several. house is a rival whose whole kind is
    // casino, while host below is whoever owns the first casino found on a plot, so the two can
    // differ.
    for (size_t at = 0; at < game.rivals.size(); ++at)
        if (game.rivals[at].kind == "casino") house = static_cast<int>(at);
    bool all_casinos = true;
    std::set<int> cities;
    std::set<std::string> kinds;
    for (size_t at = 0; at < game.plots.size(); ++at) {
        const Plot& plot = game.plots[at];
        if (plot.rival < 0) continue;
        // A rival plot without a kind of its own counts as a store.
        const std::string kind = plot.rival_kind.value_or("store");
        kinds.insert(kind);
        if (kind == "casino" && host < 0) host = plot.rival;
        // The kinds and the host are gathered above this line from all rivals' plots; what follows
        // is about the house alone. With house at -1 nothing gets past here, and the checks on it
        // fail.
        if (plot.rival != house) continue;
        ++pitches;
        cities.insert(city_of_plot(game, static_cast<int>(at)));
        all_casinos = all_casinos && kind == "casino";
    }
    t.check(house >= 0, "the pure casino group always spawns");
    // all_casinos starts out true and stays so when there are no plots, hence the separate test
    // for pitches.
    t.check(pitches > 0 && all_casinos, "the house owns %d pitches and every one is a casino", pitches);
    t.check(!cities.empty(), "the house runs a floor in %d of %d cities", cities.size(), game.cities.size());
    t.check(host >= 0, "a competitor runs a casino you can walk into");
    t.check(kinds.size() >= 4, "competitors build %d different building types", kinds.size());
    // Without a host the index below would be -1 turned into a huge unsigned number.
    if (host < 0) return;

    // A reference into the rivals list, set to zero so that it afterwards holds only what these
    // spins brought in. It is valid only while that list is not resized.
    double& taken = game.rivals[static_cast<size_t>(host)].house_pnl;
    taken = 0;
    const double till = game.cash();
    game.personal_cash = PURSE;
    // -1 takes the place of a casino of one's own, and the host at the end names the rival. Stakes
    // come out of personal cash, so the company's till must read the same afterwards.
    for (int round = 0; round < SPINS; ++round) spin(game, -1, "slots", SPIN_STAKE, host);
    t.check(taken > 0, "their house took %s off you", fmt_money(taken));
    t.check(SmokeTest::same(game.cash(), till), "and none of it reached your own company");
}

void roulette_wheel(SmokeTest& t) {
    constexpr double STAKE = 200'000;
    constexpr int PICK = 17;
    Game& game = t.game;
    const int casino = t.unit["casino"];
    // Remembered instead of refilled, so the result of the 600 spins is a plain difference.
    const double pocket = game.personal_cash;
    int zeros = 0, reds = 0;
    for (int round = 0; round < 600; ++round)
        if (const auto result = roulette(game, casino, "red", STAKE)) {
            zeros += result->number == 0;
            reds += result->won;
        }
    const double came_to = game.personal_cash - pocket;
    // A fair wheel with 37 pockets misses zero 600 times in a row with a chance of about 7 in 100
    // million, so a failure here is hardly bad luck.
    t.check(zeros > 0, "the wheel has a zero and it comes up (%d in 600)", zeros);
    // 600 * 18 / 37 is about 292, with a standard deviation of about 12. Both bounds lie more than
    // five deviations away.
    t.check(reds > 220 && reds < 360, "red lands near 18-in-37 (%d of 600)", reds);
    // Counts the winning pockets one by one instead of spinning, so there is no chance in this
    // check. The stake comes back with the winnings, hence 1 + pays: one pocket at 35 to 1 gives
    // 1/37 * 36, and eighteen pockets at even money give 18/37 * 2, the same 0.9730.
    for (const RouletteBet& bet : ROULETTE_BETS) {
        int wins = 0;
        for (int number = 0; number < ROULETTE_POCKETS; ++number)
            wins += bet.key == "straight" ? number == PICK : _roulette_wins(bet.key, number, PICK);
        const double back = static_cast<double>(wins) / ROULETTE_POCKETS * (1 + bet.pays);
        t.check(std::abs(back - 36.0 / 37) < 0.001, "%s pays back exactly 36/37 (%.4f)", bet.key, back);
    }
    t.note("600 spins of red came to %s", fmt_money(came_to));
    const auto straight = roulette(game, casino, "straight", STAKE, PICK);
    // Win or lose, either outcome passes; what counts is that won agrees with the number that came
    // up. An empty result fails before it is read.
    t.check(straight && straight->won == (straight->number == PICK), "a straight-up number bet resolves");
}

// The suit is used as a position in POKER_SUITS, so it has to be below its size. An empty hand
// passes.
bool whole_cards(const std::vector<Card>& cards) {
    return std::ranges::all_of(
        cards, [](const Card& card) { return card.value >= 2 && card.value <= 14 && card.suit < POKER_SUITS.size(); });
}

void blackjack(SmokeTest& t) {
    constexpr double STAKE = 200'000;
    Game& game = t.game;
    const int casino = t.unit["casino"];
    // An ace counts 11 until that would bust the hand, then 1: two aces and a nine make 11 + 1 +
    // 9. The third hand is 10 + 10 + 5, and a bust keeps its real total.
    t.check(bj_total(to_cards("AS KS")) == 21, "ace plus king is 21");
    t.check(bj_total(to_cards("AS AH 9S")) == 21, "two aces and a nine is 21, not 31");
    t.check(bj_total(to_cards("KS QS 5S")) == 25, "a bust totals over 21");

    game.personal_cash = PURSE;
    int hands = 0;
    // Hits below 17 and stands from there on. A hit can end the hand, so over is tested before
    // each further move. A refused start ends the loop early, which the count of 6000 then shows.
    for (; hands < 6000 && bj_start(game, casino, STAKE); ++hands) {
        while (!game.bj->over && bj_total(game.bj->player) < 17) bj_hit(game);
        if (!game.bj->over) bj_stand(game);
    }
    t.check(hands == 6000, "played %d hands of blackjack", hands);
    bool suited = true;
    // Hits up to three times whatever the total, so that longer hands than the strategy above
    // would draw are looked at too.
    for (int hand = 0; hand < 200 && bj_start(game, casino, STAKE); ++hand) {
        for (int hit = 0; hit < 3 && !game.bj->over; ++hit) bj_hit(game);
        if (!game.bj->over) bj_stand(game);
        suited = suited && whole_cards(game.bj->player) && whole_cards(game.bj->dealer);
    }
    t.check(suited, "every blackjack card has exactly one suit beside it");
    t.check(game.personal_cash < PURSE, "and naive play loses over 6000 hands (%s)",
            fmt_money(game.personal_cash - PURSE));
}

void poker_reader(SmokeTest& t) {
    struct Reading {
        std::string_view cards;
        std::string_view key;
        std::string_view words;
    };
    // The rows sit on the borders between hands: the ace has to play low in 2 to 5 as well as high
    // in the royal, and a pair of jacks pays where a pair of tens does not.
    constexpr Reading READINGS[] = {
        {"10S JS QS KS AS", "royal", "a royal flush"},
        {"5H 6H 7H 8H 9H", "straight_flush", "a straight flush"},
        {"7S 7H 7D 7C 2S", "quads", "four of a kind"},
        {"9S 9H 9D 4C 4S", "full_house", "a full house"},
        {"2D 5D 9D JD KD", "flush", "a flush"},
        {"5S 6H 7D 8C 9S", "straight", "a straight"},
        {"AS 2H 3D 4C 5S", "straight", "the wheel, ace playing low"},
        {"QS QH QD 3C 8S", "trips", "three of a kind"},
        {"KS KH 4D 4C 8S", "two_pair", "two pair"},
        {"JS JH 4D 7C 8S", "jacks", "a pair of jacks"},
        {"10S 10H 4D 7C 8S", "nothing", "a pair of tens paying nothing"},
        {"2S 7H 9D JC KS", "nothing", "a busted hand"},
    };
    for (const Reading& reading : READINGS) {
        const Db::PokerPay& score = poker_score(to_cards(reading.cards));
        t.check(score.key == reading.key, "poker reads %s (%s)", reading.words, score.name);
    }
    // Holds an ace, one suit and a straight, as a royal does, but its ace is low. A reader that
    // only looked for those three would get this one wrong.
    t.check(poker_score(to_cards("AH 2H 3H 4H 5H")).key == "straight_flush",
            "a suited wheel is a straight flush, not a royal");
}

void draw_poker(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash = PURSE;
    int hands = 0;
    // The start is part of the condition, so a refused hand stops the count short of 4000. Each
    // finished hand is cleared before the next one is dealt.
    for (; hands < 4000 && poker_start(game, t.unit["casino"], 200'000); ++hands) {
        poker_draw(game);
        game.poker.reset();
    }
    t.check(hands == 4000, "played %d hands of draw poker", hands);
    t.check(game.personal_cash < PURSE, "and the paytable takes its cut (%s)", fmt_money(game.personal_cash - PURSE));
    // The last blackjack hand is still in the game, because blackjack does not clear it. Without
    // this it would be left behind for whatever uses the same game next.
    game.bj.reset();
}

} // namespace

// All parts share one game. Those that spend personal cash set it first or measure a difference,
// so none relies on what the one before left over. Nothing here waits; co_return is what makes the
// function a coroutine.
Task<> smoke_casino(SmokeTest& t) {
    slot_machine(t);
    rival_casinos(t);
    roulette_wheel(t);
    blackjack(t);
    poker_reader(t);
    draw_poker(t);
    co_return;
}

} // namespace quorvane
