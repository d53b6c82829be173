// A company of the player's group: its money, its goods, its standing product by product, and its monthly books.
#pragma once

#include "simulation/state/unit.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

// The books of one month. Costs are positive amounts.
struct MonthBook {
    int year = 0;
    int month = 0;
    double revenue = 0;
    double cogs = 0;
    double upkeep = 0;
    double wages = 0; // memo: capitalised into the stock
    double salaries = 0;
    double marketing = 0;
    double rnd = 0;
    double interest = 0;
    double trading = 0;
    double depreciation = 0;
    double investments = 0;
    double tax = 0;         // memo
    double share_sales = 0; // memo: the part of `trading` that came from shares
    double goods_sold = 0;  // memo: what goods brought on the open market; `trading` has the gain
    double claims = 0;      // memo: the part of `upkeep` that events, thieves and lawyers took
    double training = 0;    // memo: and the part that went into people's training
    double bond_loss = 0;
    double principal = 0; // memo
    double net = 0;
    // Set by the finance close; an open month lacks them.
    std::optional<double> debt_charged;
    std::optional<double> cash;
    std::optional<double> net_worth;
    std::optional<double> share;
    std::optional<double> fans;
    std::optional<double> portfolio;
    std::optional<double> luxury;
    std::optional<bool> missed_payment;
};
// The lines that several months sum up, by their names in a save.
struct BookLine {
    const char* name;
    double MonthBook::* amount;
};
inline constexpr BookLine BOOK_LINES[] = {
    {"revenue", &MonthBook::revenue},
    {"cogs", &MonthBook::cogs},
    {"upkeep", &MonthBook::upkeep},
    {"wages", &MonthBook::wages},
    {"salaries", &MonthBook::salaries},
    {"marketing", &MonthBook::marketing},
    {"rnd", &MonthBook::rnd},
    {"interest", &MonthBook::interest},
    {"trading", &MonthBook::trading},
    {"depreciation", &MonthBook::depreciation},
    {"investments", &MonthBook::investments},
    {"tax", &MonthBook::tax},
    {"share_sales", &MonthBook::share_sales},
    {"goods_sold", &MonthBook::goods_sold},
    {"claims", &MonthBook::claims},
    {"training", &MonthBook::training},
    {"bond_loss", &MonthBook::bond_loss},
    {"principal", &MonthBook::principal},
    {"net", &MonthBook::net},
};
template <class Fields> void fields(Fields& f, MonthBook& book) {
    f("year", book.year);
    f("month", book.month);
    for (const BookLine& line : BOOK_LINES) f(line.name, book.*line.amount);
    f("debt_charged", book.debt_charged);
    f("cash", book.cash);
    f("net_worth", book.net_worth);
    f("share", book.share);
    f("fans", book.fans);
    f("portfolio", book.portfolio);
    f("luxury", book.luxury);
    f("missed_payment", book.missed_payment);
}

// A company's holding of one product, at its average cost and quality.
struct StockEntry {
    double qty = 0;
    double cost = 0;
    double quality = 45;
};
template <class Fields> void fields(Fields& f, StockEntry& entry) {
    f("qty", entry.qty);
    f("cost", entry.cost);
    f("quality", entry.quality);
}

struct Company {
    int id = 0;
    std::string name;
    bool is_player = false;
    bool mine = true;
    double cash = 0;
    double debt = 0;
    double overdraft = 0;
    std::map<std::string, double> cat_rev; // this month's retail revenue by category
    std::vector<Unit> units;

    // By product, as long as the run's product index.
    std::vector<StockEntry> stock;
    std::vector<double> tech;
    std::vector<double> brand;
    std::vector<double> ad_budget;
    std::vector<char> ad_manual; // set by hand: the marketing executive leaves it alone
    std::vector<char> auto_buy;
    std::vector<char> auto_sell;
    std::vector<double> used; // taken from stock this month

    std::vector<MonthBook> history; // closed months, oldest first
    MonthBook rec;
    double shares_out = 10'000'000;
    double owner_shares = 10'000'000;
    double share_price = 1;
    double investors_paid = 0;         // for a share, at the founding
    std::string focus;                 // a subsidiary's trade
    std::string ceo;                   // a subsidiary's chief executive
    double budget = 0;                 // what is left of the month's spending power
    std::optional<int> borrowed_month; // of the last loan
};
// The lists by product are saved as maps from product ids, by the save itself.
template <class Fields> void fields(Fields& f, Company& co) {
    f("id", co.id);
    f("name", co.name);
    f("is_player", co.is_player);
    f("mine", co.mine);
    f("cash", co.cash);
    f("debt", co.debt);
    f("overdraft", co.overdraft);
    f("cat_rev", co.cat_rev);
    f("units", co.units);
    f("history", co.history);
    f("rec", co.rec);
    f("shares_out", co.shares_out);
    f("owner_shares", co.owner_shares);
    f("share_price", co.share_price);
    f("investors_paid", co.investors_paid);
    f("focus", co.focus);
    f("ceo", co.ceo);
    f("budget", co.budget);
    f("borrowed_month", co.borrowed_month);
}

} // namespace quorvane
