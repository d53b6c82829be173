// Every page is made of these builders: each makes one ready control in the present palette, for the caller to add
// where it wants, and to change further if it must.
//
//     auto* card = add_card();
//     card->add(Ui::stat_row("Cash", fmt_money(game.cash()), Ui::money_color(game.cash())));
//     card->add(Ui::buy_button("Borrow", [this] { take_loan(game, 1e6); refresh(); }));
//
// Only buttons, chips and fields take the pointer, and let drags go on, so a page scrolls from anywhere on it.
#pragma once

#include "scene/scene.h"
#include "ui/kit/theme.h"

namespace quorvane {

struct Game;

namespace Ui {

using Callback = std::function<void()>;

// --- Containers and space; all take the full width ---

Column* vbox(double spacing = 10);
Row* hbox(double spacing = 10);
Grid* grid(int columns, double spacing = 8);
// Grids with so many abreast on a phone, and more in a wide card. Chips: as many as their words leave room for.
Grid* chips(int on_a_phone);
Grid* tiles(int on_a_phone, double least_width, double spacing = 8); // as many as keep this width
ScrollArea* scroll();
Margin* margin(double left, double top, double right, double bottom);
Control* spacer(); // pushes its neighbours in a row apart
Control* gap(double height);
Control* separator();

// The column inside a new card. What joins the page is the card itself: add(card_root(column)).
Column* card(Colour fill = PANEL);
Panel* card_root(Column* card);
// Keeps a card's button, and what follows it, at the card's lower edge where its neighbours are higher.
template <class T> T* at_foot(T* control) {
    control->tall()->fit_y(Fit::End);
    return control;
}

// --- Text ---

// One line as wide as its text; bold in GOOD, ACCENT and BAD.
Label* label(std::string text, double size = FONT_M, Colour colour = TEXT, TextAlign align = TextAlign::Left);
// One bold line that is cut to the width there is.
Label* title(std::string text, double size = FONT_L, Colour colour = TEXT, TextAlign align = TextAlign::Left);
Label* wrap_label(std::string text, double size = FONT_S, Colour colour = MUTED);
Label* wrap_title(std::string text, double size = FONT_L, Colour colour = TEXT);
Label* heading(std::string_view text);            // in capitals
Label* hero_amount(double amount, Colour colour); // every digit, in the largest type that fits on a phone
Row* stat_row(std::string key, std::string value, Colour value_colour = TEXT, double size = FONT_S);
Column* big_stat(std::string_view caption, std::string value, Colour colour = TEXT);
std::string star_text(int count); // of five
Label* stars(int count, double size = FONT_S);

Colour money_color(double amount);
Colour cash_color(double amount); // red below zero

// --- Pills ---

Panel* pill(std::string text, Colour colour);
Panel* level_pill(int level);
// How far a value lies above or below another one that is not 0. The pattern takes an arrow and the per cent.
Panel* change_pill(std::string_view pattern, double value, double base);
// Whose money: the company's, or the founder's own.
Panel* purse_pill(bool company);
// Above a button that spends: whose money it takes, and how much there is.
Row* purse_bar(const Game& game, bool company);

// --- Buttons ---

Button* button(std::string text, Callback pressed = nullptr, double least_width = 0);
Button* small_button(std::string text, Callback pressed = nullptr, double least_width = 0);
Button* primary_button(std::string text, Callback pressed = nullptr); // the page's main step
Button* solid_button(std::string text, Colour colour, Callback pressed = nullptr, bool small = false);
Button* buy_button(std::string text, Callback pressed = nullptr, bool small = false);
Button* sell_button(std::string text, Callback pressed = nullptr, bool small = false);
// Leads to another page, or does what is one choice among several.
Button* nav_button(std::string text, Callback pressed = nullptr, bool small = false);
Button* back_button(Callback pressed);
Button* tinted_button(std::string text, Colour tint, Callback pressed = nullptr);
Button* danger_button(std::string text, Callback pressed = nullptr);
Button* confirm_button(std::string text, Callback pressed = nullptr); // the second step; a double click stops before it
// Both show a state that the page keeps: the callback changes it, and the page's rebuild shows the change.
Button* toggle(std::string text, bool on, Callback pressed, Colour tint = TRANSPARENT);
Button* chip(std::string text, bool on, Callback pressed, Picture icon = {}, bool tint_icon = true);

// A card among others to choose from: the chosen one wears a frame.
void frame_chosen(Column* card, bool chosen, Colour colour = ACCENT);
// Such a card with a picture, which may be missing, and a button.
Column* picture_choice(PictureView* picture, bool chosen, const Callback& pick);

// --- Values ---

// A bar filled by a share from 0 to 1.
Panel* meter(double value, Colour colour = ACCENT, double height = 10);
void set_meter(const Weak<Panel>& meter, double value);

struct StepperOptions {
    std::function<std::string(double)> formatter = nullptr;
    double min = 0;
    double max = 1e12;
};
// Tells the number after a step; the page stores it and rebuilds.
Row* stepper(double value, double step, std::function<void(double)> changed, const StepperOptions& options = {});

} // namespace Ui
} // namespace quorvane
