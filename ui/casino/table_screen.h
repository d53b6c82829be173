// The ring table: the founder and up to five rivals around an oval felt. The rivals' moves wait for the page, which
// makes one at a time, so that the player can follow the hand.
#pragma once

#include "scene/time.h"
#include "simulation/casino/ring_table.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

namespace quorvane {

class TableScreen : public Page {
  public:
    explicit TableScreen(Shell& shell);

    void refresh() override;
    // A bill comes between two hands.
    bool revealing() const override { return (game.table && game.table->phase == "hand") || turning_cards(); }
    bool at_play() const override { return game.table && game.table->phase != "closed"; }
    UnseenPay unseen_pay() const override;

    // The stakes last chosen, for every table to come.
    static inline double small_blind = 0; // 0 until one was chosen
    static inline double buyin = 0;
    static inline int seats = 5; // rivals

    static constexpr double BEAT = 0.7;       // before each move of a rival
    static constexpr double BEAT_CARD = 1.15; // after one that brought a card to the board

  protected:
    void _build() override;
    void left() override;
    void resized() override;

  private:
    // Places a control of this width by its upper middle or by its centre. What it holds decides its height.
    Rect put(Control* control, Vec2 top_middle, double wide);
    Rect put_centred(Control* control, Vec2 centre, double wide);

    // What a wide window has room for
    struct Sizes {
        Vec2 hole; // the founder's cards
        Vec2 board;
        Vec2 shown; // the rivals' at a showdown
        double face;
        double caption; // its text
    };
    const Sizes& sizes() const;

    // --- Before the game ---
    void add_sit_down_card();
    void add_stakes(Column* card);
    void sit_down();

    // --- The table ---
    void add_top_bar();
    void add_rival(int seat);
    void add_centre();
    void add_founder(bool new_hand);
    void add_dealer_button(Vec2 centre);
    void add_actions();
    void add_moves(Row* bar);
    void add_raise_row();
    void add_price_of_leaving();
    std::string caption() const;
    std::string outcome() const; // who won a hand, and with what
    bool turning_cards() const;  // as a showdown does, street by street, before it tells who wins
    // What the player has seen of a seat while the cards still come.
    std::string_view move_of(const TableSeat& seat) const;
    double stack_of(int seat) const;
    double gold_edge(Card card) const; // of the cards that won
    Rect felt() const;
    Vec2 spot_of(int seat) const;

    void act(std::string_view action, double amount = 0);
    void stand_up(); // settles, tells and closes the page
    void show_now();
    void arm_beat();
    void on_beat();
    void open_next(); // of what a showdown reveals

    Control* layer_ = nullptr; // all that a rebuild replaces
    bool raising_ = false;
    double raise_to_ = 0;
    Timer beat_{this, [this] { on_beat(); }};
    double next_beat_ = BEAT;
    // What was dealt by the last build: further cards fly in.
    int shown_hand_ = 0;
    size_t shown_board_ = 0;
    size_t open_board_ = 0; // the board's cards that lie open
    int told_hand_ = 0;     // the last one whose outcome was shown
};

} // namespace quorvane
