// Can somebody who has just begun a channel make something on the first day, and does a channel that is simply played
// on reach its goal?
#include "catalogue/buildings.h"
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "catalogue/rules.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/shares.h"
#include "simulation/creator/content.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/library.h"
#include "simulation/creator/studio.h"
#include "simulation/goals/goals.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/pages.h"
#include "ui/studio/make_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// new_game must come first, as the lines after it overwrite what it set up: the mode, both purses
// and the channel itself. The pocket and the company till each get the full starting cash.
void found_channel(Game& game, int64_t seed) {
    new_game(game, seed, 4000, "@founder");
    game.mode = "influencer";
    game.personal_cash = game.player().cash = Db::CREATOR_START_CASH;
    game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 20'000};
    game.configured = true;
}

// Returns false so that a check can end in "condition || fail(...)", which prints the message only
// when the condition does not hold.
bool fail(std::string_view what) {
    say("FAIL: %s", what);
    return false;
}

// What of all that can be made the first purse pays for.
bool check_first_day(const Game& game) {
    say("--- month one, as the fork leaves it");
    say("    your pocket: %s", fmt_money(game.personal_cash));
    say("    company till: %s", fmt_money(game.cash()));
    say("    bench: %d slots", studio_slots(game));
    // Counts pairs of format and budget. Nothing is made here, so each pair is measured against
    // the full starting purse; a single affordable one is enough to pass.
    int affordable = 0;
    for (const std::string_view format : Db::FORMAT_ORDER)
        for (const std::string_view budget : Db::BUDGET_ORDER) {
            const bool can = can_produce(game, format, budget);
            affordable += can;
            say("    %-12s %-7s %10s  %s", format, budget, fmt_money(content_cost(game, format, budget)),
                can ? "yes" : "NO");
        }
    say("    affordable on day one: %d of %d", affordable, Db::FORMAT_ORDER.size() * Db::BUDGET_ORDER.size());
    return affordable > 0 || fail("a new creator cannot afford to make ANYTHING");
}

Task<bool> check_studio(Main& shell) {
    say("--- the studio page");
    Page* page = shell.content->add(make_studio_screen(shell));
    // Gives the new page two frames before its buttons are searched.
    co_await frames(2);
    const Button* way_in = find_button(*page, "start something");
    say("    start button found: %s", way_in ? "yes" : "NO");
    // A missing button fails the check as well, told by the "NO" above.
    bool good = way_in;
    if (way_in) {
        say("    connections: %d, disabled: %s", way_in->press_handlers(), true_false(way_in->disabled()));
        // A button that can be seen may still lead nowhere, so it must have a handler and be
        // enabled.
        if (way_in->press_handlers() == 0 || way_in->disabled()) good = fail("the way in is not usable");
    }
    // way_in points into this page and must not be used after this.
    page->remove();
    co_return good;
}

// All the work that a stage allows, on the first of its decisions.
Task<bool> place_work(MakeScreen& page, int number, const Db::MakeStage& stage) {
    const int pool = Db::make_taps(page.budget_key);
    // The limit ends the loop even if the button never becomes disabled; normally the break below
    // does, once the stage takes no more.
    for (int press = 0; press < 3 * pool; ++press) {
        // Searched again after every press, because the page may have rebuilt its buttons in the
        // frame between.
        Button* more = find_button(page, "+");
        if (!more || more->disabled()) break;
        more->press();
        co_await frames(1);
    }
    // Sums what the plan really holds instead of counting presses, so a press without effect does
    // not pass for work.
    int placed = 0;
    for (const auto& [pick, taps] : page.plan[std::string(stage.key)]) placed += taps;
    say("    stage %d (%s): %d taps placed of %d", number, stage.key, placed, pool);
    // Moves on by setting the step itself, not through a button of the page; the refresh then
    // draws the next stage. This happens even when nothing was placed, so the later stages are
    // still tried.
    ++page.step;
    page.refresh();
    co_await frames(1);
    co_return placed > 0 || fail(fill("stage %s took no input", stage.key));
}

