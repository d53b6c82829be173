/*
 * Text is parsed and written again to show that values, key order and digits survive, and that
 * malformed text is refused as a whole. The Fields tests build on this: one field list for Shelf
 * serves both record_text and read_record, so the two directions cannot drift apart.
 */
#include "base/fields.h"
#include "base/json.h"

#include <gtest/gtest.h>

#include <charconv>
#include <cmath>
#include <random>

using namespace quorvane;

namespace {

struct Shelf {
    int id = 3;
    double price = 1.5;
    std::optional<double> rate;
    std::vector<std::string> names;
    std::map<std::string, int> counts;
};

// The order of these calls is the order of the keys in the text. The names are what a saved record
// is read by, so renaming one makes older text fall back to the default.
template <class Fields> void fields(Fields& f, Shelf& shelf) {
    f("id", shelf.id);
    f("price", shelf.price);
    f("rate", shelf.rate);
    f("names", shelf.names);
    f("counts", shelf.counts);
}

} // namespace

TEST(Json, refuses_what_is_not_one_whole_value) {
    for (const char* text : {"", "{", "{\"a\":1", "[1,]", "{\"a\" 1}", "01", "1.", "+1", "nul", "\"\\x\"", "\"\n\"",
                             "[1] 2", "\"\\ud800\"", "-", "{a:1}", "NaN"})
        EXPECT_FALSE(parse_json(text)) << text;
    // Nesting may go 64 deep; the 65th bracket is refused even when all are closed properly.
    EXPECT_TRUE(parse_json(std::string(64, '[') + std::string(64, ']')));
    EXPECT_FALSE(parse_json(std::string(65, '[') + std::string(65, ']')));
}

TEST(Json, numbers_read_back_to_the_same_double) {
    for (const double value :
         {0.1, 1.0 / 3, 5e-324, 1.7976931348623157e308, 123456789012345680.0, -0.0, 1e15, 999999999999999.9}) {
        const auto read = parse_json(json_text(Json(value)));
        ASSERT_TRUE(read);
        EXPECT_EQ(read->number(), value);
        // -0.0 == 0.0 holds, so a lost sign would slip past the comparison above.
        EXPECT_EQ(std::signbit(read->number()), std::signbit(value));
    }
    // JSON has no word for NaN. A number too large for a double, as below, is likewise read as
    // null and not refused.
    EXPECT_EQ(json_text(Json(std::nan(""))), "null");
    EXPECT_TRUE(parse_json("1e999")->is_null());
}

// Amounts have a way of their own into the text. It has to find the very digits of the general one.
TEST(Json, amounts_are_written_in_the_fewest_digits) {
    // A fixed seed, so a failure comes back with the same values.
    std::mt19937_64 random(7);
    const auto expect_fewest = [](double value) {
        char digits[32];
        const std::string fewest(digits, std::to_chars(digits, std::end(digits), value).ptr);
        // Whole values are left out because to_chars picks the shorter spelling, such as 1e+05 for
        // 100000.
        if (value != std::floor(value)) {
            EXPECT_EQ(json_text(Json(value)), fewest);
        }
    };
    for (int power = -12; power < 54; ++power) {
        const double edge = std::ldexp(1, power);
        // At a power of two the gap between doubles changes, being half as wide below it as above,
        // which makes the fewest digits hardest to find there.
        for (const double value : {edge, std::nextafter(edge, 0), std::nextafter(edge, 2 * edge)}) expect_fewest(value);
        for (int i = 0; i < 300; ++i) {
            // The shift leaves 53 random bits and the top one is set, so the whole number lies
            // from 2^52 up to 2^53. Scaled by power - 52 it falls between edge and twice edge: for
            // power 0, from 1 up to 2.
            const double any = std::ldexp(static_cast<double>(random() >> 11 | 1ull << 52), power - 52);
            expect_fewest(any);
            expect_fewest(-any);
            expect_fewest(std::round(any * 100) / 100);
            expect_fewest(std::round(any * 1024) / 1024);
        }
    }
}

TEST(Json, keeps_the_order_of_keys_and_any_text) {
    const std::string text = "{\"z\":[true,null,{}],\"a\":\"q\\\"\\\\\\n\\u0001é\",\"m\":[]}";
    const auto read = parse_json(text);
    ASSERT_TRUE(read);
    EXPECT_EQ(json_text(*read), text);
    // Two escapes form one character: d83d and de00 combine to U+1F600. The first half alone is
    // refused above.
    EXPECT_EQ(parse_json("\"\\ud83d\\ude00\"")->text(), "😀");
}

TEST(Fields, a_record_comes_back_and_an_absent_option_stays_absent) {
    Shelf shelf;
    shelf.id = 9;
    shelf.names = {"a", "\"b\""};
    shelf.counts = {{"x", 1}, {"y", 2}};
    const std::string text = record_text(shelf);
    // The empty rate leaves no key behind, not even a null.
    EXPECT_EQ(text, "{\"id\":9,\"price\":1.5,\"names\":[\"a\",\"\\\"b\\\"\"],\"counts\":{\"x\":1,\"y\":2}}");
    Shelf read;
    ASSERT_TRUE(read_record(*parse_json(text), read));
    EXPECT_EQ(record_text(read), text);
    EXPECT_FALSE(read.rate.has_value());
}

TEST(Fields, a_missing_value_keeps_its_default_and_a_wrong_one_refuses_the_record) {
    Shelf shelf;
    // null counts as missing and an unknown key is passed over.
    ASSERT_TRUE(read_record(*parse_json("{\"price\":null,\"extra\":[]}"), shelf));
    EXPECT_EQ(shelf.id, 3);
    EXPECT_EQ(shelf.price, 1.5);
    // 3000000000 is whole but beyond the 2,147,483,647 that an int holds.
    for (const char* text : {"{\"id\":\"3\"}", "{\"id\":3.5}", "{\"id\":3000000000}", "{\"names\":{}}",
                             "{\"names\":[1]}", "{\"counts\":[]}", "[]"})
        EXPECT_FALSE(read_record(*parse_json(text), shelf)) << text;
}
