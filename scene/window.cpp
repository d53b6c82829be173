#include "scene/window.h"

#include "base/clock.h"
#include "base/log.h"
#include "base/text.h"
#include "image/codec.h"
#include "scene/device.h"
#include "scene/endings.h"
#include "scene/keys.h"
#include "scene/picture_source.h"
#include "scene/program.h"
#include "scene/raster.h"
#include "scene/renderer.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>
#include <vector>

namespace quorvane {
namespace {

Window* current_window = nullptr;

constexpr double LEAST_WIDTH = 720, LEAST_HEIGHT = 1280;      // UI units
constexpr int64_t BEAT = 1e6 * Window::FRAME;                 // in microseconds
constexpr double ASLEEP = 2;                                  // seconds; no frame takes that long
constexpr std::size_t PHONE_PICTURES = std::size_t(96) << 20; // bytes
constexpr int64_t MOST_DECODING = 8000;                       // microseconds that a frame waits

PointerEvent::Button button_of(int sdl) {
    return sdl == SDL_BUTTON_LEFT     ? PointerEvent::Left
           : sdl == SDL_BUTTON_RIGHT  ? PointerEvent::Right
           : sdl == SDL_BUTTON_MIDDLE ? PointerEvent::Middle
                                      : PointerEvent::None;
}

// The lowest button held, from SDL's set of them.
PointerEvent::Button held_button(Uint32 buttons) {
    for (const int button : {SDL_BUTTON_LEFT, SDL_BUTTON_RIGHT, SDL_BUTTON_MIDDLE})
        if (buttons & SDL_BUTTON(button)) return button_of(button);
    return PointerEvent::None;
}

// What the title bar and the list of open programs show
void set_icon(SDL_Window* window) {
    auto icon = decode_image(read_packaged("branding/app_icon_192.png").value_or(""));
    if (!icon) return;
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon->pixels().data(), icon->width(), icon->height(), 32,
                                                              4 * icon->width(), SDL_PIXELFORMAT_RGBA32);
    if (!surface) return;
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

} // namespace

struct Window::Inner {
    Display display;
    SDL_Window* window = nullptr;
    std::optional<Renderer> renderer;
    DrawList list;

    int width = int(LEAST_WIDTH), height = int(LEAST_HEIGHT); // device pixels
    int next_width = width, next_height = height;
    bool lost = true;
    bool shown = false;                // a first frame
    std::vector<SDL_FingerID> fingers; // by number; 0 for one that was lifted
    bool light_lifts = false;          // one came without a pressure
    bool mute = false;                 // the last event was a key that types nothing

    bool pacing = true;
    bool returned = false; // from the background
    int64_t frame_start = monotonic_microseconds();
    int64_t frame_due = frame_start; // the next one's
    std::optional<SDL_Event> woken_by;

    double scale() const { return std::min(width / LEAST_WIDTH, height / LEAST_HEIGHT); }

    void open(const WindowOptions& options);
    void make(const Draw& draw) {
        list.start(width, height);
        Canvas canvas(list, scale());
        draw(canvas);
    }
    void make_soon(const Draw& draw);
    void sleep(double rest);
    void read_size() {
        if (renderer) renderer->size(next_width, next_height);
    }
    // SDL counts mouse places in window points.
    Vec2 from_points(double x, double y) const {
        int w = width, h = height;
        if (window) SDL_GetWindowSize(window, &w, &h);
        return Vec2{x * width / std::max(w, 1), y * height / std::max(h, 1)} / scale();
    }
    Vec2 from_part(double x, double y) const { return Vec2{x * width, y * height} / scale(); }

    int finger(SDL_FingerID id, bool lifted);
    bool were_taken_away(const SDL_TouchFingerEvent& lifted);
    std::optional<InputEvent> translated(const SDL_Event& event);
    void window_event(const SDL_WindowEvent& event);

