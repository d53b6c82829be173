// The line chart of the game's books and prices: a series as a shaded line, with its highest, lowest and latest value
// written on it.
//
//     card->add<Sparkline>()->setup(prices, Ui::GOLD, fmt_price);
#pragma once

#include "scene/scene.h"
#include "ui/kit/theme.h"

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class Sparkline : public Chained<Sparkline> {
  public:
    using Formatter = std::function<std::string(double)>;

    // Oldest first. Without a formatter the values are amounts of money.
    Sparkline* setup(const std::vector<double>& series, Colour colour = Ui::ACCENT, Formatter formatter = nullptr);

    void draw(Canvas& canvas) override;

    std::vector<double> values;
    Colour line_color = Ui::ACCENT;
    Formatter fmt;
};

} // namespace quorvane
