// The field of rivals: who opens, where their stores stand, what a month does to them, who falls and who enters.
#include "base/text.h"
#include "scene.h"
#include "simulation/markets/trading.h"
#include "simulation/rivals/rival_month.h"
#include "simulation/rivals/rivals.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/people.h"
#include "simulation/worth/rival_worth.h"

#include <algorithm>
#include <set>

namespace quorvane {
namespace {

// The count is a request, not a promise: asking for 25 gives 20. The fixed seed 7 lets the tests
// below rely on which row of the list holds which firm.
Game with_rivals(int count) {
    Game game;
    Db::RunRules rules = Db::preset_rules("standard");
    rules.fields.rivals = count;
    new_game(game, 7, -1, "Test", rules);
    return game;
}

TEST(RivalField, always_has_its_casino) {
    for (const auto& [asked, expected] : {std::pair{0, 0}, {1, 1}, {2, 2}, {3, 3}, {25, 20}}) {
        const Game game = with_rivals(asked);
        ASSERT_EQ(game.rivals.size(), static_cast<size_t>(expected));
        // The player's own company goes in first, so the insert below fails for a rival that
        // repeats either another rival's name or the player's.
        std::set<std::string> names = {game.company_name()};
        int casinos = 0;
        for (const Rival& rival : game.rivals) {
            EXPECT_TRUE(names.insert(rival.name).second) << rival.name;
            casinos += rival.kind == "casino";
        }
        // A field of one is a casino and nothing else; an empty field has none.
        EXPECT_EQ(casinos, expected ? 1 : 0);
    }
}

// Of 20 marks the player bears one.
TEST(RivalField, firms_share_no_mark_while_one_is_free) {
    // Three and twelve leave marks to spare. Twenty rivals have 19 marks between them once the
    // player's is taken, so two must share and the set stops at 19.
    for (const int count : {3, 12, 20}) {
        Game game = with_rivals(count);
        for (int change = 0; change < 60; ++change) {
            std::set<std::string> marks;
            // Two digits bring the number into the form of company_logo, so 5 becomes "co05".
            // Without the padding the check against the player's mark could pass by mistake.
            for (const Rival& rival : game.rivals) marks.insert(fill("co%02d", rival.logo));
            ASSERT_EQ(std::ssize(marks), std::min(count, 19)) << count << " rivals after " << change;
            ASSERT_FALSE(marks.contains(game.company_logo));
            // Seven shares no factor with 3, 12 or 20, so the step visits each row before it
            // repeats one. With three rivals the rows go 0, 1, 2, 0.
            Rival& fallen = game.rivals[static_cast<size_t>(change * 7 % count)];
            // Small and 24 months old is what makes a firm fall at the next tick. The reference is
            // not used after the tick, which removes rows and adds others.
            fallen.size = 0.1;
            fallen.age = 24;
            _tick_rival_lifecycle(game);
            ASSERT_EQ(std::ssize(game.rivals), count);
        }
    }
}

TEST(RivalField, stores_stand_on_the_best_free_plots_but_one) {
    const Game game = with_rivals(5);
    const City& city = game.cities[0];
    // All cities share one list of plots, and a city owns the stretch of plot_count() entries from
    // first_plot on. The best plot is sought within that stretch.
    double best = 0;
    for (int i = 0; i < city.plot_count(); ++i)
        best = std::max(best, game.plots[static_cast<size_t>(city.first_plot + i)].traffic);
    // Row 0 shops, row 2 runs casinos, row 3 farms, row 4 invests.
    EXPECT_EQ(rival_premises(game, 2), (PremisesCount{{"casino", 2 * static_cast<int>(game.cities.size())}}));
    // The whole map is compared, so a single store of another kind would fail the check as well.
    // An investor keeps one office in each city, a casino firm two houses.
    EXPECT_EQ(rival_premises(game, 4), (PremisesCount{{"office", static_cast<int>(game.cities.size())}}));
    EXPECT_GT(rival_traffic(game, 2, 0), rival_traffic(game, 3, 0));
    // Owner and kind of store are set and cleared together; one without the other is a broken
    // plot.
    for (const Plot& plot : game.plots) EXPECT_EQ(plot.rival_kind.has_value(), plot.rival >= 0);
    // Starts at the value that the check below rejects, so a search that finds nothing fails too.
    // A free plot gives -1 and passes: row 0 merely must not hold the first of the best plots.
    int first_on_best = 0;
    for (int i = 0; i < city.plot_count(); ++i) {
        const Plot& plot = game.plots[static_cast<size_t>(city.first_plot + i)];
        if (plot.traffic == best) {
            first_on_best = plot.rival;
            break;
        }
    }
    EXPECT_NE(first_on_best, 0);
    // There is no row 99, and a firm without stores in the city gets the flat value 0.55.
    EXPECT_EQ(rival_traffic(game, 99, 0), 0.55);
}

// A kind or a shop that is misspelt would pass for an ordinary retailer's.
TEST(RivalField, each_kind_of_rival_has_known_shops_of_its_own) {
    for (const RosterRow& row : RIVAL_ROSTER) {
        const auto shops = _rival_palette({.kind = std::string(row.kind), .focus = row.focus});
        EXPECT_FALSE(shops.empty()) << row.kind;
        for (const std::string_view shop : shops) EXPECT_TRUE(Db::BUILDINGS.has(shop)) << row.kind << ' ' << shop;
        const auto retail = _rival_palette({.kind = "retail", .focus = row.focus});
        // Focus is the same on both sides, so a difference can come from the kind alone. Equal
        // lists are right for a retail row and wrong for the others.
        EXPECT_EQ(std::ranges::equal(shops, retail), row.kind == "retail") << row.kind;
    }
}

// The figures are chosen to stand still: ttm keeps 92% and gains the month's earnings, and
// 21,250,000 * 0.92 + 1,700,000 is 21,250,000 again.
TEST(RivalMonth, books_earnings_into_the_share_price) {
    Game game = founded();
    Rival& rival = game.rivals[0];
    rival.size = 1;
    rival.revenue = 10'000'000;
    rival.ttm = 21'250'000;
    rival.shock = 1.5;
    rival.house_pnl = 0;
    _release_rival_plots(game, 99); // nobody
    for (Plot& plot : game.plots) plot.rival = -1;
    _tick_rivals(game);
    EXPECT_DOUBLE_EQ(rival.earnings, 1'700'000);
    EXPECT_DOUBLE_EQ(rival.ttm, 21'250'000);
    // The price takes the shock as it was before the month, 1.5. Afterwards the shock moves back
    // towards 1, and its distance shrinks from 0.5 to 0.33.
    EXPECT_DOUBLE_EQ(rival.price, 40 * 1.5);
    EXPECT_DOUBLE_EQ(rival.shock, 1.33);
    ASSERT_EQ(rival.hist.size(), 1u);

    // A rival marked as settled in the current month keeps the price it has, here 7, while its age
    // still goes up. The mark is kept under the firm's name.
    game._rival_settled[rival.name] = game.months_elapsed;
    rival.price = 7;
    _tick_rivals(game);
    EXPECT_EQ(rival.price, 7);
    EXPECT_EQ(rival.age, 2);
}

TEST(RivalMonth, stores_in_closed_countries_count_for_something) {
    Game game = founded();
    Rival& rival = game.rivals[0];
    rival.size = 1;
    rival.ttm = 10'000'000;
    for (Plot& plot : game.plots) plot.rival = -1;
    EXPECT_EQ(_rival_dormant_book(game, rival, 0), 0);
    const auto abroad = std::ranges::find_if(game.cities, [](const City& city) { return city.country != "usa"; });
    ASSERT_NE(abroad, game.cities.end());
    for (size_t i = 0; i < 2; ++i) game.plots[i].rival = 0;
    // The offset is needed because plot numbers run on through all cities.
    for (size_t i = 0; i < 4; ++i) game.plots[static_cast<size_t>(abroad->first_plot) + i].rival = 0;
    EXPECT_DOUBLE_EQ(_rival_dormant_book(game, rival, 0), 90'000'000);

    // Where a month of trading its shares by hand ends: on its books, whatever shook the market.
    rival.earnings = 1'000'000;
    rival.house_book = 5'000'000;
    rival.shock = 0.5;
    // The 10.2 million are ttm after the month: 92% of 10 million plus the 1 million earned. They
    // count eight times on top of the book value, and the shock of 0.5 has no part in it.
    EXPECT_DOUBLE_EQ(_next_share_price(game, rival), (125'000'000 + 8 * 10'200'000) / rival.shares);
}

TEST(RivalLife, the_weak_fall_and_the_casino_returns) {
    Game game = with_rivals(3);
    const size_t casino = 2;
    Rival& house = game.rivals[casino];
    const std::string name = house.name;
    house.size = 0.18;
    // One month short of the age at which a firm this small falls, so the first tick must spare
    // it.
    house.age = 23;
    house.held = 1'000'000;
    game.bonds.push_back({name, 1'000'000, 0});
    _tick_rival_lifecycle(game);
    // Looked up by name again, since a tick may move the rows and leave the earlier reference
    // pointing elsewhere.
    ASSERT_NE(rival_by_name(game, name), nullptr);

    rival_by_name(game, name)->age = 24;
    ASSERT_TRUE(begin_stock_session(game, name));
    session_buy(game, 5'000'000);
    // The news values what the open session holds at the last price of its path. This has to be
    // worked out before the tick, which ends the session.
    const std::string stake = fmt_money(game.session->held * game.session->path.back());
    _tick_rival_lifecycle(game);
    EXPECT_EQ(rival_by_name(game, name), nullptr);
    EXPECT_FALSE(game.session);
    EXPECT_EQ(
        std::ranges::count(game.feed, fill("Your %s stake in %s is now worthless.", stake, name), &StoryEntry::text),
        1);
    EXPECT_TRUE(game.bonds.empty());
    const Rival& entrant = game.rivals.back();
    EXPECT_EQ(entrant.kind, "casino");
    EXPECT_GE(entrant.size, 0.252);
    EXPECT_EQ(entrant.held, 0);
    // Plots name their owner by row, so a row beyond the list would be a store of nobody. The
    // entrant sits in the last row and must already own a casino there.
    for (const Plot& plot : game.plots) EXPECT_LT(plot.rival, static_cast<int>(game.rivals.size()));
    EXPECT_EQ(rival_premises(game, static_cast<int>(game.rivals.size()) - 1).count("casino"), 1u);
}

TEST(RivalLife, a_new_firm_is_priced_by_what_others_of_its_size_earn) {
    Game game = with_rivals(3);
    // Eight firms are watched for twelve months each, and none of these 96 months should write a
    // save.
    game.configured = game.no_autosave = true;
    double then = 0;
    double later = 0;
    for (int firm = 0; firm < 8; ++firm) {
        Rival& house = *std::ranges::find(game.rivals, "casino", &Rival::kind);
        house.size = 0.1;
        house.age = 24;
        _tick_rival_lifecycle(game);
        const std::string name = game.rivals.back().name;
        // Worth at entry and worth a year later are summed over eight firms, so that the luck of a
        // single one does not decide the test.
        then += rival_market_cap(game.rivals.back());
        for (int month = 0; month < 12; ++month) advance_month(game);
        later += rival_market_cap(*rival_by_name(game, name));
    }
    EXPECT_LT(later, 2 * then) << "whoever buys each of them grows rich by waiting";

    // Even an empty field gets a newcomer at the next tick, but without peers its ttm stays at 0.
    game.rivals.clear();
    _tick_rival_lifecycle(game);
    EXPECT_EQ(game.rivals.at(0).ttm, 0) << "there is nobody to compare it with";
}

TEST(RivalLife, plots_follow_their_owner_down_the_list) {
    Game game = founded();
    const PremisesCount last = rival_premises(game, 2);
    // This has to come before the erase: it frees the plots of row 1 and moves the owners behind
    // it up by one. The erase touches the list alone, and the stores of row 2 would then point
    // past their firm.
    _release_rival_plots(game, 1);
    game.rivals.erase(game.rivals.begin() + 1);
    EXPECT_EQ(rival_premises(game, 1), last);
}

TEST(Leaders, ties_go_to_the_player_then_to_the_earlier) {
    Game game = with_rivals(3);
    game.player().cat_rev = {{"Food", 50}};
    for (Rival& rival : game.rivals) rival.cat_rev = {{"Food", 50}, {"Auto", 10}};
    const auto leaders = market_leaders(game);
    EXPECT_TRUE(leaders.at("Food").mine);
    // Four firms sell for 50 each, so the leader has 50 of 200.
    EXPECT_DOUBLE_EQ(leaders.at("Food").share, 0.25);
    EXPECT_EQ(leaders.at("Auto").name, game.rivals[0].name);
    EXPECT_FALSE(leaders.contains("Health"));
    EXPECT_EQ(firm_lean(game.rivals[0].cat_rev).cat, "Food");
    EXPECT_EQ(firm_lean({}).cat, "");
}

TEST(People, keep_their_faces_and_names) {
    EXPECT_EQ(face_for_name("Isolde Ashgrove")[0], 'f');
    EXPECT_EQ(face_for_name("Aldric Ashgrove")[0], 'm');
    EXPECT_EQ(face_for_name("")[0], 'm');
    Game game = founded();
    const std::string rival = game.rivals[0].name;
    // The space in front does not make the name a new one: it still counts as taken and gets the
    // suffix. The answer keeps the space as it was typed.
    EXPECT_EQ(_unique_firm_name(game, " " + rival), " " + rival + " Group");
    EXPECT_EQ(_unique_firm_name(game, ""), "");
    for (const std::string_view name : GEN_FIRST) EXPECT_FALSE(name.empty());
    for (const std::string_view name : GEN_SURNAME) EXPECT_FALSE(name.empty());
}

} // namespace
} // namespace quorvane
