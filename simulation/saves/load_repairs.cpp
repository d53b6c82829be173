#include "simulation/saves/load_repairs.h"

#include "base/text.h"
#include "catalogue/homes.h"
#include "catalogue/luxuries.h"
#include "catalogue/world.h"
#include "simulation/business/building.h"
#include "simulation/events/events.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/trading.h"
#include "simulation/saves/old_worlds.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <ranges>

namespace quorvane {

std::string_view line_id_today(std::string_view was) { return was == "studio:library" ? "studio:series" : was; }

namespace {

// The reader holds the numbers of a file a little above, so the ids that come next still read back unchanged.
constexpr int LAST_ID = 1'000'000'000;
constexpr std::string_view RETIRED_PRODUCTS[] = {"beer", "wine", "grapes"};

// A market that swings by less than nothing has no range to stay in, and no deadline is too far to count its months.
void settle_rules(Db::RuleFields& rules) {
    if (rules.econ_vol) rules.econ_vol = std::max(*rules.econ_vol, 0.0);
    if (rules.deadline_years) rules.deadline_years = std::clamp(*rules.deadline_years, 0, 10'000);
}

// Possessions that the shops no longer know are paid back.
void refund_luxuries(Game& game, std::vector<std::string>& toasts) {
    double refund = 0;
    std::vector<std::string> businesses; // what is a business today
    std::erase_if(game.luxuries, [&](const LuxuryEntry& luxury) {
        if (catalogue_knows(luxury.id)) return false;
        refund += luxury.value;
        if (Db::BUILDINGS.has(luxury.id)) businesses.emplace_back(Db::BUILDINGS[luxury.id].name);
        return true;
    });
    if (refund > 0) {
        game.personal_cash += refund;
        toasts.push_back(fill("Holdings the market no longer lists were sold for %s.", fmt_money(refund)));
    }
    if (businesses.empty()) return;
    const bool several = businesses.size() > 1;
    toasts.push_back(fill("%s moved from the collection to the build catalog. %s on a plot and %s earn instead of "
                          "sitting there.",
                          joined(businesses, ", "), several ? "Put them" : "Put it", several ? "they" : "it"));
}

void settle_homes(Game& game, const Json& save) {
    std::erase_if(game.staff, [](const auto& hired) { return !Db::STAFF.has(hired.first); });
    const auto owned = [&](std::string_view id) { return owns_luxury(game, id); };
    std::erase_if(game.home_decor, [&](const auto& home) { return !owned(home.first); });
    for (auto& [home, pieces] : game.home_decor)
        std::erase_if(pieces, [&](const DecorEntry& piece) { return !owned(piece.id); });
    if (!save.has("car_homes"))
        for (const LuxuryEntry& car : cars_owned(game)) autopark(game, car.id);
}

void renew_markets(Game& game) {
    int own = 0;
    for (Coin& coin : game.coins) {
        if (coin.mine && coin.art.empty()) coin.art = coin_mark(own);
        own += coin.mine;
        if (coin.anchor == 0) coin.anchor = coin.price;
    }
    std::erase_if(game.month_paths, [](const auto& kept) { return !_is_whole(kept.second); });
    if (game.coins.empty()) _spawn_coins(game);
    if (game.pennies.empty()) _spawn_pennies(game);
    if (game.forex.empty()) _spawn_forex(game);
    // The forecast of a bet's odds walks every month until it ends.
    for (Prediction& bet : game.predictions) bet.ends = std::min(bet.ends, game.months_elapsed + 12);
}

// A counter that lags behind would give a new thing the id of an old one. Where the ids leave no room for more, which
// no run gets to see but a file can say, all are given out anew.
void settle_ids(int& next, const std::vector<int*>& ids) {
    if (next > LAST_ID) next = 1;
    for (const int* id : ids) next = std::max(next, *id + 1);
    if (next <= LAST_ID) return;
    next = 1;
    for (int* id : ids) *id = next++;
}

// The same for ids that are texts with a number at their end.
template <class List> void settle_ids(int& next, const List& list, std::string_view prefix) {
    if (next > LAST_ID) next = 1;
    for (const auto& item : list)
        if (item.id.starts_with(prefix))
            next = std::max(next, static_cast<int>(to_whole(item.id.substr(prefix.size()), 0) % LAST_ID) + 1);
}

void settle_counters(Game& game) {
    const auto ids_of = [](auto&... lists) {
        std::vector<int*> ids;
        const auto add = [&](auto& list) {
            for (auto& item : list) ids.push_back(&item.id);
        };
        (add(lists), ...);
        return ids;
    };
    settle_ids(game._next_co_id, ids_of(game.companies));
    std::vector<int*> units;
    for (Company& co : game.companies)
        for (Unit& unit : co.units) {
            unit.co = co.id;
            units.push_back(&unit.id);
        }
    settle_ids(game._next_unit_id, units);
    settle_ids(game._next_venture, ids_of(game.vc_rounds, game.venture_book));
    settle_ids(game._next_prediction, ids_of(game.predictions));
    settle_ids(game._next_fx, ids_of(game.fx_book));
    settle_ids(game._next_film_id, game.films, "film:");
    settle_ids(game._next_invention, game.inventions, "own_");
}

// Plots are told anew which unit stands on them: the marks may belong to another run, and a mark without its unit would
// block the plot for ever. A unit that finds no plot, or finds another unit there, has none.
void place_units(Game& game) {
    for (Plot& plot : game.plots) plot.unit = -1;
    for (Company& co : game.companies)
        for (Unit& unit : co.units) {
            const bool on_map = unit.plot >= 0 && static_cast<size_t>(unit.plot) < game.plots.size();
            if (!on_map || game.plots[static_cast<size_t>(unit.plot)].unit >= 0) {
                unit.plot = -1;
                continue;
            }
            Plot& plot = game.plots[static_cast<size_t>(unit.plot)];
            plot.unit = unit.id;
            plot.rival = -1;
            plot.rival_kind.reset();
            plot.estate.reset();
        }
    for (Plot& plot : game.plots)
        if (plot.estate && !(Db::placeable_on_map(*plot.estate) && owns_luxury(game, *plot.estate)))
            plot.estate.reset();
}

// Rows beyond the end of the plots are cut off. A city that has no whole row left gets a new one: it stays a city.
void fit_into_plots(Game& game, int position) {
    City& city = game.cities[static_cast<size_t>(position)];
    const int end = static_cast<int>(game.plots.size());
    const int rows = std::max(0, end - city.first_plot) / city.cols;
    city.rows = std::clamp(city.rows, 1, std::max(1, rows));
    if (rows > 0) return;
    city.first_plot = end;
    Plot plot;
    plot.city = position;
    game.plots.resize(game.plots.size() + static_cast<size_t>(city.cols), plot);
}

void redraw_cities(Game& game) {
    for (int position = 0; position < static_cast<int>(game.cities.size()); ++position) {
        City& city = game.cities[static_cast<size_t>(position)];
        const std::string_view map = Db::CITY_BIOME[city.name].map;
        if (!map.empty() && !city.map.empty()) city.map = map;
        const Db::CityMapSpec& drawn = Db::CITY_MAPS[city.map];
        if (!drawn.id.empty() && (drawn.cols != city.cols || drawn.rows != city.rows)) city.map.clear();
        fit_into_plots(game, position);
    }
    game._reachable_cities = -1;
    _migrate_world(game);
}

void refit_slots(Unit& unit, const Json& saved) {
    const UnitSlot blank = _blank_slot(unit.type);
    for (size_t slot = 0; blank.budget != 0 && slot < unit.slots.size(); ++slot)
        if (saved.item(slot)["budget"].is_null()) unit.slots[slot].budget = blank.budget;
    const auto wanted = static_cast<size_t>(unit.type.spec().slots);
    if (wanted > 0) unit.slots.resize(wanted, blank);
}

void renew_lines(Game& game, const Json& save) {
    for (Company& co : game.companies)
        for (Unit& unit : co.units)
            for (UnitSlot& slot : unit.slots) slot.product.set(game.products, line_id_today(slot.product.id()));
    const Json& companies = save["companies"];
    for (size_t c = 0; c < game.companies.size(); ++c) {
        Company& co = game.companies[c];
        const Json& units = companies.item(c)["units"];
        for (size_t u = 0; u < co.units.size(); ++u) {
            Unit& unit = co.units[u];
            refit_slots(unit, units.item(u)["slots"]);
            for (UnitSlot& slot : unit.slots)
                if (std::ranges::find(RETIRED_PRODUCTS, slot.product.id()) != std::end(RETIRED_PRODUCTS))
                    slot.product.clear();
        }
        for (const std::string_view product : RETIRED_PRODUCTS) {
            const Json& stock = companies.item(c)["stock"][product];
            const double paid = stock["qty"].number() * stock["cost"].number();
            if (paid > 0) earn(co, paid, For::CAPITAL);
        }
    }
}

// A trade that the catalogue no longer has, and a business without a plot, which no run has but a damaged save may.
void close_lost_businesses(Game& game) {
    int without_plot = 0;
    for (Company& co : game.companies) {
        const auto vanished = [](const Unit& unit) { return unit.type.position() < 0; };
        const auto lost = [&](const Unit& unit) { return vanished(unit) || unit.plot < 0; };
        for (const Unit& unit : std::views::reverse(co.units)) {
            if (!lost(unit)) continue;
            earn(co, unit.book, For::CAPITAL);
            if (unit.plot >= 0) game.plots[static_cast<size_t>(unit.plot)].unit = -1;
            if (vanished(unit))
                push_news(game,
                          fill("%s has closed: that trade no longer exists here. Its book value came back to the "
                               "company in cash.",
                               unit.name.empty() ? "A site" : unit.name),
                          "ops");
            else
                ++without_plot;
        }
        std::erase_if(co.units, lost);
    }
    if (without_plot == 0) return;
    const bool several = without_plot > 1;
    push_news(game,
              fill("%s stood on no plot and %s closed. %s book value came back in cash.",
                   counted(without_plot, "business", "es"), several ? "have" : "has", several ? "Their" : "Its"),
              "ops");
}

} // namespace

void _repair_loaded_run(Game& game, const Json& save, std::vector<std::string>& toasts) {
    if (game.pending_event && event_spec(game.pending_event->id).id.empty()) game.pending_event.reset();
    settle_rules(game.rules.fields);
    refund_luxuries(game, toasts);
    settle_homes(game, save);
    renew_markets(game);
    settle_counters(game);
    place_units(game);
    redraw_cities(game);
    if (game._magnates.empty()) _spawn_magnates(game);
    renew_lines(game, save);

    const auto viral = std::ranges::count_if(game.contents, [](const ContentPiece& piece) { return piece.viral >= 0; });
    game.viral_total = std::max(game.viral_total, static_cast<int>(viral));
    for (Company& co : game.companies)
        if (co.rec.year != game.year || co.rec.month != game.month) co.rec = _blank_rec(game);
    close_lost_businesses(game);
    if (!save.has("year_worth_anchor")) game._year_worth_anchor = personal_worth(game);
    if (!save.has("trophies") && game.months_elapsed > 0) _seed_trophies(game);
}

} // namespace quorvane
