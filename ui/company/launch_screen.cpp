// Launches a product that the company does not sell yet: one budget is split three ways, and its first quarter shows
// whether the split was right.
#include "base/text.h"
#include "simulation/business/inventions.h"
#include "simulation/run/product_launch.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// Whole numbers for the shares of the budget, as 0.346 gives 35%. The version below keeps a
// decimal for market shares, where 0.012 would otherwise lose much of its meaning.
std::string per_cent(double share) { return fill("%d%%", std::round(share * 100)); }
std::string finer_per_cent(double share) { return fill("%.1f%%", share * 100); }

// Has two pages, and report decides which: while it is empty the plan is shown and can be changed,
// and once launch() has filled it the result takes its place for good. The product and the two
// shares are the whole state of the plan; the forecast is worked out from them at each rebuild.
class LaunchScreen : public Screen {
  public:
    // The product is a wish: show_plan() replaces it if it can't be launched.
    LaunchScreen(Shell& shell, std::string_view product) : Screen(shell), pid(product) {}

    void refresh() override {
        const int offset = begin_rebuild();
        if (report)
            show_report(*report);
        else
            show_plan();
        end_rebuild(offset);
    }

    std::string pid;
    // Shares of the budget; the rest holds the price down.
    double brand = 0.34;
    double tech = 0.33;
    std::optional<LaunchReport> report; // once launched

  private:
    // Derived and never stored, so the three shares make up the whole budget: 0.34 and 0.33 leave
    // 0.33. The clamp catches a result that rounding puts slightly below zero.
    double price_share() const { return std::clamp(1 - brand - tech, 0.0, 1.0); }

    void show_plan();
    void show_products(const std::vector<std::string_view>& options);
    void add_warning(Control* into);
    void show_budget(const LaunchForecast& plan);
    void add_share(Column* card, std::string name, double share, Colour tint, std::string effect, double* own,
                   double* other);
    void show_forecast(const LaunchForecast& plan);
    void launch();
    void show_report(const LaunchReport& quarter);
};

void LaunchScreen::show_plan() {
    const std::vector<std::string_view> options = launchable(game, pid);
    // Keeps the chosen product while it is still on offer, and otherwise takes the first that is.
    // An empty pid afterwards means that there is none.
    if (std::ranges::find(options, pid) == options.end()) pid = options.empty() ? "" : options.front();

    Column* head = add_card();
    head->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
    head->add(title("Launch a product"));
    head->add(wrap_label("One budget, three places to put it. Awareness, quality, or holding the price down. Every "
                         "dollar in one is a dollar out of the others."));
    // Everything further down looks the product up by pid, so the page has to end here without
    // one.
    if (pid.empty()) {
        head->add(wrap_label("Nothing to launch: you are either already selling everything you can, or you cannot "
                             "cover a launch. Build a store first.",
                             FONT_S, WARN));
        return;
    }
    begin_main();
    show_products(options);
    begin_beside(); // the shares, with what they bring in sight
    // Worked out once and given to both cards and the button, so they show the same plan.
    const LaunchForecast plan = launch_forecast(game, pid, brand, tech, price_share());
    show_budget(plan);
    show_forecast(plan);
    body->add(primary_button(fill("Commit %s and launch", fmt_money(plan.budget)), [this] { launch(); }))
        ->set_deliberate()
        ->set_disabled(!can_launch(game, pid));
    // In a single column show_products() has already put the warning in the product's card.
    if (two_columns()) add_warning(body); // it comes and goes with the choice, so nothing stands below it
}

// Why its shelves would stay empty.
void LaunchScreen::add_warning(Control* into) {
    const Db::Product& spec = game.products[game.products.find(pid)];
    // The company's own products are warned about when no line makes them. For goods of the market
    // the question is whether money for stock remains after the launch, which is asked only if the
    // launch is possible at all.
    if (spec.own && product_sales(game, pid).lines == 0) // the market has none of the company's own products
        into->add(wrap_label(line_wanted(game, spec.src), FONT_XS, WARN));
    else if (!spec.own && can_launch(game, pid) && launch_lacks_goods(game, pid))
        into->add(wrap_label("! After this launch your lines take all the money that its goods need. Save up or "
                             "borrow.",
                             FONT_XS, WARN));
}

void LaunchScreen::show_products(const std::vector<std::string_view>& options) {
    const int product = game.products.find(pid);
    const Db::Product& spec = game.products[product];
    add_heading("The product");
    Column* card = add_card();
    Row* row = card->add(hbox(16));
    row->add(IconView::product(game, product, 168));
    Column* names = row->add(vbox(6))->pack(Pack::Centre);
    names->add(wrap_title(std::string(spec.name)));
    names->add(label(std::string(spec.cat), FONT_XS, FAINT));
    names->add(label(fmt_price(game.market_price[product]), FONT_M, ACCENT));
    if (!two_columns()) add_warning(card);
    constexpr int SHORT_NAME = 18; // still whole in a third of a phone's width
    // A single long name is enough to set all the chips two abreast, so that the rows stay even.
    const bool long_names = std::ranges::any_of(options, [this](std::string_view option) {
        return length(game.products[game.products.find(option)].name) > SHORT_NAME;
    });
    const Names choices = add_names(card, long_names ? 2 : 3);
    // The chip keeps its own copy of the id, as the list of options is gone by the time it is
    // pressed.
    for (const std::string_view option : options)
        choices.add(chip(std::string(game.products[game.products.find(option)].name), option == pid,
                         then_refresh([this, id = std::string(option)] { pid = id; })));
}

