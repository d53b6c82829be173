/*
 * Edits one line of UTF-8 text with a caret and an anchor, both byte offsets into text_, and the
 * selection is what lies between them. Keys, pointer, clipboard and input method end in
 * move_caret(), which scrolls and restarts the blink, or in insert(), which replaces the selection
 * and tells listeners. Text that is still being composed stays in unfinished_ and is joined to
 * text_ only for measuring and drawing. Offsets must stay between characters and within text_,
 * because inserting and cutting happen directly at them.
 */
#include "scene/text_field.h"

#include "base/clamp.h"
#include "base/text.h"
#include "scene/canvas.h"
#include "scene/clipboard.h"
#include "scene/faces.h"
#include "scene/reading_order.h"
#include "scene/stage.h"
#include "scene/text.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double CLEAR_WIDTH = 44;
constexpr double CARET_WIDTH = 2;
constexpr double BLINK = 0.53; // seconds on, and as long off

// In UTF-8 each byte after a character's first has the form 10xxxxxx. The end of the text counts
// as a boundary, which also stops the loop in char_after().
bool inside_char(std::string_view text, size_t at) {
    return at < text.size() && (static_cast<unsigned char>(text[at]) & 0xC0) == 0x80;
}

// Steps back one byte, then on until a first byte is reached: from 2 in "é", which is two bytes
// long, it passes 1 and returns 0.
size_t char_before(std::string_view text, size_t at) {
    if (at == 0) return 0;
    do --at;
    while (at > 0 && inside_char(text, at));
    return at;
}

size_t char_after(std::string_view text, size_t at) {
    if (at >= text.size()) return text.size();
    do ++at;
    while (inside_char(text, at));
    return at;
}

// Skips blanks first, then the word before them: in "ab cd " it goes from 6 over the blank to 5
// and on to 3, where "cd" begins.
size_t word_before(std::string_view text, size_t at) {
    while (at > 0 && text[at - 1] == ' ') --at;
    while (at > 0 && text[at - 1] != ' ') --at;
    return at;
}

// Goes the other way round, word first and then blanks, so it stops where the next word begins:
// from 0 in "ab cd" to 3.
size_t word_after(std::string_view text, size_t at) {
    while (at < text.size() && text[at] != ' ') ++at;
    while (at < text.size() && text[at] == ' ') ++at;
    return at;
}

// Line feeds and tabs become blanks, other control characters go.
std::string one_line(std::string_view text) {
    std::string line;
    for (const char c : text) {
        if (c == '\n' || c == '\t')
            line += ' ';
        else if (static_cast<unsigned char>(c) >= ' ' && c != '\x7f')
            line += c;
    }
    return line;
}

// What no font has would only show as a row of replacement signs. The unseen marks that join emoji go with them.
std::string showable(std::string_view text) {
    const std::string line = one_line(text);
    std::string kept;
    for (GlyphWalk walk(line); walk.next();)
        if (!walk.sign().missing && walk.sign().font != Sign::Unseen)
            kept.append(line, walk.at(), walk.end() - walk.at());
    return kept;
}

} // namespace

TextField::TextField(std::string_view text) : look_(&Theme::current().field), size_(Theme::current().text_size) {
    set_text(text);
    set_filter(PointerFilter::Pass);
    one_finger_ = true;
}

TextField* TextField::set_text(std::string_view text) {
    // The length limit is not applied here, only in insert(). Both offsets move to the new end
    // before anything is measured, since shown_text() inserts at caret_ and an offset past the end
    // would throw.
    text_ = showable(text);
    unfinished_.clear();
    caret_ = anchor_ = text_.size();
    keep_caret_in_view();
    redraw();
    return this;
}

TextField* TextField::set_placeholder(std::string text) {
    placeholder_ = std::move(text);
    redraw();
    return this;
}

TextField* TextField::set_max_length(int characters) {
    max_length_ = characters;
    return this;
}

TextField* TextField::set_size_of_text(double size) {
    size_ = static_cast<float>(size);
    content_changed();
    return this;
}

