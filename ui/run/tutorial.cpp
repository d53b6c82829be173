/*
 * Runs the guided opening as a list of steps shown one at a time on a single card. entered()
 * builds the card and calls advance(), which writes the steps anew, moves to the next and fills in
 * its texts and button. From then on update() keeps the card in place and asks the step's done
 * test whether to advance; a button calls advance() directly. The tests only look at the game and
 * the page on top, so the player is free to reach a step in any way. Skip and the end of the list
 * both lead to _finish().
 */
#include "ui/run/tutorial.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/business/marketing.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "ui/kit/kit.h"
#include "ui/kit/pages.h"
#include "ui/kit/preferences.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"
#include "ui/map/map_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The card has the same colours in every theme.
constexpr Colour AMBER("#f6d9ac");
constexpr Colour TITLE_INK("#7a3d02");
constexpr Colour BODY_INK("#3a2506");

// Index, counted from 0, of "Your first takings" in steps(). advance() writes that card's text
// itself, so a step put in before it means raising this number.
constexpr int FIRST_TAKINGS = 4;

double cost_of(std::string_view building) { return Db::BUILDINGS[building].cost; }

// The best shop that the founder can pay for.
std::string_view first_shop(double cash) {
    // Having exactly the price is enough: cash equal to the cost of "shop" gives "Corner Shop".
    // The order of the tests relies on "store" costing more than "shop".
    return cash < cost_of("shop") ? "Smallholding" : cash < cost_of("store") ? "Corner Shop" : "Retail Store";
}

bool owns_unit(const Game& game) { return !game.companies.empty() && !game.player().units.empty(); }

// Without a company the answer is false, and player() is not asked.
template <class Test> bool any_unit(const Game& game, Test test) {
    return !game.companies.empty() && std::ranges::any_of(game.player().units, test);
}

// Gives the first positive revenue found, not a sum: shops at 0, 1,200 and 500 give 1,200. If no
// unit has any, last month's goods sold decide.
double takings(const Game& game) {
    if (game.companies.empty()) return 0;
    for (const Unit& unit : game.player().units)
        if (unit.type.producing()) // what it made is worth something, but only a sale brings money
            continue;
        else if (const double revenue = std::max(unit.revenue, unit.fin.revenue); revenue > 0)
            return revenue;
    return last_month(game).goods_sold;
}

// Whether there is neither a shop nor the money for one.
bool grows_only(const Game& game) {
    return game.cash() < cost_of("shop") && !any_unit(game, [](const Unit& unit) { return unit.type.retail(); });
}

std::string own_money(const Game& game) {
    return game.personal_cash > 0 ? fill("Your own %s earns nothing until Fortune ▸ Invest puts it into the company.",
                                         fmt_money(game.personal_cash))
                                  : "Dividends bring it from the company.";
}

// Null both for an empty stack and for another page on top, so callers use it as a test as well as
// to reach the map.
const MapScreen* map_on_top(const Shell& shell) {
    return shell.stack.empty() ? nullptr : dynamic_cast<const MapScreen*>(shell.stack.back());
}

} // namespace

Control* make_tutorial(Shell& shell, bool replay) { return make<Tutorial>(shell, replay); }

// Nothing is built yet. Until entered() runs, step is -1 and update() returns at once.
Tutorial::Tutorial(Shell& shell, bool replay) : replay(replay), shell_(shell), game_(shell.game) {
    set_updates(Updates::Always);
}

