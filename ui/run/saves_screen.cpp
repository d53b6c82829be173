/*
 * Draws one card for each save slot and a card of backups, and carries out what is pressed on
 * them: saving, loading, naming, erasing, backing up and restoring. Each refresh reads the slots
 * anew and keeps their marks in shown_, so that a later press can tell whether a slot still holds
 * what the player saw. A risky press first goes through arm, which records it in armed_ and
 * redraws the page with a confirming button. The confirmed action then takes the slot's lock,
 * checks as_shown and only after that touches the slot. Slots count from 0 in the code and from 1
 * in the text on the page.
 */
#include "ui/run/saves_screen.h"

#include "base/clock.h"
#include "base/text.h"
#include "catalogue/rules.h"
#include "simulation/saves/claims.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr size_t LEADING = 2; // saved runs on the left of a wide window; more of them would leave the right one empty

// The tests run from the shortest age up, and the first that fits decides the unit: 5400 seconds
// fails the test for 3600, so it is told in hours. A stamp ahead of the clock gives a negative
// age, which the first test catches.
std::string when(double stamp) {
    const double seconds = static_cast<double>(wall_seconds()) - stamp;
    if (seconds < 90) return "Played moments ago";
    if (seconds < 3600) return fill("Played %d minutes ago", seconds / 60);
    if (seconds < 86400) return fill("Played %d hours ago", seconds / 3600);
    return fill("Played %d days ago", seconds / 86400);
}

} // namespace

Page* make_saves_screen(Shell& shell, std::string_view mode) { return make<SavesScreen>(shell, mode); }

// Calling this changes nothing yet: it returns a callback that replaces the whole of armed_ and
// redraws. That is why a button takes arm(...) as it is, while code that wants the effect at once
// writes arm({})(). Since the whole struct is replaced, two things can't be armed together.
Ui::Callback SavesScreen::arm(Armed armed) {
    return then_refresh([this, armed = std::move(armed)] { armed_ = armed; });
}

// The four fields default to -1, which matches no slot, so an unarmed page answers false for every
// one of them.
bool SavesScreen::arms(int slot) const {
    return armed_.over == slot || armed_.wipe == slot || armed_.load == slot || armed_.restore.second == slot;
}

// Into the slot being played nobody saves but the game itself.
bool SavesScreen::as_shown(int slot) const {
    // A mark read now is compared with the one kept at the last refresh. The live slot passes
    // without that test, since the game's own saves change its mark while the page is open.
    return slot_is_live(game, slot) || slot_mark(slot) == shown_[static_cast<size_t>(slot)];
}

void SavesScreen::refresh() {
    // What another computer has saved in the run's slot is listed as a run of its own, which can be loaded.
    if (!built && game.active_slot >= 0 && !knows_save(slot_path(game.active_slot))) keep_run(game);
    // Read after the keep_run above, so the list already has whatever that call wrote.
    const std::vector<Slot> all = slots();
    for (const Slot& slot : all) {
        // A reference, so the old mark can be compared first and overwritten below. Swapping those
        // two steps would hide each change and leave a confirmation armed for a run the player has
        // not seen.
        std::string& shown = shown_[static_cast<size_t>(slot.slot)];
        // What was asked of one run is not done to another.
        if (slot.mark != shown && !slot_is_live(game, slot.slot) && arms(slot.slot)) armed_ = {};
        shown = slot.mark;
    }
    // Decided once, on the first build, so a save or an erasure does not make cards jump across.
    // Empty slots go to the right without being counted: with slots 0, 1 and 3 in use, 0 and 1
    // stay left, 2 goes right as empty, 3 as the third saved run, and 4 as empty.
    if (!built)
        for (size_t saved = 0; const Slot& slot : all)
            if (!slot.used || ++saved > LEADING) beside_.insert(slot.slot);

    const int offset = begin_rebuild();
    begin_main();
    head();
    for (const Slot& slot : all) {
        // The column is chosen again for each card, because the one before may have gone to the
        // other side.
        beside_.contains(slot.slot) ? begin_beside() : begin_main();
        slot_card(slot);
    }
    begin_beside();
    backups_card();
    end_rebuild(offset);
}

void SavesScreen::head() {
    const bool saving = mode == "save";
    Column* card = add_card();
    Row* row = card->add(Ui::hbox());
    row->add(Ui::back_button([this] { shell.pop_screen(); }));
    row->add(Ui::spacer());
    // A negative active_slot means the run has no slot yet. Without a configured game there is no
    // run to speak of, so neither pill is shown.
    if (game.configured)
        row->add(game.active_slot < 0 ? Ui::pill("NO SLOT YET", Ui::WARN)
                                      : Ui::pill(fill("SLOT %d", game.active_slot + 1), Ui::ACCENT));
    card->add(Ui::title(saving ? "Save your run" : "Saved runs", Ui::FONT_L, Ui::LINK));
    card->add(Ui::wrap_label(saving ? "Choose where to put this run. Writing into a slot that already holds one "
                                      "replaces it."
                                    : "Every run keeps its own slot. The one you are playing is marked, and the game "
                                      "saves back into it every January.",
                             Ui::FONT_XS, Ui::FAINT));
}

