// A walk through the founder's own dealership: this month's cars on its floor, each to be looked at and moved.
#pragma once

#include "simulation/founder/showroom.h"
#include "ui/collection/piece_art.h"
#include "ui/collection/view_page.h"

#include <string_view>
#include <vector>

namespace quorvane {

class ShowroomScreen;

class ShowroomFloor : public Control {
  public:
    static constexpr double TAP_SLOP = 12;
    static constexpr double ROOM_ASPECT = 720.0 / 1280; // of the stage that sizes are measured by
    static constexpr double CROP_BIAS = 0.34;           // where a picture that is too high is cut

    explicit ShowroomFloor(ShowroomScreen& owner);

    Rect _room_rect() const; // of the interior's picture
    // The floor is higher than most pages; its cars stand on what the page shows of it.
    Rect _spot_rect(int spot, const PieceArt& car) const;
    void show_cars(const std::vector<std::string_view>& cars);

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override { pressed_ = -1; }

  private:
    std::vector<PlacedPiece> placed() const;
    void move_to(Vec2 centre); // the pressed spot

    ShowroomScreen& owner_;
    std::vector<PieceArt> cars_; // by spot, the farthest first
    int pressed_ = -1;           // the spot under the press, or none
    bool moved_ = false;
    Vec2 press_;
    Vec2 grip_; // from the car's centre
};

class ShowroomScreen : public ViewPage {
  public:
    ShowroomScreen(Shell& shell, int unit_id) : ViewPage(shell, PageKind::Pocket), unit_id(unit_id) {}
    void refresh() override;
    void draw(Canvas& canvas) override;
    std::vector<std::string_view> stock() const { return showroom_stock(game, unit_id); }

    const int unit_id;
    int sel = -1; // the spot whose car is described, or none
    ShowroomFloor* _floor = nullptr;

  protected:
    void _build() override;
    void arrange() override;

  private:
    void show_dealer(std::string_view name);
};

} // namespace quorvane
