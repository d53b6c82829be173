// What keeps a company and a run from harm: a finance chief who leaves the till filled, a shortfall that sells nothing
// by itself, an ending that comes once, and a map that a load puts right.
#include "catalogue/people.h"
#include "catalogue/world.h"
#include "simulation/business/building.h"
#include "simulation/business/goods.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/month_end.h"
#include "simulation/company/rescue.h"
#include "simulation/goals/goals.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/format.h"
#include "simulation/state/posts.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

// Pushes the running game into four awkward states and checks how the simulation answers: a debt
// for the finance chief to repay, an overdrawn till, a met scenario goal and a wrong city map. The
// groups share the one Game held by SmokeTest, so values such as the month, the goal flags and the
// overdrawn balance are put back afterwards. Monthly rules are called directly instead of letting
// a month pass, which keeps other income and costs out of the sums. A CFO has to be seated before
// the repayment checks run.
void pay_down(SmokeTest& t) {
    Game& game = t.game;
    Company& co = game.player();
    co.debt = 0;
    co.cash = std::max(co.cash, 600'000'000.0);
    const double wanted = std::min(200'000'000.0, credit_limit(game));
    if (wanted <= 1'000'000) return;
    take_loan(game, wanted);
    t.check(co.debt > 0, "a loan is on the books");
    const double cash = co.cash, debt = co.debt;
    _tick_management(game, co);
    t.check(SmokeTest::same(co.cash, cash), "the month you borrow, the CFO leaves the money alone");
    t.check(SmokeTest::same(co.debt, debt), "and hands none of it straight back");
    const int month = game.months_elapsed++;
    _tick_management(game, co);
    t.check(co.debt < debt, "the month after, the debt starts coming down");

    co.cash = 1'000'000'000;
    co.debt = 5'000'000'000;
    const double reserve = std::max(monthly_upkeep(game) * Db::CFO_RESERVE_MONTHS, co.cash * Db::CFO_RESERVE_SHARE);
    const double most = std::max(0.0, co.cash - reserve) * Db::CFO_PAYDOWN;
    _tick_management(game, co);
    const double paid = 1'000'000'000 - co.cash;
    t.check(paid <= most + 1, "it never hands over more than its share of spare cash (%s of %s)", fmt_money(paid),
            fmt_money(most));
    t.check(co.debt > 0, "a debt bigger than the balance is not cleared in one month");
    t.check(co.cash >= reserve - 1, "and the operating reserve survives (%s left)", fmt_money(co.cash));
    t.check(co.cash > 0, "there is money left to trade with");
    game.months_elapsed = month;
}

// Uses the headquarters the player already has, or builds one for the purpose. Only a building put
// up here is demolished at the end, and built is settled before build_on because that call adds to
// the vector the iterator points into.
void finance_chief(SmokeTest& t) {
    Game& game = t.game;
    const std::vector<Unit>& units = game.player().units;
    const auto standing = std::ranges::find_if(units, [](const Unit& unit) { return unit.type == "hq"; });
    const bool built = standing == units.end();
    const int hq = built ? t.build_on("hq", t._worst_free()) : standing->id;
    if (!t.check(hq > 0, "an HQ is available to seat a CFO in")) return;
    assign_slot(game, hq, 0, "cfo");
    t.check(exec_effect(game.player(), "cfo") > 0, "a CFO is in post");
    pay_down(t);
    if (built) demolish(game, hq);
}

void shortfall(SmokeTest& t) {
    Game& game = t.game;
    Company& co = game.player();
    const size_t sites = co.units.size();
    const double cash = co.cash, debt = co.debt;
    // The balance is put 5 million beyond what credit can cover: with 20 million of credit room,
    // cash becomes -25 million. The room is worked out from the old balance, before the
    // assignment.
    co.cash = -(co_credit_room(game, co) + 5'000'000);
    _tick_finance(game, co);
    t.check(co.units.size() == sites, "a shortfall sells no sites by itself (%d kept)", co.units.size());
    _deposit(co, 0, 10'000, 50'000, 50);
    // Declarators run left to right, so till is read before the dump pays anything in. The deposit
    // above gives the dump something to sell.
    const double till = co.cash, raised = dump_inventory(game);
    t.check(raised > 0 && SmokeTest::same(co.cash, till + raised), "the warehouse dump is a button that works");
    co.cash = cash;
    co.debt = debt;
}

void scenario_won(SmokeTest& t) {
    Game& game = t.game;
    // This copies only the EndingState part of Game, and the last line writes only that part back.
    // The absorbed count and the scenario rules are handled separately.
    const EndingState before = game;
    game.rules.scenario_win = "three_takeovers";
    game.rules.scenario_id = "hostile";
    const int absorbed = std::exchange(game.absorbed_count, 3);
    game.finished = game.goal_announced = false;
    game.scenario_hold = 0;
    _check_milestones(game);
    t.check(game.finished && game.goal_announced, "a met scenario condition ends the run");
    // This imitates Continue: finished is cleared while goal_announced stays true, so the second
    // check must respect the earlier announcement although the condition is still met.
    game.finished = false;
    game.speed = 1;
    _check_milestones(game);
    t.check(!game.finished, "and after Continue it does not end it again");
    game.speed = 0; // or months would pass while pages are drawn
    game.rules.scenario_win.clear();
    game.rules.scenario_id.clear();
    game.absorbed_count = absorbed;
    static_cast<EndingState&>(game) = before;
}

void city_map_put_right(SmokeTest& t) {
    Game& game = t.game;
    t.check(std::ranges::count(Db::CITY_BIOME, "desert", &Db::CityBiome::map) == 1,
            "the desert map belongs to exactly one city");
    if (game.cities.empty()) return;
    // The right map comes from the catalogue, not from the game, so it is still the yardstick
    // after the load. A city with no map, or with the desert as its own, could not show a
    // correction.
    const std::string_view map = Db::CITY_BIOME[game.cities[0].name].map;
    if (map.empty() || map == "desert") return;
    game.cities[0].map = "desert";
    save_game(game, SAVE_SLOTS - 1);
    load_game(game, SAVE_SLOTS - 1);
    t.check(game.cities[0].map == map, "a stale painting is corrected on load (%s back to %s)", game.cities[0].name,
            map);
}

} // namespace

Task<> smoke_safeguards(SmokeTest& t) {
    finance_chief(t);
    shortfall(t);
    scenario_won(t);
    city_map_put_right(t);
    co_return;
}

} // namespace quorvane
