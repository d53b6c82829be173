// A control is a rectangle of the interface and a node in its tree. A parent owns its children; later children are
// drawn on top and get the pointer first. A plain control is a layer: each child takes its full size, or stands free in
// it.
//
// Controls are made by make<T>(…) or parent->add<T>(…). What is removed leaves the tree at once, but its memory stays
// until the end of the frame, because most buttons remove the page they stand on. What then has no parent is destroyed.
#pragma once

#include "base/colour.h"
#include "base/geometry.h"
#include "base/signal.h"
#include "scene/events.h"
#include "scene/style.h"
#include "scene/weak.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace quorvane {

class Canvas;

// Who gets a press that falls on a control: what lies behind it; it and its ancestors; it alone.
enum class PointerFilter : unsigned char { Ignore, Pass, Stop };
// Where a control stands along one axis of a place larger than itself.
enum class Fit : unsigned char { Fill, Begin, Centre, End };
enum class Updates : unsigned char { Off, WhileVisible, Always };

// Free placement in a layer. Each edge is a fraction of the parent plus an offset; content that needs more room than
// that grows to the end or to the beginning.
struct FreePlace {
    enum Grow : unsigned char { ToEnd, ToBegin };

    double left = 0, top = 0, right = 1, bottom = 1;
    double left_by = 0, top_by = 0, right_by = 0, bottom_by = 0;
    Grow grow_x = ToEnd, grow_y = ToEnd;
};

class Control {
  public:
    Control();
    Control(const Control&) = delete;
    Control& operator=(const Control&) = delete;
    virtual ~Control();

    // --- Tree ---

    // Appends a control. One that stands elsewhere in the tree moves here, and no hook runs for it.
    template <class T> T* add(T* child) { return insert(-1, child); }
    template <class T, class... Args> T* add(Args&&... args);
    // Before the child at `index`; -1 appends.
    template <class T> T* insert(int index, T* child) {
        insert_control(index, child);
        return child;
    }
    void move_to(int index);
    // Puts another control into this one's place and removes this one.
    void replace_with(Control* other);
    // Takes the control out of its parent. It gets no more input, updates, timers, tweens or signals.
    void remove();
    void clear(); // removes all children

    Control* parent() const { return parent_; }
    int child_count() const { return child_count_; }
    Control* child(int index) const; // none outside 0 … child_count() - 1
    Control* child(std::string_view name) const;
    Control* first_child() const { return first_; }
    Control* next() const { return parent_ ? next_ : nullptr; }
    int index() const;
    // A copy, for walks during which handlers run.
    std::vector<Control*> children() const;
    bool in_tree() const { return in_tree_; }
    bool is_within(const Control* ancestor) const; // also true for the ancestor itself

    Control* set_name(std::string name);
    const std::string& name() const;

    // --- Size and place. Setters can be chained. ---

    Control* set_min_size(double width, double height);
    Control* set_min_width(double width) { return set_min_size(width, own_min_height_); }
    Control* set_min_height(double height) { return set_min_size(own_min_width_, height); }
    // Takes a share of the room that the others in its row or column leave.
    Control* wide(double share = 1);
    Control* tall(double share = 1);
    Control* fit_x(Fit fit);
    Control* fit_y(Fit fit);
    Control* set_free(const FreePlace& place);
    // Cuts off what sticks out. With `passes_minimum` false its content's size does not hold it open either.
    Control* set_clips(bool clips, bool passes_minimum = true);
    bool clips() const { return clips_; }

    // In the parent's coordinates. A size set by hand holds until the parent is laid out again.
    const Rect& rect() const { return rect_; }
    Vec2 size() const { return rect_.size(); }
    double width() const { return rect_.w; }
    double height() const { return rect_.h; }
    void set_rect(const Rect& rect);
    void set_size(double width, double height) { set_rect({rect_.x, rect_.y, width, height}); }
    Rect global_rect() const; // on the canvas, without turns and scales
    Vec2 place_in(const Control* ancestor) const;

    // The larger of its own minimum and its content's, in whole units; exact at any time, also before the first layout.
    double min_width() const;
    double min_height(double width) const;
    Vec2 min_size() const { return {min_width(), min_height(min_width())}; }

    // --- Looks ---

    // A hidden control takes no room, no input and no focus, but keeps its state, updates and timers.
    Control* set_visible(bool visible);
    void hide() { set_visible(false); }
    void show() { set_visible(true); }
    bool visible() const { return visible_; }
    bool visible_in_tree() const;
    // Multiplied into every shape of the subtree.
    Control* set_opacity(double opacity);
    Control* set_tint(Colour tint);
    double opacity() const;
    // Only drawing is scaled and turned (radians, clockwise), about a point given as fractions of the size.
    Control* set_scale(Vec2 scale);
    Control* set_turn(double angle);
    Control* set_pivot(Vec2 fractions);
    Vec2 scale() const;
    double turn() const;

    // --- Input and time ---

    Control* set_filter(PointerFilter filter);
    PointerFilter filter() const { return filter_; }
    // Shows window_pointer() every pointer event of the window, before all others.
    Control* set_sees_window_pointers(bool sees);
    Control* set_updates(Updates updates);
    Updates updates() const { return updates_; }

    // All of these end when the control leaves the tree.
    void later(std::function<void()> call);                 // at the end of this frame
    void next_frame(std::function<void()> call);            // before the next frame's updates
    void after(double seconds, std::function<void()> call); // once
    template <class... Args, class Listener> void listen(Signal<Args...>& signal, Listener&& listener) {
        keep(signal.connect(std::forward<Listener>(listener)));
    }

