// Venture sectors and stages, prediction questions and the pay table of video poker.
#include "catalogue/ventures.h"

namespace quorvane::Db {
namespace {

// name, mult
constexpr VentureSector VENTURE_SECTOR_ROWS[] = {
    {"consumer app", {0, 0, 0.4, 1.2, 3, 12, 40}},    {"fintech", {0, 0, 0.6, 1.5, 4, 11, 26}},
    {"biotech", {0, 0, 0, 0.8, 5, 18, 55}},           {"logistics", {0, 0.3, 0.9, 1.6, 3.2, 7, 14}},
    {"semiconductor", {0, 0, 0.5, 1.4, 4.5, 14, 32}}, {"games studio", {0, 0, 0.3, 1.1, 3.6, 15, 48}},
    {"energy", {0, 0.2, 0.8, 1.5, 3.4, 9, 20}},       {"space", {0, 0, 0, 0.6, 4, 20, 70}},
};

// id, name, ticket, skew, years, desc
constexpr VentureStage VENTURE_STAGE_ROWS[] = {
    {"pre",
     "Pre-seed",
     250'000,
     -2,
     {6, 11},
     "Two founders, one laptop, and a name with a vowel missing. Six in seven of these stakes lose money, and none "
     "brings more than five times the check."},
    {"seed",
     "Seed",
     1'000'000,
     -1,
     {5, 9},
     "There is a product, and some of its users are not relatives. More often than not the money is gone."},
    {"a",
     "Series A",
     5'000'000,
     0,
     {4, 8},
     "Customers pay, the office has a plant, and the plan has a second page. From here on it is an honest gamble."},
    {"b",
     "Series B",
     20'000'000,
     1,
     {3, 6},
     "The business works and wants the money to do it everywhere. The dearest ticket, the shortest wait and the best "
     "odds of the four."},
};

// id, q, desc
constexpr PredictionKind PREDICTION_KIND_ROWS[] = {
    {"boom", "The economy will be booming in %s",
     "Settles above 1.02. The percentage in the bar with the date is this very economy, so look there before you feel "
     "optimistic."},
    {"slump", "The economy will be in a slump in %s",
     "Settles below 0.96. Cheap in a good year, and seldom right in one."},
    {"rival_gone", "%s will not be trading in %s",
     "Pays if the firm has failed by then. Its monthly earnings stand on its card among the listed competitors. Buy it "
     "yourself, and the bet is called off."},
    {"coin_up", "%s will be worth more in %s",
     "Measured against the coin's price on the day this market opened. The crypto board has its chart, its monthly "
     "swing and its rug risk."},
    {"top_list", "You will be top of the rich list in %s",
     "Pays if nobody on the rich list is richer than you when the time comes. Your place and the gap above it are on "
     "the list, and closing it is allowed."},
    {"world", "",
     "Nothing you own has any bearing on this, and no page of yours holds a clue. The price is a guess, and so is "
     "yours."},
};

// Complete statements that come out true or false, with no %s in them, unlike the other kinds of
// question. A text added here must not need a subject or a month filled in.
constexpr std::string_view WORLD_QUESTIONS_LIST[] = {
    "The favorites will lose the championship final",
    "It will rain on the first day of the summer regatta",
    "The governing party will lose its majority",
    "The central bank will cut rates at its next meeting",
    "A storm with a name will reach the coast",
    "The next crew bound for orbit will leave on the first countdown",
    "A comedy will win the award for best film",
    "The train drivers will call off their strike",
    "The new stadium will cost twice its budget",
    "Snow will close the capital's airport for a whole day",
    "Regulators will block the merger of the two big airlines",
    "Somebody will break the marathon record",
    "The midsummer festival will sell out within the hour",
    "The world chess champion will lose the title",
    "The longest bridge in the world will open on schedule",
    "A painting found in an attic will turn out to be genuine",
};

// key, name, pays
constexpr PokerPay POKER_PAY_ROWS[] = {
    {"royal", "Royal flush", 250},   {"straight_flush", "Straight flush", 50},
    {"quads", "Four of a kind", 25}, {"full_house", "Full house", 7},
    {"flush", "Flush", 5},           {"straight", "Straight", 4},
    {"trips", "Three of a kind", 3}, {"two_pair", "Two pair", 2},
    {"jacks", "Jacks or better", 1}, {"nothing", "No pair", 0},
};

} // namespace

// Sectors have no id, so row_id makes the name the key, and two sectors must not share one. The
// multiples in a row never fall from left to right, because a higher outcome step has to mean an
// equal or better exit.
constinit const Table<VentureSector> VENTURE_SECTORS{VENTURE_SECTOR_ROWS};

// The skew shifts the step that picks a multiple from a sector's seven. Pre-seed's -2 turns the
// top step 6 into 4, where the best sector, biotech, pays 5: a ticket of 250,000 returns
// 1,250,000, the limit that the description promises. Step 0 with -2, or 6 with +1, lies outside
// the array, so the sum must be held to 0 to 6 before it is used as an index.
constinit const Table<VentureStage> VENTURE_STAGES{VENTURE_STAGE_ROWS};
// Taken from the rows themselves, so a new stage needs no second list of ids.
constexpr auto VENTURE_STAGE_ORDER_IDS = ids_of(VENTURE_STAGE_ROWS);
// A span owns nothing, so it needs the named array above, which lives as long as the program.
constinit const std::span<const std::string_view> VENTURE_STAGE_ORDER{VENTURE_STAGE_ORDER_IDS};

// The rival_gone and coin_up texts take a subject and then a month, the others with a text take
// just the month, and world has none because its wording comes from WORLD_QUESTIONS. The limits
// 1.02 and 0.96 are only words here, so editing them does not alter how a bet settles. An economy
// of 1.00 pays neither boom nor slump.
constinit const Table<PredictionKind> PREDICTION_KINDS{PREDICTION_KIND_ROWS};

// The span takes its length from the array, so adding a question needs no count changed.
constinit const std::span<const std::string_view> WORLD_QUESTIONS{WORLD_QUESTIONS_LIST};

// The multiple includes the stake: 1,000 on two pair brings back 2,000, a gain of 1,000, while
// jacks only returns the 1,000. The "nothing" row must stay, because poker_pay falls back to it
// for a key that is not in the table.
constinit const Table<PokerPay> POKER_PAYS{POKER_PAY_ROWS};

} // namespace quorvane::Db
