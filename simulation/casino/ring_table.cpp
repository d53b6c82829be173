/*
 * Runs the founder's visit to the ring table: buying in, dealing hands, taking turns with the
 * rivals and cashing out. Seat 0 is the founder throughout and the other seats are rivals. The
 * phase guards the order of calls: table_deal works only between hands, table_act only on the
 * founder's turn, and table_leave at any time, playing out an open hand first. After each
 * founder's move the rivals play on at once, unless table_paced is set, when table_step_rival
 * moves them one by one.
 */
#include "simulation/casino/ring_table.h"

#include "base/clamp.h"
#include "base/log.h"
#include "base/text.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/holdem.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/casino/ring_hand.h"
#include "simulation/state/find.h"
#include "simulation/state/temper.h"
#include "simulation/worth/holdings_value.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Counted afresh in each run, while the steps of a watched hand add up until the next deal clears
// them.
constexpr int MOST_MOVES = 200; // of the rivals in a row
constexpr int MOST_STEPS = 400; // of the rivals in a hand that is watched

// The stack is left for table_start to fill once the buy-in is known.
TableSeat rival_seat(const Game& game, int rival) {
    const Rival& firm = game.rivals[static_cast<size_t>(rival)];
    TableSeat seat;
    seat.rival = rival;
    seat.name = firm.ceo.empty() ? firm.name : firm.ceo;
    seat.firm = firm.name;
    seat.style = ceo_style(game, firm.name).key;
    return seat;
}

// The asked buy-in in whole dollars, or 0 when the pocket cannot buy in at all.
double buyin_for(double asked, double least, double pocket) {
    // Written as a negation so that a least amount that is not a number is refused as well.
    if (!(least > 0) || pocket < least) return 0;
    const double wanted = std::max(spendable(asked, pocket), least);
    // Rounding must not ask for more than the pocket holds: 99.6 wanted from a pocket of 99.7
    // would round to 100, so it drops to 99. If that falls below the least buy-in, there is no
    // seat.
    double buyin = std::floor(wanted + 0.5);
    if (buyin > pocket) buyin = std::floor(wanted);
    return buyin < least ? 0 : buyin;
}

bool rival_to_act(const RingTable& table) { return table.phase == "hand" && table.to_act != 0; }

// The two calls belong together: the first changes only the seat and the bets, the second moves
// the turn. Without it the same rival would act again.
void move_rival(Game& game) {
    _table_rival_act(game, game.table->to_act);
    _table_after_action(*game.table);
}

void run_rivals(Game& game) {
    // In a paced game the rivals wait for table_step_rival.
    if (game.table_paced) return;
    for (int moves = 0; rival_to_act(*game.table); ++moves) {
        if (moves == MOST_MOVES) {
            log_error("table: the betting loop did not settle");
            return _table_bail_out(*game.table);
        }
        move_rival(game);
    }
}

// Whoever has no chips is out. Whether the founder still has some, and somebody to play against.
bool has_players(RingTable& table) {
    // Eliminations are marked here, between hands, and clear_hand relies on the marks to decide
    // who is dealt in.
    for (TableSeat& seat : table.seats) seat.busted = seat.stack <= 0;
    return !table.seats[0].busted && std::ranges::count(table.seats, false, &TableSeat::busted) >= 2;
}

void clear_hand(RingTable& table) {
    ++table.hand_no;
    table.steps = 0;
    table.board.clear();
    table.result = {};
    table.street = "preflop";
    table.cur_bet = 0;
    table.min_raise = table.bb;
    table.raises = 0;
    table.you_folded = false;
    table.log = {fill("Hand %d.", table.hand_no)};
    for (TableSeat& seat : table.seats) {
        // Both live and last follow from busted, so a seat without chips sits out the hand marked
        // "Out".
        seat.hole = {};
        seat.live = !seat.busted;
        seat.allin = false;
        seat.bet = seat.total = 0;
        seat.acted = false;
        seat.last = seat.busted ? "Out" : "";
        seat.shown.reset();
    }
}

// Returns the seat of the big blind.
int post_blinds(RingTable& table) {
    // With two players left the button itself posts the small blind; with more, the seat after it
    // does.
    const bool two_left = std::ranges::count(table.seats, false, &TableSeat::busted) == 2;
    const int small = two_left ? table.button : _table_next_live(table, table.button, false);
    const int big = _table_next_live(table, small, false);
    _table_post(table, small, table.sb, "Small blind");
    _table_post(table, big, table.bb, "Big blind");
    // The price of staying in is the full big blind even when its seat was too short to post it
    // all.
    table.cur_bet = table.bb;
    return big;
}

void deal_hand(Game& game) {
    RingTable& table = *game.table;
    clear_hand(table);
    table.deck = _poker_deck(game);
    // The button moves before the blinds are posted, since their seats are counted from it.
    table.button = _table_next_live(table, table.button, false);
    const int big_blind = post_blinds(table);
    for (size_t card = 0; card < 2; ++card)
        for (TableSeat& seat : table.seats)
            if (seat.live) seat.hole[card] = table.deck.deal();
    // Set before the board can run out below, because a showdown changes the phase again and would
    // otherwise be overwritten.
    table.phase = "hand";
    // The seat after the big blind opens, skipping anyone whom a blind put all in.
    table.to_act = _table_next_live(table, big_blind, true);
    // The blinds may have taken everybody's last chips.
    if (_table_bets_level(table)) _table_advance_street(table);
}

} // namespace

bool table_can_sit(const Game& game) { return table_ready(game, TABLE_KEY); }

