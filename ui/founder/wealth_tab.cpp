/*
 * Builds the wealth page anew on each refresh: the head and the tab chips first, then the one
 * section that the current key names. Cards for offers register themselves during the build, and
 * an order can note where its card stood so that the next refresh scrolls by the distance it moved
 * down. The price chart is shared by several sections, and its period is one setting for the whole
 * page. The totals for personal markets and the choice of decimals for chart prices are here too.
 */
#include "ui/founder/wealth_tab.h"

#include "base/text.h"
#include "catalogue/tax.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/pages.h"
#include "ui/kit/sparkline.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace quorvane {

using namespace Ui;

Page* make_stocks_tab(Shell& shell, std::string_view section) { return make<StocksTab>(shell, section); }

// The table is static, so the span stays good after the return. "you" is missing from it and
// therefore gets no chip, though add_section knows it.
std::span<const StocksTab::Section> StocksTab::visible_tabs() {
    static constexpr Section TABS[] = {
        {"company", "Your equity"}, {"holdings", "Stock market"}, {"penny", "Penny stocks"}, {"predict", "Predictions"},
        {"vc", "Venture"},          {"bonds", "Bonds"},           {"crypto", "Crypto"},      {"fx", "Forex"}};
    return TABS;
}

void StocksTab::refresh() {
    int offset = begin_rebuild();
    // The pointers in the list belong to the cards of the previous build and must go before the
    // sections register new ones.
    offers_.clear();
    add_way_back();
    begin_head();
    const auto [name, worth] = halves(add_card(), 10); // as low as the tabs beside it
    name->add(title("My Wealth"));
    name->add(wrap_label("Equity, holdings and what you own personally"));
    const double fortune = personal_worth(game);
    worth->add(big_stat("Personally worth", fmt_money_words(fortune), cash_color(fortune)));
    begin_beside();
    add_choices(body->add(chips(2)), visible_tabs(), tab);
    begin_main();
    add_section();
    // The exchange empties `ordered_`, so the correction happens once and later refreshes scroll
    // normally. A card that stood at 300 and now stands at 360 adds 60 to the offset. If it moved
    // up, the offset stays as it was.
    if (const Control* card = offer_card(std::exchange(ordered_, {})))
        offset += std::max(0, static_cast<int>(std::lround(body->top_of(*card) - ordered_top_)));
    end_rebuild(offset);
}

// Has to run while the old page still stands, before the refresh that follows the order. An offer
// without a card leaves the earlier note untouched.
void StocksTab::stay_at(std::string_view offer) {
    const Control* card = offer_card(offer);
    if (!card) return;
    ordered_ = offer;
    ordered_top_ = body->top_of(*card);
}

// Searches in the order of registration, so the first of two equal names wins. The pointer is good
// until the next rebuild.
Control* StocksTab::offer_card(std::string_view offer) const {
    const auto found = std::ranges::find(offers_, offer, &std::pair<std::string, Control*>::first);
    return found == offers_.end() ? nullptr : found->second;
}

// A key that matches none of these adds nothing, and the page then shows just its head and tabs.
void StocksTab::add_section() {
    if (tab == "company") {
        _add_own_equity();
        _add_subsidiaries();
    } else if (tab == "holdings") {
        begin_rows();
        _add_own_listing();
        _add_rivals();
        _add_competitive_position();
    } else if (tab == "penny") {
        _add_pennies();
    } else if (tab == "predict") {
        _add_predictions();
    } else if (tab == "vc") {
        _add_venture();
    } else if (tab == "bonds") {
        _add_bonds();
    } else if (tab == "crypto") {
        _add_crypto();
    } else if (tab == "fx") {
        _add_forex();
    } else if (tab == "you") {
        build_wealth_hero(*this);
        begin_beside();
        // `amounts` is a member of the page, so what it holds outlasts the rebuild.
        build_purse(*this, amounts);
        begin_main();
        build_collection(*this);
    }
}

// The head of a market for personal money, with what the founder holds there
void StocksTab::add_total(std::string_view title, std::string_view what, double sum) {
    Row* row = body->add(hbox());
    row->add(heading(title));
    row->add(spacer());
    row->add(label(fill("%s %s", what, fmt_money(sum)), FONT_XS, sum > 0 ? ACCENT : FAINT));
    body->add(purse_bar(game, false));
    body->add(
        wrap_label(fill("What you sell at a gain is taxed at %.0f%%, due in April. A loss takes nothing off that.",
                        Db::GAINS_RATE * 100),
                   FONT_XS));
}

// --- Price charts ---

namespace {

// Of what costs a few cents or less, whole cents would say nothing.
std::string chart_price(double price) {
    // $2.50 takes the ordinary format, $0.05 gets four places and $0.0005 eight. The trailing
    // zeros are dropped in small_price.
    return price >= 0.1 ? fmt_price(price) : small_price(price, price >= 0.001 ? 4 : 8);
}

} // namespace

std::string_view StocksTab::_chart_label() const {
    if (chart_months == 6) return "6 MONTHS";
    if (chart_months == 12) return "1 YEAR";
    if (chart_months == 36) return "3 YEARS";
    return "ALL TIME";
}

void StocksTab::_price_chart(Column* card, const std::vector<double>& prices, double now, Colour tint) {
    constexpr double HEIGHT = 150;
    constexpr std::array<std::pair<int, const char*>, 4> PERIODS = {{{6, "6M"}, {12, "1Y"}, {36, "3Y"}, {0, "All"}}};
    // One point makes no line. The return also protects the code below, which takes the front and
    // back of the series and needs it not to be empty.
    if (prices.size() < 2) {
        card->add(wrap_label("Price history starts next month.", FONT_XS, FAINT));
        return;
    }
    const auto months = static_cast<size_t>(chart_months);
    // With 40 prices and a period of 12 the first 28 are skipped. Testing the size first keeps the
    // unsigned subtraction from wrapping round, and a period of 0 skips nothing.
    const size_t skipped = months > 0 && prices.size() > months ? prices.size() - months : 0;
    std::vector<double> series(prices.begin() + static_cast<std::ptrdiff_t>(skipped), prices.end());
    // Overwrites the copy, so the recorded history stays as it is.
    series.back() = now;

    Row* row = card->add(hbox());
    row->add(heading(fill("Price  ·  %s", _chart_label())))->fit_y(Fit::Centre);
    row->add(spacer());
    // A change in percent needs a start above zero, so a series that begins at zero gets no pill.
    if (series.front() > 0) row->add(change_pill("%s%.1f%%", series.back(), series.front()));
    card->add<Sparkline>()->setup(series, tint, chart_price)->set_min_height(HEIGHT);
    Row* periods = card->add(hbox(8));
    // A tap changes the period for the whole page and rebuilds it, so the other charts follow.
    for (const auto& [length, name] : PERIODS)
        periods->add(
            chip(name, chart_months == length, then_refresh([this, chosen = length] { chart_months = chosen; })));
}

} // namespace quorvane
