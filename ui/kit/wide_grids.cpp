// Grids that hold more side by side where a card is wider than any on a phone.
#include "scene/text.h"
#include "ui/kit/kit.h"

#include <algorithm>

namespace quorvane::Ui {

namespace {

constexpr double SPACING = 8;

class Chips : public Grid {
  public:
    explicit Chips(int columns) : Grid(columns, SPACING) {}

  protected:
    int columns_at(double width) const override {
        if (width < WIDE_CARD) return columns();
        int count = 0;
        double widest = 0;
        for (const Control* chip = first_child(); chip; chip = chip->next()) {
            if (!chip->visible()) continue;
            ++count;
            widest = std::max(widest, width_of(*chip));
        }
        constexpr int MOST = 6;
        const int fitting = static_cast<int>((width + SPACING) / (widest + SPACING));
        const int most = std::clamp(fitting, columns(), std::max(columns(), MOST));
        // The lines are filled evenly: six chips stand three by three rather than five and one.
        const int lines = std::max(1, (count + most - 1) / most);
        return std::max(columns(), (count + lines - 1) / lines);
    }

  private:
    static double width_of(const Control& control) {
        constexpr double EASY_TO_READ = 0.85; // of the text's size
        const auto* chip = dynamic_cast<const Button*>(&control);
        const bool shrinks = chip && chip->text_clipped();
        const double text = shrinks ? text_width(chip->text(), chip->text_size(), chip->face()) : 0;
        return control.min_width() + text * EASY_TO_READ;
    }
};

class Tiles : public Grid {
  public:
    Tiles(int columns, double least, double spacing) : Grid(columns, spacing), least_(least), spacing_(spacing) {}

  protected:
    int columns_at(double width) const override {
        if (width < WIDE_CARD) return columns();
        double least = least_;
        for (const Control* tile = first_child(); tile; tile = tile->next())
            if (tile->visible()) least = std::max(least, tile->min_width());
        return std::max(columns(), static_cast<int>((width + spacing_) / (least + spacing_)));
    }

  private:
    double least_;
    double spacing_;
};

} // namespace

Grid* chips(int on_a_phone) { return make<Chips>(on_a_phone)->wide(); }
Grid* tiles(int on_a_phone, double least_width, double spacing) {
    return make<Tiles>(on_a_phone, least_width, spacing)->wide();
}

} // namespace quorvane::Ui
