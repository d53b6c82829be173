// Every control, style and container on one page, at three widths and in two palettes. The pictures go to
// screenshots/scene/ for someone to look at; what can be told without eyes is tested here.
#include "scene/scene.h"

#include "base/files.h"
#include "image/codec.h"
#include "scene/program.h"
#include "scene/window.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace quorvane;

namespace {

// The colours of one look, and a name that starts the file name of its pictures. LIGHT and DARK
// fill the fields by position, so a colour added or moved here must be added or moved in both, or
// the later ones slide into wrong places.
struct Palette {
    const char* name;
    Colour backdrop, panel, raised, line, text, muted, faint, accent, link, bad, gold;
};

const Palette LIGHT{"light",           Colour("#f2f5fa"), Colour("#ffffff"), Colour("#e9eef6"),
                    Colour("#dde4ef"), Colour("#16223a"), Colour("#5d6b80"), Colour("#96a2b4"),
                    Colour("#149048"), Colour("#2563eb"), Colour("#d43c34"), Colour("#dd9f1b")};
const Palette DARK{"dark",
                   Colour("#0b0f16"),
                   Colour("#151c28"),
                   Colour("#1e2939"),
                   Colour("#263144"),
                   Colour("#e9eef6"),
                   Colour("#94a2b6"),
                   Colour("#5f6d82"),
                   Colour("#1fa653"),
                   Colour("#3b82f6"),
                   Colour("#e4514a"),
                   Colour("#f0bc3f")};

// Starts the parts from one box and one text colour, then changes what differs for hover, press
// and disabled. A caller therefore gives four colours, and the states follow from the fill.
ButtonLook button_look(Colour fill, Colour border, Colour text, Colour text_held) {
    const StyleBox box{.fill = fill,
                       .radius = 14,
                       .border = 1,
                       .border_colour = border,
                       .shadow = {Colour(0.08f, 0.15f, 0.3f, 0.1f), 4, 0, 2},
                       .margin = {18, 14, 18, 14}};
    ButtonLook look;
    // This has to come before the lines below, which change single members of a part; run later,
    // it would wipe them out again.
    for (auto& part : look.parts) part = {box, text, text};
    look[ButtonLook::Hover].box.fill = fill.darker(0.05f);
    look[ButtonLook::Pressed].box.fill = fill.darker(0.15f);
    look[ButtonLook::Pressed].box.shadow = {};
    look[ButtonLook::Pressed].text = text_held;
    look[ButtonLook::Disabled].box.fill = fill.with_alpha(0.4f);
    look[ButtonLook::Disabled].text = text.with_alpha(0.5f);
    return look;
}

// Turns a palette into a theme. Cards and text fields get the same fill, p.panel, so a field that
// stands in a card is told from it by its border alone.
Theme theme(const Palette& p) {
    Theme theme;
    theme.text = p.text;
    theme.button = button_look(p.raised, p.line, p.text, p.accent);
    theme.panel = {.fill = p.panel,
                   .radius = 20,
                   .border = 1,
                   .border_colour = p.line,
                   .shadow = {Colour(0.06f, 0.14f, 0.25f, 0.08f), 10, 0, 4},
                   .margin = {20, 16, 20, 16}};
    const StyleBox field{
        .fill = p.panel, .radius = 10, .border = 1, .border_colour = p.line, .margin = {14, 10, 14, 10}};
    // Both boxes start alike. The two lines below then give the focused one a border of 2 in the
    // accent colour, in place of 1 in the line colour.
    theme.field = {field, field, p.text, p.faint, p.accent};
    theme.field.focused.border = 2;
    theme.field.focused.border_colour = p.accent;
    return theme;
}

// Computes its picture, so that the page needs no file for it: a disc of radius 76 around (128,
// 80) on a chequered ground. Pixels that neither condition reaches keep the Pixel() they began
// with.
Picture sample_picture() {
    Image image(256, 160, Pixel());
    for (int y = 0; y < 160; ++y)
        for (int x = 0; x < 256; ++x) {
            const double d = std::hypot(x - 128, y - 80);
            // The condition keeps d / 76 below 1, so the mix runs from the first colour at the
            // centre to nearly the second at the rim; at d = 38 it is half of each.
            if (d < 76) image.at(x, y) = Pixel(Colour(0.9f, 0.5f, 0.2f).mixed(Colour(0.3f, 0.2f, 0.8f), float(d / 76)));
            // Squares of 16 pixels: (0, 0) gives 0 + 0 and stays bare, (16, 0) gives 1 + 0 and is
            // painted. Testing d again keeps the squares off the disc.
            if ((x / 16 + y / 16) % 2 && d >= 76) image.at(x, y) = Pixel(90, 160, 210);
        }
    return Picture(image);
}

// The page itself. It builds its cards when it enters the stage, one method for each card, and
// keeps a pointer to the one field that the test has to focus.
class Gallery : public Control {
  public:
    explicit Gallery(const Palette& palette) : p_(palette) {}

