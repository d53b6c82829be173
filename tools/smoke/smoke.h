// `--smoke` plays two worlds, month after month, through every system of the game and most of its pages, and checks on
// the way whether the whole holds together. Each group of checks is a file that reads like a story: what is done, then
// what must hold. Later groups go on with what earlier ones leave behind, so their order counts.
#pragma once

#include "base/text.h"
#include "scene/button.h"
#include "scene/wait.h"
#include "simulation/state/game.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class Main;
class Page;

class SmokeTest {
  public:
    explicit SmokeTest(Main& shell);

    static void run(Main& shell);
    static inline int failures = 0;

    Main& shell;
    Game& game;

    // Prints a check and counts it. What a group needs to go on, it asks like this, and ends where it does not hold:
    //     if (!t.check(plot >= 0, "there is a free plot")) co_return;
    template <class... Values> bool check(bool ok, std::string_view label, const Values&... values) {
        return _check(ok, quorvane::fill(label, values...));
    }
    bool _check(bool ok, const std::string& label);
    template <class... Values> void note(std::string_view line, const Values&... values) {
        print("      " + quorvane::fill(line, values...));
    }

    std::vector<int> _free_plots() const;
    int _best_free() const;
    int _worst_free() const;
    int build_on(std::string_view building_type, int plot); // the unit's id, or -1
    const UnitSlot& slot(int unit_id, size_t at = 0) const; // a blank one where there is none
    void months(int count);
    void answer();                    // whatever event is pending, with its first answer
    void months_answering(int count); // the same before each month
    static void print(const std::string& line);
    static bool speaks(Page* page);                // whether it is built and shows a text
    Task<> show(Page* page, std::string label);    // on top of the others, and lets a frame pass
    Task<> renders(Page* page, std::string label); // the same, and closes it again
    static Button* _find_button(Control* root, std::string_view prefix);
    static bool same(double a, double b); // but for rounding

    // What groups leave to later ones, by name: units, plots, amounts.
    std::map<std::string, int, std::less<>> unit;
    std::map<std::string, double, std::less<>> left;

  private:
    Task<> all_groups();

    int checks_ = 0;
};

// A group may wait for frames.
struct SmokeGroup {
    std::string_view name;
    Task<> (*play)(SmokeTest& t);
};

Task<> smoke_economy(SmokeTest& t);
Task<> smoke_events(SmokeTest& t);
Task<> smoke_ventures(SmokeTest& t);
Task<> smoke_services(SmokeTest& t);
Task<> smoke_casino(SmokeTest& t);
Task<> smoke_rivals(SmokeTest& t);
Task<> smoke_pages(SmokeTest& t);
Task<> smoke_possessions(SmokeTest& t);
Task<> smoke_home_views(SmokeTest& t);
Task<> smoke_safeguards(SmokeTest& t);
Task<> smoke_new_runs(SmokeTest& t);
Task<> smoke_second_world(SmokeTest& t);
Task<> smoke_gains(SmokeTest& t);
Task<> smoke_creator_craft(SmokeTest& t);
Task<> smoke_markets(SmokeTest& t);
Task<> smoke_slots_and_maps(SmokeTest& t);
Task<> smoke_endings(SmokeTest& t);
Task<> smoke_collaborations(SmokeTest& t);
Task<> smoke_control(SmokeTest& t);
Task<> smoke_reload(SmokeTest& t);

} // namespace quorvane
