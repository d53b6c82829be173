/*
 * Holds the palette in force and what is worked out from it: contrast, readable inks, boxes and
 * the look of plain controls. The colours are globals that start as theme 0; set_ui_theme
 * overwrites them as a set, and is_dark, readable and make_theme use whatever stands there when
 * they are called. A saved choice passes through theme_choice and resolve_theme to become an id,
 * and takes effect once that id is given to set_ui_theme. make_theme copies colours, so it has to
 * run again after each change.
 */
#include "ui/kit/theme.h"

#include "scene/device.h"
#include "ui/kit/flags.h"
#include "ui/kit/preferences.h"
#include "ui/kit/themes.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane::Ui {

namespace {

// Splits 0xrrggbb into channels from 0 to 1: 0xff8000 gives 1, 0.502 and 0. Red is not masked, so
// the top byte has to be zero, and neither index is checked.
Colour colour_of(int theme, int place) {
    const uint32_t rgb = THEMES[theme][place];
    return {static_cast<float>(rgb >> 16) / 255.0f, static_cast<float>(rgb >> 8 & 255) / 255.0f,
            static_cast<float>(rgb & 255) / 255.0f};
}

// The position doubles as the row in THEMES, so both lists must keep the same order. An unknown id
// gives -1.
int place_of(std::string_view id) {
    const auto found = std::ranges::find(THEME_ORDER, id, &ThemeName::id);
    return found == THEME_ORDER.end() ? -1 : static_cast<int>(found - THEME_ORDER.begin());
}

} // namespace

// The second number is the colour's column in THEMES and has to agree with its position in the
// array of set_ui_theme.
Colour BG = colour_of(0, 0);
Colour PANEL = colour_of(0, 1);
Colour PANEL_HI = colour_of(0, 2);
Colour LINE = colour_of(0, 3);
Colour CHROME = colour_of(0, 4);
Colour TEXT = colour_of(0, 5);
Colour MUTED = colour_of(0, 6);
Colour FAINT = colour_of(0, 7);
Colour ACCENT = colour_of(0, 8);
Colour ACCENT_HI = colour_of(0, 9);
Colour SPOT = colour_of(0, 10);
Colour GOLD = colour_of(0, 11);
Colour SILVER = colour_of(0, 12);
Colour GOOD = colour_of(0, 13);
Colour LINK = colour_of(0, 14);
Colour WARN = colour_of(0, 15);
Colour BAD = colour_of(0, 16);
Colour PLUM = colour_of(0, 17);
// These two are copies, which is why set_ui_theme assigns them again after the rest.
Colour PURSE_COMPANY = LINK;
Colour PURSE_PERSONAL = GOLD;
std::string ui_theme = "modern_light";

void set_ui_theme(std::string_view id) {
    // An unknown id comes back as -1 and is raised to 0, the first theme.
    const int theme = std::max(0, place_of(id));
    ui_theme = THEME_ORDER[theme].id;
    Colour* const palette[] = {&BG,        &PANEL, &PANEL_HI, &LINE,   &CHROME, &TEXT, &MUTED, &FAINT, &ACCENT,
                               &ACCENT_HI, &SPOT,  &GOLD,     &SILVER, &GOOD,   &LINK, &WARN,  &BAD,   &PLUM};
    // A new colour needs a place in this array, this bound and ThemeColours alike.
    for (int place = 0; place < 18; ++place) *palette[place] = colour_of(theme, place);
    PURSE_COMPANY = LINK;
    PURSE_PERSONAL = GOLD;
    Flags::reset_cache();
}

bool is_dark() { return 0.2126 * BG.r + 0.7152 * BG.g + 0.0722 * BG.b < 0.5; }

std::string theme_choice() {
    const std::string choice = preferences().text("ui", "theme", THEME_SYSTEM);
    // A stored id that matches no theme is treated as the system choice.
    return place_of(choice) >= 0 ? choice : std::string(THEME_SYSTEM);
}

void save_theme_pref(std::string_view choice) { set_preference("ui", "theme", std::string(choice)); }

std::string_view resolve_theme(std::string_view choice) {
    // An id passes through unchecked. The result may point into the argument, so that text must
    // outlive it.
    if (choice != THEME_SYSTEM) return choice;
    // A device that does not tell its mode gets the light theme.
    return dark_mode().value_or(false) ? "modern_dark" : "modern_light";
}

// The copy is made while the string from theme_choice still lives.
std::string theme_pref() { return std::string(resolve_theme(theme_choice())); }

std::string theme_label(std::string_view choice) {
    if (choice == THEME_SYSTEM) {
        const std::optional<bool> dark = dark_mode();
        return !dark ? "System default" : *dark ? "System default  ·  dark" : "System default  ·  light";
    }
    const int theme = place_of(choice);
    return std::string(theme < 0 ? choice : THEME_ORDER[theme].name);
}

namespace {

// Of light, as the eye weighs it.
double brightness(Colour colour) {
    // The sRGB curve for all 256 levels, worked out once on first use. Its straight part ends near
    // 0.04, which is level 10.
    static const std::array<double, 256> LIGHT = [] {
        std::array<double, 256> light{};
        for (int i = 0; i < 256; ++i)
            light[i] = i <= 10 ? i / 255.0 / 12.92 : std::pow((i / 255.0 + 0.055) / 1.055, 2.4);
        return light;
    }();
    // Clamping keeps the index within the table, even for colours outside 0 to 1.
    const auto part = [](float value) { return LIGHT[std::lround(std::clamp(value, 0.0f, 1.0f) * 255)]; };
    return 0.2126 * part(colour.r) + 0.7152 * part(colour.g) + 0.0722 * part(colour.b);
}

} // namespace

