/*
 * Finds pictures, decodes them at about the size they are drawn, and holds their memory to a
 * budget. A Picture shares a PictureSource, which has a Level for each number of halvings in use;
 * texture() picks one, and its pixels come from a Making, from the full size, or are made on the
 * spot. All levels share one list, byte count and clock without a lock, so they belong to one
 * thread; only the making of pixels runs on others.
 */
#include "scene/pictures.h"

#include "base/log.h"
#include "base/text.h"
#include "image/codec.h"
#include "image/small.h"
#include "scene/crew.h"
#include "scene/picture_source.h"
#include "scene/program.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <functional>
#include <future>
#include <tuple>
#include <unordered_map>
#include <utility>

namespace quorvane {
namespace {

std::size_t budget = std::size_t(256) << 20; // bytes

void premultiply(Image& image) {
    for (Pixel& p : image.pixels()) {
        if (p.a == 255) continue;
        // Adding 127 rounds to the nearest: 200 at alpha 128 becomes 100.
        const auto part = [&p](std::uint8_t v) { return std::uint8_t((v * p.a + 127) / 255); };
        p = {part(p.r), part(p.g), part(p.b), p.a};
    }
}

} // namespace

Outline::Outline(const Image& image) : opaque(true), rows(std::size_t(image.height())) {
    for (int y = 0; y < image.height(); ++y) {
        const auto row = image.row(y);
        const auto seen = [](const Pixel& p) { return p.a > 0; };
        const auto first = std::ranges::find_if(row, seen);
        // The search from the right stops at the first seen pixel. A row seen in columns 2 and 3
        // gives {2, 4}, the end not included; a row with nothing seen gives its width twice, which
        // is an empty span.
        const auto last = std::find_if(row.rbegin(), std::make_reverse_iterator(first), seen);
        rows[std::size_t(y)] = {int(first - row.begin()), int(last.base() - row.begin())};
        opaque = opaque && std::ranges::all_of(row, [](const Pixel& p) { return p.a == 255; });
    }
}

// Pixels in the making, by whoever comes first: another thread, or the frame that cannot wait for one.
class Making {
  public:
    using Made = std::pair<Image, Outline>;

    explicit Making(std::function<Made()> make) : make_(std::move(make)), made_(make_.get_future()) {
        ++Decoding::running;
    }
    void work() {
        // The first to set the flag makes the pixels. A second caller returns at once, perhaps
        // before they are done, so result() still waits in get().
        if (taken_.test_and_set()) return;
        make_();
        --Decoding::running;
    }
    bool done() const { return made_.wait_for(std::chrono::seconds(0)) == std::future_status::ready; }
    Made result() {
        work();
        // A future gives its value once, so a Making must be let go after this, as Level::pixels()
        // does.
        return made_.get();
    }
    // Returns when no thread is at it any more.
    void cancel() {
        // If work has begun, it must end before the level it reads may go. If not, the flag now
        // set keeps the thread that comes later from starting, and the count is lowered here in
        // its place.
        if (taken_.test_and_set())
            made_.wait();
        else
            --Decoding::running;
    }

  private:
    std::packaged_task<Made()> make_;
    std::future<Made> made_;
    std::atomic_flag taken_;
};

class PictureSource::Level : public Texture {
  public:
    Level(PictureSource& source, int halvings) : source_(source), halvings_(halvings) {}
    ~Level() override { drop(); }

    const Image& pixels() override {
        if (!pixels_.empty() || source_.broken_) return pixels_;
        // Taken out of making_ first, since its result can be had only once. After uploaded() or
        // drop() there is no Making, and the pixels are made anew on this thread.
        std::tie(pixels_, outline_) = making_ ? std::exchange(making_, nullptr)->result() : made();
        if (pixels_.empty()) {
            // Holds for the whole source: no other size is tried, and the error is logged once.
            source_.broken_ = true;
            log_error(fill("The picture %s is broken.", source_.path_));
            return pixels_;
        }
        changed = pixels_.bounds();
        keep(pixels_.pixels().size_bytes());
        return pixels_;
    }
    const Outline& outline() override { return outline_; }
    // The bytes stay counted until drop().
    void uploaded() override { pixels_ = {}; }

