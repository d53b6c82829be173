/*
 * Carries out what an event does to cash, debt, stock, brands, prices, closures and rivals. An
 * EventCase ties a drawn card to the running game; _apply_effect_spec handles the effects that the
 * catalogue states as data, while coded outcomes call the same charges, closures and scalings
 * directly. Charges are limited by the funds noted on the card, or by present funds where the card
 * holds a negative figure. What the company's cash cannot cover becomes debt, and what the
 * founder's pocket cannot cover is raised by selling luxuries.
 */
#include "simulation/events/event_outcomes.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/events.h"
#include "catalogue/firms.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/events/event_case.h"
#include "simulation/founder/luxuries.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/trading.h"
#include "simulation/state/dice.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <vector>

namespace quorvane {

namespace {

constexpr double TILL_SHARE = 0.65; // the most that one charge takes of the company's cash
constexpr double ROOM_SHARE = 0.35; // and of its credit
constexpr double POCKET_SHARE = 0.02;
constexpr double SMALLEST_POCKET_BASE = 5'000;

double scaled(double value, double factor) { return std::clamp(value * factor, 0.0, 100.0); }

// The business that a card names; one of an old save knows it by its name alone.
Unit* site_of(Game& game, const PendingEvent& card) {
    // A negative site means that the card has no id, which leaves the name; with neither there is
    // no business to find.
    if (game.companies.empty() || (card.site < 0 && card.target.empty())) return nullptr;
    std::vector<Unit>& units = game.player().units;
    const auto site = card.site < 0 ? std::ranges::find(units, card.target, &Unit::name)
                                    : std::ranges::find(units, card.site, &Unit::id);
    return site == units.end() ? nullptr : &*site;
}

} // namespace

EventCase::EventCase(Game& run, const PendingEvent& drawn, std::string_view heading, int answer)
    : game(run), card(drawn), title(heading), choice(answer), scale(drawn.scale), target(drawn.target),
      site(site_of(run, drawn)) {
    // The business may have been renamed since the card was drawn. The target is a view of its
    // present name and must not outlive it.
    if (site) target = site->name;
}

// The limit comes from the card's figures, the payment from today's cash. With 100,000 noted in
// the till and 40,000 of room, at most 65,000 + 14,000 = 79,000 is charged; if only 50,000 is on
// hand now, the other 29,000 is added to the debt.
void EventCase::_company_cash_hit(double amount, std::string_view line) const {
    const double on_hand = till();
    const bool answered = card.till >= 0;
    const double counted = answered ? card.till : on_hand;
    const double room = answered ? std::max(0.0, card.room) : co_credit_room(game, co());
    const double charged = spendable(amount, TILL_SHARE * counted + ROOM_SHARE * room);
    const double from_cash = std::min(charged, on_hand);
    quorvane::pay(co(), from_cash, For::CAPITAL); // the books show it with what is borrowed for it
    co().debt += charged - from_cash;
    book(co(), charged, For::CLAIMS);
    push_news(game,
              fill(charged < amount - 1 ? "%s Cost %s. The rest was written down or settled over time." : "%s Cost %s.",
                   line, fmt_money(charged)));
}

// Sells luxuries one at a time until the sum due is met to within 1, and returns what was taken.
// If 10,000 is due and two sales raise 7,000 and 5,000, only 3,000 of the second is taken.
double _sell_collection(Game& game, double due) {
    double paid = 0;
    while (paid < due - 1) {
        // What brings nothing stays with the founder.
        const auto sold =
            std::ranges::find_if(game.luxuries, [](const LuxuryEntry& luxury) { return resale_value(luxury) > 0; });
        if (sold == game.luxuries.end()) break;
        const double raised = sell_luxury(game, sold->id, true);
        const double taken = std::min(due - paid, raised);
        game.personal_cash -= taken;
        paid += taken;
    }
    return paid;
}

void EventCase::_personal_hit(double amount, std::string_view pattern) const {
    const double purse = card.purse >= 0 ? card.purse : std::max(0.0, game.personal_cash);
    // The limit is a share of the purse noted on the card, so spending the cash before answering
    // does not lower it; the collection then makes up the difference.
    const double charged = spendable(amount, purse * Db::EVENT_MAX_BITE);
    double paid = spendable(charged, game.personal_cash);
    game.personal_cash -= paid;
    paid += _sell_collection(game, charged - paid);
    game.personal_cash = std::max(0.0, game.personal_cash);
    std::string_view rest;
    // An emptied pocket and a charge cut by the limit are told in different words.
    if (amount > paid + 1)
        rest = game.personal_cash < 1 ? " The rest was more than you had." : " The rest was more than you had to pay.";
    push_news(game, fill("%s Cost you %s.%s", said(pattern), fmt_money(paid), rest));
}

void EventCase::_personal_gain(double amount, std::string_view pattern) const {
    const double gained = std::max(0.0, amount);
    game.personal_cash += gained;
    game._taxable_personal += gained;
    push_news(game, fill("%s %s.", said(pattern), fmt_money(amount)));
}

// Two per cent of the founder's worth, but no less than two per cent of the starting rules'
// capital or 5,000. A worth of 1,000,000 gives 20,000; a worth of 100,000 gives 5,000.
double _personal_base(const Game& game) {
    const double least = std::max(POCKET_SHARE * std::max(game.rules.capital(), 1.0), SMALLEST_POCKET_BASE);
    return std::max(POCKET_SHARE * personal_worth(game), least);
}

void EventCase::_apply_effect_spec(const Db::EventEffect& effect) const {
    // For the two cash effects the sign decides: below 0 is a loss, otherwise a gain. The other
    // kinds use effect.amount unscaled.
    const double sum = base() * effect.amount;
    switch (effect.kind) {
    case Db::EffectKind::COMPANY_CASH:
        if (sum < 0)
            charge(-sum);
        else
            earn(co(), sum, For::TRADING);
        break;
    case Db::EffectKind::PERSONAL_CASH:
        if (sum < 0) {
            // Milder than _personal_hit: it is limited by present cash, sells no luxuries and
            // tells no news.
            const double taken = spendable(-sum, game.personal_cash * Db::EVENT_MAX_BITE);
            game.personal_cash -= taken;
        } else {
            game.personal_cash += sum;
            game._taxable_personal += sum;
        }
        break;
    case Db::EffectKind::BRAND:
        // Adds points, where _scale_brand multiplies.
        for (double& brand : co().brand) brand = std::clamp(brand + effect.amount, 0.0, 100.0);
        break;
    case Db::EffectKind::TECH:
        for (double& tech : co().tech) tech = std::clamp(tech + effect.amount, 0.0, 100.0);
        break;
    case Db::EffectKind::SHUT_SITE:
        _shut_site(std::max(1, effect.months));
        break;
    case Db::EffectKind::SHUT_TYPE:
        if (effect.type.empty()) break;
        // Closes matching units of every company in the run, not just the player's current one.
        for (Company& company : game.companies)
            for (Unit& unit : company.units)
                if (unit.type == effect.type) shut(unit, std::max(1, effect.months));
        break;
    case Db::EffectKind::HOLDINGS_SHOCK:
        _holdings_shock(game, effect.amount);
        break;
    case Db::EffectKind::CRYPTO_SHOCK:
        _crypto_shock(game, effect.amount);
        break;
    case Db::EffectKind::HEAT:
        game.tax_heat = std::clamp(game.tax_heat + effect.amount, 0.0, 1.0);
        break;
    case Db::EffectKind::GRUDGE:
        _add_grudge(game, _pick_foe(game), effect.amount);
        break;
    }
}

void EventCase::shut(Unit& unit, int months) const {
    // In month 10, a closure of two months lasts until 12 for an answered card and until 13 for
    // one that the month applies itself. The maximum below keeps a longer closure already in
    // force.
    const int from = game.months_elapsed + (choice < 0 ? 1 : 0);
    unit.idle_until = std::max(unit.idle_until, from + months);
}

void EventCase::_shut_site(int months) const {
    if (site) shut(*site, months);
}

void EventCase::shut_company(int months) const {
    for (Unit& unit : co().units) shut(unit, months);
}

void _holdings_shock(Game& game, double share) {
    end_session(game); // it would write its own price over this one
    for (Rival& rival : game.rivals) {
        // The lasting shock factor moves along with the price: a share of -0.2 takes both to 80%,
        // within their limits.
        rival.shock = std::clamp(rival.shock * (1 + share), 0.05, 3.0);
        rival.price = std::max(rival.price * (1 + share), Db::LOWEST_SHARE_PRICE);
    }
}

void _crypto_shock(Game& game, double share) {
    // Ended first for the same reason as in _holdings_shock.
    end_session(game);
    for (Coin& coin : game.coins) move_coin(coin, coin.price * (1 + share));
}

void _scale_stock(Game& game, double factor) {
    for (StockEntry& entry : game.player().stock) entry.qty *= factor;
}

void _scale_brand(Game& game, double factor) {
    for (double& brand : game.player().brand) brand = scaled(brand, factor);
}

void _scale_shelf_prices(Company& co, double factor) {
    for (Unit& unit : co.units) {
        if (!unit.type.retail()) continue;
        for (UnitSlot& slot : unit.slots)
            if (!slot.product.empty()) slot.price = std::max(slot.price * factor, 0.01);
    }
}

// Sums the same slots that _scale_shelf_prices changes, so the two can be compared before and
// after.
double _shelf_prices(const Company& co) {
    double sum = 0;
    for (const Unit& unit : co.units) {
        if (!unit.type.retail()) continue;
        for (const UnitSlot& slot : unit.slots)
            if (!slot.product.empty()) sum += slot.price;
    }
    return sum;
}

// Only products on the shelves gain. A share of 0.1 turns 50 into 55, and 95 into the ceiling of
// 100.
void _bump_brand(Game& game, double share) {
    for (const int product : shelf_products(game)) {
        double& brand = game.player().brand[static_cast<size_t>(product)];
        brand = scaled(brand, 1 + share);
    }
}

double _average_brand(const Game& game) {
    const auto shelved = shelf_products(game);
    double sum = 0;
    for (const int product : shelved) sum += game.player().brand[static_cast<size_t>(product)];
    return shelved.empty() ? 0 : sum / static_cast<double>(shelved.size());
}

void _creator_regard(Game& game, double delta) {
    if (game.self_creator) game.self_creator->goodwill = std::clamp(game.self_creator->goodwill + delta, 0.0, 100.0);
}

// A weighted pick among the rivals that the player does not control. Grudges of 0 and 1 weigh 1
// and 3, so a draw below a quarter picks the first and a higher one the second. The draw hangs on
// the month and the seed, so asking again in the same month gives the same foe while the rivals
// and grudges stand.
Rival* _pick_foe(Game& game) {
    const auto weight = [](const Rival& rival) { return 1 + 2 * rival.grudge; };
    std::vector<Rival*> foes;
    double total = 0;
    for (Rival& rival : game.rivals) {
        if (controls(rival)) continue;
        foes.push_back(&rival);
        total += weight(rival);
    }
    if (foes.empty()) return nullptr;
    double left = _hash01(game, fill("foe:%d", game.months_elapsed)) * total;
    for (Rival* foe : foes)
        if ((left -= weight(*foe)) <= 0) return foe;
    // Reached only if rounding leaves a remainder after the last weight.
    return foes.front();
}

void _add_grudge(Game& game, Rival* rival, double mult) {
    // _pick_foe finds nobody when there are no rivals or the player controls them all.
    if (!rival) return;
    rival->grudge = std::min(Db::GRUDGE_MAX, rival->grudge + Db::GRUDGE_PER_CLASH * mult);
    log_event(game, "rival", fill("%s will not forget that.", rival->name.empty() ? "They" : rival->name));
}

// Picks a product that is made from no others, preferring those in stock, and falls back on all
// such products when none is held. It draws from the game's generator, so each call moves it on.
int _shock_target(Game& game) {
    const std::vector<StockEntry>& stock = game.player().stock;
    std::vector<int> raw;
    std::vector<int> held;
    for (const int product : game.products.all_ids()) {
        if (!Db::inputs_of(game.products, product).empty()) continue;
        raw.push_back(product);
        if (stock[static_cast<size_t>(product)].qty > 0) held.push_back(product);
    }
    const std::vector<int>& pool = held.empty() ? raw : held;
    if (pool.empty()) return Db::NO_PRODUCT;
    return pool[static_cast<size_t>(game._rng.whole(0, static_cast<int>(pool.size()) - 1))];
}

} // namespace quorvane
