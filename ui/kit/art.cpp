/*
 * Finds packaged pictures by folder and key and wraps them in controls that scale, cut or replace
 * them. Lookups run through art_for, which tries the special cases first and gives an empty
 * Picture when nothing is there. The builders then either return null, as art_node, banner and
 * cover do, or build a control that draws something in code instead. Pictures are looked up while
 * a control is built and kept in it, so drawing does no lookups. The one state shared between
 * calls, apart from a name buffer, is the founder's photo, which stays cached until
 * forget_custom_avatar is called.
 */
#include "ui/kit/art.h"

#include "base/text.h"
#include "catalogue/cars.h"
#include "image/codec.h"
#include "scene/canvas.h"
#include "simulation/founder/photo.h"
#include "simulation/state/game.h"
#include "ui/kit/glyphs.h"
#include "ui/kit/product_icons.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <optional>

namespace quorvane::IconView {

namespace {

// Folders whose pictures art_for first seeks under "<folder>_modern". A folder not listed here
// goes straight to its plain name.
constexpr std::array<std::string_view, 5> NEWER_ART = {"buildings", "products", "luxuries", "estates", "locals"};

// The car alone, without the wide margins of its picture.
Picture car_card(std::string_view key) {
    // "cars_iso" is neither "luxuries" nor in NEWER_ART, so this call does not lead back here.
    const Picture whole = art_for("cars_iso", key);
    const Picture card = whole ? whole.region(Db::CAR_TRIM[key].rect) : Picture();
    // A trim of 8 pixels or less on either side counts as none, and the whole picture is used. If
    // there is no picture at all, the empty one is returned.
    return card.width() > 8 && card.height() > 8 ? card : whole;
}

class ProductIcon : public Control {
  public:
    // The id has to be one that game.products holds, because the result of find is used directly
    // as an index. The initialisers read the parameters and not the members, so they do not depend
    // on the order of the fields.
    ProductIcon(const Game& game, std::string_view id, bool plate)
        : id_(id), category_(Db::cat_of(game.products, game.products.find(id))), art_(product_art(game, id)),
          own_(game.products[game.products.find(id)].own), boxed_(plate) {
        // Fetched once, so a later change of the company's logo shows only in icons built after
        // it.
        if (own_) logo_ = art_for("logos", game.company_logo);
    }

    void draw(Canvas& canvas) override {
        Rect area{0, 0, width(), height()};
        if (art_) {
            canvas.picture_within(art_, area);
            if (own_) draw_house_mark(canvas);
            return;
        }
        const Colour tint = ProductIcons::tint_for(category_);
        if (boxed_) {
            // For a plate of 40 by 40 the corner radius is floor(10.4) = 10, and the pictogram's
            // area is then drawn in by 6.4 so that the plate shows around it.
            const double radius = std::floor(0.26 * std::min(area.w, area.h));
            canvas.box(area, Ui::_box(tint.lighter(0.82f), radius, tint.lighter(0.45f), 1));
            area = area.grown(-0.16 * area.w);
        }
        ProductIcons::draw(canvas, id_, category_, area, tint);
    }

  private:
    // The company's logo in the lower right corner
    void draw_house_mark(Canvas& canvas) const {
        const double size = 0.42 * std::min(width(), height());
        // Too small to be legible. An icon of 30 gives 12.6 and gets no mark, one of 40 gives 16.8
        // and does.
        if (size < 13) return;
        const Vec2 centre{width() - size / 2 - 1, height() - size / 2 - 1};
        canvas.disc(centre, size / 2, {1, 1, 1, 0.94f});
        canvas.ring(centre, size / 2 - 0.75, Ui::LINE);
        // A square inside a circle can have at most 0.707 of its diameter as its side, so at 0.68
        // the logo's corners stay on the disc.
        const double side = 0.68 * size;
        canvas.picture_within(logo_, {centre.x - side / 2, centre.y - side / 2, side, side});
    }

