/*
 * Turns a key into a page: make_tab() builds the tab for it, and open_wealth() switches to the
 * founder's tab or pushes the stocks page at a section.
 */
#include "ui/shell.h"

#include "ui/pages.h"

namespace quorvane {

Page* make_tab(Shell& shell, std::string_view key) {
    const auto make = [&](Page* (*maker)(Shell&)) { return maker ? maker(shell) : nullptr; };
    if (key == "stocks") return make_stocks_tab(shell, {});
    if (key == "ops") return make(make_ops_tab);
    if (key == "market") return make(make_market_tab);
    if (key == "founder") return make(make_founder_tab);
    if (key == "finance") return make(make_finance_tab);
    if (key == "lab") return make(make_lab_tab);
    // Any key not matched above ends up at the city.
    return make(make_city_tab);
}

void Shell::open_wealth(std::string_view section) {
    if (section == "you")
        show_tab("founder");
    else
        push_screen(make_stocks_tab(*this, section));
}

} // namespace quorvane
