// From the program's beginning to its first picture, in a process of its own, because only the first one pays for the
// display's driver and the fonts. The system's loading of the program comes on top.
#include "base/files.h"
#include "scene/run.h"
#include "scene/stage.h"
#include "scene/window.h"
#include "shell/main_scene.h"
#include "simulation/run/clock.h"
#include "ui/kit/ads.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>

#include <sys/wait.h>
#include <unistd.h>

using namespace quorvane;

static void first_frame(benchmark::State& state) {
    if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) state.SetLabel("without a display");
    const Path data = std::filesystem::temp_directory_path() / "quorvane_first_frame";
    for (auto _ : state) {
        const pid_t child = fork();
        if (child == 0) {
            set_data_folder(data);
            Game game;
            start_up(game);
            Window window({.developer = true});
            Ads ads;
            Stage stage(window.size());
            Main shell(game, ads, {});
            shell.start();
            run_frame(window, stage);
            _exit(0);
        }
        int status = 0;
        waitpid(child, &status, 0);
        if (status != 0) state.SkipWithError("the program ended without a picture");
    }
}
BENCHMARK(first_frame)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(5);
