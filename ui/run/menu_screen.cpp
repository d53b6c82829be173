/*
 * Draws the menu behind the running game and passes its taps on to the shell, the sound settings
 * and the guide. Each refresh builds the whole page again from the current state, and the buttons
 * that change something on the page itself are wrapped in then_refresh so that the change shows.
 * The page keeps one piece of state of its own, whether starting over has been asked for once.
 */
#include "ui/run/menu_screen.h"

#include "base/text.h"
#include "catalogue/title.h"
#include "scene/device.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"
#include "ui/run/guide.h"

#include <algorithm>

namespace quorvane {

// constinit makes the compiler insist on a constant initial value, so the address is set before
// any code runs, whatever the order in which other statics are set up.
constinit const std::string_view MenuScreen::PRIVACY_URL = QUORVANE_PRIVACY_URL;

Page* make_menu_screen(Shell& shell) { return make<MenuScreen>(shell); }

void MenuScreen::refresh() {
    const int offset = begin_rebuild();
    head();
    actions();
    begin_beside();
    add_heading("INTERFACE");
    themes();
    add_heading("SOUND");
    sound();
    help();
    if (!PRIVACY_URL.empty()) {
        add_heading("PRIVACY");
        privacy();
    }
    end_rebuild(offset);
}

void MenuScreen::head() {
    constexpr double WIDTH = 640;
    Column* card = add_card();
    card->add(Ui::back_button([this] { shell.pop_screen(); }))->fit_x(Fit::Begin);
    // Where there is no picture, the game's title is written out in its place.
    if (PictureView* scene = IconView::cover("branding", "main_image", 0))
        card->add(scene)->show_at_least(1)->set_min_width(WIDTH)->fit_x(Fit::Centre);
    else
        card->add(Ui::title(std::string(Db::GAME_TITLE), Ui::FONT_L, Ui::TEXT, TextAlign::Centre));
    card->add(Ui::stat_row("Company", game.company_name()));
    card->add(Ui::stat_row("Date", date_string(game)));
    card->add(Ui::stat_row("Months played", fill("%d", game.months_elapsed)));
}

// Starting over takes two taps. The first sets confirm_new_ and redraws, and only then is the
// confirming button there to be pressed. Nothing here sets the flag back, so the question stays
// open for as long as this page exists.
void MenuScreen::actions() {
    Column* card = add_card();
    card->add(Ui::button("Save game", [this] { shell.push_screen(make_saves_screen(shell, "save")); }));
    card->add(Ui::button("Load game", [this] { shell.push_screen(make_saves_screen(shell, "load")); }))
        ->set_disabled(!writes_aside() && !has_save()); // one that is being written counts
    if (!confirm_new_) {
        card->add(Ui::danger_button("New game...", then_refresh([this] { confirm_new_ = true; })))
            ->set_text_clipped(true);
        return;
    }
    card->add(Ui::solid_button("Confirm: start over", game.active_slot >= 0 ? Ui::LINK : Ui::BAD,
                               [this] { shell.show_setup(); }))
        ->set_deliberate()
        ->set_text_clipped(true);
    // A slot number below zero means that the run is kept nowhere, hence the warning. Slots count
    // from 0 in the code and from 1 for the player, so slot 0 is shown as 1.
    if (game.active_slot >= 0)
        card->add(
            Ui::wrap_label(fill("This run is kept in slot %d, and you can load it again.", game.active_slot + 1)));
    else
        card->add(Ui::wrap_label("This discards the current run. There is no undo.", Ui::FONT_S, Ui::BAD));
}

// A new theme drops all pages, this one too.
void MenuScreen::themes() {
    const std::string chosen = Ui::theme_choice();
    // The tap handler keeps id as a view, so it must point at text that outlives the chip; never
    // pass it a local string.
    const auto theme_chip = [&](std::string_view id) {
        return Ui::chip(Ui::theme_label(id), id == chosen, [this, id] { shell.apply_ui_theme(id); });
    };
    Column* card = add_card();
    card->add(theme_chip(Ui::THEME_SYSTEM));
    card->add(Ui::separator());
    Grid* grid = card->add(Ui::grid(3));
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) grid->add(theme_chip(theme.id));
    if (dark_mode())
        card->add(Ui::wrap_label("System default follows your device. Pick any other and it stays put.", Ui::FONT_XS,
                                 Ui::FAINT));
}

void MenuScreen::sound() {
    Column* card = add_card();
    // Each handler remembers the state that was drawn and sets the opposite. The redraw afterwards
    // is what makes the next tap work, for without it a second tap would set the same value again.
    const auto add_switch = [&](std::string name, bool on, void (*set)(bool)) {
        card->add(Ui::toggle(std::move(name), on, then_refresh([on, set] { set(!on); })));
    };
    add_switch("Music", Sfx::music_on(), Sfx::set_music);
    add_switch("Sound effects", Sfx::sfx_on(), Sfx::set_sfx);
}

void MenuScreen::help() {
    // Decides where the heading goes: with a tutorial on offer it stays with that card ahead of
    // the rows, otherwise the rows begin first and the heading leads them.
    const bool guided = game.mode == "business" && !game.rules.no_building();
    if (!guided) begin_rows();
    add_heading("HOW TO PLAY");
    if (guided) offer_tutorial();
    begin_rows();
    Guide::add_sections(*body);
}

void MenuScreen::offer_tutorial() {
    Column* card = add_card();
    card->add(Ui::wrap_label("New here? The guided opening walks the first ten minutes with you: build, stock, first "
                             "sale, first margin."));
    card->add(Ui::nav_button("Replay the guided opening", [this] {
        Shell& around = shell; // this page goes first
        around.pop_screen();
        around.start_tutorial(true);
    }));
}

void MenuScreen::privacy() {
    // A copy that the button's handler takes along, so it can still name the address in the
    // message when no browser opens.
    const std::string address(PRIVACY_URL);
    Column* card = add_card();
    card->add(Ui::wrap_label("This game shows ads, and the ad network reads your device's advertising ID to choose "
                             "them. The policy explains what is collected and how to opt out."));
    card->add(Ui::button("Privacy policy", [this, address] {
        if (!open_address(address)) shell.toast("Could not open a browser. The policy is at " + address);
    }));
    card->add(Ui::wrap_label(address, Ui::FONT_XS, Ui::FAINT));
}

} // namespace quorvane
