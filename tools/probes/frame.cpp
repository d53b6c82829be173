/*
 * Drives a game without a player: it answers events, passes months, ranks free plots, buys a piece
 * and stocks slots. Everything happens in the Game passed in, and nothing is kept between calls.
 * The two loops over events and months go through answer_event, so choice 0 is taken throughout.
 */
#include "tools/probes/frame.h"

#include "simulation/business/shelves.h"
#include "simulation/events/events.h"
#include "simulation/founder/luxuries.h"
#include "simulation/run/month.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"

#include <algorithm>

namespace quorvane {

void answer_event(Game& game) {
    if (game.pending_event) resolve_event(game, 0);
}

int answer_events(Game& game) {
    int answered = 0;
    for (; game.pending_event && answered < 4; ++answered) answer_event(game);
    return answered;
}

void play_months(Game& game, int months) {
    for (int month = 0; month < months; ++month) {
        // The answer comes before the month, so an event raised by the last month is still pending
        // on return.
        answer_event(game);
        advance_month(game);
    }
}

std::vector<int> open_plots(const Game& game, Traffic order) {
    std::vector<int> plots = open_plots(game);
    const auto traffic = [&game](int plot) { return game.plots[plot].traffic; };
    if (order == Traffic::BUSIEST_FIRST)
        std::ranges::stable_sort(plots, std::greater(), traffic);
    else
        std::ranges::stable_sort(plots, std::less(), traffic);
    return plots;
}

bool buy_piece(Game& game, std::string_view piece) {
    const Db::LuxurySpec& spec = luxury_spec(piece);
    if (spec.id.empty()) return false;
    // Sets the pocket rather than adding to it, so whatever the founder held before is gone.
    game.personal_cash = 2 * spec.cost;
    buy_luxury(game, piece);
    return true;
}

void fill_slots_in_turn(Game& game, int unit_id) {
    const Unit* unit = get_unit(game, unit_id);
    if (!unit) return;
    const std::vector<std::string> lines = assignable_for(game, *unit);
    // Also keeps the remainder below from dividing by zero. With two lines, five slots take 0, 1,
    // 0, 1, 0.
    if (lines.empty()) return;
    for (size_t slot = 0; slot < unit->slots.size(); ++slot)
        assign_slot(game, unit_id, static_cast<int>(slot), lines[slot % lines.size()]);
}

} // namespace quorvane
