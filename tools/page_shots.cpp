/*
 * Draws pages of the game into PNG files. shoot_pages goes through the wanted pages, states,
 * widths and themes; for each combination, take founds a game, runs a shell over it, finds the
 * shot by its name, opens it, presses what was asked and writes the picture. A shot is a name with
 * a function that opens the page, and changes made through when wait for that opening. Each
 * picture has a game and a shell of its own; what carries over is the chosen data folder with its
 * files.
 */
#include "tools/page_shots.h"

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "image/codec.h"
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/creator/sponsors.h"
#include "simulation/events/events.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/goals/trophies.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/event_state.h"
#include "simulation/state/find.h"
#include "simulation/state/game.h"
#include "simulation/world/world.h"
#include "tools/known_games.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/map/map_screen.h"
#include "ui/run/setup_screen.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace quorvane {

namespace {

// An empty type matches any unit, so the first one is taken. The -1 for none goes on to the page
// as it is.
int first_unit(const Game& game, std::string_view type = {}) {
    for (const Unit& unit : game.player().units)
        if (type.empty() || unit.type == type) return unit.id;
    return -1;
}
// The house of a rival whose guest the founder can be.
int casino_firm(const Game& game) { // or -1, the player's own
    // The result is a position in rivals, so it holds only while that list keeps its order.
    const auto found = std::ranges::find(game.rivals, "casino", &Rival::kind);
    return found == game.rivals.end() ? -1 : static_cast<int>(found - game.rivals.begin());
}
// The first free plot, or the first of all in a city that is built up.
int free_plot(const Game& game) {
    const std::vector<int> free = free_plots(game);
    return free.empty() ? 0 : free.front();
}

// Args come from the maker and Values from the call, so the two may differ and convert on opening.
// The values are captured by copy because the shot outlives this call; a string_view among them
// must point to text that lives as long as the shot.
template <class... Args, class... Values>
Shot page(std::string_view name, Page* (*maker)(Shell&, Args...), Values... values) {
    return {name, [=](Main& shell) { shell.push_screen(maker(shell, values...)); }};
}
Shot tab(std::string_view name) {
    // The part before the first underscore names the tab: "city_tab" and "city_creator" both show
    // "city", so one tab can have several pictures.
    return {name, [=](Main& shell) { shell.show_tab(name.substr(0, name.find('_'))); }};
}

// The page in a state that the game is put into first.
Shot when(std::function<void(Game&)> prepare, Shot shot) {
    // The game is changed on opening, just before the page is made from it. Building the list
    // leaves it as it was.
    return {shot.page, [=](Main& shell) {
                prepare(shell.game);
                shot.open(shell);
            }};
}

// Both in keeping with the company's size
void owe_tax(Game& game) {
    // Cash of 400 million gives a profit of 40, drawings of 5 and gains of 2.5 million. Below 160
    // million in cash the floor holds and the profit is 16 million.
    const double profit = std::max(16e6, game.cash() / 10);
    const double drawn = profit / 8;
    const double gains = profit / 16;
    game.tax_due = TaxBill{.corp = tax_on_profit(profit).due,
                           .personal = tax_on_income(drawn).due + tax_on_gains(gains).due,
                           .profit = profit,
                           .drawn = drawn,
                           .gains = gains,
                           .year = game.year,
                           .month = game.month};
    game._tax_open = {{profit / 20, game.year - 1}};
    game.tax_heat = 0.4;
}
void be_audited(Game& game) {
    // Split evenly over the two years before this one: cash of 100 million gives 75 million, so
    // 37.5 for each. Below 40 million in cash the floor of 30 holds.
    const double kept = std::max(30e6, game.cash() * 0.75);
    game._tax_open = {{kept / 2, game.year - 2}, {kept / 2, game.year - 1}};
    game.tax_heat = 1; // nobody escapes then
    // Comes last, so that it finds the open years and the heat already set.
    _audit_check(game);
}

// A channel of some years: old pieces and new ones, one that lands and one in the making.
void keep_channel(Game& game) {
    // Turns a game in any state into a creator's run and replaces the channel and the contents
    // that it had.
    game.mode = "influencer";
    game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 1'400'000, .kit = {"camera"}};
    game.self_creator->notes = {{"short", 4}, {"video", 1}};
    _spawn_creators(game);
    const int now = game.months_elapsed;
    const PlanScore score{.reception = 7, .best = "The research", .worst = "The hook"};
    // Derives a piece from a few figures: an opening of 180,000 earns 25,714 and brings 2,250
    // fans. The views are the last of hist, which must not be empty. Initialisers run in order, so
    // hist.back() is read before hist is moved from.
    const auto piece = [&](std::string_view format, std::string_view topic, int age, double opening,
                           std::vector<double> hist) {
        return ContentPiece{.format = std::string(format),
                            .made = now - age,
                            .views = hist.back(),
                            .opening = opening,
                            .earned = opening / 7,
                            .topic = std::string(topic),
                            .plan = score,
                            .hist = std::move(hist),
                            .fans = opening / 80};
    };
    game.contents = {
        piece("podcast", "markets", 13, 90'000, {90'000, 77'000, 66'000, 57'000, 49'000}),
        piece("short", "reaction", 3, 1'500, {1'500, 900, 540, 320, 190'000}),
        piece("video", "playthrough", 4, 180'000, {180'000, 122'000, 83'000, 56'000, 38'500}),
        piece("stream", "speedrun", 0, 412'000, {412'000}),
        {.format = "documentary",
         .made = now + 4,
         .opening = 1,
         .topic = "expedition",
         .ready = now + 4,
         .state = "making"},
    };
    // By position in the list above: 1 is the short that leaps from 320 to 190,000, and 3 is the
    // stream made this month. A piece inserted before them would shift the marks.
    game.contents[1].viral = now;
    game.contents[3].seq = 1;
}

