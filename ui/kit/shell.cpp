/*
 * Finds the page for a tab's key and offers short ways to places inside the tabs. One table serves
 * both has_tab() and make_tab(), so they agree on which keys exist; any other key gets the city
 * page. The short ways switch tabs first and then ask the new page for a section.
 */
#include "ui/kit/shell.h"

#include "ui/kit/page.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

struct Tab {
    std::string_view key;
    Page* (*make)(Shell&);
};
constexpr std::array TABS = {Tab{"ops", make_ops_tab},
                             Tab{"market", make_market_tab},
                             Tab{"founder", make_founder_tab},
                             Tab{"finance", make_finance_tab},
                             Tab{"stocks", [](Shell& shell) { return make_stocks_tab(shell, {}); }},
                             Tab{"lab", make_lab_tab}};

} // namespace

bool Shell::has_tab(std::string_view key) { return std::ranges::find(TABS, key, &Tab::key) != TABS.end(); }

Page* make_tab(Shell& shell, std::string_view key) {
    const auto tab = std::ranges::find(TABS, key, &Tab::key);
    return tab == TABS.end() ? make_city_tab(shell) : tab->make(shell);
}

void Shell::open_wealth(std::string_view section) {
    if (section != "you") {
        push_screen(make_stocks_tab(*this, section));
        return;
    }
    // show_tab() must come first: only then is the last page on the stack the founder's.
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
