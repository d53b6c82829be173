/*
 * Works out the monthly income of utility and corporate buildings, their upkeep after discounts,
 * and the number of staff. The two tick functions write unit.revenue and book it through earn. The
 * forecasts for a new building use the same scale_of and slump_bite as the corporate tick, so a
 * change to either moves both the real figures and the promised ones. Upkeep, charged or planned,
 * passes through _upkeep_discount.
 */
#include "simulation/business/works.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/corporate.h"
#include "simulation/business/effects.h"
#include "simulation/business/services.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/state/posts.h"
#include "simulation/world/economy.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr int USUAL_CREW = 12; // people for each slot at work
constexpr int CORPORATE_CREW = 340;

// What the take of a company with so many units grows by in a city.
double scale_of(const Game& game, const City& city, size_t units, Db::Scale scale) {
    // Under UNITS the take grows with the square root of the number of businesses, so four times
    // as many only double it. FLAT leaves it at 1.
    switch (scale) {
    case Db::Scale::DEMAND:
        return city.demand * game.rules.demand_mult();
    case Db::Scale::WEALTH:
        return city.wealth;
    case Db::Scale::UNITS:
        return std::sqrt(static_cast<double>(units) / Db::CORP_UNITS_NORM);
    case Db::Scale::FLAT:
        break;
    }
    return 1;
}

// How many earlier desks run the same stream.
auto copies_before(const Unit& unit, size_t slot) {
    // Looks only at the desks before this one, so the first of a kind counts as no copy: A, B, A
    // gives 0, 0, 1. Empty desks never repeat each other.
    const Line& stream = unit.slots[slot].product;
    return stream.empty() ? 0 : std::count_if(unit.slots.begin(), unit.slots.begin() + slot, [&](const UnitSlot& desk) {
        return desk.product == stream.id();
    });
}

// The share of its turnover that a weak economy takes from a stream.
double slump_bite(const Db::CorpLine& line, double economy) {
    // Nothing is lost until the economy falls below 0.98. At 0.88 the stress is 0.10, which the
    // stream's beta and the common factor then scale, up to the cap.
    const double stress = std::max(0.0, 0.98 - economy);
    return std::clamp(line.beta * stress * Db::CORP_BETA_BITE, 0.0, Db::CORP_BETA_MAX);
}

// What a building with its first streams keeps of its base, as a share, in such an economy.
double margin_in(double economy, const Db::BuildingSpec& type) {
    const Db::CorpBook& book = Db::CORP_LINES[type.id];
    const auto& order = Db::CORP_LINE_ORDER[type.id].lines;
    double margin = 0;
    // Takes the streams in catalogue order, as many as the building has slots or the list has
    // entries, whichever is fewer.
    for (size_t i = 0; i < std::min(order.size(), static_cast<size_t>(type.slots)); ++i) {
        const Db::CorpLine& line = book[order[i]];
        // A slump cuts the turnover but not the costs, so the margin shrinks faster: with a gross
        // of 0.5, a cost of 0.2 and a bite of 0.3, it falls from 0.30 to 0.15. A stream in the red
        // counts as 0 and does not pull down the others.
        margin += std::max(0.0, line.gross * (1 - slump_bite(line, economy)) - line.cost);
    }
    // The monthly tick has the economy in its base. Here it comes in at the end, so callers must
    // pass a base without it.
    return margin * economy;
}

// Five that stand for many years: spread over the band that the economy keeps to, or at the end to which a run leans.
std::array<double, 5> usual_economies(const Game& game) {
    const double lean = game.rules.econ_bias();
    std::array<double, 5> economies = {0, -0.4, 0.4, -0.75, 0.75};
    if (lean != 0) economies = {0.5, 0.9, 1, 1, 1};
    // With a band of 0.2 and no lean, the five are 1, 0.92, 1.08, 0.85 and 1.15, which average 1.
    // A negative lean gives 0.9, 0.82 and three times 0.8; a positive one mirrors that above 1.
    for (double& economy : economies) economy = 1 + economy * (lean < 0 ? -1 : 1) * economy_band(game);
    return economies;
}

