// The base of full pages: a scrolling column of cards, rebuilt as a whole from the game and from what the player chose.
//
//     class LoanScreen : public Screen {
//         using Screen::Screen;
//         void refresh() override {
//             const int offset = begin_rebuild();
//             add_heading("Bank");
//             add_card()->add(Ui::stat_row("Debt", fmt_money(game.debt())));
//             end_rebuild(offset);
//         }
//     };
//     Page* make_loan_screen(Shell& shell) { return make<LoanScreen>(shell); }
//
// A phone shows the cards one below the other, in the order in which they were added. In a wide window such a page is
// one column in the middle, unless it says what belongs together. Each mark holds for what is added after it:
//
//     const int offset = begin_rebuild();
//     begin_head();   // the first row of both columns. On the left: who or what this is, and the money there is
//     add_card()->add(Ui::title("Bank"));
//     begin_beside(); // on the right of it: ways on, tabs and filters
//     add_choices(body->add(Ui::chips(3)), SECTIONS, section);
//     begin_main();   // below both, on the left: what the page is about, a game's table
//     add_statement();
//     begin_beside(); // on the right: what explains or steers it: notes, books, other offers, stake and buttons
//     add_terms();
//     begin_main();   // goes on on the left, below the statement
//     add_history();
//     begin_rows();   // below both columns: equal cards side by side, read from left to right
//     for (const Offer& offer : offers) add_offer(offer);
//     end_rebuild(offset);
//
// A card's parts, too, are told by meaning: see "Parts" below. Only where none of this says it does a page ask for
// two_columns().
//
// Mark by meaning, never by height, and let a section's marks stand in every state of it: then no card changes its
// column while the page is open. What shows only at times (a warning) stands below what is pressed, or in the head.
// Among rows, only cards stand side by side; headings, grids and buttons take a line of their own. A row's cards are
// equally high: Ui::at_foot keeps their buttons level. Ui::chips and Ui::tiles choose their number abreast themselves,
// and pictures of IconView::cover are lower in wide cards. Nothing of this changes a phone's page.
#pragma once

#include "ui/kit/cards.h"
#include "ui/kit/kit.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

namespace quorvane {

class Screen : public Page {
  public:
    using Page::Page;

    static constexpr double MAX_BODY_W = Cards::WIDEST; // of a single column on wide pages
    static constexpr int EDGE_PAD = 18;                 // beside it on narrow ones
    // The page's width from which on its cards stand in two columns
    static constexpr double TWO_COLUMNS = Cards::TWO_COLUMNS + 2 * EDGE_PAD;

    ScrollArea* scroller = nullptr;
    Cards* body = nullptr;

    // Where what is added from here on stands in a wide window.
    void begin_head() { body->mark(Cards::Mark::Head); }
    void begin_main() { body->mark(Cards::Mark::Main); }
    void begin_beside() { body->mark(Cards::Mark::Beside); }
    void begin_rows() { body->mark(Cards::Mark::Rows); }
    // Whether these marks count now. The page is refreshed when that changes.
    bool two_columns() const { return two_columns_; }
    // Whether there is room in each of them for the parts of a card to stand side by side.
    bool wide_columns() const { return wide_columns_; }
    // Whether there is room for a panel beside them (build_side) that stays in sight however far one has scrolled.
    bool panel_beside() const;

    // At the column's end, for the page itself and for the cards that several pages share.
    Column* add_card(Colour fill = Ui::PANEL); // the column inside
    void add_heading(std::string_view text);
    void add_way_back(); // where there is a page below this one

    // --- Parts of a card, or of a column. On a phone they follow each other; a wide window seats them otherwise ---

