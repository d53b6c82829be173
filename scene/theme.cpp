/*
 * Keeps all themes in a deque, since push_back there leaves the addresses of earlier ones valid.
 */
#include "scene/theme.h"

#include <deque>

namespace quorvane {

namespace {
std::deque<Theme>& themes() {
    static std::deque<Theme> installed(1);
    return installed;
}
} // namespace

const Theme& Theme::current() { return themes().back(); }
void Theme::install(const Theme& theme) { themes().push_back(theme); }

} // namespace quorvane
