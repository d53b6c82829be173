/*
 * Keeps the monthly book functions without effect: they change nothing and return blank or zero
 * values.
 */
#include "simulation/books.h"

namespace quorvane {

MonthBook _blank_rec(const Game&) { return {}; }
double _rec_net(const MonthBook&) { return 0; }
void _rebook(Company&) {}
void _tick_overheads(Game&, Company&) {}
void _tick_finance(Game&, Company&) {}
int64_t _pt(Game&, const char*, int64_t) { return {}; }

} // namespace quorvane
