/*
 * Runs the companies that the group owns beside the player's own: founding them with the parent's
 * cash, selling new shares in them, collecting dividends, merging them back and closing them when
 * they fail. They share the vector game.companies with the player's company, so adding or erasing
 * one can invalidate references into it, and the order of steps below respects that. Each month's
 * tick for a chief executive first stocks and prices the businesses there are, then considers
 * building one more. The commands return without changing anything when their conditions do not
 * hold.
 */
#include "simulation/company/subsidiaries.h"

#include "base/text.h"
#include "catalogue/assignment.h"
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "catalogue/firms.h"
#include "simulation/business/building.h"
#include "simulation/business/goods.h"
#include "simulation/business/shelves.h"
#include "simulation/company/executives.h"
#include "simulation/company/line_choice.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/founding.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::array<std::string_view, 6> SUB_NAMES = {"Arcadia Holdings", "Brightline Group",    "Cobalt Ventures",
                                                       "Delta Provisions", "Everline Industries", "Fairmont Trading"};

// The player's company name is compared apart from name_taken, without regard to case, so a
// subsidiary does not end up sharing it.
bool is_free_name(const Game& game, std::string_view name) {
    return !name_taken(game, name) && !equal_no_case(trimmed(name), game.company_name());
}

// The next stock name that nobody trades under.
std::string_view stock_name(const Game& game) {
    const size_t first = game.companies.size() - 1;
    for (size_t i = 0; i < SUB_NAMES.size(); ++i) {
        const std::string_view name = SUB_NAMES[(first + i) % SUB_NAMES.size()];
        if (is_free_name(game, name)) return name;
    }
    return SUB_NAMES[first % SUB_NAMES.size()];
}

// The pointer leads into game.companies, so it must not be used after that vector grows or
// shrinks. It is null when no subsidiary has the id, which also keeps the player's company out of
// the commands below.
Company* subsidiary_by_id(Game& game, int id) {
    for (Company& sub : subsidiaries(game))
        if (sub.id == id) return &sub;
    return nullptr;
}

} // namespace

bool can_found_subsidiary(const Game& game) {
    return game.cash() >= SUB_MIN_CAPITAL && subsidiaries(game).size() < MOST_SUBSIDIARIES && has_free_plots(game, 2);
}

void found_subsidiary(Game& game, double capital, std::string_view focus, std::string_view name) {
    // This check also keeps the clamp below valid, since it guarantees that cash is not less than
    // the minimum capital. A capital that is not a number would pass through the clamp, so it is
    // refused here.
    if (!can_found_subsidiary(game) || !std::isfinite(capital)) return;
    const double paid = std::clamp(capital, SUB_MIN_CAPITAL, game.cash());
    // A name of nothing but spaces counts as no name.
    const std::string wanted(trimmed(name).empty() ? stock_name(game) : trimmed(name));
    Company sub = _make_company(game, _unique_firm_name(game, wanted, game.company_name()), paid, false);
    sub.focus = focus;
    sub.ceo = _gen_person(game);
    pay(game.player(), paid, For::CAPITAL);
    push_news(game,
              fill("Founded %s with %s of capital, focused on %s. %s takes the chair.", sub.name, fmt_money(paid),
                   sub.focus, sub.ceo),
              "finance");
    log_event(game, "deal", fill("Founded subsidiary %s (%s).", sub.name, sub.focus));
    // The push comes after the news and the log, which still read sub, and after the payment,
    // because growing the vector can move the player's company.
    game.companies.push_back(std::move(sub));
    game.state_changed.emit();
}

namespace {

double floated_part(double fraction) { return std::clamp(fraction, 0.05, 0.49); }

// New shares are issued on top of the old ones, so the fraction is one of the enlarged total. With
// 1,000,000 shares and a fraction of 0.2 that makes 1,000,000 * 0.2 / 0.8 = 250,000 new ones,
// which are 20% of 1,250,000.
double floated_shares(const Company& sub, double fraction) {
    const double floated = floated_part(fraction);
    return sub.shares_out * floated / std::max(1 - floated, 0.01);
}

} // namespace

