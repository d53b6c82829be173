/*
 * Holds the choices made when a branded product is designed: three stages that each put one
 * question with three answers, the budgets that set how many picks there are and what they cost,
 * and the colours. Within a stage, the answer that adds more quality always adds less want, so no
 * answer beats another on both. The rows are compile-time constants, and each set is published as
 * a table looked up by key.
 */
#include "catalogue/design.h"

namespace quorvane::Db {

// key, name, question, {{key, name, quality, want, description}…}
constexpr BrandStage BRAND_STAGE_ROWS[] = {
    {"design",
     "Design",
     "Before anything is tooled, what is this FOR?",
     {{{"looks", "How it looks", 0.3, 1,
        "People decide across the room. Nobody has ever photographed a reliable hinge."},
       {"ergonomics", "How it feels", 0.85, 0.45,
        "You cannot see it in an advert, and nobody who has held one goes back."},
       {"simplicity", "Doing less, properly", 0.7, 0.65,
        "Half the buttons, twice the thought. Harder to explain to the board than to the customer."}}}},
    {"engineering",
     "Engineering",
     "Now make it work. Where does the effort go?",
     {{{"reliability", "It does not break", 1, 0.25,
        "Nobody queues for dependable. Dull is what turns one sale into a second."},
       {"performance", "It does more", 0.8, 0.6,
        "A bigger number on a better machine. Most buyers will never need it and all of them will mention it."},
       {"cost", "It costs less to buy", 0.25, 0.75,
        "Thinner here, lighter there, cheaper for everyone. The price gets noticed first and the thinness after "
        "that."}}}},
    {"launch",
     "Launch",
     "It exists. Now nobody has heard of it.",
     {{{"packaging", "The box", 0.35, 0.85,
        "The first thing they touch and the last thing they throw away. Some never do."},
       {"reviews", "Getting it reviewed", 0.75, 0.55,
        "Send it to people who are paid to be unimpressed. It only works if the product does."},
       {"shelf", "Buying the shelf", 0.15, 1,
        "Eye level, end of the aisle, every aisle. It will be everywhere, whatever it is."}}}},
};
// The two scores do not add up to the same total everywhere: in engineering "performance" gives
// 0.8 + 0.6 = 1.4, but "cost" only 0.25 + 0.75 = 1.
constinit const Table<BrandStage> BRAND_STAGES{BRAND_STAGE_ROWS};

// key, name, cost, taps, description
constexpr BrandBudget BRAND_BUDGET_ROWS[] = {
    {"lean", "Keep it lean", 0.55, 3, "Three bets and a cheap bill of materials, so make them count."},
    {"proper", "Do it properly", 1, 5, "Five bets and honest materials, which is how most things you like were made."},
    {"everything", "Everything at it", 1.85, 7,
     "Seven bets on the dearest parts money can buy, so it had better be a good product."},
};
// The descriptions spell out the number of taps as three, five and seven bets, so the two must be
// changed together. Cost is relative to "proper", which stands at 1.
constinit const Table<BrandBudget> BRAND_BUDGETS{BRAND_BUDGET_ROWS};

// An ink has no display name or description, just its key and colour.
constexpr BrandInk BRAND_INK_ROWS[] = {
    {"blue", Colour("#1f6feb")},   {"red", Colour("#d23b30")},   {"green", Colour("#1f9d55")},
    {"violet", Colour("#7c4fe0")}, {"amber", Colour("#dd9f1b")}, {"graphite", Colour("#33415c")},
};
constinit const Table<BrandInk> BRAND_INKS{BRAND_INK_ROWS};

} // namespace quorvane::Db
