/*
 * Draws the wheel and its ball from a single number, flown_, the part of the flight that is over.
 * spin() runs it from 0 to 1 and asks for a redraw at each change; draw() works out every position
 * anew from it and keeps nothing. As flown_ begins at 1, a wheel that never spins is drawn at rest
 * with its ball in the pocket.
 */
#include "ui/casino/roulette_wheel.h"

#include "scene/tween.h"
#include "simulation/casino/roulette.h"
#include "ui/casino/felt.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <string>

namespace quorvane {

namespace {

constexpr std::array<int, ROULETTE_POCKETS> WHEEL_ORDER = {0,  32, 15, 19, 4,  21, 2,  25, 17, 34, 6, 27, 13,
                                                           36, 11, 30, 8,  23, 10, 5,  24, 16, 33, 1, 20, 14,
                                                           31, 9,  22, 18, 29, 7,  28, 12, 35, 3,  26};
constexpr double ROUND = 2 * std::numbers::pi;
constexpr double POCKET = ROUND / ROULETTE_POCKETS;
constexpr double BALL_ROUNDS = 4; // against the wheel, at least

Vec2 on_circle(double angle, double radius) { return {std::cos(angle) * radius, std::sin(angle) * radius}; }

} // namespace

// Place 37 is zero again and 38 is 32. A negative place would index outside the table.
int pocket_at(int place) { return WHEEL_ORDER[static_cast<size_t>(place % ROULETTE_POCKETS)]; }

Colour pocket_colour(int number) { return number == 0 ? FELT : roulette_is_red(number) ? CHIP_RED : CHIP_BLACK; }

void RouletteWheel::spin() {
    flown_ = 0;
    tween(this).number(0, 1, WHEEL_SECONDS, [this](double part) {
        flown_ = part;
        redraw();
    });
}

void RouletteWheel::draw(Canvas& canvas) {
    constexpr Colour WOOD("#5a2f14");
    const Vec2 centre = size() / 2;
    const double radius = std::min(width(), height()) / 2;
    constexpr double TOP = -ROUND / 4;
    // The squared remainder makes the wheel start fast and run out gently: it stands at from_ when
    // flown_ is 0, a quarter of the way from to_ at one half, and at to_ when it is 1.
    const double turn = TOP + ROUND * std::lerp(to_, from_, std::pow(1 - flown_, 2));

    canvas.disc(centre, radius, WOOD.darker(0.25f));
    canvas.ring(centre, radius - 2, CHIP_GOLD, 3);
    canvas.disc(centre, 0.88 * radius, WOOD);
    const double rim = 0.84 * radius;
    const double hub = 0.52 * radius;
    for (int place = 0; place < ROULETTE_POCKETS; ++place) {
        const int number = pocket_at(place);
        const double angle = turn + place * POCKET;
        // The fifth point, in the middle of the rim, lets the outer edge follow the curve.
        const std::array<Vec2, 5> wedge = {centre + on_circle(angle - POCKET / 2, hub),
                                           centre + on_circle(angle - POCKET / 2, rim), centre + on_circle(angle, rim),
                                           centre + on_circle(angle + POCKET / 2, rim),
                                           centre + on_circle(angle + POCKET / 2, hub)};
        canvas.polygon(wedge, pocket_colour(number));
        canvas.line(wedge[0], wedge[1], CHIP_GOLD.with_alpha(0.5f));
        // The number is placed as if its pocket were at the top; the turn brings it round to the
        // pocket.
        const auto upright = canvas.turn(centre, angle - TOP);
        const double type = std::floor(0.088 * radius);
        canvas.text({centre.x - 20, centre.y - rim + 1.25 * type}, std::to_string(number), type, {1, 1, 1},
                    {.face = Face::Bold, .width = 40, .align = TextAlign::Centre});
    }
    canvas.ring(centre, rim, CHIP_GOLD, 2);
    canvas.disc(centre, hub, WOOD.lighter(0.08f));
    canvas.ring(centre, hub, CHIP_GOLD, 2);
    for (int spoke = 0; spoke < 4; ++spoke) {
        const Vec2 end = on_circle(turn + spoke * ROUND / 4, 0.32 * radius);
        canvas.line(centre, centre + end, CHIP_GOLD, 4);
        canvas.disc(centre + end, 5, CHIP_GOLD);
    }
    canvas.disc(centre, 0.13 * radius, CHIP_GOLD);
    canvas.disc(centre, 0.08 * radius, CHIP_GOLD.lighter(0.4f));
    if (number_ < 0) return;

    // The ball runs round the rim, drops at the end of its flight and goes on with its pocket. It always starts at the
    // top, and how far it runs depends on the wheel's turn as well: no place that it passes tells where it will lie.
    const double place = POCKET * static_cast<double>(std::ranges::find(WHEEL_ORDER, number_) - WHEEL_ORDER.begin());
    // Between 4 and 5 rounds, chosen so that the start adds up to whole turns. With from_ at 0.25
    // and the pocket half a turn on, it is 4.25, and 0.25 + 0.5 + 4.25 = 5.
    const double rounds = BALL_ROUNDS + 1 - std::fmod(from_ + place / ROUND, 1);
    // The ball falls from 0.62 of the flight and stops running at 0.86, just as it has dropped.
    // From then on its angle is that of its pocket.
    const double running = std::pow(std::max(0.0, 1 - flown_ / 0.86), 2);
    const double dropped = std::clamp((flown_ - 0.62) / 0.24, 0.0, 1.0);
    const double angle = turn + place + running * rounds * ROUND;
    // Three hops, each lower than the last, and none left when the ball lies at 0.61 of the
    // radius.
    const double hop = std::abs(std::sin(dropped * 3 * std::numbers::pi)) * (1 - dropped) * 0.07;
    const double height = (0.93 - 0.32 * dropped + hop) * radius;
    const Vec2 ball = centre + on_circle(angle, height);
    canvas.disc(ball + Vec2{1.5, 2.5}, 0.048 * radius, {0, 0, 0, 0.35f});
    canvas.disc(ball, 0.046 * radius, Colour("#f7f8fa"));
}

} // namespace quorvane
