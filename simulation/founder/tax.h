// The founder's tax year: gains gathered through the year, the bill each April, its answer, and the audit that may
// follow.
#pragma once

#include "catalogue/tax.h"
#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

// A tax, and the share of the sum that it takes.
struct Levy {
    double rate = 0;
    double due = 0;
};
Levy tax_on_profit(double profit); // the company's
Levy tax_on_income(double drawn);  // the founder's
Levy tax_on_gains(double gains);
Levy tax_on_dividend(double received);
// What a single dividend adds to the founder's income of the year.
double taxable_dividend(double received);

// Every sale of a holding of the founder's; a loss offsets no gain.
void _book_gain(Game& game, double proceeds, double basis, std::string_view what);
void _tick_tax(Game& game);
// Answers the open bill with the choice at a position of `TAX_CHOICES`; `unanswered` when the player did not.
void settle_tax(Game& game, int choice, bool unanswered = false);
void _audit_check(Game& game);

// The company's part of a bill, which may be older than today's rates.
Levy company_tax(const TaxBill& bill);
// What an answer to a bill means: paid now, kept back or missing in the founder's pocket, owed by a company that pays
// more than it has, and taken by an audit that finds what is open.
struct TaxAnswer {
    double pays = 0;
    double keeps = 0;
    double missing = 0;
    double overdrawn = 0;
    double audited = 0;
};
TaxAnswer tax_answer(const Game& game, const TaxBill& bill, int choice);
// What the answer is said to be, and what became of a bill that was answered so, when that much is `missing`.
std::string_view tax_offered(const Db::TaxChoice& answer, double missing);
std::string_view tax_filed(const Db::TaxChoice& answer, double missing);

// What an audit could still ask for.
struct TaxExposure {
    double owed = 0;
    double penalty = 0;
    double heat = 0;
};
TaxExposure tax_exposure(const Game& game);

} // namespace quorvane
