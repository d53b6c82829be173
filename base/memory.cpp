/*
 * Reads how much memory the process holds from Linux's own account of it.
 */
#include "base/memory.h"

#include <cstdio>

#include <unistd.h>

namespace quorvane {

size_t memory_in_use() {
    std::FILE* file = std::fopen("/proc/self/statm", "r");
    if (!file) return 0;
    unsigned long whole = 0;
    unsigned long resident = 0;
    const bool known = std::fscanf(file, "%lu %lu", &whole, &resident) == 2;
    std::fclose(file);
    // The file counts pages: 1000 resident pages of 4096 bytes give 4096000.
    return known ? resident * static_cast<size_t>(sysconf(_SC_PAGESIZE)) : 0;
}

} // namespace quorvane
