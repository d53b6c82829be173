// Where controls stand: sharing, wrapping, scrolling, and the sizes that pages work with.
#include "base/log.h"
#include "scene/inspect.h"
#include "scene/scene.h"

#include <cmath>
#include <gtest/gtest.h>
#include <random>

using namespace quorvane;

namespace {

// Belongs to nobody until a parent adds it, so the result should go straight into add().
Control* block(double width, double height) { return make<Control>()->set_min_size(width, height); }

// Lists the children in their order, hidden ones included, so that a whole row is compared at
// once.
std::vector<double> widths(const Control& parent) {
    std::vector<double> list;
    for (const Control* child = parent.first_child(); child; child = child->next()) list.push_back(child->width());
    return list;
}

std::vector<Rect> rects(const Control& parent) {
    std::vector<Rect> list;
    for (const Control* child = parent.first_child(); child; child = child->next()) list.push_back(child->rect());
    return list;
}

} // namespace

TEST(Layout, expanding_children_share_the_whole_room) {
    struct Child {
        double minimum;
        double share;
    };
    struct Case {
        const char* why;
        double room;
        std::vector<Child> children;
        std::vector<double> widths;
    };
    // Three children in 320 have two gaps of 10, which leaves 300, or 100 each. With 200 as a
    // minimum the first keeps its 200, and the others share the last 100. In a room of 100, two
    // would get 45 each but need 80, so they stick out.
    const Case cases[] = {
        {"unequal texts, equal buttons", 320, {{90, 1}, {20, 1}, {60, 1}}, {100, 100, 100}},
        {"what does not expand keeps its minimum", 320, {{100, 0}, {20, 1}, {60, 1}}, {100, 100, 100}},
        {"in proportion to the shares", 320, {{10, 1}, {10, 2}}, {103.333, 206.667}},
        {"whoever needs more keeps it, the rest share again", 320, {{200, 1}, {10, 1}, {10, 1}}, {200, 50, 50}},
        {"nobody gets less than it needs", 100, {{80, 1}, {80, 1}}, {80, 80}},
        {"no expanding child, spare room at the end", 320, {{50, 0}, {60, 0}}, {50, 60}},
    };
    for (const Case& c : cases) {
        Stage stage({c.room, 100});
        auto* row = stage.root().add<Row>(10);
        // A share of 0 means that the child does not expand.
        for (const Child& child : c.children) row->add(block(child.minimum, 10)->wide(child.share));
        stage.layout();
        for (size_t i = 0; i < c.widths.size(); ++i) EXPECT_NEAR(widths(*row)[i], c.widths[i], 0.001) << c.why;
    }
}

TEST(Layout, hidden_children_take_neither_room_nor_spacing) {
    Stage stage({300, 300});
    auto* column = stage.root().add<Column>(10);
    column->add(block(0, 40));
    Control* hidden = column->add(block(500, 40));
    Control* last = column->add(block(0, 40));
    hidden->hide();
    stage.layout();
    // 40 and one gap of 10. The hidden child adds no second gap, and its width of 500 is missing
    // from the minimum as well; once shown, it moves the last child to 40 + 10 + 40 + 10 = 100.
    EXPECT_EQ(last->rect().y, 50);
    EXPECT_EQ(column->min_size(), (Vec2{0, 90}));
    hidden->show();
    stage.layout();
    EXPECT_EQ(last->rect().y, 100);
    EXPECT_EQ(last->width(), 500) << "no control gets less than its minimum, even if it then sticks out";
}

TEST(Layout, controls_fit_their_place_as_asked) {
    struct Case {
        Fit fit;
        double x, width;
    };
    // The child needs 50 of 200, so 150 are to spare: Centre puts half of that before it, End the
    // whole, and Fill gives it to the child.
    for (const Case c :
         {Case{Fit::Fill, 0, 200}, Case{Fit::Begin, 0, 50}, Case{Fit::Centre, 75, 50}, Case{Fit::End, 150, 50}}) {
        Stage stage({200, 100});
        Control* child = stage.root().add<Column>(0)->add(block(50, 10)->fit_x(c.fit));
        stage.layout();
        EXPECT_EQ(child->rect(), (Rect{c.x, 0, c.width, 10}));
    }
}

