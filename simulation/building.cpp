/*
 * Answers the building calls without reading their arguments, which is why the parameters have no
 * names. Functions with a result return its default, such as an empty text, false, 0 or an
 * optional without a value, and the others leave the game, company or unit unchanged.
 */
#include "simulation/building.h"

namespace quorvane {

std::string build_block(const Game&, std::string_view, int) { return {}; }
bool can_build(const Game&, std::string_view, int) { return {}; }
int build(Game&, std::string_view, int) { return {}; }
int _build_for(Game&, Company&, std::string_view, int) { return {}; }
void demolish(Game&, int) {}
UnitSlot _blank_slot(std::string_view) { return {}; }
void _fin_add(UnitBook&, const UnitBook&) {}
UnitBook unit_window(const Unit&, int) { return {}; }
void _fin_close(Unit&) {}
ProductMonth product_window(const Game&, std::string_view, int) { return {}; }
int product_months(const Game&, std::string_view) { return {}; }
ProductMonth product_sales(const Game&, int) { return {}; }
void _close_products(Game&) {}
std::string_view line_id_today(std::string_view) { return {}; }
void _retire_renamed_lines(Game&) {}
std::optional<CorpOutlook> corp_outlook(const Game&, std::string_view, int) { return {}; }
bool _books_are_unique(const Unit&) { return {}; }

} // namespace quorvane
