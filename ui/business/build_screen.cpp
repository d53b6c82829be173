/*
 * Lists the building types that can be put on one plot and starts the one the player picks. Each
 * refresh() stores the filter and the order among the kept choices, works out the cheaper city and
 * the money left by the lines, and only then makes the cards, because these read both. The types
 * go from rows() through list() and show_more() to add_building(), which leaves a handle to its
 * button in gates_. A change in the game's state therefore updates just those buttons and does not
 * rebuild the page. A successful build replaces this screen with that of the new unit.
 */
#include "ui/business/build_screen.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/property.h"
#include "simulation/business/building.h"
#include "simulation/business/production.h"
#include "simulation/business/works.h"
#include "simulation/company/credit.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "ui/kit/art.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {

// The opening has to be a full sentence, since the text about a normal year follows it directly. A
// negative bias marks a run in a slump, and then both the ending and the colour turn into a
// warning.
Label* outlook_note(const Game& game, std::string opening) {
    const bool slump = game.rules.econ_bias() < 0;
    return Ui::wrap_label(
        std::move(opening) + " Figures are for all of them in a normal year" +
            (slump ? ", and this run has none: in its slump nearly all such buildings lose money."
                   : ": a boom pays more and a downturn takes most of the margin from the riskiest streams."),
        Ui::FONT_XS, slump ? Ui::BAD : Ui::FAINT);
}

} // namespace

BuildScreen::BuildScreen(Shell& shell, int plot_index) : Screen(shell), plot_index(plot_index) {
    // These are the values that refresh() stored last, perhaps on another plot. Whether the
    // choices were unfolded is not among them, so they start folded.
    const KeptChoices& kept = kept_choices(game);
    cat_filter = kept.build_cat;
    tools_ = kept.build_order;
    only_affordable_ = kept.build_affordable;
}

void BuildScreen::_build() {
    // Kept from another plot, it must not hide everything here.
    if (only_affordable_)
        only_affordable_ = std::ranges::any_of(rows(), [](const Entry& row) { return !row.type.empty(); });
    // Whether a building can be afforded may change many times within a month.
    listen(game.state_changed, [this] {
        // The first signal sets the flag and queues one pass, and further signals return here
        // until that pass has run. Ten changes in a row thus cost one round over the buttons.
        if (std::exchange(gating_, true)) return;
        later([this] {
            // Cleared before the buttons are updated, so a change signalled during gate() can
            // queue another pass.
            gating_ = false;
            gate();
        });
    });
}

// The order matters: gates_ is emptied before new cards add to it, and cheaper_ and left_by_lines_
// are set before list() makes cards that read them.
void BuildScreen::refresh() {
    const int offset = begin_rebuild();
    KeptChoices& kept = kept_choices(game);
    kept.build_cat = cat_filter;
    kept.build_order = tools_;
    kept.build_affordable = only_affordable_;
    gates_.clear();
    // Worked out once per rebuild and not per card, since it looks for free plots in city after
    // city.
    cheaper_ = cheaper_city();
    left_by_lines_ = left_by_lines(game, game.player());
    begin_head();
    add_header();
    begin_beside();
    add_choices();
    begin_rows();
    list(rows());
    end_rebuild(offset);
}

// The lowest rent among the other open cities that have a free plot. Between equals the first one wins.
BuildScreen::CheaperCity BuildScreen::cheaper_city() const {
    const int home = city_of_plot(game, plot_index);
    const double home_rent = plot_rent(game, plot_index);
    // Starting from the rent here means that only a strictly lower one can win. If none does, the
    // city stays -1 and the cards say nothing of other places.
    double lowest = home_rent;
    CheaperCity cheapest;
    for (int city = 0; city < std::ssize(game.cities); ++city) {
        if (city == home || !city_open(game, city)) continue;
        const std::vector<int> free = free_plots(game, game.cities[city]);
        if (free.empty()) continue;
        // The first free plot stands for the whole city.
        const double rent = plot_rent(game, free.front());
        if (rent >= lowest) continue;
        lowest = rent;
        // The ratio scales any price on this plot to the other city. With rents of 1.2 here and
        // 0.9 there it is 0.75, so a building at 400,000 is quoted at 300,000 there.
        cheapest = {city, rent / home_rent};
    }
    return cheapest;
}

