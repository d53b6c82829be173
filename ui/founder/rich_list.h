// The richest founders on one card: the podium, and the rows that matter to the player.
#pragma once

namespace quorvane {

class Screen;

namespace RichList {
void add_to(Screen& page);
} // namespace RichList

} // namespace quorvane
