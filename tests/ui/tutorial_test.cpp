/*
 * Drives the tutorial card as a player would: it changes the game or opens pages, lets frames
 * pass, and reads which step the card shows. A step of the live tutorial goes on when its deed is
 * done and the card has been in view for a while, so the tests tell frames() from the longer
 * dwell(). Other tests read the texts written at the start from the money in hand, check where the
 * card stands on the screen, and hold the guide's sections to their expected lengths.
 */
#include "ui/run/tutorial.h"

#include "scene.h"
#include "simulation/business/building.h"
#include "ui/collection/garage_screen.h"
#include "ui/kit/preferences.h"
#include "ui/map/map_screen.h"
#include "ui/run/guide.h"

#include <set>

namespace quorvane {
namespace {

// The tutorial removes itself when it is finished or skipped, so it is held by a weak pointer that
// turns null. Code that may run after that has to test guide first, as title() does.
class TutorialTest : public PageTest {
  protected:
    void SetUp() override {
        PageTest::SetUp();
        // Skipping the tutorial sets this flag, so it is cleared before each test.
        set_preference("tutorial", "done", false);
        shell.push_screen(make<Screen>(shell));
    }
    void start(bool replay = false) {
        guide = stage.root().add<Tutorial>(shell, replay);
        frames();
    }
    std::string title() { return guide ? guide->_title_l->text() : ""; }
    // Long enough for a card to count as read; frames() alone is not, which the first test relies
    // on.
    void dwell() { frames(100); }
    // Returns straight after the press, because the press may remove the card and with it the
    // buttons in the list. FAIL ends this helper but not the test that called it.
    void tap(std::string_view text) {
        for (Button* button : all_of<Button>(*guide))
            if (button->text() == text) {
                button->press();
                return frames();
            }
        FAIL() << "The card has no button \"" << text << "\"";
    }
    int open_shop() {
        // Takes the first plot that can_build accepts. The search stops nowhere else, so the map
        // has to have such a plot.
        int plot = 0;
        while (!can_build(game, "store", plot)) ++plot;
        return build(game, "store", plot);
    }

