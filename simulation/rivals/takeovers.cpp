/*
 * Turns control of a rival into full ownership, at a fixed premium or through talks with its
 * chief. `begin_talks` stores the terms in `game.talks`, `make_offer` moves them until the offer
 * is accepted or the chief walks out, and `close_deal` pays the agreed price. `merge_rival` skips
 * the talks. Both ways end in `_absorb_rival`, which takes the money, rebuilds the stores as the
 * player's units and removes the firm from the list. Funds and control are checked before that
 * call, not within it.
 */
#include "simulation/rivals/takeovers.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/firms.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/open_hands.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/state/speed.h"
#include "simulation/state/temper.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The top of the random factor on fair value, before the chief's grip and the player's luxuries
// change it.
constexpr double RESERVE_MAX = 1.45;
constexpr int TALKS_COOLDOWN = 12; // months after a walk-out

// The cost over fair value of buying without talks; the deals perk is subtracted from it.
constexpr double MERGER_PREMIUM = 1.15;

double minority_of(const Rival& rival) { return std::max(0.0, rival.shares - rival.held); }

} // namespace

// Prices only the shares that the player does not hold yet: of 1000 shares with 600 held at a
// price of 2, it is 800. A merger without perks then costs 920.
double fair_value(const Rival& rival) { return (rival.shares - rival.held) * rival.price; }

double merger_cost(const Game& game, const Rival& rival) {
    return fair_value(rival) * (MERGER_PREMIUM - felt_effect(game, Db::Perk::DEALS));
}

// Merging needs the cash at once, while talks may begin without it. An open session with the firm
// blocks the merger, as it can still change the shares held.
bool can_merge_rival(const Game& game, const Rival& rival) {
    return rival_stake(rival) >= Db::CONTROL && game.cash() >= merger_cost(game, rival) && has_free_plots(game, 1) &&
           !in_session(game, rival.name);
}

// Does nothing if the name is unknown or a condition fails. The cost is worked out before the
// rival is touched.
void merge_rival(Game& game, std::string_view name) {
    const Rival* rival = rival_by_name(game, name);
    if (rival && can_merge_rival(game, *rival)) _absorb_rival(game, name, merger_cost(game, *rival));
}

// Accepts null, so the result of a lookup can be passed straight in.
bool can_negotiate(const Game& game, const Rival* rival) {
    return rival && rival_stake(*rival) >= Db::CONTROL && has_free_plots(game, 1) &&
           talks_blocked_until(game, rival->name) <= game.months_elapsed;
}

// -1 means that no talks were broken off. The month given is the first in which talks are possible
// again: a walk-out in month 10 blocks them until 22.
int talks_blocked_until(const Game& game, std::string_view name) {
    const auto found = game._talks_closed.find(std::string(name));
    return found == game._talks_closed.end() ? -1 : found->second;
}

const Talks* begin_talks(Game& game, std::string_view name) {
    const Rival* rival = rival_by_name(game, name);
    if (!can_negotiate(game, rival)) return nullptr;
    const CeoStyle& style = ceo_style(game, rival->name);
    Talks talks;
    talks.rival = rival->name;
    talks.style = style.key;
    talks.fair = fair_value(*rival);
    // The least the chief will accept. With a fair value of 800, a draw of 1.4, a grip of 1 and a
    // luxury effect of 0.1, it is 1008; an asking factor of 1.25 then opens at 1260. Luxuries take
    // off at most 18%.
    talks.reserve = talks.fair * game._rng.uniform(RESERVE_MIN, RESERVE_MAX) * style.grip *
                    (1 - std::clamp(luxury_effect(game, Db::Perk::DEALS), 0.0, 0.18));
    talks.asking = talks.reserve * game._rng.uniform(1.12, 1.3);
    // Kept so that `close_deal` can tell whether the player has sold shares since.
    talks.minority = minority_of(*rival);
    talks.patience = style.patience;
    // Replaces any talks still in `game.talks`. The pointer returned is good only until they are
    // reset or replaced.
    game.talks = std::move(talks);
    set_speed(game, 0);
    game.state_changed.emit();
    return &*game.talks;
}

