// Eight farms and nothing else: where does their money go?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

namespace quorvane {

// Builds up to eight smallholdings in a new game, puts a product in their empty slots, lets fifty
// months pass and prints where the money went. Building and assigning must come before the first
// month, since the table is meant to show farms that already work. The last month's statement then
// picks one of three verdicts: no income at all, surplus trade only, or retail revenue.
void SmallholdingProbe::run(Main& shell) {
    constexpr int SITES = 8;
    constexpr int MONTHS = 50;
    Game& game = shell.game;
    new_game(game, 12345, 1e6);
    say("=== EIGHT SMALLHOLDINGS, NOTHING ELSE ===");
    say("  opening cash        %s", fmt_money(game.cash()));
    int built = 0;
    // A plot that refuses the building adds 0 and the next is tried, so the loop ends at eight
    // sites or at the last plot, and fewer than eight may stand.
    for (int plot = 0; plot < static_cast<int>(game.plots.size()) && built < SITES; ++plot)
        built += build(game, "smallholding", plot) > 0;
    say("  smallholdings built %d", built);
    say("  cash after building %s", fmt_money(game.cash()));

    int assigned = 0;
    // Holds the product assigned last; the name and the market price printed below follow this one
    // only.
    int product = Db::NO_PRODUCT;
    for (const Unit& unit : game.player().units) {
        // Asked once for each unit. Its first entry goes into all the empty slots, and a unit with
        // nothing to assign is skipped by the loop condition.
        const std::vector<std::string> lines = assignable_for(game, unit);
        for (size_t slot = 0; !lines.empty() && slot < unit.slots.size(); ++slot) {
            if (!unit.slots[slot].product.empty()) continue;
            assign_slot(game, unit.id, static_cast<int>(slot), lines.front());
            product = game.products.find(lines.front());
            ++assigned;
        }
    }
    say("  slots assigned      %d", assigned);
    if (assigned == 0) {
        say("  !! NOTHING ASSIGNED -- a smallholding with an empty slot pays");
        say("     wages and upkeep and makes nothing. That alone would do it.");
    }
    const bool makes = product != Db::NO_PRODUCT;
    const std::string_view name = makes ? game.products[product].id : "(nothing)";
    // Reads the price anew at each call, so each row shows its own month. The guard keeps
    // NO_PRODUCT from being used as an index when nothing was assigned.
    const auto price = [&] { return makes ? game.market_price[product] : 0; };
    say("  producing           %s", name);

    constexpr std::string_view ROW = "  %-8s %11s %11s %10s %10s %10s %11s %9s";
    say("");
    say(ROW, "month", "cash", "revenue", "wages", "upkeep", "trading", "net", "mkt px");
    say("  opening market price for %s: $%.2f", name, price());
    for (int month = 0; month < MONTHS; ++month) {
        advance_month(game);
        // Prints every sixth month from the first, plus the last: months 0, 6 and so on to 48,
        // then 49, which makes ten rows.
        if (month % 6 != 0 && month != MONTHS - 1) continue;
        const Statement books = statement(game, 1);
        say(ROW, fill("%d-%02d", game.year, game.month), fmt_money(game.cash()), fmt_money(books.revenue),
            fmt_money(books.wages), fmt_money(books.upkeep), fmt_money(books.trading), fmt_money(books.net),
            makes ? fill("$%.2f", price()) : "-");
    }

    // The verdict rests on this closing statement alone, not on a sum over the fifty months.
    const Statement books = statement(game, 1);
    say("\n  VERDICT");
    if (books.revenue <= 0 && books.trading <= 0) {
        say("    Eight producing farms earn NOTHING. Whatever is made is not");
        say("    reaching a buyer, and the wage bill is pure loss.");
    } else if (books.revenue <= 0) {
        say("    No retail revenue -- correct, there are no shops. The only");
        say("    income is the surplus line, at %s a month.", fmt_money(books.trading));
        // Only upkeep is weighed against the surplus here; wages stand in the table above but play
        // no part in this choice.
        if (books.trading < books.upkeep)
            say("    Upkeep alone is %s, so the opening is unsurvivable.", fmt_money(books.upkeep));
        else
            say("    Upkeep is %s, which the surplus covers.", fmt_money(books.upkeep));
    } else {
        say("    Revenue is flowing; the complaint is balance, not plumbing.");
    }
    quit(0);
}

} // namespace quorvane
