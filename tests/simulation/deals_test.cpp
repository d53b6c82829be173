// Takeovers, subsidiaries and new names.
#include "scene.h"
#include "simulation/business/shelves.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/rebrand.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/month.h"
#include "simulation/state/find.h"
#include "simulation/state/posts.h"
#include "simulation/state/run_record.h"
#include "simulation/state/temper.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"

namespace quorvane {
namespace {

// Gives the player ample cash and the stated share of the first rival. The result refers into
// game.rivals, so it must not be used once a deal has removed that rival; callers that complete a
// deal copy the name or the whole rival first.
Rival& controlled(Game& game, double stake = 0.6) {
    game.player().cash = 1e10;
    Rival& rival = game.rivals[0];
    rival.held = rival.shares * stake;
    return rival;
}

TEST(Talks, end_with_an_answer) {
    Game game = founded();
    const std::string name = controlled(game).name;
    ASSERT_NE(begin_talks(game, name), nullptr);
    const CeoStyle& style = CEO_STYLES[game.talks->style];
    double asking = game.talks->asking;
    // An offer of 0 is refused each time, and each refusal lowers the asking price, though never
    // below the reserve. The loop stops one short of the chief's patience, so that the next offer
    // is the one that ends the talks.
    for (int i = 1; i < style.patience; ++i) {
        make_offer(game, 0);
        EXPECT_FALSE(game.talks->done);
        EXPECT_LT(game.talks->asking, asking);
        EXPECT_GE(game.talks->asking, game.talks->reserve);
        asking = game.talks->asking;
    }
    make_offer(game, 0);
    EXPECT_TRUE(game.talks->done);
    EXPECT_FALSE(talks_accepted(*game.talks));
    EXPECT_FALSE(close_deal(game));
    // After failed talks the rival will not talk again at once. Twelve months later it does, with
    // the same style of chief as before.
    EXPECT_EQ(begin_talks(game, name), nullptr);
    game.months_elapsed += 12;
    ASSERT_NE(begin_talks(game, name), nullptr);
    EXPECT_EQ(game.talks->style, style.key);
    // An offer of exactly the reserve is enough.
    make_offer(game, game.talks->reserve);
    EXPECT_TRUE(talks_accepted(*game.talks));
}

TEST(Talks, an_accepted_price_buys_the_stores) {
    Game game = founded();
    // A copy, since its name is still needed after the deal has taken the rival out of the list.
    const Rival rival = controlled(game);
    const size_t rivals = game.rivals.size();
    const int stores_here = [&] {
        int count = 0;
        // The plots name their rival by its index, and 0 is the one that controlled() picks. Only
        // stores in open cities are counted, as only those become units of the player.
        for (const Plot& plot : game.plots) count += plot.rival == 0 && city_open(game, plot.city);
        return count;
    }();
    const StoresGained told = stores_gained(game, *rival_by_name(game, rival.name));
    EXPECT_EQ(told.count, stores_here);
    // The rival also has stores in cities that are not open yet; they are in the total but not in
    // the count.
    EXPECT_GT(told.all, told.count);
    EXPECT_GT(told.worth, 0);
    begin_talks(game, rival.name);
    make_offer(game, 123'456'789);
    make_offer(game, 1e9);
    // The cost is checked against the agreed price, so it does not matter which of the two offers
    // settled the talks.
    const double agreed = game.talks->agreed;
    ASSERT_TRUE(close_deal(game));
    EXPECT_NEAR(game.cash(), 1e10 - agreed, 1);
    EXPECT_EQ(game.rivals.size(), rivals - 1);
    EXPECT_EQ(game.absorbed_count, 1);
    EXPECT_EQ(game.player().units.size(), static_cast<size_t>(stores_here));
    for (const Unit& unit : game.player().units) {
        // Finding the text at position 0 means that the unit's name begins with the first word of
        // the rival's name.
        EXPECT_EQ(unit.name.find(rival.name.substr(0, rival.name.find(' '))), 0u);
        EXPECT_TRUE(std::ranges::any_of(
            game.feed, [&](const StoryEntry& news) { return news.text.starts_with("Opened " + unit.name + " at "); }))
            << "the news calls it by another name than " << unit.name;
        for (const UnitSlot& slot : unit.slots) EXPECT_FALSE(slot.product.empty()) << unit.name;
    }
}

TEST(Talks, a_wholly_held_rival_joins_for_nothing) {
    Game game = founded();
    // With every share already held there are no other owners to pay, so an offer of 0 is
    // accepted.
    const std::string name = controlled(game, 1).name;
    begin_talks(game, name);
    make_offer(game, 0);
    EXPECT_TRUE(talks_accepted(*game.talks));
    game.player().cash = -1'000; // an overdraft keeps nobody from what is free
    EXPECT_TRUE(close_deal(game));
    EXPECT_EQ(rival_by_name(game, name), nullptr);
    EXPECT_FALSE(game.player().units.empty());
    EXPECT_EQ(game.cash(), -1'000);
}

TEST(Talks, a_deal_lapses_without_control) {
    Game game = founded();
    Rival& rival = controlled(game);
    for (const double left : {0.55, 0.0}) { // of the shares
        // The stake is put back to 60 percent in each round, so that the talks can start; it then
        // falls before the deal is closed. A fall to 55 percent is enough to make the deal lapse,
        // although that is still more than half.
        rival.held = rival.shares * 0.6;
        begin_talks(game, rival.name);
        make_offer(game, 1e9);
        rival.held = rival.shares * left;
        EXPECT_FALSE(close_deal(game)) << left;
        EXPECT_FALSE(game.talks.has_value());
        // The newest headline stands at the front.
        EXPECT_NE(game.headlines[0].find("lapsed"), std::string::npos);
    }
}

TEST(Mergers, cost_the_other_owners_shares_and_a_premium) {
    Game game = founded();
    const Rival rival = controlled(game);
    // The player holds 60 percent, so the price is that of the other 40 percent plus a premium of
    // 15 percent. It is worked out from a copy, which stays valid after the merger.
    const double price = 1.15 * (rival.shares - rival.held) * rival.price;
    // One dollar too little must leave the rival in place; with 1000 more than the price, exactly
    // those 1000 remain.
    game.player().cash = price - 1;
    merge_rival(game, rival.name);
    ASSERT_TRUE(rival_by_name(game, rival.name)) << "a dollar short";
    game.player().cash = price + 1000;
    merge_rival(game, rival.name);
    EXPECT_FALSE(rival_by_name(game, rival.name));
    EXPECT_NEAR(game.cash(), 1000, 1);
}

TEST(Mergers, redeem_the_firms_own_bonds_at_par) {
    Game game = founded();
    // A rival held in full costs nothing to merge, so any change in cash comes from the bonds
    // alone.
    const Rival rival = controlled(game, 1);
    const std::string other = game.rivals[1].name;
    // Two bonds of the merged firm stand apart in the list, with another firm's between them. Both
    // are paid back at face value, 3 + 7 = 10 million, and the remaining two keep their order.
    game.bonds = {{rival.name, 3e6, 0.01}, {other, 5e6, 0.01}, {rival.name, 7e6, 0.01}, {"Treasury", 9e6, 0.004}};
    const double cash = game.cash();
    merge_rival(game, rival.name);
    ASSERT_FALSE(rival_by_name(game, rival.name));
    EXPECT_DOUBLE_EQ(game.cash(), cash + 10e6);
    EXPECT_EQ(game.player().rec.bond_loss, 0);
    ASSERT_EQ(game.bonds.size(), 2u);
    EXPECT_EQ(game.bonds[0].name, other);
    EXPECT_EQ(game.bonds[1].name, "Treasury");
}

TEST(Subsidiaries, bring_their_debts_along) {
    Game game = founded();
    game.player().cash = 100'000'000;
    found_subsidiary(game, 20'000'000, "Retail");
    found_subsidiary(game, 20'000'000, "Property");
    game.player().debt = 1e6;
    game.companies[1].debt = 3e6;
    game.companies[2].debt = 5e6;
    // The group's worth already counts the subsidiary with its debts, so merging it only moves
    // them: the parent's 1 million and the subsidiary's 5 make 6, and the total stays the same.
    // The other subsidiary keeps its own 3 million.
    const double worth = net_worth(game);
    merge_subsidiary(game, game.companies[2].id);
    EXPECT_DOUBLE_EQ(game.debt(), 6e6);
    EXPECT_DOUBLE_EQ(game.companies[1].debt, 3e6);
    EXPECT_DOUBLE_EQ(net_worth(game), worth);
}

TEST(Subsidiaries, each_pays_its_own_interest) {
    Game game = founded();
    game.player().cash = 100'000'000;
    for (const char* focus : {"Retail", "Property"}) {
        found_subsidiary(game, 20'000'000, focus);
        // The list includes the parent, so its size is 2 after the first founding and 3 after the
        // second, which gives debts of 6 and 9 million. Different sums would show if one company
        // were charged for the other's debt.
        game.companies.back().debt = 3e6 * static_cast<double>(game.companies.size());
    }
    advance_month(game);
    const double rate = game.rules.interest() / 12;
    EXPECT_NEAR(game.companies[1].history.back().interest, 6e6 * rate, 0.01);
    EXPECT_NEAR(game.companies[2].history.back().interest, 9e6 * rate, 0.01);
}

TEST(Subsidiaries, are_founded_floated_and_merged_back) {
    Game game = founded();
    game.player().cash = 100'000'000;
    // The 3 million are raised to 5, the least a subsidiary starts with: 100 - 5 - 20 - 5 leaves
    // the 70 million expected below. The fourth founding is refused, since three are the limit.
    found_subsidiary(game, 3'000'000, "Retail");
    // The blanks are trimmed, and as the rest is the parent's own name, "Group" is added to tell
    // the two apart.
    found_subsidiary(game, 20'000'000, "Farming & food", "  " + game.company_name() + " ");
    found_subsidiary(game, 5'000'000, "Property");
    found_subsidiary(game, 5'000'000, "Media");
    ASSERT_EQ(subsidiaries(game).size(), 3u);
    EXPECT_DOUBLE_EQ(game.cash(), 70'000'000);
    EXPECT_EQ(game.companies[1].name, "Arcadia Holdings");
    EXPECT_EQ(game.companies[2].name, game.company_name() + " Group");
    EXPECT_EQ(game.companies[3].name, "Cobalt Ventures");

    const int id = game.companies[2].id;
    ipo_subsidiary(game, id, 0.6);
    // At most 49 percent can be floated: asking for 60 still leaves the parent 51 percent.
    EXPECT_NEAR(sub_ownership(game.companies[2]), 0.51, 1e-9);
    const double cost = merge_cost_subsidiary(game, game.companies[2]);
    EXPECT_GT(cost, 0);
    // A merger moves the subsidiary's cash to the parent, so the two tills are added up
    // beforehand; afterwards only the price paid to the other owners is missing.
    const double group = game.cash() + game.companies[2].cash;
    game.companies[2].stock[3].qty = 10;
    game.companies[2].tech[3] = 90;
    // Sets the cash a dollar below the price and keeps the real sum, which is put back once the
    // refusal has been seen.
    const double cash = std::exchange(game.player().cash, cost - 1);
    merge_subsidiary(game, id);
    ASSERT_EQ(subsidiaries(game).size(), 3u) << "a dollar short";
    game.player().cash = cash;
    merge_subsidiary(game, id);
    ASSERT_EQ(subsidiaries(game).size(), 2u);
    EXPECT_DOUBLE_EQ(game.cash(), group - cost);
    EXPECT_DOUBLE_EQ(game.player().stock[3].qty, 10);
    EXPECT_EQ(game.player().tech[3], 90);
}

TEST(Subsidiaries, the_chief_executive_builds_and_fills_the_shelves) {
    Game game = founded();
    game.player().cash = 500'000'000;
    for (const Db::SubVertical& vertical : Db::SUB_VERTICALS) {
        found_subsidiary(game, 100'000'000, vertical.name);
        const int id = game.companies.back().id;
        // The company is looked up anew at each step, because founding and merging change the list
        // that holds it.
        for (int month = 0; month < 3; ++month) _tick_ceo(game, game.companies.back());
        const Company& sub = game.companies.back();
        ASSERT_GE(sub.units.size(), 2u) << vertical.name << " has the money for more than one";
        EXPECT_EQ(sub.units[0].type.id(), vertical.builds[0]);
        for (const UnitSlot& slot : sub.units[0].slots) {
            if (vertical.name == "Media") continue; // cinemas and agencies have nothing on a menu
            EXPECT_FALSE(slot.product.empty()) << vertical.name;
            // Goods get a price only where they are sold to customers; a unit that is not retail
            // must leave its price at 0.
            EXPECT_EQ(slot.price > 0, sub.units[0].type.retail()) << vertical.name;
        }
        // Merging it back makes room for the next trade, since only three subsidiaries can exist
        // at a time.
        merge_subsidiary(game, id);
    }
}

TEST(Subsidiaries, are_closed_by_their_creditors_at_the_loss_of_their_capital) {
    Game game = founded();
    game.player().cash = 100'000'000;
    for (const char* focus : {"Finance", "Property", "Media"}) found_subsidiary(game, 20'000'000, focus);
    for (Company& sub : subsidiaries(game)) _tick_ceo(game, sub);
    const std::string sound = game.companies[2].name;
    // The first and the last one fail and the sound one stands between them, so removing a company
    // must neither skip its neighbour nor take the wrong one.
    for (const size_t failing : {1, 3}) {
        game.companies[failing].cash = 0;
        game.companies[failing].debt = 1e9;
    }
    // Put together now, because the name is gone from the list once the company has failed.
    const std::string failed = game.companies[3].name + " has failed. Its creditors took what it had.";
    // Eleven months in trouble close nobody; the twelfth closes both.
    for (int month = 1; month < 12; ++month) advance_month(game);
    EXPECT_EQ(game.companies.size(), 4u) << "some recover within a year";
    advance_month(game);
    ASSERT_EQ(game.companies.size(), 2u);
    EXPECT_EQ(game.companies[1].name, sound);
    EXPECT_EQ(std::ranges::count(game.feed, failed, &StoryEntry::text), 1);
    // The parent paid 3 x 20 million out of 100 and keeps about 40. The debts of a billion each
    // must not reach it; the million of slack covers a year of running costs.
    EXPECT_GT(net_worth(game), 40'000'000 - 1'000'000);
    // A plot may be without a unit or hold one that still exists, but it must not keep the number
    // of a unit that went down with its company.
    for (const Plot& plot : game.plots) EXPECT_TRUE(plot.unit < 0 || get_unit(game, plot.unit)) << "held by nobody";
}

TEST(Rebrand, says_why_a_name_is_refused) {
    Game game = founded();
    Company& co = game.player();
    co.cash = 50'000'000;
    game.rivals[0].name = "Pell Works";
    // The cases cover a blank name, one of 23 characters against a limit of 22, the present name
    // behind a blank, and a rival's name in other letter case. The last has blanks at both ends
    // and is accepted, so an empty reason means that nothing stands in the way.
    const struct {
        std::string name;
        std::string_view reason;
    } cases[] = {
        {"  ", "It needs a name."},
        {"Helios Continental West", "That is longer than 22 characters."},
        {" " + co.name, "That is already the name."},
        {"PELL works", "Somebody already trades under that name."},
        {" Helios Continental ", ""},
    };
    for (const auto& c : cases) EXPECT_EQ(rebrand_block(game, c.name), c.reason);
    const std::string old_name = co.name;
    // Last month's marks are stored under the company's name, in the rich list behind the player's
    // name and a bar. Renaming must move both keys, or the company would look like a newcomer in
    // the next ranking.
    game.fortune_prev[old_name] = 12;
    game.rich_prev[game.player_name + "|" + old_name] = 7;
    co.brand.assign(co.brand.size(), 50);
    EXPECT_TRUE(rebrand(game, " Helios Continental ", ""));
    EXPECT_EQ(co.name, "Helios Continental");
    // The new name costs 18 of the 50 million, booked as a loss in the month's net, and every
    // brand keeps 70 percent of its strength: 50 becomes 35.
    EXPECT_DOUBLE_EQ(co.cash, 32'000'000);
    EXPECT_DOUBLE_EQ(co.rec.net, -18'000'000);
    EXPECT_DOUBLE_EQ(co.brand[0], 35);
    EXPECT_EQ(game.fortune_prev, (MonthMarks{{"Helios Continental", 12}}));
    EXPECT_EQ(game.rich_prev, (MonthMarks{{game.player_name + "|Helios Continental", 7}}));
    EXPECT_EQ(rebrand_block(game, "Other"), "Not for another 12 months.");
}

TEST(Executives, give_their_bonus_and_draw_their_pay) {
    Game game = founded();
    game.player().cash = 50'000'000;
    const int office = built(game, "hq").id;
    const auto candidates = exec_shortlist(game, "coo");
    ASSERT_EQ(candidates.size(), 3u);
    game.months_elapsed = 5;
    // The shortlist does not change within these five months, so looking again does not bring up
    // better candidates. An unknown role gets an empty list.
    EXPECT_EQ(exec_shortlist(game, "coo")[0].name, candidates[0].name);
    EXPECT_TRUE(exec_shortlist(game, "chef").empty());

    EXPECT_TRUE(appoint(game, office, 0, candidates[1]));
    // A second desk for the same role, with nobody appointed to it. While the first is filled, the
    // bonus is the appointed person's alone and the two do not add up.
    assign_slot(game, office, 1, "coo");
    Company& co = game.player();
    EXPECT_DOUBLE_EQ(exec_effect(co, "coo"), 0.15 * candidates[1].skill);
    co.cash = 10'000'000;
    game.salary = 50'000;
    const double pocket = game.personal_cash;
    _tick_payroll(game, co);
    // Pay is the role's 180'000 times what this candidate asks, plus the founder's own 50'000. The
    // founder's part leaves the company, arrives in the pocket and is noted as taxable.
    EXPECT_DOUBLE_EQ(co.rec.salaries, 180'000 * candidates[1].ask + 50'000);
    EXPECT_DOUBLE_EQ(co.cash, 10'000'000 - co.rec.salaries);
    EXPECT_DOUBLE_EQ(game.personal_cash, pocket + 50'000);
    EXPECT_DOUBLE_EQ(game._taxable_personal, 50'000);

    get_unit(game, office)->fin12 = {.revenue = 500'000'000, .net = 1};
    EXPECT_DOUBLE_EQ(exec_salary(co, "coo"), 543'000);
    EXPECT_TRUE(dismiss_exec(game, office, 0));
    // With the executive gone, the empty second desk gives the plain bonus of 0.15, with no skill
    // to multiply it.
    EXPECT_DOUBLE_EQ(exec_effect(co, "coo"), 0.15);
}

TEST(Executives, let_the_founder_draw_a_share_of_a_months_takings) {
    Game game = founded();
    game.player().history.assign(24, {.revenue = 10e6});
    set_salary(game, 1e9);
    EXPECT_EQ(game.salary, 0) << "without a head office";
    built(game, "hq");
    set_salary(game, 1e9);
    // Asking for a billion is cut down to 4 percent of a month's revenue: 0.04 x 10 million =
    // 400'000.
    EXPECT_DOUBLE_EQ(game.salary, 400'000);
}

TEST(Executives, run_their_chores) {
    Game game = founded();
    const int office = built(game, "hq").id;
    const char* roles[] = {"coo", "cfo", "cmo"};
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(appoint(game, office, i, {.role = roles[i]}));
    const int farm = built(game, "farm").id;
    built(game, "store", "bread");
    Company& co = game.player();
    co.cash = 1e9;
    co.debt = 1e9;
    _tick_management(game, co);
    for (const UnitSlot& slot : get_unit(game, farm)->slots) EXPECT_FALSE(slot.product.empty());
    EXPECT_GT(co.ad_budget[static_cast<size_t>(game.products.find("bread"))], 0);
    // Cash and debt both start at a billion. The repayment is 0.34 x 750 million = 255 million,
    // which takes the same amount off each and leaves them equal at 745 million.
    EXPECT_NEAR(co.cash, 1e9 - 0.75e9 * 0.34, 1);
    EXPECT_DOUBLE_EQ(co.debt, co.cash);
    set_ad_budget(game, "bread", 0);
    co.debt = 1e8;
    // A loan taken by the player keeps the finance chief from paying back this month, so the cash,
    // noted after the loan, must not move.
    take_loan(game, 1);
    const double cash = co.cash;
    _tick_management(game, co);
    EXPECT_EQ(co.cash, cash);
    EXPECT_EQ(co.ad_budget[static_cast<size_t>(game.products.find("bread"))], 0) << "switched off by hand";
}

TEST(Executives, end_what_is_of_no_more_use) {
    Game game = founded();
    const int office = built(game, "hq").id;
    for (int i = 0; i < 2; ++i) appoint(game, office, i, {.role = std::array{"cmo", "cto"}[static_cast<size_t>(i)]});
    const int store = built(game, "store", "bread").id;
    assign_slot(game, store, 0, "soda");
    const int lab = built(game, "lab", "corn").id;
    Company& co = game.player();
    const auto budget = [&](std::string_view product) {
        return co.ad_budget[static_cast<size_t>(game.products.find(product))];
    };
    // No shop here sells shoes, so this budget can only come from the player. It is the one that
    // must last to the end.
    set_ad_budget(game, "shoes", 1'000);
    _tick_management(game, co);
    EXPECT_GT(budget("soda"), 0);
    EXPECT_EQ(get_unit(game, lab)->slots[0].product, "corn");

    // Full knowledge of corn leaves the lab without a task, so it turns to bread, which the store
    // sells by then.
    co.tech[static_cast<size_t>(game.products.find("corn"))] = 100;
    assign_slot(game, store, 0, "bread");
    _tick_management(game, co);
    EXPECT_EQ(budget("soda"), 0) << "it is on no shelf any more";
    EXPECT_GT(budget("bread"), 0);
    EXPECT_EQ(get_unit(game, lab)->slots[0].product, "bread") << "there was nothing left to learn";

    // Dismissing the marketing chief ends the budgets that the chief had set, but not the one set
    // by hand.
    dismiss_exec(game, office, 0);
    _tick_management(game, co);
    EXPECT_EQ(budget("bread"), 0) << "it was the chief's";
    EXPECT_EQ(budget("shoes"), 1'000) << "set by hand";
}

} // namespace
} // namespace quorvane
