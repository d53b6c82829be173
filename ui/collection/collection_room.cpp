/*
 * Fills the page of one collection room: a title card, the pieces themselves in the middle, and a
 * card on the piece looked at. refresh() cuts the current page out of the owned luxuries that
 * belong to the room and leaves their ids in ids_, whose order joins a tapped place to its piece.
 * _build() sets either case_view or floor_view, and later steps branch on which one it is. A tap
 * passes through look_at(), which changes looked_at_ and redraws without a full refresh.
 */
#include "ui/collection/collection_room.h"

#include "base/text.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

Page* make_collection_room(Shell& shell, std::string_view room) { return make<CollectionRoom>(shell, room); }

// A negative page becomes 0 here. The upper end is cut in refresh(), since it depends on how many
// pieces are owned by then.
CollectionRoom::CollectionRoom(Shell& shell, std::string_view room_id, int page_index)
    : ViewPage(shell, PageKind::Pocket), room(ROOMS.row_or(room_id, "gallery")), page(std::max(page_index, 0)) {}

void CollectionRoom::_build() {
    room.is_case() ? add_case() : add_floor();
    add_cards();
    bar->add(spacer());
    if (case_view) add_zoom_tools(case_view, 1.25);
}

void CollectionRoom::add_case() {
    case_view = add<RoomCase>();
    case_view->backdrop = room.backdrop;
    case_view->slot_w = room.slot;
    case_view->sit_on_line = room.shelf;
    case_view->listen(case_view->slot_pressed, [this](int place) {
        // A place beyond the pieces, or a negative one, which the cast turns into a huge number,
        // gives an empty id, and that clears the choice.
        const auto at = static_cast<size_t>(place);
        look_at(at < ids_.size() ? ids_[at] : std::string());
    });
}

void CollectionRoom::add_floor() {
    floor_view = add<FreeFloor>(game);
    floor_view->backdrop = room.backdrop;
    floor_view->scale_gamma = room.gamma;
    floor_view->afloat = room.id == "dock";
    floor_view->y_range = {room.y_from, room.y_to};
    floor_view->listen(floor_view->item_tapped, [this](const std::string& piece) { look_at(piece); });
    floor_view->listen(floor_view->dragged, [this](bool on) { see_through(on); });
    // A drag leaves the dragged piece held by the floor. The frame goes back to the piece that the
    // lower card tells of.
    floor_view->listen(floor_view->item_moved, [this] {
        floor_view->held = looked_at_;
        show_looked_at();
    });
}

// --- What stands here ---

std::vector<LuxuryEntry> CollectionRoom::_kept() const {
    std::vector<LuxuryEntry> kept;
    std::ranges::copy_if(game.luxuries, std::back_inserter(kept),
                         [this](const LuxuryEntry& owned) { return belongs(room, owned.id); });
    return kept;
}

int CollectionRoom::_pages() const {
    // Rounds up, and an empty room still has one page: with 15 to a page, 31 pieces give 45 / 15 =
    // 3, and none give 14 / 15 = 0, raised to 1.
    return std::max(1, (static_cast<int>(_kept().size()) + room.capacity - 1) / room.capacity);
}

std::vector<LuxuryEntry> CollectionRoom::_shown() const {
    const std::vector<LuxuryEntry> kept = _kept();
    // Both ends are held within the list, so a page past the last piece is empty instead of
    // reading beyond it.
    const auto from = std::min(static_cast<size_t>(page * room.capacity), kept.size());
    const auto to = std::min(from + static_cast<size_t>(room.capacity), kept.size());
    return {kept.begin() + static_cast<long>(from), kept.begin() + static_cast<long>(to)};
}

// --- The page ---

void CollectionRoom::refresh() {
    if (!head) return;
    // The collection may have shrunk since the page was chosen.
    page = std::min(page, _pages() - 1);
    const std::vector<LuxuryEntry> shown = _shown();
    ids_.clear();
    for (const LuxuryEntry& owned : shown) ids_.push_back(owned.id);
    // A piece that is gone, or that stands on another page, cannot stay chosen. Turning the page
    // therefore clears the choice too.
    if (place_of(looked_at_) < 0) looked_at_.clear();
    show_title(shown);
    show_looked_at();
    show_pieces();
}

int CollectionRoom::place_of(const std::string& piece) const {
    const auto at = std::ranges::find(ids_, piece);
    return at == ids_.end() ? -1 : static_cast<int>(at - ids_.begin());
}

