/*
 * Measures what a player waits for and how much memory the game holds, one figure per process.
 * print_figure looks a name up in FIGURES, gives the process a data folder of its own, runs the
 * measure and ends the process. The measures of first looks and of memory share Player, which
 * keeps game, window, stage and shell together and moves as a person does: opening pages,
 * scrolling, waiting. first_picture sets the game up itself instead, because the start is what it
 * times.
 */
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
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iterator>
#include <vector>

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

    // The name must be one that all_shots lists for this game.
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
        // Four steps one way and five back, with each view shown in full before the next step.
        for (const double wheel : {-9, -9, -9, -9, 9, 9, 9, 9, 9}) {
            stage.handle(PointerEvent{.kind = PointerEvent::Wheel, .position = stage.size() / 2, .wheel = wheel});
            look_at_all();
        }
    }

    // The order matters: the stage takes its size from the window, the shell takes the game and
    // the ads, and members are made in the order of declaration. The constructor's body fills the
    // game only after all of them exist.
    Game game;
    Window window{{.developer = true}};
    Ads ads;
    Stage stage{window.size()};
    Main shell{game, ads, {}};
};

double milliseconds_since(int64_t start) { return double(monotonic_microseconds() - start) / 1000; }

double first_picture() {
    // Taken before the picture and the faces are asked for, so that the whole start counts up to
    // the first shown frame.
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

double first_look(Player& player, Page* (*make_page)(Shell&)) {
    player.look(0.6); // as long as one needs to find the way there
    const int64_t start = monotonic_microseconds();
    player.shell.push_screen(make_page(player.shell));
    player.look_at_all();
    return milliseconds_since(start);
}

double first_look_at_map() {
    Player player("overfull");
    return first_look(player, make_map_screen);
}

double first_look_at_full_garage() {
    Player player("overfull");
    player.open("garage_full"); // which buys the cars
    player.shell.show_tab("founder");
    player.shell.stack.back()->show_section("collection");
    return first_look(player, [](Shell& shell) { return make_garage_screen(shell, "home_keep"); });
}

// Megabytes that the system counts after as many pages as one sees in an hour
double held_after_an_hour(std::size_t pictures) {
    constexpr int LOOKS = 450; // one every eight seconds
    Player player("typical");
    player.window.set_size(1440, 2560); // a fine display
    player.window.set_pacing(false);
    // A budget of 0 means that the current one stays as it is.
    if (pictures) set_picture_budget(pictures);
    std::vector<Shot> pages = all_shots(player.game);
    std::erase_if(pages, [](const Shot& shot) { // which end this run, begin another or wait for an answer
        constexpr const char* OTHERS[] = {"setup_screen", "setup_creator", "tutorial",     "end_screen",
                                          "event_screen", "tax_screen",    "audit_screen", "crisis_screen"};
        return std::ranges::find(OTHERS, shot.page) != std::end(OTHERS);
    });
    for (int look = 0; look < LOOKS; ++look) {
        // Begins again at the first page when the list is through, so all 450 looks take place
        // however many pages there are.
        pages[static_cast<std::size_t>(look) % pages.size()].open(player.shell);
        player.look_at_all();
        player.wander();
        player.close_pages();
    }
    std::ifstream counts("/proc/self/statm");
    double all = 0, held = 0;
    // The system counts in memory pages here: first the whole address space, then the part that is
    // resident. Only the second is used; 51,200 pages of 4,096 bytes give 200.
    counts >> all >> held;
    return held * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

struct Figure {
    std::string_view name;
    std::function<double()> measure;
};
const Figure FIGURES[] = {
    {"first_picture", first_picture},
    {"first_look_at_map", first_look_at_map},
    {"first_look_at_full_garage", first_look_at_full_garage},
    {"held_after_an_hour", [] { return held_after_an_hour(0); }},
    {"held_after_an_hour_on_a_phone", [] { return held_after_an_hour(std::size_t(96) << 20); }},
};

} // namespace

int print_figure(std::string_view name) {
    const auto figure = std::ranges::find(FIGURES, name, &Figure::name);
    if (figure == std::end(FIGURES)) return 2;
    const Path data = make_passing_folder();
    set_data_folder(data);
    std::printf("\n%.1f\n", figure->measure());
    // _exit writes out no buffers and runs no destructors, so the line is flushed here and the
    // folder is removed by hand before it.
    std::fflush(stdout);
    remove_folder(data);
    _exit(0);
}

} // namespace quorvane