    // Whether drawing it would wait for nothing
    bool ready() const { return copy || !pixels_.empty() || source_.broken_ || (making_ && making_->done()); }
    // Has another thread make the pixels. They count from now on, as they may never be drawn.
    void prepare() {
        if (making_) return;
        // The task holds a bare pointer to this level; drop() cancels it before the level goes.
        making_ = std::make_shared<Making>([this] { return made(); });
        do_aside([making = making_] { making->work(); });
        // Before keep(), so that the new level does not look like the longest undrawn one when
        // others need room.
        touch();
        // An estimate, set right by pixels(): 1000 by 600 halved twice counts as 250 by 150
        // pixels.
        keep(sizeof(Pixel) * std::size_t(std::max(source_.width_ >> halvings_, 1)) *
             std::size_t(std::max(source_.height_ >> halvings_, 1)));
    }
    // Takes them from the full size, where that was prepared and never drawn: halving is much quicker than decoding.
    void make_from(Level& full) {
        if (!full.making_ || !(Decoding::awaited || full.making_->done())) return;
        full.pixels();
        // These pixels are already premultiplied, while made() halves first. Only for opaque ones
        // is that the same, so others are left to prepare().
        if (full.pixels_.empty() || !full.outline_.opaque) return;
        pixels_ = std::move(full.pixels_);
        full.drop();
        for (int i = 0; i < halvings_; ++i) pixels_ = halved(pixels_);
        outline_ = Outline(pixels_);
        changed = pixels_.bounds();
        keep(pixels_.pixels().size_bytes());
    }
    // It stays when the pixels go.
    const Outline* known_outline() {
        if (outline_.rows.empty() && making_ && (Decoding::awaited || ready())) pixels();
        return outline_.rows.empty() ? nullptr : &outline_;
    }
    void touch() { drawn_ = ++clock_; }

  private:
    Making::Made made() const {
        Image image = source_.made(halvings_);
        Outline outline(image);
        return {std::move(image), std::move(outline)};
    }
    // Counts this texture's memory, and drops the longest undrawn ones until all fit.
    void keep(std::size_t bytes) {
        // A level is in kept_ exactly while its bytes_ is not 0.
        if (bytes_ == 0) kept_.push_back(this);
        // May wrap around when the size shrinks, but the unsigned sum still comes out right.
        all_bytes_ += bytes - bytes_;
        bytes_ = bytes;
        // This level is never dropped, so a single one may exceed the budget. With two or more in
        // the list, there is always another to drop.
        while (all_bytes_ > budget && kept_.size() > 1) {
            Level* oldest = nullptr;
            for (Level* level : kept_)
                if (level != this && (!oldest || level->drawn_ < oldest->drawn_)) oldest = level;
            oldest->drop();
        }
    }
    void drop() {
        // prepare() counts at least one pixel, so a level with a Making gets past this and cancels
        // it.
        if (bytes_ == 0) return;
        if (making_) std::exchange(making_, nullptr)->cancel();
        all_bytes_ -= bytes_;
        bytes_ = 0;
        pixels_ = {};
        copy.reset();
        std::erase(kept_, this);
    }

    PictureSource& source_;
    int halvings_;
    Image pixels_;
    Outline outline_;
    std::shared_ptr<Making> making_;
    std::size_t bytes_ = 0;
    std::uint64_t drawn_ = 0;

