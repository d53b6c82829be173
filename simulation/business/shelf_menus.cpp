// What a slot may hold, which of it earns most, and how its line is called.
#include "base/text.h"
#include "catalogue/db.h"
#include "simulation/business/digital.h"
#include "simulation/business/films.h"
#include "simulation/business/goods.h"
#include "simulation/business/inventions.h"
#include "simulation/business/retail.h"
#include "simulation/business/shelves.h"
#include "simulation/business/unlocks.h"
#include "simulation/state/business_state.h"
#include "simulation/world/world.h"

namespace quorvane {

namespace {

// Executives are called by their names, so their posts have no text here.
LineText text_of(const Db::BuildingSpec& type, std::string_view id) {
    if (type.kind == Db::Kind::HEAD_OFFICE) return {};
    return std::visit(
        [id](auto menu) -> LineText {
            // The lambda is compiled for every kind of menu that `picks` can hold. Those whose
            // entries have no description take the other branch, which gives an empty name, and
            // callers read that as not found.
            if constexpr (requires { (*menu)[id].desc; })
                return {(*menu)[id].name, (*menu)[id].desc};
            else
                return {};
        },
        type.picks);
}

std::string_view corporate_name(std::string_view id) {
    const size_t colon = id.find(':');
    if (colon == std::string_view::npos) return {};
    // The part before the colon names the book to try first. If that book lacks the id, all books
    // are searched, so a line is still named when its prefix is not its book.
    if (const auto& line = Db::CORP_LINES[id.substr(0, colon)][id]; !line.id.empty()) return line.name;
    for (const Db::CorpBook& book : Db::CORP_LINES)
        if (book.has(id)) return book[id].name;
    return {};
}

// Whether a shelf would sell something that no other shelf of its shop has. It stays empty where the company neither
// buys a product nor makes it, as with a new design.
bool worth_a_shelf(const Game& game, const Unit& shop, int slot, int product) {
    // The slot being filled is left out, so that the product it already holds does not count
    // against itself.
    for (int other = 0; other < std::ssize(shop.slots); ++other)
        if (other != slot && shop.slots[static_cast<size_t>(other)].product.product() == product) return false;
    return game.player().auto_buy[static_cast<size_t>(product)] ||
           product_sales(game, game.products[product].id).made > 0;
}

} // namespace

LineText line_text(std::string_view building_type, std::string_view id) {
    // The building's own menu goes first and the corporate book second. If neither knows the id,
    // the name comes back empty, which `slot_label` takes as a sign to look further.
    if (const LineText text = text_of(Db::BUILDINGS[building_type], id); !text.name.empty()) return text;
    const Db::CorpLine& line = Db::CORP_LINES[building_type][id];
    return {line.name, line.desc};
}

std::vector<std::string> assignable_for(const Game& game, const Unit& unit) {
    std::vector<std::string> menu;
    if (unit.type.kind() == Db::Kind::CINEMA)
        for (const Film* film : live_films(game)) menu.push_back(film->id);
    if (unit.type.kind() == Db::Kind::AGENCY) {
        for (const int product : shelf_products(game))
            menu.push_back(fill("%s%s", HOUSE_ACCOUNT, game.products[product].id));
        for (const Rival& rival : game.rivals) menu.push_back(fill("%s%s", CLIENT_ACCOUNT, rival.name));
    }
    for (const std::string_view id : Db::assignable(game.products, unit.type)) {
        const int product = game.products.find(id);
        const bool on_offer = product_unlocked(game, product) && product_ready(game, product);
        // Ids that are no products at all, with a negative position, are let through. Products
        // must be both unlocked and ready, except in a lab, which may work on any of them.
        if (product < 0 || on_offer || unit.type.kind() == Db::Kind::LAB) menu.emplace_back(id);
    }
    return menu;
}

std::vector<int> locked_for(const Game& game, const Unit& unit) {
    std::vector<int> locked;
    // A lab is offered every product on its menu by `assignable_for`, so nothing is locked for it.
    if (unit.type.kind() == Db::Kind::LAB) return locked;
    // A product that is unlocked but not yet ready appears in neither this list nor the menu of
    // other units.
    for (const std::string_view id : Db::assignable(game.products, unit.type))
        if (const int product = game.products.find(id); product >= 0 && !product_unlocked(game, product))
            locked.push_back(product);
    return locked;
}

int best_goods(const Game& game, const Unit& unit, int slot) {
    const bool shop = unit.type.retail();
    if (!shop && !unit.type.producing()) return Db::NO_PRODUCT;
    const int city = city_of_plot(game, unit.plot);
    int best = Db::NO_PRODUCT;
    double most = 0;
    for (const std::string& id : assignable_for(game, unit)) {
        const int product = game.products.find(id);
        if (shop && !worth_a_shelf(game, unit, slot, product)) continue;
        // A shop ranks products by what the whole city spends on them in all shops, not by its own
        // profit. A maker ranks them by margin, and its city plays no part.
        const double earns = shop ? shoppers_spend(game, city, product) : making_margin(game, product);
        // The first candidate is taken even if it earns nothing or loses; later ones must earn
        // strictly more. Margins of -5, -2 and -2 pick the second. `Db::NO_PRODUCT` comes back
        // only if no candidate was left.
        if (best != Db::NO_PRODUCT && earns <= most) continue;
        best = product;
        most = earns;
    }
    return best;
}

// Tries the sources from the most specific to the loosest: the given building's own lines,
// products, the menus of all building types, corporate books, films and agency accounts. The first
// name found wins, so changing the order can change the label of an id that several of them know.
std::string slot_label(const Game& game, std::string_view id, std::string_view building_type) {
    if (id.empty()) return "Empty";
    if (const auto name = line_text(building_type, id).name; !name.empty()) return std::string(name);
    if (const int product = game.products.find(id); product >= 0) return std::string(Db::pname(game.products, product));
    for (const Db::BuildingSpec& type : Db::BUILDINGS)
        if (const auto name = text_of(type, id).name; !name.empty()) return std::string(name);
    if (const auto name = corporate_name(id); !name.empty()) return std::string(name);
    if (id.starts_with("film:")) {
        const Film* film = film_by_id(game, id);
        // The slot may still hold the id of a film that can no longer be found.
        return film ? film->name : "Dark screen";
    }
    if (const auto product = account_of(HOUSE_ACCOUNT, id); !product.empty())
        return fill("House  ·  %s", Db::pname(game.products, game.products.find(product)));
    if (const auto client = account_of(CLIENT_ACCOUNT, id); !client.empty()) return fill("Client  ·  %s", client);
    // An id that nothing above knows is shown as it is, so the label is not blank.
    return std::string(id);
}

} // namespace quorvane