// --- One slot ---

void SavesScreen::slot_card(const Slot& slot) {
    // The card has three endings: an empty slot stops after its one button, a run played in
    // another window stops after its figures and a note, and the rest get the full set of buttons.
    const bool current = slot_is_live(game, slot.slot);
    Column* card = add_card();
    Row* head = card->add(Ui::hbox());
    head->add(Ui::label(fill("Slot %d", slot.slot + 1), Ui::FONT_S, Ui::MUTED));
    head->add(Ui::spacer());
    if (current) head->add(Ui::pill("PLAYING", Ui::ACCENT));
    if (slot.elsewhere) head->add(Ui::pill("IN ANOTHER WINDOW", Ui::WARN));
    if (!slot.used) {
        // In a narrow layout both halves can be the card itself, so what is added to either simply
        // follows on down the card.
        const auto [state, ways] = halves(card);
        state->add(Ui::label("Empty", Ui::FONT_S, Ui::FAINT));
        if (mode == "save")
            ways->add(Ui::nav_button("Save here", [this, at = slot.slot] { save(at, "Saved into slot %d."); }));
        else if (current)
            load_button(ways, slot.slot); // it could not be saved yet
        return;
    }

    // Over 32 characters the size is capped at FONT_M. It is a cap and not a fixed size, so text
    // asked for in something smaller keeps its own.
    const auto name = [&](const std::string& text, double size, Colour colour) {
        constexpr int LONG = 32; // characters, more than a phone shows in the large size
        if (length(text) > LONG) size = std::min(size, Ui::FONT_M);
        card->add(Ui::wrap_title(text, size, colour));
    };
    // A run with a label shows that large and in gold, with the company small below it. Without
    // one the company takes the large line.
    const bool named = !slot.label.empty();
    if (named) name(slot.label, Ui::FONT_L, Ui::GOLD);
    name(slot.company.empty() ? "A company" : slot.company, named ? Ui::FONT_S : Ui::FONT_L,
         named ? Ui::MUTED : Ui::TEXT);
    const auto [facts, ways] = halves(card);
    const bool apart = ways != card; // then what is pressed most comes first
    if (!slot.elsewhere && !apart) naming(card, slot);
    figures(facts, slot);
    if (!apart) card->add(Ui::separator());
    // This return comes before the save, load, delete and backup buttons, and the naming above is
    // skipped by the same flag, so nothing here can change a run that another window is playing.
    if (slot.elsewhere) {
        ways->add(Ui::wrap_label("Another window of the game plays this run. Close it there to load it here.",
                                 Ui::FONT_XS, Ui::MUTED));
        return;
    }
    if (mode == "save")
        save_button(ways, slot.slot, current);
    else
        load_button(ways, slot.slot);
    if (!current) delete_button(ways, slot.slot);
    // The slot number is copied into the callback, because slot refers to an entry of a list that
    // is gone once refresh has ended.
    ways->add(Ui::small_button("Back up", [this, at = slot.slot] { back_up(at); }));
    if (apart) naming(ways, slot);
}

// Only the slot equal to naming_ shows the text field, so opening one slot's name closes
// another's. The others show just the button that opens it.
void SavesScreen::naming(Column* card, const Slot& slot) {
    const int at = slot.slot;
    // Makes the callback that opens or closes the editing. The label is copied in, and name_
    // starts from it, so text left over from another slot or a cancelled edit does not turn up in
    // the field. edit(-1) closes it, as no slot has that number.
    const auto edit = [this, label = slot.label](int edited) {
        return then_refresh([this, label, edited] {
            naming_ = edited;
            name_ = label;
        });
    };
    if (naming_ != at) {
        card->add(Ui::small_button(slot.label.empty() ? "Name this run" : "Rename", edit(at)));
        return;
    }
    // Typing only stores the text and does not refresh, so the field is not rebuilt under the
    // player's fingers.
    card->add(text_field(name_, [this](const std::string& typed) { name_ = typed; }, LONGEST_LABEL, "Name this run"));
    // If the name can't be stored, naming_ stays as it is, and the redraw shows the field again
    // with the typed text still in it.
    card->add(Ui::primary_button("Save name", then_refresh([this, at] {
                                     if (name_slot(game, at, name_))
                                         naming_ = -1;
                                     else
                                         shell.toast("The name could not be saved.");
                                 })));
    card->add(Ui::small_button("Cancel", edit(-1)));
}

