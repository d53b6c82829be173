/*
 * Shows the player's cars one place at a time and moves a held car between places. The page's
 * state is `_place`, `_held` and whether the list of homes is open; taps change these or the game
 * and then call refresh(), which rebuilds the cards and the floor from them. The lock-up is shown
 * as a grid, every other place as a free floor, and only one of the two is visible. A car's saved
 * pose is erased when it changes its place, since it belongs to the floor it left.
 */
#include "ui/collection/garage_screen.h"

#include "base/text.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

// `home` is not checked here; refresh() falls back to the first place if it is unknown.
Page* make_garage_screen(Shell& shell, std::string_view home) { return make<GarageScreen>(shell, home); }

namespace {

constexpr double ROOMY = 8;      // cars that find room on a phone at their full size
constexpr size_t MOST_CHIPS = 3; // places that are offered side by side; more unfold from a list

// Keeps the order, which in the lock-up decides the bay a car is drawn in and the car that a
// pressed bay stands for.
std::vector<std::string> ids_of(const std::vector<LuxuryEntry>& cars) {
    std::vector<std::string> ids;
    for (const LuxuryEntry& car : cars) ids.push_back(car.id);
    return ids;
}

} // namespace

// Must run before refresh() can do anything, as that returns while `floor` is null. The zoom tools
// are kept because they act on the grid and are hidden along with it.
void GarageScreen::_build() {
    map = add<GarageMap>();
    map->listen(map->bay_pressed, [this](int bay) { bay_pressed(bay); });
    floor = add<FreeFloor>(game);
    // An empty id arrives when the floor lets go of its car, and clears `_held` in the same way.
    floor->listen(floor->item_tapped, [this](const std::string& car) {
        _held = car;
        refresh();
    });
    floor->listen(floor->item_moved, [this] { refresh(); });
    floor->listen(floor->dragged, [this](bool on) { see_through(on); });

    add_cards();
    bar->add(spacer());
    tools_ = add_zoom_tools(map, 1.25);
    choices_ = over->insert(1, vbox(8));
}

void GarageScreen::resized() {
    // The base page goes first. The refresh is put off, and is left out while there is no floor.
    ViewPage::resized();
    if (floor) later([this] { refresh(); }); // the cards leave another part of it open
}

// --- What there is ---

std::vector<GaragePlace> GarageScreen::places() const {
    std::vector<GaragePlace> all = garage_places(game);
    const int stored = static_cast<int>(stored_cars(game).size());
    // The lock-up comes last, and only while it holds a car or is being looked at, so that taking
    // out the last car does not switch the page away. It has at least two bays: one stored car
    // gives 2, five give 5.
    if (stored > 0 || _place == STORAGE) all.push_back({std::string(STORAGE), "Storage", "", std::max(2, stored)});
    return all;
}

std::vector<std::string> GarageScreen::floor_cars() const {
    return ids_of(_place == STORAGE ? stored_cars(game) : cars_in_home(game, _place));
}

// --- The page ---

void GarageScreen::refresh() {
    if (!floor) return;
    const std::vector<GaragePlace> all = places();
    // A place can vanish between refreshes, such as a home no longer owned. The first place then
    // stands in, so the list must not be empty. `_place` is corrected before the parts below read
    // it.
    auto place = std::ranges::find(all, _place, &GaragePlace::id);
    if (place == all.end()) {
        place = all.begin();
        _place = place->id;
    }
    // A car that is no longer owned cannot stay in hand.
    if (!owns_luxury(game, _held)) _held.clear();
    // The cards are filled first, because show_floor() lays the cars out in what open_area()
    // reports.
    show_choices(all);
    show_title(*place);
    show_hint();
    show_floor(place->bays);
}

