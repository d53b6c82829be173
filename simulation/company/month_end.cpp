/*
 * Forecasts what the player's company pays in a month and closes the month's books for a company.
 * The close of finances runs interest, repayment, shortfall and valuation in that order, as each
 * step works on the cash and debt that the one before left. The overdraft links one close to the
 * next: it is set when a shortfall is covered and bears interest at the following close.
 */
#include "simulation/company/month_end.h"

#include "catalogue/economy.h"
#include "catalogue/firms.h"
#include "simulation/business/building.h"
#include "simulation/business/marketing.h"
#include "simulation/business/production.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/rescue.h"
#include "simulation/company/ruin.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/posts.h"
#include "simulation/world/world.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

double monthly_upkeep(const Game& game) {
    if (game.companies.empty()) return 0;
    double upkeep = 0;
    for (const Unit& unit : game.player().units) upkeep += unit_upkeep(game, unit);
    return upkeep * _upkeep_discount(game, game.player());
}

double monthly_bill(const Game& game) {
    if (game.companies.empty()) return 0;
    double advertising = 0;
    for (const double budget : game.player().ad_budget) advertising += budget;
    return monthly_upkeep(game) + advertising + monthly_interest(game, game.player(), std::max(game.debt(), 0.0));
}

// Unlike monthly_bill, this takes the advertising that is really charged, not the budgets that
// were set. The repayment is the scheduled one, even if cash would not stretch to it.
MonthlyOut monthly_out(const Game& game) {
    if (game.companies.empty()) return {};
    const Company& co = game.player();
    MonthlyOut out;
    out.bills =
        monthly_upkeep(game) + charged_advertising(game, co) + monthly_interest(game, co, std::max(game.debt(), 0.0));
    if (has_hq(co)) out.salaries = executive_pay(co) + game.salary;
    out.wages = wages_of_lines(game, co);
    out.repayment = monthly_principal(std::max(game.debt(), 0.0));
    for (const Unit& unit : co.units) {
        if (unit.type.kind() == Db::Kind::LAB) out.research += research_budget(co, unit);
        if (unit.type.kind() != Db::Kind::WELLNESS) continue;
        // A slot without a product spends no training money, whatever its budget says.
        for (const UnitSlot& slot : unit.slots)
            if (!slot.product.empty()) out.training += slot.budget;
    }
    return out;
}

void _tick_overheads(Game& game, Company& co) {
    const double discount = _upkeep_discount(game, co);
    for (Unit& unit : co.units) {
        const double upkeep = unit_upkeep(game, unit) * discount;
        // Wear is a share of what is left in the books, so it shrinks month by month. It is worked
        // out before the book value drops, so that the amount booked below matches the drop.
        const double worn = unit.book * Db::DEPRECIATION_PER_MONTH;
        pay(co, upkeep, For::UPKEEP, &unit);
        unit.book = std::max(0.0, unit.book - worn);
        book(co, worn, For::WEAR, &unit);
        _fin_close(unit);
    }
}

namespace {

// What a loan taken for an overdraft costs on top of it.
constexpr double OVERDRAFT_CHARGE = 1.02;

// Last month's overdraft is charged as if it were a loan, fee included: an overdraft of 100 bears
// interest on 102. It must run before cover_shortfall, which clears the overdraft.
void charge_interest(const Game& game, Company& co) {
    const double overdraft = std::max(0.0, co.overdraft);
    const double interest = monthly_interest(game, co, co.debt + overdraft * OVERDRAFT_CHARGE);
    pay(co, interest, For::INTEREST);
    co.rec.debt_charged = co.debt + overdraft;
}

void repay_on_schedule(Company& co) {
    if (co.debt <= 0) return;
    const double scheduled = monthly_principal(co.debt);
    // Only cash at hand repays debt: with 500 due and 300 in cash, 300 is paid and the player is
    // marked as having missed a payment. Negative cash repays nothing.
    const double principal = std::min(scheduled, std::max(0.0, co.cash));
    pay(co, principal, For::PRINCIPAL);
    co.debt = std::max(0.0, co.debt - principal);
    // A gap of up to one unit of money is not held against the player.
    if (co.is_player && principal < scheduled - 1) co.rec.missed_payment = true;
}

// Borrows what cash is missing. What no bank lends is carried as an overdraft, or ends the run.
void cover_shortfall(Game& game, Company& co) {
    co.overdraft = 0;
    if (co.cash >= 0) return;
    double missing = -co.cash;
    // The whole gap is filled first, and what nobody covers is taken out again below. With cash at
    // -1000 and room to borrow 600, debt grows by 612 and 400 stays as the overdraft.
    earn(co, missing, For::CAPITAL);
    const double borrowed = std::min(missing, co_credit_room(game, co));
    co.debt += borrowed * OVERDRAFT_CHARGE;
    missing -= borrowed;
    if (missing > 0 && !co.is_player) missing = _raise_emergency_cash(game, co, missing);
    if (missing <= 0) return;
    pay(co, missing, For::CAPITAL);
    co.overdraft = missing;
    // The player's goods are not sold automatically; the run ends only if selling everything could
    // not cover the overdraft.
    if (co.is_player && _rescue_capacity(game) < missing) _go_insolvent(game, missing);
}

void value_shares(const Game& game, Company& co) {
    const double worth = co.is_player ? net_worth(game) : co_net_worth(game, co);
    // This month's result and the eleven before it make up a year of earnings.
    double trailing = co.rec.net;
    for (const MonthBook& month : recent_months(co, 11)) trailing += month.net;
    co.share_price =
        std::max(Db::LOWEST_SHARE_PRICE, (worth + Db::EARNINGS_MULTIPLE * trailing) / std::max(co.shares_out, 1.0));
    co.rec.cash = co.cash;
    co.rec.net_worth = worth;
    co.rec.share = co.share_price;
}

} // namespace

void _tick_finance(Game& game, Company& co) {
    charge_interest(game, co);
    repay_on_schedule(co);
    cover_shortfall(game, co);
    value_shares(game, co);
    if (!co.is_player) return;
    co.rec.fans = following(game);
    co.rec.portfolio = holdings_total(game);
    co.rec.luxury = luxury_value(game);
}

} // namespace quorvane
