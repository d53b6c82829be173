/*
 * Carries the rivals through a month and decides which firms leave or join the field. A start-up
 * pass sets earnings and prices; after that the monthly tick first revalues each rival on the
 * state it ended the last tick with, then moves its size and conduct. The lifecycle step removes
 * firms that have shrunk too far and may add one entrant. Rivals are known by their position in
 * `game.rivals`, so lists of premises must be taken while that order stands, and removal has to
 * mend every index before the erase.
 */
#include "simulation/rivals/rival_month.h"

#include "base/text.h"
#include "catalogue/digital.h"
#include "catalogue/events.h"
#include "catalogue/firms.h"
#include "simulation/business/digital.h"
#include "simulation/business/marketing.h"
#include "simulation/business/retail.h"
#include "simulation/casino/open_hands.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/world/world.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Overhead grows with size and not with sales, so a large rival with weak revenue earns a negative
// sum.
double earnings_of(const Rival& rival) {
    return rival.revenue * Db::RIVAL_MARGIN - rival.size * Db::RIVAL_OVERHEAD_PER_SIZE;
}

} // namespace

// Unlike the monthly update, this applies no shock and records no price history. `premises` is
// matched to the rivals by position, so the list must not change between the two.
void _seed_rival_valuations(Game& game) {
    _tick_retail(game);
    const std::vector<Premises> premises = premises_of_all(game);
    for (size_t i = 0; i < game.rivals.size(); ++i) {
        Rival& rival = game.rivals[i];
        rival.earnings = earnings_of(rival);
        rival.ttm = rival.earnings / TRAILING_FADES; // where the monthly update holds it steady
        rival.price = std::max(Db::LOWEST_SHARE_PRICE, worth_per_share(rival, premises[i], rival.ttm));
    }
}

namespace {

// The player's share of the retail markets, by rival category.
struct MarketPressure {
    // Both arrays are indexed by position in `FOCUS_CATS`: summed shares, and the number of
    // products behind each sum.
    std::array<double, FOCUS_CATS.size()> share{};
    std::array<int, FOCUS_CATS.size()> products{};

    // A product whose category is not among `FOCUS_CATS` gets the position one past the end and is
    // skipped, which also keeps the arrays within bounds.
    explicit MarketPressure(const Game& game) {
        for (const int product : game.products.retail_ids()) {
            const size_t at = focus_position(game.products[product].cat);
            if (at == FOCUS_CATS.size()) continue;
            share[at] += game.share_of_market[static_cast<size_t>(product)];
            ++products[at];
        }
    }

