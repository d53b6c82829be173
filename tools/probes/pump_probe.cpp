// Does losing at a casino make whoever owns shares of the house richer?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/casino/casino.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double STAKE = 1e6;
constexpr int SPINS = 20;
// Twenty stakes of 1 million each make a loss of 20 million per run, and the verdicts are measured
// against that sum.
constexpr double LOSS = STAKE * SPINS;

// What a founder who holds this part of the house is worth more after losing there.
double worth_moved(Game& game, double held) {
    // Each call starts again from the same seed, so no purchase or loss carries over from the row
    // before.
    new_game(game, 4242);
    const auto casino = std::ranges::find(game.rivals, "casino", &Rival::kind);
    const int house = casino == game.rivals.end() ? 0 : static_cast<int>(casino - game.rivals.begin());
    if (held > 0) {
        // The added cash is there to pay for the shares. The part held becomes a count of shares:
        // 0.125 of a house with 8,000 shares asks for 1,000.
        game.player().cash += 100e9;
        const Rival& rival = game.rivals[house];
        buy_rival_shares(game, rival.name, held * rival.shares);
    }
    game.personal_cash = LOSS + 1e6;
    // Read after the purchase and the refilled purse, so that neither shows up in the difference.
    const double before = personal_worth(game);
    for (int spin = 0; spin < SPINS; ++spin) _settle_bet(game, -1, STAKE, 0, house);
    // The month runs after the last spin, so the result holds what that month does to the
    // founder's worth as well as the stakes.
    advance_month(game);
    return personal_worth(game) - before;
}

} // namespace

void CasinoPump::run(Main& shell) {
    constexpr std::string_view ROW = "  %-14s %-18s %s";
    say("\n=== CASINO PUMP: does losing make you richer? ===");
    say("  every run loses exactly %s at a casino rival's tables\n", fmt_money(LOSS));
    say(ROW, "STAKE HELD", "WORTH MOVED", "verdict");
    for (const double held : {0.0, 0.05, 0.125, 0.25, 0.5}) {
        const double moved = worth_moved(shell.game, held);
        // The tests run from the top down, and half the loss is 10 million: a row at -8 million
        // gets the middle verdict, one at -12 million the last.
        say(ROW, fill("%.1f%%", held * 100), fmt_money(moved),
            moved > 0           ? "*** RICHER FOR LOSING ***"
            : moved > -LOSS / 2 ? "lost less than was staked"
                                : "lost money, correct");
    }
    say("\n  A player who holds none of the house should be down exactly");
    say("  %s. Any row above that figure is the earnings multiple", fmt_money(LOSS));
    say("  paying the player back for their own losses.");
    say("=== PUMP DONE ===");
    quit(0);
}

} // namespace quorvane