    // --- Hooks: override them, or connect from outside ---

    virtual void entered() {} // a page builds itself here, and has its size already
    virtual void left() {}    // runs inside the removal
    virtual void resized() {}
    virtual void visibility_changed() {} // of this control itself
    virtual void update([[maybe_unused]] double seconds) {}
    // For how many seconds update() has nothing to do unless something happens. The program may sleep so long.
    virtual double rest() const { return 0; }

    struct Hooks {
        Signal<> entered, left, resized, visibility_changed;
    };
    Hooks& hooks();

    // May run more than once a frame. The canvas begins at the control's upper left corner.
    virtual void draw([[maybe_unused]] Canvas& canvas) {}
    // In the control's own coordinates. Who took the press gets all moves and the release.
    virtual void pointer([[maybe_unused]] PointerEvent& event) {}
    virtual void pointer_lost() {} // the press it took will see no release: a scroll began
    virtual void window_pointer([[maybe_unused]] PointerEvent& event) {}
    virtual void hovered([[maybe_unused]] bool on) {}
    // With the focus all keys, without it only Escape. True uses the key up.
    virtual bool key([[maybe_unused]] const KeyEvent& event) { return false; }
    virtual void typed([[maybe_unused]] const TextEvent& event) {}
    virtual bool takes_focus() const { return false; }
    virtual void focused([[maybe_unused]] bool on) {} // not told when it left the tree or was hidden

    // Asks for a new layout, or only for a new picture of the same layout.
    void relayout();
    void redraw() const;

  protected:
    // What a container defines: the minimum of its content, and where its children go.
    virtual double measure_width() const;
    virtual double measure_height(double width) const;
    virtual void arrange();
    virtual Insets insets() const { return {}; } // between the edge and the children
    virtual Rect clip_area() const { return {0, 0, rect_.w, rect_.h}; }

    // The content changed: a layout follows only if the minimum size did too.
    void content_changed();

    // The size that a child takes in a place of this size, and putting it there.
    static double width_in(const Control& child, double room);
    static double height_in(const Control& child, double room) { return child.min_height(width_in(child, room)); }
    static void place(Control& child, const Rect& room);
    // Moves a child without laying it out again.
    static void move(Control& child, Vec2 position) { child.rect_.x = position.x, child.rect_.y = position.y; }
    static double share_x(const Control& child) { return child.share_x_; }
    static double share_y(const Control& child) { return child.share_y_; }

    bool is_layer_ = true;    // new children have its size at once
    bool one_finger_ = false; // else further fingers come here too while the control holds one

  private:
    friend class Stage;
    friend class Input;
    friend class Timeline;
    friend class WeakBase;
    friend struct LooseControls;
    friend void set_kept(Control*, bool);
    struct Extras;

    void insert_control(int index, Control* child);
    void link(Control* child, Control* before);
    void unlink();
    void enter();
    void leave();
    void count_updates(int by);
    void lay(const Rect& rect);
    void lay_free(const FreePlace& place);
    void tell_resized();
    void keep(Connection connection);
    Extras& extras();
    void draw_tree(Canvas& canvas);
    void draw_content(Canvas& canvas);

    Control* parent_ = nullptr;
    Control* first_ = nullptr;
    Control* last_ = nullptr;
    Control* next_ = nullptr; // sibling, or the next control without a parent
    Control* previous_ = nullptr;
    WeakLife* life_ = nullptr;
    std::unique_ptr<Extras> extras_;

    Rect rect_;
    float own_min_width_ = 0;
    float own_min_height_ = 0;
    float share_x_ = 0; // 0 does not expand
    float share_y_ = 0;
    // Measured minimums; negative ones are out of date. The height belongs to one width.
    mutable float min_width_ = -1;
    mutable float min_height_ = -1;
    mutable double measured_at_ = 0;

    int child_count_ = 0;
    int updating_ = 0; // controls in this subtree that want updates
    Fit fit_x_ = Fit::Fill;
    Fit fit_y_ = Fit::Fill;
    PointerFilter filter_ = PointerFilter::Ignore;
    Updates updates_ = Updates::Off;
    bool in_tree_ : 1 = false;
    bool entered_ : 1 = false;
    bool visible_ : 1 = true;
    bool clips_ : 1 = false;
    bool passes_minimum_ : 1 = true;
    bool arranged_ : 1 = false;
    bool sticks_out_ : 1 = false; // something of the subtree lies outside the rectangle
    bool sees_window_pointers_ : 1 = false;
    bool has_calls_ : 1 = false; // timers, tweens and waits
    bool loose_ : 1 = false;     // listed among the controls without a parent
    bool kept_ : 1 = false;      // by an owning handle
};

// Hands a new control to the layer, which destroys it at the end of a frame if it has no parent then.
void own_loose(Control* control);
template <class T, class... Args> T* make(Args&&... args) {
    T* control = new T(std::forward<Args>(args)...);
    own_loose(control);
    return control;
}

template <class T, class... Args> T* Control::add(Args&&... args) {
    return insert(-1, make<T>(std::forward<Args>(args)...));
}

// The height that a control needs at a width.
inline double measure(const Control& control, double width) { return control.min_height(width); }

// Destroys what has no parent and no owning handle. Every frame does so.
void destroy_loose_controls();
// Controls in existence.
int live_controls();

} // namespace quorvane
