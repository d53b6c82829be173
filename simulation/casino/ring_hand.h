// One hand at the ring table: what the seats do, how streets end, and who gets the pots.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

inline constexpr double CENT = 0.01; // chips that differ by less are the same but for rounding

// The next seat that was dealt in, or that can still bet; this one comes last.
int _table_next_live(const RingTable& table, int from, bool need_chips);
double _table_pot(const RingTable& table);
// What a seat must add to stay in.
double _table_owes(const RingTable& table, const TableSeat& seat);

void _table_post(RingTable& table, int seat, double blind, std::string_view name);
void _table_fold(RingTable& table, int seat);
void _table_check(RingTable& table, int seat, std::string_view told = "%s checks.");
void _table_call(RingTable& table, int seat);
void _table_raise_to(RingTable& table, int seat, double total);
void _table_rival_act(Game& game, int seat);

// Passes the turn on, or ends the street or the hand.
void _table_after_action(RingTable& table);
// Whether nobody is left to bet against.
bool _table_bets_level(const RingTable& table);
// Where nobody can bet any more, the board runs out to the showdown.
void _table_advance_street(RingTable& table);
// Ends a hand whose betting does not.
void _table_bail_out(RingTable& table);

void _table_settle_uncontested(RingTable& table);
void _table_showdown(RingTable& table);

} // namespace quorvane
