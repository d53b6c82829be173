// The markets: everything held on an exchange, and the open market for goods.
#pragma once

#include "ui/kit/list_tools.h"
#include "ui/kit/screen.h"

#include <string>
#include <vector>

namespace quorvane {

class MarketTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;
    bool build_side(Column* box) override;

    std::string view = "exchange"; // or "goods"
    std::string filter_cat = "All";
    int chart_months = 12; // how far back the portfolio's chart goes; 0 is all the way
    ListState tools{.sort = "name"};

  private:
    bool choices_open_ = false; // the categories and the order; folded, they leave the page to the goods

    void show_goods();
    void show_rules();
    void show_choices();
    void show_categories();
    void show_pulse(const std::vector<int>& pool);
    std::vector<int> category_products() const;
    void sort_products(std::vector<int>& products) const;
    Control* product_cell(int product);
};

} // namespace quorvane
