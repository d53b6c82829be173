// Whatever the founder does with the pocket's money, in any order and with any amount, it makes nobody rich but by what
// the rules pay: prices that move, investors who come, fees of licensees, and bets that were won.
#include "catalogue/cars.h"
#include "catalogue/homes.h"
#include "catalogue/markets.h"
#include "scene.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/casino/baccarat.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/race_book.h"
#include "simulation/casino/ring_table.h"
#include "simulation/casino/roulette.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/casino/video_poker.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/trading.h"
#include "simulation/run/month.h"
#include "simulation/run/product_launch.h"
#include "simulation/state/find.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rival_worth.h"
#include "simulation/worth/valuation.h"

#include <array>
#include <cmath>
#include <functional>
#include <limits>
#include <map>

namespace quorvane {
namespace {

// Plays a random founder against one game. The test calls act() and pass_time() in turn: act()
// makes one choice and returns the gain that no rule explains, while pass_time() moves prices and
// months where nothing is measured. An act that hid a price move inside itself would show up as
// free money, so whatever changes prices by chance belongs in pass_time(). The game and dice_
// start from the same seed.
class Founder {
  public:
    explicit Founder(uint64_t seed) : dice_(seed) {
        found(game, "standard", static_cast<int64_t>(seed));
        // some_house() reads the first unit of the player's company with at(0), which throws on an
        // empty list, so the company needs a unit before the first act.
        built(game, "shop");
        refill();
    }

    // One act; returns how much richer it made the founder beyond what it was allowed to.
    double act() {
        const double before = worth();
        const Act& chosen = acts()[static_cast<size_t>(dice_.whole(0, static_cast<int>(acts().size()) - 1))];
        // Set before the act runs, since the expectations inside earned() already print it.
        doing = chosen.name;
        // Each firm's takings from before the act. came_back() looks the names up with at(), so an
        // act may remove a firm but must not add or rename one.
        std::map<std::string, double> takings;
        for (const Rival& rival : game.rivals) takings[rival.name] = rival.house_pnl;
        // Kept in a variable so that the act is over before worth() is read below; inside one
        // expression the order would be open. A roulette stake of 100 that pays 3'600 lifts the
        // worth by 3'500, earned is 3'500 too, and 0 is left. A negative rest, such as a spread,
        // is a plain loss and passes the test.
        const double earned = chosen.act(*this);
        return worth() - before - earned - came_back(takings);
    }
    // What the market does, between two acts.
    void pass_time() {
        if (game.session && dice_.uniform() < 0.5) session_advance(game);
        if (dice_.uniform() < 0.02) end_session(game);
        if (dice_.uniform() < 0.02) begin_session(game, one_of(game.coins));
        if (dice_.uniform() < 0.02) begin_stock_session(game, some_rival());
        if (dice_.uniform() < 0.02) {
            // A waiting event or an ended game is wiped first, so that the walk goes on through
            // bankruptcy or ousting instead of stopping there. With a chance of 0.02 in each of
            // 15'000 steps, about 300 months are asked for, well above the 100 that the test
            // demands.
            game.pending_event.reset();
            game.finished = false;
            advance_month(game);
        }
        if (dice_.uniform() < 0.05) refill();
    }

    // Stakes that are still in the pocket, though they may be lost.
    double open_stakes() const {
        // A card hand's stake leaves the pocket when the hand ends, so the test lets the pocket
        // sink by this much below its floor. Once a hand is over it adds nothing here.
        return (game.bj && !game.bj->over ? game.bj->bet : 0) + (game.poker && !game.poker->over ? game.poker->bet : 0);
    }

    Game game;
    const char* doing = "";
    // The last amount that any_amount() drew, for the failure message. An act that draws several
    // leaves the last of them, and one that draws none leaves that of an earlier act.
    double amount = 0;

  private:
    struct Act {
        const char* name;
        // Holds lambdas as well as pointers to the private play_ methods, which std::function
        // calls on the Founder that it is given.
        std::function<double(Founder&)> act; // returns what the rules paid
    };

