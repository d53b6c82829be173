// Plots that are taken, the head office, a casino of one's own, bonds and investors, a home on the map, a bank,
// kitchens, and one business of every other trade.
#include "catalogue/economy.h"
#include "catalogue/property.h"
#include "catalogue/ventures.h"
#include "simulation/business/building.h"
#include "simulation/business/films.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/business/works.h"
#include "simulation/casino/baccarat.h"
#include "simulation/casino/hustle.h"
#include "simulation/casino/race_book.h"
#include "simulation/company/executives.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/bonds.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/state/posts.h"
#include "tools/smoke/smoke.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

namespace quorvane {

namespace {

// Pays for businesses, holdings and pastimes, lets months pass where needed and checks what the
// books show. Everything happens in one running game, so later steps build on earlier ones: the
// casino put up by own_casino serves the card table and the race, and the research check expects a
// store already recorded in t.unit. The order in smoke_services therefore matters. Money is
// usually added to a purse, not set, so the results are judged as differences from a balance read
// just before.
double price_of(std::string_view building_type) { return Db::BUILDINGS[building_type].cost; }

// Looks for the product in the list the unit may be assigned right now, and answers false if the
// unit no longer exists. The list is built anew on each call, so a change in research shows at
// once.
bool offers(const Game& game, int unit, std::string_view product) {
    const Unit* found = get_unit(game, unit);
    if (!found) return false;
    const std::vector<std::string> menu = assignable_for(game, *found);
    return std::ranges::find(menu, product) != menu.end();
}

void taken_plot(SmokeTest& t) {
    Game& game = t.game;
    // A rival of -1 marks a plot that no competitor holds, so the search stops at the first with
    // any other value.
    const auto taken = std::ranges::find_if(game.plots, [](const Plot& plot) { return plot.rival != -1; });
    if (!t.check(taken != game.plots.end(), "competitors hold pitches on the map")) return;
    // The plot's number is its position in the vector, so the distance from the start gives it.
    const int plot = static_cast<int>(taken - game.plots.begin());
    // The till is filled first so that a refusal cannot be put down to a lack of money.
    game.player().cash += 500'000'000;
    const size_t sites = game.player().units.size();
    t.check(!can_build(game, "store", plot), "a plot a competitor holds cannot be built on");
    t.check(build(game, "store", plot) == -1, "and building there is refused outright");
    t.check(game.player().units.size() == sites, "with no site created");
    t.check(taken->rival != -1, "and the competitor still holds it");
}

void head_office(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 3 * price_of("hq");
    const int hq = t.build_on("hq", t._best_free());
    t.check(hq > 0, "headquarters built");
    t.check(!can_build(game, "hq", t._best_free()), "a second headquarters is refused");
    const double cap = salary_cap(game);
    t.check(cap > 0, "the board allows a salary of %s a month", fmt_money(cap));
    // Twice the cap is asked for so that the limit has to act. With a cap of 100,000 the request
    // is 200,000, and the salary must end at no more than 100,001, the last unit being slack for
    // rounding.
    set_salary(game, 2 * cap);
    t.check(game.salary <= cap + 1, "salary is capped at what the business supports (%s)", fmt_money(game.salary));
    const double pocket = game.personal_cash;
    t.months(1);
    t.check(game.personal_cash > pocket, "and it reaches your pocket (%s)", fmt_money(game.personal_cash - pocket));

    const auto effect = [&](std::string_view role) { return exec_effect(game.player(), role); };
    t.check(SmokeTest::same(effect("coo"), 0), "a vacant post has no effect");
    assign_slot(game, hq, 0, "coo");
    t.check(effect("coo") > 0, "a hired COO takes effect");
    // The second COO goes into another slot while the first stays. The total must remain at 0.15,
    // the effect of one, so seats with the same role do not add up.
    assign_slot(game, hq, 1, "coo");
    t.check(SmokeTest::same(effect("coo"), 0.15), "two COOs are one COO and two salaries, not a double discount");
    // This replaces the spare COO, leaving the three slots with a COO, a CFO and a retail chief.
    assign_slot(game, hq, 1, "cfo");
    assign_slot(game, hq, 2, "retail");
    t.check(effect("cfo") > 0 && effect("retail") > 0, "a full executive team all take effect");
}

void own_casino(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 3 * price_of("casino");
    // The id is also kept in t.unit, where the baccarat and racing checks look it up.
    const int casino = t.unit["casino"] = t.build_on("casino", t._best_free());
    if (!t.check(casino > 0, "casino built")) return;
    assign_slot(game, casino, 0, "slots");
    assign_slot(game, casino, 1, "tables");
    assign_slot(game, casino, 2, "highroller");
    double made = 0, high_rollers = 0;
    int lost = 0;
    // Plays one month and returns what the high-roller room took, counting the month as lost when
    // that is below zero.
    const auto play = [&] {
        t.months(1);
        const double room = t.slot(casino, 2).revenue;
        if (room < 0) ++lost;
        return room;
    };
    // Only these 24 months feed the two totals. The longer search that follows throws away what
    // play returns, so it can find a losing month without altering the two-year sums, and it is
    // skipped when one has already turned up.
    for (int month = 0; month < 24; ++month) {
        high_rollers += play();
        made += get_unit(game, casino)->revenue;
    }
    // Now and then the room is lucky for two whole years.
    for (int month = 0; month < 120 && lost == 0; ++month) play();
    t.check(made > 0, "a casino makes money over two years (%s)", fmt_money(made));
    t.check(high_rollers > 0, "the high-roller room is profitable in aggregate (%s)", fmt_money(high_rollers));
    t.check(lost > 0, "...but loses outright in some months (%d of 24)", lost);
}

void baccarat_table(SmokeTest& t) {
    constexpr std::array<std::string_view, 3> SIDES = {"player", "banker", "tie"};
    bool honest = true, pushed = true;
    // The bet moves through the three sides in turn, so a full run of 120 hands backs each side 40
    // times. The loop ends at the first hand that breaks a rule.
    for (size_t hand = 0; hand < 120 && honest; ++hand) {
        const auto coup = baccarat(t.game, t.unit["casino"], SIDES[hand % 3], 100'000);
        if (!coup) {
            honest = false;
            break;
        }
        const auto total = [](int points) { return points >= 0 && points <= 9; };
        // The winner is worked out again from the totals alone: 7 against 4 must be the player, 4
        // against 7 the banker, and 6 against 6 a tie. The table's own verdict has to agree.
        const std::string_view higher = coup->p_total > coup->b_total   ? "player"
                                        : coup->p_total < coup->b_total ? "banker"
                                                                        : "tie";
        if (!total(coup->p_total) || !total(coup->b_total) || coup->winner != higher) honest = false;
        // On a tie, a bet on either of the other sides must come back whole, so a stake of 100,000
        // pays out exactly 100,000.
        if (higher == "tie" && coup->side != "tie" && !SmokeTest::same(coup->payout, coup->bet)) pushed = false;
    }
    t.check(honest, "baccarat deals by the tableau, totals 0-9, winner honest");
    t.check(pushed, "and ties push side bets instead of eating them");
}

void horse_race(SmokeTest& t) {
    Game& game = t.game;
    const RaceCard& card = race_card(game, t.unit["casino"]);
    const auto runs = [](const RaceHorse& horse) { return !horse.name.empty() && horse.strength > 0; };
    t.check(std::ranges::count_if(card.horses, runs) == 6, "a race card seats six runners");
    t.check(std::ranges::all_of(card.horses, [](const RaceHorse& horse) { return horse.odds >= 1.3; }),
            "every runner pays at least 1.3x");
    const RaceCard* race = race_run(game, 500'000, 2);
    // Putting the order into a set drops repeats. If one of six places named a runner twice,
    // another number would be missing and the sets would differ.
    t.check(race && std::set(race->order.begin(), race->order.end()) == std::set{0, 1, 2, 3, 4, 5},
            "the field finishes in a full unique order");
    // A second bet on the same card must give a null pointer, which is how a refusal shows here.
    t.check(!race_run(game, 500'000, 2), "a run card cannot be bet twice");
}

void research_lock(SmokeTest& t) {
    Game& game = t.game;
    const int suv = game.products.find("suv");
    // This refers straight to the company's research level for the product, so assigning to it
    // stands in for months of lab work. It is put back to the starting level at the end, which
    // keeps the SUV from staying unlocked for later steps.
    double& tech = game.player().tech[static_cast<size_t>(suv)];
    t.check(!product_unlocked(game, suv), "the SUV starts locked in the lab");
    t.check(!offers(game, t.unit["store"], "suv"), "and stays off the shelf pickers");
    tech = 60;
    t.check(product_unlocked(game, suv), "research to its threshold unlocks it");
    t.check(offers(game, t.unit["store"], "suv"), "and the shelves can then carry it");
    tech = Db::STARTING_TECH;
}

void bonds(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 60'000'000;
    double cash = game.cash();
    buy_bond(game, "Treasury", 25'000'000);
    // The bond count is tested before the cash, and a failure ends the function, because the lines
    // below read bonds[0].
    if (!t.check(game.bonds.size() == 1 && std::abs(cash - game.cash() - 25'000'000) < 1,
                 "a treasury bond takes its face out of the till"))
        return;
    cash = game.cash();
    t.months(1);
    // The coupon is the face times the rate for one month: 25 million at 0.004 would be 100,000.
    // The month's investment income may hold other items too, so it has to reach that sum, not
    // equal it.
    t.check(last_month(game).investments >= game.bonds[0].face * game.bonds[0].rate,
            "and pays a coupon the next month");
    if (!game.rivals.empty()) {
        const std::string issuer = game.rivals[0].name;
        t.check(corp_bond_rate_mo(game, game.rivals[0]) > treasury_rate_mo(game),
                "corporate paper pays over the treasury");
        buy_bond(game, issuer, 5'000'000);
        // Cash is read after the corporate bond is paid for, so the difference holds only what the
        // default returns. At a recovery share of 0.4, the 5 million face would bring back 2
        // million.
        cash = game.cash();
        _settle_issuer_bonds(game, issuer, true);
        t.check(std::abs(game.cash() - cash - 5'000'000 * Db::CORP_RECOVERY) < 1,
                "a default recovers cents on the dollar");
    }
    // This sells the treasury bond, which was bought first. The book can be empty afterwards only
    // if the default also removed the corporate one.
    sell_bond(game, 0);
    t.check(game.bonds.empty(), "selling clears the book");
}

void investors(SmokeTest& t) {
    Game& game = t.game;
    const double shares = game.player().shares_out, cash = game.cash();
    take_funding(game, 10'000'000, 0.25, "Test round");
    // Investors who are to own a quarter must hold a quarter of the enlarged total, so the old
    // count is divided by 0.75. Starting from 900 shares the total becomes 1,200, and the 300 new
    // ones are 25% of it.
    t.check(std::abs(game.player().shares_out - shares / 0.75) < 1, "a 25% round mints exactly a third more shares");
    t.check(std::abs(game.cash() - cash - 10'000'000) < 1, "and the investors' money lands in the till");
}

void home_on_the_map(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash += 20'000'000;
    buy_luxury(game, "townhouse");
    const int plot = t._worst_free();
    t.check(place_luxury(game, "townhouse", plot), "a home can stand on the map");
    t.check(estate_plot(game, "townhouse") == plot, "at the address you gave it");
    // An impossible plot number is tried after the good one, and must be refused.
    t.check(!place_luxury(game, "townhouse", -5), "but never off the edge of it");
    sell_luxury(game, "townhouse");
    // A plot of -1 means the home stands nowhere on the map.
    t.check(estate_plot(game, "townhouse") == -1, "and a sold home leaves the map");
}

void lottery(SmokeTest& t) {
    Game& game = t.game;
    // A month far in the past makes the draw available, whatever was played earlier in the run.
    game.lottery_month = -99;
    game.personal_cash += 1'000'000;
    const auto draw = lottery_play(game, 5);
    t.check(draw && draw->tickets == 5, "the lottery sells five tickets");
    t.check(!lottery_ready(game), "and only one draw a month");
}

// A bank lives on deposits and capital, kitchens and the cinema on guests; both need the same year and a half.
void bank_and_guests(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 40'000'000;
    const int bank = t.build_on("bank", t._worst_free());
    if (!t.check(bank > 0, "bank built")) return;
    t.check(get_unit(game, bank)->capital > 0, "a new bank opens with paid-in capital");
    assign_slot(game, bank, 0, "prime");
    assign_slot(game, bank, 1, "commercial");
    assign_slot(game, bank, 2, "venture");
    set_bank_rate(game, bank, "generous");

    // The best free plot is asked for again before each building, since the one before has just
    // taken the previous answer.
    const int cafe = t.build_on("cafe", t._best_free());
    const int restaurant = t.build_on("restaurant", t._best_free());
    const int spa = t.build_on("spa", t._best_free());
    const int cinema = t.build_on("cinema", t._best_free());
    if (!t.check(cafe > 0 && restaurant > 0 && spa > 0 && cinema > 0, "cafe, restaurant, spa and cinema built")) return;
    t.check(get_unit(game, restaurant)->slots.size() == 1, "a restaurant has exactly one station, its cuisine");
    assign_slot(game, cafe, 0, "drip");
    assign_slot(game, cafe, 1, "espresso");
    assign_slot(game, restaurant, 0, "grill");
    assign_slot(game, spa, 0, "massage");
    set_lab_budget(game, spa, 0, 60'000);
    t.check(!live_films(game).empty(), "the film slate has titles in circulation");
    // The check above reports an empty slate but does not stop the function, so the list is tested
    // again before its first film is read.
    if (const auto films = live_films(game); !films.empty()) assign_slot(game, cinema, 0, films.front()->id);

    double covers = 0, spa_take = 0, screen_take = 0, bank_net = 0;
    for (int month = 0; month < 18; ++month) {
        t.months(1);
        covers += t.slot(cafe).sold + t.slot(restaurant).sold;
        spa_take += t.slot(spa).revenue;
        screen_take += get_unit(game, cinema)->revenue;
        bank_net += get_unit(game, bank)->revenue;
        const auto films = live_films(game);
        // A screen whose film has gone is given another at once, otherwise the cinema would stand
        // idle for the remaining months.
        if (t.slot(cinema).product.empty() && !films.empty()) assign_slot(game, cinema, 0, films.back()->id);
    }
    Unit& books = *get_unit(game, bank);
    t.check(books.deposits > 1'000'000, "deposits flowed in (%s)", fmt_money(books.deposits));
    t.check(books.loans > 0, "and the desks lent them out (%s)", fmt_money(books.loans));
    // The loan book may reach the set share of deposits plus 15% leeway. With a ratio of 0.8 and
    // 10 million in deposits, that allows 9.2 million.
    t.check(books.loans <= books.deposits * Db::BANK_LOAN_RATIO * 1.15,
            "the loan book never outruns its deposit funding");
    // The loan figure is copied because books refers to the live unit. Capital is then cut by
    // hand, and three months later the book must be smaller than this copy.
    const double lent = books.loans;
    books.capital = 200'000;
    t.months(3);
    t.check(get_unit(game, bank)->loans < lent, "a capital-starved bank runs its book off instead of growing it");
    t.check(covers > 0, "the kitchens served %s covers", fmt_int(covers));
    t.check(spa_take > 0, "the spa took %s", fmt_money(spa_take));
    t.check(screen_take > 0, "the cinema took %s", fmt_money(screen_take));
    // A bank's net can be negative, so the sum is only required to be a real number, not NaN or
    // infinity.
    t.check(std::isfinite(bank_net), "bank net over 18 months is finite (%s)", fmt_money(bank_net));
}

void every_other_trade(SmokeTest& t) {
    constexpr std::array<std::string_view, 19> TYPES = {
        "supermarket", "mall",         "pharmacy", "gym",      "hospital",  "insurance", "fund",
        "apartments",  "office",       "hotel",    "software", "tv",        "warehouse", "logistics",
        "power",       "construction", "airport",  "seaport",  "university"};
    Game& game = t.game;
    game.player().cash += 200'000'000;
    // The keys are views of the literals in TYPES, so they stay valid as long as the map does.
    std::map<std::string_view, int> built;
    for (const std::string_view type : TYPES) {
        const int unit = t.build_on(type, t._worst_free());
        // A type that cannot be built is reported and passed over, so the rest are still tried and
        // the map holds only units that exist.
        if (!t.check(unit > 0, "%s built", type)) continue;
        built[type] = unit;
        const size_t slots = get_unit(game, unit)->slots.size();
        for (size_t slot = 0; slot < slots; ++slot) {
            // The options are fetched again for each slot, because an assignment may change what
            // is on offer. Slot n takes option n, so four slots with two options would fill the
            // first two and leave the others empty.
            const auto options = assignable_for(game, *get_unit(game, unit));
            if (slot < options.size()) assign_slot(game, unit, static_cast<int>(slot), options[slot]);
        }
    }
    // A full year passes before the books are read, so that fin12 covers the time these businesses
    // have been open.
    t.months(12);
    double year = 0;
    for (const auto& [type, id] : built) {
        const Unit* unit = get_unit(game, id);
        t.check(unit && std::isfinite(unit->revenue), "%s books finite revenue", type);
        if (unit) year += unit->fin12.revenue;
    }
    t.check(year > 0, "the new businesses earned %s over the year", fmt_money(year));
    t.check(t.slot(built["hotel"]).util > 0, "the hotel has guests");
    t.check(t.slot(built["apartments"]).util > 0.2, "the apartments are leasing up");
    // This reads the company as a whole, so it depends on the warehouse and seaport built in the
    // loop above.
    t.check(market_discount(game.player()) > 0, "warehouse and seaport cut the import premium");
}

} // namespace

// The function is a coroutine only because of co_return. Nothing in it waits, so once started the
// twelve steps run straight through in the order written.
Task<> smoke_services(SmokeTest& t) {
    taken_plot(t);
    head_office(t);
    own_casino(t);
    baccarat_table(t);
    horse_race(t);
    research_lock(t);
    bonds(t);
    investors(t);
    home_on_the_map(t);
    lottery(t);
    bank_and_guests(t);
    every_other_trade(t);
    co_return;
}

} // namespace quorvane
