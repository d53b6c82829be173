/*
 * Ranks the companies by a year's revenue against rivals and invented tycoons, and closes each
 * year. The tycoons are drawn once by _spawn_magnates and then drift with _tick_magnates, while
 * the ranking is built afresh from the present state at each call. The close takes its recap
 * first, because that reads the year's counters and the worth at the last close, which are reset
 * right after. It also stores this year's places, against which the next year's are compared.
 */
#include "simulation/goals/fortune.h"

#include "base/text.h"
#include "simulation/business/merits.h"
#include "simulation/founder/luxuries.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/state/run_record.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace quorvane {

namespace {

constexpr size_t MOST_YEARBOOKS = 60;

// What a tycoon's firm sells in a year, and keeps of it.
constexpr double MAGNATE_SALES = 0.85;
constexpr double MAGNATE_MARGIN = 0.08;

// Adds up the books it is given without stretching them to a full year: three months of 100,000
// make 300,000.
FortuneEntry company_entry(const Company& co) {
    FortuneEntry entry{co.name, 0, 0, co.is_player ? "you" : "sub"};
    for (const MonthBook& month : recent_months(co, 12)) {
        entry.revenue += takings(month);
        entry.net += month.net;
    }
    return entry;
}

// 1-based places by name, as next year compares them.
template <class Entry, class Key> MonthMarks places(const std::vector<Entry>& list, const Key& key) {
    // `emplace` leaves an existing mark alone, so a name that occurs twice keeps its better place.
    MonthMarks marks;
    for (size_t i = 0; i < list.size(); ++i) marks.emplace(key(list[i]), static_cast<int>(i) + 1);
    return marks;
}

Yearbook recap_of(const Game& game) {
    const Statement books = statement(game, 12);
    Yearbook recap;
    // The close runs after the calendar has turned, so the year being summed up is the one before.
    recap.year = game.year - 1;
    recap.revenue = takings(books);
    recap.net = books.net;
    recap.worth = personal_worth(game);
    recap.worth_delta = recap.worth - game._year_worth_anchor;
    recap.rank = rich_rank(game);
    recap.fortune = fortune_rank(game);
    recap.sites = static_cast<int>(game.player().units.size());
    recap.built = game._built_this_year;
    recap.lux_bought = game._lux_bought;
    recap.lux_spent = game._lux_spent;
    recap.lux_sold = game._lux_sold;
    recap.lux_proceeds = game._lux_proceeds;
    recap.lux_items = static_cast<int>(game.luxuries.size());
    recap.lux_value = luxury_value(game);
    for (const LuxuryEntry& piece : game.luxuries) recap.lux_basis += piece.paid;
    // The last tax bill may belong to an earlier year; only one for the recap's own year is
    // attached.
    if (game._last_tax && game._last_tax->year == recap.year) recap.tax = game._last_tax;
    return recap;
}

} // namespace

void _spawn_magnates(Game& game) {
    game._magnates.clear();
    // Where an objective wins the run, the fortune in its rules is one that nobody reaches.
    const double goal = scenario_armed(game) ? 0 : goal_amount(game);
    // The floor holds for small goals: a goal of 100 million would give 200 million, so 900
    // million is used. A goal of one billion gives two billion.
    const double top = std::max(900'000'000.0, goal * MAGNATE_GOAL_SHARE);
    TakenNames taken = {game.company_name()};
    for (int rank = 0; rank < MAGNATE_COUNT; ++rank) {
        // Luck, kind, firm and drift are drawn in this order; another order would give other
        // tycoons from the same random state.
        const double luck = game._rng.uniform(0.75, 1.3);
        const int kind = game._rng.whole(0, static_cast<int>(FIRM_KINDS.size()) - 1);
        const GeneratedFirm firm = _gen_company(game, FIRM_KINDS[static_cast<size_t>(kind)], taken);
        const double drift = game._rng.uniform(-0.004, 0.01);
        // Each rank has 0.88 of the one before, so rank 10 stands at about 28% of the top before
        // luck. Luck from 0.75 to 1.3 can swap neighbours, so the stored list is not sorted by
        // worth.
        game._magnates.push_back(
            {firm.ceo, _unique_firm_name(game, firm.name), top * std::pow(0.88, rank) * luck, drift});
    }
}

