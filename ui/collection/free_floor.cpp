/*
 * Draws pieces standing on a floor picture and lets the pointer move them. A pose is the middle of
 * a piece's lower edge, as shares of the control's size, and is kept by id in the game's car_pose.
 * The owner sets ids, sizes and held, then calls line_up_in() and ensure_poses(), in that order.
 * Drawing and pressing both go by by_depth() and placed(), so that a press is tested against what
 * is on the screen. Dragging writes the new pose at once, but the game is told only on release.
 */
#include "ui/collection/free_floor.h"

#include "catalogue/cars.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double REACH = 6;   // around a thing, where a press still takes hold of it
constexpr double APART = 0.9; // from one thing to the next, in their sizes: less is in the way
constexpr Colour BARE_FLOOR("#22242a");

} // namespace

FreeFloor::FreeFloor(Game& game) : game_(game) {
    set_filter(PointerFilter::Stop);
    set_clips(true);
}

// --- Places ---

double FreeFloor::_scale(std::string_view id) const {
    const double scale = Db::LUX_SCALE[id].scale;
    // A gamma below 1 brings sizes closer together: at 0.6, a scale of 0.1 becomes about 0.25.
    // Scales above 1 count as 1 here, but stay as they are at a gamma of 1.
    return scale_gamma == 1 ? scale : std::pow(std::clamp(scale, 0.01, 1.0), scale_gamma);
}

// Rebuilt only when the ids, their order or the gamma change. Pointers to items, as by_depth()
// returns them, hold only until then.
const std::vector<FreeFloor::Item>& FreeFloor::items() const {
    if (items_gamma_ != scale_gamma || !std::ranges::equal(items_, ids, {}, &Item::id)) {
        items_.clear();
        for (const std::string& id : ids) items_.push_back({id, {art_folder, id}, _scale(id)});
        items_gamma_ = scale_gamma;
    }
    return items_;
}

// A window wider than REF_ASPECT times its height gives more floor, not larger pieces.
double FreeFloor::stage_width() const { return std::min(width(), std::max(height(), 1.0) * REF_ASPECT); }

Vec2 FreeFloor::size_of(const Item& item) const {
    const double wide = stage_width() * item_w * item.scale;
    return {wide, wide * item.art.shape()};
}

Span FreeFloor::depth_of(const Item& item, const Span& open) const {
    return standing_range(size_of(item).y / std::max(height(), 1.0), y_range, open);
}

// What was left at the edge of a larger window would lie beneath a card in a smaller one.
Pose FreeFloor::pose_of(const Item& item) const {
    const auto kept = game_.car_pose.find(item.id);
    Pose pose = kept == game_.car_pose.end() ? Pose{0.5, 0.6} : kept->second;
    // Limits only what is shown. The kept pose stays as it was, so a larger window brings the
    // piece back to its place. rest_ is the area that was open while nothing was held, so a card
    // that changes with the choice does not shift the pieces.
    const Span depth = depth_of(item, rest_);
    pose.y = std::clamp(pose.y, depth.from, depth.to);
    return pose;
}

std::vector<const FreeFloor::Item*> FreeFloor::by_depth() const {
    std::vector<const Item*> order;
    for (const Item& item : items()) order.push_back(&item);
    // Lower on the floor is nearer, hence drawn later and in front. Pieces at the same depth keep
    // the order of ids.
    std::ranges::stable_sort(order, {}, [this](const Item* item) { return pose_of(*item).y; });
    return order;
}

Rect FreeFloor::rect_of(const Item& item) const {
    const Pose pose = pose_of(item);
    const Vec2 size = size_of(item);
    return {pose.x * width() - size.x / 2, pose.y * height() - size.y, size.x, size.y};
}

Rect FreeFloor::rect_of(std::string_view id) const {
    const auto item = std::ranges::find(items(), id, &Item::id);
    return item == items_.end() ? Rect() : rect_of(*item);
}

std::vector<PlacedPiece> FreeFloor::placed(const std::vector<const Item*>& order) const {
    std::vector<PlacedPiece> pieces;
    for (const Item* item : order) pieces.push_back({.art = &item->art, .area = rect_of(*item)});
    return pieces;
}

// --- New things ---

void FreeFloor::line_up_in(const Rect& open) {
    if (height() <= 0) return;
    open_ = {open.y / height(), open.bottom() / height()};
    if (held.empty()) rest_ = open_;
}

