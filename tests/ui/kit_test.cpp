/*
 * Checks the parts of the kit one by one: layout and scrolling, steppers, preferences, themes,
 * lists, charts, icons, sounds and the crisis banner. The fixture brings the game, shell and stage
 * of the page tests and adds a finger that drags. Most tests show a page or build a control, let
 * frames pass so that it is laid out, and then read sizes, texts or values. Palette, theme and
 * sound settings are shared by the program rather than owned by a page, so the fixture sets the
 * palette anew before each test.
 */
#include "scene.h"

#include "base/files.h"
#include "base/log.h"
#include "ui/kit/art.h"
#include "ui/kit/flags.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/list_tools.h"
#include "ui/kit/preferences.h"
#include "ui/kit/sfx.h"
#include "ui/kit/sparkline.h"

#include <limits>

using namespace quorvane;

namespace {

// A page of sixty numbered buttons
class LongPage : public Screen {
  public:
    using Screen::Screen;
    void refresh() override {
        const int offset = begin_rebuild();
        // Each button takes its own copy of i, so that pressed tells which one was hit.
        for (int i = 0; i < 60; ++i)
            add_card()->add(Ui::button("Button " + std::to_string(i), [this, i] { pressed = i; }));
        end_rebuild(offset);
    }
    // -1 stands for no button, as the numbers begin at 0.
    int pressed = -1;
};

struct KitTest : PageTest {
    void SetUp() override {
        PageTest::SetUp();
        Ui::set_ui_theme("modern_light");
    }
    // Puts a finger down, moves it in five equal steps and lifts it, with a frame after each event
    // so that the page can follow. A way of -400 becomes moves to -80, -160, -240, -320 and -400.
    void drag(Vec2 from, Vec2 by) {
        const auto touch = [&](PointerEvent::Kind kind, Vec2 to) {
            stage.handle(PointerEvent{.kind = kind, .touch = true, .position = to});
            frames(1);
        };
        touch(PointerEvent::Press, from);
        for (int step = 1; step <= 5; ++step) touch(PointerEvent::Move, from + by * (step / 5.0));
        touch(PointerEvent::Release, from + by);
    }
};

} // namespace

TEST_F(KitTest, a_name_too_long_for_its_row_takes_another_line_and_no_more_width) {
    auto* page = show<Screen>();
    const Row* company =
        page->body->add(Ui::stat_row("Company", "Featherstonehaugh & Cholmondeley Amalgamated Worldwide Holdings"));
    const Row* worth = page->body->add(Ui::stat_row("Worth", "$1,250,000  (+$250K)"));
    frames();
    // Two lines against one: anything above one and a half rows proves that the name has wrapped.
    EXPECT_GT(company->height(), 1.5 * worth->height());
    // 720 is the width of the stage. If the long name raised the minimum width, the whole page
    // would grow past its edges.
    EXPECT_LE(page->body->min_width(), 720 - 2 * Screen::EDGE_PAD);
    for (const Label* part : all_of<Label>(*page->body)) EXPECT_GT(part->width(), 80) << part->text();
}

TEST_F(KitTest, a_drag_on_a_button_scrolls_the_page_and_a_rebuild_keeps_the_place) {
    auto* page = show<LongPage>();
    drag({300, 900}, {0, -400});
    const int offset = page->scroller->offset();
    // Less than the 400 dragged is accepted, because part of the way may pass before the drag
    // counts as one. The button under the finger must not fire.
    EXPECT_GT(offset, 300);
    EXPECT_EQ(page->pressed, -1);
    page->scroller->set_offset(1500);
    // All sixty buttons are made anew here. The offset survives because it is carried from
    // begin_rebuild() to end_rebuild().
    page->refresh();
    frames();
    EXPECT_EQ(page->scroller->offset(), 1500);
    frames(60);
    drag({300, 900}, {0, -8}); // a shaky tap stays a tap
    EXPECT_GE(page->pressed, 0);
}

TEST_F(KitTest, the_column_is_centred_on_wide_pages) {
    auto* page = show<LongPage>();
    // The body gets what the two sides leave: 684, 896, 861, 860 and 1732. One unit more, from 932
    // to 933, doubles the margin and makes the column narrower, so both sides of that step are
    // listed.
    const struct {
        double page, side;
    } CASES[] = {{720, 18}, {932, 18}, {933, 36}, {1200, 170}, {2048, 158}};
    for (const auto& [width, side] : CASES) {
        stage.set_size({width, 1280});
        frames();
        EXPECT_EQ(page->body->global_rect().x, side) << width;
        EXPECT_EQ(page->body->width(), width - 2 * side) << width;
    }
}