int staff_for_slot(const Db::BuildingSpec& type) {
    // A crew given in the catalogue goes before the usual figure for the kind.
    if (type.crew > 0) return type.crew;
    return type.kind == Db::Kind::CORPORATE ? CORPORATE_CREW : USUAL_CREW;
}

} // namespace

void _tick_utility(Game& game, Company& co, Unit& unit) {
    const Db::UtilitySpec& utility = Db::UTILITIES[unit.type];
    // The rent level of the plot counts here, while the corporate tick leaves it out.
    unit.revenue = utility.revenue * game.economy * plot_rent(game, unit.plot) *
                   scale_of(game, city_of(game, unit), co.units.size(), utility.scale);
    earn(co, unit.revenue, For::SALES, &unit);
}

void _tick_corporate(Game& game, Company& co, Unit& unit) {
    const Db::UtilitySpec& utility = Db::UTILITIES[unit.type];
    const Db::CorpBook& book = Db::CORP_LINES[unit.type];
    const double base =
        utility.revenue * scale_of(game, city_of(game, unit), co.units.size(), utility.scale) * game.economy;

    unit.revenue = 0;
    bool open = false;
    for (size_t i = 0; i < unit.slots.size(); ++i) {
        UnitSlot& slot = unit.slots[i];
        // Done before the test for an empty desk, so that an idle one does not keep last month's
        // figures.
        clear_month(slot);
        const Db::CorpLine& line = book[slot.product.id()];
        if (line.id.empty()) continue;
        open = true;
        double share = base;
        // Each earlier desk with the same stream cuts the share once more: at a falloff of 0.6,
        // the third one works with 0.36 of the base.
        for (auto copies = copies_before(unit, i); copies > 0; --copies) share *= Db::CORP_DUP_FALLOFF;
        const double bite = slump_bite(line, game.economy);
        slot.made = share * line.gross;
        slot.sold = slot.made * (1 - bite);
        // The cost is taken from the full share and not from what the slump left. A share of
        // 100,000 with a gross of 0.5, a bite of 0.1 and a cost of 0.2 makes 50,000, sells 45,000
        // and brings in 25,000. A loss is cut off at 0.
        slot.revenue = std::max(0.0, slot.sold - share * line.cost);
        slot.util = slot.made > 0 ? 1 - bite : 1;
        unit.revenue += slot.revenue;
    }
    earn(co, unit.revenue, For::SALES, &unit);
    // The reminder goes only to the player, and for one unit at most once in 12 months, which
    // _idle_said keeps track of.
    if (open || !co.is_player || game.months_elapsed - unit._idle_said < 12) return;
    unit._idle_said = game.months_elapsed;
    push_news(game, fill("%s has no revenue stream running. It is paying its upkeep and earning nothing.", unit.name));
}

bool repeats_stream(const Unit& unit) {
    if (unit.type.kind() != Db::Kind::CORPORATE) return false;
    for (size_t slot = 0; slot < unit.slots.size(); ++slot)
        if (copies_before(unit, slot) > 0) return true;
    return false;
}

