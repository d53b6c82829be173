// Work on rows of pixels, several of them at once: what painting a picture spends its time on. All colours are
// multiplied by their opacity.
#pragma once

#include "image/image.h"
#include "scene/draw_list.h"

#include <vector>

namespace quorvane {

// One colour over what is there.
void fill_row(Pixel* row, int count, Pixel colour);
// Pixels over what is there, each multiplied by the ink.
void lay_row(Pixel* row, const Pixel* from, int count, Ink ink);

// Four values that change evenly: a colour's channels, 0 to 255, or a place.
using Floats = float __attribute__((vector_size(16)));
// A colour over what is there that begins as `at` and changes by `step` with each pixel.
void shade_row(Pixel* row, int count, Floats at, Floats step);

// Rows of a texture, stretched: each pixel is mixed from its four neighbours. What lies beyond the edge repeats it.
class Stretch {
  public:
    // `count` pixels, the first of them centred at `x` in the texture and each `step` farther.
    Stretch(const Image& texture, double x, double step, int count);
    // Writes the pixels from one to before another of the row centred at `y`.
    void row(double y, int from, int to, Pixel* out);

  private:
    // Two pixels' channels, with room for products
    using Words = std::uint16_t __attribute__((vector_size(16)));
    struct Place {
        Words parts; // of the two neighbours, in 256
        int left;    // the first of them
    };

    const Image& texture_;
    std::vector<Place> places_;
    std::vector<Words> line_; // the texture's row, mixed from the two next to the centre
};

} // namespace quorvane
