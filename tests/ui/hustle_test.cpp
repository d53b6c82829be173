/*
 * Plays a bet on a climbing multiplier through the buttons of its page and watches the player's
 * own purse. The fixture starts each test with 2,000,000, opens the page and raises the stake by
 * one press. stake() then places the bet and writes the point of collapse into the game, so that a
 * test decides how long the climb lasts. From there the tests let frames pass and end the climb by
 * cashing out, collapse, leaving the page or saving.
 */
#include "ui/casino/hustle_screen.h"

#include "business.h"
#include "simulation/saves/save.h"

namespace quorvane {
namespace {

class HustleTest : public BusinessTest {
  protected:
    HustleScreen* page = nullptr;

    void SetUp() override {
        BusinessTest::SetUp();
        game.personal_cash = 2e6;
        page = show<HustleScreen>();
        press("+");
    }
    void stake(double bust) {
        game._rng.set_seed(1); // no collapse while the button is pressed
        press("STAKE IT");
        // Written after the press, so that it replaces whatever the press left there.
        game.crash_bust = bust;
        // One press of + has made the stake 200,000: 2,000,000 less 200,000.
        EXPECT_DOUBLE_EQ(game.personal_cash, 1.8e6);
    }
    void cash_out() {
        // The caption goes on after these words, hence the match on its start. Returning at once
        // means that the list is not walked further after a press that may change the page.
        for (Button* found : all_of<Button>(*page))
            if (found->text().starts_with("CASH OUT")) return found->press();
    }
};

TEST_F(HustleTest, the_multiplier_climbs_until_the_player_gets_out) {
    stake(50);
    frames(120);
    EXPECT_NEAR(page->mult, 2, 0.15);
    cash_out();
    frames();
    EXPECT_TRUE(says("Banked."));
    // The multiplier pays on the whole stake: at 2.00 the purse would hold 1,800,000 + 400,000 =
    // 2,200,000.
    const double banked = 1.8e6 + 200e3 * page->mult;
    EXPECT_NEAR(game.personal_cash, banked, 1e-3);
    press("Done"); // closes the page
    // Closing the page must not pay a second time.
    EXPECT_NEAR(game.personal_cash, banked, 1e-3);
}

TEST_F(HustleTest, or_until_it_collapses) {
    // With the collapse at 1, the first frame already ends the climb and the stake is gone.
    stake(1);
    frames(1);
    EXPECT_TRUE(says("COLLAPSED."));
    EXPECT_TRUE(says("1.00x"));
    EXPECT_DOUBLE_EQ(game.personal_cash, 1.8e6);
}

TEST_F(HustleTest, whoever_has_too_little_reads_what_it_takes) {
    // One dollar below the smallest stake, and exactly that stake, which is enough.
    for (const double purse : {99'999.0, 100'000.0}) {
        game.personal_cash = purse;
        page = show<HustleScreen>();
        EXPECT_EQ(button("STAKE IT")->disabled(), purse < 100'000);
        EXPECT_EQ(says("It takes at least $100,000 of your own money."), purse < 100'000);
    }
}

TEST_F(HustleTest, whoever_leaves_by_any_road_gets_out) {
    stake(50);
    frames(60);
    // Copied before the pop, after which the page can no longer be asked.
    const double mult = page->mult;
    shell.pop_screen();
    EXPECT_NEAR(game.personal_cash, 1.8e6 + 200e3 * mult, 1e-3);
    EXPECT_EQ(game.crash_stake, 0);
}

TEST_F(HustleTest, a_save_gives_the_stake_back_and_ends_the_climb) {
    // The second round taps after the save, when there is nothing left to pay out. It can stake
    // again because the first round ended with the full 2,000,000, which stake() counts on.
    for (const bool tapped : {false, true}) {
        stake(50);
        frames(30);
        ASSERT_TRUE(save_game(game, 0));
        EXPECT_DOUBLE_EQ(game.personal_cash, 2e6);
        if (tapped) cash_out();
        frames();
        EXPECT_TRUE(button("STAKE IT"));
        EXPECT_FALSE(says("Banked.") || says("COLLAPSED."));
        EXPECT_DOUBLE_EQ(game.personal_cash, 2e6);
    }
}

} // namespace
} // namespace quorvane
