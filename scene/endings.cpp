#include "scene/endings.h"

#include "scene/device.h"

#include <csignal>
#include <cstring>

#include <SDL.h>

namespace quorvane {
namespace {

// Xlib ends the program in either of two handlers, which are told of the display and one also of an error.
template <class... Told> using Handler = int (*)(void* display, Told...);
template <class... Told> Handler<Told...> xlib_reports = nullptr;

// Called from within whatever asked the X server last. Xlib holds its locks, so nobody may ask it anything here.
template <class... Told> int display_lost(void* display, Told... told) {
    app_events().paused.emit();
    return xlib_reports<Told...> ? xlib_reports<Told...>(display, told...) : 0;
}

template <class... Told> void come_before(void* xlib, const char* setter) {
    using SetHandler = Handler<Told...> (*)(Handler<Told...>);
    const auto set = reinterpret_cast<SetHandler>(SDL_LoadFunction(xlib, setter));
    if (!set) return;
    const Handler<Told...> ours = display_lost<Told...>;
    if (const Handler<Told...> before = set(ours); before != ours) xlib_reports<Told...> = before;
}

} // namespace

void outlive_terminal() {
#ifndef _WIN32
    // Whoever started the program with nohup wants it to stay.
    if (std::signal(SIGHUP, SIG_IGN) != SIG_IGN) std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });
    // What is said to a program that went with the terminal, or to the display, must not end this one before it saves.
    if (std::signal(SIGPIPE, SIG_IGN) != SIG_IGN) std::signal(SIGPIPE, [](int) {});
#endif
}

void outlive_display() {
    const char* driver = SDL_GetCurrentVideoDriver();
    if (!driver || std::strcmp(driver, "x11") != 0) return;
    // The library that SDL itself has opened. It stays open for as long as the program runs.
    void* const xlib = SDL_LoadObject("libX11.so.6");
    if (!xlib) return;
    come_before(xlib, "XSetIOErrorHandler");
    come_before<void*>(xlib, "XSetErrorHandler"); // a desktop that ends may destroy the window first
}

} // namespace quorvane
