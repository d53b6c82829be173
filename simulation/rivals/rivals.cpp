/*
 * Founds the rival firms, hands them plots and works out who leads which market. A rival's
 * identity is its position in `game.rivals`: plots and other seats store that number, and -1
 * stands for nobody. Founding therefore fills the list before any plot is claimed, and removal
 * must renumber plots and seats before the entry goes. The rankings are computed afresh from the
 * game on each call and change nothing; the crowns are counted from the rows of the directory.
 */
#include "simulation/rivals/rivals.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "catalogue/firms.h"
#include "catalogue/world.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/state/people.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

// kind, then the weights of Food, Household, Apparel, Health, Electronics, Auto
const std::array<RosterRow, 20> RIVAL_ROSTER = {{
    {"retail", {1.4, 1.1, 0.7, 0.9, 0.4, 0.2}},     {"industrial", {0.4, 0.6, 0.5, 1.4, 1.5, 1.4}},
    {"casino", {0.7, 0.4, 0.5, 0.2, 0.3, 0.2}},     {"farming", {1.6, 0.8, 0.3, 0.3, 0.2, 0.1}},
    {"investor", {1.0, 1.0, 1.1, 1.0, 1.0, 0.8}},   {"retail", {0.9, 0.9, 1.4, 0.8, 0.9, 0.3}},
    {"industrial", {0.3, 0.7, 0.4, 0.4, 1.2, 1.5}}, {"leisure", {1.0, 0.4, 0.7, 0.2, 0.3, 0.2}},
    {"farming", {1.7, 0.6, 0.4, 0.3, 0.1, 0.1}},    {"investor", {0.9, 0.9, 0.9, 0.9, 1.1, 0.9}},
    {"retail", {1.2, 1.3, 1.0, 1.1, 0.5, 0.2}},     {"industrial", {0.2, 0.4, 0.3, 0.2, 0.9, 1.7}},
    {"leisure", {0.6, 0.7, 1.1, 0.3, 1.2, 0.4}},    {"investor", {1.0, 1.0, 1.0, 1.0, 1.0, 1.0}},
    {"retail", {1.1, 1.4, 0.8, 1.0, 0.7, 0.4}},     {"industrial", {0.2, 0.5, 0.3, 0.3, 1.8, 0.6}},
    {"retail", {0.4, 0.6, 1.7, 0.4, 0.4, 0.2}},     {"industrial", {0.5, 1.5, 0.4, 1.6, 0.8, 0.7}},
    {"retail", {1.3, 1.2, 1.2, 1.0, 0.8, 0.5}},     {"retail", {1.8, 1.0, 0.3, 0.7, 0.2, 0.1}},
}};

namespace {

// How many stores a rival of this kind and size opens in a city with so many plots.
int stores_wanted(const Rival& rival, int plots) {
    // Investor, leisure and casino firms open a fixed number, whatever their size or the city's.
    if (rival.kind == "investor") return 1;
    if (rival.kind == "leisure") return 4;
    if (rival.kind == "casino") return 2;
    // A city's share of a full grid, counted as at least a quarter. A rival of size 1 wants 8
    // stores in a full city, 4 in one half as large and 2 in the smallest; from size 1.4 on the
    // full count stays at 10.
    const double room = std::clamp(plots / static_cast<double>(Db::GRID_W * Db::GRID_H), 0.25, 1.0);
    return std::max(2, static_cast<int>(std::round(std::clamp(3 + 5 * rival.size, 3.0, 10.0) * room)));
}

// A claimed plot without a recorded kind counts as a plain store.
std::string store_kind(const Plot& plot) { return plot.rival_kind.value_or("store"); }

// Takes free plots in order of traffic: industrial and farming firms start with the quietest,
// others with the busiest. The stable sort keeps the order of `free_plots` among equals, so the
// same state gives the same choice.
void claim_stores(Game& game, int rival, const City& city) {
    const Rival& firm = game.rivals[static_cast<size_t>(rival)];
    // These point into `game.plots`, which must not be resized before the claims are written.
    std::vector<Plot*> spots;
    for (const int plot : free_plots(game, city)) spots.push_back(&game.plots[static_cast<size_t>(plot)]);
    const bool quiet = firm.kind == "industrial" || firm.kind == "farming";
    std::ranges::stable_sort(spots, [quiet](const Plot* a, const Plot* b) {
        return quiet ? a->traffic < b->traffic : a->traffic > b->traffic;
    });
    const auto palette = _rival_palette(firm);
    const size_t first = rival == 0 ? 1 : 0; // the first rival leaves the best plot to others
    // If there are fewer spots than wanted, the firm takes what there is. With no spots `end` is
    // 0, so the loop is skipped even when `first` is 1.
    const size_t end = std::min(spots.size(), first + static_cast<size_t>(stores_wanted(firm, city.plot_count())));
    for (size_t i = first; i < end; ++i) {
        spots[i]->rival = rival;
        // Counted from the first claimed plot, so each city starts the palette anew: a leisure
        // firm's four stores are a casino, a hotel, a cinema and a restaurant.
        spots[i]->rival_kind = palette[(i - first) % palette.size()];
    }
}

} // namespace

