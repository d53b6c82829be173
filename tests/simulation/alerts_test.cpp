/*
 * Puts a game into chosen states and checks what `alerts` says about each: the wording, the level,
 * the order, and the business and tab that an alert points to. Each test starts from `founded()`,
 * places businesses with `built()`, then either writes the fields that matter by hand or lets real
 * month steps fill them. Level 0 is urgent, level 1 a warning and level 2 advice on what to do
 * next. Steps inside a test build on each other, so moving one changes what later expectations
 * see. Many pairs of expectations sit just either side of a threshold, and both halves are needed
 * to pin it.
 */
#include "simulation/run/alerts.h"

#include "scene.h"
#include "simulation/business/goods.h"
#include "simulation/business/production.h"
#include "simulation/company/avoidable_cost.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/month_end.h"
#include "simulation/run/month.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/worth/valuation.h"

namespace quorvane {
namespace {

// Keeps the order in which `alerts` returned the texts, so index 0 is the foremost alert of that
// level. The list is computed afresh on each call and therefore reflects any change made to the
// game in between.
std::vector<std::string> texts(const Game& game, int level) {
    std::vector<std::string> found;
    for (const Alert& alert : alerts(game))
        if (alert.level == level) found.push_back(alert.text);
    return found;
}

TEST(Alerts, tell_what_matters_most_first) {
    Game game = founded();
    game.player().cash = 9'000'000;
    EXPECT_EQ(texts(game, 2), std::vector<std::string>{"Tap a plot on the map to build your first business."});

    Unit& store = built(game, "store");
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].starts_with(store.name + " has ")) << "every slot idle is urgent";
    const auto menu = assignable_for(game, store);
    // Starts at slot 1 so that exactly one slot stays idle. That moves the alert from level 0,
    // where every slot was idle, to level 1. Each slot takes a different entry of the menu.
    for (size_t slot = 1; slot < store.slots.size(); ++slot)
        assign_slot(game, store.id, static_cast<int>(slot), menu[slot]);
    EXPECT_TRUE(texts(game, 0).empty());
    ASSERT_EQ(texts(game, 1).size(), 1u);
    EXPECT_NE(texts(game, 1)[0].find("has 1 idle slot but"), std::string::npos);

    // The idle slot is still there at level 1, so this shows that a shelf that ran short comes
    // before it.
    store.slots[1].ran_short = true;
    EXPECT_EQ(alerts(game)[0].unit, store.id);
    EXPECT_EQ(texts(game, 0)[0],
              store.name + " ran out of " + std::string(game.products[store.slots[1].product.product()].name) + ".");

    // A debt this large exceeds anything the company could own, and insolvency must then push even
    // the empty shelf from first place.
    game.player().debt = 1e12;
    EXPECT_TRUE(alerts(game)[0].text.starts_with("Insolvent: the company owes more than it owns. "));
}

TEST(Alerts, a_debt_is_told_with_the_interest_that_the_month_books) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 10e6;
    co.debt = 6e6;
    // Taken before the finance step, because that step books the interest. The forecast in the
    // text must equal what is booked afterwards, so the alert and the month have to use the same
    // calculation.
    const std::vector<std::string> told = texts(game, 1);
    _tick_finance(game, co);
    EXPECT_EQ(told, std::vector<std::string>{"Debt is $6,000,000, and interest takes " + fmt_money(co.rec.interest) +
                                             " a month. Borrow no more."});

    co.cash = -1e5;
    // The business is put straight into the list, bypassing the usual building, to give the
    // overdrawn company 12 million of book value to borrow against. The debt of 6 million is still
    // there, yet its warning must give way.
    co.units.push_back({.id = 1, .type = "store", .plot = 0, .book = 12e6});
    EXPECT_TRUE(texts(game, 1).empty()) << "the page offers a loan against the overdraft";
}

TEST(Alerts, a_line_lacks_inputs_only_once_it_has_run) {
    Game game = founded();
    Unit& factory = built(game, "factory", "bread");
    EXPECT_TRUE(texts(game, 1).empty()) << "chosen this month";

    // With automatic buying off for every product the factory gets no inputs, so the production
    // step leaves it 0% busy. One alert is expected for each slot, since all of them make bread.
    std::ranges::fill(game.player().auto_buy, 0);
    _tick_production(game, game.player());
    ASSERT_EQ(texts(game, 1).size(), factory.slots.size());
    EXPECT_EQ(texts(game, 1)[0], factory.name + " is only 0% busy making Bread. It can't get enough inputs.");
}

