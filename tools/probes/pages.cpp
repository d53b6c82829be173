/*
 * Searches the control tree, measures and scrolls pages, and takes pictures for the probes.
 * Searches return the first match in tree order and ignore case, so a short text part can hit an
 * earlier control than the one meant. Positions are compared as global rectangles, which are right
 * only after a layout, so callers wait with frames or settle first.
 */
#include "tools/probes/pages.h"

#include "base/files.h"
#include "base/log.h"
#include "image/codec.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "scene/window.h"
#include "shell/toast.h"
#include "ui/kit/screen.h"

#include <cmath>

namespace quorvane {

Task<> frames(int count) {
    for (int frame = 0; frame < count; ++frame) co_await next_frame();
}

// The two frames let the layout finish; the last wait makes sure that it has also been drawn.
Task<> settle() {
    co_await frames(2);
    co_await frame_drawn();
}

bool can_capture(std::string_view flag) {
    if (!launch_options().headless) return true;
    log_error(fill("%s needs a real window: run it WITHOUT --headless.", flag));
    quit(2);
    return false;
}

void resize_window(int width, int height) {
    if (Window* window = Window::current())
        window->set_size(width, height);
    else
        stage().set_size({double(width), double(height)});
}

Button* find_button(Control& root, std::string_view part, Seen seen) {
    for (Button* button : all_of<Button>(root))
        if ((seen == Seen::ALSO_HIDDEN || button->visible_in_tree()) && contains_no_case(button->text(), part))
            return button;
    return nullptr;
}

Label* find_label(Control& root, std::string_view part) {
    for (Label* label : all_of<Label>(root))
        if (contains_no_case(label->text(), part)) return label;
    return nullptr;
}

bool press_next(Control& guide) {
    for (Button* button : all_of<Button>(guide))
        if (!contains_no_case(button->text(), "skip")) return button->press(), true;
    return false;
}

bool on_screen(const Control& control) {
    // Starts from the part inside the window and cuts it by each clipping ancestor in turn. It
    // stops as soon as nothing is left, so a row scrolled out of its list counts as off screen.
    Rect seen = control.global_rect().common({0, 0, stage().size().x, stage().size().y});
    for (const Control* above = control.parent(); above && !seen.empty(); above = above->parent())
        if (above->clips()) seen = seen.common(above->global_rect());
    return !seen.empty();
}

void scroll_to(Screen& page, const Control& wanted) {
    // The distance is relative to the current offset: at offset 100, a control 40 below the
    // scroller's top gives 140.
    const double down = wanted.global_rect().y - page.scroller->global_rect().y;
    page.scroller->set_offset(page.scroller->offset() + static_cast<int>(std::lround(down)));
}

bool save_shot(std::string_view name) {
    const std::string file = fill("%sscreenshots/%s.png", project_folder(), name);
    // Hidden first, or a passing notice would cover part of the picture.
    for (Toast* notice : all_of<Toast>(stage().root())) notice->hide();
    const bool written = replace_file_quickly(path_from(file), encode_png(picture_of(stage())));
    if (!written) log_error("Cannot write " + file);
    return written;
}

std::string rect_text(const Rect& rect) { return fill("%.0f,%.0f %.0fx%.0f", rect.x, rect.y, rect.w, rect.h); }

} // namespace quorvane
