/*
 * Furnishes one home by editing its list of DecorEntry in the game's state, with `sel` as an index
 * into that list. The buttons and the slider write to the selected entry through change(), which
 * redraws the room but leaves the cards alone. Steps that alter what is selected or listed end in
 * refresh(), which fills the cards anew from the state. The foot card ends up with one of three
 * things: the hint, the drawer of stored pieces, or the tools for the selected piece.
 */
#include "ui/collection/mansion_screen.h"

#include "base/text.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace quorvane {

using namespace Ui;

Page* make_mansion_screen(Shell& shell, std::string_view home) { return make<MansionScreen>(shell, home); }

namespace {

// Smaller divides by what Bigger multiplies by, so one press of each leads back to the same size
// unless a limit cuts in: 2.0 grows to 2.2 instead of 2.3, and shrinks from there to 1.91.
constexpr double SIZE_STEP = 1.15;
constexpr double LEAST_SIZE = 0.45;
constexpr double MOST_SIZE = 2.2;
constexpr double TURN_STEP = 15; // degrees

constexpr int ABREAST = 2; // stored pieces beside the room
constexpr double SHELF_LINE = 138;

constexpr double DEGREE = std::numbers::pi / 180;

// Half a turn is -180.
double wrapped(double degrees) { return degrees - 360 * std::floor((degrees + 180) / 360); }
// Turns are stored in radians, and a missing one counts as 0. Whole degrees match the slider's
// step of 1.
double degrees_of(const DecorEntry& piece) { return std::round(piece.r.value_or(0) / DEGREE); }

} // namespace

// --- The plan ---

const std::vector<DecorEntry>& MansionScreen::plan() const {
    // Outlives the call, so that a reference can be returned for a home without an entry. Reading
    // with find() adds no such entry either.
    static const std::vector<DecorEntry> BARE;
    const auto home = game.home_decor.find(home_id);
    return home == game.home_decor.end() ? BARE : home->second;
}

// The pointer leads into the home's vector and holds only until pieces are added or removed there,
// so ask again instead of keeping it. An index past the end gives null.
DecorEntry* MansionScreen::selected() {
    const auto home = game.home_decor.find(home_id);
    const bool exists = home != game.home_decor.end() && sel >= 0 && sel < std::ssize(home->second);
    return exists ? &home->second[static_cast<size_t>(sel)] : nullptr;
}

void MansionScreen::select(int piece) {
    // With nothing selected and the drawer shut there is nothing to let go of, so the cards are
    // not rebuilt.
    if (piece < 0 && sel < 0 && !drawer) return;
    sel = piece;
    if (piece < 0) drawer = false;
    refresh();
}

// Does nothing without a selection. It must not call refresh(): that clears the foot card, and
// with it the slider that may be under the player's finger.
template <class Change> void MansionScreen::change(Change change) {
    if (DecorEntry* piece = selected()) {
        change(*piece);
        _room->redraw();
    }
}

// --- The page ---

void MansionScreen::_build() {
    _room = add<MansionRoom>(*this);
    add_cards();
    bar->add(small_button("Garage", [this] { shell.push_screen(make_garage_screen(shell, home_id)); }, 132));
    bar->add(spacer());
    add_zoom_tools(_room, 1.2);
}

void MansionScreen::resized() {
    ViewPage::resized();
    if (_room) later([this] { refresh(); }); // the cards leave another part of the room open
}

void MansionScreen::refresh() {
    if (!_room) return;
    // An index can outlive its piece, so it is checked before the cards are chosen by it.
    if (!selected()) sel = -1;
    show_title();
    const std::vector<std::string> stored = furniture_unplaced(game);
    // The hint goes in first even when it is about to be replaced, because the open area is taken
    // with it in place. For a piece or the drawer the card is then cleared and filled a second
    // time.
    foot->clear();
    show_hint(stored.size());
    _room->set_open(open_area()); // whatever stands here can be reached once the card is as small as this
    const DecorEntry* piece = selected();
    if (!piece && !drawer) return;
    foot->clear();
    // A selected piece comes before the drawer when both are set.
    piece ? show_piece(*piece) : show_drawer(stored);
}

// Adds up the recorded values of the pieces that stand here. A piece without a record in
// game.luxuries adds no worth but is still counted.
void MansionScreen::show_title() {
    double worth = 0;
    for (const DecorEntry& piece : plan()) {
        const auto owned = std::ranges::find(game.luxuries, piece.id, &LuxuryEntry::id);
        if (owned != game.luxuries.end()) worth += owned->value;
    }
    const std::string_view name = luxury_spec(home_id).name;
    head->clear();
    head->add(title(fill("Inside %s", name.empty() ? "your home" : name), FONT_M));
    head->add(
        wrap_label(fill("%s standing  ·  %s", counted(std::ssize(plan()), "piece"), fmt_money(worth)), FONT_XS, GOLD));
}

// --- A piece ---

