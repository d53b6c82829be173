// The rooms of a home with the furniture that stands in them. What is pressed is picked up and follows the pointer;
// everything is written into the home's plan at once.
#pragma once

#include "scene/scene.h"
#include "ui/collection/piece_art.h"

#include <map>
#include <string>
#include <vector>

namespace quorvane {

struct DecorEntry;
class MansionScreen;

class MansionRoom : public Control {
  public:
    static constexpr double MAX_ZOOM = 2.2;

    explicit MansionRoom(MansionScreen& owner);

    MansionScreen& owner_screen; // whose plan and selection it shows
    double zoom = 1;
    Vec2 cam; // the point of the room in the view's upper left corner
    Signal<> view_changed;

    // Around the middle of the view.
    void set_zoom(double to);
    Span zoom_range() const { return {1, MAX_ZOOM}; }
    // What the page's cards leave open while nothing is selected; nothing is hidden outside of it.
    void set_open(const Rect& open);

    PlacedPiece placed(const DecorEntry& piece) const;

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override;

    bool _dragging = false;

  private:
    Picture interior() const;
    Rect interior_rect(const Picture& interior) const;
    const PieceArt& art_of(const std::string& piece) const;
    Vec2 size_of(const DecorEntry& piece) const;
    Span depth_of(const DecorEntry& piece) const; // where it can stand
    std::vector<int> by_depth() const;            // places in the plan, the farthest first
    std::vector<PlacedPiece> placed(const std::vector<int>& order) const;
    int hit(Vec2 point) const; // the piece's place in the plan, or -1
    void press(Vec2 position);
    void drag_to(Vec2 point);
    void pan_to(Vec2 position);
    void release();
    void clamp_cam();

    mutable std::map<std::string, PieceArt> art_;
    Span open_{0, 1};    // of the height
    bool moved_ = false; // the piece that is dragged
    Vec2 grip_;          // from the piece's standing point
    bool panning_ = false;
    bool panned_ = false;
    Vec2 pan_from_;
};

} // namespace quorvane
