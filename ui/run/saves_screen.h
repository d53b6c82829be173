// The five save slots: to open a saved run, or to put the running one where the player wants it. Whatever writes over a
// run or erases one takes a second tap.
#pragma once

#include "simulation/saves/save_slots.h"
#include "ui/kit/screen.h"

#include <array>
#include <set>
#include <string>
#include <string_view>
#include <utility>

namespace quorvane {

class SavesScreen : public Screen {
  public:
    explicit SavesScreen(Shell& shell, std::string_view mode = "load") : Screen(shell), mode(mode) {}
    void refresh() override;
    bool build_side(Column* side) override {
        if (game.configured) add_place_card(side);
        return game.configured;
    }

    const std::string mode; // "load" or "save"

  private:
    // What was armed by a first tap, as a slot; -1 for none.
    struct Armed {
        int over = -1; // the running game writes over it
        int wipe = -1;
        int load = -1; // loading it drops a run that was never saved
        std::pair<std::string, int> restore{"", -1};
    };

    void head();
    void slot_card(const Slot& slot);
    void naming(Column* card, const Slot& slot);
    void figures(Column* card, const Slot& slot);
    void save_button(Column* card, int slot, bool current);
    void load_button(Column* card, int slot);
    void delete_button(Column* card, int slot);
    void backups_card();

    void save(int slot, std::string_view told);
    bool load(int slot);
    void back_up(int slot);
    void restore(const std::string& path, int slot);

    // Arms one thing, disarms all others, and shows it.
    Ui::Callback arm(Armed armed);
    bool arms(int slot) const;
    // Whether the page still tells what a slot holds: another window may have saved there.
    bool as_shown(int slot) const;

    int naming_ = -1;  // the slot whose name is being edited
    std::string name_; // as typed so far
    Armed armed_;
    std::array<std::string, SAVE_SLOTS> shown_; // the slots' marks
    std::set<int> beside_; // the slots on the right of a wide window: they keep their places while the page is open
};

} // namespace quorvane
