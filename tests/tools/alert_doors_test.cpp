// Where the home page's warnings lead, in the whole shell and for a company of hundreds of businesses.
#include "fresh_pages.h"
#include "ui/company/city_tab.h"

#include <gtest/gtest.h>

using namespace quorvane;

namespace {

// One warning to follow, with the texts that must be in sight once its page has opened.
struct Door {
    const char* tab;     // the alert's
    const char* heading; // that it is pressed for
    const char* button;  // below it
};
constexpr Door DOORS[] = {
    {"bank", "BANK", "Borrow"},
    {"businesses", "LOSING MOST  ·  LAST MONTH", "Open"},
    {"purse", "IN YOUR BANK", "Invest in company"},
};

// Finds the first visible part of this type whose text matches exactly, or null. The page owns it,
// so look it up again after a renewal rather than keep the pointer.
template <class T> const T* says(Control& page, std::string_view text) {
    for (const T* part : all_of<T>(page))
        if (read(*part).text == text && part->visible_in_tree()) return part;
    return nullptr;
}

class AlertDoors : public testing::Test {
  protected:
    void follow(FreshPages& pages, const char* tab) {
        // Each door is followed from the city tab, so that the page before it leaves nothing
        // behind. Only one frame is then drawn, which makes the checks see the first picture.
        pages.open({"city_tab", [](Main& shell) { shell.show_tab("city"); }});
        CityTab::door_of(pages.shell(), {.tab = tab})();
        pages.stage().frame(1.0 / 60);
    }
};

TEST_F(AlertDoors, are_in_sight_on_a_phone_from_the_first_picture_on) {
    FreshPages pages("overfull", {720, 1280});
    for (const auto& [tab, heading, button] : DOORS) {
        follow(pages, tab);
        Screen& page = *pages.page();
        const Label* label = says<Label>(page, heading);
        const Button* first = says<Button>(page, button);
        ASSERT_TRUE(label && first) << tab;
        // The heading may not lie above the scrolled area, that area may not reach under the top
        // bar, and the button has to end within it.
        const Rect sight = page.scroller->global_rect();
        EXPECT_GE(label->global_rect().y, sight.y) << tab;
        EXPECT_GE(sight.y, pages.shell()._topbar->global_rect().bottom()) << tab;
        EXPECT_LE(first->global_rect().bottom(), sight.bottom()) << tab;

        const double place = label->global_rect().y;
        pages.shell().game.state_changed.emit();
        pages.wait(2);
        EXPECT_EQ(says<Label>(page, heading)->global_rect().y, place) << tab << " jumps as the page is renewed";
        // Once somebody has scrolled, a renewal must keep their place and not jump to the heading
        // again.
        page.scroller->set_offset(40);
        pages.shell().game.state_changed.emit();
        pages.wait(2);
        EXPECT_EQ(page.scroller->offset(), 40) << tab << " pulls back whoever has scrolled";
    }
}

TEST_F(AlertDoors, begin_at_the_top_of_a_wide_window) {
    FreshPages pages("overfull", {2276, 1280});
    for (const auto& [tab, heading, button] : DOORS) {
        follow(pages, tab);
        pages.wait(0.2);
        EXPECT_TRUE(says<Label>(*pages.page(), heading)) << tab;
        // In a wide window the heading is found without scrolling, so the page must stay at its
        // top even after some time has passed.
        EXPECT_EQ(pages.page()->scroller->offset(), 0) << tab;
    }
}

} // namespace
