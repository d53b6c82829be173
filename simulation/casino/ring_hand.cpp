/*
 * Carries one hand from the blinds to its end by changing the seats and the bet they must match.
 * Each action is a small function that updates one seat, after which _table_after_action ends the
 * hand, ends the street or passes the turn. A seat's bet covers the current street and is cleared
 * between streets, while its total covers the hand and makes up the pot. Rivals choose from the
 * strength of their cards, their style and the price of staying in.
 */
#include "simulation/casino/ring_hand.h"

#include "simulation/casino/holdem.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/casino/ring_table.h"
#include "simulation/state/format.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Against one opponent a made pair, at 0.46, does not bet for its strength, while two pair, at
// 0.64, does.
constexpr double BETS_FROM = 0.55; // strengths
constexpr double RAISES_FROM = 0.7;
constexpr double FOLDS_BELOW = 0.45;
constexpr double PER_OPPONENT = 0.05; // beyond the first

TableSeat& seat_at(RingTable& table, int seat) { return table.seats[static_cast<size_t>(seat)]; }

bool can_bet(const TableSeat& seat) { return seat.live && !seat.allin; }

// Moves chips from the stack into the pot and is where a seat goes all in. An amount within a cent
// of the stack, or above it, takes the whole stack, so no sliver of rounding remains to keep the
// seat betting and the stack cannot go below zero.
double put_in(TableSeat& seat, double amount) {
    const double put = seat.stack - amount < CENT ? seat.stack : amount;
    seat.stack -= put;
    seat.bet += put;
    seat.total += put;
    seat.allin = seat.stack <= 0;
    return put;
}

double whole_dollars(double amount) { return std::floor(amount + 0.5); }

} // namespace

// Walks once around the table and tries the starting seat last, which is also the answer when no
// seat fits. Without need_chips, folded and all-in seats count too; only busted ones are passed
// over.
int _table_next_live(const RingTable& table, int from, bool need_chips) {
    const int count = static_cast<int>(table.seats.size());
    for (int step = 1; step <= count; ++step) {
        const int at = (from + step) % count;
        const TableSeat& seat = table.seats[static_cast<size_t>(at)];
        if (!seat.busted && (!need_chips || can_bet(seat))) return at;
    }
    return from;
}

double _table_pot(const RingTable& table) {
    double pot = 0;
    for (const TableSeat& seat : table.seats) pot += seat.total;
    return pot;
}

double _table_owes(const RingTable& table, const TableSeat& seat) {
    const double owes = table.cur_bet - seat.bet;
    // Also turns a negative difference into zero.
    return owes < CENT ? 0 : owes;
}

// Leaves acted unset, so the blinds still get their turn when everyone else merely calls. A short
// stack posts what it has and is all in.
void _table_post(RingTable& table, int at, double blind, std::string_view name) {
    TableSeat& seat = seat_at(table, at);
    const double put = put_in(seat, std::min(blind, seat.stack));
    seat.last = name;
    _tell(table.log, "%s posts %s.", seat.name, fmt_money(put));
}

// The chips already put in stay in the seat's total and so in the pot.
void _table_fold(RingTable& table, int at) {
    TableSeat& seat = seat_at(table, at);
    seat.live = false;
    seat.acted = true;
    seat.last = "Fold";
    if (at == 0) table.you_folded = true;
    _tell(table.log, "%s folds.", seat.name);
}

void _table_check(RingTable& table, int at, std::string_view told) {
    TableSeat& seat = seat_at(table, at);
    seat.acted = true;
    seat.last = "Check";
    _tell(table.log, told, seat.name);
}

void _table_call(RingTable& table, int at) {
    TableSeat& seat = seat_at(table, at);
    const double owes = _table_owes(table, seat);
    // A call with nothing owed counts as a check.
    if (owes <= 0) return _table_check(table, at);
    const double put = put_in(seat, std::min(owes, seat.stack));
    seat.acted = true;
    seat.last = seat.allin ? "All in" : "Call";
    _tell(table.log, seat.allin ? "%s is all in for %s." : "%s calls %s.", seat.name, fmt_money(put));
}

// The total is the seat's whole bet for the street, not what it adds, and is capped by its stack.
// An all-in below the current bet passes through here too: it leaves that bet as it is and works
// as a short call.
void _table_raise_to(RingTable& table, int at, double total) {
    TableSeat& seat = seat_at(table, at);
    const double target = std::min(total, seat.bet + seat.stack);
    if (target <= seat.bet) return _table_call(table, at);
    put_in(seat, target - seat.bet);
    seat.acted = true;
    const double before = table.cur_bet;
    table.cur_bet = std::max(before, target);
    // A short all-in lifts the bet, but opens the betting for nobody who has matched the last one.
    if (target > before && target - before >= table.min_raise - CENT) {
        // With a bet of 30 and a least raise of 20, going to 50 is a full raise and everyone who
        // can bet must act again. An all-in to 40 only lifts the bet by 10: seats that have acted
        // keep that mark, but the street stays open until they answer the 10 they owe.
        table.min_raise = target - before;
        ++table.raises;
        for (TableSeat& other : table.seats)
            if (&other != &seat && can_bet(other)) other.acted = false;
    }
    if (seat.allin) {
        seat.last = "All in";
        _tell(table.log, "%s is all in, %s.", seat.name, fmt_money(target));
    } else {
        seat.last = before > 0 ? "Raise" : "Bet";
        _tell(table.log, "%s %s to %s.", seat.name, before > 0 ? "raises" : "bets", fmt_money(target));
    }
}