    // A phone may stop the program before the next frame, so the pause is answered at once.
    static int SDLCALL watch(void* self, SDL_Event* event) {
        if (event->type == SDL_APP_WILLENTERBACKGROUND) app_events().paused.emit();
        if (event->type == SDL_APP_DIDENTERFOREGROUND) static_cast<Inner*>(self)->returned = true;
        return 1;
    }
};

// Leaves out pictures that take long to decode; the next frame draws again. The first frame has them all.
void Window::Inner::make_soon(const Draw& draw) {
    Decoding::awaited = !std::exchange(shown, true);
    make(draw);
    if (std::exchange(Decoding::left_out, false)) {
        const int64_t end = monotonic_microseconds() + MOST_DECODING;
        while (Decoding::running > 0 && monotonic_microseconds() < end) SDL_Delay(1);
        make(draw);
    }
    const bool resized = std::exchange(Decoding::resized, false);
    if (std::exchange(Decoding::left_out, false) || resized) lost = true;
    Decoding::awaited = true;
}

void Window::Inner::open(const WindowOptions& options) {
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return;
    // Where nothing can be shown, SDL may still take a driver that shows nothing.
    if (std::strcmp(SDL_GetCurrentVideoDriver(), "offscreen") == 0) {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        SDL_SetError("there is none");
        return;
    }
    outlive_display();
    SDL_Rect usable{0, 0, int(LEAST_WIDTH), int(LEAST_HEIGHT)};
    SDL_GetDisplayUsableBounds(0, &usable);
    // Some renderers make the window anew, which would flicker if it were seen before.
    Uint32 flags = SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN;
    if (is_mobile()) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
    const int w = options.developer ? int(LEAST_WIDTH) : usable.w * 4 / 5;
    const int h = options.developer ? int(LEAST_HEIGHT) : usable.h * 4 / 5;
    window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, w, h, flags);
    if (!window) return;
    SDL_SetWindowMinimumSize(window, 360, std::min(h, 640)); // a low display has no room for more
    set_icon(window);
    renderer.emplace(window);
    SDL_ShowWindow(window);
    SDL_StopTextInput(); // SDL starts with it, which would open a phone's keyboard
    read_size();
    width = next_width;
    height = next_height;
}

Window::Window(const WindowOptions& options) : inner_(std::make_unique<Inner>()) {
    inner_->display = options.display;
    const char* driver = SDL_getenv("SDL_VIDEODRIVER");
    if (inner_->display == Display::Window && driver && std::strcmp(driver, "dummy") == 0)
        inner_->display = Display::Offscreen;

    // Each touch comes as a touch alone; as a mouse too, every pan would count twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetMainReady();
    if (is_mobile()) set_picture_budget(PHONE_PICTURES);
    if (inner_->display == Display::Window) {
        inner_->open(options);
        if (!inner_->window) {
            const std::string reason = fill("No display can be opened: %s", SDL_GetError());
            if (!options.developer) {
                log_error(reason);
                std::exit(1);
            }
            log_note(reason);
            inner_->display = Display::Offscreen;
        }
    }
    if (inner_->display != Display::Window) {
        SDL_setenv("SDL_AUDIODRIVER", "dummy", 0);
        SDL_InitSubSystem(SDL_INIT_EVENTS);
        inner_->pacing = !options.developer;
    }
    if (!options.developer) outlive_terminal();
    SDL_AddEventWatch(Inner::watch, inner_.get());
    current_window = this;
}

Window* Window::current() { return current_window; }

Window::~Window() {
    current_window = nullptr;
    SDL_DelEventWatch(Inner::watch, inner_.get());
    inner_->renderer.reset();
    if (inner_->window) SDL_DestroyWindow(inner_->window);
    SDL_QuitSubSystem(inner_->display == Display::Window ? SDL_INIT_VIDEO : SDL_INIT_EVENTS);
}

Display Window::display() const { return inner_->display; }
double Window::scale() const { return inner_->scale(); }
Vec2 Window::size() const { return Vec2{double(inner_->width), double(inner_->height)} / scale(); }

void Window::set_size(int width, int height) {
    if (!inner_->window) {
        inner_->next_width = std::max(width, 1);
        inner_->next_height = std::max(height, 1);
        return;
    }
    // The window counts in points, of which a fine display has fewer than pixels.
    int w = 0, h = 0;
    SDL_GetWindowSize(inner_->window, &w, &h);
    inner_->read_size();
    SDL_SetWindowSize(inner_->window, int(std::lround(double(width) * w / std::max(inner_->next_width, 1))),
                      int(std::lround(double(height) * h / std::max(inner_->next_height, 1))));
    inner_->read_size();
}

