// Warnings about single businesses. What many of them share is told once, by the worst.
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/digital.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/goods.h"
#include "simulation/business/production.h"
#include "simulation/business/works.h"
#include "simulation/company/avoidable_cost.h"
#include "simulation/company/credit.h"
#include "simulation/run/alerts.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/state/posts.h"

#include <algorithm>
#include <map>

namespace quorvane {

namespace {

constexpr double BUSY_ENOUGH = 0.6; // of what a line could make
constexpr int FEW_SHELVES = 4;      // without money for goods: each is told by itself
constexpr int MANY_OF_A_KIND = 3;   // with idle slots
constexpr int MANY_SHELVES = 20;    // below cost: more than one wants to tap through
constexpr int PATIENCE = 3;         // months in which a lab may wait for its next task

// A line that was chosen this month has done nothing yet, and lacks nothing.
bool held_up(const UnitSlot& slot) { return slot.util < BUSY_ENOUGH && (!slot.fresh || slot.util > 0); }

// An agency's desk keeps the name of a client that is gone, and earns nothing.
bool is_idle(const Game& game, const UnitSlot& slot) {
    const std::string_view client = account_of(CLIENT_ACCOUNT, slot.product.id());
    return slot.product.empty() || (!client.empty() && !rival_by_name(game, client));
}

size_t idle_slots(const Game& game, const Unit& unit) {
    const Db::Kind kind = unit.type.kind();
    // A chief or a researcher costs most companies more than the empty post does.
    if (kind == Db::Kind::LAB || kind == Db::Kind::HEAD_OFFICE) return 0;
    if (kind == Db::Kind::INSURER && !insurance_pays(game, unit)) return 0;
    return static_cast<size_t>(
        std::ranges::count_if(unit.slots, [&game](const UnitSlot& slot) { return is_idle(game, slot); }));
}

// What a whole business stands still for, so that it had better be closed; "" for most.
std::string_view spent(const Game& game, const Unit& unit) {
    const Db::Kind kind = unit.type.kind();
    if (kind == Db::Kind::BANK && unit.frozen && unit.capital < 1) return "no capital left"; // it lends nothing
    if (kind == Db::Kind::LAB && unit.log.size() > PATIENCE && research_budget(game.player(), unit) <= 0 &&
        unit_window(unit, PATIENCE).rnd <= 0)
        return "no research";
    return "";
}

// " So do 3 more shelves."
std::string and_others(int more, std::string_view one, std::string_view several) {
    return more == 0 ? "" : more == 1 ? fill(" So does 1 more %s.", one) : fill(" So do %d more %s.", more, several);
}

class BusinessAlerts {
  public:
    BusinessAlerts(const Game& game, std::vector<Alert>& list) : game_(game), list_(list) {
        for (const Unit& unit : game.player().units) {
            const std::string_view lacks = spent(game, unit);
            businesses_.push_back(
                {&unit, lacks.empty() ? idle_slots(game, unit) : unit.slots.size(), months_shut(game, unit), lacks});
        }
        std::ranges::stable_sort(businesses_, {}, [](const Business& business) { return business.unit->fin.net; });
        for (const Business& business : businesses_) survey(business);
    }

    void tell(bool poor) {
        if (unfilled_ > FEW_SHELVES) tell_unfilled(poor);
        for (const Business& business : businesses_) {
            const Unit& unit = *business.unit;
            if (business.shut > 0)
                add(1, fill("%s is shut. It opens again in %s.", unit.name, counted(business.shut, "month")), unit);
            else
                for (const UnitSlot& slot : unit.slots) tell_slot(unit, slot);
            if (business.idle > 0) tell_idle(business);
        }
    }

  private:
    struct Business {
        const Unit* unit;
        size_t idle;            // slots
        int shut;               // for so many months
        std::string_view lacks; // and had better be closed

        bool all_idle() const { return idle == unit->slots.size(); }
    };
    struct Idlers {
        const Business* worst = nullptr;
        int count = 0;
    };

    static std::pair<int, std::string_view> kind_of(const Business& business) {
        return {business.unit->type.position(), business.lacks};
    }

    void add(int level, std::string text, const Unit& unit) { list_.push_back({level, std::move(text), unit.id, ""}); }

