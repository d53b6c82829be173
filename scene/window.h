// The one window and its canvas, whose units follow the window: 720 × 1280 of them fit into it at least. A window may also
// stand off-screen, where all works but the showing, or be headless, where there are no pictures either.
#pragma once

#include "base/geometry.h"
#include "base/signal.h"
#include "scene/canvas.h"
#include "scene/events.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>

namespace quorvane {

class Image;

enum class Display : unsigned char { Window, Offscreen, Headless };

struct WindowOptions {
    std::string title = "Quorvane";
    Display display = Display::Window;
    bool developer = false; // starts at 720 × 1280 and may fall back to off-screen
};

class Window {
  public:
    // Without a display this ends the program with code 1, or goes off-screen for a developer.
    explicit Window(const WindowOptions& options = {});
    ~Window();

    Display display() const;
    Vec2 size() const;        // of the canvas, in UI units, as real numbers
    double scale() const;     // device pixels for one unit
    PixelRect pixels() const; // the window in device pixels
    // In force from the next frame on, in device pixels.
    void set_size(int width, int height);
    // Told once for each changed size, before that frame's updates.
    Signal<> resized;

    // Hands over what happened since the last call, in order. Places are in UI units. The application's own events
    // (paused, resumed, close, back) go to `device()`.
    void pump(const std::function<void(InputEvent&)>& handler);

    using Draw = std::function<void(Canvas&)>;
    // Draws and shows the whole canvas.
    void present(const Draw& draw);
    // Set when the picture on the screen was lost or a size changed: the next frame must be presented.
    bool take_redraw();
    // Sleeps until a sixtieth of a second has passed since the last call. With pacing off it returns at once.
    void pace();
    void set_pacing(bool on);
    bool pacing() const;

    // What `draw` draws, as a picture of the window's size; none when headless.
    bool can_capture() const;
    std::optional<Image> capture(const Draw& draw);

    // While a text field has the focus: the input method and a phone's keyboard. `field` is where the text stands.
    void start_typing(const Rect& field);
    void stop_typing();

  private:
    struct Inner;
    std::unique_ptr<Inner> inner_;
};

} // namespace quorvane
