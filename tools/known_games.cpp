/*
 * Brings games into a known state by playing the simulation itself: it founds a company, opens
 * businesses through the usual calls, advances months and finally sets the amounts that pages
 * should show. The order matters, since building needs cash first and further months would change
 * the closing amounts. business_of can add to such a game later, while known_pieces only makes
 * channel content and touches no game.
 */
#include "tools/known_games.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/creator.h"
#include "catalogue/scenarios.h"
#include "simulation/business/building.h"
#include "simulation/business/inventions.h"
#include "simulation/business/shelves.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/ventures.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"

#include <algorithm>

namespace quorvane {

namespace {

// On the first of the free plots, with the first lines that fit into its slots.
void add_unit(Game& game, std::string_view type, const std::vector<int>& free) {
    // Only the first plot is tried and a refusal is passed over silently, so a game may end up
    // with fewer businesses than were asked for.
    const int id = free.empty() ? -1 : _build_free(game, game.player(), type, free.front());
    if (id < 0) return;
    const std::vector<std::string> lines = assignable_for(game, *get_unit(game, id));
    // The smaller of both counts, so that the index is valid in slots and in lines: 4 slots and 2
    // lines fill slots 0 and 1.
    const size_t slots = std::min(get_unit(game, id)->slots.size(), lines.size());
    for (size_t slot = 0; slot < slots; ++slot) assign_slot(game, id, static_cast<int>(slot), lines[slot]);
}

// What a month leaves waiting for an answer is dropped at once, so no event, tax bill or audit is
// still open when the play ends. A finished game is not advanced any further.
void play_months(Game& game, int months) {
    for (int month = 0; month < months && !game.finished; ++month) {
        advance_month(game);
        game.pending_event.reset();
        game.tax_due.reset();
        game.pending_audit.reset();
    }
}

// Something of all that is traded: for the company, and with the founder's own money.
void invest_everywhere(Game& game) {
    // Both purses are filled first, so that the purchases below do not fail for want of money.
    game.player().cash += 1e12;
    game.personal_cash += 1e12;
    found_subsidiary(game, 50e6, "Retail");
    for (const Rival& rival : game.rivals) {
        buy_rival_shares(game, rival.name, rival.shares * 0.07);
        buy_bond(game, rival.name, 5e6);
    }
    buy_bond(game, "Treasury", 25e6);
    // Every second coin and every third penny stock: indices 0, 2, 4 and 0, 3, 6.
    for (size_t coin = 0; coin < game.coins.size(); coin += 2) buy_coin(game, game.coins[coin].id, 250e3);
    for (size_t stock = 0; stock < game.pennies.size(); stock += 3) buy_penny(game, game.pennies[stock].id, 10e3);
    for (const ForexPair& pair : game.forex) open_forex(game, pair.id, pair.rate > 1 ? 1 : -1, 100e3, 5);
    int side = 1;
    // The side flips before each bet, so the bets go -1, 1, -1 and so on.
    for (const Prediction& bet : game.predictions) bet_prediction(game, bet.id, side = -side, 1e6);
    // Backs the front round each time, so the loop counts on a successful call taking that round
    // off the list. A refused call ends it.
    while (!game.vc_rounds.empty() && back_venture(game, game.vc_rounds.front().id)) {
    }
}

// Designs on every product that people buy, under the longest names there can be.
void invent_everything(Game& game) {
    for (int model = 0; model < 3; ++model)
        for (const std::string_view base : brandable_ids(game))
            invent_product(game, fill("Featherstonehaugh Deluxe %d", game._next_invention), base, {});
}

// A home stands on the first free plot.
void settle_down(Game& game) {
    constexpr std::string_view HOME = "mansion_lake";
    buy_luxury(game, HOME);
    if (const std::vector<int> free = free_plots(game); !free.empty()) place_luxury(game, HOME, free.front());
}

} // namespace

// Looks, builds if nothing was found, and looks again, so a refused building ends in -1. The three
// months pass for the whole game, even when nothing was built.
int business_of(Game& game, std::string_view type) {
    const auto find = [&] {
        const auto found =
            std::ranges::find_if(game.player().units, [&](const Unit& unit) { return unit.type == type; });
        return found == game.player().units.end() ? -1 : found->id;
    };
    if (find() < 0) {
        add_unit(game, type, open_plots(game));
        play_months(game, 3);
    }
    return find();
}

void found_known_game(Game& game, std::string_view state) {
    // Set before anything is founded or played.
    game.no_autosave = true;
    game.player_name = state == "overfull" ? "Maximiliana Featherstonehaugh-Cholmondeley" : "Ada Winter";
    const std::string company =
        state == "overfull" ? "Featherstonehaugh & Cholmondeley Amalgamated Worldwide Holdings" : "Winter & Co";
    // A state that is no scenario gets the default rules; rules without a name select the 20
    // million below.
    const Db::RunRules rules = Db::SCENARIOS.has(state) ? Db::scenario_rules(Db::SCENARIOS[state]) : Db::RunRules();
    new_game(game, 7, rules.name.empty() ? 20e6 : rules.founding(), company, rules);
    game.configured = true;
    game.tutorial_seen = true;
    if (state == "creator") {
        game.mode = "influencer";
        game.self_creator = Channel{.niche = "gaming", .followers = Db::CREATOR_START_FANS};
    }
    // These begin today and are complete. A word that nobody knows goes on from here and is played
    // like "typical".
    if (state == "empty" || state == "creator" || Db::SCENARIOS.has(state)) return;

    // Neither a win nor the year may end it.
    game.goal_announced = game.deadline_off = true;
    // Comes before the building, which would otherwise have to be paid from the founding money
    // alone.
    game.player().cash += state == "overfull" ? 1e13 : 40e6;
    for (const std::string_view type : {"store", "farm", "factory", "mine", "supermarket", "lab", "hq", "cafe", "bank"})
        add_unit(game, type, free_plots(game, game.cities.front()));
    if (state == "overfull") {
        for (const Db::CountrySpec& country : Db::COUNTRIES) open_country(game, country.id);
        for (size_t city = 0; city < game.cities.size(); ++city) open_city(game, static_cast<int>(city));
        // Counts on across the rounds and is raised before use: with 3 cities the businesses go to
        // 1, 2, 0, 1.
        int city = 0;
        for (int round = 0; round < 6; ++round)
            for (const Db::BuildingSpec& spec : Db::BUILDINGS)
                add_unit(game, spec.id, free_plots(game, game.cities[++city % game.cities.size()]));
    }
    if (state == "overfull") invent_everything(game);
    // These 21 months and the 3 below make the two years. What "overfull" buys in between has
    // three months to move.
    play_months(game, 21);
    if (state == "overfull") {
        invest_everywhere(game);
        settle_down(game);
    }
    play_months(game, 3);

    if (state == "crisis") {
        // Goes through the catalogue in its order and stops buying once eight pieces are owned.
        for (const Db::LuxurySpec* piece : luxury_catalogue())
            if (game.luxuries.size() < 8 && piece->cost < 1e6) buy_luxury(game, piece->id);
        // Set after the last month, so that no income lifts the account again.
        game.player().cash = -2e6;
    }
    if (state == "overfull") {
        // Also after the last month, so that playing on cannot change these digits.
        game.player().cash = 987'654'321'098'765;
        game.personal_cash = 123'456'789'012'345;
        for (const Unit& unit : game.player().units) // a third, with the longest names there can be
            if (unit.id % 3 == 0) rename_unit(game, unit.id, fill("Netherwallop Grand Emporia %d", unit.id));
    }
}

// Dates count from now. The first piece has five figures, for now - 4 up to now, and the last of
// them equals its views, 38,500. The third leaps from 320 to 1,900 in its newest figure.
std::vector<ContentPiece> known_pieces(int now) {
    return {
        {.format = "video",
         .made = now - 4,
         .views = 38'500,
         .opening = 180'000,
         .earned = 26'400,
         .luck = 1.1,
         .topic = "playthrough",
         .plan = PlanScore{.reception = 7},
         .hist = {180'000, 122'000, 83'000, 56'000, 38'500},
         .fans = 2160},
        {.format = "documentary",
         .made = now - 1,
         .topic = "expedition",
         .ready = now + 2,
         .plan = PlanScore{.reception = 8},
         .state = "making"},
        {.format = "short",
         .made = now,
         .views = 1900,
         .opening = 1500,
         .earned = 30,
         .luck = 0.7,
         .topic = "reaction",
         .plan = PlanScore{.reception = 3},
         .hist = {1500, 900, 540, 320, 1900},
         .fans = 46,
         .viral = 3},
    };
}

} // namespace quorvane