// A year or a last-played stamp of zero, or an empty difficulty, counts as unknown, and its row is
// left out.
void SavesScreen::figures(Column* card, const Slot& slot) {
    card->add(Ui::wrap_label(slot.founder, Ui::FONT_XS, Ui::FAINT));
    if (slot.year > 0) card->add(Ui::stat_row("Year", fill("%d", slot.year)));
    card->add(Ui::stat_row("Worth", fmt_money(slot.worth), Ui::GOLD));
    card->add(Ui::stat_row("Businesses", fill("%d", slot.sites), Ui::MUTED));
    if (!slot.difficulty.empty()) {
        // The run's own name comes first, then the name from the difficulty table. If the one
        // chosen is empty, the row falls back to the bare difficulty id.
        const std::string_view name = slot.run.empty() ? Db::DIFFICULTIES[slot.difficulty].name : slot.run;
        card->add(Ui::stat_row("Run", fill("%s  ·  %s", name.empty() ? slot.difficulty : name,
                                           slot.mode == "influencer" ? "Creator" : "Founder")));
    }
    if (slot.last_played > 0) card->add(Ui::label(when(slot.last_played), Ui::FONT_XS, Ui::FAINT));
}

// --- What can be done with it ---

void SavesScreen::save_button(Column* card, int slot, bool current) {
    const auto save_over = [this, slot] { save(slot, "Saved over slot %d."); };
    if (armed_.over == slot) {
        card->add(Ui::confirm_button(fill("Confirm: write over slot %d", slot + 1), save_over))->set_text_clipped(true);
        card->add(Ui::small_button("Leave it alone", arm({})));
    } else {
        // The run's own slot is written at the first press, since it replaces only its earlier
        // self. Any other slot is armed first and written by the confirming button.
        card->add(Ui::danger_button("Replace this run", current ? save_over : arm({.over = slot})));
    }
}

// A live slot is never read from disk here: its button goes back to the run in memory, and only
// when the bottom page of the stack is the setup page. For another slot the button either tries to
// load or, once armed, confirms the loss of the unsaved run.
void SavesScreen::load_button(Column* card, int slot) {
    if (slot_is_live(game, slot)) {
        // Left for the title page, it is one among the others, and still in memory as it was then.
        if (shell.stack.front()->kind == PageKind::Setup)
            card->add(Ui::nav_button("Load this run", [this] { shell.return_to_run(); }));
    } else if (armed_.load == slot) {
        card->add(Ui::confirm_button("Confirm: drop the unsaved run",
                                     [this, slot] {
                                         // The lock lasts to the end of the callback, so the check
                                         // and the load both happen under it. If the mark has
                                         // changed, nothing is loaded, and the page is redrawn
                                         // with what the slot holds now.
                                         const SlotLock held = hold_slot(slot);
                                         if (as_shown(slot))
                                             load(slot);
                                         else
                                             arm({})();
                                     }))
            ->set_text_clipped(true);
    } else {
        // The test runs from left to right: if the run was already dropped, keep_run is not
        // called. A confirmation is asked for only when the running game could not be kept,
        // because loading would then lose it.
        card->add(Ui::nav_button("Load this run", [this, slot] {
            if (shell.stack.front()->dropped_run() || keep_run(game))
                load(slot);
            else
                arm({.load = slot})();
        }));
    }
}

void SavesScreen::delete_button(Column* card, int slot) {
    if (armed_.wipe == slot) {
        card->add(Ui::confirm_button(fill("Confirm: erase slot %d for ever", slot + 1),
                                     [this, slot] {
                                         // Held across both the check and the erasure. A slot that
                                         // has changed since the page was drawn is left alone, and
                                         // in either case the page is disarmed and redrawn.
                                         const SlotLock held = hold_slot(slot);
                                         if (as_shown(slot)) delete_slot(game, slot);
                                         arm({})();
                                     }))
            ->set_text_clipped(true);
        card->add(Ui::small_button("Keep it", arm({})));
    } else {
        card->add(Ui::small_button("Delete", arm({.wipe = slot})));
    }
}

// told is a pattern with one %d, filled with the slot's number as the player counts it.
void SavesScreen::save(int slot, std::string_view told) {
    // Taken before as_shown, so the mark that is checked belongs to the run about to be replaced.
    // save_game can move the run to another slot, so the toast also needs active_slot to be the
    // slot that was asked for.
    const SlotLock held = hold_slot(slot);
    // A run that had to go on in another slot has said so itself.
    if (as_shown(slot) && save_game(game, slot) && game.active_slot == slot) shell.toast(fill(told, slot + 1));
    // Runs after a failure or a refused save too, so an old confirmation does not stay on the
    // page.
    arm({})();
}