double float_proceeds(const Company& sub, double fraction) {
    return floated_shares(sub, fraction) * sub.share_price * Db::SHARE_DISCOUNT;
}

void ipo_subsidiary(Game& game, int company_id, double fraction) {
    Company* sub = subsidiary_by_id(game, company_id);
    if (!sub || !std::isfinite(fraction)) return;
    // The proceeds are worked out before shares_out grows, because floated_shares starts from the
    // old count. The same holds for the line that raises it.
    const double proceeds = float_proceeds(*sub, fraction);
    // The money goes to the subsidiary, not to the parent. The parent's owner_shares stay as they
    // are, so its part shrinks as the total grows.
    earn(*sub, proceeds, For::CAPITAL);
    sub->shares_out += floated_shares(*sub, fraction);
    push_news(game,
              fill("%s floated %.0f%% on the exchange, raising %s. You still own %.0f%%.", sub->name,
                   floated_part(fraction) * 100, fmt_money(proceeds), sub_ownership(*sub) * 100),
              "finance");
    log_event(game, "deal", fill("%s went public, raising %s.", sub->name, fmt_money(proceeds)));
    game.state_changed.emit();
}

// Outside holders get the higher of the share price plus a tenth and their part of net worth. With
// 250,000 outside shares of 1,250,000, a price of 10 and a net worth of 15,000,000, the choice is
// between 11 and 12, so the cost is 3,000,000. Without outside holders it is zero.
double merge_cost_subsidiary(const Game& game, const Company& sub) {
    const double price = std::max(sub.share_price * 1.1, co_net_worth(game, sub) / std::max(sub.shares_out, 1.0));
    return std::max(0.0, (sub.shares_out - sub.owner_shares) * price);
}

void merge_subsidiary(Game& game, int company_id) {
    Company* found = subsidiary_by_id(game, company_id);
    if (!found) return;
    const double cost = merge_cost_subsidiary(game, *found);
    // The parent must hold the whole cost beforehand; the subsidiary's own cash does not count
    // towards it.
    if (game.cash() < cost) return;
    // The company is moved out before its place is erased, as found points to that place. The
    // reference to the parent is taken only after the erase.
    Company sub = std::move(*found);
    game.companies.erase(game.companies.begin() + (found - game.companies.data()));

    Company& parent = game.player();
    // One booking covers both the cash taken over and the price paid, so the amount can be
    // negative. An overdraft of the subsidiary comes along as well, just as its debt does.
    earn(parent, sub.cash - cost, For::CAPITAL);
    parent.debt += sub.debt;
    for (Unit& unit : sub.units) {
        // Each unit must name its new owner before it joins the parent's list.
        unit.co = parent.id;
        parent.units.push_back(std::move(unit));
    }
    for (const int product : game.products.all_ids()) {
        const size_t at = static_cast<size_t>(product);
        const StockEntry& held = sub.stock[at];
        // The deposit takes the cost of the whole lot, not of one piece: 200 pieces held at 3 go
        // in as 600.
        if (held.qty > 0) _deposit(parent, product, held.qty, held.qty * held.cost, held.quality);
        // Tech is not added up; the group keeps the better of the two levels for each product.
        parent.tech[at] = std::max(parent.tech[at], sub.tech[at]);
    }
    push_news(game, fill("Merged %s into %s for %s.", sub.name, parent.name, fmt_money(cost)), "finance");
    log_event(game, "deal", fill("Merged %s back into the parent.", sub.name));
    game.state_changed.emit();
}

