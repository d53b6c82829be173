#include "simulation/saves/load.h"

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "catalogue/firms.h"
#include "simulation/business/inventions.h"
#include "simulation/saves/claims.h"
#include "simulation/saves/load_repairs.h"
#include "simulation/saves/save_slots.h"
#include "simulation/saves/saved_run.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/founding.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// No run comes near these. A file that goes beyond them is damaged or made to hang the game or to fill the memory.
constexpr size_t MOST_VALUES = 2 << 20;
constexpr size_t MOST_ROOM = 160 << 20; // for the records, in bytes
constexpr size_t MOST_PLOTS = 200'000;
constexpr int MOST_MONTHS = 1'000'000;
constexpr int LONGEST_SIDE = 64; // of a city, in plots
constexpr double LARGEST = 1e50; // number: the product of a few is still one

void hold_numbers(Json& value) {
    if (value.is_array()) std::ranges::for_each(value.array(), hold_numbers);
    if (value.is_object())
        for (Json::Member& member : value.object()) hold_numbers(member.value);
    if (std::abs(value.number()) > LARGEST) value = std::copysign(LARGEST, value.number());
}

// A whole 64-bit number, written as "key_s" in full and as "key" as near as a double comes.
std::optional<uint64_t> long_number(const Json& save, const std::string& key) {
    if (const Json& text = save[key + "_s"]; text.is_text()) return static_cast<uint64_t>(to_whole(text.text()));
    const double number = save[key].number(NAN);
    if (!(std::abs(number) < 9.2e18)) return {};
    return static_cast<uint64_t>(static_cast<int64_t>(number));
}

// Without a seed in the file the run's own sequences go on.
void read_generators(const Json& save, Run& run) {
    const auto seed = long_number(save, "rng_seed");
    const uint64_t of_run = seed.value_or(run._rng.seed());
    for (const SavedRng& saved : SAVED_RNGS) {
        if (!seed && saved.flips == 0) continue;
        Rng& generator = run.*saved.generator;
        generator.set_seed(saved.seed(of_run));
        if (const auto state = long_number(save, saved.key)) generator.set_state(*state);
    }
}

void read_companies(const Json& save, Game& game, ReadState& state) {
    Company blank = _make_company(game, "", Db::START_SHARES, true);
    pay(blank, blank.cash, For::CAPITAL);
    for (const Json& saved : save["companies"].items()) {
        state.take(sizeof(Company) + static_cast<size_t>(game.products.size()) * sizeof(StockEntry) * 4);
        if (!state.good) return;
        blank.id = static_cast<int>(game.companies.size());
        SavedCompany company{game.products, game.companies.emplace_back(blank)};
        FieldReader::read(saved, company, state);
        company.co.is_player = game.companies.size() == 1;
    }
}

void read_markets(const Json& save, Game& game, ReadState& state) {
    _open_markets(game);
    FieldReader f(save, state);
    ByProduct<double> prices{game.products, game.market_price};
    ByProduct<double> shares{game.products, game.share_of_market};
    ByProduct<double> flow{game.products, game._market_flow};
    ByProduct<double> pressure{game.products, game._market_pressure};
    f("market_price", prices);
    f("share_of_market", shares);
    f("market_flow", flow);
    f("market_pressure", pressure);
}

// Cities that say nothing of their first plot follow each other.
void lay_out_cities(const Json& save, Game& game) {
    const Json& saved = save["cities"];
    if (saved.is_null()) return;
    for (size_t i = 0; i < game.cities.size(); ++i)
        if (City& city = game.cities[i]; saved.item(i)["first_plot"].is_null())
            city.first_plot = static_cast<int>(i) * std::clamp(city.plot_count(), 0, LONGEST_SIDE * LONGEST_SIDE);
}

bool within_bounds(const Game& game) {
    const auto fits = [](const City& city) {
        return city.cols >= 1 && city.cols <= LONGEST_SIDE && city.rows >= 1 && city.rows <= LONGEST_SIDE &&
               city.first_plot >= 0;
    };
    const auto in_a_city = [&](const Plot& plot) {
        return plot.city >= 0 && static_cast<size_t>(plot.city) < game.cities.size();
    };
    return game.month >= 1 && game.month <= 12 && game.months_elapsed >= 0 && game.cities.size() <= MOST_OF_A_KIND &&
           game.rivals.size() <= MOST_OF_A_KIND && game.plots.size() <= MOST_PLOTS &&
           std::ranges::all_of(game.cities, fits) && std::ranges::all_of(game.plots, in_a_city);
}

bool is_too_old(const Json& save) { return save["v"].number(1) < OLDEST_SAVE || save["companies"].items().empty(); }

