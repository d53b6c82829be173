// The lines, menus and boards name only what the rest of the catalogue knows, and no id hides another.
#include "catalogue/db.h"

#include <gtest/gtest.h>

using namespace quorvane;

// The tables hold different row types, so the check is a generic lambda, run once per table by the
// fold at the end.
template <class... Rows> static void each_resolves(const Table<Rows>&... tables) {
    const auto check = [](const auto& table) {
        // With two rows under one id, index can give only one position. The other row then fails,
        // which is how a hidden id shows.
        for (size_t i = 0; i < table.size(); ++i)
            EXPECT_EQ(table.index(row_id(table.at(i))), static_cast<int>(i)) << row_id(table.at(i));
    };
    (check(tables), ...);
}

TEST(Lines, every_row_is_found_by_its_id) {
    // A new table is checked only once it is named here.
    each_resolves(Db::CASINO_FLOORS, Db::CAFE_MENU, Db::RESTAURANT_MENU, Db::SPA_MENU, Db::GYM_MENU, Db::HOSPITAL_MENU,
                  Db::AI_MODELS, Db::SOCIAL_FEEDS, Db::SOFTWARE_PRODUCTS, Db::TV_SHOWS, Db::INSURANCE_LINES,
                  Db::FUND_MANDATES, Db::APARTMENT_LEASES, Db::OFFICE_LEASES, Db::HOUSING_LINES, Db::HOTEL_ROOMS,
                  Db::BANK_DESKS, Db::BANK_RATES, Db::PENNY_STOCKS, Db::CRYPTOS, Db::LAUNCH_TIERS, Db::FOREX_PAIRS,
                  Db::VENTURE_SECTORS, Db::VENTURE_STAGES, Db::PREDICTION_KINDS, Db::POKER_PAYS, Db::CREATOR_NICHES,
                  Db::CREATOR_PLATFORMS, Db::RIVAL_CREATORS, Db::CONTENT_FORMATS, Db::CONTENT_TOPICS, Db::STUDIO_KIT);
}

// Runs pick from these by hash, so a row more or less would change what a saved run meets.
TEST(Lines, lists_that_runs_pick_from_keep_their_length) {
    EXPECT_EQ(Db::PENNY_RELIST.size(), 12u);
    EXPECT_EQ(Db::COIN_MARKS.size(), 12u);
    EXPECT_EQ(Db::SPONSOR_BRANDS.size(), 12u);
    EXPECT_EQ(Db::VENTURE_SECTORS.size(), 8u);
    EXPECT_EQ(Db::WORLD_QUESTIONS.size(), 16u);
    EXPECT_EQ(Db::CONTENT_TITLES.size(), 14u);
    // Only the product is pinned, since a topic and a format are picked together: more topics with
    // fewer formats could still give 108.
    EXPECT_EQ(Db::CONTENT_TOPICS.size() * Db::CONTENT_FORMATS.size(), 108u);
}

TEST(Lines, a_corporate_building_has_three_desks) {
    for (const Db::CorpBook& book : Db::CORP_LINES) {
        EXPECT_EQ(Db::BUILDINGS[book.id].slots, 3) << book.id;
        // The order is kept apart from the book itself, so a line renamed in one of them alone
        // fails here.
        for (const std::string_view line : Db::CORP_LINE_ORDER[book.id].lines) EXPECT_TRUE(book.has(line)) << line;
    }
}

// Two exchanges share line ids, so only the unit's own book knows which line is meant.
TEST(Lines, a_line_is_read_in_the_book_of_its_own_building) {
    // The same id gives two names, depending on the book that is asked.
    EXPECT_EQ(Db::CORP_LINES["exchange"]["exchange:data"].name, "Market Data");
    EXPECT_EQ(Db::CORP_LINES["world_exchange"]["exchange:data"].name, "The Feed");
    EXPECT_FALSE(Db::CORP_LINES["exchange"].has("exchange:settlement"));
    // A building without desks reads as an empty order, not as an error.
    EXPECT_TRUE(Db::CORP_LINE_ORDER["warehouse"].lines.empty());
}

