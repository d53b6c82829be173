#include "ui/kit/sparkline.h"

#include "simulation/state/format.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

Sparkline* Sparkline::setup(const std::vector<double>& series, Colour colour, Formatter formatter) {
    values.clear();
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
    const double w = width() - 2 * PAD;
    const double h = height() - 2 * PAD;
    if (count < 2 || w <= 0 || h <= 0) return;

    const auto [least, most] = std::ranges::minmax(values);
    const double lo = least;
    // What is flat but for crumbs lies at the bottom.
    const double crumb = 1e-6 * std::max(1.0, std::abs(lo));
    const double hi = most - lo > crumb ? most : lo + std::max(1.0, crumb);
    const auto height_of = [&](double value) { return PAD + h * (1 - (value - lo) / (hi - lo)); };

    for (const double share : {0.25, 0.5, 0.75})
        canvas.line({PAD, PAD + h * share}, {PAD + w, PAD + h * share}, Ui::LINE.with_alpha(0.55f));
    if (lo < 0 && hi > 0) canvas.line({PAD, height_of(0)}, {PAD + w, height_of(0)}, Ui::LINE);

    std::vector<Vec2> points(count);
    std::vector<Colour> shades(count);
    for (size_t i = 0; i < count; ++i) {
        points[i] = {PAD + w * static_cast<double>(i) / static_cast<double>(count - 1), height_of(values[i])};
        const double s = 1 - (points[i].y - PAD) / h;
        shades[i] = line_color.with_alpha(static_cast<float>(0.06 + 0.2 * s));
    }
    canvas.polyline(points, line_color.with_alpha(0.25f), 7);
    canvas.polyline(points, line_color, 3);

    const auto written = [&](double value) { return fmt ? fmt(value) : fmt_money_short(value); };
    const std::pair<std::string, double> corners[] = {{written(hi), PAD + 12}, {written(lo), PAD + h - 3}};
    constexpr double SIZE = Ui::FONT_XS - 4;
    // The line may begin where they stand: it makes way in its whole breadth, the shade beneath it does not.
    for (const auto& [text, baseline] : corners)
        canvas.box({PAD - 5, baseline - 17, text_width(text, SIZE) + 10, 25}, Ui::_box(Ui::BG, 6));
    canvas.area(points, shades, PAD + h, line_color.with_alpha(0));
    for (const auto& [text, baseline] : corners) canvas.text({PAD + 2, baseline}, text, SIZE, Ui::FAINT);

    const Vec2 last = points.back();
    canvas.disc(last, 7, line_color.with_alpha(0.3f));
    canvas.disc(last, 4.5, line_color);
    canvas.disc(last, 2, Colour(1, 1, 1));

    constexpr double TAG_H = 26;
    const std::string text = written(values.back());
    const double tag = text_width(text, Ui::FONT_XS - 2) + 16;
    const double x = std::max(PAD, std::min(last.x - tag - 10, PAD + w - tag));
    const double y = std::max(PAD, std::min(last.y - TAG_H / 2, PAD + h - TAG_H));
    canvas.box({x, y, tag, TAG_H}, Ui::_box(line_color, 999));
    canvas.text({x + 8, y + TAG_H - 8}, text, Ui::FONT_XS - 2, Colour(1, 1, 1));
}

} // namespace quorvane