    // With the chips on card tables at what they cost.
    double worth() const {
        double worth = personal_worth(game);
        // Takes out what the chips would bring now and puts in what they cost, so chips won or
        // lost do not count until table_leave(). play_ring_table() reports the net result in that
        // same act.
        if (game.table) worth += game.table->buyin - chips_value(game);
        // A stake in an open hand still counts as owned. When the hand ends the worth then moves
        // by just hand->won, which play_heads_up() returns: a lost stake of 100 lowers it by 100
        // and won is -100.
        if (game.heads_up && game.heads_up->outcome.empty()) worth += game.heads_up->staked;
        return worth;
    }

    // What the founder lost at the tables of firms whose shares the company holds, or the other way round.
    double came_back(const std::map<std::string, double>& takings) const {
        double back = 0;
        for (const Rival& rival : game.rivals) {
            if (in_session(game, rival.name)) continue;
            // A copy that differs from the firm in its takings alone, so any other cause of a
            // changed share value cancels out. With 1'000 shares held and a value that the takings
            // pushed from 5 to 4, back falls by 1'000.
            Rival before = rival;
            before.house_pnl = takings.at(rival.name);
            back += rival.held * (share_value(rival) - share_value(before));
        }
        return passed_on(back);
    }

    // What the company's gain makes of the founder's worth, to whom all of its debts count but a share of its riches.
    double passed_on(double gain) const {
        if (bankrupt(game)) return 0;
        const bool ousted = game.finished && game.verdict == "ousted";
        // The founder's part is bent at zero, so a gain cannot simply be multiplied by the
        // ownership. Owning half of a company that rose by 30 from -20 to 10, the founder goes
        // from -20 to 5 and gains 25, not 15. After an ousting a negative worth counts as 0.
        const auto equity = [&](double worth) { return worth > 0 ? ownership(game) * worth : ousted ? 0 : worth; };
        const double now = net_worth(game);
        return equity(now) - equity(now - gain);
    }

    void refill() {
        // Debt, nothing, less than half a cent, and sums up to a trillion. The pocket and the
        // company draw apart from each other, so either may be rich while the other is in debt.
        // The index below runs to 5 and has to follow the length of this list.
        constexpr std::array<double, 6> PURSES = {-3e6, 0, 0.004, 1e5, 3e7, 1e12};
        game.personal_cash = PURSES[static_cast<size_t>(dice_.whole(0, 5))];
        game.player().cash = PURSES[static_cast<size_t>(dice_.whole(0, 5))];
        // These pieces are put in without being paid for, which is allowed because refill() runs
        // outside the measured part of act(). A piece that was sold comes back with the next
        // refill.
        for (const char* piece : {"penthouse", "furn_piano", "car_ev"}) // to place, to furnish and to park
            if (!owns_luxury(game, piece)) game.luxuries.push_back({.id = piece, .value = 1e6});
    }
    double any_amount() {
        constexpr double INF = std::numeric_limits<double>::infinity();
        // Zero, negative, endless and undefined amounts are drawn as often as ordinary ones, so
        // each act has to refuse or cap them by itself. The random entry is drawn on each call,
        // even when another one is picked.
        const std::array<double, 12> amounts = {
            0, -1, -1e300, 1e300, INF, -INF, std::nan(""), 0.3, 0.01, 1, 1e4, dice_.uniform(0, 5e7)};
        return amount = amounts[static_cast<size_t>(dice_.whole(0, 11))];
    }
    template <class List> std::string one_of(const List& list) {
        // Now and then an id that belongs to nothing, so that the acts meet unknown names too. The
        // empty list has to be caught first, or the range for the dice would end at -1.
        if (list.empty() || dice_.uniform() < 0.05) return "nobody";
        return std::string(list[static_cast<size_t>(dice_.whole(0, static_cast<int>(list.size()) - 1))].id);
    }
    std::string some_luxury() {
        const auto& table = dice_.uniform() < 0.3 ? Db::CARS : Db::LUXURIES;
        return std::string(table.at(static_cast<size_t>(dice_.whole(0, static_cast<int>(table.size()) - 1))).id);
    }
    std::string some_rival() {
        return game.rivals.empty()
                   ? "nobody"
                   : game.rivals[static_cast<size_t>(dice_.whole(0, static_cast<int>(game.rivals.size()) - 1))].name;
    }
    int some_number() {
        // Serves as unit id, rival index, seat count and card number alike, so most acts see
        // values that fit nothing. The outer two lie just inside the range of a 32-bit int.
        constexpr std::array<int, 7> NUMBERS = {-2'000'000'000, -1, 0, 1, 5, 20, 2'000'000'000};
        return NUMBERS[static_cast<size_t>(dice_.whole(0, 6))];
    }

