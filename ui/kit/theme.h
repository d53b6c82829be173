// The look that the whole game reads by meaning: a palette of eighteen colours, the twelve themes that replace it as a
// set, sizes, and the boxes made of them. Controls keep the colours they were built with, so read the palette at each
// build and never copy it into a static.
#pragma once

#include "base/colour.h"
#include "scene/theme.h"

#include <span>
#include <string>
#include <string_view>

namespace quorvane::Ui {

extern Colour BG;        // behind all cards; tracks of meters, boxes of steppers, charts
extern Colour PANEL;     // cards, text fields
extern Colour PANEL_HI;  // plain buttons, chips that are off
extern Colour LINE;      // hairlines and borders
extern Colour CHROME;    // the bars of the shell
extern Colour TEXT;      // main text
extern Colour MUTED;     // secondary text
extern Colour FAINT;     // captions and hints
extern Colour ACCENT;    // the brand's green
extern Colour ACCENT_HI; // the same, on the shell's bars
extern Colour SPOT;      // creators and audiences
extern Colour GOLD;      // personal money, stars
extern Colour SILVER;    // a neutral part of a chart
extern Colour GOOD;      // gains, buying
extern Colour LINK;      // actions and what is selected
extern Colour WARN;      // warnings
extern Colour BAD;       // losses, selling, going back
extern Colour PLUM;

extern Colour PURSE_COMPANY;  // marks the company's money
extern Colour PURSE_PERSONAL; // marks the founder's own

// Sizes in UI units
inline constexpr double FONT_XS = 22;
inline constexpr double FONT_S = 26;
inline constexpr double FONT_M = 30;
inline constexpr double FONT_L = 38;
inline constexpr double FONT_XL = 50;
inline constexpr double FONT_HERO = 64;
inline constexpr double TAP = 72;   // height of a button
inline constexpr double TAP_S = 58; // height of a small button or a chip
inline constexpr double RADIUS = 14;
inline constexpr double RADIUS_S = 10;
inline constexpr double BANNER_H = 260; // of pictures at the head of pages
// No card on a phone is so wide. From here on pictures are lower, and more stands side by side.
inline constexpr double WIDE_CARD = 800;

// --- Themes ---

struct ThemeName {
    std::string_view id;
    std::string_view name;
};
extern const std::span<const ThemeName> THEME_ORDER;       // all that can be picked
inline constexpr std::string_view THEME_SYSTEM = "system"; // follows the device's dark mode
extern std::string ui_theme;                               // the one applied last

// An unknown id applies "modern_light". What is on the screen already shows it after its next rebuild.
void set_ui_theme(std::string_view id);
bool is_dark();

// What the player chose: "system" or an id.
std::string theme_choice();
void save_theme_pref(std::string_view choice);
// The id of the theme that a choice stands for on this device, now.
std::string_view resolve_theme(std::string_view choice);
std::string theme_pref();
std::string theme_label(std::string_view choice);

// --- Contrast ---

inline constexpr double LEAST_CONTRAST = 4.5; // for anything that is read

double contrast(Colour a, Colour b); // 1 to 21
// Black or white ink for a solid fill.
Colour ink_on(Colour fill);
// The colour itself where it can be read, else the nearest one that can. Without a ground it is for cards and pages.
Colour readable(Colour ink, Colour ground);
Colour readable(Colour ink);

// --- Boxes ---

StyleBox _box(Colour fill, double radius, Colour border = TRANSPARENT, double width = 0);
StyleBox _pad(StyleBox box, double across, double down);
StyleBox _button_box(Colour fill, Colour border);
StyleBox _pressed_box(Colour fill, Colour border); // sinks by two units
StyleBox card_box(Colour fill = PANEL);

// What plain controls look like in the present palette; `Theme::install` puts it in force.
Theme make_theme();

} // namespace quorvane::Ui
