/*
 * Draws at most one card a month and sees it through to its result. _tick_events picks a card,
 * rests it and its kin, fixes its scale and target, and either applies it at once or leaves it
 * pending for resolve_event. The answer is measured by comparing the game before and after it.
 * Forecasts take the same path: known_cost answers the card in a copy of the run, so they follow
 * the rules of the real answer. The pending event, the cooldown marks and the random generator in
 * the game tie these steps together.
 */
#include "simulation/events/events.h"

#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/event_state.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/posts.h"
#include "simulation/state/run_record.h"
#include "simulation/state/speed.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

constexpr double FEWEST_TAKINGS = 250'000;  // a company charge is never based on less
constexpr double INSURANCE_PREMIUM = 0.004; // of the month's revenue, after a claim
constexpr double PATENT_ROYALTY = 0.01;     // of the month's revenue, for a licensed patent
constexpr int FEW_SITES = 3;                // beyond them, cards about sites come more often

// How well the founder's name protects them.
double standing(const Game& game) { return std::clamp(luxury_effect(game, Db::Perk::STANDING), 0.0, 0.45); }

std::string_view group_of(const Db::EventSpec& spec) { return Db::EVENT_GROUP[spec.cat].group; }

// A mark names the first month that is free again: with 12, the key rests through month 11 and no
// longer in month 12.
bool resting(const Game& game, std::string key) {
    const auto until = game._event_cooldown.find(key);
    return until != game._event_cooldown.end() && until->second > game.months_elapsed;
}

// Category, severity and group share one map, and the prefixes keep their keys apart. The card's
// own "id:" mark is left out here because it only moves a card to the second choice in draw_card.
bool resting(const Game& game, const Db::EventSpec& spec) {
    const std::string_view group = group_of(spec);
    return resting(game, std::string(spec.cat)) || resting(game, "sev:" + std::string(spec.severity)) ||
           (!group.empty() && resting(game, "grp:" + std::string(group)));
}

bool out_of_season(const Db::EventSpec& spec, int month) {
    if (spec.season == Db::Season::ANY) return false;
    // Winter runs from November to March; the other season from May to September.
    return spec.season == Db::Season::WINTER ? month > 3 && month < 11 : month < 5 || month > 9;
}

struct Card {
    const Db::EventSpec* spec = nullptr;
    double weight = 0;
};
// total has to equal the sum of the weights for the draw to be fair, so cards go in through add.
struct Pool {
    std::vector<Card> cards;
    double total = 0;

    void add(const Db::EventSpec& spec, double weight) {
        cards.push_back({&spec, weight});
        total += weight;
    }
};

// The card that the month draws, or null. Cards that came up within the last years are drawn only for want of others.
const Db::EventSpec* draw_card(Game& game) {
    // What a card needs is tested once for all cards that need it.
    std::array<std::optional<bool>, static_cast<size_t>(Db::Needs::CHANNEL) + 1> met;
    // Standing ends at 0.45, so harmful cards keep at least 73% of their weight.
    const double damped = 1 - 0.6 * standing(game);
    // Three sites or fewer give 1, eight give 1.25, and 23 or more give 2. The cast to int
    // matters, as an unsigned size below three would wrap to a huge number.
    const double crowded = 1 + std::clamp((static_cast<int>(game.player().units.size()) - FEW_SITES) * 0.05, 0.0, 1.0);
    Pool fresh;
    Pool stale;
    for (const Db::EventSpec& spec : Db::EVENTS) {
        if (resting(game, spec) || out_of_season(spec, game.month)) continue;
        // The result is shared by all cards with the same need, so _event_eligible must go by
        // nothing in the spec but needs. The array ends at CHANNEL, which has to stay the highest
        // value.
        std::optional<bool>& eligible = met[static_cast<size_t>(spec.needs)];
        if (!eligible) eligible = _event_eligible(game, spec);
        double weight = spec.weight;
        if (spec.nature == Db::Nature::NEGATIVE) weight *= damped;
        if (spec.scales) weight *= crowded;
        if (*eligible && weight > 0) (resting(game, "id:" + std::string(spec.id)) ? stale : fresh).add(spec, weight);
    }
    const Pool& pool = fresh.total > 0 ? fresh : stale;
    if (pool.cards.empty()) return nullptr;
    // Weights of 2, 3 and 5 with a draw of 0.4 start at 4; the first card leaves 2, the second
    // takes it below zero and is chosen.
    double left = game._rng.uniform() * pool.total;
    for (const Card& card : pool.cards)
        if ((left -= card.weight) <= 0) return card.spec;
    // Rounding can leave a tiny remainder after the last card, and then the first one is taken.
    return pool.cards.front().spec;
}

