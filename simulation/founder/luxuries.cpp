/*
 * Runs the founder's collection and household, both paid from `personal_cash`. A purchase adds an
 * entry, `_tick_luxuries` moves its value each month, and a sale pays a share of that value and
 * clears the piece from garages, homes and plots. Perks are summed from possessions and staff at
 * each question, so a sale or a resignation shows at once. Staff cost nothing when hired;
 * `_tick_staff` collects the wages.
 */
#include "simulation/founder/luxuries.h"

#include "base/text.h"
#include "catalogue/cars.h"
#include "catalogue/homes.h"
#include "simulation/founder/homes.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// With the economy at 1.1 the pull is 0.1 * 0.02 = 0.002, about 0.2% on the values of that month.
constexpr double ECONOMY_PULL = 0.02; // on values, for each point that the economy stands off its mean

// A post of the household as it stands after "your"
std::string post_name(std::string_view role) {
    const std::string_view name = Db::STAFF[role].name;
    // Keeps the capitals of "PR" while the rest goes to lower case: "PR Agent" would become "PR
    // agent".
    return name.starts_with("PR ") ? "PR " + lower(name.substr(3)) : lower(name);
}

} // namespace

// Pieces are looked up first and cars second, so an id in both tables would give the piece.
const Db::LuxurySpec& luxury_spec(std::string_view id) {
    const int piece = Db::LUXURIES.index(id);
    return piece < 0 ? Db::car_spec(id) : Db::LUXURIES.at(static_cast<size_t>(piece));
}

// Rests on the empty row that `luxury_spec` gives for an unknown id.
bool catalogue_knows(std::string_view id) { return !luxury_spec(id).id.empty(); }

// The pointers lead into the catalogue's own tables, so nothing is copied and the caller must not
// free them.
std::vector<const Db::LuxurySpec*> luxury_catalogue() {
    std::vector<const Db::LuxurySpec*> on_sale;
    for (const auto* table : {&Db::LUXURIES, &Db::CARS})
        for (const Db::LuxurySpec& row : *table)
            if (!row.retired) on_sale.push_back(&row);
    return on_sale;
}

bool owns_luxury(const Game& game, std::string_view id) {
    return std::ranges::find(game.luxuries, id, &LuxuryEntry::id) != game.luxuries.end();
}

double luxury_value(const Game& game) {
    double value = 0;
    for (const LuxuryEntry& luxury : game.luxuries) value += luxury.value;
    return value;
}

// A piece worth 100,000 with a `hold` of 0.8 brings 80,000.
double resale_value(const LuxuryEntry& luxury) { return luxury.value * luxury_spec(luxury.id).hold; }

// The haircut comes on top of the usual loss of a sale, not in its place.
double hurried_value(const LuxuryEntry& luxury) { return resale_value(luxury) * Db::DISTRESS_HAIRCUT; }

double luxury_effect(const Game& game, Db::Perk perk) {
    double sum = 0;
    for (const LuxuryEntry& luxury : game.luxuries) {
        const Db::LuxurySpec& spec = luxury_spec(luxury.id);
        if (spec.effect != perk) continue;
        // A car in storage adds nothing until it is parked at a place that exists.
        if (Db::is_car(luxury.id) && !is_garaged(game, luxury.id)) continue;
        sum += spec.power;
    }
    for (const auto& [role, member] : game.staff)
        if (Db::STAFF[role].effect == perk) sum += Db::STAFF[role].power;
    return sum;
}

// Holds the sum between 0 and the perk's cap: with a cap of 0.3, a sum of 0.45 counts as 0.3 and
// one of -0.1 as 0. A perk without a row among the caps has no upper limit.
double felt_effect(const Game& game, Db::Perk perk) {
    const auto cap = std::ranges::find(Db::PERK_CAPS, perk, &Db::PerkCap::perk);
    const double effect = std::max(0.0, luxury_effect(game, perk));
    return cap == Db::PERK_CAPS.end() ? effect : std::min(effect, cap->most);
}

void buy_luxury(Game& game, std::string_view id) {
    const Db::LuxurySpec& spec = luxury_spec(id);
    // Each id is held once at most, and the other functions rely on it when they take the first
    // match. The negated comparison also refuses a sum that is not a number.
    if (spec.id.empty() || owns_luxury(game, id) || !(game.personal_cash >= spec.cost)) return;
    game.personal_cash -= spec.cost;
    game.luxuries.push_back({std::string(spec.id), spec.cost, spec.cost, spec.cost, game.months_elapsed});
    // Must follow the entry in the collection, since a new home offers its bays only once it is
    // owned.
    const std::string arrival = _arrival(game, spec.id);
    ++game._lux_bought;
    game._lux_spent += spec.cost;
    push_news(game, fill("You bought %s for %s.%s", spec.name, fmt_money(spec.cost), arrival));
    game.state_changed.emit();
}

// A piece that is not owned brings 0 and leaves the game untouched.
double sell_luxury(Game& game, std::string_view id, bool distressed) {
    const auto sold = std::ranges::find(game.luxuries, id, &LuxuryEntry::id);
    if (sold == game.luxuries.end()) return 0;
    const LuxuryEntry luxury = *sold; // the caller's id may be the entry's own
    const double proceeds = distressed ? hurried_value(luxury) : resale_value(luxury);
    game.personal_cash += proceeds;
    ++game._lux_sold;
    game._lux_proceeds += proceeds;
    game.luxuries.erase(sold);
    _release_luxury(game, luxury.id);
    push_news(game, fill("Sold %s for %s%s.", luxury_spec(luxury.id).name, fmt_money(proceeds),
                         distressed ? " in a hurry" : ""));
    game.state_changed.emit();
    return proceeds;
}