TEST(Layout, wrapped_text_is_as_high_as_its_width_needs_in_one_pass) {
    Stage stage({400, 1000});
    auto* row = stage.root().add<Column>(0)->add<Row>(10);
    row->add(block(100, 10));
    auto* text = row->add<Label>("Expanding children share the whole room that the others leave to them", 20, Colour())
                     ->set_mode(Label::Wrapped);
    text->wide();
    auto* below = row->parent()->add(block(10, 10));
    stage.layout();
    // 400 less the block of 100 and the gap of 10. The height depends on this width, which is
    // known only once the row has shared its room, and a single layout() has to get both right,
    // down to the block below.
    EXPECT_EQ(text->width(), 290);
    const double lines = static_cast<double>(text_lines(text->text(), 20, 290).size());
    EXPECT_GT(lines, 1);
    EXPECT_EQ(text->height(), std::ceil(lines * 20 * LINE_HEIGHT));
    EXPECT_EQ(below->rect().y, text->height());
    EXPECT_EQ(measure(*text, 290), text->height()) << "measured without a layout";
}

TEST(Layout, grids_and_flows_place_their_children) {
    Stage stage({320, 400});
    auto* column = stage.root().add<Column>(0);
    auto* grid = column->add<Grid>(3, 10);
    // Three columns and two gaps of 10 in 320 give 100 each. The first row is as high as its
    // highest child, 40, so the second starts at 50.
    for (const double height : {20, 40, 10, 30}) grid->add(block(50, height)->wide());
    auto* flow = column->add<Flow>(10);
    // 150 + 10 + 150 is 310, and the 100 no longer fits beside them. 100 + 10 + 210 is exactly 320
    // and still does.
    for (const double width : {150, 150, 100, 210, 320}) flow->add(block(width, 20));
    stage.layout();
    EXPECT_EQ(rects(*grid),
              (std::vector<Rect>{{0, 0, 100, 40}, {110, 0, 100, 40}, {220, 0, 100, 40}, {0, 50, 100, 30}}));
    EXPECT_EQ(rects(*flow),
              (std::vector<Rect>{
                  {0, 0, 150, 20}, {160, 0, 150, 20}, {0, 30, 100, 20}, {110, 30, 210, 20}, {0, 60, 320, 20}}));
}

TEST(Layout, equal_choices_stay_alike_in_each_line_of_a_flow) {
    Stage stage({320, 400});
    auto* flow = stage.root().add<Column>(0)->add<Flow>(10);
    for (const double width : {90, 60, 100, 50}) flow->add(block(width, 20)->wide());
    auto* long_first = flow->parent()->add<Flow>(10);
    // 200 + 10 + 120 is more than 320, so the first stands alone and keeps 200. The next two share
    // 310 as 155 each. 170 and 165 do not fit together, and on lines of their own both get 170.
    for (const double width : {200, 120, 130, 170, 165}) long_first->add(block(width, 20)->wide());
    auto* alone = flow->parent()->add<Flow>(10);
    // A single child has no others to be like, so it takes the whole line.
    alone->add(block(50, 20)->wide());
    stage.layout();
    EXPECT_EQ(widths(*flow), (std::vector<double>{100, 100, 100, 100}));
    EXPECT_EQ(widths(*long_first), (std::vector<double>{200, 155, 155, 170, 170}));
    EXPECT_EQ(widths(*alone), std::vector<double>{320});
}

TEST(Layout, free_children_grow_where_they_may) {
    struct Case {
        FreePlace::Grow grow;
        double top;
    };
    for (const Case c : {Case{FreePlace::ToEnd, 300}, Case{FreePlace::ToBegin, 200}}) {
        Stage stage({400, 600});
        // Top and bottom both hang at half of 600, so the place has no height and the card must
        // grow to its minimum of 100: downwards from 300, or upwards to 200. The sides leave 400 -
        // 20 - 20 = 360.
        Control* card = stage.root().add(
            block(10, 100)->set_free({.top = 0.5, .bottom = 0.5, .left_by = 20, .right_by = -20, .grow_y = c.grow}));
        stage.layout();
        EXPECT_EQ(card->rect(), (Rect{20, c.top, 360, 100}));
    }
}

