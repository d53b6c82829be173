// Founds a subsidiary: its name, its capital, and the trade that its chief executive builds.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/state/format.h"
#include "ui/kit/kept_current.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// By the million to begin with; from there on half of a fortune is a few taps away too.
double next_capital(double sum, bool up) {
    // Up tests where the step would land and down tests where it starts, so both directions meet
    // at 20 million: up from 19 reaches it, up from it goes on to 30, and down from it gives 19.
    constexpr double STEP = 1e6, BY_STEPS = 20e6;
    if (up ? sum + STEP <= BY_STEPS : sum <= BY_STEPS) return sum + (up ? STEP : -STEP);
    // The outer two digits serve the ends of a decade. Down from exactly 100 million needs 0.5 to
    // reach 50, and up from 60 million needs 10 to reach 100.
    constexpr double DIGITS[] = {0.5, 1, 2, 3, 5, 10};
    // Ends as the greatest power of ten not above the sum, so sum / power lies from 1 to just
    // under 10 and both searches below find a digit.
    double power = 1;
    while (power * 10 <= sum) power *= 10;
    if (up) return power * *std::ranges::find_if(DIGITS, [=](double digit) { return digit * power > sum; });
    // lower_bound stops at the first digit not below the sum's, so the one before it is strictly
    // smaller: 25 million gives 2.5 and goes to 20 million, and 30 million goes to 20 as well.
    return power * *(std::ranges::lower_bound(DIGITS, sum / power) - 1);
}

class FoundSubScreen : public Screen {
  public:
    using Screen::Screen;

    void refresh() override {
        const int offset = begin_rebuild();
        // Until the player has used the stepper, each rebuild proposes afresh, so another vertical
        // brings its own sum. Afterwards the chosen sum stays, whatever the vertical.
        if (!chosen_) propose();
        Column* head = add_card();
        head->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        head->add(title("Found a subsidiary"));
        head->add(wrap_label("The new company gets its own cash, warehouse and buildings, and an AI CEO who expands it "
                             "without further instruction. You own 100% to start with."));
        head->add(stat_row("Company cash", fmt_money(game.cash())));

        Column* naming = add_card();
        naming->add(heading("Company name"));
        naming->add(text_field(
            name_, [this](std::string typed) { name_ = std::move(typed); }, 0, "Leave blank and we'll pick one"));

        Column* seed = add_card();
        seed->add(heading("Seed capital"));
        // Never below the minimum, even with less cash than that, because std::clamp needs its
        // upper bound to be no lower than its lower one.
        const double most = std::max(SUB_MIN_CAPITAL, game.cash());
        // Only the direction of the press is taken from the stepper's value. next_capital decides
        // how far it goes, and the clamp lets the last step up end at the exact cash, such as 23.4
        // million on the way from 20 to 30.
        seed->add(stepper(capital_, 1, then_refresh([this, most](double chosen) {
                              if (capital_ > most)
                                  capital_ = most; // what it was has been spent meanwhile
                              else
                                  capital_ =
                                      std::clamp(next_capital(capital_, chosen > capital_), SUB_MIN_CAPITAL, most);
                              chosen_ = true;
                          }),
                          {.formatter = fmt_money, .min = SUB_MIN_CAPITAL, .max = most}));
        if (const double first = first_business_cost(game, vertical_); capital_ < first)
            seed->add(wrap_label(fill("Its first business costs %s. With less it never opens one.", fmt_money(first)),
                                 FONT_XS, WARN));
        else
            seed->add(wrap_label("More capital lets the CEO build sooner and in better locations.", FONT_XS, FAINT));

        begin_beside();
        show_verticals();
        keep_current(game, body->add(vbox()), [this](Column* part) {
            part->add(primary_button(fill("Found with %s", fmt_money(capital_)), [this] { found(); }))
                ->set_deliberate()
                ->set_disabled(game.cash() < capital_ || !can_found_subsidiary(game));
        });
        end_rebuild(offset);
    }

  private:
    void found() {
        found_subsidiary(game, capital_, vertical_, name_);
        shell.pop_screen();
    }

    void show_verticals() {
        Column* card = add_card();
        card->add(heading("Business vertical"));
        Grid* chips = card->add(grid(2)); // at any width: three abreast would leave one alone
        for (const Db::SubVertical& vertical : Db::SUB_VERTICALS)
            chips->add(chip(std::string(vertical.name), vertical_ == vertical.name,
                            then_refresh([this, chosen = vertical.name] { vertical_ = chosen; })));
        std::vector<std::string> names;
        for (const std::string_view type : Db::SUB_VERTICALS[vertical_].builds) {
            const std::string_view known = Db::BUILDINGS[type].name;
            // A type without a catalogue name appears under its own id, and types that share a
            // name are listed once.
            std::string name(known.empty() ? type : known);
            if (std::ranges::find(names, name) == names.end()) names.push_back(std::move(name));
        }
        card->add(wrap_label(fill("This CEO builds and runs: %s. Pick a vertical you don't already dominate and the "
                                  "empire stops competing with itself. Manufacturing and media grow fastest.",
                                  joined(names, ", ")),
                             FONT_XS, FAINT));
        if (const double lasting = Db::SUB_VERTICALS[vertical_].lasting_capital; capital_ < lasting)
            card->add(
                wrap_label(fill("Most such companies run out of money unless they begin with %s.", fmt_money(lasting)),
                           FONT_XS, WARN));
    }

    // Enough for the first business, in whole millions.
    void propose() {
        // The half million added before rounding up leaves a margin of 0.5 to 1.5 million: a cost
        // of 7.2 million gives 8, and 7.6 gives 9.
        const double needed = std::ceil(first_business_cost(game, vertical_) / 1e6 + 0.5) * 1e6;
        // With less than 8 million in cash the proposal is still 8, and the button stays disabled.
        // With 10 million in cash and 13 needed it is 10, and the warning about the first business
        // shows.
        capital_ = std::clamp(needed, 8e6, std::max(8e6, game.cash()));
    }

    // The first refresh replaces this zero, as chosen_ is still false then.
    double capital_ = 0;
    bool chosen_ = false; // by the player
    std::string vertical_ = "Retail";
    std::string name_;
};

} // namespace

Page* make_found_sub_screen(Shell& shell) { return make<FoundSubScreen>(shell); }

} // namespace quorvane
