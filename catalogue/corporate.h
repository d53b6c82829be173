// The business lines of the corporate building types: each type earns through a book of three lines of its own.
#pragma once

#include "base/short_list.h"
#include "base/table.h"

namespace quorvane::Db {

struct CorpLine {
    std::string_view id;
    std::string_view name;
    double gross = 0; // turnover a month as a share of the type's base revenue
    double cost = 0;  // running cost, on the same basis
    double beta = 0;  // how hard a weak economy bites into the turnover
    std::string_view desc;
};

// A line id is unique within its book only, so a slot's line is always looked up in the book of its unit's own type.
struct CorpBook {
    std::string_view id; // the building type
    ShortList<CorpLine, 3> lines;

    // An empty row for an id that is not in this book.
    const CorpLine& operator[](std::string_view line_id) const;
    bool has(std::string_view line_id) const { return !(*this)[line_id].id.empty(); }
};

struct CorpOrder {
    std::string_view id; // the building type
    ShortList<std::string_view, 3> lines;
};

// A building type is corporate exactly when it has a book.
extern const Table<CorpBook> CORP_LINES;
// The ids of each book in the order in which desks are offered and filled.
extern const Table<CorpOrder> CORP_LINE_ORDER;

// The share of a line's gross that a downturn takes is its beta times the economic stress times the bite, at most the
// max.
inline constexpr double CORP_BETA_BITE = 6.0;
inline constexpr double CORP_BETA_MAX = 0.35;
// Each further desk of one building that runs the same line earns this share of the desk before it.
inline constexpr double CORP_DUP_FALLOFF = 0.6;

} // namespace quorvane::Db
