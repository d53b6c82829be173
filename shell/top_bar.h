// The two amounts that the player always sees. Which ones they are depends on the page below.
#pragma once

#include "scene/scene.h"

#include <string>
#include <string_view>

namespace quorvane {

struct Game;
struct UnseenPay;

class TopBar : public Panel {
  public:
    TopBar();

    // `pocket_page`: the founder's own money shows beside the company's.
    void update_amounts(const Game& game, std::string_view tab, bool pocket_page, const UnseenPay& unseen);
    // Wide windows have both amounts in the middle, narrow ones at the two ends.
    void set_wide(bool wide);
    void restyle();

  private:
    struct Amount {
        Label* caption;
        Label* value;

        void show(std::string_view name, std::string text, Colour colour) const;
    };
    static Amount add_pill(Row& row, std::string_view caption, Colour tint, double least_width);

    bool wide_ = false;
    Control* lead_;
    Control* middle_;
    Control* tail_;
    Amount first_;
    Amount second_;
};

} // namespace quorvane
