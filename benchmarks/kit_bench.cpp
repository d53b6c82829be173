// A page of the kit's builders, rebuilt as after each month: new texts, layout, and the drawing list.
#include "scene/draw_list.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "ui/kit/plain_shell.h"
#include "ui/kit/screen.h"

#include <benchmark/benchmark.h>

namespace {

using namespace quorvane;

// Each refresh builds all the cards again between begin_rebuild and end_rebuild, which hands back
// the offset that the first one gave.
class BusinessList : public Screen {
  public:
    BusinessList(Shell& shell, int count) : Screen(shell), count_(count) {}

    void refresh() override {
        const int offset = begin_rebuild();
        // Moves the amounts on, so each rebuild has other money texts to set.
        ++month_;
        for (int i = 0; i < count_; ++i) {
            Column* card = add_card();
            Row* head = card->add(Ui::hbox(8));
            head->add(Ui::title("Bakery " + std::to_string(i)));
            head->add(Ui::level_pill(3));
            card->add(Ui::stat_row("Revenue last month", fmt_money(month_ * 7919 + i * 131)));
            card->add(Ui::stat_row("Profit last month", fmt_money(month_ * 1931 - i * 57), Ui::GOOD));
            // i is captured by value, because the button outlives this loop.
            card->add(Ui::nav_button("Manage", [this, i] { shell.toast(std::to_string(i)); }, true));
        }
        end_rebuild(offset);
    }

  private:
    int count_;
    int month_ = 0;
};

void rebuild(benchmark::State& state) {
    Game game;
    new_game(game, 7);
    Stage stage;
    PlainShell shell(game);
    // The argument is shared out at 14 to a card: 600 makes 42 cards and 7500 makes 535.
    auto* page = make<BusinessList>(shell, static_cast<int>(state.range(0)) / 14);
    shell.push_screen(page);
    DrawList list;
    for (auto _ : state) {
        page->refresh();
        stage.layout();
        list.start(720, 1280);
        Canvas canvas(list, 1);
        stage.draw(canvas);
        // The controls that the rebuild replaced are destroyed off the clock. This happens in each
        // round, so they neither pile up nor count in live_controls below.
        state.PauseTiming();
        destroy_loose_controls();
        state.ResumeTiming();
    }
    state.counters["controls"] = live_controls();
}
BENCHMARK(rebuild)->Name("page/rebuild")->Arg(600)->Arg(7500)->Unit(benchmark::kMillisecond);

} // namespace