    std::string id_;
    std::string category_;
    Picture art_;
    Picture logo_;
    bool own_;
    bool boxed_;
};

class Avatar : public Control {
  public:
    Avatar(Picture picture, std::string initial, Colour ring)
        : picture_(std::move(picture)), initial_(std::move(initial)), ring_(ring) {}

    void draw(Canvas& canvas) override {
        const double radius = std::min(width(), height()) / 2;
        const Vec2 centre = Vec2{width(), height()} / 2;
        if (picture_) {
            draw_face(canvas, centre, radius);
        } else {
            const double size = std::floor(0.95 * radius);
            canvas.disc(centre, radius - UNDER_RING, Ui::CHROME.lighter(0.16f));
            canvas.text({centre.x - radius, centre.y + 0.34 * radius}, initial_, size, ring_,
                        {.width = 2 * radius, .align = TextAlign::Centre});
        }
        // Drawn last, over the edge of the face or disc, which ends at this same radius.
        canvas.ring(centre, radius - 1.5, ring_, 3);
    }

  private:
    // The disc ends below the ring, so that its edge does not shimmer around it.
    static constexpr double UNDER_RING = 1.5;

    // The middle of the picture, cut to a circle
    void draw_face(Canvas& canvas, Vec2 centre, double radius) const {
        // The corners are 9 degrees apart. At a radius of 18.5 the straight sides stray less than
        // 0.06 from the true circle.
        constexpr int POINTS = 40;
        const double inner = radius - UNDER_RING;
        // In pixels of the picture, from its middle. The factor inner / radius keeps the face at
        // the scale it would have if it filled the full radius. With a radius of 20 and a picture
        // of 200 by 200 it is 0.45 * 0.925 * 200 = 83.25.
        const double reach = 0.45 * inner / radius * std::min(picture_.width(), picture_.height());
        std::array<Vec2, POINTS> corners;
        std::array<Vec2, POINTS> places;
        for (int i = 0; i < POINTS; ++i) {
            const double angle = i * 2 * std::numbers::pi / POINTS;
            const Vec2 out{std::cos(angle), std::sin(angle)};
            corners[i] = centre + out * inner;
            // Shares of the picture from 0 to 1. Dividing by width and height separately keeps a
            // picture that is not square from being distorted.
            places[i] = {0.5 + out.x * reach / picture_.width(), 0.5 + out.y * reach / picture_.height()};
        }
        canvas.polygon(corners, picture_, places);
    }

    Picture picture_;
    std::string initial_;
    Colour ring_;
};

// What stays in view when a scene is cut. Most stand on the ground, and what goes is sky.
double focus_of(std::string_view key) {
    if (key == "route_boardroom") return 0.3; // its chairman stands at the far end of the table
    if (key == "recap_banner") return 0.6;
    if (key == "holdings") return 0.55; // the boards hang over the traders' heads
    // The guide's are low and full: heads, clocks and coins reach almost to their top.
    if (key == "competition" || key == "shoppers" || key == "clock" || key == "research") return 0.15;
    if (key == "services" || key == "funding") return 0;
    if (key == "warehouse" || key == "banking" || key == "money") return 0.3;
    // Somebody stands high up in these events: a judge, a burglar, a rival.
    if (key == "personal_suit" || key == "cyberattack" || key == "scam_offer" || key == "rival_attack") return 0.3;
    // Every key not named above lands here, so a new scene with something important near its top
    // needs a line of its own.
    return 0.7;
}

// A picture with the round corners of the card that it stands on. In wide cards it leaves more of the window to what is
// below.
class CardPicture : public PictureView {
  public:
    // `height` holds for cards narrower than Ui::WIDE_CARD, `wide_height` from that width on.
    CardPicture(Picture picture, double height, double wide_height)
        : PictureView(std::move(picture), Covering), height_(height), wide_height_(wide_height) {}

