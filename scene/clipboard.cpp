/*
 * Passes text to and from SDL's clipboard while video is initialised; otherwise, or when SDL
 * refuses a write, the text goes into a string kept here.
 */
#include "scene/clipboard.h"

#include <SDL.h>

namespace quorvane {

namespace {
std::string own_clipboard;
bool has_window() { return SDL_WasInit(SDL_INIT_VIDEO) != 0; }
} // namespace

std::string clipboard() {
    if (!has_window()) return own_clipboard;
    char* text = SDL_GetClipboardText();
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void set_clipboard(const std::string& text) {
    if (!has_window() || SDL_SetClipboardText(text.c_str()) != 0) own_clipboard = text;
}

} // namespace quorvane
