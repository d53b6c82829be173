#include "players.h"

#include "base/clock.h"
#include "base/files.h"
#include "scene/crew.h"
#include "scene/faces.h"
#include "scene/pictures.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "shell/main_scene.h"
#include "simulation/run/clock.h"
#include "simulation/run/month.h"
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/kit/ads.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iterator>

#include <unistd.h>

namespace quorvane {
namespace {

// A player before the window, with a game in a known state
class Player {
  public:
    explicit Player(std::string_view state) {
        found_known_game(game, state);
        game.no_autosave = true;
        shell.start_playing();
        look(0.5);
    }

    void open(std::string_view page) {
        const std::vector<Shot> pages = all_shots(game);
        std::ranges::find(pages, page, &Shot::page)->open(shell);
    }
    void close_pages() {
        while (shell.pop_screen()) continue;
    }
    void look(double seconds) {
        for (const int64_t end = monotonic_microseconds() + int64_t(seconds * 1e6); monotonic_microseconds() < end;)
            run_frame(window, stage);
    }
    // Shows frames until no picture is missing any more.
    void look_at_all() {
        for (run_frame(window, stage); window.take_lost(); run_frame(window, stage)) stage.ask_redraw();
    }
    // Scrolls lists, and looks at maps from near and far.
    void wander() {
        for (const double wheel : {-1, -1, -1, 1, 1, 1, 1, 1}) {
            stage.handle(PointerEvent{.kind = PointerEvent::Wheel, .position = stage.size() / 2, .wheel = wheel});
            look_at_all();
        }
    }

    Game game;
    Window window{{.developer = true}};
    Ads ads;
    Stage stage{window.size()};
    Main shell{game, ads, {}};
};

double milliseconds_since(int64_t start) { return double(monotonic_microseconds() - start) / 1000; }

double first_picture() {
    const int64_t start = monotonic_microseconds();
    packaged_picture("branding", "main_image").prepare();
    do_aside([] { Faces::get(); });
    Game game;
    start_up(game);
    Window window({.developer = true});
    Ads ads;
    Stage stage(window.size());
    Main shell(game, ads, {});
    shell.start();
    run_frame(window, stage);
    return milliseconds_since(start);
}

// From the section of a tab that leads there
double first_look(std::string_view tab, std::string_view section, std::string_view page) {
    Player player("overfull");
    player.open(page); // which may first fill it
    player.close_pages();
    player.shell.show_tab(tab);
    if (!section.empty()) player.shell.stack.back()->show_section(section);
    player.look(0.6);
    const int64_t start = monotonic_microseconds();
    player.open(page);
    player.look_at_all();
    return milliseconds_since(start);
}

// Megabytes that the system counts, after a page a month for as many months as pass in an hour
double held_after_an_hour(std::size_t pictures) {
    constexpr const char* PAGES[] = {"map_screen",   "ops_tab",       "unit_screen",  "market_tab",     "garage_full",
                                     "stocks_tab",   "luxury_full",   "build_screen", "gallery_full",   "finance_tab",
                                     "mansion_full", "casino_screen", "hangar_full",  "watches_full",   "lab_tab",
                                     "dock_full",    "story_screen",  "founder_tab",  "product_picker", "city_tab"};
    constexpr int MONTHS = 450;
    Player player("typical");
    player.window.set_pacing(false);
    if (pictures) set_picture_budget(pictures);
    for (int month = 0; month < MONTHS; ++month) {
        player.open(PAGES[month % std::size(PAGES)]);
        player.look_at_all();
        player.wander();
        player.close_pages();
        advance_month(player.game);
    }
    std::ifstream counts("/proc/self/statm");
    double all = 0, held = 0;
    counts >> all >> held;
    return held * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

struct Figure {
    std::string_view name;
    std::function<double()> measure;
};
const Figure FIGURES[] = {
    {"first_picture", first_picture},
    {"first_look_at_map", [] { return first_look("city", "", "map_screen"); }},
    {"first_look_at_full_garage", [] { return first_look("founder", "collection", "garage_full"); }},
    {"held_after_an_hour", [] { return held_after_an_hour(0); }},
    {"held_after_an_hour_on_a_phone", [] { return held_after_an_hour(std::size_t(96) << 20); }},
};

} // namespace

int print_figure(std::string_view name) {
    const Path data = make_passing_folder();
    set_data_folder(data);
    const auto figure = std::ranges::find(FIGURES, name, &Figure::name);
    std::printf("\n%.1f\n", figure->measure());
    std::fflush(stdout);
    remove_folder(data);
    _exit(0);
}

} // namespace quorvane
