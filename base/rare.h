// An optional value that most records lack. It lives outside the record, so that a walk over many records does not wade
// through room that is mostly empty. A copy copies the value.
#pragma once

#include "base/fields.h"

#include <memory>
#include <utility>

namespace quorvane {

template <class T> class Rare {
  public:
    Rare() = default;
    Rare(T value) : value_(std::make_unique<T>(std::move(value))) {}
    Rare(const Rare& other) : value_(other.value_ ? std::make_unique<T>(*other.value_) : nullptr) {}
    Rare(Rare&&) noexcept = default;
    Rare& operator=(Rare other) noexcept {
        value_ = std::move(other.value_);
        return *this;
    }
    ~Rare() = default;

    bool has_value() const { return value_ != nullptr; }
    explicit operator bool() const { return has_value(); }
    T& operator*() { return *value_; }
    const T& operator*() const { return *value_; }
    T* operator->() { return value_.get(); }
    const T* operator->() const { return value_.get(); }
    T value_or(T otherwise) const { return value_ ? *value_ : std::move(otherwise); }
    T& emplace() { return *(value_ = std::make_unique<T>()); }
    void reset() { value_.reset(); }

    static void read(const Json& from, Rare& value, ReadState& state) {
        state.take(sizeof(T));
        FieldReader::read(from, value.emplace(), state);
    }

  private:
    std::unique_ptr<T> value_;
};

} // namespace quorvane