// Owns everything that can be bought, and has furnished the first home.
void collect(Game& game) {
    // The large purse is there for the purchases alone. The founder's former amount is put back
    // after them, so the pages do not show 1e14.
    const double purse = std::exchange(game.personal_cash, 1e14);
    buy_luxury(game, "home_keep"); // whose garage fills first
    for (const Db::LuxurySpec* piece : luxury_catalogue()) buy_luxury(game, piece->id);
    game.personal_cash = purse;
    double x = 0.1;
    for (const std::string& piece : furniture_unplaced(game)) {
        // x starts at 0.1 and grows by 0.09, so at most eleven pieces are placed and the rest stay
        // in storage.
        if (x > 1) break;
        place_furniture(game, "penthouse", piece);
        // Counts on place_furniture having just added its entry at the end of this home's list.
        DecorEntry& placed = game.home_decor["penthouse"].back();
        placed.x = x;
        // Scatters the pieces between 0.55 and 0.90: an x of 0.19 gives 1.33, which leaves 0.28
        // over, so y is 0.83.
        placed.y = std::fmod(x * 7, 0.35) + 0.55;
        x += 0.09;
    }
}

} // namespace

// Arguments such as the free plot or the first unit are looked up while the list is built, so it
// fits this game at this moment and has to be built again after the game changes. Names must be
// unique, since the search takes the first match.
std::vector<Shot> all_shots(const Game& game) {
    // Gives a literal the type string_view. It also allows text({}) for an empty one, whose type
    // page could not deduce from bare braces.
    const auto text = [](std::string_view value) { return value; };
    return {
        tab("city_tab"),
        tab("ops_tab"),
        tab("market_tab"),
        tab("founder_tab"),
        tab("finance_tab"),
        tab("stocks_tab"),
        tab("lab_tab"),
        {"setup_screen", [](Main& shell) { shell.show_setup(); }},
        {"setup_creator",
         [](Main& shell) {
             // Both choices are set before the screen is pushed, so it is first drawn with them.
             auto* setup = make<SetupScreen>(shell);
             setup->confirmed = true;
             setup->route = "influencer";
             shell.show_setup();
             shell.push_screen(setup);
         }},
        when(
            [](Game& g) {
                // These are real files in the data folder that take has chosen. They stay there
                // between runs, which is why a backup is made only when there is none yet.
                for (const int slot : {3, 0}) save_game(g, slot);
                name_slot(g, 3, "The one with the bakeries, second try");
                if (backups().empty()) backup_slot(3);
            },
            page("saves_screen", make_saves_screen, text("load"))),
        page("menu_screen", make_menu_screen),
        {"tutorial", [](Main& shell) { shell.start_tutorial(); }},
        page("end_screen", make_end_screen),
        when([](Game& g) { g.pending_event = PendingEvent{.id = "health_sweep", .scale = 0.2, .site = first_unit(g)}; },
             page("event_screen", make_event_screen, text("health_sweep"))),
        when(owe_tax, page("tax_screen", make_tax_screen)),
        when(be_audited, page("audit_screen", make_audit_screen)),
        page("milestone_screen", make_milestone_screen, text("worth_1b")),
        page("recap_screen", make_recap_screen, game.yearbooks.empty() ? Yearbook() : game.yearbooks.back()),
        page("crisis_screen", make_crisis_screen),
        page("map_screen", make_map_screen),
        {"map_filter_screen",
         [](Main& shell) {
             // The filter refers to this map screen, so the map is pushed first and lies beneath
             // it.
             auto* map = make<MapScreen>(shell);
             shell.push_screen(map);
             shell.push_screen(make_map_filter_screen(shell, *map));
         }},
        page("build_screen", make_build_screen, free_plot(game)),
        page("unit_screen", make_unit_screen, first_unit(game)),
        page("product_picker", make_product_picker, first_unit(game, "factory"), 0),
        {"slot_picker",
         [](Main& shell) {
             // The agency is built on opening and its id is known only then, so it cannot be
             // passed through page.
             const int agency = _build_free(shell.game, shell.game.player(), "agency", free_plot(shell.game));
             shell.push_screen(make_slot_picker(shell, agency, 0));
         }},
        page("product_screen", make_product_screen, text("bread")),
        page("story_screen", make_story_screen, text("timeline")),
        page("found_sub_screen", make_found_sub_screen),
        page("ad_budget_screen", make_ad_budget_screen, text("bread")),
        page("invent_screen", make_invent_screen),
        when([](Game& g) { _build_free(g, g.player(), "mall", free_plot(g)); },
             page("launch_screen", make_launch_screen, text({}))),
        page("rebrand_screen", make_rebrand_screen),
        when(
            [](Game& g) {
                g._talks_closed.clear();
                // Seven tenths of the shares: of 1,000 the player holds 700. It is the rival whose
                // name the page gets below.
                g.rivals[0].held = g.rivals[0].shares * 0.7;
            },
            page("negotiation_screen", make_negotiation_screen,
                 game.rivals.empty() ? std::string() : game.rivals[0].name)),
        when(keep_channel, page("studio_screen", make_studio_screen)),
        when(keep_channel, tab("city_creator")),
        page("casino_screen", make_casino_screen, -1, casino_firm(game)),
        page("heads_up_screen", make_heads_up_screen, 0),
        page("table_screen", make_table_screen),
        page("hustle_screen", make_hustle_screen),
        page("luxury_screen", make_luxury_screen, text("all")),
        page("garage_screen", make_garage_screen, text("")),
        page("mansion_screen", make_mansion_screen, text("penthouse")),
        page("collection_room", make_collection_room, text("gallery")),
        when(collect, page("luxury_full", make_luxury_screen, text("all"))),
        when(collect, page("garage_full", make_garage_screen, text("home_keep"))),
        when(collect, page("storage_full", make_garage_screen, text("__storage__"))),
        when(collect, page("mansion_full", make_mansion_screen, text("penthouse"))),
        when(collect, page("home_pick", make_home_pick, text("furn_piano"))),
        when(collect, page("gallery_full", make_collection_room, text("gallery"))),
        when(collect, page("watches_full", make_collection_room, text("watches"))),
        when(collect, page("jewelry_full", make_collection_room, text("jewelry"))),
        when(collect, page("dock_full", make_collection_room, text("dock"))),
        when(collect, page("hangar_full", make_collection_room, text("hangar"))),
        {"showroom_screen",
         [](Main& shell) {
             Game& played = shell.game;
             const int dealer = _build_free(played, played.player(), "dealer", free_plot(played));
             // The two lines go into slots 0 and 1, which the building must have, since at()
             // throws otherwise.
             if (Unit* unit = get_unit(played, dealer)) // in some runs nothing may be built
                 for (const auto& [slot, line] : {std::pair{0, "exotic"}, {1, "car_luxury"}})
                     unit->slots.at(slot).product.set(played.products, line);
             shell.push_screen(make_showroom_screen(shell, dealer));
         }},
        page("trading_screen", make_trading_screen, text("solaris"), text("coin")),
        page("coin_launch_screen", make_coin_launch_screen),
    };
}