int table_wait_months(const Game& game) { return table_wait(game, TABLE_KEY); }

// Takes rivals in list order if they have a house limit above zero. The added one keeps a chair
// for the founder.
std::vector<int> table_founders(const Game& game) {
    std::vector<int> founders;
    for (int rival = 0; is_rival(game, rival) && founders.size() + 1 < TABLE_MAX_SEATS; ++rival)
        if (house_limit(game, rival) > 0) founders.push_back(rival);
    return founders;
}

const RingTable* table_start(Game& game, double buyin, double sb, int rivals) {
    // The least buy-in is TABLE_MIN_BB big blinds, each twice the small one. Every condition is
    // tested before any money leaves the pocket.
    const double paid = buyin_for(buyin, TABLE_MIN_BB * 2 * sb, game.personal_cash);
    const std::vector<int> founders = table_founders(game);
    if (paid <= 0 || !table_can_sit(game) || founders.empty()) return nullptr;
    game.personal_cash -= paid;
    RingTable& table = game.table.emplace();
    table.buyin = paid;
    table.sb = sb;
    table.bb = table.min_raise = 2 * sb;
    // The founder must be seated first, as the turn checks and the founder's actions use seat 0.
    table.seats.emplace_back().name = game.player_name;
    // At least one rival is seated, even if none was asked for, and no more than are available.
    const int seated = std::clamp(rivals, 1, static_cast<int>(founders.size()));
    for (int i = 0; i < seated; ++i) table.seats.push_back(rival_seat(game, founders[static_cast<size_t>(i)]));
    // All start with the founder's buy-in, which lets table_leave read each result as stack minus
    // buy-in.
    for (TableSeat& seat : table.seats) seat.stack = paid;
    table.button = static_cast<int>(table.seats.size()) - 1; // the first hand passes it to the founder
    game.state_changed.emit();
    return &table;
}

void table_deal(Game& game) {
    if (!game.table || (game.table->phase != "ready" && game.table->phase != "showdown")) return;
    RingTable& table = *game.table;
    if (table.hand_no < TABLE_HANDS && has_players(table)) {
        deal_hand(game);
        run_rivals(game);
    } else {
        // Closing pays nothing out; the chips stay on the table until table_leave.
        table.phase = "closed";
    }
    game.state_changed.emit();
}

double table_pot(const Game& game) { return game.table ? _table_pot(*game.table) : 0; }

bool table_your_turn(const Game& game) { return game.table && game.table->phase == "hand" && game.table->to_act == 0; }

double table_to_call(const Game& game) {
    if (!game.table) return 0;
    const TableSeat& you = game.table->seats[0];
    // A founder who owes 80 with 50 left is shown 50, the all-in call.
    return std::min(_table_owes(*game.table, you), you.stack);
}

double table_min_raise_to(const Game& game) { return game.table ? game.table->cur_bet + game.table->min_raise : 0; }

// A check while chips are owed, or an unknown action, changes nothing and keeps the turn. A raise
// below the minimum is lifted to it, and _table_raise_to then caps it at the founder's stack.
void table_act(Game& game, std::string_view action, double amount) {
    if (!table_your_turn(game)) return;
    RingTable& table = *game.table;
    const TableSeat& you = table.seats[0];
    if (action == "fold")
        _table_fold(table, 0);
    else if (action == "check" && table_to_call(game) <= 0)
        _table_check(table, 0, "You check.");
    else if (action == "call")
        _table_call(table, 0);
    else if (action == "allin")
        _table_raise_to(table, 0, you.bet + you.stack);
    else if (action == "raise")
        _table_raise_to(table, 0, std::max(table_min_raise_to(game), amount));
    else
        return;
    _table_after_action(table);
    run_rivals(game);
    game.state_changed.emit();
}

// Moves one rival and tells whether to go on. False means that no rival was due or that the hand
// passed its limit and was run out to its end.
bool table_step_rival(Game& game) {
    if (!game.table || !rival_to_act(*game.table)) return false;
    const bool settles = ++game.table->steps <= MOST_STEPS;
    if (settles) {
        move_rival(game);
    } else {
        log_error("table: the paced betting loop did not settle");
        _table_bail_out(*game.table);
    }
    game.state_changed.emit();
    return settles;
}

std::optional<TableVisit> table_leave(Game& game) {
    if (!game.table) return {};
    // Pacing goes off first, or run_rivals would return at once and leave the hand unfinished.
    game.table_paced = false;
    RingTable& table = *game.table;
    if (table.phase == "hand") {
        if (table.to_act == 0) {
            _table_fold(table, 0);
        } else {
            // Out of turn the founder is only taken out of the hand, without disturbing whose turn
            // it is.
            table.seats[0].live = false;
            table.you_folded = true;
        }
        _table_after_action(table);
        run_rivals(game);
    }
    // Copied out while the table still exists. With a buy-in of 1000 and chips worth 1250 the net
    // is 250, and the founder's cash gets back 1250.
    const TableVisit visit{chips_value(game) - table.buyin, table.hand_no, table.rake};
    // A rival left with 700 of 1000 is settled at -300.
    for (const TableSeat& seat : table.seats) _pay_rival(game, seat.rival, seat.stack - table.buyin);
    game.personal_cash += table.buyin + visit.net;
    _rest_from_table(game, TABLE_KEY);
    game.table.reset();
    game.state_changed.emit();
    return visit;
}

void forfeit_table(Game& game) { table_leave(game); }

} // namespace quorvane
