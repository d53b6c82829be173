// Decades among rivals: they drift apart, a loan is paid off, the goal is reached once, steel is cornered, shares are
// issued and bought back, a rival is taken over, and a subsidiary founded, floated and merged back.
#include "catalogue/firms.h"
#include "catalogue/products.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/founder/luxuries.h"
#include "simulation/goals/goals.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/economy.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Plays one game on for more than twenty years and checks after each stretch what became of its
// rivals, debts, prices and shares. A step notes its figures, acts, lets months pass and compares,
// mostly with some leeway because the rest of the world moves too. The steps build on one another:
// a rule bent by one is put back or set anew before the next, and the two mergers at the end
// change how many sites the player has. The last step leaves that number in t.unit for whoever
// compares it later.
void eight_years_apart(SmokeTest& t) {
    Game& game = t.game;
    game.rules.fields.deadline_years = 0;
    std::vector<double> caps;
    for (const Rival& rival : game.rivals) caps.push_back(rival_market_cap(rival));
    t.months(96);
    std::vector<double> grown;
    // Pairs each rival with its old value by position, which holds as long as the list keeps its
    // order. A starting value below 1 counts as 1, so there is no division by zero: 300 from 200
    // gives 1.5.
    for (size_t at = 0; at < std::min(caps.size(), game.rivals.size()); ++at)
        grown.push_back(rival_market_cap(game.rivals[at]) / std::max(caps[at], 1.0));
    if (grown.size() < 2) return;
    const auto [worst, best] = std::ranges::minmax(grown);
    // The best must have grown over a quarter more than the worst: 1.50 against 1.00 passes, 1.20
    // against 1.00 does not. The floor of 0.01 keeps a ruined rival from dividing by zero.
    t.check(best / std::max(worst, 0.01) > 1.25, "competitors diverged over 8 years (best %.2fx vs worst %.2fx)", best,
            worst);
}

void loan(SmokeTest& t) {
    Game& game = t.game;
    take_loan(game, 20'000'000);
    // This is the whole debt after the loan, so it includes anything owed before.
    const double borrowed = game.debt();
    t.check(borrowed > 19'000'000, "borrowed %s", fmt_money(borrowed));
    t.months(1);
    // Read after the first month, because last_month moves on with the clock and ten years later
    // would show another payment.
    const double instalment = last_month(game).principal;
    t.months(119);
    const double line = assets_value(game) * CREDIT_RATIO;
    t.check(game.debt() < line + 1, "after 10 years debt (%s) is still inside the credit line (%s)",
            fmt_money(game.debt()), fmt_money(line));
    t.check(game.debt() < 12 * borrowed, "and hasn't exploded (%s from %s)", fmt_money(game.debt()),
            fmt_money(borrowed));
    // Less than half may be left after 120 months, so 20'000'000 has to fall below 10'000'000. The
    // instalment shows that principal was being paid off from the start.
    t.check(instalment > 0 && game.debt() < 0.5 * borrowed, "a loan amortises away over time (%s left of %s)",
            fmt_money(game.debt()), fmt_money(borrowed));
    // Pays off the rest, so that the loan does not weigh on the steps that follow.
    repay_loan(game, game.debt());
}

void the_goal(SmokeTest& t) {
    Game& game = t.game;
    const auto goal = game.rules.fields.goal;
    // Both flags are cleared first, or a goal reached earlier could keep this one from being
    // announced.
    game.finished = game.goal_announced = false;
    // A goal this small is met by any company worth something, so the next month has to bring the
    // ending.
    game.rules.fields.goal = 1;
    int endings = 0;
    // The handler keeps a reference to endings, so the connection must not outlast this method.
    const Connection counter = game.run_finished.connect([&endings] { ++endings; });
    t.months(1);
    t.check(endings == 1, "reaching the goal ends the run once (%d)", endings);
    continue_playing(game);
    t.months(6);
    t.check(endings == 1, "carrying on doesn't re-trigger it (%d endings total)", endings);
    t.check(!game.finished, "and the game keeps running");

    // No month passes between these readings and the second call, so any difference would be the
    // doing of continue_playing itself.
    const double cash = game.cash(), pocket = game.personal_cash, worth = net_worth(game);
    const size_t sites = game.player().units.size();
    const double shares = game.player().owner_shares;
    continue_playing(game);
    t.check(SmokeTest::same(game.cash(), cash), "carrying on leaves company cash alone (%s)", fmt_money(game.cash()));
    t.check(SmokeTest::same(game.personal_cash, pocket), "...and your own money (%s)", fmt_money(game.personal_cash));
    t.check(SmokeTest::same(net_worth(game), worth), "...and net worth");
    t.check(game.player().units.size() == sites, "...and every site");
    t.check(SmokeTest::same(game.player().owner_shares, shares), "...and the share register");

    // A deadline stands in the rules again while the flag is up, and the flag has to win. Twelve
    // months then carry the clock past that year.
    game.rules.fields.deadline_years = 1;
    t.check(game.deadline_off, "the clock is switched off by a flag, not by editing rules");
    t.check(deadline_year(game) == 0, "so no deadline is reported even with one set");
    t.months(12);
    t.check(endings == 1 && !game.finished, "and a year past an expired deadline still doesn't end the run");
    // Puts the goal back and clears the flags, so that the later steps play in a run that is not
    // over. deadline_off stays up.
    game.rules.fields.goal = goal;
    game.finished = game.goal_announced = false;
    game.rules.fields.deadline_years = 0;
}

