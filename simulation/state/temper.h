// The tempers of the rivals' chief executives: each keeps one for the whole run, in talks and at the card tables.
#pragma once

#include "base/table.h"
#include "simulation/state/game.h"

#include <string_view>

namespace quorvane {

struct CeoStyle {
    std::string_view key;
    std::string_view name;
    double grip = 1; // on the reserve price
    int patience = 4;
    double concede = 0.25; // the share of the gap that a counter-offer gives up
    std::string_view tell;
};
constexpr std::string_view row_id(const CeoStyle& style) { return style.key; }
extern const Table<CeoStyle> CEO_STYLES;

const CeoStyle& ceo_style(const Game& game, std::string_view rival);

} // namespace quorvane
