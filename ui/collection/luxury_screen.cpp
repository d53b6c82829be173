/*
 * Builds the collection page and keeps its long lists short enough to scroll. A refresh rebuilds
 * the head and then the one tab that is open; chips and side panel write the choice fields and
 * have the page built again. The shop and the owned tab turn their filtered and sorted pieces into
 * rows and hand them to list(), which makes the first cards, while grow() adds more as the player
 * nears the end. rows_, next_row_ and listed_ carry that progress from one call to the next. A
 * purchase can lead on to the map or to the choice of a home.
 */
#include "ui/collection/luxury_screen.h"

#include "base/text.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "ui/collection/piece_art.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>
#include <unordered_set>

namespace quorvane {

using namespace Ui;

Page* make_luxury_screen(Shell& shell, std::string_view filter) { return make<LuxuryScreen>(shell, filter); }

namespace {

// Rows count headings as well as cards. show_more() works in batches of 16, so asking for 24 makes
// 32 when there are that many.
constexpr size_t FIRST_ROWS = 24;
constexpr size_t MORE_ROWS = 16;
constexpr double AHEAD = 2; // pages below the visible one that are ready

} // namespace

// --- The page ---

void LuxuryScreen::_build() {
    // Each scroll step asks for more rows; grow() returns early unless the end is near.
    listen(scroller->scrolled, [this](int) { grow(); });
}

void LuxuryScreen::refresh() {
    // The offset taken here goes back in at end_rebuild(), so everything on the page has to be
    // added between the two.
    const int offset = begin_rebuild();
    add_head();
    // Any value of tab other than these three shows the shop.
    if (tab == "owned")
        show_owned();
    else if (tab == "staff")
        show_staff();
    else if (tab == "perks")
        show_perks();
    else
        show_shop();
    end_rebuild(offset);
}

void LuxuryScreen::add_head() {
    begin_head();
    Column* card = add_card();
    Row* top = card->add(hbox(16));
    top->add(back_button([this] { shell.pop_screen(); }));
    top->add(title("Your Collection"))->fit_y(Fit::Centre);
    const auto [own, others] = halves(card);
    others->add(stat_row("Company", fmt_money(game.cash()), PURSE_COMPANY));
    own->add(big_stat("You", fmt_money_words(game.personal_cash), PURSE_PERSONAL));
    others->add(stat_row("Collection value", fmt_money(luxury_value(game)), GOLD));
    const std::vector<Choice> tabs = {{"shop", "For sale"},
                                      {"owned", fill("Owned  (%d)", game.luxuries.size())},
                                      {"staff", fill("Staff  (%d)", game.staff.size())},
                                      {"perks", "Perks"}};
    begin_beside();
    add_choices(body->add(chips(2)), tabs, tab);
}

// The chips made here keep references to category and sort and write to them when pressed, so
// callers must pass fields of the screen, not locals. A wide layout hands back the grid of orders,
// a narrow one the folding line, so that a chip added by the caller stays in sight while the rest
// is folded.
Control* LuxuryScreen::add_list_choices(const std::vector<Choice>& categories, std::string& category,
                                        const std::vector<Choice>& sorts, std::string& sort) {
    Row* line = nullptr;
    if (!two_columns()) {
        // The folded line says what is in force: "All" alone in the usual order, "All  ·  Price ↓"
        // when sorted by "cheap". A category that isn't on offer shows its bare key.
        const auto shown = std::ranges::find(categories, category, &Choice::key);
        std::string chosen = shown == categories.end() ? category : shown->label;
        const auto order = std::ranges::find(sorts, sort, &Choice::key);
        // "afford" is not among the orders, so the search ends at end() and adds nothing; the
        // shop's own chip shows that state.
        if (order != sorts.begin() && order != sorts.end())
            chosen += "  ·  " + order->label; // the usual one goes unsaid
        line = body->add(hbox(8));
        line->add(fold_chip(chosen, choices_open_))->wide(3);
        if (!choices_open_) return line;
    }
    // With the side panel open build_side() offers the same categories there, and a single
    // category leaves nothing to choose.
    if (categories.size() > 1 && !panel_beside()) {
        Grid* kinds = body->add(chips(3));
        for (const Choice& choice : categories)
            kinds->add(chip(choice.label, choice.key == category, then_refresh([this, &category, key = choice.key] {
                                category = key;
                                choices_open_ = false;
                            })));
    }
    Grid* orders = body->add(chips(static_cast<int>(sorts.size())));
    add_choices(orders, sorts, sort);
    if (line) return line;
    return orders;
}

// On every tab, so that the page stands still as one turns to another.
bool LuxuryScreen::build_side(Column* side) {
    if (!panel_beside()) return false;
    // The panel follows the owned pieces just when that tab has some. On the other tabs, and with
    // nothing owned, it offers the shop's categories.
    const bool owned = tab == "owned" && !game.luxuries.empty();
    Column* kinds = side->add(vbox(6));
    for (const Choice& choice : owned ? owned_categories() : shop_categories()) {
        // On the staff and perks tabs no category is lit, since none of them applies to what is
        // shown.
        const bool on = owned ? choice.key == owned_filter : tab == "shop" && choice.key == shop_filter;
        kinds->add(chip(choice.label, on, [this, owned, key = choice.key] {
            // A press also turns the tab: a category chosen from the staff tab opens the shop at
            // it. Which filter is written was settled when the chip was made.
            tab = owned ? "owned" : "shop";
            (owned ? owned_filter : shop_filter) = key;
            show_from_top();
        }));
    }
    return true;
}

// --- Long lists ---

void LuxuryScreen::list(std::vector<Entry> rows) {
    // What was scrolled to stays there when a month ends.
    const std::string choices = joined({tab, shop_filter, shop_sort, owned_filter, owned_sort}, "/");
    // The exchange compares the new choices with the last ones and stores them in one step. With
    // the same choices as many rows are made as before, so 64 stay 64; after a change it starts
    // from FIRST_ROWS. next_row_ must be read here, before it is reset below.
    const size_t shown = choices == std::exchange(listed_, choices) ? std::max(next_row_, FIRST_ROWS) : FIRST_ROWS;
    rows_ = std::move(rows);
    next_row_ = 0;
    while (next_row_ < std::min(shown, rows_.size())) show_more();
}

// Adds the next batch and moves next_row_ past it. At the end of the rows it adds nothing.
void LuxuryScreen::show_more() {
    const size_t end = std::min(next_row_ + MORE_ROWS, rows_.size());
    for (; next_row_ < end; ++next_row_) {
        const Entry& row = rows_[next_row_];
        // A row without a piece is a heading; its text is used in that case alone.
        if (!row.piece) {
            add_heading(row.heading);
        } else if (tab == "shop") {
            add_on_sale(*row.piece);
        } else {
            // Rows hold the catalogue's spec, so the owned entry is looked up again by id. If the
            // piece is no longer owned by then, the row makes no card.
            const auto owned = std::ranges::find(game.luxuries, row.piece->id, &LuxuryEntry::id);
            if (owned != game.luxuries.end()) add_owned(*owned);
        }
    }
}

void LuxuryScreen::grow() {
    // rows_ still holds the last list after a turn to staff or perks. Without this test, scrolling
    // there would add pieces below.
    const bool lists = tab == "shop" || tab == "owned";
    if (!lists || growing_ || next_row_ >= rows_.size()) return;
    // With a view 800 high and a farthest offset of 3000, nothing happens at 1000, since 1000 +
    // 1600 falls short; from 1400 on more is made.
    if (scroller->offset() + AHEAD * scroller->height() < scroller->farthest()) return;
    // Set until the postponed batch has run, so that a burst of scroll steps asks for one batch
    // and not for several.
    growing_ = true;
    later([this] {
        growing_ = false;
        // The page may have been listed anew since the batch was asked for, so the end is tested
        // again.
        if (next_row_ < rows_.size()) show_more();
    });
}

// --- The shop ---

std::vector<LuxuryScreen::Choice> LuxuryScreen::shop_categories() {
    std::vector<Choice> categories = {{"all", "All"}};
    for (const std::string_view category : Db::LUXURY_CAT_ORDER)
        categories.push_back({std::string(category), std::string(category)});
    return categories;
}

void LuxuryScreen::show_shop() {
    const std::vector<Choice> sorts = {{"default", "Featured"}, {"cheap", "Price ↓"}, {"dear", "Price ↑"}};
    // "afford" sits in shop_sort although it filters as well as sorts. Choosing an order therefore
    // switches it off, and pressing its chip again goes back to "default".
    const bool affordable = shop_sort == "afford";
    add_list_choices(shop_categories(), shop_filter, sorts, shop_sort)
        ->add(chip("Affordable", affordable,
                   then_refresh([this, affordable] { shop_sort = affordable ? "default" : "afford"; })))
        ->wide(two_columns() ? 1 : 2);

    std::vector<Entry> rows = shop_rows();
    begin_main();
    // An empty list has two causes: all of the category is owned, or what is left costs more than
    // the purse holds. owns_all_of() tells them apart.
    if (rows.empty())
        add_card()->add(wrap_label(owns_all_of(shop_filter) ? "You own everything here."
                                                            : "You cannot afford anything here right now."));
    begin_rows();
    list(std::move(rows));
}

bool LuxuryScreen::owns_all_of(std::string_view category) const {
    return std::ranges::all_of(luxury_catalogue(), [&](const Db::LuxurySpec* piece) {
        // Pieces of other categories pass the test, so they don't count against the one asked
        // about. A category without pieces counts as owned.
        return (category != "all" && Db::luxury_cat(piece->id) != category) || owns_luxury(game, piece->id);
    });
}

std::vector<LuxuryScreen::Entry> LuxuryScreen::shop_rows() const {
    // Views of the ids in game.luxuries, good for the length of this call, so that each piece of
    // the catalogue is checked without a walk through the list.
    std::unordered_set<std::string_view> owned;
    for (const LuxuryEntry& luxury : game.luxuries) owned.insert(luxury.id);

    std::vector<Entry> rows;
    const std::vector<const Db::LuxurySpec*> catalogue = luxury_catalogue();
    for (const std::string_view category : Db::LUXURY_CAT_ORDER) {
        if (shop_filter != "all" && shop_filter != category) continue;
        std::vector<const Db::LuxurySpec*> pieces;
        for (const Db::LuxurySpec* piece : catalogue)
            if (Db::luxury_cat(piece->id) == category && !owned.contains(piece->id) &&
                (shop_sort != "afford" || piece->cost <= game.personal_cash))
                pieces.push_back(piece);
        // Sorting stays within a category, as the loop around it goes by category. "cheap" puts
        // the lowest price first, "dear" and "afford" the highest, and "default" keeps the
        // catalogue's order.
        if (shop_sort == "cheap")
            std::ranges::stable_sort(pieces, {}, &Db::LuxurySpec::cost);
        else if (shop_sort != "default")
            std::ranges::stable_sort(pieces, std::greater(), &Db::LuxurySpec::cost);
        // A category with nothing left to show gets no heading either.
        if (pieces.empty()) continue;
        rows.push_back({std::string(category)});
        for (const Db::LuxurySpec* piece : pieces) rows.push_back({{}, piece});
    }
    return rows;
}

void LuxuryScreen::add_on_sale(const Db::LuxurySpec& piece) {
    // Zero or less means it can be bought: a price equal to the purse is affordable.
    const double missing = piece.cost - game.personal_cash;
    const bool affordable = missing <= 0;
    Column* card = add_card();
    Control* picture = picture_of(piece.id);
    picture->set_opacity(affordable ? 1 : 0.45);
    const auto [names, facts] = beside_picture(card, picture);
    names->add(wrap_title(std::string(piece.name), FONT_M, affordable ? TEXT : MUTED));
    names->add(wrap_label(std::string(perk_label(piece.effect)), FONT_XS, ACCENT));
    names->add(title(fmt_money(piece.cost), FONT_M, affordable ? GOLD : BAD));

    facts->add(wrap_label(std::string(piece.desc), two_columns() ? FONT_XS : FONT_S));
    // The limits belong to the lower band: 0.9 exactly is WARN and 0.7 exactly is BAD.
    const Colour resale = piece.hold > 0.9 ? GOOD : piece.hold > 0.7 ? WARN : BAD;
    at_foot(card->add(stat_row("Resale", fill("%.0f%% of its value", piece.hold * 100), resale)));
    card->add(trend(piece));
    if (affordable) // whatever moves up under a double click is not bought as well
        card->add(buy_button("Buy", [this, id = piece.id] { buy(id); }))->set_deliberate();
    else
        card->add(button(fill("Needs %s more", fmt_money(missing))))->set_disabled(true);
}

// Side by side all are alike, so that the texts below them stand level.
Control* LuxuryScreen::picture_of(std::string_view piece) const {
    return two_columns() ? piece_view(piece, 220, 170) : piece_view(piece);
}

Label* LuxuryScreen::trend(const Db::LuxurySpec& piece) {
    // The rate is compounded over twelve steps: 0.01 becomes about 12.7 and reads 13% a year,
    // while 0.0008 becomes about 0.96 and counts as steady.
    const double yearly = (std::pow(1 + piece.appreciates, 12) - 1) * 100;
    const char* risk = piece.vol > 0.015 ? "  ·  volatile" : "";
    if (std::abs(yearly) <= 1) return wrap_label(fill("Holds steady%s", risk), FONT_XS);
    // The word and the arrow carry the direction, so the number is given without its sign.
    const char* pattern = yearly > 0 ? "Appreciates  ▲ %.0f%% a year%s" : "Depreciates  ▼ %.0f%% a year%s";
    return wrap_label(fill(pattern, std::abs(yearly), risk), FONT_XS, yearly > 0 ? ACCENT : BAD);
}

void LuxuryScreen::buy(std::string_view id) {
    // A second press that arrives before the card is gone ends here, without a sound or another
    // purchase.
    if (owns_luxury(game, id)) return;
    Sfx::play("cash");
    buy_luxury(game, id);
    // Whether the purchase went through is read from ownership. If it did not, no further page
    // opens.
    if (!owns_luxury(game, id)) return;
    if (Db::placeable_on_map(id))
        place_on_map(id);
    else if (Db::luxury_cat(id) == "Furniture")
        shell.push_screen(make_home_pick(shell, id));
}

void LuxuryScreen::place_on_map(std::string_view home) {
    // make_map_screen() takes no home, so the one to be placed travels in the kept choices and has
    // to be written before the map is made.
    kept_choices(game).place_pending = home;
    shell.push_screen(make_map_screen(shell));
}

} // namespace quorvane