    bool is_cheap(const Unit& unit, const UnitSlot& slot) const {
        return unit.type.retail() && sold_below_cost(game_, slot);
    }
    bool is_short(const Unit& unit, const UnitSlot& slot) const {
        return unit.type.retail() && unit.type.spec().alerts && still_short(game_.player(), slot);
    }
    bool is_unfilled(const Unit& unit, const UnitSlot& slot) const {
        return is_short(unit, slot) && out_of_money(game_, game_.player(), slot.product.product());
    }

    void survey(const Business& business) {
        const Unit& unit = *business.unit;
        if (business.idle > 0) {
            Idlers& kind = idlers_[kind_of(business)];
            ++kind.count;
            if (!kind.worst || (business.all_idle() && !kind.worst->all_idle())) kind.worst = &business;
        }
        if (business.shut > 0) return;
        for (const UnitSlot& slot : unit.slots) {
            if (is_cheap(unit, slot))
                ++cheap_;
            else
                unfilled_ += is_unfilled(unit, slot);
        }
    }

    void tell_unfilled(bool poor) {
        const MonthBook& closed = last_month(game_);
        if (closed.cash && game_.cash() >= *closed.cash + 1) return; // what came in since is spent next month
        const std::string lacking = fill("There is no money to fill %d shelves.", unfilled_);
        if (!poor)
            list_.push_back({0, lacking + " Put in your own.", -1, "purse"});
        else if (full_work(game_, game_.player()).before > 0)
            list_.push_back({0, lacking + " Production is paid first.", -1, "businesses"});
        else
            list_.push_back({0, lacking, -1, "businesses"});
    }

    // Whether a Head of Retail is missing, and no cost has to end first.
    bool may_hire() const { return exec_effect(game_.player(), "retail") <= 0 && !avoidable_cost(game_); }

    void tell_slot(const Unit& unit, const UnitSlot& slot) {
        if (is_idle(game_, slot)) return;
        const std::string_view product = Db::pname(game_.products, slot.product.product());
        if (is_cheap(unit, slot)) {
            if (std::exchange(cheap_told_, true)) return;
            add(0,
                fill("%s sells %s for less than it costs to buy.%s %s", unit.name, product,
                     and_others(cheap_ - 1, "shelf", "shelves"),
                     cheap_ > MANY_SHELVES && may_hire() ? "A Head of Retail raises them all." : "Tap “Match market”."),
                unit);
        } else if (is_short(unit, slot)) {
            if (unfilled_ <= FEW_SHELVES || !is_unfilled(unit, slot))
                add(0, fill("%s ran out of %s.", unit.name, product), unit);
        } else if (unit.type.producing() && unit.type.spec().alerts && held_up(slot)) {
            add(1,
                fill("%s is only %.0f%% busy making %s. It can't get enough inputs.", unit.name, slot.util * 100,
                     product),
                unit);
        }
    }

    void tell_idle(const Business& business) {
        const Unit& unit = *business.unit;
        const Idlers& kind = idlers_.at(kind_of(business));
        const bool hopeless = !business.lacks.empty();
        const bool together = kind.count >= (hopeless ? 2 : MANY_OF_A_KIND);
        if (together && kind.worst != &business) return;
        const std::string others = together ? and_others(kind.count - 1, "of its kind", "of its kind") : "";
        add(business.all_idle() ? 0 : 1,
            fill("%s has %s but still pays %s a month.%s%s", unit.name,
                 hopeless ? std::string(business.lacks) : counted(business.idle, "idle slot"),
                 fmt_money(charged_upkeep(game_, unit)), others, hopeless ? " Closing is best." : ""),
            unit);
    }

    const Game& game_;
    std::vector<Alert>& list_;
    std::vector<Business> businesses_;                          // the worst last month first
    std::map<std::pair<int, std::string_view>, Idlers> idlers_; // by type and what they lack
    int unfilled_ = 0;                                          // shelves that the company lacks the money for
    int cheap_ = 0;                                             // shelves below cost
    bool cheap_told_ = false;
};

} // namespace

void _business_alerts(const Game& game, bool poor, std::vector<Alert>& list) { BusinessAlerts(game, list).tell(poor); }

} // namespace quorvane