void squeeze(SmokeTest& t) {
    Game& game = t.game;
    const int steel = game.products.find("steel");
    // A reference, so it follows the market through the months, while start below keeps the
    // opening price.
    double& price = game.market_price[static_cast<size_t>(steel)];
    // An even start, so that what the price does is the buyer's doing.
    game.economy = 1;
    game._econ_drift = 0;
    price = Db::base_price(game.products, steel);
    const double start = price;
    // Pays for 24 times the market's depth at the opening price. The purchases ask for 12 * 1.5 =
    // 18 times, which leaves a third more for the rise they cause.
    game.player().cash += market_depth(game, steel) * start * 24;
    // Toggled only when it is on, as a blind toggle could switch it on, and the steel would be
    // sold again while it is being hoarded.
    if (game.player().auto_sell[static_cast<size_t>(steel)]) toggle_auto_sell(game, "steel");
    double lifted = 0, dearest = 0, expected = start;
    for (int month = 0; month < 12; ++month) {
        buy_now(game, "steel", 1.5 * market_depth(game, steel));
        t.months(1);
        // The fair price moves with the economy, so that a boom is not taken for scarcity: with a
        // start of 100 and an economy of 1.1 it is 110, and a price of 121 counts as a lift of
        // 1.1.
        const double fair = start * game.economy;
        // Keeps the month with the greatest lift. The three values are set together, so the
        // message compares prices of the same month.
        if (price / fair <= lifted) continue;
        lifted = price / fair;
        dearest = price;
        expected = fair;
    }
    // Read after the last purchase, whichever month had the highest price, since the easing below
    // is measured from here.
    const double peak = market_pressure(game, steel);
    t.check(peak > 0.15, "cornering steel created scarcity (pressure %.2f)", peak);
    t.check(lifted > 1.02, "...and lifted it %.0f%% above where it started (%s vs %s expected)", (lifted - 1) * 100,
            fmt_price(dearest), fmt_price(expected));
    t.months(10);
    const double left = market_pressure(game, steel);
    t.check(left < 0.5 * peak, "...and the squeeze eases once the buying stops (%.2f -> %.2f)", peak, left);
}

void rules(SmokeTest& t) {
    Game& game = t.game;
    t.check(goal_amount(game) > 0, "goal is %s", fmt_money(goal_amount(game)));
    // Lowered for this step only, as deadline_year answers 0 while the flag is up. The last two
    // lines leave no deadline behind.
    game.deadline_off = false;
    game.rules.fields.deadline_years = 20;
    t.check(deadline_year(game) == START_YEAR + 20, "a 20-year deadline lands in %d", deadline_year(game));
    t.check(months_left(game) >= 0, "clock reports %d months left", months_left(game));
    game.rules.fields.deadline_years = 0;
    game.deadline_off = true;
}

