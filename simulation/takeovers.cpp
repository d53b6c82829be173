/*
 * Treats no rival as open to a merger or to talks, and changes nothing in the game. Calls that
 * would start or continue talks give null, so a caller must test the pointer before reading it;
 * those that would give a number to look up give -1.
 */
#include "simulation/takeovers.h"

namespace quorvane {

const Table<CeoStyle> CEO_STYLES{{}};
double fair_value(const Rival&) { return 0; }
double merger_cost(const Game&, const Rival&) { return 0; }
bool can_merge_rival(const Game&, const Rival&) { return false; }
void merge_rival(Game&, std::string_view) {}
bool can_negotiate(const Game&, const Rival*) { return false; }
int talks_blocked_until(const Game&, std::string_view) { return -1; }
const Talks* begin_talks(Game&, std::string_view) { return nullptr; }
const Talks* make_offer(Game&, double) { return nullptr; }
bool talks_accepted(const Talks&) { return false; }
void walk_away(Game&) {}
bool close_deal(Game&) { return false; }
void _absorb_rival(Game&, std::string_view, double) {}
int _build_free(Game&, Company&, std::string_view, int) { return -1; }
std::vector<int> _free_plots(const Game&) { return {}; }
bool has_free_plots(const Game&, int) { return false; }

} // namespace quorvane