// Fingers are numbered by the order in which they came down; a lifted finger's number is free again.
int Window::Inner::finger(SDL_FingerID id, bool lifted) {
    auto place = std::ranges::find(fingers, id + 1);
    if (place == fingers.end()) {
        place = std::ranges::find(fingers, 0);
        if (place == fingers.end()) place = fingers.insert(fingers.end(), 0);
        *place = id + 1;
    }
    if (lifted) *place = 0;
    return int(place - fingers.begin());
}

// On Wayland a gesture of the desktop takes all fingers away, and SDL 2.26 keeps that to itself. Only when one comes
// down again it lifts that one first, where it once stood, which would count as a tap there. It then tells the next
// press's pressure, and none for a finger that was really lifted. SDL 2.32 tells one for every lift.
bool Window::Inner::were_taken_away(const SDL_TouchFingerEvent& lifted) {
    if (lifted.pressure == 0) light_lifts = true;
    SDL_Event next;
    if (!light_lifts || lifted.pressure == 0 ||
        SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_FINGERDOWN, SDL_FINGERDOWN) != 1 ||
        next.tfinger.fingerId != lifted.fingerId)
        return false;
    fingers = {lifted.fingerId + 1};
    return true;
}

std::optional<InputEvent> Window::Inner::translated(const SDL_Event& event) {
    const bool muted = std::exchange(mute, event.type == SDL_KEYDOWN && types_nothing(event.key));
    PointerEvent pointer;
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        pointer.kind = event.type == SDL_MOUSEBUTTONDOWN ? PointerEvent::Press : PointerEvent::Release;
        pointer.button = button_of(event.button.button);
        pointer.position = from_points(event.button.x, event.button.y);
        return pointer;
    case SDL_MOUSEMOTION:
        pointer.button = held_button(event.motion.state);
        pointer.position = from_points(event.motion.x, event.motion.y);
        pointer.movement = from_points(event.motion.xrel, event.motion.yrel);
        return pointer;
    case SDL_MOUSEWHEEL:
        pointer.kind = PointerEvent::Wheel;
        pointer.position = from_points(event.wheel.mouseX, event.wheel.mouseY);
        pointer.wheel = double(event.wheel.preciseY);
        return pointer;
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION:
        if (event.type == SDL_FINGERUP && were_taken_away(event.tfinger)) return {};
        pointer.kind = event.type == SDL_FINGERDOWN ? PointerEvent::Press
                       : event.type == SDL_FINGERUP ? PointerEvent::Release
                                                    : PointerEvent::Move;
        pointer.touch = true;
        pointer.finger = finger(event.tfinger.fingerId, event.type == SDL_FINGERUP);
        pointer.position = from_part(double(event.tfinger.x), double(event.tfinger.y));
        pointer.movement = from_part(double(event.tfinger.dx), double(event.tfinger.dy));
        return pointer;
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        // What closes a page must not close those below it while it is held.
        if (event.key.repeat && (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK))
            return {};
        if (event.key.keysym.sym != SDLK_AC_BACK) return key_event(event.key);
        if (event.type == SDL_KEYDOWN) app_events().back.emit();
        return {};
    case SDL_TEXTINPUT:
        if (muted) return {};
        return TextEvent{event.text.text, false};
    case SDL_TEXTEDITING:
        return TextEvent{event.edit.text, true};
    default:
        return {};
    }
}

void Window::Inner::window_event(const SDL_WindowEvent& event) {
    switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        read_size();
        [[fallthrough]];
    case SDL_WINDOWEVENT_EXPOSED:
    case SDL_WINDOWEVENT_SHOWN:
    case SDL_WINDOWEVENT_RESTORED:
    // On Wayland the title bar and the shadow follow the focus only with the next picture. Until then the shadow may
    // lie over the window and take its clicks.
    case SDL_WINDOWEVENT_FOCUS_GAINED:
    case SDL_WINDOWEVENT_FOCUS_LOST:
        lost = true;
        if (renderer) renderer->lose_picture();
    }
}

