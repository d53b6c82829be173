// A small company over twenty years: every dollar is explained, and a seed tells one story.
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/credit.h"
#include "simulation/equity.h"
#include "simulation/events.h"
#include "simulation/month.h"
#include "simulation/tax.h"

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

// What the player does between two months of each year. Returns the flows that the books leave out on purpose.
double play_between(Game& game, int month) {
    const double cash = game.cash();
    switch (month % 12) {
    case 0:
        take_loan(game, 300'000);
        return 0;
    case 1:
        buy_now(game, "flour", 5000);
        return 0;
    case 2:
        sell_now(game, "flour", 2000);
        return 0;
    case 3:
        if (!game.tax_due) return 0;
        settle_tax(game, month / 12 % 3);
        return -game._last_tax->corp;
    case 4:
        repay_loan(game, 200'000);
        return 0;
    case 5: {
        const double proceeds = share_issue_value(game, 1000);
        issue_shares(game, 1000);
        return proceeds;
    }
    case 6:
        pay_dividend(game, 20'000);
        return -std::min(20'000.0, std::max(0.0, cash));
    case 7:
        buy_rival_shares(game, game.rivals[0].name, 1000);
        sell_rival_shares(game, game.rivals[0].name, 1000);
        return 0;
    case 8: {
        const int plot = free_plot(game);
        const double price = build_cost(game, "shop", plot);
        return month < 60 && build(game, "shop", plot) >= 0 ? -price : 0;
    }
    default:
        return 0;
    }
}

TEST(LongRun, EveryMonthOfCashIsExplained) {
    for (const int64_t seed : {1, 2, 3, 4, 5}) {
        Game game;
        found_chain(game, seed);
        game.rules.fields.event_mult = 0; // their cards take money and goods in ways of their own
        for (int month = 0; month < 240; ++month) {
            const double before = held(game);
            const double unbooked = play_between(game, month);
            advance_month(game);
            // The tax office collects after the books are closed; goods that burnt are in no book.
            const MonthBook& book = game.player().history.back();
            double explained = book.net + book.depreciation + unbooked - game.player().rec.tax;
            if (game.pending_audit) explained -= game.pending_audit->from_company;
            game.pending_audit.reset();
            if (burnt(game)) continue;
            ASSERT_NEAR(held(game) - before, explained, 1)
                << "seed " << seed << ", month " << month << ": " << game.headlines.front();
        }
        EXPECT_FALSE(game.finished) << "seed " << seed;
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
