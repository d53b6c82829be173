/*
 * Runs the month of software houses, TV channels, AI labs, social platforms and agencies, and
 * answers what they are worth to the rest of the company. Each tick walks the unit's slots, skips
 * those without a matching line of work, and books income through the money functions. Progress,
 * adoption and audience stay in the slot from month to month, so a business builds up before it
 * earns in full. Finished AI models and house accounts also act beyond their unit, through
 * ai_effect() and agency_house_rate().
 */
#include "simulation/business/digital.h"

#include "base/text.h"
#include "simulation/business/effects.h"
#include "simulation/business/marketing.h"
#include "simulation/business/services.h"
#include "simulation/business/shelves.h"
#include "simulation/business/trade_counts.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Pays a month of development as far as the cash reaches; returns what was paid.
double develop(Company& co, Unit& unit, double burn) {
    // With 40 in cash a burn of 100 pays 40; a company in debt pays 0 and development stands
    // still.
    const double paid = std::min(burn, std::max(0.0, co.cash));
    pay(co, paid, For::RESEARCH, &unit);
    return paid;
}

void train(Game& game, Company& co, Unit& lab, UnitSlot& slot, const Db::AiModel& model) {
    const double paid = develop(co, lab, model.burn);
    // Progress follows the share of the burn that was paid: half the burn on a 10-month model adds
    // 0.05. The lower bounds of 1 prevent a division by zero.
    slot.progress = std::min(1.0, slot.progress + paid / std::max(model.burn, 1.0) / std::max(model.train, 1));
    slot.util = slot.progress;
    // _tick_ai() calls this only below full progress, so the news comes once.
    if (paid > 0 && slot.progress >= 1 && co.is_player)
        push_news(game, fill("%s is trained and licensing.", model.name));
}

void license(Game& game, Company& co, Unit& lab, UnitSlot& slot, const Db::AiModel& model) {
    const double income = licence_income(game, model) * game.economy * game.rules.demand_mult();
    // Maintenance is not limited to the cash at hand, unlike the burn in develop().
    const double maintenance = model.burn * Db::AI_MAINTENANCE_SHARE;
    earn(co, income, For::SALES, &lab);
    pay(co, maintenance, For::RESEARCH, &lab);
    slot.revenue = income;
    slot.util = 1;
}

// Advertising earns now and drives the audience away.
void run_feed(Game& game, Company& co, Unit& platform, UnitSlot& slot, const Db::SocialFeed& feed, double cap) {
    const double load = std::clamp(slot.load, 0.0, 1.0);
    double audience = std::max(0.0, slot.audience);
    // Growth closes part of the gap to the cap, and less of it the more advertising runs: a load
    // of 0.25 keeps three quarters of the growth, a load of 1 none. Churn then works on the
    // audience after growth.
    audience += (cap - audience) * Db::SOCIAL_GROWTH * (1 - load);
    audience -= audience * Db::SOCIAL_CHURN * load;
    // When the cap falls, for instance because rivals crowd the feed, the audience is cut to it at
    // once.
    slot.audience = std::min(std::max(0.0, audience), cap);

    const double income = slot.audience * feed.arpu * load * game.economy * game.rules.demand_mult();
    earn(co, income, For::SALES, &platform);
    slot.revenue = income;
    slot.sold = slot.audience;
    slot.util = load;
}

} // namespace

void _tick_software(Game& game, Company& co, Unit& unit) {
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        const Db::SoftwareProduct& product = Db::SOFTWARE_PRODUCTS[slot.product.id()];
        if (product.id.empty()) continue;
        if (slot.progress < 1) {
            if (develop(co, unit, product.burn) > 0)
                slot.progress = std::min(1.0, slot.progress + 1.0 / std::max(product.dev_months, 1));
            slot.util = slot.progress;
            if (slot.progress >= 1 && co.is_player) push_news(game, fill("%s shipped %s.", unit.name, product.name));
            // The month that completes a product brings no sales; they begin with the next tick.
            continue;
        }
        // Adoption closes a fixed share of what is missing, so it slows down near 1: a rate of 0.1
        // would give 0.1, then 0.19.
        slot.adopt = std::clamp(slot.adopt + Db::SOFTWARE_ADOPT_RATE * (1 - slot.adopt), 0.0, 1.0);
        _book_service(co, unit, slot, product.arr * slot.adopt * game.economy, 0);
        slot.util = slot.adopt;
    }
}

void _tick_tv(Game& game, Company& co, Unit& unit) {
    // Advertising swings more than twice as hard as the economy: 1.1 gives 1.22 and 0.9 gives
    // 0.78, within the limits of 0.3 and 1.8.
    const double ad_market = std::clamp(1 + (game.economy - 1) * 2.2, 0.3, 1.8);
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        const Db::TvShow& show = Db::TV_SHOWS[slot.product.id()];
        if (show.id.empty()) continue;
        slot.audience = std::clamp(slot.audience + show.ramp * (1 - slot.audience), 0.0, 1.0);
        // The programme costs a share of its full revenue, not of what the present audience
        // brings, so a new show can run at a loss.
        const double bill = show.bill * show.arr;
        pay(co, bill, For::CAPITAL); // booked as the cost of the programme
        _book_service(co, unit, slot, show.arr * slot.audience * ad_market, bill);
        slot.sold = slot.audience;
        slot.util = slot.audience;
    }
}

void _tick_ai(Game& game, Company& co, Unit& unit) {
    for (UnitSlot& slot : unit.slots) {
        const Db::AiModel& model = Db::AI_MODELS[slot.product.id()];
        if (model.id.empty()) continue;
        // The branch is chosen before training, so a model finished this month earns licences from
        // the next.
        if (slot.progress < 1)
            train(game, co, unit, slot, model);
        else
            license(game, co, unit, slot, model);
    }
}

