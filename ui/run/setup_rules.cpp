// The setup page's panel for rules of the player's own: thirteen dials that begin where the chosen difficulty stands.
#include "ui/run/setup_screen.h"

#include "base/text.h"
#include "catalogue/world.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/format.h"

#include <cmath>

namespace quorvane {

namespace {

using Whole = std::optional<int> Db::RuleFields::*;
using Real = std::optional<double> Db::RuleFields::*;

// One row of the panel. A dial points at a rule held either as a whole number or as a real one: in
// each row of DIALS one of the two member pointers is set and the other is null. The stepper works
// in doubles for both kinds, so value and set convert at this border.
struct Dial {
    std::string_view label;
    Whole whole;
    Real real;
    double step;
    double min;
    double max;
    std::string (*shown)(double);

    // A rule that holds no value reads as 0, so the stepper has a number to start from.
    double value(const Db::RuleFields& rules) const {
        return whole ? (rules.*whole).value_or(0) : (rules.*real).value_or(0);
    }
    // Whole rules are rounded, not cut off: a stepper value of 2.9999 becomes 3, where a plain
    // cast would give 2.
    void set(Db::RuleFields& rules, double to) const {
        if (whole)
            rules.*whole = static_cast<int>(std::lround(to));
        else
            rules.*real = to;
    }
};

std::string count(double value) { return fill("%d", std::lround(value)); }
std::string years(double value) { return fill("%d yr", std::lround(value)); }
// Takes a fraction, so 0.005 reads "0.5%" and a multiplier of 1 reads "100.0%".
std::string per_cent(double value) { return fill("%.1f%%", value * 100); }

using Rules = Db::RuleFields;
// Label, rule, step, minimum, maximum; 0 as a maximum stands for as many as the catalogue has.
constexpr Dial DIALS[] = {
    {"Starting capital", nullptr, &Rules::capital, 5'000'000, 4'500'000, 200'000'000, fmt_money},
    {"Target personal worth", nullptr, &Rules::goal, 25'000'000, 25'000'000, 100'000'000'000, fmt_money},
    {"Years allowed (0 = no limit)", &Rules::deadline_years, nullptr, 1, 0, 60, years},
    {"Cities in play", &Rules::cities, nullptr, 1, 1, 0, count},
    {"Competitors", &Rules::rivals, nullptr, 1, 0, RIVAL_ROSTER.size(), count},
    {"Competitor size", nullptr, &Rules::rival_size, 0.1, 0.3, 3, per_cent},
    {"Competitor aggression", nullptr, &Rules::rival_growth, 0.1, 0, 3, per_cent},
    {"Consumer demand", nullptr, &Rules::demand_mult, 0.05, 0.4, 2, per_cent},
    {"Running costs", nullptr, &Rules::upkeep_mult, 0.05, 0.5, 2.5, per_cent},
    {"Interest rate", nullptr, &Rules::interest, 0.005, 0, 0.3, per_cent},
    {"Price volatility", nullptr, &Rules::price_vol, 0.004, 0, 0.08, per_cent},
    {"Boom/bust severity", nullptr, &Rules::econ_vol, 0.004, 0, 0.06, per_cent},
    {"Event severity", nullptr, &Rules::event_mult, 0.1, 0.5, 2.5, per_cent},
};

// Large goals move in larger steps.
double goal_step(double goal, double step) {
    while (goal >= 100 * step) step *= 10;
    // With a step of 25 million, a goal of 3 billion has passed 100 steps (2.5 billion), so the
    // step becomes 250 million; 100 of those are 25 billion, and the loop ends. The step must be
    // above 0, or the loop would never end.
    return step;
}

} // namespace

// The preset is copied only on the way from a preset to "custom", so calling this again keeps what
// the player has dialled. It has to be read before difficulty is overwritten, because difficulty
// is the key to it.
void SetupScreen::_use_custom() {
    if (difficulty != "custom") {
        custom = Db::preset_rules(difficulty);
        custom.name = "Custom";
        custom.desc = "Your own settings.";
        difficulty = "custom";
        show_advanced = true;
    }
    refresh();
}

void SetupScreen::_custom_panel() {
    Column* card = add_card();
    Grid* pairs = two_columns() ? card->add(Ui::grid(2, 12)) : nullptr;
    for (const Dial& dial : DIALS) {
        const double value = dial.value(custom.fields);
        const double step = dial.real == &Rules::goal ? goal_step(value, dial.step) : dial.step;
        // Replaces the 0 that the table holds for cities, so the dial can't ask for more than
        // there are home cities.
        const double max = dial.whole == &Rules::cities ? static_cast<double>(Db::home_cities().size()) : dial.max;
        if (!pairs && &dial != DIALS) card->add(Ui::gap(4)); // each name stands nearer to its own dial
        Column* place = pairs ? pairs->add(Ui::vbox()) : card;
        place->add(Ui::label(std::string(dial.label), Ui::FONT_S, Ui::MUTED, TextAlign::Centre));
        // The callback outlives this loop but may hold dial by reference, as the rows of DIALS
        // have static storage.
        place->add(Ui::stepper(value, step, then_refresh([this, &dial](double to) {
                                   dial.set(custom.fields, to);
                                   // Zero makes _ensure_founding work the split out again from the
                                   // changed rules at the next refresh. This happens for each
                                   // dial, so a split chosen by hand is lost when a rule changes.
                                   founding = 0;
                               }),
                               {.formatter = dial.shown, .min = dial.min, .max = max}));
    }
}

} // namespace quorvane
