// Playing cards, drawn in code, as all the games of the casino lay them.
#pragma once

#include "simulation/state/cards.h"
#include "ui/casino/felt.h"

#include <string>

namespace quorvane {

// The face of a card: its rank in two corners and its suit in the middle. The white card under it is the caller's.
class CardFace : public Chained<CardFace> {
  public:
    std::string card = "AS"; // a rank and the letter of a suit

    void draw(Canvas& canvas) override;
};

// A card lying face up; a gold edge of this width marks one that is held or wins.
Panel* card_panel(std::string card, double width, double height, double gold = 0);
inline Panel* card_panel(Card card, double width, double height, double gold = 0) {
    return card_panel(card.text(), width, height, gold);
}
StyleBox card_style(double gold = 0);
// One lying face down, and the place of one still to come.
Panel* card_back(double width, double height);
Panel* card_place(double width, double height);

// A card flies onto the table: the first after `lead` seconds, each further one a beat later.
void deal_in(Control* card, int order, double beat, double lead = 0);
// What they say shows once they have landed.
void show_after(Control* control, double seconds);

} // namespace quorvane
