// What a business's page says of each trade, one function for each kind of card:
//
//     void _salary_card(const Business& shop) {
//         Column* card = shop.page.add_card();
//         card->add(Ui::sell_button("Fire them", shop.page.then_refresh([&page = shop.page] { … })));
//     }
//
// Handlers outlive the rebuild: they keep the page, ids and slot numbers, never the business.
#pragma once

#include "simulation/state/game.h"
#include "ui/business/unit_screen.h"

namespace quorvane {

// A business while its page is being rebuilt.
struct Business {
    UnitScreen& page;
    const Unit& unit;
    const Company& co; // whose stock, quality and people it uses
    bool mine;         // else a subsidiary's, to be watched but not steered

    const UnitSlot& slot(int index) const { return unit.slots[static_cast<size_t>(index)]; }
    // More than three, which is a wide window's usual row: their cards say less there, so that all are seen almost at
    // once.
    bool many_slots() const { return page.wide_columns() && unit.slots.size() > 3; }
};

// --- The card of one slot; `card` is new and empty ---

using SlotCard = void(const Business& business, int slot, Column* card);

SlotCard _store_slot, _prod_slot, _lab_slot;   // products: ui/business/unit_products.cpp
SlotCard _exec_slot;                           // a headquarters' posts: ui/business/hq_cards.cpp
SlotCard _ai_slot, _social_slot, _agency_slot; // what the slot picker fills: ui/business/office_cards.cpp
SlotCard _menu_slot;                           // all that pick from a fixed menu: ui/business/menu_shelves.cpp
Label* training_note();                        // for rooms whose people can be trained

// A figure whose caption is never cut: where a line has too little room for both, the value gets a little smaller.
Row* whole_row(std::string caption, std::string value, Colour colour = Ui::TEXT, double size = Ui::FONT_S);
// Why there was too little to sell: the month's money had gone elsewhere.
void add_spent_money(const Business& business, std::string_view goods, Column* card);

// --- Cards on the whole building; each adds itself to the page ---

void _salary_card(const Business& hq); // ui/business/hq_cards.cpp
void _appointment(const Business& hq); // of the post that is being filled, in the place of all posts

// ui/business/unit_books.cpp
void _shut_card(const Business& business); // whether an event keeps or kept its doors shut
void _bank_overview(const Business& bank);
void _utility_card(const Business& business);     // for buildings without slots
void _book_bottom_line(const Business& business); // nothing where no desks pay for the building

} // namespace quorvane