// The texts are fixed when the list is made, but the done tests read the game each time they are
// called. A step without a test waits for its button; one with an empty button text shows no
// button except in a replay.
std::vector<Tutorial::Step> Tutorial::steps() {
    const bool objective = scenario_armed(game_);
    // The money form brings its own full stop because the last card goes straight on with a new
    // sentence. The welcome card needs the amount in mid-sentence and so formats it separately.
    const std::string goal = objective ? game_.rules.win_line : fmt_money(goal_amount(game_)) + ".";
    return {
        {"Welcome, founder",
         fill(objective ? "Your company has %s to start with. Your objective: %s Open the map to start."
                        : "Your company has %s to start with. Grow your OWN worth to %s by owning businesses that "
                          "earn. Open the map to start.",
              fmt_money(game_.cash()), objective ? goal : fmt_money(goal_amount(game_))),
         [this] { return map_on_top(shell_) || owns_unit(game_); }, ""},
        {"Claim a corner", fill("Filter ▸ Empty land, tap a free plot, Build, then the %s.", first_shop(game_.cash())),
         [this] { return owns_unit(game_); }, ""},
        {"Fill the slot",
         "Open your business, scroll to SLOTS, and choose what it sells. Nothing in the slot earns nothing.",
         [this] {
             // One filled slot in any unit is enough.
             return any_unit(game_, [](const Unit& unit) {
                 return std::ranges::any_of(unit.slots, [](const UnitSlot& slot) { return !slot.product.empty(); });
             });
         },
         ""},
        {"Open the doors",
         "Press play in the bottom bar. A month takes about eight seconds, and the first one often earns nothing.",
         [this] {
             // This test also stores what it found: advance() reads first_sale_ for the next card.
             first_sale_ = takings(game_);
             // A month without sales ends the step too. If the card came up at month 3, it goes at
             // month 4 even with takings of 0.
             return first_sale_ > 0 || game_.months_elapsed > step_month_;
         },
         ""},
        {"Your first takings", "", nullptr, "What now?"},
        {"Read the month", "Company shows TOTAL REVENUE and TOTAL PROFIT. Profit is what is left after costs. Grow it.",
         nullptr, "Got it"},
        {"Make it yourself",
         fill(grows_only(game_)
                  ? "Each new field pays for the next. Then a Workshop (%s) turns their goods into dearer "
                    "ones. Biggest jump in the game."
                  : "Reselling keeps a thin margin. A Workshop (%s) making what you sell keeps the rest. "
                    "Biggest jump in the game.",
              fmt_money(cost_of("workshop"))),
         [this] { return any_unit(game_, [](const Unit& unit) { return unit.type.spec().makes == "factory"; }); },
         "I'll do that later"},
        {"Make people want it",
         fill("Company ▸ Growth ▸ Advertising wins shoppers from rivals. It seldom pays before a product sells %s a "
              "month from %d shelves in %d cities.",
              fmt_money(SALES_WORTH_ADVERTISING), SHELVES_WORTH_ADVERTISING, CITIES_WORTH_ADVERTISING),
         nullptr, "Understood"},
        {"Markets",
         "Two chips: Exchange for shares, bonds and tokens, Goods for buying and selling stock. Spare millions can "
         "earn here.",
         nullptr, "Got it"},
        {"Founder",
         objective ? "Profile, Fortune, Collection, Story. What is YOURS, not the company's, is counted here."
                   : "Profile, Fortune, Collection, Story. The goal is YOUR worth, counted here. " + own_money(game_),
         nullptr, "Got it"},
        {"The road up",
         fill("City builds, Company runs, Markets trade, Founder is your story. Goal: %s Good luck, founder.", goal),
         nullptr, "Let's go"},
    };
}

void Tutorial::entered() {
    // A second call must not build another card, nor skip a step through advance().
    if (_card) return;
    build_card();
    advance();
}

void Tutorial::build_card() {
    StyleBox box = Ui::_pad(Ui::card_box(AMBER), 16, 12);
    box.border_colour = AMBER.darker(0.12f);
    _card = add<Panel>(box)->set_filter(PointerFilter::Stop);
    column_ = _card->add<Column>(8);
    Row* head = column_->add(Ui::hbox());
    _title_l = head->add(Ui::title("", Ui::FONT_M, TITLE_INK));
    head->add(Ui::small_button("Skip", [this] { _finish(); }, 100));
    line_ = column_->add(Ui::hbox());
    _body_l = line_->add(Ui::wrap_label("", Ui::FONT_S, BODY_INK));
    _body_l->wide();
    buttons_ = column_->add(Ui::hbox());
}

// False for a step without a test, so such a step never ends by itself. The index must lie within
// _steps.
bool Tutorial::holds(int index) const {
    const auto& done = _steps[static_cast<size_t>(index)].done;
    return done && done();
}

