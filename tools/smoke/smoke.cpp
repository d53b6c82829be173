/*
 * Plays a table of check groups in order on one game, tallies the results and turns them into the
 * exit code. run() starts all_groups() as a coroutine on the stage, and each group is awaited to
 * its end before the next begins. Groups act through the helpers here, which build, play months,
 * open pages and find buttons, and report through _check, which keeps both counts.
 */
#include "tools/smoke/smoke.h"

#include "scene/inspect.h"
#include "scene/label.h"
#include "scene/program.h"
#include "scene/stage.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "tools/probes/frame.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>

namespace quorvane {

namespace {

constexpr int64_t FIRST_WORLD = 20260805;

// A group runs only if it stands in this table; declaring it in the header is not enough.
constexpr std::array GROUPS = {
    SmokeGroup{"economy", smoke_economy},       SmokeGroup{"events", smoke_events},
    SmokeGroup{"ventures", smoke_ventures},     SmokeGroup{"services", smoke_services},
    SmokeGroup{"casino", smoke_casino},         SmokeGroup{"rivals", smoke_rivals},
    SmokeGroup{"pages", smoke_pages},           SmokeGroup{"possessions", smoke_possessions},
    SmokeGroup{"home views", smoke_home_views}, SmokeGroup{"safeguards", smoke_safeguards},
    SmokeGroup{"new runs", smoke_new_runs},     SmokeGroup{"second world", smoke_second_world},
    SmokeGroup{"gains", smoke_gains},           SmokeGroup{"creator craft", smoke_creator_craft},
    SmokeGroup{"markets", smoke_markets},       SmokeGroup{"slots and maps", smoke_slots_and_maps},
    SmokeGroup{"endings", smoke_endings},       SmokeGroup{"collaborations", smoke_collaborations},
    SmokeGroup{"control", smoke_control},       SmokeGroup{"reload", smoke_reload},
};

} // namespace

SmokeTest::SmokeTest(Main& main) : shell(main), game(main.game) {}

void SmokeTest::run(Main& shell) {
    // The lambda captures nothing and takes Main as a parameter, because a coroutine keeps its
    // parameters but not the lambda object. The SmokeTest lives in the coroutine too, and so
    // outlasts run().
    const auto play = [](Main& main) -> Task<> {
        SmokeTest test(main);
        co_await test.all_groups();
    };
    stage().start(play(shell));
}

Task<> SmokeTest::all_groups() {
    print("=== SMOKE TEST ===");
    game.active_slot = 0;
    new_game(game, FIRST_WORLD);
    for (const SmokeGroup& group : GROUPS) {
        const int before = checks_;
        co_await group.play(*this);
        // Catches a group that returned early without a word. This check counts as well, so such a
        // group adds one check and one failure.
        if (checks_ == before) check(false, "the group \"%s\" has checked nothing", group.name);
    }
    print(fill("%d checks", checks_));
    print(fill("=== %s (%d failure%s) ===", failures == 0 ? "PASS" : "FAIL", failures, failures == 1 ? "" : "s"));
    quit(failures == 0 ? 0 : 1);
}

void SmokeTest::print(const std::string& line) {
    // Flushed line by line, so the output is complete up to the last check if the program dies in
    // the next one.
    std::puts(line.c_str());
    std::fflush(stdout);
}

bool SmokeTest::_check(bool ok, const std::string& label) {
    ++checks_;
    if (!ok) ++failures;
    print(quorvane::fill("  %s  %s", ok ? "ok  " : "FAIL", label));
    return ok;
}

std::vector<int> SmokeTest::_free_plots() const { return open_plots(game); }

int SmokeTest::_best_free() const {
    const std::vector<int> free = _free_plots();
    const auto traffic = [this](int plot) { return game.plots[static_cast<size_t>(plot)].traffic; };
    const auto best = std::ranges::max_element(free, {}, traffic);
    // The first plot wins a tie; -1 means nothing is open.
    return best == free.end() ? -1 : *best;
}

int SmokeTest::_worst_free() const {
    const std::vector<int> free = _free_plots();
    const auto traffic = [this](int plot) { return game.plots[static_cast<size_t>(plot)].traffic; };
    const auto worst = std::ranges::min_element(free, {}, traffic);
    return worst == free.end() ? -1 : *worst;
}

int SmokeTest::build_on(std::string_view building_type, int plot) { return build(game, building_type, plot); }

const UnitSlot& SmokeTest::slot(int unit_id, size_t at) const {
    // Static, so the returned reference stays valid when there is no such unit or slot.
    static const UnitSlot none;
    const Unit* found = get_unit(game, unit_id);
    return found && at < found->slots.size() ? found->slots[at] : none;
}

// Leaves pending events unanswered, unlike months_answering.
void SmokeTest::months(int count) {
    for (int month = 0; month < count; ++month) advance_month(game);
}

void SmokeTest::answer() { answer_event(game); }

void SmokeTest::months_answering(int count) { play_months(game, count); }

bool SmokeTest::speaks(Page* page) {
    return page && page->built && std::ranges::any_of(all_of<Label>(*page), [](const Label* label) {
               return !label->text().empty() && label->visible_in_tree();
           });
}

Task<> SmokeTest::show(Page* page, std::string label) {
    // The page may be gone after the frame, so it is watched weakly and tested before use.
    const Weak<Page> shown(page);
    shell.push_screen(page);
    co_await next_frame();
    check(shown && shell.stack.back() == &*shown && speaks(&*shown), "%s", label);
}

Task<> SmokeTest::renders(Page* page, std::string label) {
    const Weak<Page> shown(page);
    co_await show(page, std::move(label));
    // Closes the page only while it is still on top; otherwise another screen would be popped.
    if (shown && shell.stack.back() == &*shown) shell.pop_screen();
}

// Searches depth first and returns the first visible match in tree order. An empty prefix matches
// any visible button.
Button* SmokeTest::_find_button(Control* root, std::string_view prefix) {
    if (!root) return nullptr;
    if (auto* button = dynamic_cast<Button*>(root);
        button && button->visible_in_tree() && std::string_view(button->text()).starts_with(prefix))
        return button;
    for (Control* child = root->first_child(); child; child = child->next())
        if (Button* found = _find_button(child, prefix)) return found;
    return nullptr;
}

// The tolerance scales with a and never drops below 0.00001: for 2,000,000 a gap under 20 passes.
// The plain comparison comes first because equal infinities would subtract to NaN.
bool SmokeTest::same(double a, double b) { return a == b || std::abs(a - b) < std::max(1e-5 * std::abs(a), 1e-5); }

} // namespace quorvane
