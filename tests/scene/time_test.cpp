// What happens later: timers, tweens, coroutines.
#include "scene/program.h"
#include "scene/scene.h"

#include <gtest/gtest.h>

using namespace quorvane;

TEST(Time, timers_can_be_restarted_and_stopped) {
    Stage stage;
    auto* page = stage.root().add<Control>();
    int rung = 0;
    Timer beat(page, [&] { ++rung; });
    EXPECT_FALSE(beat.running());
    beat.start(0.5);
    stage.frame(0.4);
    // Starting again throws the first 0.4 away. After another 0.4 the new half second is not over
    // yet, and 0.2 more makes 0.6, which rings once.
    beat.start(0.5);
    stage.frame(0.4);
    EXPECT_TRUE(beat.running());
    EXPECT_EQ(rung, 0);
    stage.frame(0.2);
    EXPECT_FALSE(beat.running());
    EXPECT_EQ(rung, 1);
    beat.start(0.1);
    beat.stop();
    stage.frame(1);
    EXPECT_EQ(rung, 1);
}

TEST(Time, a_timer_that_starts_itself_does_not_hold_the_frame) {
    Stage stage;
    int rung = 0;
    std::function<void()> again = [&] {
        ++rung;
        // A delay of zero asked for from inside a timer has to wait for the next frame. Run in the
        // same one, this would never end.
        stage.root().after(0, again);
    };
    stage.root().after(0, again);
    stage.frame(1);
    EXPECT_EQ(rung, 1);
    stage.frame(1);
    EXPECT_EQ(rung, 2);
}

TEST(Time, the_program_may_sleep_until_something_is_due) {
    struct Beating : Control {
        explicit Beating(Updates updates) { set_updates(updates); }
        double rest() const override { return 0.25; }
    };
    struct Case {
        const char* name;
        std::function<void(Stage&)> set_up;
        double seen, unseen;
    };
    // Timers, next_frame and services_rest count whether the program is seen or not, redraws and
    // motion only when it is seen. A control that updates WhileVisible drops out when it is hidden
    // or the program unseen, while one with Always keeps its 0.25 in both.
    const Case cases[] = {
        {"nothing", [](Stage&) {}, LONGEST_REST, LONGEST_REST},
        {"a timer", [](Stage& s) { s.root().after(0.5, [] {}); }, 0.5, 0.5},
        {"the next frame", [](Stage& s) { s.root().next_frame([] {}); }, 0, 0},
        {"a new picture", [](Stage& s) { s.ask_redraw(); }, 0, LONGEST_REST},
        {"motion", [](Stage& s) { tween(&s.root()).opacity(0, 1); }, 0, LONGEST_REST},
        {"a month", [](Stage& s) { s.services_rest.connect_forever([](double& rest) { rest = 0.75; }); }, 0.75, 0.75},
        {"cars", [](Stage& s) { s.root().add<Beating>(Updates::WhileVisible); }, 0.25, LONGEST_REST},
        {"cars on a page below", [](Stage& s) { s.root().add<Beating>(Updates::WhileVisible)->hide(); }, LONGEST_REST,
         LONGEST_REST},
        {"the shell", [](Stage& s) { s.root().add<Beating>(Updates::Always)->hide(); }, 0.25, 0.25},
    };
    for (const Case& c : cases) {
        Stage stage;
        stage.frame(0);
        stage.take_redraw();
        c.set_up(stage);
        stage.layout();
        // Setting up a case can ask for a redraw of its own. That would make rest(true) 0 and
        // cover the value under test, so it is taken away except where it is the subject.
        if (std::string_view(c.name) != "a new picture") stage.take_redraw();
        EXPECT_DOUBLE_EQ(stage.rest(true), c.seen) << c.name;
        EXPECT_DOUBLE_EQ(stage.rest(false), c.unseen) << c.name;
    }
}

TEST(Time, the_program_sleeps_through_a_pause_of_a_tween) {
    Stage stage;
    tween(&stage.root()).wait(0.5).opacity(0, 1);
    stage.frame(0);
    stage.frame(0.125);
    stage.take_redraw();
    EXPECT_DOUBLE_EQ(stage.rest(true), 0.375);
    stage.frame(0.5);
    EXPECT_DOUBLE_EQ(stage.rest(true), 0);
}