    void entered() override {
        // Goes in before the scroll area, because later children lie in front of earlier ones.
        add<Fill>(p_.backdrop);
        // The calls run from the outside inwards, so page is the innermost Column. The margin lies
        // inside the scroll area and scrolls with the cards; it also keeps the corner bare, where
        // the test reads the backdrop at (4, 4).
        auto* page = add<ScrollArea>()->add<Margin>(18)->wide()->add<Column>(14);
        texts(card(page, "Labels"));
        buttons(card(page, "Buttons"));
        fields(card(page, "Text fields and sliders"));
        containers(card(page, "Containers"));
        pictures(card(page, "Pictures"));
        shapes(card(page, "Shapes"));
    }

    // Null until fields() has run, which happens in entered(); so it may be used once the page is
    // on a stage.
    TextField* focused_field = nullptr;

  private:
    // Returns the column inside the panel and not the panel, so that what the caller adds lands
    // below the title.
    Column* card(Control* page, const std::string& title) {
        auto* column = page->add<Panel>()->wide()->add<Column>(10);
        column->add<Label>(title, 22, p_.faint, Face::Bold);
        return column;
    }

    // Shows the ways in which a label deals with too little room. These labels are wide, so their
    // room follows the page and not the text, and the same words come out differently at 720 and
    // at 2048.
    void texts(Column* column) {
        column->add<Label>("Headquarters 38 bold", 38, p_.text, Face::Bold);
        column->add<Label>("Thirty: $ 1,234,567.80 — 2x3 -> (A) 11:30 ▸ ⊕ ⟲ ⟳ 🔒", 30, p_.text)
            ->set_mode(Label::Clipped)
            ->wide();
        column
            ->add<Label>(
                "Twenty-six, wrapped: the market pays more for bread this month, because two bakeries closed and the "
                "harvest was poor. Illinois, willingly, minimum.",
                26, p_.muted)
            ->set_mode(Label::Wrapped)
            ->wide();
        column
            ->add<Label>("Twenty-two, ended by a sign: a very long line of text that never fits into the width of a "
                         "narrow page, "
                         "and would not fit into a wide one either, whatever anybody may try to do about it",
                         22, p_.faint)
            ->set_mode(Label::Ended)
            ->wide();
        // Three wide labels of equal share split the row into thirds, so each alignment shows
        // against its own third.
        auto* row = column->add<Row>(10);
        row->wide();
        row->add<Label>("left", 22, p_.text, Face::Regular, TextAlign::Left)->wide();
        row->add<Label>("centre", 22, p_.text, Face::Regular, TextAlign::Centre)->wide();
        row->add<Label>("right", 22, p_.text, Face::Regular, TextAlign::Right)->wide();
    }

