// Does the guided opening keep its word? It is played as a new player would, from the first card to the last, on two
// starts; whatever would confuse that player is an issue.
#include "catalogue/buildings.h"
#include "catalogue/scenarios.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/goals/goals.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/run/tutorial.h"

#include <algorithm>
#include <array>
#include <set>

namespace quorvane {

namespace {

// Ends the loop in play even if a guide keeps bringing up new titles.
constexpr int MAX_STEPS = 24;
constexpr double CARD_MAX_FRAC = 0.25; // of the window's height

// What the page that a step leads to must say somewhere.
struct Promise {
    std::string_view step;
    std::string_view word;
};
// A step that promises several words has a row for each. The step must equal the card's title up
// to its separator, or the row is never checked.
constexpr std::array<Promise, 9> PROMISES = {{{"Read the month", "TOTAL REVENUE"},
                                              {"Read the month", "TOTAL PROFIT"},
                                              {"Fill the slot", "SLOTS"},
                                              {"Markets", "Exchange"},
                                              {"Markets", "Goods"},
                                              {"Founder", "Profile"},
                                              {"Founder", "Fortune"},
                                              {"Founder", "Collection"},
                                              {"Founder", "Story"}}};
// Places that are no tabs.
constexpr std::array<std::string_view, 5> STALE_TAB_NAMES = {"Wealth", "Assets", "Trade", "Business", "Money"};

// Digits count as letters here. Only ASCII is known, so each byte of an accented letter counts as
// a gap between words.
bool is_letter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9'); }

// Finds whole words in their exact case: "Trade" is found in "Trade, then" but not in "Traders" or
// "trade". A hit inside a longer word does not end the search, since a later one may stand alone.
bool has_word(std::string_view text, std::string_view word) {
    for (size_t at = text.find(word); at != std::string_view::npos; at = text.find(word, at + 1)) {
        const size_t end = at + word.size();
        if ((at == 0 || !is_letter(text[at - 1])) && (end == text.size() || !is_letter(text[end]))) return true;
    }
    return false;
}

// By its whole text, or by every word of it that is not short.
bool names_button(std::string_view body, std::string_view button) {
    if (contains_no_case(body, button)) return true;
    // Stays false when the button has only words under three letters, so such a button must be
    // named by its whole text. For "Build a store" both "Build" and "store" must occur, while "a"
    // is passed over.
    bool any = false;
    for (const std::string_view word : split(button, ' ')) {
        if (length(word) < 3) continue;
        if (!contains_no_case(body, word)) return false;
        any = true;
    }
    return any;
}

// The full length is printed after a cut, so the log shows how much is gone.
std::string clipped_list(const std::vector<std::string>& texts) {
    const std::string all = joined(texts, " | ");
    constexpr int MOST = 700;
    return length(all) <= MOST ? all : fill("%s  ...(%d chars)", left(all, MOST), length(all));
}

// One play of the guide on one start. Both passes share the known lines, the issues and the
// picture count by reference, so these must outlive them. For each card, play calls report to
// judge what the player sees and then act to do what the card asks. The guide can close during a
// wait, so it is fetched again through guide() and must be tested for null after one.
class Pass {
  public:
    Pass(Main& shell, std::string tag, std::set<std::string>& known, std::vector<std::string>& issues, int& shots)
        : shell_(shell), game_(shell.game), tag_(std::move(tag)), known_(known), issues_(issues), shots_(shots) {}
    Task<> play(const Db::RunRules& rules);

  private:
    // The whole finished line is the key for duplicates. The tag is part of it, so the same
    // problem is told once for each start, and a different percentage makes a new line. Returning
    // nothing lets callers leave with a return of this call.
    template <class... Values> void issue(std::string_view kind, std::string_view pattern, const Values&... values) {
        std::string line = fill("[%s] %s: %s", tag_, kind, quorvane::fill(pattern, values...));
        if (known_.insert(line).second) issues_.push_back(std::move(line));
    }
    Tutorial* guide() const { return dynamic_cast<Tutorial*>(shell_.tutorial_overlay()); }