void rest(Game& game, const Db::EventSpec& spec) {
    const int wait = Db::EVENT_COOLDOWN[spec.severity].months;
    const int now = game.months_elapsed;
    MonthMarks& until = game._event_cooldown;
    until[std::string(spec.cat)] = now + wait;
    until["sev:" + std::string(spec.severity)] = now + wait;
    until["id:" + std::string(spec.id)] = now + Db::EVENT_REPEAT;
    if (const std::string_view group = group_of(spec); !group.empty())
        until["grp:" + std::string(group)] = now + Db::EVENT_GROUP_WAIT;
    // A crisis also holds back major cards for half its own wait, rounded down: 9 months give 4.
    if (spec.severity == "crisis") until["sev:major"] = now + wait / 2;
}

void ask(Game& game, const Db::EventSpec& spec, PendingEvent card) {
    // The funds are noted as they stand when the card is raised, with overdrawn accounts counted
    // as zero.
    card.purse = std::max(0.0, game.personal_cash);
    card.till = std::max(0.0, game.cash());
    card.room = co_credit_room(game, game.player());
    // The card is stored before the signals go out, so listeners find it pending.
    game.pending_event = std::move(card);
    if (spec.severity != "minor") set_speed(game, 0);
    game.event_raised.emit(std::string(spec.id));
    game.state_changed.emit();
}

// What an answer is measured by.
EventOutcome measure(const Game& game) {
    EventOutcome now;
    now.cash = game.cash();
    now.personal = game.personal_cash;
    now.worth = personal_worth(game);
    now.stock = inventory_value(game);
    now.crypto = crypto_value(game);
    now.holdings = investments_value(game);
    now.brand = _average_brand(game);
    now.prices = _shelf_prices(game.player());
    return now;
}

// What goes on after an answer: closed doors, empty posts, charges, and what is known and remembered.
std::vector<double> aftermath(const Game& game) {
    // The list is compared as a whole by resolve_event, so values must be added in a fixed order.
    // A unit or channel that vanishes changes the length and counts as a difference too.
    std::vector<double> marks = game.player().tech;
    for (const Company& co : game.companies)
        for (const Unit& unit : co.units) {
            marks.push_back(unit.idle_until);
            for (const UnitSlot& slot : unit.slots) marks.push_back(slot.product.empty());
        }
    for (const Rival& rival : game.rivals) marks.push_back(rival.grudge);
    marks.insert(marks.end(), {double(game.insurance_until), double(game.royalty_until), game.tax_heat});
    if (const auto& channel = game.self_creator) marks.insert(marks.end(), {channel->followers, channel->goodwill});
    return marks;
}

// The list must not be empty, or the range would end at -1. The result refers into the list, which
// has to outlive its use.
template <class List> const auto& any_of(Game& game, const List& list) {
    return list[static_cast<size_t>(game._rng.whole(0, static_cast<int>(list.size()) - 1))];
}

} // namespace

const Db::EventSpec& event_spec(std::string_view id) { return Db::EVENTS[id]; }

// Looks through every company in the game, while the SITES need asks only about the player's own.
bool _owns_type(const Game& game, std::initializer_list<std::string_view> kinds) {
    for (const Company& co : game.companies)
        for (const Unit& unit : co.units)
            if (std::ranges::find(kinds, std::string_view(unit.type)) != kinds.end()) return true;
    return false;
}

