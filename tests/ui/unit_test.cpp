/*
 * Drives the page of a single business through the shell: a test puts a unit into the game, opens
 * its page, presses buttons by their text, and then checks both what the page says and what the
 * game state holds. Where a test changes the state directly, it calls redraw() before it reads the
 * page again. UnitTest takes hand-picked situations, while EveryBusinessTest walks through the
 * building catalogue, from the build page over the slots and two months of trade to demolition.
 * Both build on BusinessTest, whose game and shell carry over from step to step within a test, so
 * cash, prices and open screens left by one step are the start of the next.
 */
#include "business.h"

#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/design.h"
#include "catalogue/economy.h"
#include "catalogue/property.h"
#include "simulation/business/building.h"
#include "simulation/business/films.h"
#include "simulation/business/goods.h"
#include "simulation/business/inventions.h"
#include "simulation/business/production.h"
#include "simulation/business/retail.h"
#include "simulation/business/shelves.h"
#include "simulation/business/works.h"
#include "simulation/run/month.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "ui/business/unit_screen.h"
#include "ui/kit/kept_choices.h"

using namespace quorvane;

namespace {

struct UnitTest : BusinessTest {
    // Takes the last text field on the page, so with several fields only that one is reached. The
    // page must hold at least one, because back() has no meaning on an empty vector.
    TextField* field() { return all_of<TextField>(*shell.content).back(); }
};

} // namespace

TEST_F(UnitTest, a_new_shop_is_stocked_and_priced) {
    const Unit& shop = add_unit("shop");
    // Bound by reference, so each later check reads the live price that the last press left
    // behind.
    const UnitSlot& shelf = shop.slots[0];
    open(shop);
    press("Assign product");
    field()->set_text("bread");
    // The signals are emitted by hand beside set_text, so that the page's handlers run as for
    // typed text. field() is asked anew for every step, so no pointer is kept across a handler
    // that might replace the field.
    field()->changed.emit("bread");
    field()->submitted.emit("bread");
    frames();
    const int bread = game.products.find("bread");
    // The price that shoppers expect is the market price times the retail markup. Multiplied by
    // the units wanted in the shop's city, it gives the monthly spending shown beside the product.
    const double expected = game.market_price[static_cast<size_t>(bread)] * Db::RETAIL_MARKUP;
    const double wanted = units_wanted(game, city_of_plot(game, shop.plot), bread);
    EXPECT_TRUE(says(fill("%s / month", fmt_money_short(wanted * expected)))) << "what shoppers spend on it";
    press("Select");
    EXPECT_EQ(shelf.product.product(), bread);

    // The bracket tells how far the price lies from the expected one, so a newly stocked shelf has
    // to start at +0%.
    EXPECT_TRUE(says(fmt_price(expected) + "  (+0%)"));
    press("Undercut 10%");
    EXPECT_NEAR(shelf.price, 0.9 * expected, 0.01);
    press("+");
    // Rounding to whole cents can leave the undercut price up to half a cent above 0.9 * expected.
    // Only a price beyond that margin proves that "+" raised it.
    EXPECT_GT(shelf.price, 0.9 * expected + 0.005);
    game.market_price[static_cast<size_t>(bread)] = 5.075 / Db::RETAIL_MARKUP; // half a cent is rounded up
    press("Match market");
    // Dividing by the markup and multiplying again may land a hair beside 5.075 in floating point;
    // the price has to come out as 5.08 all the same.
    EXPECT_DOUBLE_EQ(shelf.price, 5.08);
    // Looks for a label that starts with the current price and its bracket and has the given
    // colour. The colour goes through Ui::readable first, because the label is expected to carry
    // that shade and not the raw one. The shelf is captured by reference, so each call looks for
    // the price of that moment.
    const auto price_is = [&](Colour colour) {
        return std::ranges::any_of(all_of<Label>(*shell.content), [&](const Label* label) {
            return label->text().starts_with(fmt_price(shelf.price) + "  (") && label->colour() == Ui::readable(colour);
        });
    };
    EXPECT_TRUE(price_is(Ui::GOOD));
    // Tries both sides of the boundary: one cent above the buying price still counts as good, one
    // cent below it as bad.
    for (const auto& [cents, colour] : {std::pair{0.01, Ui::GOOD}, {-0.01, Ui::BAD}}) {
        set_price(game, shop.id, 0, buying_price(game, bread) + cents);
        redraw();
        EXPECT_TRUE(price_is(colour)) << "below what it costs to buy, it loses money: " << cents;
    }
}

TEST_F(UnitTest, a_choice_leads_back_and_the_next_list_begins_by_category) {
    open(add_unit("store"));
    press("Assign product");
    // The heading "FOOD" serves as the sign of the order by category: it is there at first, goes
    // once the list is sorted by spending, and has to be back when the list is opened for the next
    // choice.
    EXPECT_TRUE(says("FOOD"));
    press("Shoppers spend");
    EXPECT_FALSE(says("FOOD"));
    press("Select");
    EXPECT_FALSE(says("Assign to"));
    press("Assign product");
    EXPECT_TRUE(says("FOOD"));
}

