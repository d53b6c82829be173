// A constant table whose rows are looked up by id: the rows keep their stored order, a lookup costs one hash, and an
// unknown id gives an empty row, never a failure.
#pragma once

#include <array>
#include <span>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace quorvane {

// The ids of a table's rows in stored order, and where each stands. The tables of all kinds of rows share its code.
class TableIndex {
  public:
    TableIndex();
    void add(std::string_view id);
    int find(std::string_view id) const; // -1 when it is unknown
    std::span<const std::string_view> ids() const { return ids_; }

  private:
    std::unordered_map<std::string_view, int> positions_;
    std::vector<std::string_view> ids_;
};

// The field that holds a row's id; a row that calls it otherwise says so by an overload beside its struct.
template <class Row> constexpr std::string_view row_id(const Row& row) { return row.id; }

template <class Row> class Table {
  public:
    constexpr explicit Table(std::span<const Row> rows) : rows_(rows) {}

    const Row& operator[](std::string_view id) const {
        const int at = index(id);
        return at < 0 ? empty_row() : rows_[static_cast<size_t>(at)];
    }
    // The row's position in stored order, or -1.
    int index(std::string_view id) const { return lookup().find(id); }
    bool has(std::string_view id) const { return index(id) >= 0; }
    // The row of `id`, or the row of `fallback` where there is none.
    const Row& row_or(std::string_view id, std::string_view fallback) const {
        const int at = index(id);
        return at < 0 ? (*this)[fallback] : rows_[static_cast<size_t>(at)];
    }

    // In stored order.
    std::span<const std::string_view> ids() const { return lookup().ids(); }

    const Row& at(size_t position) const { return rows_[position]; }
    constexpr size_t size() const { return rows_.size(); }
    constexpr auto begin() const { return rows_.begin(); }
    constexpr auto end() const { return rows_.end(); }
    constexpr std::span<const Row> rows() const { return rows_; }

  private:
    static const Row& empty_row() {
        static const Row row{};
        return row;
    }

    const TableIndex& lookup() const {
        if (!lookup_) {
            lookup_ = new TableIndex;
            for (const Row& row : rows_) lookup_->add(row_id(row));
        }
        return *lookup_;
    }

    std::span<const Row> rows_;
    // Made on the first lookup and kept as long as the program, so that a table is a constant without start-up.
    mutable TableIndex* lookup_ = nullptr;
};

// The ids of a table's rows in stored order, for the lists that are offered in that order.
template <class Row, size_t N> constexpr std::array<std::string_view, N> ids_of(const Row (&rows)[N]) {
    std::array<std::string_view, N> ids;
    for (size_t i = 0; i < N; ++i) ids[i] = row_id(rows[i]);
    return ids;
}

} // namespace quorvane
