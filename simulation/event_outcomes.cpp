/*
 * None of these outcomes touches the game: hits, shocks, closures and scalings return at once, and
 * the queries give fixed answers.
 */
#include "simulation/event_outcomes.h"

namespace quorvane {

void _apply_event(Game&, std::string_view, int, double, std::string_view) {}
void _apply_effect_spec(Game&, const Db::EventEffect&, double, std::string_view, std::string_view) {}
void _company_cash_hit(Game&, double, std::string_view) {}
void _personal_hit(Game&, double, std::string_view) {}
void _personal_gain(Game&, double, std::string_view) {}
double _personal_base(const Game&) { return 0; }
void _shut_type(Game&, std::string_view, int) {}
void _shut_site(Game&, std::string_view, int) {}
void _holdings_shock(Game&, double) {}
void _crypto_shock(Game&, double) {}
void _scale_stock(Game&, double) {}
void _scale_brand(Game&, double) {}
void _scale_shelf_prices(Company&, double) {}
void _bump_brand(Game&, double) {}
double _average_brand(const Game&) { return 0; }
void _creator_regard(Game&, double) {}
// Null means that there is no rival to pick; _add_grudge accepts it.
Rival* _pick_foe(Game&) { return nullptr; }
void _add_grudge(Game&, Rival*, double) {}
// Callers must test for NO_PRODUCT before they use the result as an index.
int _shock_target(Game&) { return Db::NO_PRODUCT; }
// -1 means no match, here and for the city below.
int _unit_id_named(const Game&, std::string_view) { return -1; }
int _site_city(const Game&, std::string_view) { return -1; }

} // namespace quorvane
