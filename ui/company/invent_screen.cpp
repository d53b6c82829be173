/*
 * Leads the player through designing a product: choosing a base, spreading attention over picks,
 * and a last look where it is named and paid for. After that the same screen shows the product in
 * development. refresh() chooses the page from made and step, and the buttons change these through
 * turn_to(). The counts live in picks.plan while entered_ holds the order in which picks gained
 * attention, so both must change together, as they do in place(). Prices and grades are scored
 * anew from base_pid and picks whenever a page shows them, so a base has to be chosen before the
 * later pages can be built.
 */
#include "ui/company/invent_screen.h"

#include "base/text.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/kept_current.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <tuple>

namespace quorvane {

using namespace Ui;

Page* make_invent_screen(Shell& shell) { return make<InventScreen>(shell); }

namespace {

// Passed to the name field as its limit.
constexpr int LONGEST_PRODUCT_NAME = 28;
// A share of the price, so 0.05 is 5%.
constexpr double THIN_MARGIN = 0.05;

// How a multiplier reads, 1 being the base product's.
std::string grade(double value) {
    // The bounds belong to the better word, and the base product's own 1 falls within "ordinary",
    // which runs from 0.92 to just under 1.12.
    return value >= 1.35   ? "exceptional"
           : value >= 1.12 ? "good"
           : value >= 0.92 ? "ordinary"
           : value >= 0.75 ? "poor"
                           : "bad";
}

// Subtracting 1 turns a multiplier into a gain or loss against the base product, which is what the
// colour goes by: 1.2 counts as +0.2 and 0.8 as -0.2.
void add_grades(Column* card, const BrandScore& score) {
    card->add(stat_row("How good it is", grade(score.craft), money_color(score.craft - 1)));
    card->add(stat_row("How many want it", grade(score.demand), money_color(score.demand - 1)));
}

void add_prices(Column* card, const BrandScore& score) {
    card->add(stat_row("It sells for", fmt_price(score.sell)));
    card->add(stat_row("Materials for each", fmt_price(score.unit_cost), MUTED));
    card->add(stat_row("Margin before wages", fill("%.0f%%", score.margin * 100), money_color(score.margin)));
}

} // namespace

// Takes up a plan that picks may already hold. The plan keeps no order of entry, so the
// catalogue's order stands in for it. Without these entries used() would count such attention as
// zero.
void InventScreen::_build() {
    for (const Db::BrandStage& stage : Db::BRAND_STAGES)
        for (const Db::BrandPick& pick : stage.picks)
            if (held(stage.key, pick.key) > 0) entered_.push_back({stage.key, pick.key});
}

void InventScreen::refresh() {
    const int offset = begin_rebuild();
    if (made.empty() && step < review_step()) begin_head();
    Row* row = body->add(hbox());
    row->add(back_button([this] { go_back(); }));
    row->add(spacer());
    // The steps count from -1, so -1, 0 and 1 read as 1, 2 and 3.
    if (made.empty()) row->add(pill(fill("Step %d of 3", std::min(step + 2, 3)), LINK));
    // Tested before step, because step still stands at the last look after build() has succeeded.
    if (const Invention* own = invention_of(game, made))
        show_made(*own);
    else if (step < 0)
        show_bases();
    else if (step < review_step())
        show_tuning();
    else
        show_review();
    end_rebuild(offset);
}

void InventScreen::turn_to(int page) {
    step = page;
    show_from_top();
}

// From a finished design or from the first page this leaves the screen; a design that is paid for
// can't be stepped back into. Returning to the choice of a base clears the base but keeps the
// picks, so the same effort can be tried on another one.
void InventScreen::go_back() {
    if (!made.empty() || step < 0) {
        shell.pop_screen();
        return;
    }
    if (step == 0) base_pid.clear();
    turn_to(step - 1);
}

// --- What it is based on ---

void InventScreen::show_bases() {
    add_heading("What are you making?");
    Column* card = add_card();
    card->add(wrap_label("Pick the thing people already buy. The questions after this decide what makes yours "
                         "different from it."));
    const double cost = invention_cost(game);
    const bool affordable = can_invent(game);
    card->add(stat_row("Designing it costs", fmt_money(cost), affordable ? MUTED : BAD));
    card->add(wrap_label("Most designs take more than ten years to earn that back.", FONT_XS, WARN));
    if (!affordable)
        card->add(wrap_label(fill("The company has %s. This needs %s.", fmt_money(game.cash()), fmt_money(cost)),
                             FONT_XS, BAD));

    // The field stays while the list below it follows each letter.
    Cards* list = make<Cards>();
    // Refills just the list, since rebuilding the page would replace the field while the player
    // types in it. The callback holds the list's pointer, so the list is made before the field
    // although it is placed below it.
    const auto typed = [this, list](std::string text) {
        search = std::move(text);
        list_bases(list);
    };
    begin_beside();
    body->add(text_field(search, typed, 0, "Search the catalog"))->set_clear_button(true)->set_min_height(TAP_S);
    begin_rows();
    body->add(list)->wide();
    list_bases(list);
}

// Runs once when the page is built and again after each change to the search text. It clears the
// list first, so a second run doesn't append to the old results.
void InventScreen::list_bases(Cards* list) {
    list->start_again();
    list->mark(Cards::Mark::Rows);
    const std::string_view needle = trimmed(search);
    std::vector<int> products;
    for (const std::string_view id : brandable_ids(game)) {
        const int product = game.products.find(id);
        const Db::Product& spec = game.products[product];
        // A match on the category brings in all its products, whatever they are called.
        if (contains_no_case(spec.name, needle) || contains_no_case(spec.cat, needle)) products.push_back(product);
    }
    // Category comes first in the order because the loop below adds a heading wherever the
    // category differs from that of the product before. Unsorted, the same heading would appear
    // several times.
    std::ranges::sort(products, {}, [this](int product) {
        const Db::Product& spec = game.products[product];
        return std::tuple(spec.cat, spec.name);
    });
    std::string_view category;
    for (const int product : products) {
        if (const std::string_view next = game.products[product].cat; next != category)
            list->add(heading(category = next));
        add_base(list, product);
    }
    if (!products.empty()) return;
    Column* card = Ui::card();
    list->add(card_root(card));
    card->add(wrap_label("Nothing matches that."));
}

void InventScreen::add_base(Column* list, int product) {
    const Db::Product& spec = game.products[product];
    Column* card = Ui::card();
    list->add(card_root(card));
    Row* row = card->add(hbox(16));
    const bool beside = two_columns(); // the cards are narrow there
    row->add(IconView::product(game, product, beside ? 84 : 104));
    Column* names = row->add(vbox(beside ? 8 : 4))->pack(Pack::Centre);
    names->add(wrap_title(std::string(spec.name), FONT_M));
    const std::string sold = spec.demand < 1 ? "<1" : fmt_count(spec.demand); // a hypercar is not unsaleable
    names->add(wrap_label(fill("%s each  ·  a city buys %s a month", fmt_price(spec.base), sold), FONT_XS, FAINT));
    // The callback keeps its own copy of the id, since it runs long after this function has
    // returned.
    const auto choose = [this, id = std::string(spec.id)] {
        base_pid = id;
        turn_to(0);
    };
    // In narrow cards the button goes under the names, otherwise to the right of them. The cast
    // gives both branches one type, as a Column and a Row pointer don't convert to each other.
    Control* place = beside ? static_cast<Control*>(names) : row;
    place->add(nav_button("Make my own", choose, true))->fit_y(Fit::Centre);
}

// --- Where the effort goes ---

int InventScreen::held(std::string_view stage, std::string_view pick) const {
    const auto plan = picks.plan.find(std::string(stage));
    if (plan == picks.plan.end()) return 0;
    const auto count = plan->second.find(std::string(pick));
    return count == plan->second.end() ? 0 : count->second;
}

// Adds up the picks listed in entered_, so a pick with a count but no entry there would escape the
// allowance.
int InventScreen::used() const {
    int sum = 0;
    for (const auto& [stage, pick] : entered_) sum += held(stage, pick);
    return sum;
}

// Adds attention to a pick or takes it away, never going below zero. It doesn't check the
// allowance: the disabled "+" in add_pick() and the loop in choose_budget() do that. The views
// stored in entered_ must outlive it, which holds for the catalogue's keys.
void InventScreen::place(std::string_view stage, std::string_view pick, int by) {
    const int before = held(stage, pick);
    const int count = std::max(0, before + by);
    auto& plan = picks.plan[std::string(stage)];
    if (count == 0) {
        plan.erase(std::string(pick));
        // A pick at zero leaves both records, so it counts as new if it gets attention again.
        // stage and pick are copies of the views, so they stay usable even when the caller took
        // them from the entry erased here.
        std::erase_if(entered_, [&](const Pick& each) { return each.stage == stage && each.key == pick; });
        return;
    }
    plan[std::string(pick)] = count;
    // A pick that already had attention keeps its place in the order.
    if (before > 0) return;
    // Searches from the back for the stage's last entry. base() of a reverse iterator points just
    // behind that entry, so with A1, B1 entered, a new A2 gives A1, A2, B1. A stage not yet
    // present goes to the end; base() would put it at the front there.
    const auto last = std::ranges::find(entered_.rbegin(), entered_.rend(), stage, &Pick::stage);
    entered_.insert(last == entered_.rend() ? entered_.end() : last.base(), {stage, pick});
}

// When the new budget allows less than is placed, attention is taken one by one from the front of
// entered_. With 3 on the first pick, 2 on the second and an allowance of 3, the first drops to 1
// and the second keeps its 2.
void InventScreen::choose_budget(std::string_view key) {
    picks.budget = key;
    while (used() > brand_taps(key)) place(entered_.front().stage, entered_.front().key, -1);
}

void InventScreen::show_tuning() {
    show_budgets();
    // In a wide window each choice shows its effect beside it, at once.
    tell_and_press([this] { show_stages(); }, [this] { show_outcome(); });
}

void InventScreen::show_stages() {
    for (const Db::BrandStage& stage : Db::BRAND_STAGES) {
        begin_rows();
        add_heading(stage.name);
        (two_columns() ? body : add_card())->add(wrap_label(std::string(stage.ask), FONT_S, TEXT));
        for (const Db::BrandPick& pick : stage.picks) add_pick(stage, pick);
    }
}

void InventScreen::show_outcome() {
    begin_beside();
    add_heading("What that makes");
    const BrandScore score = score_brand(game, base_pid, picks);
    Column* card = add_card();
    add_prices(card, score);
    add_grades(card, score);
    const int placed = used();
    const int left = brand_taps(picks.budget) - placed;
    if (left > 0)
        card->add(wrap_label(fill("You have %d left to place. Unspent attention is not saved.", left), FONT_XS, WARN));
    else if (two_columns())
        card->add(label(" ", FONT_XS)); // the picks stay where they are below it
    // One placed point is enough to go on; what is left over brings a warning but doesn't block.
    body->add(nav_button("Name it and build it", [this] { turn_to(review_step()); }))->set_disabled(placed == 0);
}

void InventScreen::show_budgets() {
    const int allowance = brand_taps(picks.budget);
    const int placed = used();
    const bool open = placed < allowance;
    add_heading("How big is this project?");
    Column* card = add_card();
    Grid* chips = card->add(grid(3));
    for (const Db::BrandBudget& budget : Db::BRAND_BUDGETS)
        chips->add(chip(std::string(budget.name), picks.budget == budget.key,
                        then_refresh([this, key = budget.key] { choose_budget(key); })));
    card->add(wrap_label(std::string(Db::BRAND_BUDGETS[picks.budget].desc), FONT_XS));
    card->add(stat_row("Attention to spend", fill("%d of %d placed", placed, allowance), open ? GOOD : MUTED));
    // The floor of 1 prevents a division by zero if a budget allows nothing.
    card->add(meter(static_cast<double>(placed) / std::max(allowance, 1), open ? LINK : GOOD));
}

void InventScreen::add_pick(const Db::BrandStage& stage, const Db::BrandPick& pick) {
    const int count = held(stage.key, pick.key);
    // Makes the callback for one button, with by as -1 or 1. It copies the keys, so it doesn't
    // depend on this function's parameters once the page is built.
    const auto placed = [this, stage = stage.key, pick = pick.key](int by) {
        return then_refresh([=, this] { place(stage, pick, by); });
    };
    Column* card = add_card();
    Row* row = card->add(hbox());
    row->add(small_button("−", placed(-1), 84))->set_disabled(count == 0)->fit_y(Fit::Centre);
    Column* names = row->add(vbox(2))->pack(Pack::Centre);
    names->add(wrap_title(std::string(pick.name), FONT_M))->set_align(TextAlign::Centre);
    names->add(
        label(count > 0 ? fill("%d of your attention", count) : "nothing on this", FONT_XS, FAINT, TextAlign::Centre));
    // Disabled as soon as the allowance is used up, counting all picks and not just this one.
    row->add(small_button("+", placed(1), 84))->set_disabled(used() >= brand_taps(picks.budget))->fit_y(Fit::Centre);
    card->add(wrap_label(std::string(pick.desc), FONT_XS));
}

// --- The last look ---

void InventScreen::show_review() {
    const BrandScore score = score_brand(game, base_pid, picks);
    const Db::Product& base = game.products[game.products.find(base_pid)];
    add_heading("What you have made");
    Column* card = add_card();
    add_picture(card, 280);
    card->add(wrap_title(fill("Your own %s", base.name)));
    card->add(separator());
    add_grades(card, score);
    add_prices(card, score);
    // The margin is counted before wages, so the warning comes at 5% and not just at a loss.
    if (score.margin <= THIN_MARGIN)
        card->add(wrap_label("It costs more to make than anyone will pay for it. That is a real thing to have "
                             "designed, and it is your money.",
                             FONT_XS, BAD));
    card->add(separator());
    // A base that names no source counts as made in a factory, and the check for an owned maker
    // below uses the same word.
    const std::string_view maker = base.src.empty() ? "factory" : base.src;
    card->add(stat_row("Made in a", capitalised(maker), MUTED));
    if (!base.inputs.empty()) {
        std::vector<std::string> parts;
        for (const Db::Product::Input& input : base.inputs)
            parts.push_back(lower(Db::pname(game.products, input.product)));
        card->add(wrap_label(fill("Built from %s.", joined(parts, ", ")), FONT_XS, FAINT));
    }
    if (!owns_maker(game, maker)) card->add(wrap_label("Nothing you own can make it yet.", FONT_XS, WARN));
    show_naming();
    keep_current(game, body->add(vbox(12)), [this](Column* part) { show_price(part); });
}

void InventScreen::show_naming() {
    add_heading("What is it called?");
    Column* card = add_card();
    // Shown as a hint in the empty field. It is not copied into product_name, which stays empty
    // until the player types.
    const std::string usual =
        fill("%s %s", game.company_name(), Db::pname(game.products, game.products.find(base_pid)));
    card->add(text_field(
        product_name, [this](std::string typed) { product_name = std::move(typed); }, LONGEST_PRODUCT_NAME, usual));
    card->add(wrap_label("It goes on the shelf under this name.", FONT_XS, FAINT));
}

void InventScreen::show_price(Column* part) {
    const std::string cost = fmt_money(invention_cost(game));
    const bool affordable = can_invent(game);
    part->add(buy_button("Build it  ·  " + cost, [this] { build(); }))->set_deliberate()->set_disabled(!affordable);
    if (!affordable)
        part->add(wrap_label(fill("The company has %s. Designing this needs %s.", fmt_money(game.cash()), cost),
                             FONT_XS, BAD));
}

// An empty id means that nothing was invented. Turning to the same step rebuilds the page: with an
// id refresh() now shows the development, without one the last look returns with its choices
// intact.
void InventScreen::build() {
    made = invent_product(game, product_name, base_pid, picks);
    if (!made.empty()) Sfx::play("cash");
    turn_to(step);
}

// --- What comes next ---

void InventScreen::show_made(const Invention& own) {
    add_heading("In development");
    Column* card = add_card();
    add_picture(card, 320);
    card->add(wrap_label(own.name, FONT_XL, GOOD));
    card->add(separator());
    // ready is a month on the game's own count, so 30 with 27 elapsed reads 3 months. Once that
    // month has passed it stays at 0.
    card->add(stat_row("On the market in", counted(std::max(own.ready - game.months_elapsed, 0), "month")));
    card->add(stat_row("Category", own.cat));
    begin_beside();
    show_next_steps(own);

    body->add(nav_button("Open the map and build", [this] { shell.push_screen(make_map_screen(shell)); }));
    // made has to be cleared along with the choices, or refresh() would go on showing the finished
    // design. picks and entered_ are emptied together, so that used() agrees with the plan.
    body->add(nav_button("Design another", [this] {
        base_pid.clear();
        picks = {};
        entered_.clear();
        product_name.clear();
        made.clear();
        turn_to(-1);
    }));
    body->add(nav_button("Back to the company", [this] { shell.pop_screen(); }));
}

void InventScreen::show_next_steps(const Invention& own) {
    const auto owns = [this](auto suits) { return std::ranges::any_of(game.player().units, suits); };
    const bool maker = owns_maker(game, own.src);
    const auto holds = [&own](const Unit& unit) {
        return std::ranges::any_of(unit.slots, [&own](const UnitSlot& slot) { return slot.product == own.id; });
    };
    // One and the same unit must be of the right kind and have a slot for the product. A suitable
    // factory that makes something else leaves this step to do.
    const bool made_there = owns([&](const Unit& unit) { return unit.type.spec().makes == own.src && holds(unit); });
    const bool shop = owns([](const Unit& unit) { return unit.type.retail(); });
    add_heading("What happens next");
    Column* card = add_card();
    const auto add_step = [card](bool done, std::string text) {
        Row* row = card->add(hbox(12));
        row->add(label(done ? "Done" : "To do", FONT_S, done ? GOOD : WARN))->set_min_width(72);
        row->add(wrap_label(std::move(text), FONT_S, done ? MUTED : TEXT));
    };
    // Done from the start, because this page appears only for an invention that exists.
    add_step(true, "Designed. Six months of development, paid for.");
    // Both texts take the maker and then the name, so one list of arguments serves either.
    add_step(made_there,
             fill(maker ? "A %s to make it in. You have one: give it a slot for %s as soon as it is developed."
                        : "A %s to make it in. Build one on the map, then give it a slot for %s.",
                  own.src, own.name));
    add_step(shop, "A shop to sell it in. Any retail business will stock it once you assign it to a shelf.");
    if (!maker)
        card->add(wrap_label("Nothing you own can make it yet. Until something does, it will sit finished and unsold.",
                             FONT_XS, WARN));
}

// The picture is that of the base product, so base_pid must be kept after the design is built.
// Where there is no art for it, the card goes without.
void InventScreen::add_picture(Column* card, double px) {
    if (PictureView* art = IconView::art_node("products", base_pid, px)) card->add(art)->fit_x(Fit::Centre);
}

} // namespace quorvane
