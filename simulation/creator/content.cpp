/*
 * Turns a choice of format, budget, topic and optional production plan into a piece of content
 * with an opening audience. The opening is a product of independent factors for luck, habit,
 * topic, craft and the channel itself, so a weak one drags down the whole. Producing pays from
 * personal cash and appends the piece to game.contents, whose end is therefore the newest. Formats
 * that take no time go live at once; the others wait in the making.
 */
#include "simulation/creator/content.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/studio.h"
#include "simulation/creator/topics.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Even a new channel is shown to this many people.
constexpr double LEAST_AUDIENCE = 2'000;
// The last six pieces of whatever format are looked at, and those of the same one are counted.
constexpr size_t STREAK_LENGTH = 6;

// Stages or picks that the plan does not mention count as no taps, and so do negative numbers.
int taps_on(const ProductionPlan& plan, std::string_view stage, std::string_view pick) {
    const auto picks = plan.find(std::string(stage));
    if (picks == plan.end()) return 0;
    const auto taps = picks->second.find(std::string(pick));
    return taps == picks->second.end() ? 0 : std::max(taps->second, 0);
}

// Pieces of one format that are made in the same month share it.
double luck_of(const Game& game, std::string_view format) {
    const uint32_t hash = stable_hash(fill("content:%d:%s:%d", game.months_elapsed, format, game._rng.signed_seed()));
    return 0.55 + hash % 1000 / 1000.0 * 0.95;
}

// Whoever keeps making the same kind of piece is expected to.
double streak_of(const Game& game, std::string_view format) {
    // Taking the smaller number keeps the range inside the list while it is still short.
    const size_t recent = std::min(game.contents.size(), STREAK_LENGTH);
    const auto same = std::count_if(game.contents.end() - static_cast<ptrdiff_t>(recent), game.contents.end(),
                                    [&](const ContentPiece& piece) { return piece.format == format; });
    return 1 + std::min(Db::CONTENT_STREAK * static_cast<double>(same), Db::CONTENT_STREAK_CAP);
}

// No topic is neutral. Otherwise fit, trend and a reduction for topics outside the channel's niche
// are multiplied.
double topic_pull(const Game& game, std::string_view topic, std::string_view format) {
    if (topic.empty()) return 1;
    const double beat = Db::CONTENT_TOPICS[topic].home == game.self_creator->niche ? 1 : Db::OFF_NICHE;
    return topic_fit(topic, format) * topic_trend(game, topic) * beat;
}

// What the channel itself brings to every opening.
double channel_pull(const Game& game) {
    const Channel& channel = *game.self_creator;
    return kit_reach(game) * (1 - niche_crowding(game)) * Db::CREATOR_NICHES[channel.niche].reach *
           Db::CREATOR_PLATFORMS[channel.platform].reach * (0.6 + 0.7 * creator_regard(channel)) *
           Db::creator_cadence(channel.cadence).growth;
}

} // namespace