// New pieces first try their places in tidy rows. Whichever would crowd a piece that already stood
// there goes to the widest gap instead.
void FreeFloor::ensure_poses() {
    std::vector<const Item*> standing, left;
    for (const Item& item : items()) (game_.car_pose.contains(item.id) ? standing : left).push_back(&item);
    if (left.empty()) return;
    const std::vector<Pose> places = rows();
    // The row places are compared with the earlier pieces alone, because the rows already keep new
    // pieces apart from one another.
    const std::vector<const Item*> before = standing;
    std::erase_if(left, [&](const Item* item) {
        // rows() returns one place for each item, in the order of items_, so the pointer's offset
        // is the index.
        const Pose place = places[static_cast<size_t>(item - items_.data())];
        if (gap(*item, place, before) < APART) return false;
        game_.car_pose[item->id] = place;
        standing.push_back(item);
        return true;
    });
    // One at a time, each counted as standing before the next looks for its gap.
    for (const Item* item : left) {
        game_.car_pose[item->id] = widest_gap(*item, standing);
        standing.push_back(item);
    }
}

// They stand on their lower edges, and the first row shall be seen up to its tops.
Span FreeFloor::rows_depth() const {
    double highest = 0;
    for (const Item& item : items()) highest = std::max(highest, size_of(item).y / std::max(height(), 1.0));
    // With the opening at 0.2 and the tallest piece 0.3 high, rows begin no higher than 0.35. When
    // nothing covers the top, only y_range counts.
    const double clear = open_.from > 0 ? open_.from + highest / 2 : 0;
    const double from = std::max(y_range.from + 0.06, clear);
    return {from, std::max(std::min(y_range.to, open_.to), from)};
}

std::vector<Pose> FreeFloor::rows() const {
    const double room = x_range.to - x_range.from;
    // The width of a piece of scale 1 as a share of the whole control, drawn in a little so that
    // rows fill better: at an item_w of 0.3 on a floor no wider than the stage, 0.288.
    const double share = item_w * 0.96 * stage_width() / std::max(width(), 1.0);
    struct Line {
        std::vector<const Item*> items;
        double taken = 0; // of the room
    };
    std::vector<Line> lines;
    for (const Item& item : items()) {
        const double wide = share * item.scale;
        // A piece too wide for any row still gets one to itself.
        if (lines.empty() || lines.back().taken + wide > room || lines.back().items.size() == ROW_MAX)
            lines.emplace_back();
        lines.back().items.push_back(&item);
        lines.back().taken += wide;
    }
    std::vector<Pose> places;
    for (size_t at = 0; at < lines.size(); ++at) {
        const Line& line = lines[at];
        // Each row lies in the middle of an equal band: two rows stand at a quarter and three
        // quarters of the depth.
        const double y = rows_depth().at((static_cast<double>(at) + 0.5) / static_cast<double>(lines.size()));
        // The spare width is shared equally: in a room of 0.9, two pieces of 0.3 get 0.15 more
        // each, so their middles lie 0.45 apart. A lone piece ends up in the centre, even when it
        // is wider than the room.
        const double free = (room - line.taken) / static_cast<double>(line.items.size());
        double x = x_range.from;
        for (const Item* item : line.items) {
            const double wide = share * item->scale + free;
            places.push_back({x + wide / 2, y});
            x += wide;
        }
    }
    return places;
}

// To the closest of the others, in their sizes on the narrowest floor: what is clear of them there is so everywhere.
double FreeFloor::gap(const Item& item, Pose pose, const std::vector<const Item*>& others) const {
    double least = 1e9;
    for (const Item* other : others) {
        const Pose there = pose_of(*other);
        const double wide = item_w * (item.scale + other->scale) / 2;
        const double high =
            item_w * REF_ASPECT * (item.scale * item.art.shape() + other->scale * other->art.shape()) / 2;
        least = std::min(least, std::hypot((pose.x - there.x) / wide, (pose.y - there.y) / high));
    }
    return least;
}

// Tries a grid of 25 by 25 poses and keeps the first with the largest gap. On a floor without
// other pieces that is the first pose tried.
Pose FreeFloor::widest_gap(const Item& item, const std::vector<const Item*>& others) const {
    constexpr int STEPS = 24;
    Span depth = rows_depth();
    depth.from = std::min(std::max(depth.from, open_.from + size_of(item).y / std::max(height(), 1.0)), depth.to);
    // The cap of 0.5 leaves a piece wider than the floor just the middle to stand on, instead of a
    // reversed span.
    const double edge = std::min(std::max(x_range.from, item_w * item.scale / 2), 0.5); // all of it in view
    Pose best;
    double widest = -1;
    for (int row = 0; row <= STEPS; ++row)
        for (int column = 0; column <= STEPS; ++column) {
            const Pose pose{Span{edge, 1 - edge}.at(static_cast<double>(column) / STEPS),
                            depth.at(static_cast<double>(row) / STEPS)};
            const double found = gap(item, pose, others);
            if (found <= widest) continue;
            widest = found;
            best = pose;
        }
    return best;
}

