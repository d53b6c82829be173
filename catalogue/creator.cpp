// The choices of a channel and the creators it competes with.
#include "catalogue/creator.h"

namespace quorvane::Db {
namespace {

// id, name, reach, arpu, desc
constexpr CreatorNiche CREATOR_NICHE_ROWS[] = {
    {"gaming", "Gaming", 1.3, 1,
     "The biggest crowd of all, loyal to the game first and to you second, with sponsors who mostly make chairs."},
    {"lifestyle", "Lifestyle", 1.2, 1.1,
     "People who watch you make breakfast and then buy the pan, which has not escaped the people who make the pan."},
    {"tech", "Tech", 1.15, 1.3,
     "Viewers who read manuals for pleasure, and sponsors who pay well to be compared kindly."},
    {"streaming", "Streaming", 1.25, 0.95,
     "A huge live crowd that types faster than it spends, so sponsors pay for the noise."},
    {"travel", "Travel", 1, 1.1,
     "Armchair explorers with a tab open on flight prices, followed everywhere by makers of luggage."},
    {"business", "Business", 0.9, 1.5,
     "A small audience with large salaries, and sponsors who would love to look after them."},
};

// id, name, reach, goodwill, desc
constexpr CreatorPlatform CREATOR_PLATFORM_ROWS[] = {
    {"vlogging", "Vlogging", 1.1, 1, "The audience grows one upload at a time, and forgives a weak one."},
    {"streaming", "Live Streaming", 1.3, 0.65,
     "A crowd gathers faster here than anywhere, and wanders off whenever you stop for dinner."},
    {"podcasting", "Podcasting", 0.8, 1.5,
     "Listeners arrive slowly, by word of mouth, and then stay until one of you retires."},
};

// id, name, growth, churn, goodwill, cost, desc
constexpr CreatorCadence CREATOR_CADENCE_ROWS[] = {
    {"rest", "Resting", 0.45, 1.25, 82, 0.2,
     "You post when you have something to say. Growth slows and some people drift off, and those who stay think better "
     "of you."},
    {"steady", "Steady", 1, 1, 70, 1,
     "A piece on the day that people expect one. The audience grows, and it knows when to put the kettle on."},
    {"grind", "Grinding", 1.55, 1.45, 48, 2.4,
     "Something new every day, including the days with nothing new. The numbers climb, the regard sinks, and people "
     "unfollow you to get some rest."},
};

// id, name, arpu, goodwill, desc
constexpr CreatorLean CREATOR_LEAN_ROWS[] = {
    {"authentic", "Authentic", 0.45, 14, "You sell almost nothing, and your viewers would lend you their car."},
    {"balanced", "Balanced", 1, 0, "A sponsor now and then, announced with a straight face."},
    {"commercial", "Commercial", 1.85, -16,
     "Everything on screen has a price and a discount code, and the viewers have started to count them."},
};

// Plain names with no id or figures attached, so a brand can be told apart only by its text or its
// place in the list. A name can be added or dropped freely, as the array takes its length from the
// initialiser.
constexpr std::string_view SPONSOR_BRANDS_LIST[] = {
    "Pillowhatch", "Oatmarch",  "Quillbottle", "Grizzle & Dunn", "Sockwright",  "Nodwell Sleep",
    "Voltpantry",  "Crispwick", "Tidewhistle", "Chairmonger",    "Beanlantern", "Plum Gravity",
};

// name, niche, start, growth
constexpr RivalCreator RIVAL_CREATOR_ROWS[] = {
    {"@finchmade", "tech", 900'000, 0.052},
    {"@thelastlevel", "gaming", 2'400'000, 0.041},
    {"@quietmornings", "lifestyle", 1'600'000, 0.047},
    {"@ledger", "business", 420'000, 0.061},
    {"@offthemap", "travel", 1'100'000, 0.044},
    {"@nightshift", "streaming", 3'100'000, 0.038},
    {"@teardown", "tech", 620'000, 0.058},
    {"@runback", "gaming", 780'000, 0.055},
    {"@thekitchentable", "lifestyle", 340'000, 0.068},
    {"@margincall", "business", 210'000, 0.072},
    {"@longwayround", "travel", 540'000, 0.057},
    {"@openlobby", "streaming", 1'900'000, 0.043},
};

} // namespace

// The extern declaration in the header gives this const table external linkage, which a
// namespace-scope const would otherwise lack. With constinit it is built at compile time, so
// static initialisers in other source files can read it whatever order they run in.
constinit const Table<CreatorNiche> CREATOR_NICHES{CREATOR_NICHE_ROWS};
// The ids are drawn from the rows, so a new niche joins the order by itself and moving a row moves
// its place. The array needs a name at namespace scope because the span below only points into it.
constexpr auto NICHE_ORDER_IDS = ids_of(CREATOR_NICHE_ROWS);
constinit const std::span<const std::string_view> NICHE_ORDER{NICHE_ORDER_IDS};

// Reach is traded against loyalty. Before the cadence has its say, a base churn of 0.02 becomes
// 0.02 / 0.65, about 3.1% a month, for live streaming, and 0.02 / 1.5, about 1.3%, for podcasting.
// The id "streaming" is also a niche, so an id means nothing without its table.
constinit const Table<CreatorPlatform> CREATOR_PLATFORMS{CREATOR_PLATFORM_ROWS};
constexpr auto PLATFORM_ORDER_IDS = ids_of(CREATOR_PLATFORM_ROWS);
constinit const std::span<const std::string_view> PLATFORM_ORDER{PLATFORM_ORDER_IDS};

// The "steady" row has to stay, since creator_cadence names it as its fallback. Its factors are
// all 1, which makes it the baseline: a running cost of 1,200 a month stays as it is, while
// "grind" makes it 2,880 and "rest" 240.
constinit const Table<CreatorCadence> CREATOR_CADENCE{CREATOR_CADENCE_ROWS};
constexpr auto CADENCE_ORDER_IDS = ids_of(CREATOR_CADENCE_ROWS);
constinit const std::span<const std::string_view> CADENCE_ORDER{CADENCE_ORDER_IDS};

// "balanced" is the fallback of creator_lean and leaves both income and regard alone. The goodwill
// here is added to the cadence's target, so grinding with a commercial lean aims at 48 - 16 = 32,
// and resting with an authentic one at 82 + 14 = 96.
constinit const Table<CreatorLean> CREATOR_LEAN{CREATOR_LEAN_ROWS};
constexpr auto LEAN_ORDER_IDS = ids_of(CREATOR_LEAN_ROWS);
constinit const std::span<const std::string_view> LEAN_ORDER{LEAN_ORDER_IDS};

constinit const std::span<const std::string_view> SPONSOR_BRANDS{SPONSOR_BRANDS_LIST};

// Rows are keyed by handle through row_id, so handles must differ, and each niche must match an id
// in CREATOR_NICHES. Every niche has two rivals. The smallest, at 210,000 followers, takes a
// collaboration call once the channel has 210,000 / 6 = 35,000.
constinit const Table<RivalCreator> RIVAL_CREATORS{RIVAL_CREATOR_ROWS};

} // namespace quorvane::Db
