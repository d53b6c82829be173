// What a control draws on. All lengths are UI units from the control's upper left corner, angles are radians clockwise
// from the right. Edges are smooth, upright ones stand on whole device pixels, and no line gets thinner than one.
//
//     void draw(Canvas& canvas) {
//         canvas.fill({0, 0, 200, 40}, Colour("#2563eb"));
//         canvas.text({12, 28}, "Sold out", 26, Colour(1, 1, 1));
//     }
//
// A shape with a coordinate that is not finite is left out.
#pragma once

#include "base/colour.h"
#include "base/geometry.h"
#include "scene/draw_list.h"
#include "scene/pictures.h"
#include "scene/style.h"

#include <span>
#include <string_view>

namespace quorvane {

struct PictureLook {
    Colour tint{1, 1, 1, 1}; // multiplied into the picture; it can darken and fade, not brighten
    bool mirrored = false;   // left and right change places
};

struct TextLook {
    Face face = Face::Regular;
    double width = 0; // above 0: the text is cut there, and placed within it
    TextAlign align = TextAlign::Left;
    std::string_view whole; // what the text is one line of: the line is read from the side that the whole is
};

class Canvas {
  public:
    // Draws into `list`; a UI unit is `scale` device pixels.
    Canvas(DrawList& list, double scale);

    // Rectangles
    void fill(const Rect& area, Colour colour);
    void outline(const Rect& area, Colour colour, double width = 1); // inside the area's edge
    void box(const Rect& area, const StyleBox& style);

    // Lines
    void line(Vec2 from, Vec2 to, Colour colour, double width = 1);
    void polyline(std::span<const Vec2> points, Colour colour, double width = 1, bool closed = false);

    // Polygons, also concave
    void polygon(std::span<const Vec2> corners, Colour colour);
    void polygon(std::span<const Vec2> corners, std::span<const Colour> colours);
    // `places` are positions in the picture, 0 to 1 for its width and height; beyond that the picture repeats.
    void polygon(std::span<const Vec2> corners, const Picture& picture, std::span<const Vec2> places,
                 Colour tint = {1, 1, 1, 1});
    // The area between a curve that runs from left to right and the height `base`; a colour for each point, and one at
    // the base.
    void area(std::span<const Vec2> curve, std::span<const Colour> colours, double base, Colour base_colour);

    // Round shapes; the line of a ring or an arc is centred on the radius
    void disc(Vec2 centre, double radius, Colour colour);
    void ring(Vec2 centre, double radius, Colour colour, double width = 1);
    void arc(Vec2 centre, double radius, double start, double end, Colour colour, double width = 1);

    // Pictures
    void picture(const Picture& picture, const Rect& area, const PictureLook& look = {});
    // The whole picture in its own shape, as large as the area allows and in its middle.
    void picture_within(const Picture& picture, const Rect& area, const PictureLook& look = {});
    // Repeated over the area, each `tile` large; one of them begins at `origin`.
    void tiled(const Picture& picture, const Rect& area, Vec2 tile, Vec2 origin = {}, Colour tint = {1, 1, 1, 1});

    // Text, from a baseline
    void text(Vec2 baseline, std::string_view text, double size, Colour colour, const TextLook& look = {});

    // What follows is moved, scaled, turned, cut or tinted until the returned scope ends. Scopes nest.
    class [[nodiscard]] Scope;
    Scope move(Vec2 by);
    Scope turn(Vec2 pivot, double angle, Vec2 scale = {1, 1}); // a negative scale mirrors
    Scope clip(const Rect& area);
    Scope tint(Colour colour); // its opacity fades every shape by itself

    // Whether anything drawn within the area could be seen.
    bool sees(const Rect& area) const;
    double scale() const { return scale_; }

  private:
    // From local units to device pixels: x' = xx·x + xy·y + x0, and alike for y.
    struct Transform {
        double xx = 1, xy = 0, yx = 0, yy = 1, x0 = 0, y0 = 0;

        Vec2 operator()(Vec2 p) const { return {xx * p.x + xy * p.y + x0, yx * p.x + yy * p.y + y0}; }
        bool operator==(const Transform&) const = default;
    };
    struct State {
        Transform transform;
        PixelRect clip; // device pixels
        Colour tint{1, 1, 1, 1};
        bool upright = true; // at the canvas' own scale, only moved
    };

    Ink ink(Colour colour) const;
    Rect bounds(const Rect& area) const;
    Rect snapped(const Rect& area) const;
    Rect flat(const Rect& area) const;
    template <class Make> void round_shape(const Rect& area, Make make);
    // Readies a batch for a shape within `bounds`; false when none of it can be seen.
    bool open(const Rect& bounds, Texture* texture = nullptr);
    bool open(std::span<const Vec2> points, double margin, Texture* texture = nullptr);
    // The picture's pixels at a size; none when they are broken.
    Texture* texture(const Picture& picture, double scale);
    void sprite(Rect target, Rect source, Ink ink, Texture* texture);
    void rounded(const Rect& area, const StyleBox& style);
    void textured(std::span<const Vec2> corners, const Picture& picture, std::span<const Vec2> places, Ink ink);
    template <class Walk> void letters(Walk walk, Vec2 baseline, double size, Ink paint, Face face);

    DrawList& list_;
    double scale_;
    State state_;
};

class [[nodiscard]] Canvas::Scope {
  public:
    Scope(const Scope&) = delete;
    Scope& operator=(const Scope&) = delete;
    ~Scope() { canvas_.state_ = before_; }

  private:
    friend class Canvas;
    Scope(Canvas& canvas, const State& before) : canvas_(canvas), before_(before) {}

    Canvas& canvas_;
    const State before_;
};

} // namespace quorvane
