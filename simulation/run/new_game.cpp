/*
 * Starts a run and brings investors' money into it. new_game wipes the old run, seeds the
 * generators, splits the capital between founder and company, then fills the world around them:
 * city, rivals, films and the other markets. Worth is measured once all that stands, and listeners
 * are told last, so that they see a complete state. take_funding works on the player's company and
 * does nothing before one is founded.
 */
#include "simulation/run/new_game.h"

#include "base/clock.h"
#include "base/text.h"
#include "catalogue/rules.h"
#include "simulation/business/films.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/rivals/rival_month.h"
#include "simulation/rivals/rivals.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "simulation/state/founding.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace quorvane {

namespace {

// Short enough to survive as a plain number in a save.
uint64_t random_seed() {
    std::random_device device;
    // Two 32-bit draws make 64 bits; dropping 11 leaves 53, the width up to which a double holds
    // whole numbers exactly.
    return (uint64_t{device()} << 32 | device()) >> 11;
}

// What goes into the company: at least enough to open something, never more than there is.
double founding_stake(const Db::RunRules& rules, double wanted) {
    const double capital = rules.capital();
    // Written as a negation so that NaN falls back to the usual stake too.
    if (!(wanted > 0)) wanted = rules.founding();
    double starter = 0;
    for (const std::string_view type : Db::BUILD_ORDER) {
        const double cost = Db::BUILDINGS[type].cost;
        if (cost > 0 && (starter == 0 || cost < starter)) starter = cost;
    }
    // With a capital of 100,000 and a cheapest business of 150,000 the floor is 100,000, so the
    // whole capital goes in.
    const double floor = std::min(starter, capital);
    return std::clamp(std::max(wanted, floor), std::min(Db::MIN_FOUNDING, capital * 0.5), capital);
}

// What the founder chose before the run began outlives the reset.
void reset_run(Game& game, const Db::RunRules& rules) {
    Run fresh;
    fresh.configured = game.configured;
    fresh.player_name = game.player_name;
    fresh.avatar = game.avatar;
    fresh.company_logo = game.company_logo;
    fresh.difficulty = game.difficulty;
    fresh.rules = rules.empty() ? Db::preset_rules(game.difficulty) : rules;
    fresh.active_slot = claim_free_slot();
    // Replaces only the Run part; what Game itself adds stays. The founder's choices have to be
    // copied out before this line.
    static_cast<Run&>(game) = std::move(fresh);
    ++game.run_serial;
}

} // namespace

void new_game(Game& game, int64_t rng_seed, double founding, std::string_view company_name,
              const Db::RunRules& custom_rules, bool split_as_told) {
    // Copies: the caller may pass the name and the rules of the run that ends here.
    const std::string name(company_name);
    reset_run(game, Db::RunRules(custom_rules));
    game._rng.set_seed(rng_seed >= 0 ? static_cast<uint64_t>(rng_seed) : random_seed());
    const uint64_t seed = game._rng.seed();
    game.run_id = fill("%d-%d", game._rng.signed_seed(), wall_seconds());
    _open_markets(game);

    const double stake = split_as_told ? founding : founding_stake(game.rules, founding);
    game.personal_cash = game.rules.capital() - stake;
    game.companies.push_back(_make_company(game, name, stake, true));

    _build_city(game);
    game.world_repair_rev = 2;
    _spawn_rivals(game);
    _spawn_magnates(game);
    // Both seeds derive from the run's, so the same rng_seed brings these two sequences back as
    // well.
    game._slot_rng.set_seed(seed ^ SLOT_DICE);
    game._film_rng.set_seed(seed + FILM_OFFSET);
    for (int film = 0; film < 4; ++film) _release_film(game);
    _spawn_coins(game);
    _spawn_pennies(game);
    _spawn_forex(game);

    _seed_rival_valuations(game);
    game._year_worth_anchor = personal_worth(game);
    _seed_trophies(game);

    log_event(game, "founding", fill("%s founded with %s of capital.", name, fmt_money(stake)));
    push_news(game, fill("%d: %s founded with %s. You hold %s personally.", game.year, name, fmt_money(stake),
                         fmt_money(game.personal_cash)));
    game.state_changed.emit();
}

void take_funding(Game& game, double amount, double stake_fraction, std::string_view round_name) {
    if (game.companies.empty() || !(amount > 0) || !std::isfinite(amount)) return;
    // Below 0.9 the divisor in the next step stays above 0.1, so a round issues fewer than nine
    // new shares for each old one.
    if (!(stake_fraction > 0) || !(stake_fraction < 0.9)) return;
    Company& co = game.player();
    // The shares are new ones and must make up the fraction of the enlarged total: 1,000,000
    // shares and 0.2 give 250,000, a fifth of 1,250,000.
    const double sold = co.shares_out * stake_fraction / (1 - stake_fraction);
    co.shares_out += sold;
    // Keeps the highest price per share paid so far; 500,000 for 250,000 shares is 2.
    co.investors_paid = std::max(co.investors_paid, amount / std::max(sold, 1.0));
    earn(co, amount, For::CAPITAL);
    if (game.months_elapsed == 0) game._year_worth_anchor = personal_worth(game); // what a run begins with is no gain
    const std::string money = fmt_money(amount);
    push_news(game,
              fill("%s closed: %s for %.0f%% of the company. Their money, your problem now.", round_name, money,
                   stake_fraction * 100),
              "finance");
    log_event(game, "finance",
              fill("%s: raised %s for %.0f%% of the company.", round_name, money, stake_fraction * 100));
    game.state_changed.emit();
}

} // namespace quorvane
