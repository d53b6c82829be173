// The last few of something, the oldest first. One more replaces the oldest where it stands; nothing moves.
#pragma once

#include "base/fields.h"

#include <vector>

namespace quorvane {

// Up to MOST items are appended and `first_` stays 0. From then on the vector is a ring, and
// `first_` marks the oldest item.
template <class T, size_t MOST> class Recent {
  public:
    // With MOST at 3 and a, b, c held, pushing d overwrites slot 0 and moves `first_` to 1, so the
    // list reads b, c, d.
    T& push(T item) {
        if (items_.size() < MOST) return items_.emplace_back(std::move(item));
        T& oldest = items_[first_];
        first_ = (first_ + 1) % MOST;
        return oldest = std::move(item);
    }

    size_t size() const { return items_.size(); }
    bool empty() const { return items_.empty(); }
    // The list must not be empty here, for the remainder would divide by zero.
    const T& operator[](size_t i) const { return items_[(first_ + i) % items_.size()]; }
    const T& back() const { return (*this)[size() - 1]; }

    class Iterator {
      public:
        Iterator(const Recent& list, size_t at) : list_(&list), at_(at) {}
        const T& operator*() const { return (*list_)[at_]; }
        Iterator& operator++() {
            ++at_;
            return *this;
        }
        bool operator==(const Iterator& other) const { return at_ == other.at_; }

      private:
        const Recent* list_;
        size_t at_;
    };
    Iterator begin() const { return {*this, 0}; }
    Iterator end() const { return {*this, size()}; }

    // In a file it is a plain list.
    static void write(JsonWriter& out, const Recent& list) { FieldWriter::write_list(out, list); }
    static void read(const Json& from, Recent& list, ReadState& state) {
        std::vector<T> items;
        FieldReader::read(from, items, state);
        list = {};
        // Pushed one by one, so that a list longer than MOST keeps just its last items.
        for (T& item : items) list.push(std::move(item));
    }

  private:
    std::vector<T> items_;
    size_t first_ = 0;
};

} // namespace quorvane
