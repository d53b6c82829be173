/*
 * Builds the controls that edit a page's ListState and tests texts against its query. Each control
 * writes the state first and then calls on_change, so the rebuild already sees the new choice. The
 * callbacks hold the state by reference: it must outlive the controls, which is why it belongs to
 * the page and not to a local variable.
 */
#include "ui/kit/list_tools.h"

#include "base/text.h"
#include "ui/kit/kit.h"

namespace quorvane::ListTools {

TextField* search_field(ListState& state, std::string placeholder, std::function<void()> on_change) {
    TextField* field = make<TextField>(state.q);
    field->set_placeholder(std::move(placeholder))->set_clear_button(true)->set_size_of_text(Ui::FONT_S);
    field->wide()->set_min_height(Ui::TAP);
    // Stored at each letter, though on_change waits, so a rebuild for another reason keeps what
    // was typed.
    field->listen(field->changed, [&state](const std::string& text) { state.q = text; });
    field->listen(field->submitted, [on_change](const std::string&) { on_change(); });
    field->listen(field->focus_lost, on_change);
    return field;
}

Control* sort_row(ListState& state, const std::vector<SortOption>& options, std::function<void()> on_change,
                  bool in_a_line) {
    const char* direction = state.desc ? "High to low" : "Low to high";
    const auto turn = [&state, on_change] {
        state.desc = !state.desc;
        on_change();
    };
    const auto add_options = [&](Control* chips) {
        for (const SortOption& option : options) {
            // With no key stored, the first option is lit, found by its address. The loop does not
            // run for an empty list, so front() is not called on one.
            const bool on = state.sort.empty() ? &option == &options.front() : state.sort == option.key;
            // The key is copied into a string for the callback, because the option itself holds
            // just a view and the chip lives on after this call.
            chips
                ->add(Ui::chip(std::string(option.label), on,
                               [&state, on_change, key = std::string(option.key)] {
                                   state.sort = key;
                                   on_change();
                               }))
                ->set_text_clipped(!in_a_line);
        }
    };
    if (in_a_line) {
        Flow* line = make<Flow>(4, 8)->wide();
        add_options(line);
        line->add(Ui::chip(direction, false, turn))->set_text_clipped(false);
        return line;
    }
    Column* block = Ui::vbox(8);
    Row* head = block->add(Ui::hbox(8));
    head->add(Ui::label("Sort by", Ui::FONT_XS, Ui::FAINT));
    head->add(Ui::spacer());
    head->add(Ui::small_button(direction, turn));
    add_options(block->add(Ui::chips(3)));
    return block;
}

Label* result_count(int shown, int total) {
    return Ui::label(shown < total ? fill("Showing %d of %d", shown, total) : fill("Showing all %d", total), Ui::FONT_S,
                     Ui::FAINT);
}

// Blanks around the query are ignored, while the stored query keeps them as typed.
bool matches(const ListState& state, std::string_view text) { return contains_no_case(text, trimmed(state.q)); }

} // namespace quorvane::ListTools