void _table_rival_act(Game& game, int at) {
    RingTable& table = *game.table;
    const TableSeat& seat = seat_at(table, at);
    const PokerStyle& style = poker_style(seat.style);
    const auto opponents = std::ranges::count(table.seats, true, &TableSeat::live) - 1;
    // Each opponent past the first takes 0.05 off. Three of a kind at 0.78 is 0.73 against two
    // opponents and still raises, but 0.68 against three and only calls a bet.
    const double crowd = PER_OPPONENT * static_cast<double>(std::max<std::ptrdiff_t>(0, opponents - 1));
    const double strength = std::clamp(_holdem_strength(seat.hole, table.board) - crowd, 0.0, 1.0);
    // Asked once, so betting and folding go by the same answer.
    const bool bluffs = _holdem_bluffs(game, style, strength);
    // The cap keeps rivals from raising each other without end; past it they can only check, call
    // or fold.
    const bool may_raise = table.raises < TABLE_MAX_RAISES;
    const double pot = _table_pot(table);
    const double owes = _table_owes(table, seat);
    const auto raise_by = [&](double least, double share_of_pot) {
        // With 100 in the pot, a share of 0.5 and a style factor of 1, the raise is 50 on top of
        // the current bet, unless one of the two minimums is higher.
        const double size = std::max(least, whole_dollars(pot * share_of_pot * style.raise));
        _table_raise_to(table, at, table.cur_bet + std::max(size, table.min_raise));
    };

    if (owes <= 0) {
        if (may_raise && (strength >= BETS_FROM || bluffs)) return raise_by(table.bb, 0.5);
        return _table_check(table, at);
    }
    double tolerance = _holdem_tolerance(style, pot, strength, table.street);
    // A rival asked for no more than one big blind before the flop never folds, since the
    // tolerance is then at least one and a half.
    if (table.street == "preflop" && owes <= table.bb) tolerance = std::max(tolerance, 1.5 * table.bb);
    // Folding takes all three: a weak hand, no bluff and too high a price.
    if (strength < FOLDS_BELOW && !bluffs && owes > tolerance) return _table_fold(table, at);
    if (may_raise && strength >= RAISES_FROM) return raise_by(table.min_raise, 0.6);
    _table_call(table, at);
}

void _table_after_action(RingTable& table) {
    // Checked first, because a lone seat wins at once, whatever it has yet to act on or owes.
    if (std::ranges::count(table.seats, true, &TableSeat::live) <= 1) return _table_settle_uncontested(table);
    const bool done = std::ranges::all_of(table.seats, [&](const TableSeat& seat) {
        return !can_bet(seat) || (seat.acted && _table_owes(table, seat) <= 0);
    });
    // The second test catches a last seat with chips that has matched the bet but not acted: with
    // the others all in or folded, it has nobody to bet against.
    if (done || _table_bets_level(table)) return _table_advance_street(table);
    table.to_act = _table_next_live(table, table.to_act, true);
}

bool _table_bets_level(const RingTable& table) {
    return std::ranges::count_if(table.seats, can_bet) <= 1 &&
           std::ranges::none_of(table.seats,
                                [&](const TableSeat& seat) { return can_bet(seat) && _table_owes(table, seat) > 0; });
}

// Clears the street's bets but not the totals, so the pot carries over. After the last street it
// goes to the showdown. While betting is impossible it calls itself again, dealing each further
// street on the way.
void _table_advance_street(RingTable& table) {
    for (TableSeat& seat : table.seats) {
        seat.bet = 0;
        seat.acted = false;
        // Folded and all-in seats keep their label for the rest of the hand.
        if (can_bet(seat)) seat.last = "";
    }
    table.cur_bet = 0;
    table.min_raise = table.bb;
    table.raises = 0;
    const HoldemStreet* next = _next_street(table.street);
    if (!next) return _table_showdown(table);
    table.street = next->id;
    _deal_board(table.board, table.deck, table.street);
    _tell(table.log, next->told);
    if (_table_bets_level(table)) return _table_advance_street(table);
    // After the flop the betting starts behind the button. With two players the button posted the
    // small blind, so the other one opens.
    table.to_act = _table_next_live(table, table.button, true);
}

// Skips the remaining betting and deals the board out. The loop ends because each pass moves to a
// later street and the showdown changes the phase.
void _table_bail_out(RingTable& table) {
    if (std::ranges::count(table.seats, true, &TableSeat::live) <= 1) return _table_settle_uncontested(table);
    while (table.phase == "hand") _table_advance_street(table);
}

} // namespace quorvane
