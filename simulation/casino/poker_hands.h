// What poker hands are worth: the rows of the draw machine's pay table, the numbers that decide a showdown, a hand's
// name in words, and how strong two cards look.
#pragma once

#include "catalogue/ventures.h"
#include "simulation/state/game.h"

#include <span>
#include <string>

namespace quorvane {

Deck _poker_deck(Game& game);

// The row that five cards pay.
const Db::PokerPay& poker_score(std::span<const Card> five);
// Five cards as one number: the better hand has the higher, and equal hands split.
int poker_value(std::span<const Card> five);
// The best of five to seven cards, those on the board included.
BestHand holdem_best(std::span<const Card> hole, std::span<const Card> board = {});
// One to five cards in words.
std::string holdem_hand_name(std::span<const Card> cards);
// Of two hands of the same name, the card in words that makes the first the better one. Else nothing.
std::string deciding_card(const BestHand& better, const BestHand& other);
// From 0 to 1.
double _holdem_strength(std::span<const Card> hole, std::span<const Card> board);

} // namespace quorvane
