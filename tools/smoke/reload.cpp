// What a save brings back, what a backup undoes, and the founder's own face.
#include "base/files.h"
#include "catalogue/buildings.h"
#include "image/codec.h"
#include "simulation/business/goods.h"
#include "simulation/founder/photo.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"
#include "ui/kit/art.h"
#include "ui/run/menu_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Saves the game, spoils what is in memory and loads it again, so that whatever returns must have
// come from the file. A backup is then tried in the same spirit, with a month played between copy
// and restore, and a portrait is written, looked up and removed. The steps share t.game and write
// to real slots, the last one and slot 3, whose former contents are not kept. None of them waits
// for a frame.
void round_trip(SmokeTest& t) {
    Game& game = t.game;
    constexpr int SLOT = SAVE_SLOTS - 1;
    constexpr uint64_t SEED = 20260811;
    // Turns the flag off and keeps its old value, which the last line puts back. A return added in
    // between would leave it off.
    const bool no_autosave = std::exchange(game.no_autosave, false);
    game._rng.set_seed(SEED);
    game.personal_cash = 12'345'678;
    const int months = game.months_elapsed;
    _deposit(game.player(), 0, 10'000, 50'000, 50); // something in the warehouse
    // An older game may have built the first business with a slot more.
    if (auto& units = game.player().units; !units.empty()) units[0].slots.emplace_back();
    // Taken after the deposit and the added slot, so that the expected figure covers both.
    const double worth = net_worth(game);
    t.check(save_game(game, SLOT), "a run saves to a slot");
    // The three values are spoiled on purpose. Had the load skipped one, its check would find this
    // 1 or 0 and not the saved figure.
    game._rng.set_seed(1);
    game.personal_cash = 0;
    game.months_elapsed = 0;
    t.check(load_game(game, SLOT), "and loads again");
    t.check(game._rng.seed() == SEED, "the world seed survives the round trip (%d)", game._rng.signed_seed());
    t.check(std::abs(game.personal_cash - 12'345'678) < 100, "and so does the balance (%s)",
            fmt_money(game.personal_cash));
    t.check(game.months_elapsed == months, "and the clock");
    // The leeway grows with the company: at a worth of 1'000'000'000 a difference of 1 passes.
    t.check(std::abs(net_worth(game) - worth) <= 1e-9 * std::abs(worth), "and all that the company owns (%s)",
            fmt_money(net_worth(game)));
    // The slot added above must be gone again, as each unit is held to the count its type asks
    // for. Types that ask for 0 are left out.
    const auto wrong = std::ranges::count_if(game.player().units, [](const Unit& unit) {
        const int wanted = unit.type.spec().slots;
        return wanted > 0 && unit.slots.size() != static_cast<size_t>(wanted);
    });
    t.check(wrong == 0, "the slot migration reached the loaded company (%d units wrong)", wrong);

    const double purse = game.personal_cash;
    LuxuryEntry trophy;
    trophy.id = "gridiron";
    trophy.value = trophy.paid = 5.6e9;
    trophy.bought = game.months_elapsed;
    game.luxuries.push_back(trophy);
    // No slot is named here or in the load, so both rely on the one that the run has held since
    // the save above.
    save_game(game);
    load_game(game);
    t.check(std::ranges::find(game.luxuries, "gridiron", &LuxuryEntry::id) == game.luxuries.end(),
            "a retired trophy does not survive the load");
    // The trophy was entered at 5'600'000'000, so the purse may fall short of a full refund by
    // 100'000'000 and still pass.
    t.check(game.personal_cash >= purse + 5.5e9, "and its money comes back (%s)",
            fmt_money(game.personal_cash - purse));
    game.no_autosave = no_autosave;
}

void privacy_link(SmokeTest& t) {
    constexpr std::string_view SECURE = "https://";
    const std::string_view url = MenuScreen::PRIVACY_URL;
    if (url.empty()) return; // a build without ads
    t.check(url.starts_with(SECURE), "the privacy policy link is https");
    // substr throws if it starts past the end, so the start is capped for a link shorter than the
    // eight characters of the prefix.
    const std::string_view domain = url.substr(std::min(SECURE.size(), url.size()));
    t.check(domain.find('.') != domain.npos, "the privacy policy link points at %s",
            domain.substr(0, domain.find('/')));
}

void backups(SmokeTest& t) {
    Game& game = t.game;
    constexpr int SLOT = 3;
    save_game(game, SLOT);
    const std::string path = backup_slot(SLOT);
    t.check(!path.empty(), "a slot backs up to a file");
    t.months(1);
    save_game(game, SLOT);
    const auto copy = read_file(path_from(path));
    // The slot has to differ from the backup first, or finding them equal after the restore would
    // prove nothing.
    t.check(copy && read_file(slot_path(SLOT)) != copy, "the run moved on, so the restore has something to undo");
    t.check(restore_backup(game, path, SLOT) && read_file(slot_path(SLOT)) == copy, "the backup restores into a slot");
    const std::string missing = path_text(data_file("not_a_save.qvsave"));
    // Being refused is only half of it: the slot must also still hold the bytes restored just
    // before.
    t.check(!restore_backup(game, missing, SLOT) && read_file(slot_path(SLOT)) == copy,
            "a file that is not a save is refused, not written over the slot");
}

void own_face(SmokeTest& t) {
    replace_file(custom_avatar_path(), encode_png(Image(64, 64, Pixel(204, 102, 51))));
    // Forgotten after each change to the file, here and after its removal, so that no picture
    // loaded earlier is taken for the current one.
    IconView::forget_custom_avatar();
    t.check(!IconView::art_for("avatars", CUSTOM_AVATAR),
            "a custom face has no packed portrait -- art_for cannot find one");
    t.check(bool(IconView::avatar_texture(CUSTOM_AVATAR)),
            "avatar_texture DOES find it, so the map badge has something to draw");
    remove_file(custom_avatar_path());
    IconView::forget_custom_avatar();
}

} // namespace

Task<> smoke_reload(SmokeTest& t) {
    round_trip(t);
    privacy_link(t);
    backups(t);
    own_face(t);
    co_return;
}

} // namespace quorvane
