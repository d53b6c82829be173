// The game's program: joins the simulation, the shell and the window.
#include "base/log.h"
#include "base/text.h"
#include "scene/crew.h"
#include "scene/device.h"
#include "scene/faces.h"
#include "scene/pictures.h"
#include "scene/program.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "shell/main_scene.h"
#include "shell/switches.h"
#include "simulation/run/clock.h"
#include "tools/harnesses.h"
#include "tools/page_shots.h"
#include "ui/kit/ads.h"
#include "ui/kit/sfx.h"

#include <algorithm>

using namespace quorvane;

int main(int count, char** values) {
    fill_closed_streams();
    // A value here means that the arguments have already settled the run, and it becomes the exit
    // code before any game or window exists.
    if (const auto code = take_arguments(count, values)) return *code;
    for (const std::string& word : unknown_arguments(user_arguments()))
        log_warning(fill("\"%s\" is unknown and ignored. --help tells what can be given.", word));
    if (has_argument("--shot-page")) return shoot_pages();

    // Named, so that it lives until main returns; a temporary would be gone at the end of this
    // line.
    const HarnessData harness_data(user_arguments());
    // While the display opens
    packaged_picture("branding", is_mobile() ? "main_image" : "title_city").prepare();
    do_aside([] { Faces::get(); });

    // What is made later goes first: pages settle their business with the game as they leave.
    Game game;
    start_up(game);
    game.saves_aside = true;
    const LaunchOptions& launch = launch_options();
    // Headless wins when both switches are given.
    Window window({.display = launch.headless    ? Display::Headless
                              : launch.offscreen ? Display::Offscreen
                                                 : Display::Window,
                   .developer = find_switch(user_arguments()) != nullptr});
    Ads ads;
    Stage stage(window.size());
    Main shell(game, ads);
    const auto follow_window = [&] {
        shell.pixels_per_unit = window.scale();
        shell._apply_safe_area(); // a phone tells of its cut-outs in pixels
    };
    // Made after the shell, so it is destroyed before it and cannot call into a shell that is
    // gone.
    const Connection scale = window.resized.connect(follow_window);
    // The connection answers later signals only, so the first scale and safe area are set by hand.
    follow_window();
    const Connection clock = stage.services.connect([&](double seconds) {
        run_clock(game, seconds);
        ads.update(seconds);
    });

    // The rest may only get shorter: with 0.5 asked for and 0.1 left on the clock, it becomes 0.1.
    // The game is captured by reference and outlives the stage, which is made after it.
    stage.services_rest.connect_forever([&](double& rest) { rest = std::min(rest, clock_rest(game)); });

    if (!start_harness(shell, HARNESSES)) shell.start();
    stage.time.after_drawing(Sfx::start);
    const int code = run(window, stage);
    Sfx::stop();
    return code;
}
