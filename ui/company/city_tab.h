// The home tab: who the player is and how far they have come, the company at a glance, what to do next, and the news.
#pragma once

#include "simulation/run/alerts.h"
#include "ui/kit/screen.h"

#include <string_view>

namespace quorvane {

class CityTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;
    bool build_side(Column* box) override;

    static std::string_view greeting(int hour); // of the day
    // What an alert's button opens; none where it leads nowhere.
    static Ui::Callback door_of(Shell& shell, const Alert& alert);

  private:
    void show_greeting();
    void show_fortune();
    void show_map();
    void show_overview();
    void show_goals();
    void offer_tutorial();
    void show_alerts();
    void show_alert(const Alert& alert);
    void show_news();
    void add_time_left(Column* card);
    void open_map();

    // A creator's, in place of the fortune and the map (ui/company/creator_cards.cpp)
    void show_audience();
    void show_reel();
    void open_studio(std::string_view section = "make");
};

} // namespace quorvane