TEST(Alerts, name_each_slot_that_lacks_something_in_the_worst_business_first) {
    Game game = founded();
    // Ids are kept instead of references, because adding a second business may move the elements
    // of the list.
    const int fine = built(game, "store", "bread").id;
    const int bad = built(game, "store", "bread").id;
    game.player().history.push_back({.net = -1'234});
    // The worse result goes to the store built second, so the expected order can't come from the
    // order of building. In each store slots 0 and 1 run short and slot 2 is emptied, which gives
    // two urgent alerts and one warning apiece.
    for (const auto& [id, net] : {std::pair{fine, 5.0}, {bad, -5.0}}) {
        Unit& store = *get_unit(game, id);
        store.fin.net = net;
        for (int slot = 0; slot < 2; ++slot) store.slots[static_cast<size_t>(slot)].ran_short = true;
        assign_slot(game, id, 2, "");
    }
    std::vector<std::pair<int, int>> told; // level and business
    for (const Alert& alert : alerts(game))
        if (alert.level < 2) told.emplace_back(alert.level, alert.unit);
    // Level decides first, and the loss-making store leads within a level. The company's own loss
    // belongs to no business, so it carries -1 and stands ahead of the warnings about single
    // stores.
    const std::vector<std::pair<int, int>> expected = {{0, bad}, {0, bad}, {0, fine}, {0, fine},
                                                       {1, -1},  {1, bad}, {1, fine}};
    EXPECT_EQ(told, expected);
    EXPECT_EQ(texts(game, 1)[0], "Lost $1,234 last month.");

    // Shutting the store for one more month removes its two shortage alerts, which leaves the two
    // of the other store. Its empty slot is still reported next to the closure.
    get_unit(game, bad)->idle_until = game.months_elapsed + 1;
    const std::string name = get_unit(game, bad)->name;
    EXPECT_EQ(texts(game, 0).size(), 2u) << "shut shelves run out of nothing";
    EXPECT_EQ(texts(game, 1)[1], name + " is shut. It opens again in 1 month.");
    const std::vector<Alert> now = alerts(game);
    EXPECT_EQ(std::ranges::count(now, bad, &Alert::unit), 2) << "it is shut, and a slot is empty";
}

TEST(Alerts, cash_is_idle_above_eight_million_in_every_run) {
    // Two very different founding sums show that the limit is a fixed amount and does not scale
    // with the starting capital.
    for (const double founding : {6e6, 500e6}) {
        Game game = founded();
        built(game, "factory"); // who has none reads of it below that sum
        game.rules.fields.capital = founding;
        // The limit itself is not yet idle cash: 8,000,000 gives no tip, and one dollar more gives
        // one.
        for (const auto& [cash, idle] : {std::pair{8'000'000.0, 0u}, {8'000'001.0, 1u}}) {
            game.player().cash = cash;
            EXPECT_EQ(texts(game, 2).size(), idle) << cash;
        }
    }
}

TEST(Alerts, advise_only_campaigns_that_pay) {
    Game game = founded();
    built(game, "factory"); // who has none is told of the next step besides
    game.player().cash = 0;
    // Four stores stand in city 0 and one each in cities 1, 2 and 3, and all carry the same four
    // products. Each product is thus on seven shelves in four cities, which is wide enough to
    // advertise.
    for (const int city : {0, 0, 0, 0, 1, 2, 3}) {
        const int store = built(game, "store", "", city).id;
        for (int slot = 0; slot < 4; ++slot)
            assign_slot(game, store, slot, std::array{"bread", "soda", "tshirt", "shoes"}[static_cast<size_t>(slot)]);
    }
    // The factory was built first and is unit 0, so unit 1 is the first store. Its shelves alone
    // are given revenue here.
    std::vector<UnitSlot>& shelves = game.player().units[1].slots;
    for (UnitSlot& shelf : shelves) shelf.revenue = 999'999;
    game.player().history.push_back({.net = 400'000});
    EXPECT_TRUE(texts(game, 2).empty()) << "they sell too little";
    for (UnitSlot& shelf : shelves) shelf.revenue = 1'000'000;
    // Revenue now reaches the limit, and profit is put one dollar below its own. Changing one
    // value at a time proves that both conditions are needed: 1,000,000 in sales of a product and
    // 400,000 in last month's profit.
    game.player().history.back().net = 399'999;
    EXPECT_TRUE(texts(game, 2).empty()) << "the profit does not pay for them";
    game.player().history.back().net = 400'000;
    ASSERT_EQ(texts(game, 2).size(), 1u);
    EXPECT_TRUE(texts(game, 2)[0].starts_with("4 products you sell are unknown brands ("));
    EXPECT_TRUE(texts(game, 2)[0].ends_with("...). Advertising would win share."));

    const std::vector<Unit>& stores = game.player().units;
    // Units 2 and 3 are both in city 0, so bread drops to five shelves but keeps four cities. The
    // last store is the one in city 3, so soda and T-shirts keep six shelves but drop to three
    // cities. Shoes alone still meet both conditions.
    for (const size_t store : {2, 3}) assign_slot(game, stores[store].id, 0, "");
    for (const int slot : {1, 2}) assign_slot(game, stores.back().id, slot, "");
    ASSERT_EQ(texts(game, 2).size(), 1u);
    EXPECT_EQ(texts(game, 2)[0], "Shoes is an unknown brand. Advertising would win share.")
        << "the only one on six shelves and in four cities";
}

TEST(Alerts, an_idle_desk_is_one_that_earned_before_not_a_post_that_was_never_filled) {
    Game game = founded();
    // Both are left without any assignment. Their empty posts must not count as urgent, unlike
    // those of the agency below, which loses a client it had.
    for (const char* type : {"hq", "lab"}) built(game, type);
    // A copy of the name, because `pop_back` destroys the rival while the text is still needed for
    // the failure message.
    const std::string client = game.rivals.back().name;
    const Unit& agency = built(game, "agency", "acct:" + client);
    EXPECT_TRUE(texts(game, 0).empty());
    game.rivals.pop_back();
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].starts_with(agency.name + " has ")) << client << " is gone";
}

// --- Why money is lost, and what to do about it ---

TEST(Alerts, who_advertises_himself_to_ruin_reads_so_after_the_first_loss) {
    Game game = founded();
    game.rules.fields.event_mult = 0;
    game.rules.fields.demand_mult = 2; // the shops earn something wherever they stand
    for (int shop = 0; shop < 3; ++shop) {
        const int store = built(game, "store").id;
        for (int slot = 0; slot < 5; ++slot)
            assign_slot(game, store, slot, std::array{"bread", "soda", "tshirt", "shoes", "furniture"}[size_t(slot)]);
    }
    game.player().cash = 20e6;
    for (int month = 0; month < 3; ++month) advance_month(game);
    // Guards the premise: the company must earn money before the campaign, so that the loss that
    // follows is its first and comes from the advertising.
    ASSERT_GT(last_month(game).net, 0);
    set_ad_budget(game, "bread", 5e6);
    advance_month(game);
    const std::string lost = "Lost " + fmt_money(-last_month(game).net) + " last month.";
    EXPECT_EQ(alerts(game)[0].text, lost + " Advertising is set to take $5,000,000 a month.");
    EXPECT_EQ(alerts(game)[0].tab, "lab");
    // The cause is read from the budget set now, not from what last month spent. Once it is zero
    // the loss is still told, but the advice goes.
    set_ad_budget(game, "bread", 0);
    EXPECT_EQ(alerts(game)[0].text, lost);
}

TEST(Alerts, name_the_largest_cost_that_can_be_ended_if_it_made_most_of_the_loss) {
    Game game = founded();
    const int office = built(game, "hq").id;
    assign_slot(game, office, 0, "coo");
    const int small = built(game, "lab", "bread").id;
    const int large = built(game, "lab", "soda").id;
    // Read after the post has been filled, so that it includes the pay of the officer just hired.
    const double pay = executive_pay(game.player());
    // Sets every research slot of the large lab to `budget` and of the small one to half of it,
    // then replaces the whole history. Each call therefore stands on its own, and a budget of 0
    // leaves the executives as the cost to be found.
    const auto cause = [&](double budget, std::vector<MonthBook> months) {
        for (const int lab : {small, large})
            for (UnitSlot& slot : get_unit(game, lab)->slots) slot.budget = lab == large ? budget : budget / 2;
        game.player().history = std::move(months);
        return avoidable_cost(game);
    };
    const auto slots = static_cast<double>(get_unit(game, large)->slots.size());
    // The sum covers both labs: 1,000,000 a slot in the large one and 500,000 in the small one
    // make 1.5 million times the slots. The unit named is the lab that spends more.
    EXPECT_EQ(cause(1e6, {{.net = -1e6}})->text, "Research is set to take " + fmt_money(1.5e6 * slots) + " a month");
    EXPECT_EQ(cause(1e6, {{.net = -1e6}})->unit, large);
    // Pay is about 53% of a loss of 1.9 times its size, which is more than half. At 2.1 times it
    // is about 48%, and no cause is given. The result may be empty, so it is asserted before the
    // next line reads through it.
    ASSERT_TRUE(cause(0, {{.net = -1.9 * pay}}));
    EXPECT_EQ(cause(0, {{.net = -1.9 * pay}})->text, "Executives take " + fmt_money(pay) + " a month");
    EXPECT_EQ(cause(0, {{.net = -1.9 * pay}})->unit, office);
    EXPECT_FALSE(cause(0, {{.net = -2.1 * pay}})) << "less than half of the loss";
    // Months are listed oldest first. A loss in the latest month counts, while one followed by
    // three profitable months does not.
    EXPECT_TRUE(cause(0, {{.net = 9 * pay}, {.net = 9 * pay}, {.net = -pay}})) << "the first loss";
    EXPECT_TRUE(cause(0, {{.net = -pay}, {.net = -pay}, {.net = -pay}})) << "it goes on";
    EXPECT_FALSE(cause(0, {{.net = -pay}, {.net = pay}, {.net = pay}, {.net = pay}})) << "long ago";
    // Without the claims of twice the pay, the month would have closed with a profit as large as
    // the pay. The loss is therefore put down to the claims and not to a running cost.
    EXPECT_FALSE(cause(0, {{.claims = 2 * pay, .net = -pay}})) << "an accident";
}

TEST(Alerts, a_company_at_its_end_is_told_what_saves_it) {
    // `pocket` is the player's own cash. It changes the advice: 5,000,000 brings up putting in
    // your own money, while 1 or 0 leaves that out.
    struct Case {
        bool insolvent, advertises;
        double pocket;
        const char *text, *tab;
    };
    for (const Case& c : {
             Case{false, false, 0, "Out of cash and nearly out of credit. Close the businesses that lose money.",
                  "businesses"},
             Case{
                 false, true, 0,
                 "Out of cash and nearly out of credit. Advertising is set to take $2,500,000 a month: end that first.",
                 "lab"},
             Case{true, false, 5e6,
                  "Insolvent: the company owes more than it owns. Close what loses money, put in your own, and begin "
                  "small again.",
                  "businesses"},
             Case{true, false, 1,
                  "Insolvent: the company owes more than it owns. Close what loses money, and begin small again.",
                  "businesses"},
             Case{true, true, 5e6,
                  "Insolvent: the company owes more than it owns. Advertising is set to take $2,500,000 a month: end "
                  "that, then put in your own money.",
                  "lab"},
             Case{true, true, 0,
                  "Insolvent: the company owes more than it owns. Advertising is set to take $2,500,000 a month: end "
                  "that first.",
                  "lab"},
         }) {
        Game game = founded();
        built(game, "store", "bread");
        Company& co = game.player();
        co.cash = c.insolvent ? 1e5 : 0;
        // The debt is set in proportion to the assets: twice their value makes the company
        // insolvent, and nine tenths leaves it solvent with hardly any credit. It has to come
        // after the store and the cash are in place, or the proportion would be taken from another
        // state.
        co.debt = assets_value(game) * (c.insolvent ? 2 : 0.9);
        co.history.push_back({.net = -1e6});
        game.personal_cash = c.pocket;
        // The budget of 2.5 million is more than half of the loss of 1 million recorded above, so
        // advertising qualifies as the cost to end first and the alert leads to its tab.
        if (c.advertises) set_ad_budget(game, "bread", 2.5e6);
        EXPECT_EQ(alerts(game)[0].text, c.text);
        EXPECT_EQ(alerts(game)[0].tab, c.tab) << c.text;
        for (const std::string& text : texts(game, 1))
            EXPECT_FALSE(text.starts_with("Debt is ")) << "paying it back would leave nothing: " << c.text;
    }
    Game game = founded();
    game.player().cash = 0;
    game.player().debt = 1e6;
    game.personal_cash = 5e6;
    EXPECT_EQ(alerts(game)[0].text,
              "Insolvent: the company owes more than it owns. Put in your own money, and begin small again.");
    EXPECT_EQ(alerts(game)[0].tab, "finance") << "there is no business to close";
}

// --- Shelves ---

TEST(Alerts, shelves_below_cost_are_told_once_by_the_worst_shop) {
    Game game = founded();
    const int fine = built(game, "store", "bread").id;
    const int bad = built(game, "store", "bread").id;
    get_unit(game, bad)->fin.net = -1;
    const int bread = game.products.find("bread");
    // Prices the first `shelves` slots at 90% of what bread costs to buy, and also marks them as
    // having run short. The single text expected each time shows that selling below cost takes the
    // place of the shortage alert for the same shelf.
    const auto sell_cheaply = [&](int shop, int shelves) {
        for (int slot = 0; slot < shelves; ++slot) {
            set_price(game, shop, slot, buying_price(game, bread) * 0.9);
            get_unit(game, shop)->slots[static_cast<size_t>(slot)].ran_short = true;
        }
        return texts(game, 0);
    };
    const std::string told = get_unit(game, bad)->name + " sells Bread for less than it costs to buy. ";
    EXPECT_EQ(sell_cheaply(bad, 1), std::vector{told + "Tap “Match market”."});
    EXPECT_EQ(sell_cheaply(bad, 2), std::vector{told + "So does 1 more shelf. Tap “Match market”."});
    // Two shelves of the worst shop and five of the other make seven, so six more besides the one
    // named. The worst shop stays the one named although the other now has more such shelves.
    EXPECT_EQ(sell_cheaply(fine, 5), std::vector{told + "So do 6 more shelves. Tap “Match market”."});
    EXPECT_EQ(alerts(game)[0].unit, bad);

    const auto many = [&](int shelves) {
        const int store = built(game, "store", "bread").id;
        sell_cheaply(store, shelves);
        return texts(game, 0)[0];
    };
    // Brings the total from 7 to 17. The next three shelves make 20, so 19 more, and one further
    // makes 21. At 20 more the advice changes from the button to hiring a Head of Retail.
    for (const int shelves : {5, 5}) many(shelves);
    EXPECT_EQ(many(3), told + "So do 19 more shelves. Tap “Match market”.");
    EXPECT_EQ(many(1), told + "So do 20 more shelves. A Head of Retail raises them all.");
    // A budget as large as the recorded loss gives the company a cost to end, and hiring someone
    // is not advised on top of that. Clearing the history below removes this reason, so that the
    // filled post is tested by itself.
    set_ad_budget(game, "bread", 1e6);
    game.player().history.push_back({.net = -1e6});
    EXPECT_EQ(texts(game, 0)[0], told + "So do 20 more shelves. Tap “Match market”.") << "first that cost";
    game.player().history.clear();
    assign_slot(game, built(game, "hq").id, 0, "retail");
    EXPECT_EQ(texts(game, 0)[0], told + "So do 20 more shelves. Tap “Match market”.") << "the post is taken";
}

TEST(Alerts, shelves_that_the_company_cannot_pay_for_are_one_problem) {
    Game game = founded();
    const int store = built(game, "store", "bread").id;
    Company& co = game.player();
    co.budget = 0;
    game.personal_cash = 1e6;
    const auto run_short = [&](int shelves) {
        for (int slot = 0; slot < shelves; ++slot)
            get_unit(game, store)->slots[static_cast<size_t>(slot)].ran_short = true;
        return texts(game, 0);
    };
    const auto together = [](const char* advice) {
        return std::vector<std::string>{std::string("There is no money to fill 5 shelves.") + advice};
    };
    // Four shelves still get a line each. The fifth turns them into one line about money.
    EXPECT_EQ(run_short(4).size(), 4u);
    EXPECT_EQ(run_short(5), together(" Put in your own."));
    EXPECT_EQ(alerts(game)[0].tab, "purse");

    // One dollar below the limit, the player's own money is no longer mentioned. What remains
    // depends on whether the company produces anything: no advice without the farm, and a hint at
    // production with it.
    game.personal_cash = 999'999;
    EXPECT_EQ(texts(game, 0), together("")) << "nothing is produced";
    built(game, "farm", "corn");
    EXPECT_EQ(texts(game, 0), together(" Production is paid first."));
    game.personal_cash = 1e6;
    // The record holds the cash of this very moment, so the 2 million added further down is money
    // that came in after the month closed. That is enough to silence the alert, since the shelves
    // were short before it arrived.
    co.history.push_back({.net = -1e6, .cash = co.cash});
    EXPECT_EQ(texts(game, 0), together(" Put in your own."));
    set_ad_budget(game, "bread", 2e6);
    EXPECT_EQ(texts(game, 0), together(" Production is paid first.")) << "advertising would take it";
    set_ad_budget(game, "bread", 0);
    co.cash += 2e6;
    EXPECT_TRUE(texts(game, 0).empty()) << "next month spends it";
    // Without automatic buying more money would not fill the shelves, so each is again reported
    // with its own shortage.
    std::ranges::fill(co.auto_buy, 0);
    EXPECT_EQ(texts(game, 0).size(), 5u) << "money alone fills none of them";
}

TEST(Alerts, a_campaign_that_the_player_began_is_missed_by_nobody_once_its_shelf_is_gone) {
    Game game = founded();
    const int store = built(game, "store", "bread").id;
    for (const char* product : {"soda", "bread"}) set_ad_budget(game, product, 1e5);
    // Bread still sells from the other slots and soda now sells from this one, so both campaigns
    // have a shelf and nothing is said.
    assign_slot(game, store, 0, "soda");
    EXPECT_TRUE(texts(game, 1).empty());
    for (int slot = 0; slot < 5; ++slot) assign_slot(game, store, slot, "tshirt");
    // Both advertised products have lost their shelves, yet a single warning is expected. The next
    // one can appear once this campaign is ended.
    const std::vector<std::string> told = texts(game, 1);
    ASSERT_EQ(told.size(), 1u) << "one at a time";
    EXPECT_EQ(told[0], "You still advertise Bread, and no shop of yours sells any.");
    // Clears the marks for campaigns set by the player while the budgets stay as they are. The
    // warning depends on those marks, not on the spending alone.
    std::ranges::fill(game.player().ad_manual, 0);
    EXPECT_TRUE(texts(game, 1).empty()) << "the marketing chief's";
}

// --- Idle desks ---

TEST(Alerts, three_of_a_kind_with_idle_slots_share_a_line) {
    Game game = founded();
    for (int cinema = 0; cinema < 2; ++cinema) built(game, "cinema");
    EXPECT_EQ(texts(game, 0).size(), 2u);
    const Unit& worst = built(game, "cinema");
    // A negative result makes the third cinema the worst, so it is the one named in the shared
    // line. The hotel is of another kind and keeps a line of its own, hence two texts in all.
    get_unit(game, worst.id)->fin.net = -1;
    built(game, "hotel");
    const std::vector<std::string> told = texts(game, 0);
    ASSERT_EQ(told.size(), 2u);
    EXPECT_TRUE(told[0].starts_with(worst.name + " has ")) << told[0];
    EXPECT_TRUE(told[0].ends_with(" a month. So do 2 more of its kind.")) << told[0];
}

TEST(Alerts, a_bank_without_capital_stands_idle_and_an_insurer_in_a_slump_does_not) {
    Game game = founded();
    game.player().cash = 0;
    Unit& bank = built(game, "bank", "prime");
    bank.frozen = true;
    bank.capital = 1;
    // A frozen bank with a capital of 1 is not reported yet, while at 0.5 it counts as having
    // none.
    EXPECT_TRUE(texts(game, 0).empty());
    bank.capital = 0.5;
    ASSERT_EQ(texts(game, 0).size(), 1u);
    const std::string told = texts(game, 0)[0];
    EXPECT_TRUE(told.starts_with(bank.name + " has no capital left but still pays $")) << told;
    EXPECT_TRUE(told.ends_with(" a month. Closing is best.")) << told;
    // Restored so that the bank falls silent and the counts below concern the insurer alone.
    bank.capital = 1e6;

    const int insurer = built(game, "insurance").id;
    EXPECT_EQ(texts(game, 0).size(), 1u);
    game.economy = 0.7;
    EXPECT_TRUE(texts(game, 0).empty()) << "every line would lose money";
    // In a weak year the safest line alone still pays.
    game.economy = 0.92;
    EXPECT_EQ(texts(game, 0).size(), 1u);
    assign_slot(game, insurer, 0, "home");
    EXPECT_TRUE(texts(game, 1).empty()) << "and it is open";
}

TEST(Alerts, a_lab_whose_research_has_ended_is_best_closed) {
    Game game = founded();
    built(game, "factory", "bread");
    const int lab = built(game, "lab", "bread").id;
    const auto bread = static_cast<size_t>(game.products.find("bread"));
    game.player().tech[bread] = 100;
    // Before any research, three months without spending bring no alert. Once a month with
    // research is in the log, two idle months are still tolerated, and the push after the loop
    // adds the third, which triggers it.
    for (const double research : {0, 0, 0, 1, 0, 0}) {
        get_unit(game, lab)->log.push({.rnd = research});
        EXPECT_TRUE(texts(game, 0).empty()) << "it may wait for its first task, and for the next";
    }
    get_unit(game, lab)->log.push({});
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].starts_with(get_unit(game, lab)->name + " has no research but still pays $"));
    EXPECT_TRUE(texts(game, 0)[0].ends_with(" a month. Closing is best."));
    Unit& second = built(game, "lab");
    // With the same log the second lab counts as ended too. Two labs already share a line here,
    // whereas two idle cinemas get one each.
    second.log = get_unit(game, lab)->log;
    ASSERT_EQ(texts(game, 0).size(), 1u);
    EXPECT_TRUE(texts(game, 0)[0].ends_with(" a month. So does 1 more of its kind. Closing is best."));
    demolish(game, second.id);
    // Below 100 there is something left to research in bread, so closing the lab is no longer
    // advised even though its log is unchanged.
    game.player().tech[bread] = 99;
    EXPECT_TRUE(texts(game, 0).empty());
}

