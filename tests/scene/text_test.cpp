// What text measures: the same at every scale and in both faces, and lines that break where a reader expects it.
#include "scene/text.h"

#include "scene/inspect.h"
#include "scene/program.h"
#include "scene/reading_order.h"
#include "scene/scene.h"

#include <gtest/gtest.h>
#include <hb.h>

using namespace quorvane;

TEST(Text, widths_grow_evenly_and_know_no_bold) {
    const double width = text_width("To the West: AV", 30);
    EXPECT_GT(width, 180);
    EXPECT_DOUBLE_EQ(text_width("To the West: AV", 60), 2 * width);
    EXPECT_LT(text_width("AV", 30), text_width("A", 30) + text_width("V", 30)) << "neighbours are kerned";
    EXPECT_DOUBLE_EQ(text_width("", 30), 0);
}

// Texts are measured from what each pair of neighbours adds. That holds as long as the font looks no further.
TEST(Text, is_as_wide_as_when_shaped_whole) {
    // Mode READONLY lets HarfBuzz read these bytes in place without a copy, so the string has to
    // stay alive and unchanged until the blob is destroyed at the end.
    const std::string font = *read_packaged("fonts/Inter-Variable.ttf");
    hb_blob_t* blob = hb_blob_create(font.data(), unsigned(font.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
    hb_face_t* face = hb_face_create(blob, 0);
    // A new HarfBuzz font is scaled to the units per em of its face, so the advances below come in
    // font units. Their sum divided by that number is the width at size 1.
    hb_font_t* shaper = hb_font_create(face);
    for (const std::string text :
         {"AVATAR To the West, Yes. L'Oreal \"To\" 7.1% -> 2x3 (A) fi ffl 1/2 WAVE Ty, P. r. f)",
          "$1,234,567.80 — “Quoted” V’A", "11:30 · Lv 3 · +4.5%", "Łódź, Αθήνα, Тула: ÀÉÎÕÜ ŤV f\"f' T…",
          "x-ray 3x3 <-> => !="}) {
        hb_buffer_t* buffer = hb_buffer_create();
        hb_buffer_add_utf8(buffer, text.data(), int(text.size()), 0, int(text.size()));
        hb_buffer_guess_segment_properties(buffer);
        // Switches contextual alternates off for the whole buffer, since they may choose a glyph
        // by more than its direct neighbour. Kerning and the other default features stay on.
        const hb_feature_t plain{HB_TAG('c', 'a', 'l', 't'), 0, 0, HB_FEATURE_GLOBAL_END};
        hb_shape(shaper, buffer, &plain, 1);
        unsigned count = 0;
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
        double width = 0;
        for (unsigned i = 0; i < count; ++i) width += places[i].x_advance;
        EXPECT_DOUBLE_EQ(text_width(text, 1), width / hb_face_get_upem(face)) << text;
        hb_buffer_destroy(buffer);
    }
    hb_font_destroy(shaper);
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

TEST(Text, wraps_at_blanks_and_line_feeds) {
    const double size = 20;
    const auto width = [&](std::string_view text) { return text_width(text, size); };
    struct Case {
        std::string text;
        double width;
        std::vector<std::string> lines;
    };
    // A limit of 0 sets none, so only line feeds break. Blanks at a break are dropped, but a line
    // feed at the end opens an empty line. A word too wide for a line is split between characters,
    // with at least one to a line even at width 1. A closing number takes the word before it
    // along: "in the slot 3" breaks before "slot". In "slot 3" nothing stands before that word, so
    // the break comes before the 3.
    const Case cases[] = {
        {"", 100, {""}},
        {"one two", width("one two"), {"one two"}},
        {"one two", width("one two") - 1, {"one", "two"}},
        {"one  two ", width("one"), {"one", "two"}},
        {"one\n\ntwo", 500, {"one", "", "two"}},
        {"one\n", 500, {"one", ""}},
        {"a Incomprehensible", width("Incomp"), {"a", "Incomp", "rehensi", "ble"}},
        {"äöü€uro", 1, {"ä", "ö", "ü", "€", "u", "r", "o"}},
        {"no-break at-hyphens", width("no-break"), {"no-break", "at-", "hyphens"}},
        {"one two\nthree", 0, {"one two", "three"}},
        {"in the slot 3", width("in the slot"), {"in the", "slot 3"}},
        {"in the slot 102", width("in the slot"), {"in the", "slot 102"}},
        {"in the slot\n3", width("in the slot"), {"in the slot", "3"}},
        {"slot 3", width("slot"), {"slot", "3"}},
    };
    for (const Case& c : cases) {
        std::vector<std::string> lines;
        for (const TextLine& line : text_lines(c.text, size, c.width)) {
            lines.emplace_back(line.of(c.text));
            EXPECT_NEAR(line.width, width(line.of(c.text)), 1e-9) << c.text;
        }
        EXPECT_EQ(lines, c.lines) << c.text;
    }
}

TEST(Text, is_cut_between_characters) {
    const std::string name = "Müller & Söhne";
    const double whole = text_width(name, 30);
    EXPECT_EQ(text_ended(name, 30, whole), name);
    // The ellipsis stays even where it does not fit, so the result can be wider than a very narrow
    // limit.
    EXPECT_EQ(text_ended(name, 30, 0), "…");
    const std::string ended = text_ended(name, 30, whole - 10);
    EXPECT_TRUE(ended.ends_with("…"));
    EXPECT_LE(text_width(ended, 30), whole - 10);
    // Places and lengths are counted in bytes. One "ü" takes two in UTF-8, so 2 means that a
    // single character fits.
    EXPECT_EQ(text_fitting("üü", 30, text_width("ü", 30)), 2u);
    EXPECT_EQ(text_place("abc", 30, -5), 0u);
    EXPECT_EQ(text_place("abc", 30, text_width("ab", 30) + 2), 2u);
    EXPECT_EQ(text_place("abc", 30, 500), 3u);
}

namespace {

// The line as it is drawn, from its left end to its right one.
std::u32string drawn(std::string_view line) {
    std::u32string all;
    for (LineWalk walk(line); walk.next();) all += walk.character();
    return all;
}

} // namespace

TEST(Text, shows_names_from_right_to_left) {
    // A single blank keeps a number with the Hebrew name before it, so "(24)" is drawn on the left
    // of the name. Two blanks part them, and "(3)" stays on the right.
    struct {
        const char* text;
        // Code points from left to right as they are drawn, with brackets mirrored. An editor that
        // reorders Hebrew may show these strings differently from how they are stored.
        std::u32string drawn;
    } const cases[] = {
        {"שלום", U"םולש"},
        {"אלון (24)…", U"…(24) ןולא"},
        {"24 of אלון 24 Ltd.", U"24 of 24 ןולא Ltd."},
        {"אלון  ·  $1,200", U"ןולא  ·  $1,200"},
        {"שלום  (3)", U"םולש  (3)"},
        {"3. שלום", U"3. םולש"},
        {"Հայ։ փող", U"Հայ։ փող"},       // begins with the same bytes as Hebrew
        {"سلام", U"\uFEE1\uFEFC\uFEB3"}, // joined, and two letters in one
        {"لَا", U"\uFE8E\uFEDF\u064E"},   // but not with a vowel between them
    };
    for (const auto& c : cases) EXPECT_EQ(drawn(c.text), c.drawn) << c.text;
}

TEST(Text, is_as_wide_as_drawn_and_cut_where_it_fits_from_right_to_left) {
    for (const std::string text : {"אלון ובניו (24), Ltd.", "محمد سلام وأولاده", "שלום  ·  AV, To"}) {
        std::int64_t end = 0, widest = 0;
        for (LineWalk walk(text); walk.next(); end = walk.right()) {
            EXPECT_EQ(walk.left(), end) << text;
            widest = std::max(widest, walk.right());
        }
        // At a size equal to the units per em, one font unit is one unit of width, so both sides
        // compare without scaling.
        EXPECT_DOUBLE_EQ(text_width(text, Faces::get().per_em()), double(widest)) << text;
        for (double width = 30; width < text_width(text, 30); width += 1)
            EXPECT_LE(text_width(text_ended(text, 30, width), 30), width + 0.001) << text;
    }
}

// The name and its full stop fall on the second line. Judged by that line alone, the text would
// run from right to left and the stop would stand on the left. The sentence begins in English, so
// the stop belongs on the right.
TEST(Text, a_wrapped_sentence_ends_on_the_right_behind_a_hebrew_name) {
    Stage stage({130, 2 * LINE_HEIGHT * 30});
    stage.root().add<Label>("Sold by אלון.", 30, Colour(1, 1, 1))->set_mode(Label::Wrapped);
    stage.layout();
    const Image picture = picture_of(stage);
    const auto last_inked = [&picture](int top, int bottom) {
        int last = 0;
        for (int y = top; y < bottom; ++y)
            for (int x = 0; x < picture.width(); ++x)
                if (picture.at(x, y).r > 128) last = std::max(last, x);
        return last;
    };
    // The baseline of the second line: one line height for the first, then the ascent. The three
    // rows above it catch the full stop, the higher band the letters without it.
    const int baseline = int((LINE_HEIGHT + ASCENT) * 30);
    EXPECT_GT(last_inked(baseline - 3, baseline), last_inked(baseline - 20, baseline - 5) + 2) << "the full stop";
}

TEST(Text, has_its_caret_where_one_types) {
    const auto width = [](std::string_view text) { return text_width(text, 30); };
    const std::string name = "שלום", both = "Cob שלום";
    EXPECT_DOUBLE_EQ(text_caret(name, 30, 0), width(name));
    EXPECT_DOUBLE_EQ(text_caret(name, 30, 2), width("לום"));
    EXPECT_DOUBLE_EQ(text_caret(name, 30, name.size()), 0);
    EXPECT_NEAR(text_caret(both, 30, both.size()), width("Cob "), 0.01);
    // The Hebrew and Arabic letters here take two bytes and "Cob " takes four, so steps of two
    // land on boundaries wherever the high bit is set.
    for (const std::string& text : {name, both, std::string("محمد 24")})
        for (size_t place = 2; place <= text.size(); place += 2)
            if (text[place - 1] & 0x80) {
                EXPECT_EQ(text_place(text, 30, text_caret(text, 30, place) + 1), place) << text;
            }
    EXPECT_EQ(text_place(name, 30, 500), name.size()) << "a tap behind the text goes on with it";

    // Bytes 1 to 6 hold "ob " and the first Hebrew letter, which is drawn at the far right, beyond
    // the other three.
    ASSERT_EQ(text_stretches(both, 30, 1, 6).size(), 2u) << "the letters between lie apart";
    EXPECT_NEAR(text_stretches(both, 30, 1, 6)[1].x, width("Cob לום"), 0.01);
    ASSERT_EQ(text_stretches(name, 30, 0, 4).size(), 1u);
    EXPECT_DOUBLE_EQ(text_stretches(name, 30, 0, 4)[0].width, width("של"));
}

TEST(Text, shows_every_sign_of_the_game) {
    for (const char32_t c : std::u32string(U"▸⊕⟲⟳🔒…·—€£¥→↑↓★✓×ÄßŁΩЖ")) EXPECT_TRUE(has_glyph(c)) << std::uint32_t(c);
    EXPECT_FALSE(has_glyph(U'\U0001F9FF'));
    EXPECT_FALSE(has_glyph(U'\U000F0000'));
    EXPECT_GT(text_width("\U0001F9FF", 30), 5) << "an unknown sign still shows that it is there";
    // The byte FF occurs nowhere in valid UTF-8 and is measured as the replacement character.
    EXPECT_DOUBLE_EQ(text_width("a\xFF", 30), text_width("a\uFFFD", 30));
    EXPECT_DOUBLE_EQ(text_width("e\u0301", 30), text_width("é", 30));
}
