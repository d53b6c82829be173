// What it costs to measure texts and to make a frame's triangles, without the renderer's work on pixels.
#include "scene/canvas.h"
#include "scene/text.h"

#include <benchmark/benchmark.h>

#include <string>
#include <vector>

using namespace quorvane;

namespace {

// The texts are made before the loop, so only text_width is timed. The 1000 given to
// SetItemsProcessed must match their number.
void measure_texts(benchmark::State& state) {
    std::vector<std::string> texts;
    for (int i = 0; i < 1000; ++i)
        texts.push_back("Net worth " + std::to_string(i * 7919) + " in month " + std::to_string(i));
    for (auto _ : state)
        for (const std::string& text : texts) benchmark::DoNotOptimize(text_width(text, 26));
    state.SetItemsProcessed(state.iterations() * 1000);
}
BENCHMARK(measure_texts);

// One plot of a city: a lot in its streets, a building of three faces, a status badge, and on every second one a name.
int draw_plot(Canvas& canvas, Vec2 c, bool named) {
    const Colour grass("#7fb069"), asphalt("#4b4f55"), wall("#c9a06a"), lane(0.93f, 0.76f, 0.22f, 0.85f);
    const Vec2 lot[] = {{c.x, c.y - 15}, {c.x + 28, c.y}, {c.x, c.y + 15}, {c.x - 28, c.y}};
    const Vec2 street[] = {{c.x, c.y - 18}, {c.x + 35, c.y}, {c.x, c.y + 18}, {c.x - 35, c.y}};
    // The walls share the edge from c.y + 13 up to c.y - 17, and the roof rests on their upper
    // corners. Moving one corner means moving it in each face that has it.
    const Vec2 left[] = {{c.x - 25, c.y}, {c.x, c.y + 13}, {c.x, c.y - 17}, {c.x - 25, c.y - 30}};
    const Vec2 right[] = {{c.x + 25, c.y}, {c.x, c.y + 13}, {c.x, c.y - 17}, {c.x + 25, c.y - 30}};
    const Vec2 roof[] = {{c.x, c.y - 43}, {c.x + 25, c.y - 30}, {c.x, c.y - 17}, {c.x - 25, c.y - 30}};
    canvas.polygon(lot, grass);
    canvas.polyline(street, asphalt, 5, true);
    canvas.line({c.x - 30, c.y + 2}, {c.x - 4, c.y + 16}, lane, 1.5);
    canvas.line({c.x + 4, c.y + 16}, {c.x + 30, c.y + 2}, lane, 1.5);
    canvas.polygon(left, wall.darker(0.42f));
    canvas.polygon(right, wall.darker(0.6f));
    canvas.polygon(roof, wall.lighter(0.18f));
    canvas.disc({c.x, c.y - 40}, 9, lane);
    // The result counts the canvas calls made, 8 here and 11 with a name, and has to follow when a
    // shape is added or removed.
    if (!named) return 8;
    canvas.box({c.x - 34, c.y - 60, 68, 20}, {.fill = Colour(0.06f, 0.1f, 0.19f, 0.85f), .radius = 999});
    canvas.text({c.x - 30, c.y - 46}, "Bakery · Lv 3", 10, {1, 1, 1});
    canvas.ring({c.x, c.y - 40}, 8, {1, 1, 1, 0.55f}, 1.5);
    return 11;
}

void draw_city_map(benchmark::State& state) {
    DrawList list;
    int shapes = 0;
    for (auto _ : state) {
        list.start(1080, 1600);
        Canvas canvas(list, 1);
        // Starts anew each frame, so the counter tells of one frame: 100 named plots of 11 shapes
        // and 100 plain ones of 8 make 1900.
        shapes = 0;
        // Rows of 14 plots, 70 apart, with every second row moved by 35. The 200 plots fill 14
        // rows and 4 places of a fifteenth, which stays within 1080 × 1600.
        for (int i = 0; i < 200; ++i)
            shapes +=
                draw_plot(canvas, {80.0 + (i % 14) * 70 + (i / 14 % 2) * 35, 80.0 + (i / 14) * 100.0}, i % 2 == 0);
        benchmark::DoNotOptimize(list.vertices.data());
    }
    state.counters["shapes"] = shapes;
    state.counters["vertices"] = double(list.vertices.size());
    state.counters["batches"] = double(list.batches.size());
}
BENCHMARK(draw_city_map)->Unit(benchmark::kMicrosecond);

} // namespace