double contrast(Colour a, Colour b) {
    // With braces minmax returns values; given two temporaries directly, it would return
    // references to them that dangle.
    const auto [dark, light] = std::minmax({brightness(a), brightness(b)});
    // Black on white gives 1.05 / 0.05 = 21; equal colours give 1.
    return (light + 0.05) / (dark + 0.05);
}

Colour ink_on(Colour fill) {
    constexpr Colour WHITE(1, 1, 1), BLACK(0, 0, 0);
    // White wins as soon as it is legible, even where black is a little stronger: on a brightness
    // of 0.18 white has 4.57 and black 4.6, and white is taken.
    return contrast(WHITE, fill) >= LEAST_CONTRAST || contrast(WHITE, fill) > contrast(BLACK, fill) ? WHITE : BLACK;
}

Colour readable(Colour ink, Colour ground) {
    // Near 0.18 black and white contrast equally, at about 4.58, so the end chosen here can always
    // reach LEAST_CONTRAST.
    const Colour end = brightness(ground) < 0.18 ? Colour(1, 1, 1) : Colour(0, 0, 0);
    Colour found = ink;
    // Each step mixes from the original ink, 4% further each time, so the first legible mix is the
    // one closest to it. Step 25 is the end colour itself.
    for (int step = 1; step <= 25 && contrast(found, ground) < LEAST_CONTRAST; ++step)
        found = ink.mixed(end.with_alpha(ink.a), 0.04f * static_cast<float>(step));
    return found;
}

// Only the theme's own inks stand on cards and pages; any other colour was picked for a ground of its own, such as felt
// or a picture. Of cards and what lies behind them, the one counts on which less can be read.
Colour readable(Colour ink) {
    // Compared by value with the present palette, so an ink kept from an earlier theme may not be
    // found and then returns unchanged.
    const Colour inks[] = {MUTED, FAINT, ACCENT, ACCENT_HI, SPOT, GOLD, SILVER, GOOD, LINK, WARN, BAD, PLUM};
    return std::ranges::find(inks, ink) == std::end(inks) ? ink : readable(ink, is_dark() ? PANEL : BG);
}

StyleBox _box(Colour fill, double radius, Colour border, double width) {
    return {.fill = fill,
            .radius = static_cast<float>(radius),
            .border = static_cast<float>(width),
            .border_colour = border};
}

StyleBox _pad(StyleBox box, double across, double down) {
    const auto x = static_cast<float>(across);
    const auto y = static_cast<float>(down);
    box.margin = {x, y, x, y};
    return box;
}

StyleBox _button_box(Colour fill, Colour border) {
    StyleBox box = _pad(_box(fill, RADIUS, border, 1), 18, 14);
    box.shadow = {.colour = {0.08f, 0.15f, 0.3f, 0.1f}, .size = 4, .y = 2};
    return box;
}

StyleBox _pressed_box(Colour fill, Colour border) {
    StyleBox box = _button_box(fill, border);
    box.shadow = {};
    // The text moves down while the height stays: 14 + 14 becomes 16 + 12.
    box.margin.top += 2;
    box.margin.bottom -= 2;
    return box;
}

// The default fill is evaluated at each call, so it is the PANEL of the present theme.
StyleBox card_box(Colour fill) {
    StyleBox box = _box(fill, 20, LINE, 1);
    box.shadow = {.colour = {0.06f, 0.14f, 0.25f, 0.08f}, .size = 10, .y = 4};
    return box;
}

Theme make_theme() {
    Theme theme;
    theme.text_size = FONT_M;
    theme.spacing = 10;
    theme.text = TEXT;
    theme.panel = card_box();

    // A pale border on a dark page would outshine the main button.
    const bool dark = is_dark();
    theme.button[ButtonLook::Normal] = {_button_box(PANEL_HI, dark ? PANEL_HI.lighter(0.12f) : Colour("#d9cdb4")),
                                        TEXT};
    // The ink is tested on the very fill of its box; change the shade in both places or the
    // contrast is measured on the wrong ground.
    theme.button[ButtonLook::Hover] = {
        _button_box(PANEL_HI.darker(0.05f), dark ? PANEL_HI.lighter(0.24f) : Colour("#c9bc9f")),
        readable(ACCENT, PANEL_HI.darker(0.05f))};
    theme.button[ButtonLook::Pressed] = {_pressed_box(PANEL_HI.darker(0.15f), ACCENT),
                                         readable(ACCENT, PANEL_HI.darker(0.15f))};
    theme.button[ButtonLook::Disabled] = {_button_box(BG, LINE), readable(FAINT, BG)};

    theme.field.normal = _pad(_box(PANEL, RADIUS_S, LINE, 1), 14, 10);
    theme.field.focused = _pad(_box(PANEL, RADIUS_S, ACCENT, 2), 14, 10);
    theme.field.text = TEXT;
    theme.field.placeholder = readable(FAINT, PANEL);
    theme.field.caret = ACCENT;
    theme.field.selection = ACCENT.with_alpha(0.3f);
    return theme;
}

} // namespace quorvane::Ui