void Window::pump(const std::function<void(const InputEvent&)>& handler) {
    SDL_Event event;
    const auto next = [&] {
        if (!inner_->woken_by) return SDL_PollEvent(&event) != 0;
        event = *std::exchange(inner_->woken_by, {});
        return true;
    };
    while (!quitting() && next()) {
        switch (event.type) {
        case SDL_WINDOWEVENT:
            inner_->window_event(event.window);
            // A mouse outside the window is over nothing.
            if (event.window.event == SDL_WINDOWEVENT_LEAVE && SDL_GetMouseState(nullptr, nullptr) == 0)
                handler(PointerEvent{.position = {-1, -1}});
            break;
        case SDL_RENDER_DEVICE_RESET:
            if (inner_->renderer) inner_->renderer->lose_textures();
            [[fallthrough]];
        case SDL_RENDER_TARGETS_RESET:
            inner_->lost = true;
            break;
        case SDL_QUIT: {
            bool stays = false;
            app_events().close_requested.emit(stays);
            if (!stays) quit(0);
            break;
        }
        default:
            if (const auto input = inner_->translated(event)) handler(*input);
        }
    }
    if (quitting()) return;
    if (inner_->returned) app_events().resumed.emit();
    if (inner_->next_width != inner_->width || inner_->next_height != inner_->height) {
        inner_->width = inner_->next_width;
        inner_->height = inner_->next_height;
        inner_->lost = true;
        resized.emit();
    }
}

// Until an event comes, or `rest` seconds after the last frame began. What an input method wrote is found only by
// looking.
void Window::Inner::sleep(double rest) {
    constexpr double TYPING = 1.0 / 30;
    if (SDL_IsTextInputActive()) rest = std::min(rest, TYPING);
    const int64_t left = frame_start + int64_t(rest * 1e6) - monotonic_microseconds();
    SDL_Event event;
    if (left > 0 && !woken_by && SDL_WaitEventTimeout(&event, int(left / 1000) + 1)) woken_by = event;
}

double Window::next_frame(double rest) {
    if (inner_->pacing && inner_->window && rest > FRAME && !(inner_->lost && seen())) inner_->sleep(rest);
    // Frames keep to a steady beat, however long each sleep takes: a slower one would miss the display's every few
    // dozen frames, and motion would stumble.
    if (inner_->pacing)
        if (const int64_t left = inner_->frame_due - monotonic_microseconds(); left >= 1000)
            SDL_Delay(Uint32(left / 1000));
    const int64_t now = monotonic_microseconds();
    const double seconds = double(now - inner_->frame_start) / 1e6;
    inner_->frame_start = now;
    inner_->frame_due = std::max(inner_->frame_due, now - BEAT) + BEAT;
    // Time in the background does not count, nor while the whole machine slept: only the first is announced.
    if (std::exchange(inner_->returned, false) || (inner_->pacing && seconds > ASLEEP)) return FRAME;
    return inner_->pacing ? seconds : std::max(seconds, FRAME);
}

void Window::set_pacing(bool on) {
    inner_->pacing = on;
    if (inner_->renderer) inner_->renderer->set_vsync(on);
}

bool Window::seen() const {
    return !inner_->window || !(SDL_GetWindowFlags(inner_->window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED));
}

void Window::show(const Draw& draw) {
    if (inner_->display == Display::Headless) return;
    if (!inner_->renderer) {
        inner_->make(draw);
        return;
    }
    inner_->make_soon(draw);
    inner_->renderer->show(inner_->list);
}

bool Window::take_lost() { return std::exchange(inner_->lost, false); }

std::optional<Image> Window::capture(const Draw& draw) {
    if (!can_capture()) return {};
    inner_->make(draw);
    Image picture(inner_->width, inner_->height, Pixel(0, 0, 0));
    rasterise(inner_->list, picture);
    return picture;
}

void Window::start_typing(const Rect& field) {
    if (!inner_->window) return;
    const Vec2 unit = inner_->from_points(1, 1); // units in a point
    const SDL_Rect place{int(field.x / unit.x), int(field.y / unit.y), int(field.w / unit.x), int(field.h / unit.y)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void Window::stop_typing() {
    if (inner_->window) SDL_StopTextInput();
}

} // namespace quorvane
