#include "scene/faces.h"

#include "base/log.h"
#include "base/text.h"
#include "scene/program.h"

#include <cmath>
#include <cstdlib>
#include <numbers>
#include <span>
#include <string>
#include <type_traits>

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_MULTIPLE_MASTERS_H
#include FT_OUTLINE_H
#include <fribidi.h>
#include <hb.h>

namespace quorvane {
namespace {

constexpr char32_t PADLOCK = 0x1F512;
constexpr char32_t REPLACEMENT = 0xFFFD;
constexpr FT_Fixed BOLD_WEIGHT = 650;  // regular is 400, and 700 runs together where it is small
constexpr double BOLD_STRENGTH = 0.04; // of the size, for signs from the font without weights

bool is_accent(char32_t c) { return c >= 0x300 && c < 0x370; }

// Characters that steer the text around them and have no shape of their own.
bool is_unseen(char32_t c) {
    return c < 32 || (c >= 127 && c < 160) || (c >= 0x200B && c <= 0x200F) || (c >= 0xFE00 && c <= 0xFE0F) ||
           c == 0xFEFF;
}

FT_Library library() {
    static const FT_Library made = [] {
        FT_Library made_now = nullptr;
        FT_Init_FreeType(&made_now);
        return made_now;
    }();
    return made;
}

// The padlock on a field of 48 × 48, y downwards: a body with cut corners, a keyhole in it, and half a ring on top.
constexpr double LOCK_FIELD = 48;
constexpr double LOCK_BASE = 41; // the row that stands on the baseline
constexpr double LOCK_ADVANCE = 42;

std::vector<std::vector<Vec2>> padlock_contours() {
    std::vector<Vec2> shackle;
    constexpr int STEPS = 24;
    const Vec2 centre{24, 21.5};
    for (int i = 0; i <= STEPS; ++i) {
        const double angle = std::numbers::pi * i / STEPS;
        shackle.push_back(centre + Vec2{-std::cos(angle), -std::sin(angle)} * 12.5);
    }
    shackle.push_back({36.5, 22});
    shackle.push_back({31.7, 22});
    for (int i = STEPS; i >= 0; --i) {
        const double angle = std::numbers::pi * i / STEPS;
        shackle.push_back(centre + Vec2{-std::cos(angle), -std::sin(angle)} * 7.7);
    }
    shackle.push_back({16.3, 22});
    shackle.push_back({11.5, 22});
    return {{{9, 22}, {39, 22}, {41, 24}, {41, 39}, {39, 41}, {9, 41}, {7, 39}, {7, 24}},
            {{22, 27}, {22, 37}, {26, 37}, {26, 27}},
            shackle};
}

bool joins_through(char32_t c) { return FRIBIDI_IS_JOINING_TYPE_T(fribidi_get_joining_type(c)); }

// The last letter of a text and its first one, past the vowel signs there.
char32_t last_letter(std::string_view text) {
    char32_t last = U' ';
    while (!text.empty())
        if (const char32_t c = next_char(text); !joins_through(c)) last = c;
    return last;
}
char32_t first_letter(std::string_view text) {
    while (!text.empty())
        if (const char32_t c = next_char(text); !joins_through(c)) return c;
    return U' ';
}

GlyphPixels copied(const FT_Bitmap& bitmap, int left, int top) {
    GlyphPixels pixels{static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows), left, -top, {}};
    pixels.coverage.reserve(size_t(bitmap.width) * bitmap.rows);
    for (unsigned y = 0; y < bitmap.rows; ++y) {
        const unsigned char* row = bitmap.buffer + std::ptrdiff_t(y) * bitmap.pitch;
        pixels.coverage.insert(pixels.coverage.end(), row, row + bitmap.width);
    }
    return pixels;
}

GlyphPixels padlock_pixels(int size, int shift) {
    std::vector<FT_Vector> points;
    // Whether these are signed depends on the release of FreeType.
    using Tag = std::remove_pointer_t<decltype(FT_Outline::tags)>;
    using End = std::remove_pointer_t<decltype(FT_Outline::contours)>;
    std::vector<Tag> tags;
    std::vector<End> ends;
    for (const auto& contour : padlock_contours()) {
        for (const Vec2 p : contour) {
            points.push_back({std::lround((p.x - 3) / LOCK_FIELD * size) + shift * 16,
                              std::lround((LOCK_BASE - p.y) / LOCK_FIELD * size)});
            tags.push_back(FT_CURVE_TAG_ON);
        }
        ends.push_back(static_cast<End>(points.size() - 1));
    }
    FT_Outline outline{};
    outline.n_contours = static_cast<End>(ends.size());
    outline.n_points = static_cast<End>(points.size());
    outline.points = points.data();
    outline.tags = tags.data();
    outline.contours = ends.data();

    FT_BBox box;
    FT_Outline_Get_CBox(&outline, &box);
    const long left = box.xMin >> 6, bottom = box.yMin >> 6;
    const long width = ((box.xMax + 63) >> 6) - left, height = ((box.yMax + 63) >> 6) - bottom;
    FT_Outline_Translate(&outline, -left * 64, -bottom * 64);
    std::vector<unsigned char> buffer(size_t(width) * size_t(height));
    FT_Bitmap bitmap{};
    bitmap.width = static_cast<unsigned>(width);
    bitmap.rows = static_cast<unsigned>(height);
    bitmap.pitch = static_cast<int>(width);
    bitmap.buffer = buffer.data();
    bitmap.num_grays = 256;
    bitmap.pixel_mode = FT_PIXEL_MODE_GRAY;
    FT_Outline_Get_Bitmap(library(), &outline, &bitmap);
    return copied(bitmap, static_cast<int>(left), static_cast<int>(bottom + height));
}

} // namespace

