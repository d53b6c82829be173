#include "tools/page_shots.h"

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "image/codec.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "simulation/game.h"
#include "tools/known_games.h"
#include "ui/pages.h"
#include "ui/plain_shell.h"
#include "ui/screen.h"

#include <algorithm>
#include <functional>

namespace quorvane {

namespace {

int first_unit(const Game& game, std::string_view type = {}) {
    for (const Unit& unit : game.player().units)
        if (type.empty() || unit.type == type) return unit.id;
    return -1;
}
int free_plot(const Game& game) {
    return static_cast<int>(std::ranges::find_if(game.plots, &Plot::is_free) - game.plots.begin());
}

// How a page is made in a known game, with the state that it needs beyond that.
struct Shot {
    std::string_view page;
    std::function<Page*(Shell&)> make;
};

template <class... Args, class... Values>
Shot shot(std::string_view page, Page* (*maker)(Shell&, Args...), Values... values) {
    return {page, [=](Shell& shell) { return maker ? maker(shell, values...) : nullptr; }};
}

std::vector<Shot> all_shots(const Game& game) {
    return {
        shot("city_tab", make_city_tab),
        shot("ops_tab", make_ops_tab),
        shot("market_tab", make_market_tab),
        shot("founder_tab", make_founder_tab),
        shot("finance_tab", make_finance_tab),
        shot("stocks_tab", make_stocks_tab, std::string_view("company")),
        shot("lab_tab", make_lab_tab),
        shot("setup_screen", make_setup_screen),
        shot("saves_screen", make_saves_screen, std::string_view("load")),
        shot("menu_screen", make_menu_screen),
        shot("end_screen", make_end_screen),
        shot("tax_screen", make_tax_screen),
        shot("audit_screen", make_audit_screen),
        shot("crisis_screen", make_crisis_screen),
        shot("map_screen", make_map_screen),
        shot("build_screen", make_build_screen, free_plot(game)),
        shot("unit_screen", make_unit_screen, first_unit(game)),
        shot("product_picker", make_product_picker, first_unit(game, "factory"), 0),
        shot("product_screen", make_product_screen, std::string_view("bread")),
        shot("ad_budget_screen", make_ad_budget_screen, std::string_view("bread")),
    };
}

std::vector<std::string> values_of(std::string_view option) {
    std::vector<std::string> values;
    const std::vector<std::string>& arguments = user_arguments();
    for (size_t i = 0; i + 1 < arguments.size(); ++i)
        if (arguments[i] == option) values.push_back(arguments[i + 1]);
    return values;
}
std::vector<std::string> values_or(std::string_view option, std::vector<std::string> otherwise) {
    std::vector<std::string> values = values_of(option);
    return values.empty() ? otherwise : values;
}

// As high as the page's whole column, so that nothing hides below the fold.
double whole_height(const Page& page, double width) {
    const auto* screen = dynamic_cast<const Screen*>(&page);
    if (!screen) return 1280;
    const double column = std::min(width - 2 * Screen::EDGE_PAD, screen->body->width());
    return std::clamp(screen->body->min_height(column) + 24, 1280.0, 16000.0);
}

bool press(Control& root, std::string_view text) {
    for (Button* button : all_of<Button>(root))
        if (button->visible_in_tree() && button->text() == text && !button->disabled()) return button->press(), true;
    return false;
}

// False when this build lacks the page.
bool take(const std::string& page_name, const std::string& state, double width, const std::string& theme) {
    Ui::set_ui_theme(theme);
    Theme::install(Ui::make_theme());
    Game game;
    found_known_game(game, state);
    Stage stage({width, 1280});
    PlainShell shell(game);
    const std::vector<Shot> shots = all_shots(game);
    const auto shot = std::ranges::find(shots, page_name, &Shot::page);
    if (shot != shots.end()) shell.push_screen(shot->make(shell));
    if (shell.stack.empty()) return false;

    const auto settle = [&] {
        for (int frame = 0; frame < 3; ++frame) stage.frame(1.0 / 60);
    };
    settle();
    for (const std::string& text : values_of("--press")) {
        if (!press(*shell.content, text)) log_error(fill("No button says \"%s\".", text));
        settle();
    }
    const std::vector<std::string> height = values_of("--height");
    stage.set_size({width, height.empty() ? whole_height(*shell.stack.back(), width) : to_number(height[0])});
    settle();

    const std::string folder = project_folder() + "screenshots/pages/";
    make_folder(path_from(folder));
    const std::string file = fill("%s%s_%s_%s_%.0f.png", folder, page_name, state, theme, width);
    if (!replace_file(path_from(file), encode_png(picture_of(stage)))) log_error("Cannot write " + file);
    std::puts(file.c_str());
    return true;
}

} // namespace

int shoot_pages() {
    std::vector<std::string> pages = values_of("--shot-page");
    const bool all = pages == std::vector<std::string>{"all"};
    if (all) {
        pages.clear();
        Game game;
        found_known_game(game, "empty");
        for (const Shot& shot : all_shots(game)) pages.emplace_back(shot.page);
    }
    int code = 0;
    for (const std::string& page : pages)
        for (const std::string& state : values_or("--state", {"typical"}))
            for (const std::string& width : values_or("--width", {"720", "1153", "2048"}))
                for (const std::string& theme : values_or("--theme", {"modern_light", "modern_dark"}))
                    if (!take(page, state, to_number(width), theme) && !all) {
                        log_error(fill("This build has no page \"%s\".", page));
                        code = 1;
                    }
    return code;
}

} // namespace quorvane