// Makes a firm but does not add it to the list or give it stores. The draws come in a fixed order,
// so moving one changes the firms of a given random sequence.
Rival _make_rival(Game& game, std::string_view name, const std::array<double, 6>& focus, std::string_view kind) {
    Rival rival;
    rival.name = name;
    rival.kind = kind;
    rival.focus = focus;
    rival.size = game._rng.uniform(0.8, 1.05) * game.rules.rival_size() * _rival_scale(game);
    // `_spawn_rivals` and `enter` both replace this person with the one generated along with the
    // firm's name, but the draw still moves the generator on.
    rival.ceo = _gen_person(game);
    // Rounded to a whole percent: 0.3172 becomes 0.32.
    rival.ceo_stake = std::round(game._rng.uniform(0.22, 0.55) * 100) / 100;
    rival.price_idx = game._rng.uniform(0.96, 1.08);
    rival.quality = game._rng.uniform(38, 55);
    rival.brand = game._rng.uniform(18, 32);
    rival.momentum = game._rng.uniform(-0.004, 0.006);
    rival.vigour = game._rng.uniform(0.6, 1.5);
    // A first price from size alone; the valuation at the start, or on entry, replaces it.
    rival.price = rival.size * Db::RIVAL_VALUE_PER_SIZE / rival.shares;
    return rival;
}

// Up to three rivals stay at full scale; six get about 0.59 and twelve about 0.35. It reads the
// number set by the rules and not the firms now standing, so a collapse does not make later
// entrants larger.
double _rival_scale(const Game& game) { return std::pow(3.0 / std::max(3, game.rules.rivals()), 0.75); }

// Looks through all twenty marks from the wanted one on, going round at the end: 19 is followed by
// 0.
int _free_mark(const Game& game, int mark) {
    constexpr int MARKS = 20;
    const auto is_players = [&](int each) { return fill("co%02d", each % MARKS) == game.company_logo; };
    const auto is_rivals = [&](int each) {
        return std::ranges::any_of(game.rivals, [&](const Rival& rival) { return rival.logo % MARKS == each % MARKS; });
    };
    for (int each = mark; each < mark + MARKS; ++each)
        if (!is_players(each) && !is_rivals(each)) return each % MARKS;
    // With every mark taken, rivals have to share. The comparison adds 1 only if the wanted mark
    // is the player's, so that one is still not given out.
    return (mark + is_players(mark)) % MARKS;
}

// Clears the list of rivals but not the plots, so it expects plots without older claims.
void _spawn_rivals(Game& game) {
    game.rivals.clear();
    const size_t count = static_cast<size_t>(std::clamp(game.rules.rivals(), 0, static_cast<int>(RIVAL_ROSTER.size())));
    TakenNames taken = {game.company_name()};
    int mark = -1;
    for (size_t i = 0; i < count; ++i) {
        // The casino row is the third, which a field of one or two would not reach. The last firm
        // takes it instead: one rival is a casino firm, two are a retail and a casino firm.
        const bool last_of_few = count < 3 && i + 1 == count;
        const RosterRow& row = RIVAL_ROSTER[last_of_few ? CASINO_ROW : i];
        GeneratedFirm firm = _gen_company(game, row.kind, taken);
        Rival rival = _make_rival(game, firm.name, row.focus, row.kind);
        rival.ceo = std::move(firm.ceo);
        rival.ceo_stake = std::round(game._rng.uniform(0.22, 0.55) * 100) / 100;
        // Starts after the mark given last, so firms get marks in turn and step over the player's.
        rival.logo = mark = _free_mark(game, mark + 1);
        game.rivals.push_back(std::move(rival));
    }
    // Stores come after all firms are founded. Firms claim in list order, so an earlier one has
    // first pick in every city.
    for (size_t i = 0; i < count; ++i) _place_rival_stores(game, static_cast<int>(i));
}

