// What the founder owns stays theirs: cars without a bay, furniture in its place, and a home until a burglar comes.
#include "catalogue/buildings.h"
#include "catalogue/cars.h"
#include "catalogue/homes.h"
#include "catalogue/people.h"
#include "catalogue/scenarios.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "tools/smoke/smoke.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The ids for which something does not hold.
std::vector<std::string> failing(const auto& ids, const auto& holds) {
    // Holds copies of the ids and not views, in the order given. Callers take an empty list as
    // success and print the rest to name the culprits.
    std::vector<std::string> failed;
    for (const std::string_view id : ids)
        if (!holds(id)) failed.emplace_back(id);
    return failed;
}

void more_cars_than_bays(SmokeTest& t) {
    Game& game = t.game;
    // Starts from an empty garage, so that the counts below concern only the cars bought here.
    for (const LuxuryEntry& car : cars_owned(game)) sell_luxury(game, car.id);
    const size_t bays = static_cast<size_t>(garage_bays(game));
    std::vector<std::string> cars;
    double cost = 0;
    for (const Db::LuxurySpec& car : Db::CARS) {
        // Two cars more than there are bays: with 4 bays the list stops at 6, and two are bound to
        // be left without one. Cars still owned are passed over, as buying them again would prove
        // nothing.
        if (cars.size() == bays + 2) break;
        if (owns_luxury(game, car.id)) continue;
        cars.emplace_back(car.id);
        cost += car.cost;
    }
    // With fewer cars the storage counts below would mean nothing, so the step ends here.
    if (!t.check(cars.size() == bays + 2, "the showroom can fill every bay and then some (%d cars for %d bays)",
                 cars.size(), bays))
        return;
    // A tenth above the summed list prices and 10'000'000 on top: cars listed at 2'000'000 in all
    // bring 12'200'000.
    game.personal_cash += cost * 1.1 + 10'000'000;
    for (const std::string& car : cars) buy_luxury(game, car);
    t.check(cars_owned(game).size() == cars.size(), "every car bought is still a car owned (%d of %d)",
            cars_owned(game).size(), cars.size());
    const auto gone = failing(cars, [&](std::string_view car) { return owns_luxury(game, car); });
    t.check(gone.empty(), gone.empty() ? "not one car evaporated after purchase" : "cars evaporated after purchase: %s",
            joined(gone, ", "));
    t.check(stored_cars(game).size() == 2, "the two cars past the last bay are in storage, not gone");
    // Bays and storage have to add up to what was bought: with 4 bays, 4 + 2 = 6. A car in neither
    // place makes the sum too small, and one counted in both makes it too large.
    const auto garaged = std::ranges::count_if(cars, [&](const std::string& car) { return is_garaged(game, car); });
    t.check(static_cast<size_t>(garaged) + stored_cars(game).size() == cars.size(),
            "every car is in a bay or in storage, never unaccounted for");
    // Both words must stand in the same entry, so rewording that message in the feed means
    // changing this test as well.
    const auto told = [](const StoryEntry& entry) {
        return entry.text.find("storage") != std::string::npos && entry.text.find("bought") != std::string::npos;
    };
    t.check(std::ranges::any_of(game.feed, told), "buying a car with no free bay says where it went");
}

void what_the_shops_sell(SmokeTest& t) {
    std::vector<std::string_view> sold;
    // Takes the list the shop itself offers, which need not be the same as the table of luxuries.
    for (const Db::LuxurySpec* row : luxury_catalogue()) sold.push_back(row->id);
    const auto refunded = failing(sold, catalogue_knows);
    t.check(refunded.empty(),
            refunded.empty() ? "every one of the %d things the shop sells survives a load"
                             : "a load would refund %d purchasable items: %s",
            refunded.empty() ? sold.size() : refunded.size(), joined(refunded, ", "));
    // The condition is turned round, because failing collects the ids for which it does not hold:
    // here those that are also in the table of buildings.
    const auto twice = failing(Db::LUXURIES.ids(), [](std::string_view id) { return !Db::BUILDINGS.has(id); });
    t.check(twice.empty(),
            twice.empty() ? "nothing is sold in the shop AND the build list" : "%d things are sold twice: %s",
            twice.size(), joined(twice, ", "));
    const auto lost = failing(Db::CARS.ids(), catalogue_knows);
    t.check(lost.empty(), lost.empty() ? "all %d cars survive a load" : "%d cars would be refunded on load",
            lost.empty() ? Db::CARS.size() : lost.size());
}

void burglary(SmokeTest& t) {
    Game& game = t.game;
    // Only a home that can be put on the map will do, since the checks are about its plot. If the
    // catalogue has none, the step ends without a failure.
    const auto home = std::ranges::find_if(
        Db::LUXURIES, [](const auto& row) { return row.category == "Homes" && Db::placeable_on_map(row.id); });
    if (home == Db::LUXURIES.end()) return;
    if (!owns_luxury(game, home->id)) {
        game.personal_cash += 500'000'000;
        buy_luxury(game, home->id);
    }
    const int plot = t._worst_free();
    // place_luxury is reached only with a real plot. If the home cannot be placed, there is
    // nothing on the map for the burglar to clear, and the step ends quietly.
    if (plot < 0 || !place_luxury(game, home->id, plot)) return;
    t.check(estate_plot(game, home->id) == plot, "a home stands on the plot it was placed on");
    // Applied directly, with the home named as the target, so that the test need not wait for the
    // event to turn up.
    _apply_event(game, {.id = "burglary", .scale = 1, .target = std::string(home->id)}, 0);
    t.check(!owns_luxury(game, home->id), "a burglary takes it");
    t.check(estate_plot(game, home->id) == -1, "and it stops standing on the map when it is stolen");
    // Owning the home, its place on the map and its garage are asked for separately, so a loss
    // that reached only one of them would show.
    const std::vector<GaragePlace> garages = garage_places(game);
    t.check(std::ranges::find(garages, home->id, &GaragePlace::id) == garages.end(),
            "leaving no stale garage behind it");
}