void Tutorial::advance() {
    ++step;
    dwell_ = 0;
    // Set before any done test runs, since "Open the doors" measures the passing month from here.
    step_month_ = game_.months_elapsed;
    _steps = steps(); // they speak of the money that there is now
    // _finish() removes the guide, so nothing below may run after it.
    if (step >= static_cast<int>(_steps.size())) return _finish();

    Step& now = _steps[static_cast<size_t>(step)];
    // In a replay, a step that is already fulfilled would vanish after MIN_DWELL, so it is marked
    // to wait for its button. In a first run such steps do pass by themselves.
    met_before_ = replay && holds(step);
    if (step == FIRST_TAKINGS) {
        if (!replay) Sfx::play("cash");
        now.body = (first_sale_ > 0 ? fmt_money(first_sale_) + " landed this month. "
                                    : std::string("Takings land every month you are open. ")) +
                   "Make that number bigger.";
    }
    // The step is counted from 1 for the reader: index 1 of 11 steps shows as 2/11.
    _title_l->set_text(fill("%s  ·  %d/%d", now.title, step + 1, _steps.size()));
    _body_l->set_text(now.body);
    buttons_->clear();
    // A replay gives each card a button, "Next" where the step has none of its own.
    const bool button = replay || !now.button.empty();
    buttons_->set_visible(button);
    if (button)
        buttons_->add(Ui::buy_button(now.button.empty() ? "Next  ›" : now.button, [this] { advance(); }, true))->wide();
}

void Tutorial::update(double seconds) {
    if (step < 0 || step >= static_cast<int>(_steps.size())) return;
    // A page that stands still keeps its buttons free; the steps wait for the next one.
    const bool shown = shell_.stack.empty() || map_on_top(shell_) || dynamic_cast<const Screen*>(shell_.stack.back());
    _card->set_visible(shown);
    if (!shown) return;
    seat();
    // Only time in view counts towards MIN_DWELL, as a hidden card has already returned above.
    dwell_ += seconds;
    if (met_before_ || dwell_ < MIN_DWELL) return;
    if (holds(step)) advance();
}

// Above the bars and beside the rail, as wide as the page and its side panel, which stand in the middle where there is
// room. A plot's card on the map lifts it, or narrows it where the card stands in a corner.
void Tutorial::seat() {
    const MapScreen* map = map_on_top(shell_);
    const bool plot = map && map->plot_card && map->plot_card->visible();
    const bool beside = plot && map->in_corners();
    // Distance from the bottom: a plot card in the usual place adds its height and a gap, one in a
    // corner adds nothing.
    const double foot =
        shell_.foot_height() + 10 + (plot && !beside ? map->plot_card->height() + MapScreen::GUIDE_GAP : 0);
    const double begin = shell_.content->global_rect().x;
    const double left = begin - global_rect().x + 18;
    // Beside a plot card, the margin ends the guide 10 short of it. Otherwise it repeats the gap
    // to the left of the content: content at 200 in a parent at 80 gives 120 + 18 = 138.
    const double right = beside ? global_rect().right() - map->plot_card->global_rect().x + 10
                                : begin - shell_.content->parent()->global_rect().x + 18;
    // The card is placed again only when an edge has moved by more than half a unit, which spares
    // a new layout on each update.
    if (std::abs(foot - foot_) > 0.5 || std::abs(left - left_) > 0.5 || std::abs(right - right_) > 0.5) {
        foot_ = foot;
        left_ = left;
        right_ = right;
        // Top and bottom get the same offset, so the height comes from the text and the card grows
        // upwards from its foot.
        _card->set_free({.top = 1,
                         .left_by = left,
                         .top_by = -foot,
                         .right_by = -right,
                         .bottom_by = -foot,
                         .grow_y = FreePlace::ToBegin});
    }
    seat_button();
    // Done on each update, not just after a move, because another page may have come on top or the
    // card may have changed its height.
    if (!shell_.stack.empty())
        if (auto* page = dynamic_cast<Screen*>(shell_.stack.back())) page->reserve_bottom(_card->height() + 24);
}

// Beside the text where there is room, else below it.
void Tutorial::seat_button() {
    constexpr double ROOMY = 1100;
    constexpr double WIDTH = 340;
    const bool beside = _card->width() >= ROOMY;
    // The buttons' present parent tells which layout is in use, so nothing is done until the width
    // crosses ROOMY: 1100 puts them beside the text, 1099 below.
    if (beside == (buttons_->parent() == line_)) return;
    (beside ? static_cast<Control*>(line_) : column_)->add(buttons_);
    // A fixed width leaves the text the rest of the line; below it the buttons take the whole
    // width.
    buttons_->set_min_width(beside ? WIDTH : 0)->wide(beside ? 0 : 1);
}

void Tutorial::_finish() {
    // Each page that was on top during the guide may still keep room for the card, so the whole
    // stack is cleared and not only its last page.
    for (Page* page : shell_.stack)
        if (auto* screen = dynamic_cast<Screen*>(page)) screen->reserve_bottom(0);
    game_.tutorial_seen = true;
    mark_done();
    remove();
}

void Tutorial::mark_done() { set_preference("tutorial", "done", true); }

} // namespace quorvane
