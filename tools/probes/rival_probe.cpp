// Who are the rivals after some years, and what becomes of their shares in a lifetime?
#include "catalogue/economy.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/markets/coins.h"
#include "simulation/rivals/rivals.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace quorvane {

namespace {

double sum_of(const std::map<std::string, double>& parts) {
    // The start value sets the type of the running sum: 0.0 keeps the fractions, where a plain 0
    // would cut each step down to a whole number.
    return std::accumulate(parts.begin(), parts.end(), 0.0,
                           [](double sum, const auto& part) { return sum + part.second; });
}
int premises_of(const FirmRow& firm) {
    return std::accumulate(firm.premises.begin(), firm.premises.end(), 0,
                           [](int sum, const auto& kind) { return sum + kind.second; });
}

void tell_firm(const Game& game, const FirmRow& firm) {
    const int premises = premises_of(firm);
    const FirmLean lean = firm_lean(firm.cat_rev);
    // Dividing by at least one lets a firm without premises show its whole revenue under "each".
    // The index points into game.rivals only for a rival, so the player's own row prints 0 for
    // size and traffic instead of looking there.
    say("%-26s %-14s rev %-12s prem %3d  each %-11s size %.2f  traf %.2f  %s%s", left(firm.name, 26), firm.kind,
        fmt_money_short(firm.revenue), premises, fmt_money_short(firm.revenue / std::max(premises, 1)),
        firm.mine ? 0 : game.rivals[firm.index].size, firm.mine ? 0 : rival_traffic(game, firm.index, 0),
        lean.cat.empty() ? "-" : fill("%s %.0f%%", lean.cat, lean.share * 100), firm.mine ? "   <- YOU" : "");
}

void tell_leaders(const Game& game, const std::vector<FirmRow>& firms) {
    say("-- leaders --");
    const auto leaders = market_leaders(game);
    // The walk goes over the fixed list of categories, not over the leaders found, so a category
    // without a leader still gets its line. The same holds for the premises below.
    for (const std::string_view cat : Db::RETAIL_CATS) {
        const auto leader = leaders.find(std::string(cat));
        if (leader == leaders.end())
            say("   %-12s (nobody)", cat);
        else
            say("   %-12s %-26s %s", cat, left(leader->second.name, 26), fmt_money_short(leader->second.revenue));
    }
    say("-- owns the most --");
    const auto crowns = premises_leaders(firms);
    for (const std::string_view type : CROWN_TYPES) {
        const auto crown = crowns.find(std::string(type));
        if (crown == crowns.end())
            say("   %-12s (none standing)", type);
        else
            say("   %-12s %-26s %d of %d", type, crown->second.name, crown->second.count, crown->second.total);
    }
}

void tell_directory(const Game& game) {
    const std::vector<FirmRow> firms = firm_directory(game);
    double revenue = 0;
    int homeless = 0;
    int idle = 0;
    double drift = 0;
    for (const FirmRow& firm : firms) {
        tell_firm(game, firm);
        revenue += firm.revenue;
        // The player's firm counts towards the total revenue but not towards the homeless, the
        // idle or the drift, which are about rivals.
        if (firm.mine) continue;
        homeless += premises_of(firm) == 0;
        idle += firm.revenue <= 0;
        // The drift is the widest gap between a rival's revenue and the sum of its categories, as
        // a part of that revenue. A revenue of 200 split into parts that add up to 199 gives
        // 0.005, printed as 0.5000%. Firms without revenue are passed over, as they would divide
        // by zero.
        if (firm.revenue > 0) drift = std::max(drift, std::abs(sum_of(firm.cat_rev) - firm.revenue) / firm.revenue);
    }
    tell_leaders(game, firms);
    say("-- %d firms, %s total, %d with no premises, %d with no revenue", firms.size(), fmt_money_short(revenue),
        homeless, idle);
    say("-- worst split-vs-total drift on a rival: %.4f%%", drift * 100);
}

constexpr std::array<int64_t, 3> SEEDS = {4242, 90210, 1337};
// Counted in months, as is the next one. Both together make 480 months, the forty years that the
// headings speak of.
constexpr int TEN_YEARS = 120;
constexpr int THIRTY_MORE = 360;

// Takes the value at a rank, without blending neighbours. The list must be sorted upwards and not
// empty, and tenths must stay below 10: with 24 values, 5 reads index 12 and 9 reads index 21,
// while 10 would read past the end.
double percentile(const std::vector<double>& sorted, size_t tenths) { return sorted[sorted.size() * tenths / 10]; }
double percent(size_t part, size_t whole) { return 100.0 * part / std::max<size_t>(whole, 1); }
// The low end belongs to the band and the high end does not, so bands that share a border neither
// overlap nor leave a gap: a multiple of exactly 0.9 is flat, not fallen.
size_t between(const std::vector<double>& values, double low, double high) {
    return std::ranges::count_if(values, [=](double value) { return value >= low && value < high; });
}

struct Spread {
    std::vector<double> ten;   // price multiples after ten years; 0 for a firm that is gone
    std::vector<double> forty; //
    size_t gone = 0;           // after forty
};

void add_rivals(Game& game, int64_t seed, Spread& spread) {
    new_game(game, seed);
    // A copy, because the months played below change the rivals in the game, and the first prices
    // are needed at both dates.
    const std::vector<Rival> start = game.rivals;
    // Looks the firm up by name at the moment of the call, so the same lambda serves after ten
    // years and after forty. A firm that is no longer found gives 0.
    const auto multiple = [&game](const Rival& before) {
        const Rival* now = rival_by_name(game, before.name);
        return now ? now->price / before.price : 0;
    };
    play_months(game, TEN_YEARS);
    for (const Rival& before : start)
        if (before.price > 0) spread.ten.push_back(multiple(before));
    play_months(game, THIRTY_MORE);
    for (const Rival& before : start) {
        const Rival* now = rival_by_name(game, before.name);
        spread.gone += !now;
        // A firm that is gone is kept whatever its first price was, since its multiple is 0
        // without a division. Each one counted in gone therefore has its own zero in forty, and
        // tell_forty_years relies on that when it subtracts.
        if (now && before.price <= 0) continue;
        spread.forty.push_back(multiple(before));
        if (!now) continue;
        // The floors under the starting figures prevent a division by zero. A firm that started
        // with revenue below 1 is compared with 1 instead.
        say("    %-22s price x%-8.1f size x%-6.2f rev x%-8.1f earn x%-8.1f qual %.0f->%.0f", left(now->name, 22),
            multiple(before), now->size / std::max(before.size, 0.001), now->revenue / std::max(before.revenue, 1.0),
            now->earnings / std::max(before.earnings, 1.0), before.quality, now->quality);
    }
}

void add_coins(Game& game, int64_t seed, std::vector<double>& multiples) {
    new_game(game, seed);
    const std::vector<Coin> start = game.coins;
    play_months(game, TEN_YEARS + THIRTY_MORE);
    for (const Coin& before : start) {
        if (before.price <= 0) continue;
        const Coin* now = coin_by_id(game, before.id);
        // A coin that can no longer be found enters as 0, which tell_coins counts among the dead.
        multiples.push_back(now ? now->price / before.price : 0);
    }
}

void tell_coins(const std::vector<double>& all) {
    if (all.empty()) return;
    const size_t died = std::ranges::count_if(all, [](double multiple) { return multiple <= 0.01; });
    // The dead lie inside the band below 0.9 and are taken out so that no coin counts twice.
    // Multiples of 0, 0.005 and 0.5 give two dead and one fallen.
    const size_t fell = between(all, 0, 0.9) - died;
    const size_t flat = between(all, 0.9, 1.5);
    const size_t rose = between(all, 1.5, INFINITY);
    say("\n=== TOKENS: same 40 years ===");
    say("  %d tokens   p10 %6.2fx  p50 %6.2fx  p90 %6.2fx", all.size(), percentile(all, 1), percentile(all, 5),
        percentile(all, 9));
    say("  DIED %d (%.0f%%)   fell %d (%.0f%%)   flat %d (%.0f%%)   rose %d (%.0f%%)", died, percent(died, all.size()),
        fell, percent(fell, all.size()), flat, percent(flat, all.size()), rose, percent(rose, all.size()));
}

void tell_ten_years(const std::vector<double>& all) {
    if (all.empty()) return;
    // Firms that were gone by then stand in the list as 0, so they are part of the lost here and
    // have no row of their own.
    const size_t lost = between(all, 0, 0.9);
    const size_t flat = between(all, 0.9, 1.5);
    const size_t rose = between(all, 1.5, 4);
    const size_t ran = between(all, 4, INFINITY);
    say("  --- AT TEN YEARS, the span a player actually holds ---");
    say("      p10 %5.2fx  p50 %5.2fx  p90 %5.2fx", percentile(all, 1), percentile(all, 5), percentile(all, 9));
    say("      lost %d (%.0f%%)  flat %d (%.0f%%)  rose %d (%.0f%%)  ran %d (%.0f%%)", lost, percent(lost, all.size()),
        flat, percent(flat, all.size()), rose, percent(rose, all.size()), ran, percent(ran, all.size()));
    say("  --- AT FORTY YEARS ---");
}

void tell_forty_years(const Spread& spread) {
    const std::vector<double>& all = spread.forty;
    const auto row = [&](std::string_view what, size_t count) {
        say("  %-16s  %3d  %4.0f%%", what, count, percent(count, all.size()));
    };
    row("FAILED", spread.gone);
    // The zeros of the failed firms fall into this band too. With 12 multiples below 0.9 and 5
    // firms gone, the rows read 5 failed and 7 fallen.
    row("fell (<0.9x)", between(all, 0, 0.9) - spread.gone);
    row("flat (0.9-1.5x)", between(all, 0.9, 1.5));
    row("rose (1.5-4x)", between(all, 1.5, 4));
    row("ran  (>4x)", between(all, 4, INFINITY));
}

void tell_spread(const Spread& spread) {
    say("  %d rivals over %d seeds", spread.forty.size(), SEEDS.size());
    // Needs the list sorted and not empty, as the last element is taken for the maximum.
    say("  p10 %6.2fx   p50 %6.2fx   p90 %6.2fx   max %6.2fx", percentile(spread.forty, 1), percentile(spread.forty, 5),
        percentile(spread.forty, 9), spread.forty.back());
    tell_ten_years(spread.ten);
    tell_forty_years(spread);
    say("\n  A market worth picking from has a fat left tail: most names go");
    say("  nowhere and a few run. If almost nothing falls, the choice is");
    say("  cosmetic and holding anything beats holding the best thing only");
    say("  by a margin nobody notices.");
}

} // namespace

void RivalProbe::run(Main& shell) {
    Game& game = shell.game;
    for (const int64_t seed : {4242, 90210}) {
        new_game(game, seed);
        // Eight years of months, played before the directory is read.
        play_months(game, 96);
        say("\n=== seed %d, year %d ===", seed, game.year);
        tell_directory(game);
    }
    quit(0);
}

void RivalProbe::spread(Main& shell) {
    say("=== RIVAL SPREAD: 40 years, no player ===");
    Spread spread;
    std::vector<double> coins;
    for (const int64_t seed : SEEDS) add_rivals(shell.game, seed, spread);
    for (const int64_t seed : SEEDS) add_coins(shell.game, seed, coins);
    // The pointers make this sort the lists themselves, not copies. It has to come after all seeds
    // are in and before the first tell, because percentile reads by rank.
    for (std::vector<double>* all : {&spread.ten, &spread.forty, &coins}) std::ranges::sort(*all);
    tell_coins(coins);
    if (spread.forty.empty())
        say("  no rivals survived to measure");
    else
        tell_spread(spread);
    quit(0);
}

} // namespace quorvane
