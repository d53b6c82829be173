/*
 * Checks the cards of single buildings: what a slot offers, what a press does to the game, and
 * which warnings follow. A test adds a building, fills or empties its slots through assign_slot,
 * opens its page, and then compares the labels with the state of the game. Money troubles are
 * staged by setting the company's budget or cash and running one monthly tick such as
 * _tick_production. A change made behind the page shows after redraw(), so that call stands
 * between a change in the game and the check of its text.
 */
#include "business.h"

#include "catalogue/corporate.h"
#include "catalogue/people.h"
#include "simulation/business/building.h"
#include "simulation/business/production.h"
#include "simulation/business/retail.h"
#include "simulation/business/services.h"
#include "simulation/business/shelves.h"
#include "simulation/company/executives.h"
#include "simulation/company/month_end.h"
#include "simulation/run/alerts.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"

#include <cmath>

namespace quorvane {
namespace {

// Buttons are matched by their whole text on the topmost page. ASSERT_GE leaves just this helper
// when there are fewer than two, so the checks of the calling test still run.
struct UnitCardsTest : BusinessTest {
    // The button of the second slot that has one.
    void press_second(std::string_view text) {
        std::vector<Button*> buttons = all_of<Button>(*shell.stack.back());
        std::erase_if(buttons, [&](const Button* button) { return button->text() != text; });
        ASSERT_GE(buttons.size(), 2u) << text;
        buttons[1]->press();
        frames();
    }
};

// --- Buildings with a menu ---

TEST_F(UnitCardsTest, every_menu_is_offered_in_the_words_of_its_trade) {
    // The words that one trade uses for a slot, for an empty slot and for the choice, and a figure
    // that appears once something runs there.
    struct Case {
        std::string_view type, slot, empty, choose, figure;
    };
    constexpr Case CASES[] = {
        {"casino", "Floor 1", "Empty", "SET THIS FLOOR TO", "House edge"},
        {"bank", "Desk 1", "Unstaffed", "LEND TO", "Defaults, good times"},
        {"cafe", "Station 1", "Not serving yet", "SERVE", "Ticket"},
        {"restaurant", "Station 1", "Not serving yet", "SERVE", "Covers last month"},
        {"spa", "Room 1", "Closed", "FIT OUT AS", "Therapist skill"},
        {"gym", "Floor 1", "Closed", "FIT OUT AS", "Therapist skill"},
        {"hospital", "Ward 1", "Closed", "FIT OUT AS", "Therapist skill"},
        {"insurance", "Line 1", "Unstaffed", "UNDERWRITE", "Float allocated"},
        {"fund", "Mandate 1", "Unstaffed", "RUN IT AS", "Under management"},
        {"apartments", "Floor 1", "Unlet", "FIT OUT AS", "Occupancy"},
        {"office", "Floor 1", "Unlet", "FIT OUT AS", "Occupancy"},
        {"housing", "Floor 1", "Unlet", "FIT OUT AS", "Occupancy"},
        {"hotel", "Floor 1", "Unlet", "FIT OUT AS", "Occupancy"},
        {"software", "Product 1", "No project", "BUILD", "In development"},
        {"tv", "Slot 1", "Off air", "PROGRAM", "of its ceiling"},
    };
    const auto check = [this](const Case& trade) {
        SCOPED_TRACE(trade.type);
        const Unit& unit = add_unit(trade.type);
        // A new building may come with its slots filled, so they are emptied first. Otherwise the
        // words for an empty slot would be missing and the figure would be there too early.
        for (int slot = 0; slot < std::ssize(unit.slots); ++slot) assign_slot(game, unit.id, slot, "");
        open(unit);
        for (const std::string_view text : {trade.slot, trade.empty, trade.choose}) EXPECT_TRUE(says(text)) << text;
        EXPECT_FALSE(says(trade.figure));
        for (Button* found : all_of<Button>(*shell.stack.back())) {
            const double width = std::ceil(found->width());
            // With clipping off, a button asks for the width of its full text. That must fit the
            // width it was given, rounded up so that a fraction of a pixel does not count as a
            // cut. Clipping is then put back.
            EXPECT_LE(found->set_text_clipped(false)->min_width(), width) << found->text() << " is cut";
            found->set_text_clipped(true);
        }
        // Tries each choice in turn in the first slot; the unit is read through the same
        // reference, so it shows the change at once.
        for (const std::string& id : assignable_for(game, unit)) {
            const LineText line = line_text(trade.type, id);
            press(line.name);
            EXPECT_TRUE(unit.slots[0].product == id);
            EXPECT_TRUE(says(line.desc)) << id;
            EXPECT_TRUE(says(trade.figure));
        }
        press("‹ Back");
        demolish(game, unit.id);
    };
    for (const Case& trade : CASES) check(trade);
    // The corporate trades share one set of words, so their cases are made from the catalogue and
    // a trade added there is tested too.
    for (const Db::CorpBook& book : Db::CORP_LINES)
        check({book.id, "Stream 1", "Unstaffed", "OPEN A STREAM", "Turnover"});
}

TEST_F(UnitCardsTest, choosing_what_already_runs_keeps_its_progress) {
    Unit& studio = add_unit("software");
    assign_slot(game, studio.id, 0, "erp");
    // Just below 0.8, yet the card has to say 80%, so plain truncation to 79% would fail. The
    // value set next, just below 1, must still read 99%, because the project is not finished.
    studio.slots[0].progress = 8 * 0.1 - 1e-12; // as tenths add up
    open(studio);
    EXPECT_TRUE(says("80%  ($220,000/mo burn)"));
    studio.slots[0].progress = 1 - 1e-12;
    redraw();
    EXPECT_TRUE(says("99%  ($220,000/mo burn)")) << "one more month";
    press("Business Suite");
    // Pressing the product that already runs leaves its progress alone; the other product, pressed
    // next, starts from 0.
    EXPECT_GT(studio.slots[0].progress, 0.79);
    press("Mobile Game");
    EXPECT_EQ(studio.slots[0].progress, 0);
}

TEST_F(UnitCardsTest, an_insurer_swaps_a_line_that_another_desk_runs) {
    const Unit& insurer = add_unit("insurance");
    const std::vector<std::string> lines = assignable_for(game, insurer);
    for (int slot = 0; slot < 2; ++slot) assign_slot(game, insurer.id, slot, lines[static_cast<size_t>(slot)]);
    open(insurer);
    // The first desk asks for the line of the second. Neither desk is left empty: the two lines
    // change places.
    press(line_text("insurance", lines[1]).name);
    EXPECT_TRUE(insurer.slots[0].product == lines[1]);
    EXPECT_TRUE(insurer.slots[1].product == lines[0]);
}

TEST_F(UnitCardsTest, a_cinema_tells_hype_from_what_audiences_say) {
    // One film in its opening month, one three months old and one that is gone. Their hype and
    // quality differ so that the stars cannot be mistaken: hype 1.85 gives five stars and 0.1
    // gives one, while quality 1.2 gives three.
    game.films = {Film{.id = "film:1", .name = "New One", .hype = 1.85, .quality = 1, .age = 0},
                  Film{.id = "film:2", .name = "Old One", .hype = 0.1, .quality = 1.2, .age = 3},
                  Film{.id = "film:3", .name = "Gone One", .gone = true}};
    open(add_unit("cinema"));
    EXPECT_FALSE(says("Gone One"));
    press("New One   ·   hype ★★★★★");
    EXPECT_TRUE(says("opening month"));
    EXPECT_TRUE(says("60%"));
    // In the opening month there is no word from audiences yet; the older film below does show it.
    EXPECT_FALSE(says("Audiences say"));
    press("Old One   ·   hype ★☆☆☆☆   ·   out 3 mo");
    EXPECT_TRUE(says("3 months"));
    EXPECT_TRUE(says("40%"));
    EXPECT_TRUE(says("★★★☆☆"));
}

TEST_F(UnitCardsTest, a_room_is_trained_within_its_budget) {
    Unit& gym = add_unit("gym");
    assign_slot(game, gym.id, 0, assignable_for(game, gym)[0]);
    // Leaves a single room in use, so that there is one "+" to press and to look up.
    for (size_t slot = 1; slot < gym.slots.size(); ++slot) gym.slots[slot].product.clear();
    open(gym);
    press("+");
    EXPECT_EQ(gym.slots[0].budget, 35'000);
    // Sets the budget to its upper end directly instead of pressing "+" many times.
    gym.slots[0].budget = 300'000;
    redraw();
    EXPECT_TRUE(button("+")->disabled());
}

TEST_F(UnitCardsTest, each_slot_has_an_amount_of_its_own) {
    struct Case {
        std::string_view type;
        // A pointer to the member that the buttons change, so one loop covers both budgets and
        // advertising load.
        double UnitSlot::* amount;
    };
    for (const auto& [type, amount] :
         {Case{"lab", &UnitSlot::budget}, {"gym", &UnitSlot::budget}, {"social", &UnitSlot::load}}) {
        Unit& unit = add_unit(type);
        // Both slots run the same thing, so a mix-up between them would show in the amounts and
        // nowhere else.
        for (const int slot : {0, 1}) assign_slot(game, unit.id, slot, assignable_for(game, unit)[0]);
        const double first = unit.slots[0].*amount, second = unit.slots[1].*amount;
        open(unit);
        press_second("+");
        EXPECT_EQ(unit.slots[0].*amount, first) << type;
        EXPECT_GT(unit.slots[1].*amount, second) << type;
    }
}

TEST_F(UnitCardsTest, a_factory_without_money_says_so) {
    // The id is kept and the unit looked up later, so nothing depends on where the farm is stored
    // while other units are added.
    const int farm = add_unit("farm").id;
    assign_slot(game, farm, 0, "cotton");
    Unit& factory = add_unit("factory");
    assign_slot(game, factory.id, 0, "bread");
    // With no budget the factory's line is not paid for, and the month's wages are those of the
    // farm alone. The card of the factory names that sum as what was paid first.
    game.player().budget = 0;
    open(factory);
    EXPECT_FALSE(says("No money left")) << "its first month is still to come";
    _tick_production(game, game.player());
    redraw();
    const double wages = get_unit(game, farm)->fin.wages;
    EXPECT_TRUE(says("! No money left for this line's wages and materials this month."));
    EXPECT_TRUE(says(fmt_money(full_work(game, game.player(), &factory.slots[0]).line)));
    EXPECT_TRUE(says("Production, paid first"));
    EXPECT_TRUE(says(fmt_money(wages)));
    EXPECT_FALSE(says("bought in as needed"));
    EXPECT_DOUBLE_EQ(monthly_out(game).wages, wages);
    // Emptying the farm takes its wages out of the monthly total at once, without another tick.
    // The factory's line still counts as not working, since its last month has not changed.
    assign_slot(game, farm, 0, "");
    EXPECT_EQ(monthly_out(game).wages, 0) << "nobody works there any more";
    redraw();
    EXPECT_FALSE(says("paid first"));
    EXPECT_EQ(slots_working(factory), 0);

    game.player().budget = 1e12;
    _tick_production(game, game.player());
    redraw();
    EXPECT_FALSE(says("No money left"));
    EXPECT_EQ(slots_working(factory), 1);
}

TEST_F(UnitCardsTest, a_new_line_tells_at_once_that_its_money_may_be_missing) {
    assign_slot(game, add_unit("farm").id, 0, "cotton");
    Unit& factory = add_unit("factory");
    // No tick is run here: the warning is a forecast made as soon as the line is chosen. Raising
    // the cash alone takes it away again, although the debt stays.
    game.player().debt = 1e14;
    game.player().cash = 1e3;
    open(factory);
    press("Assign product");
    press("Select");
    EXPECT_TRUE(says("! Next month's money may not pay for this line."));
    for (const char* row : {"This line at full work", "Production, paid first", "Company cash"})
        EXPECT_TRUE(says(row)) << row;
    game.player().cash = 1e13;
    redraw();
    EXPECT_FALSE(says("may not pay"));
}

TEST_F(UnitCardsTest, what_earlier_lines_bring_is_not_what_a_line_lacks) {
    const int farm = add_unit("farm").id;
    for (const int slot : {0, 1}) assign_slot(game, farm, slot, "wheat");
    Unit& workshop = add_unit("workshop");
    assign_slot(game, workshop.id, 0, "flour");
    const auto wheat = static_cast<size_t>(game.products.find("wheat"));
    // The farm grows the wheat that the flour needs, so what the line lacks is money and not
    // wheat, whether or not wheat is bought automatically. The last pass leaves buying off, on
    // which the checks after the loop depend.
    for (const bool buys : {true, false}) {
        game.player().auto_buy[wheat] = buys;
        game.player().budget = 0;
        _tick_production(game, game.player());
        // An empty stock at the end of the month must not be read as a shortage while the
        // company's own lines bring more.
        game.player().stock[wheat].qty = 0; // sold by the month's end
        open(workshop);
        EXPECT_TRUE(says("! No money left for this line's wages and materials this month."));
        EXPECT_TRUE(says("a month  ·  from your own lines"));
        EXPECT_FALSE(says("no money left for it"));
        EXPECT_FALSE(says("Anything marked red"));
    }
    // Now nothing grows wheat and nothing buys it, so the same empty stock does become the reason
    // that is shown.
    for (const int slot : {0, 1}) assign_slot(game, farm, slot, "");
    redraw();
    EXPECT_FALSE(says("from your own lines"));
    EXPECT_TRUE(says("only 0 in stock, not buying"));
    press("Auto-buy for Wheat  ›");
    EXPECT_TRUE(says("Wheat"));
    // The link leads to a list narrowed to the missing product, so others such as Bread are not in
    // it.
    EXPECT_FALSE(says("Bread"));
}

TEST_F(UnitCardsTest, a_shelf_that_ran_short_is_stocked_once_there_is_something_for_it) {
    const int store = add_unit("store").id;
    // Soda is on the second shelf and bread on the other four. With plenty of soda and no money
    // for bread, one shelf of five is stocked.
    for (const int slot : {0, 1, 2, 3, 4}) assign_slot(game, store, slot, slot == 1 ? "soda" : "bread");
    const std::string warning = get_unit(game, store)->name + " ran out of Bread.";
    // Looks at the city tab for the warning and the count of shelves, then opens the store again
    // so that the checks after it read the store's own card.
    const auto stocked = [&](bool all) {
        shell.push_screen(make_city_tab(shell));
        frames();
        EXPECT_EQ(says(warning), !all);
        EXPECT_TRUE(says(all ? "Stock every shelf  ·  5/5" : "Stock every shelf  ·  1/5"));
        open(*get_unit(game, store));
    };
    game.player().budget = 0;
    game.player().stock[static_cast<size_t>(game.products.find("soda"))].qty = 1e9;
    _tick_retail(game);
    stocked(false);
    EXPECT_TRUE(says("! No money left for stock this month."));
    EXPECT_FALSE(says("paid first")) << "nothing is produced";
    // A farm at work is enough to bring up the row about production, which was missing while there
    // was none.
    assign_slot(game, add_unit("farm").id, 0, "cotton");
    redraw();
    EXPECT_TRUE(says("Production, paid first"));

    // Bought after the tick, so the last month still ran short. The warnings go by what is in
    // stock now and have to disappear.
    buy_now(game, "bread", 1'200);
    stocked(true);
    EXPECT_FALSE(says("No money left"));
    EXPECT_TRUE(says("Now in stock: 1,200."));
    press("Buy more  ›");
    EXPECT_TRUE(says("Technology"));
}

TEST_F(UnitCardsTest, a_kitchen_says_when_no_money_was_left_for_its_ingredients) {
    Unit& cafe = add_unit("cafe");
    assign_slot(game, cafe.id, 0, "espresso");
    // Keeps the second station empty, so that the messages come from the espresso alone.
    assign_slot(game, cafe.id, 1, "");
    Company& co = game.player();
    // Runs one month of the cafe with the given money and with milk bought or not, then redraws.
    // The page has to be open before the first call.
    const auto serve = [&](double budget, bool buys_milk) {
        co.auto_buy[static_cast<size_t>(game.products.find("milk"))] = buys_milk;
        co.budget = budget;
        _tick_commerce(game, co);
        redraw();
    };
    open(cafe);
    serve(0, true);
    EXPECT_TRUE(says("! No money left for ingredients this month."));
    EXPECT_TRUE(says("Company cash"));
    EXPECT_FALSE(says("paid first")) << "nothing is produced";
    for (const char* ingredient : {"coffee", "milk"}) buy_now(game, ingredient, 50'000);
    redraw();
    EXPECT_FALSE(says("No money left")) << "they are there by now";

    // Takes away what was bought above, so that the next month begins with nothing again.
    for (StockEntry& entry : co.stock) entry.qty = 0;
    // There is no money here either, but milk is not to be bought, so money is not named as the
    // reason.
    serve(0, false);
    EXPECT_TRUE(says("0 of "));
    EXPECT_FALSE(says("No money left")) << "nobody buys milk";
    serve(1e12, true);
    EXPECT_FALSE(says("No money left"));
}

TEST_F(UnitCardsTest, a_shut_factory_says_until_when) {
    Unit& factory = add_unit("factory");
    for (int slot = 0; slot < std::ssize(factory.slots); ++slot) assign_slot(game, factory.id, slot, "bread");
    game.player().budget = 1e12;
    // Runs a normal month first, so that the shut month after it has to set made back to 0 and not
    // leave the old count standing.
    _tick_production(game, game.player());
    factory.idle_until = game.months_elapsed + 2;
    _tick_production(game, game.player());
    open(factory);
    EXPECT_TRUE(says("It opens again in 2 months"));
    EXPECT_EQ(factory.slots[0].made, 0) << "what it made before it was shut";
    const std::vector<Alert> told = alerts(game);
    // Finds the alert by the unit it belongs to, so other alerts in the list do not matter.
    const auto alert = std::ranges::find(told, factory.id, &Alert::unit);
    ASSERT_NE(alert, told.end());
    EXPECT_TRUE(alert->text.ends_with(" is shut. It opens again in 2 months."));

    // The month moves on without a tick. The factory is open again, but its figures are still
    // those of the shut month, which the card explains and for which no alert is raised.
    game.months_elapsed += 2;
    redraw();
    EXPECT_FALSE(says("opens again"));
    EXPECT_TRUE(says("It was shut last month"));
    EXPECT_EQ(std::ranges::count(alerts(game), factory.id, &Alert::unit), 0) << "it lacks nothing";
}

TEST_F(UnitCardsTest, a_freshly_stocked_shop_counts_as_working_until_its_month_shows_otherwise) {
    Unit& shop = add_unit("shop");
    assign_slot(game, shop.id, 0, "bread");
    // No month has been run yet, so the filled slot counts. After the tick the result counts:
    // nothing was sold, and the number falls to 0.
    EXPECT_EQ(slots_working(shop), 1);
    _tick_retail(game); // with nothing to sell and no money
    EXPECT_EQ(slots_working(shop), 0);
}

TEST_F(UnitCardsTest, a_subsidiarys_cards_only_inform) {
    const Unit& floors = add_unit("casino");
    assign_slot(game, floors.id, 0, "tables");
    const Unit& office = add_unit("hq");
    assign_slot(game, office.id, 0, "coo");
    const Unit& platform = add_unit("social");
    assign_slot(game, platform.id, 0, "forum");
    // The ids are noted before the spin-off, while the three units are still the player's first
    // three. FIGURES below follows the same order.
    const std::vector<int> units = {game.player().units[0].id, game.player().units[1].id, game.player().units[2].id};
    spin_off();
    constexpr std::string_view FIGURES[] = {"House edge", "Chief Operating Officer", "Community Forum"};
    for (size_t i = 0; i < units.size(); ++i) {
        open(*get_unit(game, units[i]));
        EXPECT_TRUE(says(FIGURES[i]));
        // Going back and choosing the span of time are the buttons that remain; one that changed
        // the business would fail here.
        for (Button* found : all_of<Button>(*shell.stack.back()))
            EXPECT_TRUE(found->text() == "‹ Back" || found->text().starts_with("Last ") || found->text() == "All time")
                << found->text();
    }
}

// --- Headquarters ---

TEST_F(UnitCardsTest, an_executive_is_hired_and_fired) {
    const Unit& office = add_unit("hq");
    for (int slot = 0; slot < std::ssize(office.slots); ++slot) assign_slot(game, office.id, slot, "");
    // Dear means asking for more than the skill is worth.
    const auto dear = [](const Candidate& each) { return each.ask > each.skill; };
    while (std::ranges::none_of(exec_shortlist(game, "coo"), dear)) game.months_elapsed += Db::EXEC_SHORTLIST_MONTHS;
    open(office);
    press("Appoint someone");
    for (const Db::ExecutiveSpec& role : Db::EXECUTIVES)
        EXPECT_TRUE(says(role.manages)) << role.id << " does things unasked, which is told before";
    press("See who is available");
    // Takes the second candidate, so that hiring the first by mistake would be noticed.
    const Candidate chosen = exec_shortlist(game, "coo")[1];
    const std::string pay = fmt_money(candidate_salary(game.player(), chosen)) + " a month";
    EXPECT_TRUE(says(pay));
    const std::vector<Candidate> all = exec_shortlist(game, "coo");
    EXPECT_EQ(std::ranges::count(all_of<Label>(*shell.content), "Asks for more than the skill adds.", &Label::text),
              std::ranges::count_if(all, dear));
    // The button carries the first word of the name. If there is no space, find gives npos and
    // substr takes the whole name.
    press("Hire " + chosen.name.substr(0, chosen.name.find(' ')));
    ASSERT_TRUE(office.slots[0].product == "coo");
    EXPECT_EQ(office.slots[0].hire->name, chosen.name);
    EXPECT_TRUE(says(chosen.name));
    EXPECT_TRUE(says(pay)) << "the post costs what was asked";
    EXPECT_FALSE(button("Close")) << "the panel has closed";

    // A fixed skill makes the text predictable: 15% times 1.1 is 16.5%.
    get_unit(game, office.id)->slots[0].hire->skill = 1.1;
    redraw();
    EXPECT_TRUE(says("Cuts business upkeep by 16.5%."));
    press("Replace");
    EXPECT_TRUE(button("Seated")->disabled());
    // The role is described once, even though its holder's card and the open panel are on the page
    // together.
    EXPECT_EQ(std::ranges::count(all_of<Label>(*shell.content), Db::EXECUTIVES["coo"].manages, &Label::text), 1);
    press("Close");
    press("Fire them");
    EXPECT_TRUE(office.slots[0].product.empty());
    EXPECT_FALSE(button("Fire them"));
}

TEST_F(UnitCardsTest, only_the_slot_is_emptied_whose_button_was_pressed) {
    const Unit& office = add_unit("hq");
    // Firing empties the post at once, while replacing opens a panel with a button for it, so both
    // ways have to remember which slot they were started from. The posts are filled afresh for
    // each.
    for (const std::string_view way : {"Fire them", "Replace"}) {
        for (const int slot : {0, 1, 2})
            assign_slot(game, office.id, slot, Db::EXECUTIVE_ORDER[static_cast<size_t>(slot)]);
        open(office);
        press_second(way);
        if (way == "Replace") press("Leave the post vacant");
        EXPECT_TRUE(office.slots[0].product == "coo") << way;
        EXPECT_TRUE(office.slots[1].product.empty()) << way;
    }
    const Unit& shop = add_unit("shop");
    for (const int slot : {0, 1}) assign_slot(game, shop.id, slot, "bread");
    open(shop);
    press_second("Change");
    press("Clear slot");
    EXPECT_TRUE(shop.slots[0].product == "bread");
    EXPECT_TRUE(shop.slots[1].product.empty());
}

TEST_F(UnitCardsTest, a_role_sits_once_in_a_headquarters) {
    const Unit& office = add_unit("hq");
    for (int slot = 0; slot < 3; ++slot)
        assign_slot(game, office.id, slot, Db::EXECUTIVE_ORDER[static_cast<size_t>(slot)]);
    open(office);
    press("Replace");
    int offered = 0;
    // A bool adds as 0 or 1, so this counts the buttons with that text.
    for (Button* found : all_of<Button>(*shell.content)) offered += found->text() == "See who is available";
    EXPECT_EQ(offered, 3);
    press("Leave the post vacant");
    EXPECT_TRUE(office.slots[0].product.empty());
    EXPECT_TRUE(button("Appoint someone"));
}

TEST_F(UnitCardsTest, the_founders_salary_ends_where_the_board_says) {
    open(add_unit("hq"));
    EXPECT_TRUE(says("$25,000 a month"));
    // The steps are 10,000 wide, but the third is cut to 5,000 by the board's limit of 25,000 a
    // month, which makes 300,000 a year.
    for (const double salary : {10'000, 20'000, 25'000}) {
        press("+");
        EXPECT_EQ(game.salary, salary);
    }
    EXPECT_TRUE(says("$300,000")) << "a year";
    EXPECT_TRUE(button("+")->disabled());
}

// --- What the slot picker fills ---

TEST_F(UnitCardsTest, a_lab_trains_what_is_picked) {
    game.rivals.resize(3);
    Unit& lab = add_unit("ai_lab");
    for (size_t slot = 0; slot < lab.slots.size(); ++slot) lab.slots[slot].product.clear();
    open(lab);
    press("Start a project");
    EXPECT_TRUE(says("$157,550 a month"));
    EXPECT_TRUE(says("11 months"));
    // 11 months at 90,000 each. Ten tenths added up as doubles end just below 1, which is why an
    // eleventh month is needed.
    EXPECT_TRUE(says("-$990,000"));
    press("Choose");
    EXPECT_TRUE(lab.slots[0].product == "logistics");
    // 0.8 and two more tenths would seem to be enough, but the sum stays just short of 1, so three
    // months at 90,000 are left to pay.
    lab.slots[0].progress = 0.7999999999999999; // eight tenths, as they add up
    redraw();
    EXPECT_TRUE(says("-$270,000")) << "three months to go: ten of these tenths fall a hair short of the whole";

    press("Change project (forfeits progress)");
    EXPECT_TRUE(button("Selected")->disabled());
    press("Leave empty");
    EXPECT_TRUE(lab.slots[0].product.empty());
    EXPECT_TRUE(says("No project"));

    press("Start a project");
    // Removes the building while its picker is open. The redraw has to notice that the unit is
    // gone; the reference lab must not be used from here on.
    demolish(game, lab.id);
    redraw();
    EXPECT_TRUE(says("This business no longer exists."));
}

TEST_F(UnitCardsTest, a_feeds_advertising_goes_in_steps_of_five) {
    Unit& platform = add_unit("social");
    for (size_t slot = 1; slot < platform.slots.size(); ++slot) platform.slots[slot].product.clear();
    assign_slot(game, platform.id, 0, "forum");
    open(platform);
    press("−");
    // One step of 0.05 down from a half. Eleven steps up then cover the remaining 0.55, and the
    // load has to be exactly 1, with no rounding left over, for the button to be disabled.
    EXPECT_DOUBLE_EQ(platform.slots[0].load, 0.45);
    for (int step = 0; step < 11; ++step) press("+");
    EXPECT_EQ(platform.slots[0].load, 1);
    EXPECT_TRUE(button("+")->disabled());
}

TEST_F(UnitCardsTest, an_agency_serves_its_own_house_or_a_rival) {
    game.rivals.resize(1);
    game.rivals[0].revenue = 1e9;
    game.rivals[0].brand = 50;
    const int agency = add_unit("agency").id;
    // Looks the agency up at each call, because other units are added and removed during the test.
    const auto account = [&] { return get_unit(game, agency)->slots[0].product.id(); };
    for (int slot = 0; slot < std::ssize(get_unit(game, agency)->slots); ++slot) assign_slot(game, agency, slot, "");
    open(*get_unit(game, agency));
    press("Take an account");
    EXPECT_TRUE(says("You aren't selling anything in stores yet."));
    EXPECT_TRUE(says("$260,000 a month")) << "the highest fee";
    press("Choose");
    EXPECT_EQ(account(), "acct:" + game.rivals[0].name);
    EXPECT_TRUE(says("50 / 100"));
    EXPECT_TRUE(says("$260,000 a month")) << "before its first month";
    press("Take an account");
    // A second desk takes the same client. The fee of 260,000 is then split, 130,000 for each,
    // both as a forecast before the tick and as the result after it.
    press_last("Choose");
    for (const bool paid : {false, true}) {
        if (paid) _tick_ventures(game, game.player());
        redraw();
        EXPECT_TRUE(says("$130,000 a month")) << "a client pays once";
        EXPECT_FALSE(says("$260,000 a month"));
    }
    press("Change account");
    EXPECT_TRUE(says("$130,000 a month")) << "what the account brings already";
    press("‹ Back");
    assign_slot(game, agency, 1, "");
    const int second = add_unit("agency").id;
    // One desk in each of two agencies now serves the client, which splits the fee just as two
    // desks in one agency did.
    for (const int each : {agency, second}) assign_slot(game, each, 0, account());
    redraw();
    EXPECT_TRUE(says("$130,000 a month")) << "two agencies share the client";
    demolish(game, second);
    redraw();
    EXPECT_TRUE(says("$260,000 a month")) << "the other one is closed";
    game.rivals.clear();
    redraw();
    EXPECT_TRUE(says("This client no longer exists."));

    assign_slot(game, add_unit("shop").id, 0, "bread");
    press("Change account");
    EXPECT_TRUE(says("Worth $0 a month in advertising"));
    // The desk adds 35% of the line's advertising: 100,000 gives 35,000, while a line without a
    // budget gives 0.
    set_ad_budget(game, "bread", 1e5);
    redraw();
    EXPECT_TRUE(says("Worth $35,000 a month in advertising"));
    press("Choose");
    EXPECT_EQ(account(), "house:bread");
    EXPECT_TRUE(says("35% further on this line"));
    press("Change account");
    // The desk's own account is valued as if the desk did not serve it yet, or it would seem to be
    // worth nothing.
    EXPECT_TRUE(says("Worth $35,000 a month in advertising"));
    press("‹ Back");
    // The second desk takes over the account and the first is emptied, so the picker opened next
    // is that of a desk which would add nothing.
    assign_slot(game, agency, 1, "house:bread");
    assign_slot(game, agency, 0, "");
    redraw();
    press("Take an account");
    EXPECT_TRUE(says("Worth $0 a month in advertising")) << "another desk serves it already";
}

} // namespace
} // namespace quorvane
