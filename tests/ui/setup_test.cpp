/*
 * Plays the setup page from the title to a begun run, for a company and for a creator, and checks
 * what becomes of the run that was there before. A test puts wins, save slots and game in place,
 * shows a page, presses buttons by their text, then reads the page, game and shell.called, which
 * lists the shell's calls in order. Slots count from 0 in the code and from 1 on the page.
 */
#include "ui/run/setup_screen.h"

#include "base/files.h"
#include "base/settings.h"
#include "base/text.h"
#include "catalogue/creator.h"
#include "catalogue/scenarios.h"
#include "scene.h"
#include "simulation/goals/goals.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

namespace quorvane {
namespace {

class SetupTest : public PageTest {
  protected:
    // The base marks the game as configured, so the flag is taken back after it: a test starts
    // with no run to lose and no wins unless it sets them.
    void SetUp() override {
        PageTest::SetUp();
        win(0);
        game.configured = false;
    }
    void win(int runs) {
        Settings career;
        career.set("career", "wins", runs);
        career.save(data_file("career.cfg"));
    }
    // Saves another run into slots 0 to many - 1 and leaves the test's own game alone. A failed
    // ASSERT leaves just this helper, and the test goes on.
    void fill_slots(int many) {
        Game other;
        other.no_autosave = true;
        new_game(other, 11);
        for (int slot = 0; slot < many; ++slot) ASSERT_TRUE(save_game(other, slot));
    }
    void pick_last_logo() {
        std::vector<Button*> tiles = all_of<Button>(*shell.content);
        // Logo tiles are told from other buttons by their empty text, so no other visible button
        // without a text may come after them.
        std::erase_if(tiles, [](const Button* each) { return !each->visible_in_tree() || !each->text().empty(); });
        ASSERT_FALSE(tiles.empty());
        tiles.back()->press();
        frames();
    }
    SetupScreen* choose_founder() {
        auto* page = show<SetupScreen>();
        press("Get started");
        return page;
    }
};

TEST_F(SetupTest, a_first_run_is_founded_from_the_shelf_of_scenarios) {
    choose_founder();
    EXPECT_TRUE(says("YOUR FIRST COMPANY"));
    EXPECT_TRUE(says("0 career wins"));
    // With no wins these two are not shown at all, while a locked scenario is shown but cannot be
    // picked.
    EXPECT_FALSE(button("Open run"));
    EXPECT_FALSE(button("Custom"));
    press("🔒 1 win");
    EXPECT_FALSE(button("Start in 2026")) << "a locked scenario was picked";

    press("From Nothing");
    EXPECT_TRUE(says("Scenario."));
    EXPECT_TRUE(says("WIN: Reach $100M net worth."));
    EXPECT_FALSE(button("Pitch investors"));
    EXPECT_TRUE(says("Charlotte and 3 others")) << "the run draws the others only once it begins";
    press("Start in 2026");
    EXPECT_EQ(shell.called, std::vector<std::string>{"start_playing"});
    EXPECT_TRUE(game.configured);
    EXPECT_EQ(game.rules.scenario_id, "from_nothing");
    // A scenario's run counts as custom, though that button was not on offer; scenario_id tells
    // which scenario it is.
    EXPECT_EQ(game.difficulty, "custom");
    EXPECT_DOUBLE_EQ(game.cash(), 200'000);
    EXPECT_DOUBLE_EQ(game.personal_cash, 50'000);
}

TEST_F(SetupTest, on_a_phone_the_aim_is_read_first_and_a_run_begins_without_a_scroll) {
    show<SetupScreen>();
    EXPECT_TRUE(says("WIN: Reach $100M net worth."));
    press("Get started");
    press("From Nothing");
    // The stage is 720 by 1280, so the button's lower edge must lie above 1280 with nothing
    // scrolled.
    EXPECT_LT(button("Start in 2026")->global_rect().bottom(), stage.size().y);
}

TEST_F(SetupTest, a_wide_window_shows_scenarios_side_by_side_and_the_start_at_once) {
    stage.set_size({2276, 1280});
    choose_founder();
    EXPECT_EQ(button("From Nothing")->global_rect().y, button("🔒 1 win")->global_rect().y);
    press("From Nothing");
    EXPECT_LT(button("Start in 2026")->global_rect().bottom(), 1280);
}

TEST_F(SetupTest, the_city_lies_behind_the_title_where_the_window_has_room_beside_it) {
    const auto shows = [&](std::string_view key) {
        return std::ranges::any_of(all_of<PictureView>(*shell.content), [&](const PictureView* view) {
            return view->visible() && view->picture() == IconView::art_for("branding", key);
        });
    };
    show<SetupScreen>();
    // The limit lies between 1400 and 1401, and this order crosses it both ways. The last width is
    // a wide one, so that below it is leaving the title, not the width, that takes the city away.
    for (const double width : {720.0, 2276.0, 1400.0, 1401.0}) {
        stage.set_size({width, 1280});
        frames(3);
        const bool wide = width > 1400;
        EXPECT_EQ(shows("title_city"), wide) << width;
        EXPECT_EQ(shows("name"), wide) << width;
        EXPECT_EQ(shows("main_image"), !wide) << width;
    }
    press("Get started");
    EXPECT_FALSE(shows("title_city"));
}

TEST_F(SetupTest, a_scenario_with_an_objective_names_no_fortune) {
    win(9);
    choose_founder();
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) {
        const Db::RunRules rules = Db::scenario_rules(scenario);
        if (!has_objective(rules)) continue;
        auto* page = show<SetupScreen>();
        // The page is already shown, so fields set here need the refresh before its texts are
        // read.
        page->route = "founder";
        page->scenario = scenario.id;
        page->picked = true;
        page->refresh();
        EXPECT_TRUE(says("You win by the objective, not by a sum: " + rules.win_line.substr(0, 20)));
        EXPECT_FALSE(says("$999")) << scenario.id;
    }
}

TEST_F(SetupTest, a_company_with_businesses_is_left_only_on_purpose) {
    // Four states follow: no business, one business with a slot, the same without a slot, and a
    // finished run. Just the two in the middle ask before Get started appears.
    game.configured = true;
    game.active_slot = 1;
    show<SetupScreen>();
    EXPECT_TRUE(button("Get started")) << "there is nothing to lose yet";

    game.player().units.emplace_back();
    show<SetupScreen>();
    EXPECT_FALSE(button("Get started"));
    press("‹ Back to my company");
    EXPECT_EQ(shell.called, (std::vector<std::string>{"start_playing", "show_end_if_finished"}));
    EXPECT_TRUE(says(game.company_name() + " with 1 business and ")); // a count beside a Hebrew name would change sides
    EXPECT_TRUE(says("is kept in slot 2"));
    press("Found another company");
    EXPECT_TRUE(button("Get started"));

    game.active_slot = -1;
    show<SetupScreen>();
    EXPECT_TRUE(says("Starting a new run discards " + game.company_name()));
    EXPECT_TRUE(says("There is no undo."));
    press("I understand, discard it");
    EXPECT_TRUE(button("Get started"));

    game.finished = true;
    show<SetupScreen>();
    EXPECT_TRUE(button("Get started"));
}

TEST_F(SetupTest, a_run_that_cannot_be_saved_is_dropped_only_on_purpose) {
    game.configured = true;
    game.no_autosave = false;
    // A mark by which the old run's rules are known again when slot 1 is loaded at the end of each
    // round.
    game.difficulty = "volatile";
    ASSERT_TRUE(save_game(game, 1));
    const std::string run = game.run_id;
    for (const bool creator : {false, true}) {
        auto* page = make<SetupScreen>(shell);
        page->route = creator ? "influencer" : "business";
        shell.push_screen(page);
        frames();
        if (!creator) press("From Nothing");
        const char* start = creator ? "Go live in 2026  ·  0 fans" : "Start in 2026";
        // Holds until nullptr is given. If press fails, its ASSERT leaves press alone, so the
        // refusal is still lifted before later steps need to write.
        refuse_file_steps([](FileStep step) { return step == FileStep::write; });
        press(start);
        refuse_file_steps(nullptr);
        // The save was refused, so the first press keeps the old run. The company's button then
        // asks with a new text while the creator's keeps its own, hence the two texts for the
        // second press.
        EXPECT_EQ(game.run_id, run);
        press(creator ? start : "Confirm: drop the unsaved run"); // by the second time there may be room again
        EXPECT_NE(game.run_id, run);
        ASSERT_TRUE(load_game(game, 1));
        EXPECT_EQ(game.run_id, run);
        EXPECT_EQ(game.difficulty, "volatile") << "the new run's rules got into the old one";
    }
}

TEST_F(SetupTest, whoever_begins_a_run_that_no_slot_will_keep_is_told_so) {
    const auto warns = [&](const char* route) {
        auto* page = make<SetupScreen>(shell);
        // Set before the page is pushed, so its first build already has them and no refresh is
        // needed.
        page->route = route;
        page->picked = true;
        shell.push_screen(page);
        frames();
        return says("All save slots are full.");
    };
    // Slots 0 to 3 are taken and slot 4 is the last. It is free for a new run unless the run now
    // in the game is to keep it or another window holds its lock. The lock ends with each round.
    fill_slots(4);
    for (const char* route : {"business", "influencer"}) {
        game.configured = false;
        EXPECT_FALSE(warns(route));
        game.configured = true; // not saved yet, but before the new one begins
        game.active_slot = 4;
        EXPECT_TRUE(warns(route));
        game.active_slot = -1;
        EXPECT_FALSE(warns(route));
        const FileLock other_window(data_file("save_4.lock"));
        EXPECT_TRUE(warns(route));
    }

    game.configured = false;
    fill_slots(5);
    EXPECT_TRUE(warns("business"));
    press("Load saved game");
    press("Delete");
    press("Confirm: erase slot 1 for ever");
    shell.pop_screen();
    frames();
    EXPECT_FALSE(says("All save slots are full."));
    fill_slots(1); // by another window
    // Slot 0 was filled without telling the page, so this press has to look at the slots again: it
    // warns instead of beginning, and the next one begins.
    press("Start in 2026");
    EXPECT_TRUE(says("All save slots are full."));
    EXPECT_FALSE(game.configured);
    press("Start in 2026");
    EXPECT_TRUE(game.configured);
}

TEST_F(SetupTest, the_run_just_left_is_saved_and_goes_on_as_it_was) {
    game.configured = true;
    game.no_autosave = false;
    game._accum = 3; // seconds into a month
    const auto state = [this] {
        // Zeroed on both sides of the comparison, so it cannot make two texts of the same run
        // differ.
        game.last_played = 0;
        return save_text(game);
    };
    // The first round uses slot 1 and can press Get started at once. The second adds a business,
    // uses slot 2 and leaves by the other button, which saves right away.
    for (const int businesses : {0, 1}) {
        game.active_slot = 1 + businesses;
        if (businesses > 0) game.player().units.emplace_back();
        const std::string before = state();
        show<SetupScreen>();
        if (businesses > 0) {
            press("Found another company");
            EXPECT_TRUE(has_save(game.active_slot));
        }
        press("Get started");
        // The scenario and logo chosen here belong to the new run; if they leaked into the old
        // one, state() would differ below.
        press("From Nothing");
        pick_last_logo();
        press("Load saved game");
        EXPECT_EQ(slots().at(1 + businesses).company, game.company_name());
        shell.called.clear();
        // By the second round slots 1 and 2 both hold a run, and the last one listed is the run
        // just left.
        ASSERT_TRUE(press_last("Load this run"));
        EXPECT_EQ(shell.called, (std::vector<std::string>{"start_playing", "show_end_if_finished"}));
        EXPECT_EQ(state(), before);
        EXPECT_EQ(game._accum, 3);
    }
}

TEST_F(SetupTest, a_run_that_lost_its_slot_to_a_backup_is_dropped_only_on_purpose) {
    fill_slots(5);
    ASSERT_FALSE(backup_slot(0).empty());
    game.configured = true;
    // A won run is guarded like an open one: both rounds expect the same questions.
    for (const bool won : {false, true}) {
        game.finished = won;
        game.verdict = won ? "won" : "";
        ASSERT_TRUE(save_game(game, 1));
        shell.stack.clear(); // the title page comes first
        shell.content->clear();
        const auto* page = show<SetupScreen>();
        press("Load saved game");
        // On the page 2 means slot 1, where the game was just saved. The backup of slot 0 goes
        // over it, so the run being played loses its slot.
        press("Into 2");
        press("Tap again to replace 2");
        EXPECT_EQ(shell.called.back(),
                  "toast: Restored into slot 2. The run you are playing has no slot now: go back to "
                  "it and pick one under Save game.");
        EXPECT_FALSE(page->dropped_run());
        press("Load this run"); // another one
        EXPECT_TRUE(button("Confirm: drop the unsaved run"));
        shell.pop_screen();
        frames();
        EXPECT_TRUE(says("Starting a new run discards " + game.company_name()));
        shell.called.clear();
        press("‹ Back to my company");
        EXPECT_EQ(shell.called, (std::vector<std::string>{"start_playing", "show_end_if_finished"}));
        // Being asked, or going back to the company, drops nothing; only the discard below turns
        // dropped_run() true.
        EXPECT_FALSE(page->dropped_run());
        press("I understand, discard it");
        EXPECT_TRUE(button("Get started"));
        EXPECT_TRUE(page->dropped_run());
    }
    press("Load saved game");
    press("Load this run");
    EXPECT_EQ(game.active_slot, 0) << "nobody asks again";
}

TEST_F(SetupTest, a_run_that_lost_its_slot_to_another_computer_is_dropped_only_on_purpose) {
    fill_slots(5);
    game.configured = true;
    game.no_autosave = false;
    game.player().units.emplace_back();
    ASSERT_TRUE(save_game(game, 1));
    // Foreign text stands for another computer's save. Leaving the run must not write over it, so
    // the page asks for a discard and the file stays as it was.
    ASSERT_TRUE(replace_file(slot_path(1), "Kite's"));
    show<SetupScreen>();
    press("Found another company");
    EXPECT_TRUE(says("Starting a new run discards " + game.company_name()));
    press("I understand, discard it");
    EXPECT_TRUE(button("Get started"));
    EXPECT_EQ(read_file(slot_path(1)), "Kite's");
}

TEST_F(SetupTest, the_run_just_left_is_found_again_on_a_full_disk) {
    game.configured = true;
    game.no_autosave = false;
    game.player().units.emplace_back();
    show<SetupScreen>();
    // Refused before the run is left, so no slot can take it. The list must offer it all the same,
    // and loading it goes on playing.
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    press("Found another company");
    press("Load saved game");
    press("Load this run");
    refuse_file_steps(nullptr);
    EXPECT_EQ(shell.called, (std::vector<std::string>{"start_playing", "show_end_if_finished"}));
}

TEST_F(SetupTest, a_new_run_leaves_the_one_before_its_logo) {
    game.configured = true;
    game.no_autosave = false;
    const std::string logo = game.company_logo;
    choose_founder();
    press("From Nothing");
    pick_last_logo();
    press("Start in 2026");
    // Marks count from 0, so the last tile is MARKS - 1. The old run, read back from slot 0, must
    // not have been saved with that logo.
    EXPECT_EQ(game.company_logo, IconView::mark(IconView::MARKS - 1));
    ASSERT_TRUE(load_game(game, 0));
    EXPECT_EQ(game.company_logo, logo);
}

#if defined(__linux__) && !defined(__ANDROID__)
TEST_F(SetupTest, a_photo_can_be_picked_where_the_system_has_a_dialog) {
    // Copied, because setenv may invalidate what getenv returned. With an empty PATH no program is
    // found by name, so the page offers no photo. The whole process shares PATH, so it is put back
    // at the end.
    const std::string path = std::getenv("PATH");
    setenv("PATH", "", 1);
    choose_founder();
    press("From Nothing");
    EXPECT_FALSE(button("Use my own photo"));
    EXPECT_TRUE(says("Picking a photo from your gallery isn't available on this device."));
    setenv("PATH", path.c_str(), 1);
}
#endif

TEST_F(SetupTest, three_wins_open_the_difficulties_one_by_one) {
    win(3);
    SetupScreen* page = choose_founder();
    // Three wins are one short of four, so this press must leave both fields as they were.
    press("Volatile  ·  4 wins");
    EXPECT_FALSE(page->picked);
    EXPECT_EQ(page->difficulty, "humble");
    press("Standard");
    EXPECT_TRUE(says("50 years  (by 2076)"));
    // Spaces alone give the name A. Mogul; a padded company name loses its outer spaces but keeps
    // & and %.
    page->founder = "  ";
    page->company = " Kite & 100% ";
    press("Start in 2026");
    EXPECT_EQ(game.player_name, "A. Mogul");
    EXPECT_EQ(game.company_name(), "Kite & 100%");
    EXPECT_DOUBLE_EQ(game.cash(), 21'000'000);
    EXPECT_EQ(game.rules, Db::preset_rules("standard"));
}

TEST_F(SetupTest, investors_ask_less_of_a_founder_who_pitches_well) {
    win(3);
    SetupScreen* page = choose_founder();
    press("Standard");
    press("Pitch investors");
    press("Vibes");
    press("Honestly? Acquisition");
    EXPECT_FALSE(button("Take this deal")) << "one question is open";
    press("Everything, to everyone, eventually");
    // Offers wait for the third answer. Answers can still be changed, and better ones lower both
    // shares: 28% to 19% and 45% to 33%.
    EXPECT_TRUE(says("28% of the company"));
    EXPECT_TRUE(says("45% of the company"));
    press("One thing people already buy, done better");
    press("Margin from day one; growth paid for out of margin");
    press("I've run the numbers, and I'll show you");
    EXPECT_TRUE(says("19% of the company"));
    EXPECT_TRUE(says("33% of the company"));

    press("Take this deal");
    EXPECT_EQ(page->offer, "seed");
    press("Start in 2026");
    // 21,000,000 + 0.6 * 35,000,000 = 42,000,000. The seed investors took 19%, which leaves the
    // founder 0.81 of the shares.
    EXPECT_DOUBLE_EQ(game.cash(), 21'000'000 + 0.6 * 35'000'000);
    EXPECT_NEAR(game.player().owner_shares / game.player().shares_out, 0.81, 1e-9);
}

TEST_F(SetupTest, a_scenario_knows_no_investors) {
    win(3);
    SetupScreen* page = choose_founder();
    // Left as if investors had been chosen earlier; the scenario must ignore both, so the founder
    // holds every share.
    page->path = "funded";
    page->offer = "series";
    page->picking_scenario = true;
    page->refresh();
    press("From Nothing");
    press("Start in 2026");
    EXPECT_DOUBLE_EQ(game.player().owner_shares, game.player().shares_out);
}

TEST_F(SetupTest, rules_of_ones_own_begin_as_the_last_difficulty) {
    win(3);
    SetupScreen* page = choose_founder();
    press("Custom");
    EXPECT_DOUBLE_EQ(page->custom.capital(), 4'500'000);
    EXPECT_TRUE(says("A win with them opens nothing."));
    EXPECT_TRUE(says("BUILDER"));
    EXPECT_FALSE(says("a store and a factory now")) << "$2.7M pays for neither";
    // The split starts at 60%: 0.6 * 4.5M = 2.7M. The least for a company is 5M, more than there
    // is, so minus is closed and plus goes straight to the whole 4.5M.
    EXPECT_DOUBLE_EQ(page->founding, 2'700'000);

    // A dial is a label followed by a box of three, with minus at 0 and plus at 2. Pressing what
    // this returns runs no frames, unlike PageTest::press, so frames() has to follow.
    const auto dial = [&](std::string_view label, int side) { // the button beside a value
        for (Label* caption : all_of<Label>(*shell.content))
            if (caption->text() == label && caption->next()->child_count() == 3)
                return static_cast<Button*>(caption->next()->child(side));
        return static_cast<Button*>(nullptr);
    };
    EXPECT_TRUE(button("−")->disabled()) << "a company never gets less than the least";
    press("+");
    EXPECT_DOUBLE_EQ(page->founding, 4'500'000) << "all there is, which is still below the least";
    EXPECT_TRUE(button("−")->disabled());
    EXPECT_TRUE(button("+")->disabled());
    EXPECT_TRUE(dial("Starting capital", 0)->disabled());
    // Capital rises to 9.5M and the split becomes 0.6 * 9.5M = 5.7M. Minus then stops at 5M, not
    // 4.7M, and plus leads on to 6M.
    dial("Starting capital", 2)->press();
    frames();
    EXPECT_DOUBLE_EQ(page->custom.capital(), 9'500'000);
    EXPECT_DOUBLE_EQ(page->founding, 5'700'000) << "the split follows the rules";
    press("−");
    EXPECT_DOUBLE_EQ(page->founding, 5'000'000);
    press("+");
    EXPECT_DOUBLE_EQ(page->founding, 6'000'000);
    dial("Target personal worth", 2)->press();
    frames();
    EXPECT_DOUBLE_EQ(page->custom.goal(), 2'850'000'000) << "large goals move in larger steps";
    dial("Competitors", 2)->press();
    frames();
    press("−"); // at the split of the capital
    stage.set_size({2276, 1280});
    frames();
    // No rivals just for this look at the text; the number is put back before the start, so the
    // run begins with nine.
    const auto rivals = std::exchange(page->custom.fields.rivals, 0);
    page->refresh();
    EXPECT_TRUE(says("The shelves belong to nobody yet."));
    page->custom.fields.rivals = rivals;
    press("Start in 2026");
    EXPECT_EQ(game.rules.rivals(), 9);
    EXPECT_DOUBLE_EQ(game.cash(), 5'000'000);
}

TEST_F(SetupTest, the_way_back_leads_to_the_title_and_only_then_out) {
    game.configured = false;
    SetupScreen* page = show<SetupScreen>();
    press("Get started");
    page->picked = true;
    page->refresh();
    // Each step undoes one level: first the pick, then the founder's page. On the title it returns
    // false, which leaves the way out to the caller. No frames run in between, so the page must
    // change at once.
    EXPECT_TRUE(page->step_back());
    EXPECT_FALSE(page->picked);
    EXPECT_TRUE(page->step_back());
    EXPECT_TRUE(button("Get started"));
    EXPECT_FALSE(page->step_back());
}

TEST_F(SetupTest, a_creator_starts_with_a_handle_an_audience_and_a_split_pool) {
    SetupScreen* page = make<SetupScreen>(shell);
    page->route = "influencer";
    page->difficulty = "custom"; // from an earlier look at the other route
    shell.push_screen(page);
    frames();
    EXPECT_TRUE(says("You have $12,000 of your own money"));
    page->founder = " ";
    page->company = "kite";
    press("All in");
    press("Go live in 2026  ·  0 fans");
    EXPECT_EQ(game.mode, "influencer");
    EXPECT_EQ(game.company_name(), "@kite");
    EXPECT_EQ(game.player_name, "A. Creator");
    // All in puts 85% of the $12,000 into the company: 0.85 * 12,000 = 10,200, and 1,800 stays
    // with the creator.
    EXPECT_DOUBLE_EQ(game.cash(), 10'200);
    EXPECT_DOUBLE_EQ(game.personal_cash, 1'800);
    EXPECT_EQ(game.feed.front().text, "2026: @kite founded with $10,200. You hold $1,800 personally.");
    ASSERT_TRUE(game.self_creator);
    EXPECT_DOUBLE_EQ(game.self_creator->followers, 850 * Db::CREATOR_NICHES["gaming"].reach);
    EXPECT_DOUBLE_EQ(game.rules.goal_followers(), 80'000'000);
}

} // namespace
} // namespace quorvane
