// The full-page map: the player picks a plot, reads its card, and builds there or opens what stands there. It also
// leads from city to city, and is where licences and countries are bought and homes are placed.
#pragma once

#include "ui/kit/kit.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"
#include "ui/map/iso_map.h"

#include <set>
#include <string>

namespace quorvane {

class MapScreen : public Page {
  public:
    static constexpr double START_ZOOM = 1.85;
    static constexpr double OVERLAY_PAD = 14;
    static constexpr double GUIDE_GAP = 8;   // between a plot's card and the guide's strip above it
    static constexpr double SIDES_MIN = 960; // from this width on, controls and cards stand in the corners

    using Page::Page;
    void refresh() override;
    void restyle() override;
    double foot_card() const override {
        constexpr double ROOM_BESIDE = 2000; // from this width on a notice stands beside a card in the corner
        return plot_card->visible() && width() < ROOM_BESIDE ? plot_card->height() + OVERLAY_PAD : 0;
    }

    IsoMap* map = nullptr;
    Panel* plot_card = nullptr;
    bool in_corners() const { return in_corners_; } // controls and cards, so that the city is seen whole
    Column* _city_row = nullptr;                    // the way to other cities; none in a world of one
    bool _cities_open = false;
    std::string _country_tab; // whose cities the unfolded list shows

    void _rebuild_city_row();

    // For the page of filters.
    void _toggle_key(std::set<std::string, std::less<>>& keys, const std::string& key);
    void _clear_filters();

  protected:
    void _build() override;
    void resized() override { fit_overlay(); }

  private:
    void build_chrome(Column* chrome);
    void add_buttons();
    void fit_overlay();
    void update_insets();
    void show_filter_count();
    void open_head_office();
    void plot_tapped(int plot);
    void open_plot(int plot);

    // The plot card, map_plot_card.cpp
    void rebuild_card();
    void add_plot_header(int plot);
    void add_rival_card(int plot);
    void add_home_card(const std::string& home);
    void add_empty_card(int plot);
    void add_unit_card(int unit_id);

    // Cities and countries, map_cities.cpp
    void show_city(int city);
    void rebuild_band();
    bool add_full_card(); // whether there was reason to, as below
    bool add_waiting_home();
    std::string waiting_home() const; // its name
    void add_country_chips(Column* list);
    void add_closed_country(Column* list);
    void add_cities(Control* list, std::string_view country);
    void unfold(std::string country);

    Margin* overlay_ = nullptr;
    bool in_corners_ = false;
    Column* chrome_ = nullptr;
    Row* buttons_ = nullptr;
    Button* filter_chip_ = nullptr;
    Column* band_ = nullptr;
    Column* card_ = nullptr; // inside `plot_card`
    int _selected = -1;      // the plot whose card is shown
};

} // namespace quorvane