void MansionScreen::show_piece(const DecorEntry& piece) {
    foot->add(title(piece_name(piece.id), FONT_M));
    foot->add(wrap_label("Drag it anywhere -- any floor, any corner.", FONT_XS, FAINT));
    Row* row = foot->add(hbox(8));
    // The handler runs long after this method has returned, so it keeps its own copy of `edit` and
    // looks the selected piece up again through change().
    const auto add = [&](const char* text, auto edit) {
        row->add(small_button(text,
                              [this, edit] {
                                  change(edit);
                                  game.state_changed.emit();
                              }))
            ->set_text_clipped(true)
            ->wide();
    };
    // Makes the edit for one step. An entry without a size counts as 1, so its first step up
    // stores 1.15.
    const auto sized = [](double by) {
        return [by](DecorEntry& one) { one.k = std::clamp(one.k.value_or(1) * by, LEAST_SIZE, MOST_SIZE); };
    };
    add("−  Smaller", sized(1 / SIZE_STEP));
    add("+  Bigger", sized(SIZE_STEP));
    add("↔  Flip", [](DecorEntry& one) { one.flip = !one.flip; });
    add_turning(piece);
    foot->add(small_button("Put it away", [this] { put_away(); }));
}

void MansionScreen::add_turning(const DecorEntry& piece) {
    Row* row = foot->add(hbox(8));
    Slider* slider = make<Slider>(-180, 180, 1, degrees_of(piece));
    // Adds a step to the present angle and takes the slider along. 170 + 15 = 185 is wrapped to
    // -175, which keeps the value within the slider's range while the piece turns on past half a
    // turn.
    const auto turn = [this, slider](double by) {
        return [this, slider, by] {
            change([&](DecorEntry& one) {
                const double degrees = wrapped(degrees_of(one) + by);
                one.r = degrees * DEGREE;
                slider->set_value(degrees);
            });
            game.state_changed.emit();
        };
    };
    row->add(small_button("⟲", turn(-TURN_STEP), 64));
    row->add(slider)->wide()->set_min_height(TAP_S);
    row->add(small_button("⟳", turn(TURN_STEP), 64));
    // Dragging writes each value, but the state change is announced only on release. The right
    // end, 180, is stored as -180, which is the same direction.
    slider->listen(slider->changed,
                   [this](double degrees) { change([&](DecorEntry& one) { one.r = wrapped(degrees) * DEGREE; }); });
    slider->listen(slider->released, [this](double) { game.state_changed.emit(); });
}

void MansionScreen::put_away() {
    if (const DecorEntry* piece = selected()) {
        store_furniture(game, piece->id);
        game.state_changed.emit();
    }
    select(-1);
}

// --- Storage ---

void MansionScreen::show_drawer(const std::vector<std::string>& stored) {
    if (stored.empty()) {
        foot->add(wrap_label("Everything you own is already standing somewhere. The furniture department has more."));
    } else {
        foot->add(label(fill("IN STORAGE  ·  %d", stored.size()), FONT_XS, FAINT));
        // One line on a phone; beside the room there is space for more.
        const bool tall = wide_view();
        // Two abreast and scrolled downwards in a wide view, otherwise one row scrolled sideways.
        // The cast gives both branches a common type.
        Control* shelf = tall ? static_cast<Control*>(grid(ABREAST)) : make<Row>(10);
        for (const std::string& piece : stored) {
            Column* tile = shelf->add(vbox(4));
            // Copies the id, because the list it comes from ends with refresh().
            const auto stand = [this, piece] { set_up(piece); };
            if (PictureView* picture = IconView::art_node("luxuries", piece, 72)) tile->add(picture)->on_tap(stand);
            tile->add(small_button(piece_name(piece), stand))->set_size_of_text(FONT_XS)->set_text_clipped(tall);
        }
        constexpr double MOST_LINES = 4.6; // half a line tells that there are more
        // Five pieces make 3 lines, 414 high. Nine would make 5, which is cut to 4.6.
        const double lines = tall ? std::min(std::ceil(static_cast<double>(stored.size()) / ABREAST), MOST_LINES) : 1;
        foot->add<ScrollArea>(tall ? ScrollArea::Down : ScrollArea::Sideways)
            ->wide()
            ->set_min_height(lines * SHELF_LINE)
            ->add(shelf);
    }
    Row* row = foot->add(hbox(10));
    row->add(buy_button("Shop for furniture", [this] { shell.push_screen(make_luxury_screen(shell, "Furniture")); }))
        ->set_text_clipped(true)
        ->wide();
    row->add(button("Close", [this] { select(-1); }, 132));
}

// Finds the new entry by its id and selects it, so that its tools open at once. If it is not in
// the plan, the closed drawer and -1 bring back the hint.
void MansionScreen::set_up(const std::string& piece) {
    place_furniture(game, home_id, piece);
    const auto placed = std::ranges::find(plan(), piece, &DecorEntry::id);
    drawer = false;
    sel = placed == plan().end() ? -1 : static_cast<int>(placed - plan().begin());
    refresh();
}

void MansionScreen::show_hint(size_t stored) {
    if (plan().empty())
        foot->add(wrap_label("Bare floors and very good bones. Furniture you buy waits in storage until you stand it "
                             "somewhere."));
    else
        foot->add(wrap_label("Tap a piece to move, size and turn it.", FONT_XS, MUTED));
    foot->add(
        tinted_button(stored > 0 ? fill("Add furniture  (%d in storage)", stored) : "Add furniture", GOLD, [this] {
            drawer = true;
            refresh();
        }));
}

} // namespace quorvane