    // The corners are cut row by row from the rectangle as it is drawn, on whole device pixels, so that nothing of them
    // is left at any scale or opacity.
    void draw(Canvas& canvas) override {
        const double scale = canvas.scale();
        const Rect place = global_rect();
        const Vec2 origin{std::round(place.x * scale), std::round(place.y * scale)};
        const Vec2 size{std::round(place.w * scale), std::round(place.h * scale)};
        // Limited to half of each side, so that the corners of a very low or narrow picture do not
        // run into each other.
        const double radius = std::min({Ui::RADIUS * scale, size.x / 2, size.y / 2});
        // Draws the whole picture through a window given in device pixels, which is turned back
        // into the control's own units here. The clip and the tint are kept in named variables so
        // that they last until the picture is drawn.
        const auto part = [&](double left, double top, double right, double bottom, double opacity = 1) {
            const auto cut = canvas.clip({(origin.x + left) / scale - place.x, (origin.y + top) / scale - place.y,
                                          (right - left) / scale, (bottom - top) / scale});
            const auto faded = canvas.tint({1, 1, 1, static_cast<float>(opacity)});
            PictureView::draw(canvas);
        };
        const double rows = std::ceil(radius);
        // Everything between the rounded rows needs no cutting and goes in one piece.
        part(0, rows, size.x, size.y - rows);
        for (int row = 0; row < static_cast<int>(rows); ++row) {
            // The height of the corner circle's centre above the middle of this row, from which
            // the circle's equation gives the inset. With a radius of 12, row 0 has up = 11.5 and
            // inset = 12 - sqrt(11.75) = 8.57. Pixels from 9 on are then drawn in full, and pixel
            // 8 at an opacity of 0.43.
            const double up = std::max(0.0, radius - row - 0.5);
            const double inset = radius - std::sqrt(std::max(0.0, radius * radius - up * up));
            const double whole = std::ceil(inset);
            // The same row counted from the top and from the bottom.
            for (const double top : {double(row), size.y - row - 1}) {
                part(whole, top, size.x - whole, top + 1);
                // Without a fraction there is no partly covered pixel. At an inset of 0 it would
                // even lie outside the picture.
                if (whole == inset) continue;
                part(whole - 1, top, whole, top + 1, whole - inset);
                part(size.x - whole, top, size.x - whole + 1, top + 1, whole - inset);
            }
        }
    }

  protected:
    // The chosen height is a minimum: where the picture view itself asks for more, it gets it.
    double measure_height(double width) const override {
        return std::max(PictureView::measure_height(width), width < Ui::WIDE_CARD ? height_ : wide_height_);
    }

