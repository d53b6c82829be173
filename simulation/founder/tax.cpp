/*
 * Carries tax from assessment to audit. In the tax month `assess` turns the year's profit, drawn
 * income and gains into a bill that waits in `tax_due`; `settle_tax` pays the share that the
 * chosen answer asks for. What stays unpaid goes into `_tax_open`, and the answer can raise
 * `tax_heat`. Each later tax month `_audit_check` weighs that heat as a chance, and an audit
 * claims the open sums times a penalty and clears both.
 */
#include "simulation/founder/tax.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/tax.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/speed.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr size_t MOST_OPEN_YEARS = 12;

// Heat serves as a probability in `_audit_check`, hence the range from 0 to 1.
void warm_up(Game& game, double heat) { game.tax_heat = std::clamp(game.tax_heat + heat, 0.0, 1.0); }

// Takes what a purse has of a sum, and returns it.
double collect(double& purse, double due) {
    // A purse of 300 asked for 500 gives 300 and ends at 0. One already below 0 gives nothing and
    // sinks no deeper.
    const double taken = std::min(due, std::max(0.0, purse));
    purse -= taken;
    return taken;
}

void assess(Game& game) {
    TaxBill bill;
    // A year of loss counts as 0, so it neither lowers the personal side nor carries over.
    bill.profit = std::max(0.0, statement(game, 12).net);
    bill.drawn = std::max(0.0, game._taxable_personal);
    bill.gains = std::max(0.0, game._taxable_gains);
    bill.corp = tax_on_profit(bill.profit).due;
    bill.personal = tax_on_income(bill.drawn).due + tax_on_gains(bill.gains).due;
    bill.year = game.year;
    bill.month = game.month;
    // The counters restart before the early return, so a year without tax does not run into the
    // next assessment.
    game._taxable_personal = 0;
    game._taxable_gains = 0;
    if (bill.corp <= 0 && bill.personal <= 0) return;
    game.tax_due = bill;
    push_news(game, fill("The %d tax assessment has arrived: %s.", game.year, fmt_money(bill.corp + bill.personal)),
              "finance");
    set_speed(game, 0);
}

// A launch plays its quarter in one go. A bill that arrives within it waits until the player can answer.
bool nobody_could_answer(const Game& game) { return game.launch && game.months_elapsed > game.launch->started + 1; }

} // namespace

Levy tax_on_profit(double profit) { return {Db::CORP_RATE, profit * Db::CORP_RATE}; }
Levy tax_on_income(double drawn) { return {Db::PERSONAL_RATE, drawn * Db::PERSONAL_RATE}; }
Levy tax_on_gains(double gains) { return {Db::GAINS_RATE, gains * Db::GAINS_RATE}; }

double taxable_dividend(double received) { return received; }

// The rate is worked out from what was received; without a positive sum it falls back to the plain
// rate and avoids dividing by 0.
Levy tax_on_dividend(double received) {
    const Levy levy = tax_on_income(taxable_dividend(received));
    return {received > 0 ? levy.due / received : levy.rate, levy.due};
}

// Records a sale and adds its gain to the year's taxable sum; no money moves here. A loss is
// recorded too but adds 0, so it never offsets another gain: selling for 900 what cost 1,000 shows
// -100 and a tax of 0. A sale at cost leaves no trace.
void _book_gain(Game& game, double proceeds, double basis, std::string_view what) {
    const double gain = proceeds - basis;
    if (gain == 0) return;
    const Levy tax = tax_on_gains(std::max(0.0, gain));
    game._taxable_gains += std::max(0.0, gain);
    game.last_sale = {std::string(what), proceeds, basis, gain, tax.due, tax.rate, game.months_elapsed};
    game.toast_gain.emit(*game.last_sale);
}

void _tick_tax(Game& game) {
    if (!game.configured || game.companies.empty()) return;
    // A bill still open at this tick is settled with the first answer, before a new assessment
    // could replace it.
    if (game.tax_due && !nobody_could_answer(game)) settle_tax(game, 0, true);
    if (game.months_elapsed <= 0 || game.month != Db::TAX_MONTH) return;
    // Heat cools once a year, ahead of the audit, so the audit works with the lower figure. The
    // new bill follows last and cannot be part of that audit.
    game.tax_heat = std::clamp(game.tax_heat * Db::HEAT_DECAY, 0.0, 1.0);
    _audit_check(game);
    assess(game);
}

