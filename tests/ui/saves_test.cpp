/*
 * Checks the screen that saves, loads, copies, names and erases runs, above all that no run is
 * lost without a clear yes. The tests write real slot files, press the buttons and then read the
 * files back, so the result is judged by what is on disk as well as by what the screen says.
 * Another Game object plays the part of a second window or computer that writes between two taps.
 * Some tests make file writes fail for a moment and have to lift that again before the files are
 * needed. Slots count from 0 in the code and from 1 on the screen.
 */
#include "ui/run/saves_screen.h"

#include "base/files.h"
#include "scene.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/saves/saved_run.h"

#include <filesystem>

namespace quorvane {
namespace {

class SavesTest : public PageTest {
  protected:
    void SetUp() override {
        PageTest::SetUp();
        shell.push_screen(make<Page>(shell)); // the page below
    }
    // Another run, saved into a slot.
    void keep_run(int slot, std::string_view company) {
        // A Game of its own, so the fixture's run and its active slot stay as they are while the
        // file appears or changes.
        Game other;
        other.no_autosave = true;
        new_game(other, 11, -1, company);
        other.configured = true;
        // A failed ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(save_game(other, slot));
    }
    // Looks through all calls since the list was last cleared, not just the newest.
    bool told(std::string_view toast) {
        return std::ranges::find(shell.called, "toast: " + std::string(toast)) != shell.called.end();
    }
    // The button of that text on a later card.
    void press_next(std::string_view text, size_t others = 1) {
        // Equal buttons stand in the order of the cards. The default of 1 skips the first, which
        // is often that of the slot being played.
        std::vector<Button*> found = all_of<Button>(*shell.content);
        std::erase_if(found, [text](const Button* each) { return each->text() != text; });
        ASSERT_GT(found.size(), others);
        found[others]->press();
        frames();
    }
    bool playing() { return std::ranges::find(shell.called, "start_playing") != shell.called.end(); }
};

TEST_F(SavesTest, a_saved_run_is_loaded_with_one_tap) {
    keep_run(2, "Kite");
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>();
    EXPECT_TRUE(says("SLOT 1"));
    EXPECT_TRUE(says("PLAYING"));
    press("Load this run"); // the slot being played has no such button
    EXPECT_EQ(game.company_name(), "Kite");
    EXPECT_EQ(game.active_slot, 2);
    // Compares the whole list, so a toast or a second start would be noticed too.
    EXPECT_EQ(shell.called, (std::vector<std::string>{"start_playing", "show_end_if_finished"}));
}

TEST_F(SavesTest, in_a_wide_window_free_slots_stand_beside_the_saved_runs_and_keep_their_places) {
    keep_run(2, "Kite");
    stage.set_size({2276, 1280});
    show<SavesScreen>("save");
    const auto place = [this](std::string_view text) {
        for (const Label* label : all_of<Label>(*shell.content))
            if (label->text() == text) return label->global_rect().position();
        // A text that is not found gives the origin.
        return Vec2();
    };
    EXPECT_LT(place("Slot 3").x, place("Slot 1").x) << "the full one leads";
    EXPECT_EQ(place("Slot 1").x, place("Slot 4").x);
    // Slot 1 is about to become a full one. It must not jump to the other column under the
    // player's finger; the columns are shared out anew when the screen is opened again.
    const Vec2 before = place("Slot 1");
    press("Save here");
    EXPECT_TRUE(says("Mogul Industries"));
    EXPECT_EQ(place("Slot 1"), before);

    // With slots 1 and 3 taken before, this fills all five.
    for (const int slot : {1, 3, 4}) keep_run(slot, "Hawk");
    shell.pop_screen();
    show<SavesScreen>("save");
    EXPECT_EQ(place("Slot 1").x, place("Slot 2").x);
    EXPECT_LT(place("Slot 2").x, place("Slot 3").x) << "five runs leave no column empty";
    EXPECT_EQ(place("Slot 3").x, place("Slot 5").x);
}

TEST_F(SavesTest, the_run_that_another_takes_the_place_of_is_saved_first) {
    keep_run(2, "Kite");
    ASSERT_TRUE(save_game(game, 0));
    game.no_autosave = false;
    // Changed after the save, so this amount exists nowhere but in memory.
    game.personal_cash = 123;
    show<SavesScreen>();
    // The running game cannot be saved now, so loading another one must ask first and not drop it
    // silently.
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    press("Load this run");
    refuse_file_steps(nullptr);
    EXPECT_TRUE(button("Confirm: drop the unsaved run"));
    show<SavesScreen>();
    press("Load this run");
    EXPECT_EQ(game.company_name(), "Kite");
    // Loads the first run back: its slot must hold the amount from just before the switch.
    ASSERT_TRUE(load_game(game, 0));
    EXPECT_EQ(game.personal_cash, 123);
}

TEST_F(SavesTest, a_run_without_a_slot_is_dropped_only_on_purpose) {
    keep_run(0, "Kite");
    // With no slot there is nowhere to save the run on the way out, so the first tap may only ask.
    game.active_slot = -1;
    show<SavesScreen>();
    EXPECT_TRUE(says("NO SLOT YET"));
    press("Load this run");
    EXPECT_FALSE(playing());
    press("Confirm: drop the unsaved run");
    EXPECT_TRUE(playing());
    EXPECT_EQ(game.company_name(), "Kite");
}

TEST_F(SavesTest, a_damaged_save_leaves_the_running_game) {
    keep_run(1, "Kite");
    ASSERT_TRUE(save_game(game, 0));
    // Valid at its beginning and cut off in the middle, like a write that was broken off.
    ASSERT_TRUE(replace_file(slot_path(1), "{\"v\": 1, \"year"));
    show<SavesScreen>();
    press("Load this run");
    EXPECT_TRUE(told("That save could not be read."));
    EXPECT_FALSE(playing());
    EXPECT_EQ(game.company_name(), "Mogul Industries");
}

TEST_F(SavesTest, saving_over_another_run_takes_two_taps) {
    ASSERT_TRUE(save_game(game, 0));
    keep_run(1, "Kite");
    auto* page = show<SavesScreen>("save");
    press("Replace this run"); // the slot being played
    EXPECT_TRUE(told("Saved over slot 1."));
    press("Save here"); // the next empty slot
    EXPECT_TRUE(told("Saved into slot 3."));
    EXPECT_EQ(game.active_slot, 2);

    // Goes back to playing the first slot, which makes the second one a stranger's again.
    game.active_slot = 0;
    page->refresh();
    frames();
    press_next("Replace this run");
    // The first tap has only asked; the file is still the other run's.
    EXPECT_EQ(slot_info(1)->company, "Kite");
    press("Leave it alone");
    press_next("Replace this run");
    press("Confirm: write over slot 2");
    EXPECT_EQ(slot_info(1)->company, "Mogul Industries");
}

TEST_F(SavesTest, a_slot_that_another_window_has_filled_meanwhile_is_not_written_over) {
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>("save");
    // The screen was built while this slot was free and still offers it as such.
    keep_run(1, "Kite");
    press("Save here");
    EXPECT_EQ(slot_info(1)->company, "Kite");
    // The full slot now has a button of the other kind, and that one asks before it writes.
    press_next("Replace this run");
    EXPECT_TRUE(button("Confirm: write over slot 2"));
}

TEST_F(SavesTest, what_another_window_has_saved_since_the_first_tap_is_not_destroyed) {
    ASSERT_TRUE(save_game(game, 0));
    // Gives the third way a backup to restore.
    ASSERT_FALSE(backup_slot(0).empty());
    const std::tuple<const char*, const char*, const char*> ways[] = {
        {"save", "Replace this run", "Confirm: write over slot 2"},
        {"load", "Delete", "Confirm: erase slot 2 for ever"},
        {"load", "Into 2", "Tap again to replace 2"},
        {"load", "Load this run", "Confirm: drop the unsaved run"}};
    for (const auto& [mode, first, second] : ways) {
        // The change must be noticed both by the second tap itself and by a page that is rebuilt
        // before it.
        for (const bool redrawn : {false, true}) { // as each month does
            keep_run(1, "Kite");
            ASSERT_TRUE(save_game(game, 0));
            // A run without a slot makes loading ask for a second tap. Comparing with a
            // string_view compares the text and not the address.
            if (first == std::string_view("Load this run")) game.active_slot = -1;
            auto* page = show<SavesScreen>(mode);
            // The last such button, since the first may belong to the slot being played.
            ASSERT_TRUE(press_last(first));
            ASSERT_TRUE(button(second));
            // The other window writes between the two taps. The first one agreed to losing Kite,
            // not Hawk.
            keep_run(1, "Hawk");
            if (redrawn)
                page->refresh();
            else
                press(second);
            EXPECT_FALSE(button(second)) << first;
            EXPECT_TRUE(says("Hawk")) << first;
            EXPECT_EQ(slot_info(1)->company, "Hawk") << first;
            EXPECT_EQ(game.company_name(), "Mogul Industries");

            // With Hawk in view, two new taps have to go through, or the slot could never be used
            // again.
            ASSERT_TRUE(press_last(first));
            press(second);
            // One check for all four ways: the slot is empty, holds another run, or its run is now
            // the one being played.
            EXPECT_TRUE(!has_save(1) || slot_info(1)->company != "Hawk" || game.company_name() == "Hawk") << first;
            // The last way has loaded Hawk into the game, and the next round expects the usual
            // company.
            new_game(game);
        }
    }
}

TEST_F(SavesTest, the_games_own_autosave_keeps_no_slot_from_being_replaced) {
    keep_run(1, "Kite");
    ASSERT_FALSE(backup_slot(1).empty());
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>();
    press("Into 1");
    game.personal_cash = 123;
    // The game's own save falls between the two taps and changes the very slot that is to be
    // replaced. It must not be taken for a stranger's.
    ASSERT_TRUE(save_game(game));
    press("Tap again to replace 1");
    EXPECT_EQ(slot_info(0)->company, "Kite");
    // The running game had to make room: slot 0 is taken by the backup and slot 1 by Kite, so it
    // is found in the next one with its latest cash.
    ASSERT_TRUE(load_game(game, 2));
    EXPECT_EQ(game.personal_cash, 123);
}

TEST_F(SavesTest, only_a_newer_game_loads_or_restores_what_it_has_saved) {
    keep_run(1, "Kite");
    Json file = *parse_save(*read_file(slot_path(1)));
    // The file is whole in every other way, so the version alone can be the reason for a refusal.
    file.set("v", SAVE_VERSION + 1);
    ASSERT_TRUE(replace_file(slot_path(1), json_text(file)));
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>();
    // Leaves the list with what the next press adds, and that has to be nothing.
    shell.called.clear();
    press("Load this run");
    EXPECT_EQ(shell.called, std::vector<std::string>()) << "the news have told it";
    EXPECT_TRUE(game.headlines.front().ends_with("Only that can load it."));
    press_next("Back up");
    press("Into 3");
    press("Tap again to replace 3");
    EXPECT_TRUE(told("A newer version of the game made that backup. Only that can restore it."));
    EXPECT_FALSE(has_save(2));
}

TEST_F(SavesTest, only_a_run_that_was_saved_is_told_so) {
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>("save");
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    press("Save here");
    press("Replace this run");
    refuse_file_steps(nullptr);
    EXPECT_FALSE(told("Saved into slot 2."));
    EXPECT_FALSE(told("Saved over slot 1."));
    // A save that failed must not move the run to the slot it never reached.
    EXPECT_EQ(game.active_slot, 0);
}

TEST_F(SavesTest, each_run_is_backed_up_by_its_own_button) {
    ASSERT_TRUE(save_game(game, 0));
    keep_run(1, "Kite");
    show<SavesScreen>();
    press_next("Back up");
    ASSERT_EQ(backups().size(), 1u);
    // Restores the backup into a free slot, because its run shows whose button was pressed.
    ASSERT_TRUE(restore_backup(game, backups()[0].path, 2));
    EXPECT_EQ(slot_info(2)->company, "Kite");
}

TEST_F(SavesTest, a_run_is_erased_with_two_taps_and_never_while_it_is_played) {
    ASSERT_TRUE(save_game(game, 0));
    show<SavesScreen>();
    EXPECT_FALSE(button("Delete"));
    keep_run(3, "Kite");
    // The first page was built before this run existed.
    show<SavesScreen>();
    press("Delete");
    EXPECT_TRUE(has_save(3));
    press("Confirm: erase slot 4 for ever");
    EXPECT_FALSE(has_save(3));
}

TEST_F(SavesTest, a_double_click_erases_nothing) {
    keep_run(0, "Kite");
    game.configured = false;
    show<SavesScreen>();
    const auto click = [&](std::string_view text) {
        // Uses real clicks, because it matters how soon one follows the other. The button is
        // looked up at the moment of the click.
        const Vec2 at = button(text)->global_rect().centre();
        for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
            stage.handle(PointerEvent{.kind = kind, .button = PointerEvent::Left, .position = at});
        frames(6);
    };
    click("Delete");
    // Comes six frames after the question appeared, as the second half of a double click would,
    // and has to be ignored.
    click("Confirm: erase slot 1 for ever");
    EXPECT_TRUE(has_save(0));
    frames(60);
    // The question is still open, and now there was time to read it.
    click("Confirm: erase slot 1 for ever");
    EXPECT_FALSE(has_save(0));
}

TEST_F(SavesTest, a_run_can_be_named) {
    keep_run(0, "Kite");
    game.configured = false;
    show<SavesScreen>();
    press("Name this run");
    TextField* field = all_of<TextField>(*shell.content).front();
    EXPECT_EQ(field->max_length(), LONGEST_LABEL) << "more than is kept could be typed";
    // The spaces around the name are not kept.
    field->set_text("  The good one ");
    field->changed.emit(field->text());
    press("Back up"); // rebuilds the page, as a month of the running game does
    // Only the write fails, so the text in the field has to outlast both the rebuilt page and the
    // refused save.
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    press("Save name");
    refuse_file_steps(nullptr);
    EXPECT_TRUE(told("The name could not be saved."));
    press("Save name"); // what was typed is still there
    EXPECT_TRUE(says("The good one"));
    EXPECT_EQ(slot_info(0)->label, "The good one");
    EXPECT_TRUE(button("Rename"));

    keep_run(1, "Hawk");
    show<SavesScreen>();
    press("Name this run");
    press("Save name"); // as it was, without a name
    // The same button is back, so an empty name has left the run without one.
    press("Name this run");
    // The page has been rebuilt since, so the field is looked up again.
    field = all_of<TextField>(*shell.content).front();
    field->set_text("The other one");
    field->changed.emit(field->text());
    press("Save name");
    EXPECT_EQ(slot_info(0)->label, "The good one");
    EXPECT_EQ(slot_info(1)->label, "The other one");
}

TEST_F(SavesTest, the_chosen_backup_goes_into_the_chosen_slot) {
    keep_run(0, "Kite");
    keep_run(1, "Hawk");
    for (const int slot : {0, 1}) ASSERT_FALSE(backup_slot(slot).empty());
    // The last backup in the list should belong to the last card on the page, whose button is
    // pressed next.
    const std::string chosen = backups().back().path;
    show<SavesScreen>();
    ASSERT_TRUE(press_last("Into 3"));
    press("Tap again to replace 3");
    ASSERT_TRUE(has_save(2));
    // Restores that very file into another slot as the measure. The two backups name different
    // companies, so a mix-up would show.
    ASSERT_TRUE(restore_backup(game, chosen, 3));
    EXPECT_EQ(slot_info(2)->company, slot_info(3)->company);
}

TEST_F(SavesTest, a_backup_that_is_not_restored_changes_nothing_and_says_why) {
    keep_run(0, "Kite");
    ASSERT_FALSE(backup_slot(0).empty());
    const Path copy = path_from(backups()[0].path);
    // The good text is kept apart, as the copy itself is overwritten in each round.
    const std::string run = *read_file(copy);
    keep_run(1, "Hawk");
    const auto before = read_file(slot_path(1));
    const std::pair<std::string, const char*> copies[] = {
        {run, "It could not be restored: nothing was changed."}, // the disk is full
        {R"({"months_elapsed":3})", "It could not be restored: nothing was changed."},
        {"A letter", "That file is not a save."}};
    for (const auto& [text, why] : copies) {
        ASSERT_TRUE(replace_file(copy, text));
        show<SavesScreen>();
        press("Into 2");
        // Refused just for the second tap, because preparing the copy in the next round needs to
        // write again.
        refuse_file_steps([](FileStep step) { return step == FileStep::write; });
        press("Tap again to replace 2");
        refuse_file_steps(nullptr);
        // Byte for byte the same: a restore that fails may not leave the slot half written.
        EXPECT_EQ(read_file(slot_path(1)), before);
        EXPECT_EQ(slot_info(1)->company, "Hawk");
        EXPECT_EQ(shell.called.back(), "toast: " + std::string(why));
    }
}

TEST_F(SavesTest, what_is_restored_into_the_slot_being_played_leaves_the_running_game_alone) {
    keep_run(4, "Kite");
    ASSERT_TRUE(save_game(game, 0));
    ASSERT_FALSE(backup_slot(4).empty());
    // Held until the end of the test, as by a window that plays the third slot. Nothing may be
    // restored there.
    const FileLock other_window(data_file("save_2.lock"));
    show<SavesScreen>();
    EXPECT_TRUE(button("Into 3")->disabled());
    press("Into 2");
    press("Into 1"); // drops the first choice
    EXPECT_TRUE(button("Into 2"));
    press("Tap again to replace 1");
    // Slot 3 is locked and slot 5 is full, so the running game moves to the free slot 2 and goes
    // on from there.
    EXPECT_TRUE(told("Restored into slot 1. The run you are playing moved to slot 2."));
    EXPECT_NE(game.company_name(), "Kite");
    EXPECT_EQ(slot_info(game.active_slot)->company, game.company_name());
    press("Load this run");
    EXPECT_TRUE(playing());
    EXPECT_EQ(game.company_name(), "Kite");
}

TEST_F(SavesTest, what_another_computer_has_saved_in_the_slot_being_played_is_neither_replaced_nor_backed_up) {
    ASSERT_TRUE(save_game(game, 0));
    ASSERT_FALSE(backup_slot(0).empty());
    const std::string_view notice = "Another computer has saved in slot 1 since. Your run goes on in slot 2.";
    const std::tuple<const char*, std::vector<const char*>, const char*> ways[] = {
        {"save", {"Replace this run"}, ""},
        {"load", {"Back up"}, " Backed up to slot2_mogul_industries.qvsave"},
        {"load", {"Into 1", "Tap again to replace 1"}, ""}};
    for (const auto& [mode, buttons, more] : ways) {
        show<SavesScreen>(mode);
        // Written after the screen was built, so the press has to find out by itself that the file
        // is no longer its own.
        ASSERT_TRUE(replace_file(slot_path(0), "Kite's"));
        shell.called.clear();
        for (const char* each : buttons) press(each);
        EXPECT_EQ(read_file(slot_path(0)), "Kite's") << mode;
        EXPECT_EQ(slot_info(1)->company, "Mogul Industries");
        EXPECT_TRUE(game.feed.front().text == notice) << game.feed.front().text;
        // Makes a list of one toast or of none: the condition is the count, so where nothing is
        // added to the notice no call is expected.
        EXPECT_EQ(shell.called, std::vector<std::string>(*more != 0, "toast: " + std::string(notice) + more));
        EXPECT_TRUE(says("SLOT 2"));
        // Puts everything back for the next way. The order matters: the game plays slot 1 while
        // slot 0 is deleted, then saves itself there, which frees slot 1. The first step that
        // fails ends the chain.
        ASSERT_TRUE(load_game(game, 1) && delete_slot(game, 0) && save_game(game, 0) && delete_slot(game, 1));
    }
}

TEST_F(SavesTest, what_another_computer_has_saved_in_the_slot_being_played_can_be_loaded) {
    game.no_autosave = false;
    ASSERT_TRUE(save_game(game, 0));
    // Takes the name away for a moment, so the foreign save is the same run with another founder.
    const std::string ours = std::exchange(game.player_name, "Kite");
    const std::string theirs = save_text(game);
    game.player_name = ours;
    ASSERT_TRUE(replace_file(slot_path(0), theirs));
    show<SavesScreen>("load");
    // Showing the screen was enough to notice the foreign save and to move the run aside.
    EXPECT_EQ(game.feed.front().text, "Another computer has saved in slot 1 since. Your run goes on in slot 2.");
    press("Load this run");
    EXPECT_EQ(game.active_slot, 0);
    EXPECT_EQ(game.player_name, "Kite");
    // The run that was being played is still there under its own founder.
    EXPECT_EQ(slot_info(1)->founder, ours);
}

} // namespace
} // namespace quorvane
