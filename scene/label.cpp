/*
 * Measures and draws a text on one line, made smaller or shortened to fit, or wrapped. Measuring
 * and drawing share the wrapped lines kept for the last width, so a change of text, face, mode or
 * spacing goes through text_changed(), which makes them stale. Colour and alignment alter no
 * measure and only ask for a redraw.
 */
#include "scene/label.h"

#include "scene/canvas.h"
#include "scene/theme.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Texts are written with two hyphens for a dash.
std::string with_dashes(std::string text) {
    // The search goes on from the dash just placed, so the blank after it can also begin the next
    // one.
    for (size_t at = 0; (at = text.find(" -- ", at)) != std::string::npos;) text.replace(at, 4, " — ");
    return text;
}

// A figure that lost its end would be another figure, so what is a little too wide gets smaller before it is cut.
double drawn_size(const Label& label) {
    constexpr double SMALLEST = 0.75;
    const double size = label.text_size();
    const double wanted = label.mode() == Label::Clipped ? text_width(label.text(), size) : 0;
    // At size 20, a text 110 wide in 100 gets floor(18.18) = 18; one 200 wide stops at three
    // quarters, 15, and is still too wide.
    return wanted > label.width() ? std::floor(size * std::max(label.width() / wanted, SMALLEST)) : size;
}

} // namespace

Label::Label(std::string text)
    : text_(with_dashes(std::move(text))), size_(Theme::current().text_size), colour_(Theme::current().text),
      face_(Theme::current().face) {}

Label::Label(std::string text, double size, Colour colour, Face face, TextAlign align)
    : text_(with_dashes(std::move(text))), size_(static_cast<float>(size)), colour_(colour), face_(face),
      align_(align) {}

void Label::text_changed() {
    // No width is negative, so the next call of lines() wraps anew.
    lines_for_ = -1;
    content_changed();
}

Label* Label::set_text(std::string text) {
    text = with_dashes(std::move(text));
    // Compared after the dashes are put in, as text_ holds them too; the same text set again costs
    // no new layout.
    if (text == text_) return this;
    text_ = std::move(text);
    text_changed();
    return this;
}

Label* Label::set_colour(Colour colour) {
    if (colour == colour_) return this;
    colour_ = colour;
    redraw();
    return this;
}

Label* Label::set_face(Face face) {
    face_ = face;
    text_changed();
    return this;
}

Label* Label::set_align(TextAlign align) {
    align_ = align;
    redraw();
    return this;
}

Label* Label::set_mode(Mode mode) {
    mode_ = mode;
    text_changed();
    return this;
}

Label* Label::set_line_spacing(double spacing) {
    line_spacing_ = static_cast<float>(spacing);
    text_changed();
    return this;
}

double Label::measure_width() const { return mode_ == Line ? text_width(text_, size_) : 0; }

const std::vector<TextLine>& Label::lines(double width) const {
    // Compared as float, the type that is kept: a width such as 100.1 would never equal its
    // rounded self as double, and each call would wrap again.
    if (lines_for_ != static_cast<float>(width)) {
        lines_ = text_lines(text_, size_, width);
        lines_for_ = static_cast<float>(width);
    }
    return lines_;
}

double Label::measure_height(double width) const {
    const double line = LINE_HEIGHT * size_;
    // Without any width there is nothing to wrap to, and a letter on each line would only stretch the page.
    if (mode_ != Wrapped || width < 1) return line;
    const double count = static_cast<double>(lines(width).size());
    // Spacing lies only between lines: three lines of 20 with a spacing of 4 make 68.
    return count * line + (count - 1) * line_spacing_;
}

void Label::draw(Canvas& canvas) {
    if (text_.empty() || (mode_ != Line && width() < 1)) return;
    const double height = measure_height(width());
    // The block is centred in the label's height; ASCENT leads from the top of the first line to
    // its baseline.
    double baseline = (this->height() - height) / 2 + ASCENT * size_;
    if (mode_ == Wrapped) {
        const double step = LINE_HEIGHT * size_ + line_spacing_;
        for (const TextLine& line : lines(width())) {
            // Lines out of sight are not drawn, but still move the baseline for those below.
            if (canvas.sees({0, baseline - size_, width(), 2 * size_}))
                canvas.text({0, baseline}, line.of(text_), size_, colour_, {face_, width(), align_, text_});
            baseline += step;
        }
        return;
    }
    if (mode_ == Ended && text_width(text_, size_) > width())
        canvas.text({0, baseline}, text_ended(text_, size_, width()), size_, colour_, {face_, width(), align_});
    else
        canvas.text({0, baseline}, text_, drawn_size(*this), colour_, {face_, width(), align_});
}

} // namespace quorvane
