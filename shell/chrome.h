// The look that the top bar and the control bar share: dark in every theme.
#pragma once

#include "ui/kit/theme.h"

namespace quorvane::Chrome {

inline constexpr Colour FAINT = Colour("#c4d0de"); // read on the brightest bar, and on its pills
inline constexpr Colour PALE = Colour("#c9d8ea");
inline constexpr Colour LOSS = Colour("#ff8a80");

inline Colour sign(bool good) { return Ui::readable(good ? Ui::ACCENT_HI : LOSS, Ui::CHROME); }

// A bar whose shadow falls by `drop`, upwards when it is negative.
inline StyleBox bar(const Insets& margin, float drop) {
    return {.fill = Ui::CHROME, .shadow = {{0, 0, 0, 0.22f}, 10, 0, drop}, .margin = margin};
}

} // namespace quorvane::Chrome
