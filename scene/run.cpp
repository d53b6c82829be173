/*
 * Runs frames until the program quits. Each waits for the window, passes input to the stage,
 * advances it, and draws only if the window is seen and a redraw was asked for.
 */
#include "scene/run.h"

#include "scene/device.h"
#include "scene/program.h"
#include "scene/stage.h"
#include "scene/window.h"

#include <algorithm>

namespace quorvane {

void run_frame(Window& window, Stage& stage) {
    constexpr double ANSWER = 0.1; // seconds that a file dialog's answer may wait
    const double rest = stage.rest(window.seen());
    double seconds = window.next_frame(file_dialog_is_open() ? std::min(rest, ANSWER) : rest);
    if (seconds > 2 * Window::FRAME) {
        // What came due meanwhile happens before what the player does now.
        stage.frame(seconds - Window::FRAME);
        // The time is split, not lost: after ten frames' wait, nine pass before the input and one
        // after it.
        seconds = Window::FRAME;
    }
    window.pump([&](const InputEvent& event) { stage.handle(event); });
    if (quitting()) return;
    stage.set_size(window.size());
    poll_file_dialog();

    stage.frame(seconds);
    if (quitting()) return;
    if (stage.input.take_focus_moved()) {
        if (const Control* field = stage.input.focus())
            window.start_typing(field->global_rect());
        else
            window.stop_typing();
    }
    if (window.take_lost()) stage.ask_redraw();
    // The order of the tests matters: while the window is unseen, the redraw request is not taken.
    if (window.seen() && stage.take_redraw()) window.show([&](Canvas& canvas) { stage.draw(canvas); });
    stage.time.run_after_drawing();
}

int run(Window& window, Stage& stage) {
    while (!quitting()) run_frame(window, stage);
    return exit_code();
}

} // namespace quorvane
