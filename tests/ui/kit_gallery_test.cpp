// Most builders of the kit on one page, at three widths and in two themes. The pictures go to screenshots/ui/ for
// someone to look at; here it is told whether anything is wider than its place.
#include "base/files.h"
#include "base/text.h"
#include "image/codec.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/donut.h"
#include "ui/kit/flags.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/list_tools.h"
#include "ui/kit/plain_shell.h"
#include "ui/kit/screen.h"
#include "ui/kit/sparkline.h"
#include "ui/kit/story_cards.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace quorvane;

namespace {

// A page that has no use in the game: its callbacks do nothing, because only the size and look of
// the controls matter. Each helper fills one card.
class Gallery : public Screen {
  public:
    using Screen::Screen;

    void refresh() override {
        // The body is emptied and filled anew between begin_rebuild() and end_rebuild(), which
        // gets the scroll offset back to restore the place.
        const int offset = begin_rebuild();
        Row* top = body->add(Ui::hbox());
        top->add(Ui::back_button([] {}));
        top->add(Ui::title("The kit"));
        // Shows something only while the company is overdrawn, which the test below arranges
        // before the page is made.
        add_crisis_banner();
        add_heading("text and figures");
        texts(add_card());
        add_heading("buttons");
        buttons(add_card());
        add_heading("lists");
        lists(add_card());
        add_heading("charts");
        charts(add_card());
        add_heading("icons");
        icons(add_card());
        body->add(cover_card(game, {.year = 2031, .headline = "The first billion", .company = "Winter & Co"}));
        add_other_endings();
        end_rebuild(offset);
    }

