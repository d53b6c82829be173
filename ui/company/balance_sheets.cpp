// What the company and its founder own and owe, each on a sheet of their own.
#include "ui/company/finance_cards.h"

#include "base/text.h"
#include "simulation/founder/luxuries.h"
#include "simulation/goals/goals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/rival_worth.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <functional>

namespace quorvane {

using namespace Ui;

namespace {

void add_amount(Column* card, std::string name, double amount, Colour colour = TEXT, double size = FONT_S) {
    card->add(stat_row(std::move(name), fmt_money(amount), colour, size));
}
// Keeps its line, muted, when there is nothing to show; add_if_held leaves the line out instead.
void add_held(Column* card, std::string name, double amount, Colour colour) {
    add_amount(card, std::move(name), amount, amount > 0 ? colour : MUTED);
}
void add_if_held(Column* card, std::string name, double amount, Colour colour) {
    if (amount > 0) add_amount(card, std::move(name), amount, colour);
}

// One of the things that make up the amount above it.
struct Holding {
    std::string name;
    double value;
    Colour colour;
};

// Belongs directly after the line whose amount it splits up, as nothing but the indent ties the
// two together.
void add_holdings(Column* card, const std::vector<Holding>& holdings) {
    constexpr double INDENT = 22;
    for (const Holding& holding : holdings) {
        Row* row = card->add(margin(INDENT, 0, 0, 0))->add(hbox(8));
        row->add(label(holding.name, FONT_XS, FAINT))->set_mode(Label::Ended)->wide();
        row->add(label(fmt_money(holding.value), FONT_XS, holding.colour, TextAlign::Right));
    }
}

// Largest first. The sort is stable, so holdings of equal value, such as several worthless coins,
// keep the order in which the game lists them.
void sort_by_value(std::vector<Holding>& holdings) {
    std::ranges::stable_sort(holdings, std::greater(), &Holding::value);
}

// Stakes in rivals and whole subsidiaries share one list and are sorted together. A rival needs
// shares worth more than 0 to appear, while a subsidiary is listed whatever it is worth.
std::vector<Holding> shareholdings(const Game& game) {
    std::vector<Holding> holdings;
    for (const Rival& rival : game.rivals)
        if (held_shares_value(game, rival) > 0)
            holdings.push_back(
                {fill("%s  (%.1f%%)", rival.name, rival_stake(rival) * 100), held_shares_value(game, rival), LINK});
    for (const Company& sub : subsidiaries(game)) {
        // Ownership is a fraction, for the name and the value alike: 0.8 of a subsidiary worth
        // 5,000,000 reads "80%, yours" and counts 4,000,000.
        const double share = sub_ownership(sub);
        holdings.push_back({fill("%s  (%.0f%%, yours)", sub.name, share * 100), share * co_net_worth(game, sub), LINK});
    }
    sort_by_value(holdings);
    return holdings;
}

std::vector<Holding> coins_held(const Game& game) {
    std::vector<Holding> holdings;
    // A coin that is still held stays listed at a value of 0, so a rugged one does not vanish but
    // shows in red with its mark.
    for (const Coin& coin : game.coins)
        if (const double value = coin_value(game, coin); value > 0 || coin.held > 0)
            holdings.push_back({coin.sym + (coin.rugged ? " (RUGGED)" : ""), value, coin.rugged ? BAD : WARN});
    sort_by_value(holdings);
    return holdings;
}

std::vector<Holding> possessions(const Game& game) {
    std::vector<Holding> holdings;
    for (const LuxuryEntry& piece : game.luxuries) {
        const std::string_view name = luxury_spec(piece.id).name;
        // A piece whose spec has no name goes by its id, so that no row is blank.
        holdings.push_back({name.empty() ? piece.id : std::string(name), piece.value, GOLD});
    }
    // Left in the order of game.luxuries, unlike the shareholdings and coins, which are sorted by
    // value.
    return holdings;
}

} // namespace

void build_company_balance(Screen& page) {
    const Game& game = page.game;
    const Company& company = game.player();
    // Property and bank capital are summed here from the units; the other amounts are asked of the
    // simulation.
    double property = 0;
    double bank_capital = 0;
    for (const Unit& unit : company.units) {
        property += unit.book;
        bank_capital += unit.capital;
    }
    const double debt = game.debt();
    const double worth = net_worth(game);

    page.add_heading("Company balance sheet");
    Column* card = page.add_card();
    card->add(purse_pill(true))->fit_x(Fit::Begin);
    add_amount(card, "Cash", game.cash(), cash_color(game.cash()));
    add_amount(card, "Inventory (at market)", inventory_value(game));
    add_amount(card, "Property & equipment", property);
    add_if_held(card, "Bank capital", bank_capital, GOLD);
    add_if_held(card, "Bonds (at face)", bonds_value(game), LINK);
    add_held(card, "Shareholdings", investments_value(game), LINK);
    add_holdings(card, shareholdings(game));
    card->add(separator());
    // The total comes from assets_value and is not added up from the rows above. A new kind of
    // asset counted there needs a row here as well, or the sheet no longer adds up for the reader.
    add_amount(card, "Total assets", assets_value(game), TEXT, FONT_M);
    // The debt is a positive sum, so the minus is put before its text.
    card->add(stat_row("Debt", "-" + fmt_money(debt), debt > 0 ? BAD : MUTED));
    add_amount(card, "Company net worth", worth, money_color(worth), FONT_M);
    card->add(stat_row("Share price", fmt_price(company.share_price), LINK));
}

void build_personal_balance(Screen& page) {
    const Game& game = page.game;
    // Falls below zero when the company owes more than it has; the sheet then swaps the line about
    // the founder's share for one that explains the loss.
    const double stake = founder_equity(game);
    const double worth = personal_worth(game);

    page.add_heading("Your personal balance sheet");
    Column* card = page.add_card();
    card->add(purse_pill(false))->fit_x(Fit::Begin);
    add_amount(card, "Cash in your bank", game.personal_cash, cash_color(game.personal_cash));
    add_if_held(card, "Chips on the table", chips_value(game), GOLD);
    add_held(card, "Crypto", crypto_value(game), WARN);
    add_holdings(card, coins_held(game));
    add_if_held(card, "Penny stocks", penny_value(game), WARN);
    add_if_held(card, "Open bets", prediction_value(game), LINK);
    add_if_held(card, "Currency positions", forex_value(game), WARN);
    add_if_held(card, "Venture, at cost", venture_at_cost(game), SPOT);
    add_held(card, "Possessions", luxury_value(game), GOLD);
    add_holdings(card, possessions(game));
    if (stake < 0) {
        Row* row = card->add(hbox(8)); // longer than a phone is wide
        row->add(wrap_label("What the company owes beyond all it has"));
        row->add(label(fmt_money(stake), FONT_S, money_color(stake), TextAlign::Right));
    } else {
        // An ownership of 0.625 reads "Your 62.5% of the company".
        add_amount(card, fill("Your %.1f%% of the company", ownership(game) * 100), stake, money_color(stake));
    }
    card->add(separator());
    card->add(stat_row("YOUR NET WORTH", fmt_money_full(worth), money_color(worth), FONT_M));
    // The sentence ends in a space because the note follows it directly. Where worth is not the
    // goal it is empty, and the note begins with "Company cash".
    const std::string_view counts = worth_is_goal(game) ? "Only this figure counts toward the goal. " : "";
    card->add(wrap_label(fill("%sCompany cash is the company's: it reaches you through dividends and through the value "
                              "of your stake.",
                              counts),
                         FONT_XS, FAINT));
}

} // namespace quorvane
