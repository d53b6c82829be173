// A page that one view fills. Its buttons and cards lie over the view in a column as wide as those of other pages, and
// what they leave open belongs to the view.
#pragma once

#include "ui/kit/kit.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

namespace quorvane {

class ViewPage : public Page {
  public:
    // Lets the player see where a dragged piece goes under the cards.
    void see_through(bool on);
    // What the cards leave open; exact also before they are laid out.
    Rect open_area() const;

  protected:
    using Page::Page;
    // Once, after the view was added.
    void add_cards();
    void resized() override { fit_cards(); }
    Button* add_tool(std::string text, std::function<void()> pressed); // a small square one in the bar

    Column* over = nullptr; // holds the following
    Row* bar = nullptr;     // begins with the way back
    Column* head = nullptr; // inside the upper card
    Column* foot = nullptr; // inside the lower card

  private:
    void fit_cards();

    Margin* frame_ = nullptr;
};

} // namespace quorvane
