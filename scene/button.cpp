/*
 * Measures, draws and works a button whose look depends on its state. The setters store a value,
 * ask for a new layout or a redraw where that matters, and return the button for chaining. Pointer
 * events go through tap_, and a finished tap ends in press(), which runs the handlers in order.
 * The same tap_, with disabled_ and hovered_, picks the part of the look that draw() paints, while
 * layout measures with the margins of the Normal part whatever the state.
 */
#include "scene/button.h"

#include "scene/canvas.h"
#include "scene/program.h"
#include "scene/stage.h"
#include "scene/text.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {
constexpr double ICON_GAP = 8;
constexpr double SMALLEST_TEXT = 0.75; // of its own size
} // namespace

// The look stays a pointer into the theme, which must outlive its use here, while text size and
// face are copied now. An empty handler is left out, since calling one would throw.
Button::Button(std::string text, std::function<void()> on_press)
    : text_(std::move(text)), look_(&Theme::current().button), size_(Theme::current().text_size),
      face_(Theme::current().face) {
    if (on_press) handlers_.push_back(std::move(on_press));
    // Drags go on to the scroll area.
    set_filter(PointerFilter::Pass);
    one_finger_ = true;
}

Button* Button::on_press(std::function<void()> handler) {
    handlers_.push_back(std::move(handler));
    return this;
}

Button* Button::set_text(std::string text) {
    if (text == text_) return this;
    text_ = std::move(text);
    content_changed();
    return this;
}

Button* Button::set_size_of_text(double size) {
    size_ = static_cast<float>(size);
    content_changed();
    return this;
}

Button* Button::set_face(Face face) {
    face_ = face;
    content_changed();
    return this;
}

Button* Button::set_text_clipped(bool clipped) {
    clipped_ = clipped;
    content_changed();
    return this;
}

Button* Button::set_text_wrapped() {
    wrapped_ = true;
    content_changed();
    return this;
}

Button* Button::set_icon(Picture icon, double most_width) {
    icon_ = std::move(icon);
    most_icon_width_ = static_cast<float>(most_width);
    content_changed();
    return this;
}

Button* Button::set_disabled(bool disabled) {
    // Setting the same value again must not break off a tap that is under way.
    if (disabled == disabled_) return this;
    disabled_ = disabled;
    tap_.lose();
    redraw();
    return this;
}

Button* Button::set_deliberate() {
    deliberate_ = true;
    return this;
}

Button* Button::set_look(const ButtonLook& look) {
    change_look() = look;
    return this;
}

ButtonLook& Button::change_look() {
    // The first change copies the theme's look, so other buttons keep theirs. A later write
    // through a kept reference asks for no layout by itself.
    if (!own_look_) own_look_ = std::make_unique<ButtonLook>(*look_);
    relayout();
    return *own_look_;
}

// The order decides: disabled hides a press, and a press hides hovering.
ButtonLook::State Button::state() const {
    if (disabled_) return ButtonLook::Disabled;
    if (pressed()) return ButtonLook::Pressed;
    return hovered_ ? ButtonLook::Hover : ButtonLook::Normal;
}

Vec2 Button::icon_size() const {
    if (!icon_) return {};
    // Icons shrink but never grow: one of 68 by 40 with at most 34 allowed gets scale 0.5 and
    // becomes 34 by 20. The inner max keeps a width of 0 from dividing.
    const double scale = std::min(1.0, static_cast<double>(most_icon_width_) / std::max(1, icon_.width()));
    return {icon_.width() * scale, icon_.height() * scale};
}

double Button::measure_width() const {
    double width = icon_size().x;
    if (!text_.empty() && !clipped_ && !wrapped_) width += text_width(text_, size_);
    if (!text_.empty() && icon_) width += ICON_GAP;
    return std::max(width + insets().across(), Control::measure_width());
}

double Button::measure_height(double width) const {
    // Unwrapped text counts as one line, or none when empty, as the bool turns into 1 or 0.
    const size_t lines = wrapped_ ? text_lines(text_, size_, room(width)).size() : !text_.empty();
    const double text = static_cast<double>(lines) * LINE_HEIGHT * size_;
    return std::max(std::max(text, icon_size().y) + insets().down(), Control::measure_height(width));
}

void Button::draw(Canvas& canvas) {
    const ButtonLook::Part& part = look()[state()];
    canvas.box({0, 0, width(), height()}, part.box);
    if (wrapped_) return draw_lines(canvas, part.text);
    const Insets edge = part.box.margin;
    const double room = width() - edge.across();
    const double middle = edge.top + (height() - edge.down()) / 2;
    const Vec2 icon = icon_size();
    const double before_text = icon_ && !text_.empty() ? icon.x + ICON_GAP : icon.x;
    const double room_for_text = room - before_text;
    double size = size_;
    double text = text_width(text_, size);
    std::string ended;
    if (text > room_for_text) {
        // Text shrinks to fit, but to no less than three quarters. At size 26, text 200 wide in a
        // room of 170 gets floor(26 * 0.85) = 22; in a room of 100 it stops at floor(19.5) = 19
        // and has to be shortened.
        size = std::floor(size * std::max(room_for_text / text, SMALLEST_TEXT));
        ended = text_ended(text_, size, room_for_text);
        text = std::min(text_width(ended, size), room_for_text);
    }
    double x = edge.left + std::max(0.0, (room - before_text - text) / 2);
    if (icon_) {
        canvas.picture(icon_, {x, middle - icon.y / 2, icon.x, icon.y}, {.tint = part.icon});
        x += before_text;
    }
    // The half unit of slack keeps rounding from making the canvas cut the last letter.
    if (text > 0)
        canvas.text({x, middle + (ASCENT - LINE_HEIGHT / 2) * size}, ended.empty() ? text_ : ended, size, part.text,
                    {.face = face_, .width = text + 0.5});
}

void Button::draw_lines(Canvas& canvas, Colour colour) const {
    const Insets edge = insets();
    const double step = LINE_HEIGHT * size_;
    const std::vector<TextLine> lines = text_lines(text_, size_, room(width()));
    const double text = step * static_cast<double>(lines.size());
    // The block of lines is centred between the margins, then the baseline lies one ascent below
    // its top.
    double baseline = edge.top + (height() - edge.down() - text) / 2 + ASCENT * size_;
    for (const TextLine& line : lines) {
        canvas.text({edge.left, baseline}, line.of(text_), size_, colour,
                    {.face = face_, .width = room(width()), .align = TextAlign::Centre, .whole = text_});
        baseline += step;
    }
}

void Button::pointer(PointerEvent& event) {
    // Events are dropped before tap_ sees them, so a hasty one cannot even begin a tap.
    if (disabled_ || (deliberate_ && event.hasty)) return;
    const bool was_pressed = pressed();
    const bool tapped = tap_.follow(event, size());
    if (pressed() != was_pressed) redraw();
    if (tapped) press();
}

void Button::pointer_lost() {
    tap_.lose();
    redraw();
}

void Button::hovered(bool on) {
    hovered_ = on;
    redraw();
}

// Handlers may replace themselves, or remove this button and with it the page.
void Button::press() {
    // A copy, because a handler that adds to or replaces handlers_ would otherwise upset the loop.
    const std::vector<std::function<void()>> handlers = handlers_;
    const bool stood = in_tree();
    for (const auto& handler : handlers) {
        // A button that was in the tree stops once a handler has taken it out. One that was never
        // in it, pressed from code, still runs them all.
        if (quitting() || (stood && !in_tree())) return;
        handler();
    }
}

} // namespace quorvane
