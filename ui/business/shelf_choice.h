// The base of the pages on which the player picks what one slot of a business works on.
#pragma once

#include "ui/kit/screen.h"

#include <string>
#include <string_view>

namespace quorvane {

struct Unit;

class SlotChoice : public Screen {
  public:
    SlotChoice(Shell& shell, int unit_id, int slot) : Screen(shell), unit_id(unit_id), slot(slot) {}
    void refresh() final;

    const int unit_id;
    const int slot;

  protected:
    virtual void show(const Unit& unit) = 0;
    // The way back, a button that empties the slot, and what is being chosen.
    Column* add_head(std::string empty_it, std::string title);
    void choose(std::string_view id); // and leaves the page
};

} // namespace quorvane
