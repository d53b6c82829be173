// The other ways to win than by a fortune: alternative goals of either route, and the objectives of scenarios.
#include "simulation/goals/goals.h"

#include "base/text.h"
#include "catalogue/content.h"
#include "catalogue/economy.h"
#include "simulation/founder/luxuries.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

// The order is the order of precedence: alt_won returns the first key whose streak is long enough.
// The keys must match those the goal builders below put into their AltGoal, since streaks are
// stored and looked up by key.
constexpr std::array<std::string_view, 3> FOUNDER_GOALS = {"trades", "product", "richest"};
constexpr std::array<std::string_view, 3> CREATOR_GOALS = {"richest", "hits", "craft"};

constexpr double COLLECTION_NEEDED = 500'000'000;
// The progress texts of scenario_progress spell out 6, 3 and 20, so a change to one of these three
// counts has to be made in its text too.
constexpr int TRADES_IN_ALL = 6;
constexpr int TAKEOVERS_NEEDED = 3;
constexpr int PROPERTIES_NEEDED = 20;

struct LedTrade {
    std::string_view cat;
    double share = 0;
};

// Walks the retail categories of the catalogue rather than the map of leaders, so the result keeps
// the catalogue's order. A category without a leader, or led by somebody else, is left out.
std::vector<LedTrade> led_trades(const Game& game) {
    const auto leaders = market_leaders(game);
    std::vector<LedTrade> led;
    for (const std::string_view cat : Db::RETAIL_CATS) {
        const auto leader = leaders.find(std::string(cat));
        if (leader != leaders.end() && leader->second.mine) led.push_back({cat, leader->second.share});
    }
    return led;
}

// Counts among led trades only, and a share exactly at the threshold is enough. A trade where a
// rival sells more never reaches this list, however large the player's share.
int count_dominated(const std::vector<LedTrade>& led) {
    return static_cast<int>(
        std::ranges::count_if(led, [](const LedTrade& trade) { return trade.share >= ALT_TRADE_SHARE; }));
}

// The text names each led trade but counts just the dominated ones, so it can list four names and
// still say that one is taken.
AltGoal trades_goal(const Game& game) {
    const std::vector<LedTrade> led = led_trades(game);
    const int taken = count_dominated(led);
    AltGoal goal{"trades", "Lead three trades"};
    goal.desc = fill(
        "Take %d%% of the money in three of the six retail trades at once: Food, Apparel, Household, Health, "
        "Electronics, Auto. Being the biggest single seller is not enough -- the rest of the field is a dozen firms, "
        "so the largest slice can still be a small one. Service businesses have no trade to lead. "
        "Outside Food and Household most of the money is in goods that research must open first.",
        std::lround(ALT_TRADE_SHARE * 100));
    std::vector<std::string> names;
    for (const LedTrade& trade : led) names.push_back(fill("%s %.0f%%", trade.cat, trade.share * 100));
    goal.text = names.empty() ? fill("%d of %d trades taken", taken, ALT_TRADES_NEEDED)
                              : fill("Leading %s  ·  %d of %d", joined(names, ", "), taken, ALT_TRADES_NEEDED);
    goal.met = taken >= ALT_TRADES_NEEDED;
    return goal;
}

// The share and the product's id come from two separate scans of the same figures. Both start from
// zero, so the id is empty exactly when no product has a share, and the lookup by id is then
// skipped.
AltGoal product_goal(const Game& game) {
    const double share = top_product_share(game);
    const std::string_view product = top_product_id(game);
    AltGoal goal{"product", "Own a product"};
    goal.desc = fill("Hold %d%% of everything sold of one retail product, anywhere. Counted off the shelves, so it "
                     "wants stores in every city at home, those still closed to you included.",
                     std::lround(ALT_SHARE_NEEDED * 100));
    goal.text = product.empty() ? "no product yet"
                                : fill("%.0f%% of %s", share * 100, game.products[game.products.find(product)].name);
    goal.met = share >= ALT_SHARE_NEEDED;
    return goal;
}

