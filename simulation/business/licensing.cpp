/*
 * Prices and books the deals by which rivals sell the player's inventions. licence_invention asks
 * can_licence first, books the fee from licence_offer and adds the rival's name to the invention's
 * list. That list is all that _tick_royalties needs to pay out month after month through
 * invention_royalties.
 */
#include "simulation/business/licensing.h"

#include "base/text.h"
#include "catalogue/design.h"
#include "simulation/business/inventions.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double LICENSEE_SHARE = 0.1; // of a product's demand, for a rival of size 1
constexpr double LEAST_FEE = 25'000;

// A negative index becomes a huge size_t, so this one comparison catches it along with an index
// beyond the price table.
double price_of(const Game& game, const Invention& invention, double otherwise) {
    const auto product = static_cast<size_t>(game.products.find(invention.id));
    return product < game.market_price.size() ? game.market_price[product] : otherwise;
}

} // namespace

double licence_offer(const Game& game, const Invention& invention, const Rival& rival) {
    // Demand of 10,000 a month at a price of 50 makes 6,000,000 a year for a rival of size 1; the
    // fee is a part of the royalty on that.
    const double year = invention.demand * price_of(game, invention, 1) * 12 * rival.size * LICENSEE_SHARE;
    return std::max(year * Db::LICENCE_SIGNING * Db::LICENCE_ROYALTY, LEAST_FEE);
}

bool can_licence(const Game& game, const Invention& invention, std::string_view rival) {
    if (invention.id.empty() || !invention_ready(game, invention)) return false;
    if (std::ranges::find(invention.licences, rival) != invention.licences.end()) return false;
    return rival_by_name(game, rival) != nullptr;
}

bool licence_invention(Game& game, std::string_view product, std::string_view name) {
    const auto invention = std::ranges::find(game.inventions, product, &Invention::id);
    // Nothing has changed yet when this refuses, and can_licence has made sure that the rival
    // exists, so the pointer below may be followed.
    if (invention == game.inventions.end() || !can_licence(game, *invention, name)) return false;
    const Rival& rival = *rival_by_name(game, name);
    const double fee = licence_offer(game, *invention, rival);
    Company& co = game.player();
    earn(co, fee, For::INVESTMENTS);
    invention->licences.push_back(rival.name);
    push_news(game,
              fill("%s licensed %s. %s up front, and %d%% of everything they sell.", rival.name, invention->name,
                   fmt_money(fee), std::round(Db::LICENCE_ROYALTY * 100)),
              "finance");
    log_event(game, "deal", fill("Licensed %s to %s.", invention->name, rival.name));
    game.state_changed.emit();
    return true;
}

double invention_royalties(const Game& game, const Invention& invention) {
    if (!invention_ready(game, invention)) return 0;
    const double price = price_of(game, invention, 0);
    const double mood = std::clamp(game.economy, 0.6, 1.4);
    double royalties = 0;
    // A name that no longer finds a rival pays nothing but stays on the list.
    for (const std::string& name : invention.licences)
        if (const Rival* rival = rival_by_name(game, name))
            royalties += invention.demand * rival->size * LICENSEE_SHARE * mood * price * Db::LICENCE_ROYALTY;
    return royalties;
}

void _tick_royalties(Game& game) {
    double royalties = 0;
    for (const Invention& invention : game.inventions) royalties += invention_royalties(game, invention);
    // A month without royalties books no entry.
    if (royalties <= 0) return;
    earn(game.player(), royalties, For::INVESTMENTS);
}

} // namespace quorvane
