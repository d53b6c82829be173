// Small types that keep a text id together with what it means inside the month, so that the two cannot part.
#pragma once

#include "base/fields.h"
#include "catalogue/buildings.h"
#include "catalogue/products.h"

#include <cassert>
#include <string>
#include <string_view>

namespace quorvane {

// What a slot works on: a product, a post, a dish, a lease, a film, an account; "" is an empty slot. Where the text
// names a product of the run, its position stands beside it.
class Line {
  public:
    Line() = default;

    // The id may be this line's own.
    void set(const Db::ProductIndex& products, std::string_view id) {
        product_ = products.find(id);
        id_ = id;
    }
    void clear() {
        id_.clear();
        product_ = Db::NO_PRODUCT;
    }

    const std::string& id() const { return id_; }
    int product() const { return product_; }
    bool empty() const { return id_.empty(); }
    bool operator==(std::string_view id) const { return id_ == id; }

    // A save holds the text alone; the loader then calls `set` with the run's index.
    static void write(JsonWriter& out, const Line& line) { out.text(line.id_); }
    static void read(const Json& from, Line& line, ReadState& state) {
        state.expect(from.is_text());
        line.id_ = from.text();
        line.product_ = Db::NO_PRODUCT;
    }

  private:
    std::string id_;
    int product_ = Db::NO_PRODUCT;
};

// A unit's building type with what the month asks of it at hand.
class BuildingType {
  public:
    BuildingType();
    BuildingType(std::string_view id);
    BuildingType(const char* id) : BuildingType(std::string_view(id)) {}

    const std::string& id() const { return id_; }
    operator std::string_view() const { return id_; }
    const Db::BuildingSpec& spec() const { return spec_ ? *spec_ : Db::BUILDINGS[""]; }
    // In the catalogue's list; -1 for a type that it lacks.
    int position() const { return position_; }
    Db::Kind kind() const { return kind_; }
    bool is(std::initializer_list<Db::Kind> kinds) const { return std::ranges::find(kinds, kind_) != kinds.end(); }
    bool retail() const { return kind_ == Db::Kind::SHOP; }
    bool producing() const { return kind_ == Db::Kind::MAKER; }
    // Dollars of goods that a slot makes in a month, or that a shelf sells at most.
    double slot_value() const { return slot_value_; }
    // With a type that the catalogue has: a misspelt one would never match, and nobody would notice.
    bool operator==(std::string_view id) const {
        assert(id_ == id || Db::BUILDINGS.has(id));
        return id_ == id;
    }

    static void write(JsonWriter& out, const BuildingType& type) { out.text(type.id_); }
    static void read(const Json& from, BuildingType& type, ReadState& state) {
        state.expect(from.is_text());
        type = BuildingType(from.text());
    }

  private:
    std::string id_;
    int position_ = -1;
    const Db::BuildingSpec* spec_ = nullptr;
    Db::Kind kind_ = Db::Kind::NONE;
    double slot_value_;
};

} // namespace quorvane
