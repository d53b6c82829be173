/*
 * Gathers pointers to the rival positions that open hands and tables hold, so that a caller can
 * change them in place.
 */
#include "simulation/state/play_state.h"

namespace quorvane {

// Founder's seat comes along with its -1. The pointers last only until a record is closed or the
// seats are moved.
std::vector<int*> PlayState::rival_seats() {
    std::vector<int*> seats;
    if (bj) seats.push_back(&bj->rival);
    if (poker) seats.push_back(&poker->rival);
    if (heads_up) seats.push_back(&heads_up->rival);
    if (table)
        for (TableSeat& seat : table->seats) seats.push_back(&seat.rival);
    return seats;
}

} // namespace quorvane