TEST_F(UnitTest, the_first_by_what_shoppers_spend_is_what_they_spend_most_on) {
    const Unit& store = add_unit("store");
    open(store);
    press("Assign product");
    press("Shoppers spend");
    press("Select");
    // Money and not units: the units wanted in the store's city times the price expected for each.
    const auto spent = [&](int product) {
        return units_wanted(game, city_of_plot(game, store.plot), product) * expected_price(game, product);
    };
    const int first = store.slots[0].product.product();
    // Compares the chosen product with everything the store may sell, itself included, so the test
    // is for "at most" and a tie for first place passes.
    for (const std::string& id : assignable_for(game, store))
        EXPECT_LE(spent(game.products.find(id)), spent(first)) << id;
}

// Lets the page's own sorting choose the product, by the column that suits the trade, and then
// expects the "Earns most here" line to name that same product. The line is checked twice for each
// type: with the slot filled, by way of "Change", and with it emptied again.
TEST_F(UnitTest, what_is_said_to_earn_most_is_what_the_page_itself_puts_first) {
    for (int month = 0; month < 6; ++month) advance_month(game);
    for (const auto& [type, sort, reason] : {std::tuple{"workshop", "Margin", "with the highest margin."},
                                             {"smallholding", "Margin", "with the highest margin."},
                                             {"mine", "Margin", "with the highest margin."},
                                             {"pharmacy", "Shoppers spend", "by what shoppers spend."}}) {
        const Unit& unit = add_unit(type);
        open(unit);
        press("Assign product");
        press(sort);
        press("Select");
        const std::string_view first = Db::pname(game.products, unit.slots[0].product.product());
        const std::string named = fill("Earns most here: %s, %s", first, reason);
        press("Change");
        EXPECT_TRUE(says(named)) << type << ": " << named;
        press("Clear slot");
        press("Assign product");
        EXPECT_TRUE(says(named)) << type << " without goods: " << named;
    }
}

TEST_F(UnitTest, what_earns_most_is_named_in_one_line_on_a_phone) {
    const std::string longest = "Featherstonehaugh Deluxe 100";
    const Unit& factory = add_unit("factory");
    // Finds the label with exactly this text and measures it: a second line would make it at least
    // twice as high as its text size. The ASSERT leaves only this lambda, which keeps the end
    // iterator from being dereferenced, while the test itself goes on to the next product.
    const auto expect_line = [this](const std::string& text) {
        const auto labels = all_of<Label>(*shell.content);
        const auto line = std::ranges::find(labels, text, &Label::text);
        ASSERT_NE(line, labels.end()) << text;
        EXPECT_LT((*line)->height(), 2 * (*line)->text_size()) << text;
    };
    // Each product in turn is pushed to the top: full technology, enough months for an invention
    // to be finished, and a market price of a million. The list is built before the first pass, so
    // the invention already exists while the handheld is tested, and the handheld keeps its high
    // price in the second pass.
    for (const std::string& id : {std::string("handheld"), invent_product(game, longest, "bread", {})}) {
        game.player().tech[static_cast<size_t>(game.products.find(id))] = 100;
        game.months_elapsed += Db::INVENT_MONTHS;
        game.market_price[static_cast<size_t>(game.products.find(id))] = 1e6;
        open(factory);
        press("Assign product");
        // The short name leaves room for the reason. With the long one the line has to do without
        // it, or it would break into two.
        expect_line(id == "handheld" ? "Earns most here: Handheld Console, with the highest margin."
                                     : "Earns most here: " + longest + ".");
    }
}

TEST_F(UnitTest, what_a_slot_holds_is_not_taken_again) {
    Unit& shop = add_unit("shop");
    assign_slot(game, shop.id, 0, "bread");
    open(shop);
    press("Change");
    // An ASSERT, because the next line goes through the pointer that button() returns.
    ASSERT_TRUE(button("Selected"));
    EXPECT_TRUE(button("Selected")->disabled()) << "its price would be lost";
}

TEST_F(UnitTest, goods_that_wait_for_technology_are_not_said_to_be_missing) {
    open(add_unit("store"));
    press("Assign product");
    const auto search = [&](const char* text) {
        field()->set_text(text);
        field()->changed.emit(text);
        field()->submitted.emit(text);
        frames();
    };
    // Without a search, the products out of reach are only summed up in one closing sentence; the
    // search below has to explain a single one by name.
    EXPECT_TRUE(says(" more take a higher technology."));
    search("laptop");
    EXPECT_TRUE(says("Laptop: that takes technology 60, and yours is 40.0. An R&D Lab raises it."));
    // A product that exists but waits for technology counts as a match. The second search proves
    // the reverse: an unknown name gets the plain answer and no talk of technology.
    EXPECT_FALSE(says("Nothing matches"));
    search("no such thing");
    EXPECT_TRUE(says("Nothing matches"));
    EXPECT_FALSE(says("technology"));

    // For a lab the same threshold is no obstacle but the aim of its work, so the list tells what
    // is unlocked at which level.
    open(add_unit("lab"));
    press("Assign product");
    EXPECT_TRUE(says("Unlocks at 60"));
}

