#include "scene/endings.h"

#include "scene/device.h"

#include <csignal>
#include <cstring>

#include <SDL.h>

namespace quorvane {
namespace {

// What Xlib does itself: it reports, and ends the program.
int (*xlib_loses_display)(void* display) = nullptr;
int (*xlib_refuses)(void* display, void* error) = nullptr;

// Both are called from within whatever asked the X server last, and Xlib holds its locks: nobody may ask it anything.
int display_lost(void* display) {
    app_events().paused.emit();
    return xlib_loses_display ? xlib_loses_display(display) : 0;
}
int request_refused(void* display, void* error) {
    app_events().paused.emit();
    return xlib_refuses ? xlib_refuses(display, error) : 0;
}

template <class Handler> void come_before(Handler& xlibs, Handler ours, void* xlib, const char* setter) {
    const auto set = reinterpret_cast<Handler (*)(Handler)>(SDL_LoadFunction(xlib, setter));
    if (!set) return;
    if (const Handler before = set(ours); before != ours) xlibs = before;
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
    come_before(xlib_loses_display, &display_lost, xlib, "XSetIOErrorHandler");
    come_before(xlib_refuses, &request_refused, xlib, "XSetErrorHandler"); // an ending desktop may destroy the window
}

} // namespace quorvane
