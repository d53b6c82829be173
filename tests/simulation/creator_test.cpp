// The creator's route: what a piece costs and brings, how it lives and fades, and the company a channel keeps.
#include "../own_folder.h"
#include "base/text.h"
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "scene.h"
#include "simulation/creator/collaborations.h"
#include "simulation/creator/content.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/creator_month.h"
#include "simulation/creator/library.h"
#include "simulation/creator/sponsors.h"
#include "simulation/creator/studio.h"
#include "simulation/creator/topics.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"

#include <set>

namespace quorvane {
namespace {

// Runs a founder's channel through making, releasing, earning and fading, and compares each step
// with worked figures. The fixture founds a game in month 10 with a gaming channel of 400,000
// followers and plenty of private money. produce_content appends to game.contents, newest() reads
// the last entry, and _tick_content ages the pieces and drops the faded ones. Both tick helpers
// run their step first and then move months_elapsed on, since releases, deals and sequels are
// measured against that counter. channel() reads an optional without asking, so it mustn't be
// called once self_creator has been reset.
struct CreatorTest : testing::Test {
    CreatorTest() {
        found(game);
        game.mode = "influencer";
        game.personal_cash = 50e6;
        game.months_elapsed = 10;
        game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 400'000};
    }
    Channel& channel() { return *game.self_creator; }
    ContentPiece& newest() { return game.contents.back(); }
    void tick_content() {
        _tick_content(game);
        ++game.months_elapsed;
    }
    void tick() {
        _tick_self_creator(game);
        ++game.months_elapsed;
    }

