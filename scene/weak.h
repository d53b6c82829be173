// Handles to controls: a weak one tells whether its control still exists, an owning one keeps a control without parent.
#pragma once

#include <utility>

namespace quorvane {

class Control;

// Outlives the control for as long as a weak handle looks at it.
struct WeakLife {
    Control* control;
    int handles;
};

class WeakBase {
  public:
    WeakBase() = default;
    explicit WeakBase(Control* control);
    WeakBase(const WeakBase& other) : life_(other.life_) {
        if (life_) ++life_->handles;
    }
    WeakBase(WeakBase&& other) noexcept : life_(std::exchange(other.life_, nullptr)) {}
    WeakBase& operator=(WeakBase other) noexcept {
        std::swap(life_, other.life_);
        return *this;
    }
    ~WeakBase() {
        if (life_ && --life_->handles == 0 && !life_->control) delete life_;
    }

  protected:
    Control* control() const { return life_ ? life_->control : nullptr; }

  private:
    WeakLife* life_ = nullptr;
};

// Whoever remembers a control beyond the present call keeps one of these.
template <class T> class Weak : public WeakBase {
  public:
    Weak() = default;
    Weak(T* control) : WeakBase(control) {} // handles convert from pointers

    T* get() const { return static_cast<T*>(control()); }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return control() != nullptr; }
    bool operator==(const T* other) const { return get() == other; }
};

void set_kept(Control* control, bool kept);

// Keeps a control that has no parent. Afterwards the control belongs to its parent, or is destroyed with the frame.
template <class T> class Keep {
  public:
    Keep() = default;
    explicit Keep(T* control) : control_(control) { set_kept(control, true); }
    Keep(Keep&& other) noexcept : control_(std::exchange(other.control_, Weak<T>())) {}
    Keep& operator=(Keep&& other) noexcept {
        std::swap(control_, other.control_);
        return *this;
    }
    ~Keep() {
        if (control_) set_kept(control_.get(), false);
    }

    T* get() const { return control_.get(); }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    explicit operator bool() const { return get() != nullptr; }

  private:
    Weak<T> control_;
};

} // namespace quorvane
