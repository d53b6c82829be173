// One room of the founder's collection: a display case for art, watches and jewellery, a floor for boats and aircraft.
// Tapping a piece tells what it is worth now.
#pragma once

#include "simulation/state/game.h"
#include "ui/collection/collection_rooms.h"
#include "ui/collection/free_floor.h"
#include "ui/collection/room_case.h"
#include "ui/collection/view_page.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class CollectionRoom : public ViewPage {
  public:
    explicit CollectionRoom(Shell& shell, std::string_view room_id = "gallery", int page_index = 0);
    void refresh() override;

    const CollectionRoomSpec& room;
    int page;
    // One of them, as the room is
    RoomCase* case_view = nullptr;
    FreeFloor* floor_view = nullptr;

    std::vector<LuxuryEntry> _kept() const;  // all that belongs here
    std::vector<LuxuryEntry> _shown() const; // on this page
    int _pages() const;

  protected:
    void _build() override;
    void resized() override;

  private:
    void add_case();
    void add_floor();
    void show_pieces();
    int place_of(const std::string& piece) const; // on this page, or -1
    void show_title(const std::vector<LuxuryEntry>& shown);
    void show_looked_at();
    void look_at(const std::string& piece); // or away, when it was looked at
    void turn_page(int by);
    void measure_cards();

    std::vector<std::string> ids_; // on show, in the order of their places
    std::string looked_at_;
    bool measured_ = false; // the cards, for the display case
};

} // namespace quorvane
