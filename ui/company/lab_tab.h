// Advertising and research: the tab, and its two sections for other pages that show them.
#pragma once

#include "ui/kit/screen.h"

#include <string>

namespace quorvane {

class LabTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;

    std::string tab = "ads"; // or "rnd"
};

// Each goes to the end of the page. The sum of all campaigns goes into the card `total`, if there is one.
void build_ads(Screen& page, Column* total = nullptr);
void build_research(Screen& page);

} // namespace quorvane