// Compares cash with the price on this plot, not with the catalogue's cost, so that the filter
// agrees with the price on the card.
bool BuildScreen::affordable(std::string_view type) const { return game.cash() >= build_cost(game, type, plot_index); }

// --- Head ---

void BuildScreen::add_header() {
    using namespace Ui;
    Column* card = add_card();
    Row* head = card->add(hbox(14));
    head->add(back_button([this] { shell.pop_screen(); }));
    const int index = city_of_plot(game, plot_index);
    // An index outside the list gives a null city; the title then says "City" and the description
    // is left out.
    const City* city = index >= 0 && index < std::ssize(game.cities) ? &game.cities[index] : nullptr;
    head->add(wrap_title(fill("%s  ·  Plot %s", city ? city->name : "City", plot_label(game, plot_index))))
        ->fit_y(Fit::Centre);
    const bool apart = panel_beside(); // the figures have a card of their own there
    // With a panel beside the page both names refer to the one card, and add_choices() shows the
    // figures instead.
    const auto [words, figures] = apart ? Halves{card, card} : halves(card);
    if (city && !city->desc.empty()) words->add(wrap_label(city->desc, FONT_XS, FAINT));
    if (!apart) add_figures(figures, figures);
}

// Both columns may be the same one, as when add_header() calls this. The rows then simply stand
// below each other in the order in which they are added here.
void BuildScreen::add_figures(Column* first, Column* last) {
    using namespace Ui;
    const double traffic = game.plots[plot_index].traffic, rent = plot_rent(game, plot_index);
    first->add(stat_row("Foot traffic", fill("%.2fx", traffic), traffic >= 1.2 ? GOOD : traffic >= 0.9 ? WARN : MUTED));
    // Rent is a factor where 1 is standard: 1.2 reads "120% of standard" in the bad colour, 0.85
    // reads "85%" in the good one, and from 0.9 to 1.15 it stays muted.
    last->add(stat_row("Land and rent", fill("%.0f%% of standard", rent * 100),
                       rent > 1.15  ? BAD
                       : rent < 0.9 ? GOOD
                                    : MUTED));
    first->add(stat_row("Available cash", fmt_money(game.cash()), cash_color(game.cash())));
}

void BuildScreen::add_choices() {
    if (two_columns()) {
        const bool apart = panel_beside();
        // With a panel beside the page build_side() has the categories, so adding them here too
        // would show them twice.
        if (!apart) add_categories(add_names(body, 2));
        Grid* order = body->add(Ui::chips(2));
        const auto add_order = [&](std::string text, bool on, auto choose) {
            order->add(Ui::chip(std::move(text), on, then_refresh(choose)));
        };
        add_order("Cost", tools_.sort == "cost", [this] { tools_.sort = "cost"; });
        add_order("Category", tools_.sort == "category", [this] { tools_.sort = "category"; });
        // This chip is never lit. Its text names the present direction, and a press turns it
        // round.
        add_order(tools_.desc ? "High to low" : "Low to high", false, [this] { tools_.desc = !tools_.desc; });
        add_order("Affordable now", only_affordable_, [this] { only_affordable_ = !only_affordable_; });
        if (!apart) return;
        const auto [first, last] = halves(add_card());
        add_figures(first, last);
        return;
    }
    Row* line = body->add(Ui::hbox(8));
    // Folded, the line still tells which filter and order are in force. Choosing a category folds
    // it again, while changing the order leaves it open.
    line->add(
            fold_chip(fill("%s  ·  by %s", cat_filter == "All" ? "All types" : cat_filter, tools_.sort), choices_open_))
        ->wide(3);
    line->add(Ui::chip("Affordable now", only_affordable_,
                       then_refresh([this] { only_affordable_ = !only_affordable_; })))
        ->wide(2);
    if (!choices_open_) return;
    add_categories(add_names(body, 2));
    body->add(ListTools::sort_row(tools_, {{"cost", "Cost"}, {"category", "Category"}}, [this] { refresh(); }));
}

