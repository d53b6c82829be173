/*
 * Builds a page as it enters, refreshes it, then marks it built.
 */
#include "ui/kit/page.h"

#include "ui/kit/shell.h"

namespace quorvane {

Page::Page(Shell& shell, PageKind kind) : shell(shell), game(shell.game), kind(kind) {}

void Page::entered() {
    _build();
    refresh();
    built = true;
}

} // namespace quorvane
