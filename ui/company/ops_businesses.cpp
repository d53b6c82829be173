// The company tab's businesses: what each type earns, who loses money, and the list of all.
#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/merits.h"
#include "simulation/state/format.h"
#include "simulation/state/game.h"
#include "simulation/state/month_books.h"
#include "ui/company/ops_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/periods.h"

#include <algorithm>
#include <functional>
#include <span>

namespace quorvane {

using namespace Ui;

namespace {
// Also the size above which add_businesses puts the list before the tables.
constexpr size_t LIST_PAGE = 40; // businesses on a page of the list
constexpr size_t WORST = 5;      // above a longer list
} // namespace

// --- What a business made ---

std::vector<OpsTab::Result> OpsTab::results() const { return business_results(game, period_months(period)); }

// Lower case, as the label follows other words in the headings. A period that is not in PERIODS
// reads as last month.
std::string OpsTab::_period_label() const {
    const auto chosen = std::ranges::find(PERIODS, period, &Period::key);
    return chosen == PERIODS.end() ? "last month" : lower(chosen->label);
}

void OpsTab::add_amounts(Row* row, const UnitBook& book) {
    Column* amounts = row->add<Column>(4)->pack(Pack::Centre)->set_min_width(120);
    amounts->add(label(fmt_money_short(book.revenue), FONT_XS, MUTED, TextAlign::Right));
    amounts->add(label(fmt_money_short(book.net), FONT_S, money_color(book.net), TextAlign::Right));
}

// The handler keeps the unit's id instead of a reference, so nothing depends on the unit staying
// at the same address until the tap.
void OpsTab::add_door(Row* row, const Unit& unit, std::string text) {
    const auto open = [this, id = unit.id] { shell.push_screen(make_unit_screen(shell, id)); };
    row->add(nav_button(std::move(text), open, true))->set_min_width(TAP_S)->fit_y(Fit::Centre);
}

// --- The section ---

void OpsTab::_add_period_picker() { add_choices(body->add(grid(4)), PERIODS, period); }

void OpsTab::add_businesses() {
    // Worked out once and handed to the parts below, so that the tables, the losers and the list
    // rest on the same figures.
    const std::vector<Result> all = results();
    // Whoever has hundreds comes to find one of them; the tables can wait.
    const bool list_first = all.size() > LIST_PAGE;
    if (two_columns()) { // the list from its top, and beside it what steers and explains it
        begin_beside();
        _add_period_picker();
        add_list_choices(all);
        if (list_first) add_worst(all);
        _add_pnl_groups(all);
        _add_losers(all);
        begin_main();
        add_list(all);
        return;
    }
    // In one column a long list follows the worst losers and comes before the tables, while a
    // short one goes to the foot. The picker is first either way, because the figures below depend
    // on it.
    _add_period_picker();
    if (list_first) {
        add_worst(all);
        _add_business_list(all);
    }
    _add_pnl_groups(all);
    _add_losers(all);
    if (!list_first) _add_business_list(all);
}

void OpsTab::_add_pnl_groups(const std::vector<Result>& all) {
    struct Group {
        int units = 0;
        double revenue = 0;
        double net = 0;
    };
    // One slot for each entry in BUILDINGS, addressed by position, so a single pass through the
    // results adds everything up.
    std::vector<Group> groups(Db::BUILDINGS.size());
    double total = 0;
    for (const auto& [unit, book] : all) {
        // A negative position has no slot in groups. Such a unit is left out of the total as well.
        if (unit->type.position() < 0) continue;
        Group& group = groups[unit->type.position()];
        ++group.units;
        group.revenue += book.revenue;
        group.net += book.net;
        total += book.net;
    }

    add_heading("Profit & loss by business  ·  " + _period_label());
    Column* card = add_card();
    // BUILD_ORDER gives the order on the page while the slots follow BUILDINGS, hence the lookup
    // of the index.
    for (const std::string_view type : Db::BUILD_ORDER) {
        const Group& group = groups[Db::BUILDINGS.index(type)];
        if (group.units == 0) continue;
        const Db::BuildingSpec& spec = Db::BUILDINGS[type];
        Row* row = card->add(hbox());
        row->add(label("●", FONT_S, spec.tint));
        Column* column = row->add(vbox(2));
        column->add(wrap_label(fill("%s  (%d)", spec.name, group.units), FONT_S, TEXT));
        column->add(label("revenue " + fmt_money(group.revenue), FONT_XS, FAINT));
        row->add(label(fmt_money_short(group.net), FONT_S, money_color(group.net), TextAlign::Right));
    }
    card->add(separator());
    card->add(stat_row("ALL BUSINESSES", fmt_money(total), money_color(total), FONT_M));
    // Left out while the statement covers no months, as there is then no company profit to set
    // beside the sum.
    if (const Statement books = statement(game, period_months(period)); books.months > 0)
        card->add(stat_row("COMPANY PROFIT", fmt_money(books.net), money_color(books.net), FONT_M));
    if (sold_to_market_only(game, period_months(period))) return; // then the sums above count nothing twice
    card->add(wrap_label("Factories, farms and mines never meet a shopper, so they are credited with the market value "
                         "of what they produce, less the market's cut where no shelf or line of yours takes it. Read "
                         "these as each line's own result, not as slices of company profit. The goods are counted "
                         "again when a store sells them or a line uses them.",
                         FONT_XS, FAINT));
}

// Takes its list by value, so the caller's order survives. Zero counts as no loss, and the
// heaviest loss comes first: nets of 50, -200, 0 and -900 give -900, -200.
std::vector<OpsTab::Result> OpsTab::losers_of(std::vector<Result> results) {
    std::erase_if(results, [](const Result& result) { return !(result.book.net < 0); });
    std::ranges::stable_sort(results, std::less{}, [](const Result& result) { return result.book.net; });
    return results;
}

void OpsTab::_add_losers(const std::vector<Result>& all) {
    const std::vector<Result> losers = losers_of(all);
    if (losers.empty()) return;
    begin_remedy();
    add_heading("Losing money  ·  " + _period_label());
    Column* card = add_card();
    card->add(wrap_label("A business can lose money for a month and be fine. One that has lost money over a full year "
                         "is either in the wrong place or stocking the wrong thing, so check it before you close it.",
                         FONT_XS));
    for (const Result& loser : losers) add_loser(card, loser);
}

void OpsTab::add_worst(const std::vector<Result>& all) {
    std::vector<Result> losers = losers_of(all);
    // What costs money by its nature would fill a short list alone.
    std::erase_if(losers,
                  [](const Result& loser) { return loser.unit->type.is({Db::Kind::LAB, Db::Kind::HEAD_OFFICE}); });
    // The count is taken after labs and head offices are dropped: 7 losers with 2 labs among them
    // leave 5, and no card. The test also ensures that first(WORST) below has enough elements to
    // take.
    if (losers.size() <= WORST) return; // it would only repeat the list of all losers
    begin_remedy();
    add_heading("Losing most  ·  " + _period_label());
    Column* card = add_card();
    for (const Result& loser : std::span(losers).first(WORST)) add_loser(card, loser);
}

void OpsTab::add_loser(Column* card, const Result& loser) {
    const Unit& unit = *loser.unit;
    Row* row = card->add(hbox());
    Column* which = row->add(vbox(2))->pack(Pack::Centre);
    which->add(wrap_title(unit.name, FONT_S));
    which->add(wrap_label(fill("%s  ·  %s", unit.type.spec().name, place_label(game, unit.plot)), FONT_XS, FAINT));
    row->add(label(fmt_money(loser.book.net), FONT_S, BAD, TextAlign::Right));
    add_door(row, unit, "Open");
}

namespace {

// A category lists type ids, so a unit belongs by its type. The chips and the filter in add_list
// both ask here, which keeps them in agreement.
bool belongs(const Unit& unit, const Db::BuildCat& category) {
    return std::ranges::find(category.types, unit.type.id()) != category.types.end();
}

} // namespace

void OpsTab::_add_business_list(const std::vector<Result>& all) {
    add_heading(fill("My businesses  ·  %d", all.size()));
    add_list_choices(all);
    add_list(all);
}

// Has to run before add_list in the same rebuild, because it settles which category list_cat
// names.
void OpsTab::add_list_choices(const std::vector<Result>& all) {
    body->add(keyboard_aware(ListTools::search_field(list_state, "Search businesses", [this] { refresh(); })));
    std::vector<std::string_view> categories = {"All"};
    for (const Db::BuildCat& category : Db::BUILD_CATS)
        if (std::ranges::any_of(all, [&](const Result& result) { return belongs(*result.unit, category); }))
            categories.push_back(category.name);
    // A category loses its chip with its last business. Falling back to "All" keeps one chip
    // marked and spares the list a filter that nothing could pass.
    if (std::ranges::find(categories, list_cat) == categories.end()) list_cat = "All";
    const Names choices = add_names(body, 2);
    for (const std::string_view category : categories)
        choices.add(
            chip(std::string(category), list_cat == category, then_refresh([this, category] { list_cat = category; })));
}

// Works on its own copy, which the filters and the sort can cut and reorder while the caller's
// results stay whole. The total is taken before any filter.
void OpsTab::add_list(std::vector<Result> rows) {
    const int total = static_cast<int>(rows.size());
    if (list_cat != "All")
        std::erase_if(rows, [&category = Db::BUILD_CATS[list_cat]](const Result& result) {
            return !belongs(*result.unit, category);
        });
    std::erase_if(rows, [this](const Result& result) {
        return !ListTools::matches(list_state, result.unit->name + " " + std::string(result.unit->type.spec().name) +
                                                   " " + place_label(game, result.unit->plot));
    });
    // Highest revenue first; businesses with equal revenue keep the order in which the results
    // gave them.
    std::ranges::stable_sort(rows, std::greater{}, [](const Result& result) { return result.book.revenue; });

    const int shown = static_cast<int>(rows.size());
    const bool wide = two_columns(); // where this line is the list's heading too
    if (!wide && shown < total) body->add(ListTools::result_count(shown, total));
    Row* head = body->add(hbox());
    // Reads 12 of 60 while something is filtered out and just the number otherwise. In one column
    // _add_business_list has already set the heading.
    if (wide)
        head->add(heading(fill(shown < total ? "My businesses  ·  %d of %d" : "My businesses  ·  %d", shown, total)));
    head->add(spacer());
    head->add(heading(fill("Revenue · profit (%s)", period_of(period).mark)));
    // Rounded up: 80 rows give 119 / 40 = 2 pages and 81 give 120 / 40 = 3. No rows give 0, which
    // is raised to 1 so that the clamp below has a valid range.
    const int pages = std::max(1, (shown + static_cast<int>(LIST_PAGE) - 1) / static_cast<int>(LIST_PAGE));
    // The page number outlives the rebuild, so a search typed on the third page may leave fewer
    // pages than that; it is then pulled back to the last one.
    list_page = std::clamp(list_page, 0, pages - 1);
    const size_t first = static_cast<size_t>(list_page) * LIST_PAGE;
    // With 81 rows the third page starts at index 80, and the min stops it after one row.
    for (size_t i = first; i < std::min(first + LIST_PAGE, rows.size()); ++i) _compact_row(rows[i]);
    if (pages == 1) return;
    Row* turn = body->add(hbox(8));
    // The buttons just move list_page and refresh. They are disabled at either end, where the
    // clamp would undo the step.
    turn->add(small_button("‹ Before", then_refresh([this] { --list_page; })))->set_disabled(list_page == 0)->wide();
    turn->add(label(fill("%d of %d", list_page + 1, pages), FONT_S, MUTED, TextAlign::Centre))->fit_y(Fit::Centre);
    turn->add(small_button("More ›", then_refresh([this] { ++list_page; })))
        ->set_disabled(list_page == pages - 1)
        ->wide();
}

void OpsTab::_compact_row(const Result& result) {
    const Unit& unit = *result.unit;
    const Db::BuildingSpec& spec = unit.type.spec();
    const bool wide = two_columns(); // a line less for each shows more of them at once
    Row* row = add_card()->add(hbox(12));
    // Without art for the type, a dot in its tint takes the place. The dot has no tap handler, so
    // the door at the end of the row is then the way in.
    if (PictureView* art = IconView::art_node("buildings", unit.type, wide ? 66 : 84))
        row->add(art)->on_tap([this, id = unit.id] { shell.push_screen(make_unit_screen(shell, id)); });
    else
        row->add(label("●", FONT_XL, spec.tint))->fit_y(Fit::Centre);
    Column* column = row->add(vbox(4))->pack(Pack::Centre);
    Row* head = column->add(hbox(8));
    head->add(wrap_title(unit.name, FONT_S));
    head->add(level_pill(unit_level(unit)));
    Control* merits = in_a_line(column);
    merits->add(wrap_label(fill("%s  ·  %s", spec.name, place_label(game, unit.plot)), FONT_XS, FAINT));
    merits->add(stars(unit_stars(unit), FONT_XS));
    add_amounts(row, result.book);
    add_door(row, unit, "›");
}

} // namespace quorvane
