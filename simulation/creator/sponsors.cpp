/*
 * Turns the channel's income into sponsorships and merchandise drops, and fills the list of
 * rivals. An offer is worked out from month and seed whenever it is asked for, and nothing is
 * stored until `accept_sponsor` writes brand, tier and end month into the channel. A running deal
 * is rebuilt from those three. Drops draw on the same income, but have their own cooldown and cost
 * goodwill.
 */
#include "simulation/creator/sponsors.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/creator.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double TOP_TIER_FOLLOWERS = 250'000;

// `tier` is clamped because it indexes the three tables. `monthly` follows today's income, so it
// changes with the channel.
SponsorDeal deal_of(const Game& game, std::string_view brand, int tier) {
    const auto at = static_cast<size_t>(std::clamp(tier, 0, 2));
    SponsorDeal deal;
    deal.brand = brand;
    deal.tier = static_cast<int>(at);
    deal.rate = Db::SPONSOR_RATE[at];
    deal.cost = Db::SPONSOR_COST[at];
    deal.months = Db::SPONSOR_TERM[at];
    deal.monthly = creator_income(game) * deal.rate;
    return deal;
}

} // namespace

bool _sponsor_running(const Game& game) {
    // `deal_until` is the first month without the deal, and 0 means none.
    return game.self_creator && game.self_creator->deal_until > game.months_elapsed;
}

std::optional<SponsorDeal> sponsor_deal(const Game& game) {
    if (!_sponsor_running(game)) return {};
    SponsorDeal deal = deal_of(game, game.self_creator->deal_brand, game.self_creator->deal_tier);
    // Replaces the full term with the months that remain.
    deal.months = game.self_creator->deal_until - game.months_elapsed;
    return deal;
}

std::optional<SponsorDeal> sponsor_offer(const Game& game) {
    if (!game.self_creator || _sponsor_running(game) || game.months_elapsed % Db::SPONSOR_EVERY != 0) return {};
    const double followers = game.self_creator->followers;
    if (followers < SPONSORED_FOLLOWERS) return {};
    const uint32_t hash = stable_hash(fill("sponsor:%d:%d", game.months_elapsed, game._rng.signed_seed()));
    // Smaller channels have the top tier lowered to the middle one: a hash of 11 rolls tier 2,
    // which becomes 1 below 250,000 followers. The brand comes from the quotient, here 3, so it is
    // not tied to the tier.
    const int tier = std::min(static_cast<int>(hash % 3), followers < TOP_TIER_FOLLOWERS ? 1 : 2);
    SponsorDeal offer = deal_of(game, Db::SPONSOR_BRANDS[hash / 3 % Db::SPONSOR_BRANDS.size()], tier);
    offer.signing = offer.monthly * Db::SPONSOR_SIGNING;
    return offer;
}

bool accept_sponsor(Game& game) {
    // Worked out again here, so an offer that has lapsed cannot be taken. Once signed, the running
    // deal blocks a second one.
    const auto offer = sponsor_offer(game);
    if (!offer) return false;
    game.self_creator->deal_brand = offer->brand;
    game.self_creator->deal_tier = offer->tier;
    game.self_creator->deal_until = game.months_elapsed + offer->months;
    game.personal_cash += offer->signing;
    push_news(game,
              fill("Signed with %s: %s up front, %d months.", offer->brand, fmt_money(offer->signing), offer->months));
    log_event(game, "deal", fill("Took the %s sponsorship.", offer->brand));
    game.state_changed.emit();
    return true;
}

double drop_take(const Game& game) {
    if (!game.self_creator) return 0;
    const double waited = game.months_elapsed - game.self_creator->last_drop;
    // A year's income times the share a drop takes, growing evenly over the cooldown: halfway
    // through it, half the sum.
    return creator_income(game) * 12 * Db::DROP_TAKE * std::clamp(waited / Db::DROP_COOLDOWN, 0.0, 1.0);
}

bool can_drop(const Game& game) {
    const double take = drop_take(game);
    // The costs must be in hand beforehand, although `run_drop` books only the net sum.
    return take > 0 && game.personal_cash >= take * Db::DROP_COST;
}

double run_drop(Game& game) {
    if (!can_drop(game)) return 0;
    // Must come before the changes below, since both `last_drop` and goodwill feed `drop_take`.
    const double net = drop_take(game) * (1 - Db::DROP_COST);
    Channel& channel = *game.self_creator;
    game.personal_cash += net;
    channel.last_drop = game.months_elapsed;
    channel.goodwill = std::clamp(channel.goodwill - Db::DROP_GOODWILL, 0.0, 100.0);
    push_news(game, fill("The drop sold out: %s after costs.", fmt_money(net)));
    log_event(game, "deal", "Put out a merch drop.");
    game.state_changed.emit();
    return net;
}

void _spawn_creators(Game& game) {
    // Clears first, so a second call starts the rivals afresh instead of doubling them.
    game.creators.clear();
    for (const Db::RivalCreator& rival : Db::RIVAL_CREATORS)
        game.creators.push_back({std::string(rival.name), std::string(rival.niche), rival.start, rival.growth});
}

} // namespace quorvane