void settle_tax(Game& game, int choice, bool unanswered) {
    if (!game.tax_due || game.companies.empty()) return;
    // A copy, since `tax_due` is reset before the last news is written.
    const TaxBill bill = *game.tax_due;
    // An answer out of range becomes the nearest valid one.
    const Db::TaxChoice& answer = Db::TAX_CHOICES[static_cast<size_t>(std::clamp(choice, 0, 2))];
    const double assessed = bill.corp + bill.personal;

    // The company pays its part even out of money that it does not have.
    const double corp_paid = bill.corp * answer.pay;
    pay(game.player(), corp_paid, For::TAX);
    warm_up(game, answer.heat);

    const double personal_asked = bill.personal * answer.pay;
    const double personal_paid = collect(game.personal_cash, personal_asked);
    const double paid = corp_paid + personal_paid;
    // Holds both what the answer withheld and what the pocket lacked. With 1,000 due personally, a
    // full answer and 600 in the pocket, 400 is missing and 400 stays open. An answer that pays
    // half asks for 500, misses nothing and leaves 500 open.
    const double kept = (bill.corp - corp_paid) + (bill.personal - personal_paid);
    const double missing = personal_asked - personal_paid;
    // Shortfalls of 1 or less raise no notice and no heat, though they still count as open.
    if (missing > 1) {
        push_news(game,
                  fill("You could not cover the personal side in full. %s was carried over, and they noticed.",
                       fmt_money(missing)),
                  "finance");
        warm_up(game, 0.1);
    }
    if (kept > 0) game._tax_open.push_back({kept, bill.year});
    // The oldest year drops out once there are more than 12, and its sum leaves the exposure with
    // it.
    if (game._tax_open.size() > MOST_OPEN_YEARS) game._tax_open.erase(game._tax_open.begin());

    game._last_tax = {bill.year,    std::string(answer.name), assessed, corp_paid, personal_paid, paid, kept,
                      game.tax_heat};
    game.tax_due.reset();
    log_event(game, "finance", fill("The %d tax bill: %s.", bill.year, lower(answer.name)));
    push_news(game,
              fill("%s Paid %s.%s", tax_filed(answer, missing), fmt_money(paid),
                   unanswered ? " Nobody answered the letter." : ""),
              "finance");
    game.state_changed.emit();
}

void _audit_check(Game& game) {
    if (game._tax_open.empty() || game.tax_heat <= 0 || game.companies.empty()) return;
    // The draw is a hash of month and seed, so it takes no number from the game's random sequence,
    // and the same pair gives the same result.
    const uint32_t hash = stable_hash(fill("audit:%d:%d", game.months_elapsed, game._rng.signed_seed()));
    // The remainder gives 0.000 to 0.999: a heat of 0.25 lets 250 of the 1,000 values through to
    // an audit, and a heat of 1 lets all through.
    if (hash % 1000 / 1000.0 >= game.tax_heat) return;

    Audit audit;
    // Sum and years must be read before the open list is cleared below.
    audit.owed = tax_exposure(game).owed;
    audit.years = static_cast<int>(game._tax_open.size());
    audit.bill = audit.owed * Db::AUDIT_PENALTY;
    game._tax_open.clear();
    game.tax_heat = 0;
    // What neither purse has is never asked for again.
    audit.from_company = std::min(audit.bill, std::max(0.0, game.cash()));
    pay(game.player(), audit.from_company, For::TAX);
    // The pocket covers what the company could not. Of a bill of 1,000, with 700 in the company
    // and 200 in the pocket, 900 is paid.
    audit.from_pocket = collect(game.personal_cash, audit.bill - audit.from_company);
    push_news(game, fill("The revenue has finished its review. %s, immediately.", fmt_money(audit.bill)), "finance");
    log_event(game, "crisis", fill("Audited. %s clawed back.", fmt_money(audit.bill)));
    game.pending_audit = audit;
    game.state_changed.emit();
}

Levy company_tax(const TaxBill& bill) { return {bill.profit > 0 ? bill.corp / bill.profit : Db::CORP_RATE, bill.corp}; }

// Works out what `settle_tax` would do, without changing the game. With 600 due from the company,
// 400 personally, a full answer and 300 in the pocket, `missing` is 100, `pays` 900 and `keeps` 0,
// while the audit figure rests on the 100 unpaid. The choice is not clamped here, so it must be in
// range.
TaxAnswer tax_answer(const Game& game, const TaxBill& bill, int choice) {
    const double assessed = bill.corp + bill.personal;
    const double share = Db::TAX_CHOICES.at(static_cast<size_t>(choice)).pay;
    const double missing = std::max(0.0, bill.personal * share - std::max(0.0, game.personal_cash));
    const double pays = assessed * share - missing;
    const double from_company = bill.corp * share;
    return {.pays = pays,
            .keeps = assessed - pays - missing,
            .missing = missing,
            .overdrawn = from_company > 0 ? std::max(0.0, from_company - game.cash()) : 0,
            .audited = (assessed - pays) * Db::AUDIT_PENALTY};
}

namespace {

// Only an answer that meant to pay in full needs other words; one that withholds a part keeps its
// own text.
bool falls_short(const Db::TaxChoice& answer, double missing) { return answer.pay >= 1 && missing > 1; }

} // namespace

std::string_view tax_offered(const Db::TaxChoice& answer, double missing) {
    return falls_short(answer, missing) ? "As much of it as your pocket holds. The rest stays open." : answer.desc;
}

std::string_view tax_filed(const Db::TaxChoice& answer, double missing) {
    return falls_short(answer, missing) ? "Filed, and paid as far as your pocket went. The rest stays open."
                                        : answer.after;
}

// Sums the open years and shows what an audit would claim for them now, with the heat as its
// chance.
TaxExposure tax_exposure(const Game& game) {
    double owed = 0;
    for (const OpenTax& open : game._tax_open) owed += open.amount;
    return {owed, owed * Db::AUDIT_PENALTY, game.tax_heat};
}

} // namespace quorvane
