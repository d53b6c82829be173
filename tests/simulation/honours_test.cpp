// What a run and a career are remembered by: trophies, the two lists, yearbooks, sponsors, wins and the founder's face.
#include "../own_folder.h"
#include "base/settings.h"
#include "catalogue/scenarios.h"
#include "image/codec.h"
#include "scene.h"
#include "simulation/business/merits.h"
#include "simulation/creator/sponsors.h"
#include "simulation/founder/photo.h"
#include "simulation/goals/career.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/goals.h"
#include "simulation/goals/trophies.h"
#include "simulation/rivals/rivals.h"
#include "simulation/run/month.h"
#include "simulation/state/news.h"
#include "simulation/worth/rich_list.h"

#include <filesystem>

namespace quorvane {
namespace {

// Each trophy is signalled once, when a check first finds it due. A check on an unchanged game
// stays silent, both for the worth_10m held since founding and for those won further down.
TEST(Trophies, are_earned_once_and_some_make_the_cover) {
    Game game = founded();
    std::vector<std::string> earned;
    // The lambda writes to earned by reference, so earned is declared first and outlives the
    // connection.
    const Connection watch = game.trophy_earned.connect([&](const std::string& id) { earned.push_back(id); });
    EXPECT_TRUE(game.trophies.contains("worth_10m")) << "a founder of means begins with it";
    _check_trophies(game);
    EXPECT_TRUE(earned.empty());
    // Twelve profitable months with the counter at 12 don't yet make a black_year. The same
    // history does once the counter reads 13.
    game.months_elapsed = 12;
    game.player().history.assign(12, MonthBook{.net = 1});
    _check_trophies(game);
    EXPECT_FALSE(game.trophies.contains("black_year"));

    game.months_elapsed = 13;
    built(game, "farm", "wheat");
    // One sum passes three marks at once: 100 million, 500 million and a billion all fall due in a
    // single check.
    game.personal_cash = 1.5e9;
    _check_trophies(game);
    const std::vector<std::string> expected = {"first_site", "maker",      "black_year",
                                               "worth_100m", "worth_500m", "worth_1b"};
    for (const std::string& id : expected) EXPECT_TRUE(game.trophies.contains(id)) << id;
    // Not an exact count, as the same state may earn trophies that the list above does not name.
    ASSERT_GE(earned.size(), expected.size());
    // Signals must follow the order of trophy_specs, even when several trophies fall due together.
    EXPECT_TRUE(std::ranges::is_sorted(earned, {}, [](const std::string& id) { return trophy_specs().index(id); }));
    EXPECT_EQ(game.covers.front().headline, "The Billion-Dollar Founder");

    earned.clear();
    _check_trophies(game);
    EXPECT_TRUE(earned.empty());
}

TEST(RichList, ranks_the_founder_as_the_sorted_list_does) {
    Game game = founded();
    EXPECT_EQ(game._magnates.size(), 30u);
    // The pockets run from nothing to a trillion, so the founder is ranked at very different
    // places, the last of them the top.
    for (const double pocket : {0.0, 5e7, 3e8, 1e12}) {
        game.personal_cash = pocket;
        for (const char* mode : {"business", "influencer"}) {
            game.mode = mode;
            const std::vector<RichEntry> list = rich_list(game);
            // Ranks start at 1 and list places at 0. rich_rank must therefore agree with the place
            // that rich_list gives the player's own entry, in both modes.
            EXPECT_EQ(list[static_cast<size_t>(rich_rank(game)) - 1].is_player, true) << pocket << mode;
        }
    }
    EXPECT_EQ(rich_rank(game), 1);
}

// A run that ends on an objective must still leave room for both first places. Each scenario with
// an objective is founded under its own rules and given the means to reach them in one check.
TEST(RichList, can_be_topped_where_an_objective_wins_the_run) {
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) {
        const Db::RunRules rules = Db::scenario_rules(scenario);
        if (!has_objective(rules)) continue;
        Game game;
        new_game(game, 7, -1, "Testers", rules);
        game.configured = true;
        // Rivals have entries of their own in the fortune list, so none may be left to hold its
        // first place.
        game.rivals.clear();
        game.personal_cash = 1.2e9;
        // Twelve months of 1e8 make 1.2e9 of revenue for the year.
        game.player().history.assign(12, {.revenue = 1e8});
        _check_trophies(game);
        for (const char* trophy : {"rich_1", "fortune_1"}) EXPECT_TRUE(game.trophies.contains(trophy)) << scenario.id;
    }
}

// Twelve calls of advance_month close exactly one year. The close sends the recap, stores the
// places for the next comparison, and starts the yearly counters and the worth anchor afresh.
TEST(YearClose, recaps_the_year_and_remembers_the_places) {
    Game game = founded();
    game.rules.fields.event_mult = 0;
    built(game, "shop", "bread");
    std::vector<Yearbook> closed;
    const Connection watch = game.year_closed.connect([&](const Yearbook& recap) { closed.push_back(recap); });
    // Read before the months run, because the close moves the anchor on to the new worth.
    const double anchor = game._year_worth_anchor;
    for (int month = 0; month < 12; ++month) advance_month(game);
    ASSERT_EQ(closed.size(), 1u);
    EXPECT_EQ(closed[0].year, 2026);
    EXPECT_EQ(closed[0].built, 1);
    EXPECT_DOUBLE_EQ(closed[0].worth_delta, closed[0].worth - anchor);
    EXPECT_EQ(game.fortune_prev.at(game.company_name()), closed[0].fortune);
    // The two memories have different keys: the company name alone for the fortune list, and
    // player and company joined by a bar for the rich list.
    EXPECT_EQ(game.rich_prev.at(game.player_name + "|" + game.company_name()), closed[0].rank);
    EXPECT_EQ(game._built_this_year, 0);
    for (int month = 0; month < 12; ++month) advance_month(game);
    ASSERT_EQ(closed.size(), 2u);
    // The second year is measured from the worth at which the first one closed, so no gain is
    // counted twice or lost between two recaps.
    EXPECT_DOUBLE_EQ(closed[1].worth_delta, closed[1].worth - closed[0].worth);
}

TEST(Revenue, is_what_customers_and_the_market_paid_in_every_list) {
    Game game = founded();
    game.months_elapsed = 12;
    // Revenue as listed is the sum of two fields: 1,000 + 9,000 = 10,000 a month, or 120,000 over
    // the twelve months. The net of 500 plays no part.
    game.player().history.assign(12, {.revenue = 1'000, .goods_sold = 9'000, .net = 500});
    // Returns a copy of the first match. The entry has to exist, since the search result is
    // dereferenced at once.
    const auto listed = [](const auto& list, auto suits) { return *std::ranges::find_if(list, suits); };
    EXPECT_EQ(listed(fortune_list(game), [](const FortuneEntry& entry) { return entry.kind == "you"; }).revenue,
              120'000);
    // Takes any entry with a name, so one predicate serves both lists.
    const auto rival = [&](const auto& entry) { return entry.name == game.rivals[0].name; };
    // The fortune list speaks of a year and the firm directory of a month, hence the factor of 12.
    EXPECT_EQ(listed(fortune_list(game), rival).revenue, listed(firm_directory(game), rival).revenue * 12);
    EXPECT_EQ(listed(firm_directory(game), &FirmRow::mine).revenue, 10'000);
    _close_year(game);
    EXPECT_EQ(game.yearbooks.back().revenue, 120'000);
}

// The log is cut to 400 entries by age alone. Of the 1,001 written here, 600 to 999 remain;
// neither the founding nor the milestones 0 to 500 are spared for their kind.
TEST(Timeline, keeps_the_newest_entries) {
    Game game = founded();
    game.timeline.clear();
    log_event(game, "founding", "founded");
    for (int i = 0; i < 1000; ++i) log_event(game, i % 100 == 0 ? "milestone" : "build", std::to_string(i));
    ASSERT_EQ(game.timeline.size(), 400u);
    EXPECT_EQ(game.timeline.front().text, "600");
    EXPECT_EQ(game.timeline.back().text, "999");
}

// Level grows with revenue and stops at 99, however large the figure. A unit without any books
// still has level 1 and two stars.
TEST(Levels, follow_the_books) {
    Unit unit;
    EXPECT_EQ(unit_level(unit), 1);
    EXPECT_EQ(unit_stars(unit), 2);
    unit.fin12.revenue = 800'000;
    EXPECT_EQ(unit_level(unit), 3);
    unit.fin12.revenue = 1e15;
    EXPECT_EQ(unit_level(unit), 99);
    unit.type = "restaurant";
    unit.rep = 100;
    EXPECT_EQ(unit_stars(unit), 5);
}

TEST(Sponsors, call_every_three_months_and_the_best_only_the_well_known) {
    Game game = founded();
    game.self_creator.emplace();
    // Walks 120 months at a fixed following and returns the highest tier offered, or -1 if no
    // offer came. The counter is the game's own month, so it is left at 120, again a multiple of
    // three, and the acceptance below finds an offer.
    const auto best_tier = [&](double followers) {
        game.self_creator->followers = followers;
        int best = -1;
        for (game.months_elapsed = 0; game.months_elapsed < 120; ++game.months_elapsed) {
            const auto offer = sponsor_offer(game);
            // An offer may come only in a month divisible by three. A month that qualifies but
            // brings none is no failure.
            EXPECT_TRUE(!offer || game.months_elapsed % 3 == 0);
            if (offer) best = std::max(best, offer->tier);
        }
        return best;
    };
    // The tiers change at a follower count: 4,999 draws nobody in ten years, 200,000 gets no
    // further than tier 1, and 250,000 reaches tier 2.
    EXPECT_EQ(best_tier(4'999), -1);
    EXPECT_EQ(best_tier(200'000), 1);
    EXPECT_EQ(best_tier(250'000), 2);
    ASSERT_TRUE(accept_sponsor(game));
    EXPECT_FALSE(accept_sponsor(game)) << "one deal at a time";
    // deal_until is a month on the game's calendar, not a length, so the current month is taken
    // off to get the duration.
    EXPECT_EQ(sponsor_deal(game)->months, game.self_creator->deal_until - game.months_elapsed);
}

// career() takes no game: its tally is shared by the runs, and the run id is what keeps a win from
// being counted again.
TEST(Career, counts_each_run_once_and_opens_difficulties) {
    const OwnData data;
    Game game = founded();
    game.no_autosave = false;
    EXPECT_FALSE(career().difficulties_unlocked());
    // Four calls but three ids: the second "two" adds nothing.
    for (const char* run : {"one", "two", "two", "three"}) {
        game.run_id = run;
        _career_record_win(game);
    }
    EXPECT_EQ(career().wins, 3);
    EXPECT_TRUE(career().difficulties_unlocked());

    game.difficulty = "custom";
    // A fresh id, so that the refusal comes from the custom difficulty and not from a repeated
    // run.
    game.run_id = "own rules";
    _career_record_win(game);
    EXPECT_EQ(career().wins, 3) << "rules of one's own never count";
    // Winning by a named scenario makes the run count although the difficulty is still custom. The
    // id is unchanged too, so the refusal above cannot have marked it as counted.
    game.rules.scenario_id = "boomtown";
    game.rules.name = "Boomtown";
    game.win_reason = "scenario";
    _career_record_win(game);
    EXPECT_EQ(career().wins, 4);
    EXPECT_EQ(career().scenarios, std::vector<std::string>{"boomtown"});
    EXPECT_EQ(win_title(game), "Boomtown: Done");
}

TEST(Career, a_broken_file_is_kept_aside) {
    const OwnData data;
    // The text breaks off inside a quoted string, so the file cannot be read as a whole. Its
    // twelve wins are not carried over: the count restarts and the new win makes it 1.
    replace_file(data_file("career.cfg"), "[career]\nwins=12\nruns=[\"a\", \"b");
    Game game = founded();
    game.no_autosave = false;
    _career_record_win(game);
    EXPECT_EQ(career().wins, 1);
    // The old text must survive under the other name. If that file were missing, the search would
    // run on an empty string and fail the check.
    EXPECT_NE(read_file(data_file("career.bad")).value_or("").find("wins=12"), std::string::npos);
}

TEST(Photo, is_the_middle_square_and_a_failure_keeps_the_old_one) {
    const OwnData data;
    Game game = founded();
    game.avatar = "custom";
    // Choosing "custom" is not enough: until a photo is stored, the id falls back to a built-in
    // face.
    EXPECT_EQ(avatar_id(game), "m1");

    // The name says jpg while the bytes written below are PNG, so the format has to be told from
    // the content.
    const std::string source = path_text(data.path / "holiday.jpg");
    const auto stored = [] { return image_size(read_file(custom_avatar_path()).value_or("")); };
    // 1500 by 1000 gives a middle square of 1000, shrunk to 512. 300 by 400 gives 300, which is
    // kept, as small photos are not enlarged.
    for (const auto& [size, side] : {std::pair{ImageSize{1500, 1000}, 512}, {ImageSize{300, 400}, 300}}) {
        replace_file(path_from(source), encode_png(Image(size.width, size.height, Pixel(9, 9, 9))));
        ASSERT_TRUE(set_custom_avatar(game, source)) << game.avatar_error;
        EXPECT_EQ(stored(), (ImageSize{side, side}));
    }
    EXPECT_EQ(avatar_id(game), "custom");

    EXPECT_FALSE(set_custom_avatar(game, path_text(data.path / "missing.png")));
    EXPECT_EQ(game.avatar_error, "Could not read that image.");
    // Makes the flush of a file write fail, so the source is read well and only the saving goes
    // wrong. The refusal lasts until it is replaced, hence the empty one two lines on.
    refuse_file_steps([](FileStep step) { return step == FileStep::flush; });
    EXPECT_FALSE(set_custom_avatar(game, source));
    refuse_file_steps({});
    EXPECT_EQ(game.avatar_error, "Could not save that photo.");
    // The source still holds the 300 by 400 picture, so this shows that a whole, readable photo is
    // in place after the failed write.
    EXPECT_EQ(stored(), (ImageSize{300, 300}));
}

} // namespace
} // namespace quorvane
