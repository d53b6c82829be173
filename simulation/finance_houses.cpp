/*
 * Leaves banks, insurers and funds as they are: ticks and setters return without touching the
 * game.
 */
#include "simulation/finance_houses.h"

namespace quorvane {

void _tick_bank(Game&, Company&, Unit&) {}
void _tick_insurance(Game&, Company&, Unit&) {}
void _tick_fund(Game&, Company&, Unit&) {}
void set_bank_rate(Game&, int, std::string_view) {}
void inject_bank_capital(Game&, int, double) {}

} // namespace quorvane