TEST_F(UnitTest, a_new_business_on_a_phone_shows_what_to_do_next) {
    constexpr double BETWEEN_THE_BARS = 1010; // of the phone's height
    open(add_unit("smallholding"));
    ASSERT_TRUE(button("Assign product"));
    EXPECT_LT(button("Assign product")->global_rect().bottom(), BETWEEN_THE_BARS)
        << "What stands above the slots pushes their first button out of sight: let it stand below them.";
}

TEST_F(UnitTest, each_shelf_has_its_own_price) {
    Unit& shop = add_unit("shop");
    assign_slot(game, shop.id, 0, "bread");
    assign_slot(game, shop.id, 1, "soda");
    open(shop);
    // The order matters, as each press has to change the second price. "Match market" can only do
    // so from a price that lies off the market, and the undercut just before it provides one.
    for (const char* text : {"+", "Undercut 10%", "Match market", "−"}) {
        const double first = shop.slots[0].price, second = shop.slots[1].price;
        std::vector<Button*> buttons = all_of<Button>(*shell.content);
        // Keeps the buttons with exactly this text. They stand in the order of the shelves, so
        // index 1 belongs to the second shelf, and the first shelf's price must not move.
        std::erase_if(buttons, [&](const Button* button) { return button->text() != text; });
        ASSERT_GE(buttons.size(), 2u) << text;
        buttons[1]->press();
        frames();
        EXPECT_EQ(shop.slots[0].price, first) << text;
        EXPECT_NE(shop.slots[1].price, second) << text;
    }
}

TEST_F(UnitTest, the_least_price_holds_where_the_highest_would_lie_below_it) {
    Unit& shop = add_unit("shop");
    assign_slot(game, shop.id, 0, "bread");
    // With the market at a tenth of a cent, the highest price allowed falls below one cent. The
    // lower bound of 0.01 has to win then, so that the price goes neither to zero nor to a
    // fraction of a cent.
    game.market_price[static_cast<size_t>(shop.slots[0].product.product())] = 0.001;
    shop.slots[0].price = 0.05;
    open(shop);
    press("−");
    EXPECT_DOUBLE_EQ(shop.slots[0].price, 0.01);
}

TEST_F(UnitTest, a_price_that_can_rise_no_further_says_so) {
    Unit& shop = add_unit("shop");
    assign_slot(game, shop.id, 0, "bread");
    // The highest price is four times the expected one: 4 * 4.991 = 19.964. From 19.90 the step up
    // is stopped there and ends on the whole cent below, 19.96. No further cent fits under the
    // limit, so "+" has to be disabled although 19.96 is still less than 19.964.
    game.market_price[static_cast<size_t>(shop.slots[0].product.product())] =
        4.991 / Db::RETAIL_MARKUP; // the highest is 19.964
    shop.slots[0].price = 19.9;
    open(shop);
    press("+");
    EXPECT_DOUBLE_EQ(shop.slots[0].price, 19.96);
    EXPECT_TRUE(button("+")->disabled());
}

TEST_F(UnitTest, a_made_product_goes_to_the_first_free_shelf) {
    // Kept as an id and looked up when needed, so that nothing rests on a reference staying good
    // when the shop is added.
    const int factory = add_unit("factory").id;
    assign_slot(game, factory, 0, "bread");
    open(*get_unit(game, factory));
    EXPECT_TRUE(says("No store of yours has a free shelf for this."));
    const Unit& shop = add_unit("shop");
    // Soda takes the first shelf, so the first free one is slot 1. The checks below make sure that
    // bread lands there and does not push the soda out.
    assign_slot(game, shop.id, 0, "soda");
    redraw();
    press("Stock it at " + shop.name);
    EXPECT_TRUE(shop.slots[0].product == "soda");
    EXPECT_TRUE(shop.slots[1].product == "bread");
    // Back returns to the factory's page, whose button now leads to the shelf that holds the bread
    // instead of offering to stock it.
    press("‹ Back");
    press("On the shelf at " + shop.name + "  ›");
}

TEST_F(UnitTest, a_name_is_kept_however_its_field_is_left) {
    const Unit& shop = add_unit("shop");
    open(shop);
    // Sets the text and reports the change but does not submit it, which leaves the name pending
    // in the field. The steps below then end that state in different ways.
    const auto type = [&](const std::string& name) {
        field()->set_text(name);
        field()->changed.emit(name);
    };
    type("  The Corner  ");
    field()->submitted.emit("  The Corner  ");
    EXPECT_EQ(shop.name, "The Corner");
    // An empty name is refused: the shop keeps its old one, and the field shows that again.
    type("");
    field()->submitted.emit("");
    EXPECT_EQ(field()->text(), "The Corner") << "the name that holds";
    type("Left by a rebuild");
    // Rebuilding the page throws the field away, so the pending name has to reach the shop before
    // that; the same goes for leaving by "Back" below.
    redraw();
    EXPECT_EQ(shop.name, "Left by a rebuild");
    type("Left with the page");
    press("‹ Back");
    EXPECT_EQ(shop.name, "Left with the page");

    open(shop);
    type("Typed in another run");
    // A changed serial stands for another game having taken the place of this one. A name typed
    // before that must not be written into it, so the shop keeps the name from the step before.
    ++game.run_serial;
    press("‹ Back");
    EXPECT_EQ(shop.name, "Left with the page");
}