    // Two halves side by side, where the columns have room for that. Else both are the card itself.
    struct Halves {
        Column* first;
        Column* second;
    };
    Halves halves(Column* card, double apart = 32) const;
    // A picture with names beside it. In a wide window the facts stand there too, so that more cards are seen at once.
    struct Pictured {
        Column* names;
        Column* facts;
    };
    Pictured beside_picture(Column* card, Control* picture, double apart = 16) const;
    // What stands on one line in a wide window, and below each other on a phone.
    Control* in_a_line(Column* column, double apart = 8) const;
    // Where a card goes on: in a wide window on a card of its own in the column beside.
    Column* go_on_beside(Column* card);
    // What tells something, and what is pressed. On a phone one reads down to the buttons; in a wide window they come
    // first, so that nothing they change moves them.
    template <class Tell, class Press> void tell_and_press(Tell tell, Press press) const {
        if (two_columns_) press();
        tell();
        if (!two_columns_) press();
    }
    // Chips with short names and long ones: in a wide window each is as wide as its name, and few lines hold many.
    struct Names {
        Control* chips;
        bool whole;
        Button* add(Button* chip) const { return chips->add(chip)->set_text_clipped(!whole); }
    };
    Names add_names(Control* into, int on_a_phone) const;

    // Raises the room below the column, so that its end can be scrolled above what covers the page's foot.
    void reserve_bottom(double height);

    // A handler that changes something and shows the change. The change itself may not leave the page.
    template <class Change> auto then_refresh(Change change) {
        return [this, change](auto... value) {
            change(value...);
            refresh();
            shell.consumed_redraw();
        };
    }

    // After a turn to another step
    void show_from_top();

    // The card or heading after the first of these is what alerts lead here for.
    void begin_remedy() {
        if (remedy_ < 0) remedy_ = body->child_count();
    }
    void show_remedy() override;

    // A chip for each row of a table with keys and labels. The page keeps the chosen key.
    template <class Rows> void add_choices(Control* chips, const Rows& rows, std::string& chosen) {
        for (const auto& row : rows)
            chips->add(Ui::chip(std::string(row.label), chosen == row.key,
                                then_refresh([&chosen, key = row.key] { chosen = key; })));
    }

    // Choices that are folded away behind one line saying what is chosen.
    Button* fold_chip(std::string_view chosen, bool& open) {
        return Ui::chip(std::string(chosen) + (open ? "  ▲" : "  ▼"), false, then_refresh([&open] { open = !open; }));
    }

  protected:
    // Around each rebuild: the first empties the column, the second puts the reader back to where they were.
    int begin_rebuild();
    void end_rebuild(int offset);

    // A field that scrolls clear of a phone's keyboard. Without a limit of its own it takes what a name may hold.
    static constexpr int LONGEST_NAME = 60;
    TextField* text_field(std::string_view value, std::function<void(std::string)> changed, int max_length = 0,
                          std::string placeholder = {});
    TextField* keyboard_aware(TextField* field);

    // A small card in the column beside a wide page.
    static Column* add_side_card(Column* side, std::string caption);
    void add_month_card(Column* side);                                  // what the month costs
    void add_place_card(Column* side, std::string balance = "Balance"); // the year, the collection and the balance
    // The fans, the fortune or the objective to reach; how near that is stands in it unless the page tells it apart.
    Row* goal_row(bool progress_apart = false);
    void add_balance(Column* card, std::string name); // whether the company can pay its way, while it is run

    void open_wealth(std::string_view section) { shell.open_wealth(section); }

    // Ways out, while the company is overdrawn.
    void add_crisis_banner();
    void offer_loan(Column* card); // for the overdraft and three months, as far as the bank's money helps
    // The scenario's objective, or the goals that win beside the target.
    void add_other_endings();

    void entered() override;
    void resized() override;

  private:
    void fit_column();
    void clear_keyboard(TextField* field);

    Margin* frame_ = nullptr;
    bool two_columns_ = false;
    bool wide_columns_ = false;
    int remedy_ = -1; // its place among the cards
    Weak<Control> keyboard_pad_;
};

} // namespace quorvane
