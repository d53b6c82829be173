// What a slot may hold and how its line is called.
#include "base/text.h"
#include "catalogue/db.h"
#include "simulation/films.h"
#include "simulation/fortune.h"
#include "simulation/slots.h"
#include "simulation/unlocks.h"

#include <algorithm>

namespace quorvane {

namespace {

// Pairs a building type with a plain function pointer, so that tables of different entry types can
// stand in one list.
struct LineNames {
    std::string_view type; // the buildings whose lines these are
    std::string_view (*name_of)(std::string_view id);
};

// The table is a template argument, which gives each instance the one signature that `LineNames`
// needs. Callers read an empty name as not found.
template <const auto& TABLE> std::string_view name_in(std::string_view id) { return TABLE[id].name; }

// In the order in which they are asked: some ids stand in two of them.
constexpr LineNames LINE_NAMES[] = {
    {"ai_lab", name_in<Db::AI_MODELS>},
    {"social", name_in<Db::SOCIAL_FEEDS>},
    {"casino", name_in<Db::CASINO_FLOORS>},
    {"bank", name_in<Db::BANK_DESKS>},
    {"cafe", name_in<Db::CAFE_MENU>},
    {"restaurant", name_in<Db::RESTAURANT_MENU>},
    {"spa", name_in<Db::SPA_MENU>},
    {"gym", name_in<Db::GYM_MENU>},
    {"hospital", name_in<Db::HOSPITAL_MENU>},
    {"insurance", name_in<Db::INSURANCE_LINES>},
    {"fund", name_in<Db::FUND_MANDATES>},
    {"apartments", name_in<Db::APARTMENT_LEASES>},
    {"office", name_in<Db::OFFICE_LEASES>},
    {"housing", name_in<Db::HOUSING_LINES>},
    {"hotel", name_in<Db::HOTEL_ROOMS>},
    {"software", name_in<Db::SOFTWARE_PRODUCTS>},
    {"tv", name_in<Db::TV_SHOWS>},
};

// The text before the colon picks a book, and the whole id, prefix included, is the key within it.
// When that book lacks the id, the first other book that has it gives the name; an id without a
// colon gets none.
std::string_view corporate_name(std::string_view id) {
    const size_t colon = id.find(':');
    if (colon == std::string_view::npos) return {};
    if (const auto& line = Db::CORP_LINES[id.substr(0, colon)][id]; !line.id.empty()) return line.name;
    for (const Db::CorpBook& book : Db::CORP_LINES)
        if (book.has(id)) return book[id].name;
    return {};
}

// A type outside the list is looked up among the corporate lines, by the type itself and not by
// the id's prefix.
std::string_view name_in_type(std::string_view type, std::string_view id) {
    for (const LineNames& names : LINE_NAMES)
        if (names.type == type) return names.name_of(id);
    return Db::CORP_LINES[type][id].name;
}

} // namespace

// Films or agency accounts come first, then the catalogue's ids for the type, in catalogue order.
std::vector<std::string> assignable_for(const Game& game, const Unit& unit) {
    std::vector<std::string> menu;
    if (unit.type == "cinema")
        for (const Film* film : live_films(game)) menu.push_back(film->id);
    if (unit.type == "agency") {
        for (const int product : _shelf_products(game))
            menu.push_back("house:" + std::string(game.products[product].id));
        for (const Rival& rival : game.rivals) menu.push_back("acct:" + rival.name);
    }
    for (const std::string_view id : Db::assignable(game.products, unit.type)) {
        const int product = game.products.find(id);
        const bool on_offer = product_unlocked(game, product) && product_ready(game, product);
        // Ids that are no products need no unlocking. A lab also lists products that are still
        // locked or not ready.
        if (product < 0 || on_offer || unit.type == "lab") menu.emplace_back(id);
    }
    return menu;
}

// The first match wins, so the order matters: the building's own lines come before products and
// other buildings' lines, because one id can have a name in several tables. An id that nothing
// matches is shown as it is.
std::string slot_label(const Game& game, std::string_view id, std::string_view building_type) {
    if (id.empty()) return "Empty";
    if (const auto name = name_in_type(building_type, id); !name.empty()) return std::string(name);
    if (const int product = game.products.find(id); product >= 0) return std::string(Db::pname(game.products, product));
    for (const LineNames& names : LINE_NAMES)
        if (const auto name = names.name_of(id); !name.empty()) return std::string(name);
    // Film, house and client ids have a colon too, so they pass through here and reach their own
    // branches only when no corporate line has them.
    if (const auto name = corporate_name(id); !name.empty()) return std::string(name);
    if (id.starts_with("film:")) {
        const Film* film = film_by_id(game, id);
        // A slot can still hold the id of a film that is no longer found.
        return film ? film->name : "Dark screen";
    }
    if (id.starts_with("house:"))
        return fill("House  ·  %s", Db::pname(game.products, game.products.find(id.substr(6))));
    if (id.starts_with("acct:")) return fill("Client  ·  %s", id.substr(5));
    return std::string(id);
}

} // namespace quorvane