    // Never destroyed: pictures that live as long as the program still leave this list at its end.
    static inline std::vector<Level*>& kept_ = *new std::vector<Level*>;
    static inline std::size_t all_bytes_ = 0;
    static inline std::uint64_t clock_ = 0;
};

PictureSource::PictureSource(std::string path, int width, int height)
    : path_(std::move(path)), width_(width), height_(height) {}
PictureSource::PictureSource(Image image)
    : image_(std::move(image)), width_(image_.width()), height_(image_.height()) {}
// Defined here because destroying levels_ needs the whole Level class.
PictureSource::~PictureSource() = default;

// The pixels of a size, premultiplied; on any thread.
Image PictureSource::made(int halvings) const {
    // Other threads may run this because it reads only members that stay as the constructor set
    // them.
    Image image = image_;
    if (image.empty() && halvings > 0)
        if (const auto bytes = read_packaged(small_path(path_))) {
            const int width = image_size(*bytes).value_or(ImageSize()).width;
            int saved = 0;
            while (width > 0 && width_ >> saved > width) ++saved;
            // A small file 250 wide for a picture of 1000 saves 2 halvings. For 3 wanted, one is
            // left to do; for 1 it is too coarse, and the full file is decoded, as it also is when
            // the small one fails.
            if (saved <= halvings) image = decode_image(*bytes).value_or(Image());
            if (!image.empty()) halvings -= saved;
        }
    if (image.empty())
        if (const auto bytes = read_packaged(path_)) image = decode_image(*bytes).value_or(Image());
    for (int i = 0; i < halvings; ++i) image = halved(image);
    premultiply(image);
    return image;
}

PictureSource::Level& PictureSource::level(std::size_t halvings) {
    // Sizes not asked for stay null, so loops over levels_ must check. Growing moves only the
    // pointers; kept_ and running tasks rely on the levels staying in place.
    if (levels_.size() <= halvings) levels_.resize(halvings + 1);
    if (!levels_[halvings]) levels_[halvings] = std::make_unique<Level>(*this, int(halvings));
    return *levels_[halvings];
}

void PictureSource::prepare() {
    if (!level(0).ready()) level(0).prepare();
}

const Outline* PictureSource::outline() {
    for (const auto& level : levels_)
        if (const Outline* known = level ? level->known_outline() : nullptr) return known;
    if (!Decoding::awaited || broken_) return nullptr;
    // Only where waiting is allowed: decodes the full size on this thread, or waits for the one at
    // it.
    level(0).pixels();
    return level(0).known_outline();
}

Texture* PictureSource::texture(double scale) {
    if (broken_) return nullptr;
    size_t halvings = 0;
    int shorter = std::min(width_, height_), longer = std::max(width_, height_);
    // 1600 by 1200 at 0.2 is halved twice, to 400 by 300 at 0.8. A side over the limit is halved
    // further, whatever the scale.
    for (; (scale <= 0.5 && shorter > 1) || longer > largest_side; shorter /= 2, longer /= 2, scale *= 2) ++halvings;
    // Tried before prepare(), which would decode the file once more.
    if (halvings > 0 && !this->level(halvings).ready()) this->level(halvings).make_from(level(0));
    if (!this->level(halvings).ready()) this->level(halvings).prepare();
    auto level = levels_.begin() + std::ptrdiff_t(halvings);
    if (!Decoding::awaited && !(*level)->ready()) {
        // Takes the largest size that is ready; the wanted one goes on being made for a later
        // frame.
        level = std::ranges::find_if(levels_, [](const auto& other) { return other && other->ready(); });
        (level == levels_.end() ? Decoding::left_out : Decoding::resized) = true;
        if (level == levels_.end()) return nullptr;
    }
    (*level)->touch();
    return level->get();
}

Rect PictureSource::part(const PixelRect& region) const {
    return {double(region.x) / width_, double(region.y) / height_, double(region.w) / width_,
            double(region.h) / height_};
}

Picture::Picture(Image image) {
    if (image.empty()) return;
    // Must come before the move, which takes the image's pixels away.
    region_ = image.bounds();
    source_ = std::make_shared<PictureSource>(std::move(image));
}

void Picture::prepare() const {
    if (source_) source_->prepare();
}

Picture Picture::region(PixelRect part) const {
    // The part counts from this picture's own corner, so it is cut there first and then shifted
    // into the source; regions of regions work the same way.
    const PixelRect inside = PixelRect{0, 0, region_.w, region_.h}.common(part);
    if (inside.w == 0 || inside.h == 0) return {};
    Picture cut = *this;
    cut.region_ = {region_.x + inside.x, region_.y + inside.y, inside.w, inside.h};
    return cut;
}

std::optional<Picture::Painted> Picture::painted(double height) const {
    const Outline* outline = source_ ? source_->outline() : nullptr;
    if (!outline) return {};
    // The outline may be of a smaller size: 75 rows for a height of 300 give 0.25. The middle of a
    // region from 100 to 200 is then row 37, and columns are divided by the same factor to get
    // back to full pixels.
    const double size = static_cast<double>(outline->rows.size()) / source_->bounds().h;
    const double line = (region_.y + std::clamp(height, 0.0, 1.0) * region_.h) * size;
    // Height 1 at the picture's foot would be one row past the end.
    const Outline::Row row = outline->rows[std::min(static_cast<std::size_t>(line), outline->rows.size() - 1)];
    const auto share = [&](int column) { return std::clamp((column / size - region_.x) / region_.w, 0.0, 1.0); };
    return Painted{share(row.from), share(row.to)};
}

Picture packaged_picture(std::string_view folder, std::string_view key) {
    project_folder(); // known before the first picture and after the last, whose threads ask for it
    static std::unordered_map<std::string, Picture> found;
    // Keys come from saves, which must not reach outside the folder.
    const bool sound = !key.empty() && key.find_first_of("/\\:") == key.npos && key.find("..") == key.npos &&
                       std::ranges::none_of(key, [](unsigned char c) { return c < 32 || c == 127; });
    if (!sound) return {};
    static std::string stem; // kept between calls: maps look up hundreds of pictures each time they are drawn
    stem.assign(folder).append("/").append(key);
    // Added before the search, so that a miss stays as an empty picture and the files are not
    // looked for again.
    const auto [place, added] = found.try_emplace(stem);
    if (!added) return place->second;
    for (const char* extension : {".webp", ".png"}) {
        constexpr std::size_t HEADER = 64;
        const std::string path = stem + extension;
        const auto header = read_packaged(path, HEADER);
        if (!header) continue;
        if (const auto size = image_size(*header)) {
            place->second.source_ = std::make_shared<PictureSource>(path, size->width, size->height);
            place->second.region_ = place->second.source_->bounds();
            break;
        }
        // A file whose head gives no size does not end the search; the next extension is still
        // tried.
        log_error(fill("The picture %s is broken.", path));
    }
    return place->second;
}

// Drops nothing by itself; the new limit applies when a level next counts its memory.
void set_picture_budget(std::size_t bytes) { budget = bytes; }

} // namespace quorvane
