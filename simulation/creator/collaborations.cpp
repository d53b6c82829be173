/*
 * Lets the player's creator make a piece with a rival for a fee, which lifts the piece's audience
 * and adds followers to the partner. The list of partners decides who can be asked, and the start
 * repeats all those checks before it hands the work to produce_content and adjusts the new piece.
 * A cooldown counted in months separates one collaboration from the next.
 */
#include "simulation/creator/collaborations.h"

#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/content.h"
#include "simulation/creator/studio.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>
#include <functional>

namespace quorvane {

bool collab_ready(const Game& game) { return collab_wait(game) == 0; }

// With a cooldown of 3 months and the last collaboration 1 month ago, 2 are left; it never goes
// below zero.
int collab_wait(const Game& game) {
    return std::max(0, Db::COLLAB_COOLDOWN - (game.months_elapsed - game.last_collab));
}

double collab_fee(const RivalCreator& creator) { return creator.followers * Db::COLLAB_FEE_EACH; }

double collab_lift(const Game& game, const RivalCreator& creator) {
    if (!game.self_creator) return 1;
    const double ours = std::max(game.self_creator->followers, 1.0);
    // A partner of equal size gives 1.5 and one three times as large 1.75, so size alone cannot
    // reach 2. The bonus for a shared niche comes on top, and the cap applies last.
    const double lift = 1 + creator.followers / (creator.followers + ours);
    const bool same = creator.niche == game.self_creator->niche;
    return std::min(lift * (same ? Db::COLLAB_SAME_NICHE : 1), Db::COLLAB_LIFT_MAX);
}

std::vector<CollabPartner> collab_partners(const Game& game) {
    std::vector<CollabPartner> partners;
    if (!game.self_creator) return partners;
    const double reach = Db::COLLAB_OPEN_RATIO * std::max(game.self_creator->followers, 1.0);
    const double video = content_cost(game, "video");
    for (const RivalCreator& rival : game.creators) {
        // Creators too far above the player's own following are left out, so can_collab refuses
        // them as well.
        if (rival.followers > reach) continue;
        const double fee = collab_fee(rival);
        partners.push_back({rival.name, rival.niche, rival.followers, fee, fee + video, collab_lift(game, rival),
                            rival.niche == game.self_creator->niche});
    }
    std::ranges::stable_sort(partners, std::greater(), &CollabPartner::followers);
    return partners;
}

bool can_collab(const Game& game, std::string_view name, std::string_view format) {
    if (!collab_ready(game) || !can_produce(game, format)) return false;
    const std::vector<CollabPartner> partners = collab_partners(game);
    const auto found = std::ranges::find(partners, name, &CollabPartner::name);
    // The cost is that of the chosen format, not the listed price, which assumes a video.
    return found != partners.end() && game.personal_cash >= found->fee + content_cost(game, format);
}

bool start_collab(Game& game, std::string_view name, std::string_view format, std::string_view topic) {
    if (!can_collab(game, name, format)) return false;
    // The search cannot come up empty, because can_collab has just found this name among the
    // partners.
    RivalCreator& partner = *std::ranges::find(game.creators, name, &RivalCreator::name);
    const double lift = collab_lift(game, partner);
    // Production pays its own cost and can still refuse, so the fee and the cooldown come after
    // it.
    if (!produce_content(game, format, "normal", topic)) return false;
    game.personal_cash -= collab_fee(partner);
    // produce_content appends the new piece at the end, which is why the last one is the one to
    // lift.
    ContentPiece& piece = game.contents.back();
    piece.opening *= lift;
    piece.views *= lift;
    piece.collab = partner.name;
    // A piece still in the making has no history yet.
    if (!piece.hist.empty()) piece.hist[0] = std::round(piece.opening);
    partner.followers *= 1 + Db::COLLAB_THEIR_CUT;
    game.last_collab = game.months_elapsed;
    push_news(game, fill("%s and %s made something together.", game.company_name(), partner.name));
    log_event(game, "creator", fill("Collaborated with %s.", partner.name));
    return true;
}

} // namespace quorvane