TEST_F(KitTest, steppers_stay_within_their_bounds) {
    double told = -1;
    const auto tell = [&](double value) { told = value; };
    Column* box = shell.content->add(Ui::vbox());
    // Builds a stepper with steps of 5 and presses one side: child 0 goes down, child 2 goes up.
    // The result is the value told, or -1 where the button is disabled.
    const auto step = [&](double value, double min, double max, int side) {
        // Reset each time, or a disabled button would seem to tell the value of the step before.
        told = -1;
        Row* row = box->add(Ui::stepper(value, 5, tell, {.min = min, .max = max}));
        auto* button = static_cast<Button*>(row->child(side));
        if (!button->disabled()) button->press();
        return told;
    };
    // 98 + 5 = 103 is cut to 100, and below 3 - 5 = -2 is raised to 0. At a bound, the button
    // towards it is disabled.
    EXPECT_EQ(step(98, 0, 100, 2), 100);
    EXPECT_EQ(step(100, 0, 100, 2), -1);
    EXPECT_EQ(step(3, 0, 100, 0), 0);
    EXPECT_EQ(step(0, 0, 100, 0), -1);
    // 60 - 5 = 55 satisfies the minimum of 50, but the maximum of 20 is applied last.
    EXPECT_EQ(step(60, 50, 20, 0), 20); // bounds that cross: the upper one wins
}

TEST_F(KitTest, a_theme_choice_is_remembered_beside_other_preferences) {
    EXPECT_EQ(Ui::theme_choice(), "system");
    // The three saves alternate between sound and theme, so one that wrote only its own part would
    // lose the others.
    Sfx::set_music(false);
    Ui::save_theme_pref("sand");
    Sfx::set_sfx(false);
    EXPECT_EQ(Ui::theme_pref(), "sand");
    EXPECT_FALSE(Sfx::music_on());
    // An unknown name is treated as no choice at all, while the other preferences stay readable.
    Ui::save_theme_pref("a theme of tomorrow");
    EXPECT_EQ(Ui::theme_choice(), "system");
    // The last argument is the answer for a missing entry. As it is true, a false proves that the
    // stored value was found.
    EXPECT_FALSE(preferences().flag("audio", "sfx", true));

    // A full disk costs the new choice, not the old file.
    refuse_file_steps([](FileStep at) { return at == FileStep::write; });
    Ui::save_theme_pref("rose");
    // Lifted before anything else is saved, as the refusal holds for the whole program. The music
    // flag is still off, so the old file has survived.
    refuse_file_steps(nullptr);
    EXPECT_FALSE(preferences().flag("audio", "music", true));
}

TEST_F(KitTest, a_theme_replaces_the_whole_palette) {
    Ui::set_ui_theme("midnight");
    EXPECT_TRUE(Ui::is_dark());
    EXPECT_EQ(Ui::PURSE_COMPANY, Colour("#8f9dff"));
    // A figure in this colour is set in bold, so the colour is not the only sign of its meaning.
    EXPECT_EQ(Ui::label("+1", Ui::FONT_M, Ui::GOOD)->face(), Face::Bold);
    Ui::set_ui_theme("none such");
    EXPECT_EQ(Ui::ui_theme, "modern_light");
    EXPECT_EQ(Ui::BG, Colour("#f2f5fa"));
    EXPECT_EQ(Ui::theme_label("violet"), "Royal Purple");
}

TEST_F(KitTest, all_that_is_read_stands_out_from_its_ground_in_every_theme) {
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) {
        Ui::set_ui_theme(theme.id);
        // Installed before the controls are made, so that they are built from the theme under
        // test.
        Theme::install(Ui::make_theme());
        // Reads the colour back from the label rather than using the ink, because what counts is
        // what the label really shows.
        for (const Colour ink :
             {Ui::TEXT, Ui::MUTED, Ui::FAINT, Ui::GOLD, Ui::GOOD, Ui::LINK, Ui::WARN, Ui::BAD, Ui::PLUM})
            for (const Colour ground : {Ui::BG, Ui::PANEL})
                EXPECT_GE(Ui::contrast(Ui::label("read me", 22, ink)->colour(), ground), 4.5) << theme.id;
        // A look has several parts, each with its own text and fill, and each pair has to be
        // readable by itself.
        for (const Button* button : {Ui::button(""), Ui::primary_button(""), Ui::buy_button(""), Ui::sell_button(""),
                                     Ui::nav_button(""), Ui::danger_button(""), Ui::solid_button("", Ui::GOLD),
                                     Ui::chip("", true, nullptr), Ui::chip("", false, nullptr)})
            for (const ButtonLook::Part& part : button->look().parts)
                EXPECT_GE(Ui::contrast(part.text, part.box.fill), 4.5) << theme.id;
    }
    Ui::set_ui_theme("modern_light");
    Theme::install(Ui::make_theme());
}

