// How probes use pages: they wait until a page has laid itself out, read it, press what it offers, and take pictures.
#pragma once

#include "scene/scene.h"
#include "tools/probes/frame.h"

#include <string>
#include <string_view>

namespace quorvane {

class Main;
class Screen;

Task<> frames(int count);
Task<> settle(); // until a page just shown has been drawn

// False under --headless, where nothing is drawn: then the program ends with code 2.
bool can_capture(std::string_view flag);

// In UI units; in force after a frame.
void resize_window(int width, int height);
inline constexpr int PHONE_W = 720;
inline constexpr int PHONE_H = 1280;

// The first button or label whose text holds the part, whatever its case; null when there is none.
enum class Seen : unsigned char { SHOWN, ALSO_HIDDEN };
Button* find_button(Control& root, std::string_view part, Seen seen = Seen::SHOWN);
Label* find_label(Control& root, std::string_view part);
// Presses the first button of the guide's card that does not leave the guide; false when there is none.
bool press_next(Control& guide);
// Seconds after which the guide has looked whether its step is done.
inline constexpr double GUIDE_DWELL = 2.1;

// Whether some of it is within the window and within all that cuts it.
bool on_screen(const Control& control);

// Scrolls a page so that this stands at its top.
void scroll_to(Screen& page, const Control& wanted);

// As a PNG of this name among the project's screenshots. False when it cannot be written.
bool save_shot(std::string_view name);

std::string rect_text(const Rect& rect);

} // namespace quorvane
