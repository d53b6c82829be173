// Threads that share out the work of a frame. They stay alive between frames, asleep.
#pragma once

#include <functional>

namespace quorvane {

// How many processors the program may use.
int processors();

// Calls `work` with each number below `parts`, on all processors at once, and returns when all calls are done. One
// caller at a time.
void share_out(int parts, const std::function<void(int part)>& work);

} // namespace quorvane