// Clears the id in every role, as a car, a piece of furniture and a home, without asking which it
// is; where it is absent, nothing happens. Furniture from a home that goes becomes unplaced, and
// cars parked there count as stored. The caller emits the change.
void _release_luxury(Game& game, std::string_view id) {
    // A copy, because the caller's view may point into one of the entries cleared below.
    const std::string gone(id);
    game.car_homes.erase(gone);
    game.car_pose.erase(gone);
    store_furniture(game, gone);
    game.home_decor.erase(gone);
    for (Plot& plot : game.plots)
        if (plot.estate == gone) plot.estate.reset();
}

void _tick_luxuries(Game& game) {
    for (LuxuryEntry& luxury : game.luxuries) {
        const Db::LuxurySpec& spec = luxury_spec(luxury.id);
        // A piece that the catalogue does not know follows the economy alone.
        double move = spec.id.empty() ? 0 : spec.appreciates;
        move += (game.economy - 1) * ECONOMY_PULL;
        // Subtracting half the variance keeps the swings from raising the average value: at a
        // `vol` of 0.1 it takes off 0.005. Pieces without `vol` draw no random number.
        if (spec.vol > 0) move += game._rng.normal(0, spec.vol) - spec.vol * spec.vol / 2;
        // The move is an exponent, so gains and losses compound: 0.05 multiplies the value by
        // about 1.051, -0.05 by about 0.951.
        luxury.value = std::max(0.0, luxury.value * std::exp(move));
        luxury.peak = std::max(luxury.peak, luxury.value);
    }
}

double staff_cost(const Game& game) {
    double wages = 0;
    for (const auto& [role, member] : game.staff) wages += Db::STAFF[role].cost;
    return wages;
}

std::string staff_name(const Game& game, std::string_view role) {
    const auto hired = game.staff.find(std::string(role));
    return hired == game.staff.end() ? std::string() : hired->second.name;
}

// Does nothing for an unknown role or one already filled. The pocket is not checked here, so a
// hire that it cannot pay leaves at the next wages.
void hire_staff(Game& game, std::string_view role) {
    const std::string id(role);
    if (!Db::STAFF.has(id) || game.staff.contains(id)) return;
    const std::string name = _gen_person(game);
    game.staff[id].name = name;
    const Db::StaffSpec& spec = Db::STAFF[id];
    push_news(game, fill("Hired: %s, your %s, %s a month.", name, post_name(role), fmt_money(spec.cost)));
    game.state_changed.emit();
}

void fire_staff(Game& game, std::string_view role) {
    const auto hired = game.staff.find(std::string(role));
    if (hired == game.staff.end()) return;
    // Refers into the entry, so the news must be written before the entry is erased.
    const std::string& name = hired->second.name;
    push_news(game, fill("Let go: %s.", name.empty() ? std::string(Db::STAFF[role].name)
                                                     : fill("%s, your %s", name, post_name(role))));
    game.staff.erase(hired);
    game.state_changed.emit();
}

void _tick_staff(Game& game) {
    if (game.staff.empty()) return;
    const auto wage = [](const auto& hired) { return Db::STAFF[hired.first].cost; };
    // The bill is summed anew after each departure. With 10,000 in the pocket and wages of 6,000,
    // 5,000 and 3,000, the first leaves and the other two are paid 8,000. With a pocket below 0
    // everyone leaves, and the sum taken afterwards is 0.
    while (!game.staff.empty() && game.personal_cash < staff_cost(game)) {
        const auto dearest = std::ranges::max_element(game.staff, {}, wage);
        const std::string post = post_name(dearest->first);
        const std::string& name = dearest->second.name;
        push_news(game, fill("%s resigned over unpaid wages.",
                             name.empty() ? "Your " + post : fill("%s, your %s,", name, post)));
        game.staff.erase(dearest);
    }
    game.personal_cash -= staff_cost(game);
}

int estate_plot(const Game& game, std::string_view id) {
    const auto stands = std::ranges::find_if(game.plots, [&](const Plot& plot) { return plot.estate == id; });
    return stands == game.plots.end() ? -1 : static_cast<int>(stands - game.plots.begin());
}

// All checks come before the first change, so a refusal leaves the home on its old plot.
bool place_luxury(Game& game, std::string_view id, int plot) {
    if (!owns_luxury(game, id) || !Db::placeable_on_map(id)) return false;
    if (plot < 0 || static_cast<size_t>(plot) >= game.plots.size()) return false;
    Plot& chosen = game.plots[static_cast<size_t>(plot)];
    if (!city_open(game, chosen.city) || !chosen.is_free()) return false;
    const std::string home(id); // the caller's may be the one on the old plot
    // A home stands on one plot at most. The old one is cleared before the new one is set, as this
    // loop would otherwise clear both.
    for (Plot& before : game.plots)
        if (before.estate == home) before.estate.reset();
    chosen.estate = home;
    push_news(game, fill("Your %s now stands at %s.", without_article(luxury_spec(home).name), plot_label(game, plot)));
    game.state_changed.emit();
    return true;
}

} // namespace quorvane
