// The monthly advertising campaign of one product.
#include "base/text.h"
#include "simulation/business/marketing.h"
#include "simulation/business/shelves.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

constexpr double PRESETS[] = {0, SMALLEST_CAMPAIGN, 250'000, 500'000, 1'000'000, 2'000'000};

// Chips and stepper both write through set_ad_budget and then refresh, so the page is built again
// from the game's own figure and keeps no budget itself.
class AdBudgetScreen : public Screen {
  public:
    AdBudgetScreen(Shell& shell, std::string_view product) : Screen(shell), pid(product) {}

    void refresh() override {
        const int offset = begin_rebuild();
        // The index is looked up anew on each refresh and used unchecked below, so pid has to name
        // a product of this game.
        const int product = game.products.find(pid);
        show_head(product);
        show_campaign(game.player().ad_budget[product]);
        end_rebuild(offset);
    }

    // A copy of its own, since the view given to the constructor may end before the page does.
    const std::string pid;

  private:
    void show_head(int product) {
        const double brand = game.player().brand[product];
        Column* card = add_card();
        card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        card->add(IconView::product(game, product, 180))->fit_x(Fit::Centre);
        card->add(wrap_title(std::string(game.products[product].name)))->set_align(TextAlign::Centre);
        card->add(label(fill("Brand %.0f of 100", brand), FONT_S, MUTED, TextAlign::Centre));
        // Brand is measured to 100 and the meter in shares, so a brand of 45 fills 0.45 of it.
        card->add(meter(brand / 100, WARN));
    }

    void show_campaign(double budget) {
        Column* card = add_card();
        card->add(heading("Monthly campaign"));
        card->add(stat_row("Spending", a_month(budget), budget > 0 ? WARN : MUTED));
        Grid* chips = card->add(Ui::chips(2));
        // A chip is lit when the budget lies within 1 of its preset. A budget stepped to 500,000
        // lights that chip as if it had been pressed, and 510,000 lights none.
        for (const double preset : PRESETS)
            chips->add(chip(preset > 0 ? fmt_money_short(preset) : "Off", std::abs(budget - preset) < 1,
                            then_refresh([this, preset] { set_ad_budget(game, pid, preset); })));
        // Reaches the sums between and above the presets, up to LARGEST_CAMPAIGN.
        card->add(stepper(budget, CAMPAIGN_STEP,
                          then_refresh([this](double chosen) { set_ad_budget(game, pid, chosen); }),
                          {.formatter = a_month, .max = LARGEST_CAMPAIGN}));
        add_advice(card, budget);
        card->add(wrap_label("Brand climbs while the campaign is fed and decays about 3% a month when it stops. A CMO "
                             "quietly starts a budget on anything you shelve, but leaves alone what you have set "
                             "yourself, “Off” included.",
                             FONT_XS, FAINT));
    }

    void add_advice(Column* card, double budget) {
        constexpr double RUINOUS = 4; // times the best
        // With a best of 50,000 the advice turns to the warning colour from 200,000 on. A best of
        // 0 means that advertising does not pay yet; it is tested first below, or a budget of 0
        // would already count as four times as much and warn about a campaign that is off.
        const double best = best_campaign(game, game.products.find(pid));
        card->add(wrap_label(
            best > 0 ? fill("Pays best at a twentieth of what it sells: %s a month. Four times as much loses money.",
                            fmt_money(best))
                     : fill("Seldom pays before it sells %s a month from %d shelves in %d cities, and then best at a "
                            "twentieth of that.",
                            fmt_money(SALES_WORTH_ADVERTISING), SHELVES_WORTH_ADVERTISING, CITIES_WORTH_ADVERTISING),
            FONT_XS, best > 0 && budget >= RUINOUS * best ? WARN : FAINT));
    }

    static std::string a_month(double amount) { return fmt_money(amount) + " / month"; }
};

} // namespace

Page* make_ad_budget_screen(Shell& shell, std::string_view product) { return make<AdBudgetScreen>(shell, product); }

} // namespace quorvane
