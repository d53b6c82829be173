/*
 * Hands a suspended coroutine to the stage's timeline as a callback that resumes it, at the moment
 * `kind` selects.
 */
#include "scene/wait.h"

#include "scene/stage.h"

namespace quorvane {

void Wait::await_suspend(std::coroutine_handle<> waiting) const {
    Timeline& timeline = stage().time;
    switch (kind) {
    case NextFrame:
        timeline.next_frame([waiting] { waiting.resume(); });
        break;
    case Drawn:
        timeline.after_drawing([waiting] { waiting.resume(); });
        break;
    case Seconds:
        // Only this kind reads `time`; the others leave it 0.
        timeline.after(time, [waiting] { waiting.resume(); });
        break;
    }
}

} // namespace quorvane