TEST(Layout, a_page_knows_its_size_when_it_enters) {
    struct Page : Control {
        void entered() override { seen = size(); }
        Vec2 seen;
    };
    Stage stage({720, 1280});
    auto* content = stage.root().add<Margin>(0, 100, 0, 80);
    // There is no layout() between adding and reading: the size must be right already while add()
    // runs. 1280 less 100 and 80 is 1100.
    EXPECT_EQ(content->add<Page>()->seen, (Vec2{720, 1100}));
}

// The page base keeps its column 18 from the edges, or centred and 860 wide.
TEST(Layout, page_columns_have_their_width_on_every_canvas) {
    struct Page : Control {
        void entered() override {
            frame = add<Margin>(18, 12, 18, 12);
            body = frame->add<ScrollArea>()->add<Column>(12);
            // The page has its size before it has a frame, so the margins are worked out once by
            // hand here. resized() uses frame and needs it to be set by then.
            resized();
        }
        void resized() override {
            const double side = width() > 932 ? std::floor((width() - 860) * 0.5) : 18;
            frame->set_margins(side, 12, side, 12);
        }
        Margin* frame = nullptr;
        Column* body = nullptr;
    };
    struct Case {
        double canvas;
        bool rail, side_panel;
        double column;
    };
    // The rail and a gap of 14 leave 1153 - 138 = 1015. Half of the spare 155 is 77.5, rounded
    // down to 77, so the column gets 861 and not 860. With both side parts 1560 are left, the
    // sides are 350 each, and it is exactly 860.
    for (const Case c : {Case{720, false, false, 684}, Case{1153, true, false, 861}, Case{2048, true, true, 860}}) {
        Stage stage({c.canvas, 1280});
        auto* body = stage.root().add<Row>(14);
        if (c.rail) body->add(block(124, 0));
        auto* content = body->add<Control>();
        content->set_clips(true, false)->wide();
        if (c.side_panel) body->add(block(336, 0));
        auto* page = content->add<Page>();
        stage.layout();
        EXPECT_EQ(page->body->width(), c.column) << c.canvas;
    }
}

TEST(Layout, a_scrolled_column_ends_with_a_whole_shadow) {
    Stage stage({100, 100});
    auto* area = stage.root().add<Margin>(20, 0, 20, 40)->add<ScrollArea>();
    area->add<Panel>(StyleBox{.fill = Colour(1, 1, 1), .shadow = {Colour(1, 1, 1), 10, 0, 0}})->set_min_height(100);
    // The view is 60 high and its content 100, so 40 is the end. The point at y = 63 lies just
    // below the view: at 20 the panel goes on beyond the edge and is cut there, at 40 it ends at
    // the edge and its shadow may show.
    const auto lit_below = [&](int offset) {
        area->set_offset(offset);
        stage.layout();
        return picture_of(stage).at(50, 63) != Pixel(0, 0, 0);
    };
    EXPECT_FALSE(lit_below(20));
    EXPECT_TRUE(lit_below(40));
}

TEST(Layout, a_scroll_area_keeps_its_place_through_rebuilds) {
    Stage stage({400, 500});
    auto* area = stage.root().add<ScrollArea>();
    auto* body = area->add<Column>(0);
    const auto rebuild = [&](double height) {
        // The offset is read before the body is emptied and set again before any layout. An area
        // that cut it at once would have no content to measure by and lose its place.
        const int offset = area->offset();
        body->clear();
        body->add(block(600, height));
        area->set_offset(offset);
    };
    rebuild(3000);
    area->set_offset(1500);
    rebuild(3000);
    rebuild(3000);
    stage.frame(0.016);
    EXPECT_EQ(area->offset(), 1500);
    EXPECT_EQ(body->rect(), (Rect{0, -1500, 600, 3000})) << "too wide a content is cut, not squeezed";
    EXPECT_EQ(stage.root().min_size(), (Vec2{0, 0})) << "and holds nothing open";
    // 900 less the view of 500 leaves 400. The old offset stands until the next frame, as content
    // that is still being built may grow again.
    rebuild(900);
    EXPECT_EQ(area->offset(), 1500) << "cut by the layout only";
    stage.frame(0.016);
    EXPECT_EQ(area->offset(), 400);

    rebuild(100);
    body->tall();
    stage.frame(0.016);
    EXPECT_EQ(body->height(), 500) << "content that expands is as tall as the view";
}

