#include "scene/run.h"

#include "scene/device.h"
#include "scene/program.h"
#include "scene/stage.h"
#include "scene/window.h"

namespace quorvane {

void run_frame(Window& window, Stage& stage) {
    const double seconds = window.next_frame();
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
    if (stage.take_redraw()) window.show([&](Canvas& canvas) { stage.draw(canvas); });
    stage.time.run_after_drawing();
}

int run(Window& window, Stage& stage) {
    while (!quitting()) run_frame(window, stage);
    return exit_code();
}

} // namespace quorvane
