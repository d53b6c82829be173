// What a slot may hold and how its line is called.
#include "base/text.h"
#include "catalogue/db.h"
#include "simulation/business/digital.h"
#include "simulation/business/films.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/state/business_state.h"

#include <algorithm>

namespace quorvane {

namespace {

struct Menu {
    std::string_view type; // the buildings whose lines these are
    LineText (*text_of)(std::string_view id);
};

template <const auto& TABLE> LineText text_in(std::string_view id) { return {TABLE[id].name, TABLE[id].desc}; }

// In the order in which they are asked: some ids stand in two of them.
constexpr Menu MENUS[] = {
    {"ai_lab", text_in<Db::AI_MODELS>},
    {"social", text_in<Db::SOCIAL_FEEDS>},
    {"casino", text_in<Db::CASINO_FLOORS>},
    {"bank", text_in<Db::BANK_DESKS>},
    {"cafe", text_in<Db::CAFE_MENU>},
    {"restaurant", text_in<Db::RESTAURANT_MENU>},
    {"spa", text_in<Db::SPA_MENU>},
    {"gym", text_in<Db::GYM_MENU>},
    {"hospital", text_in<Db::HOSPITAL_MENU>},
    {"insurance", text_in<Db::INSURANCE_LINES>},
    {"fund", text_in<Db::FUND_MANDATES>},
    {"apartments", text_in<Db::APARTMENT_LEASES>},
    {"office", text_in<Db::OFFICE_LEASES>},
    {"housing", text_in<Db::HOUSING_LINES>},
    {"hotel", text_in<Db::HOTEL_ROOMS>},
    {"software", text_in<Db::SOFTWARE_PRODUCTS>},
    {"tv", text_in<Db::TV_SHOWS>},
};

std::string_view corporate_name(std::string_view id) {
    const size_t colon = id.find(':');
    if (colon == std::string_view::npos) return {};
    if (const auto& line = Db::CORP_LINES[id.substr(0, colon)][id]; !line.id.empty()) return line.name;
    for (const Db::CorpBook& book : Db::CORP_LINES)
        if (book.has(id)) return book[id].name;
    return {};
}

} // namespace

LineText line_text(std::string_view building_type, std::string_view id) {
    for (const Menu& menu : MENUS)
        if (menu.type == building_type) return menu.text_of(id);
    const Db::CorpLine& line = Db::CORP_LINES[building_type][id];
    return {line.name, line.desc};
}

std::vector<std::string> assignable_for(const Game& game, const Unit& unit) {
    std::vector<std::string> menu;
    if (unit.type == "cinema")
        for (const Film* film : live_films(game)) menu.push_back(film->id);
    if (unit.type == "agency") {
        for (const int product : _shelf_products(game))
            menu.push_back(fill("%s%s", HOUSE_ACCOUNT, game.products[product].id));
        for (const Rival& rival : game.rivals) menu.push_back(fill("%s%s", CLIENT_ACCOUNT, rival.name));
    }
    for (const std::string_view id : Db::assignable(game.products, unit.type)) {
        const int product = game.products.find(id);
        const bool on_offer = product_unlocked(game, product) && product_ready(game, product);
        if (product < 0 || on_offer || unit.type == "lab") menu.emplace_back(id);
    }
    return menu;
}

std::string slot_label(const Game& game, std::string_view id, std::string_view building_type) {
    if (id.empty()) return "Empty";
    if (const auto name = line_text(building_type, id).name; !name.empty()) return std::string(name);
    if (const int product = game.products.find(id); product >= 0) return std::string(Db::pname(game.products, product));
    for (const Menu& menu : MENUS)
        if (const auto name = menu.text_of(id).name; !name.empty()) return std::string(name);
    if (const auto name = corporate_name(id); !name.empty()) return std::string(name);
    if (id.starts_with("film:")) {
        const Film* film = film_by_id(game, id);
        return film ? film->name : "Dark screen";
    }
    if (const auto product = account_of(HOUSE_ACCOUNT, id); !product.empty())
        return fill("House  ·  %s", Db::pname(game.products, game.products.find(product)));
    if (const auto client = account_of(CLIENT_ACCOUNT, id); !client.empty()) return fill("Client  ·  %s", client);
    return std::string(id);
}

} // namespace quorvane
