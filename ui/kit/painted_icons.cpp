// The menu, speed and lock icons, painted pixel by pixel in white.
#include "ui/kit/glyphs.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <string>

namespace quorvane::Ui {

namespace {

constexpr Pixel WHITE{255, 255, 255};

// Columns [x0, x1) of rows [y0, y1), as far as they lie in the image.
void paint(Image& image, int x0, int x1, int y0, int y1, Pixel pixel = WHITE) {
    for (int y = std::max(y0, 0); y < std::min(y1, image.height()); ++y)
        for (int x = std::max(x0, 0); x < std::min(x1, image.width()); ++x) image.at(x, y) = pixel;
}

Image paint_menu() {
    // Three bars of 3 rows with gaps of 4 fill the 17 rows exactly.
    Image image(24, 17);
    for (const int y : {0, 7, 14}) paint(image, 0, 24, y, y + 3);
    return image;
}

Image paint_speed(std::string_view kind) {
    constexpr int SIDE = 22;
    Image image(SIDE, SIDE);
    if (kind == "pause") {
        paint(image, 3, 9, 2, 20);
        paint(image, 13, 19, 2, 20);
        return image;
    }
    // Any kind but "pause", "play2" and "play3" gives a single triangle.
    const int count = kind == "play3" ? 3 : kind == "play2" ? 2 : 1;
    // One triangle is 19 columns wide, two are 9 each and three are 5 each, with an empty column
    // between neighbours. Three take 17 of the 22 columns and so start at column 2.
    const int width = std::max(20 / count - 1, 4);
    int left = (SIDE - width * count - (count - 1)) / 2;
    for (int triangle = 0; triangle < count; ++triangle, left += width + 1)
        for (int x = 0; x < width; ++x) {
            // At x = 0 `half` is 9, which paints rows 2 to 20. Without the cast, x / width would
            // be an integer division, 0 throughout, and the triangle a rectangle.
            const int half = static_cast<int>(std::lround(9 * (1 - static_cast<double>(x) / width)));
            paint(image, left + x, left + x + 1, 11 - half, 11 + half + 1);
        }
    return image;
}

Image paint_lock() {
    Image image(48, 48);
    // The body, with notched corners
    paint(image, 7, 41, 22, 41);
    for (const int x : {7, 38})
        for (const int y : {22, 38}) paint(image, x, x + 3, y, y + 3, {});
    // The shackle
    for (int y = 0; y <= 21; ++y)
        for (int x = 0; x < 48; ++x) {
            // The centre 23.5 lies between the two middle columns, so both legs match: in row 21
            // they take columns 12 to 15 and 32 to 35, right above the body.
            const double distance = std::hypot(x - 23.5, y - 21.0);
            if (distance >= 7.68 && distance <= 12.48) image.at(x, y) = WHITE;
        }
    // The keyhole
    paint(image, 22, 26, 27, 37, {});
    return image;
}

} // namespace

const Picture& menu_icon() {
    static const Picture icon(paint_menu());
    return icon;
}

const Picture& speed_icon(std::string_view kind) {
    // References into a map stay valid as more kinds are added, so an icon handed out earlier is
    // not moved.
    static std::map<std::string, Picture, std::less<>> icons;
    auto icon = icons.find(kind);
    if (icon == icons.end()) icon = icons.emplace(kind, Picture(paint_speed(kind))).first;
    return icon->second;
}

const Image& lock_image() {
    static const Image image = paint_lock();
    return image;
}

const Picture& lock_icon() {
    static const Picture icon(lock_image());
    return icon;
}

} // namespace quorvane::Ui
