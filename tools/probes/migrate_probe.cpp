// Does every older or damaged shape of a save load into a whole world, or is it refused?
#include "base/files.h"
#include "base/json.h"
#include "catalogue/world.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/founder/luxuries.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "tools/probes/worlds.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// The base save and the altered saves all go through this one slot, so whatever it held before the
// run is overwritten.
constexpr int SLOT = 2;
constexpr int ADVANCE = 30;        // months that each loaded world must play
constexpr double OLD_SCALE = 230;  // luxuries once cost so much less
// An upper bound: a base with fewer rivals than this keeps the ones it has.
constexpr size_t SHORT_ROSTER = 5; // rivals
constexpr std::string_view HOME = "usa";

// One way of altering the base save. The flags can be combined, as the short roster case does with
// both rival flags; probe applies them in its own fixed order, not in the order they are listed
// here.
struct Variant {
    std::string name;
    std::vector<std::string> drop; // keys of the save
    bool pre_country = false;
    bool strip_foreign_rivals = false;
    bool shrink_rivals = false;
    bool old_prices = false;
};

// The keys come from the base save itself, so a key added to the format is tested without an edit
// here. With n optional keys this gives n + 5 variants: the five named ones, then one for each key
// dropped alone. The keys "v" and "companies" stay in them all.
std::vector<Variant> variants_of(const Json& save) {
    std::vector<std::string> optional;
    for (const Json::Member& member : save.members())
        if (member.key != "v" && member.key != "companies") optional.push_back(member.key);
    std::vector<Variant> variants = {
        {.name = "oldest-possible-v4", .drop = optional},
        {.name = "pre-country-world", .pre_country = true},
        {.name = "migrated-without-rivals", .strip_foreign_rivals = true},
        {.name = "migrated-short-roster", .strip_foreign_rivals = true, .shrink_rivals = true},
        {.name = "pre-reprice-collection", .drop = {"cat"}, .old_prices = true},
    };
    for (const std::string& key : optional) variants.push_back({.name = "no-" + key, .drop = {key}});
    return variants;
}

// A city with no country counts as home, so its plots are left alone by the stripping and the city
// survives forget_countries.
bool is_foreign(const Json& city) { return city.has("country") && city["country"].text() != HOME; }

// A plot names its city by position in the city list. This must therefore run while that list is
// still whole, which is why probe calls it before forget_countries.
void strip_foreign_rivals(Json& save) {
    const Json cities = save["cities"];
    int stripped = 0;
    for (Json& plot : save.member("plots").array()) {
        const auto city = static_cast<size_t>(plot["city"].number());
        // A missing owner reads as -1, the same mark as an unowned plot, and is skipped. A plot
        // held by rival 0 in a foreign city becomes -1 and is counted; the same plot in a home
        // city stays as it is.
        if (!is_foreign(cities.item(city)) || plot["rival"].number(-1) < 0) continue;
        plot.set("rival", -1);
        ++stripped;
    }
    say("           stripped %d foreign rival plots", stripped);
}

// Keeps the home cities, takes the country key off them and cuts the plot list to what their grids
// hold. Two cities of 9 by 9 give a span of 162, so plots from index 162 on are dropped. The cut
// is made at the end of the list and therefore relies on the plots of home cities standing first.
void forget_countries(Json& save) {
    Json::Array& cities = save.member("cities").array();
    std::erase_if(cities, is_foreign);
    size_t span = 0;
    for (Json& city : cities) {
        city.erase("country");
        // A missing side counts as 9, so a city that gives neither adds 81 plots.
        span += static_cast<size_t>(city["cols"].number(9) * city["rows"].number(9));
    }
    Json::Array& plots = save.member("plots").array();
    // With no city left the span is 0 and the plots are kept, not wiped.
    if (span > 0 && plots.size() > span) plots.resize(span);
    say("           shrunk to %d cities / %d plots", cities.size(), plots.size());
}

