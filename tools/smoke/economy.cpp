// A small chain of shops over five years, then research, cars, machines that learn, and what the catalogue promises.
#include "catalogue/economy.h"
#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
#include "catalogue/digital.h"
#include "catalogue/rules.h"
#include "simulation/business/digital.h"
#include "simulation/business/shelves.h"
#include "simulation/saves/load_repairs.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// What a slot of a feed earns a month once its audience has settled at an advertising load.
double _feed_steady(double load) {
    // Growth shrinks and churn swells in step with the load, between no advertising at 0 and
    // nothing else at 1. At a load of 1 growth is zero, so the audience and the income are too.
    const double grows = Db::SOCIAL_GROWTH * (1 - load);
    const double leaves = Db::SOCIAL_CHURN * load;
    // With both rates at zero the division below would be by zero.
    if (grows + leaves <= 0) return 0;
    // The audience settles where arrivals equal departures. If both rates were 0.1, a load of 0.5
    // would hold half the cap and one of 0.75 a quarter. Times the load that makes 0.25 against
    // 0.1875, so the heavier load earns less.
    return Db::SOCIAL_CAP_PER_SLOT * grows / (grows + leaves) * Db::SOCIAL_FEEDS["network"].arpu * load;
}

// The field is a pointer to a member, so one function can add up sales, output or any other figure
// of a slot. A unit that is not found gives 0, which fails the checks that ask for more than
// nothing.
template <class Field> double sum_of(const Game& game, int unit, Field field) {
    double sum = 0;
    if (const Unit* found = get_unit(game, unit))
        for (const UnitSlot& slot : found->slots) sum += slot.*field;
    return sum;
}

