#include "simulation/stock.h"

namespace quorvane {

void _deposit(Company&, int, double, double, double) {}
Withdrawal _withdraw(Game&, Company&, int, double, bool) { return {}; }
double _sourceable(const Game&, const Company&, int) { return {}; }
void _note_use(Company&, int, double) {}
Company* company_by_id(Game&, int) { return {}; }
const Company* company_by_id(const Game&, int) { return {}; }
Company* company_of_unit(Game&, int) { return {}; }
const Company* company_of_unit(const Game&, int) { return {}; }
Unit* get_unit(Game&, int) { return {}; }
const Unit* get_unit(const Game&, int) { return {}; }
bool owns_unit(const Game&, int) { return {}; }
int _count_of_type(const Company&, std::string_view) { return {}; }
std::string_view coin_mark(int) { return {}; }

} // namespace quorvane
