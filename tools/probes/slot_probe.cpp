// Do the slot machines return what they promise? Every combination of one line is reckoned, not played.
#include "base/rng.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/business/build_screen.h"
#include "ui/casino/casino_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Measures what each slot paytable returns by walking through the combinations of one line and
// weighting every pay by its chance, then compares the sum with the table's stated return. With
// --spin the same tables are also played a million times on random grids as a second opinion,
// under a wider tolerance. Two further arguments pose screens for a picture: the build page with
// one landmark card, and the casino page with a spin or roulette. The probe coroutine sets up a
// new game first, because the pictures need its plots, units and cash, and it counts the failed
// returns for the closing line.
constexpr double TOLERANCE = 0.0015; // between the exact and the promised return
constexpr int SPINS = 1'000'000;
constexpr size_t REELS = 5;

// A symbol's weight over the sum of weights on that reel, so the chances of one reel add up to 1.
// With weights 2, 3 and 5 the second symbol gets 3 / 10 = 0.3. Each reel has its own weights, so
// the reel must be passed along with the symbol.
double chance(size_t symbol, size_t reel) {
    double all = 0;
    for (const SlotSymbol& other : SLOT_SYMBOLS) all += other.weights[reel];
    return SLOT_SYMBOLS.at(symbol).weights[reel] / all;
}

// Running sums that the recursion adds to at each full line. They mean something only once the
// whole tree has been walked from odds 1, since only then do the weights of the lines add up to 1.
struct Odds {
    double pays = 0; // what a line returns of its bet
    double miss = 0; // how often it returns nothing
};
// Fixes one reel per level and multiplies the chances on the way down. At the fifth level the line
// is full and is priced: five symbols of chance 0.1 give odds of 0.00001, so a pay of 500 adds
// 0.005 to the return. The line is one shared buffer that is never restored, which works because
// every deeper reel is overwritten before the line is priced again.
void add_combinations(SlotLine& line, size_t reel, double odds, const SlotPays& pays, Odds& sum) {
    if (reel == REELS) {
        const int pay = line_win(line, pays).pay;
        sum.pays += odds * pay;
        if (pay <= 0) sum.miss += odds;
        return;
    }
    for (size_t symbol = 0; symbol < SLOT_SYMBOLS.size(); ++symbol) {
        const double with = odds * chance(symbol, reel);
        line[reel] = static_cast<int>(symbol);
        // A symbol that cannot land on this reel ends the branch here; it would add nothing to
        // either sum.
        if (with > 0) add_combinations(line, reel + 1, with, pays, sum);
    }
}

bool check_return(const Paytable& table) {
    SlotLine line{};
    Odds odds;
    add_combinations(line, 0, 1, table.pays, odds);
    const double off = odds.pays - table.stated_return;
    // A deviation counts in both directions. Against a promise of 0.9500 an exact 0.9512 passes
    // and 0.9520 or 0.9480 fails.
    const bool good = std::abs(off) <= TOLERANCE;
    const double hit = 1 - odds.miss;
    say("%-11s exact %.6f   target %.4f   off %+.5f   edge %.2f%%   %s", table.id, odds.pays, table.stated_return, off,
        (1 - odds.pays) * 100, good ? "ok  " : "OVER");
    // The second figure treats the paylines as independent, though they are read from one grid,
    // hence "about". If one line misses 0.9 of the time, ten lines would all miss 0.9^10 = 0.35 of
    // the time, giving 65%.
    say("            one line pays %.2f%% of spins; about %.0f%% of spins pay something", hit * 100,
        100 * (1 - std::pow(odds.miss, PAYLINES.size())));
    return good;
}

// Takes the chances off one uniform draw until nothing is left. With chances 0.3, 0.5 and 0.2 a
// draw of 0.6 leaves 0.3, then -0.2, and so lands on symbol 1.
int roll(Rng& dice, size_t reel) {
    double left = dice.uniform();
    for (size_t symbol = 0; symbol < SLOT_SYMBOLS.size(); ++symbol)
        if ((left -= chance(symbol, reel)) <= 0) return static_cast<int>(symbol);
    // Reached only when rounding leaves a sliver after the last symbol; the result must still be a
    // valid index.
    return 0;
}

bool check_played(const Paytable& table) {
    constexpr double STAKE = 1e6;
    // A fixed seed, so that a table gives the same figure on every run and a change in it comes
    // from the rules or the weights.
    Rng dice(424242);
    double won = 0;
    double best = 0;
    int hits = 0;
    for (int spin = 0; spin < SPINS; ++spin) {
        SlotGrid grid{};
        for (size_t reel = 0; reel < REELS; ++reel)
            for (int& cell : grid[reel]) cell = roll(dice, reel);
        const double payout = _price_grid(grid, table.id, STAKE).payout;
        won += payout;
        best = std::max(best, payout / STAKE);
        hits += payout > 0;
    }
    // Dividing by the stake and the number of spins turns the total won into a return per unit
    // bet, comparable with the stated one.
    const double played = won / STAKE / SPINS;
    const double off = played - table.stated_return;
    // A million spins still scatter around the true return, so the played figure may be off by
    // 0.0045 where the exact one may be off by 0.0015.
    const bool good = std::abs(off) <= 3 * TOLERANCE;
    say("%-11s played %.6f over %s spins   off %+.5f   pays on %.1f%% of spins   best %.0fx   %s", table.id, played,
        fmt_int(SPINS), off, 100.0 * hits / SPINS, best, good ? "ok" : "OVER");
    return good;
}

