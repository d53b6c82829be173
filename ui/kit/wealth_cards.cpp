/*
 * Builds the cards about the founder's money: net worth split into four parts, the purse that
 * moves cash into the company and back as a dividend, and the collection by department. Each build
 * function reads the game, works out its figures and adds controls to the page, while the buttons
 * carry actions that change the game or open a screen. The sums chosen in the purse live in
 * PurseAmounts, which the caller owns and must keep alive as long as the steppers that refer to
 * it.
 */
#include "ui/kit/wealth_cards.h"

#include "base/text.h"
#include "simulation/company/shares.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/holdings_value.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/art.h"
#include "ui/kit/donut.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

// --- The fortune ---

namespace {

struct Part {
    std::string_view name;
    double value;
    Colour colour;
};

// Takes the known parts from the net worth and counts what is left as investments, together with
// the coins. With a worth of 100, equity 60, collection 10, cash 15 and coins 5, the rest is 10
// and Investments shows 15. Casino chips count as cash. A rest below zero counts as nothing, so
// the parts can then add up to more than the worth.
std::array<Part, 4> fortune_parts(const Game& game) {
    const double equity = founder_equity(game);
    const double collection = luxury_value(game);
    const double coins = crypto_value(game);
    const double cash = game.personal_cash + chips_value(game);
    const double rest = personal_worth(game) - equity - collection - cash - coins;
    return {Part{"Company equity", equity, ACCENT}, Part{"Investments", coins + std::max(0.0, rest), LINK},
            Part{"Collection", collection, GOLD}, Part{"Cash", cash, SILVER}};
}

} // namespace

void build_wealth_hero(Screen& page) {
    const Game& game = page.game;
    const double worth = personal_worth(game);
    const double grown = growth(game, 12);
    Column* card = page.add_card();
    card->add(big_stat("Net worth", fmt_money_words(worth), money_color(worth)));
    // The arrow carries the sign, so the number is made absolute: -0.034 reads as ▼ 3.4%.
    card->add(label(fill("%s%.1f%% this year, the company alone", grown >= 0 ? "▲ " : "▼ ", std::abs(grown) * 100),
                    FONT_S, grown >= 0 ? GOOD : BAD));
    card->add(heading("Where it sits"));
    card->add(wrap_label("Every dollar you are worth, by where it is parked."));

    std::vector<Donut::Slice> slices;
    Column* legend = vbox(10);
    for (const Part& part : fortune_parts(game)) {
        // The chart gets every part, the legend only those of at least half a dollar. Written as a
        // negation, the test below also drops a value that is not a number.
        slices.push_back({part.value, part.colour});
        if (!(part.value >= 0.5)) continue; // the remainder of a subtraction is no investment
        Row* row = legend->add(hbox(8));
        row->add(label("●", FONT_S, part.colour));
        row->add(label(fill("%s  %s", part.name, fmt_money_short(part.value)), FONT_XS))
            ->set_mode(Label::Clipped)
            ->wide();
    }
    Row* chart = card->add(hbox(24));
    chart->add<Donut>()->setup(std::move(slices), 250);
    chart->add(legend)->pack(Pack::Centre)->wide();
}

// --- The purse ---

double amount_step(double sum) {
    // Below a million the step is 100,000, 10,000 or 1,000, the largest that fits five times into
    // the sum: 700,000 gives 100,000 and 60,000 gives 10,000. From a million on it is a tenth,
    // rounded to half millions and never under one: 7,300,000 gives 500,000 and 12,000,000 gives
    // 1,000,000.
    constexpr double STEP = 500'000;
    constexpr double LEAST = 1000;
    for (double round = STEP / 5; sum < 2 * STEP && round >= LEAST; round /= 10)
        if (sum >= 5 * round || round == LEAST) return round;
    return std::max(STEP, std::floor(sum * 0.1 / STEP + 0.5) * STEP);
}

namespace {

// What a purse begins with: a small till is not to be emptied by the first tap.
double first_amount(double most) {
    // Less than this starts at a single step: 700,000 begins with 100,000. With only 300 the start
    // is 1,000, more than there is, and the button that spends it stays disabled.
    constexpr double USUAL = 2'000'000;
    return most < USUAL ? amount_step(most) : USUAL;
}

// Keeps what was chosen when the money for it is gone: the player steps down to what is left.
Row* amount_stepper(Screen& page, std::optional<double>& amount, double most) {
    // Expects an amount that is already set, as build_purse sees to. The step follows the money
    // there is now, not the amount chosen.
    const double step = amount_step(most);
    // The callback writes through a reference into the page's PurseAmounts. The upper limit is at
    // least one step, so the range is not empty when there is no money.
    return stepper(*amount, step, page.then_refresh([&amount](double chosen) { amount = chosen; }),
                   {.formatter = fmt_money, .max = std::max(step, most)});
}

} // namespace

