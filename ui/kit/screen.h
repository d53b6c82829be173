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
#pragma once

#include "ui/kit/kit.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

namespace quorvane {

class Screen : public Page {
  public:
    using Page::Page;

    static constexpr double MAX_BODY_W = 860;   // the column's width on wide pages
    static constexpr int EDGE_PAD = 18;         // beside it on narrow ones
    static constexpr double TWO_COLUMNS = 1400; // the page's width from which on its cards stand in two columns

    ScrollArea* scroller = nullptr;
    Column* body = nullptr;

    // At the column's end, for the page itself and for the cards that several pages share.
    Column* add_card(Colour fill = Ui::PANEL); // the column inside
    void add_heading(std::string_view text);
    void add_way_back(); // where there is a page below this one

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
    Row* goal_row();                                                    // the fans or the fortune to reach
    Row* balance_row(std::string name);                                 // whether the company can pay its way

    void open_wealth(std::string_view section) { shell.open_wealth(section); }

    // Ways out, while the company is overdrawn.
    // Whether credit or pocket money is worth offering: it is real money, or fills the hole, or pays a month's bill.
    bool helps(double sum) const;
    void add_crisis_banner();
    void offer_loan(Column* card); // for the overdraft and three months, as far as the bank's money helps
    // The scenario's objective, or the goals that win beside the target.
    void add_other_endings();

    void entered() override;
    void resized() override { fit_column(); }

  private:
    void fit_column();
    void clear_keyboard(TextField* field);

    Margin* frame_ = nullptr;
    Weak<Control> keyboard_pad_;
};

} // namespace quorvane
