// The shelf at the foot of the window that keeps room for the advertising banner, so that the layout never jumps when
// the banner comes. It takes no room on desktops.
#pragma once

#include "scene/scene.h"
#include "ui/kit/ads.h"

namespace quorvane {

class AdBanner : public Control {
  public:
    explicit AdBanner(Ads& ads) : ads_(ads) {}

    void place_native();

    void draw(Canvas& canvas) override;
    void update(double seconds) override;
    double rest() const override { return LONGEST_REST; } // a request may wait that long

  protected:
    void entered() override;
    void resized() override { place_soon(); }
    void visibility_changed() override { place_soon(); }

  private:
    void _sync();
    void place_soon() {
        later([this] { place_native(); });
    }

    Ads& ads_;
    double since_placed_ = 0;
    double waited_ = 0;
};

} // namespace quorvane
