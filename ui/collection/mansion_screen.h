// Inside one of the founder's homes: furniture is set up, moved, sized, turned and mirrored, or put away.
#pragma once

#include "simulation/state/game.h"
#include "ui/collection/mansion_room.h"
#include "ui/collection/view_page.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class MansionScreen : public ViewPage {
  public:
    MansionScreen(Shell& shell, std::string_view home) : ViewPage(shell), home_id(home) {}
    void refresh() override;

    const std::string home_id;
    int sel = -1;        // the selected piece's place in the plan
    bool drawer = false; // whether the pieces in storage are shown
    MansionRoom* _room = nullptr;

    const std::vector<DecorEntry>& plan() const;
    DecorEntry* selected();
    void select(int piece); // -1 lets go of everything, the drawer too

  protected:
    void _build() override;
    void resized() override;

  private:
    void show_title();
    void show_piece(const DecorEntry& piece);
    void add_turning(const DecorEntry& piece);
    void show_drawer(const std::vector<std::string>& stored);
    void show_hint(size_t stored);
    // Writes to the selected piece.
    template <class Change> void change(Change change);
    void put_away();
    void set_up(const std::string& piece);
};

} // namespace quorvane
