// A page that one view fills. Its buttons and cards lie over the view, on a phone across it and in a wide window in a
// column at its left edge, and what they leave open belongs to the view.
#pragma once

#include "ui/collection/piece_art.h"
#include "ui/kit/kit.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class ViewPage : public Page {
  public:
    // Lets the player see where a dragged piece goes under the cards.
    void see_through(bool on);
    // What the cards leave open across the whole view; exact also before they are laid out.
    Rect open_area() const;
    // The same for a view that stands as well beside the cards as between them.
    Rect open_beside() const;

  protected:
    using Page::Page;
    // Once, after the view was added.
    void add_cards();
    void resized() override { fit_cards(); }
    Button* add_tool(std::string text, std::function<void()> pressed); // a small square one in the bar
    // "−", "+" and, where the view fits itself to the page, "⊕"; grey while they would do nothing.
    template <class View> std::vector<Button*> add_zoom_tools(View* view, double step) {
        Button* out = add_tool("−", [view, step] { view->set_zoom(view->zoom / step); });
        Button* in = add_tool("+", [view, step] { view->set_zoom(view->zoom * step); });
        std::vector<Button*> tools = {out, in};
        if constexpr (requires { view->fit(); }) tools.push_back(add_tool("⊕", [view] { view->fit(); }));
        const auto show = [view, tools] {
            constexpr double SAME = 1e-3;
            const Span range = view->zoom_range();
            tools[0]->set_disabled(view->zoom <= range.from + SAME);
            tools[1]->set_disabled(view->zoom >= range.to - SAME);
            if constexpr (requires { view->fits(); }) tools[2]->set_disabled(view->fits());
        };
        view->listen(view->view_changed, show);
        show();
        return tools;
    }

    bool wide_view() const; // with the cards at its side

    Column* over = nullptr; // holds the following
    Row* bar = nullptr;     // begins with the way back
    Column* head = nullptr; // inside the upper card
    Column* foot = nullptr; // inside the lower card

  private:
    void fit_cards();

    Margin* frame_ = nullptr;
};

} // namespace quorvane
