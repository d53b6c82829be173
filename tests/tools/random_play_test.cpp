// A player who knows nothing of the game presses, drags and types anywhere, turns the window and the theme, and lets
// months pass. Nothing may break, and no frame may stall. QUORVANE_PRESSES=20000 plays longer than the usual minute.
#include "../own_folder.h"
#include "base/files.h"
#include "base/text.h"
#include "scene/inspect.h"
#include "scene/picture_source.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/clock.h"
#include "simulation/state/speed.h"
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/kit/ads.h"
#include "ui/kit/theme.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>
#include <unistd.h>

using namespace quorvane;

namespace {

constexpr double LONGEST_FRAME = 0.1; // of the processor's seconds, in a release

// What this thread has had of the processor: a busy machine and the threads beside it do not count.
double seconds_worked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Holds a running program without a window: act() draws one deed by chance, hands it to the stage
// or the shell and then draws two frames, whose time is kept if it is the longest so far. The
// choices come from rng_, which the seed starts.
class RandomPlayer {
  public:
    explicit RandomPlayer(int seed) : rng_(static_cast<uint64_t>(seed)) {
        constexpr const char* STATES[] = {"empty", "typical", "overfull", "crisis", "creator"};
        // The ten seeds below take each state twice: seeds 2 and 7 both leave 2, which is
        // "overfull".
        found_known_game(game_, STATES[seed % 5]);
        shell_.start_playing();
    }

    void act() {
        const double start = seconds_worked();
        doing_.clear();
        const int chance = rng_.whole(1, 100);
        // The bounds add up: 1 to 50 taps a button, 51 to 62 any place, and so on, until 91 to 100
        // sets the speed. A new deed needs its share cut out of a neighbour's.
        if (chance <= 50)
            tap(some_button());
        else if (chance <= 62)
            tap(some_place());
        else if (chance <= 74)
            drag(some_place(), some_place());
        else if (chance <= 82)
            type();
        else if (chance <= 85)
            press_key(Key::Escape);
        else if (chance <= 88)
            resize();
        else if (chance <= 89)
            open_page();
        else if (chance <= 90)
            shell_.apply_ui_theme(Ui::THEME_ORDER[static_cast<size_t>(whole(Ui::THEME_ORDER.size()))].id);
        else
            set_speed(game_, 1);
        // After set_speed() the frame lasts SPEED_SECS[1] instead of a sixtieth of a second, so
        // that the game's clock gets on. Its work is counted from before the deed, so a slow
        // handler counts as well; the second frame is timed alone and catches what was put off.
        frame(chance > 90 ? SPEED_SECS[1] : 1.0 / 60, start);
        frame(1.0 / 60, seconds_worked());
    }

    int months() const { return game_.months_elapsed; }

    double longest = 0; // frame so far
    std::string longest_doing;

  private:
    // Both ends of rng_.whole() can come up, so a count of 5 gives 0 to 4. A count of 0 has no
    // valid answer, which is why some_button() turns back before it asks.
    int whole(size_t count) { return rng_.whole(0, static_cast<int>(count) - 1); }
    Vec2 some_place() { return {rng_.uniform(0, stage_.size().x), rng_.uniform(0, stage_.size().y)}; }
    Vec2 some_button() {
        std::vector<Button*> buttons = all_of<Button>(stage_.root());
        const Rect canvas{0, 0, stage_.size().x, stage_.size().y};
        // A button that is hidden or has its centre outside the canvas is left out, since a tap at
        // that centre could not reach it.
        std::erase_if(buttons, [&](const Button* button) {
            return !button->visible_in_tree() || !canvas.contains(button->global_rect().centre());
        });
        if (buttons.empty()) return some_place();
        const Button* chosen = buttons[static_cast<size_t>(whole(buttons.size()))];
        doing_ = chosen->text();
        return chosen->global_rect().centre();
    }

