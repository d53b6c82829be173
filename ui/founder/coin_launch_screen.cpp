/*
 * Leads the player through listing a coin: name and ticker, mark, promotion tier, and a last look
 * before paying. step decides which page refresh draws, and each page writes its choice into a
 * member that the later ones read. Only launch acts on the game, passing all the choices to
 * launch_coin together. It keeps the outcome in result and moves step to STEP_DONE, where the
 * outcome is shown.
 */
#include "ui/founder/coin_launch_screen.h"

#include "base/text.h"
#include "catalogue/markets.h"
#include "simulation/state/format.h"
#include "ui/founder/wealth_tab.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_coin_launch_screen(Shell& shell) { return make<CoinLaunchScreen>(shell); }

namespace {

constexpr int LONGEST_COIN_NAME = 18;
// The field's hint says "Up to four letters" in words, so the two have to change together.
constexpr int LONGEST_TICKER = 4;

// Rounds instead of cutting off, because a chance of 0.29 times 100 comes out a hair under 29 in
// floating point and should still read "29 in 100".
std::string in_a_hundred(double chance) { return fill("%d in 100", std::round(chance * 100)); }

} // namespace

void CoinLaunchScreen::refresh() {
    const int offset = begin_rebuild();
    add_navigation();
    switch (step) {
    case STEP_NAME:
        show_naming();
        break;
    case STEP_MARK:
        show_marks();
        break;
    case STEP_PUSH:
        show_tiers();
        break;
    case STEP_REVIEW:
        show_review();
        break;
    default:
        // This is STEP_DONE. launch fills result before it moves step here, and the test keeps an
        // empty result from being read.
        if (result) show_result(*result);
    }
    end_rebuild(offset);
}

void CoinLaunchScreen::add_navigation() {
    Row* row = body->add(hbox());
    row->add(back_button([this] {
        // Once the coin is launched, back leaves the screen, so the player cannot step back to the
        // review and its launch button.
        if (step == STEP_NAME || step == STEP_DONE) {
            shell.pop_screen();
            return;
        }
        // Relies on the Step values standing in the order of the pages, so a new step has to go in
        // at its place in the enum.
        --step;
        refresh();
    }));
    row->add(spacer());
    // STEP_DONE is 4, so the four pages before it read 1 to 4 and the outcome has no pill. Another
    // step would also need the 4 in the text changed.
    if (step < STEP_DONE) row->add(pill(fill("STEP %d OF 4", step + 1), PLUM));
}

// Makes no check of its own: a page that must not be left yet simply does not call this, as
// show_tiers does when the chosen tier is too dear.
void CoinLaunchScreen::add_next(std::string text, int to) {
    body->add(primary_button(std::move(text), [this, to] {
        step = to;
        show_from_top();
    }));
}

void CoinLaunchScreen::show_naming() {
    Column* head = add_card();
    head->add(title("List a token"));
    head->add(wrap_label("Anyone can mint a coin. The hard part is getting anyone to want it. You will spend your own "
                         "money telling the world it exists, and most of the time the world will not care."));
    Column* card = add_card();
    card->add(label("What is it called?", FONT_S, MUTED));
    // Typing only stores the text. There is no refresh, which would build the field anew under the
    // player's hands. A blank name does not hold up the next step.
    card->add(text_field(
        coin_name, [this](std::string typed) { coin_name = std::move(typed); }, LONGEST_COIN_NAME,
        "Leave blank and we will pick one"));
    card->add(label("Ticker", FONT_S, MUTED));
    card->add(text_field(
        ticker, [this](std::string typed) { ticker = std::move(typed); }, LONGEST_TICKER, "Up to four letters"));
    add_next("Next  ·  Pick its mark", STEP_MARK);
}

void CoinLaunchScreen::show_marks() {
    Column* head = add_card();
    head->add(title("Give it a face"));
    head->add(wrap_label("It goes on the board next to BitGold. Pick one, or take the one that comes with it."));
    Grid* cells = body->add(grid(4, 10));
    for (const std::string_view key : Db::COIN_MARKS) {
        const auto pick = then_refresh([this, key] { mark = key; });
        // mark starts out empty and matches no key, so nothing is framed until the player picks.
        // Moving on without a pick is allowed.
        cells->add(card_root(picture_choice(IconView::art_node("coins", key, 68), mark == key, pick)));
    }
    add_next("Next  ·  How hard to push it", STEP_PUSH);
}