// An offer is not checked against the player's cash; that waits until the deal is closed.
const Talks* make_offer(Game& game, double amount) {
    if (!game.talks) return nullptr;
    Talks& talks = *game.talks;
    // Finished talks and offers that are not a number use up no round and no patience.
    if (talks.done || !std::isfinite(amount)) return &talks;
    const double offer = std::max(0.0, amount);
    talks.last_offer = offer;
    ++talks.round;
    // Judged against the reserve, not the asking price, so an offer below the asking price can
    // succeed. The player pays what was offered, even if it exceeds the reserve.
    if (offer >= talks.reserve) {
        talks.done = true;
        talks.agreed = offer;
        talks.history.push_back({offer, "accepted", 0});
    } else if (--talks.patience <= 0) {
        talks.done = true;
        talks.history.push_back({offer, "walked", 0});
        // Stored by name, so the block does not depend on the rival's position in the list.
        // Patience falls only on a refused offer: with 3, two offers are countered and the third
        // ends the talks.
        game._talks_closed[talks.rival] = game.months_elapsed + TALKS_COOLDOWN;
        push_news(game, fill("%s has walked away from talks.", talks.rival));
    } else {
        // The chief gives up a part of the distance to the reserve: from 1260 with a reserve of
        // 1008 and a `concede` of 0.25, the next asking price is 1197. It cannot fall below the
        // reserve, so meeting the asking price is always enough.
        const double given_up = (talks.asking - talks.reserve) * CEO_STYLES[talks.style].concede;
        talks.asking = std::max(talks.asking - given_up, talks.reserve);
        talks.history.push_back({offer, "countered", talks.asking});
    }
    game.state_changed.emit();
    return &talks;
}

// `done` alone is not enough, as it is also set when the chief walks out.
bool talks_accepted(const Talks& talks) {
    return talks.done && !talks.history.empty() && talks.history.back().reply == "accepted";
}

// Leaving on the player's side sets no cooldown; only a walk-out by the chief does.
void walk_away(Game& game) {
    if (!game.talks) return;
    game.talks.reset();
    game.state_changed.emit();
}

bool close_deal(Game& game) {
    // Here and at an open session the talks are kept, so the player can close later. Past these
    // checks they are used up, whether the deal goes through or lapses.
    if (!game.talks || !talks_accepted(*game.talks) || std::max(0.0, game.cash()) < game.talks->agreed) return false;
    if (in_session(game, game.talks->rival)) return false;
    const Talks talks = *std::exchange(game.talks, std::nullopt);
    const Rival* rival = rival_by_name(game, talks.rival);
    // Shares may have changed hands since the agreement. Half a share of slack absorbs rounding:
    // with 400 agreed, 400.4 still passes and 401 lapses. Fewer shares left to buy do not lower
    // the agreed price.
    std::string_view lapse;
    if (!rival || rival_stake(*rival) < Db::CONTROL)
        lapse = "The deal for %s lapsed: you no longer control the shares the agreement was built on.";
    else if (minority_of(*rival) > talks.minority + 0.5)
        lapse = "The deal for %s lapsed: there are more shares to buy out than the price was agreed on.";
    if (!lapse.empty()) {
        push_news(game, fill(lapse, talks.rival), "deal");
        game.state_changed.emit();
        return false;
    }
    _absorb_rival(game, talks.rival, talks.agreed);
    return true;
}

namespace {

constexpr double FOCUS_OF_TRADE = 0.9; // from this weight on a category is what the rival is about

std::vector<std::string_view> trade_of(const Rival& rival) {
    std::vector<std::string_view> cats;
    for (size_t i = 0; i < FOCUS_CATS.size(); ++i)
        if (rival.focus[i] >= FOCUS_OF_TRADE) cats.push_back(FOCUS_CATS[i]);
    // A firm without a strong category, such as one from the casino row with 0.7 at most, is
    // treated as a food seller, so the list is never empty.
    if (cats.empty()) cats.push_back("Food");
    return cats;
}

// Sets a unit to work on what its former owner traded in, then on whatever else it can take.
void stock_shelves(Game& game, int unit_id, const std::vector<std::string_view>& cats) {
    const Unit& unit = *get_unit(game, unit_id);
    const std::vector<std::string> options = assignable_for(game, unit);
    // Trade lines come first, then the other options without repeats. A unit with three slots and
    // two trade lines fills the third from the rest.
    std::vector<std::string> lines;
    for (const std::string_view cat : cats)
        for (const std::string_view product : game.products.by_cat(cat).ids())
            if (std::ranges::find(options, product) != options.end()) lines.emplace_back(product);
    for (const std::string& option : options)
        if (std::ranges::find(lines, option) == lines.end()) lines.push_back(option);
    const size_t count = std::min(lines.size(), unit.slots.size());
    for (size_t slot = 0; slot < count; ++slot) assign_slot(game, unit_id, static_cast<int>(slot), lines[slot]);
}

// A missing kind, or one that `Db::BUILDINGS` does not know, becomes a store, so the type can
// always be built and priced.
std::string store_type(const Game& game, int plot) {
    const auto& kind = game.plots[static_cast<size_t>(plot)].rival_kind;
    return kind && Db::BUILDINGS.has(*kind) ? *kind : "store";
}

} // namespace