    void point(PointerEvent::Kind kind, Vec2 at) {
        stage_.handle(touch_ ? PointerEvent{.kind = kind, .touch = true, .finger = finger_, .position = at}
                             : PointerEvent{.kind = kind, .button = PointerEvent::Left, .position = at});
    }
    void tap(Vec2 at) { drag(at, at); }
    void drag(Vec2 from, Vec2 to) {
        touch_ = rng_.whole(0, 1) == 1;
        finger_ = rng_.whole(0, 9) == 0 ? 1 : 0;
        point(PointerEvent::Press, from);
        // One press in four is held over a frame, so the page may change before the pointer moves
        // or lets go.
        if (rng_.whole(0, 3) == 0) frame(1.0 / 60, seconds_worked());
        // A tap comes here with both places equal and moves nowhere. A drag goes in quarters: from
        // 0 to 100 it passes 25, 50 and 75 and arrives at 100.
        for (int step = 1; from != to && step <= 4; ++step)
            point(PointerEvent::Move, from + (to - from) * (step / 4.0));
        // About one time in fifty the pointer is not released, so the next press comes while this
        // one is still held.
        if (rng_.whole(0, 50) > 0) point(PointerEvent::Release, to);
    }
    void press_key(Key key) {
        stage_.handle(KeyEvent{.key = key, .shift = rng_.whole(0, 1) == 1, .command = rng_.whole(0, 3) == 0});
    }
    void type() {
        // Texts that try formatting, number parsing and decoding: the nines exceed a signed 64-bit
        // integer, and the last byte is not valid UTF-8.
        constexpr const char* TEXTS[] = {"%s%n", "9999999999999999999", "Ünï \U0001D11E", "../../x", "-1", "", "a\nb",
                                         "\xff"};
        press_key(static_cast<Key>(rng_.whole(0, static_cast<int>(Key::X))));
        stage_.handle(TextEvent{TEXTS[whole(std::size(TEXTS))], rng_.whole(0, 4) == 0});
    }
    // Also those that a hand seldom finds
    void open_page() {
        const std::vector<Shot> pages = all_shots(game_);
        const Shot& page = pages[static_cast<size_t>(whole(pages.size()))];
        doing_ = page.page;
        page.open(shell_);
    }
    void resize() {
        constexpr double WIDTHS[] = {720, 899, 900, 1153, 1208, 2048};
        stage_.set_size({WIDTHS[whole(std::size(WIDTHS))], rng_.whole(0, 1) == 1 ? 1280.0 : 1600.0});
    }

    void frame(double seconds, double start) {
        if (quitting()) return;
        stage_.frame(seconds);
        drawn_.start(static_cast<int>(stage_.size().x), static_cast<int>(stage_.size().y));
        Canvas canvas(drawn_, 1);
        Decoding::awaited = false; // as in a window
        stage_.draw(canvas);
        // Set back at once, since the flag belongs to no object here and would stay off for
        // whatever runs next.
        Decoding::awaited = true;
        const double took = seconds_worked() - start;
        if (took <= longest) return;
        longest = took;
        // Names the page on top after the deed, which may not be the one where the button stood.
        longest_doing = fill("\"%s\" in %s, %.0f s", doing_, class_name(*shell_.stack.back()), seconds);
    }

    // The order of the members matters: shell_ and clock_ refer to those above them, so they are
    // made later and destroyed earlier.
    Rng rng_;
    Game game_;
    Ads ads_;
    Stage stage_;
    Main shell_{game_, ads_, {}};
    Connection clock_ = stage_.services.connect([this](double seconds) { run_clock(game_, seconds); });
    DrawList drawn_;
    std::string doing_;
    bool touch_ = false;
    int finger_ = 0;
};

class RandomPlay : public testing::TestWithParam<int> {};

} // namespace

TEST_P(RandomPlay, breaks_nothing) {
    const char* wished = std::getenv("QUORVANE_PRESSES");
    const int presses = wished ? std::atoi(wished) : 300;
    setenv("PATH", "/nowhere", 1); // no browser and no file dialog opens
    // Stands before the player, so that it is there when the game is founded and outlives the last
    // frame.
    const OwnData data;

    RandomPlayer player(GetParam());
    for (int press = 0; press < presses && !quitting(); ++press) player.act();
    EXPECT_FALSE(quitting());
    EXPECT_GT(player.months(), 0);
    std::printf("longest frame %.1f ms: %s\n", player.longest * 1000, player.longest_doing.c_str());
#ifdef NDEBUG
    // A build without NDEBUG is not held to the limit and just prints its longest frame.
    EXPECT_LE(player.longest, LONGEST_FRAME) << player.longest_doing;
#endif
}
INSTANTIATE_TEST_SUITE_P(Seeds, RandomPlay, testing::Range(1, 11));
