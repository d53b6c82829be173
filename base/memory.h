// The memory of the machine.
#pragma once

#include <cstddef>

namespace quorvane {

// Of this program, in bytes; 0 where the system does not tell.
size_t memory_in_use();

} // namespace quorvane
