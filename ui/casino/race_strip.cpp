#include "ui/casino/race_strip.h"

#include "base/hash.h"
#include "base/text.h"
#include "ui/casino/casino_screen.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double WIN_T = 2.8;      // when the winner reaches the wire
constexpr double PLACE_GAP = 0.24; // between two places
constexpr double STRETCH = 1.5;    // when they begin to run for their places
constexpr double AFTER = 0.7;      // the last one pulls up
constexpr double TEMPER = 0.45;    // how far a horse's own pace takes it from an even one

constexpr std::array<Colour, 6> SILKS = {Colour("#c2555f"), Colour("#4d7fbf"), Colour("#3f8f78"),
                                         Colour("#c98a3a"), Colour("#8a5fb0"), Colour("#a8863f")};

} // namespace

Colour silks(const RaceHorse& horse, int lane) {
    return horse.yours ? CHIP_GOLD : SILKS[static_cast<size_t>(lane) % SILKS.size()];
}

RaceStrip::RaceStrip(CasinoScreen& page, const RaceCard& card)
    : page_(page), card_(card), horse_(IconView::art_for("glyphs", "horse")) {
    for (size_t place = 0; place < card.order.size(); ++place) {
        const auto horse = static_cast<size_t>(card.order[place]);
        // Its mood of the day: no horse always leads.
        const auto own = stable_hash(fill("%s %.1f", card.horses[horse].name, card.horses[horse].odds));
        finish_[horse] = WIN_T + static_cast<double>(place) * PLACE_GAP + own % 100 / 1000.0;
        early_[horse] = TEMPER * (own / 100 % 101 / 50.0 - 1);
    }
    set_updates(Updates::WhileVisible);
    set_filter(PointerFilter::Pass);
    set_clips(true);
}

// Until the home stretch each horse runs as it likes to, as if all were to finish together: who leads tells nothing.
double RaceStrip::way(int horse, double seconds) const {
    constexpr double EVEN = WIN_T + 2.5 * PLACE_GAP;
    const auto at = static_cast<size_t>(horse);
    const double late = std::clamp((seconds - STRETCH) / (WIN_T - STRETCH), 0.0, 1.0);
    const double finish = std::lerp(EVEN, finish_[at], late * late * (3 - 2 * late));
    const double base = std::clamp(seconds / finish, 0.0, 1.0);
    return std::max(0.0, std::pow(base, 1.3) + early_[at] * base * (1 - base));
}

double RaceStrip::elapsed() const {
    return page_._race_started == 0 ? 0 : stage().time.seconds() - page_._race_started;
}

void RaceStrip::update(double) {
    redraw();
    if (elapsed() >= *std::ranges::max_element(finish_) + AFTER) cross_the_wire();
}

void RaceStrip::pointer(PointerEvent& event) {
    if (tap_.follow(event, size())) cross_the_wire();
}

void RaceStrip::cross_the_wire() {
    if (!std::exchange(done_, true)) page_._finish_race();
}

void RaceStrip::draw(Canvas& canvas) {
    constexpr Colour TURF("#1c3527");
    constexpr Colour WHITE{1, 1, 1};
    constexpr double START = 40;
    constexpr double NAME_SIZE = 17;
    const double t = elapsed();
    const double lane = height() / static_cast<double>(card_.horses.size());
    const double wire = width() - 26;
    const double end = wire - 18;
    canvas.fill({0, 0, width(), height()}, TURF);
    for (size_t i = 0; i < card_.horses.size(); i += 2) // mown in stripes
        canvas.fill({0, static_cast<double>(i) * lane, width(), lane}, WHITE.with_alpha(0.03f));
    for (size_t i = 1; i < card_.horses.size(); ++i)
        canvas.line({0, static_cast<double>(i) * lane}, {width(), static_cast<double>(i) * lane},
                    WHITE.with_alpha(0.05f));
    canvas.line({24, 0}, {24, height()}, WHITE.with_alpha(0.16f), 2);
    canvas.line({wire, 0}, {wire, height()}, CHIP_GOLD.with_alpha(0.7f), 2);

    for (int i = 0; i < static_cast<int>(card_.horses.size()); ++i) {
        const RaceHorse& horse = card_.horses[static_cast<size_t>(i)];
        const double middle = (i + 0.5) * lane;
        const double run = way(i, t);
        const double bounce = run < 1 ? std::abs(std::sin(9 * t + 1.3 * i)) * 3 : 0;
        const Vec2 at{START + (end - START) * run, middle - bounce};
        const Colour colour = silks(horse, i);
        // A whole line below the lane's edge, which would cut the capitals.
        canvas.text({6, i * lane + NAME_SIZE}, horse.name, NAME_SIZE,
                    i == card_.pick ? CHIP_GOLD : WHITE.with_alpha(0.7f));
        if (i == card_.pick) canvas.disc({at.x, middle + 0.3 * lane}, 4, CHIP_GOLD);
        const double side = 0.74 * lane;
        if (horse_)
            canvas.picture_within(horse_, {at.x - side / 2, at.y - side / 2, side, side}, {.tint = colour});
        else
            canvas.disc(at, 0.3 * lane, colour);
    }
}

} // namespace quorvane
