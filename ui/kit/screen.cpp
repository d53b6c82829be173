/*
 * Gives a page a scrolling column of cards that adapts to its width. `entered` nests a margin, a
 * scroller and the column before the base class builds and fills the page. `begin_rebuild` starts
 * the column again and returns the scroll offset, which `end_rebuild` takes back once the cards
 * are there. `fit_column` derives two flags from the width, and the helpers that place content
 * read them, so a change of either calls for a refresh.
 */
#include "ui/kit/screen.h"

#include "scene/device.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double FOOT = 12;
constexpr double ABOVE_KEYBOARD = 24;
} // namespace

void Screen::entered() {
    set_clips(false, false); // its margins follow its width, and must not hold a narrowed window open
    frame_ = add<Margin>(EDGE_PAD, 12, EDGE_PAD, FOOT);
    scroller = frame_->add(Ui::scroll());
    body = scroller->add<Cards>();
    body->wide();
    listen(scroller->scrolled, [this](int offset) { body->scrolled_to(offset); });
    listen(scroller->hooks().resized, [this] { body->keep_room(scroller->offset(), scroller->height()); });
    fit_column();
    // Must come last: it runs `_build` and `refresh`, which put their cards into `body`.
    Page::entered();
}

void Screen::resized() {
    const bool two_before = two_columns_, wide_before = wide_columns_;
    fit_column();
    // Only a crossed threshold is worth a rebuild; otherwise new margins are enough. Before the
    // first refresh there is nothing to rebuild.
    if (!built || (two_columns_ == two_before && wide_columns_ == wide_before)) return;
    later([this] {
        refresh();
        // What stands beside the page may have moved into it, or out of it.
        if (!shell.stack.empty() && shell.stack.back() == this) shell.consumed_redraw();
    });
}

void Screen::fit_column() {
    if (!frame_) return;
    two_columns_ = width() >= TWO_COLUMNS;
    wide_columns_ = width() >= 2 * Ui::WIDE_CARD + Cards::ACROSS + 2 * EDGE_PAD;
    const double most = two_columns_ ? Cards::WIDEST_TWO : MAX_BODY_W;
    // The column is centred only once the window exceeds it by more than four edges. Up to there
    // it fills the width between plain edges, and past that point each side gets at least about
    // two.
    const double side = width() > most + 4 * EDGE_PAD ? std::floor((width() - most) / 2) : EDGE_PAD;
    const Insets& now = frame_->margins();
    if (now.left != static_cast<float>(side)) frame_->set_margins(side, now.top, side, now.bottom);
}

void Screen::reserve_bottom(double height) {
    if (!frame_) return;
    // The foot never gets smaller than `FOOT`: a height of 0 gives 12, and 80.6 gives 80.
    const double bottom = std::max(FOOT, std::floor(height));
    const Insets& now = frame_->margins();
    if (now.bottom != static_cast<float>(bottom)) frame_->set_margins(now.left, now.top, now.right, bottom);
}

int Screen::begin_rebuild() {
    if (!body) return 0;
    body->start_again();
    // The index belongs to the old content; the new content must set it again.
    remedy_ = -1;
    return scroller->offset();
}

void Screen::end_rebuild(int offset) {
    if (!scroller) return;
    body->keep_room(offset, scroller->height());
    if (offset > 0) scroller->set_offset(offset);
}

void Screen::show_from_top() {
    refresh();
    // After the refresh, since a rebuild may put the old offset back.
    scroller->set_offset(0);
    shell.consumed_redraw();
}

void Screen::show_remedy() {
    stage().layout(); // a page that has just come knows no width yet
    const Control* remedy = two_columns_ ? nullptr : body->child(remedy_);
    if (remedy) scroller->set_offset(static_cast<int>(remedy->place_in(body).y));
}

Column* Screen::add_card(Colour fill) {
    Column* card = Ui::card(fill);
    body->add(Ui::card_root(card));
    return card;
}

void Screen::add_heading(std::string_view text) { body->add(Ui::heading(text)); }

