/*
 * Puts businesses on plots, takes them off again and keeps their monthly books. The player's route
 * runs from build() through _build_for(), which charges the price, to _build_free(), which creates
 * the unit, ties it to its plot and raises the traffic around it. demolish() reverses that through
 * _vacate() before the unit is erased. Each month _fin_close() carries the running book into a
 * log, a fading year and a lifetime total, from which unit_window() and average_month() answer.
 */
#include "simulation/business/building.h"

#include "base/text.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/posts.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

bool is_plot(const Game& game, int plot) { return plot >= 0 && plot < static_cast<int>(game.plots.size()); }

std::string city_name(const Game& game, int plot, std::string_view otherwise) {
    // A negative city number turns huge as size_t, so one comparison rejects it together with
    // numbers past the end.
    const auto city = static_cast<size_t>(city_of_plot(game, plot));
    return std::string(city < game.cities.size() && !game.cities[city].name.empty() ? game.cities[city].name
                                                                                    : otherwise);
}

// Venues that people come for also bring the plots around them some footfall.
void spread_aura(Game& game, Unit& unit) {
    const double amount = Db::SERVICE_AURA[unit.type].value;
    const auto at = static_cast<size_t>(city_of_plot(game, unit.plot));
    if (amount <= 0 || at >= game.cities.size()) return;
    const City& city = game.cities[at];
    // A city's plots are numbered row by row from first_plot: with 10 columns, offset 23 is column
    // 3 of row 2.
    const int x = (unit.plot - city.first_plot) % city.cols;
    const int y = (unit.plot - city.first_plot) / city.cols;
    const int reach = Db::SERVICE_AURA_RADIUS;
    // The square is clipped at the city's edges; otherwise a column past the end would land on the
    // next row.
    for (int row = std::max(0, y - reach); row <= std::min(city.rows - 1, y + reach); ++row)
        for (int col = std::max(0, x - reach); col <= std::min(city.cols - 1, x + reach); ++col) {
            const int near = city.first_plot + row * city.cols + col;
            if (!is_plot(game, near)) continue;
            Plot& plot = game.plots[static_cast<size_t>(near)];
            const double before = plot.traffic;
            plot.set_traffic(plot.traffic + amount);
            // Only the gain that set_traffic() really let through is recorded, because
            // take_off_aura() later subtracts exactly this amount. Storing the full amount would
            // leave a plot poorer than before.
            if (plot.traffic != before) unit.aura[std::to_string(near)] = plot.traffic - before;
        }
}

void take_off_aura(Game& game, const Unit& unit) {
    for (const auto& [near, amount] : unit.aura) {
        // A key that yields -1 is no plot and is skipped by the next check.
        const auto at = static_cast<int>(to_whole(near, -1));
        if (!is_plot(game, at)) continue;
        Plot& plot = game.plots[static_cast<size_t>(at)];
        plot.set_traffic(plot.traffic - amount);
    }
}

bool opens_empty(const Unit& unit) {
    using enum Db::Kind;
    return unit.type.is({CORPORATE, INSURER, FUND, BANK});
}

// Whether something of the player's lifts that city's demand already: only the best counts.
bool city_is_lifted(const Game& game, const Unit& newcomer) {
    return std::ranges::any_of(game.companies, [&](const Company& co) {
        return std::ranges::any_of(co.units, [&](const Unit& unit) {
            // The newcomer is left out because it already stands in its company's list when
            // announce() runs.
            return unit.id != newcomer.id && unit.type.spec().gives.what == Db::Gift::CITY_DEMAND &&
                   city_of_plot(game, unit.plot) == city_of_plot(game, newcomer.plot);
        });
    });
}

void announce(Game& game, const Unit& unit) {
    if (opens_empty(unit))
        push_news(game,
                  fill("%s is open with an empty book: pick its lines, or it pays upkeep against nothing.", unit.name),
                  "ops");
    if (const std::string_view news = unit.type.spec().opening; !news.empty() && !city_is_lifted(game, unit))
        push_news(game, fill(news, city_name(game, unit.plot, "The city")));
    // The plot has passed site_block(), so it is indexed directly. Its traffic already includes
    // the lift from spread_aura(), the unit's own included.
    const bool prime = game.plots[static_cast<size_t>(unit.plot)].traffic >= 1.3;
    push_news(game,
              fill("Opened %s at %s%s.", unit.name, place_label(game, unit.plot), prime ? ", on a prime corner" : ""),
              "build");
    ++game._built_this_year;
    log_event(game, "build", fill("Opened %s in %s.", unit.name, city_name(game, unit.plot, "town")));
}

