// What can be built on one plot, with its price there, its running cost and its outlook.
#pragma once

#include "ui/kit/list_tools.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class BuildScreen : public Screen {
  public:
    static constexpr int PAGE = 15; // buildings shown at a time

    BuildScreen(Shell& shell, int plot_index);
    void refresh() override;
    bool build_side(Column* side) override;

    const int plot_index;
    std::string cat_filter; // "All" or a category's name

  protected:
    void _build() override;

  private:
    // A category's heading, or a building type.
    struct Entry {
        std::string_view heading;
        std::string_view type;
    };
    struct Gate {
        Weak<Button> button;
        std::string_view type;
    };
    // A city where the same building costs less.
    struct CheaperCity {
        int city = -1;
        double ratio = 1; // of its rent to this one's
    };

    CheaperCity cheaper_city() const;
    bool affordable(std::string_view type) const;
    std::vector<Entry> rows();
    void add_header();
    void add_figures(Column* first, Column* last);
    void add_choices();
    void add_categories(const Names& categories);
    void list(std::vector<Entry> rows);
    void show_more(size_t at_least = 0); // rows in all
    void add_building(std::string_view type);
    void add_notes(Column* card, std::string_view type, double price);
    std::string seldom_pays(std::string_view type) const; // and why; "" for most types
    void add_money_warning(Column* card, std::string_view type, double price);
    void gate();
    void gate(const Gate& gate);
    void build_here(std::string_view type);

    bool only_affordable_ = false;
    bool choices_open_ = false; // the categories and the order; folded, they leave the page to the buildings
    ListState tools_;
    CheaperCity cheaper_;
    std::optional<double> left_by_lines_; // of the coming month's money
    std::vector<Entry> rows_;
    bool outlook_told_ = false; // once, above a list of nothing but corporate buildings
    size_t next_row_ = 0;
    std::string listed_; // the choices that the list was made for
    std::vector<Gate> gates_;
    bool gating_ = false; // at the end of this frame
};

} // namespace quorvane
