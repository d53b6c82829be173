/*
 * Runs the month of banks, insurers and investment firms, which earn on balances instead of goods.
 * Deposits, float and managed assets drift towards a capacity that grows with the city's wealth,
 * then yield income less losses. Below an economy of 0.98, defaults and claims rise and can turn a
 * month negative. A bank's steps depend on their order: deposits bound the loans, and loans are
 * what the desks earn on. Bank capital is a buffer apart from company cash.
 */
#include "simulation/business/finance_houses.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/property.h"
#include "simulation/business/services.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/world/world.h"

#include <algorithm>

namespace quorvane {

namespace {

// How far the economy stands below what lenders and insurers count on.
double stress_of(const Game& game) { return std::max(0.0, 0.98 - game.economy); }

// An economy of 0.88 means a stress of 0.1, so a line with a beta of 1 claims 1.8 times its usual
// rate.
double claims_of(const Game& game, const Db::InsuranceLine& line) {
    return line.claims * (1 + line.beta * stress_of(game) * 8);
}

// The share of income left after losses: 3 lost out of 4 gives 0.25. The floor on income avoids
// dividing by zero.
double health(double losses, double income) { return std::clamp(1 - losses / std::max(income, 0.0001), 0.0, 1.0); }

// Begins every slot's month; returns how many run a line of the table.
template <class Row> int open_lines(Unit& unit, const Table<Row>& lines) {
    int open = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        // Slots without a line of this table stay out of the count, by which callers divide the
        // balance.
        open += lines.has(slot.product.id());
    }
    return open;
}

void gather_deposits(const Game& game, Unit& bank, const Db::BankRate& rate) {
    const double capacity = Db::BANK_DEPOSIT_BASE * rate.pull * city_of(game, bank).wealth *
                            (0.7 + 0.3 * plot_of(game, bank).traffic) * game.economy * game.rules.demand_mult();
    // Closes a fixed share of the gap, so deposits also shrink when a slump cuts capacity.
    bank.deposits = std::max(0.0, bank.deposits + (capacity - bank.deposits) * Db::BANK_INFLOW_RATE);
}

void lend(Game& game, const Company& co, Unit& bank, int desks) {
    const double by_capital = bank.capital / Db::BANK_CAPITAL_RATIO;
    const double by_deposits = bank.deposits * Db::BANK_LOAN_RATIO;
    // The tighter of the two limits holds. Without a desk the target is 0, and loans of 100 run
    // down to 75, then 56.25.
    const double target = desks > 0 ? std::min(by_deposits, by_capital) : 0;
    bank.loans = std::max(0.0, bank.loans + (target - bank.loans) * 0.25);

    if (desks == 0 && co.is_player && game.months_elapsed - bank._no_desk_said >= 12) {
        bank._no_desk_said = game.months_elapsed;
        push_news(game,
                  fill("%s has no lending desk open. Capital alone earns nothing. Open a desk to put the deposits "
                       "to work.",
                       bank.name));
    }
    const bool frozen = desks > 0 && by_capital < by_deposits;
    // bank.frozen still holds last month's state here, so the news comes on the change and isn't
    // repeated while the bank stays constrained.
    if (frozen && !bank.frozen && co.is_player)
        push_news(game, fill("%s is capital-constrained. New capital seldom comes back: close it.", bank.name));
    bank.frozen = frozen;
}

// What the desks earn on the loans, after defaults.
double work_desks(const Game& game, Unit& bank, int desks) {
    double earned = 0;
    for (UnitSlot& slot : bank.slots) {
        const Db::BankDesk& desk = Db::BANK_DESKS[slot.product.id()];
        if (desk.id.empty()) continue;
        const double defaults = desk.default_rate * (1 + desk.beta * stress_of(game) * 10);
        // A slot that gets this far was counted by open_lines, so desks is at least 1 in the
        // division below.
        slot.sold = bank.loans / desks;
        slot.revenue = slot.sold * (desk.yield - defaults);
        slot.util = health(defaults, desk.yield);
        earned += slot.revenue;
    }
    return earned;
}

} // namespace

void _tick_bank(Game& game, Company& co, Unit& unit, LossNews& losses) {
    const Db::BankRate& rate = Db::bank_rate(unit.rate);
    gather_deposits(game, unit, rate);
    const int desks = open_lines(unit, Db::BANK_DESKS);
    lend(game, co, unit, desks);
    const double lent = work_desks(game, unit, desks);
    // Savers are owed interest even when no desk lends.
    const double net = lent - savers_interest(unit);

    unit.revenue = net;
    if (net >= 0) {
        // If BANK_RETAIN were 0.4, a net of 100 would put 40 into capital and 60 into the
        // company's cash. The capital kept raises the limit on next month's loans.
        const double retained = net * Db::BANK_RETAIN;
        unit.capital += retained;
        earn(co, net - retained, For::CAPITAL); // the books see the whole, and what stays as its cost
        book(co, net, For::SALES, &unit);
        book(co, retained, For::SOLD);
        return;
    }
    // The bank's capital bears a loss first.
    const double absorbed = std::min(-net, unit.capital);
    // A loss of 100 against a capital of 30 empties the capital and leaves 70 for the company to
    // pay, while the unit's own costs show the full 100.
    unit.capital -= absorbed;
    unit.fin.cogs -= net;
    pay(co, -net - absorbed, For::SOLD);
    if (co.is_player && lent <= -1 && -net > unit.deposits * 0.002) // what savers get is no bad loan
        losses.add(unit, -lent, fill("%s wrote off %s in bad loans this month.", unit.name, fmt_money(-lent)));
}

