/*
 * Builds the home page from the state of the game: greeting, fortune or audience, map, figures,
 * goals, alerts and news. refresh fills the page between begin_rebuild and end_rebuild, and
 * begin_beside and begin_main switch the column that the next cards go to, so the order of its
 * calls is the layout. Free functions gather and sort goals and alerts without changing the game,
 * and the show methods turn them into cards. An alert's button gets its action from door_of.
 * build_side fills a separate box and does not depend on refresh having run.
 */
#include "ui/company/city_tab.h"

#include "base/clock.h"
#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/business/goods.h"
#include "simulation/business/marketing.h"
#include "simulation/goals/goals.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/company/finance_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/story_cards.h"

#include <algorithm>
#include <array>
#include <cassert>
#include <map>
#include <set>
#include <utility>

namespace quorvane {

using namespace Ui;

Page* make_city_tab(Shell& shell) { return make<CityTab>(shell); }

namespace {

constexpr size_t MAX_ALERTS = 4;
constexpr size_t MAX_GOALS = 3;
constexpr size_t MAX_NEWS = 5;
constexpr Colour AMBER{"#d98e2b"}; // dark enough for white text in every theme

struct Goal {
    std::string text;
    bool done = false;
};

// Goals come in order of weight, as show_goals cuts the list from its end. The first two exclude
// each other, since shelves need a unit, so at most three come together, which is just MAX_GOALS;
// a further goal could push out the last.
std::vector<Goal> todays_goals(const Game& game) {
    std::vector<Goal> goals;
    const Company& company = game.player();
    if (company.units.empty() && !game.rules.no_building()) goals.push_back({"Build your first business"});

    int shelves = 0;
    int stocked = 0;
    for (const Unit& unit : company.units) {
        // Units of other types have slots that are no shelves and would spoil the count.
        if (!Db::is_retail_type(unit.type)) continue;
        shelves += static_cast<int>(unit.slots.size());
        // A slot counts as stocked when it has a product and is not still short of it. Of 8 slots
        // with 2 empty and 1 short, the goal reads 5/8.
        stocked += static_cast<int>(std::ranges::count_if(unit.slots, [&company](const UnitSlot& slot) {
            return !slot.product.empty() && !still_short(company, slot);
        }));
    }
    if (shelves > 0) goals.push_back({fill("Stock every shelf  ·  %d/%d", stocked, shelves), stocked == shelves});

    // A new company has no month behind it to be judged by. Breaking even counts as done.
    if (!company.history.empty()) goals.push_back({"Stay profitable this month", last_month(game).net >= 0});

    // This goal is not ticked off: it goes away once no brand is unknown.
    if (const size_t unknown = unknown_brands(game).size(); unknown > 0)
        goals.push_back({fill("Advertise %s", counted(unknown, "unknown product"))});
    return goals;
}

std::string short_date(const StoryEntry& entry) {
    constexpr std::array MONTHS = {"JAN", "FEB", "MAR", "APR", "MAY", "JUN", "JUL", "AUG", "SEP", "OCT", "NOV", "DEC"};
    // The clamp keeps the index inside the table, so a month of 0 reads JAN and 13 reads DEC.
    // March 2007 becomes "MAR 07".
    return fill("%s %02d", MONTHS[std::clamp(entry.month, 1, 12) - 1], entry.year % 100);
}

// A heading and a note at the other end of its line
void add_head(Control* into, std::string_view heading, std::string note, Colour colour) {
    Row* row = into->add(hbox(8));
    row->add(Ui::heading(heading))->fit_y(Fit::Centre);
    // Takes the room between the two and so pushes the note to the far end.
    row->add(spacer());
    row->add(label(std::move(note), FONT_XS, colour))->fit_y(Fit::Centre);
}

// The building that stands for what an alert is about
std::string_view alert_art(const Game& game, const Alert& alert) {
    // An alert whose unit cannot be found falls through to its tab, and whatever has no building
    // of its own gets the headquarters.
    if (const Unit* unit = get_unit(game, alert.unit)) return unit->type;
    return alert.tab == "finance" || alert.tab == "bank" ? "bank" : alert.tab == "lab" ? "lab" : "hq";
}

constexpr int TIP = 2; // the level of what is no problem

// So that no shop fills all places: each business once before any twice, and no sentence twice. Tips come last.
std::vector<Alert> in_turn(std::vector<Alert> all) {
    std::set<std::string> said;
    std::map<int, int> heard; // of each business
    std::vector<std::pair<int, Alert>> turns;
    // A repeated sentence is dropped before it is counted, so it does not cost its business a
    // turn.
    for (Alert& alert : all)
        if (said.insert(alert.text).second) {
            // The turn is how many alerts of the same business came before. Two alerts of unit 3
            // followed by one of unit 5 get the turns 0, 1 and 0, which puts unit 5 between the
            // two. What concerns no unit has turn 0 throughout.
            const int turn = alert.unit == -1 ? 0 : heard[alert.unit]++;
            turns.emplace_back(turn, std::move(alert));
        }
    // False sorts before true, so tips go behind all problems whatever their turn. Within a turn
    // the stable sort keeps the order in which the alerts came.
    std::ranges::stable_sort(turns, {},
                             [](const auto& turn) { return std::pair(turn.second.level == TIP, turn.first); });
    all.clear();
    for (auto& turn : turns) all.push_back(std::move(turn.second));
    return all;
}

// "A." is no name to greet by.
std::string_view first_name(std::string_view name) {
    // Without a space, find gives npos and substr takes the whole name. "Mary Stone" is greeted as
    // "Mary", but "M. Stone" in full.
    const std::string_view first = name.substr(0, name.find(' '));
    return first.ends_with('.') ? name : first;
}

} // namespace

std::string_view CityTab::greeting(int hour) {
    // Evening runs from 18 to 3, morning from 4 to 11 and afternoon from 12 to 17. The test for
    // morning relies on the first one having taken the hours before 4.
    return hour < 4 || hour >= 18 ? "Good evening" : hour < 12 ? "Good morning" : "Good afternoon";
}

void CityTab::refresh() {
    const int offset = begin_rebuild();
    show_greeting();
    const bool creator = creator_route(game);
    creator ? show_audience() : show_fortune();
    add_crisis_banner();
    // Decided once and used twice, so that the alerts appear in exactly one of the two places. A
    // creator has no map here, and in two columns they stand beside it.
    const bool alerts_first = !two_columns() && !creator; // above the map, or nobody scrolls down to them
    if (alerts_first) show_alerts();
    creator ? show_reel() : show_map();
    begin_beside();
    show_overview();
    show_goals();
    offer_tutorial();
    if (!alerts_first) show_alerts();
    add_other_endings();
    if (!creator && !game.rules.no_building()) begin_main(); // without sites the column beside has room for them
    show_news();
    end_rebuild(offset);
}

void CityTab::open_map() { shell.push_screen(make_map_screen(shell)); }

// --- The founder ---

void CityTab::show_greeting() {
    // The local name hides the method, hence the qualified call.
    const std::string_view greeting = CityTab::greeting(local_hour());
    Row* row = body->add(hbox(10));
    // The sun hangs on the exact words that greeting() returns, so both have to be changed
    // together.
    row->add(label(greeting == "Good morning" ? "☀" : "•", FONT_L, GOLD));
    row->add(title(fill("%s, %s", greeting, first_name(game.player_name))))->set_mode(Label::Ended);
}

void CityTab::show_fortune() {
    const double worth = personal_worth(game);
    Column* card = add_card();
    card->add(heading("Your net worth"));
    card->add(hero_amount(worth, money_color(worth)));
    card->add(label(fill("#%d on the Rich List", rich_rank(game)), FONT_S, GOLD));

    const GoalMetric goal = goal_metric(game);
    // Progress can lie outside the meter's range. A goal passed by a third, at 1.33, shows a full
    // bar and 100.0%.
    const double progress = std::clamp(goal.progress(), 0.0, 1.0);
    card->add(meter(progress, ACCENT, 12));
    card->add(stat_row(scenario_armed(game) ? "Objective  " + goal.text : "Goal  " + goal.goal_text,
                       fill("%.1f%%", progress * 100)));
    add_time_left(card);
    card->add(
        stat_row(fill("Company worth  ·  you own %.0f%%", ownership(game) * 100), fmt_money(net_worth(game)), MUTED));
}

void CityTab::add_time_left(Column* card) {
    // A decided run shows no countdown, even if months are left. Otherwise a negative count stands
    // for no time limit and adds no row. With 27 months left the row reads "2 yr 3 mo", in red
    // because 36 or fewer are left.
    if (game.goal_announced)
        card->add(wrap_label("The run is decided, and this goal wins nothing more."));
    else if (const int left = months_left(game); left >= 0)
        card->add(stat_row("Time remaining", fill("%d yr %d mo", left / 12, left % 12), left <= 36 ? BAD : WARN));
}

// --- The company ---

void CityTab::show_map() {
    Column* card = add_card();
    add_head(card, "City map", game.rules.no_building() ? "" : "open the map to build", FAINT);
    const double low = two_columns() ? 140 : 0; // so that the news below it stand whole
    const std::string painting = "city_" + std::string(city_map(game, 0));
    // Each attempt gives null when its picture is missing, and the next is tried. If all three
    // fail, the button below still opens the map.
    PictureView* picture = IconView::cover("branding", "citymap_modern", BANNER_H, low);
    if (!picture) picture = IconView::cover("branding", "citymap", BANNER_H, low);
    if (!picture) picture = IconView::cover("map", painting, BANNER_H, low);
    if (picture) card->add(picture)->set_focus(0.5)->on_tap([this] { open_map(); });
    card->add(nav_button("Open city map", [this] { open_map(); }));
    // The largest picture of the page that many open next
    after(0.3, [art = IconView::art_for("map", painting)] { art.prepare(); });
}

void CityTab::show_overview() {
    add_head(body, "Today's overview", "● LIVE", BAD);
    const MonthBook& month = last_month(game);
    Grid* tiles = body->add(Ui::tiles(2, 200));
    const std::string cash = fmt_money_short(game.cash());
    const std::string revenue = fmt_money_short(takings(month));
    const std::string profit = fmt_money_short(month.net);
    // Four abreast have no room for hundreds of millions in large letters.
    constexpr int LONG_AMOUNT = 7;
    // One long amount makes the letters of every tile smaller, so that the four stay alike. Seven
    // characters still fit the large size, eight do not.
    const bool small = two_columns() && std::max({length(cash), length(revenue), length(profit)}) > LONG_AMOUNT;
    const auto tile = [tiles, small](std::string_view caption, std::string value, Colour colour) {
        Column* card = Ui::card();
        tiles->add(card_root(card));
        card->add(heading(caption));
        card->add(title(std::move(value), small ? FONT_M : FONT_L, colour));
    };
    // A creator's own money is shown elsewhere on this page, so the tile says whose cash this is.
    tile(creator_route(game) ? "Company" : "Cash", cash, money_color(game.cash()));
    tile("Rev (mo)", revenue, LINK);
    tile("Profit", profit, money_color(month.net));
    tile("Sites", std::to_string(game.player().units.size()), TEXT);
}

// --- What to do next ---

void CityTab::show_goals() {
    std::vector<Goal> goals = todays_goals(game);
    if (goals.empty()) return;
    // The minimum matters: resize would otherwise fill a shorter list up with blank goals.
    goals.resize(std::min(goals.size(), MAX_GOALS));
    add_heading("Today's goals");
    Column* card = add_card();
    for (const Goal& goal : goals) {
        Row* row = card->add(hbox(10));
        row->add(label(goal.done ? "✓" : "○", FONT_S, goal.done ? GOOD : MUTED));
        row->add(wrap_label(goal.text, FONT_S, goal.done ? FAINT : TEXT));
    }
}

void CityTab::offer_tutorial() {
    // Offered in the untouched first month of a business game alone, and not while the tutorial is
    // already on screen. One building or one month played is enough to end the offer.
    if (game.mode != "business" || !game.player().units.empty() || game.months_elapsed != 0 ||
        game.rules.no_building() || shell.tutorial_overlay())
        return;
    Column* card = add_card();
    card->add(heading("New here?"));
    card->add(wrap_label("The guided opening walks the first ten minutes with you: build, stock, first sale, first "
                         "margin."));
    card->add(nav_button("Take the guided opening", [this] { shell.start_tutorial(); }));
}

void CityTab::show_alerts() {
    const std::vector<Alert> all = in_turn(alerts(game));
    if (all.empty()) return;
    // Counted over the whole list, before it is cut, since the heading and the button for the rest
    // both depend on it.
    const size_t problems = std::ranges::count_if(all, [](const Alert& alert) { return alert.level != TIP; });
    add_heading(problems > 0 ? "Needs attention" : "Suggestions");
    // As in_turn puts tips last, they get the places that problems leave free. Six problems and
    // two tips show four problems and "+2 more"; three problems and two tips show all three and
    // one tip, without a button for the other.
    for (size_t i = 0; i < std::min(all.size(), MAX_ALERTS); ++i) show_alert(all[i]);
    if (problems > MAX_ALERTS)
        body->add(nav_button(fill("+%d more  ›", problems - MAX_ALERTS), [this] { shell.open_businesses(); }, true));
}

void CityTab::show_alert(const Alert& alert) {
    Row* row = add_card()->add(hbox(14));
    // Without a picture the row holds the text alone.
    if (PictureView* art = IconView::art_node("buildings", alert_art(game, alert), 132)) row->add(art);
    Column* column = row->add(vbox())->pack(Pack::Centre);
    column->add(wrap_label(alert.text, FONT_S, TEXT));

    Callback open = door_of(shell, alert);
    // Every alert needs a way to its remedy, so a new kind of tab in the alerts needs a case in
    // door_of as well.
    assert(open && "This alert's button leads nowhere.");
    // These tests run in the same order as those in door_of, unit before tab, so that the words
    // fit where the button leads.
    const char* text = alert.unit != -1 ? "Manage" : alert.tab.empty() ? "Open the map" : "Open";
    const Colour colour = alert.level == 0 ? BAD : alert.level == 1 ? AMBER : LINK;
    column->add(solid_button(text, colour, std::move(open), true))->fit_x(Fit::Begin);
}

// These touch nothing of the home page, which goes as another tab comes.
Callback CityTab::door_of(Shell& shell, const Alert& alert) {
    // A unit outranks the tab. The closures copy the unit, loan or tab and hold no reference to
    // the alert, which is gone by the time the button is pressed.
    if (alert.unit != -1) return [&shell, unit = alert.unit] { shell.push_screen(make_unit_screen(shell, unit)); };
    if (alert.tab.empty()) return [&shell] { shell.push_screen(make_map_screen(shell)); };
    if (alert.tab == "bank") return [&shell, loan = alert.loan] { FinanceTab::open_bank(shell, loan); };
    if (alert.tab == "businesses")
        return [&shell] {
            shell.open_businesses();
            // The page just opened is the last on the stack, so the two calls cannot change
            // places: before the opening, back() would be the page that was left.
            shell.stack.back()->show_remedy();
        };
    if (alert.tab == "purse")
        return [&shell] {
            shell.open_wealth("you");
            shell.stack.back()->show_remedy();
        };
    // Other names pass only if the shell knows them as tabs. An unknown one gives an empty
    // callback, which show_alert asserts against.
    if (Shell::has_tab(alert.tab)) return [&shell, tab = alert.tab] { shell.show_tab(tab); };
    return nullptr;
}

// --- News ---

void CityTab::show_news() {
    // The headlines decide whether there is a news section at all, even though the feed is what it
    // prefers to show.
    if (game.headlines.empty()) return;
    add_head(body, "Breaking news", "● LIVE", BAD);
    Column* card = add_card();
    for (size_t i = 0; i < std::min(game.feed.size(), MAX_NEWS); ++i) {
        const StoryEntry& entry = game.feed[i];
        if (i > 0) card->add(separator());
        Row* row = card->add(hbox(10));
        // A fixed least width lines up the dots and texts of all entries, however wide the letters
        // of their month are.
        row->add(label(short_date(entry), FONT_XS, FAINT))->set_mode(Label::Clipped)->set_min_width(84);
        row->add(label("●", FONT_XS, kind_tint(entry.kind)));
        row->add(wrap_label(entry.text));
    }
    // The bare headlines, without date or colour, are used when the feed has no entries.
    if (!game.feed.empty()) return;
    for (size_t i = 0; i < std::min(game.headlines.size(), MAX_NEWS); ++i)
        card->add(wrap_label("· " + game.headlines[i]));
}

// --- Beside the page ---

bool CityTab::build_side(Column* box) {
    // Before a game is set up there is no company to measure, so nothing may be read from it or
    // added to the box.
    if (!game.configured || game.companies.empty()) return false;
    add_month_card(box);

    Column* standing = add_side_card(box, "Standing");
    const double worth = personal_worth(game);
    standing->add(stat_row("Net worth", fmt_money_short(worth), money_color(worth)));
    standing->add(goal_row());
    standing->add(stat_row("You own", fill("%.0f%%", ownership(game) * 100)));

    add_place_card(box);
    return true;
}

} // namespace quorvane
