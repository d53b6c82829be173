/*
 * Starts a run from a seed, a stake and a set of rules, and holds the building blocks for markets,
 * companies and funding. The old run is replaced first and the dice are seeded next, since the
 * world is built from them; the player's company comes before the city and the rivals. Per-product
 * lists, in the game and in each company, are filled in the order of `all_ids()` and must grow
 * together.
 */
#include "simulation/new_game.h"

#include "base/clock.h"
#include "base/text.h"
#include "simulation/books.h"
#include "simulation/coins.h"
#include "simulation/equity.h"
#include "simulation/films.h"
#include "simulation/forex.h"
#include "simulation/format.h"
#include "simulation/fortune.h"
#include "simulation/news.h"
#include "simulation/pennies.h"
#include "simulation/rival_month.h"
#include "simulation/rivals.h"
#include "simulation/save_slots.h"
#include "simulation/trophies.h"
#include "simulation/world.h"

#include <algorithm>
#include <cmath>
#include <random>

namespace quorvane {

namespace {

// Short enough to survive as a plain number in a save.
uint64_t random_seed() {
    // The shift leaves 53 of 64 bits, the widest whole number that a double holds exactly.
    std::random_device device;
    return (uint64_t{device()} << 32 | device()) >> 11;
}

// What goes into the company: at least enough to open something, never more than there is.
double founding_stake(const Db::RunRules& rules, double wanted) {
    const double capital = rules.capital();
    // Written as a negation so that NaN falls back to the default too, along with zero and
    // negative wishes.
    if (!(wanted > 0)) wanted = rules.founding();
    double starter = 0;
    for (const std::string_view type : Db::BUILD_ORDER) {
        const double cost = Db::BUILDINGS[type].cost;
        if (cost > 0 && (starter == 0 || cost < starter)) starter = cost;
    }
    // Capping at the capital keeps the stake payable: with a capital of 200, a cheapest building
    // of 300 and a wish of 50, the floor is 200 and all of it goes into the company. The lower
    // bound below is at most half the capital, so the clamp's limits stay in order.
    const double floor = std::min(starter, capital);
    return std::clamp(std::max(wanted, floor), std::min(MIN_FOUNDING, capital * 0.5), capital);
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
    fresh.active_slot = first_free_slot();
    // Assigning through the base replaces only the `Run` part; whatever `Game` adds to it stays in
    // place.
    static_cast<Run&>(game) = std::move(fresh);
    ++game.run_serial;
}

} // namespace

void new_game(Game& game, int64_t rng_seed, double founding, std::string_view company_name,
              const Db::RunRules& custom_rules) {
    // Copies: the caller may pass the name and the rules of the run that ends here.
    const std::string name(company_name);
    reset_run(game, Db::RunRules(custom_rules));
    // Zero is a valid seed; only a negative one asks for a random run.
    game._rng.set_seed(rng_seed >= 0 ? static_cast<uint64_t>(rng_seed) : random_seed());
    const uint64_t seed = game._rng.seed();
    game.run_id = fill("%d-%d", game._rng.signed_seed(), wall_seconds());
    _open_markets(game);

    const double stake = founding_stake(game.rules, founding);
    // Stake and personal cash add up to the rules' capital, so the founder starts with no more
    // than that.
    game.personal_cash = game.rules.capital() - stake;
    game.companies.push_back(_make_company(game, name, stake, true));

    _build_city(game);
    game.world_repair_rev = 2;
    _spawn_rivals(game);
    _spawn_magnates(game);
    // Slots and films get dice of their own, derived from the seed, so their rolls don't shift the
    // main sequence. The film dice must be set before the first release.
    game._slot_rng.set_seed(seed ^ SLOT_DICE);
    game._film_rng.set_seed(seed + FILM_OFFSET);
    for (int film = 0; film < 4; ++film) _release_film(game);
    _spawn_coins(game);
    _spawn_pennies(game);
    _spawn_forex(game);

    _seed_rival_valuations(game);
    // Measured once the holdings and rival valuations are set up, as the starting point for the
    // year's worth.
    game._year_worth_anchor = personal_worth(game);
    _seed_trophies(game);

    log_event(game, "founding", fill("%s founded with %s of capital.", name, fmt_money(stake)));
    push_news(game, fill("%d: %s founded with %s. You hold %s personally.", game.year, name, fmt_money(stake),
                         fmt_money(game.personal_cash)));
    game.state_changed.emit();
}

// Sells new shares for cash and leaves the owner's count alone, so the owner is diluted. Does
// nothing without a company, for an amount that isn't positive and finite, or for a fraction
// outside 0 to 0.9, both ends excluded.
void take_funding(Game& game, double amount, double stake_fraction, std::string_view round_name) {
    if (game.companies.empty() || !(amount > 0) || !std::isfinite(amount)) return;
    if (!(stake_fraction > 0) || !(stake_fraction < 0.9)) return;
    Company& co = game.player();
    // The fraction is of the enlarged total: for 20% of 1,000 shares, 1,000 * 0.2 / 0.8 = 250 are
    // issued, and 250 of 1,250 is 20%.
    co.shares_out += co.shares_out * stake_fraction / (1 - stake_fraction);
    co.cash += amount;
    const std::string money = fmt_money(amount);
    push_news(game,
              fill("%s closed: %s for %.0f%% of the company. Their money, your problem now.", round_name, money,
                   stake_fraction * 100),
              "finance");
    log_event(game, "finance",
              fill("%s: raised %s for %.0f%% of the company.", round_name, money, stake_fraction * 100));
    game.state_changed.emit();
}

void _open_markets(Game& game) {
    for (auto* list : {&game.market_price, &game.share_of_market, &game._market_flow, &game._market_pressure})
        list->clear();
    for (const int product : game.products.all_ids()) _open_market(game, product);
}

// Appends one entry to all four market lists; skipping one would shift the later products in it.
void _open_market(Game& game, int product) {
    game.market_price.push_back(Db::base_price(game.products, product));
    game.share_of_market.push_back(0);
    game._market_flow.push_back(0);
    game._market_pressure.push_back(0);
}

// Returns the company without adding it to the game, which is left to the caller. The player is
// always id 0 and uses up no number from the counter. The owner starts with all shares, priced so
// that together they equal the capital.
Company _make_company(Game& game, std::string_view name, double capital, bool is_player) {
    Company co;
    co.id = is_player ? 0 : game._next_co_id++;
    co.name = name;
    co.is_player = is_player;
    co.cash = capital;
    co.shares_out = START_SHARES;
    co.owner_shares = START_SHARES;
    co.share_price = capital / START_SHARES;
    co.rec = _blank_rec(game);
    for (const int product : game.products.all_ids()) _add_product(game, co, product);
    return co;
}

// Adds one entry to each per-product list, so calls must follow the order of the products. An
// invented product starts with 0.6 of the usual tech and a brand of 1 instead of 5.
void _add_product(const Game& game, Company& co, int product) {
    const bool invented = game.products[product].own;
    co.stock.push_back({0, Db::base_price(game.products, product), Db::MARKET_QUALITY});
    co.tech.push_back(Db::STARTING_TECH * (invented ? 0.6 : 1));
    co.brand.push_back(invented ? 1 : 5);
    co.ad_budget.push_back(0);
    co.ad_manual.push_back(false);
    co.auto_buy.push_back(true);
    co.auto_sell.push_back(true);
    co.used.push_back(0);
}

} // namespace quorvane
