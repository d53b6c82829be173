// What labs train, networks run, software houses build and studios air.
#include "catalogue/digital.h"

namespace quorvane::Db {
namespace {

// id, name, burn, train, licence, effect, power, desc
constexpr AiModel AI_MODEL_ROWS[] = {
    {"logistics", "Logistics Model", 90'000, 10, 150'000, "buying", 0.5,
     "It knows where every pallet is and when to buy the next one. Your company's own orders stop driving prices up so "
     "much."},
    {"recsys", "Recommender", 140'000, 16, 230'000, "attract", 0.14,
     "It knows what customers want a moment before they do. Your shelves start to pull people in from across the "
     "street."},
    {"foundation", "Foundation Model", 320'000, 30, 520'000, "research", 0.55,
     "It has read everything and will discuss any of it. Ruinous to train, and afterwards it researches your whole "
     "range without being asked."},
};

// id, name, reach, arpu, goodwill, desc
constexpr SocialFeed SOCIAL_FEED_ROWS[] = {
    {"shortvideo", "Short Video", 1.35, 0.75, 0.5,
     "Nine seconds at a time, for three hours. It gathers the largest crowd, which has forgotten your brands by the "
     "next clip."},
    {"network", "Social Network", 1, 1, 0.85,
     "Birthdays, holiday photographs and an uncle with views. No feed earns more from each user."},
    {"forum", "Community Forum", 0.7, 0.55, 1.5,
     "Strangers helping strangers to mend a dishwasher. The crowd is small and pays little, and it believes what it "
     "reads about you."},
};

// id, name, dev_months, burn, arr, desc
constexpr SoftwareProduct SOFTWARE_PRODUCT_ROWS[] = {
    {"erp", "Business Suite", 10, 220'000, 420'000,
     "Forty menus that nobody loves, in a program that no customer has ever managed to leave. It invoices like "
     "clockwork once it ships."},
    {"game", "Mobile Game", 6, 160'000, 300'000,
     "Free to play and expensive to enjoy. The quickest of the three to finish, and the smallest earner."},
    {"cloud", "Cloud Platform", 14, 300'000, 640'000,
     "Other people's software runs on it, and so do other people's nights. The longest build, and by far the largest "
     "invoices."},
};

// id, name, arr, ramp, bill, desc
constexpr TvShow TV_SHOW_ROWS[] = {
    {"news", "News Desk", 420'000, 0.12, 0.25, "Cheap to make and always on. The steady backbone."},
    {"drama", "Prestige Drama", 700'000, 0.06, 0.3,
     "Candles, a feud over land, and a year before everyone is talking about it. Slow to catch on, and in the end it "
     "earns far more than the news."},
    {"sport", "Live Sport", 900'000, 0.16, 0.45,
     "Ninety minutes that nobody wants to watch tomorrow. The audience is there at once, and the rights swallow nearly "
     "half of what it brings."},
};

// id, value
constexpr Figure CAT_REACH_ROWS[] = {
    {"Food", 22'000'000},     {"Apparel", 16'000'000}, {"Electronics", 14'000'000}, {"Health", 11'000'000},
    {"Household", 9'000'000}, {"Auto", 7'000'000},     {"Agriculture", 0},          {"Mining", 0},
    {"Materials", 0},
};

} // namespace

// The constinit keyword makes the table part of static initialisation, so start-up code in another
// source file can read it whatever order the files are initialised in. Figures combine with the
// header's shares: the logistics model takes 10 months at 90'000, or 900'000, to train, then costs
// 0.25 of its burn, 22'500 a month, to keep. Its licence of 150'000 applies at a reach of 1, which
// a base of 0.55 and 0.045 a rival attain at ten rivals.
constinit const Table<AiModel> AI_MODELS{AI_MODEL_ROWS};
constexpr auto AI_MODEL_ORDER_IDS = ids_of(AI_MODEL_ROWS);
// A span owns nothing, so the ids it views need a named array that lives as long as the program; a
// temporary here would leave the span dangling. The ids are derived from the rows, which spares a
// second list that would have to be edited with each new row.
constinit const std::span<const std::string_view> AI_MODEL_ORDER{AI_MODEL_ORDER_IDS};

constinit const Table<SocialFeed> SOCIAL_FEEDS{SOCIAL_FEED_ROWS};
constexpr auto SOCIAL_FEED_ORDER_IDS = ids_of(SOCIAL_FEED_ROWS);
constinit const std::span<const std::string_view> SOCIAL_FEED_ORDER{SOCIAL_FEED_ORDER_IDS};

// The field `arr` is a monthly sum here, not a yearly one. The business suite costs 10 * 220'000 =
// 2'200'000 before it ships; with 5% of the remaining gap won each month, it then invoices 21'000
// in the first month and 40'950 in the second, on the way to 420'000.
constinit const Table<SoftwareProduct> SOFTWARE_PRODUCTS{SOFTWARE_PRODUCT_ROWS};
constexpr auto SOFTWARE_ORDER_IDS = ids_of(SOFTWARE_PRODUCT_ROWS);
constinit const std::span<const std::string_view> SOFTWARE_ORDER{SOFTWARE_ORDER_IDS};

// The bill is a share of full revenue, so a new show loses money until its audience share passes
// `bill`. Starting from nobody, news passes 0.25 in its third month (1 - 0.88^3 = 0.32), sport
// passes 0.45 in its fourth and drama passes 0.3 in its sixth. Raising `bill` or lowering `ramp`
// lengthens that loss.
constinit const Table<TvShow> TV_SHOWS{TV_SHOW_ROWS};
constexpr auto TV_SHOW_ORDER_IDS = ids_of(TV_SHOW_ROWS);
constinit const std::span<const std::string_view> TV_SHOW_ORDER{TV_SHOW_ORDER_IDS};

// Each category of ALL_CATS has a row. The three that are not in RETAIL_CATS stand at 0 on
// purpose, so raw goods and materials bring no fans however strong their brand is.
constinit const Table<Figure> CAT_REACH{CAT_REACH_ROWS};

} // namespace quorvane::Db