void GarageScreen::show_floor(int bays) {
    const bool storage = _place == STORAGE;
    std::vector<std::string> cars = floor_cars();
    map->set_visible(storage);
    floor->set_visible(!storage);
    for (Button* tool : tools_) tool->set_visible(storage);
    if (storage) {
        const int count = std::max(bays, static_cast<int>(cars.size()));
        // Up to three bays make a single row; more make a near square. Five give 3 columns and (5
        // + 2) / 3 = 2 lines, and the list is padded with empty ids to 6 bays.
        const int columns = count <= 3 ? std::max(count, 1) : static_cast<int>(std::ceil(std::sqrt(count)));
        const int lines = (count + columns - 1) / columns;
        cars.resize(static_cast<size_t>(columns) * static_cast<size_t>(lines));
        map->held = _held;
        map->placing = !_held.empty();
        // The view stays while a car is moved or another place is looked for.
        if (_held.empty() && !homes_open_) map->fit_in(open_area());
        map->show_floor(columns, lines, std::move(cars));
    } else {
        // A full garage shows smaller cars, so that each can be seen.
        const double wide = std::max(width() / std::max(height() * FreeFloor::REF_ASPECT, 1.0), 1.0);
        const double crowd = static_cast<double>(cars.size()) / (ROOMY * wide);
        floor->item_w = FreeFloor::DEFAULT_W / std::sqrt(std::max(crowd, 1.0));
        floor->ids = std::move(cars);
        floor->held = _held;
        if (!homes_open_) floor->line_up_in(open_area()); // no car makes way for that list
        // Needs `ids` and `item_w` from above: it gives a place to those cars that have none yet.
        floor->ensure_poses();
        floor->redraw();
    }
}

void GarageScreen::show_choices(const std::vector<GaragePlace>& all) {
    const auto label = [this](const GaragePlace& place) {
        if (place.id == STORAGE) return fill("%s  %d", place.name, stored_cars(game).size());
        return fill("%s  %d/%d", place.name, cars_in_home(game, place.id).size(), place.bays);
    };
    choices_->clear();
    // Three places show as chips; a fourth folds them all into one button until it is tapped.
    // go_to() folds them again.
    if (all.size() > MOST_CHIPS && !homes_open_) {
        // Always found, since refresh() has already made sure that `_place` is in the list.
        const GaragePlace& shown = *std::ranges::find(all, _place, &GaragePlace::id);
        choices_
            ->add(small_button(fill("%s   ▼  switch home (%d)", label(shown), all.size()),
                               [this] {
                                   homes_open_ = true;
                                   refresh();
                               }))
            ->set_text_clipped(true);
        return;
    }
    // Each chip keeps its own copy of the id, as `all` is gone by the time it is tapped.
    Grid* chips = choices_->add(grid(2));
    for (const GaragePlace& place : all)
        chips->add(chip(label(place), place.id == _place, [this, id = place.id] { go_to(id); }));
}

void GarageScreen::show_title(const GaragePlace& place) {
    head->clear();
    head->add(title("Your garage", FONT_M));
    const size_t cars = floor_cars().size();
    std::string used = _place == STORAGE ? fill("%d in the lock-up", cars)
                                         : fill("%s  ·  %d of %d bays used", place.name, cars, place.bays);
    // The city goes in front only where there is one; the lock-up has none.
    if (!place.city.empty()) used = fill("%s  ·  %s", place.city, used);
    head->add(wrap_label(std::move(used), FONT_XS, GOLD));
}

