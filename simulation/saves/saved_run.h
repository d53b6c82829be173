// The keys of a save: every part of a run that outlives it, named once for the writer and the loader. Both walk the
// lists here; what a key needs beyond that, the loader adds.
#pragma once

#include "simulation/state/game.h"

#include <optional>

namespace quorvane {

inline constexpr int SAVE_VERSION = 4;
inline constexpr int CATALOGUE_REV = 2;

// A record that may be absent stands in the file as {} then.
template <class T> struct MaybeEmpty {
    std::optional<T>& record;

    static void write(JsonWriter& out, const MaybeEmpty& value) {
        if (value.record) return FieldWriter::write(out, *value.record);
        out.open('{');
        out.close('}');
    }
    static void read(const Json& from, MaybeEmpty& value, ReadState& state) {
        value.record.reset();
        if (from.is_object() && from.members().empty()) return;
        FieldReader::read(from, value.record.emplace(), state);
    }
};

template <class Fields> void fields(Fields& f, Db::RunRules& rules) {
    f("name", rules.name);
    f("desc", rules.desc);
    f("scenario_win", rules.scenario_win);
    f("scenario_id", rules.scenario_id);
    f("win_line", rules.win_line);
    f("unlock_wins", rules.fields.unlock_wins);
    f("capital", rules.fields.capital);
    f("goal", rules.fields.goal);
    f("goal_followers", rules.fields.goal_followers);
    f("deadline_years", rules.fields.deadline_years);
    f("rivals", rules.fields.rivals);
    f("cities", rules.fields.cities);
    f("rival_size", rules.fields.rival_size);
    f("rival_growth", rules.fields.rival_growth);
    f("upkeep_mult", rules.fields.upkeep_mult);
    f("interest", rules.fields.interest);
    f("price_vol", rules.fields.price_vol);
    f("econ_vol", rules.fields.econ_vol);
    f("demand_mult", rules.fields.demand_mult);
    f("event_mult", rules.fields.event_mult);
    f("event_grace", rules.fields.event_grace);
    f("founding", rules.fields.founding);
    f("econ_bias", rules.fields.econ_bias);
    f("survive", rules.fields.survive);
    f("no_building", rules.fields.no_building);
}

template <class Fields> void clock_fields(Fields& f, ClockState& s) {
    f("year", s.year);
    f("month", s.month);
    f("months_elapsed", s.months_elapsed);
}

template <class Fields> void identity_fields(Fields& f, RunIdentity& s) {
    f("last_played", s.last_played);
    f("configured", s.configured);
    f("run_id", s.run_id);
    f("rules", s.rules);
    f("difficulty", s.difficulty);
    f("mode", s.mode);
    f("player_name", s.player_name);
    f("avatar", s.avatar);
    f("logo", s.company_logo);
    f("tutorial_seen", s.tutorial_seen);
}

template <class Fields> void world_fields(Fields& f, WorldState& s) {
    f("economy", s.economy);
    f("econ_drift", s._econ_drift);
    f("plots", s.plots);
    f("cities", s.cities);
    f("countries_open", s.countries_open);
    f("world_grew_month", s.world_grew_month);
    f("world_repair_rev", s.world_repair_rev);
}

// The companies themselves are apart: their lists by product need the run's products.
template <class Fields> void business_fields(Fields& f, BusinessState& s) {
    f("next_co_id", s._next_co_id);
    f("next_unit_id", s._next_unit_id);
    f("prod_log", s.prod_log);
    f("prod_life", s.prod_life);
    f("rivals", s.rivals);
    f("salary", s.salary);
    f("rebrand_month", s.rebrand_month);
    f("talks_closed", s._talks_closed);
    f("rival_settled", s._rival_settled);
    f("absorbed_count", s.absorbed_count);
    f("bonds", s.bonds);
    f("films", s.films);
    f("next_film_id", s._next_film_id);
}

template <class Fields> void event_fields(Fields& f, EventState& s) {
    MaybeEmpty<PendingEvent> pending{s.pending_event};
    f("pending_event", pending);
    f("event_cooldown", s._event_cooldown);
    f("insurance_until", s.insurance_until);
    f("royalty_until", s.royalty_until);
}

template <class Fields> void progress_fields(Fields& f, ProgressState& s) {
    MaybeEmpty<TaxBill> due{s.tax_due};
    MaybeEmpty<TaxSettlement> settled{s._last_tax};
    MaybeEmpty<Audit> audit{s.pending_audit};
    f("finished", s.finished);
    f("verdict", s.verdict);
    f("goal_announced", s.goal_announced);
    f("deadline_off", s.deadline_off);
    f("alt_hold", s.alt_hold);
    f("win_reason", s.win_reason);
    f("scenario_hold", s.scenario_hold);
    f("tax_due", due);
    f("tax_heat", s.tax_heat);
    f("tax_open", s._tax_open);
    f("taxable_personal", s._taxable_personal);
    f("taxable_gains", s._taxable_gains);
    f("last_tax", settled);
    f("pending_audit", audit);
    f("predictions", s.predictions);
    f("next_prediction", s._next_prediction);
    f("vc_rounds", s.vc_rounds);
    f("venture_book", s.venture_book);
    f("next_venture", s._next_venture);
    f("magnates", s._magnates);
    f("headlines", s.headlines);
    f("feed", s.feed);
    f("timeline", s.timeline);
    f("trophies", s.trophies);
    f("covers", s.covers);
    f("yearbooks", s.yearbooks);
    f("fortune_prev", s.fortune_prev);
    f("rich_prev", s.rich_prev);
    f("built_this_year", s._built_this_year);
    f("year_worth_anchor", s._year_worth_anchor);
    f("lux_bought", s._lux_bought);
    f("lux_spent", s._lux_spent);
    f("lux_sold", s._lux_sold);
    f("lux_proceeds", s._lux_proceeds);
    f("hustle_month", s.hustle_month);
    f("lottery_month", s.lottery_month);
}

template <class Fields> void founder_fields(Fields& f, FounderState& s) {
    f("personal_cash", s.personal_cash);
    f("coins", s.coins);
    f("pennies", s.pennies);
    f("forex", s.forex);
    f("fx_book", s.fx_book);
    f("next_fx", s._next_fx);
    f("luxuries", s.luxuries);
    f("car_homes", s.car_homes);
    f("car_pose", s.car_pose);
    f("home_decor", s.home_decor);
    f("showroom_pose", s.showroom_pose);
    f("staff", s.staff);
    f("inventions", s.inventions);
    f("next_invention", s._next_invention);
    f("launches", s.launches);
    f("last_launch", s.last_launch);
    f("launch_cooldown", s.launch_cooldown);
    f("table_cooldown", s.table_cooldown);
    f("traded_this_month", s._traded_this_month);
    f("session_settled", s._session_settled);
    f("month_paths", s.month_paths);
}

template <class Fields> void creator_fields(Fields& f, CreatorState& s) {
    MaybeEmpty<Channel> channel{s.self_creator};
    f("self_creator", channel);
    f("contents", s.contents);
    f("known_fits", s.known_fits);
    f("last_collab", s.last_collab);
    f("creators", s.creators);
    f("viral_total", s.viral_total);
}

template <class Fields> void run_fields(Fields& f, Run& run) {
    identity_fields(f, run);
    clock_fields(f, run);
    world_fields(f, run);
    business_fields(f, run);
    event_fields(f, run);
    progress_fields(f, run);
    founder_fields(f, run);
    creator_fields(f, run);
}

// A list by product stands in the file as a map from product ids. An entry that the file lacks keeps its value, and one
// whose product this run does not know is passed over.
template <class T> struct ByProduct {
    const Db::ProductIndex& products;
    std::vector<T>& list;

    static void write(JsonWriter& out, const ByProduct& map) {
        out.open('{');
        for (const int product : map.products.all_ids()) {
            out.key(map.products[product].id);
            write_entry(out, map.list[static_cast<size_t>(product)]);
        }
        out.close('}');
    }
    static void read(const Json& from, ByProduct& map, ReadState& state) {
        state.expect(from.is_object());
        int expected = 0;
        for (const auto& [key, value] : from.members()) {
            // Entries mostly stand in the order of the index.
            const int product = map.products[expected].id == key ? expected : map.products.find(key);
            if (product == Db::NO_PRODUCT || value.is_null()) continue;
            expected = product + 1;
            read_entry(value, map.list[static_cast<size_t>(product)], state);
        }
    }

  private:
    static void write_entry(JsonWriter& out, char flag) { FieldWriter::write(out, flag != 0); }
    template <class Entry> static void write_entry(JsonWriter& out, const Entry& entry) {
        FieldWriter::write(out, entry);
    }
    static void read_entry(const Json& from, char& flag, ReadState& state) {
        bool read = flag != 0;
        FieldReader::read(from, read, state);
        flag = read;
    }
    template <class Entry> static void read_entry(const Json& from, Entry& entry, ReadState& state) {
        FieldReader::read(from, entry, state);
    }
};

struct SavedCompany {
    const Db::ProductIndex& products;
    Company& co;
};
template <class Fields> void fields(Fields& f, SavedCompany& saved) {
    Company& co = saved.co;
    const auto by_product = [&]<class T>(const char* key, std::vector<T>& list) {
        ByProduct<T> map{saved.products, list};
        f(key, map);
    };
    fields(f, co);
    by_product("stock", co.stock);
    by_product("tech", co.tech);
    by_product("brand", co.brand);
    by_product("ad_budget", co.ad_budget);
    by_product("ad_manual", co.ad_manual);
    by_product("auto_buy", co.auto_buy);
    by_product("auto_sell", co.auto_sell);
}

// The generators. Each state has two keys, as a number and as a text: the text is exact and wins. Only the run's own
// seed is saved; the others follow from it.
struct SavedRng {
    const char* key;
    Rng ClockState::*generator;
    uint64_t offset;
    uint64_t flips;

    uint64_t seed(uint64_t of_run) const { return (of_run + offset) ^ flips; }
};
inline constexpr std::array<SavedRng, 5> SAVED_RNGS = {{
    {"rng_state", &ClockState::_rng, 0, 0},
    {"film_state", &ClockState::_film_rng, FILM_OFFSET, 0},
    {"penny_state", &ClockState::_penny_rng, 0, PENNY_DICE},
    {"fx_state", &ClockState::_fx_rng, 0, FOREX_DICE},
    {"slot_state", &ClockState::_slot_rng, 0, SLOT_DICE},
}};

} // namespace quorvane
