// The founder's run on the setup page: its terms, the names, how it starts, and the start itself.
#include "ui/run/setup_screen.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/world.h"
#include "simulation/goals/goals.h"
#include "simulation/run/new_game.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"

#include <algorithm>

namespace quorvane {

namespace {

// An answer is known by its place, 0 to 2, and that number is what pitch stores for the question.
struct Question {
    std::string_view text;
    std::array<std::string_view, 3> answers;
};
constexpr int SHARP = 1; // the answer that investors like, for each question
// _pitch walks the entries of pitch and indexes this table with them, so both need the same
// length. The sharp answer has to stand second in each row, or SHARP no longer fits.
constexpr Question PITCH[] = {
    {"What are you actually selling?",
     {"Everything, to everyone, eventually", "One thing people already buy, done better",
      "It's more of a platform, really"}},
    {"And the path to profit?",
     {"Scale first, monetise later", "Margin from day one; growth paid for out of margin", "Honestly? Acquisition"}},
    {"Why you?", {"Nobody wants it more than me", "I've run the numbers, and I'll show you", "Vibes"}},
};

// For a capital of 10 million, "seed" puts in 6 million for 28% of the company, and "series" 15
// million for 45%.
struct Offer {
    std::string_view id;
    std::string_view name;
    double invest = 0; // of the starting capital
    double stake = 0;  // of the company
    // Taken off the stake as points, not as a part of it: three sharp answers bring "seed" from
    // 28% to 19%.
    double cut = 0;    // of the stake, for each sharp answer
    std::string_view desc;
};
constexpr Offer OFFER_ROWS[] = {
    {"seed", "Angel Seed", 0.6, 0.28, 0.03, "One believer, one check. Modest money, modest dilution."},
    {"series", "Series A", 1.5, 0.45, 0.04, "The growth fund's term sheet: serious money, serious slice."},
};
constinit const Table<Offer> OFFERS{OFFER_ROWS};

struct Style {
    double share; // of the capital in the company, at least
    std::string_view name;
    std::string_view text;
};
// Ordered from the highest share to the lowest, because _founding_split takes the first row that
// fits. The last share must stay 0 so that some row does fit.
constexpr Style STYLES[] = {
    {0.8, "Operator",
     "Everything behind the business. You can build a farm, a factory and a store in the first year and own the supply "
     "chain end to end, but a bad run of months has nothing to fall back on."},
    {0.5, "Builder",
     "A working balance. Enough to build a store and a factory now, with a reserve to inject when a business is proven "
     "or to pick up rival stock when it is cheap."},
    {0, "Investor",
     "Keep your powder dry. Start small, buy shares in the incumbents and live off their dividends, then put money in "
     "once you know which market is worth entering. Slower to start, far harder to kill."},
};

// Gives back the trimmed text, or the fallback where nothing is left of it. The result is a copy,
// so it doesn't depend on the views passed in.
std::string or_else(std::string_view text, std::string_view otherwise) {
    const std::string_view typed = trimmed(text);
    return std::string(typed.empty() ? otherwise : typed);
}

} // namespace

// Questions still at -1 don't match, so a half-finished pitch scores just what it has earned so
// far, from 0 to 3.
int SetupScreen::_pitch_score() const { return static_cast<int>(std::ranges::count(pitch, SHARP)); }
bool SetupScreen::_pitch_done() const { return std::ranges::find(pitch, -1) == pitch.end(); }
// The key has to be one of the table's ids; _start checks that before it calls. Two sharp answers
// on "seed" give 0.28 - 2 * 0.03 = 0.22.
double SetupScreen::_stake_for(std::string_view key) const {
    return OFFERS[key].stake - OFFERS[key].cut * _pitch_score();
}

// Works on one copy of the rules for the whole page. Cards appear in the order they are added, and
// begin_beside and begin_main switch the column that receives them, so moving a call moves its
// card.
void SetupScreen::_run_detail() {
    const Db::RunRules rules = _rules();
    _terms(rules);
    _names("Company name", {});
    _beginning();
    _business_tail();
    begin_beside();
    _add_portrait(); // both have one already, and on a phone the run begins without a scroll
    _add_logo_card();
    begin_main();
    _money_note(rules);
}

// --- Terms and names ---

void SetupScreen::_terms(const Db::RunRules& rules) {
    Column* card = add_card();
    Row* head = card->add(Ui::hbox());
    // With picked false, step_now gives Choice again while the route stays chosen.
    head->add(Ui::back_button(then_refresh([this] { picked = false; })));
    if (!scenario.empty()) {
        head->add(Ui::spacer());
        head->add(Ui::pill("SCENARIO", Ui::GOLD));
    }
    card->add(Ui::wrap_title(or_else(rules.name, "Your run")));
    // custom_run is false for a scenario even when difficulty still says "custom", so a scenario
    // shows its own description here.
    card->add(Ui::wrap_label(custom_run() ? "Your own settings. A win with them opens nothing."
                                          : or_else(rules.desc, "Your own settings.")));
    if (!scenario.empty()) card->add(Ui::wrap_label("WIN: " + rules.win_line, Ui::FONT_S, Ui::ACCENT));
    card->add(Ui::separator());

    const std::span<const int> homes = Db::home_cities();
    // Keeps the count within the list, as first() below must not take more than there is. The list
    // itself must hold at least one city: std::clamp needs its upper bound to be no less than 1,
    // and front() needs a name.
    const int cities = std::clamp(rules.cities(), 1, static_cast<int>(homes.size()));
    std::vector<std::string> names;
    for (const int city : homes.first(static_cast<size_t>(cities)))
        names.emplace_back(Db::CITIES.at(static_cast<size_t>(city)).name);
    // Every run draws its own cities behind the first, so until it begins only that one is sure.
    const bool all_sure = names.size() == 1 || names.size() == homes.size();
    // With three cities out of a longer list, this names the first and counts the 2 others.
    const std::string where = all_sure ? joined(names, ", ") : names.front() + " and " + counted(cities - 1, "other");
    // A run with an objective is won by it, so the sum in goal is shown only where there is none.
    if (has_objective(rules))
        card->add(Ui::stat_row("Objective", rules.win_line, Ui::ACCENT));
    else
        card->add(Ui::stat_row("Target personal worth", fmt_money(rules.fields.goal.value_or(0)), Ui::ACCENT));
    deadline_row(card, rules);
    card->add(Ui::stat_row("Starting capital", fmt_money(_capital())));
    card->add(Ui::stat_row("Interest rate", fill("%.1f%%", rules.interest() * 100)));
    card->add(Ui::stat_row("Competitors", fill("%d", rules.rivals())));
    card->add(Ui::stat_row("Cities", fill("%d", cities)));
    card->add(Ui::wrap_label(where, Ui::FONT_XS, Ui::FAINT));
}

// Zero or fewer years means no deadline. Otherwise the year shown is START_YEAR plus the years
// allowed.
void SetupScreen::deadline_row(Column* card, const Db::RunRules& rules) {
    const int years = rules.deadline_years();
    card->add(Ui::stat_row(
        "Deadline", years <= 0 ? "none, play forever" : fill("%s  (by %d)", counted(years, "year"), START_YEAR + years),
        years <= 0 ? Ui::MUTED : Ui::WARN));
}

void SetupScreen::_names(std::string_view company_heading, std::string_view note) {
    Column* card = add_card();
    card->add(Ui::heading("Your name"));
    // The text is stored as typed and without a refresh, so the page isn't rebuilt under the
    // player's cursor. Trimming and the fallback names wait until _start.
    card->add(text_field(founder, [this](const std::string& text) { founder = text; }));
    card->add(Ui::heading(company_heading));
    card->add(text_field(company, [this](const std::string& text) { company = text; }));
    if (!note.empty()) card->add(Ui::wrap_label(std::string(note), Ui::FONT_XS, Ui::FAINT));
}

// --- How it starts ---

void SetupScreen::_beginning() {
    Column* card = add_card();
    card->add(Ui::heading("How does it start?"));
    if (!scenario.empty()) {
        card->add(Ui::wrap_label(fill("The scenario decides. You start with %s and the rules above -- no investors, no "
                                      "dials, no safety net.",
                                      fmt_money(_capital()))));
        // Leaves out the chips but doesn't reset path or offer. A deal taken earlier may still be
        // stored, which is why _start tests the scenario again.
        return;
    }
    const bool funded = path == "funded";
    Row* row = card->add(Ui::hbox());
    // Going back to Bootstrap drops the deal but keeps the answers, so a return to the investors
    // finds the offers open with none taken.
    row->add(Ui::chip("Bootstrap", !funded, then_refresh([this] {
                          path = "bootstrap";
                          offer.clear();
                      })));
    row->add(Ui::chip("Pitch investors", funded, then_refresh([this] { path = "funded"; })));
    if (funded)
        _pitch(card);
    else
        card->add(Ui::wrap_label("Your savings, your company, all of it. The classic.", Ui::FONT_S, Ui::FAINT));
}

void SetupScreen::_pitch(Column* card) {
    card->add(Ui::separator());
    card->add(Ui::heading("The pitch"));
    // The callbacks copy question and answer, since the loop variables are gone by the time a chip
    // is pressed. Answers can still be changed after the offers have appeared, and the stakes
    // follow at the rebuild.
    for (size_t question = 0; question < pitch.size(); ++question) {
        card->add(Ui::wrap_label(std::string(PITCH[question].text), Ui::FONT_S, Ui::TEXT));
        for (int answer = 0; answer < 3; ++answer)
            card->add(Ui::chip(std::string(PITCH[question].answers[static_cast<size_t>(answer)]),
                               pitch[question] == answer,
                               then_refresh([this, question, answer] { pitch[question] = answer; })));
    }
    if (_pitch_done())
        _offers(card);
    else
        card->add(Ui::wrap_label("Answer all three and the offers arrive.", Ui::FONT_S, Ui::WARN));
}

void SetupScreen::_offers(Column* card) {
    card->add(Ui::separator());
    card->add(Ui::heading("Their offers"));
    for (const Offer& deal : OFFERS) {
        // Compared by id, so at most one deal shows as taken, and taking the other replaces it.
        const bool taken = deal.id == offer;
        Column* terms = Ui::card();
        card->add(Ui::card_root(terms));
        terms->add(Ui::title(std::string(deal.name), Ui::FONT_M, taken ? Ui::ACCENT : Ui::TEXT));
        terms->add(Ui::wrap_label(std::string(deal.desc)));
        // Reckoned from the whole starting capital, not from the part that goes into the company.
        // _start uses the same product, so what is shown is what is paid.
        terms->add(Ui::stat_row("They put in", fmt_money(_capital() * deal.invest), Ui::GOOD));
        terms->add(Ui::stat_row("They keep", fill("%.0f%% of the company", _stake_for(deal.id) * 100), Ui::BAD));
        // The key is a view of a literal in the table, so it stays valid for as long as the
        // callback lives.
        terms->add(Ui::chip(taken ? "Deal taken" : "Take this deal", taken,
                            then_refresh([this, key = deal.id] { offer = key; })));
    }
    card->add(Ui::wrap_label("The better the pitch landed, the less they kept. The goal is still measured on YOUR "
                             "slice. Their money is fuel, not score. Taking neither deal starts you bootstrapped.",
                             Ui::FONT_XS, Ui::FAINT));
}

// --- The founding split, and the start ---

void SetupScreen::_business_tail() {
    // The split and the dials belong to an open run with custom settings. For other runs the page
    // offers no split, and founding comes from _ensure_founding.
    if (custom_run()) {
        _founding_split();
        body->add(Ui::small_button(show_advanced ? "▼  Hide advanced settings" : "▶  Advanced settings",
                                   then_refresh([this] { show_advanced = !show_advanced; })));
        if (show_advanced) _custom_panel();
    }
    // start_buttons puts the chosen face and logo into the game before it calls _start, and first
    // saves a run that has a slot.
    start_buttons(Ui::primary_button(fill("Start in %d", START_YEAR)), [this] { _start(); });
}

void SetupScreen::_money_note(const Db::RunRules& rules) {
    const std::string wins =
        has_objective(rules) ? "You win by the objective, not by a sum: " + rules.win_line
                             : fill("You win on what you are personally worth, %s, not on how big the company gets.",
                                    fmt_money(rules.fields.goal.value_or(0)));
    const std::string inside =
        rules.no_building()
            ? "Money inside the company is what it works with, and what a bankruptcy would take. "
            : "Money inside the company builds farms, factories, stores and labs, and it is what a bankruptcy would "
              "take. ";
    body->add(Ui::wrap_label(
        inside +
            "Money you keep is safe, and you can inject it later as fresh equity or leave it out and live on "
            "dividends. " +
            wins,
        Ui::FONT_XS, Ui::FAINT));
}

// Relies on _ensure_founding having run earlier in the same refresh: it holds founding to at most
// the capital, so the sum kept isn't negative and the meter doesn't pass 1. The capital must be
// above 0, as both the meter and the style divide by it.
void SetupScreen::_founding_split() {
    const double capital = _capital();
    Column* card = add_card();
    card->add(Ui::heading("Founding capital"));
    Row* row = card->add(Ui::hbox());
    const auto side = [row](std::string_view caption, double amount, Colour colour, TextAlign align) {
        Column* column = row->add(Ui::vbox(2));
        column->add(Ui::label(std::string(caption), Ui::FONT_XS, Ui::FAINT, align));
        column->add(Ui::title(fmt_money(amount), Ui::FONT_M, colour, align));
    };
    side("Into the company", founding, Ui::ACCENT, TextAlign::Left);
    side("Kept personally", capital - founding, Ui::LINK, TextAlign::Right);
    card->add(Ui::meter(founding / capital, Ui::ACCENT, 12));
    card->add(Ui::stepper(founding, 1'000'000, then_refresh([this](double value) { founding = value; }),
                          {.formatter = fmt_money, .min = Db::MIN_FOUNDING, .max = capital}));

    // With a capital of 10 million, 8 million in the company is an Operator, 5 million a Builder
    // and 4 million an Investor. The result is dereferenced unchecked, which holds because the
    // last row accepts a share of 0.
    const Style& style = *std::ranges::find_if(STYLES, [&](const Style& s) { return founding / capital >= s.share; });
    Column* about = add_card();
    about->add(Ui::heading(style.name));
    // A high share of a small capital may still not pay for what the text promises. Below the cost
    // of one store and one factory together, the humbler line takes its place; the Investor's text
    // promises neither and stays.
    const bool promises_both = style.share > 0; // a store and a factory
    const double both = Db::BUILDINGS["store"].cost + Db::BUILDINGS["factory"].cost;
    about->add(Ui::wrap_label(promises_both && founding < both
                                  ? "Enough for a first business or two. The rest comes out of what they earn."
                                  : std::string(style.text)));
}

// Hands the page's choices to the game. The difficulty and rules are settled before new_game,
// since it works from them; the name, the configured mark and the funding are applied to the run
// it has set up.
void SetupScreen::_start() {
    Db::RunRules rules;
    game.difficulty = difficulty;
    if (!scenario.empty()) {
        rules = _rules();
        // A scenario brings its own rules, so the difficulty last chosen on the page must not
        // remain in the game.
        game.difficulty = "custom";
    } else if (difficulty == "custom") {
        // For a preset neither branch runs: rules stays as constructed, and the preset is known by
        // game.difficulty alone.
        rules = custom;
    }
    new_game(game, -1, founding, or_else(company, "Mogul Industries"), rules);
    game.player_name = or_else(founder, "A. Mogul");
    game.configured = true;
    // The offer is "" until a deal is taken, and has() turns that away, so a pitch without a deal
    // starts as a bootstrapped run. Testing it first also keeps the lookups below to ids that
    // exist.
    if (scenario.empty() && path == "funded" && OFFERS.has(offer))
        take_funding(game, _capital() * OFFERS[offer].invest, _stake_for(offer), OFFERS[offer].name);
    // Comes last, so that play begins with the name and any investors' money already in place.
    shell.start_playing();
}

} // namespace quorvane