    // The mean over the products that the rival lives by.
    double on(const Rival& rival) const {
        // Products count equally, not categories: two Food products at 0.3 each and one Household
        // product at 0 give 0.6 / 3 = 0.2. A rival with no weight of 0.8 or more, such as one from
        // the casino row, gets 0.
        double sum = 0;
        int count = 0;
        for (size_t i = 0; i < FOCUS_CATS.size(); ++i) {
            if (rival.focus[i] < 0.8) continue;
            sum += share[i];
            count += products[i];
        }
        return count ? sum / count : 0;
    }
};

// The order matters: trailing earnings follow the new earnings, and takings are worked out while
// `house_pnl` still holds its sum, before that sum moves into `house_book` and is cleared.
void revalue(const Game& game, Rival& rival, const Premises& stores) {
    rival.earnings = earnings_of(rival);
    rival.ttm = next_trailing(rival);
    const double takings = takings_per_share(rival);
    rival.house_book += std::exchange(rival.house_pnl, 0);
    const auto settled = game._rival_settled.find(rival.name);
    // A price that the player's own trading set this month stands until the next.
    if (settled == game._rival_settled.end() || settled->second != game.months_elapsed)
        rival.price = std::max(Db::LOWEST_SHARE_PRICE, worth_per_share(rival, stores, rival.ttm) * rival.shock);
    else
        rival.price = std::max(Db::LOWEST_SHARE_PRICE, rival.price + takings);
    // The shock closes 34% of its distance to 1 each month: 0.7 becomes 0.802, then about 0.869.
    // It fades after pricing, so the first month feels it in full.
    if (std::abs(rival.shock - 1) > 0.00001) rival.shock += (1 - rival.shock) * 0.34;
    // Recorded last, so that the history holds the price after every change above.
    _push_price(rival);
}

// The three numbers are changes to add, not new values. The clamps keep conduct in range however
// many months push the same way.
void move_conduct(Rival& rival, double price_idx, double quality, double brand) {
    rival.price_idx = std::clamp(rival.price_idx + price_idx, 0.68, 1.25);
    rival.quality = std::clamp(rival.quality + quality, 10.0, 97.0);
    rival.brand = std::clamp(rival.brand + brand, 5.0, 97.0);
}

// Draws twice from the game's generator for each rival, momentum before luck; another order or
// number of draws changes everything drawn later.
void grow_and_adapt(Game& game, Rival& rival, double pressure) {
    const double pace = game.rules.rival_growth();
    ++rival.age;
    rival.momentum = std::clamp(rival.momentum + game._rng.uniform(-0.0016, 0.0016), -0.02, 0.014);
    double vigour = rival.vigour;
    // Damps drift in both directions as a firm grows: 0.5 at size 3 and about 0.17 at the limit of
    // 5. Pressure and luck are not damped.
    const double headroom = std::clamp(1 - rival.size / 6, 0.0, 1.0);
    // A grudge sharpens only the local copy of `vigour`, so the rival's own drive returns once it
    // has faded. It also lowers prices, and wears off by 0.006 a month: 0.03 lasts about five
    // months.
    if (rival.grudge > 0) {
        vigour *= 1 + rival.grudge * Db::GRUDGE_BITE;
        move_conduct(rival, -rival.grudge * 0.004, 0, 0);
        rival.grudge = std::max(0.0, rival.grudge - 0.006);
    }
    const double drift = (vigour - Db::RIVAL_DRIVE_PIVOT) * Db::RIVAL_SIZE_DRIFT * pace + rival.momentum;
    const double luck = game._rng.uniform(-0.006, 0.006) * pace;
    // Pressure costs at least 0.07 * 0.015, about 0.1% of size a month, even where the player
    // sells nothing; a share of 0.4 costs 0.6%.
    const double growth = 1 + drift * headroom - std::max(pressure, 0.07) * 0.015 + luck;
    // The floor lies below `RIVAL_FAIL_SIZE`, so a failing firm can still sink far enough for the
    // lifecycle step to remove it.
    rival.size = std::clamp(rival.size * growth, 0.05, 5.0);

    // Control is tested first: a rival that the player controls raises prices even under heavy
    // pressure. Otherwise a player's share above 0.2 makes it cut prices and improve. Left in
    // peace, prices creep up, while quality and brand follow vigour and slip if that is below the
    // pivot.
    if (rival_stake(rival) >= Db::CONTROL) {
        move_conduct(rival, 0.006, 0.1 * pace, 0);
    } else if (pressure > 0.2) {
        move_conduct(rival, -0.012 * pace, 0.2 * pace, 0.14 * pace);
    } else {
        const double drive = (vigour - Db::RIVAL_DRIVE_PIVOT) * Db::RIVAL_DRIVE;
        move_conduct(rival, 0.004, drive * pace, drive * 0.42 * pace);
    }
}

} // namespace

// Clients, premises and pressure are taken once before the loop, so all rivals face the same
// picture. Advertising comes last because it is worked out from the rival as the month leaves it.
void _tick_rivals(Game& game) {
    const auto clients = _agency_clients(game);
    const std::vector<Premises> premises = premises_of_all(game);
    const MarketPressure pressure(game);
    for (size_t i = 0; i < game.rivals.size(); ++i) {
        Rival& rival = game.rivals[i];
        revalue(game, rival, premises[i]);
        grow_and_adapt(game, rival, pressure.on(rival));
        if (clients.contains(rival.name)) move_conduct(rival, 0, 0, Db::AGENCY_BRAND_LIFT);
        rival.ad_spend = rival_ad_spend(rival);
    }
}

