/*
 * Supplies the constant rows from which head-office posts, their candidates and people's portraits
 * are made. A candidate combines a post with a trait, whose factors scale the post's effect and
 * salary. The order of the rows is part of the data, since posts are offered, traits picked and
 * faces shown by position.
 */
#include "catalogue/people.h"

#include <iterator>

namespace quorvane::Db {

// id, name, badge, salary a month, effect, what it runs for the player, description
constexpr ExecutiveSpec EXECUTIVE_ROWS[] = {
    {"coo", "Chief Operating Officer", "COO", 180'000, 0.15,
     "Fills idle production slots for you, picking the most valuable thing each business can make.",
     "Cuts business upkeep by 15%. Worth nothing with three businesses, transformative with a hundred."},
    {"cfo", "Chief Financial Officer", "CFO", 160'000, 0.25,
     "Pays down debt automatically whenever the company is sitting on spare cash.",
     "Negotiates 25% off your interest bill. All discounts end at 42%. Useless debt-free, essential if you grew on "
     "credit."},
    {"cmo", "Chief Marketing Officer", "CMO", 200'000, 0.25,
     "Keeps an advertising budget running on everything you sell.",
     "Makes every advertising dollar go 25% further. Ruinous with ten shops, worth it with fifty."},
    {"cto", "Chief Technology Officer", "CTO", 190'000, 0.4,
     "Puts idle labs to work on whichever product you sell has the weakest technology.",
     "Research advances 40% faster for the same budget."},
    {"buyer", "Head of Procurement", "Buying", 150'000, 0.4,
     "Switches on auto-buy for every input your factories actually need.",
     "Cuts auto-buy's 5% premium by 40%. Two warehouses end it."},
    {"retail", "Head of Retail", "Retail", 170'000, 0.2,
     "Re-prices every shelf to track the market, so nothing goes stale.",
     "Squeezes up to 20% more through every shelf at its limit. Your own prices do not come back afterwards."},
};
// A sharp operating officer saves 0.15 * 1.26, about 19 per cent, and asks 180'000 * 1.3 = 234'000
// before the company's size counts. When an effect changes, the percentage in its desc has to
// change too, because that figure is what a seated post replaces.
constinit const Table<ExecutiveSpec> EXECUTIVES{EXECUTIVE_ROWS};

// Derived from the rows, so the order cannot drift from the table. It needs a name of its own
// because the span below only refers to it.
constexpr auto EXECUTIVE_IDS = ids_of(EXECUTIVE_ROWS);
constinit const std::span<const std::string_view> EXECUTIVE_ORDER{EXECUTIVE_IDS};

// key, name, skill, ask, description
constexpr ExecTrait EXEC_TRAIT_ROWS[] = {
    {"steady", "Steady", 0.92, 0.82, "Not the best in the room and has never once been the problem."},
    {"sharp", "Sharp", 1.26, 1.3, "Quick, expensive, and knows exactly how quick and expensive."},
    {"veteran", "Old hand", 1.12, 1.14, "Thirty years of this. Nothing you are about to face is new."},
    {"hungry", "Hungry", 1.04, 0.68, "First job at this level. Will work twice as hard to keep it."},
    {"coasting", "Coasting", 0.78, 0.52, "Was excellent once. The CV is still doing most of the work."},
    {"star", "A name", 1.38, 1.62, "People follow this one between companies. So does the salary."},
};
// Inserting or moving a row changes which trait a given position yields.
constinit const Table<ExecTrait> EXEC_TRAITS{EXEC_TRAIT_ROWS};

// The sexes alternate, men at even positions and women at odd ones, so any even run of neighbours
// is balanced.
constexpr AvatarSpec AVATAR_ROWS[] = {
    {"m1", "m"}, {"f1", "f"}, {"m2", "m"},  {"f2", "f"},  {"m3", "m"},  {"f3", "f"},  {"m4", "m"},  {"f4", "f"},
    {"m5", "m"}, {"f5", "f"}, {"m6", "m"},  {"f6", "f"},  {"m7", "m"},  {"f7", "f"},  {"m8", "m"},  {"f8", "f"},
    {"m9", "m"}, {"f9", "f"}, {"m10", "m"}, {"f10", "f"}, {"m11", "m"}, {"f11", "f"}, {"m12", "m"}, {"f12", "f"},
};
constinit const Table<AvatarSpec> AVATARS{AVATAR_ROWS};
// Adding or removing a face stops the build until this count is changed as well.
static_assert(std::size(AVATAR_ROWS) == 24);

} // namespace quorvane::Db
