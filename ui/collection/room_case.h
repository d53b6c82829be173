// A display case: pieces on the places of a picture, which is moved, zoomed and tapped.
#pragma once

#include "ui/collection/piece_art.h"
#include "ui/kit/movable_view.h"

#include <string>
#include <vector>

namespace quorvane {

class RoomCase : public MovableView {
  public:
    static constexpr double MAX_ZOOM = 2.6;

    std::string backdrop;
    double slot_w = 0.12;     // a piece's width as a share of the picture's
    bool sit_on_line = false; // pieces stand on their places instead of hanging around them
    int chosen = -1;          // the place that is lit up, or none
    double zoom = 1;
    Vec2 cam; // of the picture's centre from the view's

    Signal<int> slot_pressed;
    Signal<> view_changed; // by zoom or pan

    // Places are shares of the picture. The player's view stays while they do.
    void show_case(std::vector<Vec2> places, std::vector<std::string> pieces);
    void set_open(const Rect& open); // what the page's cards leave open
    void fit();
    bool fits() const { return fitted_; }
    void set_zoom(double to);
    Span zoom_range() const { return {whole_zoom(), MAX_ZOOM}; }
    int slot_at(Vec2 point) const;       // -1 where no place is near
    Rect piece_rect(size_t place) const; // an empty place has no size

    void draw(Canvas& canvas) override;

  protected:
    void resized() override { fit(); }
    int place_at(Vec2 point) const override { return slot_at(point); }
    void place_tapped(int place) override { slot_pressed.emit(place); }
    void drag_by(Vec2 way) override;
    double zoom_now() const override { return zoom; }
    void zoom_to(double to, Vec2) override { set_zoom(to); }

  private:
    struct Piece {
        PieceArt art;
        double scale = 0; // 0 for an empty place
    };

    Picture picture() const;
    Rect band() const; // where the picture lies
    double contain_scale(const Picture& picture) const;
    double whole_zoom() const;
    Rect picture_rect(const Picture& picture) const;
    Rect piece_rect(size_t place, const Rect& area) const; // of the picture
    void clamp_cam();
    void change_view(double to, Vec2 centre, bool fitted = false);

    std::vector<Vec2> anchors_;
    std::vector<Piece> pieces_;
    Rect open_;
    bool fitted_ = false;
};

} // namespace quorvane
