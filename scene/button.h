// A button: a text, with an icon before it or alone in its centre, or any child control.
#pragma once

#include "scene/chained.h"
#include "scene/input.h"
#include "scene/pictures.h"
#include "scene/theme.h"

#include <algorithm>

namespace quorvane {

class Button : public Chained<Button> {
  public:
    explicit Button(std::string text = {}, std::function<void()> on_press = nullptr);

    // Handlers are called in this order, each time the button is pressed.
    Button* on_press(std::function<void()> handler);
    Button* set_text(std::string text);
    Button* set_size_of_text(double size);
    Button* set_face(Face face);
    Button* set_text_clipped(bool clipped); // the text does not hold the button open, but gets smaller, and ends
    Button* set_text_wrapped();             // nor here: it takes as many lines as it needs; not beside an icon
    Button* set_icon(Picture icon, double most_width = 34);
    Button* set_disabled(bool disabled);
    // For what cannot be undone: no second half of a double click counts, not even of one on this button.
    Button* set_deliberate();
    // The look is the theme's until the first change to it.
    Button* set_look(const ButtonLook& look);
    ButtonLook& change_look();
    const ButtonLook& look() const { return own_look_ ? *own_look_ : *look_; }

    const std::string& text() const { return text_; }
    double text_size() const { return size_; }
    bool text_clipped() const { return clipped_; }
    const Picture& icon() const { return icon_; }
    double most_icon_width() const { return most_icon_width_; }
    bool disabled() const { return disabled_; }
    bool deliberate() const { return deliberate_; }
    bool pressed() const { return tap_.down(); }
    int press_handlers() const { return static_cast<int>(handlers_.size()); }

    // Calls the handlers as a press would, also when disabled.
    void press();

    void draw(Canvas& canvas) override;
    void pointer(PointerEvent& event) override;
    void pointer_lost() override;
    void hovered(bool on) override;

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    Insets insets() const override { return look()[ButtonLook::Normal].box.margin; }

  private:
    ButtonLook::State state() const;
    Vec2 icon_size() const;
    double room(double width) const { return std::max(1.0, width - insets().across()); }
    void draw_lines(Canvas& canvas, Colour colour) const;

    std::string text_;
    std::vector<std::function<void()>> handlers_;
    const ButtonLook* look_;
    std::unique_ptr<ButtonLook> own_look_;
    Picture icon_;
    float most_icon_width_ = 34;
    float size_;
    Face face_;
    bool clipped_ = false;
    bool wrapped_ = false;
    bool disabled_ = false;
    bool deliberate_ = false;
    bool hovered_ = false;
    Tap tap_;
};

} // namespace quorvane
