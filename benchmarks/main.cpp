/*
 * Plays two roles in one program. Called with "--figure" and a name, it hands the name to
 * print_figure and ends. Otherwise it registers benchmarks that start this same executable again
 * in that first role, a fresh process for each iteration, and read the number it prints.
 */
#include "base/files.h"
#include "players.h"

#include <benchmark/benchmark.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>

namespace {

void figure(benchmark::State& state, const char* name) {
    if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) state.SetLabel("without a display");
    const std::string call = "'" + std::filesystem::read_symlink("/proc/self/exe").string() + "' --figure " + name;
    for (auto _ : state) {
        FILE* answer = popen(call.c_str(), "r");
        // Words that are no number are skipped until the first number comes or the output ends.
        double value = 0;
        while (answer && !std::feof(answer) && std::fscanf(answer, "%lf", &value) != 1) std::fscanf(answer, "%*s");
        if (!answer || pclose(answer) != 0) return state.SkipWithError("the program ended without an answer");
        // Names that begin with "held" report megabytes as a counter. The others answer in
        // milliseconds, while SetIterationTime takes seconds.
        if (std::string_view(name).starts_with("held"))
            state.counters["MB"] = value;
        else
            state.SetIterationTime(value / 1000);
    }
}

void add(const char* name, int times) {
    benchmark::RegisterBenchmark((std::string("players/") + name).c_str(), figure, name)
        ->Iterations(times)
        ->Unit(benchmark::kMillisecond)
        ->UseManualTime();
}

} // namespace

int main(int count, char** values) {
    // Comes before Initialize and the folder, which the child process does not need.
    if (count == 3 && std::string_view(values[1]) == "--figure") return quorvane::print_figure(values[2]);
    add("first_picture", 5);
    add("first_look_at_map", 5);
    add("first_look_at_full_garage", 5);
    add("held_after_an_hour", 1);
    add("held_after_an_hour_on_a_phone", 1);
    benchmark::Initialize(&count, values);
    if (benchmark::ReportUnrecognizedArguments(count, values)) return 1;
    // What a benchmark's game saves never lands in the folder that the program was started from.
    const quorvane::Path data = quorvane::make_passing_folder();
    quorvane::set_data_folder(data);
    benchmark::RunSpecifiedBenchmarks();
    quorvane::remove_folder(data);
}