void _tick_insurance(Game& game, Company& co, Unit& unit, LossNews& losses) {
    const int lines = open_lines(unit, Db::INSURANCE_LINES);
    const double breadth = lines / std::max<double>(static_cast<double>(unit.slots.size()), 1);
    const double capacity = Db::INSURANCE_FLOAT_BASE * city_of(game, unit).wealth * game.economy *
                            game.rules.demand_mult() * (0.4 + 0.6 * breadth);
    // With 2 of 4 slots open the float aims at 0.7 of full capacity, and with none at 0.4.
    unit.float_held = std::max(0.0, unit.float_held + (capacity - unit.float_held) * Db::INSURANCE_INFLOW);

    double net = 0;
    for (UnitSlot& slot : unit.slots) {
        const Db::InsuranceLine& line = Db::INSURANCE_LINES[slot.product.id()];
        if (line.id.empty()) continue;
        const double claims = claims_of(game, line);
        slot.sold = unit.float_held / lines;
        slot.revenue = slot.sold * (line.premium - claims);
        slot.util = health(claims, line.premium);
        net += slot.revenue;
    }
    unit.revenue = net;
    if (net >= 0) {
        earn(co, net, For::SALES, &unit);
        return;
    }
    // An insurer has no capital buffer, so the company bears the whole loss.
    pay(co, -net, For::SOLD, &unit);
    if (co.is_player && -net > 200'000)
        losses.add(unit, -net, fill("%s paid out %s in claims this month.", unit.name, fmt_money(-net)));
}

void _tick_fund(Game& game, Company& co, Unit& unit) {
    const double boom = game.economy - 1;
    unit.revenue = 0;
    for (UnitSlot& slot : unit.slots) {
        clear_month(slot);
        const Db::FundMandate& mandate = Db::FUND_MANDATES[slot.product.id()];
        if (mandate.id.empty()) continue;
        const double cap = mandate.cap * city_of(game, unit).wealth;
        const double invested = slot.aum + (cap - slot.aum) * 0.06 * game.economy;
        // Growth can lift assets above the cap by up to 15 percent; the inflow term then turns
        // negative and pulls them back. With cap and assets at 100, a beta of 1 and an economy of
        // 1.2, assets reach 110 and performance adds 4.4 to the fee.
        slot.aum = std::min(std::max(0.0, invested * (1 + mandate.beta * boom * 0.5)), cap * 1.15);

        const double performance = slot.aum * mandate.beta * boom * 0.2;
        // A bad month can eat up the fee, but the floor keeps it from becoming a charge.
        _book_service(co, unit, slot, std::max(0.0, slot.aum * Db::FUND_FEE + performance), 0);
        slot.sold = slot.aum;
        slot.util = std::clamp(slot.aum / std::max(cap, 1.0), 0.0, 1.0);
    }
}

bool insurance_pays(const Game& game, const Unit& insurer) {
    return std::ranges::any_of(Db::INSURANCE_LINES, [&](const Db::InsuranceLine& line) {
        const auto runs = [&line](const UnitSlot& slot) { return slot.product == line.id; };
        // With a premium of 0.8, claims of 0.5 and a beta of 1, a line stops paying once the
        // economy is down to 0.905.
        return line.premium > claims_of(game, line) && std::ranges::none_of(insurer.slots, runs);
    });
}

double savers_interest(const Unit& bank) { return bank.deposits * Db::bank_rate(bank.rate).monthly; }

void set_bank_rate(Game& game, int unit_id, std::string_view rate) {
    Unit* bank = get_unit(game, unit_id);
    // A unit that isn't a bank or a rate that isn't in the table changes nothing and emits
    // nothing.
    if (!bank || bank->type.kind() != Db::Kind::BANK || !Db::BANK_RATES.has(rate)) return;
    bank->rate = rate;
    game.state_changed.emit();
}

void inject_bank_capital(Game& game, int unit_id, double amount) {
    Unit* bank = get_unit(game, unit_id);
    Company* owner = company_of_unit(game, unit_id);
    if (!bank || bank->type.kind() != Db::Kind::BANK || !owner) return;
    // The same capped sum leaves the company and enters the bank, so the two sides always match.
    const double moved = spendable(amount, owner->cash);
    if (moved <= 0) return;
    pay(*owner, moved, For::CAPITAL);
    bank->capital += moved;
    push_news(game, fill("Injected %s of fresh capital into %s.", fmt_money(moved), bank->name));
    game.state_changed.emit();
}

} // namespace quorvane
