// How a piece of the collection is drawn: by its picture, or on a plate with its name while it has none, so that nobody
// loses sight of what they own.
#pragma once

#include "scene/canvas.h"

#include <string>
#include <string_view>

namespace quorvane {

class Control;

class PieceArt {
  public:
    PieceArt() = default;
    PieceArt(std::string_view folder, std::string_view piece);

    double shape() const; // its height for each unit of width
    void draw(Canvas& canvas, const Rect& area, const PictureLook& look = {}) const;

  private:
    Picture picture_;
    std::string name_;
};

std::string piece_name(std::string_view piece); // the id of one that the catalogue lacks

// A control that shows the piece, whole and centred.
Control* piece_view(std::string_view piece, double width, double height);
// In lists boats and aircraft are wider than all else.
Control* piece_view(std::string_view piece);

} // namespace quorvane