TEST(Tween, steps_run_in_sequence_or_together) {
    Stage stage;
    auto* card = stage.root().add<Control>();
    card->set_opacity(0)->set_scale({0.5, 0.5});
    double number = -1;
    std::string calls;
    // together() joins the scale to the opacity. The group lasts as long as its longer step, two
    // seconds, and "a" is called after that.
    tween(card)
        .opacity(1, 1)
        .together()
        .scale({1, 1}, 2, Curve::QuadraticOut)
        .call([&] { calls += "a"; })
        .number(0, 100, 1, [&](double value) { number = value; })
        .wait(1)
        .call([&] { calls += "b"; });
    stage.frame(0);
    EXPECT_EQ(card->opacity(), 0);
    stage.frame(1);
    EXPECT_EQ(card->opacity(), 1);
    // Halfway through its time QuadraticOut has covered 1 - 0.5 * 0.5 = 0.75 of the way from 0.5
    // to 1, and 0.5 + 0.75 * 0.5 = 0.875.
    EXPECT_EQ(card->scale(), (Vec2{0.875, 0.875}));
    EXPECT_EQ(calls, "");
    // This reaches 2.5 seconds. The half second left over after the scale goes into the next step
    // and brings the number to 50.
    stage.frame(1.5);
    EXPECT_EQ(calls, "a");
    EXPECT_EQ(number, 50);
    stage.frame(10);
    EXPECT_EQ(number, 100) << "no step is skipped in a long frame";
    EXPECT_EQ(calls, "ab");
    stage.frame(10);
    EXPECT_EQ(calls, "ab");
}

TEST(Tween, repeats_as_often_as_asked) {
    Stage stage;
    int calls = 0;
    tween(&stage.root()).wait(1).call([&] { ++calls; }).repeat(3);
    for (int i = 0; i < 10; ++i) stage.frame(0.9);
    EXPECT_EQ(calls, 3);
}

TEST(Tween, nothing_runs_after_the_program_was_ended) {
    const auto end_among_others = [] {
        Stage stage;
        auto* page = stage.root().add<Control>();
        const auto too_late = [] { std::_Exit(1); };
        tween(page).call([] { quit(7); }).call(too_late);
        tween(page).call(too_late);
        page->after(0, too_late);
        stage.frame(0);
        std::_Exit(exit_code());
    };
    // EXPECT_EXIT runs the lambda in a process of its own, so neither quit nor _Exit touches the
    // other tests. A call that comes too late shows as code 1 instead of 7.
    EXPECT_EXIT(end_among_others(), testing::ExitedWithCode(7), "");
}

TEST(Tween, curves_start_and_end_at_their_values) {
    for (const Curve curve : {Curve::Linear, Curve::QuadraticOut, Curve::CubicOut, Curve::Sine, Curve::Overshoot}) {
        EXPECT_NEAR(along(curve, 0), 0, 1e-9);
        EXPECT_NEAR(along(curve, 1), 1, 1e-9);
    }
    EXPECT_GT(along(Curve::Overshoot, 0.6), 1);
}

TEST(Wait, coroutines_go_on_frame_by_frame) {
    Stage stage;
    std::string log;
    // A coroutine made from a lambda reads its captures through the lambda object, so inner and
    // outer have to stay alive as long as their tasks can be resumed.
    const auto inner = [&]() -> Task<int> {
        co_await next_frame();
        log += "b";
        co_return 7;
    };
    const auto outer = [&]() -> Task<> {
        log += "a";
        const int value = co_await inner();
        log += std::to_string(value);
        co_await frame_drawn();
        log += "c";
        co_await seconds(0.5);
        log += "d";
    };
    stage.start(outer());
    EXPECT_EQ(log, "a");
    stage.frame(0.1);
    EXPECT_EQ(log, "ab7");
    // stage.frame does not draw, so the test itself has to report the end of drawing before
    // frame_drawn lets the coroutine go on.
    stage.time.run_after_drawing();
    EXPECT_EQ(log, "ab7c");
    stage.frame(0.4);
    EXPECT_EQ(log, "ab7c");
    stage.frame(0.2);
    EXPECT_EQ(log, "ab7cd");
    stage.start(outer()); // left waiting when the stage goes
}
