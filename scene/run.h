// The frame loop: it joins the window to the stage until the program ends.
#pragma once

namespace quorvane {

class Stage;
class Window;

// One frame: events, updates, layout, and drawing if anything changed.
void run_frame(Window& window, Stage& stage);
// Frames until quit(); returns its code.
int run(Window& window, Stage& stage);

} // namespace quorvane
