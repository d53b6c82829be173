/*
 * Fills and empties the posts of a head office, pays those who hold them, and lets them act for
 * the company. Pay grows with the firm through `pay_level`, which offers and the monthly bill both
 * use. Each month `_tick_payroll` takes the bill and the founder's salary, while
 * `_tick_management` runs the routine of each chief whose effect is above zero. Those routines
 * write straight into the company's prices, lines, budgets and debt.
 */
#include "simulation/company/executives.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/assignment.h"
#include "catalogue/economy.h"
#include "catalogue/people.h"
#include "catalogue/venues.h"
#include "simulation/business/goods.h"
#include "simulation/business/shelves.h"
#include "simulation/company/line_choice.h"
#include "simulation/company/month_end.h"
#include "simulation/state/find.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/state/posts.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The post that a slot of a head office is; null anywhere else.
UnitSlot* post_at(Game& game, int unit_id, int slot) {
    Unit* unit = get_unit(game, unit_id);
    if (!unit || unit->type.kind() != Db::Kind::HEAD_OFFICE || slot < 0 ||
        static_cast<size_t>(slot) >= unit->slots.size())
        return nullptr;
    return &unit->slots[static_cast<size_t>(slot)];
}

std::string_view role_name(std::string_view role) {
    return Db::EXECUTIVES.has(role) ? Db::EXECUTIVES[role].name : "an executive";
}

// Larger and profitable companies pay better.
double pay_level(const Company& co) {
    double revenue = 0;
    double net = 0;
    for (const Unit& unit : co.units) {
        revenue += unit.fin12.revenue;
        net += unit.fin12.net;
    }
    // Revenue of 1.6 billion is 32 times the base, and 32 to the power of 0.4 is 4; with a profit
    // that becomes 4.8. The bonus comes after the clamp, so the highest level is 18.
    const double level = std::clamp(std::pow(std::max(revenue, 1.0) / 50'000'000, 0.4), 1.0, 15.0);
    return net > 0 ? level * 1.2 : level;
}

double to_thousands(double amount) { return std::round(amount / 1'000) * 1'000; }

double salary_at(double level, std::string_view role) { return to_thousands(Db::EXECUTIVES[role].salary * level); }

} // namespace

std::vector<Candidate> exec_shortlist(const Game& game, std::string_view role) {
    std::vector<Candidate> shortlist;
    if (!Db::EXECUTIVES.has(role)) return shortlist;
    // Whole periods since the start: the list changes when this number does, not each month.
    const int era = game.months_elapsed / Db::EXEC_SHORTLIST_MONTHS;
    for (int i = 0; i < Db::EXEC_SHORTLIST; ++i) {
        // Nothing is stored: the same role, period, place and seed hash to the same person, so the
        // list can be built again at any time.
        const uint32_t h = stable_hash(fill("hire:%s:%d:%d:%d", role, era, i, game._rng.signed_seed()));
        const Db::ExecTrait& trait = Db::EXEC_TRAITS.at(h % Db::EXEC_TRAITS.size());
        // The one hash is divided by a different number for each pick, so that trait, names and
        // years do not move in step.
        const std::string_view first_name = GEN_FIRST[h / 7 % GEN_FIRST.size()];
        Candidate& candidate = shortlist.emplace_back();
        candidate.id = fill("%s:%d:%d", role, era, i);
        candidate.role = role;
        candidate.name = fill("%s %s", first_name, GEN_SURNAME[h / 91 % GEN_SURNAME.size()]);
        candidate.face = _face_of_candidate(first_name, h);
        candidate.trait = trait.key;
        candidate.trait_name = trait.name;
        candidate.desc = trait.desc;
        candidate.skill = trait.skill;
        candidate.ask = trait.ask;
        // Between 4 and 29 years.
        candidate.years = 4 + static_cast<int>(h / 3 % 26);
    }
    return shortlist;
}

double exec_salary(const Company& co, std::string_view role) { return salary_at(pay_level(co), role); }

// Rounded twice, before and after the candidate's own factor: a salary of 333,000 and an ask of
// 1.25 give 416,250, shown as 416,000.
double candidate_salary(const Company& co, const Candidate& candidate) {
    return to_thousands(exec_salary(co, candidate.role) * candidate.ask);
}

