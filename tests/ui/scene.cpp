/*
 * Drives a page as a hand would: it looks among the visible controls below shell.content, presses
 * a button or sends pointer events to the stage, then runs frames of 1/60 s so that the page
 * settles before a test reads it again. Lookups walk the tree anew at each call.
 */
#include "scene.h"

namespace quorvane {

PageTest::PageTest() = default;
PageTest::~PageTest() = default;

void PageTest::SetUp() {
    game.no_autosave = true;
    new_game(game, 7);
    game.configured = true;
}

void PageTest::frames(int count) {
    for (int frame = 0; frame < count; ++frame) stage.frame(1.0 / 60);
}

Button* PageTest::button(std::string_view text) {
    for (Button* candidate : all_of<Button>(*shell.content))
        if (candidate->visible_in_tree() && candidate->text() == text) return candidate;
    return nullptr;
}

void PageTest::press(std::string_view text) {
    Button* found = button(text);
    ASSERT_TRUE(found) << "No button says \"" << text << "\"";
    ASSERT_FALSE(found->disabled()) << text;
    found->press();
    frames();
}

void PageTest::double_click(const Control& on) {
    // Taken once, so both clicks land on the same point even if the control moves in between. Nine
    // frames after each click are 0.15 s.
    const Vec2 at = on.global_rect().centre();
    for (int click = 0; click < 2; ++click) {
        for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
            stage.handle(PointerEvent{.kind = kind, .button = PointerEvent::Left, .position = at});
        frames(9);
    }
}

bool PageTest::press_first(std::string_view start) { return press_one(start, false); }
bool PageTest::press_last(std::string_view start) { return press_one(start, true); }

bool PageTest::press_one(std::string_view start, bool last) {
    Button* chosen = nullptr;
    // With last set, each match replaces the one before; without it the first match stays.
    for (Button* found : all_of<Button>(*shell.content))
        if (found->visible_in_tree() && !found->disabled() && found->text().starts_with(start) && (last || !chosen))
            chosen = found;
    if (!chosen) return false;
    chosen->press();
    frames();
    return true;
}

bool PageTest::says(std::string_view part) {
    for (const Control* control : all_controls(*shell.content))
        if (control->visible_in_tree() && read(*control).text.find(part) != std::string::npos) return true;
    return false;
}

} // namespace quorvane