namespace {

constexpr int FAIL_AGE = 24;             // months in which a young firm cannot collapse
constexpr double STARTUP_CHANCE = 0.012; // a month, for an entrant beyond the run's usual field
constexpr int ROOM_FOR_ENTRANT = 4;      // free plots

// The steps before the erase find the firm by index or name, so it must still be in the list while
// they run.
void collapse(Game& game, size_t index) {
    // Shares bought in an open session are lost as well.
    if (in_session(game, game.rivals[index].name)) end_session(game);
    // A copy, taken after the session has ended, because the name is needed while the list is
    // being changed.
    const Rival rival = game.rivals[index];
    push_news(game, fill("%s has collapsed. Its stores are on the market.", rival.name));
    call_off_tables_of(game, static_cast<int>(index));
    if (rival.held > 0)
        push_news(game, fill("Your %s stake in %s is now worthless.", fmt_money(rival.held * rival.price), rival.name));
    _settle_issuer_bonds(game, rival.name, true);
    _release_rival_plots(game, static_cast<int>(index));
    _reindex_rival_refs(game, static_cast<int>(index));
    game.rivals.erase(game.rivals.begin() + static_cast<std::ptrdiff_t>(index));
}

// Investors expect of a new firm what others of its size earn: its shares cost from the first day what they will be
// worth.
void expect_the_usual(const Game& game, Rival& entrant) {
    // Pools the field instead of averaging firms: total size 4 with total `ttm` 2 gives an entrant
    // of size 0.3 a `ttm` of 0.15. Losses count as 0, and an empty field leaves the entrant as it
    // is. It must run before the entrant joins the list, or the firm would count itself.
    double size = 0;
    double ttm = 0;
    double earnings = 0;
    for (const Rival& rival : game.rivals) {
        size += rival.size;
        ttm += rival.ttm;
        earnings += rival.earnings;
    }
    if (size <= 0) return;
    entrant.ttm = std::max(0.0, entrant.size * ttm / size);
    entrant.earnings = std::max(0.0, entrant.size * earnings / size);
}

// Without a casino firm in the field, the entrant is forced to be one.
void enter(Game& game, bool house_stands) {
    TakenNames taken = {game.company_name()};
    for (const Rival& rival : game.rivals) taken.insert(rival.name);
    // Drawn even when the casino row is forced, so both cases use up the same number of draws
    // here.
    const size_t drawn = game._rng.bits() % RIVAL_ROSTER.size();
    const RosterRow& row = RIVAL_ROSTER[house_stands ? drawn : CASINO_ROW];
    GeneratedFirm firm = _gen_company(game, row.kind, taken);
    Rival rival = _make_rival(game, _unique_firm_name(game, firm.name), row.focus, row.kind);
    rival.ceo = std::move(firm.ceo);
    rival.logo = _free_mark(game, static_cast<int>(game._rng.bits() % 20));
    // Replaces the full size from `_make_rival`. The result may lie below `RIVAL_FAIL_SIZE`, and
    // `FAIL_AGE` then gives the firm time to grow; a casino firm starts at 0.252 or more.
    rival.size = game._rng.uniform(0.18, 0.34) * _rival_scale(game);
    if (!house_stands) rival.size = std::max(rival.size, RIVAL_FAIL_SIZE * 1.4);
    rival.momentum = game._rng.uniform(0.004, 0.013);
    rival.brand = game._rng.uniform(6, 16);
    expect_the_usual(game, rival);
    const std::string name = rival.name;
    game.rivals.push_back(std::move(rival));
    // Stores and price are looked up by index, so the firm joins the list first, then claims
    // plots, and is priced last.
    const int index = static_cast<int>(game.rivals.size()) - 1;
    _place_rival_stores(game, index);
    Rival& entrant = game.rivals.back();
    entrant.price = rival_fair_price(game, entrant, index, entrant.ttm);
    push_news(game, fill("%s has launched, backed by new money.", name));
}

} // namespace

void _tick_rival_lifecycle(Game& game) {
    // Runs backwards because `collapse` erases the entry: the positions still to be visited do not
    // move.
    for (size_t i = game.rivals.size(); i-- > 0;)
        if (game.rivals[i].size <= RIVAL_FAIL_SIZE && game.rivals[i].age >= FAIL_AGE) collapse(game, i);

    const int most = static_cast<int>(RIVAL_ROSTER.size());
    const int base = std::clamp(game.rules.rivals(), 0, most);
    // With a base of 6 the cap is 8. Five firms bring an entrant at once, six or seven only by the
    // monthly chance, and eight none, unless the casino firm is missing. At most one enters a
    // month, and a lack of free plots stops even the casino firm.
    const int cap = std::min(base + 2, most);
    const int count = static_cast<int>(game.rivals.size());
    // The field always keeps one casino firm, whatever its size.
    const bool house_stands = std::ranges::find(game.rivals, "casino", &Rival::kind) != game.rivals.end();
    if ((count >= cap && house_stands) || !has_free_plots(game, ROOM_FOR_ENTRANT)) return;
    const double chance = game._rng.uniform();
    if (count >= base && chance > STARTUP_CHANCE && house_stands) return;
    enter(game, house_stands);
}

} // namespace quorvane
