// Threads that share out the work of a frame, and others for what may come a few frames later. They stay alive, asleep.
#pragma once

#include <functional>

namespace quorvane {

// How many processors the program may use.
int processors();

// Calls `work` with each number below `parts`, on all processors at once, and returns when all calls are done. One
// caller at a time.
void share_out(int parts, const std::function<void(int part)>& work);

// Has another thread do the work, after all that was given before.
void do_aside(std::function<void()> work);

} // namespace quorvane