// One font file, for glyphs through FreeType and for advances through HarfBuzz.
struct Faces::Font {
    std::string bytes;
    FT_Face face = nullptr;
    hb_font_t* shaper = nullptr;
    hb_buffer_t* buffer = nullptr;

    // The game cannot show a word without its font, so a missing one ends it.
    explicit Font(std::string_view path) {
        if (auto read = read_packaged(path)) bytes = std::move(*read);
        if (FT_New_Memory_Face(library(), reinterpret_cast<const FT_Byte*>(bytes.data()), FT_Long(bytes.size()), 0,
                               &face)) {
            log_error(fill("The font %s is missing or broken.", path));
            std::exit(1);
        }
        hb_blob_t* blob =
            hb_blob_create(bytes.data(), unsigned(bytes.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
        hb_face_t* tables = hb_face_create(blob, 0);
        shaper = hb_font_create(tables);
        hb_face_destroy(tables);
        hb_blob_destroy(blob);
        buffer = hb_buffer_create();
    }
    ~Font() {
        hb_buffer_destroy(buffer);
        hb_font_destroy(shaper);
        FT_Done_Face(face);
    }
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    void set_weight(FT_Fixed weight) const {
        FT_MM_Var* axes = nullptr;
        if (FT_Get_MM_Var(face, &axes)) return;
        std::vector<FT_Fixed> places;
        for (const FT_Var_Axis& axis : std::span(axes->axis, axes->num_axis))
            places.push_back(axis.tag == FT_MAKE_TAG('w', 'g', 'h', 't') ? weight * 0x10000 : axis.def);
        FT_Set_Var_Design_Coordinates(face, FT_UInt(places.size()), places.data());
        FT_Done_MM_Var(library(), axes);
    }

    // Contextual alternates stay off: they turn "->" into an arrow and "2x3" into a product sign.
    int advance(std::initializer_list<char32_t> characters) const {
        static constexpr hb_feature_t PLAIN{HB_TAG('c', 'a', 'l', 't'), 0, 0, HB_FEATURE_GLOBAL_END};
        hb_buffer_clear_contents(buffer);
        for (const char32_t c : characters) hb_buffer_add(buffer, c, 0);
        hb_buffer_set_content_type(buffer, HB_BUFFER_CONTENT_TYPE_UNICODE);
        hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
        // Unnamed, it is asked of the system, whose locale the window may be setting at this moment.
        hb_buffer_set_language(buffer, hb_language_from_string("en", -1));
        hb_buffer_guess_segment_properties(buffer);
        hb_shape(shaper, buffer, &PLAIN, 1);
        unsigned count = 0;
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
        int sum = 0;
        for (unsigned i = 0; i < count; ++i) sum += places[i].x_advance;
        return sum;
    }
};

Faces& Faces::get() {
    static Faces faces;
    return faces;
}

Faces::Faces()
    : inter_(std::make_unique<Font>("fonts/Inter-Variable.ttf")),
      inter_bold_(std::make_unique<Font>("fonts/Inter-Variable.ttf")),
      dejavu_(std::make_unique<Font>("fonts/DejaVuSans.ttf")), per_em_(inter_->face->units_per_EM),
      latin_kerning_(128 * 128, UNKNOWN) {
    inter_bold_->set_weight(BOLD_WEIGHT);
    for (char32_t c = 0; c < 128; ++c) latin_[c] = look_up(c);
}

Faces::~Faces() = default;

Sign Faces::look_up(char32_t c) const {
    if (is_unseen(c)) return {};
    if (const FT_UInt glyph = FT_Get_Char_Index(inter_->face, c)) return {glyph, inter_->advance({c}), Sign::Inter};
    if (const FT_UInt glyph = FT_Get_Char_Index(dejavu_->face, c)) {
        const double advance = dejavu_->advance({c}) * per_em_ / dejavu_->face->units_per_EM;
        return {glyph, int(std::lround(advance)), Sign::DejaVu};
    }
    if (c == PADLOCK) return {0, int(std::lround(LOCK_ADVANCE / LOCK_FIELD * per_em_)), Sign::Padlock};
    if (c == REPLACEMENT) return {0, inter_->advance({c}), Sign::Inter, true};
    Sign sign = look_up(REPLACEMENT);
    sign.missing = true;
    return sign;
}

const Sign& Faces::other_sign(char32_t c) {
    const auto found = signs_.find(c);
    return found != signs_.end() ? found->second : signs_.emplace(c, look_up(c)).first->second;
}

// In this font a text is as wide as its characters and what each pair of neighbours adds, so pairs are all there is to
// learn: every text after the first few is measured without shaping it.
int Faces::other_kerning(char32_t before, char32_t after) {
    const bool latin = before < 128 && after < 128;
    const std::uint64_t pair = std::uint64_t(before) << 32 | after;
    if (!latin)
        if (const auto known = kernings_.find(pair); known != kernings_.end()) return known->second;
    const Sign first = sign(before), second = sign(after);
    int kerning = 0;
    if (first.font == Sign::Inter && second.font == Sign::Inter && !first.missing && !second.missing)
        kerning = inter_->advance({before, after}) - first.advance - second.advance;
    if (latin)
        latin_kerning_[before * 128 + after] = std::int16_t(kerning);
    else
        kernings_.emplace(pair, kerning);
    return kerning;
}

char32_t Faces::composed(char32_t letter, char32_t accent) const {
    hb_codepoint_t both = 0;
    return hb_unicode_compose(hb_unicode_funcs_get_default(), letter, accent, &both) ? both : 0;
}

GlyphPixels Faces::pixels(const Sign& sign, int size, int shift, bool bold) const {
    if (sign.font == Sign::Unseen) return {};
    if (sign.font == Sign::Padlock) return padlock_pixels(size, shift);

    const bool weighted = bold && sign.font == Sign::Inter;
    const FT_Face face = (weighted ? inter_bold_ : sign.font == Sign::Inter ? inter_ : dejavu_)->face;
    // The light mode moves outlines up and down only, onto whole pixel rows: sharp bars, and widths as measured.
    if (FT_Set_Char_Size(face, size, size, 72, 72) || FT_Load_Glyph(face, sign.glyph, FT_LOAD_TARGET_LIGHT)) return {};
    const FT_GlyphSlot slot = face->glyph;
    if (weighted) {
        // Bold letters are a little wider, and lines as long as regular ones: both faces share one layout.
        const double advance = double(slot->linearHoriAdvance) / 0x10000;
        const double room = sign.advance * size / 64.0 / per_em_;
        if (advance > room) {
            const FT_Matrix narrower{FT_Fixed(room / advance * 0x10000), 0, 0, 0x10000};
            FT_Outline_Transform(&slot->outline, &narrower);
        }
    } else if (bold) {
        const auto strength = FT_Pos(std::lround(BOLD_STRENGTH * size));
        // Upwards by whole pixels, so that the letters' bars and feet stay as sharp as the light mode made them.
        const FT_Pos rows = (strength + 32) / 64;
        FT_Outline_EmboldenXY(&slot->outline, strength, rows * 64);
        FT_Outline_Translate(&slot->outline, -strength / 2, -(rows / 2) * 64);
    }
    FT_Outline_Translate(&slot->outline, shift * 16, 0);
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL)) return {};
    return copied(slot->bitmap, slot->bitmap_left, slot->bitmap_top);
}