void _tick_social(Game& game, Company& co, Unit& unit) {
    // Four reachable cities make the factor for reach 1, and a plot with traffic 1 leaves the cap
    // as it is; traffic 2 adds 15%.
    const double market = Db::SOCIAL_CAP_PER_SLOT * reachable_cities(game) / 4 * city_of(game, unit).wealth *
                          (0.85 + 0.15 * plot_of(game, unit).traffic);
    double goodwill = 0;
    for (UnitSlot& slot : unit.slots) {
        const Db::SocialFeed& feed = Db::SOCIAL_FEEDS[slot.product.id()];
        if (feed.id.empty()) continue;
        const double cap = market * feed.reach * feed_crowding(game, feed.id);
        run_feed(game, co, unit, slot, feed, cap);
        // Reads the audience and load that run_feed() has just stored, so it must follow that
        // call. Only the best feed counts, and full advertising leaves no goodwill.
        if (cap > 0) goodwill = std::max(goodwill, feed.goodwill * slot.audience / cap * (1 - slot.util));
    }
    if (goodwill <= 0) return;
    for (const int product : shelf_products(game)) {
        double& brand = co.brand[static_cast<size_t>(product)];
        brand = std::clamp(brand + goodwill * Db::SOCIAL_BRAND_GAIN, 0.0, 100.0);
    }
}

void _tick_agency(Game& game, Company& co, Unit& unit) {
    for (UnitSlot& slot : unit.slots) {
        // House accounts come back empty here and earn no fee; their use is the discount in
        // agency_house_rate().
        const std::string_view client = account_of(CLIENT_ACCOUNT, slot.product.id());
        if (client.empty()) continue;
        const Rival* rival = rival_by_name(game, client);
        // A client that is no longer among the rivals pays 0, while the slot keeps its account.
        const double fee = rival ? account_fee(game, *rival) : 0;
        earn(co, fee, For::SALES, &unit);
        slot.revenue = fee;
        slot.util = fee / Db::AGENCY_FEE_CAP;
    }
}

// Several models of one kind do not add up, and one still in training counts for nothing.
double ai_effect(const Company& co, std::string_view kind) {
    double best = 0;
    for (const Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::AI_LAB) continue;
        for (const UnitSlot& slot : unit.slots) {
            const Db::AiModel& model = Db::AI_MODELS[slot.product.id()];
            if (slot.progress >= 1 && model.effect == kind) best = std::max(best, model.power);
        }
    }
    return best;
}

// Adds month by month as train() does, instead of dividing, so both round alike. A 4-month model
// at 0.5 needs 2 more.
int months_to_train(const Db::AiModel& model, double progress) {
    int months = 0;
    progress = std::max(progress, 0.0); // a damaged save may say less, and would be counted up for ever
    for (; progress < 1; ++months) progress += 1.0 / std::max(model.train, 1);
    return months;
}

double licence_income(const Game& game, const Db::AiModel& model) {
    return model.licence * (Db::AI_LICENCE_BASE + Db::AI_LICENCE_PER_RIVAL * static_cast<double>(game.rivals.size()));
}

double feed_crowding(const Game& game, std::string_view feed) {
    const int position = Db::SOCIAL_FEEDS.index(feed);
    // An unknown feed counts as one platform, which gives a factor of 1. With a power of 0.5, four
    // platforms would keep half each.
    const int platforms = position < 0 ? 1 : trade_counts(game).feeds[static_cast<size_t>(position)];
    return std::pow(std::max(1, platforms), -Db::FEED_CROWDING_POWER);
}

std::string_view account_of(std::string_view kind, std::string_view line) {
    // "house:tea" asked for "house:" gives "tea". The result points into `line` and lives no
    // longer than its text.
    return line.starts_with(kind) ? line.substr(kind.size()) : std::string_view();
}

double agency_fee(const Rival& client) {
    return std::clamp(Db::AGENCY_COMMISSION * rival_ad_spend(client), 0.0, Db::AGENCY_FEE_CAP);
}

double account_fee(const Game& game, const Rival& client, int more) {
    const auto& clients = trade_counts(game).clients;
    const auto found = clients.find(client.name);
    const int accounts = found == clients.end() ? 0 : found->second;
    // The client's one fee is split among its accounts: 9,000 with two accounts and one more to
    // come is 3,000 each. The bound of 1 covers a client without accounts.
    return agency_fee(client) / std::max(accounts + more, 1);
}

double agency_house_rate(const Game& game, const Company& co, int product) {
    // Spares companies without an agency the walk through their units.
    if (!effects_of(game, co).has_agency) return 0;
    const std::string_view id = game.products[product].id;
    for (const Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::AGENCY) continue;
        // account_of() gives an empty text for client accounts, which would match a product
        // without an id but for the first test.
        for (const UnitSlot& slot : unit.slots)
            if (!id.empty() && account_of(HOUSE_ACCOUNT, slot.product.id()) == id) return Db::AGENCY_HOUSE_DISCOUNT;
    }
    return 0;
}

// Names are copied, so the set outlives changes to the slots, and a client with several accounts
// appears once.
std::set<std::string, std::less<>> _agency_clients(const Game& game) {
    std::set<std::string, std::less<>> clients;
    if (game.companies.empty()) return clients;
    for (const Unit& unit : game.player().units) {
        if (unit.type.kind() != Db::Kind::AGENCY) continue;
        for (const UnitSlot& slot : unit.slots)
            if (const std::string_view client = account_of(CLIENT_ACCOUNT, slot.product.id()); !client.empty())
                clients.emplace(client);
    }
    return clients;
}

} // namespace quorvane