void catalogue(SmokeTest& t) {
    t.check(std::ranges::all_of(Db::AVATARS, [](const auto& face) { return bool(IconView::avatar_texture(face.id)); }),
            "every face in AVATAR_ORDER is in AVATARS (%d)", Db::AVATARS.size());
    const double capital = Db::SCENARIOS["from_nothing"].fields.capital.value_or(0);
    // The price may take up no more than 60% of the opening capital: with 100'000, a smallholding
    // may cost 60'000. A scenario that sets no capital counts as 0 and fails the first half.
    t.check(capital > 0 && 0.6 * capital >= Db::BUILDINGS["smallholding"].cost,
            "From Nothing can afford a smallholding on day one");

    int pieces = 0;
    // Each flag stays false once a piece has failed it, while the loop goes on to count the rest.
    bool sane = true, pictured = true;
    for (const Db::LuxurySpec& row : Db::LUXURIES) {
        if (row.category != "Furniture") continue;
        ++pieces;
        sane = sane && row.s >= 0.03 && row.s <= 0.5 && row.cost > 0;
        pictured = pictured && IconView::art_for("luxuries", row.id);
    }
    t.check(pieces >= 50, "the furniture catalogue is stocked (%d pieces)", pieces);
    t.check(sane, "every piece has a sane size and price");
    t.check(pictured, "every piece has its photograph");
    const auto painted = [](std::string_view shell) { return bool(IconView::art_for("mansions", shell)); };
    const bool shells = std::ranges::all_of(Db::MANSION_SHELL_SET, painted);
    t.check(shells, "all eight shells exist");
    // Rows other than homes pass at once. Different homes may share a shell, so it is the shell
    // each one resolves to that is looked up, and not the home's own id.
    t.check(shells && std::ranges::all_of(
                          Db::LUXURIES,
                          [&](const auto& row) { return row.category != "Homes" || painted(mansion_shell(row.id)); }),
            "every home resolves to a real shell");
}

// Writes over the last slot. The load replaces what the game holds, so callers have to look up
// entries again afterwards and not keep references across it.
void save_and_load(Game& game) {
    save_game(game, SAVE_SLOTS - 1);
    load_game(game, SAVE_SLOTS - 1);
}

void floor_plan(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash += 20'000'000;
    for (const std::string_view id : {"penthouse", "furn_piano", "furn_sofa_curve"}) buy_luxury(game, id);
    place_furniture(game, "penthouse", "furn_piano");
    place_furniture(game, "penthouse", "furn_sofa_curve");
    // Looks the plan up at each use, because the load in between may replace the entry that an
    // earlier reference pointed to.
    const auto plan = [&]() -> std::vector<DecorEntry>& { return game.home_decor["penthouse"]; };
    // The lines below change the first piece, so an empty plan has to end the step here.
    if (!t.check(furniture_unplaced(game).empty() && !plan().empty(), "placed furniture leaves storage")) return;
    // Moves and flips the first piece, so that a plan brought back from the save can be told from
    // one that was merely laid out afresh.
    plan()[0].x = 0.31;
    plan()[0].y = 0.42;
    plan()[0].flip = true;
    save_and_load(game);
    t.check(plan().size() == 2 && std::abs(plan()[0].x - 0.31) < 0.001 && plan()[0].flip,
            "the floor plan survives a save and a load, flip and all");
    sell_luxury(game, "furn_piano");
    t.check(plan().size() == 1, "a sold piece stops standing anywhere");
    sell_luxury(game, "penthouse");
    // Asked with contains and not through plan, since looking a home up with [] can itself add an
    // empty entry.
    t.check(!game.home_decor.contains("penthouse"), "a sold home takes its floor plan with it");
    // The sofa was not sold along with the home it stood in, so it goes separately.
    sell_luxury(game, "furn_sofa_curve");
}

void parked_car(SmokeTest& t) {
    Game& game = t.game;
    const auto cheapest = std::ranges::min_element(Db::CARS, {}, &Db::LuxurySpec::cost);
    if (!t.check(cheapest != Db::CARS.end(), "the catalogue holds at least one car")) return;
    const std::string car(cheapest->id);
    // The sum on top of the car's own price has to pay for the penthouse too, which is bought
    // first.
    game.personal_cash += cheapest->cost + 500'000'000;
    buy_luxury(game, "penthouse");
    buy_luxury(game, car);
    t.check(owns_luxury(game, car), "and the cheapest one can be bought");
    park_car(game, car, "penthouse");
    // Set after parking, so that the spot to be saved is this one and not one that parking may
    // have chosen.
    game.car_pose[car] = {0.71, 0.44};
    save_and_load(game);
    t.check(std::abs(game.car_pose[car].x - 0.71) < 0.001, "a car's garage spot survives a save and a load");
    sell_luxury(game, car);
    t.check(!game.car_pose.contains(car), "a sold car leaves no spot behind");
    sell_luxury(game, "penthouse");
}

} // namespace

// The steps share one game, so money and possessions carry over from one to the next. The last two
// sell what they bought.
Task<> smoke_possessions(SmokeTest& t) {
    more_cars_than_bays(t);
    what_the_shops_sell(t);
    burglary(t);
    catalogue(t);
    floor_plan(t);
    parked_car(t);
    co_return;
}

} // namespace quorvane