    void buttons(Column* column) {
        auto* row = column->add<Row>(10);
        row->wide();
        row->add<Button>("Plain")->wide();
        // A look of its own takes the place of the theme's button look. The same white is given
        // for the text at rest and held, so a press shows in the fill and the shadow.
        row->add<Button>("Build for $ 12k")
            ->set_look(button_look(p_.link, p_.link.darker(0.2f), {1, 1, 1}, {1, 1, 1}))
            ->wide();
        row->add<Button>("Sell")->set_look(button_look(p_.bad, p_.bad.darker(0.2f), {1, 1, 1}, {1, 1, 1}))->wide();
        auto* second = column->add<Row>(10);
        second->wide();
        second->add<Button>("Disabled")->set_disabled(true)->wide();
        auto* icon = second->add<Button>("Icon");
        icon->set_icon(sample_picture())->wide();
        // Each state's part has its own icon colour. Setting one would leave the others as they
        // were, so white goes into them all.
        for (auto& part : icon->change_look().parts) part.icon = {1, 1, 1};
    }

    void fields(Column* column) {
        auto* row = column->add<Row>(10);
        row->wide();
        row->add<TextField>()->set_placeholder("Search")->wide();
        focused_field = row->add<TextField>("Müller & Söhne");
        focused_field->set_clear_button(true)->wide();
        column->add<Slider>(0, 100, 1, 40)->wide();
    }

    // Six cells in three columns make two rows. The texts alternate, so each column holds one long
    // and one short text, and its cells must still come out equally wide.
    void containers(Column* column) {
        auto* grid = column->add<Grid>(3, 8);
        grid->wide();
        for (int i = 0; i < 6; ++i) {
            const StyleBox box{.fill = p_.raised, .radius = 10, .margin = {10, 6, 10, 6}};
            grid->add<Panel>(box)->wide()->add<Label>(i % 2 ? "Grid" : "Wider cell", 22, p_.muted);
        }
        // These panels are not wide: each keeps the width of its word, and the flow breaks the
        // line where the next one no longer fits.
        auto* flow = column->add<Flow>(8);
        flow->wide();
        for (const char* word :
             {"Food", "Electronics", "Health", "Energy", "Transport", "Media", "Finance", "Fashion"}) {
            const StyleBox box{
                .fill = p_.raised, .radius = 999, .border = 1, .border_colour = p_.line, .margin = {16, 6, 16, 6}};
            flow->add<Panel>(box)->add<Label>(word, 22, p_.text);
        }
    }

    // The sample picture is 256 by 160, and none of its places here has that proportion, so the
    // pictures show what the plain view and the Covering one do with the difference.
    void pictures(Column* column) {
        auto* row = column->add<Row>(10);
        row->add<PictureView>(sample_picture())->set_min_size(120, 100);
        row->add<PictureView>(sample_picture(), PictureView::Covering)->set_min_size(100, 100);
        row->add<PictureView>(sample_picture())->set_min_size(40, 40);
        row->add<PictureView>(sample_picture())->set_min_size(24, 24);
        row->add<PictureView>(packaged_picture("products_modern", "bread"))->set_min_size(100, 100);
    }

    void shapes(Column* column) {
        // The palette is copied into the function, so the drawing does not depend on the page's
        // reference. The height of 220 holds all the shapes, whose lowest, the ring, ends near
        // 203.
        column->add<Drawing>([p = p_](Canvas& canvas, Vec2 size) { draw_shapes(canvas, size, p); })
            ->set_min_size(0, 220)
            ->wide();
    }