// A forecast that changes nothing. `all` counts every store of the rival; `count` and `worth`
// leave out those in cities that are not open, and stay 0 where the rules forbid building.
StoresGained stores_gained(const Game& game, const Rival& rival) {
    const int index = rival_position(game, rival.name);
    StoresGained gained;
    for (size_t i = 0; i < game.plots.size(); ++i) {
        if (game.plots[i].rival != index) continue;
        ++gained.all;
        const int plot = static_cast<int>(i);
        if (game.rules.no_building() || !city_open(game, city_of_plot(game, plot))) continue;
        ++gained.count;
        gained.worth += build_cost(game, store_type(game, plot), plot);
    }
    return gained;
}

void _absorb_rival(Game& game, std::string_view name, double cost) {
    const Rival* found = rival_by_name(game, name);
    if (!found || game.companies.empty()) return;
    // The distance from the start of the list gives the position, valid only while the list is
    // unchanged.
    const int index = static_cast<int>(found - game.rivals.data());
    leave_tables_of(game, index);
    // A copy, since the name and the earlier cost are still needed after the entry is erased. It
    // is taken after leaving the tables, so it includes what that changed.
    const Rival rival = *found;
    pay(game.player(), cost, For::CAPITAL);
    _settle_issuer_bonds(game, rival.name, false);
    _call_off_bets(game, rival.name);

    // Collected before anything is built, because building clears the owner by which the plots are
    // found. The busiest come first and so get the lowest numbers in their names.
    std::vector<int> plots;
    for (size_t i = 0; i < game.plots.size(); ++i)
        if (game.plots[i].rival == index) plots.push_back(static_cast<int>(i));
    std::ranges::stable_sort(plots, std::greater{},
                             [&](int plot) { return game.plots[static_cast<size_t>(plot)].traffic; });

    const std::vector<std::string_view> cats = trade_of(rival);
    const std::string_view first_word = std::string_view(rival.name).substr(0, rival.name.find(' '));
    // The books hold the stores at no more than was paid for the firm, shares bought before included.
    const double paid = cost + rival.cost;
    double books = 0;
    std::vector<int> built;
    for (const int at : plots) {
        Plot& plot = game.plots[static_cast<size_t>(at)];
        const std::string type = store_type(game, at);
        // The claim is lifted before building, so a plot where building is refused is left as open
        // land. The number in a name counts the units built so far, so a refusal leaves no gap.
        plot.rival = -1;
        plot.rival_kind.reset();
        const int unit = _build_free(game, game.player(), type, at, {},
                                     fill("%s %s %d", first_word, Db::BUILDINGS[type].short_name, built.size() + 1));
        if (unit < 0) continue;
        built.push_back(unit);
        books += get_unit(game, unit)->book;
        stock_shelves(game, unit, cats);
    }
    // Scales every unit by the same factor: with 1520 paid in all and books of 3040, each is
    // halved. Books below the price stay as they are.
    if (books > paid)
        for (const int unit : built) get_unit(game, unit)->book *= paid / books;

    // The firm's own plots are already free by now; the call is still needed to move the numbers
    // of later rivals down before the erase.
    _release_rival_plots(game, index);
    _reindex_rival_refs(game, index);
    game.rivals.erase(game.rivals.begin() + index);
    ++game.absorbed_count;
    const std::string stores = built.empty()       ? "Its pitches have gone back to open land."
                               : built.size() == 1 ? "One of its stores is now yours."
                                                   : fill("%d of its stores are now yours.", built.size());
    push_news(game, fill("Acquired %s for %s. %s", rival.name, fmt_money(cost), stores), "deal");
    log_event(game, "deal", fill("Acquired %s for %s.", rival.name, fmt_money(cost)));
    game.state_changed.emit();
}

} // namespace quorvane
