// The game's program: joins the simulation, the shell and the window.
#include "scene/program.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "simulation/clock.h"
#include "tools/page_shots.h"
#include "ui/plain_shell.h"
#include "ui/sfx.h"
#include "ui/theme.h"

using namespace quorvane;

int main(int count, char** values) {
    take_arguments(count, values);
    if (has_argument("--shot-page")) return shoot_pages();

    Game game;
    start_up(game);
    const LaunchOptions& launch = launch_options();
    Window window({.display = launch.headless    ? Display::Headless
                              : launch.offscreen ? Display::Offscreen
                                                 : Display::Window,
                   .developer = !user_arguments().empty()});
    Ui::set_ui_theme(Ui::theme_pref());
    Theme::install(Ui::make_theme());
    Sfx::start();
    int code = 0;
    {
        Stage stage(window.size());
        PlainShell shell(game);
        const Connection clock = stage.services.connect([&](double seconds) { run_clock(game, seconds); });
        shell.show_tab("city");
        code = run(window, stage);
    }
    Sfx::stop();
    return code;
}
