#include "ui/kit/shell.h"

#include "ui/kit/page.h"
#include "ui/kit/pages.h"

namespace quorvane {

Page* make_tab(Shell& shell, std::string_view key) {
    if (key == "ops") return make_ops_tab(shell);
    if (key == "market") return make_market_tab(shell);
    if (key == "founder") return make_founder_tab(shell);
    if (key == "finance") return make_finance_tab(shell);
    if (key == "stocks") return make_stocks_tab(shell, {});
    if (key == "lab") return make_lab_tab(shell);
    return make_city_tab(shell);
}

void Shell::open_wealth(std::string_view section) {
    if (section != "you") {
        push_screen(make_stocks_tab(*this, section));
        return;
    }
    show_tab("founder");
    // Whoever comes to put money in finds the purse, not the profile.
    stack.back()->show_section("money");
}

void Shell::open_businesses() {
    show_tab("ops");
    stack.back()->show_section("biz");
}

void Shell::return_to_run() {
    start_playing();
    show_end_if_finished();
}

} // namespace quorvane