Task<bool> publish(MakeScreen& page, Game& game) {
    const PlanScore score = score_plan(page.format_key, page.budget_key, page.plan);
    say("    plan scores %d/10, %d of %d attention placed", score.reception, score.spent, score.capacity);
    bool good = true;
    // Taken before the press: exactly one more piece afterwards is the proof that publishing
    // worked.
    const size_t before = game.contents.size();
    Button* button = find_button(page, "make it");
    say("    publish button: %s", button ? "found" : "NOT FOUND");
    if (!button) good = false;
    if (button && button->disabled())
        good =
            fail(fill("the publish button is disabled -- cost %s, pocket %s",
                      fmt_money(content_cost(game, page.format_key, page.budget_key)), fmt_money(game.personal_cash)));
    // Pressed even when disabled. The failure is already noted, and the count below tells whether
    // anything came of it.
    if (button) button->press();
    co_await frames(2);
    if (game.contents.size() != before + 1)
        co_return fail(fill("nothing was made (%d pieces before, %d after)", before, game.contents.size()));
    // There is a last piece for certain, as the list has just been found one longer than before.
    const ContentPiece& piece = game.contents.back();
    say("    made a %s about %s, opening %s views", piece.format, piece.topic, fmt_count(piece.opening));
    say("    step is now %d (done is %d)", page.step, int(MakeScreen::STEP_DONE));
    // The step is tested before good, so a missing post-mortem is told even when an earlier check
    // has failed.
    co_return (page.step == MakeScreen::STEP_DONE || fail("publishing did not reach the post-mortem")) && good;
}

Task<bool> check_funnel(Main& shell) {
    say("--- the funnel");
    auto* page = make<MakeScreen>(shell);
    shell.push_screen(page);
    co_await frames(2);
    say("    screen size: %.0fx%.0f", page->width(), page->height());
    bool good = page->width() >= 100 && page->height() >= 100;
    // Tells the failure but goes on, so that the later steps are still reported.
    if (!good) fail("the make screen has no size -- nothing would be on screen");
    // Sets the choices directly and jumps to the first stage; the steps in which a player would
    // pick them are not tried here.
    page->format_key = "short";
    page->topic = "reaction";
    page->budget_key = "cheap";
    page->step = MakeScreen::STEP_STAGE;
    page->refresh();
    co_await frames(1);
    int number = 0;
    for (const Db::MakeStage& stage : Db::MAKE_STAGES) {
        // Awaited into a variable of its own. Written as "good && co_await ...", the first failure
        // would skip the remaining stages and leave page.step behind.
        const bool took = co_await place_work(*page, ++number, stage);
        good = good && took;
    }
    say("    at step %d (review is %d)", page->step, int(MakeScreen::STEP_REVIEW));
    const bool published = co_await publish(*page, shell.game);
    co_return good&& published;
}

// --- Twenty-five years ---

// A social network of the founder's own, as soon as there is money for it.
void widen_reach(Game& game) {
    constexpr double KEPT = 4e6; // in the founder's pocket
    const double cost = Db::BUILDINGS["social"].cost;
    if (game.personal_cash > KEPT && game.cash() < 1.4 * cost)
        invest_personal(game, std::min(game.personal_cash - KEPT, 1.6 * cost));
    if (game.cash() < 1.25 * cost) return;
    const std::vector<int> plots = open_plots(game);
    const int id = plots.empty() ? -1 : build(game, "social", plots.front());
    // One exit for both cases: no open plot, and a building that was refused.
    if (id <= 0) return;
    for (size_t slot = 0; slot < get_unit(game, id)->slots.size(); ++slot)
        assign_slot(game, id, static_cast<int>(slot), "shortvideo");
}

// All the work of a stage goes to the decision that suits the format best.
ProductionPlan plan_for(std::string_view format, std::string_view budget) {
    const double wanted = Db::FORMAT_SHAPE[format].pull;
    // The distance between a decision's share of pull and the share the format wants. Craft 0.3
    // and pull 0.6 make a share of 0.67; against a wanted 0.5 the miss is 0.17. The floor of 0.001
    // keeps a decision with neither from dividing by zero.
    const auto miss = [wanted](const Db::MakePick& pick) {
        return std::abs(pick.pull / std::max(pick.craft + pick.pull, 0.001) - wanted);
    };
    ProductionPlan plan;
    // One decision per stage gets all the taps, and the first wins a tie. Each stage must offer at
    // least one.
    for (const Db::MakeStage& stage : Db::MAKE_STAGES)
        plan[std::string(stage.key)][std::string(std::ranges::min_element(stage.picks, {}, miss)->key)] =
            Db::make_taps(budget);
    return plan;
}