// Returns what each piece must still be worth and have cost after the load.
struct Price {
    double paid = 0;
    double value = 0;
};
// Even pieces are valued above what was paid and odd ones below, so a loader that resets the value
// to the price paid is caught in both directions. A first piece bought for 230,000 becomes paid
// 1,000, value 1,400 and peak 1,500; as a second piece its value would be 600. The peak factor
// lies above both value factors, so no piece is worth more than its peak.
std::vector<Price> set_old_prices(Json& save) {
    std::vector<Price> wanted;
    for (Json& luxury : save.member("luxuries").array()) {
        const double old = luxury["paid"].number() / OLD_SCALE;
        wanted.push_back({old, old * (wanted.size() % 2 == 0 ? 1.4 : 0.6)});
        luxury.set("paid", old);
        luxury.set("value", wanted.back().value);
        luxury.set("peak", old * 1.5);
    }
    return wanted;
}

// Pieces are matched by position, as far as the shorter list goes, so the check relies on the load
// keeping their order.
bool prices_kept(const Game& game, const std::vector<Price>& wanted) {
    // The slack is 0.1% of the saved figure but at least 1, which absorbs rounding: a value of
    // 1,400 may be off by 1.4, a value of 600 by 1.
    const auto same = [](double is, double was) { return std::abs(is - was) <= std::max(1.0, std::abs(was) * 0.001); };
    bool kept = true;
    for (size_t i = 0; i < std::min(game.luxuries.size(), wanted.size()); ++i) {
        const LuxuryEntry& piece = game.luxuries[i];
        // The value is looked at first, so a piece with both figures changed is reported once, as
        // revalued.
        if (!same(piece.value, wanted[i].value)) {
            say("           REVALUED %s: value %s, save said %s", piece.id, fmt_money(piece.value),
                fmt_money(wanted[i].value));
            kept = false;
        } else if (!same(piece.paid, wanted[i].paid)) {
            say("           REVALUED %s: paid was overwritten", piece.id);
            kept = false;
        }
    }
    if (kept) say("           %d old-price pieces held at what was paid", game.luxuries.size());
    return kept;
}

// One Game is reused: run founds the base in it, and each variant is then loaded over what the
// last one left. A loaded variant goes through the world check and then the months check, and
// these are counted apart. A world with dangling owners that still plays its months adds to
// passed_ and to broken_ alike.
class Migration {
  public:
    explicit Migration(Game& game) : game_(game) {}
    int run();

  private:
    bool found_base();
    void probe(const Variant& variant, const Json& base);
    void check_world(const std::string& name);
    void check_months(const std::string& name);

    Game& game_;
    int passed_ = 0;
    int refused_ = 0;
    // Holds findings, not variants: one variant can add several.
    std::vector<std::string> broken_;
};

// A small company that sells, makes and grows, and a founder who collects.
bool Migration::found_base() {
    game_.difficulty = "standard";
    new_game(game_, 20270101);
    build(game_, "store", open_plots(game_, Traffic::BUSIEST_FIRST).front());
    for (const std::string_view type : {"factory", "farm"})
        build(game_, type, open_plots(game_, Traffic::QUIETEST_FIRST).front());
    for (size_t i = 0; i < game_.player().units.size(); ++i) fill_slots_in_turn(game_, game_.player().units[i].id);
    play_months(game_, 12);
    game_.personal_cash += 400e6;
    for (const std::string_view piece : {"car_hatch", "watch_diver"}) buy_luxury(game_, piece);
    // Two pieces are needed because set_old_prices treats even and odd positions differently; with
    // a single one the falling value would never be tested.
    if (game_.luxuries.size() < 2)
        return say("BASE COLLECTION REFUSED -- the grant no longer covers two pieces"), false;
    if (!save_game(game_, SLOT)) return say("BASE SAVE REFUSED -- cannot probe"), false;
    return true;
}