    Game game;
};

// Three points on one choice in each stage, nine in all. That fills what a cheap short can hold
// exactly; a lavish one has room for more, and the unused rest lowers its score.
const ProductionPlan HOOKS = {{"idea", {{"hook", 3}}}, {"shoot", {{"presence", 3}}}, {"edit", {{"package", 3}}}};

TEST_F(CreatorTest, a_bigger_channel_pays_more_and_kit_makes_it_cheaper) {
    channel().followers = 850;
    EXPECT_DOUBLE_EQ(content_cost(game, "short"), 2004.25);
    // Cheap work costs 0.45 of the normal price: 2,004.25 × 0.45 = 901.9125, which the half cent
    // of tolerance accepts as 901.91.
    EXPECT_NEAR(content_cost(game, "short", "cheap"), 901.91, 0.005);
    channel().followers = 1e6;
    EXPECT_DOUBLE_EQ(content_cost(game, "video"), 42'000);
    // An unknown format costs nothing instead of failing, so a price of zero doesn't mean that the
    // piece can be made.
    EXPECT_EQ(content_cost(game, "mime"), 0);

    const double before = game.personal_cash;
    for (const std::string_view key : Db::KIT_ORDER) EXPECT_TRUE(buy_kit(game, key)) << key;
    EXPECT_FALSE(buy_kit(game, "camera")) << "once is enough";
    // This covers the whole kit and also shows that the refused second camera was not charged.
    EXPECT_EQ(before - game.personal_cash, 949'000);
    EXPECT_NEAR(kit_reach(game), 1.65, 1e-12);
    EXPECT_NEAR(content_cost(game, "video"), 42'000 * 0.76, 1e-6);
    EXPECT_EQ(studio_slots(game), 5);
    set_cadence(game, "rest");
    EXPECT_EQ(studio_slots(game), 4);
}

TEST_F(CreatorTest, a_full_bench_leaves_room_for_what_is_out_at_once) {
    for (int slot = 0; slot < studio_slots(game); ++slot) EXPECT_TRUE(produce_content(game, "documentary", "cheap"));
    const double before = game.personal_cash;
    EXPECT_FALSE(produce_content(game, "video"));
    // The refusal has to come before the payment, or a full bench would cost money for nothing. A
    // short needs no place on it, as it is out at once.
    EXPECT_EQ(game.personal_cash, before);
    EXPECT_TRUE(produce_content(game, "short"));
}

TEST_F(CreatorTest, a_plan_is_scored_by_what_its_format_wants) {
    const PlanScore score = score_plan("short", "cheap", HOOKS);
    EXPECT_NEAR(score.craft, 1.629, 1e-9);
    EXPECT_NEAR(score.pull, 8.847, 1e-9);
    EXPECT_NEAR(score.balance, 0.9355, 5e-5);
    EXPECT_EQ(score.reception, 9);
    EXPECT_EQ(score.best, "Title and thumbnail");
    EXPECT_EQ(score.worst, "The hook");
    EXPECT_EQ(score.spent, score.capacity);
    EXPECT_LT(score_plan("documentary", "cheap", HOOKS).quality, score.quality);
    EXPECT_LT(score_plan("short", "lavish", HOOKS).quality, score.quality) << "decisions nobody took";
    EXPECT_EQ(score_plan("short", "cheap", {}).reception, 1);

    // No plan at all is ordinary work; a plan in which nothing is done is poor work, and still teaches.
    ASSERT_TRUE(produce_content(game, "short"));
    EXPECT_FALSE(newest().plan);
    EXPECT_EQ(format_notes(game, "short"), 0);
    const double ordinary = newest().opening;
    // The earlier short is removed so that no streak lifts the second. Both are made in the same
    // month and share their luck, which leaves the empty plan as the only difference: 0.66 of
    // ordinary work.
    game.contents.clear();
    ASSERT_TRUE(produce_content(game, "short", "normal", "", {{"idea", {}}}));
    EXPECT_NEAR(newest().opening, ordinary * 0.66, 1e-6);
    EXPECT_EQ(format_notes(game, "short"), 1);
}

TEST_F(CreatorTest, topic_and_streak_move_the_opening) {
    ASSERT_TRUE(produce_content(game, "short"));
    const double plain = newest().opening;
    const double luck = newest().luck;
    const auto opening_about = [&](std::string_view topic) {
        game.contents.clear();
        EXPECT_TRUE(produce_content(game, "short", "normal", topic));
        // Dividing by the plain piece takes out luck and size, dividing by the trend takes out the
        // month's fashion; what remains is the fit of the topic. For unboxing that is 1.5 × 0.72 =
        // 1.08.
        return newest().opening / plain / topic_trend(game, topic);
    };
    EXPECT_NEAR(opening_about("speedrun"), 1.5, 1e-9);
    EXPECT_NEAR(opening_about("esports"), 0.66, 1e-9);
    EXPECT_NEAR(opening_about("unboxing"), 1.5 * 0.72, 1e-9) << "off the channel's beat";
    EXPECT_TRUE(fit_known(game, "esports", "short"));
    EXPECT_FALSE(fit_known(game, "esports", "video"));

    game.contents.clear();
    for (int piece = 0; piece < 8; ++piece) ASSERT_TRUE(produce_content(game, "short"));
    // Each opening is divided by its own luck, so the ratio shows the streak alone: the eighth
    // short opens at 1.36 times the first.
    EXPECT_NEAR(newest().opening / newest().luck, plain / luck * 1.36, 1e-6);
}

TEST_F(CreatorTest, pieces_of_one_format_and_month_share_their_luck_and_the_news_tell_it) {
    std::set<std::string_view> words;
    for (; game.months_elapsed < 40; ++game.months_elapsed) {
        std::set<double> lucks;
        for (const char* topic : {"speedrun", "markets"}) {
            ASSERT_TRUE(produce_content(game, "short", "cheap", topic));
            lucks.insert(newest().luck);
            const std::string_view word = luck_word(newest().luck);
            words.insert(word);
            EXPECT_NE(game.headlines.front().find(fill("It %s: ", word)), std::string::npos) << game.headlines.front();
        }
        // The set compares exact values, so two topics in one month must get the very same luck,
        // not merely a similar one.
        EXPECT_EQ(lucks.size(), 1u);
    }
    EXPECT_EQ(words.size(), 3u);
    EXPECT_EQ(luck_word(1.3), "landed");
    EXPECT_EQ(luck_word(0.95), "did nothing");
}

TEST_F(CreatorTest, a_title_names_the_topic_in_small_letters_and_stands_unchanged_otherwise) {
    std::set<std::string> titles;
    // The title depends on the month of making. Over 200 months as many different titles must turn
    // up as there are patterns, which shows that each pattern is reached.
    for (int made = 0; made < 200; ++made)
        titles.insert(content_title({.format = "short", .made = made, .topic = "community"}));
    EXPECT_EQ(titles.size(), Db::CONTENT_TITLES.size());
    EXPECT_TRUE(titles.contains("community q&a, explained properly"));
    EXPECT_TRUE(titles.contains("I was wrong about community q&a"));
}

TEST_F(CreatorTest, a_short_pays_wins_followers_and_fades) {
    ASSERT_TRUE(produce_content(game, "short"));
    // Fixed views take the luck out of the figures below. A short keeps 42 per cent each month:
    // 10,000, 4,200, 1,764, 740.88.
    newest().views = newest().opening = 10'000;
    const double followers = channel().followers;
    constexpr double VIEWS[] = {4'200, 1'764, 740.88};
    for (const double left : VIEWS) {
        tick_content();
        EXPECT_NEAR(newest().views, left, 1e-6);
    }
    EXPECT_NEAR(channel().followers - followers, 16.8, 1e-6);
    // The total adds the views each month began with: 10,000 + 4,200 + 1,764. The 740.88 left over
    // have not been counted yet.
    EXPECT_NEAR(newest().total, 15'964, 1e-6);
    tick_content();
    EXPECT_TRUE(game.contents.empty());
}

TEST_F(CreatorTest, a_video_comes_out_unpaid_and_wins_followers_on_all_its_views) {
    ASSERT_TRUE(produce_content(game, "video"));
    EXPECT_EQ(newest().ready, 11);
    // This tick still plays month 10 while the video is ready in 11, so it stays in the making;
    // the next tick plays month 11 and releases it.
    tick_content();
    EXPECT_EQ(newest().state, "making");
    tick_content();
    EXPECT_EQ(newest().state, "live");
    EXPECT_EQ(newest().made, 11);
    EXPECT_EQ(newest().earned, 0);
    const double followers = channel().followers;
    tick_content();
    EXPECT_NEAR(channel().followers - followers, newest().opening * 0.012, 1e-6);
}

TEST_F(CreatorTest, each_piece_earns_by_its_own_format) {
    for (const char* format : {"short", "documentary"})
        game.contents.push_back({.format = format, .made = 10, .views = 1e6});
    // Read before the tick, which lets the views fade; afterwards the forecast would speak of the
    // next month.
    const double told = content_income(game);
    EXPECT_DOUBLE_EQ(_tick_content(game), told);
}

TEST_F(CreatorTest, a_piece_can_be_seen_in_the_month_that_was_told) {
    EXPECT_FALSE(ever_published(game));
    ASSERT_TRUE(produce_content(game, "video", "cheap", "speedrun"));
    EXPECT_TRUE(fit_known(game, "speedrun", "video")) << "learned by making it";
    // Clearing what was learned shows that the release teaches the fit as well, so that a save
    // without it catches up.
    game.known_fits.clear(); // as in a save of the time when it was learned later
    for (int left = months_to_release(game, newest()); left > 0; --left) {
        EXPECT_EQ(newest().state, "making");
        EXPECT_EQ(months_to_release(game, newest()), left);
        tick_content();
    }
    EXPECT_EQ(newest().state, "live");
    // The tick that released the piece has already moved the counter on, so the first month in
    // which the player can see it still counts as zero months out.
    EXPECT_EQ(months_out(game, newest()), 0);
    EXPECT_TRUE(fit_known(game, "speedrun", "video"));
    game.contents.clear();
    EXPECT_TRUE(ever_published(game));
}

TEST_F(CreatorTest, a_piece_takes_off_again_at_most_once) {
    game.contents = {{.format = "documentary", .made = 10, .opening = 1e6}};
    // The views are set back before each tick, so the piece never fades away and has 990 months in
    // which to take off. Only the once-only rule can hold the count at 1.
    for (; game.months_elapsed < 1'000; tick_content()) newest().views = 1e6;
    EXPECT_EQ(game.viral_total, 1);
    EXPECT_GE(newest().viral, 12);
    // The history is capped: after 990 ticks just 24 entries remain.
    EXPECT_EQ(newest().hist.size(), 24u);
}

TEST_F(CreatorTest, what_lands_may_be_followed_up) {
    for (int piece = 0; piece < 5; ++piece) ASSERT_TRUE(produce_content(game, "short"));
    for (ContentPiece& piece : game.contents) piece.opening = 1'000;
    // One piece at 2,000 among four at 1,000 leaves the median at 1,000, so the first piece did
    // twice as well as usual. A piece that is itself a sequel gets a smaller lift from the same
    // ratio.
    game.contents[0].opening = 2'000;
    EXPECT_EQ(median_opening(game), 1'000);
    EXPECT_NEAR(sequel_lift(game, 0), 1.297, 5e-4);
    game.contents[0].seq = 1;
    EXPECT_NEAR(sequel_lift(game, 0), 1.164, 5e-4);
    EXPECT_FALSE(can_sequel(game, 2)) << "an ordinary piece";
    game.months_elapsed += 3;
    EXPECT_EQ(sequel_left(game, 0), 1);
    EXPECT_TRUE(can_sequel(game, 0));
    ++game.months_elapsed;
    EXPECT_FALSE(can_sequel(game, 0));
    // One below the first index, one past the last and one far off. Each gets a neutral answer: 0
    // for a ratio or a wait, 1 for a lift, because a lift is multiplied.
    for (const int nowhere : {-1, 5, 1'000'000}) {
        EXPECT_EQ(content_ratio(game, nowhere), 0);
        EXPECT_EQ(sequel_left(game, nowhere), 0);
        EXPECT_EQ(sequel_lift(game, nowhere), 1);
    }
    game.contents.clear();
    EXPECT_EQ(median_opening(game), 0);
}

TEST_F(CreatorTest, a_collaboration_costs_nothing_when_the_piece_cannot_be_made) {
    _spawn_creators(game);
    channel().followers = 850;
    EXPECT_TRUE(collab_partners(game).empty());
    channel().niche = "business";
    channel().followers = 50'000;
    const CollabPartner partner = collab_partners(game).back();
    EXPECT_EQ(partner.name, "@margincall");
    EXPECT_EQ(partner.fee, 178'500);
    EXPECT_EQ(partner.lift, 2.4);

    // Enough for the partner's fee but not for the piece on top. Both have to be checked before
    // the fee is taken, or the money would be gone with nothing made.
    game.personal_cash = partner.fee + 0.1;
    EXPECT_FALSE(start_collab(game, partner.name));
    EXPECT_EQ(game.personal_cash, partner.fee + 0.1) << "to the last cent";
    EXPECT_TRUE(game.contents.empty());

    game.personal_cash = 1e6;
    ASSERT_TRUE(produce_content(game, "video"));
    // The same format in the same month has the same luck, so the partner's lift of 2.4 is all
    // that separates the two openings.
    const double alone = newest().opening;
    game.contents.clear();
    ASSERT_TRUE(start_collab(game, partner.name));
    EXPECT_NEAR(newest().opening, alone * 2.4, 1e-6);
    EXPECT_EQ(newest().collab, partner.name);
    EXPECT_EQ(collab_wait(game), 3);
    EXPECT_FALSE(start_collab(game, partner.name));
}

TEST_F(CreatorTest, a_tie_on_the_chart_goes_to_the_player) {
    _spawn_creators(game);
    channel().followers = 1'900'000;
    EXPECT_EQ(creator_rank(game), 3);
    // Ranks count from one and the chart from zero, so rank 3 stands at index 2.
    EXPECT_TRUE(creator_chart(game).at(2).you);
    game.self_creator.reset();
    game.creators.clear();
    EXPECT_EQ(creator_chart(game).size(), 1u);
    EXPECT_EQ(creator_income(game) + creator_burn(game) + niche_crowding(game), 0);
}

TEST_F(CreatorTest, a_sponsor_pays_for_the_months_that_were_signed) {
    channel().deal_until = 16;
    channel().deal_tier = 2;
    channel().deal_brand = "Voltpantry";
    channel().goodwill = 100;
    int paid = 0;
    // The deal runs until month 16 and the game starts in month 10, so months 10 to 15 make six
    // payments. The limit of 20 only keeps a deal that never ends from hanging the test.
    while (paid < 20 && _sponsor_running(game)) {
        const double before = game.personal_cash;
        tick();
        EXPECT_NEAR(game.personal_cash - before, creator_income(game) * 1.9 - 1'200, 1e-6);
        ++paid;
    }
    EXPECT_EQ(paid, 6);
    EXPECT_EQ(channel().deal_until, 0);
    EXPECT_NE(game.headlines.front().find("The Voltpantry deal has run its course."), std::string::npos);
    // Goodwill moves a fifth of the way towards 54 each month: the distance of 46 shrinks to 46 ×
    // 0.8^6, about 12, and leaves it near 66.
    EXPECT_NEAR(channel().goodwill, 54 + 46 * std::pow(0.8, 6), 1e-9);
}

TEST_F(CreatorTest, followers_settle_below_the_ceiling_whatever_a_save_holds) {
    // Neither name is one the game offers, so looking them up must fall back on something instead
    // of failing.
    channel().niche = "falconry";
    channel().platform = "pigeon post";
    channel().followers = 1e15;
    tick();
    EXPECT_EQ(channel().followers, 0) << "far too many leave at once";
    channel().followers = 119e6;
    for (int month = 0; month < 100; ++month) tick();
    EXPECT_GT(channel().followers, 60e6);
    EXPECT_LT(channel().followers, 120e6);
}

// Two years of work, saved and loaded in between: the second half is the same as without the break.
TEST_F(CreatorTest, a_saved_channel_plays_on_as_if_nothing_had_happened) {
    // Has to live until the end of the test, since the save and the load below both use the folder
    // it stands for.
    const OwnData data;
    const auto work = [](Game& run) {
        for (int month = 0; month < 12; ++month) {
            produce_content(run, "short", "cheap", "speedrun", HOOKS);
            produce_content(run, "series", "lavish", "playthrough");
            accept_sponsor(run);
            run.pending_event.reset();
            advance_month(run);
        }
    };
    work(game);
    ASSERT_TRUE(save_game(game, 1));
    Game loaded;
    loaded.no_autosave = true;
    ASSERT_TRUE(load_game(loaded, 1));
    // Makes sure that a piece with a plan went through the save, or the comparison would say
    // nothing about plans.
    EXPECT_TRUE(loaded.contents.back().plan || loaded.contents.front().plan);
    // The game that was saved simply plays on, so it serves as the measure for the loaded one;
    // both do the same twelve months of work.
    work(game);
    work(loaded);
    EXPECT_EQ(record_text(static_cast<CreatorState&>(loaded)), record_text(static_cast<CreatorState&>(game)));
    EXPECT_EQ(loaded.personal_cash, game.personal_cash);
}

} // namespace
} // namespace quorvane
