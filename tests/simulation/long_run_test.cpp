// A small company over twenty years: every dollar is explained, and a seed tells one story.
#include "catalogue/setbacks.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/events/events.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/run/month.h"
#include "simulation/state/business_state.h"
#include "simulation/state/event_state.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <utility>
#include <vector>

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

// What the goods in stock cost.
double goods(const Company& co) {
    double sum = 0;
    for (const StockEntry& entry : co.stock) sum += entry.qty * entry.cost;
    return sum;
}

// What a company's money has turned into, at what was paid for it, less what it owes.
double tied_up(const Company& co) {
    double sum = goods(co) - co.debt;
    for (const Unit& unit : co.units) sum += unit.book;
    return sum;
}

double tied_up(const Game& game) {
    double sum = 0;
    for (const Company& co : game.companies) sum += tied_up(co);
    for (const Bond& bond : game.bonds) sum += bond.face;
    for (const Rival& rival : game.rivals) sum += rival.cost;
    return sum;
}

// What they have in cash when the player's books are closed: taxes are due after it.
double cash_at_close(const Game& game) {
    double sum = last_month(game).cash.value_or(game.cash());
    for (const Company& sub : subsidiaries(game)) sum += sub.cash;
    return sum;
}

// What the banks have put on top of the loans that covered overdrafts: a fiftieth of them.
double overdraft_charges(const Game& game, double overdrafts) {
    double lent = overdrafts;
    for (const Company& co : game.companies)
        lent += co.debt + co.history.back().principal - *co.history.back().debt_charged;
    return lent * 0.02 / 1.02;
}

// Explains the cash of the player's companies from one close of the books to the next. What the books leave out is
// worked out from the rules and the state at hand, never from the cash.
class Accountant {
  public:
    explicit Accountant(Game& game)
        : game_(game), cash_(cash_at_close(game)), tied_up_(tied_up(game)),
          news_(game.news.connect([this](const std::string& text) { hear(text); })) {}

    // Money that reaches the company past its books, below 0 when it leaves; goods and holdings that are lost.
    void note(double amount) { unbooked_ += amount; }

    void answer_event(int choice) {
        const PendingEvent event = *game_.pending_event;
        if (event.id == "fire" && choice != 1) note(0.8 * event.scale * inventory_value(game_)); // insured
        const double before = goods(game_.player());
        resolve_event(game_, choice);
        note(goods(game_.player()) - before);
    }

    // Plays the month. Returns what nothing explains of the change in cash.
    double play_month() {
        game_.pending_audit.reset();
        double overdrafts = 0;
        struct Owned {
            int company;
            double all, overdraft;
        };
        std::vector<Owned> before;
        for (const Company& co : game_.companies) {
            overdrafts += co.overdraft;
            before.push_back({co.id, co.cash + tied_up(co), co.overdraft});
        }
        advance_month(game_);
        for (const auto& [company, all, overdraft] : before) {
            if (company_by_id(game_, company)) continue;
            note(-all); // its creditors took what it had
            overdrafts -= overdraft;
        }
        note(-overdraft_charges(game_, overdrafts));

        double explained = std::exchange(unbooked_, 0);
        for (const Company& co : game_.companies) explained += co.history.back().net - co.history.back().tax;
        const double spent = tied_up(game_) - std::exchange(tied_up_, tied_up(game_));
        const double gained = cash_at_close(game_) - std::exchange(cash_, cash_at_close(game_));
        return gained + spent - explained;
    }

  private:
    // The news of a loss comes just before it, that of a rebate just after.
    void hear(std::string_view text) {
        if (text.starts_with(Db::SETBACKS["fire"].name)) note(-0.15 * goods(game_.player()));
        if (text.starts_with(event_spec("street_upgrade").title)) note(0.5 * monthly_upkeep(game_));
        for (const Rival& rival : game_.rivals)
            if (text.starts_with(rival.name + " has collapsed")) note(-rival.cost);
    }

    Game& game_;
    double cash_;
    double tied_up_;
    double unbooked_ = 0;
    Connection news_;
};

// The letters that wait: every fourth tax bill goes unanswered.
void answer_letters(Game& game, Accountant& accountant, int month) {
    const int year = month / 12;
    if (game.tax_due && year % 4 < 3) settle_tax(game, year % 4);
    if (!game.pending_event) return;
    const auto answers = static_cast<int>(event_spec(game.pending_event->id).choices.size());
    accountant.answer_event(month % answers);
}

// One deal a month.
void deal(Game& game, Accountant& accountant, int month) {
    const std::string rival = game.rivals.front().name;
    switch (month % 16) {
    case 0:
        return take_loan(game, 300'000);
    case 1:
        return buy_now(game, "flour", 5000);
    case 2:
        return sell_now(game, "flour", 2000);
    case 3:
        return repay_loan(game, 200'000);
    case 4:
        accountant.note(share_issue_value(game, 1000));
        return issue_shares(game, 1000);
    case 5:
        accountant.note(-std::min(20'000.0, max_dividend(game)));
        return pay_dividend(game, 20'000);
    case 6:
        return buy_rival_shares(game, rival, 5000);
    case 7:
        return sell_rival_shares(game, rival, 2000);
    case 8:
        build(game, "shop", free_plot(game));
        return;
    case 9: {
        if (game.player().units.size() <= 6) return;
        const Unit& closed = game.player().units.back();
        accountant.note(salvage_value(closed) - closed.book);
        return demolish(game, closed.id);
    }
    case 10:
        return buy_bond(game, "Treasury", 500'000);
    case 11:
        return sell_bond(game, 0);
    case 12:
        accountant.note(std::min(100'000.0, game.personal_cash));
        return invest_personal(game, 100'000);
    case 13:
        accountant.note(-std::min(500.0, max_buyback(game)) * buyback_price(game));
        return buy_back_shares(game, 500);
    case 14:
        buy_luxury(game, "furn_palm");
        return accountant.note(sell_luxury_into_company(game, "furn_palm"));
    default:
        if (game.companies.size() == 1) return found_subsidiary(game, SUB_MIN_CAPITAL, "Farming & food");
        dump_inventory(game);
    }
}

TEST(LongRun, every_month_of_cash_is_explained) {
    for (const int64_t seed : {1, 2, 3, 4, 5}) {
        Game game;
        found_chain(game, seed);
        if (seed == 5) game.player().cash += 1e8; // for what twenty years of cards cost
        buy_coin(game, "solaris", 1'000'000);
        buy_luxury(game, "furn_sofa_curve");
        Accountant accountant(game);
        for (int month = 0; month < 240; ++month) {
            if (seed == 5) { // a card every month
                game.rules.fields.event_mult = 10;
                game._event_cooldown.clear();
            }
            answer_letters(game, accountant, month);
            deal(game, accountant, month);
            ASSERT_NEAR(accountant.play_month(), 0, 0.01)
                << "seed " << seed << ", month " << month << ": " << game.headlines.front();
        }
        EXPECT_FALSE(game.finished) << "seed " << seed;
    }
}

TEST(LongRun, a_seed_tells_one_story_whatever_ran_before) {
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