// Builds a shop, a factory and a farm, plays five years and reads the books. It has to run on a
// game that has not been played yet, since it expects exactly 60 months of history and a clock
// five years past the start. The unit ids are kept in the test's own table.
void retail(SmokeTest& t) {
    Game& game = t.game;
    const int best = t._best_free();
    const int worst = t._worst_free();
    const int store = t.unit["store"] = t.build_on("store", best);
    const int factory = t.unit["factory"] = t.build_on("factory", worst);
    // The worst plot is asked for again, because the factory now stands on the one found before.
    const int farm = t.unit["farm"] = t.build_on("farm", t._worst_free());
    t.check(store > 0 && factory > 0 && farm > 0, "three sites built");
    t.check(game.cash() >= 0, "still solvent after building (%s left)", fmt_money(game.cash()));
    // Products take slots 0, 1, 2 and so on in the order they are listed.
    const auto fill_slots = [&](int unit, std::initializer_list<std::string_view> products) {
        int slot = 0;
        for (const std::string_view product : products) assign_slot(game, unit, slot++, product);
    };
    fill_slots(store, {"soda", "bread", "phone", "jeans", "detergent"});
    fill_slots(factory, {"soda", "flour", "bread"});
    fill_slots(farm, {"corn", "wheat"});
    set_ad_budget(game, "soda", 200'000);
    t.months(60);

    const auto soda = static_cast<size_t>(game.products.find("soda"));
    const Company& co = game.player();
    t.check(co.history.size() == 60, "60 months recorded");
    t.check(game.year == START_YEAR + 5, "clock reached %d (got %d)", START_YEAR + 5, game.year);
    t.check(std::isfinite(game.cash()), "cash is finite: %s", fmt_money(game.cash()));
    t.check(std::isfinite(net_worth(game)), "net worth is finite: %s", fmt_money(net_worth(game)));
    t.check(co.brand[soda] > 20, "advertising raised soda brand to %.0f", co.brand[soda]);
    const double spent = last_month(game).marketing;
    t.check(spent > 0, "and stands in the books (%s last month)", fmt_money(spent));
    const double sold = sum_of(game, store, &UnitSlot::sold);
    t.check(sold > 0, "store sold %s units last month", fmt_int(sold));
    const double made = sum_of(game, factory, &UnitSlot::made);
    t.check(made > 0, "factory produced %s units last month", fmt_int(made));
    const double share = game.share_of_market[soda];
    t.check(share > 0 && share <= 1, "soda market share %.1f%%", share * 100);
    const MonthBook& month = last_month(game);
    t.check(month.revenue > 0, "revenue last month %s", fmt_money(month.revenue));
    const Statement year = statement(game, 12);
    t.note("P&L: rev %s | cogs %s | upkeep %s | trading %s | net %s", fmt_money(month.revenue), fmt_money(month.cogs),
           fmt_money(month.upkeep), fmt_money(month.trading), fmt_money(month.net));
    t.note("Balance: cash %s | debt %s | worth %s | share %s", fmt_money(game.cash()), fmt_money(game.debt()),
           fmt_money(net_worth(game)), fmt_price(game.share_price()));
    t.note("Trailing 12 months: net %s", fmt_money(year.net));
    t.check(year.revenue - year.cogs > 0, "retail earns a gross margin over the year (%s on %s of revenue)",
            fmt_money(year.revenue - year.cogs), fmt_money(year.revenue));
    // A loss is tolerated up to a quarter of the year's revenue: on 10 million, a net of -2
    // million passes and -3 million does not.
    t.check(year.net > -0.25 * year.revenue, "and the company is not bleeding out (net %s)", fmt_money(year.net));
    // The yardstick is the capital of a default set of rules, not that of the run's own
    // difficulty.
    t.check(personal_worth(game) > 0.75 * Db::RunRules().capital(),
            "five years of honest trading leaves you roughly whole (%s vs %s)", fmt_money(personal_worth(game)),
            fmt_money(Db::RunRules().capital()));
}

// The till, and what the goods in the warehouse have cost.
double till_and_goods(const Company& co) {
    double sum = co.cash;
    // Stock counts at cost, so buying it leaves the sum alone: 500 spent on 100 units at 5 leaves
    // the till and comes back as goods. A sale moves the sum only by its margin.
    for (const StockEntry& goods : co.stock) sum += goods.qty * goods.cost;
    return sum;
}

// Pays for one month of research, then uses that month and the years before it to test that the
// statement adds up.
void research(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 10'000'000;
    const int lab = t.unit["lab"] = t.build_on("lab", t._worst_free());
    t.check(lab > 0, "lab built for the R&D check");
    assign_slot(game, lab, 0, "soda");
    set_lab_budget(game, lab, 0, 250'000);
    const auto soda = static_cast<size_t>(game.products.find("soda"));
    // Measured after the gift of cash and the building of the lab, so neither counts as movement
    // of the month about to be played.
    const double before = game.player().tech[soda], held = till_and_goods(game.player());
    t.months(1);
    const double moved = till_and_goods(game.player()) - held;
    const double spent = statement(game, 1).rnd;
    t.check(spent > 0, "R&D spending reaches the income statement (%s)", fmt_money(spent));
    const double after = game.player().tech[soda];
    t.check(after > before, "and actually raises technology (%.1f -> %.1f)", before, after);
    // For the single month, net is rebuilt from money that moved. Principal and tax left the till
    // without being part of net, so they are added back; depreciation and bond losses lower net
    // without touching the till, so they come off. A fall of 100 with 30 of principal, 10 of tax
    // and 20 of depreciation gives -80.
    for (const int window : {1, 3, 12}) {
        const Statement s = statement(game, window);
        if (s.months == 0) continue;
        // Over the one month just played, what really moved; else the sum of what was written.
        const double lines = window == 1 ? moved + s.principal + s.tax - s.depreciation - s.bond_loss
                                         : s.revenue - s.cogs - s.upkeep - s.salaries - s.marketing - s.rnd -
                                               s.interest - s.depreciation - s.bond_loss + s.trading + s.investments;
        // The slack is one unit or a ten-thousandth of net, whichever is larger: a net of 5
        // million allows 500.
        t.check(std::abs(lines - s.net) < std::max(1.0, 0.0001 * std::abs(s.net)),
                "the %d-month statement reconciles (lines %s vs net %s)", window, fmt_money(lines), fmt_money(s.net));
    }
    // Ends the funding, so the months played by later checks do not carry this spending.
    set_lab_budget(game, lab, 0, 0);
    assign_slot(game, lab, 0, "");
}

// Sets up four businesses and reads them twice, after one month and after fourteen more. The first
// reading must find the model still in training and the second must find it done, so changes to
// training time have to fit between the two.
void new_trades(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 400'000'000;
    const int dealer = t.unit["dealer"] = t.build_on("dealer", t._best_free());
    assign_slot(game, dealer, 0, "car");
    const int ai = t.unit["ai_lab"] = t.build_on("ai_lab", t._worst_free());
    const int social = t.unit["social"] = t.build_on("social", t._worst_free());
    const int agency = t.unit["agency"] = t.build_on("agency", t._worst_free());
    assign_slot(game, ai, 0, "logistics");
    assign_slot(game, social, 0, "network");
    if (!t.check(!game.rivals.empty(), "there is a rival to advertise for")) return;
    // The largest one is here to stay.
    const Rival& largest = *std::ranges::max_element(game.rivals, {}, &Rival::size);
    // Name and brand are copied before any month is played, because the list of rivals may change
    // and leave the reference stale. Afterwards the client is found again by name.
    const std::string client = largest.name;
    const double brand_before = largest.brand;
    // An agency slot holds a marker followed by the client's name, where other slots hold the id
    // of a product.
    assign_slot(game, agency, 0, std::string(CLIENT_ACCOUNT) + client);
    t.months(1);

    t.check(dealer > 0, "dealership built");
    const int car = game.products.find("car");
    const double showroom = Db::shelf_capacity(game.products, car, "dealer");
    const double shelf = Db::shelf_capacity(game.products, car, "store");
    t.check(showroom > shelf, "a showroom slot moves more value than a shelf (%.0f vs %.0f units)", showroom, shelf);
    t.check(ai > 0, "AI startup built");
    t.check(social > 0, "social platform built");
    t.check(agency > 0, "ad agency built");
    const double trained = t.slot(ai).progress;
    t.check(trained > 0 && trained < 1, "the model is part-trained (%.0f%%)", trained * 100);
    t.check(t.slot(ai).revenue == 0, "and an untrained model earns nothing");
    const double fee = t.slot(agency).revenue;
    t.check(fee > 0, "the agency billed its client (%s)", fmt_money(fee));
    const Rival* served = rival_by_name(game, client);
    // A client that can no longer be found counts as a brand of 0, so the check fails instead of
    // reading through a null pointer.
    const double brand_after = served ? served->brand : 0;
    t.check(brand_after > brand_before, "and the client''s brand rose for it (%.2f -> %.2f)", brand_before,
            brand_after);

    t.months(14);
    t.check(t.slot(ai).progress >= 1, "the model finished training");
    t.check(t.slot(ai).revenue > 0, "and now licences for %s a month", fmt_money(t.slot(ai).revenue));
    t.check(ai_effect(game.player(), "buying") > 0, "a trained logistics model softens your own market impact");
    t.check(t.slot(social).audience > 0, "the feed grew an audience (%s users)", fmt_int(t.slot(social).audience));
    t.check(t.slot(social).revenue > 0, "and sells advertising against it");
    // Worked out from the formula alone; the load of the feed that was built is not changed.
    t.check(_feed_steady(0.5) > _feed_steady(0.75),
            "the ad load has an interior optimum -- half beats three-quarters (%s vs %s)", fmt_money(_feed_steady(0.5)),
            fmt_money(_feed_steady(0.75)));
    t.check(t.slot(dealer).sold > 0, "the showroom sold %s cars", fmt_int(t.slot(dealer).sold));
}

// Looks for the recipes with the smallest and the largest margin at base prices. Products without
// inputs are passed over, as there is no recipe to judge.
void recipes(SmokeTest& t) {
    const Db::ProductIndex& products = t.game.products;
    // Each starts at the far end, so an ordinary first margin such as 0.3 replaces both.
    double thinnest = 1, fattest = 0;
    std::string thin, fat;
    for (const int product : products.all_ids()) {
        const auto inputs = Db::inputs_of(products, product);
        if (inputs.empty()) continue;
        double cost = Db::labour_cost(products, product);
        for (const auto& input : inputs) cost += input.quantity * Db::base_price(products, input.product);
        // A product priced at 10, with 2 of labour and three inputs at 1.50, costs 6.50 and keeps
        // 35%, within both limits below. The floor on the price avoids a division by zero.
        const double margin = 1 - cost / std::max(Db::base_price(products, product), 0.01);
        if (margin < thinnest) thinnest = margin, thin = products[product].id;
        if (margin > fattest) fattest = margin, fat = products[product].id;
    }
    t.check(thinnest > 0.15, "thinnest recipe still earns its keep (%s at %.0f%%)", thin, thinnest * 100);
    t.check(fattest < 0.55, "fattest recipe is not a money printer (%s at %.0f%%)", fat, fattest * 100);
}

double kept(std::string_view building_type) {
    double share = 0;
    // Adds what every stream keeps of the turnover: streams of 0.5 less 0.2 and 0.4 less 0.1 make
    // 0.6 together.
    for (const Db::CorpLine& line : Db::CORP_LINES[building_type].lines) share += line.gross - line.cost;
    return share;
}

// Reads catalogue tables and the mapping of old ids. No month is played, so it does not depend on
// what the earlier checks left behind.
void corporate_books(SmokeTest& t) {
    for (const Db::CorpBook& book : Db::CORP_LINES) {
        // Sorts a copy and leaves the catalogue's own order alone. The sort is stable, so streams
        // of equal beta are compared in the order the catalogue gives them.
        std::vector<Db::CorpLine> lines(book.lines.begin(), book.lines.end());
        std::ranges::stable_sort(lines, {}, &Db::CorpLine::beta);
        std::string_view breaks;
        // Going up in beta, each stream has to keep at least as much as the one before it, give or
        // take 0.0005. Shares of 0.10, 0.12 and 0.11 would name the third. Only the last offender
        // is remembered.
        for (size_t i = 1; i < lines.size(); ++i)
            if (lines[i].gross - lines[i].cost < lines[i - 1].gross - lines[i - 1].cost - 0.0005) breaks = lines[i].id;
        t.check(breaks.empty(), "%s pays for its beta%s", book.id,
                breaks.empty() ? "" : fill(" (%s keeps less than a safer stream)", breaks));
        const auto& order = Db::CORP_LINE_ORDER[book.id].lines;
        // The length catches a stream added to one table and forgotten in the other; the loop
        // after it catches a name that matches no stream.
        t.check(order.size() == book.lines.size(), "%s lists all %d of its streams in order (%d)", book.id,
                book.lines.size(), order.size());
        for (const std::string_view line : order)
            t.check(book.has(line), "%s's order names a stream that exists (%s)", book.id, line);
    }

    const Db::BuildingSpec& apex = Db::BUILDINGS["fusion_grid"];
    t.check(apex.cost >= 1e12, "the apex costs a trillion (%s)", fmt_money(apex.cost));
    const double keep = Db::UTILITIES["fusion_grid"].revenue * kept("fusion_grid") - apex.upkeep;
    // A cost of 1 trillion with 10 billion kept a month takes 100 months, inside the range asked
    // for. The floor of 1 avoids dividing by zero, and the check still fails when nothing is kept.
    const double payback = apex.cost / std::max(keep, 1.0);
    t.check(keep > 0 && payback > 89 && payback < 130,
            "and takes %.0f months to pay for itself, the longest in the game", payback);
    t.check(std::ranges::find(Db::BUILD_ORDER, "fusion_grid") != std::end(Db::BUILD_ORDER),
            "it is in the build list at all");
    t.check(std::abs(kept("studio") - 0.59) < 0.0005, "a full studio book still keeps 59%% of its turnover (%.3f)",
            kept("studio"));
    const std::string_view moved = line_id_today("studio:library");
    t.check(moved == "studio:series", "a save holding %s is moved to %s", "studio:library", "studio:series");
    // The part before the colon names the building whose book is searched: studio:series looks
    // under studio.
    t.check(Db::CORP_LINES[moved.substr(0, moved.find(':'))].has(moved), "and %s is a stream that exists", moved);
    t.check(line_id_today("studio:tentpole") == "studio:tentpole", "an id that never changed is left alone");
}

} // namespace

// Retail comes first because it needs an unplayed game; research and the new trades then carry on
// with the company it leaves, each adding the cash it needs. The last two play no months. The
// event multiplier stays at zero throughout and is put back at the end.
Task<> smoke_economy(SmokeTest& t) {
    t.check(!t.game.rules.empty(), "difficulty rules loaded (%s)", t.game.difficulty); // before any check changes them
    // Cards that shut a place for a month would decide by luck what one month sells.
    const double events = t.game.rules.fields.event_mult.value_or(1);
    t.game.rules.fields.event_mult = 0;
    retail(t);
    research(t);
    new_trades(t);
    recipes(t);
    corporate_books(t);
    t.game.rules.fields.event_mult = events;
    co_return;
}

} // namespace quorvane
