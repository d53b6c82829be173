/*
 * Keeps controls in a tree of linked siblings, where a parent deletes its children and removed
 * controls pass to a separate list of loose ones. link() and unlink() change nothing but pointers
 * and counts; the methods above them add layout, ownership and the steps of entering or leaving
 * the tree. Hooks run after the links are in order, because they may change the tree again.
 * Drawing goes down the same links, parent before children. Rarely set properties live in extras,
 * which are created on first use.
 */
#include "scene/control.h"

#include "scene/canvas.h"
#include "scene/control_extras.h"
#include "scene/inspect.h"
#include "scene/stage.h"

#include <algorithm>
#include <cassert>

namespace quorvane {

namespace {
int control_count = 0;
} // namespace

// Controls without a parent, linked like siblings.
struct LooseControls {
    Control* first = nullptr;

    // The sibling pointers are overwritten, so the control must have been unlinked from its parent
    // before.
    void add(Control* control) {
        control->loose_ = true;
        control->previous_ = nullptr;
        control->next_ = first;
        if (first) first->previous_ = control;
        first = control;
    }
    void take(Control* control) {
        (control->previous_ ? control->previous_->next_ : first) = control->next_;
        if (control->next_) control->next_->previous_ = control->previous_;
        control->next_ = control->previous_ = nullptr;
        control->loose_ = false;
    }
    // The destructor takes a loose control out of this list, so the next one is read before the
    // deletion. Kept controls stay in the list.
    void destroy() {
        for (Control* control = first; control;) {
            Control* following = control->next_;
            if (!control->kept_) delete control;
            control = following;
        }
    }
};

namespace {
LooseControls loose;
} // namespace

void own_loose(Control* control) { loose.add(control); }
void destroy_loose_controls() { loose.destroy(); }
int live_controls() { return control_count; }

WeakBase::WeakBase(Control* control) {
    if (!control) return;
    // All handles to one control share this record. It can outlive the control: the destructor
    // clears its pointer and deletes it only if no handle is left.
    if (!control->life_) control->life_ = new WeakLife{control, 0};
    life_ = control->life_;
    ++life_->handles;
}

void set_kept(Control* control, bool kept) {
    if (control) control->kept_ = kept;
}

Control::Control() { ++control_count; }

Control::~Control() {
    --control_count;
    // Calls still waiting were registered with this control as their owner and must not run after
    // it is gone.
    if (has_calls_ && Stage::current()) Stage::current()->time.drop(this);
    if (loose_) loose.take(this);
    // Children do not unlink themselves when destroyed, so the next pointer is read before the
    // child goes.
    for (Control* child = first_; child;) {
        Control* following = child->next_;
        delete child;
        child = following;
    }
    if (life_) {
        life_->control = nullptr;
        if (life_->handles == 0) delete life_;
    }
}

Control::Extras& Control::extras() {
    if (!extras_) extras_ = std::make_unique<Extras>();
    return *extras_;
}

// --- Tree ---

void Control::link(Control* child, Control* before) {
    // A null `before` appends at the end; otherwise it must be a child of this control.
    // Conditional expressions choose between a neighbour's pointer and the parent's own end of the
    // list.
    child->parent_ = this;
    child->next_ = before;
    child->previous_ = before ? before->previous_ : last_;
    (child->previous_ ? child->previous_->next_ : first_) = child;
    (before ? before->previous_ : last_) = child;
    ++child_count_;
    if (child->updating_) count_updates(child->updating_);
}

void Control::unlink() {
    (previous_ ? previous_->next_ : parent_->first_) = next_;
    (next_ ? next_->previous_ : parent_->last_) = previous_;
    --parent_->child_count_;
    // The ancestors lose the count of the whole subtree. This needs parent_, so it comes before
    // the pointers are cleared.
    if (updating_) parent_->count_updates(-updating_);
    parent_ = next_ = previous_ = nullptr;
}

void Control::insert_control(int index, Control* child) {
    // A control inserted into itself or its own descendant would close the tree into a loop.
    assert(child && !is_within(child));
    // A move within the tree counts as neither leaving nor entering, so no hooks run for it.
    const bool moves = in_tree_ && child->in_tree_;
    if (Control* before = child->parent_) {
        child->unlink();
        before->relayout();
        if (child->in_tree_ && !in_tree_) child->leave();
    } else if (child->loose_) {
        loose.take(child);
    }
    // The index is counted with the child already unlinked: moving A in A, B, C to index 2 finds
    // no child there and appends it, giving B, C, A. Any index past the end appends too.
    link(child, index < 0 ? nullptr : this->child(index));

    // A page works out its columns from its size as soon as it is told that it entered.
    if (is_layer_ && !moves && !(child->extras_ && child->extras_->free)) {
        const Insets edge = insets();
        child->arranged_ = false;
        // The child gets a first size right away, before the layout has run. Insets wider than the
        // control leave 0, not a negative width.
        if (child->fit_x_ == Fit::Fill) child->rect_.w = std::max(0.0, rect_.w - edge.across());
        if (child->fit_y_ == Fit::Fill) child->rect_.h = std::max(0.0, rect_.h - edge.down());
        child->rect_.x = edge.left;
        child->rect_.y = edge.top;
    }
    relayout();
    // This comes last, since the hooks may add, move or remove controls.
    if (in_tree_ && !moves) child->enter();
}

void Control::move_to(int index) {
    Control* parent = parent_;
    if (!parent || this->index() == index) return;
    // As the control stays under the same parent, neither enter() nor leave() is needed. The new
    // index counts the siblings without it.
    unlink();
    parent->link(this, index < 0 ? nullptr : parent->child(index));
    parent->relayout();
}

void Control::replace_with(Control* other) {
    Control* parent = parent_;
    assert(parent && other != this);
    // If the other control stands earlier under the same parent, taking it out shifts the place by
    // one. Replacing C by A in A, B, C therefore uses index 1 and gives B, A.
    const int at = index() - (other->parent_ == parent && other->index() < index() ? 1 : 0);
    remove();
    parent->insert(at, other);
}

void Control::remove() {
    Control* parent = parent_;
    if (!parent) return;
    unlink();
    // Removing does not delete: the loose list takes the control over until it is inserted
    // somewhere again or destroyed.
    loose.add(this);
    parent->relayout();
    if (in_tree_) leave();
}

void Control::clear() {
    // The loop runs over a copy, because remove() can call hooks that change the children. The
    // test passes over those a hook has already moved elsewhere.
    for (Control* child : children())
        if (child->parent_ == this) child->remove();
}

Control* Control::child(int index) const {
    if (index < 0 || index >= child_count_) return nullptr;
    Control* child = first_;
    while (index-- > 0) child = child->next_;
    return child;
}

Control* Control::child(std::string_view name) const {
    for (Control* child = first_; child; child = child->next_)
        if (child->name() == name) return child;
    return nullptr;
}

int Control::index() const {
    int index = 0;
    // Without a parent the sibling pointers belong to the loose list, so they are not followed and
    // the index is 0.
    for (const Control* before = parent_ ? previous_ : nullptr; before; before = before->previous_) ++index;
    return index;
}

std::vector<Control*> Control::children() const {
    std::vector<Control*> list;
    list.reserve(static_cast<size_t>(child_count_));
    for (Control* child = first_; child; child = child->next_) list.push_back(child);
    return list;
}

bool Control::is_within(const Control* ancestor) const {
    for (const Control* control = this; control; control = control->parent_)
        if (control == ancestor) return true;
    return false;
}

Control* Control::set_name(std::string name) {
    extras().name = std::move(name);
    return this;
}

const std::string& Control::name() const {
    static const std::string none;
    return extras_ ? extras_->name : none;
}

// The whole subtree stands in the tree before the first hook runs; hooks may add and remove controls.
void Control::enter() {
    const std::vector<Control*> subtree = all_controls(*this);
    for (Control* control : subtree) control->in_tree_ = true;
    for (Control* control : subtree) {
        // An earlier hook may have taken this control out again, or have entered it already
        // through an insertion of its own.
        if (!control->in_tree_ || control->entered_) continue;
        // Set before the hook runs, so that an enter() started from within the hook does not
        // announce this control twice.
        control->entered_ = true;
        if (control->sees_window_pointers_) Stage::current()->input.watch(control);
        control->entered();
        // entered() may have removed the control, so its place in the tree is tested once more.
        if (control->in_tree_ && control->extras_ && control->extras_->hooks) control->extras_->hooks->entered.emit();
    }
}

void Control::leave() {
    const std::vector<Control*> subtree = all_controls(*this);
    // The whole subtree is marked as outside, and its waiting calls and kept connections are
    // dropped, before the first hook runs.
    for (Control* control : subtree) {
        control->in_tree_ = false;
        if (control->has_calls_ && Stage::current()) Stage::current()->time.drop(control);
        control->has_calls_ = false;
        if (control->extras_) control->extras_->connections.clear();
    }
    if (Stage::current()) Stage::current()->input.forget(this);
    for (Control* control : subtree) {
        // A control that an earlier hook put back is passed over. As entered_ is still set,
        // enter() skipped it too, and it hears of neither change.
        if (!control->entered_ || control->in_tree_) continue;
        control->entered_ = false;
        control->left();
        if (control->extras_ && control->extras_->hooks) control->extras_->hooks->left.emit();
    }
}

// --- Looks ---

Control* Control::set_visible(bool visible) {
    if (visible_ == visible) return this;
    // Asked for while the old state still holds: once visible_ is false, redraw() would find the
    // control hidden and do nothing.
    redraw();
    visible_ = visible;
    if (parent_) parent_->relayout();
    if (!visible && in_tree_) Stage::current()->input.forget(this);
    visibility_changed();
    if (extras_ && extras_->hooks) extras_->hooks->visibility_changed.emit();
    return this;
}

bool Control::visible_in_tree() const {
    if (!in_tree_) return false;
    for (const Control* control = this; control; control = control->parent_)
        if (!control->visible_) return false;
    return true;
}

Control* Control::set_opacity(double opacity) {
    // The default of 1 on a control without extras returns here and creates none.
    if (opacity == this->opacity()) return this;
    extras().opacity = static_cast<float>(opacity);
    redraw();
    return this;
}

Control* Control::set_tint(Colour tint) {
    extras().tint = tint;
    redraw();
    return this;
}

Control* Control::set_scale(Vec2 scale) {
    extras().scale = scale;
    redraw();
    return this;
}

Control* Control::set_turn(double angle) {
    extras().turn = angle;
    redraw();
    return this;
}

Control* Control::set_pivot(Vec2 fractions) {
    extras().pivot = fractions;
    redraw();
    return this;
}

double Control::opacity() const { return extras_ ? static_cast<double>(extras_->opacity) : 1.0; }
Vec2 Control::scale() const { return extras_ ? extras_->scale : Vec2{1, 1}; }
double Control::turn() const { return extras_ ? extras_->turn : 0; }

void Control::redraw() const {
    Stage* stage = Stage::current();
    // The cheap test for a pending request comes before the walk up through the ancestors.
    if (stage && !stage->redraw_asked() && visible_in_tree()) stage->ask_redraw();
}

void Control::draw_tree(Canvas& canvas) {
    // Shadows reach this far beyond the rectangle.
    constexpr double SHADOW_REACH = 40;
    const Extras* extras = extras_.get();
    if (!visible_ || (extras && extras->opacity <= 0)) return;
    const bool in_place = !extras || extras->stands_in_place();
    // The rectangle tells where a control is drawn only if its extras leave it in place, and its
    // children may reach outside unless it clips them. Otherwise it is drawn without this test.
    if (in_place && (clips_ || !sticks_out_) && !canvas.sees(rect_.grown(SHADOW_REACH))) return;
    const auto moved = canvas.move(rect_.position());
    if (!extras || extras->plain_look()) {
        draw_content(canvas);
        return;
    }
    // Opacity is multiplied into the alpha of the tint, and the children are drawn under the same
    // tint.
    const auto tinted = canvas.tint(extras->tint * Colour{1, 1, 1, extras->opacity});
    // The pivot is given in fractions of the size: 0.5, 0.5 on a control of 200 by 100 turns it
    // about 100, 50.
    const auto turned =
        canvas.turn({rect_.w * extras->pivot.x, rect_.h * extras->pivot.y}, extras->turn, extras->scale);
    draw_content(canvas);
}

void Control::draw_content(Canvas& canvas) {
    if (clips_) {
        const auto clipped = canvas.clip(clip_area());
        draw(canvas);
        for (Control* child = first_; child; child = child->next_) child->draw_tree(canvas);
        return;
    }
    // Children come after their parent and in sibling order, so later ones cover earlier ones.
    draw(canvas);
    for (Control* child = first_; child; child = child->next_) child->draw_tree(canvas);
}

// --- Input and time ---

Control* Control::set_filter(PointerFilter filter) {
    filter_ = filter;
    return this;
}

Control* Control::set_sees_window_pointers(bool sees) {
    sees_window_pointers_ = sees;
    if (in_tree_) Stage::current()->input.watch(this);
    return this;
}

void Control::count_updates(int by) {
    // updating_ counts the controls with updates on in a whole subtree, its root included, so a
    // change has to reach every ancestor.
    for (Control* control = this; control; control = control->parent_) control->updating_ += by;
}

Control* Control::set_updates(Updates updates) {
    // The count changes just when updates go from off to on or back; a switch between two active
    // modes leaves it alone.
    if ((updates_ != Updates::Off) != (updates != Updates::Off)) count_updates(updates == Updates::Off ? -1 : 1);
    updates_ = updates;
    return this;
}

void Control::later(std::function<void()> call) {
    // Without a stage the call is dropped, not run at once. Passing `this` as owner lets leave()
    // and the destructor cancel it.
    if (Stage* stage = Stage::current()) stage->time.later(std::move(call), this);
}

void Control::next_frame(std::function<void()> call) {
    if (Stage* stage = Stage::current()) stage->time.next_frame(std::move(call), this);
}

void Control::after(double seconds, std::function<void()> call) {
    if (Stage* stage = Stage::current()) stage->time.after(seconds, std::move(call), this);
}

// leave() empties this list, so a control that comes back into the tree has to make its
// connections again.
void Control::keep(Connection connection) { extras().connections.push_back(std::move(connection)); }

Control::Hooks& Control::hooks() {
    auto& hooks = extras().hooks;
    if (!hooks) hooks = std::make_unique<Hooks>();
    return *hooks;
}

} // namespace quorvane
