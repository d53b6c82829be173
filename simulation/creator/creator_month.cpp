/*
 * Moves the rivals, then the player's channel, through one month, and books what the channel
 * earned. `_tick_self_creator` is the way in: followers and goodwill move first, so the income
 * already reflects them, and the pieces of the library are settled after it. Followers won by
 * those pieces therefore count towards the channel's income from the next month on. A sponsor is
 * read once at the start and paid at the end.
 */
#include "simulation/creator/creator_month.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/library.h"
#include "simulation/creator/sponsors.h"
#include "simulation/state/news.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double LEAST_RIVAL_FOLLOWERS = 1'000;
constexpr double RIVAL_CHURN = Db::SELF_CREATOR_CHURN * 0.8;

// New people come until everybody who could follow does; some leave every month.
void move_followers(Game& game) {
    // Growth slows as the audience nears `most`: at half of it only half the growth is left, at
    // the full size none. The churn is then taken from the grown number.
    Channel& channel = *game.self_creator;
    const Db::CreatorPlatform& platform = Db::CREATOR_PLATFORMS[channel.platform];
    const Db::CreatorCadence& cadence = Db::creator_cadence(channel.cadence);
    const double regard = creator_regard(channel);
    const double most = Db::SELF_CREATOR_CAP * Db::CREATOR_NICHES[channel.niche].reach * platform.reach;
    const double growth = channel.growth * cadence.growth * (0.55 + 0.9 * regard);
    // The floor of 0.3 keeps a platform of little goodwill from driving the churn up without
    // bound. Regard scales it from 1.55 down to 0.70.
    const double churn =
        Db::SELF_CREATOR_CHURN / std::max(platform.goodwill, 0.3) * cadence.churn * (1.55 - 0.85 * regard);

    double followers = channel.followers;
    followers += followers * growth * (1 - followers / std::max(most, 1.0)) * std::clamp(game.economy, 0.5, 1.5);
    followers -= followers * churn;
    channel.followers = std::clamp(followers, 0.0, most);
}

// The regard settles where posting habits, selling and a sponsor put it.
void drift_goodwill(Channel& channel, double sponsor_cost) {
    // Goodwill covers only a share of the distance to the target each month, so a change of
    // cadence or lean shows gradually.
    const double target =
        Db::creator_cadence(channel.cadence).goodwill + Db::creator_lean(channel.lean).goodwill - sponsor_cost;
    channel.goodwill += (std::clamp(target, 0.0, 100.0) - channel.goodwill) * Db::GOODWILL_DRIFT;
}

} // namespace

void _tick_creators(Game& game) {
    if (!game.self_creator) return;
    if (game.creators.empty()) _spawn_creators(game);
    for (RivalCreator& rival : game.creators) {
        // The roll depends on name, month and seed alone, so replaying a month gives the same
        // luck, from 0.55 to just under 1.45.
        const uint32_t hash =
            stable_hash(fill("rival:%s:%d:%d", rival.name, game.months_elapsed, game._rng.signed_seed()));
        const double luck = 0.55 + hash % 1000 / 1000.0 * 0.9;
        double followers = rival.followers;
        followers += followers * rival.growth * luck * (1 - followers / Db::RIVAL_CREATOR_CAP);
        followers -= followers * RIVAL_CHURN;
        rival.followers = std::max(followers, LEAST_RIVAL_FOLLOWERS);
    }
}

void _tick_self_creator(Game& game) {
    if (!game.self_creator) return;
    Channel& channel = *game.self_creator;
    _tick_creators(game);
    // Taken before the goodwill moves, because the running deal's cost goes into the drift below.
    const std::optional<SponsorDeal> deal = sponsor_deal(game);
    move_followers(game);
    drift_goodwill(channel, deal ? deal->cost : 0);

    const double income = creator_income(game);
    const double left = income - creator_burn(game);
    game.personal_cash += left;
    // A month at a loss lowers the cash but does not reduce the taxable sum gathered so far.
    game._taxable_personal += std::max(0.0, left);
    _tick_content(game);

    if (!deal) return;
    game.personal_cash += income * deal->rate;
    // The last paid month is the one before `deal_until`: three months signed in month 10 end at
    // 13, are paid in 10, 11 and 12, and close in 12.
    if (channel.deal_until > game.months_elapsed + 1) return;
    channel.deal_until = 0;
    push_news(game, fill("The %s deal has run its course.", deal->brand));
}

} // namespace quorvane