AltGoal richest_goal(const Game& game, std::string_view desc) {
    const int rank = rich_rank(game);
    AltGoal goal{"richest", "Top the rich list"};
    goal.desc = desc;
    goal.text = fill("#%d on the rich list", rank);
    goal.met = rank == 1;
    return goal;
}

AltGoal hits_goal(const Game& game) {
    // The larger of the kept total and the count of pieces now in the list, so that neither one
    // lagging behind the other lowers the progress.
    const int hits = std::max(game.viral_total, viral_count(game));
    AltGoal goal{"hits", fill("%d that went off", CREATOR_VIRAL_NEEDED)};
    goal.desc = fill("Put out %d pieces that went further than anyone planned.", CREATOR_VIRAL_NEEDED);
    goal.text = fill("%d of %d gone off", hits, CREATOR_VIRAL_NEEDED);
    goal.met = hits >= CREATOR_VIRAL_NEEDED;
    return goal;
}

AltGoal craft_goal(const Game& game) {
    // Rounded up, so a fraction of a pairing asks for a whole one: a quarter of 30 pairings would
    // be 7.5, and 8 are needed.
    const int need = static_cast<int>(std::ceil(fits_total() * CREATOR_FITS_NEEDED));
    const int known = fits_known(game);
    AltGoal goal{"craft", "Know the craft"};
    goal.desc =
        fill("Learn what suits what: %d of the %d subject-and-format pairings, which means working well outside "
             "your own beat.",
             need, fits_total());
    goal.text = fill("%d of %d learned", known, need);
    goal.met = known >= need;
    return goal;
}

// Looks the key up without inserting it, which a const game requires; a goal that was never ticked
// reads as a streak of 0.
int held_for(const Game& game, std::string_view key) {
    const auto held = game.alt_hold.find(std::string(key));
    return held == game.alt_hold.end() ? 0 : held->second;
}

// The builders leave `held` unset; it is filled in here from the streaks of the last tick, so a
// goal can be met now and still show none.
std::vector<AltGoal> with_streaks(const Game& game, std::vector<AltGoal> goals) {
    for (AltGoal& goal : goals) goal.held = held_for(game, goal.key);
    return goals;
}

// Counts over the companies of the game, not just the player's first one; each matching unit adds
// one because the test yields true or false.
int properties(const Game& game) {
    int count = 0;
    for (const Company& co : game.companies)
        for (const Unit& unit : co.units)
            count += unit.type.is({Db::Kind::LETTINGS, Db::Kind::HOUSING, Db::Kind::HOTEL});
    return count;
}

} // namespace

// Being the largest seller is enough here, whatever the share. The six-trade scenario uses this
// count, while the alternative goal asks for dominated trades.
int trades_led(const Game& game) { return static_cast<int>(led_trades(game).size()); }
int trades_dominated(const Game& game) { return count_dominated(led_trades(game)); }

double top_product_share(const Game& game) {
    double top = 0;
    for (const double share : game.share_of_market) top = std::max(top, share);
    return top;
}

std::string_view top_product_id(const Game& game) {
    double top = 0;
    std::string_view id;
    for (const int product : game.products.all_ids()) {
        const double share = game.share_of_market[static_cast<size_t>(product)];
        // Strictly more is needed to take the lead, so on a tie the earlier product stays: shares
        // of 0.2, 0.5 and 0.5 give the second. Products with no share are passed over.
        if (share <= top) continue;
        top = share;
        id = game.products[product].id;
    }
    return id;
}

int viral_count(const Game& game) {
    // A piece has gone off from `viral` 0 upwards; a negative value means that it has not.
    return static_cast<int>(
        std::ranges::count_if(game.contents, [](const ContentPiece& piece) { return piece.viral >= 0; }));
}

int fits_total() { return static_cast<int>(Db::CONTENT_TOPICS.size() * Db::CONTENT_FORMATS.size()); }

int fits_known(const Game& game) {
    // An entry alone is not knowledge: pairings stored as false are not counted.
    return static_cast<int>(std::ranges::count_if(game.known_fits, [](const auto& fit) { return fit.second; }));
}

std::vector<AltGoal> _creator_goals(const Game& game) {
    return with_streaks(
        game,
        {richest_goal(game, "Turn the audience into a fortune, and be the wealthiest person in the world with it."),
         hits_goal(game), craft_goal(game)});
}

