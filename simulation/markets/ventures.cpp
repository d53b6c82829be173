/*
 * Keeps a fixed number of funding rounds open, lets the founder buy a stake in one, and pays the
 * stake out years later. A round moves from `vc_rounds` to `venture_book` when it is backed, and
 * its payout multiple and exit month are settled at that moment. The monthly tick drops expired
 * rounds, refills the list and then cashes in the stakes that are due. Rolls depend on the seed,
 * the month and the round's id, so replaying a month gives the same results.
 */
#include "simulation/markets/ventures.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/ventures.h"
#include "simulation/founder/tax.h"
#include "simulation/state/dice.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

// A round opened in month 10 closes at 12: it can be backed in months 10 and 11, and the tick that
// sees month 12 drops it.
constexpr int ROUND_MONTHS = 2;

constexpr std::array<std::string_view, 16> FIRST_WORDS = {
    "Nova",     "Kestrel", "Halcyon", "Vantage",  "Orbit", "Lattice", "Ember",     "Cobalt",
    "Meridian", "Talis",   "Verdant", "Aperture", "Quill", "Salient", "Northwind", "Pallas"};
constexpr std::array<std::string_view, 8> SECOND_WORDS = {"Labs",       "Systems",    "Works", "Dynamics",
                                                          "Collective", "Industries", "Group", "Technologies"};

// The two picks use separate parts of the hash, so they vary independently: a hash of 37 gives 37
// % 16 = 5 and 37 / 16 % 8 = 2, "Lattice Works".
std::string firm_name(const Game& game, int id) {
    const uint32_t hash = stable_hash(fill("vcname:%d:%d", id, game._rng.signed_seed()));
    return fill("%s %s", FIRST_WORDS[hash % 16], SECOND_WORDS[hash / 16 % 8]);
}

void open_round(Game& game) {
    VentureRound round;
    // The id salts the rolls below, so rounds opened in the same month still differ; it has to be
    // taken before the first pick.
    round.id = game._next_venture++;
    const Db::VentureSector& sector =
        Db::VENTURE_SECTORS.at(month_pick(game, "vc", "sec", round.id, Db::VENTURE_SECTORS.size()));
    round.sector = sector.name;
    round.stage = Db::VENTURE_STAGE_ORDER[month_pick(game, "vc", "stg", round.id, Db::VENTURE_STAGE_ORDER.size())];
    round.name = fill("%s %s", firm_name(game, round.id), sector.name);
    round.ticket = Db::VENTURE_STAGES[round.stage].ticket;
    round.opened = game.months_elapsed;
    round.closes = game.months_elapsed + ROUND_MONTHS;
    game.vc_rounds.push_back(std::move(round));
}

// Pays the founder personally, not the company. The gain is measured against the ticket alone,
// because the fee was never part of `invested`. A stake that returns exactly its ticket counts as
// an exit, not as a sale for parts.
void exit_stake(Game& game, const VentureStake& stake) {
    const double back = stake.invested * stake.multiple;
    game.personal_cash += back;
    _book_gain(game, back, stake.invested, "a venture stake");
    if (back <= 0) {
        push_news(game, fill("%s wound up. The check is gone.", stake.name), "finance");
    } else if (back < stake.invested) {
        push_news(game,
                  fill("%s was sold for parts: %s back on %s.", stake.name, fmt_money(back), fmt_money(stake.invested)),
                  "finance");
    } else {
        push_news(game,
                  fill("%s exited at %.1fx: %s on a %s check.", stake.name, stake.multiple, fmt_money(back),
                       fmt_money(stake.invested)),
                  "finance");
        log_event(game, "deal", fill("%s exited at %.1fx.", stake.name, stake.multiple));
    }
}

double price_of(const VentureRound& round) { return round.ticket * (1 + Db::VENTURE_FEE); }

// What the stake will one day pay for each dollar: decided now, and better for firms that are further on.
double exit_multiple(const Game& game, const VentureRound& round) {
    const auto& ladder = Db::VENTURE_SECTORS[round.sector].mult;
    // The power pushes luck towards the low end: a roll of 0.5 becomes about 0.22, which on a
    // ladder of ten is step 2. The stage's skew is then added, and the clamp keeps the sum on the
    // ladder.
    const double luck = std::pow(month_roll(game, "vc", "out", round.id), 2.2);
    const int step = static_cast<int>(luck * static_cast<double>(ladder.size())) + Db::VENTURE_STAGES[round.stage].skew;
    return ladder[static_cast<size_t>(std::clamp(step, 0, static_cast<int>(ladder.size()) - 1))];
}

} // namespace

bool can_back(const Game& game, int round) {
    const auto found = std::ranges::find(game.vc_rounds, round, &VentureRound::id);
    return found != game.vc_rounds.end() && game.personal_cash >= price_of(*found);
}

bool back_venture(Game& game, int round_id) {
    if (!can_back(game, round_id)) return false;
    const auto found = std::ranges::find(game.vc_rounds, round_id, &VentureRound::id);
    // A copy, since the round is still read after `erase` has destroyed the original.
    const VentureRound round = *found;
    const Db::VentureStage& stage = Db::VENTURE_STAGES[round.stage];
    // Both ends count: for 3 to 5 years the span is 3, and a roll of 0.5 adds 1, giving 4 years or
    // 48 months. The roll stays below 1, so the upper end is never passed.
    const int span = stage.years[1] - stage.years[0] + 1;
    const int years = stage.years[0] + static_cast<int>(month_roll(game, "vc", "yr", round.id) * span);

    game.personal_cash -= price_of(round);
    game.venture_book.push_back({round.id, round.name, round.stage, round.ticket, exit_multiple(game, round),
                                 game.months_elapsed + years * 12});
    game.vc_rounds.erase(found);
    push_news(game, fill("Backed %s at %s: %s.", round.name, stage.name, fmt_money(round.ticket)), "finance");
    log_event(game, "deal", fill("Wrote a %s check into %s.", fmt_money(round.ticket), round.name));
    game.state_changed.emit();
    return true;
}

void _tick_vc(Game& game) {
    if (!game.configured) return;
    // Expired rounds go first, so that their places are filled again in the same tick.
    std::erase_if(game.vc_rounds, [&](const VentureRound& round) { return game.months_elapsed >= round.closes; });
    while (game.vc_rounds.size() < static_cast<size_t>(Db::VENTURE_OPEN)) open_round(game);

    // One test serves both the payout and the removal, so a stake is paid once and then leaves the
    // book.
    const auto due = [&](const VentureStake& stake) { return game.months_elapsed >= stake.exits; };
    for (const VentureStake& stake : game.venture_book)
        if (due(stake)) exit_stake(game, stake);
    std::erase_if(game.venture_book, due);
}

} // namespace quorvane
