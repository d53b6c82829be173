// One hand of hold'em against one rival founder. The hand is the game's; the page shows it and offers the moves.
#pragma once

#include "scene/time.h"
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
    // A bill that came during the hand would take what the founder needs for the next call.
    bool revealing() const override { return at_play() || turning_cards(); }
    bool at_play() const override { return !probe_hand && hand() && hand()->outcome.empty(); }
    UnseenPay unseen_pay() const override;

    int rival_index; // follows its firm when the list of rivals changes
    double ante = 0;
    std::optional<HeadsUpHand> probe_hand; // shown in place of the game's, to look at the page

  protected:
    void _build() override;
    void left() override;

  private:
    const HeadsUpHand* hand() const;
    bool turning_cards() const; // as a showdown does before it tells who wins
    HeadsUpHand as_seen(const HeadsUpHand& hand) const;
    void open_next(); // of what a showdown reveals

    void add_head(const Rival& rival);
    void add_blind_card(const Rival& rival);
    static double gold_edge(const HeadsUpHand& hand, Card card);
    Row* add_hole(std::string_view whose, std::string worth, double size, Colour ink);
    void add_their_cards(const HeadsUpHand& hand);
    void add_board(const HeadsUpHand& hand);
    void add_my_cards(const HeadsUpHand& hand);
    Column* add_action_card(Control* head);
    void add_staked(Column* card, const HeadsUpHand& hand);
    void add_log(const HeadsUpHand& hand);
    void add_answers(const HeadsUpHand& hand); // to a bet
    void add_moves(const HeadsUpHand& hand);
    void add_result(const HeadsUpHand& hand);
    Ui::Callback move(std::string_view action, double amount = 0);
    void show_moves();
    Ui::Callback leave(); // what is still open is lost

    std::string firm_;
    Timer beat_{this, [this] { open_next(); }};
    bool told_ = false;     // who won the showdown
    size_t open_board_ = 0; // the board's cards that lie open
    double can_lose_ = 0;   // the rival, before what is still being revealed
    // What the last build showed: only further cards fly in.
    size_t shown_board_ = 0;
    bool shown_mine_ = false;
    bool shown_theirs_ = false;
};

} // namespace quorvane