void _tick_magnates(Game& game) {
    for (Magnate& magnate : game._magnates)
        magnate.worth = std::max(1'000'000.0, magnate.worth * (1 + (game.economy - 1) * 0.05 + magnate.drift));
}

std::vector<FortuneEntry> fortune_list(const Game& game) {
    std::vector<FortuneEntry> list;
    for (const Company& co : game.companies) list.push_back(company_entry(co));
    for (const Rival& rival : game.rivals)
        list.push_back({rival.name, rival.revenue * 12, rival.earnings * 12, "rival"});
    for (const Magnate& magnate : game._magnates) {
        // Worth is turned into sales to compare with firms: one billion gives 850 million of
        // revenue and 68 million net.
        const double revenue = magnate.worth * MAGNATE_SALES;
        list.push_back({magnate.company, revenue, revenue * MAGNATE_MARGIN, "world"});
    }
    // A stable sort, so on equal revenue the player's companies stay ahead of rivals, and rivals
    // ahead of tycoons.
    std::ranges::stable_sort(list, std::greater(), &FortuneEntry::revenue);
    return list;
}

int fortune_rank(const Game& game) {
    const std::vector<FortuneEntry> list = fortune_list(game);
    const auto mine = std::ranges::find(list, "you", &FortuneEntry::kind);
    // The position counts from 0, so 1 is added when the company is found. Without a player's
    // company the result is the length of the list, which is 0 when it is empty.
    return static_cast<int>(mine - list.begin()) + (mine != list.end());
}

// Only full years count: 3 trophies after 30 months make level 6.
int founder_level(const Game& game) { return 1 + static_cast<int>(game.trophies.size()) + game.months_elapsed / 12; }

FounderAttributes founder_attributes(const Game& game) {
    const Company& co = game.player();
    double stars = 0;
    for (const Unit& unit : co.units) stars += unit_stars(unit);
    const double tech = std::accumulate(co.tech.begin(), co.tech.end(), 0.0);
    // Without any technology the mean is 1, which gives an intelligence of 0; a mean of 5 reaches
    // the full 1.
    const double mean_tech = co.tech.empty() ? 1 : tech / static_cast<double>(co.tech.size());
    // Rank 1 gives 10 points and rank 11 or worse none. Rank 3 gives 8, which adds 0.48 to
    // influence.
    const int near_the_top = std::max(11 - rich_rank(game), 0);
    const auto share = [](double value) { return std::clamp(value, 0.0, 1.0); };
    return {
        share(luxury_effect(game, Db::Perk::BRAND) / 100 + near_the_top / 10.0 * 0.6),
        share(stars / std::max<double>(static_cast<double>(co.units.size()), 1) / 5),
        share(luxury_effect(game, Db::Perk::STANDING) * 0.55 + luxury_effect(game, Db::Perk::DEALS) * 1.8),
        share((mean_tech - 1) * 0.25),
    };
}

void _close_year(Game& game) {
    if (game.companies.empty()) return;
    const Yearbook recap = recap_of(game);
    // At the limit the oldest yearbook makes room, so the list never grows past it.
    if (game.yearbooks.size() >= MOST_YEARBOOKS) game.yearbooks.erase(game.yearbooks.begin());
    game.yearbooks.push_back(recap);

    game.fortune_prev = places(fortune_list(game), [](const FortuneEntry& entry) { return entry.name; });
    game.rich_prev = places(rich_list(game), rich_key);
    game._built_this_year = 0;
    game._lux_bought = 0;
    game._lux_spent = 0;
    game._lux_sold = 0;
    game._lux_proceeds = 0;
    game._year_worth_anchor = recap.worth;

    log_event(game, "year",
              fill("%d closed: revenue %s, net %s, worth %s.", recap.year, fmt_money(recap.revenue),
                   fmt_money(recap.net), fmt_money(recap.worth)));
    // Sent last, when the counters are already reset, so listeners must take the year's figures
    // from the recap and not from the game.
    if (game.configured) game.year_closed.emit(recap);
}

} // namespace quorvane