namespace {

constexpr double CEO_PRICE = Db::RETAIL_MARKUP * 0.97; // of the market price; one factor, as runs have always had
constexpr double CEO_CASH_COVER = 1.8;                 // times the cost of what is to be built

// Products whose category the subsidiary is about; all that consumers buy when its trade is no product category.
std::vector<int> sellable_for(const Game& game, const Company& sub) {
    const Db::ProductList& retail = game.products.retail_ids();
    std::vector<int> sellable;
    for (const int product : retail)
        if (game.products[product].cat == sub.focus) sellable.push_back(product);
    if (sellable.empty()) sellable.assign(retail.begin(), retail.end());
    return sellable;
}

// Fills the empty slots with what _ceo_pick suggests and, in retail, steers prices towards the
// target. A new line starts at the target, while an old one closes 35% of the gap per call: from
// 100 with a target of 80 it goes to 93. A slot stays empty when there is no pick.
void run_goods_unit(Game& game, const Company& sub, Unit& unit, std::span<const int> sellable) {
    for (UnitSlot& slot : unit.slots) {
        const bool was_empty = slot.product.empty();
        if (was_empty) {
            const int pick = _ceo_pick(game, sub, unit.type, sellable);
            if (pick == Db::NO_PRODUCT) continue;
            slot.product.set(game.products, game.products[pick].id);
            slot.fresh = true;
        }
        if (!unit.type.retail() || slot.product.product() < 0) continue;
        const double target = game.market_price[static_cast<size_t>(slot.product.product())] * CEO_PRICE;
        slot.price = was_empty ? target : slot.price + (target - slot.price) * 0.35;
    }
}

// Slots take the menu in turn by their own position, so three empty slots and a menu of two get
// the first, the second and the first again. An empty menu must return early, since the remainder
// would divide by zero.
void fill_from_menu(Game& game, const Unit& unit) {
    const std::span<const std::string_view> menu = Db::assignable(game.products, unit.type);
    if (menu.empty()) return;
    for (size_t i = 0; i < unit.slots.size(); ++i)
        if (unit.slots[i].product.empty()) assign_slot(game, unit.id, static_cast<int>(i), menu[i % menu.size()]);
}

// A listed focus goes round its building list by the number of units owned. Otherwise the rule
// aims at two stores for each factory: from nothing it asks for a store, a factory, two stores, a
// factory, and so on.
std::string_view wanted_building(const Company& sub) {
    if (Db::SUB_VERTICALS.has(sub.focus)) {
        const auto& builds = Db::SUB_VERTICALS[sub.focus].builds;
        return builds[sub.units.size() % builds.size()];
    }
    return own_count(sub, "store") <= 2 * own_count(sub, "factory") ? "store" : "factory";
}

// The busiest free plot where the group may trade, or the quietest for businesses that live without passers-by; -1 when
// there is none.
int plot_for(const Game& game, std::string_view building_type) {
    const bool quiet = Db::BUILDINGS[building_type].quiet;
    int best = -1;
    for (const int at : open_plots(game)) {
        const double traffic = game.plots[static_cast<size_t>(at)].traffic;
        const double against = best < 0 ? 0 : game.plots[static_cast<size_t>(best)].traffic;
        // The comparison is strict, so among plots with equal traffic the first one found stays.
        if (best < 0 || (quiet ? traffic < against : traffic > against)) best = at;
    }
    return best;
}

} // namespace

double first_business_cost(const Game& game, std::string_view focus) {
    // A company without units gives the first building its focus would ask for. The result is 0
    // when no plot is to be had, so a caller cannot read 0 as a price.
    Company young;
    young.focus = focus;
    const std::string_view building_type = wanted_building(young);
    const int plot = cheapest_plot(game);
    return plot < 0 ? 0 : build_cost(game, building_type, plot, &young);
}

// Pays out part of the month's profit, never more than the cash at hand; a loss or an overdraft
// gives no payout. The share price falls by the payout per share, and the month's record is
// corrected to match. A payout of 1,000,000 on 1,250,000 shares lowers the price by 0.80, and an
// owner of 80% receives 800,000, while the rest leaves the group.
void _tick_sub_dividends(Game& game) {
    double received = 0;
    for (Company& sub : subsidiaries(game)) {
        const double payout = std::min(sub.rec.net * Db::PAYOUT_RATIO, std::max(0.0, sub.cash));
        if (payout <= 0) continue;
        pay(sub, payout, For::CAPITAL);
        sub.share_price = std::max(Db::LOWEST_SHARE_PRICE, sub.share_price - payout / std::max(sub.shares_out, 1.0));
        sub.rec.cash = sub.cash;
        sub.rec.net_worth = sub.rec.net_worth.value_or(0) - payout;
        sub.rec.share = sub.share_price;
        received += sub_ownership(sub) * payout;
    }
    if (!game.companies.empty()) earn(game.player(), received, For::CAPITAL);
}