void BuildScreen::add_categories(const Names& categories) {
    const auto add_category = [&](std::string_view name) {
        // The name is captured as a view, so it must point to text that outlives the chip, as the
        // literal "All" and the catalogue's names do.
        const auto choose = [this, name] {
            cat_filter = name;
            choices_open_ = false;
            // Beside the page they stay where they are, and the new list begins at its top.
            if (panel_beside()) return show_from_top();
            refresh();
            shell.consumed_redraw();
        };
        categories.add(Ui::chip(std::string(name), cat_filter == name, choose));
    };
    add_category("All");
    for (const Db::BuildCat& category : Db::BUILD_CATS) add_category(category.name);
}

// Returns false when there is no panel, and add_choices() then puts the categories into the page
// itself.
bool BuildScreen::build_side(Column* side) {
    if (!panel_beside()) return false;
    add_categories({side->add(Ui::vbox(6)), true});
    return true;
}

// --- List ---

std::vector<BuildScreen::Entry> BuildScreen::rows() {
    const bool by_category = tools_.sort == "category";
    std::vector<Entry> rows;
    for (const Db::BuildCat& category : Db::BUILD_CATS) {
        if (cat_filter != "All" && cat_filter != category.name) continue;
        // The heading goes in before its buildings are tested, so a category with nothing
        // affordable still leaves one. Whoever asks whether there is anything to build must skip
        // entries without a type, as _build() does.
        if (by_category) rows.push_back({.heading = category.name, .type = {}});
        for (const std::string_view type : category.types)
            if (!only_affordable_ || affordable(type)) rows.push_back({.heading = {}, .type = type});
    }
    // Only the list without headings is sorted, because sorting would tear headings from their
    // buildings. The key is the catalogue's cost, which can differ from the price on the card.
    if (!by_category)
        ListTools::apply_sort(tools_, rows, [](const Entry& row) { return Db::BUILDINGS[row.type].cost; });
    return rows;
}

void BuildScreen::list(std::vector<Entry> rows) {
    // What was shown stays so when a month ends.
    const std::string choices =
        joined({cat_filter, tools_.sort, tools_.desc ? "desc" : "", only_affordable_ ? "now" : ""}, "/");
    // Reads the old next_row_ before it is reset below, and stores the new choices in the same
    // step. If 30 rows were out and the choices are the same, 30 come back; after a change of
    // filter or order the list starts with one page.
    const size_t shown = choices == std::exchange(listed_, choices) ? next_row_ : 0;
    rows_ = std::move(rows);
    next_row_ = 0;
    // The note moves above the list only if every building in it has an outlook. Headings are
    // passed over, and an empty list is ruled out first because all_of is true for it. Each card
    // then leaves its own note out.
    outlook_told_ = two_columns() && !rows_.empty() && std::ranges::all_of(rows_, [this](const Entry& row) {
                        return row.type.empty() || corp_outlook(game, row.type, plot_index);
                    });
    if (outlook_told_) body->add(outlook_note(game, "These open empty, and you choose their streams."));
    show_more(shown);
}

void BuildScreen::show_more(size_t at_least) {
    const auto is_building = [](const Entry& row) { return !row.type.empty(); };
    // PAGE counts buildings, while at_least counts rows with their headings, and the loop runs
    // until both are met. Of 40 buildings sorted by cost, the first call shows 15 and offers 15
    // more with 25 to see; the next stops at 30 and offers the last 10.
    for (int shown = 0; next_row_ < rows_.size() && (shown < PAGE || next_row_ < at_least); ++next_row_) {
        const Entry& row = rows_[next_row_];
        if (is_building(row)) {
            add_building(row.type);
            ++shown;
        } else {
            add_heading(row.heading);
        }
    }
    // Headings are not counted, so no button appears when only empty categories remain.
    const auto left = std::count_if(rows_.begin() + next_row_, rows_.end(), is_building);
    if (left == 0) return;
    Button* more = body->add(Ui::button(left <= PAGE ? fill("Show the last %d", left)
                                                     : fill("Show %d more  ·  %d still to see", PAGE, left)));
    more->on_press([this, more] {
        // The button goes first, so that the new cards continue the list where it stood.
        // show_more() adds a fresh one below them if any buildings are left.
        more->remove();
        show_more();
    });
}

