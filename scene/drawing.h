// A control drawn by a function, for widgets too small for a class of their own.
//
//     row->add<Drawing>([](Canvas& canvas, Vec2 size) { canvas.disc(size / 2, size.x / 2, GOLD); })
//         ->set_min_size(20, 20);
#pragma once

#include "scene/chained.h"

namespace quorvane {

class Drawing : public Chained<Drawing> {
  public:
    using Draw = std::function<void(Canvas& canvas, Vec2 size)>;
    using Handler = std::function<void(PointerEvent& event)>;

    explicit Drawing(Draw draw, Handler on_pointer = nullptr)
        : draw_(std::move(draw)), on_pointer_(std::move(on_pointer)) {
        if (on_pointer_) set_filter(PointerFilter::Stop);
    }

    void draw(Canvas& canvas) override { draw_(canvas, size()); }
    void pointer(PointerEvent& event) override {
        if (!on_pointer_) return;
        const Handler handler = on_pointer_;
        handler(event);
    }

  private:
    Draw draw_;
    Handler on_pointer_;
};

} // namespace quorvane