  private:
    double height_;
    double wide_height_;
};

// Fills its place.
PictureView* scene(std::string_view key, Picture picture, double height, double wide_height) {
    // The key only chooses the focus here, as the picture has already been found.
    return make<CardPicture>(std::move(picture), height, wide_height)->set_focus(focus_of(key))->wide();
}

// The founder's photo, once it was looked for
std::optional<Picture> founder_photo;

} // namespace

Picture art_for(std::string_view folder, std::string_view key) {
    // A car is answered here for good: without a picture in "cars_iso" the result is empty, and
    // the folder "luxuries" is not tried.
    if (folder == "luxuries" && Db::is_car(key)) return car_card(key);
    if (std::ranges::find(NEWER_ART, folder) != NEWER_ART.end()) {
        static std::string newer_folder; // kept, as every drawn building comes here
        newer_folder.assign(folder).append("_modern");
        // "estates" becomes "estates_modern". A key missing there falls through to the plain
        // folder, so the newer set need not be complete.
        if (Picture newer = packaged_picture(newer_folder, key)) return newer;
    }
    return packaged_picture(folder, key);
}

// Null if there is no picture, which callers have to expect. A height of 0 or less means as high
// as wide.
PictureView* art_node(std::string_view folder, std::string_view key, double width, double height) {
    Picture picture = art_for(folder, key);
    if (!picture) return nullptr;
    return make<PictureView>(std::move(picture))->set_min_size(width, height > 0 ? height : width)->fit_y(Fit::Centre);
}

// Numbers from MARKS on start over, so 23 gives "co03". The number must not be negative, as the
// remainder would be negative too.
std::string mark(int logo) { return fill("co%02d", logo % MARKS); }

PictureView* banner(std::string_view folder, std::string_view key, double cap) {
    Picture picture = art_for(folder, key);
    if (!picture) return nullptr;
    // The height that the picture would have at a width of 620, up to `cap`. A picture of 1240 by
    // 400 gives 200, while one of 1000 by 600 would give 372 and is held at the default cap of
    // 300.
    const double height = std::min(620.0 * picture.height() / std::max(picture.width(), 1), cap);
    return scene(key, std::move(picture), height, height);
}

PictureView* cover(std::string_view folder, std::string_view key, double height, double wide_height) {
    constexpr double LOWER = 0.73, ENOUGH = 130;
    Picture picture = art_for(folder, key);
    // Takes 0.73 of the height, but not less than 130 unless the height itself is less: 200 gives
    // 146, 150 gives 130 and 100 stays 100.
    if (wide_height <= 0) wide_height = std::max(std::round(height * LOWER), std::min(height, ENOUGH));
    return picture ? scene(key, std::move(picture), height, wide_height) : nullptr;
}

// Tries the product's own picture, then that of the product an invention is based on, then the
// invention's chosen art. An empty result makes ProductIcon draw a pictogram.
Picture product_art(const Game& game, std::string_view product) {
    if (Picture own = art_for("products", product)) return own;
    const auto invention = std::ranges::find(game.inventions, product, &Invention::id);
    if (invention == game.inventions.end()) return {};
    if (Picture base = art_for("products", invention->base_pid)) return base;
    return art_for("products_own", invention->art.value_or("home_solid"));
}

Control* product(const Game& game, std::string_view product, double px, bool plate) {
    return make<ProductIcon>(game, product, plate)->set_min_size(px, px)->fit_y(Fit::Centre);
}
Control* product(const Game& game, int product, double px, bool plate) {
    // The qualified name is needed, because the parameter `product` hides the functions of that
    // name.
    return IconView::product(game, game.products[product].id, px, plate);
}

Control* glyph(std::string_view id, double px, Colour colour) {
    // The id is copied into a string, because the drawing outlives this call and the view's text
    // may not.
    const auto draw = [id = std::string(id), colour, art = art_for("icons", id)](Canvas& canvas, Vec2 size) {
        const Rect area{0, 0, size.x, size.y};
        if (art)
            canvas.picture_within(art, area);
        else
            Icons::draw_icon(canvas, id, area, colour);
    };
    return make<Drawing>(draw)->set_min_size(px, px)->fit_y(Fit::Centre);
}

Control* avatar(std::string_view face, double px, std::string initial, Colour ring) {
    return make<Avatar>(avatar_texture(face), std::move(initial), ring)->set_min_size(px, px);
}

Picture avatar_texture(std::string_view face) {
    if (face != CUSTOM_AVATAR) return art_for("avatars", face);
    if (!founder_photo) {
        // An empty picture is stored before the file is read, so a missing or unreadable photo is
        // remembered as well and not tried again at each call. Avatar then shows the initial.
        founder_photo.emplace();
        const auto bytes = read_file(custom_avatar_path());
        if (auto image = bytes ? decode_image(*bytes) : std::nullopt) founder_photo.emplace(std::move(*image));
    }
    return *founder_photo;
}

// The next avatar_texture for the custom face reads the file again. Avatars already built keep the
// picture they were given, so they have to be rebuilt.
void forget_custom_avatar() { founder_photo.reset(); }

} // namespace quorvane::IconView
