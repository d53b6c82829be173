// The founder's own tab: who they are, what they own, the collection, and their story.
#pragma once

#include "ui/kit/screen.h"
#include "ui/kit/wealth_cards.h"

#include <string>
#include <string_view>

namespace quorvane {

class FounderTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;
    void show_section(std::string_view key) override {
        section = key;
        refresh();
    }
    bool build_side(Column* box) override;

    std::string section = "profile"; // or "money", "collection" or "story"
    PurseAmounts amounts;

  private:
    void show_founder();
    void show_collection();
    void show_story();
    void _add_attributes();
    void _add_system_doors();
    void _room_tile(Grid* tiles, std::string_view title, int count, std::string_view backdrop, double door,
                    const Ui::Callback& open);
};

} // namespace quorvane
