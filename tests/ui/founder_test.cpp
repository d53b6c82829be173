/*
 * Opens the founder's page at one of its sections over a state written straight into the game,
 * then reads the labels or presses the buttons. The money tests follow sums between purse and
 * company, with their steps, limits and tax. Others check the collection, the attributes, the rich
 * list and its podium, and the side panel that tells how the run is going. Several of them count
 * what they looked at, because a loop over labels that finds none would pass without testing
 * anything.
 */
#include "ui/founder/founder_tab.h"

#include "base/text.h"
#include "catalogue/luxuries.h"
#include "scene.h"
#include "simulation/company/shares.h"
#include "simulation/founder/tax.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/collection/collection_rooms.h"
#include "ui/company/market_tab.h"

#include <map>

namespace quorvane {
namespace {

class FounderTest : public PageTest {
  protected:
    // The section is set after the page is shown, so it takes a refresh to build it and some
    // frames to lay it out. Calling it again puts a new page on top; tests that do so read from
    // the back of the stack or from the page returned.
    FounderTab* open(std::string_view section = "profile") {
        auto* page = show<FounderTab>();
        page->section = section;
        page->refresh();
        frames();
        return page;
    }
};

TEST_F(FounderTest, money_goes_into_the_company_and_comes_back_as_a_dividend) {
    game.personal_cash = 7.6e6;
    FounderTab* page = open("money");
    press("+");
    // The sum starts at 2,000,000. A tenth of 7,600,000 is 760,000, which goes to the nearest half
    // million, so the step is 1,000,000.
    EXPECT_EQ(page->amounts.invest, 3e6) << "a tenth of the purse, in half millions";
    const double company = game.cash();
    press("Invest in company");
    EXPECT_DOUBLE_EQ(game.cash(), company + 3e6);
    EXPECT_DOUBLE_EQ(game.personal_cash, 4.6e6);
    // The founder now holds a quarter of the shares. The dividend of 2,000,000 therefore brings
    // him $500,000, and money he puts in is partly worth something to the others, which is why its
    // worth falls well below the sum.
    game.player().shares_out = 4 * game.player().owner_shares;
    page->refresh();
    EXPECT_TRUE(says("$500,000")) << "the other owners have their part";
    const double worth = worth_of_investing(game, *page->amounts.invest);
    EXPECT_LT(worth, 0.9 * *page->amounts.invest);
    EXPECT_TRUE(says("Worth to you afterwards") && says(fmt_money(worth)));
    press("Pay dividend");
    EXPECT_DOUBLE_EQ(game.cash(), company + 1e6);
    // After the 4,600,000 left by the investment the whole 500,000 arrives: the tax on it is
    // announced, not held back.
    EXPECT_DOUBLE_EQ(game.personal_cash, 5.1e6);
}

TEST_F(FounderTest, a_small_purse_begins_with_one_step) {
    game.personal_cash = 65'000;
    game.player().cash = 200'000;
    FounderTab* page = open("money");
    const Levy tax = tax_on_dividend(10'000);
    // Rate and due sum come from the same call, so the test holds when the tax brackets change.
    EXPECT_TRUE(says(fill("Tax on it, due in April (%.0f%%)", tax.rate * 100)));
    EXPECT_TRUE(says(fmt_money(tax.due)));
    press("Pay dividend");
    EXPECT_DOUBLE_EQ(game.cash(), 190'000);
    // The dividend had gone into the purse. Starting from 65,000 again, the 55,000 below show one
    // step of 10,000.
    game.personal_cash = 65'000;
    press("Invest in company");
    EXPECT_DOUBLE_EQ(game.personal_cash, 55'000);

    game.personal_cash = 0;
    page->refresh();
    EXPECT_TRUE(button("Invest all ($0)")->disabled());
}

TEST_F(FounderTest, a_chosen_sum_stays_until_the_player_steps_down_to_what_is_left) {
    game.personal_cash = game.player().cash = 5e6;
    FounderTab* page = open("money");
    // The page opened with 5,000,000 on both sides and chose 2,000,000 for each. Now neither side
    // can pay that, but a refresh must not change a sum the player has seen.
    game.personal_cash = game.player().cash = 1e6;
    page->refresh();
    EXPECT_TRUE(says("$2,000,000"));
    for (const char* way : {"Invest in company", "Pay dividend", "+"}) EXPECT_TRUE(button(way)->disabled()) << way;
    press("−");
    // The first minus belongs to the investment. It goes from 2,000,000 to the 1,000,000 that is
    // there, while the dividend keeps its 2,000,000 and so stays closed.
    EXPECT_EQ(page->amounts.invest, 1e6);
    EXPECT_FALSE(button("Invest in company")->disabled());
    EXPECT_TRUE(button("Pay dividend")->disabled()) << "a choice of its own";
}

TEST_F(FounderTest, the_collection_tells_what_it_cost_and_what_it_became) {
    // Together they cost 4,000,000 and are worth 5,000,000, a gain of 1,000,000 or a quarter. One
    // of them has kept its price, so the gain must come from the totals.
    game.luxuries = {{.id = "yacht", .paid = 2e6, .value = 3e6}, {.id = "jet", .paid = 2e6, .value = 2e6}};
    open("collection");
    EXPECT_TRUE(says("$5,000,000"));
    EXPECT_TRUE(says("+$1.00M  ·  +25.0%"));
    EXPECT_FALSE(says("Bought this month")) << "no month has closed";

    game.player().history.push_back({.luxury = 4e6});
    open("collection");
    EXPECT_TRUE(says("Bought this month"));

    const std::vector<Label*> labels = all_of<Label>(*shell.stack.back());
    // `std::ranges::count` gives a signed number, so `std::ssize` is used to compare like with
    // like.
    EXPECT_EQ(std::ranges::count(labels, "Browse  ›", &Label::text), std::ssize(Db::LUXURY_CAT_ORDER) - 1);
    press("Open  ›");
    EXPECT_TRUE(says("Needs ")) << "what is for sale";
}

TEST_F(FounderTest, attributes_are_told_in_whole_points) {
    game.personal_cash = 1e15;
    for (const int stars : {1, 1, 1, 2, 2}) { // a slot without work is worth one star, no slot two
        Unit shop{.id = 100, .type = "store"};
        // A unit starts without slots. One slot is added for the shops of one star, and the loop
        // below then has nothing to fill in the others.
        if (stars == 1) shop.slots.resize(1);
        for (UnitSlot& slot : shop.slots) slot.product.set(game.products, "bread");
        game.player().units.push_back(shop);
    }
    open();
    const std::vector<Label*> labels = all_of<Label>(*shell.content);
    // Three shops of one star and two of two make 7 stars over 5 shops, or 1.4. At twenty points a
    // star that is the 28 of the reputation.
    const std::map<std::string, std::string> points = {
        {"Influence", "60"}, {"Reputation", "28"}, {"Charisma", "0"}, {"Intelligence", "100"}};
    for (const auto& [name, told] : points)
        EXPECT_EQ((*(std::ranges::find(labels, name, &Label::text) + 1))->text(), told) << name;
}

TEST_F(FounderTest, each_piece_stands_in_one_room) {
    const std::pair<const char*, const char*> cases[] = {{"yacht", "dock"}, {"jet", "hangar"}, {"jewels", "jewelry"}};
    // Goes through all rooms for each piece, so it also fails when a second room claims it.
    for (const auto& [piece, home] : cases)
        for (const CollectionRoomSpec& room : ROOMS) EXPECT_EQ(belongs(room, piece), room.id == home) << piece;
    for (const Db::LuxurySpec& piece : Db::LUXURIES) {
        // Luxuries of a category that has no room at all are not shown in one, so they need no
        // place.
        if (std::ranges::find(ROOMS, piece.category, &CollectionRoomSpec::category) == ROOMS.end()) continue;
        EXPECT_EQ(std::ranges::count_if(ROOMS, [&](const auto& room) { return belongs(room, piece.id); }), 1)
            << piece.id << " stands in no room, or in several: begin its id with the `prefix` of its room in "
            << "ui/collection/collection_rooms.cpp, such as \"sea_\".";
    }
}

TEST_F(FounderTest, a_long_rich_list_keeps_its_ends_and_the_players_neighbours) {
    game.rivals.clear();
    game._magnates.clear();
    for (int i = 0; i < 33; ++i) {
        // Nineteen are far richer than the founder and fourteen far poorer, with gaps that keep
        // the order plain. That puts him twentieth of 34.
        const double worth = i < 19 ? 1e12 - i * 1e9 : 1000 - i;
        // The number in a name is the place on the list. From the twentieth magnate on it skips
        // one, since place 20 is the founder's.
        game._magnates.push_back({.name = "Tycoon " + std::to_string(i + 1 + (i >= 19)), .company = "Firm"});
        game._magnates.back().worth = worth;
    }
    open();
    EXPECT_TRUE(says("#20 of 34"));
    EXPECT_TRUE(says("· 10 more in between ·"));
    EXPECT_TRUE(says("· 8 more in between ·"));
    // Places 1 to 8, 19 to 21 and 30 to 34 are shown. Between them 9 to 18 make the ten left out
    // and 22 to 29 the eight; the next line tests both edges of each gap.
    for (const int place : {1, 3, 4, 8, 19, 21, 30, 34}) EXPECT_TRUE(says("Tycoon " + std::to_string(place))) << place;
    for (const int place : {9, 18, 22, 29}) EXPECT_FALSE(says("Tycoon " + std::to_string(place))) << place;
}

TEST_F(FounderTest, the_podium_breaks_no_word_of_a_long_name) {
    game.player_name = "Maximiliana Featherstonehaugh-Cholmondeley";
    game.player().name = "Featherstonehaugh & Cholmondeley Amalgamated Worldwide Holdings";
    // Enough to bring the founder and his long names onto the podium.
    game.personal_cash = 1e15;
    open();
    int lines = 0;
    for (const Label* label : all_of<Label>(*shell.content)) {
        if (label->mode() != Label::Wrapped) continue;
        const std::string& text = label->text();
        for (const TextLine& line : text_lines(text, label->text_size(), label->width())) {
            // `end` is the place just after the line. A break is fine at the end of the text, at a
            // space, or behind a hyphen; the first test also keeps the second from reading past
            // the text.
            EXPECT_TRUE(line.end == text.size() || text[line.end] == ' ' || text[line.end - 1] == '-') << line.of(text);
            ++lines;
        }
    }
    EXPECT_GT(lines, 7);
}

TEST_F(FounderTest, the_podium_names_readable_sums_in_every_theme) {
    for (const Ui::ThemeName& theme : Ui::THEME_ORDER) {
        // The theme is set before the page is opened, so its panels and labels are made with these
        // colours.
        Ui::set_ui_theme(theme.id);
        int sums = 0;
        for (const Label* sum : all_of<Label>(*open())) {
            // A sum sits two levels below its panel. Labels that hang elsewhere give a null
            // pointer and are passed over.
            const auto* frame = dynamic_cast<const Panel*>(sum->parent()->parent());
            if (!frame || !sum->text().starts_with('$')) continue;
            const Colour fill = frame->style().fill;
            // The fill may let the page show through. It is mixed with the panel colour by its own
            // alpha first, so the contrast is that of the colour on the screen.
            EXPECT_GE(Ui::contrast(sum->colour(), Ui::PANEL.mixed(fill.with_alpha(1), fill.a)), 4.5)
                << theme.id << ' ' << sum->text();
            ++sums;
        }
        EXPECT_EQ(sums, 3) << theme.id;
    }
    // The theme is shared by the whole program, so later tests would otherwise run in the last one
    // of the loop.
    Ui::set_ui_theme("modern_light");
}

TEST_F(FounderTest, a_phone_shows_the_whole_name_of_a_listed_company) {
    // All rivals get the long name, so it does not matter which of them the page lists.
    for (Rival& rival : game.rivals) rival.name = "Coldwater-Pryce Manufacturing";
    int listed = 0;
    for (const Label* label : all_of<Label>(*open())) {
        if (!label->text().ends_with("listed")) continue;
        const size_t lines = text_lines(label->text(), label->text_size(), label->width()).size();
        // The lines are counted at the width the label really got; a label laid out for fewer
        // lines would be too low to hold them.
        EXPECT_GE(label->height(), static_cast<double>(lines) * label->text_size()) << lines << " lines";
        ++listed;
    }
    EXPECT_GT(listed, 0);
}

TEST_F(FounderTest, the_rich_list_shows_who_rose_and_who_fell) {
    const std::vector<RichEntry> list = rich_list(game);
    // The fourth on the list was ninth and has risen; the fifth was first and has fallen.
    game.rich_prev = {{rich_key(list[3]), 9}, {rich_key(list[4]), 1}};
    open();
    EXPECT_TRUE(says("▲"));
    EXPECT_TRUE(says("▼"));
}

TEST_F(FounderTest, the_run_is_measured_by_what_wins_it) {
    const struct {
        const char *mode, *objective, *caption, *text;
    } CASES[] = {{"business", "", "Net worth", "$"},
                 {"business", "six_trades", "Objective", "0 of 6 trades led"},
                 {"influencer", "six_trades", "Fans", "fans"}};
    for (const auto& [mode, objective, caption, text] : CASES) {
        // Mode and objective are set before the page is opened, which then picks the measure.
        game.mode = mode;
        game.rules.scenario_win = objective;
        open();
        const std::vector<Label*> labels = all_of<Label>(*shell.stack.back());
        const auto measure = std::ranges::find(labels, caption, &Label::text);
        ASSERT_NE(measure, labels.end()) << caption;
        EXPECT_NE((*(measure + 1))->text().find(text), std::string::npos) << caption;
    }
}

TEST_F(FounderTest, the_side_panel_waits_for_a_run) {
    FounderTab* page = open();
    Column* side = make<Column>(8);
    game.configured = false;
    // Before a run the panel must refuse and also leave the column empty, so that nothing half
    // built stays behind.
    EXPECT_FALSE(page->build_side(side));
    EXPECT_EQ(side->child_count(), 0);
    game.configured = true;
    EXPECT_TRUE(page->build_side(side));
    EXPECT_EQ(side->child_count(), 4);
}

TEST_F(FounderTest, beside_a_page_an_objective_tells_its_share_once) {
    game.rules.scenario_win = "six_trades";
    // The list shows both pages before the loop starts, so the first is built into while the
    // second lies on top of it.
    for (Page* page : std::initializer_list<Page*>{show<FounderTab>(), show<MarketTab>()}) {
        page->build_side(page->add<Column>(8));
        // Joins the readings with a bar after each, so that a text can be tested together with its
        // neighbour. A share of 0% right behind the trades led would tell the progress twice,
        // since it has a line of its own.
        std::string side;
        for (const Control* control : all_controls(*page->child(page->child_count() - 1)))
            side += read(*control).text + "|";
        EXPECT_NE(side.find("trades led|"), std::string::npos) << side;
        EXPECT_EQ(side.find("trades led|0%"), std::string::npos) << side;
        EXPECT_NE(side.find("Progress|0.0%|"), std::string::npos) << side;
    }
}

} // namespace
} // namespace quorvane