// -1 means every city; a city number out of range matches none, and an unknown rival does nothing.
// Stores already held are not counted, so a second call claims further plots.
void _place_rival_stores(Game& game, int rival, int only_city) {
    if (!is_rival(game, rival)) return;
    for (size_t i = 0; i < game.cities.size(); ++i)
        if (only_city == -1 || static_cast<size_t>(only_city) == i) claim_stores(game, rival, game.cities[i]);
}

// The arrays are static, so the span stays valid after the return. Kind decides first; only the
// remaining firms are judged by focus.
std::span<const std::string_view> _rival_palette(const Rival& rival) {
    static constexpr std::string_view INDUSTRIAL[] = {"factory", "warehouse", "factory", "logistics"};
    static constexpr std::string_view FARMING[] = {"farm", "supermarket", "farm", "restaurant"};
    static constexpr std::string_view LEISURE[] = {"casino", "hotel", "cinema", "restaurant"};
    static constexpr std::string_view CASINO[] = {"casino"};
    static constexpr std::string_view INVESTOR[] = {"office", "fund"};
    static constexpr std::string_view AUTO[] = {"dealer", "store", "factory", "store"};
    static constexpr std::string_view ELECTRONICS[] = {"store", "software", "store", "warehouse"};
    static constexpr std::string_view FOOD[] = {"supermarket", "store", "cafe", "supermarket"};
    static constexpr std::string_view ANY[] = {"store", "mall", "store", "cafe"};
    if (rival.kind == "industrial") return INDUSTRIAL;
    if (rival.kind == "farming") return FARMING;
    if (rival.kind == "leisure") return LEISURE;
    if (rival.kind == "casino") return CASINO;
    if (rival.kind == "investor") return INVESTOR;
    // The first match wins, so a firm strong in both Auto and Food sells cars. From the roster,
    // the first retail row with Food at 1.4 gets `FOOD`, and the one led by Apparel gets `ANY`.
    if (rival.focus_on("Auto") >= 1.0) return AUTO;
    if (rival.focus_on("Electronics") >= 1.2) return ELECTRONICS;
    if (rival.focus_on("Food") >= 1.3) return FOOD;
    return ANY;
}

// When rival 2 leaves, its plots become -1, those of 3 become 2, and those of 0 and 1 stay. Call
// it once for each removal, as a second call would shift the later rivals again, and before the
// erase, since a number no longer in the list is ignored.
void _release_rival_plots(Game& game, int rival) {
    if (!is_rival(game, rival)) return;
    for (Plot& plot : game.plots) {
        if (plot.rival == rival) {
            plot.rival = -1;
            plot.rival_kind.reset();
        } else if (plot.rival > rival) {
            --plot.rival;
        }
    }
}

// The same shift for every other place that stores a rival's number. `gone` must be a real
// position: it is not checked, and -1 would move every seat in use down by one.
void _reindex_rival_refs(Game& game, int gone) {
    for (int* seat : game.rival_seats()) {
        if (*seat == gone)
            *seat = -1;
        else if (*seat > gone)
            --*seat;
    }
}

// A city's plots lie in one unbroken run from `first_plot`. An unknown rival or city, or a city
// without its stores, gives 0.55 instead of a division by zero.
double rival_traffic(const Game& game, int rival, int city) {
    double traffic = 0;
    int stores = 0;
    if (is_rival(game, rival) && city >= 0 && static_cast<size_t>(city) < game.cities.size()) {
        const City& place = game.cities[static_cast<size_t>(city)];
        for (int i = 0; i < place.plot_count(); ++i) {
            const Plot& plot = game.plots[static_cast<size_t>(place.first_plot + i)];
            if (plot.rival != rival) continue;
            traffic += plot.traffic;
            ++stores;
        }
    }
    return stores ? traffic / stores : 0.55;
}

PremisesCount rival_premises(const Game& game, int rival) {
    PremisesCount premises;
    if (!is_rival(game, rival)) return premises;
    for (const Plot& plot : game.plots)
        if (plot.rival == rival) ++premises[store_kind(plot)];
    return premises;
}

PremisesCount own_premises(const Game& game) {
    PremisesCount premises;
    // Checked first, since the next line needs a player's company.
    if (game.companies.empty()) return premises;
    for (const Unit& unit : game.player().units) ++premises[unit.type.id()];
    return premises;
}