// False leaves the player on this page. A slot played elsewhere and a save from a newer game get
// no toast here; the general message is for the other failures.
bool SavesScreen::load(int slot) {
    if (!load_game(game, slot)) {
        const bool told = played_elsewhere(slot) || is_newer_save(slot_path(slot));
        if (!told) shell.toast("That save could not be read.");
        return false;
    }
    shell.return_to_run();
    return true;
}

void SavesScreen::back_up(int slot) {
    // The file of the run being played may be up to a year old.
    const bool live = slot_is_live(game, slot);
    // A live run is saved first, so that the copy is up to date. If that save fails, the path
    // stays empty and no backup is made of the older file.
    const bool fresh = !live || save_game(game);
    // save_game may have moved the run, so a live backup follows active_slot and not the slot that
    // was pressed.
    const std::string path = fresh ? backup_slot(live ? game.active_slot : slot) : "";
    std::string told =
        path.empty() ? "Could not write the backup." : fill("Backed up to %s", path_text(path_from(path).filename()));
    if (live && game.active_slot != slot) told = game.feed.front().text + " " + told; // why it is another slot's
    shell.toast(told);
    refresh();
}

// --- Backups ---

void SavesScreen::backups_card() {
    const std::vector<Backup> copies = backups();
    if (copies.empty()) return;
    add_heading("BACKUPS");
    Column* card = add_card();
    card->add(Ui::wrap_label("Copies kept outside the game, so they survive the app being reinstalled. Restoring one "
                             "replaces whatever is in the slot you choose.",
                             Ui::FONT_XS, Ui::FAINT));
    for (const Backup& copy : copies) {
        card->add(Ui::wrap_label(copy.name, Ui::FONT_S, Ui::TEXT));
        Grid* grid = card->add(Ui::grid(3));
        for (int slot = 0; slot < SAVE_SLOTS; ++slot) {
            const std::pair pair{copy.path, slot};
            // Both the copy and the slot have to match. Arming one copy for slot 2 leaves the slot
            // 2 button of every other copy at its first step.
            if (armed_.restore == pair)
                grid->add(Ui::small_button(fill("Tap again to replace %d", slot + 1),
                                           [this, pair] { restore(pair.first, pair.second); }))
                    ->set_deliberate()
                    ->wide();
            else
                grid->add(Ui::small_button(fill("Into %d", slot + 1), arm({.restore = pair})))
                    ->set_disabled(played_elsewhere(slot))
                    ->wide();
        }
    }
}

// Each early return disarms and redraws without restoring, so the player has to choose again from
// what the page shows then.
void SavesScreen::restore(const std::string& path, int slot) {
    const SlotLock held = hold_slot(slot);
    if (!as_shown(slot)) return arm({})();
    // Noted before the restore, because active_slot is changed further down and the answer would
    // then be different.
    const bool playing = slot_is_live(game, slot);
    // Nobody here has seen what another computer has saved there: the run moves first, and says why.
    if (playing && !knows_save(slot_path(slot))) {
        // The save moves the running game out of this slot. Nothing is restored on this press.
        save_game(game);
        return arm({})();
    }
    const bool restored = restore_backup(game, path, slot);
    // The order matters: success is tested first, then the failures from the most exact reason to
    // the most general, so a newer save is not reported as a plain failure.
    std::string told = restored                         ? fill("Restored into slot %d.", slot + 1)
                       : is_newer_save(path_from(path)) ? "A newer version of the game made that backup. Only that can "
                                                          "restore it."
                       : may_be_save(path)              ? "It could not be restored: nothing was changed."
                                                        : "That file is not a save.";
    // The run being played goes on, and would soon write over what was restored: it moves to a slot of its own.
    if (restored && playing) {
        // A negative result means no slot was free. The run then goes on in memory without one,
        // and the message tells the player where to pick another.
        game.active_slot = claim_free_slot();
        if (game.active_slot >= 0 && save_game(game))
            told += fill(" The run you are playing moved to slot %d.", game.active_slot + 1);
        else if (shell.stack.front()->kind == PageKind::Setup) // which has no menu
            told += " The run you are playing has no slot now: go back to it and pick one under Save game.";
        else
            told += " The run you are playing has no slot now: pick one under Save game.";
    }
    shell.toast(told);
    // Cleared before the redraw, or the button just used would come back in its confirming form.
    armed_ = {};
    refresh();
}

} // namespace quorvane