TextField* TextField::set_clear_button(bool shown) {
    clear_button_ = shown;
    redraw();
    return this;
}

TextField* TextField::set_look(const FieldLook& look) {
    own_look_ = std::make_unique<FieldLook>(look);
    relayout();
    return this;
}

bool TextField::has_focus() const { return Stage::current() && Stage::current()->input.focus() == this; }
void TextField::take_focus() {
    if (in_tree()) stage().input.set_focus(this);
}

std::string TextField::selected() const {
    return text_.substr(std::min(anchor_, caret_), std::max(anchor_, caret_) - std::min(anchor_, caret_));
}

void TextField::select(size_t anchor, size_t caret) {
    anchor_ = std::min(anchor, text_.size());
    move_caret(std::min(caret, text_.size()), true);
}

// --- Measures and drawing ---

double TextField::measure_width() const { return insets().across(); }
double TextField::measure_height(double) const { return LINE_HEIGHT * size_ + insets().down(); }

// Offsets up to caret_ mean the same here as in text_. The visible caret stands after the
// unfinished part, at caret_ + unfinished_.size().
std::string TextField::shown_text() const { return std::string(text_).insert(caret_, unfinished_); }

Rect TextField::clear_area() const {
    if (!clear_button_ || text_.empty()) return {};
    return {width() - CLEAR_WIDTH, 0, CLEAR_WIDTH, height()};
}

// The clear button's width is taken off even while the field is empty and the button hidden, so
// the room does not change with the first letter.
double TextField::room() const {
    return std::max(0.0, width() - insets().across() - (clear_button_ ? CLEAR_WIDTH : 0));
}

// Undoes what draw() does: the text is drawn from the left inset minus scroll_, so both are taken
// out of x again.
size_t TextField::place_at(double x) const { return text_place(text_, size_, x - insets().left + scroll_); }

// Without the focus, the text shows from its beginning.
void TextField::keep_caret_in_view() {
    const std::string shown = shown_text();
    // Text that reads leftwards begins at its right end, so without the focus it is scrolled as
    // far as it goes instead of to 0.
    if (!has_focus() && !reads_leftwards(shown)) {
        scroll_ = 0;
        return;
    }
    const double longest = std::max(0.0, text_width(shown, size_) + CARET_WIDTH - room());
    if (!has_focus()) {
        scroll_ = longest;
        return;
    }
    // With a room of 200, a text 300 wide and the caret at 250, a scroll of 0 is raised to 250 + 2
    // - 200 = 52. The limit `longest`, here 102, takes the scroll back when the text gets shorter,
    // so no gap stays at the right.
    const double caret = text_caret(shown, size_, caret_ + unfinished_.size());
    scroll_ = std::min(clamp_lower(scroll_, caret + CARET_WIDTH - room(), caret), longest);
}

void TextField::draw(Canvas& canvas) {
    const FieldLook& look = this->look();
    const bool active = has_focus();
    canvas.box({0, 0, width(), height()}, active ? look.focused : look.normal);

    const Insets edge = insets();
    // Centres the line between the margins. At height 60, margins of 8 above and below and size
    // 30, the line is 36.3 high, top is 8 + 7.7 / 2 = 11.85 and the baseline 40.92.
    const double top = edge.top + (height() - edge.down() - LINE_HEIGHT * size_) / 2;
    const double baseline = top + ASCENT * size_;
    if (const Rect clear = clear_area(); !clear.empty()) {
        const Vec2 centre = clear.centre();
        const double arm = size_ * 0.22;
        canvas.line(centre - Vec2{arm, arm}, centre + Vec2{arm, arm}, look.placeholder, 2.5);
        canvas.line(centre - Vec2{arm, -arm}, centre + Vec2{arm, -arm}, look.placeholder, 2.5);
    }

    const auto clipped = canvas.clip({edge.left, 0, room(), height()});
    const std::string shown = shown_text();
    const double left = edge.left - scroll_;
    const auto mark = [&](size_t from, size_t to, double y, double height, Colour colour) {
        for (const TextStretch& part : text_stretches(shown, size_, from, to))
            canvas.fill({left + part.x, y, part.width, height}, colour);
    };
    if (shown.empty()) {
        canvas.text({edge.left, baseline}, placeholder_, size_, look.placeholder);
    } else {
        // The selection is filled before the text is drawn, or it would tint the letters.
        if (active && anchor_ != caret_)
            mark(std::min(anchor_, caret_), std::max(anchor_, caret_), top, LINE_HEIGHT * size_, look.selection);
        canvas.text({left, baseline}, shown, size_, look.text, {.face = look.face});
        if (!unfinished_.empty()) mark(caret_, caret_ + unfinished_.size(), baseline + 3, 1.5, look.text);
    }
    if (active && std::fmod(blink_, 2 * BLINK) < BLINK)
        canvas.fill(
            {left + text_caret(shown, size_, caret_ + unfinished_.size()), top, CARET_WIDTH, LINE_HEIGHT * size_},
            look.caret);
}

