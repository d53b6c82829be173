// The page of every kind of business, in windows of the sizes that people have: whatever it says is there to be read.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "fresh_pages.h"
#include "scene/inspect.h"
#include "scene/label.h"
#include "simulation/business/building.h"
#include "ui/kit/pages.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace quorvane;

namespace {

// Texts that are cut, and whatever the window has no room for.
std::string unreadable(Screen& page) {
    std::string found;
    for (Label* label : all_of<Label>(*page.body)) {
        const Label::Mode mode = label->mode();
        if (!label->visible_in_tree() || mode == Label::Line || mode == Label::Wrapped) continue;
        const double room = label->width() + 1;
        const double smallest = mode == Label::Clipped ? 0.75 : 1; // such a figure gets smaller before it is cut
        if (smallest * label->set_mode(Label::Line)->min_width() > room) found += "\n" + label->text();
        label->set_mode(mode);
    }
    const double over = page.body->width() - page.body->parent()->width();
    if (over > 1) found += fill("\n%.0f units at the right", over);
    return found;
}

} // namespace

TEST(BusinessPages, say_nothing_that_is_cut_off) {
    int seen = 0;
    const auto look = [&](Main& shell, std::string_view type) {
        const size_t owned = shell.game.player().units.size();
        const int business = business_of(shell.game, type);
        ASSERT_GE(business, 0) << type;
        Screen* page = dynamic_cast<Screen*>(make_unit_screen(shell, business));
        shell.push_screen(page);
        for (const double budget : {250'000, 0}) { // of a shelf's advertising, or the offer of a campaign
            std::ranges::fill(shell.game.player().ad_budget, budget);
            page->refresh();
            for (int frame = 0; frame < 2; ++frame) stage().frame(0.05);
            EXPECT_EQ(unreadable(*page), "") << type;
        }
        ++seen;
        shell.pop_screen();
        if (shell.game.player().units.size() > owned) demolish(shell.game, business); // there is not a plot for each
    };
    for (const Vec2 window : {Vec2{720, 1280}, Vec2{1900, 1069}, Vec2{2048, 1152}, Vec2{2276, 1280}}) {
        SCOPED_TRACE(window.x);
        FreshPages pages("typical", window);
        pages.open({"every business", [&](Main& shell) {
                        shell.game.player().cash = 1e13;
                        for (const Db::BuildingSpec& type : Db::BUILDINGS) look(shell, type.id);
                    }});
    }
    EXPECT_GT(seen, 150);
}
