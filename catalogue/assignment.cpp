#include "catalogue/assignment.h"

#include "catalogue/corporate.h"
#include "catalogue/digital.h"
#include "catalogue/people.h"
#include "catalogue/property.h"
#include "catalogue/venues.h"

namespace quorvane::Db {

namespace {

struct SlotMenu {
    std::string_view id; // the building type
    const std::span<const std::string_view>* order = nullptr;
};

constexpr SlotMenu SLOT_MENU_ROWS[] = {
    {"hq", &EXECUTIVE_ORDER},
    {"ai_lab", &AI_MODEL_ORDER},
    {"social", &SOCIAL_FEED_ORDER},
    {"software", &SOFTWARE_ORDER},
    {"tv", &TV_SHOW_ORDER},
    {"casino", &CASINO_FLOOR_ORDER},
    {"cafe", &CAFE_MENU_ORDER},
    {"restaurant", &RESTAURANT_MENU_ORDER},
    {"spa", &SPA_MENU_ORDER},
    {"gym", &GYM_MENU_ORDER},
    {"hospital", &HOSPITAL_MENU_ORDER},
    {"bank", &BANK_DESK_ORDER},
    {"insurance", &INSURANCE_LINE_ORDER},
    {"fund", &FUND_MANDATE_ORDER},
    {"apartments", &APARTMENT_LEASE_ORDER},
    {"office", &OFFICE_LEASE_ORDER},
    {"housing", &HOUSING_LINE_ORDER},
    {"hotel", &HOTEL_ROOM_ORDER},
};
constinit const Table<SlotMenu> SLOT_MENUS{SLOT_MENU_ROWS};

} // namespace

std::span<const std::string_view> assignable(const ProductIndex& products, std::string_view type) {
    if (type == "farm" || type == "smallholding") return products.by_source("farm").ids();
    if (type == "mine") return products.by_source("mine").ids();
    if (type == "factory" || type == "workshop") return products.by_source("factory").ids();
    if (type == "store" || type == "shop" || type == "mall") return products.retail_ids().ids();
    if (type == "supermarket") return products.supermarket_ids().ids();
    if (type == "pharmacy") return products.pharmacy_ids().ids();
    if (type == "dealer") return products.by_cat("Auto").ids();
    if (type == "lab") return products.all_ids().ids();
    if (const SlotMenu& menu = SLOT_MENUS[type]; menu.order) return *menu.order;
    const auto& lines = CORP_LINE_ORDER[type].lines;
    return {lines.begin(), lines.size()};
}

const Table<WellnessRoom>& wellness_menu(std::string_view type) {
    static constinit const Table<WellnessRoom> none{{}};
    if (type == "spa") return SPA_MENU;
    if (type == "gym") return GYM_MENU;
    if (type == "hospital") return HOSPITAL_MENU;
    return none;
}

} // namespace quorvane::Db
