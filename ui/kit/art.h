// The packaged pictures, by folder and catalogue id, and the controls that show them. Any of them may be missing:
// products and glyphs are then drawn in code, all else is nothing, and the page leaves it out.
#pragma once

#include "scene/scene.h"
#include "ui/kit/theme.h"

#include <string>
#include <string_view>

namespace quorvane {

struct Game;

namespace IconView {

// "assets/<folder>/<key>"; for those in `NEWER_ART`, a newer picture in "<folder>_modern" first.
Picture art_for(std::string_view folder, std::string_view key);
// A picture at a size, whole and centred.
PictureView* art_node(std::string_view folder, std::string_view key, double width, double height = -1);
// A picture over the whole width, cut to at most `cap` high.
PictureView* banner(std::string_view folder, std::string_view key, double cap = 300);
// A picture over the whole width at a height of its own, cut to fit. In wide cards it is lower: by a quarter, unless
// told.
PictureView* cover(std::string_view folder, std::string_view key, double height, double wide_height = 0);

// The marks that companies trade under, by their keys in the folder "logos".
inline constexpr int MARKS = 20;
std::string mark(int logo);

// A product's picture, or its pictogram, on a plate if asked. What the player invented wears the company's mark.
Control* product(const Game& game, std::string_view product, double px = 40, bool plate = true);
Control* product(const Game& game, int product, double px = 40, bool plate = true);
// The picture alone; none when it is to be drawn.
Picture product_art(const Game& game, std::string_view product);
// One of the drawn glyphs of ui/kit/glyphs.h, unless there is a picture of it.
Control* glyph(std::string_view id, double px = 28, Colour colour = Ui::MUTED);

// A face in a ring: a packaged portrait, the founder's own photo for "custom", or an initial.
Control* avatar(std::string_view face, double px, std::string initial = "F", Colour ring = Ui::GOLD);
Picture avatar_texture(std::string_view face);
// After the player has picked another photo.
void forget_custom_avatar();

} // namespace IconView
} // namespace quorvane
