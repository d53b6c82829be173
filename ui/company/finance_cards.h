// The money of the company and its founder, on cards that several pages share. Each builder adds a heading and its card
// at the end of a page. The choices on a card stay with the page, which hears of each through the card's callback and
// may rebuild itself then.
#pragma once

#include <functional>

namespace quorvane {

class Control;
class Screen;
struct Game;

inline constexpr int CHART_MONTHS = 120; // that charts of the company's books go back

// --- Results ---

// Of the last so many months; 0 for all since the founding.
void build_income_statement(Screen& page, int months, std::function<void(int)> on_pick);

// The best and worst businesses, by the last month or the trailing year. Gives back the table, none without businesses;
// the page can put a new `site_table` in its place.
Control* build_site_pnl(Screen& page, bool yearly);
Control* site_table(const Game& game, bool yearly);

// --- Balance sheets ---

void build_company_balance(Screen& page);
void build_personal_balance(Screen& page);

// --- Ways to money ---

void build_bank(Screen& page, double amount, std::function<void(double)> on_amount);
void build_hustle(Screen& page); // the risky investment
void build_lottery(Screen& page);

} // namespace quorvane