void build_purse(Screen& page, PurseAmounts& amounts) {
    Game& game = page.game;
    const double cash = game.personal_cash;
    const double most = max_dividend(game);
    // One test serves both sums because they are set together. A page that wants fresh ones must
    // clear invest; clearing dividend alone would leave the read below without a value.
    if (!amounts.invest) amounts = {first_amount(cash), first_amount(most)};
    const double invest = *amounts.invest;
    const double dividend = *amounts.dividend;
    Column* card = page.add_card();
    card->add(big_stat("In your bank", fmt_money_words(cash), cash_color(cash)));

    card->add(heading(fill("Invest in %s", game.company_name())))->set_mode(Label::Wrapped);
    card->add(wrap_label("This buys newly issued shares in YOUR OWN company: the money leaves your pocket, goes to the "
                         "company to spend on buildings and stock, and your shareholding grows to match. The way back "
                         "is a dividend, and taxed."));
    // A sole owner loses nothing to other shareholders by investing, so the price note and the
    // worth afterwards appear only when ownership is shared.
    const bool shared = ownership(game) < 1;
    if (shared) // its place stays, so that no button moves as a month ends
        card->add(vbox())
            ->set_min_height(2 * LINE_HEIGHT * FONT_XS)
            ->add(wrap_label(least_price_note(game, Shares::ISSUED), FONT_XS));
    card->add(amount_stepper(page, amounts.invest, cash));
    if (shared) {
        // Warns when the shares would be worth less to the player than the money put in. Half a
        // dollar is left for rounding: for 100,000 put in, 99,999.80 is no warning, 99,000 is.
        const double worth = worth_of_investing(game, invest);
        card->add(stat_row("Worth to you afterwards", fmt_money(worth), worth < invest - 0.5 ? WARN : TEXT));
    }
    Row* row = card->add(hbox(8));
    // The action holds the sum shown at this build. It can exceed the cash, since the stepper
    // keeps an earlier choice, and then the button is disabled.
    row->add(buy_button(
                 "Invest in company",
                 [&game, invest] {
                     Sfx::play("cash");
                     invest_personal(game, invest);
                 },
                 true))
        ->set_deliberate()
        ->set_disabled(invest <= 0 || cash < invest)
        ->wide();
    // Unlike its neighbour, this reads the cash at the moment of the tap, so it spends all there
    // is then, even if the label shows an older sum.
    row
        ->add(buy_button(
            fill("Invest all (%s)", fmt_money(cash)), [&game] { invest_personal(game, game.personal_cash); }, true))
        ->set_disabled(cash <= 0)
        ->wide();

    // The player's share before tax: at 60% ownership a dividend of 1,000,000 brings 600,000, and
    // the other 400,000 goes to the other shareholders.
    const double mine = dividend * ownership(game);
    card->add(heading("Take a dividend"));
    card->add(amount_stepper(page, amounts.dividend, most));
    card->add(sell_button("Pay dividend",
                          [&game, dividend] {
                              Sfx::play("cash");
                              pay_dividend(game, dividend);
                          }))
        ->set_deliberate()
        ->set_disabled(dividend <= 0 || most < dividend);
    card->add(stat_row("Reaches you", fmt_money(mine), GOOD));
    // Taxed on the player's share alone. The tax has a row of its own and is not taken off the sum
    // above.
    const Levy tax = tax_on_dividend(mine);
    card->add(stat_row(fill("Tax on it, due in April (%.0f%%)", tax.rate * 100), fmt_money(tax.due), BAD));
    card->add(wrap_label(fill("A dividend goes to every shareholder, so only your %.0f%% reaches you. The rest leaves "
                              "for good. Money in your bank survives a bankruptcy; money in the company is what funds "
                              "the next store.",
                              ownership(game) * 100),
                         FONT_XS, FAINT));
}

// --- The collection ---