// Scores a plan by how well its mix of craft and pull suits the format and by how many of the
// allowed taps it uses. Balance 1 with half the taps gives a quality of 0.55 + 0.225 = 0.775,
// which rounds to a reception of 8. Along the way it notes the picks worth most and least to this
// format.
PlanScore score_plan(std::string_view format, std::string_view budget, const ProductionPlan& plan) {
    const Db::FormatShape& shape = Db::FORMAT_SHAPE[format];
    const auto stages = static_cast<double>(Db::MAKE_STAGES.size());
    PlanScore score;
    score.want = shape.pull;
    score.capacity = Db::make_taps(budget) * static_cast<int>(Db::MAKE_STAGES.size());
    double most = 0;
    double least = 0;
    for (size_t stage = 0; stage < Db::MAKE_STAGES.size(); ++stage) {
        // Scaling by the number of stages makes a stage with an even share weigh exactly 1.
        const double weight = shape.stage[stage] * stages;
        for (const Db::MakePick& pick : Db::MAKE_STAGES.at(stage).picks) {
            const int taps = taps_on(plan, Db::MAKE_STAGES.at(stage).key, pick.key);
            if (taps == 0) continue;
            const double craft = taps * pick.craft * weight;
            const double pull = taps * pick.pull * weight;
            const double worth = craft * (1 - score.want) + pull * score.want;
            // While nothing is spent yet, the first pick used becomes both best and worst. The
            // count must therefore go up only after these comparisons.
            if (score.spent == 0 || worth > most) {
                most = worth;
                score.best = pick.name;
            }
            if (score.spent == 0 || worth < least) {
                least = worth;
                score.worst = pick.name;
            }
            score.spent += taps;
            score.craft += craft;
            score.pull += pull;
        }
    }
    // Returning here also avoids dividing zero by zero for the share below.
    if (score.spent == 0) {
        score.balance = 0.35;
        score.reception = 1;
        return score;
    }
    score.share = score.pull / (score.craft + score.pull);
    // A deviation within the slack costs nothing; only what exceeds it lowers the balance.
    const double off = std::max(0.0, std::abs(score.share - score.want) - Db::MAKE_BALANCE_SLACK);
    score.balance = std::clamp(1 - off * Db::MAKE_BALANCE_BITE, 0.35, 1.0);
    score.effort = std::clamp(static_cast<double>(score.spent) / score.capacity, 0.0, 1.0);
    score.quality = score.balance * (0.55 + 0.45 * score.effort);
    score.reception = static_cast<int>(std::round(std::clamp(score.quality * 10, 1.0, 10.0)));
    return score;
}

std::string_view luck_word(double luck) {
    if (luck > 1.3) return "went off";
    return luck > 0.95 ? "landed" : "did nothing";
}

bool produce_content(Game& game, std::string_view format, std::string_view budget, std::string_view topic,
                     const ProductionPlan& plan, double lift, int seq) {
    if (!can_produce(game, format, budget)) return false;
    const Db::ContentFormat& kind = Db::CONTENT_FORMATS[format];

    ContentPiece piece;
    piece.format = kind.id;
    piece.budget = budget;
    piece.topic = topic;
    piece.seq = seq;
    piece.spent = content_cost(game, format, budget);
    piece.luck = luck_of(game, kind.id);
    piece.made = piece.ready = game.months_elapsed + kind.months;
    double craft = 1;
    if (!plan.empty()) {
        piece.plan = score_plan(format, budget, plan);
        // Planning can hurt as well as help: a quality of 0.9 gives 1.2, one of 0.5 gives 0.96,
        // and a piece without a plan stays at 1.
        craft = 0.66 + 0.6 * piece.plan->quality;
        ++game.self_creator->notes[piece.format];
    }
    // Streak and topic are read before the piece is stored and before learn_fit runs, so the piece
    // does not influence its own opening.
    piece.opening = std::max(game.self_creator->followers, LEAST_AUDIENCE) * kind.reach * piece.luck *
                    streak_of(game, format) * Db::content_budget(budget).reach * topic_pull(game, topic, format) *
                    craft * channel_pull(game) * lift;
    const bool at_once = kind.months == 0;
    piece.state = at_once ? "live" : "making";
    if (at_once) {
        piece.views = piece.opening;
        piece.hist = {std::round(piece.opening)};
    }
    // The text is made now because the piece is moved into the list below.
    const std::string news =
        at_once ? fill("Published a %s. It %s: %s views in the first month.", lower(kind.name), luck_word(piece.luck),
                       fmt_count(piece.opening))
                : fill("A %s has gone into production. %s of work.", lower(kind.name), counted(kind.months, "month"));

    game.personal_cash -= piece.spent;
    learn_fit(game, topic, format);
    game.contents.push_back(std::move(piece));
    // The oldest piece is at the front and goes first, so the newest stays at the end, where
    // streak_of and start_collab look for it.
    if (game.contents.size() > Db::CONTENT_KEEP) game.contents.erase(game.contents.begin());
    push_news(game, news);
    game.state_changed.emit();
    return true;
}

} // namespace quorvane
