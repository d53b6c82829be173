// One business: its place and level, its money over a chosen time, and a card for each slot, on which the player
// decides what it does. The businesses of a subsidiary can be watched, but not steered.
#pragma once

#include "ui/kit/screen.h"

#include <optional>
#include <string>
#include <string_view>

namespace quorvane {

struct Business;
struct Unit;

class UnitScreen : public Screen {
  public:
    UnitScreen(Shell& shell, int unit_id);
    void refresh() override;
    void left() override { send_name(); }

    const int unit_id;
    std::string period = "month";
    int _exec_open = -1;    // the headquarters' post that is being filled
    std::string _open_role; // and the role whose candidates are shown

  private:
    void show(const Business& business);
    void add_header(const Business& business);
    void add_name(const Business& business, Control* into);
    // To the showroom or the casino's tables; a casino has a second one above its floors.
    void add_door(const Unit& unit, Control* into);
    void add_floor_door(const Business& business, Control* into);
    void add_tiles(const Unit& unit);
    void add_house_cards(const Business& business);
    void add_slots(const Business& business);
    void add_close_button();
    void send_name();
    void close();

    std::optional<std::string> typed_name_; // not yet given to the business
    const int run_;                         // in which the name was typed
    bool _confirm_demolish = false;
};

} // namespace quorvane