std::vector<AltGoal> alt_goals(const Game& game) {
    if (creator_route(game)) return _creator_goals(game);
    return with_streaks(game, {trades_goal(game), product_goal(game),
                               richest_goal(game, "Be the wealthiest person in the world, and stay there.")});
}

// Reads the stored streaks only and does not test the goals again, so the month's tick has to come
// first. The returned view points to a constant key and outlives the game; it is empty when no
// streak is long enough.
std::string_view alt_won(const Game& game) {
    for (const std::string_view key : creator_route(game) ? CREATOR_GOALS : FOUNDER_GOALS)
        if (held_for(game, key) >= ALT_HOLD_MONTHS) return key;
    return "";
}

void _tick_alt_goals(Game& game) {
    // Entering a country thins every share: for a while that breaks no streak.
    const bool just_expanded = game.months_elapsed - game.world_grew_month <= 2;
    // A met goal lengthens its streak even just after an expansion; an unmet one then leaves it as
    // it is. With growth in month 10, months 10 to 12 forgive a miss and month 13 sets the streak
    // back to 0.
    for (const AltGoal& goal : alt_goals(game)) {
        if (goal.met)
            ++game.alt_hold[goal.key];
        else if (!just_expanded)
            game.alt_hold[goal.key] = 0;
    }
}

// A scenario counts as having an objective when it names one or when it asks the player to
// survive; survival has no name in `scenario_win`.
bool has_objective(const Db::RunRules& rules) { return !rules.scenario_win.empty() || rules.survive(); }

bool scenario_armed(const Game& game) { return has_objective(game.rules); }

bool worth_is_goal(const Game& game) { return !creator_route(game) && !scenario_armed(game) && !game.goal_announced; }

// Tests this moment only; the months of holding are counted by the caller. Survival is not among
// the kinds and yields false, as it is settled when the deadline arrives.
bool _scenario_met(const Game& game, std::string_view kind) {
    if (kind == "six_trades") return trades_led(game) >= TRADES_IN_ALL;
    if (kind == "three_takeovers") return game.absorbed_count >= TAKEOVERS_NEEDED;
    if (kind == "collection") return luxury_value(game) >= COLLECTION_NEEDED;
    if (kind == "landlord") return properties(game) >= PROPERTIES_NEEDED;
    return false;
}

// Measures the same figures against the same limits as _scenario_met, so a new kind has to be
// added in both. One missing here would be shown as months survived.
ScenarioProgress scenario_progress(const Game& game) {
    const std::string& objective = game.rules.scenario_win;
    ScenarioProgress progress;
    if (objective == "six_trades") {
        progress.have = trades_led(game);
        progress.need = TRADES_IN_ALL;
        progress.text = fill("%d of 6 trades led", progress.have);
    } else if (objective == "three_takeovers") {
        progress.have = game.absorbed_count;
        progress.need = TAKEOVERS_NEEDED;
        progress.text = fill("%d of 3 rivals bought", progress.have);
    } else if (objective == "collection") {
        progress.have = luxury_value(game);
        progress.need = COLLECTION_NEEDED;
        progress.text = fill("%s of %s collected", fmt_money(progress.have), fmt_money(progress.need));
    } else if (objective == "landlord") {
        progress.have = properties(game);
        progress.need = PROPERTIES_NEEDED;
        progress.text = fill("%d of 20 property buildings", progress.have);
    } else {
        progress.have = game.months_elapsed;
        // Never below 1, even when no years are set, so the share of progress can be divided by
        // it. Ten years give 120 months.
        progress.need = std::max(game.rules.years_to_survive() * 12, 1);
        progress.text = fill("%d of %d months weathered", progress.have, progress.need);
    }
    progress.hold = game.scenario_hold;
    // Survival and takeovers need a single month, so the third takeover counts at the next check;
    // the others must stay true for the full streak.
    progress.hold_needed = objective.empty() || objective == "three_takeovers" ? 1 : ALT_HOLD_MONTHS;
    progress.line = game.rules.win_line;
    return progress;
}

} // namespace quorvane
