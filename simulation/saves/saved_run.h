// The version of a save, and a company's keys by product. All others stand beneath their records in
// `simulation/state/`.
#pragma once

#include "simulation/state/game.h"

#include <optional>

namespace quorvane {

inline constexpr int OLDEST_SAVE = 4;  // that still loads
inline constexpr int SAVE_VERSION = 4; // as saves are written; a newer one would lose what this game does not know
inline constexpr int CATALOGUE_REV = 2;

// A list by product stands in the file as a map from product ids. An entry that the file lacks keeps its value, and one
// whose product this run does not know is passed over.
template <class T> struct ByProduct {
    const Db::ProductIndex& products;
    std::vector<T>& list;

    static void write(JsonWriter& out, const ByProduct& map) {
        out.open('{');
        for (const int product : map.products.all_ids()) {
            out.key(map.products[product].id);
            write_entry(out, map.list[static_cast<size_t>(product)]);
        }
        out.close('}');
    }
    static void read(const Json& from, ByProduct& map, ReadState& state) {
        state.expect(from.is_object());
        int expected = 0;
        for (const auto& [key, value] : from.members()) {
            // Entries mostly stand in the order of the index.
            const int product = map.products[expected].id == key ? expected : map.products.find(key);
            if (product == Db::NO_PRODUCT || value.is_null()) continue;
            expected = product + 1;
            read_entry(value, map.list[static_cast<size_t>(product)], state);
        }
    }

  private:
    static void write_entry(JsonWriter& out, char flag) { FieldWriter::write(out, flag != 0); }
    template <class Entry> static void write_entry(JsonWriter& out, const Entry& entry) {
        FieldWriter::write(out, entry);
    }
    static void read_entry(const Json& from, char& flag, ReadState& state) {
        bool read = flag != 0;
        FieldReader::read(from, read, state);
        flag = read;
    }
    template <class Entry> static void read_entry(const Json& from, Entry& entry, ReadState& state) {
        FieldReader::read(from, entry, state);
    }
};

struct SavedCompany {
    const Db::ProductIndex& products;
    Company& co;
};
template <class Fields> void fields(Fields& f, SavedCompany& saved) {
    Company& co = saved.co;
    const auto by_product = [&]<class T>(const char* key, std::vector<T>& list) {
        ByProduct<T> map{saved.products, list};
        f(key, map);
    };
    fields(f, co);
    by_product("stock", co.stock);
    by_product("tech", co.tech);
    by_product("brand", co.brand);
    by_product("ad_budget", co.ad_budget);
    by_product("ad_manual", co.ad_manual);
    by_product("auto_buy", co.auto_buy);
    by_product("auto_sell", co.auto_sell);
}

} // namespace quorvane
