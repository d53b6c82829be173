// A page's first frame: built, laid out, turned into a drawing list, and without a graphics chip into pixels.
#include "empire.h"
#include "scene/draw_list.h"
#include "scene/painter.h"
#include "scene/scene.h"
#include "ui/company/ops_tab.h"
#include "ui/kit/plain_shell.h"

#include <benchmark/benchmark.h>

namespace {

using namespace quorvane;

const StyleBox CARD{.fill = Colour(1, 1, 1),
                    .radius = 20,
                    .border = 1,
                    .border_colour = Colour(0.9f, 0.9f, 0.9f),
                    .shadow = {Colour(0, 0, 0, 0.08f), 10, 0, 4}};
const Colour INK("#16223a");

// One unit of the business list: 15 controls. Its name and amounts are new in every month, so they are shaped anew.
void add_unit(Column& body, int index) {
    auto* panel = body.add<Panel>(CARD);
    auto* card = panel->add<Margin>(18, 16, 18, 16)->add<Column>(9);
    auto* head = card->add<Row>(8);
    head->add<Label>("Bakery " + std::to_string(index), 30, INK, Face::Bold)->wide();
    head->add<Panel>(CARD)->add<Label>("Lv. 3", 22, INK);
    for (const char* key : {"Revenue last month", "Profit last month"}) {
        auto* row = card->add<Row>(8);
        row->add<Label>(key, 26, INK)->set_mode(Label::Ended)->wide();
        row->add<Label>("$" + std::to_string(index * 7) + ".4K", 26, INK, Face::Bold, TextAlign::Right);
    }
    card->add<Button>("Manage", [] {})->set_min_height(58);
    card->add<Label>("Sells bread and cakes to the whole quarter", 26, INK)->set_mode(Label::Wrapped);
}

// Times one build, layout and drawing of a page per iteration; with to_pixels the painter's work
// counts too. Cleaning up happens while the timer is paused, and each iteration begins with a
// cleared stage.
void first_frame(benchmark::State& state, bool to_pixels) {
    Stage stage;
    DrawList list, blank;
    blank.start(720, 1280);
    Painter painter;
    int controls = 0;
    int unit = 0;
    for (auto _ : state) {
        const int before = live_controls();
        auto* body = stage.root().add<ScrollArea>()->add<Column>(12);
        // Whole units only: 600 controls make 40 units and 7500 make 500. The number runs on over
        // the iterations, so each name and amount is a new text.
        for (int i = 0; i < state.range(0) / 15; ++i) add_unit(*body, unit++);
        stage.layout();
        list.start(720, 1280);
        Canvas canvas(list, 1);
        stage.draw(canvas);
        if (to_pixels) painter.paint(list);
        // Taken as a difference, so that controls which lived before the page was built are left
        // out.
        controls = live_controls() - before;
        state.PauseTiming();
        // Leaves an empty picture as the last one painted, so that no timed paint follows directly
        // on another full page.
        painter.paint(blank);
        stage.root().clear();
        // The controls taken off the stage go here, outside the timing and before the next
        // iteration counts the live ones.
        destroy_loose_controls();
        state.ResumeTiming();
    }
    state.counters["controls"] = controls;
}
BENCHMARK_CAPTURE(first_frame, list, false)
    ->Name("page/first_frame")
    ->Arg(600)
    ->Arg(7500)
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(first_frame, pixels, true)
    ->Name("page/pixels")
    ->Arg(600)
    ->MeasureProcessCPUTime()
    ->Unit(benchmark::kMillisecond);

// The company tab opens on its list of businesses, each with the amounts of a new month.
void business_list(benchmark::State& state) {
    Game game;
    found_empire(game, 1, static_cast<int>(state.range(0)));
    Stage stage;
    PlainShell shell(game);
    shell.push_screen(make<Page>(shell));
    DrawList list;
    int month = 0;
    // Taken after the lower page was pushed, so the counter shows only what came with the tab.
    const int before = live_controls();
    for (auto _ : state) {
        state.PauseTiming();
        ++month;
        for (Unit& unit : game.player().units) {
            // Both amounts depend on the month and the id, so they change for each unit in every
            // iteration: in month 3 the unit with id 2 gets a revenue of 24,019 and a net of
            // 5,679.
            unit.fin.revenue = month * 7919 + unit.id * 131;
            unit.fin.net = month * 1931 - unit.id * 57;
        }
        state.ResumeTiming();
        auto* page = make<OpsTab>(shell);
        page->section = "biz";
        shell.push_screen(page);
        stage.layout();
        list.start(720, 1280);
        Canvas canvas(list, 1);
        stage.draw(canvas);
        state.PauseTiming();
        // Read while the tab is still on the stack; after the clean-up below its controls would be
        // missing from the count.
        state.counters["controls"] = live_controls() - before;
        shell.pop_screen();
        destroy_loose_controls();
        state.ResumeTiming();
    }
}
BENCHMARK(business_list)->Name("page/business_list")->Arg(500)->Unit(benchmark::kMillisecond);

} // namespace
