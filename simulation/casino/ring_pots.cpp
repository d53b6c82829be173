// Who gets the chips of a hand at the ring table, and what of them is raked.
#include "simulation/casino/holdem.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/casino/ring_hand.h"
#include "simulation/state/format.h"

#include <algorithm>
#include <set>

namespace quorvane {

namespace {

void end_hand(RingTable& table, TableResult result) {
    for (TableSeat& seat : table.seats) seat.bet = seat.total = 0;
    table.result = std::move(result);
    table.phase = "showdown";
}

// The amounts at which some seat has no more in the pot, rising.
std::set<double> levels_of(const RingTable& table) {
    std::set<double> levels;
    for (const TableSeat& seat : table.seats)
        if (seat.total > 0) levels.insert(seat.total);
    return levels;
}

// A seat's part of the pot between two levels.
double part_of(const TableSeat& seat, double low, double high) {
    return std::max(0.0, std::min(seat.total, high) - low);
}

// The seats with the best hand among those that put in as much as this.
std::vector<int> best_seats(const RingTable& table, double level, int& contenders) {
    std::vector<int> best;
    int value = -1;
    contenders = 0;
    for (size_t at = 0; at < table.seats.size(); ++at) {
        const TableSeat& seat = table.seats[at];
        if (!seat.live || seat.total < level - CENT) continue;
        ++contenders;
        if (seat.shown->value < value) continue;
        if (seat.shown->value > value) best.clear();
        value = seat.shown->value;
        best.push_back(static_cast<int>(at));
    }
    return best;
}

} // namespace

void _table_settle_uncontested(RingTable& table) {
    const auto winner = std::ranges::find(table.seats, true, &TableSeat::live);
    const double pot = _table_pot(table);
    // What nobody called comes back without rake.
    const double contested = std::min(pot, 2 * (pot - winner->total));
    const double rake = contested * HOLDEM_RAKE;
    table.rake += rake;
    winner->stack += pot - rake;
    winner->last = "Wins";
    _tell(table.log, "%s takes %s.", winner->name, fmt_money(contested - rake));
    end_hand(table, {.winners = {static_cast<int>(winner - table.seats.begin())}, .pot = pot});
}

void _table_showdown(RingTable& table) {
    for (TableSeat& seat : table.seats)
        if (seat.live) seat.shown = holdem_best(seat.hole, table.board);
    TableResult result{.pot = _table_pot(table), .showdown = true};
    const auto pay = [&](int at, double amount) {
        table.seats[static_cast<size_t>(at)].stack += amount;
        if (amount < CENT) return; // rounding has won nothing
        const auto known = std::ranges::find(result.winners, at);
        if (known != result.winners.end()) {
            result.paid[static_cast<size_t>(known - result.winners.begin())] += amount;
        } else {
            result.winners.push_back(at);
            result.paid.push_back(amount);
        }
    };
    double low = 0;
    for (const double level : levels_of(table)) {
        int contenders = 0;
        const std::vector<int> best = best_seats(table, level, contenders);
        double slice = 0;
        for (const TableSeat& seat : table.seats) slice += part_of(seat, low, level);
        // What nobody who stayed has called comes home. That is no win.
        const auto alone = [&](int at) { return part_of(table.seats[static_cast<size_t>(at)], low, level) >= slice; };
        if (best.empty() || (contenders == 1 && alone(best.front()))) {
            for (TableSeat& seat : table.seats) seat.stack += part_of(seat, low, level);
            low = level;
            continue;
        }
        const double rake = contenders > 1 ? slice * HOLDEM_RAKE : 0;
        table.rake += rake;
        for (const int seat : best) pay(seat, (slice - rake) / static_cast<double>(best.size()));
        low = level;
    }
    for (size_t i = 0; i < result.winners.size(); ++i) {
        TableSeat& seat = table.seats[static_cast<size_t>(result.winners[i])];
        seat.last = "Wins";
        _tell(table.log, "%s wins %s with %s.", seat.name, fmt_money(result.paid[i]), seat.shown->name);
    }
    end_hand(table, std::move(result));
}

} // namespace quorvane