TEST_F(KitTest, lists_are_searched_and_sorted) {
    // Blanks around the query and the case of its letters do not count. A query of blanks alone
    // matches everything.
    ListState state{.q = "  ACME "};
    EXPECT_TRUE(ListTools::matches(state, "Acme Trading"));
    EXPECT_FALSE(ListTools::matches(state, "Winter & Co"));
    EXPECT_TRUE(ListTools::matches({.q = "  "}, "Winter & Co"));

    struct Entry {
        char name;
        double value;
    };
    // a and d tie at 2 and keep their order in both directions, so descending is not simply
    // ascending reversed. b has no value and ranks below all numbers: last in cadb, first in badc.
    std::vector<Entry> rows = {{'a', 2}, {'b', std::numeric_limits<double>::quiet_NaN()}, {'c', 5}, {'d', 2}};
    const auto order = [&](bool desc) {
        std::string names;
        for (const Entry& entry : ListTools::apply_sort({.desc = desc}, rows, [](const Entry& e) { return e.value; }))
            names += entry.name;
        return names;
    };
    EXPECT_EQ(order(true), "cadb");
    EXPECT_EQ(order(false), "badc");
}

TEST_F(KitTest, a_chart_leaves_out_what_is_no_number) {
    Sparkline chart;
    // 1e300 is finite but goes as well, being far too large to draw beside 1 and 3.
    chart.setup({1, std::numeric_limits<double>::infinity(), 3, std::numeric_limits<double>::quiet_NaN(), 1e300});
    EXPECT_EQ(chart.values, (std::vector<double>{1, 3}));
}

TEST_F(KitTest, a_chart_keeps_its_line_within_its_frame) {
    Column* column = stage.root().add<Column>(0);
    // An empty strip above the chart, where a line that leaves its frame would show.
    column->add(Ui::gap(400));
    column->add<Sparkline>()->setup({1e9, 1e9 + 500, 1e9}); // almost flat, for a fortune
    frames();
    const Image shown = picture_of(stage);
    // Each pixel of the strip must equal the one in the corner. It stops at the first that differs
    // instead of reporting thousands.
    for (int y = 0; y < 400; ++y)
        for (int x = 0; x < shown.width(); ++x) ASSERT_EQ(shown.at(x, y), shown.at(0, 0)) << x << ", " << y;
}

TEST_F(KitTest, icons_are_painted_as_specified) {
    const Image& lock = Ui::lock_image();
    EXPECT_EQ(lock.at(7, 22).a, 0);
    EXPECT_EQ(lock.at(10, 30).a, 255);
    EXPECT_EQ(lock.at(23, 30).a, 0);
    EXPECT_FALSE(IconView::art_node("logos", "none", 40));
    EXPECT_EQ(Flags::icon("uk", true), Flags::icon("uk", true));
}

TEST_F(KitTest, a_key_from_a_save_stays_in_its_folder) {
    // A key becomes part of a file name, so an empty one or one with a slash, a colon or a line
    // break finds nothing rather than a file in another folder.
    for (const char* key : {"", "../icons/star", "a/b", "C:x", "a\nb"})
        EXPECT_FALSE(IconView::art_for("logos", key)) << key;
}

TEST_F(KitTest, sounds_play_stop_and_go_on_without_files_or_device) {
    Sfx::play("cash"); // before the start
    // Starts after the first play(), so what that call may log is not counted.
    const LogCapture log;
    Sfx::start();
    EXPECT_FALSE(log.contains("has no file")) << log.text;
    for (const char* id : {"cash", "sale", "city", "win"}) Sfx::play(id);
    // Has to come before the unknown name is played, since the log keeps all that was written.
    EXPECT_FALSE(log.contains("No sound is called"));
    Sfx::play("none such");
    EXPECT_TRUE(log.contains("No sound is called"));
    Sfx::play_ambience("none_such.mp3");
    Sfx::play_ambience("sfx_casino_amb.mp3");
    Sfx::set_music(false);
    Sfx::stop_ambience();
    Sfx::stop();
    Sfx::start();
    // The settings outlast stopping and starting: music was switched off above, effects were not.
    EXPECT_FALSE(Sfx::music_on());
    EXPECT_TRUE(Sfx::sfx_on());
    Sfx::stop();
}

TEST_F(KitTest, an_overdrawn_company_is_offered_ways_out) {
    class Warning : public Screen {
      public:
        using Screen::Screen;
        void refresh() override {
            const int offset = begin_rebuild();
            add_crisis_banner();
            end_rebuild(offset);
        }
    };
    // Zero is not overdrawn yet, so the banner stays away.
    game.player().cash = 0;
    auto* page = show<Warning>();
    EXPECT_FALSE(says("CASH CRISIS"));

    game.player().cash = -2e6;
    game.personal_cash = 5e6;
    // The page does not follow the game by itself. After each change it is rebuilt and given a
    // frame before it is read.
    page->refresh();
    frames();
    EXPECT_TRUE(says("$2,000,000 overdrawn"));
    EXPECT_TRUE(button("Put in your own money ($5.00M available)"));
    EXPECT_FALSE(button("Raise capital: sell new shares")) << "nobody pays for shares in a hole";
    // A site booked at 9,000,000 outweighs the hole of 2,000,000, so the company has some worth to
    // sell shares in.
    game.player().units.emplace_back().book = 9e6;
    page->refresh();
    frames();
    press("Raise capital: sell new shares");
    EXPECT_TRUE(says("My Wealth"));
}