void CoinLaunchScreen::show_tiers() {
    Column* head = add_card();
    head->add(title("How hard do you push it?"));
    head->add(wrap_label("Promotion buys the CHANCE that investors turn up, and a bigger opening if they do. It does "
                         "not buy a guarantee, and the more you spend the less each dollar returns."));
    head->add(stat_row("Your money", fmt_money(game.personal_cash)));
    constexpr double LEAST_TIER = 360;
    Grid* tiers = body->add(tiles(1, LEAST_TIER, Cards::DOWN)); // all of them and the way on at one glance
    for (const Db::LaunchTier& tier : Db::LAUNCH_TIERS) {
        const bool chosen = tier_key == tier.key;
        // Having exactly the cost is enough.
        const bool affordable = game.personal_cash >= tier.cost;
        const double chance = launch_chance(tier.key);
        // A tier out of reach stays on the list, faded, so that its odds can still be compared.
        const Colour ink = affordable ? TEXT : FAINT;
        Column* card = Ui::card();
        tiers->add(card_root(card))->wide();
        frame_chosen(card, chosen);
        Row* row = card->add(hbox(10));
        row->add(wrap_title(std::string(tier.name), FONT_M, ink));
        row->add(make<Label>(fmt_money_short(tier.cost), FONT_M, ink, Face::Bold));
        card->add(wrap_label(std::string(tier.blurb), FONT_XS));
        card->add(meter(chance, BAD));
        // Both rows come from the one chance: 0.3 reads as 30 in 100 here and 70 in 100 below.
        card->add(stat_row("Investors turn up", in_a_hundred(chance)));
        card->add(stat_row("You get nothing", in_a_hundred(1 - chance), BAD));
        card->add(stat_row("If it lands, typically", fmt_money_short(launch_typical_raise(tier.key)), GOOD));
        // Choosing stores the key and redraws the page, which moves the frame and decides anew
        // whether the way on is offered.
        if (affordable)
            at_foot(card->add(small_button(chosen ? "Chosen" : "Choose this",
                                           then_refresh([this, key = tier.key] { tier_key = key; }))));
        else
            card->add(label("You cannot afford this.", FONT_S, BAD));
    }
    // Tests the chosen tier, not whether some tier is within reach. One is chosen from the start,
    // so a player too poor for it sees no way on until a cheaper one is picked.
    if (game.personal_cash >= Db::launch_tier(tier_key).cost) add_next("Next  ·  Read it back", STEP_REVIEW);
}

void CoinLaunchScreen::show_review() {
    // Cost and chance are looked up again from tier_key, so only the key has to be carried between
    // the pages.
    const double cost = Db::launch_tier(tier_key).cost;
    const double chance = launch_chance(tier_key);
    Column* card = add_card();
    card->add(wrap_title(fill("You are about to spend %s of your own money.", fmt_money(cost))));
    card->add(separator());
    card->add(stat_row("Chance investors show up", in_a_hundred(chance)));
    card->add(stat_row("Chance you get nothing back", in_a_hundred(1 - chance), BAD));
    card->add(stat_row("If it works, typically", fmt_money(launch_typical_raise(tier_key)), GOOD));
    card->add(separator());
    card->add(wrap_label("If nobody comes the money is gone. There is no refund, no partial raise, and no second "
                         "attempt at this listing."));
    card->add(wrap_label("Anything you raise is income, and it is taxed as income."));
    card->add(wrap_label("You receive no coins yourself. If you want to hold it, buy it on the exchange like anyone "
                         "else."));
    // Left out before the first launch. After five launches with two hits it reads "2 landed, 3
    // gone", and the colour of the money row goes by raised less spent.
    if (const LaunchRecord record = launch_record(game); record.count > 0) {
        card->add(separator());
        card->add(stat_row("Your record so far", fill("%d landed, %d gone", record.hits, record.count - record.hits)));
        card->add(stat_row("Spent / raised",
                           fill("%s  /  %s", fmt_money_short(record.spent), fmt_money_short(record.raised)),
                           money_color(record.raised - record.spent)));
    }
    body->add(danger_button(fill("Spend %s and list it", fmt_money(cost)), [this] { launch(); }))->set_deliberate();
}

void CoinLaunchScreen::launch() {
    // An empty result is not the same as a flop. A flop is a result with hit false and moves on to
    // the outcome, while an empty one leaves the player on the review.
    result = launch_coin(game, coin_name, ticker, tier_key, mark);
    if (!result) return;
    Sfx::play(result->hit ? "cash" : "heavy");
    // result and step both have to be set before refresh, which draws the outcome from them.
    step = STEP_DONE;
    refresh();
    shell.consumed_redraw();
}

// name, sym, price, raise and rug are read only for a hit, and spend only for a miss.
void CoinLaunchScreen::show_result(const LaunchResult& launch) {
    Column* card = add_card();
    card->add(title(launch.hit ? "They came." : "Nobody came.", FONT_XL, launch.hit ? GOOD : BAD));
    if (launch.hit) {
        card->add(stat_row("You raised", fmt_money(launch.raise), GOOD, FONT_M));
        card->add(wrap_label("It is income, so it will show up on the next assessment."));
        card->add(separator());
        card->add(stat_row(fill("%s (%s) listed at", launch.name, launch.sym), token_price(launch.price)));
        // rug is a fraction for one month, so 0.035 reads as 3.5%. The decimal keeps small risks
        // apart.
        card->add(stat_row("Chance it rugs, each month", fill("%.1f%%", launch.rug * 100), WARN));
        card->add(wrap_label("It is on the board now, next to the real ones. You own none of it. Anyone can buy it, "
                             "including you."));
    } else {
        card->add(stat_row("Gone", fmt_money(launch.spend), BAD, FONT_M));
        card->add(wrap_label("The money bought attention nobody paid."));
        card->add(wrap_label("No listing. The board never saw it, and there is nothing to watch bleed."));
    }
    body->add(primary_button("Back to the exchange", [this] { shell.pop_screen(); }));
}

} // namespace quorvane
