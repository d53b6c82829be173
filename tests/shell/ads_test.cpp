// Advertising on phones, with a plug-in that only notes what it is asked.
#include "scene.h"

#include "base/log.h"
#include "shell/ad_banner.h"
#include "simulation/run/new_game.h"

#include <algorithm>

using namespace quorvane;

namespace {

// Checks when phone advertisements are asked for, tried again, held back and shown. The fake
// plug-in writes down the name of each request and drops the arguments, so a test can only count
// calls. Nothing answers by itself: a test emits the plug-in's signals by hand, then moves time on
// through updates or stage frames. The fixture's clock is a second, separate time that moves only
// when a test adds to it.
struct Plugin : AdPlugin {
    void initialize(std::string_view, bool) override { asked.emplace_back("initialize"); }
    void show_banner(std::string_view) override { asked.emplace_back("banner"); }
    void hide_banner() override { asked.emplace_back("hide"); }
    void load_interstitial(std::string_view) override { asked.emplace_back("load"); }
    void show_interstitial(std::string_view) override { asked.emplace_back("show"); }
    long count(std::string_view what) const { return std::ranges::count(asked, what); }

    std::vector<std::string> asked;
};

struct Phone : testing::Test {
    Plugin plugin;
    int64_t now = 1'000'000;
    int due = 0;
    // The clock reads now at each call. plugin and now must stay declared above, since members are
    // built in that order and this one takes hold of both.
    Ads ads{{.platform = "Android", .plugin = &plugin, .clock = [this] { return now; }}};
    Connection listener = ads.interstitial_due.connect([this] { ++due; });
    LogCapture log;

    void run(int seconds) {
        // Halves add up exactly in binary, so run(39) is 78 updates and precisely 39 seconds.
        for (int half = 0; half < 2 * seconds; ++half) ads.update(0.5);
    }
};

} // namespace

TEST(Advertising, is_left_out_on_desktops_and_in_test_builds) {
    Plugin plugin;
    Ads desktop({.platform = "Linux", .plugin = &plugin});
    plugin.ads_ready.emit();
    desktop.update(100);
    desktop.note_year(2027);
    desktop.note_year(2050);
    EXPECT_EQ(desktop.banner_height(), 0);
    EXPECT_EQ(plugin.count("banner") + plugin.count("load"), 0);

    const Ads test_build({.platform = "Android", .debug_build = true, .plugin = &plugin});
    EXPECT_FALSE(test_build.backend);
    EXPECT_EQ(test_build.status, "ads off in this test build");
    EXPECT_EQ(test_build.banner_height(), 96);
}

TEST_F(Phone, the_banner_is_asked_for_until_it_comes_or_never_will) {
    run(10);
    EXPECT_EQ(plugin.count("banner"), 0) << "the plug-in is not ready";
    plugin.ads_ready.emit();
    run(39);
    // Retries come every two seconds: 2, 4 and so on to 38 make 19 within 39 seconds, on top of
    // the first request. The twentieth falls at 40, and the 100 seconds below bring nothing after
    // it.
    EXPECT_EQ(plugin.count("banner"), 1 + 19);
    run(100);
    EXPECT_EQ(plugin.count("banner"), 1 + 20);
    EXPECT_EQ(ads.status, "gave up asking for a banner after 20 tries");
    plugin.banner_shown.emit();
    EXPECT_TRUE(ads.banner_live);
}

TEST_F(Phone, a_failed_advertisement_is_loaded_again_ever_later) {
    plugin.ads_ready.emit();
    // Each failure doubles the wait. After the first, 7 seconds bring no load and the eighth
    // brings one.
    for (const int wait : {8, 16, 32, 64, 128, 256}) {
        const long before = plugin.count("load");
        plugin.interstitial_failed.emit("7", "no fill");
        run(wait - 1);
        EXPECT_EQ(plugin.count("load"), before);
        run(1);
        EXPECT_EQ(plugin.count("load"), before + 1);
    }
    const long before = plugin.count("load");
    plugin.interstitial_failed.emit("7", "no fill");
    EXPECT_EQ(ads.status, "interstitial gave up after 6 tries");
    run(1000);
    EXPECT_EQ(plugin.count("load"), before);
    // Closing loads at once, with no update between, even after the retries have run out.
    plugin.interstitial_closed.emit();
    EXPECT_EQ(plugin.count("load"), before + 1);
}

TEST_F(Phone, an_advertisement_is_due_after_four_years_and_three_minutes) {
    ads.note_year(2027);
    now += 1000;
    ads.note_year(2030);
    EXPECT_EQ(due, 0);
    ads.note_year(2031);
    EXPECT_EQ(due, 1);
    ads.note_year(2032);
    EXPECT_EQ(due, 2) << "due again, because none was shown";
    // Showing restarts both counts: four years from 2032 is 2036, and 179 seconds are one short of
    // the three minutes.
    ads.mark_shown(2032);
    now += 179;
    ads.note_year(2036);
    EXPECT_EQ(due, 2);
    now += 1;
    ads.note_year(2036);
    EXPECT_EQ(due, 3);
}

TEST_F(Phone, the_shell_shows_no_advertisement_over_a_decision) {
    Game game;
    new_game(game, 7);
    game.no_autosave = true;
    Stage stage({720, 1280});
    Main shell(game, ads, {});
    shell.show_tab("city");
    stage.frame(0);
    plugin.ads_ready.emit();
    for (const PageKind kind : {PageKind::Event, PageKind::Crisis, PageKind::Tax, PageKind::End, PageKind::Setup}) {
        shell.push_screen(make<Witness>(shell, kind));
        // The second page covers the one with the decision, so a look at the top page alone would
        // let the advertisement through.
        shell.push_screen(make<Witness>(shell));
        ads.interstitial_due.emit();
        shell.show_tab("city");
    }
    EXPECT_EQ(plugin.count("show"), 0);
    ads.hold(true);
    ads.interstitial_due.emit();
    EXPECT_EQ(plugin.count("show"), 0);
    ads.hold(false);
    // This one goes through, so the zeros above come from the pages and the hold, not from a shell
    // that shows none at all.
    ads.interstitial_due.emit();
    EXPECT_EQ(plugin.count("show"), 1);
}

TEST_F(Phone, the_shelf_keeps_room_and_places_the_banner_for_forty_seconds) {
    Stage stage({720, 1280});
    AdBanner* shelf = stage.root().add<Column>(0)->add<AdBanner>(ads);
    stage.frame(0);
    EXPECT_EQ(shelf->height(), 96);
    for (int second = 0; second < 100; ++second) stage.frame(1);
    EXPECT_EQ(plugin.count("banner"), 0) << "waiting for the plug-in does not count";
    plugin.ads_ready.emit();
    stage.frame(0);
    const long first = plugin.count("banner");
    for (int half = 0; half < 200; ++half) stage.frame(0.5);
    // The 200 half-second frames cover 100 seconds, so requests that went on past the shelf's
    // forty would show up in this exact count.
    EXPECT_EQ(plugin.count("banner"), first + 26);
    EXPECT_EQ(shelf->updates(), Updates::Off);
}
