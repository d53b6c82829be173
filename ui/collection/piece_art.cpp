#include "ui/collection/piece_art.h"

#include "scene/drawing.h"
#include "scene/text.h"
#include "simulation/founder/luxuries.h"
#include "ui/kit/art.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr double PLATE_SHAPE = 0.6;

void draw_plate(Canvas& canvas, const Rect& area, std::string_view name, Colour tint) {
    const auto scope = canvas.tint(tint);
    const double size = std::clamp(area.w * 0.13, 12.0, Ui::FONT_XS);
    canvas.box(area, Ui::_box(Ui::PANEL, std::min(area.w, area.h) * 0.12, Ui::GOLD, 2));
    const std::vector<TextLine> lines = text_lines(name, size, area.w * 0.88);
    const double step = size * LINE_HEIGHT;
    double baseline = area.centre().y - step * static_cast<double>(lines.size()) / 2 + size * ASCENT;
    for (const TextLine& line : lines) {
        canvas.text({area.x, baseline}, line.of(name), size, Ui::TEXT, {.width = area.w, .align = TextAlign::Centre});
        baseline += step;
    }
}

} // namespace

PieceArt::PieceArt(std::string_view folder, std::string_view piece)
    : picture_(IconView::art_for(folder, piece)), name_(piece_name(piece)) {}

double PieceArt::shape() const {
    return picture_ ? static_cast<double>(picture_.height()) / std::max(picture_.width(), 1) : PLATE_SHAPE;
}

void PieceArt::draw(Canvas& canvas, const Rect& area, const PictureLook& look) const {
    picture_ ? canvas.picture(picture_, area, look) : draw_plate(canvas, area, name_, look.tint);
}

std::string piece_name(std::string_view piece) {
    const std::string_view name = luxury_spec(piece).name;
    return std::string(name.empty() ? piece : name);
}

Control* piece_view(std::string_view piece, double width, double height) {
    const auto draw = [art = PieceArt("luxuries", piece)](Canvas& canvas, Vec2 size) {
        const double wide = std::min(size.x, size.y / art.shape());
        const Vec2 shown{wide, wide * art.shape()};
        const Vec2 corner = (size - shown) / 2;
        art.draw(canvas, {corner.x, corner.y, shown.x, shown.y});
    };
    return make<Drawing>(draw)->set_min_size(width, height)->fit_y(Fit::Centre);
}

Control* piece_view(std::string_view piece) {
    const bool long_one = piece.starts_with("sea_") || piece.starts_with("air_");
    return long_one ? piece_view(piece, 300, 150) : piece_view(piece, 220, 220);
}

} // namespace quorvane
