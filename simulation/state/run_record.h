// What the parts of a run share. Each part is a struct of its own with its saved fields beneath; what a run needs but
// no save holds stands in structs without any.
#pragma once

#include "base/fields.h"

#include <map>
#include <optional>
#include <string>

namespace quorvane {

// From a name or id to a month count.
using MonthMarks = std::map<std::string, int>;

// A record that may be absent stands in the file as {} then.
template <class T> struct MaybeEmpty {
    std::optional<T>& record;

    static void write(JsonWriter& out, const MaybeEmpty& value) {
        if (value.record) return FieldWriter::write(out, *value.record);
        out.open('{');
        out.close('}');
    }
    static void read(const Json& from, MaybeEmpty& value, ReadState& state) {
        value.record.reset();
        if (from.is_object() && from.members().empty()) return;
        FieldReader::read(from, value.record.emplace(), state);
    }
};

} // namespace quorvane
