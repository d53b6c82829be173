// The one window and its canvas, whose units follow the window: at least 720 × 1280 of them fit into it. A window may
// also stand off-screen, where all works but the showing, or be headless, where there are no pictures either.
#pragma once

#include "base/geometry.h"
#include "base/signal.h"
#include "image/image.h"
#include "scene/canvas.h"
#include "scene/events.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>

namespace quorvane {

enum class Display : unsigned char { Window, Offscreen, Headless };

struct WindowOptions {
    std::string title = "Quorvane";
    Display display = Display::Window;
    bool developer = false; // starts at 720 × 1280, goes off-screen without a display, and does not wait there
};

class Window {
  public:
    // Ends the program with code 1 when no display can be opened, unless a developer asked.
    explicit Window(const WindowOptions& options = {});
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;
    static Window* current(); // none in tests and tools that only draw

    Display display() const;
    Vec2 size() const;    // the canvas in UI units, as real numbers
    double scale() const; // device pixels for one unit
    // In device pixels; in force from the next frame on.
    void set_size(int width, int height);
    // Told once for each changed size, before that frame's updates.
    Signal<> resized;

    // Hands over what the player did since the last call, in order. What happens to the program itself goes to
    // `app_events`.
    void pump(const std::function<void(const InputEvent&)>& handler);
    // Waits for the next frame and tells how many seconds the last one took. Frames follow each other sixty times a
    // second, or after `rest` seconds at the latest when nothing happens before. Without pacing they follow at once,
    // and each counts as a sixtieth of a second at least.
    double next_frame(double rest = 0);
    static constexpr double FRAME = 1.0 / 60;
    void set_pacing(bool on);

    using Draw = std::function<void(Canvas&)>;
    // Whether anybody could see what it shows: it is neither hidden nor minimised.
    bool seen() const;
    // Draws and shows the whole canvas.
    void show(const Draw& draw);
    // Whether the system lost what was shown last.
    bool take_lost();

    // What `draw` draws, as a picture of the window's size; none when headless.
    std::optional<Image> capture(const Draw& draw);
    bool can_capture() const { return display() != Display::Headless; }

    // The input method and a phone's keyboard, for a text field in this place.
    void start_typing(const Rect& field);
    void stop_typing();

  private:
    struct Inner;
    std::unique_ptr<Inner> inner_;
};

} // namespace quorvane
