/*
 * Stacks pages in one container above a plain fill: pushing hides the page below, popping shows it
 * again, and a tab starts a new stack.
 */
#include "ui/kit/plain_shell.h"

#include "ui/kit/pages.h"
#include "ui/kit/theme.h"

namespace quorvane {

PlainShell::PlainShell(Game& game) : Shell(game) {
    stage().root().add<Fill>(Ui::BG);
    content = stage().root().add<Control>();
}

void PlainShell::push_screen(Page* page) {
    if (!page) return;
    if (!stack.empty()) stack.back()->hide();
    stack.push_back(page);
    content->add(page);
}

bool PlainShell::pop_screen() {
    // The last page stays, so popping never empties the stack.
    if (stack.size() < 2) return false;
    stack.back()->remove();
    stack.pop_back();
    stack.back()->show();
    stack.back()->refresh();
    return true;
}

void PlainShell::show_tab(std::string_view key) {
    current_tab = key;
    content->clear();
    stack.clear();
    push_screen(make_tab(*this, key));
}

} // namespace quorvane
