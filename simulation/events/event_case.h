// One event as its outcome sees it. The outcomes that the catalogue cannot say as data are functions, listed by card.
#pragma once

#include "base/hash.h"
#include "base/table.h"
#include "base/text.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/events/events.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <string>
#include <string_view>

namespace quorvane {

struct EventCase {
    Game& game;
    std::string_view title;
    int choice = 0; // -1 for a card without choices
    double scale = 0;
    std::string_view target;
    Rival* foe = nullptr; // of a clash; null in a run without rivals

    Company& co() const { return game.player(); }
    double base() const { return event_base(game) * scale; }
    double till() const { return std::max(0.0, co().cash); }
    bool lucky(double chance) const {
        game._luck_asked = true;
        return game._rng.uniform() < chance;
    }
    // A sum from the founder's pocket: some part that is always due, and some that grows with the scale.
    double pocket_sum(double fixed, double scaled = 0) const { return _personal_base(game) * (fixed + scaled * scale); }
    // Dice that reloading the month cannot throw again.
    bool lucky(std::string_view dice, uint32_t percent) const {
        game._luck_asked = true;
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
    void charge(double amount, std::string_view pattern = "%s:") const {
        _company_cash_hit(game, amount, said(pattern));
    }
    void pay(double amount, std::string_view pattern) const { _personal_hit(game, amount, said(pattern)); }
    void gain(double amount, std::string_view pattern) const { _personal_gain(game, amount, said(pattern)); }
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
