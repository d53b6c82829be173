/*
 * Sets the founder, the rivals' founders and the magnates on one scale and ranks them. The scale
 * is money, or fans on the creator route, where as_fame converts fortunes. The list and the rank
 * both use founder_standing, rival_standing and as_fame, so a change of scale belongs in these
 * helpers, or the two would disagree.
 */
#include "simulation/worth/rich_list.h"

#include "base/text.h"
#include "catalogue/digital.h"
#include "catalogue/firms.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>
#include <functional>

namespace quorvane {

double following(const Game& game) {
    double count = game.self_creator ? game.self_creator->followers : 0;
    if (game.companies.empty()) return count;
    const Company& co = game.player();
    for (const Unit& unit : co.units)
        if (unit.type.kind() == Db::Kind::SOCIAL)
            for (const UnitSlot& slot : unit.slots) count += slot.audience;
    for (const int product : game.products.all_ids()) {
        const auto i = static_cast<size_t>(product);
        // Brand is a percentage: brand 50 with a market share of 0.2 and a reach of 1,000,000 adds
        // 100,000 followers.
        if (game.share_of_market[i] > 0)
            count += co.brand[i] / 100 * game.share_of_market[i] * Db::CAT_REACH[game.products[product].cat].value;
    }
    return count;
}

namespace {

// Among creators, fame counts: fortunes are told in fans.
double as_fame(const Game& game, double worth) {
    // A fortune of 1,000,000 becomes about 113,000 fans. Debts are cut to 0 first, since a
    // negative base with a broken exponent gives NaN, which cannot be sorted.
    return creator_route(game) ? std::pow(std::max(worth, 0.0), 0.9) * 0.45 : worth;
}

// The market pays for a company's earnings on top of what it owns.
double founder_standing(const Game& game) {
    const double worth = personal_worth(game);
    if (creator_route(game)) return std::max(following(game), as_fame(game, worth));
    if (bankrupt(game)) return worth;
    // Only profits add to the standing; a loss does not lower it below personal worth.
    return worth + ownership(game) * Db::EARNINGS_MULTIPLE * std::max(0.0, statement(game, 12).net);
}

double rival_standing(const Game& game, const Rival& rival) {
    // Shares the player bought come off the founder's stake: 0.6 less 0.25 leaves 0.35 of the
    // market cap.
    return as_fame(game, std::max(0.0, rival.ceo_stake - rival_stake(rival)) * rival_market_cap(rival));
}

} // namespace

std::vector<RichEntry> rich_list(const Game& game) {
    std::vector<RichEntry> list;
    list.reserve(1 + game.rivals.size() + game._magnates.size());
    list.push_back({game.player_name, game.company_name(), founder_standing(game), true});
    for (size_t i = 0; i < game.rivals.size(); ++i) {
        const Rival& rival = game.rivals[i];
        // The index is kept in the entry because sorting moves it away from its place in
        // game.rivals.
        list.push_back({rival.ceo, rival.name, rival_standing(game, rival), false, true, static_cast<int>(i)});
    }
    for (const Magnate& magnate : game._magnates)
        list.push_back({magnate.name, magnate.company, as_fame(game, magnate.worth)});
    std::ranges::stable_sort(list, std::greater(), &RichEntry::worth);
    return list;
}

// A change of either name or company makes a new key.
std::string rich_key(const RichEntry& entry) { return fill("%s|%s", entry.name, entry.company); }

// The founder opens the list before it is sorted, so only a larger fortune stands above.
int rich_rank(const Game& game) {
    const double mine = founder_standing(game);
    int rank = 1;
    // Counts without building the list: two larger fortunes and one equal give rank 3.
    for (const Rival& rival : game.rivals) rank += rival_standing(game, rival) > mine;
    for (const Magnate& magnate : game._magnates) rank += as_fame(game, magnate.worth) > mine;
    return rank;
}

} // namespace quorvane
