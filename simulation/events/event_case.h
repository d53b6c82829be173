// One event as its outcome sees it. The outcomes that the catalogue cannot say as data are functions, listed by card.
#pragma once

#include "base/hash.h"
#include "base/table.h"
#include "base/text.h"
#include "catalogue/event_effects.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/events/events.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace quorvane {

struct EventCase {
    Game& game;
    const PendingEvent& card;
    std::string_view title;
    int choice = 0; // -1 for a card that the month applies itself, without choices
    double scale = 0;
    std::string_view target;
    Unit* site = nullptr;                 // the business that the card is about, whatever it is called by now
    Rival* foe = nullptr;                 // of a clash; null in a run without rivals
    mutable std::optional<Funds> at_dice; // as they were first thrown

    EventCase(Game& run, const PendingEvent& drawn, std::string_view heading, int answer = 0);

    Company& co() const { return game.player(); }
    double base() const { return event_base(game) * scale; }
    double till() const { return std::max(0.0, co().cash); }
    void throw_dice() const {
        if (!at_dice) at_dice = funds_of(game);
    }
    bool lucky(double chance) const {
        throw_dice();
        return game._rng.uniform() < chance;
    }
    // A sum from the founder's pocket: some part that is always due, and some that grows with the scale.
    double pocket_sum(double fixed, double scaled = 0) const { return _personal_base(game) * (fixed + scaled * scale); }
    // Dice that reloading the month cannot throw again.
    bool lucky(std::string_view dice, uint32_t percent) const {
        throw_dice();
        const std::string thrown = fill("%s:%d:%d", dice, game.months_elapsed, game._rng.signed_seed());
        return stable_hash(thrown) % 100 < percent;
    }

    // The texts begin with the card's title, as their first "%s".
    template <class... Values> std::string said(std::string_view pattern, const Values&... values) const {
        return quorvane::fill(pattern, title, values...);
    }
    template <class... Values> void tell(std::string_view pattern, const Values&... values) const {
        push_news(game, said(pattern, values...));
    }

    // What the catalogue can say of an answer.
    void _apply_effect_spec(const Db::EventEffect& effect) const;
    // Charges take no more than a share of what was there when the card was drawn; the rest is never owed.
    template <class... Values>
    void charge(double amount, std::string_view pattern = "%s:", const Values&... values) const {
        _company_cash_hit(amount, said(pattern, values...));
    }
    void _company_cash_hit(double amount, std::string_view line) const;
    void _personal_hit(double amount, std::string_view pattern) const; // from the founder's pocket
    void _personal_gain(double amount, std::string_view pattern) const;

    // Closures count from now on, or from next month on while the month itself applies a card.
    void shut(Unit& unit, int months) const;
    void _shut_site(int months) const;
    void shut_company(int months) const;
};

struct BuiltInEvent {
    std::string_view id;
    void (*happen)(const EventCase&) = nullptr;
    double grudge = 0; // above 0 for a clash with a rival, who then remembers it
};
extern const Table<BuiltInEvent> COMPANY_EVENTS;
extern const Table<BuiltInEvent> RIVALRY_EVENTS;
extern const Table<BuiltInEvent> FOUNDER_EVENTS;

} // namespace quorvane
