#include "simulation/saves/save.h"

#include "base/clock.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "simulation/casino/open_hands.h"
#include "simulation/markets/trading.h"
#include "simulation/saves/claims.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save_slots.h"
#include "simulation/saves/saved_run.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/news.h"
#include "simulation/worth/valuation.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr size_t LEAST_BYTES = 64; // no run is this short

void call_off_hustle(Game& game) {
    if (!(game.crash_stake > 0)) return;
    game.personal_cash += game.crash_stake;
    game.crash_stake = 0;
    game.crash_bust = 0;
    game.hustle_month = game._crash_prev_hustle;
    push_news(game,
              "The risky investment was called off when the game saved. Your stake came back and the quarter is still "
              "yours.",
              "ops");
}

// A save that is ready for the disk
struct FinishedSave {
    int slot;
    Path file, list_entry;
    std::string text, list_text;
    bool huge; // near what the loader takes

    bool write() const {
        if (text.size() < LEAST_BYTES || (huge && !loads(text))) return false;
        const bool written = replace_file(file, text);
        know_save(file, text, written);
        if (!written) return false;
        replace_file_quickly(list_entry, list_text);
        return true;
    }
};

// Where another computer has saved in the run's own slot, both go on: that one there, and this one in a free slot.
bool make_way(Game& game) {
    const int taken = game.active_slot;
    game.active_slot = claim_free_slot();
    game.state_changed.emit(); // before the notice, which a bill that comes up now would take away
    const std::string there = fill("Another computer has saved in slot %d since. ", taken + 1);
    push_news(game,
              there + (game.active_slot < 0 ? "Pick a slot for your run under Save game."
                                            : fill("Your run goes on in slot %d.", game.active_slot + 1)),
              "ops");
    return game.active_slot >= 0;
}

std::optional<FinishedSave> finished_save(Game& game, int slot) {
    end_session(game);
    call_off_hustle(game);
    leave_all_tables(game);
    if (slot < 0 && game.active_slot < 0) {
        push_news(game,
                  "This run has no save slot: every slot was full when it began. Pick a slot to replace under Save "
                  "game.",
                  "ops");
        return {};
    }
    slot = std::min(slot < 0 ? game.active_slot : slot, SAVE_SLOTS - 1);
    Path file = slot_path(slot); // waits for what is still being written into the slot that is given back
    if (!claim_slot(slot)) {
        push_news(game,
                  fill("Slot %d is being played in another window of the game, so nothing was saved there.", slot + 1));
        return {};
    }
    if (slot == game.active_slot && !knows_save(file)) { // the player has seen what any other slot holds
        if (!make_way(game)) return {};
        slot = game.active_slot;
        file = slot_path(slot);
    }

    game.last_played = static_cast<double>(wall_seconds());
    std::string text = save_text(game);
    if (text.size() < LEAST_BYTES) log_error("The save came out empty; the previous one has been kept.");
    const bool huge = text.size() > MOST_SAVE_BYTES / 4 || game.inventions.size() > MOST_OF_A_KIND ||
                      game.rivals.size() > MOST_OF_A_KIND || game.predictions.size() > MOST_OF_A_KIND;
    return FinishedSave{.slot = slot,
                        .file = file,
                        .list_entry = slot_meta_path(slot),
                        .text = std::move(text),
                        .list_text = _slot_meta_live(game, slot),
                        .huge = huge};
}

void tell_of_failure(Game& game) {
    log_error("The save could not be written; the previous one has been kept.");
    push_news(game, "The run could not be saved. The disk may be full. What was saved before has been kept.", "ops");
}

} // namespace

bool save_game(Game& game, int slot) {
    const SlotLock kept = hold_slot(game.active_slot); // in which the run stays if this fails
    const auto save = finished_save(game, slot);
    if (!save) return false;
    if (!save->write()) {
        claim_slot(game.active_slot);
        tell_of_failure(game);
        return false;
    }
    game.active_slot = save->slot;
    return true;
}

bool keep_run(Game& game) {
    if (!game.configured) return true;
    if (game.active_slot < 0) return bankrupt(game); // any other can be played on
    return game.no_autosave || save_game(game);
}

void save_game_aside(Game& game) {
    if (auto save = finished_save(game, -1)) write_aside([save = std::move(*save)] { return save.write(); });
}

void hear_of_saves(Game& game) {
    if (take_failed_write()) tell_of_failure(game);
}

std::string save_text(const Game& game) {
    JsonWriter out(4 << 20);
    FieldWriter f(out);
    f("v", SAVE_VERSION);
    f("cat", CATALOGUE_REV);
    // The lists of fields serve the reader too, so they take the run as changeable; a writer never changes it.
    Run& run = const_cast<Game&>(game);
    fields(f, static_cast<SavedRun&>(run));
    std::vector<SavedCompany> companies;
    for (Company& co : run.companies) companies.push_back({run.products, co});
    f("companies", companies);
    f("market_price", ByProduct<double>{run.products, run.market_price});
    f("share_of_market", ByProduct<double>{run.products, run.share_of_market});
    f("market_flow", ByProduct<double>{run.products, run._market_flow});
    f("market_pressure", ByProduct<double>{run.products, run._market_pressure});
    const auto long_number = [&](const std::string& key, uint64_t value) {
        const auto whole = static_cast<int64_t>(value);
        f(key, static_cast<double>(whole));
        f(key + "_s", std::to_string(whole));
    };
    long_number("rng_seed", run._rng.seed());
    for (const SavedRng& saved : SAVED_RNGS) long_number(saved.key, (run.*saved.generator).state());
    f.finish();
    return out.finish();
}

} // namespace quorvane
