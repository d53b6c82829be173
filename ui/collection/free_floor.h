// A floor on which things stand where the player puts them: cars in a garage, boats in the dock, aircraft in the
// hangar. Whatever is dragged keeps its place in the run.
#pragma once

#include "scene/scene.h"
#include "simulation/state/game.h"
#include "ui/collection/piece_art.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class FreeFloor : public Control {
  public:
    static constexpr double DEFAULT_W = 0.3;
    static constexpr double TAP_SLOP = 12;
    static constexpr double REF_ASPECT = 720.0 / 920; // of the stage that sizes are measured by
    static constexpr int ROW_MAX = 5;

    explicit FreeFloor(Game& game);

    // --- The host's settings ---

    std::string backdrop = "garage_bg";
    std::string art_folder = "luxuries";
    double item_w = DEFAULT_W; // a thing's width as a share of the stage's, before its own scale
    double scale_gamma = 1;    // below 1 it draws small and large things closer together
    Span x_range{0.08, 0.92};
    Span y_range{0.3, 0.95};
    double backdrop_bias = 0.3; // where the picture is cut when it is too high: 0 its top, 1 its foot
    bool afloat = false;        // the floor is water
    std::vector<std::string> ids;
    std::string held; // the thing picked up, "" for none

    // After a press without a drag; "" when it let go of the held thing.
    Signal<std::string> item_tapped;
    Signal<> item_moved;
    Signal<bool> dragged; // once as a drag begins, and at its end

    // What the page's cards leave open: new things line up there, and nothing is hidden outside of it.
    void line_up_in(const Rect& open);
    // Gives each thing that has no place yet one in a row, or in the widest gap where another stands in the way.
    void ensure_poses();
    Rect rect_of(std::string_view id) const;
    double _scale(std::string_view id) const;

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;        // takes hold
    void window_pointer(PointerEvent& event) override; // drags, wherever the pointer goes
    void pointer_lost() override { end_drag(); }

  private:
    struct Item {
        std::string id;
        PieceArt art;
        double scale = 1;
    };
    const std::vector<Item>& items() const;
    Pose pose_of(const Item& item) const; // where it is seen
    Vec2 size_of(const Item& item) const;
    Rect rect_of(const Item& item) const;
    std::vector<const Item*> by_depth() const; // the farthest first
    std::vector<PlacedPiece> placed(const std::vector<const Item*>& order) const;
    double stage_width() const;
    Span depth_of(const Item& item, const Span& open) const; // where it can stand

    Span rows_depth() const; // where new things may stand
    std::vector<Pose> rows() const;
    double gap(const Item& item, Pose pose, const std::vector<const Item*>& others) const;
    Pose widest_gap(const Item& item, const std::vector<const Item*>& others) const;
    void end_drag();

    Game& game_;
    Span open_{0, 1};                 // of the height
    Span rest_{0, 1};                 // the same while nothing is held, when the cards are at their smallest
    mutable std::vector<Item> items_; // of `ids`
    mutable double items_gamma_ = 1;

    bool dragging_ = false;
    bool moved_ = false;
    bool touch_ = false; // what drags: a finger or the mouse
    Vec2 press_;
    Vec2 grip_; // from the thing's standing point
};

} // namespace quorvane
