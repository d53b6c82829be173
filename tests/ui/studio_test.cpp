// The creator's pages: a piece from the first choice to the verdict, and the studio around it.
#include "ui/studio/studio_screen.h"

#include "base/text.h"
#include "catalogue/content.h"
#include "scene.h"
#include "simulation/creator/collaborations.h"
#include "simulation/creator/creator_month.h"
#include "simulation/creator/sponsors.h"
#include "simulation/creator/studio.h"
#include "simulation/state/format.h"
#include "ui/company/city_tab.h"
#include "ui/studio/make_screen.h"
#include "ui/studio/release_screen.h"

#include <set>

namespace quorvane {
namespace {

// Plays a gaming streamer with 50,000 followers and a million in the purse, so that money stops a
// piece only where a test takes it away.
class StudioTest : public PageTest {
  protected:
    void SetUp() override {
        PageTest::SetUp();
        game.mode = "influencer";
        game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 50'000};
        game.personal_cash = 1e6;
    }
    // Runs the creator's part of the month and nothing else, so markets and rivals stand still.
    // The tick still sees the old month, and the counter moves after it.
    void pass_month() {
        _tick_self_creator(game);
        ++game.months_elapsed;
    }
    // Gives null when the page on top is of another type, so testing the result also tells which
    // page is open.
    template <class T> T* top() { return dynamic_cast<T*>(shell.stack.back()); }
};

TEST_F(StudioTest, a_piece_is_made_step_by_step_and_opens_before_the_players_eyes) {
    show<StudioScreen>();
    press("Start something new");
    press("Make a short");
    EXPECT_TRUE(press_first("This one"));
    EXPECT_TRUE(press_first("$")); // on a shoestring
    // Three stages with three points each. Spending them all takes each count from "3 of 3" to "0
    // of 3" and adds up to the nine on the review page.
    for (const char* next : {"Next  ·  the shoot", "Next  ·  the edit", "Look it over"}) {
        EXPECT_TRUE(says("3 of 3"));
        const double at = button(next)->global_rect().y;
        // Ends when no plus can be pressed any more, which is when the stage's points are spent.
        while (press_first("+")) {
        }
        EXPECT_TRUE(says("0 of 3"));
        EXPECT_EQ(button(next)->global_rect().y, at) << "moved under the finger";
        press(next);
    }
    EXPECT_TRUE(says("9 of 9"));
    int told = 0; // notices that name the views before the page does
    // Adds one for a notice that arrives while the top page is not revealing. News may come only
    // once the release page is up and telling its story.
    top<MakeScreen>()->listen(game.news, [&](const std::string&) { told += !shell.stack.back()->revealing(); });
    const double purse = game.personal_cash;
    press("Make it");
    // The cheapest budget is "cheap", and its price must be the only sum taken from the purse.
    EXPECT_EQ(purse - game.personal_cash, content_cost(game, "short", "cheap"));
    EXPECT_EQ(told, 0);
    ASSERT_EQ(game.contents.size(), 1u);
    ASSERT_TRUE(top<ReleaseScreen>());
    EXPECT_TRUE(top<ReleaseScreen>()->revealing());
    const double at = button("How it came out  ›")->global_rect().y;
    // Long enough for the reveal to run out by itself, so the next press goes on instead of
    // cutting it short.
    frames(140);
    EXPECT_FALSE(top<ReleaseScreen>()->revealing());
    EXPECT_EQ(button("How it came out  ›")->global_rect().y, at) << "moved under the finger";
    EXPECT_TRUE(says("How it was made"));
    press("How it came out  ›");
    EXPECT_TRUE(says("out of 10"));
    // The verdict is shown by the MakeScreen that began the piece, which is why "Make another" can
    // start it again at step 1.
    EXPECT_FALSE(top<MakeScreen>()->revealing());
    press("Make another");
    EXPECT_TRUE(says("Step 1 of 7"));
}

TEST_F(StudioTest, good_work_is_promised_new_people_unless_only_the_regulars_came) {
    // The same work earns 9 out of 10 both times. Only the lift differs, and the promise of new
    // viewers belongs to the one above 1.
    for (const double lift : {20.0, 0.01}) {
        MakeScreen* make = show<MakeScreen>();
        make->format_key = "short";
        make->topic = "speedrun";
        make->budget_key = "cheap";
        make->plan = {{"idea", {{"hook", 3}}}, {"shoot", {{"presence", 3}}}, {"edit", {{"package", 3}}}};
        make->lift = lift;
        // Setting the fields and jumping to the review skips the steps before it. The page draws
        // the new state only after refresh.
        make->step = MakeScreen::STEP_REVIEW;
        make->refresh();
        frames();
        press("Make it");
        // The first press ends the reveal and the second leaves the page.
        for (int tap = 0; tap < 2; ++tap) press("How it came out  ›");
        EXPECT_TRUE(says("9 out of 10"));
        EXPECT_EQ(says("It is going to be shown to people who have never heard of you."), lift > 1);
    }
}

// Everything written on the page, and where.
std::string layout_of(Page& page) {
    std::string all;
    for (const Control* control : all_controls(page))
        all += fill("%s %.0f %.0f\n", read(*control).text, control->global_rect().y, control->global_rect().h);
    return all;
}

TEST_F(StudioTest, the_page_of_a_release_tells_nothing_early_and_then_before_anything_else_does) {
    show<StudioScreen>();
    const PlanScore work{.reception = 8, .best = "The hook", .worst = "The research"};
    // Holds each distinct layout once. From a flop to a hit, the five releases must look the same
    // at first sight, so a single entry may remain at the end.
    std::set<std::string> layouts;
    for (const auto& [opening, luck] : {std::pair{5e6, 1.45}, {5e6, 1.0}, {45e3, 0.6}, {100.0, 1.45}, {100.0, 1.0}}) {
        auto* page = make<ReleaseScreen>(
            shell, ContentPiece{.format = "short", .opening = opening, .luck = luck, .plan = work}, 50'000);
        shell.push_screen(page);
        // A frame of no length lays the page out without moving the reveal forward.
        stage.frame(0);
        layouts.insert(layout_of(*page));
        press("How it came out  ›");
        ASSERT_EQ(shell.stack.back(), page) << "left before it told";
        EXPECT_FALSE(page->revealing());
        EXPECT_TRUE(says(fmt_count(opening)));
        // The piece was built by hand and never went through a month, so it has won no fans.
        EXPECT_TRUE(says("+0 fans"));
        press("How it came out  ›");
        EXPECT_NE(shell.stack.back(), page);
    }
    EXPECT_EQ(layouts.size(), 1u);
}

TEST_F(StudioTest, the_way_back_goes_one_step_back_and_keeps_the_work) {
    show<StudioScreen>();
    press("Start something new");
    MakeScreen* make = top<MakeScreen>();
    make->format_key = "short";
    make->topic = "speedrun";
    make->plan["idea"]["hook"] = 2;
    make->step = MakeScreen::STEP_REVIEW;
    // Walks back from the review to the choice of format one step at a time. On the first step
    // step_back returns false, which tells the caller that there is nowhere left to go within the
    // page.
    for (int step = MakeScreen::STEP_REVIEW - 1; step >= MakeScreen::STEP_FORMAT; --step) {
        EXPECT_TRUE(make->step_back());
        EXPECT_EQ(make->step, step);
    }
    // The points were set before going back, so they show that changing the step clears no work.
    EXPECT_EQ(make->plan["idea"]["hook"], 2);
    EXPECT_FALSE(make->step_back());
}

TEST_F(StudioTest, a_piece_in_production_promises_its_month_and_no_audience) {
    MakeScreen* make = show<MakeScreen>();
    make->format_key = "documentary";
    make->topic = "esports";
    // Puts in a new plan and returns to the review each time, so one screen can make several
    // pieces in a row.
    const auto produce = [&](ProductionPlan plan) {
        make->plan = std::move(plan);
        make->step = MakeScreen::STEP_REVIEW;
        make->refresh();
        frames();
        press("Make it");
    };
    produce({{"idea", {{"research", 1}}}});
    EXPECT_TRUE(says("7 months to go"));
    // With a single decision the best and the worst would be the same one, so no worst is named.
    EXPECT_FALSE(says("Least use")) << "of the only decision";
    produce({{"idea", {}}});
    EXPECT_TRUE(says("No work went into it"));
    EXPECT_FALSE(says("craft"));

    make->step = MakeScreen::STEP_TOPIC;
    make->refresh();
    // The pairing of format and topic counts as known once a piece has been made with it, even
    // though both are still in production.
    EXPECT_TRUE(says("You know this pairing works"));
    StudioScreen* studio = show<StudioScreen>();
    studio->show_section("library");
    EXPECT_TRUE(says("7 months to go"));
    // Six of the seven months pass here. The piece is then due next month and still has no viewers
    // to show, and the seventh month publishes it.
    for (int month = 0; month < 6; ++month) pass_month();
    studio->refresh();
    EXPECT_TRUE(says("out next month"));
    EXPECT_FALSE(says("watching"));
    pass_month();
    studio->refresh();
    EXPECT_TRUE(says("published this month"));
}

TEST_F(StudioTest, the_library_shows_the_eight_newest_and_counts_all) {
    // Added first, so it is the oldest of ten. The eight newest are the shorts with 2M to 9M
    // views, which leaves out both this piece and the short with 1M. The heading counts the nine
    // published ones.
    game.contents.push_back({.format = "series", .topic = "playthrough", .ready = 9, .state = "making"});
    for (int piece = 1; piece <= 9; ++piece)
        game.contents.push_back({.format = "short", .views = piece * 1e6, .opening = 1e6, .topic = "speedrun"});
    show<StudioScreen>()->show_section("library");
    frames();
    EXPECT_TRUE(says("STILL BEING WATCHED  ·  9"));
    EXPECT_TRUE(says("9.0M watching"));
    EXPECT_TRUE(says("2.0M watching"));
    EXPECT_FALSE(says("1.0M watching"));
    EXPECT_FALSE(says("in production"));
}

TEST_F(StudioTest, nothing_tells_how_a_piece_in_production_will_fare_until_it_is_out) {
    game.contents = {{.format = "podcast", .views = 50'000, .opening = 50'000, .topic = "playthrough"}};
    ASSERT_TRUE(produce_content(game, "documentary", "normal", "esports", {{"idea", {{"research", 5}}}}));
    // Gives the newest piece a certain fate and collects the layout of the pages that could betray
    // it.
    const auto pages_if = [&](double opening, double luck) {
        game.contents.back().opening = opening;
        game.contents.back().luck = luck;
        std::string all = layout_of(*show<CityTab>()) + layout_of(*show<MakeScreen>());
        StudioScreen* studio = show<StudioScreen>();
        for (const char* tab : {"make", "channel", "library", "money"}) {
            studio->show_section(tab);
            frames();
            all += layout_of(*studio);
        }
        return all;
    };
    // Compares a hit with a flop in every month of production. The pages must match to the letter,
    // or a player could read the result before the release.
    for (; in_making(game.contents.back()); pass_month())
        EXPECT_TRUE(pages_if(1e7, 1.45) == pages_if(100, 0.6)) << game.months_elapsed;
    EXPECT_EQ(game.months_elapsed, 7);
    // Once the piece is out, the same two fates must look different. Without this check, pages
    // that never show the result would pass the loop above.
    EXPECT_FALSE(pages_if(1e7, 1.45) == pages_if(100, 0.6));
}

TEST_F(StudioTest, what_is_bought_leaves_the_next_button_in_place) {
    show<StudioScreen>();
    // A kit's button carries only its price, so the price is what finds it. The lighting stays
    // unbought and serves as the mark that must not move.
    const std::string next = "Buy  ·  " + fmt_money(Db::STUDIO_KIT["lighting"].cost);
    const double at = button(next)->global_rect().y;
    for (const char* kit : {"camera", "audio"}) {
        press("Buy  ·  " + fmt_money(Db::STUDIO_KIT[kit].cost));
        EXPECT_TRUE(owns_kit(game, kit)) << kit;
        EXPECT_EQ(button(next)->global_rect().y, at) << kit;
    }
}

TEST_F(StudioTest, a_follow_up_needs_the_piece_that_it_follows) {
    for (int piece = 0; piece < 5; ++piece) ASSERT_TRUE(produce_content(game, "stream", "normal", "playthrough"));
    for (ContentPiece& piece : game.contents) piece.opening = piece.views = 20'000;
    // The fourth piece has 50K views where the others have 20K, so the line about the parent shows
    // which piece was meant.
    game.contents[3].opening = game.contents[3].views = 50'000;
    StudioScreen* studio = show<StudioScreen>();
    press("Library");
    ASSERT_TRUE(button("Make another like this"));

    // The pieces before it are gone, and the page does not know yet.
    game.contents.erase(game.contents.begin(), game.contents.begin() + 2);
    press("Make another like this");
    ASSERT_TRUE(top<MakeScreen>());
    EXPECT_EQ(top<MakeScreen>()->parent_line, "50K");
    // Format and topic come from the piece that is followed, so two of the seven steps fall away
    // and the budget comes first.
    EXPECT_TRUE(says("Step 1 of 5"));
    EXPECT_TRUE(press_first("$"));
    shell.pop_screen();
    frames();

    // With no piece left to follow, the press must open nothing, and the button disappears.
    game.contents.clear();
    press("Make another like this");
    EXPECT_EQ(shell.stack.back(), studio);
    EXPECT_FALSE(button("Make another like this"));

    // With an empty list none of these numbers leads to a piece. The screen then starts as for any
    // new one, with all seven steps and a neutral lift of 1.
    for (const int nowhere : {-1, 0, 99}) {
        shell.push_screen(MakeScreen::sequel_of(shell, nowhere));
        frames();
        EXPECT_TRUE(says("Step 1 of 7"));
        EXPECT_EQ(top<MakeScreen>()->lift, 1);
        shell.pop_screen();
    }
}

TEST_F(StudioTest, a_full_bench_is_the_reason_wherever_nothing_can_be_made) {
    // Goes on until the studio takes no more. The purse is refilled afterwards, so a lack of money
    // cannot be what holds up the next piece.
    while (produce_content(game, "video")) {
    }
    game.personal_cash = 1e9;
    shell.push_screen(MakeScreen::sequel_of(shell, 0));
    frames();
    EXPECT_FALSE(press_first("$"));
    EXPECT_TRUE(says("The bench is full."));
    top<MakeScreen>()->step = MakeScreen::STEP_REVIEW;
    top<MakeScreen>()->refresh();
    frames();
    EXPECT_TRUE(button("Make it")->disabled());
    EXPECT_TRUE(says("The bench is full."));
}

TEST_F(StudioTest, a_known_format_says_what_is_off_about_the_work) {
    game.self_creator->notes["short"] = 3;
    MakeScreen* make = show<MakeScreen>();
    make->format_key = "short";
    make->step = MakeScreen::STEP_REVIEW;
    for (const auto& [pick, verdict] :
         {std::pair{"presence", "That is close."}, {"sound", "That is the wrong kind of work"}}) {
        // Puts all five points into one choice, so the verdict can only be about that choice.
        make->plan = {{"shoot", {{pick, 5}}}};
        make->refresh();
        EXPECT_TRUE(says(verdict)) << pick;
    }
    make->plan = {{"idea", {{"hook", 5}}}};
    make->refresh();
    EXPECT_TRUE(says("A little off, and it will cost you some of it."));
}

TEST_F(StudioTest, an_empty_pocket_is_sent_to_shorter_formats_where_there_are_any) {
    game.personal_cash = 100;
    show<MakeScreen>();
    int sent_on = 0;
    // Adds one for each control that points to the shorter formats. The shortest format has none
    // below it, hence one fewer than there are formats.
    for (const Control* control : all_controls(*shell.content))
        sent_on += read(*control).text.find("Shorter formats") != std::string::npos;
    EXPECT_EQ(sent_on, static_cast<int>(Db::CONTENT_FORMATS.size()) - 1);
    EXPECT_TRUE(says("You have $100, and that does not pay for one."));
}

TEST_F(StudioTest, a_waiting_offer_lies_behind_its_door) {
    while (!sponsor_offer(game)) pass_month();
    shell.push_screen(make<CityTab>(shell));
    frames();
    // The door leads straight to the section with the offer, so "Sign it" is there without another
    // choice of tab.
    press("Open the Studio  ·  an offer is waiting");
    EXPECT_TRUE(button("Sign it"));
}

TEST_F(StudioTest, sponsors_sign_and_merchandise_sells_once) {
    while (!sponsor_offer(game)) pass_month();
    show<StudioScreen>();
    press("Money");
    // Read before signing, since the offer is no longer open afterwards.
    const double fee = sponsor_offer(game)->signing;
    const double purse = game.personal_cash;
    press("Sign it");
    EXPECT_DOUBLE_EQ(game.personal_cash - purse, fee);
    EXPECT_TRUE(says("UNDER CONTRACT"));
    press("Put out a drop");
    EXPECT_TRUE(says("You dropped this month."));
    // The first and the last card are tried, the two ends of the range: "rest" and "grind" for the
    // pace, "authentic" and "commercial" for the lean.
    press("Post like this");
    EXPECT_EQ(game.self_creator->cadence, "rest");
    EXPECT_TRUE(press_last("Post like this"));
    EXPECT_EQ(game.self_creator->cadence, "grind");
    press("Make it this");
    EXPECT_EQ(game.self_creator->lean, "authentic");
    EXPECT_TRUE(press_last("Make it this"));
    EXPECT_EQ(game.self_creator->lean, "commercial");
}

TEST_F(StudioTest, a_collaboration_names_its_whole_price_or_why_there_is_none) {
    _spawn_creators(game);
    StudioScreen* studio = show<StudioScreen>();
    const double cash = game.personal_cash;
    const CollabPartner partner = collab_partners(game).back();
    const std::string price = fmt_money(partner.price);
    ASSERT_TRUE(press_last("Make something with them  ·  " + price));
    EXPECT_EQ(game.contents.at(0).collab, partner.name);
    EXPECT_EQ(fmt_money(cash - game.personal_cash), price);
    EXPECT_TRUE(button("3 months to wait")->disabled());

    // Moves the last collaboration far into the past, so the wait is over and only the full bench
    // can be in the way.
    game.last_collab = -999;
    while (produce_content(game, "video")) {
    }
    game.personal_cash = 1e9;
    studio->refresh();
    EXPECT_TRUE(button("The bench is full")->disabled());
    // The fee alone is less than the whole price, so the button asks for the price. The bench is
    // still full here, which shows that missing money is named first.
    game.personal_cash = collab_partners(game).front().fee;
    studio->refresh();
    EXPECT_TRUE(button("Needs " + fmt_money(collab_partners(game).front().price))->disabled());
}

TEST_F(StudioTest, a_founder_has_no_studio) {
    game.mode = "business";
    // Without a channel the page has nothing to read from and must say so instead of opening its
    // sections.
    game.self_creator.reset();
    show<StudioScreen>();
    EXPECT_TRUE(says("No channel"));
    EXPECT_FALSE(button("Make"));
}

TEST_F(StudioTest, the_home_tab_shows_the_audience_and_the_latest_pieces) {
    const auto showing = [&] {
        shell.push_screen(make<CityTab>(shell));
        frames();
    };
    showing();
    EXPECT_TRUE(says("Nothing published yet."));
    EXPECT_FALSE(button("Open city map"));
    game.months_elapsed = 24;
    const auto piece = [](int made, double views) {
        return ContentPiece{.format = "short", .made = made, .views = views, .topic = "speedrun"};
    };
    // At month 24 these were made 24, 23, 11 and 0 months ago. Years are rounded down, so 23
    // months read as "1 year ago".
    game.contents = {piece(0, 1'000), piece(1, 2'000), piece(13, 3'000), piece(24, 4'000)};
    game.contents.push_back({.format = "series", .topic = "playthrough", .ready = 24, .state = "making"});
    // A piece ready in month 26 comes out at the end of that month, so from month 24 it is 26 - 24
    // + 1 = 3 months away, and one ready in month 24 is out next month.
    game.contents.push_back({.format = "series", .topic = "playthrough", .ready = 26, .state = "making"});
    showing();
    for (const char* text :
         {"1K views  ·  2 years ago", "2K views  ·  1 year ago", "3K views  ·  11 months ago",
          "4K views  ·  this month", "out next month", "in 3 months", "Regard  70", "Steady  ·  Balanced"})
        EXPECT_TRUE(says(text)) << text;
    // Five newer pieces leave room for one more among the six shown. That is the last series
    // added, and the one due next month drops out.
    for (int newer = 0; newer < 5; ++newer) game.contents.push_back(piece(24, 5'000));
    showing();
    EXPECT_TRUE(says("in 3 months")) << "the six newest";
    EXPECT_FALSE(says("out next month"));
    press("Open the studio");
    EXPECT_TRUE(top<StudioScreen>());
}

} // namespace
} // namespace quorvane
