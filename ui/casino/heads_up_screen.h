// One hand of hold'em against one rival founder. The hand is the game's; the page shows it and offers the moves.
#pragma once

#include "simulation/casino/heads_up.h"
#include "ui/casino/card_face.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>

namespace quorvane {

class HeadsUpScreen : public Screen {
  public:
    HeadsUpScreen(Shell& shell, int rival);

    void refresh() override;

    int rival_index; // follows its firm when the list of rivals changes
    double ante = 0;
    std::optional<HeadsUpHand> probe_hand; // shown in place of the game's, to look at the page

  private:
    const HeadsUpHand* hand() const;

    void add_head(const Rival& rival);
    void add_blind_card(const Rival& rival);
    Row* add_hole(std::string_view whose, std::string worth, double size, Colour ink);
    void add_their_cards(const HeadsUpHand& hand);
    void add_board(const HeadsUpHand& hand);
    void add_my_cards(const HeadsUpHand& hand);
    void add_staked(Column* card, const HeadsUpHand& hand);
    void add_log(const HeadsUpHand& hand);
    void add_answers(const HeadsUpHand& hand); // to a bet
    void add_moves(const HeadsUpHand& hand);
    void add_result(const HeadsUpHand& hand);
    Ui::Callback move(std::string_view action, double amount = 0);
    void show_moves();

    std::string firm_;
    // What the last build showed: only further cards fly in.
    size_t shown_board_ = 0;
    bool shown_mine_ = false;
    bool shown_theirs_ = false;
};

} // namespace quorvane
