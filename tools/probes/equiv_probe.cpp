// The figures of one known world after four years, to compare two builds of the game line by line.
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

namespace quorvane {

// Plays one world from a fixed seed with no random choice of its own, so each printed line depends
// only on the simulation. No event is answered during the 48 months. The buildings must all stand
// before the first month, since the figures cover what they earned from the start.
void RetailEquiv::run(Main& shell) {
    constexpr int MONTHS = 48;
    constexpr int64_t SEED = 20250818;
    constexpr int SHOPS = 24;
    Game& game = shell.game;
    new_game(game, SEED);
    game.configured = true;
    game.personal_cash = game.player().cash = game.player().budget = 20e9;
    // Shops, and who makes what they sell.
    const auto next = [&](int place) {
        // Places 0 to 23 alternate between shop and store, 24 is the factory and 25 the farm.
        return place == SHOPS ? "factory" : place > SHOPS ? "farm" : place % 2 == 0 ? "shop" : "store";
    };
    int built = 0;
    // A plot that refuses the building gives a negative id and uses up no place, so the next plot
    // is tried with the same kind. The loop ends at 26 buildings or when the plots run out, and
    // the built figure below shows which it was.
    for (int plot = 0; plot < static_cast<int>(game.plots.size()) && built < SHOPS + 2; ++plot) {
        const int unit = build(game, next(built), plot);
        if (unit < 0) continue;
        fill_slots_in_turn(game, unit);
        ++built;
    }
    say("built %d, seed %d, %d months", built, SEED, MONTHS);
    for (int month = 0; month < MONTHS; ++month) advance_month(game);

    say("purse      %.4f", game.personal_cash);
    say("net_worth  %.4f", net_worth(game));
    for (size_t i = 0; i < game.companies.size(); ++i) {
        const Company& co = game.companies[i];
        say("company %d  budget %.4f  revenue %.4f", i, co.budget, co.history.empty() ? 0 : co.history.back().revenue);
    }
    for (size_t i = 0; i < game.rivals.size(); ++i) {
        const Rival& rival = game.rivals[i];
        std::vector<std::string> parts;
        for (const auto& [cat, revenue] : rival.cat_rev) parts.push_back(fill("%s=%.4f", cat, revenue));
        say("rival %2d %-22s revenue %.4f  [%s]", i, rival.name, rival.revenue, joined(parts, ", "));
    }
    // The map sorts by product id, so the share lines keep their order even if all_ids() lists the
    // products differently.
    std::map<std::string_view, double> shares;
    for (const int product : game.products.all_ids())
        shares[game.products[product].id] = game.share_of_market[static_cast<size_t>(product)];
    for (const auto& [product, share] : shares) say("share %-22s %.6f", product, share);
    say("=== EQUIV DONE ===");
    quit(0);
}

} // namespace quorvane