TEST(Layout, scrolled_content_is_as_high_as_its_own_width_needs) {
    struct Square : Control {
        double measure_height(double width) const override { return width; }
    };
    Stage stage({400, 500});
    // The square is as high as it is wide. Measured at the view's width it would be 400 high, but
    // centred it is 100 wide, and that width must count.
    Control* square = stage.root().add<ScrollArea>()->add<Square>()->set_min_width(100)->fit_x(Fit::Centre);
    stage.layout();
    EXPECT_EQ(square->rect(), (Rect{150, 0, 100, 100}));
}

TEST(Layout, a_size_set_by_hand_holds_until_the_parent_is_laid_out) {
    // Nothing here calls layout(): a child without a place of its own takes its parent's size as
    // soon as it is added and follows each change.
    Keep<Control> room(make<Control>());
    room->set_size(720, 1200);
    Control* piece = room->add<Control>();
    EXPECT_EQ(piece->size(), (Vec2{720, 1200}));
    room->set_rect({10, 20, 100, 50});
    EXPECT_EQ(piece->global_rect(), (Rect{10, 20, 100, 50})) << "also outside the tree and without a stage";
}

TEST(Layout, resized_hooks_may_change_the_layout_but_not_for_ever) {
    struct Restless : Control {
        // Each change of size asks for another one while left lasts. From 10 two rounds lead to 20
        // and 30; with 100 rounds the layout has to give up and say so in the log.
        void resized() override {
            if (left-- > 0) set_min_height(height() + 10);
        }
        int left = 0;
    };
    Stage stage({300, 300});
    auto* restless = stage.root().add<Column>(0)->add<Restless>();
    restless->left = 2;
    restless->set_min_height(10);
    stage.layout();
    EXPECT_EQ(restless->height(), 30);
    LogCapture log;
    restless->left = 100;
    restless->set_min_height(50);
    stage.layout();
    EXPECT_TRUE(log.contains("resized"));
}

TEST(Layout, a_text_that_needs_another_line_gets_it_also_after_a_measure_at_another_width) {
    Stage stage({700, 300});
    auto* column = stage.root().add<Column>(0);
    auto* text = column->add<Label>("Bread sells well in spring")->set_mode(Label::Wrapped);
    auto* below = column->add(block(10, 10));
    stage.layout();
    const double line = below->rect().y;
    // At a width of 1 each of the five words has its own line, and so it is with the new text. If
    // the label compared its line counts from this measure, it would miss that at 700 one line has
    // become two.
    measure(*column, 1);
    text->set_text("Bread sells\nwell in spring"); // as many lines as before where each word has its own
    stage.layout();
    EXPECT_GT(below->rect().y, line);
}

TEST(Layout, a_text_of_the_same_size_costs_only_a_redraw) {
    Stage stage({300, 300});
    auto* value = stage.root().add<Column>(0)->add<Label>("Revenue")->set_mode(Label::Clipped);
    // Tells whether a layout has reached the column: its count goes up with each measure, and the
    // height it returns with it.
    struct Counter : Control {
        mutable int measured = 0;
        double measure_height(double) const override { return ++measured; }
    };
    auto* counter = value->parent()->add<Counter>();
    stage.frame(0.016);
    const int before = counter->measured;
    // Also clears the request, so that the one found below can only come from the new text.
    EXPECT_TRUE(stage.take_redraw());
    value->set_text("Profit");
    EXPECT_TRUE(stage.redraw_asked());
    stage.frame(0.016);
    EXPECT_EQ(counter->measured, before);
    stage.take_redraw();
    stage.frame(0.016);
    EXPECT_FALSE(stage.redraw_asked()) << "a still page costs no drawing";
    value->parent()->hide();
    stage.frame(0.016);
    stage.take_redraw();
    // In this mode the new text changes the label's size, unlike the clipped one before. While the
    // column is hidden that must ask for no drawing, yet it may not be lost: once shown, the
    // column has the new width as its minimum.
    value->set_mode(Label::Line)->set_text("A longer text");
    stage.frame(0.016);
    EXPECT_FALSE(stage.redraw_asked()) << "nor does what goes on behind another page";
    value->parent()->show();
    stage.frame(0.016);
    EXPECT_EQ(value->parent()->min_width(), value->min_width());
}

