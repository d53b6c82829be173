// The one door for a company's money: whatever comes in or goes out is booked here, by what it is for, in the company's
// cash, its books of the month, the business concerned and the month's spending power at once.
#pragma once

#include "simulation/state/game.h"

namespace quorvane {

enum class For : unsigned char {
    SALES,       // of goods and services
    SOLD,        // what they had cost, and the losses of a trade that went badly: claims, bad loans, lucky gamblers
    UPKEEP,      // of buildings, and whatever else keeps the company running
    CLAIMS,      // of events, thieves and lawyers; they count as upkeep
    TRAINING,    // of a business's people
    WAGES,       // in production; they become part of the goods' cost
    SALARIES,    // in the head office
    MARKETING,   //
    RESEARCH,    //
    INTEREST,    //
    INVESTMENTS, // what holdings and licences pay
    TRADING,     // windfalls of the market
    WEAR,        // of buildings; no money moves for it
    BAD_BONDS,   // what bonds brought less than their face
    TAX,         //
    PRINCIPAL,   // of a loan, as scheduled
    GOODS,       // and a country's entry: from the month's spending power
    CAPITAL,     // money that changes its form: buildings, shares, loans, dividends
};

// The business is the one that earned or spent it, if any.
void earn(Company& co, double amount, For what, Unit* business = nullptr);
void pay(Company& co, double amount, For what, Unit* business = nullptr);
// Only the books, where no money moves for it or has moved before.
void book(Company& co, double amount, For what, Unit* business = nullptr);
// What is sold for more than it had cost is a trading profit.
void sell_goods(Company& co, double proceeds, double cost);
void sell_shares(Company& co, double proceeds, double cost);

// What a company may still spend within the month.
double spending_power(const Company& co);
double spending_power(const Game& game); // of the player's company

} // namespace quorvane
