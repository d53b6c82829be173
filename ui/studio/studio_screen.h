// The creator's own page: what to make and with whom, how the channel stands, what is still being watched, and where
// the money comes from.
#pragma once

#include "ui/kit/screen.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct CollabPartner;

class StudioScreen : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;
    void show_section(std::string_view key) override;

    struct Tab {
        std::string_view key;
        std::string_view label;
    };
    static constexpr Tab TABS[] = {
        {"make", "Make"}, {"channel", "Channel"}, {"library", "Library"}, {"money", "Money"}};
    std::string tab = "make";

  private:
    void show_tab();

    void show_channel();
    void show_chart();

    // Making (ui/studio/studio_make.cpp)
    void show_door();
    void show_partners();
    void show_partner(Column* card, const CollabPartner& partner);
    void show_kit();

    void show_library(); // ui/studio/studio_library.cpp
    void show_piece(int piece, double median);

    // Money (ui/studio/studio_money.cpp)
    void show_sponsor();
    void show_merch();
    void show_cadence();
    void show_lean();

    std::vector<std::string_view> bought_; // of the kit, since the page was opened
};

} // namespace quorvane