bool appoint(Game& game, int unit_id, int slot, const Candidate& candidate) {
    UnitSlot* post = post_at(game, unit_id, slot);
    if (!post) return false;
    // The person goes in before the slot is assigned, and `post` is not touched after that call.
    post->hire = candidate;
    const std::string name = candidate.name.empty() ? "Somebody" : candidate.name;
    const std::string_view role = role_name(candidate.role);
    assign_slot(game, unit_id, slot, candidate.role);
    log_event(game, "hire", fill("%s joined as %s.", name, role));
    push_news(game, fill("%s has joined as %s.", name, role), "build");
    game.state_changed.emit();
    return true;
}

bool dismiss_exec(Game& game, int unit_id, int slot) {
    UnitSlot* post = post_at(game, unit_id, slot);
    if (!post) return false;
    // Name and role are read first, because the next steps empty the post that they come from.
    const std::string name = post->hire && !post->hire->name.empty() ? post->hire->name : "The post-holder";
    const std::string_view role = role_name(post->product.id());
    post->hire.reset();
    assign_slot(game, unit_id, slot, "");
    log_event(game, "hire", fill("%s left the %s chair.", name, role));
    push_news(game, fill("%s is no longer %s.", name, role), "build");
    game.state_changed.emit();
    return true;
}

double salary_cap(const Game& game) {
    if (game.companies.empty() || !has_hq(game.player())) return 0;
    const Statement year = statement(game, 12);
    // An average month, taken over the months that the statement covers, so a young firm is not
    // measured against a full year. The inner maximum avoids a division by zero, and the floor
    // holds even without revenue.
    return std::max(Db::SALARY_FLOOR, year.revenue / std::max(1, year.months) * Db::SALARY_CAP_SHARE);
}

void set_salary(Game& game, double amount) {
    // A NaN would pass through the clamp and stay as the salary.
    if (!std::isfinite(amount)) return;
    // Without a head office the cap is 0, and so is whatever is set here.
    game.salary = std::clamp(amount, 0.0, salary_cap(game));
    game.state_changed.emit();
}

double executive_pay(const Company& co) {
    const double level = pay_level(co);
    double bill = 0;
    for (const Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::HEAD_OFFICE) continue;
        for (const Db::ExecutiveSpec& role : Db::EXECUTIVES) {
            // Each head office pays for a role once, by the first slot that has it. A post without
            // a person on record costs the standard salary.
            const auto post = std::ranges::find_if(unit.slots, [&](const UnitSlot& s) { return s.product == role.id; });
            if (post != unit.slots.end()) bill += salary_at(level, role.id) * (post->hire ? post->hire->ask : 1);
        }
    }
    return bill;
}

void _tick_payroll(Game& game, Company& co) {
    if (!has_hq(co)) return;
    double bill = executive_pay(co);
    if (co.is_player) {
        // Only the founder's salary gives way to an empty till: with 50,000 in cash and a salary
        // of 80,000, 50,000 is paid. The executives' bill is charged in full regardless.
        const double paid = std::min(game.salary, std::max(0.0, co.cash));
        game.personal_cash += paid;
        // Noted separately from the cash, as income still to be taxed.
        game._taxable_personal += paid;
        bill += paid;
    }
    pay(co, bill, For::SALARIES);
}