namespace {

// Tries a cover under the category's name, then one with the prefix, and last the picture of a
// single piece. All three can fail, so the result has to be tested for null.
PictureView* category_art(std::string_view category, std::string_view piece, double height) {
    if (PictureView* art = IconView::cover("lux_covers", category, height)) return art;
    if (PictureView* art = IconView::cover("lux_covers", "cov_" + std::string(category), height)) return art;
    return IconView::cover("luxuries", piece, height);
}

// Adds the door to one department: its picture, how many pieces are owned and their value, and the
// button that opens it.
void add_category(Screen& page, Grid* doors, std::string_view category) {
    int count = 0;
    double value = 0;
    const LuxuryEntry* best = nullptr;
    for (const LuxuryEntry& piece : page.game.luxuries) {
        if (Db::luxury_cat(piece.id) != category) continue;
        ++count;
        value += piece.value;
        // The most valuable piece lends its picture; among equals the first one stays.
        if (!best || piece.value > best->value) best = &piece;
    }
    std::string_view face;
    if (best) {
        face = best->id;
    } else {
        // With nothing owned, the first piece on sale in this category stands in. If there is
        // none, face stays empty.
        const auto on_sale = luxury_catalogue();
        const auto first = std::ranges::find_if(
            on_sale, [category](const Db::LuxurySpec* piece) { return Db::luxury_cat(piece->id) == category; });
        if (first != on_sale.end()) face = (*first)->id;
    }

    Column* card = Ui::card();
    doors->add(card_root(card));
    // Copies the view and not the text, so category must point at text that outlives the card.
    const auto open = [&page, category] { page.shell.push_screen(make_luxury_screen(page.shell, category)); };
    // In a wide window the button bears the name, so that all departments are seen at once.
    const bool low = page.two_columns();
    // Picture and button share the same action, so a door without a picture can still be opened.
    if (PictureView* art = category_art(category, face, low ? 58 : 132)) card->add(art)->on_tap(open);
    if (!low) card->add(title(std::string(category), FONT_S));
    if (count == 0 && !low) card->add(label("Browse  ›", FONT_XS, FAINT));
    if (count > 0) {
        const std::string worth = fmt_money_short(value);
        card->add(label(low ? fill("%d  ·  %s", count, worth) : fill("%s  ·  %s", counted(count, "piece"), worth),
                        FONT_XS, GOLD));
    }
    Button* button = at_foot(card->add(nav_button(low ? std::string(category) : "Open  ›", open, true)));
    if (low) button->set_size_of_text(FONT_XS)->set_text_clipped(true);
}

void add_collection_doors(Screen& page, Column* card) {
    Grid* doors = card->add(tiles(2, 190));
    for (const std::string_view category : Db::LUXURY_CAT_ORDER) add_category(page, doors, category);
    // The last cell of the grid passes "all" in place of a category.
    Button* all = doors->add(nav_button(
        "Browse it all  ›", [&page] { page.shell.push_screen(make_luxury_screen(page.shell, "all")); },
        page.two_columns()));
    if (page.two_columns()) all->set_size_of_text(FONT_XS)->fit_y(Fit::Centre); // no taller than the doors beside it
}

// What came and went since the last month closed
void add_month_change(const Game& game, Column* card, double now) {
    const double was = last_month(game).luxury.value_or(0);
    // A difference of two totals, so gains and losses are netted: pieces worth 50,000 added and
    // 20,000 given up show as 30,000 bought.
    const double change = now - was;
    // No row when the collection was worth nothing at the last close, even if pieces came since,
    // nor for a change under a dollar.
    if (!(was > 0) || std::abs(change) < 1) return;
    card->add(stat_row(change > 0 ? "Bought this month" : "Sold this month",
                       (change > 0 ? "+" : "-") + fmt_money_short(std::abs(change)), money_color(change)));
}

} // namespace

void build_collection(Screen& page) {
    const Game& game = page.game;
    const double now = luxury_value(game);
    double paid = 0;
    for (const LuxuryEntry& piece : game.luxuries) paid += piece.paid;

    page.add_heading("Your collection");
    Column* card = page.add_card();
    if (!page.two_columns()) // in a wide window all departments are seen instead
        if (PictureView* art = IconView::banner("covers", "founders_life", 220)) card->add(art);
    card->add(stat_row("Collection value", fmt_money(now), GOLD, FONT_M));
    add_month_change(game, card, now);
    // Also guards the division: a collection that cost nothing has no percentage.
    if (paid > 0) {
        const double swing = now - paid;
        // The money is absolute and gets its minus by hand, while the percentage brings its own.
        // Paid 200,000 and now worth 150,000 gives a swing of -50,000 and -25.0%.
        card->add(stat_row("Since you bought",
                           fill("%s%s  ·  %s%.1f%%", swing >= 0 ? "+" : "-", fmt_money_short(std::abs(swing)),
                                swing >= 0 ? "+" : "", swing / paid * 100),
                           money_color(swing), FONT_M));
    }
    // Without a price paid there is a single row, so both names stand for the whole card and no
    // empty half is left.
    const auto [first, last] = paid > 0 ? page.halves(card) : Screen::Halves{card, card};
    if (paid > 0) first->add(stat_row("Paid for them", fmt_money_short(paid), MUTED));
    last->add(stat_row("Pieces owned", std::to_string(game.luxuries.size())));
    if (const double wages = staff_cost(game); wages > 0)
        card->add(stat_row("Household payroll", fill("-%s a month", fmt_money(wages)), BAD));
    const auto explain = [card] {
        card->add(wrap_label("Everything in the collection buys a real effect: credit, brand, deal access, cheaper "
                             "operations, standing.",
                             FONT_XS, FAINT));
    };
    page.tell_and_press(explain, [&] { add_collection_doors(page, card); });
}

} // namespace quorvane