namespace {

// Looks the category up without adding it, so a firm that does not sell in it counts as 0.
double sales_of(const std::map<std::string, double>& cat_rev, const std::string& cat) {
    const auto found = cat_rev.find(cat);
    return found == cat_rev.end() ? 0 : found->second;
}

// `index` and `logo` keep their default of -1, because the player's company has no place among the
// rivals.
FirmRow own_row(const Game& game) {
    const Company& co = game.player();
    FirmRow row{.name = co.name, .ceo = game.player_name, .kind = "you", .mine = true};
    row.revenue = takings(last_month(game));
    row.earnings = last_month(game).net;
    row.cap = co.share_price * co.shares_out;
    row.price = co.share_price;
    row.stake = ownership(game);
    row.cat_rev = co.cat_rev;
    row.premises = own_premises(game);
    return row;
}

// The index holds only as long as the list does; after a rival leaves, build the rows again.
FirmRow rival_row(const Game& game, int index) {
    const Rival& rival = game.rivals[static_cast<size_t>(index)];
    return {.name = rival.name,
            .ceo = rival.ceo,
            .kind = rival.kind,
            .mine = false,
            .index = index,
            .revenue = rival.revenue,
            .earnings = rival.earnings,
            .cap = rival_market_cap(rival),
            .price = rival.price,
            .stake = rival_stake(rival),
            .cat_rev = rival.cat_rev,
            .premises = rival_premises(game, index),
            .logo = rival.logo};
}

} // namespace

std::map<std::string, MarketLeader> market_leaders(const Game& game) {
    std::map<std::string, MarketLeader> leaders;
    for (const std::string_view cat_id : Db::RETAIL_CATS) {
        const std::string cat(cat_id);
        MarketLeader leader;
        // All of the game's companies count as one seller, under the name of the player's company.
        for (const Company& co : game.companies) leader.revenue += sales_of(co.cat_rev, cat);
        leader.total = leader.own = leader.revenue;
        if (leader.revenue > 0) {
            leader.name = game.company_name();
            leader.mine = true;
        }
        for (const Rival& rival : game.rivals) {
            const double revenue = sales_of(rival.cat_rev, cat);
            leader.total += revenue;
            // Only a larger revenue takes the lead, so the player keeps it on a tie, and so does
            // the earlier of two rivals. With 30 for the player and 50 and 20 for rivals, the
            // leader has 50 of 100, a share of 0.5, while `own` stays 30.
            if (revenue <= leader.revenue) continue;
            leader.name = rival.name;
            leader.revenue = revenue;
            leader.mine = false;
        }
        if (leader.total <= 0) continue;
        leader.share = leader.revenue / std::max(leader.total, 0.01);
        leaders.emplace(cat, std::move(leader));
    }
    return leaders;
}

std::vector<FirmRow> firm_directory(const Game& game) {
    std::vector<FirmRow> rows;
    if (!game.companies.empty()) rows.push_back(own_row(game));
    for (size_t i = 0; i < game.rivals.size(); ++i) rows.push_back(rival_row(game, static_cast<int>(i)));
    // Stable, so at equal revenue the player's row, added first, stays ahead.
    std::ranges::stable_sort(rows, std::greater{}, &FirmRow::revenue);
    return rows;
}

// The order of the rows settles ties: with rows from `firm_directory`, the firm with more revenue
// keeps the crown.
std::map<std::string, Crown> premises_leaders(const std::vector<FirmRow>& rows) {
    std::map<std::string, Crown> crowns;
    for (const std::string_view type_id : CROWN_TYPES) {
        const std::string type(type_id);
        Crown crown;
        for (const FirmRow& row : rows) {
            const auto found = row.premises.find(type);
            if (found == row.premises.end()) continue;
            // Added before the comparison, so `total` covers every owner and not just the leader.
            crown.total += found->second;
            if (found->second <= crown.count) continue;
            crown.name = row.name;
            crown.count = found->second;
            crown.mine = row.mine;
        }
        if (crown.count > 0) crowns.emplace(type, std::move(crown));
    }
    return crowns;
}

std::map<std::string, Crown> premises_leaders(const Game& game) { return premises_leaders(firm_directory(game)); }

// Food at 60 and Auto at 40 give Food with a share of 0.6; on a tie the earlier category stays.
// Revenue outside `RETAIL_CATS` is left out of the total. The returned name points into that
// table, not into the map passed in.
FirmLean firm_lean(const std::map<std::string, double>& cat_rev) {
    FirmLean lean;
    double most = 0;
    double total = 0;
    for (const std::string_view cat : Db::RETAIL_CATS) {
        const double revenue = sales_of(cat_rev, std::string(cat));
        total += revenue;
        if (revenue <= most) continue;
        most = revenue;
        lean.cat = cat;
    }
    if (total <= 0) return {};
    lean.share = most / total;
    return lean;
}

} // namespace quorvane