// The card of a landmark as the build page shows it.
Task<> shoot_card(Main& shell) {
    Game& game = shell.game;
    game.personal_cash = game.player().budget = 5e12;
    const std::vector<int> plots = open_plots(game);
    auto* page = make<BuildScreen>(shell, plots.empty() ? 0 : plots.front());
    page->cat_filter = "Prestige";
    shell.push_screen(page);
    co_await frames(10);
    Label* label = nullptr;
    // The card may sit behind "Show " buttons, so they are pressed one after another. The label is
    // looked up anew after each press and a two-frame wait; the loop ends with the label or when
    // no such button is left.
    while (!(label = find_label(*page, "The Fusion Grid"))) {
        Button* more = find_button(*page, "Show ");
        if (!more) {
            say("fusion grid card not found");
            co_return;
        }
        more->press();
        co_await frames(2);
    }
    scroll_to(*page, *label);
    co_await frames(8);
    Control* card = label;
    // Climbs at most four parents from the label, fewer near the root, so that the search for
    // pictures covers what surrounds the label and not the label alone.
    for (int up = 0; up < 4 && card->parent(); ++up) card = card->parent();
    for (const PictureView* art : all_of<PictureView>(*card))
        say("art rect %s | min %.0fx%.0f | texture %dx%d | %s", rect_text(art->global_rect()), art->min_size().x,
            art->min_size().y, art->picture().width(), art->picture().height(),
            art->mode() == PictureView::Covering ? "covers" : "contained");
    if (save_shot("fusion_card"))
        say("card label at %s ; wrote screenshots/fusion_card.png", rect_text(label->global_rect()));
}

// Gives the id of the player's first casino, building one on the first open plot that accepts it
// if there is none. The units are searched again after the attempt, so -1 means that no plot
// worked and the caller has to stop.
int casino_of(Game& game) {
    const auto find = [&game] {
        const auto unit = std::ranges::find_if(game.player().units, [](const Unit& u) { return u.type == "casino"; });
        return unit == game.player().units.end() ? -1 : unit->id;
    };
    if (find() < 0) {
        game.personal_cash = game.player().budget = game.player().cash = 5e9;
        for (const int plot : open_plots(game))
            if (build(game, "casino", plot) > 0) break;
    }
    return find();
}

// Lists the children that take more than 0.9 of the page's width, with their direct parts, to show
// what forces the page wide. On a 1000px page a child of 900 is passed over and one of 901 is
// named. The widths come from layout, so call it after the page has had some frames.
void tell_widths(const Screen& page) {
    say("page needs %.0fpx, pane gives %.0f", page.body->min_width(), page.width());
    for (const Control* child = page.body->first_child(); child; child = child->next()) {
        if (child->width() <= 0.9 * page.width()) continue;
        say("   WIDE %5.0f  %s", child->width(), class_name(*child));
        for (const Control* part = child->first_child(); part; part = part->next())
            say("      %5.0f  %s", part->width(), class_name(*part));
    }
}

Task<> shoot_cabinet(Main& shell) {
    Game& game = shell.game;
    const int id = casino_of(game);
    if (id < 0) {
        say("no casino to photograph");
        co_return;
    }
    Unit& casino = *get_unit(game, id);
    for (size_t slot = 0; slot < casino.slots.size(); ++slot)
        casino.slots[slot].product.set(game.products, slot == 0 ? "slots" : "tables");
    // Set after casino_of, which may have raised the pocket to 5e9, so the page starts from the
    // same sum either way. Forty bets of 2 million stake 80 million at most, well within it.
    game.personal_cash = 500e6;

    constexpr double BET = 2e6;
    const bool roulette = has_argument("--roulette");
    auto* page = make<CasinoScreen>(shell, id);
    shell.push_screen(page);
    co_await frames(8);
    page->shown_game = roulette ? "roulette" : "slots";
    page->bet = BET;
    // Spins until a result has at least two winning lines, so the picture has something to show.
    // After forty tries without one the page keeps the last result it had.
    for (int tries = 0; !roulette && tries < 40; ++tries) {
        const std::optional<SpinResult> result = spin(game, id, "slots", BET);
        if (!result || result->wins.size() < 2) continue;
        page->last = *result;
        break;
    }
    // The game, the bet and the result have been written straight into the page's fields, so the
    // refresh must follow them and precede the wait and the picture.
    page->refresh();
    co_await seconds(3.2);
    page->scroller->set_offset(roulette ? 640 : 820);
    co_await frames(6);
    tell_widths(*page);
    const Vec2 size = stage().size();
    const std::string name = fill("%s_%.0fx%.0f", page->shown_game, size.x, size.y);
    if (save_shot(name)) say("wrote screenshots/%s.png", name);
}

Task<> probe(Main& shell) {
    new_game(shell.game, 90210);
    shell.game.configured = true;
    // Counts failed checks, not tables: with --spin one table can add two, once for its exact
    // return and once for the played one.
    int bad = 0;
    for (const Paytable& table : PAYTABLES) bad += !check_return(table);
    if (has_argument("--cardshot")) co_await shoot_card(shell);
    if (has_argument("--cabinet")) co_await shoot_cabinet(shell);
    if (has_argument("--spin"))
        for (const Paytable& table : PAYTABLES) bad += !check_played(table);
    if (bad > 0)
        say("=== SLOTS: %d return(s) off contract ===", bad);
    else
        say("=== SLOTS OK (both floors return what they promise) ===");
    quit(0);
}

} // namespace

// The probe waits for frames between its steps, so it is started on the stage as a task instead of
// being run to its end here.
void SlotProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
