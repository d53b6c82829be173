/*
 * Checks where a page puts its cards, going by the marks made while it is rebuilt, and how its
 * scroll position outlives a rebuild. Marked turns letters into those marks; CardsTest hands it a
 * list of cards, runs the frames that lay them out and reads the rectangles back. The page is made
 * once per test and then refreshed in place, so offset and packing carry over from one list to the
 * next.
 */
#include "scene.h"

#include "base/text.h"

using namespace quorvane;

namespace {

using Places = std::vector<std::string>;

// Cards of given heights, each where its letter says: h and t are both sides of the head, m and b the columns below,
// r a row's card and l a line between rows.
class Marked : public Screen {
  public:
    using Screen::Screen;
    // A section begins only where the letter changes, so two t in a row share a column. A line
    // leaves l in last, so the rows after it go on without a new begin_rows.
    void refresh() override {
        const int offset = begin_rebuild();
        char last = 0;
        for (const auto& [mark, height] : cards) {
            if (mark == 'h' && last != 'h') begin_head();
            if ((mark == 't' && last != 't') || (mark == 'b' && last != 'b')) begin_beside();
            if (mark == 'm' && last != 'm') begin_main();
            if (mark == 'r' && last != 'r' && last != 'l') begin_rows();
            last = mark;
            if (mark == 'l')
                body->add(Ui::gap(height));
            else
                body->add<Panel>(Ui::_box(Ui::PANEL, 0))->set_min_height(height);
        }
        end_rebuild(offset);
    }
    // A letter without a branch in refresh, such as the space, gives a card with no mark before
    // it.
    std::vector<std::pair<char, double>> cards;
};

struct CardsTest : PageTest {
    Marked* page = nullptr;

    void show_cards(double width, std::vector<std::pair<char, double>> cards) {
        stage.set_size({width, 1000});
        if (!page) page = show<Marked>();
        page->cards = std::move(cards);
        page->refresh();
        frames();
    }
    // Left, top, width and height of each
    Places places() {
        Places places;
        for (const Control* card = page->body->first_child(); card; card = card->next())
            places.push_back(
                fill("%.0f %.0f %.0f %.0f", card->rect().x, card->rect().y, card->width(), card->height()));
        return places;
    }
};

} // namespace

// Cards are 12 apart downwards and 16 sideways. The head ends at 50 + 12 + 80 = 142, so both
// columns below begin at 154; the longer ends at 196 + 900 = 1096, so the rows begin at 1108.
// Cards abreast take the height of the tallest, 140, and the line is 2 * 858 + 16 = 1732 wide.
TEST_F(CardsTest, marks_decide_where_cards_stand_and_heights_never_do) {
    const std::vector<std::pair<char, double>> all = {{'h', 100}, {'t', 50},  {'t', 80},  {'m', 400}, {'b', 30},
                                                      {'m', 20},  {'b', 900}, {'r', 100}, {'r', 140}, {'r', 90},
                                                      {'r', 70},  {'l', 30},  {'r', 60}};
    show_cards(2000, all);
    EXPECT_EQ(places(), (Places{"0 0 858 100", "874 0 858 50", "874 62 858 80", "0 154 858 400", "874 154 858 30",
                                "0 566 858 20", "874 196 858 900", "0 1108 566 140", "582 1108 566 140",
                                "1164 1108 566 140", "0 1260 566 70", "0 1342 1732 30", "0 1384 566 60"}));
}

TEST_F(CardsTest, narrow_windows_and_pages_without_marks_have_one_column) {
    show_cards(1399, {{'h', 100}, {'t', 50}, {'r', 80}, {'r', 90}});
    EXPECT_EQ(places(), (Places{"0 0 860 100", "0 112 860 50", "0 174 860 80", "0 266 860 90"}));
    show_cards(1400, {{'h', 100}, {'t', 50}});
    EXPECT_EQ(places(), (Places{"0 0 674 100", "690 0 674 50"}));
    // Without marks even a wide window keeps one column of 860, centred in 1732: (1732 - 860) / 2
    // = 436.
    show_cards(2000, {{' ', 700}, {' ', 700}});
    EXPECT_EQ(places(), (Places{"436 0 860 700", "436 712 860 700"}));
}

TEST_F(CardsTest, a_page_that_stands_in_the_middle_stays_there) {
    for (const double width : {720, 2000}) {
        // The empty list makes the page, so that its packing can be set before the rebuild that
        // has to keep it.
        show_cards(width, {});
        page->body->tall()->pack(Pack::Centre);
        show_cards(width, {{' ', 100}, {' ', 100}});
        const double spare = page->scroller->height() - 212;
        EXPECT_EQ(page->body->first_child()->rect().y, spare / 2) << width;
    }
}

TEST_F(CardsTest, a_shorter_section_leaves_the_reader_where_they_were) {
    show_cards(1800, {{'h', 500}, {'m', 3000}});
    page->scroller->set_offset(400);
    // Only 500 + 12 + 100 = 612 is left, less than the window's height, yet the offset stays.
    show_cards(1800, {{'h', 500}, {'m', 100}});
    EXPECT_EQ(page->scroller->offset(), 400);
    page->scroller->set_offset(150); // the empty room goes as they scroll back
    frames();
    EXPECT_EQ(page->scroller->farthest(), 150);
    // A higher window shows more of it and stays there.
    stage.set_size({1800, 1060});
    // A window 60 higher takes 60 off the offset: 150 - 60 = 90.
    frames();
    EXPECT_EQ(page->scroller->offset(), 90);
    stage.set_size({1800, 1000});
    // Nobody is left in front of an empty page.
    show_cards(1800, {{'h', 500}, {'m', 3000}});
    page->scroller->set_offset(2000);
    // The cards now end at 500 + 12 + 1000 = 1512, so an offset of 2000 would show none of them.
    show_cards(1800, {{'h', 500}, {'m', 1000}});
    EXPECT_EQ(page->scroller->offset(), page->scroller->farthest());
    EXPECT_LT(page->scroller->offset(), 1000);
}

TEST_F(CardsTest, chips_and_tiles_fill_a_wide_card_and_leave_a_phone_as_it_was) {
    Grid* chips = shell.content->add(Ui::chips(3));
    for (const char* word : {"Overview", "Businesses", "Brands", "Rivals", "Money", "Growth", "Story"})
        chips->add(Ui::chip(word, false, nullptr));
    Grid* tiles = shell.content->add(Ui::tiles(2, 200));
    for (int i = 0; i < 8; ++i) tiles->add<Panel>()->wide();
    const auto abreast = [](const Grid* grid) {
        int count = 0;
        for (const Control* child = grid->first_child(); child; child = child->next())
            count += child->rect().y == grid->first_child()->rect().y;
        return count;
    };
    const struct {
        double width;
        int chips, tiles;
    } CASES[] = {{684, 3, 2}, {858, 4, 4}};
    for (const auto& [width, of_chips, of_tiles] : CASES) {
        chips->set_size(width, 400);
        tiles->set_size(width, 400);
        EXPECT_EQ(abreast(chips), of_chips) << width; // seven chips stand four and three
        EXPECT_EQ(abreast(tiles), of_tiles) << width;
    }
}
