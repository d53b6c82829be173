// Why does a very small start sink into debt? The first scenario's opening, replayed month by month in four ways.
#include "catalogue/economy.h"
#include "catalogue/scenarios.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/month_end.h"
#include "simulation/company/ruin.h"
#include "simulation/goals/goals.h"
#include "simulation/run/alerts.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>

namespace quorvane {

namespace {

// Replays the opening of the first scenario under four variants and prints the books, to show
// which choice sinks the company. Each variant starts a new game from the same seed, so
// differences come from the choices made in the opening. That opening borrows, builds twice,
// borrows again after each building and then fills or drains as the variant says. After it the
// game runs for up to 36 months with a row for each, and the closing statement and balance follow.
// All variants work on the one game of the shell, one after another.
constexpr std::string_view TYPE = "smallholding";
constexpr double LOAN = 300'000;

// The switches for one replay. VARIANTS fills them by position, so changing the order of the
// fields changes what the rows mean.
struct Variant {
    std::string_view label;
    bool dear = false;  // the dearest plots, or the cheapest
    bool fill = false;  // whether the slots work
    bool drain = false; // whether the till is emptied once
};
// B is the yardstick: A differs from it only in the plots, C only in the slots and D only in the
// emptied till. Keep a new row one switch away from another, or its result cannot be pinned on a
// single cause.
constexpr std::array<Variant, 4> VARIANTS = {{
    {"A  cheap plots, slots filled", false, true, false},
    {"B  dear plots, borrowed to the ceiling, slots filled", true, true, false},
    {"C  dear plots, borrowed to the ceiling, slots EMPTY", true, false, false},
    {"D  dear plots, slots FILLED, till emptied once", true, true, true},
}};

// Builds one unit on the cheapest or dearest plot that the cash covers and the rules allow. Prices
// are listed anew at each call, since the first building takes a plot and changes the cash. If
// nothing fits, it says so and the opening goes on with fewer units.
void _build_one(Game& game, bool dear) {
    std::vector<std::pair<double, int>> plots;
    for (const int plot : open_plots(game)) plots.emplace_back(build_cost(game, TYPE, plot), plot);
    // Negating the cost turns the ascending sort into a descending one: 90,000 and 120,000 become
    // -90,000 and -120,000, so the dearer comes first. The stable sort leaves plots of equal cost
    // in the order of open_plots either way.
    std::ranges::stable_sort(plots, {}, [dear](const auto& plot) { return dear ? -plot.first : plot.first; });
    for (const auto& [cost, plot] : plots) {
        // Skips on instead of giving up, so with dear plots the choice is the dearest that can be
        // paid for, not the dearest on the map.
        if (cost > game.cash() || !can_build(game, TYPE, plot)) continue;
        const int id = build(game, TYPE, plot);
        say("  build %s on plot %d (%s) for %s -> unit %d, cash left %s", TYPE, plot,
            game.cities[city_of_plot(game, plot)].name, fmt_money(cost), id, fmt_money(game.cash()));
        return;
    }
    say("  COULD NOT AFFORD a %s (cash %s)", TYPE, fmt_money(game.cash()));
}

// Asks for a loan and reports what was really granted, taken from the change in debt and not from
// the sum asked. The room is read before the loan, as the loan itself may change it. Nothing is
// asked or printed when want is zero or less.
void _borrow(Game& game, double want) {
    if (want <= 0) return;
    const double room = credit_limit(game);
    const double before = game.debt();
    take_loan(game, want);
    say("  loan: asked %s, room %s, took %s -> debt %s, cash %s", fmt_money(want), fmt_money(room),
        fmt_money(game.debt() - before), fmt_money(game.debt()), fmt_money(game.cash()));
}

// Gives each unit the assignable product with the highest capacity times base price and puts it in
// all its empty slots. A capacity of 40 at a price of 3 is worth 120 and beats 10 at 9, worth 90.
// Costs of production do not enter into it, and on a tie the earlier product stays.
void _fill_slots(Game& game) {
    const auto value = [&game](int product) {
        return Db::slot_capacity(game.products, product) * Db::base_price(game.products, product);
    };
    for (const Unit& unit : game.player().units) {
        int best = Db::NO_PRODUCT;
        for (const std::string& id : assignable_for(game, unit))
            if (const int product = game.products.find(id);
                product != Db::NO_PRODUCT && (best == Db::NO_PRODUCT || value(product) > value(best)))
                best = product;
        // A unit with nothing to assign keeps its slots as they are; NO_PRODUCT must not reach the
        // product list below.
        if (best == Db::NO_PRODUCT) continue;
        for (size_t slot = 0; slot < unit.slots.size(); ++slot)
            if (unit.slots[slot].product.empty())
                assign_slot(game, unit.id, static_cast<int>(slot), game.products[best].id);
    }
}

void open_business(Game& game, const Variant& variant) {
    say("--- opening ---");
    _borrow(game, LOAN);
    for (int site = 0; site < 2; ++site) {
        _build_one(game, variant.dear);
        // Tops the debt up towards LOAN after each building, in case the new property has widened
        // the credit. If the first request brought 180,000, this one asks for 120,000; once the
        // debt has reached LOAN, _borrow returns at once.
        _borrow(game, LOAN - game.debt());
    }
    if (variant.fill) _fill_slots(game);
    // Comes after the slots are filled, so the variant starts with work assigned and debt in place
    // but no cash to carry them.
    if (variant.drain) {
        game.player().cash = 0;
        say("  [probe] till emptied to $0 -- slots stay booked, debt unchanged");
    }
    // Reads the first slot of each unit, so it counts on every unit having at least one.
    for (const Unit& unit : game.player().units)
        say("  %-16s plot %4d  city %-14s rent %.2f  book %10s  upkeep/mo %9s  slot0 %s", unit.name, unit.plot,
            city_of(game, unit).name, plot_rent(game, unit.plot), fmt_money(unit.book),
            fmt_money(unit_upkeep(game, unit)), slot_label(game, unit.slots[0].product.id(), unit.type));
    say("  cash %s   debt %s   credit room %s   upkeep/mo %s\n", fmt_money(game.cash()), fmt_money(game.debt()),
        fmt_money(credit_limit(game)), fmt_money(monthly_upkeep(game)));
}

// Gathers the states that could explain a bad month into the last column, with "-" when there are
// none. It only reads the game, so play can call it for a row before it answers the event.
std::string flags_of(const Game& game) {
    std::vector<std::string> flags;
    if (cash_crisis(game)) flags.emplace_back("CASH-CRISIS");
    if (game.pending_event) flags.push_back("event:" + game.pending_event->id);
    if (game.tax_due) flags.emplace_back("tax-due");
    if (game.pending_audit) flags.emplace_back("audit");
    if (game.finished) flags.push_back("FINISHED:" + game.verdict);
    if (won(game)) flags.emplace_back("WON");
    if (const std::string_view key = alt_won(game); !key.empty()) flags.push_back(fill("ALT:%s", key));
    // Adds up what the slots made across all units. Zero is flagged, since a month without output
    // still has its costs and looks like poor sales in the other columns.
    double made = 0;
    for (const Unit& unit : game.player().units)
        for (const UnitSlot& slot : unit.slots) made += slot.made;
    if (made <= 0) flags.emplace_back("made=0");
    return flags.empty() ? "-" : joined(flags, "  ");
}

// Advances month by month and prints a row for each, stopping early once the game is finished.
// Wages, upkeep and interest are negated for the row. The books are read after the month has
// advanced, so they are those of the month just closed.
void play(Game& game) {
    constexpr std::string_view ROW = "%-9s %12s %11s %9s %9s %9s %9s %9s %11s %10s %9s %7s  %s";
    say("--- 36 months ---");
    say(ROW, "MONTH", "CASH", "BUDGET", "REVENUE", "TRADING", "WAGES", "UPKEEP", "INTEREST", "NET", "DEBT", "CREDIT",
        "INVENT", "FLAGS");
    for (int month = 0; month < 36 && !game.finished; ++month) {
        advance_month(game);
        const MonthBook& last = last_month(game);
        say(ROW, date_string(game), fmt_money(game.cash()), fmt_money(spending_power(game)), fmt_money(last.revenue),
            fmt_money(last.trading), fmt_money(-last.wages), fmt_money(-last.upkeep), fmt_money(-last.interest),
            fmt_money(last.net), fmt_money(game.debt()), fmt_money(credit_limit(game)),
            fmt_money(inventory_value(game)), flags_of(game));
        // Answered after the row is printed, so the row still shows the event in its flags, and
        // before the next advance, so that it does not stay open into the next month.
        if (game.pending_event) {
            say("             ^ event %s -> resolving option 0", game.pending_event->id);
            answer_event(game);
        }
        if (game.finished) say("             ^ RUN ENDED: verdict=%s", game.verdict);
    }
}

void tell_books(const Game& game) {
    const Statement books = statement(game, 1);
    // An array of pairs and not a map, so the lines print in the order written here.
    const std::pair<std::string_view, double> income[] = {{"revenue", books.revenue},
                                                          {"cogs", books.cogs},
                                                          {"upkeep", books.upkeep},
                                                          {"wages", books.wages},
                                                          {"salaries", books.salaries},
                                                          {"marketing", books.marketing},
                                                          {"rnd", books.rnd},
                                                          {"interest", books.interest},
                                                          {"trading", books.trading},
                                                          {"investments", books.investments},
                                                          {"depreciation", books.depreciation},
                                                          {"principal", books.principal},
                                                          {"tax", books.tax},
                                                          {"net", books.net}};
    say("\n--- INCOME STATEMENT (last month) ---");
    for (const auto& [key, amount] : income) say("  %-14s %14s", key, fmt_money(amount));

    // Sums the book values of the units, the same figure the opening prints for each of them, so
    // the two can be compared.
    double property = 0;
    for (const Unit& unit : game.player().units) property += unit.book;
    // Debt enters with a minus sign, so it reads as a deduction beside the assets.
    const std::pair<std::string_view, double> balance[] = {{"cash", game.cash()},
                                                           {"inventory", inventory_value(game)},
                                                           {"property", property},
                                                           {"total assets", assets_value(game)},
                                                           {"debt", -game.debt()},
                                                           {"net worth", net_worth(game)},
                                                           {"share price", game.share_price()}};
    say("\n--- BALANCE SHEET ---");
    for (const auto& [key, amount] : balance) say("  %-14s %14s", key, fmt_money(amount));

    say("\n--- STATE AT END ---");
    say("  finished=%s  verdict='%s'  cash_crisis=%s  pending_event=%s", true_false(game.finished), game.verdict,
        true_false(cash_crisis(game)), game.pending_event ? game.pending_event->id : "{}");
    say("  units=%d  upkeep/mo=%s  credit_limit=%s  spending_power=%s", game.player().units.size(),
        fmt_money(monthly_upkeep(game)), fmt_money(credit_limit(game)), fmt_money(spending_power(game)));
    say("  alerts:");
    for (const Alert& alert : alerts(game)) say("    [%d] %s", alert.level, alert.text);
}

// Runs one variant from start to books. The seed and the rules are the same for all four, so the
// cities and prices printed at the start should match between them; if they do not, the variants
// cannot be compared.
void _variant(Game& game, const Variant& variant) {
    const std::string rule(63, '#');
    say("\n%s\n### VARIANT %s\n%s", rule, variant.label, rule);
    // Set ahead of new_game, so that the new game is made under this difficulty with the
    // scenario's own rules.
    game.difficulty = "custom";
    new_game(game, 4242, -1, "Mogul Industries", Db::scenario_rules(Db::SCENARIOS.at(0)));
    game.configured = true;
    std::vector<std::string> cities;
    for (const City& city : game.cities) cities.push_back(fill("%s rent %.2f", city.name, city.rent));
    say("start        : %s, company cash %s, pocket %s, credit %s", date_string(game), fmt_money(game.cash()),
        fmt_money(game.personal_cash), fmt_money(credit_limit(game)));
    say("cities       : %s\n", joined(cities, "  |  "));
    open_business(game, variant);
    play(game);
    tell_books(game);
}

} // namespace

// The variants share the shell's game, so each must begin with its own new_game; none may rely on
// what the one before it left.
void SpiralProbe::run(Main& shell) {
    say("=== SPIRAL PROBE ===");
    for (const Variant& variant : VARIANTS) _variant(shell.game, variant);
    say("=== SPIRAL PROBE DONE ===");
    quit(0);
}

} // namespace quorvane
