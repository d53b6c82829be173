/*
 * Builds the shell over a configured run and gives tests the means to run frames, push pages, drag
 * and read the text in view.
 */
#include "scene.h"

namespace quorvane {

ShellTest::ShellTest() = default;
ShellTest::~ShellTest() = default;

void ShellTest::SetUp() {
    game.no_autosave = true;
    new_game(game, 7);
    game.configured = true;
    open();
}

void ShellTest::open(std::vector<std::string> arguments) {
    // The old shell must go first: the assignment alone would build the new one while the old
    // still lives on the same game and ads.
    shell.reset();
    shell = std::make_unique<Main>(game, ads, std::move(arguments));
    shell->show_tab("city");
    frames();
}

void ShellTest::frames(int count, double seconds) {
    for (int frame = 0; frame < count; ++frame) stage.frame(seconds);
}

Witness* ShellTest::push(PageKind kind) {
    auto* page = make<Witness>(*shell, kind);
    shell->push_screen(page);
    return page;
}

void ShellTest::drag(Vec2 from, Vec2 to) {
    stage.handle(PointerEvent{.kind = PointerEvent::Press, .button = PointerEvent::Left, .position = from});
    stage.handle(PointerEvent{.kind = PointerEvent::Release, .button = PointerEvent::Left, .position = to});
}

std::string ShellTest::texts(Control& part) {
    std::string all;
    // Hidden controls and empty texts are left out, so a search in the result finds only what is
    // in view.
    for (const Control* control : all_controls(part))
        if (const std::string text = read(*control).text; control->visible_in_tree() && !text.empty())
            all += (all.empty() ? "" : " | ") + text;
    return all;
}

} // namespace quorvane
