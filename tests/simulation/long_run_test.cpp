// A small company over twenty years: every dollar is explained, and a seed tells one story.
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/events.h"
#include "simulation/month.h"

#include <algorithm>
#include <cmath>

namespace quorvane {
namespace {

void found_chain(Game& game, int64_t seed) {
    found(game, "standard", seed);
    built(game, "farm", "wheat");
    built(game, "factory", "flour");
    for (int shop = 0; shop < 3; ++shop) {
        Unit& store = built(game, "shop");
        const auto menu = assignable_for(game, store);
        for (size_t slot = 0; slot < store.slots.size(); ++slot)
            assign_slot(game, store.id, static_cast<int>(slot), menu[slot * 3 % menu.size()]);
    }
    Unit& cafe = built(game, "cafe");
    const auto menu = assignable_for(game, cafe);
    for (size_t slot = 0; slot < cafe.slots.size(); ++slot)
        assign_slot(game, cafe.id, static_cast<int>(slot), menu[slot % menu.size()]);
}

// What the company holds in money and in goods, at what it paid for them.
double held(const Game& game) {
    double sum = game.cash() - game.debt();
    for (const StockEntry& entry : game.player().stock) sum += entry.qty * entry.cost;
    return sum;
}

bool burnt(const Game& game) {
    const std::string_view fire = Db::SETBACKS["fire"].text;
    return std::ranges::any_of(game.feed, [&](const StoryEntry& entry) {
        return entry.m == game.months_elapsed - 1 && entry.text.find(fire) != std::string::npos;
    });
}

TEST(LongRun, EveryMonthOfCashIsExplained) {
    for (const int64_t seed : {1, 2, 3, 4, 5}) {
        Game game;
        found_chain(game, seed);
        game.rules.fields.event_mult = 0; // fires and thefts take goods that no book knows
        double before = held(game);
        for (int month = 0; month < 240; ++month) {
            advance_month(game);
            const MonthBook& book = game.player().history.back();
            const double after = held(game);
            // The tax office collects after the books are closed; goods that burnt are in no book.
            if (!burnt(game)) {
                ASSERT_NEAR(after - before, book.net + book.depreciation - game.player().rec.tax, 1)
                    << "seed " << seed << ", month " << month << ": " << game.headlines.front();
            }
            before = after;
        }
    }
}

TEST(LongRun, ASeedTellsOneStoryWhateverRanBefore) {
    const auto play = [] {
        Game game;
        found_chain(game, 42);
        for (int month = 0; month < 120; ++month) {
            if (game.pending_event) resolve_event(game, month % 2);
            advance_month(game);
        }
        return state_of(game);
    };
    const std::string first = play();
    Game other;
    found_chain(other, 43);
    for (int month = 0; month < 30; ++month) advance_month(other);
    EXPECT_TRUE(first == play());
    EXPECT_FALSE(first == state_of(other));
}

} // namespace
} // namespace quorvane
