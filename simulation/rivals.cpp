/*
 * Supplies an empty field of rivals: a roster of blank rows, zero for traffic, scale and
 * advertising, and empty maps, lists and palettes. Founding, store placing and the release of
 * plots leave the game as it was. Code that reads the leaders or the directory finds no entry, not
 * even one for the player.
 */
#include "simulation/rivals.h"

namespace quorvane {

const std::array<RosterRow, 20> RIVAL_ROSTER{};
Rival _make_rival(Game&, std::string_view, const std::array<double, 6>&, std::string_view) { return {}; }
double _rival_scale(const Game&) { return 0; }
void _spawn_rivals(Game&) {}
void _place_rival_stores(Game&, int, int) {}
std::span<const std::string_view> _rival_palette(const Rival&) { return {}; }
void _release_rival_plots(Game&, int) {}
void _reindex_rival_refs(Game&, int) {}
double rival_traffic(const Game&, int, int) { return 0; }
double rival_ad_spend(const Rival&) { return 0; }
PremisesCount rival_premises(const Game&, int) { return {}; }
PremisesCount own_premises(const Game&) { return {}; }
std::map<std::string, MarketLeader> market_leaders(const Game&) { return {}; }
std::vector<FirmRow> firm_directory(const Game&) { return {}; }
std::map<std::string, Crown> premises_leaders(const std::vector<FirmRow>&) { return {}; }
std::map<std::string, Crown> premises_leaders(const Game&) { return {}; }
FirmLean firm_lean(const std::map<std::string, double>&) { return {}; }

} // namespace quorvane
