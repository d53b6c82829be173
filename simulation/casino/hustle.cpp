/*
 * Runs two games on the founder's own cash, each held back by the month of its last play. The
 * risky investment spans several calls: crash_start takes the stake and fixes the multiplier at
 * which it collapses, then either crash_cashout or crash_bust_now closes it. A `crash_stake` above
 * 0 marks it as open. The lottery draws, pays and reports within one call.
 */
#include "simulation/casino/hustle.h"

#include "base/clamp.h"
#include "base/text.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <array>

namespace quorvane {

namespace {

constexpr double CRASH_EDGE = 0.97; // what the game pays back of all stakes, wherever one gets out
constexpr double CRASH_MOST = 50;

struct Prize {
    double below = 0; // of the ticket's draw
    double pays = 0;
    std::string_view label;
};
// Bounds are cumulative and must rise, since the first match wins. A draw of 0.0015 misses the
// jackpot's 0.000005 and takes the million, below 0.002.
constexpr std::array<Prize, 5> PRIZES = {{{1.0 / 200'000, LOTTERY_JACKPOT, "THE JACKPOT"},
                                          {1.0 / 500, 1'000'000, "a million"},
                                          {1.0 / 100, 500'000, "half a million"},
                                          {1.0 / 20, 200'000, "a small prize"},
                                          {1.0 / 8, LOTTERY_TICKET, "your money back on one"}}};

void clear_crash(Game& game) {
    // `hustle_month` is left alone, so closing the investment does not shorten the wait for the
    // next.
    game.crash_stake = 0;
    game.crash_bust = 0;
    game.state_changed.emit();
}

void tell_draw(Game& game, const LotteryDraw& draw) {
    // Only a jackpot gets here: twenty tickets at a million each would come to 20 million.
    if (draw.won >= LOTTERY_JACKPOT)
        push_news(game,
                  fill("YOU WON THE LOTTERY. %s, on a %s ticket.", fmt_money(draw.won), fmt_money(LOTTERY_TICKET)));
    else if (draw.won > 0)
        push_news(game, fill("The lottery paid you %s on %s of tickets.", fmt_money(draw.won), fmt_money(draw.cost)));
    else
        push_news(game, fill("The lottery took %s and said thank you.", fmt_money(draw.cost)));
}

} // namespace

bool hustle_ready(const Game& game) { return game.months_elapsed - game.hustle_month >= HUSTLE_MONTHS; }

// A fifth of the cash, but at least 100,000: a pocket of 300,000 allows 100,000 and one of
// 1,000,000 allows 200,000.
double crash_max_stake(const Game& game) { return std::max(HUSTLE_LEAST, 0.2 * game.personal_cash); }

bool crash_start(Game& game, double stake) {
    const double paid = std::min(spendable(stake, game.personal_cash), crash_max_stake(game));
    if (paid <= 0 || !hustle_ready(game)) return false;
    game.personal_cash -= paid;
    game.crash_stake = paid;
    // The floor keeps a draw of 0 from dividing by zero below.
    const double luck = std::max(game._rng.uniform(), 0.0001);
    // The chance of reaching a multiplier m is 0.97 / m, which makes the average return 0.97 for
    // whatever exit is chosen. A draw of 0.5 collapses at 1.94; one above 0.97 is lifted to 1 and
    // collapses at the start.
    game.crash_bust = std::clamp(CRASH_EDGE / luck, 1.0, CRASH_MOST);
    // The old month has to be saved before the next line overwrites it.
    game._crash_prev_hustle = game.hustle_month;
    game.hustle_month = game.months_elapsed;
    game.state_changed.emit();
    return true;
}

void crash_cashout(Game& game, double mult) {
    if (game.crash_stake <= 0) return;
    const double payout = game.crash_stake * clamp_lower(mult, 1.0, CRASH_MOST);
    game.personal_cash += payout;
    push_news(game, fill("You rode a risky investment to %.2fx and got out with %s.", mult, fmt_money(payout)));
    clear_crash(game);
}

void crash_bust_now(Game& game) {
    if (game.crash_stake <= 0) return;
    push_news(game, fill("The risky investment collapsed at %.2fx. Your %s is gone.", game.crash_bust,
                         fmt_money(game.crash_stake)));
    // Comes last, because the message still reads the stake and the multiplier.
    clear_crash(game);
}

bool lottery_ready(const Game& game) { return game.months_elapsed - game.lottery_month >= 1; }

std::optional<LotteryDraw> lottery_play(Game& game, int tickets) {
    LotteryDraw draw;
    draw.tickets = std::clamp(tickets, 1, LOTTERY_MAX_TICKETS);
    draw.cost = draw.tickets * LOTTERY_TICKET;
    // The full cost must be in the pocket, even though prizes and cost are booked together later.
    // A refusal comes before any draw and leaves the month unused.
    if (!lottery_ready(game) || game.personal_cash < draw.cost) return {};
    for (int ticket = 0; ticket < draw.tickets; ++ticket) {
        const double luck = game._rng.uniform();
        const auto prize = std::ranges::find_if(PRIZES, [&](const Prize& p) { return luck < p.below; });
        if (prize == PRIZES.end()) continue;
        draw.won += prize->pays;
        if (draw.best.empty() || prize->pays == LOTTERY_JACKPOT) draw.best = prize->label;
    }
    game.personal_cash += draw.won - draw.cost;
    game.lottery_month = game.months_elapsed;
    game.last_lottery = draw;
    tell_draw(game, draw);
    game.state_changed.emit();
    return draw;
}

} // namespace quorvane