    int some_house() { return dice_.uniform() < 0.5 ? game.player().units.at(0).id : some_number(); }
    // What a bet may have earned: up to so many times the stake, less what the founder's own house lost by it.
    double earned(int unit, int rival, double bet, double payout, double most) const {
        EXPECT_GT(bet, 0) << doing;
        EXPECT_LE(payout, bet * most) << doing;
        // At a house of the company the founder's win is the company's loss. A stake of 100 that
        // pays 3'600 there gives 3'500 plus passed_on(-3'500), which comes to 0 for a sole owner
        // of a solvent company.
        const bool own_house = !is_rival(game, rival) && company_of_unit(game, unit);
        if (unit >= 0 && !own_house && !is_rival(game, rival)) return 0; // such a house is gone, and the bet off
        return payout - bet + (own_house ? passed_on(bet - payout) : 0);
    }
    template <class Play> double one_bet(double most, Play play) {
        const int unit = some_house();
        const int rival = some_number();
        const auto result = play(unit, rival, any_amount());
        // A refused bet has paid nothing, so any worth that it still added would count as free
        // money.
        return result ? earned(unit, rival, result->bet, result->payout, most) : 0;
    }

    double play_blackjack() {
        const int move = dice_.whole(0, 3);
        if (move == 0 && !bj_start(game, some_house(), any_amount(), some_number())) return 0;
        // A new hand may be over as soon as it is dealt and still has to be accounted for, so a
        // finished hand ends the act here just for the other moves.
        if (!game.bj || (move > 0 && game.bj->over)) return 0;
        if (move == 1) bj_hit(game);
        if (move == 2) bj_stand(game);
        // Copied before the forfeit, so that the sums below do not depend on what forfeit_bj()
        // leaves behind. The bound of 2.5 is what a blackjack paid at three to two returns, stake
        // included.
        const BlackjackHand hand = *game.bj;
        if (move == 3) forfeit_bj(game);
        return hand.over || move == 3 ? earned(hand.unit, hand.rival, hand.bet, hand.payout, 2.5) : 0;
    }
    double play_video_poker() {
        const int move = dice_.whole(0, 3);
        if (move == 0) poker_start(game, some_house(), any_amount(), some_number());
        // The result of poker_start() is not looked at: if it was refused, this line stops at a
        // missing or finished hand, and a hand still open is simply played on.
        if (!game.poker || game.poker->drawn) return 0;
        if (move == 1) poker_toggle(game, some_number());
        if (move == 2) poker_draw(game);
        const DrawHand hand = *game.poker;
        if (move == 3) forfeit_poker(game);
        return move >= 2 ? earned(hand.unit, hand.rival, hand.bet, hand.payout, 250) : 0;
    }
    double play_heads_up() {
        static constexpr std::array<const char*, 5> MOVES = {"bet", "bet", "call", "check", "fold"};
        // Rivals from -1 to 5, so that some of them may not exist. A hand can end with the blind
        // itself, and its result has to be returned now because the code below handles open hands
        // alone.
        if (dice_.uniform() < 0.3)
            if (const HeadsUpHand* dealt = start_holdem(game, dice_.whole(-1, 5), any_amount());
                dealt && !dealt->outcome.empty())
                return dealt->won; // the blind took all there was
        if (dice_.uniform() < 0.05) forfeit_heads_up(game);
        if (!game.heads_up || !game.heads_up->outcome.empty()) return 0;
        const HeadsUpHand* hand = holdem_act(game, MOVES[static_cast<size_t>(dice_.whole(0, 4))], any_amount());
        EXPECT_LE(hand->won, hand->pot);
        return hand->won;
    }
    double play_ring_table() {
        static constexpr std::array<const char*, 5> MOVES = {"raise", "call", "call", "check", "fold"};
        if (!game.table) table_start(game, any_amount(), any_amount(), some_number());
        if (!game.table) return 0;
        table_deal(game);
        table_act(game, MOVES[static_cast<size_t>(dice_.whole(0, 4))], any_amount());
        if (dice_.uniform() < 0.9) return 0;
        // Worked out before table_leave(), while the table is still there. All seats start with
        // the same chips, so at a table of six with 100 each nobody can win more than 500.
        const double others = game.table->buyin * static_cast<double>(game.table->seats.size() - 1);
        const double net = table_leave(game)->net;
        EXPECT_LE(net, others * (1 + 1e-9));
        return net;
    }