  private:
    void texts(Column* card) {
        card->add(Ui::big_stat("net worth", fmt_money(12'345'678), Ui::GOOD));
        // A caption this long has to wrap, or it would push the figure out of the card on the
        // narrowest page.
        card->add(
            Ui::stat_row("Revenue last month, all shops and cities taken together", fmt_money(1'234'567), Ui::GOOD));
        card->add(Ui::stat_row("Upkeep", fmt_money(-98'765), Ui::BAD));
        card->add(Ui::separator());
        card->add(Ui::wrap_label("Two bakeries closed and the harvest was poor, so the market pays more for bread this "
                                 "month. Whoever can deliver may name a price."));
        Row* row = card->add(Ui::hbox());
        row->add(Ui::stars(3));
        row->add(Ui::level_pill(4));
        for (const Colour colour : {Ui::GOOD, Ui::WARN, Ui::BAD, Ui::PLUM}) row->add(Ui::pill("Pill", colour));
        card->add(Ui::purse_bar(game, true));
        card->add(Ui::purse_bar(game, false));
        card->add(Ui::meter(0.66));
        card->add(Ui::meter(0.25, Ui::WARN, 16));
        // The field is shown filled and, below, empty, where the hint takes the place of the text.
        card->add(text_field("Winter & Co", [](const std::string&) {}, 40, "Name"));
        card->add(text_field("", [](const std::string&) {}, 40, "A name that sells"));
    }

    void buttons(Column* card) {
        card->add(Ui::primary_button("Found the company"));
        // Nine buttons in three columns make three full rows, so each kind is tested at a third of
        // the card's width.
        Grid* grid = card->add(Ui::grid(3));
        for (Button* button :
             {Ui::button("Plain"), Ui::buy_button("Buy"), Ui::sell_button("Sell"), Ui::nav_button("Open"),
              Ui::tinted_button("Tinted", Ui::GOLD), Ui::danger_button("Demolish"), Ui::small_button("Small"),
              Ui::buy_button("Small buy", nullptr, true), Ui::button("Disabled")->set_disabled(true)})
            grid->add(button)->wide();
        card->add(Ui::toggle("Buy missing goods by itself", true, nullptr));
        card->add(Ui::toggle("Sell what is left over", false, nullptr, Ui::WARN));
        Grid* chips = card->add(Ui::grid(4));
        chips->add(Ui::chip("Chosen", true, nullptr));
        chips->add(Ui::chip("Other", false, nullptr));
        chips->add(Ui::chip("With icon", false, nullptr, Ui::lock_icon()));
        // Stands beside three short ones in a row of four, where a chip that grew with its text
        // would break the grid.
        chips->add(Ui::chip("Much too long for a chip", false, nullptr));
        // The value equals the minimum, so the stepper is drawn with its lower side at the bound.
        card->add(Ui::stepper(250'000, 50'000, [](double) {}, {.formatter = fmt_money, .min = 250'000}));
    }

    void lists(Column* card) {
        card->add(ListTools::search_field(state_, "Search products", [] {}));
        card->add(ListTools::sort_row(state_, {{"net", "Profit"}, {"rev", "Revenue"}, {"name", "Age"}}, [] {}));
        card->add(ListTools::result_count(2, 7));
    }

    void charts(Column* card) {
        std::vector<double> series;
        // A wave of 2,000,000 either way on a slow rise of 90,000 a month. It starts at 0 and dips
        // below zero, at month 13 to about -800,000, so the chart has to show both signs.
        for (int month = 0; month < 36; ++month) series.push_back(2e6 * std::sin(month * 0.35) + month * 9e4);
        card->add<Sparkline>()->setup(series);
        // Three equal values have no spread to scale by: highest less lowest is 0.
        card->add<Sparkline>()->setup({5, 5, 5}, Ui::SPOT, fmt_count)->set_min_height(100);
        Row* row = card->add(Ui::hbox());
        // The parts sum to 11, so the first takes 5/11 of the ring. The fourth is 0 and has no arc
        // to draw.
        row->add<Donut>()->setup({{5, Ui::LINK}, {3, Ui::GOLD}, {2, Ui::SILVER}, {0, Ui::BAD}, {1, Ui::PLUM}});
        // A single part fills the whole ring, where its start and end meet.
        row->add<Donut>()->setup({{1, Ui::GOOD}});
    }

    void icons(Column* card) {
        Flow* flags = card->add<Flow>(8);
        // Six countries, each open and locked, give twelve pictures that the flow has to break
        // into lines on a narrow page.
        for (const char* country : {"usa", "de", "uk", "jp", "cn", "fr"})
            for (const bool locked : {false, true})
                flags->add<PictureView>(Flags::icon(country, locked))->set_min_size(99, 66);
        Flow* glyphs = card->add<Flow>(12);
        for (const char* id : {"city", "ops", "market", "money", "stocks", "rnd", "store", "factory", "farm", "mine",
                               "warning", "build", "?"})
            glyphs->add(IconView::glyph(id, 64, Ui::LINK));
        Flow* painted = card->add<Flow>(12);
        for (const Picture& icon : {Ui::menu_icon(), Ui::speed_icon("pause"), Ui::speed_icon("play"),
                                    Ui::speed_icon("play2"), Ui::speed_icon("play3"), Ui::lock_icon()})
            painted->add<PictureView>(icon)->set_min_size(48, 48)->set_tint(Ui::TEXT);
        Flow* products = card->add<Flow>(8);
        // Taken from the game's own catalogue, so a product added there is drawn here without a
        // change to this page.
        for (const int product : game.products.all_ids()) products->add(IconView::product(game, product, 72));
        Row* faces = card->add(Ui::hbox());
        faces->add(IconView::avatar("m1", 96));
        faces->add(IconView::avatar("nobody", 96, "W"));
    }

    // Shared by the search field and the sort row. It is a member because it has to outlive
    // lists(), which returns as soon as the controls are made.
    ListState state_;
};

} // namespace

TEST(Kit, fits_at_every_width_and_in_light_and_dark) {
    const std::string folder = project_folder() + "screenshots/ui/";
    // Made first, since the pictures are written into it below.
    make_folder(path_from(folder));
    Game game;
    new_game(game, 7);
    game.configured = true;
    // An overdraft, so that the crisis banner is part of what is measured.
    game.player().cash = -2e6;
    for (const char* theme : {"modern_light", "modern_dark"}) {
        // The order matters: make_theme() builds from the palette that was chosen just before, and
        // the controls take their colours when they are made. Both therefore come before the page.
        Ui::set_ui_theme(theme);
        Theme::install(Ui::make_theme());
        for (const int width : {720, 1153, 2048}) {
            // Tall enough to hold the long page in one picture. Each width gets its own stage and
            // shell, so nothing laid out for one width carries over to the next.
            Stage stage({static_cast<double>(width), 5500});
            PlainShell shell(game);
            auto* page = make<Gallery>(shell);
            shell.push_screen(page);
            // Controls get their places during a frame. Before it there would be no widths to
            // measure.
            stage.frame(1.0 / 60);
            // Compares the right edge of each control with that of the body, with half a unit for
            // rounding. At 720 the body is 684 wide, so a control at 500 may be 184.5 wide but not
            // 185. A failure names the control by its path and goes on to the next.
            for (const Control* control : all_controls(*page->body))
                EXPECT_LE(control->place_in(page->body).x + control->width(), page->body->width() + 0.5)
                    << path(*control) << " at " << width;
            // For example kit_modern_dark_720.png. The name is the same on each run, so a new
            // picture replaces the old one.
            const std::string name = fill("%skit_%s_%d.png", folder, theme, width);
            EXPECT_TRUE(replace_file(path_from(name), encode_png(picture_of(stage))));
        }
    }
    // The palette is shared by the whole program, so the dark one must not be left to the tests
    // that follow.
    Ui::set_ui_theme("modern_light");
}
