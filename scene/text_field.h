// A text of one line that the player edits.
#pragma once

#include "scene/chained.h"
#include "scene/theme.h"

namespace quorvane {

class TextField : public Chained<TextField> {
  public:
    explicit TextField(std::string_view text = {});

    // What code sets, no signal tells.
    TextField* set_text(std::string_view text);
    TextField* set_placeholder(std::string text);
    TextField* set_max_length(int characters); // 0 for none
    TextField* set_size_of_text(double size);
    TextField* set_clear_button(bool shown); // while there is something to clear
    TextField* set_look(const FieldLook& look);

    const std::string& text() const { return text_; }
    int max_length() const { return max_length_; }
    double text_size() const { return size_; }
    const FieldLook& look() const { return own_look_ ? *own_look_ : *look_; }
    bool has_focus() const;
    void take_focus();

    Signal<std::string> changed;   // after each edit, with the whole new text
    Signal<std::string> submitted; // Enter
    Signal<> focus_gained;
    Signal<> focus_lost; // at the end of the frame; not when the field was removed or hidden

    // In bytes; the selection lies between both.
    void select(size_t anchor, size_t caret);
    std::string selected() const;

    void draw(Canvas& canvas) override;
    void update(double seconds) override;
    double rest() const override;
    void resized() override { keep_caret_in_view(); }
    void pointer(PointerEvent& event) override;
    void pointer_lost() override { held_ = false; }
    bool key(const KeyEvent& event) override;
    void typed(const TextEvent& event) override;
    bool takes_focus() const override { return true; }
    void focused(bool on) override;

  protected:
    double measure_width() const override;
    double measure_height(double width) const override;
    Insets insets() const override { return look().normal.margin; }

  private:
    std::string shown_text() const; // with unfinished text at the caret
    size_t place_at(double x) const;
    Rect clear_area() const;
    double room() const;
    void insert(std::string_view text);
    void take_focus_at(double x);
    void move_caret(size_t to, bool selects);
    void keep_caret_in_view();
    bool shortcut(Key key);

    std::string text_;
    std::string placeholder_;
    std::string unfinished_; // by the input method
    const FieldLook* look_;
    std::unique_ptr<FieldLook> own_look_;
    size_t caret_ = 0;
    size_t anchor_ = 0;
    double scroll_ = 0; // how far the text stands to the left of the field's edge
    double blink_ = 0;
    float size_;
    int max_length_ = 0;
    bool clear_button_ = false;
    bool held_ = false;
};

} // namespace quorvane