    // The list is built once and shared by the founders of all seeds, so an entry must work on the
    // Founder passed to it and never keep one from outside.
    static const std::vector<Act>& acts() {
        // Acts that the rules pay nothing for.
        static const auto free = [](auto act) {
            // Turns an act into one that reports 0 paid, so that any rise in worth it causes is
            // held against it. Spreads and fees may still make the founder poorer.
            return [act](Founder& f) {
                act(f, f.game);
                return 0.0;
            };
        };
        static const std::vector<Act> all = {
            {"buy a luxury", free([](Founder& f, Game& g) { buy_luxury(g, f.some_luxury()); })},
            {"sell a luxury", free([](Founder& f, Game& g) { sell_luxury(g, f.one_of(g.luxuries)); })},
            {"sell one in a hurry", free([](Founder& f, Game& g) { sell_luxury(g, f.one_of(g.luxuries), true); })},
            {"hire", free([](Founder& f, Game& g) { hire_staff(g, f.one_of(Db::STAFF.rows())); })},
            {"fire", free([](Founder& f, Game& g) { fire_staff(g, f.one_of(Db::STAFF.rows())); })},
            {"place a home", free([](Founder& f, Game& g) { place_luxury(g, f.one_of(g.luxuries), free_plot(g)); })},
            {"park", free([](Founder& f, Game& g) { park_car(g, f.one_of(g.luxuries), f.one_of(g.luxuries)); })},
            {"store", free([](Founder& f, Game& g) { store_car(g, f.one_of(g.luxuries)); })},
            {"furnish",
             free([](Founder& f, Game& g) { place_furniture(g, f.one_of(g.luxuries), f.one_of(g.luxuries)); })},
            {"open forex", free([](Founder& f, Game& g) {
                 open_forex(g, f.one_of(g.forex), f.some_number(), f.any_amount(), f.some_number());
             })},
            {"close forex",
             free([](Founder& f, Game& g) { close_forex(g, g.fx_book.empty() ? f.some_number() : g.fx_book[0].id); })},
            {"buy pennies", free([](Founder& f, Game& g) { buy_penny(g, f.one_of(g.pennies), f.any_amount()); })},
            {"sell pennies", free([](Founder& f, Game& g) { sell_penny(g, f.one_of(g.pennies), f.any_amount()); })},
            {"buy a coin", free([](Founder& f, Game& g) { buy_coin(g, f.one_of(g.coins), f.any_amount()); })},
            {"sell a coin", free([](Founder& f, Game& g) { sell_coin(g, f.one_of(g.coins), f.any_amount()); })},
            {"launch a coin",
             [](Founder& f) {
                 // A name that would do damage if it were ever used as a format string.
                 const auto launch = launch_coin(f.game, "%s", "", f.dice_.uniform() < 0.5 ? "garage" : "blitz");
                 // The money raised from investors is paid by the rules, so it is taken off the
                 // gain; a refused launch has raised nothing.
                 return launch ? launch->raise : 0;
             }},
            {"session buy", free([](Founder& f, Game& g) { session_buy(g, f.any_amount()); })},
            {"session sell", free([](Founder& f, Game& g) { session_sell(g, f.any_amount()); })},
            {"buy shares", free([](Founder& f, Game& g) { buy_rival_shares(g, f.some_rival(), f.any_amount()); })},
            {"sell shares", free([](Founder& f, Game& g) { sell_rival_shares(g, f.some_rival(), f.any_amount()); })},
            {"invent", free([](Founder& f, Game& g) {
                 // The list has to hold at least 61 ids, as the index goes up to 60 unchecked. The
                 // limit of eight keeps the inventions from piling up over thousands of steps.
                 const auto bases = brandable_ids(g);
                 if (g.inventions.size() < 8)
                     invent_product(g, "Own", bases[static_cast<size_t>(f.dice_.whole(0, 60))], {});
             })},
            {"license",
             [](Founder& f) {
                 // The fee goes to the company, so the founder may gain by it no more than
                 // passed_on() makes of the change in cash.
                 const double cash = f.game.cash();
                 licence_invention(f.game, f.one_of(f.game.inventions), f.some_rival());
                 return f.passed_on(f.game.cash() - cash);
             }},
            {"launch a product", free([](Founder& f, Game& g) {
                 const auto products = launchable(g);
                 if (!products.empty())
                     begin_launch(g, products.front(), f.any_amount(), f.any_amount(), f.any_amount());
                 // Dropped at once, so that no launch is left open for the next act or the next
                 // month.
                 g.launch.reset();
             })},
            {"spin",
             [](Founder& f) {
                 return f.one_bet(
                     2775, [&](int unit, int rival, double bet) { return spin(f.game, unit, "slots", bet, rival); });
             }},
            {"roulette",
             [](Founder& f) {
                 // A single number pays 35 to 1, which makes 36 with the stake returned.
                 return f.one_bet(36, [&](int unit, int rival, double bet) {
                     return roulette(f.game, unit, "straight", bet, 7, rival);
                 });
             }},
            {"baccarat",
             [](Founder& f) {
                 return f.one_bet(
                     9, [&](int unit, int rival, double bet) { return baccarat(f.game, unit, "tie", bet, rival); });
             }},
            {"race",
             [](Founder& f) {
                 return f.one_bet(20, [&](int unit, int rival, double bet) {
                     // race_run() is not told the unit, so the card for that house has to be drawn
                     // up first. The runner is any number, also one that is not in the race.
                     race_card(f.game, unit);
                     return race_run(f.game, bet, f.some_number(), rival);
                 });
             }},
            {"blackjack", &Founder::play_blackjack},
            {"video poker", &Founder::play_video_poker},
            {"heads-up", &Founder::play_heads_up},
            {"ring table", &Founder::play_ring_table},
        };
        return all;
    }
    Rng dice_;
};

TEST(FounderWalk, nothing_pays_but_what_the_rules_pay) {
    for (const uint64_t seed : {1, 2, 3}) {
        Founder founder(seed);
        for (int step = 0; step < 15'000; ++step) {
            // The floor for the pocket, taken before the act. From 50 with an open stake of 20 it
            // is -20; a pocket already at -3e6 may not sink further except by its stakes.
            const double pocket = std::min(founder.game.personal_cash, 0.0) - founder.open_stakes();
            // The allowance grows with the worth because a double keeps about 16 digits. It is
            // 0.001 at the least and about 1 for a worth of 1e12.
            const double scale = std::abs(personal_worth(founder.game)) + 1e9;
            const double gained = founder.act();
            // Written as a plain comparison that NaN fails, so an undefined amount that leaks into
            // the worth is caught as well.
            ASSERT_TRUE(gained <= scale * 1e-12) << founder.doing << " with " << founder.amount << " brought " << gained
                                                 << " at step " << step << " of seed " << seed;
            ASSERT_TRUE(founder.game.personal_cash >= pocket - 1e-3)
                << founder.doing << " with " << founder.amount << " overdrew the pocket";
            founder.pass_time();
        }
        // Guards the walk itself: if the months stopped passing, the checks above would prove
        // little.
        EXPECT_GT(founder.game.months_elapsed, 100);
    }
}

} // namespace
} // namespace quorvane