// Applies `change` to each of the seven amounts of two books; the imputed mark is left alone.
template <class Change> void each_amount(UnitBook& to, const UnitBook& from, Change&& change) {
    // Adding, closing and averaging all go through this list, so an amount missing here would drop
    // out of every total.
    for (const auto amount : {&UnitBook::revenue, &UnitBook::cogs, &UnitBook::wages, &UnitBook::upkeep, &UnitBook::rnd,
                              &UnitBook::depreciation, &UnitBook::net})
        change(to.*amount, from.*amount);
}

// Why nobody may build there; "" when somebody may.
std::string_view site_block(const Game& game, std::string_view building_type, int plot) {
    if (game.rules.no_building()) return "This run builds nothing. The markets are the whole game.";
    // Has to come before the checks below, which use the number as an index.
    if (!is_plot(game, plot)) return "Not a plot";
    if (!game.plots[static_cast<size_t>(plot)].is_free()) return "Something stands here already";
    if (!city_open(game, city_of_plot(game, plot))) return "You cannot trade in this city yet";
    return Db::BUILDINGS.has(building_type) ? "" : "Nobody builds that";
}

} // namespace

std::string build_block(const Game& game, std::string_view building_type, int plot) {
    if (const std::string_view blocked = site_block(game, building_type, plot); !blocked.empty())
        return std::string(blocked);
    if (game.companies.empty()) return "Nobody builds that";
    // site_block() has already refused types outside the catalogue, so the lookup finds an entry.
    if (Db::BUILDINGS[building_type].kind == Db::Kind::HEAD_OFFICE && has_hq(game.player()))
        return "You already have a head office";
    // Cash exactly equal to the cost is enough, as in _build_for().
    if (game.cash() < build_cost(game, building_type, plot)) return "Not enough cash";
    return "";
}

bool can_build(const Game& game, std::string_view building_type, int plot) {
    return build_block(game, building_type, plot).empty();
}

int build(Game& game, std::string_view building_type, int plot) {
    return can_build(game, building_type, plot) ? _build_for(game, game.player(), building_type, plot) : -1;
}

// Tests site and cash itself, since it can be called for any company without build_block() before
// it.
int _build_for(Game& game, Company& co, std::string_view building_type, int plot) {
    const double price = is_plot(game, plot) ? build_cost(game, building_type, plot, &co) : 0;
    // The negated comparison also refuses when cash or price is not a number, which a plain "less
    // than" would let through.
    if (!site_block(game, building_type, plot).empty() || !(co.cash >= price)) return -1;
    // The same site check has just passed, so _build_free() does not turn the unit down after the
    // money is gone.
    pay(co, price, For::CAPITAL);
    return _build_free(game, co, building_type, plot, price);
}

int _build_free(Game& game, Company& co, std::string_view building_type, int plot, std::optional<double> paid,
                std::string name) {
    if (!site_block(game, building_type, plot).empty()) return -1;
    Unit unit;
    unit.id = game._next_unit_id++;
    unit.co = co.id;
    unit.type = BuildingType(building_type);
    unit.plot = plot;
    // The number is one more than the units of this type owned now, so it can come round again
    // after a closure; tell units apart by id.
    unit.name = name.empty() ? fill("%s %d", unit.type.spec().name, 1 + own_count(co, building_type)) : std::move(name);
    unit.book = paid ? *paid : build_cost(game, building_type, plot, &co);
    unit.slots.assign(static_cast<size_t>(unit.type.spec().slots), _blank_slot(building_type));
    if (unit.type.kind() == Db::Kind::BANK) {
        // A bank takes what cash is left after the price, up to the seed amount. A company in debt
        // puts in 0, not a negative sum.
        unit.capital = std::min(Db::BANK_SEED_CAPITAL, std::max(0.0, co.cash));
        pay(co, unit.capital, For::CAPITAL);
    }
    unit.rep = Db::RESTAURANT_REP_START;
    // Fills unit.aura, so it must run before the unit is moved into the company below; the plot's
    // link needs the id before then too.
    spread_aura(game, unit);
    game.plots[static_cast<size_t>(plot)].unit = unit.id;
    // May move the whole list in memory, so pointers and references to this company's units do not
    // survive a build.
    co.units.push_back(std::move(unit));

    const int id = co.units.back().id;
    if (co.is_player) announce(game, co.units.back());
    game.state_changed.emit();
    return id;
}

