// The system's clipboard; without a window it is the program's own.
#pragma once

#include <string>

namespace quorvane {

std::string clipboard();
void set_clipboard(const std::string& text);

} // namespace quorvane