// Random changes to a random page: what is laid out again after each must be all that the change concerns.
TEST(Layout, what_is_kept_from_the_last_pass_is_what_a_new_one_gives) {
    // The generator gives the same numbers for the same seed, so the seed and step in a failure
    // are enough to get it again.
    for (unsigned seed = 1; seed <= 200; ++seed) {
        std::mt19937 random(seed);
        const auto pick = [&](int count) { return static_cast<int>(random() % static_cast<unsigned>(count)); };
        // Here stage is the function and not the variable, which is declared further down; so this
        // may be called only once the stage exists. Labels are left out where a parent is wanted.
        // The root is in the list, so it is not empty, and pick() is not asked to divide by 0.
        const auto any_control = [&](bool container) -> Control* {
            std::vector<Control*> fitting;
            for (Control* control : all_controls(stage().root()))
                if (!container || !dynamic_cast<Label*>(control)) fitting.push_back(control);
            return fitting[static_cast<size_t>(pick(static_cast<int>(fitting.size())))];
        };
        const auto new_control = [&]() -> Control* {
            switch (pick(9)) {
            case 0:
                return make<Row>(pick(3) * 5);
            case 1:
                return make<Column>(pick(3) * 5);
            case 2:
                return make<Grid>(1 + pick(3));
            case 3:
                return make<Flow>(4);
            case 4:
                return make<Margin>(pick(20));
            case 5:
                return make<ScrollArea>();
            case 6:
                return make<Control>()->set_min_size(pick(100), pick(60));
            default:
                return make<Label>("wrapped words in a line")->set_mode(static_cast<Label::Mode>(pick(4)));
            }
        };
        Stage stage({400, 600});
        for (int step = 0; step < 150; ++step) {
            Control* control = any_control(false);
            // Eight of the thirteen numbers change something, and the other five add a control.
            switch (pick(13)) { // pages grow more often than they shrink
            case 0:
                // The root has no parent and stays. A control with more than three in its subtree,
                // itself included, stays too, so that one step does not empty the page.
                if (control->parent() && all_controls(*control).size() < 4) control->remove();
                break;
            case 1:
                control->set_visible(control == &stage.root() || !control->visible());
                break;
            case 2:
                control->wide(pick(3));
                break;
            case 3:
                control->tall(pick(3));
                break;
            case 4:
                control->fit_x(static_cast<Fit>(pick(4)))->fit_y(static_cast<Fit>(pick(4)));
                break;
            case 5:
                control->set_min_height(pick(80));
                break;
            case 6:
                if (auto* label = dynamic_cast<Label*>(control)) label->set_text(std::string(pick(30), 'm') + " n");
                break;
            case 7: {
                Control* parent = any_control(true);
                // A control must not go into its own subtree, which would cut a ring off from the
                // page.
                if (control->parent() && !parent->is_within(control)) parent->add(control);
                break;
            }
            default:
                any_control(true)->add(new_control());
            }
            // About a third of the steps go unchecked, so that several changes also meet in a
            // single pass.
            if (pick(3) == 0) continue;
            stage.frame(0.016);
            const std::vector<Control*> controls = all_controls(stage.root());
            std::vector<Rect> kept;
            for (Control* each : controls) kept.push_back(each->rect());
            // First the places that the sparing pass gave are kept, then each control is marked
            // and everything is laid out anew. The tree does not change in between, so the same
            // index means the same control. Hidden controls may differ, as their places matter
            // only once they show.
            for (Control* each : controls) each->relayout();
            stage.layout();
            for (size_t i = 0; i < controls.size(); ++i)
                if (kept[i] != controls[i]->rect() && controls[i]->visible_in_tree())
                    FAIL() << path(*controls[i]) << " after step " << step << " of seed " << seed;
        }
    }
}