// An owner is an index into the rival list, so with 5 rivals a plot held by 4 is fine and one held
// by 5 points at nobody. Unowned plots carry -1 and pass.
void Migration::check_world(const std::string& name) {
    const auto homeless = std::ranges::count_if(
        game_.plots, [&](const Plot& plot) { return plot.rival >= static_cast<int>(game_.rivals.size()); });
    if (homeless > 0) {
        broken_.push_back(fill("%s (%d plots held by a firm that does not exist)", name, homeless));
        say("           DANGLING OWNERS: %d plots", homeless);
    }
    const std::vector<std::string> empty = countries_without_cities(game_);
    std::vector<std::string> lonely;
    // A country without cities cannot have rival stores either, so it is left out here and
    // reported once, under the empty markets below.
    for (const Db::CountrySpec& country : Db::COUNTRIES)
        if (std::ranges::find(empty, country.id) == empty.end() && rival_stores_in(game_, country.id) == 0)
            lonely.emplace_back(country.id);
    // A world that has no rivals at all is not judged on competition.
    if (!game_.rivals.empty() && !lonely.empty()) {
        broken_.push_back(fill("%s (markets with no competition: %s)", name, joined(lonely, ", ")));
        say("           NO COMPETITION: %s", joined(lonely, ", "));
    }
    if (!empty.empty()) {
        broken_.push_back(fill("%s (markets with no cities: %s)", name, joined(empty, ", ")));
        say("           EMPTY MARKETS: %s", joined(empty, ", "));
    }
}

// The loaded world does not start at month 0, so progress is measured as a difference. Stopping
// early, say after 12 of 30 months, breaks the variant, and so does a net worth or cash figure
// that has become infinite or not a number.
void Migration::check_months(const std::string& name) {
    const int before = game_.months_elapsed;
    play_months(game_, ADVANCE);
    const int played = game_.months_elapsed - before;
    if (played == ADVANCE && std::isfinite(net_worth(game_)) && std::isfinite(game_.cash())) {
        ++passed_;
        return;
    }
    broken_.push_back(name);
    say("           BROKEN: advanced %d/%d months, worth %s", played, ADVANCE, fmt_money(net_worth(game_)));
}

// Each variant starts from a fresh copy of the base, so no alteration leaks into the next one.
void Migration::probe(const Variant& variant, const Json& base) {
    say("  probing  %-28s", variant.name);
    Json save = base;
    for (const std::string& key : variant.drop) save.erase(key);
    if (variant.shrink_rivals) {
        Json::Array& rivals = save.member("rivals").array();
        // Only the roster is cut here. Home plots held by a rival past the cut keep their old
        // index in the file, so the loader has to deal with them or check_world finds them
        // dangling.
        rivals.resize(std::min(rivals.size(), SHORT_ROSTER));
        say("           roster shrunk to %d", rivals.size());
    }
    if (variant.strip_foreign_rivals) strip_foreign_rivals(save);
    if (variant.pre_country) forget_countries(save);
    std::vector<Price> old_prices;
    if (variant.old_prices) old_prices = set_old_prices(save);

    // This overwrites the file the base was read from, which is why run parses the base into
    // memory first.
    replace_file_quickly(slot_path(SLOT), json_text(save));
    // A refusal ends the variant here: it is counted apart, nothing more is checked and it does
    // not spoil the verdict.
    if (!load_game(game_, SLOT)) {
        ++refused_;
        return say("           refused (loader said no -- that is a safe answer)");
    }
    // Prices and owners are compared before check_months, because playing on moves the world away
    // from what the save said.
    if (variant.old_prices && !prices_kept(game_, old_prices))
        broken_.push_back(variant.name + " (collection revalued on load)");
    check_world(variant.name);
    check_months(variant.name);
}

// The exit code is 3 when no base could be made, 1 when there is a finding and 0 otherwise,
// refusals included.
int Migration::run() {
    say("=== MIGRATE PROBE ===");
    if (!found_base()) return 3;
    const Json base = parse_save(read_file(slot_path(SLOT)).value_or("")).value_or(Json());
    say("base save carries %d keys at month %d", base.members().size(), base["months_elapsed"].number());
    const std::vector<Variant> variants = variants_of(base);
    for (const Variant& variant : variants) probe(variant, base);
    say("=== MIGRATE %s: %d passed, %d refused, %d broken of %d ===", verdict(broken_.empty()), passed_, refused_,
        broken_.size(), variants.size());
    for (const std::string& finding : broken_) say("  broken: %s", finding);
    return broken_.empty() ? 0 : 1;
}

} // namespace

void MigrateProbe::run(Main& shell) { quit(Migration(shell.game).run()); }

} // namespace quorvane
