// Do enough events happen, and different ones, whoever the founder is?
#include "catalogue/events.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/events/events.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>
#include <set>

namespace quorvane {

namespace {

constexpr int YEARS = 20;
constexpr int RUNS = 3;
// Held against the average of the runs, so one quiet run can be made up for by a busy one.
constexpr int WANTED = 14;  // events in a run
// Counted over all the runs of one founder together, not within each run.
constexpr size_t KINDS = 8; // different ones

enum class Founder { IDLE, CREATOR, BUSY };

// Starts a fresh game and then adds what the founder needs; an idle one keeps the plain start. The
// busy one gets at most five buildings on the first open plots: stores at 0, 2 and 4, factories at
// 1 and 3.
void start_run(Game& game, Founder founder, int64_t seed) {
    new_game(game, seed);
    if (founder == Founder::BUSY) {
        game.player().cash += 80e6;
        const std::vector<int> plots = open_plots(game);
        for (size_t i = 0; i < std::min<size_t>(5, plots.size()); ++i)
            build(game, i % 2 == 0 ? "store" : "factory", plots[i]);
    }
    if (founder == Founder::CREATOR) {
        game.mode = "influencer";
        game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 90'000};
    }
}

// Plays 240 months under each of the seeds 1000, 1007 and 1014, and passes only if both the
// average and the variety are high enough. The pending event is looked at once after each month,
// so a run can count at most 240.
bool _sweep(Game& game, std::string_view what, Founder founder) {
    int total = 0;
    int life = 0;
    int asking = 0;
    std::set<std::string> seen;
    for (int run = 0; run < RUNS; ++run) {
        start_run(game, founder, 1000 + 7 * run);
        for (int month = 0; month < YEARS * 12; ++month) {
            advance_month(game);
            if (!game.pending_event) continue;
            const Db::EventSpec& event = event_spec(game.pending_event->id);
            ++total;
            life += Db::EVENT_GROUP[event.cat].group == "life";
            asking += !event.choices.empty();
            // The id has to be noted before the answer, which may clear or replace the pending
            // event.
            seen.insert(game.pending_event->id);
            answer_event(game);
        }
    }
    // 45 events in three runs make 15.0 a run, and over 20 years that is 7.5 a decade.
    const double a_run = double(total) / RUNS;
    say("--- %s", what);
    say("    %d events over %d years x%d -- %.1f a run, %.1f a decade", total, YEARS, RUNS, a_run, a_run * 10 / YEARS);
    say("    %d of them asked you to decide something", asking);
    say("    %d different events fired", seen.size());
    if (founder == Founder::BUSY)
        say("    %d of them were about your own life (%.0f%%), %.1f a year", life, 100.0 * life / std::max(total, 1),
            double(life) / (RUNS * YEARS));
    // Quietness is tested first, so a sweep that fails on both counts names only this one.
    if (a_run < WANTED)
        say("    FAIL: %.1f a run is too quiet -- wanted at least %d", a_run, WANTED);
    else if (seen.size() < KINDS)
        say("    FAIL: only %d distinct events -- the pool is too narrow", seen.size());
    return a_run >= WANTED && seen.size() >= KINDS;
}

} // namespace

void EventProbe::run(Main& shell) {
    bool good = _sweep(shell.game, "a founder with no businesses at all", Founder::IDLE);
    // &= does not stop at the first failure as && would, so all three founders are played and
    // printed.
    good &= _sweep(shell.game, "a creator with a channel and no businesses", Founder::CREATOR);
    good &= _sweep(shell.game, "a founder running a real company", Founder::BUSY);
    say("=== EVENT PROBE %s ===", verdict(good));
    quit(good ? 0 : 1);
}

} // namespace quorvane