void LaunchScreen::show_budget(const LaunchForecast& plan) {
    add_heading("The budget  ·  " + fmt_money(plan.budget));
    Column* card = add_card();
    // Each adjustable share is passed with the address of the other, so add_share() can change
    // both. Holding the price has no addresses and so no stepper: it moves when the other two do.
    add_share(card, "Awareness", brand, WARN, fill("Brand %.0f / 100", plan.brand), &brand, &tech);
    add_share(card, "Quality", tech, LINK,
              fill("Technology %.0f / 100, felt only in what you make yourself", plan.tech), &tech, &brand);
    add_share(card, "Holding the price", price_share(), ACCENT, "Shelf at " + fmt_price(plan.price), nullptr, nullptr);
}

// What one share gains beyond the whole budget, the other one loses.
void LaunchScreen::add_share(Column* card, std::string name, double share, Colour tint, std::string effect, double* own,
                             double* other) {
    card->add(stat_row(std::move(name), per_cent(share), tint));
    card->add(meter(share, tint, 12));
    card->add(label(std::move(effect), FONT_XS, FAINT));
    if (!own) return;
    // The price share gives way first, and the other share is cut only when nothing is left of it.
    // With quality at 33%, awareness at 64% leaves 3% for the price; at 69% quality drops to 31%
    // and the price gets nothing. Lowering awareness again doesn't restore quality. The pointers
    // lead to members of the screen, so they last as long as its buttons.
    const auto changed = then_refresh([own, other](double chosen) {
        *own = chosen / 100;
        *other = std::min(*other, 1 - *own);
    });
    // The stepper works in whole per cent, so the share is rounded first and divided by 100 again
    // in the callback.
    card->add(stepper(std::round(share * 100), 5, changed,
                      {.formatter = [](double value) { return fill("%d%%", value); }, .max = 100}));
}

void LaunchScreen::show_forecast(const LaunchForecast& plan) {
    Column* card = add_card();
    card->add(heading("What this plan expects"));
    card->add(stat_row("Pull of one shelf", finer_per_cent(plan.share), ACCENT));
    card->add(stat_row("Revenue in the first quarter", fmt_money(plan.quarter), GOOD));
    card->add(
        stat_row("Months to pay it back at that rate", fill("%.0f", plan.payback), plan.payback < 18 ? GOOD : WARN));
    card->add(wrap_label("The same numbers decide the outcome. Rivals and the season will move it. Without a launch "
                         "the same goods start at half that revenue, and you keep the budget.",
                         FONT_XS, FAINT));
}

// The quarter is played only if the launch went through; otherwise the plan stays on screen
// unchanged. Storing the report is what makes the next refresh show the result.
void LaunchScreen::launch() {
    if (!begin_launch(game, pid, brand, tech, price_share())) return;
    report = run_launch_quarter(game);
    show_from_top();
}

void LaunchScreen::show_report(const LaunchReport& quarter) {
    // Exactly on plan counts as a success, in the colour as in the sign.
    const double beyond = quarter.actual - quarter.forecast;
    const Colour tint = beyond >= 0 ? ACCENT : WARN;
    Column* head = add_card();
    head->add(hbox())->add(pill("FIRST QUARTER", tint));
    // Taken from the report and not from the screen's pid, so the page names the product that the
    // figures belong to.
    const int product = game.products.find(quarter.pid);
    Row* row = head->add(hbox(16));
    row->add(IconView::product(game, product, 168));
    row->add(wrap_title(std::string(game.products[product].name)))->fit_y(Fit::Centre);
    if (quarter.months < 3)
        head->add(wrap_label(
            fill("The run ended after %s, and the plan is counted for as long.", counted(quarter.months, "month")),
            FONT_S, WARN));

    Column* card = add_card();
    card->add(stat_row("You planned for", fmt_money(quarter.forecast), MUTED));
    card->add(stat_row("You actually took", fmt_money(quarter.actual), money_color(beyond)));
    // A forecast of 200,000 and takings of 250,000 read as +25%. The floor of 1 avoids a division
    // by zero when nothing was forecast.
    card->add(stat_row("Against the plan",
                       fill("%s%s  (%+.0f%%)", beyond > 0 ? "+" : "", fmt_money(beyond),
                            beyond / std::max(quarter.forecast, 1.0) * 100),
                       tint));
    card->add(separator());
    // This and the next row measure different things, one shelf against the whole market, so they
    // are labelled apart and not set against each other as plan and result.
    card->add(stat_row("Pull of one shelf, as planned", finer_per_cent(quarter.expected_share), MUTED));
    card->add(stat_row("Share of the whole market", finer_per_cent(quarter.share), MUTED));
    card->add(stat_row("Stores stocked", std::to_string(quarter.placed), MUTED));
    card->add(wrap_label("The line stays on the shelf at the price you set. Change it any time from the store.",
                         FONT_XS, FAINT));
    // The one way out of this page, and it leaves the screen; the plan is not shown again.
    body->add(primary_button("Done", [this] { shell.pop_screen(); }));
}

} // namespace

Page* make_launch_screen(Shell& shell, std::string_view product) { return make<LaunchScreen>(shell, product); }

} // namespace quorvane