namespace {

// How a run may end; by the verdict, or by the goal that was won.
void end_run_as(Game& game, std::string_view ending) {
    // Three words mean a loss and become the verdict as they stand. Others mean a win and are kept
    // as its reason: "end_screen_ousted" sets the verdict "ousted", while "end_screen_abc" sets
    // "won" with the reason "abc". The word is not checked against the goals.
    const bool lost = ending == "insolvent" || ending == "ousted" || ending == "expired";
    game.verdict = lost ? ending : "won";
    game.finished = true;
    if (!lost && ending != "won") game.win_reason = ending;
}

// Of these pages there are many: what they show follows their name.
std::optional<Shot> special_shot(Game& game, const std::string& name) {
    // The rest of the name after its family, or nothing when it belongs to another one. Each test
    // below therefore has to turn down the empty string too.
    const auto shown_by = [&name](std::string_view family) {
        return name.starts_with(family) ? name.substr(family.size()) : std::string();
    };
    // business_of may build and play three months right here, not on opening. For a type that
    // cannot be built the tests go on and the result is nothing.
    if (const std::string type = shown_by("unit_screen_"); !type.empty())
        if (const int business = business_of(game, type); business >= 0) return page(name, make_unit_screen, business);
    // Relies on event_spec giving a spec with an empty id for a word that is no event.
    if (const std::string id = shown_by("event_screen_"); !event_spec(id).id.empty())
        return when(
            [id](Game& g) {
                // Looked up on opening, so the card and its scale follow the game as it stands
                // then.
                const Db::EventSpec& spec = event_spec(id);
                g.pending_event = _event_card(g, spec, _event_scale(g, spec));
            },
            page(name, make_event_screen, id));
    if (const std::string id = shown_by("milestone_screen_"); trophy_specs().has(id))
        return page(name, make_milestone_screen, id);
    if (const std::string ending = shown_by("end_screen_"); !ending.empty())
        return when([ending](Game& g) { end_run_as(g, ending); }, page(name, make_end_screen));
    return {};
}

// The defaults count only as a whole: a single "--width 720" replaces all three widths.
std::vector<std::string> values_or(std::string_view option, std::vector<std::string> otherwise) {
    std::vector<std::string> values = values_of(option);
    return values.empty() ? otherwise : values;
}

// As high as the visible page needs, so that nothing hides below the fold.
double whole_height(const Main& shell, const Stage& stage) {
    const auto* screen = dynamic_cast<const Screen*>(shell.stack.back());
    // Without a Screen on top there is no body to measure.
    if (!screen) return 1280;
    // What the body needs beyond its visible part is added to the stage: a body of 2,100 in a
    // scroller of 1,000 turns a stage of 1,280 into 2,380. A page with room to spare stays at
    // 1,280.
    const double missing = screen->body->min_height(screen->body->width()) - screen->scroller->height();
    return std::clamp(stage.size().y + missing, 1280.0, 16000.0);
}

// Presses the first visible and enabled button with exactly this text. It returns at once, because
// a press may replace the very controls that the loop walks over.
bool press(Control& root, std::string_view text) {
    for (Button* button : all_of<Button>(root))
        if (button->visible_in_tree() && button->text() == text && !button->disabled()) return button->press(), true;
    return false;
}

// At "@x,y", on the page as it was last drawn.
void tap(Stage& stage, std::string_view place) {
    // substr drops the "@": "@120,640" gives 120 and 640, and without a comma y is 0.
    const std::vector<std::string_view> numbers = split(place.substr(1), ',');
    const Vec2 point{to_number(numbers[0]), numbers.size() > 1 ? to_number(numbers[1]) : 0};
    // The picture is thrown away; it is drawn only so that the point meets the page as it now
    // stands.
    picture_of(stage);
    for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
        stage.handle(PointerEvent{.kind = kind, .touch = true, .position = point});
}

// False when there is no such page.
bool take(const std::string& page_name, const std::string& state, double width, const std::string& theme) {
    // Programs that take pictures side by side leave each other's theme and saves alone.
    set_data_folder(path_from(project_folder() + "screenshots/data/" + state + "_" + theme));
    // Saved once the folder is chosen, so the preference lands there, and before the shell is
    // built.
    Ui::save_theme_pref(theme);
    Game game;
    found_known_game(game, state);
    // Has to come before the shell is made, because it may add a business and play months.
    const std::optional<Shot> special = special_shot(game, page_name);
    Ads ads;
    Stage stage({width, 1280});
    // Declared after the game and the ads that it is given, so it is destroyed before them.
    Main shell(game, ads, {});
    shell.start_playing();
    const auto settle = [&] {
        // Three frames of a sixtieth of a second let an opening or a press take effect before the
        // next step looks at the page.
        for (int frame = 0; frame < 3; ++frame) stage.frame(1.0 / 60);
    };
    settle(); // what interrupts the start comes first
    // Built only now, from the game as the first frames left it. The special shot goes last, so a
    // page of the list wins if both have the same name.
    std::vector<Shot> shots = all_shots(game);
    if (special) shots.push_back(*special);
    const auto shot = std::ranges::find(shots, page_name, &Shot::page);
    if (shot == shots.end()) return false;
    shot->open(shell);

    settle();
    // Presses go in the order given, with frames after each, so one can reach a button that the
    // one before it brought up. A text that no button has is logged, and the picture is still
    // taken.
    for (const std::string& text : values_of("--press")) {
        if (text.starts_with('@'))
            tap(stage, text);
        else if (!press(*shell.content, text) && !press(stage.root(), text)) // what lies over the page comes last
            log_error(fill("No button says \"%s\".", text));
        settle();
    }
    const std::vector<std::string> height = values_of("--height");
    // Measured after the presses, since they can change how long the page is. A given --height
    // replaces the measuring.
    stage.set_size({width, height.empty() ? whole_height(shell, stage) : to_number(height[0])});
    stage.frame(4); // until no notice covers the page
    settle();

    const std::string folder = project_folder() + "screenshots/pages/";
    make_folder(path_from(folder));
    // As in "tax_screen_typical_modern_light_720.png". Presses, height and scale are not part of
    // the name, so runs that differ only in these write to the same file.
    const std::string file = fill("%s%s_%s_%s_%.0f.png", folder, page_name, state, theme, width);
    if (!replace_file(path_from(file), encode_png(picture_of(stage, to_number(values_or("--scale", {"1"})[0])))))
        log_error("Cannot write " + file);
    std::puts(file.c_str());
    return true;
}

} // namespace

int shoot_pages() {
    // The player's own preferences and saves stay out of the pictures.
    set_data_folder(path_from(project_folder() + "screenshots/data"));
    std::vector<std::string> pages = values_of("--shot-page");
    // The word counts only when it is the sole value. A game is founded here just because
    // all_shots needs one, and nothing but the names is kept. The pages of special_shot are not
    // among them and must be asked for by name.
    if (pages == std::vector<std::string>{"all"}) {
        pages.clear();
        Game game;
        found_known_game(game, "empty");
        for (const Shot& shot : all_shots(game)) pages.emplace_back(shot.page);
    }
    int code = 0;
    // Without further options a page gives six pictures: one state, three widths and two themes.
    // An unknown page is logged for each combination and makes the code 1, while the other pages
    // are still drawn.
    for (const std::string& page : pages)
        for (const std::string& state : values_or("--state", {"typical"}))
            for (const std::string& width : values_or("--width", {"720", "1153", "2048"}))
                for (const std::string& theme : values_or("--theme", {"modern_light", "modern_dark"}))
                    if (!take(page, state, to_number(width), theme)) {
                        log_error(fill("There is no page \"%s\".", page));
                        code = 1;
                    }
    return code;
}

} // namespace quorvane