void demolish(Game& game, int unit_id) {
    Company* co = company_of_unit(game, unit_id);
    if (!co) return;
    const auto found =
        std::find_if(co->units.begin(), co->units.end(), [&](const Unit& unit) { return unit.id == unit_id; });
    // Name and salvage are taken now because erasing the unit leaves `found` invalid.
    const std::string name = found->name;
    const double salvage = salvage_value(*found);
    earn(*co, salvage, For::CAPITAL);
    // The plot and the traffic around it are restored from the unit's own record, which is gone
    // after the erase.
    _vacate(game, *found);
    co->units.erase(found);
    // No month has this number, so counts that still include the closed unit do not pass for
    // current.
    game._trade_counts.month = -1;

    push_news(game, fill("Closed %s. Salvaged %s.", name, fmt_money(salvage)), "build");
    if (co->is_player) log_event(game, "closed", fill("Closed %s.", name));
    game.state_changed.emit();
}

void _vacate(Game& game, const Unit& unit) {
    if (is_plot(game, unit.plot)) game.plots[static_cast<size_t>(unit.plot)].unit = -1;
    take_off_aura(game, unit);
}

// A unit idle until month 15 has 3 months left in month 12, and 0 once that month is reached.
int months_shut(const Game& game, const Unit& unit) { return std::max(0, unit.idle_until - game.months_elapsed); }

UnitSlot _blank_slot(std::string_view building_type) {
    UnitSlot slot;
    const Db::Kind kind = Db::BUILDINGS[building_type].kind;
    if (kind == Db::Kind::LAB) slot.budget = 150'000;
    if (kind == Db::Kind::WELLNESS) slot.budget = 25'000;
    return slot;
}

void _fin_add(UnitBook& to, const UnitBook& from) {
    each_amount(to, from, [](double& sum, double amount) { sum += amount; });
}

UnitBook unit_window(const Unit& unit, int months) {
    // A unit that has closed no month has no lifetime book yet and falls through to the next line.
    if (months <= 0 && unit.life) return *unit.life;
    // Without a log, one month means the running book and any other span the fading year.
    if (unit.log.empty()) return months == 1 ? unit.fin : unit.fin12;
    UnitBook sum;
    // Sums the newest entries at the end of the log: counting 12 out of 30 runs from index 18 to
    // 29.
    for (size_t i = unit.log.size() - months_counted(unit.log.size(), months); i < unit.log.size(); ++i)
        _fin_add(sum, unit.log[i]);
    return sum;
}

UnitBook average_month(const Unit& unit) {
    // The divisor matches what unit_window() returns: 5 logged months are divided by 5, but an
    // empty log yields the fading year, which is divided by 12.
    const double months = unit.log.empty() ? 12 : std::min<double>(static_cast<double>(unit.log.size()), 12);
    UnitBook month = unit_window(unit, 12);
    each_amount(month, month, [months](double& amount, double) { amount /= months; });
    return month;
}

// Closes the running month into all three records and leaves `fin` filled. The fading year holds
// steady at twelve times an even month: 1,200 * 11 / 12 + 100 is 1,200 again.
void _fin_close(Unit& unit) {
    UnitBook& fin = unit.fin;
    // Net comes first because the steps below copy it along with the other amounts.
    fin.net = fin.revenue - fin.cogs - fin.wages - fin.upkeep - fin.rnd - fin.depreciation;
    // A trailing year that fades by a twelfth a month.
    each_amount(unit.fin12, fin, [](double& year, double amount) { year = year * 11 / 12 + amount; });
    // Only the logged copy is rounded; year and lifetime take exact amounts, so rounding does not
    // pile up. Logged parts may miss the logged net by a little: 10.4 less 0.6 is stored as 10, 1
    // and 10.
    UnitBook& closed = unit.log.push(fin);
    each_amount(closed, fin, [](double& rounded, double amount) { rounded = std::round(amount); });
    if (!unit.life) unit.life.emplace();
    _fin_add(*unit.life, fin);
}

bool _books_are_unique(const Unit& unit) { return unit.type.is({Db::Kind::INSURER, Db::Kind::FUND}); }

} // namespace quorvane
