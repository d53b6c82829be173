// A new name for the company, the ledger of a product of one's own, and the other ways to win.
#include "catalogue/design.h"
#include "catalogue/scenarios.h"
#include "scene/program.h"
#include "simulation/business/building.h"
#include "simulation/business/goods.h"
#include "simulation/business/inventions.h"
#include "simulation/business/shelves.h"
#include "simulation/company/rebrand.h"
#include "simulation/goals/career.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/state/people.h"
#include "simulation/worth/rich_list.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

namespace quorvane {

namespace {

// Renames the company once and follows the old name through each place that keeps it, then undoes
// the change. The fee stays paid and the soda brand stays where the rebrand left it.
void rebranding(SmokeTest& t) {
    Game& game = t.game;
    const std::string name = game.company_name();
    const std::string logo = game.company_logo;
    const bool finished = std::exchange(game.finished, false);
    const std::string mode = std::exchange(game.mode, "business");
    game.configured = true;
    // Far enough back that the cooldown does not stand in the way of the first rename.
    game.rebrand_month = -99;
    Company& co = game.player();
    // A reference into the company's own list, so it shows the new value after the rebrand; the
    // old one is copied further down.
    double& soda = co.brand[static_cast<size_t>(game.products.find("soda"))];
    soda = 60;
    co.cash = 3 * rebrand_cost(game);
    Cover billboard;
    billboard.m = game.months_elapsed;
    billboard.year = game.year;
    billboard.headline = "The quiet retailer";
    billboard.company = name;
    game.covers.push_back(billboard);
    // Ranks are stored under the company's name, so a rename has to move this entry to the new key
    // or the history would be lost.
    game.fortune_prev[name] = 7;
    const double recognition = soda;
    const double cash = game.cash();
    // Read again after the cash was set, so the amount compared is the one in force when the
    // rebrand is called.
    const double fee = rebrand_cost(game);

    t.check(!rebrand_block(game, "").empty(), "a company cannot be called nothing");
    t.check(!rebrand_block(game, name).empty(), "and cannot rename itself to itself");
    if (!game.rivals.empty())
        t.check(!rebrand_block(game, game.rivals[0].name).empty(),
                "and cannot take a name a rival already trades under");
    t.check(!rebrand_block(game, std::string(Db::COMPANY_NAME_MAX + 4, 'X')).empty(),
            "and cannot be longer than the page can draw");
    const bool renamed = rebrand(game, "Helios Continental", "co07");
    t.check(renamed, "the rebrand goes through (%s)", rebrand_block(game, "Helios Continental"));
    t.check(game.company_name() == "Helios Continental", "the name is the new one (%s)", game.company_name());
    t.check(game.company_logo == "co07", "and so is the mark");
    t.check(std::abs(game.cash() - (cash - fee)) < 1, "the company paid for it (%s)", fmt_money(fee));
    // At least a quarter has to go: from 60, soda may stand at 45.01 at the most.
    t.check(soda < recognition * 0.75 + 0.01, "recognition took the haircut (%.1f -> %.1f)", recognition, soda);
    t.check(game.covers.back().company == name, "a billboard keeps the name that was on it");
    t.check(game.fortune_prev.contains("Helios Continental") && !game.fortune_prev.contains(name),
            "and last January's rank follows the company rather than the name");
    // No month has passed since the rename, so the wait must be the full cooldown.
    t.check(rebrand_wait(game) == Db::REBRAND_COOLDOWN, "it cannot be done again for %d months", Db::REBRAND_COOLDOWN);
    t.check(!rebrand(game, "Something Else", "co03"), "and a second one inside the cooldown is refused");

    // Undone by hand, because a second rebrand would be refused by the cooldown just tested.
    co.name = name;
    game.company_logo = logo;
    game.rebrand_month = -99;
    // Takes off the billboard added above, which the check has just found at the back.
    game.covers.pop_back();
    game.fortune_prev.erase("Helios Continental");
    game.finished = finished;
    game.mode = mode;
}

// Invents a car, sells it through a dealer and compares what the ledger reports for one month, for
// three and for all time, first while the ledger is short and then when it is full.
void product_ledger(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 500'000'000;
    const std::string id = invent_product(game, "Smoke Test Roadster", "car", {});
    if (!t.check(!id.empty(), "a product can be invented (%s)", id)) return;
    // The ready date is a month on the game's clock, so setting it to the present one makes the
    // product available at once.
    game.inventions.back().ready = game.months_elapsed;
    assign_slot(game, t.build_on("dealer", t._best_free()), 0, id);
    const int car = game.products.find(id);
    game.player().auto_sell[static_cast<size_t>(car)] = false;
    _deposit(game.player(), car, 10'000, 0, 50);
    // A window of 0 stands for all time, as the third reading below uses it.
    const auto revenue = [&](int months) { return product_window(game, id, months).revenue; };
    const int before = product_months(game, id);
    t.months(3);
    t.check(product_months(game, id) == before + 3, "and closes a month into its own ledger each month (%d)",
            product_months(game, id));
    const double month = revenue(1);
    const double quarter = revenue(3);
    const double ever = revenue(0);
    // A longer window contains the shorter one, so it can be less only by rounding, for which half
    // a unit is allowed.
    t.check(quarter >= month - 0.5, "a quarter is never less than the month inside it (%s vs %s)", fmt_money(quarter),
            fmt_money(month));
    t.check(ever >= quarter - 0.5, "and all time is never less than the quarter (%s vs %s)", fmt_money(ever),
            fmt_money(quarter));
    // With the three months above this makes 28, enough to pass the ledger's limit, so its oldest
    // months drop out.
    t.months(25);
    constexpr int KEPT = static_cast<int>(UNIT_HISTORY);
    t.check(product_months(game, id) == KEPT, "the ledger is capped at %d months (%d)", KEPT, product_months(game, id));
    // The difference is what was earned in the months that dropped out, so it shows that the
    // all-time figure is not just the sum of the ledger.
    t.check(revenue(0) > revenue(KEPT), "and all time still exceeds what the ledger can still see (%s vs %s)",
            fmt_money(revenue(0)), fmt_money(revenue(KEPT)));
}

// Switches the game to business and leaves it there; the caller has kept the earlier mode and the
// checks that follow rely on this one.
void other_endings(SmokeTest& t) {
    Game& game = t.game;
    game.mode = "business";
    const std::vector<AltGoal> goals = alt_goals(game);
    t.check(goals.size() == 3, "there are three other ways to win (%d)", goals.size());
    const auto has = [&](std::string_view key) { return std::ranges::find(goals, key, &AltGoal::key) != goals.end(); };
    t.check(has("trades") && has("product") && has("richest"), "lead a trade, own a product, top the rich list");
    // The goal has to be one that is not met now, since the streak of a met goal would go on
    // instead of resetting.
    const auto open = std::ranges::find(goals, false, &AltGoal::met);
    if (!t.check(open != goals.end(), "at least one ending is still outstanding to test")) return;
    game.alt_hold[open->key] = 5;
    _tick_alt_goals(game);
    // A streak that was reset may be stored as 0 or be gone from the map, and both count as 0.
    // Searching, unlike indexing, does not add the missing entry.
    const auto streak = game.alt_hold.find(open->key);
    const int left = streak == game.alt_hold.end() ? 0 : streak->second;
    t.check(left == 0, "a streak resets the month it stops being true (%s at %d)", open->key, left);
}

// Writes a note for each gap and goes on, with one check for the rules and one for the pictures at
// the end, so a single run shows everything that is missing.
void scenario_shelf(SmokeTest& t) {
    // Has to be kept in step with the wins the scenarios ask for: one that is not listed here
    // fails the check.
    constexpr std::array<std::string_view, 5> KNOWN = {"", "six_trades", "three_takeovers", "collection", "landlord"};
    std::set<std::string_view> ids;
    bool whole = true, drawn = true;
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) {
        // The insert stands first, so every id enters the set even after an earlier scenario has
        // failed. It reports false for an id seen before, which is how a duplicate is caught.
        whole = ids.insert(scenario.id).second && whole;
        const Db::RuleFields& f = scenario.fields;
        // Each flag travels with its name, so the note can say which field was left unset. A field
        // added to the rules needs a line here to be checked.
        const std::pair<const char*, bool> needed[] = {
            {"capital", f.capital.has_value()},
            {"goal", f.goal.has_value()},
            {"goal_followers", f.goal_followers.has_value()},
            {"deadline_years", f.deadline_years.has_value()},
            {"rivals", f.rivals.has_value()},
            {"cities", f.cities.has_value()},
            {"rival_size", f.rival_size.has_value()},
            {"rival_growth", f.rival_growth.has_value()},
            {"upkeep_mult", f.upkeep_mult.has_value()},
            {"interest", f.interest.has_value()},
            {"price_vol", f.price_vol.has_value()},
            {"econ_vol", f.econ_vol.has_value()},
            {"demand_mult", f.demand_mult.has_value()},
            {"event_mult", f.event_mult.has_value()},
        };
        for (const auto& [key, there] : needed) {
            if (there) continue;
            t.note("scenario %s is missing %s", scenario.id, key);
            whole = false;
        }
        if (std::ranges::find(KNOWN, scenario.scenario_win) == KNOWN.end()) {
            t.note("scenario %s asks for a win the engine does not know: %s", scenario.id, scenario.scenario_win);
            whole = false;
        }
        if (!has_packaged(fill("scenarios/%s.webp", scenario.id))) {
            t.note("scenario %s has no tile art", scenario.id);
            drawn = false;
        }
    }
    t.check(whole, "every scenario carries complete rules and a known ending (%d)", Db::SCENARIOS.size());
    t.check(drawn, "every scenario door has its picture");
}

// Puts a bare set of rules in place, claims three takeovers and runs the milestone check once.
// Rules, count, finish and verdict get their old values back, while the reason, the announcement
// and the hold are simply cleared.
void three_takeovers(SmokeTest& t) {
    Game& game = t.game;
    const Db::RunRules rules = game.rules;
    const auto [finished, verdict, absorbed] = std::tuple(game.finished, game.verdict, game.absorbed_count);
    // Starts from default rules, so the goal and deadline set for the present run take no part in
    // the result.
    game.rules = {};
    game.rules.scenario_win = "three_takeovers";
    game.rules.name = "Probe";
    game.rules.win_line = "x";
    // Cleared first, so that a finished run seen afterwards comes from this one call.
    game.finished = game.goal_announced = false;
    game.absorbed_count = 3;
    game.scenario_hold = 0;
    _check_milestones(game);
    t.check(game.finished && game.verdict == "won" && game.win_reason == "scenario",
            "three takeovers end the run the month the third lands");
    game.absorbed_count = absorbed;
    game.finished = finished;
    game.verdict = verdict;
    game.win_reason.clear();
    game.goal_announced = false;
    game.scenario_hold = 0;
    game.rules = rules;
}

void faces(SmokeTest& t) {
    const std::vector<RichEntry> list = rich_list(t.game);
    int wrong = 0;
    for (const RichEntry& entry : list) {
        if (entry.is_player) continue;
        const std::string_view face = face_for_name(entry.name);
        // For a name without a space the search finds nothing and the whole name is taken as the
        // first name.
        const std::string_view first = std::string_view(entry.name).substr(0, entry.name.find(' '));
        // The entry is right when both sides agree: a woman's name with a face whose key begins
        // with f, or neither of the two.
        if (is_womans_name(first) == face.starts_with('f')) continue;
        t.note("%s wears %s", entry.name, face);
        ++wrong;
    }
    t.check(wrong == 0, "every face on the rich list matches its name (%d checked)", list.size());
}

// Takes away the wealth of rivals and magnates, plays one month and expects the player at the head
// of the list with one more month on the streak.
void top_of_the_list(SmokeTest& t) {
    Game& game = t.game;
    std::vector<double> stakes, fortunes;
    // The exchange writes 0 and hands back the old stake, so the saved values stand in the same
    // order as the rivals.
    for (Rival& rival : game.rivals) stakes.push_back(std::exchange(rival.ceo_stake, 0));
    for (Magnate& magnate : game._magnates) fortunes.push_back(std::exchange(magnate.worth, 0));
    // Indexing adds the entry at 0 if there is none, so a first month at the top goes from 0 to 1.
    const int before = game.alt_hold["richest"];
    const bool finished = game.finished;
    t.answer();
    t.months(1);
    t.check(rich_rank(game) == 1, "the probe is top of the rich list (#%d)", rich_rank(game));
    const int after = game.alt_hold["richest"];
    t.check(after == before + 1, "a month at the top counts on the page (%d -> %d)", before, after);
    // Values go back by position. The month played may have changed how many rivals there are, so
    // the loop stops at the shorter of the two lists.
    for (size_t i = 0; i < std::min(stakes.size(), game.rivals.size()); ++i) game.rivals[i].ceo_stake = stakes[i];
    for (size_t i = 0; i < std::min(fortunes.size(), game._magnates.size()); ++i) game._magnates[i].worth = fortunes[i];
    game.alt_hold["richest"] = 0;
    game.finished = finished;
}

// Sets the streaks by hand instead of playing the months, and tests both sides of the limit:
// exactly the required number wins, one fewer does not.
void winning_otherwise(SmokeTest& t) {
    Game& game = t.game;
    game.alt_hold["trades"] = ALT_HOLD_MONTHS;
    t.check(alt_won(game) == "trades", "holding a position for %d months wins the run (%s)", ALT_HOLD_MONTHS,
            alt_won(game));
    t.check(won(game), "and won() agrees");
    game.win_reason = "trades";
    t.check(win_title(game) != "Ostrevin", "the ending names itself rather than reusing the money one (%s)",
            win_title(game));
    t.check(!win_blurb(game).empty(), "and explains what you actually did");
    // Has to be cleared before the product streak is tried, or the trades win would still be
    // reported.
    game.alt_hold["trades"] = 0;
    game.win_reason.clear();
    game.alt_hold["product"] = ALT_HOLD_MONTHS - 1;
    t.check(alt_won(game).empty(), "one month short is not a win (%s)", alt_won(game));
    game.alt_hold["product"] = 0;
}

} // namespace

Task<> smoke_endings(SmokeTest& t) {
    Game& game = t.game;
    rebranding(t);
    product_ledger(t);
    // Saved only now, because the rebranding check puts the mode back by itself, while the next
    // one changes it for good.
    const std::string mode = game.mode;
    other_endings(t);
    scenario_shelf(t);
    three_takeovers(t);
    faces(t);
    top_of_the_list(t);
    winning_otherwise(t);
    t.check(std::ranges::all_of(game.companies, &Company::mine), "every company you own is marked as yours (%d)",
            game.companies.size());
    game.mode = "influencer";
    // A full streak shows a wrong tick in either direction: it must neither grow nor be reset to 0
    // while the mode is influencer.
    game.alt_hold["trades"] = ALT_HOLD_MONTHS;
    _tick_alt_goals(game);
    t.check(game.alt_hold["trades"] == ALT_HOLD_MONTHS, "the Creator route does not tick business endings");
    game.alt_hold["trades"] = 0;
    game.mode = mode;
    co_return;
}

} // namespace quorvane