void BuildScreen::add_building(std::string_view type) {
    using namespace Ui;
    const Db::BuildingSpec& spec = Db::BUILDINGS[type];
    const double price = build_cost(game, type, plot_index);
    Column* card = add_card();

    const bool beside = two_columns();
    Control* picture = IconView::art_node("buildings", type, beside ? 150 : 196);
    // Without artwork for the type, a dot in its tint takes the picture's place.
    if (!picture) picture = label("●", FONT_XL, spec.tint);
    const auto [names, figures] = beside_picture(card, picture);
    const std::string warning = seldom_pays(type);
    // In a wide window it stands beside the name, and the list is no longer for it.
    Row* top = beside && !warning.empty() ? names->add(hbox(8)) : nullptr;
    // Without a warning to place beside it, or in a narrow window, the name and the price go
    // straight into the column next to the picture.
    Column* head = top ? top->add(vbox(names->spacing()))->wide(1.05) : names;
    head->add(wrap_title(std::string(spec.name), beside ? FONT_M : FONT_L));
    head->add(label(fmt_money(price), FONT_M, game.cash() >= price ? ACCENT : BAD));
    if (top) top->add(wrap_label(warning, FONT_XS, WARN))->set_align(TextAlign::Right)->wide();
    if (!beside) card->add(wrap_label(std::string(spec.desc)));

    figures->add(stat_row("Slots", std::to_string(spec.slots)));
    figures->add(stat_row("Monthly upkeep", fmt_money(planned_upkeep(game, type, plot_index))));
    if (beside) card->add(wrap_label(std::string(spec.desc), FONT_XS)); // two rows of buildings fit a window
    if (const auto outlook = corp_outlook(game, type, plot_index)) {
        card->add(stat_row("Keeps, fully booked", fill("%s a month", fmt_money(outlook->keeps)),
                           money_color(outlook->keeps)));
        if (outlook->months > 0) {
            // Rounds to whole years but never below one: 30 months give 3, and 5 months give 1
            // rather than 0.
            const auto years = [](double months) { return std::max(1L, std::lround(months / 12)); };
            const bool ever = outlook->months_with_slumps > 0;
            std::string paid = counted(years(outlook->months), "year");
            // The second figure appears only if slumps lengthen the wait or prevent the return.
            // With 36 and 60 months the text gives 3 years and then 5 with slumps; zero or less in
            // the second reads "never".
            if (!ever || outlook->months_with_slumps > outlook->months) // an endless boom has none
                paid += fill(", %s with slumps", ever ? std::to_string(years(outlook->months_with_slumps)) : "never");
            card->add(stat_row("Pays for itself in", std::move(paid), ever ? MUTED : BAD, FONT_XS));
        }
        if (!outlook_told_)
            card->add(outlook_note(game, fill("It opens empty, and you choose its %d streams.", spec.slots)));
    }
    add_notes(card, type, price);
    if (!top && !warning.empty()) card->add(wrap_label(warning, FONT_XS, WARN));
    add_money_warning(card, type, price);
    // Made without text, since gate() supplies either "Build here" or the reason why not.
    Button* button = card->add(at_foot(nav_button(
                                   {}, [this, type] { build_here(type); }, beside)))
                         ->set_deliberate() // "Build here" on the map may have stood in its place
                         ->set_text_wrapped();
    gates_.push_back({button, type});
    // Gated at once, or the button would stay blank until the next change of state.
    gate(gates_.back());
}