double TextField::rest() const { return BLINK - std::fmod(blink_, BLINK); }

void TextField::update(double seconds) {
    // Redraws only when this step crosses from one phase to the other, as from 0.5 to 0.6, not in
    // each frame.
    const bool shown = std::fmod(blink_, 2 * BLINK) < BLINK;
    blink_ += seconds;
    if (shown != (std::fmod(blink_, 2 * BLINK) < BLINK)) redraw();
}

// --- Input ---

void TextField::focused(bool on) {
    set_updates(on ? Updates::WhileVisible : Updates::Off);
    blink_ = 0;
    keep_caret_in_view();
    redraw();
    if (on) {
        unfinished_.clear();
        focus_gained.emit();
        return;
    }
    // The selection is given up before the unfinished text is inserted below, so that text is
    // added at the caret and replaces nothing.
    anchor_ = caret_;
    // Told later, so that the button under the finger is answered before a listener rebuilds the page.
    later([this] { focus_lost.emit(); });
    // unfinished_ is emptied before insert() runs, or shown_text() would count the same letters
    // twice while the caret is brought into view.
    if (!unfinished_.empty()) insert(std::exchange(unfinished_, {}));
}

void TextField::pointer(PointerEvent& event) {
    if (!is_main_pointer(event)) return;
    const bool inside = Rect{0, 0, width(), height()}.contains(event.position);
    if (event.kind == PointerEvent::Press) {
        held_ = true;
        // A finger gets the focus only on release inside the field, and the clear button also
        // waits for the release. Any other press places the caret at once, so that dragging can
        // select from there.
        if (event.touch || clear_area().contains(event.position)) return;
        take_focus_at(event.position.x);
    } else if (event.kind == PointerEvent::Move) {
        if (held_ && !event.touch && has_focus()) move_caret(place_at(event.position.x), true);
    } else if (event.kind == PointerEvent::Release && std::exchange(held_, false) && inside) {
        if (clear_area().contains(event.position)) {
            // Clearing goes through the selection and insert(), so listeners hear of it as of any
            // other edit.
            select(0, text_.size());
            insert("");
        } else if (event.touch) {
            take_focus_at(event.position.x);
        }
    }
}

// The focus may scroll the text, so the place is read first.
void TextField::take_focus_at(double x) {
    const size_t place = place_at(x);
    take_focus();
    // Listeners to the change of focus have run by now and may have taken the field out of the
    // tree.
    if (in_tree()) move_caret(place, false);
}

// `to` is not checked, so callers pass a character boundary within text_. With `selects` the
// anchor stays and the selection stretches. A blink_ of 0 shows the caret at once after each move.
void TextField::move_caret(size_t to, bool selects) {
    caret_ = to;
    if (!selects) anchor_ = to;
    blink_ = 0;
    keep_caret_in_view();
    redraw();
}

