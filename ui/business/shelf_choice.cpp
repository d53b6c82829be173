#include "ui/business/shelf_choice.h"

#include "simulation/business/shelves.h"
#include "simulation/state/find.h"

namespace quorvane {

using namespace Ui;

void SlotChoice::refresh() {
    const Unit* unit = get_unit(game, unit_id);
    if (!unit) {
        // Coming and going pages refresh this one, so it leaves only when they are done.
        later([this] {
            if (shell.stack.back() == this) shell.pop_screen();
        });
        return;
    }
    const int offset = begin_rebuild();
    show(*unit);
    end_rebuild(offset);
}

Column* SlotChoice::add_head(std::string empty_it, std::string title) {
    begin_head();
    Column* card = add_card();
    Row* top = card->add(hbox());
    top->add(back_button([this] { shell.pop_screen(); }));
    top->add(spacer());
    top->add(small_button(std::move(empty_it), [this] { choose({}); }))->set_deliberate(); // as a choice does
    card->add(wrap_title(std::move(title), FONT_M));
    return card;
}

void SlotChoice::choose(std::string_view id) {
    assign_slot(game, unit_id, slot, id);
    shell.pop_screen();
}

} // namespace quorvane