// --- Drawing ---

void FreeFloor::draw(Canvas& canvas) {
    if (const Picture floor = IconView::art_for("map", backdrop)) {
        // The larger of the two ratios covers the whole control. What hangs over is cut equally
        // left and right, and by backdrop_bias above and below.
        const double scale = std::max(width() / floor.width(), height() / floor.height());
        const Vec2 size{floor.width() * scale, floor.height() * scale};
        canvas.picture(floor, {(width() - size.x) / 2, (height() - size.y) * backdrop_bias, size.x, size.y});
    } else {
        canvas.fill({0, 0, width(), height()}, BARE_FLOOR);
    }
    const std::vector<const Item*> order = by_depth();
    const std::vector<PlacedPiece> pieces = placed(order);
    // All shadows go down first, so that none darkens a piece drawn before it.
    for (const PlacedPiece& piece : pieces) piece.art->draw_shadow(canvas, piece.area, afloat);
    for (const PlacedPiece& piece : pieces)
        afloat ? piece.art->draw_afloat(canvas, piece.area) : piece.art->draw(canvas, piece.area);
    const auto taken = std::ranges::find(order, held, &Item::id);
    if (taken != order.end()) draw_frame(canvas, pieces[static_cast<size_t>(taken - order.begin())]);
}

// --- Pointer ---

void FreeFloor::pointer(PointerEvent& event) {
    if (event.kind != PointerEvent::Press || !is_main_pointer(event) || event.unread || dragging_) return;
    const std::vector<const Item*> order = by_depth();
    const int hit = piece_at(placed(order), event.position, REACH);
    redraw();
    // A press on the bare floor puts the held piece away and tells so with an empty id, but only
    // if there was one.
    if (hit < 0) {
        if (!std::exchange(held, {}).empty()) item_tapped.emit({});
        return;
    }
    const Item& taken = *order[static_cast<size_t>(hit)];
    held = taken.id;
    const Pose pose = pose_of(taken);
    press_ = event.position;
    // From the foot of the piece to the pointer, so that it does not jump when taken: pressed at
    // 320 with its foot at 300, it stands at 330 once the pointer is at 350.
    grip_ = event.position - Vec2{pose.x * width(), pose.y * height()};
    touch_ = event.touch;
    dragging_ = true;
    moved_ = false;
    // The drag must go on when the pointer leaves the control.
    set_sees_window_pointers(true);
    event.used = true;
}

void FreeFloor::window_pointer(PointerEvent& event) {
    if (!dragging_ || event.touch != touch_ || (event.touch && event.finger != 0)) return;
    if (event.kind == PointerEvent::Move) {
        // The owner can change held and ids during a drag. A piece that is no longer there ends
        // it.
        if (held.empty()) return end_drag();
        const Vec2 point = event.position - place_in(nullptr);
        // A small tremor still counts as a tap. Once past the slop it stays a drag, even if the
        // pointer comes back.
        if (!moved_ && std::hypot(point.x - press_.x, point.y - press_.y) > TAP_SLOP) {
            moved_ = true;
            dragged.emit(true);
        }
        event.used = true;
        if (!moved_) return;
        const auto item = std::ranges::find(items(), held, &Item::id);
        if (item == items_.end()) return end_drag();
        const Vec2 stand = point - grip_;
        const Span depth = depth_of(*item, open_);
        game_.car_pose[held] = {std::clamp(stand.x / std::max(width(), 1.0), x_range.from, x_range.to),
                                std::clamp(stand.y / std::max(height(), 1.0), depth.from, depth.to)};
        redraw();
    } else if (event.kind == PointerEvent::Release && is_main_pointer(event)) {
        event.used = true;
        // Read before end_drag() clears it. The drag is over before anyone is told, so listeners
        // may set held or redraw freely.
        const bool moved = moved_;
        end_drag();
        if (moved) {
            game_.state_changed.emit();
            item_moved.emit();
        } else if (!held.empty()) {
            item_tapped.emit(held);
        }
    }
}

void FreeFloor::end_drag() {
    dragging_ = false;
    set_sees_window_pointers(false);
    // Sent only if the drag was announced, so each true is followed by one false.
    if (std::exchange(moved_, false)) dragged.emit(false);
}

} // namespace quorvane