// Fills a fresh game; what the file may leave out comes from the running one.
bool read_run(const Json& save, const Game& running, Game& fresh) {
    for (const SavedRng& saved : SAVED_RNGS) fresh.*saved.generator = running.*saved.generator;
    fresh.plots = running.plots;
    fresh.cities = running.cities;
    fresh.rivals = running.rivals;
    fresh.player_name = running.player_name;
    fresh.configured = true;

    ReadState state;
    state.room = MOST_ROOM;
    FieldReader f(save, state);
    fields(f, static_cast<SavedRun&>(fresh));
    const auto few = [](const auto& list) { return list.size() <= MOST_OF_A_KIND; };
    state.expect(few(save["companies"].items()) && few(fresh.inventions) && few(fresh.predictions) &&
                 few(fresh.vc_rounds));
    if (!state.good) return false;

    if (fresh.rules.empty()) fresh.rules = Db::preset_rules(fresh.difficulty);
    lay_out_cities(save, fresh);
    if (!within_bounds(fresh)) return false;
    // Held there, not refused: a run that came so far has to load again after its next month.
    fresh.year = std::clamp(fresh.year, -MOST_MONTHS, MOST_MONTHS);
    fresh.months_elapsed = std::min(fresh.months_elapsed, MOST_MONTHS);
    read_generators(save, fresh);
    for (const Invention& invention : fresh.inventions) register_invention(fresh, invention);
    read_companies(save, fresh, state);
    read_markets(save, fresh, state);
    return state.good;
}

} // namespace

std::optional<Json> parse_save(std::string_view text) {
    if (text.size() > MOST_SAVE_BYTES) return {};
    auto save = parse_json(text, 64, MOST_VALUES);
    if (!save || !save->is_object()) return {};
    hold_numbers(*save);
    return save;
}

bool is_newer_save(const Json& save) { return save["v"].number(1) > SAVE_VERSION; }
bool is_newer_save(const Path& file) {
    const auto text = read_file(file, MOST_SAVE_BYTES);
    // As this game begins a save itself: reading all of it would take longer than writing the next one.
    if (!text || text->starts_with(fill(R"({"v":%d,)", SAVE_VERSION))) return false;
    const auto save = parse_save(*text);
    return save && is_newer_save(*save);
}

bool load_text(Game& game, std::string_view text, int slot) {
    const auto refuse = [&] {
        log_error(fill("The save could not be read back (%d bytes).", text.size()));
        return false;
    };
    const auto save = parse_save(text);
    if (!save) return refuse();
    if (is_newer_save(*save)) {
        push_news(game, "That save was made by a newer version of the game. Only that can load it.");
        return false;
    }
    if (is_too_old(*save)) {
        push_news(game, "That save was made by an older version and can't be loaded.");
        return false;
    }

    // A whole game of its own, so that a refusal at any point leaves the running one alone. It has no listeners: what
    // it has to say waits until it is the running game.
    Game fresh;
    std::vector<std::string> toasts;
    fresh.news.connect_forever([&](const std::string& news) { toasts.push_back(news); });
    if (!read_run(*save, game, fresh)) return refuse();
    _repair_loaded_run(fresh, *save, toasts);

    fresh.active_slot = slot >= 0 ? slot : game.active_slot;
    static_cast<Run&>(game) = std::move(static_cast<Run&>(fresh));
    ++game.run_serial;
    for (const std::string& news : toasts) game.news.emit(news);
    game.state_changed.emit();
    return true;
}

bool loads(std::string_view text) {
    Game trial;
    const auto save = parse_save(text);
    return save && !is_newer_save(*save) && !is_too_old(*save) && read_run(*save, Game(), trial);
}

bool load_game(Game& game, int slot) {
    if (slot < 0) slot = game.active_slot;
    if (slot < 0 || !has_save(slot)) return false;
    slot = std::min(slot, SAVE_SLOTS - 1);
    const int before = game.configured ? game.active_slot : -1;
    const SlotLock kept = hold_slot(before); // for the run being played, if it stays
    if (!claim_slot(slot)) {
        push_news(game, "That run is open in another window of the game. Close it there first.");
        return false;
    }
    const Path path = slot_path(slot);
    const auto text = read_file(path, MOST_SAVE_BYTES);
    if (text && load_text(game, *text, slot)) {
        know_save(path, *text);
        load_slot_labels(game); // another window may have named it
        return true;
    }
    claim_slot(before);
    if (text) return false;
    log_error(fill("The save could not be read back (%d bytes).", size_of_file(path).value_or(0)));
    return false;
}

} // namespace quorvane
