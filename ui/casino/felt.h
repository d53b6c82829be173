// The look of every game in the casino: felt, which no theme changes, and what lies and stands on it.
#pragma once

#include "ui/kit/kit.h"

namespace quorvane {

inline constexpr Colour FELT("#0d5c33");
inline constexpr Colour FELT_LINE("#1d7a48");
inline constexpr Colour FELT_FAINT("#9dc4ac"); // captions
inline constexpr Colour FELT_MONEY("#3fd67f");
inline constexpr Colour FELT_LOSS("#ff7a6e");
inline constexpr Colour CHIP_RED("#c8332e");
inline constexpr Colour CHIP_BLACK("#1a1d22");
inline constexpr Colour CHIP_GOLD("#e3b341"); // gold on felt, and of the buttons that play

// The column inside a card of dark felt. What joins the page is Ui::card_root of it.
Column* felt_card();
Colour felt_money(double net); // as Ui::money_color, bright enough for felt
Label* felt_caption(std::string text, TextAlign align = TextAlign::Left);

// The button that starts a play, and a choice of stake.
Button* _gold_button(std::string text, Ui::Callback pressed = nullptr);
Button* _felt_chip(std::string text, bool lit, Ui::Callback pressed);

} // namespace quorvane
