/*
 * Closes whatever games the founder has open when play cannot go on. leave_all_tables and
 * leave_tables_of forfeit them and report what was lost, while call_off_tables_of hands the stakes
 * back. Heads-up, blackjack and video poker hands that are already over are left in place, while
 * the founders' table is given up even between hands.
 */
#include "simulation/casino/open_hands.h"

#include "base/text.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/ring_table.h"
#include "simulation/casino/video_poker.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

bool sits_with(const Game& game, int rival) {
    return game.table && std::ranges::find(game.table->seats, rival, &TableSeat::rival) != game.table->seats.end();
}

// Each returns what the founder loses by leaving now. A hand that is over stays where its page shows how it ended.

double leave_heads_up(Game& game) {
    if (!game.heads_up || !game.heads_up->outcome.empty()) return 0;
    // Read first, because the forfeit removes the hand.
    const double lost = game.heads_up->staked;
    forfeit_heads_up(game);
    return lost;
}

double leave_ring(Game& game) {
    if (!game.table) return 0;
    const TableSeat& you = game.table->seats[0];
    // Seat 0 is the founder. Chips bet in the current hand count only while the founder is still
    // in it; after a fold they were lost already.
    const double chips = you.stack + (you.live ? you.total : 0);
    const double pocket = game.personal_cash;
    forfeit_table(game);
    // The loss is measured by what failed to reach the pocket: 1,000 in chips of which 900 comes
    // home makes 100.
    return std::max(0.0, chips - (game.personal_cash - pocket));
}

double leave_blackjack(Game& game) {
    if (!game.bj || game.bj->over) return 0;
    const double lost = game.bj->bet;
    forfeit_bj(game);
    return lost;
}

double leave_video_poker(Game& game) {
    if (!game.poker || game.poker->drawn) return 0;
    const double lost = game.poker->bet;
    forfeit_poker(game);
    return lost;
}

} // namespace

void leave_all_tables(Game& game) {
    const bool sat = game.table.has_value();
    // These calls may run in any order. leave_ring compares the pocket only around its own
    // forfeit, so the other losses do not disturb its sum.
    const double lost = leave_heads_up(game) + leave_ring(game) + leave_blackjack(game) + leave_video_poker(game);
    if (lost >= 1)
        push_news(game,
                  fill("Your open hand was given up when the game saved. %s stayed on the table.", fmt_money(lost)),
                  "ops");
    else if (sat)
        push_news(game, "You stood up from the founders' table when the game saved. Your chips came home.", "ops");
}

void leave_tables_of(Game& game, int rival) {
    // The index is also used for the name in the news, so this must run while the rival is still
    // in the list.
    if (!is_rival(game, rival)) return;
    double lost = 0;
    if (game.heads_up && game.heads_up->rival == rival) lost += leave_heads_up(game);
    // One seat held by this rival is enough to give up the whole table, whoever else sits there.
    if (sits_with(game, rival)) lost += leave_ring(game);
    if (game.bj && game.bj->rival == rival) lost += leave_blackjack(game);
    if (game.poker && game.poker->rival == rival) lost += leave_video_poker(game);
    if (lost >= 1)
        push_news(game, fill("Your open hand against %s was given up with the takeover. %s stayed on the table.",
                             game.rivals[static_cast<size_t>(rival)].name, fmt_money(lost)));
}

void call_off_tables_of(Game& game, int rival) {
    if (!is_rival(game, rival)) return;
    double back = 0;
    if (game.heads_up && game.heads_up->rival == rival && game.heads_up->outcome.empty()) {
        // Heads-up chips left the pocket when they were bet, so they are paid back here. The hand
        // is then dropped without finish, and nothing is booked to the rival.
        game.personal_cash += game.heads_up->staked;
        back += game.heads_up->staked;
        game.heads_up.reset();
    }
    if (sits_with(game, rival)) {
        if (game.table->phase == "hand") {
            // Every seat takes back what it put into this hand, folded or not. Zeroing `total` in
            // the same step keeps those chips from counting twice.
            for (TableSeat& seat : game.table->seats) seat.stack += std::exchange(seat.total, 0);
            // Moved out of "hand" before the forfeit, which then no longer meets a hand in
            // progress.
            game.table->phase = "showdown";
        }
        const double pocket = game.personal_cash;
        forfeit_table(game);
        // Counts what the forfeit really brought home, stack included, and not just the chips of
        // the last hand.
        back += game.personal_cash - pocket;
    }
    // These stakes never left the purse.
    if (game.bj && game.bj->rival == rival && !game.bj->over) {
        back += game.bj->bet;
        game.bj.reset();
    }
    if (game.poker && game.poker->rival == rival && !game.poker->drawn) {
        back += game.poker->bet;
        game.poker.reset();
    }
    if (back >= 1)
        push_news(game, fill("%s is gone from the table. Your %s came back.",
                             game.rivals[static_cast<size_t>(rival)].name, fmt_money(back)));
}

} // namespace quorvane
