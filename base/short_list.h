// A short list of fixed capacity that can stand in a constant table.
#pragma once

#include <cstddef>
#include <initializer_list>

namespace quorvane {

template <class T, size_t CAPACITY> class ShortList {
  public:
    constexpr ShortList() = default;
    constexpr ShortList(std::initializer_list<T> items) {
        // In a constant table a list that is too long does not compile.
        for (const T& item : items) items_[size_++] = item;
    }

    constexpr void add(const T& item) { items_[size_++] = item; }

    constexpr size_t size() const { return size_; }
    constexpr bool empty() const { return size_ == 0; }
    constexpr const T& operator[](size_t i) const { return items_[i]; }
    constexpr const T* begin() const { return items_; }
    constexpr const T* end() const { return items_ + size_; }
    constexpr bool contains(const T& wanted) const {
        for (const T& item : *this)
            if (item == wanted) return true;
        return false;
    }

  private:
    T items_[CAPACITY]{};
    size_t size_ = 0;
};

} // namespace quorvane
