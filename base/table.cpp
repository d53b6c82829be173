/*
 * The index keeps views of the ids, so their characters must outlive it.
 */
#include "base/table.h"

namespace quorvane {

TableIndex::TableIndex() = default;

void TableIndex::add(std::string_view id) {
    // For a repeated id the first position stays.
    positions_.emplace(id, static_cast<int>(ids_.size()));
    ids_.push_back(id);
}

int TableIndex::find(std::string_view id) const {
    const auto found = positions_.find(id);
    return found == positions_.end() ? -1 : found->second;
}

} // namespace quorvane