bool _event_eligible(const Game& game, const Db::EventSpec& spec) {
    // The thresholds are shares of the rules' capital: at 1,000,000, cash must exceed 100,000 and
    // crypto 2,000. The floor of 1 keeps them above zero.
    const double capital = std::max(game.rules.capital(), 1.0);
    const auto in_cash = [&] { return game.cash() > 0.1 * capital; };
    const auto in_trade = [&] { return statement(game, 12).revenue > 0.1 * capital; };
    switch (spec.needs) {
    case Db::Needs::NOTHING:
        return true;
    case Db::Needs::SITES:
        return !game.player().units.empty();
    case Db::Needs::STOCK:
        return inventory_value(game) > 0.02 * capital;
    case Db::Needs::RETAIL:
        return !shelf_products(game).empty();
    case Db::Needs::CRYPTO:
        return crypto_value(game) > 0.002 * capital;
    case Db::Needs::HOLDINGS:
        return investments_value(game) > 0.02 * capital;
    case Db::Needs::CASH:
        return in_cash();
    case Db::Needs::PAYROLL:
        return in_cash() && !game.player().units.empty();
    case Db::Needs::REVENUE:
        return in_trade();
    case Db::Needs::EXECUTIVE:
        return in_trade() && has_executives(game.player());
    case Db::Needs::LUXURY:
        return !game.luxuries.empty();
    case Db::Needs::CASINO:
        return _owns_type(game, {"casino"});
    case Db::Needs::KITCHEN:
        return _owns_type(game, {"restaurant", "cafe"});
    case Db::Needs::DOCKS:
        return _owns_type(game, {"seaport", "logistics", "warehouse"});
    case Db::Needs::WEALTHY:
        return personal_worth(game) > 4 * capital;
    case Db::Needs::POCKET:
        return game.personal_cash > 0.02 * capital;
    case Db::Needs::CHANNEL:
        return game.self_creator.has_value();
    }
    return true;
}

double _event_scale(Game& game, const Db::EventSpec& spec) {
    const Db::EventSeverity& band = Db::EVENT_SEVERITY[spec.severity];
    // Standing softens good and bad cards alike: a draw of 0.4 at the highest standing becomes
    // 0.22.
    return game._rng.uniform(band.low, band.high) * (1 - standing(game));
}

PendingEvent _event_card(Game& game, const Db::EventSpec& spec, double scale) {
    PendingEvent card{.id = std::string(spec.id), .scale = scale};
    switch (spec.needs) {
    case Db::Needs::SITES:
        if (const std::vector<Unit>& sites = game.player().units; !sites.empty()) {
            const Unit& site = any_of(game, sites);
            // The name is for messages, the id for finding the site again.
            card.target = site.name;
            card.site = site.id;
        }
        break;
    case Db::Needs::RETAIL:
        if (const auto shelved = shelf_products(game); !shelved.empty())
            card.target = game.products[any_of(game, shelved)].id;
        break;
    case Db::Needs::LUXURY:
        if (!game.luxuries.empty()) card.target = any_of(game, game.luxuries).id;
        break;
    case Db::Needs::CRYPTO: {
        // Takes the first coin that fits, without a random draw, as the holdings case does with
        // rivals.
        const auto coin = std::ranges::find_if(game.coins, [](const Coin& c) { return c.held > 0 && !c.rugged; });
        if (coin != game.coins.end()) card.target = coin->id;
        break;
    }
    case Db::Needs::HOLDINGS: {
        const auto rival = std::ranges::find_if(game.rivals, [](const Rival& r) { return r.held > 0; });
        if (rival != game.rivals.end()) card.target = rival->name;
        break;
    }
    default:
        break;
    }
    return card;
}

// Three months of revenue, or 250,000 if that is more, so young companies still feel a charge.
double event_base(const Game& game) { return std::max(statement(game, 3).revenue, FEWEST_TAKINGS); }

void _tick_events(Game& game) {
    if (game.companies.empty() || game.pending_event) return;
    if (game.months_elapsed < game.rules.event_grace()) return;
    if (game._rng.uniform() > Db::EVENT_CHANCE * game.rules.event_mult()) return;
    const Db::EventSpec* spec = draw_card(game);
    if (!spec) return;
    // The card rests from the month it is drawn, not from when it is answered.
    rest(game, *spec);
    PendingEvent card = _event_card(game, *spec, _event_scale(game, *spec));
    // Cards without choices take effect in the same month and never become pending.
    if (spec->choices.empty())
        _apply_event(game, card, -1);
    else
        ask(game, *spec, std::move(card));
}

void _tick_event_tail(Game& game, Company& co) {
    if (!co.is_player) return;
    double rate = 0;
    if (game.insurance_until > game.months_elapsed) rate += INSURANCE_PREMIUM;
    if (game.royalty_until > game.months_elapsed) rate += PATENT_ROYALTY;
    // The two rates add up: with both running, revenue of 100,000 costs 1,400.
    pay(co, rate * co.rec.revenue, For::CLAIMS);
}

