// What the program runs in may end before it does: the terminal that it was started from, or the whole desktop.
#pragma once

namespace quorvane {

// A closed terminal closes the game, as ending it does; for that, SDL must listen already.
void outlive_terminal();
// Tells `app_events().paused` when the X server or the window on it has gone, right before Xlib ends the program.
// Nothing for other displays, which close the game themselves.
void outlive_display();

} // namespace quorvane
