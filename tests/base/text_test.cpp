/*
 * Text is handled here by character and not by byte, through counting, changing case, searching,
 * filling templates and reading numbers. Input that does not fit still gives a defined result: a
 * stray byte counts as one character, and a text that is no number gives the fallback.
 */
#include "base/text.h"

#include <gtest/gtest.h>

using namespace quorvane;

TEST(Text, counts_and_cuts_characters_not_bytes) {
    EXPECT_EQ(length("Ærø £"), 5);
    EXPECT_EQ(left("Ærø £", 3), "Ærø");
    EXPECT_EQ(cut("Ærø £", 4), "£");
    EXPECT_EQ(length("\xC3"), 1);
    // A torn sequence counts byte by byte: a, FF, E2, 82 and z make 5.
    EXPECT_EQ(length("a\xFF\xE2\x82z"), 5);
    EXPECT_EQ(left("", 1), "");
}

TEST(Text, changes_the_case_of_three_alphabets) {
    struct {
        const char* low;
        const char* high;
    } const cases[] = {
        {"straße é ÿ", "STRAßE É Ÿ"}, {"žluťoučký", "ŽLUŤOUČKÝ"}, {"ωμέγα", "ΩΜΈΓΑ"}, {"щука ѓ", "ЩУКА Ѓ"}};
    for (const auto& c : cases) {
        EXPECT_EQ(upper(c.low), c.high);
        EXPECT_EQ(lower(c.high), c.low);
        EXPECT_TRUE(equal_no_case(c.low, c.high));
    }
}

TEST(Text, finds_a_name_however_it_is_written) {
    EXPECT_EQ(upper("Știință & Phở, ışık"), "ȘTIINȚĂ & PHỞ, IŞIK");
    EXPECT_TRUE(contains_no_case("Din Țară", "țară"));
    EXPECT_TRUE(contains_no_case("QUÁN PHỞ", "phở"));
    EXPECT_FALSE(contains_no_case("Țară", "tara"));
    // Not a mirror of upper: capital dotted İ becomes a plain i, while ı above becomes a plain I.
    EXPECT_EQ(lower("ẞ İ Σ"), "ß i σ");
    EXPECT_EQ(upper("თბილისი ﬁ ß"), "თბილისი ﬁ ß") << "no font has Georgian capitals";
}

TEST(Text, fills_a_template_in_one_pass) {
    // Inserted text is not searched again, so the %d inside the name stays. 3.9 under %d is cut to
    // 3, not rounded.
    EXPECT_EQ(fill("%s sold %d for %.2f (%d%%)", "50%d Off", 3.9, 2.5, 12), "50%d Off sold 3 for 2.50 (12%)");
    EXPECT_EQ(fill("%+.1f %02d %s", 1.25, 7, 2.5), "+1.2 07 2.5");
    // A value that rounds to zero loses its minus sign; -0.06 rounds to -0.1 and keeps it.
    EXPECT_EQ(fill("%+.0f%% %.2f %.1f", -0.4, -0.001, -0.06), "+0% 0.00 -0.1");
    EXPECT_EQ(fill("100 %"), "100 %");
    // Width counts characters: Zoë takes four bytes but still gets two spaces.
    EXPECT_EQ(fill("%-5s|%4s|%2s|%04X", "Zoë", 12, "long", 0xB7), "Zoë  |  12|long|00B7");
    // Held below the largest 64-bit integer, about 9.22e18, since converting 1e300 directly is
    // undefined.
    EXPECT_EQ(fill("%d", 1e300), "9200000000000000000");
    EXPECT_DEBUG_DEATH(fill("%s and %s", "one"), "A directive has no value");
}

TEST(Text, a_name_after_your_loses_its_article) {
    EXPECT_EQ(without_article("The Hanging Terraces"), "Hanging Terraces");
    EXPECT_EQ(without_article("Theatre Box"), "Theatre Box");
    EXPECT_EQ(without_article(""), "");
}

TEST(Text, counts_things_in_words) {
    EXPECT_EQ(counted(0, "month"), "0 months");
    EXPECT_EQ(counted(1, "business", "es"), "1 business");
    EXPECT_EQ(counted(2, "business", "es"), "2 businesses");
}

TEST(Text, reads_numbers_only_when_they_are_whole) {
    EXPECT_EQ(to_number(" 2.5 "), 2.5);
    EXPECT_EQ(to_number("2,5", -1), -1);
    EXPECT_EQ(to_whole("+12"), 12);
    EXPECT_EQ(to_whole("12a", -1), -1);
    EXPECT_EQ(number_text(0.1), "0.1");
    EXPECT_EQ(number_text(100'000), "100000");
}