// --- What to do next ---

// In the open city with the lowest rent that has room
std::string cheap_city(const Game& game) {
    // Stays null when no open city has a free plot, and the name is then empty. With equal rents
    // the first city wins, because a later one must be strictly cheaper.
    const City* cheapest = nullptr;
    for (int city = 0; city < std::ssize(game.cities); ++city)
        if (const City& each = game.cities[static_cast<size_t>(city)]; city_open(game, city))
            if (!free_plots(game, each).empty() && (!cheapest || each.rent < cheapest->rent)) cheapest = &each;
    return cheapest ? cheapest->name : "";
}

TEST(Alerts, fields_pay_for_further_fields_until_a_slump) {
    Game game = founded();
    game.personal_cash = 0;
    Company& co = game.player();
    const auto step = [&](double cash) {
        co.cash = cash;
        const std::vector<std::string> tips = texts(game, 2);
        return tips.empty() ? "" : tips[0];
    };
    built(game, "smallholding", "wheat");
    // Computed after the first field stands, so it is the cost of the next one on the cheapest
    // plot. The tip needs exactly this sum: with one dollar less there is none.
    const double price = build_cost(game, "smallholding", cheapest_plot(game));
    game.economy = 1;
    EXPECT_EQ(step(price),
              "Put the next money into a Smallholding in " + cheap_city(game) + ". Each pays for the next.");
    EXPECT_EQ(step(price - 1), "") << "the till holds none";
    // The slightest dip below 1 ends the advice to add fields, and the tip turns to the workshop
    // instead.
    game.economy = 0.99;
    EXPECT_TRUE(step(price).starts_with("Save up $")) << step(price);
    EXPECT_TRUE(step(price).ends_with(" more for a Workshop in " + cheap_city(game) +
                                      " and the month's goods, the biggest jump in the game."))
        << step(price);

    // A field that grows what others pay less for is told of, once money was lost.
    co.cash = price;
    co.history.push_back({.net = -45'648});
    // All prices are halved and timber is then multiplied by four. Timber ends at twice its
    // earlier price, the rest at half of theirs, which makes it the clear best crop.
    for (double& each : game.market_price) each *= 0.5;
    const int timber = game.products.find("timber");
    game.market_price[static_cast<size_t>(timber)] *= 4;
    built(game, "smallholding", "timber");
    // Gives every field the same output and result. The hint needs fields that produced something
    // and still lost money, so an output of 0 or a positive result leaves just the bare loss.
    const auto told = [&](double made, double net) {
        for (Unit& field : co.units) {
            field.slots[0].made = made;
            field.fin.net = net;
        }
        return alerts(game)[0].text;
    };
    EXPECT_EQ(told(1000, -1), "Lost $45,648 last month. Fields earn most with Timber now.") << "one grows wheat";
    EXPECT_EQ(alerts(game)[0].tab, "businesses");
    EXPECT_EQ(told(0, -1), "Lost $45,648 last month.") << "it was shut";
    EXPECT_EQ(told(1000, 1), "Lost $45,648 last month.") << "something else took the money";
    // Now both fields grow timber, so there is nothing better to switch to and the hint
    // disappears.
    assign_slot(game, co.units[0].id, 0, "timber");
    EXPECT_EQ(told(1000, -1), "Lost $45,648 last month.");
}

TEST(Alerts, a_company_of_small_beginnings_is_told_of_the_workshop) {
    Game game = founded();
    game.personal_cash = 0;
    Company& co = game.player();
    co.cash = 0;
    const double price = build_cost(game, "workshop", cheapest_plot(game));
    const auto step = [&] {
        const std::vector<std::string> tips = texts(game, 2);
        return tips.empty() ? "" : tips[0];
    };
    game.economy = 1;
    for (int field = 0; field < 9; ++field) built(game, "smallholding", "wheat");
    const std::string city = cheap_city(game);
    co.cash = price * 3;
    EXPECT_EQ(step(), "Put the next money into a Workshop in " + city + ", the biggest jump in the game.");
    // Marks every free plot of the city as held by rival 0. Zero is the index of a real rival
    // here, not a sign for an empty plot. The advice must then move to the next cheapest city with
    // room.
    for (const int plot : free_plots(game, *std::ranges::find(game.cities, city, &City::name)))
        game.plots[static_cast<size_t>(plot)].rival = 0;
    ASSERT_NE(cheap_city(game), city);
    EXPECT_EQ(step(), "Put the next money into a Workshop in " + cheap_city(game) + ", the biggest jump in the game.")
        << city << " is full";
    built(game, "smallholding", "wheat");
    co.cash = 100'000;
    EXPECT_TRUE(step().starts_with("Save up $")) << step();

    // What the page names is enough, and not much more than that.
    const auto sum = [&] {
        // Reads the first dollar amount in the tip, from the `$` to the next space, and skips the
        // commas: "$12,500 more" gives 12500.
        const std::string text = step();
        double amount = 0;
        for (const char c : text.substr(text.find('$'), text.find(' ', text.find('$')) - text.find('$')))
            if (c >= '0' && c <= '9') amount = amount * 10 + c - '0';
        return amount;
    };
    const double to_save = sum();
    // Stopping 2,000 short must still say to save, and the full sum must suffice. The amount named
    // may therefore exceed what is needed by less than that.
    co.cash += to_save - 2000;
    EXPECT_TRUE(step().starts_with("Save up $")) << step();
    co.cash += 2000;
    EXPECT_TRUE(step().starts_with("Put the next money")) << step();

    co.cash = price;
    // The three results add up to -1,000, so no loan is offered. One more month of 1,000 drops the
    // loss out of the last three, which then add up to 3,000.
    for (const double net : {-3000, 1000, 1000}) co.history.push_back({.net = net});
    EXPECT_TRUE(step().starts_with("Save up $")) << "the quarter lost money: " << step();
    co.history.push_back({.net = 1000});
    ASSERT_TRUE(step().starts_with("A loan of $")) << step();
    const auto proposed = alerts(game).back();
    EXPECT_EQ(proposed.tab, "bank");
    EXPECT_EQ(proposed.loan, sum()) << "one tap takes it";
    co.cash = -100'000;
    EXPECT_EQ(step(), "") << "first the overdraft";
    co.cash = price;
    // The amount is read from the tip before the loan is taken. Borrowing exactly that must be
    // enough to build, and must not set off the debt warning.
    take_loan(game, sum());
    EXPECT_TRUE(step().starts_with("Put the next money")) << step();
    EXPECT_TRUE(texts(game, 1).empty()) << "no warning of the debt that the page proposed";
    co.debt = co.cash = 0;
    // A high book value gives the bank something to lend on, so the missing offer below is due to
    // the debt and not to a lack of security. At 44% of the assets the tip is to save, and at 46%
    // it is silent.
    co.units[0].book = 20e6; // the bank would lend on it
    co.debt = assets_value(game) * 0.44;
    EXPECT_TRUE(step().starts_with("Save up $")) << "no loan on top of a debt: " << step();
    co.debt = assets_value(game) * 0.46;
    EXPECT_EQ(step(), "") << "first the debt";
    co.debt = 0;
    built(game, "cafe");
    co.cash = 8e6;
    EXPECT_TRUE(step().ends_with(", the biggest jump in the game.")) << "one cafe is no reason for silence: " << step();
    // Nine workshops drop the remark about the biggest jump but still lead to another one. The
    // tenth turns the advice to a factory, and the first factory ends these tips. Cash is set anew
    // after each round of building so that the tested sum is exact.
    for (int shop = 0; shop < 9; ++shop) built(game, "workshop", "flour");
    co.cash = 8e6;
    EXPECT_EQ(step(), "Put the next money into a Workshop in " + cheap_city(game) + ".");
    built(game, "workshop", "flour");
    co.cash = 8e6;
    EXPECT_EQ(step(), "Put the next money into a Factory in " + cheap_city(game) + ", under Industry.");
    co.cash = 1000;
    EXPECT_TRUE(step().ends_with(" a Factory in " + cheap_city(game) + " and the month's goods.")) << step();
    built(game, "factory", "flour");
    co.cash = 8e6;
    EXPECT_EQ(step(), "") << "grown up";
}

TEST(Alerts, idle_cash_is_told_what_pays_most) {
    Game game = founded();
    for (const int city : {0, 1, 2}) built(game, "store", "bread", city);
    // Returns the single tip with its tab after a bar, and shortens the usual opening about idle
    // cash to "… ". A tip that lacks that opening comes back in full, so the expectations also
    // tell the two forms apart. No tip, or more than one, yields a text that matches nothing.
    const auto advice = [&](double cash) {
        game.player().cash = cash;
        std::vector<Alert> tips = alerts(game);
        std::erase_if(tips, [](const Alert& alert) { return alert.level < 2; });
        if (tips.size() != 1) return std::string("one line, please");
        const std::string idle = fmt_money(cash) + " is sitting idle. Cash earns nothing. ";
        const std::string& text = tips[0].text;
        return (text.starts_with(idle) ? "… " + text.substr(idle.size()) : text) + "|" + tips[0].tab;
    };
    EXPECT_EQ(advice(39e6), "… Expand with factories, under Industry.|");
    EXPECT_EQ(advice(40e6), "… Expand with factories, or found a subsidiary under Markets, Your equity.|");
    EXPECT_EQ(advice(1.1e9), "… Expand with factories, or an Esports Organization, under Sport.|");
    // A copy, so that the debt does not carry over into the checks that follow.
    Game indebted = game;
    indebted.player().debt = 0.5 * assets_value(game);
    EXPECT_TRUE(texts(indebted, 2).empty()) << "first the debt";

    // With every open plot taken, expansion has to come from a new city. Four times the licence is
    // enough for that advice, while three times is not.
    for (const int plot : open_plots(game)) game.plots[static_cast<size_t>(plot)].rival = 0;
    const int city = cheapest_closed_city(game);
    const double licence = city_licence_cost(game, city);
    EXPECT_EQ(advice(licence * 4), "… No land is left: open " + game.cities[static_cast<size_t>(city)].name + " for " +
                                       fmt_money(licence) + ".|");
    EXPECT_EQ(advice(licence * 3),
              "No land is left. Save up for an Esports Organization, then close a small business for it.|businesses");
    // Opening every city and country rules out buying a licence, and filling all plots leaves
    // closing a business as the one way to make room.
    for (City& each : game.cities) {
        each.open = true;
        game.countries_open[each.country] = true;
    }
    for (Plot& plot : game.plots) plot.rival = 0;
    std::vector<Unit>& units = game.player().units;
    // Sorting by rent puts the business on the cheapest land first. Turning that one into a stable
    // takes it out of the choice, so the advice must name the second, and the cost is worked out
    // on that plot.
    std::ranges::sort(units, {}, [&game](const Unit& unit) { return plot_rent(game, unit.plot); });
    units[0].type = "stable"; // which costs more than what would take its place
    const double esports = build_cost(game, "esports", units[1].plot);
    EXPECT_EQ(advice(esports), "… No land is left: close a small business in " + city_of(game, units[1]).name +
                                   " for an Esports Organization.|businesses");
    EXPECT_EQ(advice(esports - 1),
              "No land is left. Save up for an Esports Organization, then close a small business for it.|businesses");
    for (Unit& unit : units) unit.type = "esports";
    game.player().cash = esports;
    EXPECT_TRUE(texts(game, 2).empty()) << "none is small any more";
}

} // namespace
} // namespace quorvane
