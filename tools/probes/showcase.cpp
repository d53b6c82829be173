/*
 * Takes the pictures of the showcase in one of two runs. The first grows a company from a fixed
 * seed and passes one Gallery through six parts, each awaited before the next begins; the second
 * photographs a new game under each theme. The Gallery carries the game, the count of pictures and
 * the faults found on the way. Faults let the walk go on and decide the exit code at its end,
 * while an unmet need ends the program at once.
 */
#include "tools/probes/showcase.h"

#include "base/log.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/run/new_game.h"
#include "tools/probes/probes.h"
#include "ui/kit/screen.h"
#include "ui/kit/theme.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int64_t SEED = 20260805;

void stock(Game& game, int unit, std::initializer_list<std::string_view> lines) {
    // Lines fill the unit's slots from 0 upwards, in the order they are given.
    int slot = 0;
    for (const std::string_view line : lines) assign_slot(game, unit, slot++, line);
}

// Four years of a company that makes what it sells, and has begun to buy others.
int grow_showcase(Game& game) {
    new_game(game, SEED);
    const std::vector<int> plots = open_plots(game, Traffic::BUSIEST_FIRST);
    // Counts from the quiet end, starting at 1: with 40 plots, quiet(3) is index 37. A place of 0
    // would read past the end. The list is taken before anything is built, so different places
    // mean different plots.
    const auto quiet = [&plots](size_t place) { return plots[plots.size() - place]; };
    const int store = build(game, "store", plots.front());
    stock(game, store, {"soda", "bread", "phone", "jeans", "detergent"});
    stock(game, build(game, "factory", quiet(1)), {"soda", "flour", "bread"});
    stock(game, build(game, "farm", quiet(2)), {"corn", "wheat"});
    set_ad_budget(game, "soda", 200'000);
    // The months come in three stretches, 30, 6 and 10, so that the lab, and later the shares and
    // the subsidiary, have time to run before the first picture. They add up to 46.
    play_months(game, 30);
    stock(game, build(game, "lab", quiet(3)), {"soda"});
    play_months(game, 6);
    issue_shares(game, 800'000);
    buy_rival_shares(game, game.rivals.front().name, 900'000);
    found_subsidiary(game, 9e6, "Electronics");
    play_months(game, 10);
    return store;
}

Task<> probe(Main& shell) {
    Gallery gallery(shell);
    gallery.store = grow_showcase(shell.game);
    co_await show_city(gallery);
    co_await show_venues(gallery);
    co_await show_world(gallery);
    co_await show_floor(gallery);
    co_await show_company(gallery);
    co_await show_founder(gallery);
    quit(gallery.close());
}

Task<> themes(Main& shell) {
    new_game(shell.game, SEED);
    Gallery gallery(shell);
    // Kept as a string of its own, so the player's choice can be put back after the loop has
    // applied every theme.
    const std::string before = Ui::theme_pref();
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) {
        shell.apply_ui_theme(theme.id);
        co_await settle();
        // shoot takes only a view and waits before it uses it, so the text has to live on here
        // until the picture is saved.
        const std::string label = fill("theme_%s", theme.id);
        co_await gallery.shoot(label);
    }
    shell.apply_ui_theme(before);
    say("=== %d THEME SHOTS written to screenshots ===", gallery.written);
    quit(0);
}

} // namespace

Gallery::Gallery(Main& main) : shell(main), game(main.game) {}

Task<> Gallery::shoot(std::string_view label) {
    co_await settle();
    written += save_shot(label);
}

Task<> Gallery::shoot_at(Screen* page, int offset, std::string_view label) {
    // Refresh first, scroll second: the page gets time to settle at its new content before the
    // offset is set, and shoot waits again before it saves.
    page->refresh();
    co_await settle();
    page->scroller->set_offset(offset);
    co_await shoot(label);
}

Task<> Gallery::shoot_at(Screen* page, std::string_view caption, std::string_view label) {
    if (const Label* found = find_label(*page, caption))
        scroll_to(*page, *found);
    else
        log_error(fill("Nothing on this page says '%s'", caption));
    co_await shoot(label);
}

Task<> Gallery::show(Page* page, std::string_view label) {
    // A null page is passed over without a picture.
    if (!page) co_return;
    shell.push_screen(page);
    co_await settle();
    co_await shoot(label);
    shell.pop_screen();
}

void Gallery::fault(std::string text) {
    // Logged before the move, which leaves the text in no state to be read.
    log_error(text);
    faults_.push_back(std::move(text));
}

void Gallery::need(bool holds, std::string_view otherwise) {
    if (holds) return;
    log_error(otherwise);
    // The code 2 tells a walk that was cut short from one that ended with faults, for which close
    // gives 1.
    quit(2);
}

int Gallery::close() {
    say("=== %d SCREENSHOTS written to %sscreenshots ===", written, project_folder());
    for (const std::string& text : faults_) say("  FAULT: %s", text);
    say("=== GALLERY %s ===", faults_.empty() ? "OK" : "FAIL");
    return faults_.empty() ? 0 : 1;
}

void Screenshots::run(Main& shell) {
    if (can_capture("--shot")) stage().start(probe(shell));
}
void Screenshots::run_themes(Main& shell) {
    if (can_capture("--themeshot")) stage().start(themes(shell));
}

} // namespace quorvane
