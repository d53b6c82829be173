/*
 * Runs a bet on a multiplier that grows each tick until the player cashes out or it reaches
 * game.crash_bust. The page has three states: choosing a stake, running, and done. start() and
 * end() switch between them, turn the updates on and off and rebuild the page, while ticks in
 * between only change the figures and the curve. The game holds the stake at risk, so update(),
 * cash_out() and left() first ask stake_returned() whether there still is one.
 */
#include "ui/casino/hustle_screen.h"

#include "base/text.h"
#include "scene/drawing.h"
#include "simulation/state/format.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"
#include "ui/kit/wealth_cards.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

Page* make_hustle_screen(Shell& shell) { return make<HustleScreen>(shell); }

namespace {

// The way up so far, always over the whole width. Its end is where the player stands.
void draw_climb(Canvas& canvas, Vec2 size, const std::vector<double>& heights, Colour colour) {
    constexpr double INSET = 14;
    canvas.box({0, 0, size.x, size.y}, _box(BG, RADIUS_S, LINE, 1));
    // One point makes no line, and the spacing below would divide by zero; only the frame is
    // drawn.
    if (heights.size() < 2) return;
    // The scale runs from 1 at the foot to 15 percent above the latest value, and to 2 at least:
    // 1.2 is drawn against 2, and 3 against 3.45. The floor also keeps top - 1 from being zero.
    const double top = std::max(2.0, heights.back() * 1.15);
    const Vec2 plot{size.x - 2 * INSET, size.y - 2 * INSET};
    // Thins a long run: 600 samples give a stride of 5 and about 120 points.
    const size_t stride = std::max<size_t>(1, heights.size() / 120);
    std::vector<Vec2> line;
    const auto add = [&](size_t i) {
        line.push_back({INSET + plot.x * static_cast<double>(i) / static_cast<double>(heights.size() - 1),
                        INSET + plot.y * (1 - (heights[i] - 1) / (top - 1))});
    };
    for (size_t i = 0; i + 1 < heights.size(); i += stride) add(i);
    // Added apart from the loop, which may step over it, so the disc sits on the latest value
    // whatever the stride.
    add(heights.size() - 1);
    const std::vector<Colour> wash(line.size(), colour.with_alpha(0.2f));
    canvas.area(line, wash, size.y - INSET, colour.with_alpha(0.02f));
    canvas.polyline(line, colour, 4);
    canvas.disc(line.back(), 9, colour);
}

} // namespace

void HustleScreen::_build() { body->tall()->pack(Pack::Centre); }

// Whoever leaves gets out, whatever road they take.
void HustleScreen::left() {
    if (running && !stake_returned()) crash_cashout(game, mult);
}

// More than a question: when the game holds no stake, it puts the page back to choosing one and
// stops the updates. The caller has to refresh after true.
bool HustleScreen::stake_returned() {
    if (game.crash_stake > 0) return false;
    running = done = false;
    mult = 1;
    set_updates(Updates::Off);
    return true;
}

// --- The run ---

void HustleScreen::start() {
    if (!crash_start(game, stake)) return;
    // Read back from the game, so that the figures multiply the stake it really holds.
    stake = game.crash_stake;
    mult = 1;
    heights_ = {1};
    running = true;
    set_updates(Updates::Always);
    refresh();
    shell.consumed_redraw();
}

void HustleScreen::update(double seconds) {
    if (!running) return;
    if (stake_returned()) return refresh();
    // Growth speeds up with the multiplier: about 28.5 percent a second at 1x, and 50.5 percent at
    // 3x.
    mult *= 1 + (0.35 + 0.22 * mult) * seconds * 0.5;
    if (mult >= game.crash_bust) {
        // A tick can overshoot, so the value is set back to the limit, and the curve and the final
        // figure end exactly there.
        mult = game.crash_bust;
        heights_.push_back(mult);
        crash_bust_now(game);
        Sfx::play("heavy");
        return end(true);
    }
    heights_.push_back(mult);
    show_figures();
}

void HustleScreen::cash_out() {
    if (!running) return;
    if (stake_returned()) return refresh();
    crash_cashout(game, mult);
    Sfx::play("cash");
    end(false);
}

// The flags are set before refresh(), which picks the colours and the closing card from them.
void HustleScreen::end(bool collapsed) {
    running = false;
    done = true;
    busted = collapsed;
    set_updates(Updates::Off);
    refresh();
    shell.consumed_redraw();
}

// --- The page ---

void HustleScreen::refresh() {
    const int offset = begin_rebuild();
    Column* head = add_card();
    head->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
    head->add(title("Risky Investment", FONT_L, GOLD));
    head->add(wrap_label("The multiplier climbs until it collapses, and nobody knows when. Cash out first and the ride "
                         "multiplies your stake; hesitate once too long and all of it is gone."));

    Column* card = add_card();
    const Colour ink = busted && done ? BAD : running ? GOOD : TEXT;
    mult_ = card->add(title("", FONT_HERO, ink, TextAlign::Centre));
    value_ = card->add(title("", FONT_L, busted && done ? MUTED : ACCENT, TextAlign::Centre));
    // The curve reads heights_ when it is drawn, so a tick needs only a redraw and no new widget.
    if (running || done)
        climb_ = card->add<Drawing>([this, ink = done && !busted ? GOOD : ink](Canvas& canvas, Vec2 size) {
                         draw_climb(canvas, size, heights_, ink);
                     })
                     ->set_min_height(240)
                     ->wide();
    if (done) {
        card->add(title(busted ? "COLLAPSED." : "Banked.", FONT_L, busted ? BAD : GOOD, TextAlign::Centre));
        card->add(primary_button("Done", [this] { shell.pop_screen(); }));
    } else if (running) {
        out_ = card->add(buy_button("", [this] { cash_out(); }));
        out_->set_size_of_text(FONT_L)->set_text_clipped(true)->set_min_height(220);
    } else {
        show_stake(card);
    }
    // The titles and the cash-out button were made with empty text and get it here.
    show_figures();
    end_rebuild(offset);
}

void HustleScreen::show_figures() {
    const std::string worth = fmt_money(stake * mult);
    if (mult_) mult_->set_text(fill("%.2fx", mult));
    if (value_) value_->set_text(worth);
    if (out_) out_->set_text("CASH OUT  ·  " + worth);
    if (climb_) climb_->redraw();
}

void HustleScreen::show_stake(Column* card) {
    const double most = crash_max_stake(game);
    card->add(label("Your stake", FONT_S, MUTED));
    card->add(stepper(stake, std::max(HUSTLE_LEAST, amount_step(most)),
                      then_refresh([this](double sum) { stake = sum; }),
                      {.formatter = fmt_money, .min = HUSTLE_LEAST, .max = most}));
    card->add(sell_button("STAKE IT", [this] { start(); }))
        ->set_deliberate()
        ->set_disabled(game.personal_cash < stake)
        ->set_size_of_text(FONT_L)
        ->set_min_height(160);
    if (game.personal_cash < HUSTLE_LEAST)
        card->add(wrap_label(fill("It takes at least %s of your own money.", fmt_money(HUSTLE_LEAST)), FONT_S, WARN));
    card->add(wrap_label(fill("Up to %s this quarter.", fmt_money(most)), FONT_XS, FAINT));
}

} // namespace quorvane
