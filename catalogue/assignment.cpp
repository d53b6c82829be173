/*
 * Finds the ids that the slots of a building type may hold, chosen by the kind in its row. Shops,
 * makers and labs ask the product index, corporate types have their own lines, and the others use
 * the menu that the row points to.
 */
#include "catalogue/assignment.h"

#include "catalogue/buildings.h"
#include "catalogue/corporate.h"
#include "catalogue/digital.h"
#include "catalogue/people.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"

namespace quorvane::Db {

std::span<const std::string_view> assignable(const ProductIndex& products, std::string_view type) {
    const BuildingSpec& spec = BUILDINGS[type];
    switch (spec.kind) {
    case Kind::SHOP:
        return products.sold_by(type).ids();
    case Kind::MAKER:
        return products.by_source(spec.makes).ids();
    case Kind::LAB:
        return products.all_ids().ids();
    case Kind::CORPORATE: {
        const auto& lines = CORP_LINE_ORDER[type].lines;
        return {lines.begin(), lines.size()};
    }
    default:
        return std::visit(
            [](auto menu) -> std::span<const std::string_view> {
                // monostate marks a row without a menu and gives an empty span.
                if constexpr (std::is_same_v<decltype(menu), std::monostate>)
                    return {};
                else
                    return menu->ids();
            },
            spec.picks);
    }
}

const Table<WellnessRoom>& wellness_menu(std::string_view type) { return menu_of<WellnessRoom>(BUILDINGS[type]); }

} // namespace quorvane::Db
