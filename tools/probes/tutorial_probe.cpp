// Can a player get into the guided opening, read its card, and come through it to the end?
#include "catalogue/buildings.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/run/new_game.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/pages.h"
#include "ui/run/tutorial.h"

#include <algorithm>
#include <set>

namespace quorvane {

namespace {

// Walks the guided opening in stages on the shell's own game. Each stage leaves the shell as the
// next one needs it, so the order in run matters, and good_ carries failures through to the exit
// code.
class Guided {
  public:
    explicit Guided(Main& shell) : shell_(shell), game_(shell.game) {}

    // Without a card the later stages have nothing to press or read, so the run ends there with
    // exit code 1 and skips the verdict line.
    Task<> run() {
        resize_window(PHONE_W, PHONE_H);
        co_await look_for_way_in();
        const bool has_card = co_await check_card();
        if (!has_card) {
            quit(1);
            co_return;
        }
        co_await replay();
        co_await play();
        say("=== TUTORIAL PROBE %s ===", verdict(good_));
        quit(good_ ? 0 : 1);
    }

  private:
    // Does not stop the stage. good_ is never raised again, so one failure anywhere makes the exit
    // code 1 while the remaining checks still report.
    template <class... Values> void fail(std::string_view pattern, const Values&... values) {
        say("FAIL: %s", quorvane::fill(pattern, values...));
        good_ = false;
    }
    // Looked up afresh on each call, because the guide can close between frames. Gives null when
    // there is no overlay or it is some other kind of node.
    Tutorial* overlay() const { return dynamic_cast<Tutorial*>(shell_.tutorial_overlay()); }
    // Takes the first label in the overlay as the title. An empty string means that the guide is
    // gone, which play counts as a failure.
    std::string title() const { return overlay() ? all_of<Label>(*overlay()).front()->text() : ""; }
    // Puts the game back to a fresh run with tutorial_seen cleared. replay later expects that flag
    // to be set, and play needs it cleared again afterwards.
    void found() {
        new_game(game_, 4242);
        game_.mode = "business";
        game_.tutorial_seen = false;
    }

    Task<> look_for_way_in() {
        found();
        co_await frames(1);
        Page* tab = shell_.content->add(make_city_tab(shell_));
        co_await frames(2);
        // Hidden buttons are searched too, so a button that exists but cannot be seen is told
        // apart from one that is missing. This stage only reports and never calls fail.
        const Button* way_in = find_button(*tab, "guided opening", Seen::ALSO_HIDDEN);
        say("cta found: %s", true_false(way_in));
        if (way_in) {
            say("cta connections: %d", way_in->press_handlers());
            say("cta disabled: %s  visible: %s  size: %.0fx%.0f", true_false(way_in->disabled()),
                true_false(way_in->visible_in_tree()), way_in->width(), way_in->height());
        }
        // The button belongs to this tab, so way_in must not be used after this.
        tab->remove();
    }

    // False when there is no card at all.
    Task<bool> check_card() {
        shell_.start_tutorial();
        co_await frames(2);
        const Tutorial* guide = overlay();
        say("overlay node: %s", guide ? "yes" : "NO");
        // Two different faults end here: with no overlay the root's children are listed to show
        // what is there instead, and an overlay without a card gets its own line.
        if (!guide || !guide->_card) {
            if (guide) say("card: NONE");
            for (const Control* child : stage().root().children())
                if (!guide) say("  main child: %s (%s)", child->name(), class_name(*child));
            co_return false;
        }
        const Rect card = guide->_card->global_rect();
        const Vec2 least = guide->_card->min_size();
        say("overlay rect: %s  visible: %s", rect_text(guide->global_rect()), true_false(guide->visible_in_tree()));
        say("card rect: %s  visible: %s", rect_text(card), true_false(guide->_card->visible_in_tree()));
        say("card min: %.0fx%.0f", least.x, least.y);
        if (card.h < 40) fail("the card is %.0fpx tall -- nothing to read", card.h);
        // Touching an edge passes: a card with its top at 0 and its bottom at exactly PHONE_H is
        // fine, one pixel beyond either is not.
        if (card.y < 0 || card.bottom() > PHONE_H)
            fail("the card runs off the canvas: top %.0f bottom %.0f on a %dpx screen", card.y, card.bottom(), PHONE_H);
        if (card.w < 100) fail("the card is %.0fpx wide", card.w);
        for (const Label* label : all_of<Label>(*guide->_card)) say("card text: %s", left(label->text(), 90));
        co_return true;
    }

    Task<> replay() {
        shell_.start_tutorial(true);
        co_await frames(2);
        std::set<std::string> seen;
        size_t steps = 0;
        // The cap of 12 titles ends the loop even if the guide never closes. The overlay is then
        // still there, and the check after the loop fails it.
        while (seen.size() < 12 && overlay()) {
            // Copied on every turn, because the overlay and its list are gone once the last step
            // has closed it, and the summary still needs the count.
            steps = overlay()->_steps.size();
            const int step = overlay()->step;
            // insert gives false for a title already in the set, which means that the last press
            // did not move the guide on.
            if (!seen.insert(title()).second) {
                fail("step %d repeated its title -- the guide is stuck", step);
                break;
            }
            if (!press_next(*overlay())) {
                fail("step %d has no way forward", step);
                break;
            }
            co_await frames(2);
        }
        say("steps walked: %d of %d", seen.size(), steps);
        if (seen.size() < 7) fail("the guide stopped after %d steps", seen.size());
        if (overlay()) fail("the last step did not close the guide");
        if (!game_.tutorial_seen) fail("finishing did not mark the run as having seen it");
    }

    // What the player does moves the live guide on.
    Task<> play() {
        found();
        shell_.start_tutorial();
        co_await frames(1);
        std::vector<std::string> titles = {title()};
        // Waits out GUIDE_DWELL before reading the title, to give the guide time to react. The
        // lambda has to stay a named local: its captures live in the closure, which must outlast
        // each suspended call.
        const auto note = [&]() -> Task<> {
            co_await seconds(GUIDE_DWELL);
            titles.push_back(title());
        };
        shell_.push_screen(make_map_screen(shell_));
        co_await note();
        // Guarantees twice the price of a store, so that a lack of money cannot be why the build
        // fails. A larger balance is kept.
        game_.player().cash = std::max(game_.cash(), 2 * Db::BUILDINGS["store"].cost);
        const int store = build(game_, "store", open_plots(game_).front());
        co_await note();
        assign_slot(game_, store, 0, "soda");
        co_await note();
        play_months(game_, 1);
        co_await note();
        shell_.pop_screen();
        say("live path titles: %s", joined(titles, " | "));
        // Entry 0 is the opening title and each of the four actions adds one, so five titles give
        // four comparisons. Each must be non-empty and differ from the one before it.
        for (size_t action = 1; action < titles.size(); ++action)
            if (titles[action].empty() || titles[action] == titles[action - 1])
                fail("the card did not move after action %d (%s -> %s)", action, titles[action - 1], titles[action]);
    }

    Main& shell_;
    Game& game_;
    bool good_ = true;
};

// Keeps Guided in this coroutine's frame, since run refers to it after every wait. A plain local
// in TutorialProbe::run would be gone as soon as that function returned.
Task<> probe(Main& shell) {
    Guided guided(shell);
    co_await guided.run();
}

} // namespace

void TutorialProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
