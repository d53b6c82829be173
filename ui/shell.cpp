#include "ui/shell.h"

#include "ui/pages.h"

namespace quorvane {

void Shell::open_wealth(std::string_view section) {
    if (section == "you")
        show_tab("founder");
    else if (has_page(make_stocks_tab))
        push_screen(make_stocks_tab(*this, section));
    else
        show_tab("stocks");
}

} // namespace quorvane