EventOutcome resolve_event(Game& game, int choice) {
    if (!game.pending_event || game.companies.empty()) return {};
    const auto answers = static_cast<int>(event_spec(game.pending_event->id).choices.size());
    // A card without choices still accepts 0, so that it can be acknowledged.
    if (choice < 0 || choice >= std::max(1, answers)) return {};
    // A copy, because the reset below destroys the original while the handlers still need it.
    const PendingEvent event = *game.pending_event;
    game.pending_event.reset();

    const EventOutcome before = measure(game);
    const std::vector<double> marks = aftermath(game);
    // The log must be open before the card is applied, since what it gathers becomes the lines of
    // the outcome.
    game._event_log.emplace();
    const std::optional<Funds> at_dice = _apply_event(game, event, choice);

    // Starts as the state afterwards and becomes a difference: cash falling from 500 to 380 ends
    // as -120.
    EventOutcome changed = measure(game);
    changed.cash -= before.cash;
    changed.personal -= before.personal;
    changed.worth -= before.worth;
    changed.stock -= before.stock;
    changed.crypto -= before.crypto;
    changed.holdings -= before.holdings;
    changed.brand -= before.brand;
    changed.prices -= before.prices;
    // Money moved does not count as lasting; a changed brand or any changed mark does.
    changed.lasting = changed.brand != 0 || aftermath(game) != marks;
    changed.lines = std::move(*game._event_log);
    changed.at_dice = at_dice;
    game._event_log.reset();
    game.state_changed.emit();
    return changed;
}

namespace {

// What the pending event threatens, whatever the answer.
double sum_threatened(const Game& game) {
    constexpr double POCKET_SHARE = 0.03; // of all that a wealthy founder owns
    // Reads the pending event unchecked, so callers must make sure there is one.
    const double scale = game.pending_event->scale;
    switch (event_spec(game.pending_event->id).needs) {
    case Db::Needs::STOCK:
        return inventory_value(game) * scale;
    case Db::Needs::CRYPTO:
        return crypto_value(game) * scale;
    case Db::Needs::HOLDINGS:
        return investments_value(game) * scale;
    case Db::Needs::CASH:
    case Db::Needs::PAYROLL:
        return std::max(0.0, game.cash()) * scale;
    case Db::Needs::RETAIL:
    case Db::Needs::REVENUE:
    case Db::Needs::EXECUTIVE:
        return event_base(game) * scale;
    case Db::Needs::WEALTHY:
        // With a worth of 10,000,000 at scale 0.5 this is 150,000, the price of hosting the
        // charity gala.
        return personal_worth(game) * scale * POCKET_SHARE;
    default:
        return 0;
    }
}

} // namespace

double sum_at_risk(const Game& game) {
    if (!game.pending_event) return 0;
    double sum = sum_threatened(game);
    // A card whose need puts no sum at stake gives 0 here, even where an answer would cost
    // something.
    if (!(sum > 0)) return 0;
    const auto answers = static_cast<int>(event_spec(game.pending_event->id).choices.size());
    for (int choice = 0; choice < std::max(1, answers); ++choice) {
        const Funds cost = known_cost(game, choice);
        // Gains in one purse do not offset costs in the other: 500 from the company with 200
        // gained personally counts as 500. The dearest answer raises the sum.
        sum = std::max(sum, std::max(0.0, cost.company) + std::max(0.0, cost.personal));
    }
    return sum;
}

// Debt is subtracted so that a charge met by borrowing still shows as a cost.
Funds funds_of(const Game& game) { return {game.cash() - game.debt(), game.personal_cash}; }

// The answer is given in a copy of the run.
Funds known_cost(const Game& game, int choice) {
    if (!game.pending_event || game.companies.empty()) return {};
    Game trial;
    // Copies only the Run part; whatever Game adds to it stays as newly built, and the real game
    // is left untouched.
    static_cast<Run&>(trial) = game;
    const EventOutcome outcome = resolve_event(trial, choice);
    const Funds before = funds_of(game);
    // Where dice were thrown, the funds at that moment count, so the forecast does not give away
    // the result.
    const Funds left = outcome.at_dice.value_or(funds_of(trial));
    return {before.company - left.company, before.personal - left.personal};
}

} // namespace quorvane