// Why it costs what it does, in one paragraph, so that two rows of buildings fit a window.
void BuildScreen::add_notes(Column* card, std::string_view type, double price) {
    using namespace Ui;
    std::vector<std::string> notes;
    const Db::BuildingSpec& spec = Db::BUILDINGS[type];
    // Rent is a floating-point factor, so anything within 0.00001 of 1 counts as standard and
    // needs no explanation.
    if (std::abs(plot_rent(game, plot_index) - 1) > 1e-5)
        notes.push_back(fill("List price %s, adjusted for local land costs.", fmt_money(spec.cost)));
    if (const int owned = own_count(game.player(), type); spec.licenced && owned > 0)
        notes.push_back(fill(
            "Includes an expansion license: you already run %d, and each additional one costs more to open.", owned));
    if (spec.kind == Db::Kind::BANK)
        notes.push_back(fill("Up to %s more goes in as its capital, and what is left comes back when it closes.",
                             fmt_money(Db::BANK_SEED_CAPITAL)));
    bool only_there = false;
    std::string cheaper;
    if (cheaper_.city != -1) {
        const double there = price * cheaper_.ratio;
        const std::string& city = game.cities[cheaper_.city].name;
        // True if the cash falls short here but suffices there. At a price of 500,000 and a ratio
        // of 0.8 that holds for cash from 400,000 up to just below 500,000.
        only_there = game.cash() < price && game.cash() >= there;
        cheaper = fill("Cheaper in %s: %s. Switch city from the map.", city.empty() ? "another city" : city,
                       fmt_money(there));
        // The hint joins the paragraph only for ordinary types. Makers get it as a line of their
        // own below, and types with wealthy guests get it only when the other city is the one that
        // can be afforded.
        if (!only_there && !spec.wealthy_guests && spec.kind != Db::Kind::MAKER) notes.push_back(cheaper);
    }
    if (!notes.empty()) card->add(wrap_label(joined(notes, " "), FONT_XS, FAINT));
    if (only_there)
        card->add(wrap_label(cheaper + " You can afford it there.", FONT_XS, ACCENT));
    else if (!cheaper.empty() && spec.kind == Db::Kind::MAKER) // goods are worth the same wherever they are made
        card->add(wrap_label(cheaper, FONT_XS, WARN));
}

std::string BuildScreen::seldom_pays(std::string_view type) const {
    const Db::Kind kind = Db::BUILDINGS[type].kind;
    // Banks and insurers have this fixed answer and skip the count of businesses that decides for
    // the other types.
    if (kind == Db::Kind::BANK || kind == Db::Kind::INSURER) return "Few earn back what they cost within ten years.";
    const int needed = businesses_to_pay(game, type, plot_index);
    return needed > 0 ? fill("Costs more than it collects until you run %d businesses.", needed) : "";
}

void BuildScreen::add_money_warning(Column* card, std::string_view type, double price) {
    using namespace Ui;
    // Below "Not enough cash" it would blame the lines for that.
    if (!left_by_lines_ || game.cash() < price || !buys_goods(game, type)) return;
    // Tells how much would have to be saved, or borrowed, for the lines to be paid for after the
    // purchase. Nothing to save means no warning.
    const auto [to_save, to_borrow] = missing_to_build(game.player(), type, price, *left_by_lines_);
    if (to_save <= 0) return;
    // Borrowing is suggested only if the credit limit covers the whole sum; otherwise the text
    // names just the sum to save.
    const std::string way_out = to_borrow <= credit_limit(game)
                                    ? fill("Save up or borrow %s first.", fmt_money(to_borrow))
                                    : fill("Save up %s first.", fmt_money(to_save));
    card->add(wrap_label("! Goods and wages here would lack money next month. " + way_out, FONT_XS, WARN));
}

// --- Building ---

void BuildScreen::gate() {
    for (const Gate& each : gates_)
        if (each.button) gate(each);
}

void BuildScreen::gate(const Gate& gate) {
    // An empty text means that building is allowed. Any other is both the label and the reason for
    // disabling, so the two cannot disagree.
    const std::string block = build_block(game, gate.type, plot_index);
    gate.button->set_text(block.empty() ? "Build here" : block)->set_disabled(!block.empty());
}

void BuildScreen::build_here(std::string_view type) {
    const int unit = build(game, type, plot_index);
    // Without a valid unit the screen stays open and nothing is played.
    if (unit <= 0) return;
    Sfx::play("build");
    // Taken out of the screen before it is popped, so that no member is read once this screen may
    // be gone.
    Shell& around = shell;
    around.pop_screen();
    around.push_screen(make_unit_screen(around, unit));
}

Page* make_build_screen(Shell& shell, int plot) { return make<BuildScreen>(shell, plot); }

} // namespace quorvane
