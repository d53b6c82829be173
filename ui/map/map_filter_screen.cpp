// Picks the building types and owners that the map spotlights. The choice itself belongs to the map.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "simulation/state/game.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/map/map_screen.h"

namespace quorvane {

namespace {

// Keeps no choice of its own. Each chip adds or removes a key in one of the map's two filter sets
// through ms, and the page is then refreshed so that the chips, the count and the clear button
// agree with the sets.
class MapFilterScreen : public Screen {
  public:
    MapFilterScreen(Shell& shell, MapScreen& map_screen) : Screen(shell), ms(map_screen) {}

    void refresh() override {
        const int offset = begin_rebuild();
        begin_head();
        add_header();

        // On a phone the many types stand last, so that free land is found on the first screen.
        add_owners();
        // Just one of the two calls runs. In a single column the button follows the owners, so the
        // player need not scroll past all the types to reach it.
        if (!two_columns()) add_way_to_map();
        add_types();
        if (two_columns()) add_way_to_map();
        end_rebuild(offset);
    }

  private:
    void add_header() {
        Column* card = add_card();
        // Both numbers count businesses, not plots. Without a filter they are equal; as soon as
        // one business fades, say 12 of 40 shown, the pill turns to the warning colour.
        const auto [shown, total] = ms.map->filter_counts();
        Row* row = card->add(Ui::hbox());
        row->add(Ui::back_button([this] { shell.pop_screen(); }));
        row->add(Ui::spacer());
        row->add(Ui::pill(fill("%d of %d shown", shown, total), shown == total ? Ui::ACCENT : Ui::WARN));
        card->add(Ui::title("Map filters"));
        card->add(Ui::wrap_label("Pick building types or owners to spotlight on the map. Everything else fades back.",
                                 Ui::FONT_XS, Ui::FAINT));
        card->add(Ui::sell_button("Clear all filters", then_refresh([this] { ms._clear_filters(); }), true))
            ->set_disabled(!ms.map->filtering());
    }

    void add_types() {
        begin_rows();
        add_heading("Building type");
        const Names types = add_names(body, 4);
        for (const std::string_view type : Db::BUILD_ORDER) {
            const Db::BuildingSpec& spec = Db::BUILDINGS[type];
            // Only the label depends on the width; the key is the type's id in both layouts.
            types.add(choice(two_columns() ? spec.name : spec.short_name, ms.map->filter_types, type));
        }
    }

    void add_owners() {
        begin_beside();
        add_heading("Owner");
        Grid* owners = body->add(Ui::tiles(2, 270)); // their names are long
        owners->add(choice("You", ms.map->filter_owners, "you"));
        owners->add(choice("Empty land", ms.map->filter_owners, "empty"));
        // Starts at 1, so company 0 gets no chip by name. For companies and rivals the name is
        // both label and key, so it has to match what the map's owner_key gives for their plots.
        for (size_t i = 1; i < game.companies.size(); ++i)
            owners->add(choice(game.companies[i].name, ms.map->filter_owners, game.companies[i].name));
        for (const Rival& rival : game.rivals) owners->add(choice(rival.name, ms.map->filter_owners, rival.name));
    }

    void add_way_to_map() {
        body->add(Ui::primary_button("Show the map", [this] { shell.pop_screen(); }));
    }

    Button* choice(std::string_view name, std::set<std::string, std::less<>>& keys, std::string_view key) {
        // The key is copied, since the view may not outlive this call. The set is held by
        // reference because it belongs to the map, which stays alive under this page.
        const auto toggle = [this, &keys, key = std::string(key)] { ms._toggle_key(keys, key); };
        return Ui::chip(std::string(name), keys.contains(key), then_refresh(toggle));
    }

    MapScreen& ms; // stands below this page on the stack
};

} // namespace

Page* make_map_filter_screen(Shell& shell, MapScreen& map) { return make<MapFilterScreen>(shell, map); }

} // namespace quorvane
