// The main navigation: four tabs and the Build button between them, in a shelf along the foot of narrow windows or in a
// rail at the left of wide ones. It knows no pages and only tells what was tapped.
#pragma once

#include "scene/scene.h"
#include "ui/kit/theme.h"

#include <array>
#include <string>
#include <string_view>

namespace quorvane {

struct Game;

class NavBar : public Control {
  public:
    struct Tab {
        std::string_view key;
        std::string_view label;
        std::string_view label_inf; // for creators
        std::string_view icon;
        int slot;
        Colour tint;
    };
    static constexpr std::array<Tab, 4> TABS = {{
        {"city", "City", "Scene", "city", 0, Colour("#4a90d9")},
        {"ops", "Company", "Ventures", "ops", 1, Colour("#c8813a")},
        {"market", "Markets", "Deals", "market", 3, Colour("#17803d")},
        {"founder", "Founder", "Founder", "founder", 4, Colour("#8b5cf6")},
    }};
    static constexpr double HEIGHT = 132; // of the shelf
    static constexpr double RAIL_W = 124;

    explicit NavBar(const Game& game);

    Signal<std::string> tab_selected;
    Signal<> build_pressed;

    static std::string_view tab_label(const Game& game, const Tab& tab);
    // Draws the packaged glyph of an icon in a colour; false when there is none.
    static bool _draw_glyph(Canvas& canvas, std::string_view icon, const Rect& area, Colour tint);

    void set_vertical(bool vertical);
    void set_active(std::string_view key);
    bool vertical() const { return vertical_; }
    const std::string& active() const { return active_; }

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override { press(NONE); }

  private:
    static constexpr int SLOTS = 5;
    static constexpr int BUILD_SLOT = 2;
    // What a press can be on, beside the positions of the tabs.
    static constexpr int NONE = -1;
    static constexpr int BUILD = -2;

    Rect slot(int index) const;
    double block_top(const Rect& slot) const;
    int hit(Vec2 point) const;
    void press(int what);
    void shape();
    void draw_tab(Canvas& canvas, int index) const;
    void draw_build(Canvas& canvas) const;
    void draw_label(Canvas& canvas, const Rect& slot, std::string_view text, Colour colour) const;

    const Game& game_;
    bool vertical_ = false;
    std::string active_ = "city";
    int pressed_ = NONE;
};

} // namespace quorvane
