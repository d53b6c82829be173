#include "scene/endings.h"

#include "scene/device.h"

#include <csignal>
#include <cstring>

#include <SDL.h>

namespace quorvane {
namespace {

using DisplayLost = int (*)(void* display);
DisplayLost xlib_reports = nullptr;

// Called from within whatever asked the X server last. Xlib holds its locks, so nobody may ask it anything here.
int display_lost(void* display) {
    app_events().paused.emit();
    return xlib_reports ? xlib_reports(display) : 0;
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
    using SetHandler = DisplayLost (*)(DisplayLost);
    const auto set = reinterpret_cast<SetHandler>(SDL_LoadFunction(xlib, "XSetIOErrorHandler"));
    if (!set) return;
    if (const DisplayLost before = set(display_lost); before != display_lost) xlib_reports = before;
}

} // namespace quorvane
