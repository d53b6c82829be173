// Every card of the deck strikes a rich and a thin company, a firm is ruined and saved, and money changes hands.
#include "catalogue/events.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/ruin.h"
#include "simulation/company/shares.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/events/events.h"
#include "simulation/state/format.h"
#include "simulation/world/economy.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Plays deck events, ruin and simple money moves against the one running game in t.game and checks
// the books after them. smoke_events runs the groups in a fixed order, and since they share that
// game, each one starts from what the last left behind. thin_company and ruin therefore save the
// cash they overwrite and put it back, while rich_company leaves its large balances standing.
// money comes last and depends on this, because it needs cash in the company and in the founder's
// pocket.
constexpr double RICH = 500'000'000;

// An event without choices still counts as one answer, so the loops below apply it once, with
// answer 0.
int answers(const Db::EventSpec& event) { return std::max(1, static_cast<int>(event.choices.size())); }

void rich_company(SmokeTest& t) {
    Game& game = t.game;
    double worst = 0;
    std::string_view culprit;
    for (const Db::EventSpec& event : Db::EVENTS) {
        game.player().cash = game.personal_cash = RICH;
        // Worth is measured once per event, with both purses full, and serves as the yardstick for
        // each of its answers. Only the two purses are refilled between answers, so other holdings
        // keep what earlier answers did to them.
        const double worth = personal_worth(game);
        for (int answer = 0; answer < answers(event); ++answer) {
            game.player().cash = game.personal_cash = RICH;
            _apply_event(game, _event_card(game, event, Db::EVENT_SEVERITY[event.severity].high), answer);
            // The loss is a share of the starting worth: falling from 1,000 million to 700 million
            // gives 0.3. The floor of 1 prevents a division by zero, and an event that raises
            // worth gives a negative loss, which can't replace worst.
            const double loss = (worth - personal_worth(game)) / std::max(worth, 1.0);
            if (loss > worst) worst = loss, culprit = event.id;
        }
        t.check(std::isfinite(game.cash()) && std::isfinite(personal_worth(game)), "%s leaves the books finite",
                event.id);
    }
    t.check(worst < 0.6, "no single event costs more than 60%% of what you are worth (worst: %s at %.0f%%)", culprit,
            worst * 100);
    t.check(game.cash() > -1, "and none of them sends the company negative");
}

void thin_company(SmokeTest& t) {
    Game& game = t.game;
    Company& co = game.player();
    const double cash = co.cash, debt = co.debt, pocket = game.personal_cash;
    for (const Db::EventSpec& event : Db::EVENTS)
        for (int answer = 0; answer < answers(event); ++answer) {
            // Cash, debt and pocket are reset before each answer, so losses can't add up across
            // the deck and a failure points at one event.
            co.cash = 4'000'000;
            co.debt = 0;
            game.personal_cash = 1'000'000;
            _apply_event(game, _event_card(game, event, 0.75), answer);
            t.check(co.cash >= -1, "%s cannot push a thin company below zero (%s left)", event.id, fmt_money(co.cash));
        }
    co.cash = cash;
    co.debt = debt;
    game.personal_cash = pocket;
    // So many crashes in a row would leave every coin far from its anchor.
    for (Coin& coin : game.coins) coin.price = coin.anchor;
}

void market_shocks(SmokeTest& t) {
    Game& game = t.game;
    for (const std::string_view shock : {"supply", "shortage", "glut"}) {
        std::vector<double> before;
        for (const int product : game.products.all_ids()) before.push_back(market_pressure(game, product));
        // The card is built by hand with just an id and a scale, and the answer is -1 instead of
        // the index of a choice.
        _apply_event(game, {.id = std::string(shock), .scale = 0.5}, -1);
        int moved = 0;
        size_t at = 0;
        // This walk must visit the products in the same order as the one that filled before,
        // because at pairs them by position. The snapshot is retaken for each shock, so an earlier
        // shock isn't counted again.
        for (const int product : game.products.all_ids())
            if (std::abs(market_pressure(game, product) - before[at++]) > 0.001) ++moved;
        t.check(moved <= 1, "%s moves at most one market (moved %d)", shock, moved);
    }
}

void cooldown(SmokeTest& t) {
    Game& game = t.game;
    game._event_cooldown.clear();
    // Events of one category write the same key and value, so the map ends with one entry per
    // category, resting until next month. months_elapsed doesn't change during the draws below.
    for (const Db::EventSpec& event : Db::EVENTS)
        game._event_cooldown[std::string(event.cat)] = game.months_elapsed + 1;
    const auto resting = game._event_cooldown;
    for (int draw = 0; draw < 40; ++draw) {
        _tick_events(game);
        // Emptying the pending slot lets each draw start with no card waiting.
        game.pending_event.reset();
    }
    // A card that fires would mark its own rest.
    t.check(game._event_cooldown == resting, "a category on cooldown does not fire");
}

void ruin(SmokeTest& t) {
    Game& game = t.game;
    Company& co = game.player();
    const double cash = co.cash, pocket = game.personal_cash;
    // This copies only the EndingState base of the game. Assigning it back through the cast below
    // restores that part and leaves the rest of the game alone.
    const EndingState before = game;
    const std::vector<Unit> units = co.units;
    co.cash = co.debt = game.personal_cash = 0;
    co.units.clear();
    // Stock quantities and debt aren't put back afterwards, so money starts with no steel and no
    // debt.
    for (StockEntry& entry : co.stock) entry.qty = 0;
    // Credit is checked before ruin, because a company that could still borrow would have a way
    // out.
    t.check(credit_limit(game) <= 1, "with no assets there is no credit either");
    _check_ruin(game);
    t.check(game.finished, "broke, unbankable and with nothing to sell ends the run");
    static_cast<EndingState&>(game) = before;
    co.cash = cash;
    co.units = units;
    game.personal_cash = pocket;
}

void money(SmokeTest& t) {
    Game& game = t.game;
    double cash = game.cash();
    take_loan(game, 1'000'000);
    t.check(game.cash() > cash, "loan credited");
    repay_loan(game, game.debt());
    // Either outcome passes: the debt is gone, or the repayment stopped because the cash ran out.
    t.check(game.debt() <= 0.01 || game.cash() <= 0.01, "loan repaid or cash-limited");

    // This is a reference, so qty shows the live stock after each trade, and the sale below can
    // pass it as the whole holding.
    const StockEntry& steel = game.player().stock[static_cast<size_t>(game.products.find("steel"))];
    buy_now(game, "steel", 1000);
    t.check(steel.qty > 0, "bought steel on the open market");
    sell_now(game, "steel", steel.qty);
    t.check(steel.qty <= 0.01, "sold steel back");

    double pocket = game.personal_cash;
    t.check(pocket > 0, "you kept %s outside the company", fmt_money(pocket));
    // Cash is read again because the loan and the steel trades have changed it since the first
    // reading.
    cash = game.cash();
    invest_personal(game, 2'000'000);
    t.check(game.personal_cash < pocket && game.cash() > cash, "investing moved money from you into the company");
    pocket = game.personal_cash;
    pay_dividend(game, 1'000'000);
    t.check(game.personal_cash > pocket, "a dividend moved money back out to you (%s)",
            fmt_money(game.personal_cash - pocket));
}

} // namespace

Task<> smoke_events(SmokeTest& t) {
    rich_company(t);
    thin_company(t);
    market_shocks(t);
    cooldown(t);
    ruin(t);
    money(t);
    co_return;
}

} // namespace quorvane
