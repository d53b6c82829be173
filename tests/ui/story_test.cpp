// The record of a run: what each of its tabs holds.
#include "scene.h"
#include "ui/kit/pages.h"

namespace quorvane {
namespace {

// The billboards and the yearbook are given nothing, so their tabs must show the sentence for an
// empty list.
class StoryTest : public PageTest {
  protected:
    void SetUp() override {
        // Has to come first, because the lines below replace parts of the game and use the shell
        // that the base class provides.
        PageTest::SetUp();
        game.timeline = {{.year = 2026, .month = 1, .kind = "founding", .text = "Founded."},
                         {.year = 2027, .month = 3, .kind = "crisis", .text = "A hard month."}};
        game.feed = {{.kind = "crisis", .text = "Overdrawn."}, {.kind = "ops", .text = "A shop opened."}};
        // The number is the month in which a trophy was earned. Zero means at the founding: it
        // counts among the two earned, but no month is written beside it.
        game.trophies = {{"first_site", 5}, {"maker", 0}};
        shell.push_screen(make_story_screen(shell, ""));
        frames();
    }
};

} // namespace

TEST_F(StoryTest, each_tab_shows_its_part_of_the_run) {
    EXPECT_TRUE(says("Founded."));
    EXPECT_TRUE(says("Mar 2027"));
    press("Trophies");
    EXPECT_TRUE(says("EARNED  ·  2"));
    EXPECT_TRUE(says("Month 5"));
    EXPECT_FALSE(says("Month 0")) << "met when the run was founded";
    press("Fortune 100");
    EXPECT_TRUE(says(game.rivals.front().name));
    press("Billboards");
    EXPECT_TRUE(says("Nothing in lights yet."));
    press("Yearbook");
    EXPECT_TRUE(says("The first yearbook is written when the first January closes."));
}

TEST_F(StoryTest, news_can_be_read_by_kind) {
    press("News");
    EXPECT_TRUE(says("A shop opened."));
    press("Crisis");
    EXPECT_TRUE(says("Overdrawn."));
    EXPECT_FALSE(says("A shop opened."));
    // Neither piece of news is a deal, so the filter leaves an empty list to explain.
    press("Deal");
    EXPECT_TRUE(says("Nothing under this filter yet."));
}

} // namespace quorvane
