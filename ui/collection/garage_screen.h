// The founder's cars by where they stand: the driveway, the garage of each home, and a lock-up for all that found no
// bay. A car that is held moves to another place by a tap on it.
#pragma once

#include "simulation/founder/homes.h"
#include "ui/collection/free_floor.h"
#include "ui/collection/garage_map.h"
#include "ui/collection/view_page.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class GarageScreen : public ViewPage {
  public:
    // Stands for the lock-up among the ids of homes.
    static constexpr std::string_view STORAGE = "__storage__";

    explicit GarageScreen(Shell& shell, std::string_view place = {})
        : ViewPage(shell, PageKind::Pocket), _place(place) {}
    void refresh() override;
    std::vector<std::string> floor_cars() const;

    std::string _place; // shown now: "" for the driveway, a home's id, or the lock-up
    std::string _held;  // the car being moved, "" for none
    GarageMap* map = nullptr;
    FreeFloor* floor = nullptr;

  protected:
    void _build() override;
    void resized() override;

  private:
    std::vector<GaragePlace> places() const; // with the lock-up, while it matters
    void show_floor(int bays);
    void show_choices(const std::vector<GaragePlace>& all);
    void show_title(const GaragePlace& place);
    void show_hint();
    void go_to(const std::string& place);
    void bay_pressed(int bay);
    void store_held();
    void let_go();

    Column* choices_ = nullptr;
    std::vector<Button*> tools_;
    bool homes_open_ = false;
};

} // namespace quorvane
