/*
 * Prices a piece, decides whether it may be started, and sells the kit that improves both. The
 * channel's list of kit keys is the shared state: `sum_of_kit` adds up one gain over it, and cost,
 * slots and reach are built on those sums. Production slots come from the cadence plus the kit and
 * are set against the pieces now in the making. `buy_kit` is the only function here that changes
 * the game, so a purchase shows in the next price or slot count asked for.
 */
#include "simulation/creator/studio.h"

#include "base/text.h"
#include "catalogue/content.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>

namespace quorvane {

namespace {

// A channel with this many followers pays twice as much for the same piece.
constexpr double FOLLOWERS_TO_DOUBLE = 400'000;
// Caps the kit's discount, so at least 55 percent of a bill is left however much is owned.
constexpr double MOST_DISCOUNT = 0.45;

// `gain` picks the column to add up, and the sum keeps that column's type: whole numbers for
// slots, fractions for reach. Without a channel it is 0.
template <class T> T sum_of_kit(const Game& game, T Db::StudioKit::* gain) {
    T sum = 0;
    if (game.self_creator)
        for (const std::string& key : game.self_creator->kit) sum += Db::STUDIO_KIT[key].*gain;
    return sum;
}

} // namespace

double content_cost(const Game& game, std::string_view format, std::string_view budget) {
    const double followers = game.self_creator ? game.self_creator->followers : 0;
    // The price grows evenly with the audience: 200,000 followers pay 1.5 times the base, 400,000
    // twice.
    return Db::CONTENT_FORMATS[format].cost * (1 + followers / FOLLOWERS_TO_DOUBLE) * Db::content_budget(budget).cost *
           (1 - kit_discount(game));
}

bool can_produce(const Game& game, std::string_view format, std::string_view budget) {
    if (!game.self_creator || !Db::CONTENT_FORMATS.has(format)) return false;
    if (game.personal_cash < content_cost(game, format, budget)) return false;
    // Formats that take no months never wait for a slot; the others need a free one.
    return Db::CONTENT_FORMATS[format].months == 0 || in_production(game) < studio_slots(game);
}

int studio_slots(const Game& game) {
    return Db::content_slots(game.self_creator ? game.self_creator->cadence : "") + kit_slots(game);
}

int in_production(const Game& game) { return static_cast<int>(std::ranges::count_if(game.contents, in_making)); }

int format_notes(const Game& game, std::string_view format) {
    if (!game.self_creator) return 0;
    // Looked up with `find`, as a format never planned has no entry and counts as 0.
    const auto found = game.self_creator->notes.find(std::string(format));
    return found == game.self_creator->notes.end() ? 0 : found->second;
}

bool format_shape_known(const Game& game, std::string_view format) {
    return format_notes(game, format) >= Db::MAKE_NOTES_REVEAL;
}

bool owns_kit(const Game& game, std::string_view key) {
    return game.self_creator && std::ranges::find(game.self_creator->kit, key) != game.self_creator->kit.end();
}

bool can_buy_kit(const Game& game, std::string_view key) {
    // The key is checked before its cost is read, and kit already owned cannot be bought twice.
    return game.self_creator && Db::STUDIO_KIT.has(key) && !owns_kit(game, key) &&
           game.personal_cash >= Db::STUDIO_KIT[key].cost;
}

bool buy_kit(Game& game, std::string_view key) {
    if (!can_buy_kit(game, key)) return false;
    const Db::StudioKit& kit = Db::STUDIO_KIT[key];
    game.personal_cash -= kit.cost;
    game.self_creator->kit.emplace_back(kit.id);
    push_news(game, fill("Bought %s for the studio: %s.", lower(kit.name), fmt_money(kit.cost)));
    log_event(game, "deal", fill("Kitted out the studio: %s.", kit.name));
    game.state_changed.emit();
    return true;
}

// Gains are added, not compounded: two items of 0.1 each give 1.2 and not 1.21.
double kit_reach(const Game& game) { return 1 + sum_of_kit(game, &Db::StudioKit::reach); }

double kit_discount(const Game& game) {
    return std::clamp(sum_of_kit(game, &Db::StudioKit::cheaper), 0.0, MOST_DISCOUNT);
}

int kit_slots(const Game& game) { return sum_of_kit(game, &Db::StudioKit::slots); }

} // namespace quorvane
