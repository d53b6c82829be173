/*
 * Draws a series as a shaded line with its latest value in a tag at the right. setup() keeps the
 * usable values, the colour and the formatter, and asks for a redraw; draw() works everything else
 * out anew from these and the present size. The labels are measured before the plot, which gets
 * the width they leave.
 */
#include "ui/kit/sparkline.h"

#include "simulation/state/format.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

Sparkline* Sparkline::setup(const std::vector<double>& series, Colour colour, Formatter formatter) {
    values.clear();
    // The test is made as a float, so a finite double beyond a float's range, such as 1e39, is
    // dropped too.
    for (const double value : series)
        // One endless value would flatten all others.
        if (std::isfinite(static_cast<float>(value))) values.push_back(value);
    line_color = colour;
    fmt = std::move(formatter);
    set_min_height(170)->wide();
    redraw();
    return this;
}

void Sparkline::draw(Canvas& canvas) {
    constexpr double PAD = 12;
    canvas.box({0, 0, width(), height()}, Ui::_box(Ui::BG, 12));
    const size_t count = values.size();
    const double h = height() - 2 * PAD;
    // The box is already drawn, so a short series shows an empty one. Two values are needed
    // because the spacing divides by count - 1.
    if (count < 2 || h <= 0) return;

    const auto [least, most] = std::ranges::minmax(values);
    const double lo = least;
    // What is flat but for crumbs lies at the bottom.
    const double crumb = 1e-6 * std::max(1.0, std::abs(lo));
    // Keeps the range above zero for the division in height_of: a series of 5, 5, 5 gets 5 to 6
    // and lies at the bottom.
    const double hi = most - lo > crumb ? most : lo + std::max(1.0, crumb);

    // The most, the latest and the least value stand behind the plot, so that none covers the line.
    const auto written = [&](double value) { return fmt ? fmt(value) : fmt_money_short(value); };
    constexpr double SIZE = Ui::FONT_XS - 4, TAG_SIZE = Ui::FONT_XS - 2, GAP = 10, INSET = 8;
    const std::string top = written(hi), foot = written(lo), latest = written(values.back());
    const double tag = text_width(latest, TAG_SIZE) + 2 * INSET;
    const double behind = std::max({tag, INSET + text_width(top, SIZE), INSET + text_width(foot, SIZE)});
    const double w = width() - PAD - behind - GAP - PAD;
    if (w <= 0) return;
    // Heights are turned over, as y grows downwards: between 10 and 30, a value of 25 lies a
    // quarter of h below the top.
    const auto height_of = [&](double value) { return PAD + h * (1 - (value - lo) / (hi - lo)); };

    for (const double share : {0.25, 0.5, 0.75})
        canvas.line({PAD, PAD + h * share}, {PAD + w, PAD + h * share}, Ui::LINE.with_alpha(0.55f));
    if (lo < 0 && hi > 0) canvas.line({PAD, height_of(0)}, {PAD + w, height_of(0)}, Ui::LINE);

    std::vector<Vec2> points(count);
    std::vector<Colour> shades(count);
    for (size_t i = 0; i < count; ++i) {
        points[i] = {PAD + w * static_cast<double>(i) / static_cast<double>(count - 1), height_of(values[i])};
        const double s = 1 - (points[i].y - PAD) / h;
        // Opacity runs from 0.06 at the bottom to 0.26 at the top.
        shades[i] = line_color.with_alpha(static_cast<float>(0.06 + 0.2 * s));
    }
    canvas.area(points, shades, PAD + h, line_color.with_alpha(0));
    canvas.polyline(points, line_color.with_alpha(0.25f), 7);
    canvas.polyline(points, line_color, 3);

    const Vec2 last = points.back();
    canvas.disc(last, 7, line_color.with_alpha(0.3f));
    canvas.disc(last, 4.5, line_color);
    canvas.disc(last, 2, Colour(1, 1, 1));

    // The latest value makes way for the other two, unless it is one of them.
    constexpr double TAG_H = 26, MARK_H = 20;
    const double x = last.x + GAP;
    const Colour ink = Ui::readable(Ui::FAINT, Ui::BG);
    // The written texts are compared, not the values, so two amounts that round to the same text
    // are shown once.
    if (top != latest) canvas.text({x + INSET, PAD + 12}, top, SIZE, ink);
    if (foot != latest) canvas.text({x + INSET, PAD + h - 3}, foot, SIZE, ink);
    const double highest = PAD + (top != latest ? MARK_H : 0);
    const double lowest = PAD + h - TAG_H - (foot != latest ? MARK_H : 0);
    // The inner max keeps the upper bound from falling below the lower one in a low chart, which
    // std::clamp does not allow. With both marks shown, a last point at y = 40 would put the tag
    // at 27, and it is moved down to 32.
    const double y = std::clamp(last.y - TAG_H / 2, highest, std::max(highest, lowest));
    constexpr Colour WHITE(1, 1, 1);
    constexpr double HALF_A_DIGIT = 0.36 * TAG_SIZE;
    canvas.box({x, y, tag, TAG_H}, Ui::_box(Ui::readable(line_color, WHITE), 999));
    canvas.text({x + INSET, y + TAG_H / 2 + HALF_A_DIGIT}, latest, TAG_SIZE, WHITE);
}

} // namespace quorvane