    // The chart stretches with size.x; the shapes below it stand at fixed places and reach to
    // about x = 636, which a drawing must have as its width to show them whole.
    static void draw_shapes(Canvas& c, Vec2 size, const Palette& p) {
        c.box({0, 0, size.x, size.y}, {.fill = p.backdrop, .radius = 12});
        std::vector<Vec2> points;
        std::vector<Colour> colours;
        for (int i = 0; i < 24; ++i) {
            const double y = 60 - 30 * std::sin(i * 0.9) - i;
            // 24 points have 23 gaps between them, so the first stands at 12 and the last at
            // size.x - 12.
            points.push_back({12 + i * (size.x - 24) / 23, y + 10});
            // Higher points have a smaller y and get more colour: y = 60 gives an alpha of 0.14, y
            // = 10 gives 0.24.
            colours.push_back(p.accent.with_alpha(float(0.26 - y / 500)));
        }
        // Drawn before the lines, which would otherwise lie under it. The curve stays above 95, so
        // the base at 108 is below it everywhere.
        c.area(points, colours, 108, p.accent.with_alpha(0));
        for (const double y : {36.0, 60.0, 84.0}) c.line({12, y}, {size.x - 12, y}, p.line.with_alpha(0.55f));
        c.polyline(points, p.accent.with_alpha(0.25f), 7);
        c.polyline(points, p.accent, 3);
        c.disc(points.back(), 7, p.accent.with_alpha(0.3f));
        c.disc(points.back(), 4.5, p.accent);
        // The fan turns from 0 to 3.06, just short of half a circle, while its lines grow from 1
        // to 3.7 thick. Starting 12 away from the centre keeps them apart.
        for (int i = 0; i < 10; ++i) {
            const double angle = i * 0.34;
            const Vec2 out{std::cos(angle), std::sin(angle)};
            c.line(Vec2{70, 140} + out * 12, Vec2{70, 140} + out * 52, p.text, 1 + i * 0.3);
        }
        c.ring({170, 165}, 36, p.gold, 3);
        c.arc({170, 165}, 26, -1.57, 2.6, p.link, 8);
        const Vec2 diamond[] = {{230, 165}, {290, 135}, {350, 165}, {290, 195}};
        c.polygon(diamond, p.accent);
        c.polyline(diamond, p.text, 1.5, true);
        // The collar and the armpits turn inwards, so this polygon also needs a filling that copes
        // with shapes that are not convex.
        const Vec2 shirt[] = {{380, 135}, {400, 125}, {412, 132}, {428, 132}, {440, 125}, {460, 135},
                              {452, 152}, {444, 148}, {444, 195}, {396, 195}, {396, 148}, {388, 152}};
        c.polygon(shirt, p.bad);
        c.outline({480, 130, 60, 60}, p.text);
        // The value has to keep its name until the method ends, for the turn to hold for both the
        // box and the figure. It comes last, so that no other shape is turned. (600, 165) is the
        // middle of the box.
        const auto turned = c.turn({600, 165}, 0.4);
        c.box({570, 145, 60, 40}, {.fill = p.link, .radius = 8});
        c.text({570, 172}, "7", 22, {1, 1, 1}, {.width = 60, .align = TextAlign::Centre});
    }

    // A reference, so the palette must outlive the page. LIGHT and DARK do, as they last as long
    // as the program.
    const Palette& p_;
};

} // namespace

TEST(Gallery, looks_right_at_every_width_and_in_both_palettes) {
    Window window({.display = Display::Offscreen});
    const std::string folder = project_folder() + "screenshots/scene/";
    make_folder(path_from(folder));
    for (const Palette* palette : {&LIGHT, &DARK}) {
        // The theme goes in before the page is built, since the controls are made under it.
        Theme::install(theme(*palette));
        for (const int width : {720, 1153, 2048}) {
            window.set_size(width, 1500);
            // Lets the window deal with its events before its size is read for the stage; the
            // events themselves are dropped.
            window.pump([](const InputEvent&) {});
            // A new stage for each picture, so that no focus or scroll offset is carried over from
            // the last one.
            Stage stage(window.size());
            auto* page = stage.root().add<Gallery>(*palette);
            // One frame before the focus is given, so that the page is laid out, and one after it,
            // so that the focused look is in the picture.
            stage.frame(1.0 / 60);
            page->focused_field->take_focus();
            stage.frame(1.0 / 60);

            const auto picture = window.capture([&](Canvas& canvas) { stage.draw(canvas); });
            ASSERT_TRUE(picture);
            EXPECT_EQ(picture->at(4, 4), Pixel(palette->backdrop));
            const std::string name = folder + palette->name + "_" + std::to_string(width) + ".png";
            // The picture is compared with no earlier one. A changed look does not fail the test,
            // a file that cannot be written does.
            EXPECT_TRUE(replace_file(path_from(name), encode_png(*picture)));
        }
    }
    // The theme outlives this test; without this, tests that run later in the same process would
    // start with the dark one.
    Theme::install({});
}
