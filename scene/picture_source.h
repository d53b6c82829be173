// Where a picture's pixels come from, and the textures made of them: one for each size that is drawn, halved as often
// as it stays at least as large as the drawing.
#pragma once

#include "scene/texture.h"

#include <atomic>
#include <memory>
#include <string>
#include <vector>

namespace quorvane {

// Decoding takes milliseconds. A window's frames leave it to other threads and show the picture from another size or
// not at all until it is done. Pictures that are taken of a page wait for all.
struct Decoding {
    static inline bool awaited = true;
    static inline bool resized = false, left_out = false; // what was done since both were cleared
    static inline std::atomic<int> running = 0;
};

class PictureSource {
  public:
    // A packaged file, decoded when it is drawn.
    PictureSource(std::string path, int width, int height);
    explicit PictureSource(Image image);
    ~PictureSource();

    // Larger textures do not fit the renderer; such pictures are halved.
    static inline int largest_side = 16384;

    PixelRect bounds() const { return {0, 0, width_, height_}; }
    // For drawing at `scale` device pixels a picture pixel; none when the file is broken or no size is decoded yet.
    Texture* texture(double scale);
    void prepare();
    // Of any size that is decoded, so only in proportion; none before.
    const Outline* outline();
    // A region as part of any of the textures, 0 to 1.
    Rect part(const PixelRect& region) const;

  private:
    class Level;
    Level& level(std::size_t halvings);
    Image made(int halvings) const;

    std::string path_;
    Image image_;
    int width_;
    int height_;
    bool broken_ = false;
    std::vector<std::unique_ptr<Level>> levels_;
};

} // namespace quorvane