TEST_F(UnitTest, a_young_business_is_compared_with_the_months_it_has_been_open) {
    Unit& shop = add_unit("shop");
    // Books a month that holds nothing but this revenue and closes it, so the log grows by known
    // figures without the simulation running.
    const auto close = [&shop](double revenue) {
        shop.fin = {};
        shop.fin.revenue = revenue;
        _fin_close(shop);
    };
    close(100'000);
    open(shop);
    EXPECT_FALSE(says("vs avg")) << "there is nothing to compare the first month with";
    close(50'000);
    redraw();
    // The average covers the two months there are, the latest included: (100,000 + 50,000) / 2 =
    // 75,000, and 50,000 lies 33% below that. Measured against a full year or against the first
    // month alone, the figure would be different.
    EXPECT_TRUE(says("▼ 33% vs avg"));
    press("Last quarter");
    EXPECT_FALSE(says("vs avg"));
}

TEST_F(UnitTest, a_farm_tells_what_its_harvest_brings) {
    const int farm = add_unit("farm").id;
    open(*get_unit(game, farm));
    assign_slot(game, farm, 0, "cotton");
    game.rules.fields.event_mult = 0; // what may cost money, too
    advance_month(game);
    const double cash = game.cash();
    // Only this second month is measured, between the two readings of the cash; with the events'
    // costs at zero, the difference is what the farm brought in.
    advance_month(game);
    redraw();
    const UnitBook& month = get_unit(game, farm)->log.back();
    // Depreciation lowers the profit but moves no cash, so it is taken off before the two are
    // compared.
    const double brought = game.cash() - cash - month.depreciation;
    // The books have to show more than the cash that came in. Without that gap there would be no
    // market's cut for the page to explain.
    ASSERT_LT(brought, month.net);
    EXPECT_NEAR(profit_if_sold(month), brought, 1) << "the books hold whole dollars";
    EXPECT_TRUE(says("Less the market's cut, that is " + fmt_money_short(profit_if_sold(month)) + "."));
    for (const bool loses : {false, true}) {
        Unit& unit = *get_unit(game, farm);
        // With wages of 99,000 the books still show a profit of 1,000, but the market's cut is
        // larger than that, so the note has to turn to the colour for a loss. Without wages the
        // profit outlasts the cut.
        unit.fin = {.revenue = 100'000, .wages = loses ? 99'000.0 : 0}; // a profit all the same
        _fin_close(unit);
        redraw();
        const auto labels = all_of<Label>(*shell.content);
        const auto note = std::ranges::find_if(
            labels, [](const Label* label) { return label->text().starts_with("Less the market's cut"); });
        ASSERT_NE(note, labels.end());
        EXPECT_EQ((*note)->colour() == Ui::readable(Ui::BAD), loses) << (*note)->text();
    }
    // An empty product clears the slot. The month that follows makes nothing and has no note,
    // while the quarter still contains the earlier harvests and therefore keeps it.
    assign_slot(game, farm, 0, "");
    advance_month(game);
    redraw();
    EXPECT_FALSE(says("Less the market's cut")) << "nothing was made";
    press("Last quarter");
    EXPECT_TRUE(says("Less the market's cut"));

    assign_slot(game, farm, 0, "cotton");
    const int mill = add_unit("factory").id;
    // Three lines of fabric use up the farm's cotton, so nothing is left to go to the market and
    // there is no cut to tell of.
    for (const int line : {0, 1, 2}) assign_slot(game, mill, line, "fabric");
    advance_month(game);
    redraw();
    EXPECT_FALSE(says("Less the market's cut")) << "the mill took it all";
}

TEST_F(UnitTest, a_casino_has_a_door_in_its_head_and_one_above_its_floors) {
    open(add_unit("casino"));
    for (const char* door : {"Play the slots here  ›", "Play the slots here"}) {
        press(door);
        // Three screens: the one at the bottom, the business page and the one behind the door.
        // Popping the last returns to the business page, where the second door is tried.
        EXPECT_EQ(shell.stack.size(), 3u) << door;
        shell.pop_screen();
        frames();
    }
}

TEST_F(UnitTest, closing_takes_two_taps_and_brings_what_the_button_says) {
    const int older = add_unit("shop").id;
    const Unit& shop = add_unit("shop");
    const int id = shop.id;
    // Both are read before the first tap, since the unit is gone after the second.
    const double value = salvage_value(shop), cash = game.cash();
    open(shop);
    press("Close this business");
    // The page is rebuilt between the two taps, so the question must survive a redraw and not fall
    // back to its first wording.
    redraw();
    press("Confirm: close and sell for " + fmt_money(value));
    EXPECT_FALSE(get_unit(game, id));
    // An older shop of the same type is there to show that the right one is sold.
    EXPECT_TRUE(get_unit(game, older));
    EXPECT_NEAR(game.cash(), cash + value, 0.01);
    EXPECT_EQ(shell.stack.size(), 1u);
}

TEST_F(UnitTest, a_subsidiary_is_watched_but_not_steered) {
    const int id = add_unit("store").id;
    assign_slot(game, id, 0, "bread");
    spin_off();
    // Looked up again by id, because the spin-off has put the store under another company.
    open(*get_unit(game, id));
    EXPECT_TRUE(says("SUBSIDIARY"));
    EXPECT_TRUE(says("Run by Daughter Ltd"));
    EXPECT_TRUE(says("Shoppers expect"));
    for (const char* text : {"Change", "Assign product", "Match market", "−", "Close this business"})
        EXPECT_FALSE(button(text)) << text;
    // With no text field on the page, the name cannot be changed either.
    EXPECT_TRUE(all_of<TextField>(*shell.content).empty());
}

TEST_F(UnitTest, pages_of_a_closed_business_say_so_or_leave) {
    const int id = add_unit("shop").id;
    open(*get_unit(game, id));
    press("Assign product");
    // The business goes while two of its pages are open, its own and the picker above it. The
    // picker says so, and a single "Back" has to clear both, which leaves one screen on the stack
    // and not two.
    demolish(game, id);
    redraw();
    EXPECT_TRUE(says("This business no longer exists."));
    press("‹ Back");
    EXPECT_EQ(shell.stack.size(), 1u);
}

// --- Every kind of building ---

namespace {

// Helpers that work through the pages as a player would: build_from_page puts up the building,
// fill_slots gives each empty slot something to do, and texts reads what the page then shows.
struct EveryBusinessTest : BusinessTest {
    // From the build page of the first free plot; its business page comes next.
    const Unit& build_from_page(const Db::BuildCat& category, std::string_view type) {
        shell.push_screen(make_build_screen(shell, free_plots(game).front()));
        frames();
        press("All types  ·  by cost  ▼");
        press("Category");
        press(category.name);
        // The list may hold back its last few offers behind a button that names their number.
        // Whichever of these buttons is there gets pressed, because the index below only fits when
        // every offer of the category is on the page.
        for (const char* more : {"Show the last 1", "Show the last 2", "Show the last 3", "Show the last 4"})
            if (button(more)) press(more);
        // The offers stand in the order of the category's types, so the place of the type there is
        // also the place of its "Build here" button.
        const auto place = std::ranges::find(category.types, type) - category.types.begin();
        std::vector<Button*> offers = all_of<Button>(*shell.content);
        std::erase_if(offers, [](const Button* offer) { return offer->text() != "Build here"; });
        EXPECT_EQ(offers.size(), category.types.size());
        offers.at(static_cast<size_t>(place))->press();
        kept_choices(game) = {}; // the next page lists everything again
        frames();
        return game.player().units.back();
    }

    // Picks something for each slot, as each trade lets one.
    void fill_slots(const Unit& unit) {
        // The buttons that open a picker for an empty slot, each trade with its own wording. Where
        // none is on the page, the slots are filled by chips instead.
        constexpr std::string_view DOORS[] = {"Assign product", "Start a project", "Launch a feed", "Take an account",
                                              "Appoint someone"};
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) {
            if (!unit.slots[slot].product.empty()) continue;
            const auto door = std::ranges::find_if(DOORS, [this](std::string_view text) { return button(text); });
            if (door == std::end(DOORS)) {
                // The chips stand under each slot, so this slot's is the next of its name.
                const std::vector<std::string> lines = assignable_for(game, unit);
                const std::string& line = lines[slot % lines.size()];
                const Film* film = film_by_id(game, line);
                const std::string name(film ? film->name : line_text(unit.type, line).name);
                std::vector<Button*> chips = all_of<Button>(*shell.content);
                std::erase_if(chips, [&](const Button* chip) { return !chip->text().starts_with(name); });
                chips.at(slot)->press();
                frames();
                continue;
            }
            press(*door);
            // Tried in this order because the first choice may lead to a page that offers one of
            // the next.
            for (const std::string_view choice : {"See who is available", "Select", "Choose"})
                if (button(choice)) press(choice);
            // Only the first candidate is hired. The loop has to end there, as the press may
            // rebuild the page and leave the other pointers in the list dangling.
            for (Button* hire : all_of<Button>(*shell.content))
                if (hire->text().starts_with("Hire ")) {
                    hire->press();
                    break;
                }
            frames();
            redraw();
        }
    }

    std::vector<std::string> texts() {
        std::vector<std::string> all;
        // Collects the visible, non-empty texts of the topmost screen in tree order. The order
        // matters: the test below finds a figure as the text right after its caption.
        for (const Control* control : all_controls(*shell.stack.back()))
            if (control->visible_in_tree() && !read(*control).text.empty()) all.push_back(read(*control).text);
        return all;
    }
};

// What the page of a filled business lets its owner see or do, by the kind that its row names.
std::string_view promised(Db::Kind kind) {
    // There is no default, so a compiler that checks enum switches can point out a kind that was
    // forgotten. NONE drops through to a sentence that no page should contain, which makes the
    // check fail with a hint at what the catalogue row needs.
    switch (kind) {
    case Db::Kind::SHOP:
        return "Match market";
    case Db::Kind::MAKER:
        return "Produced last month";
    case Db::Kind::LAB:
        return "Monthly research budget";
    case Db::Kind::HEAD_OFFICE:
        return "RUNS FOR YOU";
    case Db::Kind::AI_LAB:
        return "Change project";
    case Db::Kind::SOCIAL:
        return "AD LOAD";
    case Db::Kind::AGENCY:
        return "Change account";
    case Db::Kind::CASINO:
        return "House edge";
    case Db::Kind::CAFE:
        return "Covers last month";
    case Db::Kind::RESTAURANT:
        return "Reputation";
    case Db::Kind::WELLNESS:
        return "Monthly training budget";
    case Db::Kind::CINEMA:
        return "BOOK A TITLE";
    case Db::Kind::BANK:
        return "Deposit rate";
    case Db::Kind::INSURER:
        return "Float allocated";
    case Db::Kind::FUND:
        return "Under management";
    case Db::Kind::LETTINGS:
    case Db::Kind::HOUSING:
    case Db::Kind::HOTEL:
        return "Occupancy";
    case Db::Kind::SOFTWARE:
        return "In development";
    case Db::Kind::TV:
        return "Net last month";
    case Db::Kind::WORKS:
        return "Runs itself";
    case Db::Kind::CORPORATE:
        return "Turnover";
    case Db::Kind::NONE:
        break;
    }
    return "a .kind in its row of the catalogue";
}

// What each slot tells of its month, by the caption in front of it.
struct SlotFigure {
    std::string_view caption;
    // A plain function pointer, so the lambdas in the table must not capture anything.
    std::string (*of)(const UnitSlot& slot);
};
// Named once because several trades show the same field under captions of their own.
constexpr auto REVENUE = [](const UnitSlot& slot) { return fmt_money(slot.revenue); };
constexpr SlotFigure SLOT_FIGURES[] = {
    {"Sold last month", [](const UnitSlot& slot) { return fmt_int(slot.sold) + " units"; }},
    {"Revenue", REVENUE},
    {"Produced last month", [](const UnitSlot& slot) { return fmt_int(slot.made) + " units"; }},
    {"Progress last month", [](const UnitSlot& slot) { return fill("+%.2f", slot.util); }},
    {"Actual take", REVENUE},
    {"Net last month", REVENUE},
    {"Covers last month",
     [](const UnitSlot& slot) { return fill("%s of %s wanted", fmt_int(slot.sold), fmt_int(slot.made)); }},
    {"Left after ingredients", REVENUE},
    {"Takings last month", REVENUE},
    {"Take last month", REVENUE},
    {"Earning", [](const UnitSlot& slot) { return REVENUE(slot) + " a month"; }},
    {"Audience",
     [](const UnitSlot& slot) {
         // The field has two meanings: above 1 it is a number of users, up to 1 a share of the
         // ceiling, so 0.25 reads "25%". The small addition keeps a product such as 0.29 * 100,
         // which comes out just under 29 in floating point, from being cut to 28.
         return slot.audience > 1 ? fmt_int(slot.audience) + " users"
                                  : fill("%d%% of its ceiling", slot.audience * 100 + 1e-6);
     }},
};

} // namespace

TEST_F(EveryBusinessTest, is_built_filled_and_run_from_its_pages) {
    int seen = 0;
    for (const Db::BuildCat& category : Db::BUILD_CATS) {
        for (const std::string_view type : category.types) {
            SCOPED_TRACE(type);
            ++seen;
            // Refilled for each type, so that no building, stock or salary fails for lack of
            // money.
            game.player().cash = 1e13;
            // Only the id is kept, and the unit is looked up again after the steps that may change
            // the list of units.
            const int id = build_from_page(category, type).id;
            ASSERT_EQ(get_unit(game, id)->type, type);
            EXPECT_TRUE(says(plot_label(game, get_unit(game, id)->plot)));
            fill_slots(*get_unit(game, id));
            for (const UnitSlot& slot : get_unit(game, id)->slots) EXPECT_FALSE(slot.product.empty());
            if (Button* more = button("+"); more && !more->disabled()) press("+"); // of a price, a budget or a salary
            // The page speaks of last month, so months have to be closed before there are figures
            // to compare.
            for (int month = 0; month < 2; ++month) advance_month(game);
            redraw();

            const Unit& unit = *get_unit(game, id);
            const std::vector<std::string> shown = texts();
            // Returns the text behind the given occurrence of a caption, counted from 0. The count
            // goes down only where the caption matches, because && stops before it otherwise. A
            // missing caption, or one with nothing after it, gives an empty string.
            const auto after = [&shown](std::string_view caption, size_t place = 0) -> std::string {
                for (size_t i = 0; i + 1 < shown.size(); ++i)
                    if (shown[i] == caption && place-- == 0) return shown[i + 1];
                return "";
            };
            EXPECT_TRUE(says(promised(unit.type.kind()))) << "The page lacks: " << promised(unit.type.kind());
            // A building without slots has a plainer page with full amounts; the others show
            // shortened ones under captions in capitals.
            if (unit.slots.empty()) {
                EXPECT_EQ(after("Took last month"), fmt_money(unit.log.back().revenue));
                EXPECT_EQ(after("Upkeep"), "-" + fmt_money(unit.log.back().upkeep));
            } else {
                EXPECT_EQ(after("REVENUE"), fmt_money_short(unit.log.back().revenue));
                EXPECT_EQ(after("PROFIT"), fmt_money_short(unit.log.back().net));
                EXPECT_EQ(after("UPKEEP (MO)"), fmt_money_short(charged_upkeep(game, unit)));
                EXPECT_EQ(after("BOOK VALUE"), fmt_money_short(unit.book));
            }
            for (const SlotFigure& figure : SLOT_FIGURES) {
                // A trade shows only some of these captions, and the others are skipped. Where one
                // appears, it has to appear once for each slot, in the order of the slots.
                if (after(figure.caption).empty()) continue;
                for (size_t slot = 0; slot < unit.slots.size(); ++slot)
                    EXPECT_EQ(after(figure.caption, slot), figure.of(unit.slots[slot])) << figure.caption;
            }
            // The page is left before its unit goes, and the demolition clears the ground for the
            // next type.
            press("‹ Back");
            demolish(game, id);
        }
    }
    // Catches a building that is missing from the categories of the build page, which would
    // otherwise go untested without notice.
    EXPECT_EQ(seen, std::ssize(Db::BUILDINGS));
    EXPECT_LE(Db::BUILDINGS.size(), MOST_BUILDING_TYPES) << "Raise MOST_BUILDING_TYPES.";
}

TEST_F(UnitTest, a_bank_shows_its_book_and_takes_capital) {
    Unit& bank = add_unit("bank");
    // Loans of 100 million make the ratio easy to read: capital / 100e6 in percent is capital /
    // 1e6, so 12 million would show as 12.0%.
    bank.loans = 100e6;
    bank.frozen = true;
    // The page is expected to reckon this rate as "market", as the sentence on the savers shows
    // further down.
    bank.rate = "of old";
    const double capital = bank.capital;
    open(bank);
    EXPECT_TRUE(says(fill("%.1f%%  (8%% required)", capital / 1e6)));
    EXPECT_TRUE(says("New capital seldom comes back: close it."));
    EXPECT_FALSE(says("Savers get")) << "there are none yet";
    bank.deposits = 20e6;
    redraw();
    EXPECT_TRUE(says(fill("Savers get %s a month.", fmt_money(20e6 * Db::bank_rate("market").monthly))));
    press("Generous");
    EXPECT_EQ(bank.rate, "generous");
    // Less cash than the button offers: only the 3 million at hand go in, not 10.
    game.player().cash = 3e6;
    press("Inject $10M");
    EXPECT_DOUBLE_EQ(bank.capital, capital + 3e6);
    EXPECT_TRUE(says(fmt_money(capital + 3e6)));

    game.player().cash = 50e6;
    stage.set_size({720, 5000}); // all of it in reach
    frames(60);                  // the page was read
    // The second click of the pair must not pay again: 3 + 2 gives 5 million above the start,
    // where two payments would give 7.
    double_click(*button("Inject $2M"));
    EXPECT_DOUBLE_EQ(bank.capital, capital + 5e6) << "it comes back only with the bank's end";
}

TEST_F(UnitTest, a_building_of_desks_tells_why_it_loses_money) {
    Unit& insurer = add_unit("insurance");
    const auto lines = assignable_for(game, insurer);
    // Starts at slot 1, so exactly one desk stays empty for the first message.
    for (size_t slot = 1; slot < insurer.slots.size(); ++slot) assign_slot(game, insurer.id, int(slot), lines[slot]);
    // The net is 20,000 - 15,000 - 10,000 = -5,000. Without depreciation the insurer still keeps
    // 5,000, the sum that the page has to name once all desks are filled.
    insurer.fin = {.revenue = 20'000, .upkeep = 15'000, .depreciation = 10'000, .net = -5000};
    open(insurer);
    EXPECT_TRUE(says(fill("1 of these %d desks is empty.", std::ssize(insurer.slots))));
    EXPECT_TRUE(says(fmt_money(-5000)));
    assign_slot(game, insurer.id, 0, lines[0]);
    redraw();
    EXPECT_TRUE(says(fmt_money(5000))) << "what it kept";
    // Now even the cash falls short, 20,000 against 25,000. Still, no verdict is due until each
    // desk has worked, which the sold figures set below stand for.
    insurer.fin.upkeep = 25'000;
    redraw();
    EXPECT_FALSE(says("Every desk is running")) << "the last one was opened today";
    for (UnitSlot& desk : insurer.slots) desk.sold = 1;
    redraw();
    EXPECT_TRUE(says("Every desk is running and it still costs more than it makes. The money that they work with"));
    // One desk that loses money by itself changes the advice from the general explanation to
    // selling.
    insurer.slots[0].revenue = -1;
    redraw();
    EXPECT_TRUE(says("good years seldom make up for it. Sell the site."));
    assign_slot(game, insurer.id, 0, "");
    // Opening another stream is recommended at an economy of 0.95 but not at 0.85, where a new
    // desk would start in a slump.
    for (const auto& [economy, told] : {std::pair{0.95, true}, {0.85, false}}) {
        game.economy = economy;
        redraw();
        EXPECT_EQ(says("opening a stream costs nothing"), told) << economy;
    }
    insurer.slots[1].revenue = -1;
    redraw();
    EXPECT_TRUE(says("good years seldom make up for it. Sell the site.")) << "an empty desk is no reason for silence";
    assign_slot(game, insurer.id, 0, lines[0]);
    // 26,000 against 25,000 leaves 1,000 in cash, even if depreciation turns the books to a loss,
    // so the advice to sell has to go.
    insurer.fin.revenue = 26'000;
    redraw();
    EXPECT_FALSE(says("Every desk is running")) << "whoever sold the site would lose what it earns";
}

TEST_F(UnitTest, a_corporation_at_full_work_tells_its_own_reason_for_a_loss) {
    struct Case {
        std::string_view type;
        double lean, upkeep;
        std::string_view reason;
    };
    // Each row isolates one reason. The telecom rows differ only in the economy's lean, the golf
    // course rows only in upkeep: against a revenue of 1, a billion is beyond any boom, while 2 is
    // a gap that better times can close.
    constexpr Case CASES[] = {{"telecom", -0.004, 1e9, "this run has no boom to wait for"},
                              {"telecom", 0, 1e9, "It earns more with each business that the company runs"},
                              {"golf_course", 0, 1e9, "the land is too dear for what it earns here"},
                              {"golf_course", 0, 2, "That is the cycle, not the building"}};
    for (const auto& [type, lean, upkeep, reason] : CASES) {
        game.rules.fields.econ_bias = lean;
        Unit& unit = add_unit(type);
        const auto streams = assignable_for(game, unit);
        for (size_t slot = 0; slot < unit.slots.size(); ++slot) {
            assign_slot(game, unit.id, static_cast<int>(slot), streams[slot]);
            // Marks the desk as having worked, since the page gives its reasons only for a
            // business at full work.
            unit.slots[slot].sold = 1;
        }
        unit.fin = {.revenue = 1, .upkeep = upkeep};
        open(unit);
        EXPECT_TRUE(says(reason)) << type;
    }
}

TEST_F(UnitTest, a_corporation_that_runs_one_stream_twice_says_what_that_costs) {
    Unit& links = add_unit("golf_course");
    const auto streams = assignable_for(game, links);
    for (const int slot : {0, 1}) assign_slot(game, links.id, slot, streams[0]);
    assign_slot(game, links.id, 2, streams[1]);
    open(links);
    EXPECT_TRUE(says("The same stream draws only 60% as much at each further desk."));
    // Replaces the repeated stream, so all three desks differ and the warning has to go.
    assign_slot(game, links.id, 1, streams[2]);
    redraw();
    EXPECT_FALSE(says("The same stream draws only"));
}

TEST_F(UnitTest, the_picker_compares_what_a_line_can_make) {
    const Unit& factory = add_unit("factory");
    // Fills every line but the first, so "Assign product" can only mean slot 0, which the checks
    // read.
    for (int slot = 1; slot < std::ssize(factory.slots); ++slot) assign_slot(game, factory.id, slot, "steel");
    open(factory);
    press("Assign product");
    EXPECT_TRUE(says(fill("Showing all %d", std::ssize(assignable_for(game, factory)))));
    // Takes the top row of the list as it is sorted now, reads which product that was, and opens
    // the picker again for the next step. It returns the capacity a factory line has for that
    // product.
    const auto first_selected = [&] {
        press("Select");
        const int product = factory.slots[0].product.product();
        press("Change");
        return Db::slot_capacity(game.products, product, "factory");
    };
    press("Capacity");
    const double most = first_selected();
    // The reopened list begins by category again, so the sorting has to be chosen anew; pressing
    // "High to low" then turns it round, and the top row must hold a smaller capacity.
    press("Capacity");
    press("High to low");
    EXPECT_LT(first_selected(), most);
    press("Clear slot");
    EXPECT_TRUE(factory.slots[0].product.empty());

    open(add_unit("farm"));
    press("Assign product");
    // A farm grows its goods from nothing bought, so the picker says so in place of ingredients
    // and gives no estimated margin.
    EXPECT_TRUE(says("none (raw material)"));
    EXPECT_FALSE(says("Est. margin"));
}