void CollectionRoom::show_pieces() {
    if (case_view) {
        // Measured at the first showing, after refresh() has filled both cards, and from then on
        // only when the size changes.
        if (!std::exchange(measured_, true)) measure_cards();
        case_view->chosen = place_of(looked_at_);
        case_view->show_case(case_places(room, static_cast<int>(ids_.size())), ids_);
        return;
    }
    // The largest piece is as wide as the room allows, the others in proportion.
    double largest = 0.05;
    // With an item_w of 0.3 and a largest scale of 0.5, the floor gets 0.6, and 0.6 * 0.5 is 0.3
    // again. Starting at 0.05 keeps the divisor above zero on an empty floor.
    for (const std::string& id : ids_) largest = std::max(largest, floor_view->_scale(id));
    floor_view->item_w = room.item_w / largest;
    floor_view->ids = ids_;
    // Must come before line_up_in(), which takes a new resting area only while nothing is held.
    // ensure_poses() comes after both, as it places new pieces in the open area.
    floor_view->held = looked_at_;
    floor_view->line_up_in(open_area());
    floor_view->ensure_poses();
    floor_view->redraw();
}

void CollectionRoom::show_title(const std::vector<LuxuryEntry>& shown) {
    const int pages = _pages();
    double worth = 0;
    for (const LuxuryEntry& owned : shown) worth += owned.value;
    head->clear();
    head->add(title(pages > 1 ? fill("%s %d", room.title, page + 1) : std::string(room.title), FONT_M));
    head->add(wrap_label(fill("%s  ·  %s", counted(std::ssize(shown), "piece"), fmt_money(worth)), FONT_XS, GOLD));
    if (pages < 2) return;
    Row* row = head->add(hbox(10));
    row->add(small_button("‹", [this] { turn_page(-1); }, 64));
    row->add(label(fill("%d of %d", page + 1, pages), FONT_XS, MUTED, TextAlign::Centre))->wide()->fit_y(Fit::Centre);
    row->add(small_button("›", [this] { turn_page(1); }, 64));
}

void CollectionRoom::turn_page(int by) {
    // Adding the page count keeps the remainder from going negative: from page 0 of 3, one step
    // back gives 2, the last.
    page = (page + by + _pages()) % _pages();
    refresh();
}

void CollectionRoom::look_at(const std::string& piece) {
    // A second tap on the same piece puts it away.
    looked_at_ = piece == looked_at_ ? std::string() : piece;
    if (case_view) {
        case_view->chosen = place_of(looked_at_);
        case_view->redraw();
    } else {
        floor_view->held = looked_at_;
        floor_view->redraw();
    }
    show_looked_at();
}

void CollectionRoom::show_looked_at() {
    foot->clear();
    if (ids_.empty()) {
        foot->add(wrap_label(std::string(room.empty)));
        foot->add(buy_button("Go shopping", [this] { shell.push_screen(make_luxury_screen(shell, "all")); }));
        return;
    }
    if (looked_at_.empty()) {
        foot->add(wrap_label(case_view ? "Drag to walk around it, pinch to get closer, and tap anything here to see "
                                         "what it is worth now."
                                       : "Drag a piece to move it anywhere, and tap one to see what it is worth now.",
                             FONT_XS, MUTED));
        return;
    }
    const auto owned = std::ranges::find(game.luxuries, looked_at_, &LuxuryEntry::id);
    if (owned == game.luxuries.end()) return;
    foot->add(title(piece_name(owned->id), FONT_M));
    foot->add(stat_row("Worth now", fmt_money(owned->value), GOLD, FONT_M));
    // Without a price paid there is nothing to divide by. Paid 200 and worth 250 gives +25%; a
    // loss brings its own minus sign.
    if (!(owned->paid > 0)) return;
    const double change = (owned->value - owned->paid) / owned->paid * 100;
    foot->add(stat_row("You paid", fmt_money(owned->paid), MUTED));
    foot->add(
        stat_row("Since you bought it", fill("%s%.0f%%", change >= 0 ? "+" : "", change), change >= 0 ? GOOD : BAD));
}

// --- Between the cards ---

void CollectionRoom::resized() {
    ViewPage::resized();
    if (measured_) measure_cards();
    if (floor_view) later([this] { refresh(); }); // the cards leave another part of it open
}

// Needs case_view. measured_ is set only in the branch that has one, so resized() cannot come here
// for a floor.
void CollectionRoom::measure_cards() { case_view->set_open(open_beside()); }

} // namespace quorvane
