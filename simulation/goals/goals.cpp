/*
 * Decides at each monthly check whether the run is won, has run out of time or goes on.
 * _check_milestones leads the way: streaks first, then the scenario's objective, then the main and
 * alternative goals, and last the deadline. The wins all pass through one helper that marks the
 * goal as announced, records the win and ends the run, and `win_reason` is settled before it is
 * called. The announced mark outlives the end of the run, so carrying on afterwards cannot win a
 * second time.
 */
#include "simulation/goals/goals.h"

#include "base/text.h"
#include "simulation/company/ruin.h"
#include "simulation/goals/career.h"
#include "simulation/goals/trophies.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

namespace {

std::string fans(double count) { return fmt_fans(count) + " fans"; }

// Creators are measured by followers, founders by personal worth, and reaching the target exactly
// is enough.
bool main_goal_reached(const Game& game) {
    return creator_route(game) ? following(game) >= follower_goal(game) : personal_worth(game) >= goal_amount(game);
}

void win(Game& game, std::string_view text, std::string_view kind = "news") {
    game.goal_announced = true;
    _career_record_win(game);
    end_run(game, "won", text, kind);
}

// A scenario's objective, once it has been held for long enough.
bool objective_reached(Game& game) {
    const std::string& objective = game.rules.scenario_win;
    if (objective.empty() || game.finished || game.goal_announced) return false;
    // This call moves the streak, so it must happen once a month. One missed month sets it back to
    // 0, without the grace that an expansion gives to alternative goals.
    game.scenario_hold = _scenario_met(game, objective) ? game.scenario_hold + 1 : 0;
    return game.scenario_hold >= scenario_progress(game).hold_needed;
}

// Meant for January, when the last twelve months are the year just ended; hence the year less one.
void tell_results(Game& game) {
    push_news(game,
              fill("%d results: net %s, your worth %s, share %s.", game.year - 1, fmt_money(statement(game, 12).net),
                   fmt_money(personal_worth(game)), fmt_price(game.share_price())));
}

void win_by_fortune(Game& game) {
    const bool creator = creator_route(game);
    // The main goal takes precedence: only when it is not reached does the reason name an
    // alternative goal.
    if (!main_goal_reached(game)) game.win_reason = alt_won(game);
    const std::vector<AltGoal> goals = alt_goals(game);
    const auto goal = std::ranges::find(goals, game.win_reason, &AltGoal::key);
    // No alternative goal matches the reason after a main win, so the figure itself is told, with
    // an opening in front. An alternative win uses the goal's label alone, as in "GOAL REACHED:
    // Top the rich list."
    const std::string standing = goal == goals.end() ? goal_metric(game).text : goal->label;
    log_event(game, "milestone", fill("THE GOAL: %s.", standing));
    _issue_cover(game, "goal", fill(creator ? "How %s Won the Internet" : "How %s Built a Fortune", game.player_name));
    const std::string_view opening = goal != goals.end() ? "" : creator ? "you have " : "you are personally worth ";
    win(game, fill("GOAL REACHED: %s%s.", opening, standing), "milestone");
}

void run_out_of_time(Game& game) {
    // For a survival scenario the deadline is the win, so this has to come before the run is ended
    // as expired.
    if (game.rules.survive()) {
        game.win_reason = "scenario";
        win(game, "GOAL REACHED: you were still standing when the decade ended.");
        return;
    }
    const GoalMetric metric = goal_metric(game);
    end_run(
        game, "expired",
        scenario_armed(game)
            ? fill("Time is up. The scenario asked: %s You finished at %s.", scenario_progress(game).line, metric.text)
            : fill("Time is up. You finished at %s of the %s target.", metric.text, metric.goal_text));
}

void warn_of_deadline(Game& game) {
    const int left = months_left(game);
    // Only exact matches speak, so monthly checks give one warning two years before the end and
    // one a year before it.
    if (left != 24 && left != 12) return;
    const GoalMetric metric = goal_metric(game);
    // Survival also counts as an armed scenario, so it must be tested first to get its own
    // wording.
    if (game.rules.survive())
        push_news(game, fill("%d months to the wire. Still standing is the win.", left));
    else if (scenario_armed(game))
        push_news(game, fill("%d months left. The objective: %s You are at %s.", left, scenario_progress(game).line,
                             metric.text));
    else
        push_news(game, fill("%d months left to reach %s. You are at %s.", left, metric.goal_text, metric.text));
}

} // namespace

double goal_amount(const Game& game) { return game.rules.goal(); }

double follower_goal(const Game& game) { return game.rules.goal_followers(); }

// 0 stands for no deadline, either because the rules set none or because the player carried on
// after the end.
int deadline_year(const Game& game) {
    const int years = game.rules.deadline_years();
    return game.deadline_off || years <= 0 ? 0 : START_YEAR + years;
}

int months_left(const Game& game) {
    const int end = deadline_year(game);
    // -1 means no deadline, which differs from 0, time up. Two years ahead of the deadline year,
    // January gives 24 and February 23.
    return end == 0 ? -1 : std::max(0, (end - game.year) * 12 - (game.month - 1));
}

// A creator is measured by followers even in a scenario; only on the founder's route does an
// objective replace the route's own goal.
GoalMetric goal_metric(const Game& game) {
    if (creator_route(game) || !scenario_armed(game)) return route_goal(game);
    const ScenarioProgress progress = scenario_progress(game);
    return {progress.have, progress.need, "objective", progress.text, progress.line};
}

GoalMetric route_goal(const Game& game) {
    GoalMetric metric;
    if (creator_route(game)) {
        metric.value = following(game);
        metric.goal = follower_goal(game);
        metric.label = "fans";
        metric.text = fans(metric.value);
        metric.goal_text = fans(metric.goal);
    } else {
        metric.value = personal_worth(game);
        metric.goal = goal_amount(game);
        metric.label = "net worth";
        metric.text = fmt_money(metric.value);
        metric.goal_text = fmt_money(metric.goal);
    }
    return metric;
}

// The alternative part rests on stored streaks, so it is current only after the month's tick. A
// scenario's objective is not covered here.
bool won(const Game& game) { return main_goal_reached(game) || !alt_won(game).empty(); }

void _check_milestones(Game& game) {
    // Runs of a scenario do not tick the alternative goals, so no streak can build up and win
    // them.
    if (game.rules.scenario_id.empty()) _tick_alt_goals(game);
    if (objective_reached(game)) {
        game.win_reason = "scenario";
        const std::string& line = game.rules.win_line;
        win(game, fill("GOAL REACHED: %s", line.empty() ? "the scenario is complete." : line));
        return;
    }
    if (game.month == 1) tell_results(game);
    // The January results are told before this, so they appear even in a month that wins. A run
    // already announced passes by and only the deadline is left to check.
    if (!game.finished && !game.goal_announced && won(game)) {
        win_by_fortune(game);
        return;
    }
    if (deadline_year(game) == 0 || game.finished) return;
    if (game.year >= deadline_year(game))
        run_out_of_time(game);
    else
        warn_of_deadline(game);
}

// Both marks are needed: without the announced goal the next check could win again, and with the
// deadline still on it would end the run once more. An expired run that carries on is marked as
// announced too, so it can no longer be won.
void continue_playing(Game& game) {
    game.finished = false;
    game.goal_announced = true;
    game.deadline_off = true;
    push_news(game, "Carrying on. The clock is off; the business isn't.");
    game.state_changed.emit();
}

} // namespace quorvane