void make_something(Game& game) {
    // Runs from the last format to the first; the test comes before the decrement, so the unsigned
    // index ends at 0 without wrapping. The format outranks the budget: the last one made cheaply
    // is taken before an earlier one made lavishly. At most one piece is made per call, and none
    // when nothing is affordable.
    for (size_t format = Db::FORMAT_ORDER.size(); format-- > 0;)
        for (const std::string_view budget : {"lavish", "normal", "cheap"})
            if (const std::string_view key = Db::FORMAT_ORDER[format]; can_produce(game, key, budget)) {
                produce_content(game, key, budget, "playthrough", plan_for(key, budget));
                return;
            }
}

// Plays 300 months, each in the same order: buy, build, make, advance, answer the event, then
// measure. Income and cash are therefore read at the end of a month, and a dip in the middle of
// one does not show in the lowest cash.
bool play_out(Game& game, int64_t seed) {
    constexpr int MONTHS = 300;
    game.difficulty = "humble";
    found_channel(game, seed);
    game.difficulty = "humble";
    // Must follow found_channel, which starts a new game in between.
    game.rules = Db::preset_rules("humble");
    double earned = 0;
    double lowest = 1e12;
    double after_five = 0;
    int met = -1;
    std::vector<std::string> curve;
    std::vector<std::string> incomes;
    for (int month = 1; month <= MONTHS; ++month) {
        // At most one piece of kit a month, the first in the order that can be bought.
        const auto kit =
            std::ranges::find_if(Db::KIT_ORDER, [&](std::string_view key) { return can_buy_kit(game, key); });
        if (kit != Db::KIT_ORDER.end()) buy_kit(game, *kit);
        widen_reach(game);
        make_something(game);
        advance_month(game);
        answer_event(game);
        const double income = creator_income(game) + content_income(game);
        earned += income;
        lowest = std::min(lowest, game.personal_cash);
        // Keeps the first month in which the goal was met. The return value asks again after the
        // last month, so it speaks of the end and not of that moment.
        if (met < 0 && won(game)) met = month;
        if (month == 60) after_five = following(game);
        if (month % 60 == 0)
            incomes.push_back(fill("y%d inc %s/mo, earned %s", month / 12, fmt_money(income), fmt_money(earned)));
        if (month == 36 || month == 120 || month == 180 || month == 240)
            curve.push_back(fill("%dy %s", month / 12, fmt_count(following(game))));
    }
    say("    %s fans of %s%s", fmt_count(following(game)), fmt_count(follower_goal(game)),
        met > 0 ? fill("   goal met in month %d (year %.1f)", met, met / 12.0) : "   NEVER MET");
    say("        at 5 years: %s   ends with %s   lowest cash %s   %d kit", fmt_count(after_five),
        fmt_money(game.personal_cash), fmt_money(lowest), game.self_creator->kit.size());
    say("        curve: %s", joined(curve, "   "));
    for (const std::string& income : incomes) say("        %s", income);
    say("        of which the channel is %s; %d platforms bought", fmt_count(game.self_creator->followers),
        own_count(game.player(), "social"));
    return won(game);
}

Task<> probe(Main& shell) {
    Game& game = shell.game;
    resize_window(PHONE_W, PHONE_H);
    found_channel(game, 4242);
    // Runs before the funnel, whose published piece is paid for out of the same purse.
    const bool first_day = check_first_day(game);
    const bool studio = co_await check_studio(shell);
    // Each result has its own variable, so a failed check does not keep the later ones from
    // running.
    const bool funnel = co_await check_funnel(shell);
    say("--- twenty-five years, played out, three seeds (Humble)");
    int wins = 0;
    // Each win adds one, and one win in three seeds is enough. play_out founds the channel anew,
    // so nothing the funnel made counts here.
    for (const int64_t seed : {700, 713, 726}) wins += play_out(game, seed);
    if (wins == 0) fail("a played-out channel never reaches the goal on the gentlest preset");
    const bool good = first_day && studio && funnel && wins > 0;
    say("=== CREATOR PROBE %s ===", verdict(good));
    quit(good ? 0 : 1);
}

} // namespace

// Starts the task and returns. The checks have to wait for frames, so the probe itself ends the
// program when it is done.
void CreatorProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