namespace {

void reprice_shelves(const Game& game, Company& co) {
    for (Unit& unit : co.units) {
        if (!unit.type.retail()) continue;
        for (UnitSlot& slot : unit.slots) {
            if (slot.product.product() < 0) continue;
            // Goes half of the way to 98% of the expected price each time: from 100, with 120
            // expected, the target is 117.6 and the new price 108.8. Prices approach it without a
            // jump.
            slot.price += (expected_price(game, slot.product.product()) * 0.98 - slot.price) * 0.5;
        }
    }
}

void fill_production(const Game& game, Company& co) {
    for (Unit& unit : co.units) {
        if (!unit.type.producing()) continue;
        for (UnitSlot& slot : unit.slots) {
            if (!slot.product.empty()) continue;
            // Chosen anew for each slot, so the company passed in already has the lines filled a
            // moment ago.
            const int product = _best_output(game, co, unit.type);
            if (product != Db::NO_PRODUCT) slot.product.set(game.products, game.products[product].id);
        }
    }
}

// Only switches buying on. A product that is no longer needed keeps its mark as far as this
// routine goes.
void buy_inputs(const Game& game, Company& co) {
    const auto buy = [&](int product) {
        if (product >= 0) co.auto_buy[static_cast<size_t>(product)] = true;
    };
    for (const Unit& unit : co.units) {
        const Table<Db::Dish>& menu = Db::menu_of<Db::Dish>(unit.type.spec());
        for (const UnitSlot& slot : unit.slots) {
            // What is on the building's menu is bought for by the dish's ingredients, anything
            // else by the product's own inputs.
            if (menu.has(slot.product.id())) {
                for (const Db::Ingredient& input : menu[slot.product.id()].inputs)
                    buy(game.products.find(input.product));
            } else {
                for (const auto& input : Db::inputs_of(game.products, slot.product.product())) buy(input.product);
            }
        }
    }
}

// What nobody has set by hand is the marketing chief's: a budget for whatever the player's shelves hold, which ends
// when the product or the chief goes.
void advertise(const Game& game, Company& co, bool seated) {
    // Without a chief the list is empty, so the loop below clears each budget that was not set by
    // hand. With one, a budget already above zero is left as it is.
    const std::vector<int> shelved = seated ? shelf_products(game) : std::vector<int>();
    for (const int product : game.products.all_ids()) {
        const size_t at = static_cast<size_t>(product);
        if (co.ad_manual[at]) continue;
        if (std::ranges::find(shelved, product) == shelved.end())
            co.ad_budget[at] = 0;
        else if (co.ad_budget[at] <= 0)
            co.ad_budget[at] = Db::brand_reference(game.products, product) * 0.8;
    }
}

// Points labs at the shelved product with the lowest technology, the first one found on a tie.
// With nothing on the shelves they stay as they are.
void aim_labs(const Game& game, Company& co) {
    int weakest = Db::NO_PRODUCT;
    for (const Unit& unit : co.units) {
        if (!unit.type.retail()) continue;
        for (const UnitSlot& slot : unit.slots) {
            const int product = slot.product.product();
            if (product < 0) continue;
            if (weakest < 0 || co.tech[static_cast<size_t>(product)] < co.tech[static_cast<size_t>(weakest)])
                weakest = product;
        }
    }
    if (weakest < 0) return;
    const auto learnt = [&co](int product) { return product >= 0 && co.tech[static_cast<size_t>(product)] >= 100; };
    for (Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::LAB) continue;
        // A lab still at work is not interrupted. One that has reached 100 moves on only if the
        // weakest product has not, so finished labs do not switch about once all is learnt.
        for (UnitSlot& slot : unit.slots)
            if (slot.product.empty() || (learnt(slot.product.product()) && !learnt(weakest)))
                slot.product.set(game.products, game.products[weakest].id);
    }
}

void pay_down_debt(const Game& game, Company& co) {
    if (co.debt <= 0 || co.borrowed_month == game.months_elapsed) return;
    // The larger of two reserves stays in the till, one measured by upkeep and one by cash, and
    // only a part of the rest goes to the debt.
    const double reserve = std::max(monthly_upkeep(game) * Db::CFO_RESERVE_MONTHS, co.cash * Db::CFO_RESERVE_SHARE);
    const double spare = co.cash - reserve;
    if (spare <= 0) return;
    const double repaid = std::min(spare * Db::CFO_PAYDOWN, co.debt);
    pay(co, repaid, For::CAPITAL);
    co.debt -= repaid;
}

} // namespace

void _tick_management(Game& game, Company& co) {
    const auto seated = [&](std::string_view role) { return exec_effect(co, role) > 0; };
    // Comes before the check for a head office, so that a player without one still has the budgets
    // of a departed chief cleared.
    if (co.is_player) advertise(game, co, seated("cmo"));
    if (!has_hq(co)) return;
    if (seated("retail")) reprice_shelves(game, co);
    // Production goes before buying, so that a line chosen now has its inputs marked in the same
    // pass.
    if (seated("coo")) fill_production(game, co);
    if (seated("buyer")) buy_inputs(game, co);
    if (seated("cto")) aim_labs(game, co);
    if (seated("cfo")) pay_down_debt(game, co);
}

// Rates each product the building can make by a full slot's margin at market prices and lets
// `choose_line` decide. With a capacity of 100, a price of 50, labour of 10 and two inputs at 12
// each, the margin is 16 and the rating 1,600. Inputs count at market price even if the company
// makes them itself.
int _best_output(const Game& game, const Company& co, std::string_view building_type) {
    std::vector<int> options;
    for (const std::string_view id : Db::assignable(game.products, building_type))
        options.push_back(game.products.find(id));
    return choose_line(game, co, options, [&](int product) {
        double margin = game.market_price[static_cast<size_t>(product)] - Db::labour_cost(game.products, product);
        for (const auto& input : Db::inputs_of(game.products, product))
            if (input.product >= 0) margin -= input.quantity * game.market_price[static_cast<size_t>(input.product)];
        return Db::slot_capacity(game.products, product, building_type) * margin;
    });
}

} // namespace quorvane
