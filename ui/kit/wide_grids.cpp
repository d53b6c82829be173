// Grids that hold more side by side where a card is wider than any on a phone.
#include "scene/text.h"
#include "ui/kit/kit.h"

#include <algorithm>

namespace quorvane::Ui {

namespace {

constexpr double SPACING = 8;

// How many controls stand abreast when each is as wide as the widest wants to be.
template <class Wanted> int fitting(const Control& grid, double width, double spacing, const Wanted& wanted) {
    double widest = 1;
    for (const Control* child = grid.first_child(); child; child = child->next())
        if (child->visible()) widest = std::max(widest, wanted(*child));
    return static_cast<int>((width + spacing) / (widest + spacing));
}

class Chips : public Grid {
  public:
    explicit Chips(int columns) : Grid(columns, SPACING) {}

  protected:
    int columns_at(double width) const override {
        if (width < WIDE_CARD) return columns();
        constexpr int MOST = 6;
        const int most = std::clamp(fitting(*this, width, SPACING, whole_width), columns(), std::max(columns(), MOST));
        // The lines are filled evenly: six chips stand three by three rather than five and one.
        int count = 0;
        for (const Control* chip = first_child(); chip; chip = chip->next()) count += chip->visible();
        const int lines = std::max(1, (count + most - 1) / most);
        return std::max(columns(), (count + lines - 1) / lines);
    }

  private:
    // With all of its text at its full size, which does not hold a chip open
    static double whole_width(const Control& control) {
        const auto* chip = dynamic_cast<const Button*>(&control);
        const bool shrinks = chip && chip->text_clipped();
        return control.min_width() + (shrinks ? text_width(chip->text(), chip->text_size()) : 0);
    }
};

class Tiles : public Grid {
  public:
    Tiles(int columns, double least, double spacing) : Grid(columns, spacing), least_(least), spacing_(spacing) {}

  protected:
    int columns_at(double width) const override {
        if (width < WIDE_CARD) return columns();
        const auto wanted = [this](const Control& tile) { return std::max(least_, tile.min_width()); };
        return std::max(columns(), fitting(*this, width, spacing_, wanted));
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