void GlyphWalk::join() {
    constexpr FriBidiCharType ARABIC[] = {FRIBIDI_TYPE_AL, FRIBIDI_TYPE_AL, FRIBIDI_TYPE_AL};
    constexpr FriBidiLevel LEFTWARDS[] = {1, 1, 1};
    FriBidiChar shapes[] = {last_letter({begin_, at_}), character_, first_letter(rest_)};
    FriBidiArabicProp joins[3];
    fribidi_get_joining_types(shapes, 3, joins);
    fribidi_join_arabic(ARABIC, 3, LEFTWARDS, joins);
    fribidi_shape_arabic(FRIBIDI_FLAG_SHAPE_ARAB_PRES, LEFTWARDS, 3, joins, shapes);
    character_ = shapes[1];
    std::string_view behind = rest_;
    if (behind.empty() || joins_through(next_char(behind))) return;
    // An alef right behind a lam is written in one with it.
    fribidi_shape_arabic(FRIBIDI_FLAG_SHAPE_ARAB_LIGA, LEFTWARDS, 2, joins + 1, shapes + 1);
    if (shapes[1] != FRIBIDI_CHAR_FILL) return;
    character_ = shapes[2];
    rest_ = behind;
}

bool GlyphWalk::next() {
    if (rest_.empty()) return false;
    if (sign_) x_ += sign_->advance;
    const char32_t before = character_;
    at_ = end();
    if (const auto first = static_cast<unsigned char>(rest_.front()); first < 128) {
        character_ = first;
        rest_.remove_prefix(1);
    } else {
        character_ = next_char(rest_);
        if (character_ >= 0x620 && character_ < 0x700) join();
    }
    // An accent may come as a character of its own; it begins with one of these two bytes.
    while (!rest_.empty() && (rest_.front() == '\xCC' || rest_.front() == '\xCD')) {
        std::string_view behind = rest_;
        const char32_t accent = next_char(behind);
        const char32_t both = is_accent(accent) ? faces_.composed(character_, accent) : 0;
        if (!both) break;
        character_ = both;
        rest_ = behind;
    }
    sign_ = &faces_.sign(character_);
    if (before) x_ += faces_.kerning(before, character_);
    return true;
}

} // namespace quorvane
