/*
 * Builds the markets page from top to bottom: tickers of the last move, the portfolio's value with
 * its chart, the table of holdings, then the trading floors and the two games of chance.
 * Everything is computed from the game's current state on each build. The one thing kept between
 * builds is the chart's span, which belongs to the caller and is written by the span chips. A
 * figure that cannot be worked out travels as an empty optional or becomes a dash, so a missing
 * value is not mistaken for a move of zero.
 */
#include "ui/company/exchange_overview.h"

#include "base/text.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "ui/company/finance_cards.h"
#include "ui/founder/holdings_list.h"
#include "ui/kit/art.h"
#include "ui/kit/screen.h"
#include "ui/kit/sparkline.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <optional>

namespace quorvane {

using namespace Ui;

namespace {

// --- Tickers ---

// In per cent
std::optional<double> share_move(const Company& company) {
    // No move is given without two months, or when the earlier price is not above 0, since it is
    // the divisor. From 40 to 50 gives 10 / 40 * 100 = 25.
    const std::vector<MonthBook>& history = company.history;
    if (history.size() < 2) return {};
    // Counts back from the end to the month before last, which exists only because of the size
    // check above.
    const double before = history.end()[-2].share.value_or(0);
    if (!(before > 0)) return {};
    return (history.back().share.value_or(0) - before) / before * 100;
}

// Every value weighs the same, whatever the size of the company or coin behind it. An empty list
// gives no mean, not 0 / 0.
std::optional<double> mean(const std::vector<double>& values) {
    if (values.empty()) return {};
    return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(values.size());
}

void show_tickers(Screen& page) {
    const Game& game = page.game;
    std::vector<double> companies;
    // A company without a move is left out, not counted as 0, which would pull the mean towards
    // zero.
    for (const Company& company : game.companies)
        if (const auto move = share_move(company)) companies.push_back(*move);
    std::vector<double> coins;
    // The earlier price is the divisor and must be above 0. Rugged coins stay out of the mean.
    for (const Coin& coin : game.coins)
        if (!coin.rugged && coin.last > 0) coins.push_back((coin.price - coin.last) / coin.last * 100);

    Flow* row = make<Flow>()->wide();
    // An empty move adds no pill. The arrow carries the sign, so the number is printed without
    // one: -3.4 reads ▼ 3.4%.
    const auto ticker = [row](const char* name, std::optional<double> move) {
        if (move)
            row->add(
                pill(fill("%s  %s%.1f%%", name, *move >= 0 ? "▲" : "▼", std::abs(*move)), *move >= 0 ? GOOD : BAD));
    };
    if (companies.size() > 1) ticker("QV-500", mean(companies)); // of one company it would only repeat the next
    ticker("YOUR CO", share_move(game.player()));
    ticker("CRYPTO", mean(coins));
    if (row->child_count() > 0) page.body->add(row);
}

// --- The portfolio ---

std::vector<double> portfolio_series(const Game& game, double now, int months) {
    // Months whose book has no portfolio figure are skipped, so the points count recorded months
    // and not calendar ones.
    std::vector<double> series;
    for (const MonthBook& month : game.player().history)
        if (month.portfolio) series.push_back(*month.portfolio);
    series.push_back(now);
    // Today's value repeats the last month's, and a span has two ends.
    const size_t kept = months > 0 ? std::min<size_t>(months + 2, series.size()) : series.size();
    // For a span of 3 with ten values, min(3 + 2, 10) keeps the last five. With only four values
    // all four stay, as the minimum keeps the start from falling before the first.
    return {series.end() - static_cast<std::ptrdiff_t>(kept), series.end()};
}

void show_portfolio(Screen& page, int& chart_months) {
    const Game& game = page.game;
    const double total = holdings_total(game);
    Column* card = page.add_card();
    card->add(heading("Portfolio value"));
    card->add(hero_amount(total, ACCENT));

    const std::vector<double> series = portfolio_series(game, total, chart_months);
    // A line needs two points. The pill also needs a first value above 0, because the change is
    // measured against it.
    if (series.size() >= 2) {
        if (series.front() > 0)
            card->add(change_pill("%s%.1f%% in window", series.back(), series.front()))->fit_x(Fit::Begin);
        card->add<Sparkline>()->setup(series, LINK)->set_min_height(260);
    }

    Row* windows = card->add(hbox(8));
    // The 0 of the last entry is what portfolio_series takes as no limit.
    const std::pair<const char*, int> WINDOWS[] = {{"3M", 3}, {"6M", 6}, {"1Y", 12}, {"All", 0}};
    // The span is copied into each callback, as the array is gone when a chip is pressed. The
    // page's own variable is held by reference so that the choice outlives the rebuild; it must
    // therefore live as long as the chips do.
    for (const auto& [name, months] : WINDOWS)
        windows->add(chip(name, chart_months == months,
                          page.then_refresh([&chart_months, months = months] { chart_months = months; })));
    card->add(wrap_label(fill("Every market %s and you trade on: shares, bonds, tokens, penny stocks, open bets and "
                              "venture money, at today's prices.",
                              game.company_name()),
                         FONT_XS, FAINT));
}

// --- The table of holdings ---

void add_row(Column* table, Label* name, Label* cost, Label* value, Label* gain) {
    // Headings, holdings and sums all go through here, and the shared least widths are what keeps
    // their columns in line.
    Row* row = table->add(hbox(6));
    row->add(name);
    const auto figure = [row](Label* text, double width) {
        row->add(text)->set_align(TextAlign::Right)->set_min_width(width)->fit_y(Fit::Centre);
    };
    figure(cost, 110); // as little as the figures need: on a phone the names want the room
    figure(value, 118);
    figure(gain, 92);
}

Label* empty_cell() { return label("", FONT_XS); }

// A holding without a cost has nothing to measure a gain against and shows a dash. Cost 200 and
// value 250 gives +25.0%.
Label* gain_cell(const Holding& holding) {
    if (!(holding.cost > 0)) return label("--", FONT_XS, MUTED);
    const double gain = (holding.value - holding.cost) / holding.cost * 100;
    // From 100 per cent up the decimal is dropped to keep the figure short: cost 100 and value 350
    // reads +250%. Only the plus is added by hand, since a negative number prints its own sign.
    return label(fill(std::abs(gain) >= 100 ? "%s%.0f%%" : "%s%.1f%%", gain >= 0 ? "+" : "", gain), FONT_XS,
                 gain >= 0 ? GOOD : BAD);
}

double sum_of(const std::vector<Holding>& holdings) {
    return std::accumulate(holdings.begin(), holdings.end(), 0.0,
                           [](double sum, const Holding& holding) { return sum + holding.value; });
}

// Cost and gain stay blank in sums: some holdings have no cost, so a summed cost would not match
// the summed value.
void add_sum(Column* table, std::string name, double value, Colour colour) {
    add_row(table, wrap_title(std::move(name), FONT_S), empty_cell(), label(fmt_money_short(value), FONT_XS, colour),
            empty_cell());
}

// An empty group leaves no trace, neither caption nor subtotal.
void add_group(Column* table, std::string caption, const std::vector<Holding>& holdings) {
    if (holdings.empty()) return;
    table->add(label(std::move(caption), FONT_XS, FAINT));
    for (const Holding& holding : holdings)
        add_row(table, wrap_label(holding.name, FONT_S, TEXT),
                label(holding.cost > 0 ? fmt_money_short(holding.cost) : "--", FONT_XS, MUTED),
                label(fmt_money_short(holding.value), FONT_XS, holding.colour), gain_cell(holding));
    add_sum(table, "Subtotal", sum_of(holdings), MUTED);
    table->add(separator());
}

void show_holdings(Screen& page) {
    const std::vector<Holding> company = company_holdings(page.game);
    const std::vector<Holding> founder = founder_holdings(page.game);
    page.add_heading("All holdings");
    Column* table = page.add_card();
    if (company.empty() && founder.empty()) {
        table->add(
            wrap_label("Nothing on the book yet. The floors below are where fortunes get diversified, or lost."));
        return;
    }
    const auto head = [](const char* text) { return label(text, FONT_XS, FAINT); };
    add_row(table, wrap_label(""), head("COST"), head("VALUE"), head("P&L"));
    add_group(table, "THE COMPANY'S BOOK", company);
    add_group(table, "YOUR OWN MONEY", founder);
    // The note below promises that this equals the headline, which show_portfolio takes from
    // holdings_total. A new kind of holding has to enter both the lists and that total.
    add_sum(table, "TOTAL", sum_of(company) + sum_of(founder), TEXT);
    table->add(wrap_label(
        "Cost is what you paid, after fees and averaged over top-ups. The headline above is this total. Your own "
        "equity is carried net of the company holdings listed beside it, so nothing is counted twice. It, "
        "subsidiaries, bonds and venture money are carried at what they are worth rather than marked to a price, so "
        "they show no gain here.",
        FONT_XS, FAINT));
}

// --- The trading floors ---

void show_floors(Screen& page) {
    page.add_heading("Trading floors");
    Grid* doors = page.body->add(tiles(2, 200));
    // The section must be text that lives as long as the program, such as the literals below: the
    // button's callback keeps only a view of it and runs long after this call.
    const auto door = [&page, doors](std::string label, std::string_view section, Colour colour) {
        const auto open = [&page, section] { page.shell.open_wealth(section); };
        // The same word picks the painting and the floor to open, so renaming a section affects
        // both.
        PictureView* art = IconView::cover("exchange", section, 150);
        // Without a painting the door becomes one plain button, the only case in which the colour
        // is used.
        if (!art) {
            doors->add(solid_button(std::move(label), colour, open))->wide();
            return;
        }
        // The prefix is needed because the new variable already hides the function of the same
        // name in its own initialiser.
        Column* card = Ui::card();
        doors->add(card_root(card));
        // Twice as wide as high, as they are painted, however wide the page is
        card->add(art)->keep_height(0.5);
        card->add(title(std::move(label), FONT_S, TEXT, TextAlign::Centre));
        card->add(small_button("Trade  ›", open));
    };
    door("Your equity", "company", GOLD);
    door("Stock market", "holdings", ACCENT);
    door("Bonds", "bonds", LINK);
    door("Crypto", "crypto", PLUM);
    door("Penny stocks", "penny", WARN);
    door("Predictions", "predict", LINK);
    door("Venture", "vc", SPOT);
    door("Forex", "fx", WARN);
}

} // namespace

// The order of calls is the order on the page, and begin_beside splits it: the floors and games of
// chance come after it. The span is held by reference in the chips' callbacks, so a local variable
// must not be passed.
void build_exchange_overview(Screen& page, int& chart_months) {
    show_tickers(page);
    show_portfolio(page, chart_months);
    show_holdings(page);
    page.begin_beside();
    show_floors(page);
    build_lottery(page);
    build_hustle(page);
}

} // namespace quorvane