void Screen::add_way_back() {
    // Without a page below there is nowhere to go back to, and a page that is not on top would
    // close another one.
    if (shell.stack.size() > 1 && shell.stack.back() == this)
        body->add(Ui::hbox())->add(Ui::back_button([this] { shell.pop_screen(); }));
}

// --- Parts ---

Screen::Halves Screen::halves(Column* card, double apart) const {
    // On a narrow page both halves are the card itself, so a caller fills first one, then the
    // other, and gets a single column.
    if (!wide_columns_) return {card, card};
    Row* row = card->add(Ui::hbox(apart));
    const auto half = [&] { return row->add(Ui::vbox(card->spacing())); };
    Column* first = half();
    return {first, half()};
}

Screen::Pictured Screen::beside_picture(Column* card, Control* picture, double apart) const {
    Row* row = card->add(Ui::hbox(apart));
    row->add(picture);
    Column* names = row->add(Ui::vbox(4))->pack(Pack::Centre);
    // The second column takes what follows the names: beside the picture on a wide page, below it
    // across the whole card on a narrow one.
    return {names, two_columns_ ? names : card};
}

bool Screen::panel_beside() const {
    constexpr double ROOM = 1900; // for the tabs, two columns and the panel
    return shell._topbar && stage().size().x >= ROOM;
}

Control* Screen::in_a_line(Column* column, double apart) const {
    if (!two_columns_) return column;
    return column->add(Ui::hbox(apart));
}

Column* Screen::go_on_beside(Column* card) {
    if (!two_columns_) return card;
    begin_beside();
    return add_card();
}

Screen::Names Screen::add_names(Control* into, int on_a_phone) const {
    Control* chips = two_columns_ ? static_cast<Control*>(make<Flow>()) : Ui::chips(on_a_phone);
    return {into->add(chips->wide()), two_columns_};
}

Column* Screen::add_side_card(Column* side, std::string caption) {
    Column* card = Ui::card();
    side->add(Ui::card_root(card));
    card->add(Ui::label(std::move(caption), Ui::FONT_XS, Ui::MUTED));
    return card;
}

// --- Typing ---

TextField* Screen::text_field(std::string_view value, std::function<void(std::string)> changed, int max_length,
                              std::string placeholder) {
    TextField* field = make<TextField>(value);
    // A length of 0 or less stands for the usual limit.
    field->set_max_length(max_length > 0 ? max_length : LONGEST_NAME)
        ->set_placeholder(std::move(placeholder))
        ->set_min_height(Ui::TAP)
        ->wide();
    field->listen(field->changed, std::move(changed));
    return keyboard_aware(field);
}

// All of this ends when the field leaves its page, so nothing here outlives either.
TextField* Screen::keyboard_aware(TextField* field) {
    field->listen(field->focus_gained, [this, field] {
        // The keyboard has slid in by then.
        field->after(0.35, [this, field] {
            // The focus may have moved on during the wait.
            if (field->has_focus()) clear_keyboard(field);
        });
    });
    field->listen(field->focus_lost, [this] {
        if (keyboard_pad_) keyboard_pad_->remove();
    });
    return field;
}

void Screen::clear_keyboard(TextField* field) {
    // The keyboard's height comes in pixels, the layout counts in units: 600 pixels at 2 per unit
    // are 300, and the pad becomes 324 high.
    const double keyboard = screen_keyboard_height() / shell.pixels_per_unit;
    if (keyboard <= 0) return;
    if (!keyboard_pad_) keyboard_pad_ = body->add<Control>();
    keyboard_pad_->set_min_height(keyboard + ABOVE_KEYBOARD);
    // The pad must be laid out before the column can scroll into it.
    field->next_frame([this, field, keyboard] {
        // How far the field reaches below the line that must stay clear. On a stage 800 high with
        // a keyboard of 300 that line is at 476, so a field ending at 500 scrolls up by 24.
        const double covered = field->global_rect().bottom() - (stage().size().y - keyboard - ABOVE_KEYBOARD);
        if (covered > 0) scroller->set_offset(scroller->offset() + static_cast<int>(std::ceil(covered)));
    });
}

} // namespace quorvane