namespace {

constexpr int CREDITORS_WAIT = 12; // months in a row; some recover from a slump

// The current month and the eleven before it must all show negative cash and negative net worth. A
// company with a shorter history cannot reach the count, and a missing figure reads as zero, which
// is not failing.
bool is_given_up(const Company& sub) {
    const auto failing = [](const MonthBook& month) {
        return month.cash.value_or(0) < 0 && month.net_worth.value_or(0) < 0;
    };
    const auto before = recent_months(sub, CREDITORS_WAIT - 1);
    return failing(sub.rec) && std::ranges::count_if(before, failing) == CREDITORS_WAIT - 1;
}

} // namespace

void _close_failed_subsidiaries(Game& game) {
    // Going backwards keeps the indices still to be visited valid after an erase. The loop ends at
    // 1, so the company at index 0 is never tested.
    for (size_t i = game.companies.size(); i-- > 1;) {
        const Company& sub = game.companies[i];
        if (!is_given_up(sub)) continue;
        // The name is copied because the erase below ends the reference to the company.
        const std::string name = sub.name;
        for (const Unit& unit : sub.units) _vacate(game, unit);
        game.companies.erase(game.companies.begin() + static_cast<std::ptrdiff_t>(i));
        game._trade_counts.month = -1;
        push_news(game, fill("%s has failed. Its creditors took what it had.", name), "crisis");
    }
}

void _tick_ceo(Game& game, Company& sub) {
    const std::vector<int> sellable = sellable_for(game, sub);
    for (Unit& unit : sub.units) {
        if (unit.type.retail() || unit.type.producing())
            run_goods_unit(game, sub, unit, sellable);
        else if (unit.type.kind() != Db::Kind::HEAD_OFFICE)
            fill_from_menu(game, unit);
    }
    const std::string_view building_type = wanted_building(sub);
    // The first business may take all that there is: without it a company never earns anything.
    const bool first = sub.units.empty();
    if (game.rules.no_building()) return;
    if (!first && sub.cash <= CEO_CASH_COVER * Db::BUILDINGS[building_type].cost) return;
    int plot = plot_for(game, building_type);
    // A first business prefers the plot that suits it, but falls back to the cheapest one when the
    // company cannot afford that.
    if (first && plot >= 0 && build_cost(game, building_type, plot, &sub) > sub.cash) plot = cheapest_plot(game);
    if (plot >= 0) _build_for(game, sub, building_type, plot);
}

// Labs get no product, and producing kinds leave the choice to _best_output. A shop chooses among
// the goods of the company's focus, unless its kind sells a fixed list, which then replaces them.
// Candidates are weighed by demand times base price.
int _ceo_pick(const Game& game, const Company& sub, std::string_view building_type, std::span<const int> sellable) {
    const Db::BuildingSpec& spec = Db::BUILDINGS[building_type];
    if (spec.kind == Db::Kind::LAB) return Db::NO_PRODUCT;
    if (spec.kind != Db::Kind::SHOP) return _best_output(game, sub, building_type);
    // This vector must outlive the choice, since sellable may become a view of it.
    std::vector<int> options;
    if (!spec.sells.empty() && !spec.any_stock) {
        for (const std::string_view id : Db::assignable(game.products, building_type))
            options.push_back(game.products.find(id));
        sellable = options;
    }
    return choose_line(game, sub, sellable,
                       [&](int product) { return game.products[product].demand * game.products[product].base; });
}

} // namespace quorvane