    std::vector<Button*> buttons() const;
    std::vector<std::string> labels() const;
    void shoot(std::string_view what);

    void report(const std::string& step);
    void check_overlap(const std::string& step);
    void check_promises(const std::string& step);
    void check_navigation();

    Task<> act(std::string step);
    Task<> peek(std::string step, std::string what);
    Task<> turn_to(std::string tab, std::string step, std::string what);
    void build_type(std::string_view type);
    std::string_view first_shop();
    void make_it_yourself();
    void stock_a_slot();

    Main& shell_;
    Game& game_;
    std::string tag_;
    std::set<std::string>& known_;
    std::vector<std::string>& issues_;
    int& shots_;
};

// First the page settles, then the guide gets the time it needs to notice that its step is done. A
// shorter wait would read the old card again, which play reports as STUCK.
Task<> settle_guide() {
    co_await frames(6);
    co_await seconds(GUIDE_DWELL);
}

// What a player could press now: buttons that are hidden, disabled, collapsed to a pixel or
// scrolled out of view are left out, so they cannot raise a false overlap.
std::vector<Button*> Pass::buttons() const {
    std::vector<Button*> shown = all_of<Button>(*shell_.content);
    std::erase_if(shown, [](const Button* button) {
        return !button->visible_in_tree() || button->disabled() || button->width() <= 1 || !on_screen(*button);
    });
    return shown;
}

std::vector<std::string> Pass::labels() const {
    std::vector<std::string> texts;
    for (const Label* label : all_of<Label>(*shell_.content))
        if (label->visible_in_tree() && !trimmed(label->text()).empty() && on_screen(*label))
            texts.emplace_back(trimmed(label->text()));
    return texts;
}

// The count runs on over both passes and keeps the names apart. The first card of the default
// start, "Welcome, founder", becomes default_01_welcome__founder, with one underscore for the
// comma and one for the space.
void Pass::shoot(std::string_view what) {
    std::string safe;
    for (const char c : lower(what)) safe += is_letter(c) ? c : '_';
    save_shot(fill("playthrough/%s_%02d_%s", tag_, ++shots_, left(safe, 40)));
}

// Only the top page decides how strict this is. On a Screen the player can scroll a button out
// from under the card, so it is an issue only from 90% covered. On other pages a button must be
// less than 35% covered and still show 30px of its height.
void Pass::check_overlap(const std::string& step) {
    const Rect card = guide()->_card->global_rect();
    const bool scrolls = !shell_.stack.empty() && dynamic_cast<const Screen*>(shell_.stack.back());
    std::vector<std::string> overlaps;
    for (const Button* button : buttons()) {
        const Rect area = button->global_rect();
        const Rect covered = area.common(card);
        // An empty area must be skipped before the division below.
        if (area.empty() || covered.empty()) continue;
        // A 200 by 60 button with its lower 20px under the card has a share of 0.33 and shows
        // 40px, which passes everywhere. With 24px covered the share is 0.4, which passes only
        // where the page scrolls.
        const double share = covered.w * covered.h / (area.w * area.h);
        const double showing = area.h - covered.h;
        // Listed before the limits apply, so the log also shows the overlaps that are tolerated.
        overlaps.push_back(fill("%s %.0f%%", button->text(), share * 100));
        if (scrolls ? share < 0.9 : share < 0.35 && showing >= 30) continue;
        // Covering the very button that the card's text names gets its own kind of issue, since
        // the player is being sent to it.
        if (names_button(guide()->_body_l->text(), button->text()))
            issue("COVERS ITS TARGET", "step '%s' points at '%s' and its card covers %.0f%% of it", step,
                  button->text(), share * 100);
        else
            issue("COVERS A CONTROL", "step '%s' covers %.0f%% of the '%s' button, leaving %.0fpx showing", step,
                  share * 100, button->text(), showing);
    }
    if (!overlaps.empty()) say("    OVERLAPS  : %s", joined(overlaps, ", "));
}

// Checks both ways: each real tab must be named in any case, and no stale name may stand there as
// a word. The stale names are matched with their capital, so ordinary prose such as "money" is not
// taken for a place.
void Pass::check_navigation() {
    const std::string& body = guide()->_body_l->text();
    for (const NavBar::Tab& tab : NavBar::TABS)
        if (!contains_no_case(body, tab.label))
            issue("NAV NOT NAMED", "the closing step lists the tabs but never mentions '%s', which is a real tab",
                  tab.label);
    for (const std::string_view name : STALE_TAB_NAMES)
        if (has_word(body, name))
            issue("NAV DOES NOT EXIST",
                  "the closing step tells the player '%s' is a place to go, and no such tab exists", name);
}

// Needs an open guide, and runs before act, so that it judges the page as the player finds it when
// the card comes up.
void Pass::report(const std::string& step) {
    const Rect card = guide()->_card->global_rect();
    say("\n--- %s", guide()->_title_l->text());
    if (shell_.stack.empty())
        say("    ON SCREEN : (nothing)");
    else
        say("    ON SCREEN : %s  (tab '%s', %d deep)", class_name(*shell_.stack.back()), shell_.current_tab,
            shell_.stack.size());
    say("    CASH      : %s   businesses: %d", fmt_money(game_.cash()), game_.player().units.size());
    say("    BODY      : %s", guide()->_body_l->text());
    say("    CARD RECT : %s", rect_text(card));
    // On a stage 1280 high the card may be 320px tall.
    const double limit = CARD_MAX_FRAC * stage().size().y;
    if (card.h > limit)
        issue("CARD TOO TALL",
              "step '%s' is %.0fpx tall against a %.0fpx limit -- shorten the copy, it is what makes the card grow",
              step, card.h, limit);
    std::vector<std::string> texts;
    for (const Button* button : buttons()) texts.push_back(button->text());
    say("    BUTTONS   : %s", joined(texts, ", "));
    say("    LABELS    : %s", clipped_list(labels()));
    // Only the closing card is expected to list the tabs.
    if (step == "The road up") check_navigation();
    check_overlap(step);
    shoot(step);
}

// Searches the text of all controls in the content with no test for visibility, so a word further
// down the page also keeps the promise. The added space keeps the texts of neighbours from running
// together into a false match.
void Pass::check_promises(const std::string& step) {
    std::string page;
    for (const Control* control : all_controls(*shell_.content)) page += read(*control).text + " ";
    for (const Promise& promise : PROMISES)
        if (promise.step == step && !contains_no_case(page, promise.word))
            issue("PROMISE NOT ON PAGE", "step '%s' tells the player to look for '%s' and nothing on the page says it",
                  step, promise.word);
}

// Looks at the page that a step led to, while its card is still up. If the guide closed during the
// wait before, there is no card left to hold to its promise. The texts are taken by value because
// a coroutine may go on after its caller's strings have gone.
Task<> Pass::peek(std::string step, std::string what) {
    if (!guide()) co_return;
    std::vector<std::string> texts;
    for (const Button* button : buttons()) texts.push_back(button->text());
    say("    -> %s", what);
    say("       BUTTONS: %s", joined(texts, ", "));
    say("       LABELS : %s", clipped_list(labels()));
    check_promises(step);
    shoot(what);
    co_await frames(1);
}

// Lack of money must not end the play, so the cash is raised to 1.1 times the price when it falls
// short: 11,000 for a price of 10,000. Whether the player could have paid is for the callers to
// judge first.
void Pass::build_type(std::string_view type) {
    const std::vector<int> plots = open_plots(game_);
    if (plots.empty()) return issue("NO PLOT", "no buildable plot was free for a %s", type);
    const double cost = Db::BUILDINGS[type].cost;
    if (game_.cash() < cost) game_.player().cash = 1.1 * cost;
    build(game_, type, plots.front());
}

// Takes the first type in this order that the cash covers, not the cheapest. If none is
// affordable, that is an issue, and the smallholding is returned anyway so that build_type can pay
// for it and the play goes on.
std::string_view Pass::first_shop() {
    for (const std::string_view type : {"store", "shop", "smallholding"})
        if (Db::BUILDINGS[type].cost <= game_.cash()) return type;
    issue("CANNOT AFFORD", "at this step the till holds %s and the cheapest retail the guide names costs %s",
          fmt_money(game_.cash()), fmt_money(Db::BUILDINGS["smallholding"].cost));
    return "smallholding";
}

// The guide names the price of a workshop, and its card can be put off: too little money is told, but is no issue.
void Pass::make_it_yourself() {
    const Db::BuildingSpec& workshop = Db::BUILDINGS["workshop"];
    const Db::BuildingSpec& factory = Db::BUILDINGS["factory"];
    // The cheaper of the two; at the same price it is the workshop.
    const Db::BuildingSpec& type = factory.cost < workshop.cost ? factory : workshop;
    if (game_.cash() < type.cost) {
        say("    MISTIMED  : step 'Make it yourself' asks for a %s costing %s while the till holds %s", type.name,
            fmt_money(type.cost), fmt_money(game_.cash()));
        // Enough that build_type does not have to raise the cash again.
        game_.player().cash = 1.2 * type.cost;
    }
    build_type(type.id);
}

// Fills one slot: the first empty one of the first business that has any. Businesses with full
// shelves are passed over, and if no slot is empty nothing happens.
void Pass::stock_a_slot() {
    for (const Unit& unit : game_.player().units) {
        const auto slot = std::ranges::find_if(unit.slots, [](const UnitSlot& s) { return s.product.empty(); });
        if (slot == unit.slots.end()) continue;
        const std::vector<std::string> lines = assignable_for(game_, unit);
        if (lines.empty())
            return issue("NOTHING TO STOCK",
                         "step 'Stock the shelf' has no product available for the %s it just told the player to build",
                         unit.type.id());
        // The slot is named by its position in the business, which is the distance from the start
        // of the list.
        return assign_slot(game_, unit.id, static_cast<int>(slot - unit.slots.begin()), lines.front());
    }
}

// Opens a tab, checks it against the step's promises and only then moves the guide on. The guide
// may have closed during the waits, hence the second test.
Task<> Pass::turn_to(std::string tab, std::string step, std::string what) {
    shell_.show_tab(tab);
    co_await settle_guide();
    co_await peek(step, fill("%s (%s)", step, what));
    if (guide()) press_next(*guide());
}

// Does what each card asks. Some steps are done by the deed itself, such as building or playing a
// month; others need a press on the card. The titles are matched exactly, so a card that is
// renamed lands in the last branch: it raises an issue and is pressed away.
Task<> Pass::act(std::string step) {
    if (step == "Welcome, founder") {
        shell_.push_screen(make_map_screen(shell_));
    } else if (step == "Claim a corner") {
        build_type(first_shop());
    } else if (step == "Fill the slot") {
        if (!game_.player().units.empty()) {
            shell_.push_screen(make_unit_screen(shell_, game_.player().units.front().id));
            co_await settle_guide();
            // The page is examined before stock_a_slot fills the slot, so the player's view with
            // the slot still empty is what gets checked.
            co_await peek(step, step + " (business page)");
        }
        stock_a_slot();
    } else if (step == "Open the doors") {
        play_months(game_, 1);
    } else if (step == "Your first takings" || step == "The road up") {
        press_next(*guide());
    } else if (step == "Read the month" || step == "Make people want it") {
        // A screen pushed by an earlier step, such as the map or a business page, comes off before
        // the tab is shown.
        shell_.pop_screen();
        co_await turn_to("ops", step, "Company page");
    } else if (step == "Make it yourself") {
        make_it_yourself();
    } else if (step == "Markets") {
        co_await turn_to("market", step, "markets tab");
    } else if (step == "Founder") {
        co_await turn_to("founder", step, "founder tab");
    } else {
        issue(
            "NO ACTION",
            "no scripted action for step '%s' -- the table has drifted from the script, so this step was skipped with "
            "a Next tap instead of played",
            step);
        press_next(*guide());
    }
    // Gives the guide time to bring up the next card before play reads its title.
    co_await settle_guide();
}

// Plays one start from the first card until the guide closes, a title comes twice, a title is
// empty or the step limit is reached.
Task<> Pass::play(const Db::RunRules& rules) {
    new_game(game_, 4242, -1, "Mogul Industries", rules);
    game_.mode = "business";
    game_.configured = true;
    game_.tutorial_seen = false;
    co_await settle_guide();
    say("\n=== PLAYTHROUGH [%s]: %s, %s in the till, goal %s ===", tag_, game_.company_name(), fmt_money(game_.cash()),
        fmt_money(goal_amount(game_)));
    shell_.show_tab("city");
    co_await settle_guide();
    shell_.start_tutorial();
    co_await settle_guide();
    if (!guide()) {
        issue("NO GUIDE", "the guide never opened");
        co_return;
    }

    std::set<std::string> seen;
    int before = 0;
    while (guide() && seen.size() < MAX_STEPS) {
        const std::string title = guide()->_title_l->text();
        // A title may carry more text after the separator, which is cut off. Without a separator
        // the whole title is the step.
        const std::string step = title.substr(0, title.find("  ·  "));
        if (step.empty()) break;
        // A title that comes back means the action did not satisfy the guide. Leaving the loop
        // avoids doing the same step over and over.
        if (!seen.insert(step).second) {
            issue("STUCK", "the guide repeated '%s' -- it is not advancing", step);
            break;
        }
        // The guide counts from 0 and the messages from 1. After card 3, card 4 is in order and
        // card 5 means that one was skipped. The first card has nothing before it and is not
        // checked.
        const int number = guide()->step + 1;
        if (before > 0 && number > before + 1)
            issue("STEP SKIPPED",
                  "the guide jumped from step %d to step %d -- its condition was already true when it came up, so the "
                  "player never saw that card",
                  before, number);
        before = number;
        report(step);
        co_await act(step);
    }
    say("\n=== [%s] %d steps played ===", tag_, seen.size());
    // An open guide here means the loop was left early, so a stuck guide raises this issue as well
    // as its own.
    if (guide()) issue("UNFINISHED", "the guide was still open after %d steps", seen.size());
}

Task<> probe(Main& shell) {
    // Done before the first pass, because the card's height limit and the overlaps depend on the
    // size of the window.
    resize_window(PHONE_W, PHONE_H);
    // These live in this coroutine until both passes, which hold references to them, are finished.
    std::set<std::string> known;
    std::vector<std::string> issues;
    int shots = 0;
    const Db::RunRules usual;
    Pass first(shell, "default", known, issues, shots);
    co_await first.play(usual);
    // Takes the scenario by position, so the tag "fromnothing" is right only while that one stands
    // first in the table.
    const Db::RunRules from_nothing = Db::scenario_rules(Db::SCENARIOS.at(0));
    Pass second(shell, "fromnothing", known, issues, shots);
    co_await second.play(from_nothing);

    say("\n=== %d shots in %sscreenshots/playthrough ===", shots, project_folder());
    if (issues.empty())
        say("=== PLAYTHROUGH PASS ===");
    else
        say("=== PLAYTHROUGH FAIL: %d issues ===", issues.size());
    for (const std::string& line : issues) say("  * %s", line);
    // Unlike the printed issues, which are for reading, the exit code lets a script tell the
    // result: 1 as soon as there is one issue on either start.
    quit(issues.empty() ? 0 : 1);
}

} // namespace

void Playthrough::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
