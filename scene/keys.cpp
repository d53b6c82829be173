/*
 * Turns an SDL key press or release into a KeyEvent, and tells when a letter pressed as a shortcut
 * should not count as text. The code passes through latin(), which swaps a non-Latin letter for
 * the Latin one at the same place, and then through key_of(). Both public functions judge
 * shortcuts by commands(), so they agree on what one is.
 */
#include "scene/keys.h"

namespace quorvane {
namespace {

Key key_of(SDL_Keycode code) {
    switch (code) {
    case SDLK_ESCAPE:
        return Key::Escape;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        return Key::Enter;
    case SDLK_BACKSPACE:
        return Key::Backspace;
    case SDLK_DELETE:
        return Key::Delete;
    case SDLK_LEFT:
        return Key::Left;
    case SDLK_RIGHT:
        return Key::Right;
    case SDLK_UP:
        return Key::Up;
    case SDLK_DOWN:
        return Key::Down;
    case SDLK_HOME:
        return Key::Home;
    case SDLK_END:
        return Key::End;
    case SDLK_TAB:
        return Key::Tab;
    case SDLK_SPACE:
        return Key::Space;
    case SDLK_PAGEUP:
        return Key::PageUp;
    case SDLK_PAGEDOWN:
        return Key::PageDown;
    case SDLK_a:
        return Key::A;
    case SDLK_c:
        return Key::C;
    case SDLK_v:
        return Key::V;
    case SDLK_x:
        return Key::X;
    default:
        return Key::Other;
    }
}

#ifdef __APPLE__
constexpr int COMMAND = KMOD_GUI, WORD = KMOD_ALT, OTHER_LETTERS = 0;
#else
constexpr int COMMAND = KMOD_CTRL, WORD = KMOD_CTRL;
constexpr int OTHER_LETTERS = KMOD_ALT | KMOD_MODE; // AltGr, which some systems tell as Ctrl and Alt
#endif

// Each modifier mask holds a left and a right bit, so either key will do.
bool commands(const SDL_Keysym& key) { return (key.mod & COMMAND) != 0 && (key.mod & OTHER_LETTERS) == 0; }

// Latin letters end where the Greek ones begin; signs that no letter has stand further up.
bool is_other_letter(SDL_Keycode code) {
    constexpr SDL_Keycode GREEK = 0x370;
    // Arrows and other keys without a character have the scancode bit set, which would also put
    // them above GREEK. "é" at 0xE9 stays below, Cyrillic "с" at 0x441 counts.
    return code >= GREEK && (code & SDLK_SCANCODE_MASK) == 0;
}

// Where the layout has other letters, a shortcut lies where the Latin one does.
SDL_Keycode latin(const SDL_Keysym& key) {
    // Latin letters keep the layout's own place for them.
    if (!is_other_letter(key.sym)) return key.sym;
    switch (key.scancode) {
    case SDL_SCANCODE_A:
        return SDLK_a;
    case SDL_SCANCODE_C:
        return SDLK_c;
    case SDL_SCANCODE_V:
        return SDLK_v;
    case SDL_SCANCODE_X:
        return SDLK_x;
    default:
        return key.sym;
    }
}

} // namespace

KeyEvent key_event(const SDL_KeyboardEvent& event) {
    const int held = event.keysym.mod;
    return {key_of(latin(event.keysym)), event.type == SDL_KEYDOWN, (held & KMOD_SHIFT) != 0, commands(event.keysym),
            (held & WORD) != 0};
}

bool types_nothing(const SDL_KeyboardEvent& event) {
    // Holds for each non-Latin letter, not just the four places that latin() maps.
    return commands(event.keysym) && is_other_letter(event.keysym.sym);
}

} // namespace quorvane
