#include "ui/collection/free_floor.h"

#include "catalogue/cars.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr double REACH = 6; // around a thing, where a press still takes hold of it
constexpr Colour BARE_FLOOR("#22242a");

Pose pose_of(const Game& game, const std::string& id) {
    const auto pose = game.car_pose.find(id);
    return pose == game.car_pose.end() ? Pose{0.5, 0.6} : pose->second;
}

} // namespace

FreeFloor::FreeFloor(Game& game) : game_(game) {
    set_filter(PointerFilter::Stop);
    set_clips(true);
}

// --- Places ---

double FreeFloor::_scale(std::string_view id) const {
    const double scale = Db::LUX_SCALE[id].scale;
    return scale_gamma == 1 ? scale : std::pow(std::clamp(scale, 0.01, 1.0), scale_gamma);
}

const std::vector<FreeFloor::Item>& FreeFloor::items() const {
    if (items_gamma_ != scale_gamma || !std::ranges::equal(items_, ids, {}, &Item::id)) {
        items_.clear();
        for (const std::string& id : ids) items_.push_back({id, {art_folder, id}, _scale(id)});
        items_gamma_ = scale_gamma;
    }
    return items_;
}

std::vector<const FreeFloor::Item*> FreeFloor::by_depth() const {
    std::vector<const Item*> order;
    for (const Item& item : items()) order.push_back(&item);
    std::ranges::stable_sort(order, {}, [this](const Item* item) { return pose_of(game_, item->id).y; });
    return order;
}

double FreeFloor::stage_width() const { return std::min(width(), std::max(height(), 1.0) * REF_ASPECT); }

Rect FreeFloor::rect_of(const Item& item) const {
    const Pose pose = pose_of(game_, item.id);
    const double wide = stage_width() * item_w * item.scale;
    const double high = wide * item.art.shape();
    return {pose.x * width() - wide / 2, pose.y * height() - high, wide, high};
}

Rect FreeFloor::rect_of(std::string_view id) const {
    const auto item = std::ranges::find(items(), id, &Item::id);
    return item == items_.end() ? Rect() : rect_of(*item);
}

void FreeFloor::line_up_in(const Rect& open) {
    if (height() > 0) open_ = {open.y / height(), open.bottom() / height()};
}

void FreeFloor::ensure_poses() {
    if (std::ranges::all_of(ids, [this](const std::string& id) { return game_.car_pose.contains(id); })) return;
    const double room = x_range.to - x_range.from;
    const double share = item_w * 0.96 * stage_width() / std::max(width(), 1.0);
    struct Line {
        std::vector<const Item*> items;
        double taken = 0; // of the room
    };
    std::vector<Line> lines;
    for (const Item& item : items()) {
        const double wide = share * item.scale;
        if (lines.empty() || lines.back().taken + wide > room || lines.back().items.size() == ROW_MAX)
            lines.emplace_back();
        lines.back().items.push_back(&item);
        lines.back().taken += wide;
    }
    // They stand on their lower edges, and the first row shall be seen up to its tops.
    double highest = 0;
    for (const Item& item : items()) highest = std::max(highest, rect_of(item).h / std::max(height(), 1.0));
    const double clear = open_.from > 0 ? open_.from + highest / 2 : 0;
    const Span depth{std::max(y_range.from + 0.06, clear), std::min(y_range.to, open_.to)};
    for (size_t at = 0; at < lines.size(); ++at) {
        const Line& line = lines[at];
        const double y = depth.at((static_cast<double>(at) + 0.5) / static_cast<double>(lines.size()));
        const double gap = (room - line.taken) / static_cast<double>(line.items.size());
        double x = x_range.from;
        for (const Item* item : line.items) {
            const double wide = share * item->scale + gap;
            game_.car_pose.try_emplace(item->id, Pose{x + wide / 2, y}); // those that stand somewhere stay there
            x += wide;
        }
    }
}

// --- Drawing ---

void FreeFloor::draw(Canvas& canvas) {
    if (const Picture floor = IconView::art_for("map", backdrop)) {
        const double scale = std::max(width() / floor.width(), height() / floor.height());
        const Vec2 size{floor.width() * scale, floor.height() * scale};
        canvas.picture(floor, {(width() - size.x) / 2, (height() - size.y) * backdrop_bias, size.x, size.y});
    } else {
        canvas.fill({0, 0, width(), height()}, BARE_FLOOR);
    }
    for (const Item* item : by_depth()) item->art.draw(canvas, rect_of(*item));
    if (const Rect taken = rect_of(held); !taken.empty()) canvas.outline(taken.grown(4), Ui::GOLD, 3);
}

// --- Pointer ---

void FreeFloor::pointer(PointerEvent& event) {
    if (event.kind != PointerEvent::Press || !is_main_pointer(event) || event.unread || dragging_) return;
    const std::vector<const Item*> order = by_depth();
    const auto hit = std::find_if(order.rbegin(), order.rend(), [&](const Item* item) {
        return rect_of(*item).grown(REACH).contains(event.position);
    });
    redraw();
    if (hit == order.rend()) {
        if (!std::exchange(held, {}).empty()) item_tapped.emit({});
        return;
    }
    held = (*hit)->id;
    const Pose pose = pose_of(game_, held);
    press_ = event.position;
    grip_ = event.position - Vec2{pose.x * width(), pose.y * height()};
    touch_ = event.touch;
    dragging_ = true;
    moved_ = false;
    set_sees_window_pointers(true);
    event.used = true;
}

void FreeFloor::window_pointer(PointerEvent& event) {
    if (!dragging_ || event.touch != touch_ || (event.touch && event.finger != 0)) return;
    if (event.kind == PointerEvent::Move) {
        if (held.empty()) return end_drag();
        const Vec2 point = event.position - place_in(nullptr);
        if (!moved_ && std::hypot(point.x - press_.x, point.y - press_.y) > TAP_SLOP) {
            moved_ = true;
            dragged.emit(true);
        }
        event.used = true;
        if (!moved_) return;
        const Vec2 stand = point - grip_;
        // No card may cover more than half of it, or it could not be taken hold of again.
        const double half = rect_of(held).h / 2 / std::max(height(), 1.0);
        const double highest = std::max(y_range.from, open_.from > 0 ? open_.from + half : 0);
        const double lowest = std::max(std::min(y_range.to, open_.to + half), highest);
        game_.car_pose[held] = {std::clamp(stand.x / std::max(width(), 1.0), x_range.from, x_range.to),
                                std::clamp(stand.y / std::max(height(), 1.0), highest, lowest)};
        redraw();
    } else if (event.kind == PointerEvent::Release && is_main_pointer(event)) {
        event.used = true;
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
    if (std::exchange(moved_, false)) dragged.emit(false);
}

} // namespace quorvane