TEST(Lines, dishes_are_cooked_from_products) {
    for (const auto* menu : {&Db::CAFE_MENU, &Db::RESTAURANT_MENU})
        for (const Db::Dish& dish : *menu) {
            // Without ingredients the loop below would check nothing and the dish would pass.
            EXPECT_FALSE(dish.inputs.empty()) << dish.id;
            // Otherwise one id would name both a dish and a product.
            EXPECT_FALSE(Db::PRODUCTS.has(dish.id)) << dish.id;
            for (const Db::Ingredient& input : dish.inputs) {
                EXPECT_TRUE(Db::PRODUCTS.has(input.product)) << dish.id << " " << input.product;
                EXPECT_GT(input.quantity, 0) << dish.id;
            }
        }
}

TEST(Lines, the_reach_of_every_category_is_known) {
    // A missing category would fail nowhere else, because reading it by key gives a fallback row.
    for (const std::string_view cat : Db::ALL_CATS) EXPECT_TRUE(Db::CAT_REACH.has(cat)) << cat;
}

TEST(Lines, topics_and_formats_fit_the_channel) {
    for (const Db::ContentTopic& topic : Db::CONTENT_TOPICS) {
        EXPECT_TRUE(Db::CREATOR_NICHES.has(topic.home)) << topic.id;
        for (const std::string_view format : topic.fit) {
            EXPECT_TRUE(Db::CONTENT_FORMATS.has(format)) << topic.id << " " << format;
            // A format cannot suit a topic well and badly at once. Asking from the side of fit is
            // enough, as an overlap shows from either side.
            EXPECT_FALSE(topic.poor.contains(format)) << topic.id << " " << format;
        }
        for (const std::string_view format : topic.poor)
            EXPECT_TRUE(Db::CONTENT_FORMATS.has(format)) << topic.id << " " << format;
    }
    for (const Db::ContentFormat& format : Db::CONTENT_FORMATS) {
        // Read before it is known to exist: an unknown id gives the fallback row, so the reference
        // holds and the has check on the next line reports the gap.
        const auto& stage = Db::FORMAT_SHAPE[format.id].stage;
        EXPECT_TRUE(Db::FORMAT_SHAPE.has(format.id) && Db::CONTENT_RUNTIME.has(format.id)) << format.id;
        // The three stages are shares of one whole. The tolerance is for sums of decimal
        // fractions, which need not come to exactly 1.
        EXPECT_NEAR(stage[0] + stage[1] + stage[2], 1, 1e-9) << format.id;
    }
    for (const Db::RivalCreator& rival : Db::RIVAL_CREATORS)
        EXPECT_TRUE(Db::CREATOR_NICHES.has(rival.niche)) << rival.name;
}

// What an old or damaged save may hold still plays.
TEST(Lines, an_unknown_choice_reads_as_the_usual_one) {
    // Each lookup answers an unknown word with a row or figure that play can go on with. Changing
    // such a default changes how those saves behave.
    EXPECT_EQ(Db::bank_rate("").id, "market");
    EXPECT_EQ(Db::launch_tier("yacht").key, "garage");
    EXPECT_EQ(Db::poker_pay("pair").key, "nothing");
    EXPECT_EQ(Db::creator_cadence("").id, "steady");
    EXPECT_EQ(Db::creator_lean("").id, "balanced");
    EXPECT_EQ(Db::content_budget("").id, "normal");
    EXPECT_EQ(Db::make_taps(""), 5);
    EXPECT_EQ(Db::content_slots(""), 2);
    // vertical is no known format, so these are the figures of the fallback row.
    EXPECT_EQ(Db::FORMAT_SHAPE["vertical"].pull, 0.5);
    EXPECT_EQ(Db::CONTENT_RUNTIME["vertical"].greatest, 1200);
}