void GarageScreen::show_hint() {
    foot->clear();
    // The first case that applies fills the card: a car in hand, no cars at all, then the totals
    // with either a warning about storage or a tip.
    if (!_held.empty()) {
        foot->add(title(fill("Moving %s", piece_name(_held)), FONT_M));
        // The lock-up keeps its rows, and a full garage that is looked at does not hold the car yet.
        const std::vector<LuxuryEntry> arranged = cars_in_home(game, _place);
        // True only if the held car stands in the garage on show. It turns false when the player
        // looks at another garage with the car still in hand.
        const bool drags = std::ranges::find(arranged, _held, &LuxuryEntry::id) != arranged.end();
        foot->add(wrap_label(drags ? "Drag it anywhere on this floor. Tap another garage above to move it there, or "
                                     "send it to storage. A full garage will not take it until something leaves."
                                   : "Tap a garage above to move it there. A full garage will not take it until "
                                     "something leaves.",
                             FONT_XS, MUTED));
        Row* row = foot->add(hbox(10));
        // Left out in the lock-up, where storing would move nothing.
        if (_place != STORAGE) row->add(small_button("To storage", [this] { store_held(); }))->wide();
        row->add(small_button("Put it back", [this] { let_go(); }))->wide();
        return;
    }
    const std::vector<LuxuryEntry> cars = cars_owned(game);
    if (cars.empty()) {
        foot->add(title("No cars yet", FONT_M));
        foot->add(wrap_label("Two spaces on the drive, and every home you buy comes with its own garage. The showroom "
                             "is in your collection.",
                             FONT_XS, MUTED));
        foot->add(buy_button("Visit the showroom", [this] { shell.push_screen(make_luxury_screen(shell, "Cars")); }));
        return;
    }
    double value = 0;
    for (const LuxuryEntry& car : cars) value += car.value;
    foot->add(stat_row("Cars owned", std::to_string(cars.size())));
    foot->add(stat_row("Collection value", fmt_money(value), GOLD));
    const auto stored = stored_cars(game);
    const bool gain =
        std::ranges::any_of(stored, [](const LuxuryEntry& car) { return luxury_spec(car.id).appreciates > 0; });
    if (!stored.empty())
        foot->add(wrap_label(fill("%d %s in storage, under covers in a lock-up. They still %s, and they add nothing to "
                                  "how you are seen.",
                                  stored.size(), stored.size() == 1 ? "car is" : "cars are",
                                  gain ? "appreciate" : "lose value"),
                             FONT_XS, WARN));
    else
        foot->add(wrap_label("Tap a car to take hold of it, drag it where it should stand. The lock-up keeps its rows; "
                             "a garage is yours to arrange.",
                             FONT_XS, FAINT));
}

// --- Moving a car ---

void GarageScreen::go_to(const std::string& place) {
    const std::string car = _held;
    // Moves the car only if one is held and the place is another one. If the move is refused, the
    // car stays in hand and the page still turns to that place, so the player can make room there
    // or choose again.
    if (!car.empty() && place != _place && (place == STORAGE ? store_car(game, car) : park_car(game, car, place))) {
        game.car_pose.erase(car); // it stood there among other cars
        _held.clear();
    }
    // `place` refers to the id kept by the tapped chip, and refresh() clears the chips, so it must
    // not be read after that.
    _place = place;
    homes_open_ = false;
    refresh();
}

void GarageScreen::store_held() {
    // The pose goes only if the car was really stored; a refused car stays where it stood. It is
    // let go either way.
    if (store_car(game, _held)) game.car_pose.erase(_held);
    let_go();
}

// Changes nothing in the game: a car in hand has not left its place yet.
void GarageScreen::let_go() {
    _held.clear();
    refresh();
}

void GarageScreen::bay_pressed(int bay) {
    const std::vector<std::string> cars = floor_cars();
    // Cars fill the bays from the first on, so a number past the list is an empty bay. A press on
    // the held car lets go of it, and one on another car takes that instead.
    if (static_cast<size_t>(bay) < cars.size()) {
        const std::string& car = cars[static_cast<size_t>(bay)];
        // An empty bay takes the held car into storage. Which bay was pressed does not matter: the
        // order of stored_cars() decides where it shows.
        _held = car == _held ? std::string() : car;
    } else if (store_car(game, _held)) {
        game.car_pose.erase(_held);
        _held.clear();
    }
    refresh();
}

} // namespace quorvane