// In place of the selection, as much as the length allows.
void TextField::insert(std::string_view text) {
    const size_t from = std::min(anchor_, caret_);
    // The selection goes first, so its length is free again: with a limit of 5 and "ell" selected
    // in "hello", two characters stay and three fit. `text` must not point into text_, which
    // changes here before `text` is read.
    text_.erase(from, selected().size());
    const std::string line = showable(text);
    // The lower limit of 0 covers a text that set_text() made longer than the maximum.
    const std::string_view fits =
        max_length_ > 0 ? quorvane::left(line, std::max(0, max_length_ - length(text_))) : line;
    text_.insert(from, fits);
    // Until this call the offsets may lie beyond the shortened text, so nothing may measure or
    // draw before it. The signal follows last, also when nothing fitted.
    move_caret(from + fits.size(), false);
    changed.emit(text_);
}

void TextField::typed(const TextEvent& event) {
    if (event.unfinished) {
        // An empty composition matters only if it ends one that was showing. Otherwise the blink
        // and scroll are left alone.
        if (event.text.empty() && unfinished_.empty()) return;
        unfinished_ = one_line(event.text);
        move_caret(caret_, true);
        return;
    }
    unfinished_.clear();
    if (!event.text.empty()) insert(event.text);
}

// Returns whether the key is used up, which holds for C, X and V also when there is nothing to
// copy or paste.
bool TextField::shortcut(Key key) {
    switch (key) {
    case Key::A:
        select(0, text_.size());
        return true;
    case Key::C:
        if (anchor_ != caret_) set_clipboard(selected());
        return true;
    case Key::X:
        if (anchor_ == caret_) return true;
        set_clipboard(selected());
        insert("");
        return true;
    case Key::V:
        if (const std::string text = clipboard(); !text.empty()) insert(text);
        return true;
    default:
        return false;
    }
}

bool TextField::key(const KeyEvent& event) {
    if (!event.down || !has_focus()) return false;
    // The input method answers the keys while it composes.
    if (!unfinished_.empty() && event.key != Key::Escape) return true;
    if (event.command && shortcut(event.key)) return true;
    const bool selection = anchor_ != caret_;
    // Without a selection, the stretch up to `place` becomes one and insert("") removes it. At
    // either end of the text `place` equals the caret, so nothing changes and no signal is sent.
    const auto erase_to = [&](size_t place) {
        if (!selection) anchor_ = place;
        if (anchor_ != caret_) insert("");
    };
    switch (event.key) {
    case Key::Escape:
        stage().input.drop_focus();
        return true;
    case Key::Enter: {
        // A listener may destroy the field or give the focus to another one, so both are checked
        // before the focus is dropped.
        const Weak<TextField> self = this;
        submitted.emit(text_);
        if (self && self->has_focus()) stage().input.drop_focus();
        return true;
    }
    case Key::Left:
    case Key::Right: {
        // In text that reads leftwards, the left key goes forward in bytes. A selection without
        // shift collapses to one edge: from anchor 2 and caret 5, back leads to 2 and forward to
        // 5.
        const bool back = (event.key == Key::Left) != reads_leftwards(text_);
        if (selection && !event.shift)
            move_caret(back ? std::min(anchor_, caret_) : std::max(anchor_, caret_), false);
        else if (back)
            move_caret(event.word ? word_before(text_, caret_) : char_before(text_, caret_), event.shift);
        else
            move_caret(event.word ? word_after(text_, caret_) : char_after(text_, caret_), event.shift);
        return true;
    }
    case Key::Home:
    case Key::Up:
        move_caret(0, event.shift);
        return true;
    case Key::End:
    case Key::Down:
        move_caret(text_.size(), event.shift);
        return true;
    case Key::Backspace:
        erase_to(event.word ? word_before(text_, caret_) : char_before(text_, caret_));
        return true;
    case Key::Delete:
        erase_to(event.word ? word_after(text_, caret_) : char_after(text_, caret_));
        return true;
    default:
        return false;
    }
}

} // namespace quorvane
