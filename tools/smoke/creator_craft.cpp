// A founder with a channel: work that is well placed, pieces that deserve a sequel, endings of their own, and others to
// work with. The channel is borrowed for the time being.
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "shell/main_scene.h"
#include "simulation/creator/collaborations.h"
#include "simulation/creator/content.h"
#include "simulation/creator/library.h"
#include "simulation/creator/sponsors.h"
#include "simulation/creator/studio.h"
#include "simulation/goals/career.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "tools/smoke/smoke.h"
#include "ui/studio/make_screen.h"

#include <algorithm>
#include <cmath>
#include <memory>

namespace quorvane {

namespace {

// Spends five points in each stage, split three and two.
const ProductionPlan CRAFT = {{"idea", {{"research", 3}, {"shotlist", 2}}},
                              {"shoot", {{"coverage", 3}, {"sound", 2}}},
                              {"edit", {{"polish", 3}, {"pacing", 2}}}};
// The same five points a stage as the craft plan, all on one choice, so the two plans differ in
// what is chosen and not in how much is spent.
const ProductionPlan HOOKS = {{"idea", {{"hook", 5}}}, {"shoot", {{"presence", 5}}}, {"edit", {{"package", 5}}}};
// Two points a stage on choices the craft plan makes as well, so what sets it apart is the
// attention left over.
const ProductionPlan HALF = {{"idea", {{"research", 2}}}, {"shoot", {{"coverage", 2}}}, {"edit", {{"polish", 2}}}};

// Fields not set here keep their defaults. Callers choose the followers and may overwrite the
// rest, as the collaboration test does with niche and platform.
Channel gaming_channel(double followers) {
    Channel channel;
    channel.niche = "gaming";
    channel.platform = "streaming";
    channel.followers = followers;
    channel.cadence = "steady";
    channel.lean = "balanced";
    channel.goodwill = 70;
    return channel;
}

// Works on the scoring function and the catalogue alone, so it needs nothing from the game and
// leaves nothing behind.
void plans(SmokeTest& t) {
    const PlanScore craft = score_plan("documentary", "normal", CRAFT);
    const PlanScore hooks = score_plan("documentary", "normal", HOOKS);
    t.check(craft.quality > hooks.quality, "a documentary made with craft beats one made with hooks (%.2f vs %.2f)",
            craft.quality, hooks.quality);
    t.check(score_plan("short", "normal", HOOKS).quality > hooks.quality,
            "and the SAME plan is good for a short and bad for a documentary");
    t.check(!craft.best.empty() && !craft.worst.empty(), "the post-mortem names a best and a worst decision");
    t.check(score_plan("documentary", "normal", HALF).quality < craft.quality,
            "attention left unplaced is attention wasted");
    // An empty plan must still give a defined score, and the floor is compared exactly, with no
    // tolerance.
    t.check(score_plan("documentary", "normal", {}).reception == 1, "a plan with nothing in it scores the floor");
    t.check(Db::make_taps("cheap") < Db::make_taps("lavish"), "a bigger budget buys more decisions per stage");
}

// Follows a format from unknown to known by releasing shorts, then fills the production slots. It
// needs a game with no notes on shorts yet, and the money that the calling test lends.
void bench(SmokeTest& t) {
    Game& game = t.game;
    t.check(format_notes(game, "short") == 0, "you start knowing no format");
    t.check(!format_shape_known(game, "short"), "so the studio will not say what one wants");
    // Each short is worth one note, so the loop stops exactly at the number that reveals the
    // format: unknown before the first, known after the last.
    for (int i = 1; i <= Db::MAKE_NOTES_REVEAL; ++i)
        t.check(produce_content(game, "short", "normal", "reaction", CRAFT), "a short goes out (%d of %d)", i,
                Db::MAKE_NOTES_REVEAL);
    t.check(format_notes(game, "short") == Db::MAKE_NOTES_REVEAL, "making %d shorts banks %d notes",
            Db::MAKE_NOTES_REVEAL, format_notes(game, "short"));
    t.check(format_shape_known(game, "short"), "and that is when the studio tells you what a short wants");
    const int slots = studio_slots(game);
    int started = 0;
    // Tries two more than there are slots, adding 1 for a piece that starts and 0 for a refusal.
    // With 3 slots, five tries must leave 3. This also means that the shorts released above must
    // not be holding a slot.
    for (int i = 0; i < slots + 2; ++i) started += produce_content(game, "documentary", "cheap", "deepdive", CRAFT);
    t.check(started == slots, "the bench holds %d in production and not one more", slots);
    const size_t before = game.contents.size();
    // The slots are full by now, yet a short is still expected to go out and to be on the shelf at
    // once.
    t.check(produce_content(game, "short", "cheap", "reaction"),
            "a piece can still be commissioned with no plan at all");
    t.check(game.contents.size() == before + 1, "and it lands on the shelf");
    if (!game.contents.empty())
        t.check(game.contents.back().opening > 0, "opening on a real audience (%s views)",
                fmt_count(game.contents.back().opening));
}

// Which goals come back depends on the mode, so the caller has to have set influencer first; under
// business the endings test expects a different three.
void endings(SmokeTest& t) {
    Game& game = t.game;
    const std::vector<AltGoal> goals = alt_goals(game);
    t.check(goals.size() == 3, "the Creator has three other endings");
    std::vector<std::string> keys;
    for (const AltGoal& goal : goals) keys.push_back(goal.key);
    const auto has = [&](std::string_view key) { return std::ranges::find(keys, key) != keys.end(); };
    t.check(has("richest") && has("hits") && has("craft"), "money, luck and craft (%s)", joined(keys, ", "));
    for (const AltGoal& goal : goals) {
        t.check(!goal.label.empty() && !goal.desc.empty() && !goal.text.empty(), "the %s ending says what it wants",
                goal.key);
        // Title and blurb are looked up by the win reason, so each key is put there in turn, and
        // cleared after the loop.
        game.win_reason = goal.key;
        t.check(win_title(game) != "Household Name", "%s has an ending title of its own (%s)", goal.key,
                win_title(game));
        t.check(!win_blurb(game).empty(), "and an ending blurb");
    }
    game.win_reason.clear();
    t.check(fits_total() == static_cast<int>(Db::CONTENT_TOPICS.size() * Db::CONTENT_FORMATS.size()),
            "the craft matrix is every subject against every format (%d)", fits_total());
    t.check(fits_known(game) <= fits_total(), "and you cannot learn more of it than exists");
    // The bound is the larger of the library and the running total: with 8 pieces and a total of
    // 12, a count up to 12 passes. The int is spelled out because the size is unsigned and the
    // total is not.
    t.check(viral_count(game) >= 0 && viral_count(game) <= std::max<int>(game.contents.size(), game.viral_total),
            "viral pieces are counted from the library (%d of %d)", viral_count(game), game.contents.size());
}

// Starts from an empty library, so that the median comes from five pieces made here alone. New
// pieces go to the back, which keeps the first two at positions 0 and 1, where the whole test
// looks for them.
void sequels(SmokeTest& t) {
    Game& game = t.game;
    game.contents.clear();
    game.personal_cash += 5'000'000;
    // The defaults make an original: a lift of 1 changes nothing and generation 0 is the first. A
    // follow-up passes both.
    const auto make = [&](double lift = 1, int seq = 0) {
        return produce_content(game, "short", "cheap", "reaction", CRAFT, lift, seq);
    };
    for (int i = 1; i <= 5; ++i) t.check(make(), "a library piece to set the median (%d of 5)", i);
    if (!t.check(game.contents.size() == 5, "there are five pieces")) return;
    const double median = median_opening(game);
    // With a median of 10,000 these two now open at 25,000 and 5,000. Changing them can shift the
    // median itself, and the wide margins leave room for that.
    game.contents[0].opening = 2.5 * median;
    game.contents[1].opening = 0.5 * median;
    t.check(can_sequel(game, 0), "a piece well above your own median can be followed up");
    t.check(!can_sequel(game, 1), "one well below it cannot");
    t.check(sequel_lift(game, 0) > 1, "and going again is worth something");
    t.check(std::abs(sequel_lift(game, 1) - 1) < 0.00001, "while the piece that flopped offers no lift at all");
    // The pieces were made this month, so moving the clock by exactly the window tests its edge:
    // the offer is already closed when that many months have passed, not one month later.
    game.months_elapsed += Db::SEQUEL_WINDOW;
    t.check(!can_sequel(game, 0), "after %d months the moment has passed and the offer is gone", Db::SEQUEL_WINDOW);
    game.months_elapsed -= Db::SEQUEL_WINDOW;
    t.check(can_sequel(game, 0), "and it is back when the clock is put back");
    // Asks what the lift would be if piece 0 were of the given generation, then sets it back to 0.
    // Calls therefore do not build on each other, and the piece is an original again when the real
    // follow-up is made.
    const auto lift_of = [&](int generation) {
        game.contents[0].seq = generation;
        const double lift = sequel_lift(game, 0);
        game.contents[0].seq = 0;
        return lift;
    };
    t.check(lift_of(1) < lift_of(0), "a follow-up to a follow-up is worth less");
    t.check(lift_of(3) < lift_of(1), "and the fourth generation less again");
    t.check(lift_of(3) > 1, "but never literally nothing while the button shows");

    t.check(make(sequel_lift(game, 0), 1), "a follow-up goes out");
    // Copied, because the next release adds to the same list and may move its storage, which would
    // leave a reference dangling. The cold piece can be a reference, since nothing is added while
    // it is read.
    const ContentPiece follow_up = game.contents.back();
    t.check(make(), "and the same piece is made cold for comparison");
    const ContentPiece& cold = game.contents.back();
    t.check(follow_up.opening > cold.opening, "the follow-up opens ahead of the same piece made cold (%s vs %s)",
            fmt_count(follow_up.opening), fmt_count(cold.opening));
    t.check(follow_up.seq == 1, "and it is recorded as a second-generation piece");
    t.check(cold.seq == 0, "while an original is recorded as a first");

    // Only the answers the screen starts with are read; none of its steps is played.
    const std::unique_ptr<MakeScreen> funnel(MakeScreen::sequel_of(t.shell, 0));
    const ContentPiece& first = game.contents[0];
    t.check(funnel->format_key == first.format && funnel->topic == first.topic,
            "the funnel opens knowing what it is and what it is about");
    t.check(funnel->step == MakeScreen::STEP_BUDGET, "and skips the two steps a follow-up has already answered");
    // One above piece 0, which the lambda left at generation 0.
    t.check(funnel->seq == 1, "carrying the next generation");
}

// Changes the channel's size to see who answers, then carries out one collaboration. The channel
// is used without a test for its presence, so the caller must provide one.
void collaborations(SmokeTest& t) {
    Game& game = t.game;
    if (game.creators.empty()) _spawn_creators(game);
    if (!t.check(!game.creators.empty(), "there are other creators")) return;
    // The new follower count stays after the call, so the order of calls matters: the last one
    // decides how big the channel is when the collaboration starts.
    const auto partners_at = [&](double followers) {
        game.self_creator->followers = followers;
        return collab_partners(game);
    };
    const size_t few = partners_at(1'000).size();
    const size_t many = partners_at(5'000'000).size();
    t.check(many >= few, "more creators take the call as you grow (%d at 1K, %d at 5M)", few, many);
    const RivalCreator& smallest = *std::ranges::min_element(game.creators, {}, &RivalCreator::followers);
    game.self_creator->niche = smallest.niche; // only such a partner can reach the cap
    // Puts the channel a fifth above the size at which the smallest name comes within reach. If
    // the ratio were 4 and that name had 100,000 followers, the limit would be 25,000 and the
    // channel would stand at 30,000.
    const auto partners = partners_at(smallest.followers / Db::COLLAB_OPEN_RATIO * 1.2);
    if (!t.check(!partners.empty(), "the smallest name answers once you are within reach of them (%d at %s)",
                 partners.size(), fmt_fans(game.self_creator->followers)))
        return;
    const CollabPartner& pick = partners[0];
    t.check(pick.fee > 0, "a collaboration has a fee (%s)", fmt_money(pick.fee));
    const auto over = std::ranges::count_if(
        partners, [](const CollabPartner& partner) { return partner.lift > Db::COLLAB_LIFT_MAX + 0.001; });
    t.check(over == 0, "no partner lifts reach past the cap (%d collab_over)", over);
    game.personal_cash = 3 * pick.fee;
    // Set far back, so that no wait from an earlier collaboration blocks this one.
    game.last_collab = -999;
    const size_t before = game.contents.size();
    t.check(start_collab(game, pick.name), "a collaboration goes out (%s)", pick.name);
    t.check(game.contents.size() > before, "and it is a REAL piece in the library, not a coupon");
    t.check(!collab_ready(game), "a second one cannot follow immediately (%d months)", collab_wait(game));
    t.check(!can_collab(game, pick.name), "and the offer is closed while it cools");
}

} // namespace

// Lends the game a channel and a mode, and puts both back at the end. The cash and the library are
// not restored. The ending checks read the library that the bench has filled, so they come before
// the sequels, which empty it.
Task<> smoke_creator_craft(SmokeTest& t) {
    Game& game = t.game;
    // The value kept may be no channel at all, and it goes back as such.
    const auto channel = std::exchange(game.self_creator, gaming_channel(400'000));
    const std::string mode = std::exchange(game.mode, "influencer");
    game.personal_cash = 50'000'000;
    game.contents.clear();
    plans(t);
    bench(t);
    endings(t);
    sequels(t);
    game.self_creator = channel;
    game.mode = mode;
    co_return;
}

// Works with the channel the game already has and makes a small one only if there is none. The
// mode is put back; a channel made here stays.
Task<> smoke_collaborations(SmokeTest& t) {
    Game& game = t.game;
    const std::string mode = std::exchange(game.mode, "influencer");
    if (!game.self_creator) {
        game.self_creator = gaming_channel(50'000);
        game.self_creator->niche = "tech";
        game.self_creator->platform = "vlogging";
    }
    collaborations(t);
    game.mode = mode;
    co_return;
}

} // namespace quorvane
