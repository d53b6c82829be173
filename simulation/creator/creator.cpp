/*
 * Derives the channel's monthly income and cost, its crowding and its rank afresh from the game's
 * state, so there is no stored result to keep in step. Followers and goodwill drive the income,
 * while the cadence sets the cost. The two setters are the only code here that changes the game,
 * and they announce it through `state_changed`. Without a channel the money and the crowding are
 * 0, and the player is ranked as having no followers.
 */
#include "simulation/creator/creator.h"

#include "catalogue/creator.h"

#include <algorithm>
#include <functional>

namespace quorvane {

double creator_regard(const Channel& channel) { return std::clamp(channel.goodwill / 100, 0.0, 1.0); }

// Regard scales the income from 0.55 at no goodwill to 1.20 at full goodwill.
double creator_income(const Game& game) {
    if (!game.self_creator) return 0;
    const Channel& channel = *game.self_creator;
    return channel.followers * Db::CREATOR_ARPU * Db::CREATOR_NICHES[channel.niche].arpu *
           Db::creator_lean(channel.lean).arpu * (0.55 + 0.65 * creator_regard(channel));
}

double creator_burn(const Game& game) {
    return game.self_creator ? Db::CREATOR_BURN * Db::creator_cadence(game.self_creator->cadence).cost : 0;
}

// An unknown key leaves the old cadence in place, so the lookups elsewhere keep finding a row.
void set_cadence(Game& game, std::string_view key) {
    if (!game.self_creator || !Db::CREATOR_CADENCE.has(key)) return;
    game.self_creator->cadence = key;
    game.state_changed.emit();
}

void set_lean(Game& game, std::string_view key) {
    if (!game.self_creator || !Db::CREATOR_LEAN.has(key)) return;
    game.self_creator->lean = key;
    game.state_changed.emit();
}

double niche_crowding(const Game& game) {
    if (!game.self_creator) return 0;
    double theirs = 0;
    for (const RivalCreator& rival : game.creators)
        if (rival.niche == game.self_creator->niche) theirs += rival.followers;
    if (theirs <= 0) return 0;
    const double ours = std::max(game.self_creator->followers, 1.0);
    // Rivals weigh a third as much as the player: 300,000 of theirs against 100,000 of ours gives
    // 300,000 / 600,000 = 0.5, before the cap.
    return std::clamp(theirs / (theirs + 3 * ours), 0.0, Db::CROWDING_MAX);
}

int creator_rank(const Game& game) {
    const double ours = game.self_creator ? game.self_creator->followers : 0;
    // Only strictly larger rivals count, so a tie goes to the player, as it does in the chart.
    return 1 + static_cast<int>(std::ranges::count_if(
                   game.creators, [&](const RivalCreator& rival) { return rival.followers > ours; }));
}

std::vector<ChartRow> creator_chart(const Game& game) {
    // The player's row comes first, so that it stays before those with as many followers.
    std::vector<ChartRow> chart = {{.name = game.company_name(), .you = true}};
    if (game.self_creator) {
        chart[0].niche = game.self_creator->niche;
        chart[0].followers = game.self_creator->followers;
    }
    for (const RivalCreator& rival : game.creators) chart.push_back({rival.name, rival.niche, rival.followers});
    std::ranges::stable_sort(chart, std::greater(), &ChartRow::followers);
    return chart;
}

} // namespace quorvane