void shares(SmokeTest& t) {
    Game& game = t.game;
    const double owned = ownership(game), cash = game.cash();
    issue_shares(game, 1'000'000);
    const double diluted = ownership(game);
    t.check(game.cash() > cash, "share issue raised cash");
    t.check(diluted < owned, "issuing diluted you %.1f%% -> %.1f%%", owned * 100, diluted * 100);
    // Half of the shares just issued are bought back, so the stake rises again but does not return
    // to where it began.
    buy_back_shares(game, 500'000);
    t.check(ownership(game) > diluted, "buyback lifted you back to %.1f%%", ownership(game) * 100);
    // Taken after the buyback, so that it matches the stake which personal_worth sees. The company
    // counts only by this share of it, not in full.
    const double slice = ownership(game) * net_worth(game);
    t.check(std::abs(personal_worth(game) - (game.personal_cash + crypto_value(game) + luxury_value(game) + slice)) < 1,
            "personal worth = pocket + tokens + possessions + your slice (%s)", fmt_money(personal_worth(game)));
    t.check(slice < net_worth(game), "you own less than all of the company after the float (%.1f%%)",
            ownership(game) * 100);
}

void merger(SmokeTest& t) {
    Game& game = t.game;
    if (!t.check(!game.rivals.empty(), "there is a rival to merge with")) return;
    const std::string name = game.rivals[0].name;
    t.check(game.rivals[0].price > 0, "%s trades at %s", name, fmt_price(game.rivals[0].price));
    // The shares still missing to one point above control. If control stood at 50%, a rival with
    // 1'000 shares of which 100 are held would need 510 - 100 = 410.
    const double needed = (Db::CONTROL + 0.01) * game.rivals[0].shares - game.rivals[0].held;
    // Adds a twentieth to the price, so that the purchase does not fail for want of a little cash.
    game.player().cash += std::max(0.0, needed) * game.rivals[0].price * 1.05;
    buy_rival_shares(game, name, needed);
    const double stake = rival_stake(game.rivals[0]);
    t.check(stake >= Db::CONTROL, "took control of %s (%.1f%%)", name, stake * 100);
    t.months(1);
    // Looked up again by name, because a month has passed and the list may have changed under an
    // older reference.
    const Rival* rival = rival_by_name(game, name);
    if (!t.check(rival, "%s is still there a month later", name)) return;
    t.note("%s: revenue %s, earnings %s", name, fmt_money(rival->revenue), fmt_money(rival->earnings));
    t.check(rival->earnings > 0, "a rival is a profitable business worth owning");
    const double dividends = last_month(game).investments;
    t.check(dividends > 0, "dividends flow from held stock (%s)", fmt_money(dividends));

    // Counted while the rival is still listed. The merger takes it off the list, so the pointer
    // must not be used after that.
    const size_t rivals = game.rivals.size(), sites = game.player().units.size();
    const double cost = merger_cost(game, *rival);
    // If the merger is refused, its full cost is granted and the question put again, so a refusal
    // for any reason but money still fails the check below.
    if (!can_merge_rival(game, *rival)) {
        t.note("(granting %s to exercise the merger path)", fmt_money(cost));
        game.player().cash += cost;
    }
    t.check(can_merge_rival(game, *rival), "merger is affordable (%s)", fmt_money(cost));
    // Taken after any grant, so that the difference is the price of the merger alone.
    const double cash = game.cash();
    merge_rival(game, name);
    t.check(game.rivals.size() + 1 == rivals && SmokeTest::same(cash - game.cash(), cost),
            "merged rival left the market");
    t.check(game.player().units.size() > sites, "acquired %d of its stores", game.player().units.size() - sites);
}

void subsidiary(SmokeTest& t) {
    Game& game = t.game;
    t.check(can_found_subsidiary(game), "can found a subsidiary");
    found_subsidiary(game, 10'000'000, "Electronics");
    if (!t.check(subsidiaries(game).size() == 1, "subsidiary exists")) return;
    // The id is kept and not a reference, and the company is looked up by it again after the two
    // years.
    const int id = subsidiaries(game)[0].id;
    t.check(sub_ownership(subsidiaries(game)[0]) == 1, "you own all of it to begin with");
    t.months(24);
    const Company* sub = company_by_id(game, id);
    if (!t.check(sub, "it is still there two years later")) return;
    int filled = 0;
    for (const Unit& unit : sub->units)
        filled += static_cast<int>(
            std::ranges::count_if(unit.slots, [](const UnitSlot& slot) { return !slot.product.empty(); }));
    t.check(!sub->units.empty(), "the AI CEO built %d site(s)", sub->units.size());
    t.check(filled > 0, "the CEO filled %d slot(s)", filled);
    t.check(co_net_worth(game, *sub) > 0, "subsidiary is worth %s", fmt_money(co_net_worth(game, *sub)));
    ipo_subsidiary(game, id, 0.25);
    t.check(sub_ownership(*sub) < 0.8, "IPO diluted you to %.0f%%", sub_ownership(*sub) * 100);
    const double stake = sub_ownership(*sub) * co_net_worth(game, *sub);
    // What the player's worth holds beyond the company's own has to cover the stake: with 100 in
    // all and 70 of its own, 30 are left, enough for three quarters of a subsidiary worth 40. The
    // 1 allows for rounding.
    t.check(net_worth(game) - co_net_worth(game, game.player()) >= stake - 1,
            "parent still values its stake after the float");

    // Both counts are taken before the merger, after which the subsidiary is gone and sub must not
    // be read.
    const size_t own = game.player().units.size(), joined = sub->units.size();
    const double cost = merge_cost_subsidiary(game, *sub);
    if (game.cash() < cost) {
        t.note("(granting %s to exercise the buy-back)", fmt_money(cost));
        game.player().cash += cost;
    }
    merge_subsidiary(game, id);
    t.check(subsidiaries(game).empty(), "subsidiary merged away");
    t.check(game.player().units.size() == own + joined, "its %d site(s) transferred to you", joined);
    // The count that round_trip expects to find again after its load.
    t.unit["sites"] = static_cast<int>(own + joined);
}

} // namespace

Task<> smoke_rivals(SmokeTest& t) {
    eight_years_apart(t);
    loan(t);
    the_goal(t);
    squeeze(t);
    rules(t);
    shares(t);
    merger(t);
    subsidiary(t);
    co_return;
}

} // namespace quorvane