std::optional<CorpOutlook> corp_outlook(const Game& game, std::string_view building_type, int plot) {
    const Db::UtilitySpec& utility = Db::UTILITIES[building_type];
    const Db::CorpBook& book = Db::CORP_LINES[building_type];
    const auto city = static_cast<size_t>(city_of_plot(game, plot));
    // A negative city number becomes a huge one when made unsigned, so one comparison catches both
    // ends.
    if (utility.id.empty() || book.id.empty() || city >= game.cities.size() || game.companies.empty()) return {};

    const Db::BuildingSpec& spec = Db::BUILDINGS[building_type];
    // The building is not yet among the player's units, so one is added for it. The economy is
    // left out because margin_in brings it in.
    const double base =
        utility.revenue * scale_of(game, game.cities[city], game.player().units.size() + 1, utility.scale);
    const double price = build_cost(game, building_type, plot);
    // Part of a month counts as a whole one: a price of 1,000,000 at 30,000 a month takes 34. With
    // nothing left over after upkeep the answer is -1.
    const auto months = [&](double keeps) { return keeps > 0 ? std::ceil(price / keeps) : -1; };

    CorpOutlook outlook;
    outlook.earns = base * margin_in(1, spec);
    outlook.upkeep = planned_upkeep(game, building_type, plot);
    outlook.keeps = outlook.earns - outlook.upkeep;
    outlook.months = months(outlook.keeps);

    double over_years = 0;
    const std::array<double, 5> economies = usual_economies(game);
    for (const double economy : economies) over_years += base * margin_in(economy, spec) / economies.size();
    // Upkeep comes off once, after the average, since it is taken to be the same in all five
    // economies.
    outlook.months_with_slumps = months(over_years - outlook.upkeep);
    return outlook;
}

int businesses_to_pay(const Game& game, std::string_view building_type, int plot) {
    const Db::BuildingSpec& spec = Db::BUILDINGS[building_type];
    if (spec.kind != Db::Kind::WORKS || spec.scale != Db::Scale::UNITS || game.companies.empty()) return 0;
    // The upkeep as a share of what the building takes when the number of businesses equals
    // CORP_UNITS_NORM, in a normal economy.
    const double share = planned_upkeep(game, building_type, plot) / (spec.revenue * plot_rent(game, plot));
    // Undoes the square root in scale_of: a share of 0.5 with a norm of 40 needs 0.25 * 40 = 10
    // businesses. With 8 owned the result is 10; with 9 the new one makes ten, and it is 0.
    const int needed = static_cast<int>(std::ceil(share * share * Db::CORP_UNITS_NORM));
    return needed > std::ssize(game.player().units) + 1 ? needed : 0;
}

double market_discount(const Company& co) { return owning_gives(co, Db::Gift::MARKET_PREMIUM); }

double _upkeep_discount(const Game& game, const Company& co) {
    // Discounts multiply and do not add up: 10% and 20% leave 0.72 of the upkeep, not 0.70.
    double factor = 1 - exec_effect(co, "coo");
    if (co.is_player) factor *= 1 - felt_effect(game, Db::Perk::UPKEEP);
    const CompanyEffects& owned = effects_of(game, co);
    for (const Db::BuildingSpec* type : Db::givers(Db::Gift::UPKEEP)) factor *= 1 - type->gives.of(owned.count(*type));
    return factor;
}

double charged_upkeep(const Game& game, const Unit& unit) {
    const Company* co = company_of_unit(game, unit.id);
    // A unit that belongs to no company is charged without a discount.
    return unit_upkeep(game, unit) * (co ? _upkeep_discount(game, *co) : 1);
}

double planned_upkeep(const Game& game, std::string_view building_type, int plot) {
    const double discount = game.companies.empty() ? 1 : _upkeep_discount(game, game.player());
    return upkeep_at(game, Db::BUILDINGS[building_type], plot) * discount;
}

int unit_headcount(const Unit& unit) {
    const int each = staff_for_slot(unit.type.spec());
    // A core staff on top of the desks, never below 2. With 12 to a slot it is 4, a busy slot adds
    // 12 and an empty one 4, so one of each makes 20.
    int people = std::max(2, each / 3);
    for (const UnitSlot& slot : unit.slots) people += slot.product.empty() ? static_cast<int>(each * 0.35) : each;
    // Between 0.75 and just under 1.25, drawn from the unit's id alone, so the number does not
    // jump from call to call. Those 20 people become 15 to 25.
    const double swing = 0.75 + stable_hash(fill("staff:%d", unit.id)) % 1000 / 1000.0 * 0.5;
    return std::max(1, static_cast<int>(std::lround(people * swing)));
}

int headcount(const Game& game) {
    int people = 0;
    if (!game.companies.empty())
        for (const Unit& unit : game.player().units) people += unit_headcount(unit);
    return people;
}

} // namespace quorvane