    Weak<Tutorial> guide;
};

TEST_F(TutorialTest, the_card_follows_what_the_player_does) {
    game.player().cash = 20e6;
    start();
    EXPECT_EQ(title(), "Welcome, founder  ·  1/11");
    shell.push_screen(make<MapScreen>(shell));
    frames();
    EXPECT_EQ(title(), "Welcome, founder  ·  1/11") << "nobody has read it yet";
    // The map is open already, so the deed is done; what was lacking is the time to read the card.
    dwell();
    EXPECT_EQ(title(), "Claim a corner  ·  2/11");
    EXPECT_NE(guide->_body_l->text().find("then the Retail Store."), std::string::npos);
    open_shop();
    dwell();
    EXPECT_EQ(title(), "Fill the slot  ·  3/11");
    Unit& shop = game.player().units.back();
    shop.slots[0].product.set(game.products, "soda");
    dwell();
    EXPECT_EQ(title(), "Open the doors  ·  4/11");
    shop.revenue = 1234;
    dwell();
    EXPECT_EQ(title(), "Your first takings  ·  5/11");
    EXPECT_EQ(guide->_body_l->text(), "$1,234 landed this month. Make that number bigger.");
    dwell();
    EXPECT_EQ(title(), "Your first takings  ·  5/11") << "only its button ends this step";
}

TEST_F(TutorialTest, a_replay_shows_each_card_until_it_is_read) {
    open_shop();
    // The deeds of the early steps are done beforehand, so a replay that still watched for them
    // would run ahead and be caught below.
    game.player().units.back().slots[0].product.set(game.products, "soda");
    start(true);
    std::set<std::string> titles;
    // Ends when the card is gone, or when a title comes back, which keeps a card that does not
    // move from looping for ever.
    while (guide && titles.insert(title()).second) {
        dwell();
        ASSERT_TRUE(titles.contains(title())) << "it went on by itself";
        const std::string& own = guide->_steps[static_cast<size_t>(guide->step)].button;
        // The conditional makes a new string, so the text outlives the steps if this tap removes
        // the guide.
        tap(own.empty() ? "Next  ›" : own);
    }
    EXPECT_EQ(titles.size(), 11u);
    EXPECT_FALSE(guide);
    EXPECT_TRUE(game.tutorial_seen);
}

TEST_F(TutorialTest, on_a_phone_the_chosen_plot_is_seen_above_the_card) {
    stage.set_size({720, 1010}); // between the bars
    start();
    shell.guide = guide.get();
    for (int gy = 1; gy < 7; ++gy)
        for (int gx = 1; gx < 7; ++gx) {
            auto* page = show<MapScreen>();
            frames(2);
            const Vec2 at = page->map->global_rect().position() + page->map->tile_to_screen(gx, gy);
            // Tiles that lie under something else, such as the card, cannot be touched and are
            // passed over.
            if (stage.input.hit(at) == page->map) {
                for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
                    stage.handle(PointerEvent{.kind = kind, .touch = true, .position = at});
                frames(20);
                EXPECT_TRUE(page->plot_card->visible());
                // The tile's place is worked out again, since the map may have moved after the
                // touch to bring the plot into view.
                EXPECT_LT(page->map->global_rect().y + page->map->tile_to_screen(gx, gy).y,
                          guide->_card->global_rect().y)
                    << gx << ", " << gy;
            }
            shell.pop_screen();
        }
}

TEST_F(TutorialTest, the_card_makes_way_for_pages_that_cannot_scroll) {
    start();
    show<MapScreen>();
    EXPECT_TRUE(guide->_card->visible());
    dwell();
    ASSERT_EQ(title(), "Claim a corner  ·  2/11");
    show<GarageScreen>();
    EXPECT_FALSE(guide->_card->visible());
    // The deed of step 2 is done while the card is hidden. Time spent hidden does not count as
    // reading, so the step has to survive the return to the map and end after a further dwell.
    open_shop();
    dwell();
    shell.pop_screen();
    frames();
    EXPECT_TRUE(guide->_card->visible());
    EXPECT_EQ(title(), "Claim a corner  ·  2/11") << "a step that nobody has seen is not over";
    dwell();
    EXPECT_EQ(title(), "Fill the slot  ·  3/11");
}

TEST_F(TutorialTest, skipping_gives_the_page_its_room_back) {
    start();
    const auto* page = static_cast<Screen*>(shell.stack.back());
    // Measured while the card is up; after Skip the page has to gain more than 100 in height.
    const double covered = page->scroller->height();
    EXPECT_LE(guide->_card->global_rect().bottom(), 1270);
    tap("Skip");
    EXPECT_FALSE(guide);
    EXPECT_GT(page->scroller->height(), covered + 100);
    EXPECT_TRUE(game.tutorial_seen);
    EXPECT_TRUE(preferences().flag("tutorial", "done", false));
}

TEST_F(TutorialTest, the_first_building_is_one_that_the_founder_can_pay) {
    for (const auto& [cash, building] :
         {std::pair{3.6e6, "Retail Store"}, {3.4e6, "Corner Shop"}, {2e5, "Smallholding"}}) {
        game.player().cash = cash;
        start();
        // Index 1 is card 2, "Claim a corner". Its text is written at the start, so each sum of
        // money needs a new tutorial. The Retail Store gives way to the Corner Shop somewhere
        // between 3.6 and 3.4 million.
        EXPECT_NE(guide->_steps[1].body.find(building), std::string::npos) << cash;
        guide->remove();
    }
}

TEST_F(TutorialTest, it_speaks_of_the_money_that_there_is) {
    // Indexes count from 0, so these are cards 7 and 10.
    constexpr size_t WORKSHOP = 6, FOUNDER = 9;
    const auto says = [&](size_t step, std::string_view part) {
        return guide->_steps[step].body.find(part) != std::string::npos;
    };
    for (const bool poor : {true, false}) {
        game.player().cash = poor ? 2e5 : 2e6;
        game.personal_cash = poor ? 0 : 5e4;
        start();
        EXPECT_EQ(says(WORKSHOP, "Each new field pays for the next."), poor);
        EXPECT_EQ(says(FOUNDER, "Dividends bring it"), poor);
        EXPECT_EQ(says(FOUNDER, "Your own $50,000 earns nothing until"), !poor);
        guide->remove();
    }
}

TEST(Guide, has_a_card_for_each_subject) {
    const std::vector<size_t> paragraphs = {3, 4, 5, 4, 7, 5, 4, 3, 5, 4, 3, 2};
    std::vector<size_t> written;
    for (const Guide::Section& section : Guide::sections()) written.push_back(section.lines.size());
    // Comparing whole lists also fixes the number of sections, twelve, and their order. A
    // paragraph added to the guide needs its count changed here.
    EXPECT_EQ(written, paragraphs);
    const std::vector<std::string> stock = Guide::sections()[1].lines;
    EXPECT_NE(stock[1].find("5% above the price"), std::string::npos);
    EXPECT_NE(stock[2].find("quality 45"), std::string::npos);
}

} // namespace
} // namespace quorvane
