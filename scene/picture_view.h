// Shows a picture, whole or covering its place, and may be tapped.
#pragma once

#include "scene/chained.h"
#include "scene/input.h"
#include "scene/pictures.h"

namespace quorvane {

class PictureView : public Chained<PictureView> {
  public:
    // Both keep the picture's proportions: all of it, centred; or as large as the place, cut at the edges.
    enum Mode : unsigned char { Contained, Covering };

    explicit PictureView(Picture picture = {}, Mode mode = Contained) : picture_(std::move(picture)), mode_(mode) {
        one_finger_ = true;
    }

    // What must stay in view when the picture is cut above and below: 0 is its top, 1 its foot.
    PictureView* set_focus(double height);
    // Makes it high enough, at the width it gets, for this part of the picture's height; 1 is all of it.
    PictureView* show_at_least(double part);
    // The same by its shape: so high for each unit of width.
    PictureView* keep_height(double share);
    PictureView* on_tap(std::function<void()> handler);

    const Picture& picture() const { return picture_; }
    Mode mode() const { return mode_; }

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override { tap_.lose(); }

  protected:
    double measure_height(double width) const override;

  private:
    Picture picture_;
    std::function<void()> tapped_;
    Mode mode_;
    double focus_ = 0.5;
    double least_part_ = 0;
    Tap tap_;
};

} // namespace quorvane
