// How a piece of the collection is drawn: by its picture, or on a plate with its name while it has none, so that nobody
// loses sight of what they own.
#pragma once

#include "scene/canvas.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class Control;

struct Span {
    double from = 0;
    double to = 1;
    double at(double part) const { return from + (to - from) * part; }
};

class PieceArt {
  public:
    PieceArt() = default;
    PieceArt(std::string_view folder, std::string_view piece);

    double shape() const; // its height for each unit of width
    void draw(Canvas& canvas, const Rect& area, const PictureLook& look = {}) const;
    // Without what of a hull lies under water.
    void draw_afloat(Canvas& canvas, const Rect& area) const;
    void draw_shadow(Canvas& canvas, const Rect& area, bool afloat = false) const; // on what is beneath it

    // What of the area it fills; pictures of cars have wide margins.
    Rect body(const Rect& area) const;
    // Whether the point lies on the piece and not on what is seen beside it.
    bool covers(const Rect& area, Vec2 point, bool mirrored = false) const;

  private:
    std::vector<Vec2> above_water() const; // the outline of that part, as shares; empty while it is not known

    Picture picture_;
    std::string name_;
    Rect body_{0, 0, 1, 1}; // as a share of the picture
    mutable std::vector<Vec2> above_water_;
};

// A piece where it stands.
struct PlacedPiece {
    const PieceArt* art = nullptr;
    Rect area;
    double turn = 0; // around the area's middle
    bool mirrored = false;
};

// The one that is meant by a press: the nearest that shows there, else the nearest that has the point within reach.
// They are in the order in which they are drawn; -1 for none.
int piece_at(std::span<const PlacedPiece> pieces, Vec2 point, double reach);
// How far up and down the lower edge of a piece so high may lie within `range`, so that no more than half of it is
// covered by the cards around `open`; all as shares of the view's height.
Span standing_range(double piece_height, const Span& range, const Span& open);
// The whole device pixel that is nearest to a place in a control; `origin` is where the control begins.
double on_pixel(const Canvas& canvas, double at, double origin = 0);
// Around the one that is held or looked at
void draw_frame(Canvas& canvas, const PlacedPiece& piece);

std::string piece_name(std::string_view piece); // the id of one that the catalogue lacks

// A control that shows the piece, whole and centred.
Control* piece_view(std::string_view piece, double width, double height);
// In lists boats and aircraft are wider than all else.
Control* piece_view(std::string_view piece);

} // namespace quorvane
