// What the keyboard's layouts make of a shortcut, and of the text that comes with it.
#include "scene/window.h"

#include <gtest/gtest.h>

#include <cstring>
#include <string>
#include <vector>

#include <SDL.h>

using namespace quorvane;

namespace {

// One case: the first members are what SDL is made to report, the last three what must come out of
// it. The place is where the key lies on the keyboard, the letter what the layout puts there, and
// the two differ in most of the cases.
struct Stroke {
    const char* layout;
    SDL_Scancode place;
    SDL_Keycode letter;
    int held;
    const char* text; // that SDL tells of right after the key
    Key key;
    bool command;
    std::string typed;
};

SDL_Event key_down(const Stroke& stroke) {
    SDL_Event event{};
    event.type = SDL_KEYDOWN;
    event.key.keysym = {stroke.place, stroke.letter, Uint16(stroke.held), 0};
    return event;
}

SDL_Event text_event(const char* text) {
    SDL_Event event{};
    event.type = SDL_TEXTINPUT;
    // Copies one byte less than fits. The event was zeroed above, so the text ends with a null
    // even when it is cut.
    std::strncpy(event.text.text, text, sizeof event.text.text - 1);
    return event;
}

// An SDL 2 that stands on SDL 3 counts its versions from .50 on, and crashes where a program itself sends text.
class Keys : public testing::Test {
    void SetUp() override {
        SDL_version sdl;
        SDL_GetVersion(&sdl);
        if (sdl.patch >= 50) GTEST_SKIP() << "This SDL takes no text from a program.";
    }
};

} // namespace

TEST_F(Keys, a_shortcut_lies_where_the_layout_has_its_letter_or_else_where_the_latin_one_is) {
    constexpr int CTRL = KMOD_LCTRL;
    // A Latin letter decides by itself: the French q lies where A is and is still Other, and so is
    // the Turkish ö on the place of X. The Russian 0x444 is not Latin, so its place makes it A.
    // Ctrl together with the right Alt is AltGr, which types and is no command.
    const Stroke cases[] = {
        {"US", SDL_SCANCODE_A, 'a', CTRL, "", Key::A, true, ""},
        {"Russian", SDL_SCANCODE_A, 0x444, CTRL, "ф", Key::A, true, ""},
        {"Russian, without a shortcut", SDL_SCANCODE_Z, 0x44f, CTRL, "я", Key::Other, true, ""},
        {"Russian, typing", SDL_SCANCODE_A, 0x444, 0, "ф", Key::A, false, "ф"},
        {"Greek", SDL_SCANCODE_C, 0x3c8, CTRL, "ψ", Key::C, true, ""},
        {"Hebrew", SDL_SCANCODE_V, 0x5d4, CTRL, "ה", Key::V, true, ""},
        {"Arabic, another letter with shift", SDL_SCANCODE_A, 0x634, CTRL | KMOD_LSHIFT, "ِ", Key::A, true, ""},
        {"French", SDL_SCANCODE_Q, 'a', CTRL, "", Key::A, true, ""},
        {"French, Q", SDL_SCANCODE_A, 'q', CTRL, "", Key::Other, true, ""},
        {"Turkish F, whose X lies elsewhere", SDL_SCANCODE_X, 0xf6, CTRL, "", Key::Other, true, ""},
        {"Polish AltGr", SDL_SCANCODE_A, 'a', KMOD_RALT, "ą", Key::A, false, "ą"},
        {"Polish AltGr that is told as Ctrl and Alt", SDL_SCANCODE_A, 'a', CTRL | KMOD_RALT, "ą", Key::A, false, "ą"},
        {"an input method that ends its word first", SDL_SCANCODE_A, 'a', CTRL, "né", Key::A, true, "né"},
        {"an arrow", SDL_SCANCODE_LEFT, SDLK_LEFT, CTRL, "", Key::Left, true, ""},
    };
    Window window({.display = Display::Offscreen});
    for (const Stroke& c : cases) {
        // Both events are in the queue before the pump runs, so it can see that the text belongs
        // to the key. An empty text means that no text event is sent at all.
        SDL_Event down = key_down(c), text = text_event(c.text);
        SDL_PushEvent(&down);
        if (*c.text) SDL_PushEvent(&text);
        std::vector<KeyEvent> keys;
        std::string typed;
        window.pump([&](const InputEvent& event) {
            if (const auto* key = std::get_if<KeyEvent>(&event)) keys.push_back(*key);
            if (const auto* words = std::get_if<TextEvent>(&event)) typed += words->text;
        });
        // Stops here on a wrong count, because the lines below read keys[0].
        ASSERT_EQ(keys.size(), 1u) << c.layout;
        EXPECT_EQ(keys[0].key, c.key) << c.layout;
        EXPECT_EQ(keys[0].command, c.command) << c.layout;
        EXPECT_EQ(typed, c.typed) << c.layout;
    }
}

TEST_F(Keys, only_the_shortcuts_own_letter_is_not_typed) {
    Window window({.display = Display::Offscreen});
    SDL_Event down = key_down({.place = SDL_SCANCODE_A, .letter = 0x444, .held = KMOD_LCTRL});
    SDL_Event up = down;
    up.type = SDL_KEYUP;
    SDL_Event text = text_event("ф");
    // The key goes up before the text arrives, so the text is no longer the shortcut's own and
    // must be typed. In the cases above the same letter came right after the key and was
    // swallowed.
    for (SDL_Event* event : {&down, &up, &text}) SDL_PushEvent(event);
    std::string typed;
    window.pump([&](const InputEvent& event) {
        if (const auto* words = std::get_if<TextEvent>(&event)) typed += words->text;
    });
    EXPECT_EQ(typed, "ф");
}
