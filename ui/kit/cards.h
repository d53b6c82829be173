// A page's cards. In a narrow window they stand one below the other, in the order of the tree. In a wide one they stand
// where the page's marks say, never where their heights would balance, so nothing moves under the pointer.
#pragma once

#include "scene/containers.h"

#include <vector>

namespace quorvane {

class Cards : public Column {
  public:
    // What the cards from here on are to the page (see ui/kit/screen.h)
    enum class Mark : unsigned char { Head, Main, Beside, Rows };

    static constexpr double WIDEST = 860;       // a column that stands alone
    static constexpr double WIDEST_TWO = 1732;  // both columns together
    static constexpr double DOWN = 12;          // from card to card
    static constexpr double ACROSS = 16;        // between columns
    static constexpr double LEAST_IN_ROW = 560; // the width that each of several equal cards keeps
    static constexpr double TWO_COLUMNS = 1364; // the width from which on marks count

    Cards() : Column(DOWN) {}

    void mark(Mark mark) { marks_.push_back({child_count(), mark}); }
    bool marked() const { return !marks_.empty(); }
    void start_again(); // without cards and marks

    // Where a card stands, also before the layout after a rebuild
    double top_of(const Control& card) const;

    // Keeps the height of what a reader saw, from `top` on, although less may stand there now.
    void keep_room(double top, double height);
    // As the reader goes back up, what lies below is let go.
    void scrolled_to(double top);

  protected:
    double measure_height(double width) const override;
    void arrange() override;

  private:
    // The tree itself knows nothing of marks: its order is the phone's.
    struct Marked {
        int first; // child
        Mark mark;
    };
    struct Seat {
        Control* card;
        Rect place;
    };
    std::vector<Seat> seats(double width) const;

    std::vector<Marked> marks_;
    double kept_top_ = 0;
    double kept_height_ = 0;
};

} // namespace quorvane
