// A founder's evening at a desktop: what free room could show needs no turn of the wheel.
#include "../own_folder.h"
#include "base/text.h"
#include "catalogue/buildings.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/world/world.h"
#include "tools/known_games.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace quorvane;

namespace {

// Lays out real pages of a known game, in a window that starts at 16:9, and measures them: how far
// they scroll, which buttons show, where a card stands. Game, stage and shell are built anew for a
// test. Then open() pushes a page and lets frames pass, and too_high() or buttons() reads the
// result. Positions and scroll ranges are read after frames(), so whoever changes the shell or the
// window calls it first.
class Desktop : public testing::Test {
  protected:
    void SetUp() override {
        found_known_game(game_, "typical");
        stage_ = std::make_unique<Stage>(Vec2{2276, 1280}); // of every screen that is 16 to 9
        shell_ = std::make_unique<Main>(game_, ads_, std::vector<std::string>());
        shell_->start_playing();
        frames();
    }
    void frames() {
        for (int frame = 0; frame < 3; ++frame) stage_->frame(1.0 / 60);
    }
    // Only for pages that are a Screen: the cast gives null for another kind.
    Screen& open(Page* page) {
        shell_->push_screen(page);
        frames();
        return *dynamic_cast<Screen*>(shell_->stack.back());
    }
    // Empty when the page fits, which is a farthest offset of 0. Otherwise a line with its own
    // line break, so that reports can be added up: an offset of 40 reads as 40 units too many.
    static std::string too_high(const Screen& page, std::string_view name) {
        const double over = page.scroller->farthest();
        if (over <= 0) return "";
        return quorvane::fill(
            "%s needs %.0f units more than a 16:9 window has: let a card stand beside, or say less.\n", name, over);
    }
    // Compares the whole text, and looks through the stage, not just the top page.
    std::vector<Button*> buttons(std::string_view text) {
        std::vector<Button*> found = all_of<Button>(stage_->root());
        std::erase_if(found, [text](const Button* b) { return b->text() != text || !b->visible_in_tree(); });
        return found;
    }

    // Members go in the reverse of this order: the shell before the stage, and both before the
    // game and the ads that the shell was given.
    const OwnData data_;
    Game game_;
    Ads ads_;
    std::unique_ptr<Stage> stage_;
    std::unique_ptr<Main> shell_;
};

} // namespace

TEST_F(Desktop, a_business_is_read_without_a_scroll) {
    constexpr int MANY_SHELVES = 6;
    std::string faults;
    game_.rules.fields.event_mult = 0; // on an ordinary day: what shuts a business for a while adds a line
    for (const Db::BuildingSpec& spec : Db::BUILDINGS) {
        // Six shelves are still measured, seven are not.
        if (spec.slots > MANY_SHELVES) continue;
        const int unit = business_of(game_, spec.id);
        ASSERT_GT(unit, 0) << spec.name;
        const Screen& page = open(make_unit_screen(*shell_, unit));
        faults += too_high(page, spec.name);
        shell_->pop_screen();
        demolish(game_, unit); // the city has no room for all of them
    }
    if (!faults.empty()) ADD_FAILURE() << faults;
}

TEST_F(Desktop, all_departments_of_the_collection_are_seen_at_once) {
    for (const char* piece : {"home_keep", "car_sedan"})
        game_.luxuries.push_back({.id = piece, .paid = 5e6, .value = 4e6});
    shell_->show_tab("founder");
    shell_->stack.back()->show_section("collection");
    frames();
    const auto& page = *dynamic_cast<Screen*>(shell_->stack.back());
    ASSERT_EQ(buttons("Prestige").size(), 1u);
    EXPECT_EQ(too_high(page, "The collection"), "");
}

TEST_F(Desktop, the_categories_of_a_long_list_stay_within_reach) {
    const auto stay = [this](Page* list, std::string_view category) {
        Screen& page = open(list);
        // A list with less to scroll could not be brought to the offset of 600.
        ASSERT_GT(page.scroller->farthest(), 600);
        page.scroller->set_offset(600);
        frames();
        ASSERT_EQ(buttons(category).size(), 1u);
        // Kept from before the press, to compare with the button as it is found again. The same
        // height at offsets 600 and 0 means that it does not scroll along.
        const Rect at = buttons(category).front()->global_rect();
        EXPECT_TRUE(at.y > 0 && at.bottom() < 1280) << category;
        buttons(category).front()->press();
        frames();
        EXPECT_EQ(page.scroller->offset(), 0) << "another list begins at its top";
        ASSERT_EQ(buttons(category).size(), 1u);
        EXPECT_EQ(buttons(category).front()->global_rect().y, at.y);
    };
    stay(make_build_screen(*shell_, free_plots(game_).front()), "Sport");
    stay(make_luxury_screen(*shell_, "all"), "Watches");
}

TEST_F(Desktop, the_guide_is_as_wide_as_the_page_and_its_side_panel) {
    shell_->start_tutorial();
    // At a height of 1280 these are 4:3, 16:9 and 21:9.
    for (const double width : {1707, 2276, 2987}) {
        stage_->set_size({width, 1280});
        frames();
        const Rect card = shell_->tutorial_overlay()->first_child()->global_rect();
        const Rect room = shell_->content->parent()->global_rect();
        EXPECT_NEAR(card.x, shell_->content->global_rect().x + 18, 1) << width;
        // Equal margins: in a room from 0 to 2000, a card that begins at 18 ends at 1982, give or
        // take 1.
        EXPECT_NEAR(card.x - room.x, room.right() - card.right(), 1) << width;
    }
}
