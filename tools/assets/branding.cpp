// The tools that make the app's own pictures: main image, splash, icons and the glyphs of the navigation bar.
#include "tools/assets/asset_tools.h"
#include "tools/assets/svg.h"

#include <array>

namespace quorvane {
namespace {

constexpr int LAYER = 432; // each layer of an icon whose outline the system cuts

// The mean colour of the points, or nothing without any.
std::optional<Colour> mean_colour(const std::vector<Colour>& colours) {
    // An empty list would divide by zero below; the callers choose their own fallback.
    if (colours.empty()) return {};
    std::array<double, 3> sum{};
    for (const Colour c : colours) {
        sum[0] += c.r;
        sum[1] += c.g;
        sum[2] += c.b;
    }
    const auto mean = [&](int i) { return static_cast<float>(sum[i] / static_cast<double>(colours.size())); };
    return Colour(mean(0), mean(1), mean(2));
}

// Samples every eighth pixel of the top and bottom rows and leaves out the left and right sides. A
// width of 1080 gives 135 columns and so 270 points.
Colour edge_colour(const Image& image) {
    std::vector<Colour> edge;
    for (int x = 0; x < image.width(); x += 8) {
        edge.push_back(image.at(x, 0).colour());
        edge.push_back(image.at(x, image.height() - 1).colour());
    }
    return mean_colour(edge).value_or(Colour());
}

// What lies behind the icon: its own ground, darkened, so that the art stands out.
Colour plate_colour(const Image& icon) {
    const int w = icon.width(), h = icon.height();
    // Four points, each an eighth of the way in from the middle of a side. For an icon of 512 the
    // x values are 64 and 447, which mirror each other because of the -1.
    const int points[][2] = {{w / 8, h / 2}, {w - w / 8 - 1, h / 2}, {w / 2, h / 8}, {w / 2, h - h / 8 - 1}};
    std::vector<Colour> ground;
    // Mostly transparent points say nothing about the ground and are left out. If all four are,
    // the fixed dark blue below is used.
    for (const auto& [x, y] : points)
        if (icon.at(x, y).a > 127) ground.push_back(icon.at(x, y).colour());
    const auto mean = mean_colour(ground);
    return mean ? mean->darker(0.35f) : Colour(0.05f, 0.08f, 0.15f);
}

// The icon is scaled to a square of the given safe size and centred on its layer, so that the
// system's cut falls on the border around it. A size of 288 leaves (432 - 288) / 2 = 72 pixels on
// each side, and 268 leaves 82. The plate fills the whole layer behind it.
void write_icon_layers(Desk& desk, const Image& icon, int safe, Colour plate) {
    Image front(LAYER, LAYER);
    front.paste(resized(icon, safe, safe), (LAYER - safe) / 2, (LAYER - safe) / 2);
    const Path folder = desk.assets("branding");
    desk.write_png(folder / "app_icon_192.png", resized(icon, 192, 192));
    desk.write_png(folder / "app_icon_fg_432.png", front);
    desk.write_png(folder / "app_icon_bg_432.png", Image(LAYER, LAYER, Pixel(plate)));
}

int branding_bake(Desk& desk) {
    constexpr int SAFE = 288;
    constexpr const char *ICON = "icon.png", *LOGO = "logo.png", *SPLASH = "splash.png";
    const auto load = [&](const char* name) {
        auto image = desk.read(desk.source(0, "branding") / name, name, SHORTEST_ART);
        if (image) desk.say("%s: %s", name, size_text(*image));
        return image;
    };
    const auto icon = load(ICON);
    const auto logo = load(LOGO);
    const auto splash = load(SPLASH);
    // Checked only after all three were read, so that one run reports every bad source. Nothing is
    // written unless all are good.
    if (!icon || !logo || !splash) return 1;

    const Path folder = desk.assets("branding");
    const Image main_image = fitted(*logo, 1280);
    // Installing also removes a .webp of the same name, which a plain write would leave beside the
    // new picture.
    if (desk.install_png(folder / "main_image.png", main_image)) desk.say("main_image: %s", size_text(main_image));
    const Image mainsplash = fitted(*splash, 1080);
    if (desk.install_png(folder / "mainsplash.png", mainsplash)) desk.say("mainsplash: %s", size_text(mainsplash));
    // Taken from the fitted picture, so that the printed colour belongs to the one that is
    // installed.
    const Colour edge = edge_colour(mainsplash);
    desk.say("splash edge rgb: %.4f, %.4f, %.4f", edge.r, edge.g, edge.b);

    const Colour plate = plate_colour(*icon);
    write_icon_layers(desk, *icon, SAFE, plate);
    // Not part of write_icon_layers, so icon_bake leaves this size untouched.
    desk.write_png(folder / "app_icon_512.png", resized(*icon, 512, 512));
    desk.say("adaptive plate rgb: %.4f, %.4f, %.4f", plate.r, plate.g, plate.b);
    return 0;
}

int icon_bake(Desk& desk) {
    constexpr int SAFE = 268;
    // An unreadable file becomes empty bytes, which do not decode, so both failures end in the
    // same message.
    const std::string bytes = read_file(desk.project / "app icons" / "final app icon.png").value_or("");
    const auto icon = decode_art(bytes);
    if (!icon) {
        desk.say("cannot load icon");
        return 1;
    }
    // Uses a fixed plate, where branding_bake derives one from the icon.
    write_icon_layers(desk, *icon, SAFE, Colour("#101318"));
    desk.say("icons baked");
    return 0;
}

// Dark ink on a light ground becomes a white mark, which the navigation bar tints.
Image glyph_of(Image drawing) {
    // Only the ink counts, also where the ground is transparent.
    for (Pixel& p : drawing.pixels()) p.a = 255;
    Image out = resized(drawing, 192, 192);
    for (Pixel& p : out.pixels()) {
        const Colour c = p.colour();
        // The weights add up to 1, so opacity is simply the reverse of brightness: black becomes
        // solid white, white becomes clear, and a middle grey of 0.5 becomes half clear. Soft
        // edges of the ink therefore stay soft.
        p = Pixel(Colour(1, 1, 1, 1 - (0.3f * c.r + 0.59f * c.g + 0.11f * c.b)));
    }
    return out;
}

int glyph_bake(Desk& desk) {
    for (const std::string id : {"city", "ops", "market", "stocks", "founder"}) {
        const std::string bytes = read_file(desk.source(0, "glyphs") / (id + ".png")).value_or("");
        // An unreadable file and one too short to be art both count as missing, and the other
        // glyphs are still made.
        if (bytes.size() < SHORTEST_ART) {
            desk.say("MISSING: %s", id);
            continue;
        }
        // The contents decide, not the name, so a file ending in .png may hold an SVG drawing.
        const auto drawing = is_svg(bytes) ? draw_svg(bytes, 4) : decode_art(bytes);
        if (!drawing)
            desk.say("BROKEN: %s", id);
        else if (desk.write_png(desk.assets("glyphs") / (id + ".png"), glyph_of(*drawing)))
            desk.say("%s converted", id);
    }
    // Missing or broken drawings do not change this code; a failed write does, through
    // run_asset_tool.
    return 0;
}

constexpr AssetTool TOOLS[] = {
    {"branding_bake", "[FOLDER]", "main image, splash and icons, from logo.png, splash.png and icon.png",
     branding_bake},
    {"icon_bake", "", "the icons alone, from \"app icons/final app icon.png\"", icon_bake},
    {"glyph_bake", "[FOLDER]", "navigation glyphs from dark drawings, PNG, WebP or SVG", glyph_bake},
};

} // namespace

const std::span<const AssetTool> BRANDING_TOOLS = TOOLS;

} // namespace quorvane
