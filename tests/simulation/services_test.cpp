// What service businesses earn in a month, in a neutral city and economy unless said otherwise.
#include "catalogue/db.h"
#include "scene.h"
#include "simulation/business/digital.h"
#include "simulation/business/films.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/merits.h"
#include "simulation/business/services.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"

#include <cmath>

namespace quorvane {
namespace {

// A rich company where every city figure and plot is 1 and nobody else trades.
Game neutral() {
    Game game = founded();
    game.rivals.clear();
    // The braces read the old city before the assignment replaces the plot, so the city survives
    // while the other fields fall back to their defaults.
    for (Plot& plot : game.plots) plot = {.city = plot.city};
    for (City& city : game.cities) city.demand = city.wealth = city.rent = 1;
    game.economy = 1;
    game.rules.fields.demand_mult = 1;
    game.player().cash = 1e12;
    return game;
}

// Plays one month by hand. The budget is taken from the cash at the start, never below zero, and
// the books are cleared before the three ticks, so afterwards `rec` and `fin` hold this month
// alone. The economy and the film slate are not touched here: a test that needs them to move does
// it itself.
void next_month(Game& game) {
    ++game.months_elapsed;
    for (Plot& plot : game.plots) plot.traffic = 1; // what new neighbours added
    Company& co = game.player();
    co.budget = std::max(0.0, co.cash);
    co.rec = {};
    for (Unit& unit : co.units) unit.fin = {};
    _tick_casino(game, co);
    _tick_commerce(game, co);
    _tick_ventures(game, co);
}

TEST(Services, first_months) {
    struct {
        const char* type;
        const char* line;
        double revenue; // of the first slot
    } const cases[] = {
        {"bank", "prime", 0.25 * 0.85 * 6'750'000 / 3 * (0.0045 - 0.0004)},
        {"insurance", "home", 30e6 * 0.6 * 0.12 * (0.011 - 0.006)},
        {"fund", "index", 30e6 * 0.06 * 0.0015},
        {"apartments", "standard", 95'000 * 0.0736},
        {"office", "open", 110'000 * 0.0736},
        {"housing", "let_starter", 78'000 * 0.0736},
        // Attraction 1; five blocks or fewer fill the city below the free four.
        {"hotel", "economy", 150 * 3'000 * 0.33 * 1.15},
        {"tv", "sport", 900'000 * 0.16 - 405'000},
        {"spa", "massage", 120'000 * (0.25 + 0.9 * 0.1 * 25 / 55)},
        {"hotel_group", "hotel_group:business", 1'700'000 * (0.34 - 0.11)},
    };
    for (const auto& c : cases) {
        Game game = neutral();
        const int id = built(game, c.type).id;
        // A building raised without a line may open with some of its own. Emptying the slots
        // leaves the first slot's figure free of what the others would add or share.
        for (UnitSlot& slot : get_unit(game, id)->slots) slot.product.clear();
        assign_slot(game, id, 0, c.line);
        // The bank's expected figure is a third of the lending, so all three desks must work on
        // the same line: 0.25 * 0.85 * 6,750,000 / 3 is 478,125 lent per desk, and 0.0041 of that
        // is about 1,960.
        if (std::string_view(c.type) == "bank") {
            assign_slot(game, id, 1, c.line);
            assign_slot(game, id, 2, c.line);
        }
        next_month(game);
        EXPECT_NEAR(get_unit(game, id)->slots[0].revenue, c.revenue, std::abs(c.revenue) * 1e-9 + 1e-6) << c.type;
    }
}

// Checks a forecast made before the building stands against months that are really played.
// Forecast and price are read first, because building takes the plot they were asked for.
TEST(Services, a_buildings_outlook_counts_slumps_as_its_months_do) {
    for (const char* type : {"hotel_group", "fab", "pharma"}) {
        Game game = neutral();
        const CorpOutlook outlook = *corp_outlook(game, type, free_plot(game));
        const double price = build_cost(game, type, free_plot(game));
        const int id = built(game, type).id;
        const auto& lines = Db::CORP_LINE_ORDER[type].lines;
        for (int slot = 0; slot < std::ssize(lines); ++slot) assign_slot(game, id, slot, lines[slot]);
        const double widest = 0.14 + 4 * game.rules.econ_vol();
        double kept = 0;
        // The five points lie evenly around an economy of 1 and weigh a fifth each. With a
        // `widest` of 0.2, the months would run at 1, 0.92, 1.08, 0.85 and 1.15.
        for (const double part : {0.0, -0.4, 0.4, -0.75, 0.75}) {
            game.economy = 1 + part * widest;
            next_month(game);
            kept += (get_unit(game, id)->fin.revenue - outlook.upkeep) / 5;
        }
        // Part of a month counts as a whole one: a price of 10 million and 300,000 kept a month
        // give 33.3, so 34. When the average month keeps nothing, the answer is -1, for never.
        EXPECT_EQ(outlook.months_with_slumps, kept > 0 ? std::ceil(price / kept) : -1) << type;
        EXPECT_NE(outlook.months_with_slumps, outlook.months) << type;
    }
}

TEST(Services, a_buildings_outlook_follows_the_economy_that_a_run_leans_to) {
    Game game = neutral();
    // Nothing is built between the calls and each one sets the lean anew, so the answers differ by
    // the lean alone and can be asked for in any order.
    const auto years = [&game](double lean) {
        game.rules.fields.econ_bias = lean;
        return corp_outlook(game, "hotel_group", free_plot(game))->months_with_slumps;
    };
    const double usual = years(0);
    EXPECT_GT(usual, 0);
    EXPECT_EQ(years(-0.004), -1) << "an endless slump";
    // The -1 for "never" would also pass the comparison below, so a real number of months is
    // demanded first.
    EXPECT_GT(years(0.004), 0);
    EXPECT_LT(years(0.004), usual) << "an endless boom";
}

TEST(Services, every_type_books_what_its_cash_does) {
    // A bank keeps a part of its profit, and kitchens paid for their goods when they bought them.
    for (const Db::BuildingSpec& type : Db::BUILDINGS) {
        // A type without slots is skipped unless it is listed among the utilities.
        if (type.slots == 0 && !Db::UTILITIES.has(type.id)) continue;
        Game game = neutral();
        const int id = built(game, type.id).id;
        const auto menu = assignable_for(game, *get_unit(game, id));
        // The menu is dealt out in turn and starts over when it is shorter than the slots: two
        // lines on three slots give the first, the second and the first again.
        for (int slot = 0; slot < type.slots && !menu.empty(); ++slot)
            assign_slot(game, id, slot, menu[static_cast<size_t>(slot) % menu.size()]);
        for (int month = 0; month < 40; ++month) {
            const double before = game.player().cash;
            // Read before the month, like the cash, since both checks below compare changes over
            // the month.
            const double retained = get_unit(game, id)->capital;
            next_month(game);
            const MonthBook& rec = game.player().rec;
            const UnitBook& fin = get_unit(game, id)->fin;
            const double booked = rec.revenue - rec.cogs - rec.upkeep - rec.rnd;
            double expected = game.player().cash - before;
            // The write-off lowers the booked profit but leaves the cash alone, so it is taken
            // from the cash side to make the two meet.
            if (type.id == "housing") expected -= rec.cogs; // homes written off cost no cash
            ASSERT_NEAR(booked, expected, 1) << type.id << " month " << month;
            // The unit's own book shows the profit before anything is kept back. If a bank earns
            // 100 and adds 30 to its capital, the company books 70, and 70 + 30 gives the unit's
            // 100 again.
            ASSERT_NEAR(fin.revenue - fin.cogs - fin.wages - fin.rnd, booked + get_unit(game, id)->capital - retained,
                        1)
                << type.id << " month " << month;
        }
    }
}

TEST(Services, each_city_pays_its_own_prices) {
    struct {
        const char* type;
        const char* line;
        double more; // than in the neutral city
    } const cases[] = {{"apartments", "standard", std::pow(2, 0.4)},
                       {"office", "open", std::pow(3, 0.5)},
                       {"housing", "let_starter", std::pow(2, 0.3)},
                       {"spa", "massage", std::pow(2, 0.8)}};
    for (const auto& c : cases) {
        Game game = neutral();
        game.cities[1].open = true;
        // Wealth and demand get different values, so a price that follows the wrong one is caught:
        // the office goes by demand, 3 to the power 0.5 or about 1.73, and the other three by
        // wealth.
        game.cities[1].wealth = 2;
        game.cities[1].demand = 3;
        // The neutral city comes first, so unit 0 is the yardstick and unit 1 the one compared.
        // The units are looked up only after both stand, because building the second ends the
        // first reference.
        for (const int city : {0, 1}) built(game, c.type, c.line, city);
        next_month(game);
        const std::vector<Unit>& units = game.player().units;
        EXPECT_NEAR(units[1].revenue / units[0].revenue, c.more, 1e-9) << c.type;
    }
}

TEST(Services, training_costs_its_budget_once) {
    Game game = neutral();
    const Unit& spa = built(game, "spa", "massage");
    set_lab_budget(game, spa.id, 1, 40'000);
    // The budgets of all rooms are added up, not just the one set above, since the month pays for
    // every room.
    double budget = 0;
    for (const UnitSlot& room : spa.slots) budget += room.budget;
    const double before = game.cash();
    next_month(game);
    // Whatever left the company beyond the spa's revenue must be the budgets. Charging them a
    // second time would double this difference.
    EXPECT_NEAR(before + spa.revenue - game.cash(), budget, 0.01);
}

TEST(Services, venues_crowd_each_other_whoever_owns_them) {
    Game game = neutral();
    const int first = built(game, "casino").id;
    EXPECT_EQ(venue_crowding(game, *get_unit(game, first)), 1);
    ++game.months_elapsed;
    // The neutral game has no rivals left, so the mark on the plot alone has to count as a
    // competing casino. One of them brings the factor from 1 down to 1 / 1.5, about 0.67.
    game.plots[20].rival = 0;
    game.plots[20].rival_kind = "casino";
    EXPECT_DOUBLE_EQ(venue_crowding(game, *get_unit(game, first)), 1 / 1.5);
    ++game.months_elapsed;
    // The rival casino now stands in another city, and the player's cinema is a venue of another
    // type. Neither crowds the casino, so the factor returns to 1.
    game.plots[20].city = 1;
    built(game, "cinema");
    EXPECT_EQ(venue_crowding(game, *get_unit(game, first)), 1);
}

TEST(Services, a_shut_site_earns_nothing) {
    Game game = neutral();
    const int id = built(game, "hotel", "suite").id;
    next_month(game);
    EXPECT_GT(get_unit(game, id)->revenue, 0);
    // A month is counted before it is played, so this shuts the site for exactly one. At month 5
    // the limit is 7: month 6 is idle, and month 7 earns again.
    get_unit(game, id)->idle_until = game.months_elapsed + 2;
    next_month(game);
    EXPECT_EQ(game.player().rec.revenue, 0);
    EXPECT_EQ(get_unit(game, id)->revenue, 0);
    EXPECT_EQ(get_unit(game, id)->slots[0].util, 0);
    next_month(game);
    EXPECT_GT(get_unit(game, id)->revenue, 0);
}

TEST(Services, hotel_groups_and_arenas_lift_leisure) {
    Game game = neutral();
    const int hotel = built(game, "hotel", "business").id;
    next_month(game);
    // The yardstick has to be taken before the other buildings stand. Three hotel groups and the
    // arena together then lift the same hotel by 22 percent.
    const double alone = get_unit(game, hotel)->fin.revenue;
    for (int i = 0; i < 3; ++i) built(game, "hotel_group");
    built(game, "arena");
    next_month(game);
    EXPECT_NEAR(get_unit(game, hotel)->fin.revenue, alone * 1.22, 1e-3);
}

TEST(Kitchens, a_missing_ingredient_spoils_the_others) {
    Game game = neutral();
    const int id = built(game, "cafe").id;
    for (UnitSlot& slot : get_unit(game, id)->slots) slot.product.clear();
    assign_slot(game, id, 0, "espresso");
    Company& co = game.player();
    const auto coffee = static_cast<size_t>(game.products.find("coffee"));
    const auto milk = static_cast<size_t>(game.products.find("milk"));
    // Without this, the company could buy what is missing, and the test would no longer decide
    // what the kitchen has.
    co.auto_buy[coffee] = co.auto_buy[milk] = false;
    co.stock[coffee] = {100'000, 2, 50};
    co.stock[milk] = {100'000, 1, 50};
    next_month(game);
    EXPECT_EQ(get_unit(game, id)->slots[0].sold, 11'000);
    EXPECT_EQ(co.rec.revenue, 11'000 * 9.5);
    // A cup takes 0.25 of coffee at 2 and 0.5 of milk at 1, which makes 1 per cup and 11,000 for
    // the month. The milk falls by 11,000 * 0.5 = 5,500.
    EXPECT_NEAR(co.rec.cogs, 11'000 * (0.25 * 2 + 0.5), 1e-6);
    EXPECT_NEAR(co.stock[milk].qty, 100'000 - 5'500, 1e-6);

    // Plenty of coffee is left, 97,250, so the lack of milk alone must stop the sales.
    co.stock[milk].qty = 0;
    next_month(game);
    EXPECT_EQ(get_unit(game, id)->slots[0].sold, 0);
    EXPECT_NE(game.headlines.front().find("ran short of ingredients for the espresso bar"), std::string::npos);
}

TEST(Kitchens, reputation_follows_the_supply) {
    Game game = neutral();
    const int id = built(game, "restaurant", "burger").id;
    Company& co = game.player();
    std::fill(co.auto_buy.begin(), co.auto_buy.end(), true);
    next_month(game);
    EXPECT_EQ(get_unit(game, id)->rep, 37.5);
    std::fill(co.auto_buy.begin(), co.auto_buy.end(), false);
    // Switching off the purchases is not enough: goods left from the first month would go on
    // feeding the kitchen.
    for (StockEntry& entry : co.stock) entry.qty = 0;
    for (int month = 0; month < 8; ++month) next_month(game);
    EXPECT_EQ(get_unit(game, id)->rep, 5);
}

TEST(Insurers, tell_of_their_losses_in_one_line) {
    Game game = neutral();
    game.economy = 0.6;
    // Counts over the headlines of earlier months too, so a count that stays the same means that
    // no new line of that kind was added.
    const auto told = [&game](std::string_view part) {
        return std::ranges::count_if(
            game.headlines, [part](const std::string& headline) { return headline.find(part) != std::string::npos; });
    };
    Unit& insurer = built(game, "insurance", "commercial");
    insurer.float_held = 30e6;
    // Copied, because building the second insurer ends the reference while the name is still
    // searched for.
    const std::string first = insurer.name;
    assign_slot(game, insurer.id, 0, "home");
    next_month(game);
    EXPECT_EQ(told(first + " paid out "), 1);
    // Slots 1 and 2 share a line, so slot 0 is added to just one of them, and the two must make up
    // the whole float.
    EXPECT_DOUBLE_EQ(insurer.slots[0].sold + insurer.slots[2].sold, insurer.float_held);
    built(game, "insurance", "commercial").float_held = 30e6;
    next_month(game);
    EXPECT_EQ(told("2 insurers paid out "), 1);
    EXPECT_EQ(told(first + " paid out "), 1) << "only the month in which it stood alone";
}

TEST(Banks, take_their_capital_once_and_give_it_back) {
    Game game = neutral();
    built(game, "bank");
    const int plot = free_plot(game);
    const double price = build_cost(game, "bank", plot);
    const double before = game.cash();
    const double worth = net_worth(game);
    // Calls `build` directly: the helper would pay in the price first and hide what the bank
    // costs. Price and capital leave the cash but stay in the company's worth, so net worth must
    // not move.
    const int id = build(game, "bank", plot);
    EXPECT_NEAR(net_worth(game), worth, 0.01);
    EXPECT_EQ(get_unit(game, id)->capital, Db::BANK_SEED_CAPITAL);
    EXPECT_NEAR(before - game.cash(), price + Db::BANK_SEED_CAPITAL, 0.01);
    demolish(game, id);
    // Tearing down gives back the whole capital and 55 percent of the price. For a price of 10
    // million, 4.5 million stay lost.
    EXPECT_NEAR(before - game.cash(), 0.45 * price, 0.01) << "what the building lost";
}

TEST(Banks, lend_what_deposits_and_capital_allow) {
    Game game = neutral();
    Unit& bank = built(game, "bank", "prime");
    bank.capital = 100'000;
    next_month(game);
    EXPECT_DOUBLE_EQ(bank.deposits, 6'750'000);
    // The capital is the tighter limit here: 100,000 / 0.08 allows 1,250,000 of loans, and the
    // first month reaches a quarter of that, 312,500. The deposits alone would carry far more.
    EXPECT_DOUBLE_EQ(bank.loans, 100'000 / 0.08 * 0.25);
    EXPECT_TRUE(bank.frozen);
    EXPECT_EQ(unit_stars(bank), 5) << "its desk works well";
    const auto written_off = [&game] {
        return std::ranges::count_if(
            game.headlines, [](const std::string& line) { return line.find("wrote off") != std::string::npos; });
    };
    EXPECT_LT(bank.revenue, 0);
    EXPECT_EQ(written_off(), 0) << "it only paid its savers";

    game.player().cash = 1'000;
    // An amount that is not a number or is negative must change nothing. One larger than the cash
    // is cut to it, so the billion asked for below moves just 1,000.
    inject_bank_capital(game, bank.id, std::nan(""));
    inject_bank_capital(game, bank.id, -5);
    EXPECT_EQ(game.player().cash, 1'000);
    const double capital = bank.capital;
    inject_bank_capital(game, bank.id, 1e9);
    EXPECT_EQ(game.player().cash, 0);
    EXPECT_EQ(bank.capital, capital + 1'000);

    // In a slump, defaults eat more than the venture desk yields: the capital bears the loss, then the company.
    for (int slot = 0; slot < 3; ++slot) assign_slot(game, bank.id, slot, "venture");
    // The cash is 0 since the injection above, so the final figure shows who bore the loss. If the
    // bank lost 1,000, its capital would cover 10 and the company would stand at -990.
    bank.capital = 10;
    bank.loans = 30e6;
    game.economy = 0.9;
    next_month(game);
    EXPECT_EQ(bank.capital, 0);
    EXPECT_LT(bank.revenue, 0);
    EXPECT_EQ(written_off(), 1);
    // The three desks run the same line and lose alike, so the headline must name three times one
    // desk's loss. The minus turns the negative revenue into the amount written off.
    EXPECT_NE(game.headlines.front().find(fmt_money(-3 * bank.slots[0].revenue)), std::string::npos)
        << game.headlines.front();
    EXPECT_NEAR(game.player().cash, bank.revenue + 10, 1e-6);

    bank.loans = 10;
    next_month(game);
    EXPECT_LT(bank.slots[0].revenue, 0);
    EXPECT_EQ(written_off(), 1) << "some cents are no news";
}

TEST(Digital, development_needs_its_money) {
    Game game = neutral();
    const int lab = built(game, "ai_lab").id;
    for (UnitSlot& slot : get_unit(game, lab)->slots) slot.product.clear();
    assign_slot(game, lab, 0, "logistics");
    // Enough for one step of 0.05. The second month finds too little money left, and progress must
    // stand still instead of running on unpaid.
    game.player().cash = 45'000;
    next_month(game);
    EXPECT_DOUBLE_EQ(get_unit(game, lab)->slots[0].progress, 0.05);
    next_month(game);
    EXPECT_DOUBLE_EQ(get_unit(game, lab)->slots[0].progress, 0.05);
    game.player().cash = 1e9;
    for (int month = 0; month < 10; ++month) next_month(game);
    // The finished logistics model helps with buying only, so research stays at 0.
    EXPECT_EQ(ai_effect(game.player(), "buying"), 0.5);
    EXPECT_EQ(ai_effect(game.player(), "research"), 0);

    const int studio = built(game, "software").id;
    for (UnitSlot& slot : get_unit(game, studio)->slots) slot.product.clear();
    assign_slot(game, studio, 0, "game");
    assign_slot(game, studio, 1, "cloud");
    int months = 0;
    // Stops in the first month that brings in money. The limit of 20 ends the loop if the product
    // never launches, and the check on the months then fails.
    while (get_unit(game, studio)->revenue == 0 && months < 20) {
        next_month(game);
        ++months;
    }
    EXPECT_EQ(months, 8) << "six sixths fall a hair short of the whole: seven months of work, then the first invoices";
    EXPECT_NEAR(get_unit(game, studio)->revenue, 300'000 * 0.05, 1e-6);
    EXPECT_NEAR(get_unit(game, studio)->slots[1].progress, 8 / 14.0, 1e-9);
}

TEST(Digital, a_model_trains_as_long_as_is_told_at_any_point) {
    for (const Db::AiModel& model : Db::AI_MODELS) {
        EXPECT_EQ(months_to_train(model, -1'000), months_to_train(model)) << "a damaged save keeps no page waiting";
        Game game = neutral();
        const int lab = built(game, "ai_lab").id;
        assign_slot(game, lab, 0, model.id);
        // The progress comes from the running lab instead of being worked out here, so the
        // forecast must hold for sums with their rounding errors too. The last round, at 0 months
        // left, finds the model complete.
        for (int left = months_to_train(model); left >= 0; --left) {
            const double progress = get_unit(game, lab)->slots[0].progress;
            EXPECT_EQ(months_to_train(model, progress), left) << model.id;
            EXPECT_EQ(progress < 1, left > 0) << model.id;
            next_month(game);
        }
    }
}

TEST(Digital, an_agency_serves_rivals_and_its_own_house) {
    // Not the neutral game, because the agency's accounts need rivals to serve.
    Game game = founded();
    const int id = built(game, "agency").id;
    Unit& agency = *get_unit(game, id);
    agency.slots[0].product.set(game.products, "acct:" + game.rivals[0].name);
    agency.slots[1].product.set(game.products, "house:bread");
    agency.slots[2].product.set(game.products, "acct:" + game.rivals[1].name);
    game.rivals[0].revenue = 1e9;
    game.rivals[1].revenue = 1e6;
    // Ticked directly: the rivals' revenues set above are all that this depends on, and the
    // reference stays valid as nothing more is built.
    _tick_ventures(game, game.player());
    EXPECT_EQ(agency.slots[0].revenue, Db::AGENCY_FEE_CAP);
    EXPECT_LT(agency.slots[2].revenue, Db::AGENCY_FEE_CAP);
    EXPECT_EQ(_agency_clients(game).count(game.rivals[0].name), 1U);
    EXPECT_EQ(agency_house_rate(game, game.player(), game.products.find("bread")), 0.35);
    EXPECT_EQ(agency_house_rate(game, game.player(), game.products.find("milk")), 0);
    // The account holds the client's name. Once no rival answers to it, the desk earns nothing but
    // keeps its assignment.
    game.rivals[0].name = "Somebody Else";
    _tick_ventures(game, game.player());
    EXPECT_EQ(agency.slots[0].revenue, 0);
    EXPECT_FALSE(agency.slots[0].product.empty());
}

TEST(Utilities, repeated_lines_earn_less_and_a_slump_bites) {
    Game game = neutral();
    Unit& group = built(game, "hotel_group", "hotel_group:resort");
    game.economy = 0.9;
    next_month(game);
    // Each repeat earns 0.6 of the one before it: 1, 0.6, then 0.6 * 0.6 = 0.36.
    EXPECT_NEAR(group.slots[1].revenue, group.slots[0].revenue * 0.6, 1e-6);
    EXPECT_NEAR(group.slots[2].revenue, group.slots[0].revenue * 0.36, 1e-6);
    // Beta 2.4 against a stress of 0.08 is more than the worst bite.
    EXPECT_NEAR(group.slots[0].util, 0.65, 1e-9);

    for (int i = 0; i < 9; ++i) built(game, "logistics");
    game.economy = 1;
    next_month(game);
    const Unit& carrier = game.player().units.back();
    // The root of 10 / 40 is a half, so each carrier is down to about 56,500. `group` may no
    // longer be used here, after nine more buildings.
    EXPECT_NEAR(carrier.revenue, 113'000 * std::sqrt(10 / 40.0), 1);
    EXPECT_GE(unit_headcount(carrier), 1);
}

TEST(Films, leave_more_to_the_cinema_once_they_are_old) {
    Game game = neutral();
    const int id = built(game, "cinema").id;
    assign_slot(game, id, 1, game.films[1].id);
    for (const auto& [age, kept] : {std::pair{0, 0.4}, {1, 0.4}, {2, 0.6}, {6, 0.6}}) {
        // Set by hand, as the month played here does not age the films. The share kept changes
        // between the ages of 1 and 2.
        game.films[1].age = age;
        next_month(game);
        const UnitSlot& screen = get_unit(game, id)->slots[1];
        constexpr double POPCORN = 0.3 * 0.85;
        // Dividing by `made` removes the size of the audience. A new film leaves 0.4 + 0.255 =
        // 0.655 of it, an old one 0.855.
        EXPECT_NEAR(screen.revenue / screen.made, kept + POPCORN, 1e-9) << age << " months old";
    }
}

TEST(Films, come_leave_and_blank_the_screen) {
    Game game = neutral();
    ASSERT_EQ(game.films.size(), 4U);
    const int id = built(game, "cinema").id;
    // Kept as a copy, since the film itself leaves the slate before the test ends.
    const std::string film = game.films[0].id;
    assign_slot(game, id, 0, film);
    int shown = 0;
    double last = 1e18;
    for (int month = 0; month < 12; ++month) {
        // The slate moves first, so the month is played with the films that are then on offer.
        _tick_film_slate(game);
        next_month(game);
        const UnitSlot& screen = get_unit(game, id)->slots[0];
        if (screen.product.empty()) continue;
        ++shown;
        // The first two months on screen may go either way. From the third on, each must make less
        // than the one before.
        EXPECT_TRUE(shown <= 2 || screen.made < last);
        last = screen.made;
    }
    EXPECT_EQ(shown, Db::CINEMA_RUN_MONTHS);
    EXPECT_EQ(film_by_id(game, film), nullptr);
    for (const Film* live : live_films(game)) EXPECT_LE(live->age, Db::CINEMA_RUN_MONTHS);
}

} // namespace
} // namespace quorvane
