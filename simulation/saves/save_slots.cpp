#include "simulation/saves/save_slots.h"

#include "base/log.h"
#include "base/text.h"
#include "simulation/saves/claims.h"
#include "simulation/saves/load.h"
#include "simulation/state/clock_state.h"
#include "simulation/worth/valuation.h"

#include <algorithm>
#include <chrono>
#include <future>
#include <thread>
#include <utility>

namespace quorvane {

namespace {

constexpr int LONGEST_FILE_PART = 24;
constexpr std::string_view BACKUP = ".qvsave";

int nearest(int slot) { return std::clamp(slot, 0, SAVE_SLOTS - 1); }

struct AsideWrite {
    std::future<bool> running;
    bool failed = false;

    bool ready() const {
        return running.valid() && running.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    }
    void finish() {
        if (running.valid() && !running.get()) failed = true;
    }
};
AsideWrite aside;

Path slot_file(int slot, std::string_view ending) {
    aside.finish();
    return data_file(fill("save_%d.%s", nearest(slot), ending));
}

Path labels_path() { return data_file("slot_labels.json"); }
std::string label_key(int slot) { return std::to_string(nearest(slot)); }
std::string label_of(const Game& game, int slot) {
    const auto label = game.slot_labels.find(label_key(slot));
    return label == game.slot_labels.end() ? "" : label->second;
}

std::optional<Json> read_object(const Path& path) {
    const auto text = read_file(path, MOST_SAVE_BYTES);
    return text ? parse_save(*text) : std::nullopt;
}

// Nothing for a file of something else; a run may still be too old or too damaged to load.
std::optional<Json> parse_run(std::string_view text) {
    auto save = parse_save(text);
    if (save && !save->has("months_elapsed")) save.reset();
    return save;
}

// A company's name as a part of a file name.
std::string file_part(std::string_view company) {
    const std::string name = lower(company.empty() ? "run" : company);
    std::string part;
    for (std::string_view rest = left(name, LONGEST_FILE_PART); !rest.empty();) {
        const char32_t c = next_char(rest);
        part += (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') ? static_cast<char>(c) : '_';
    }
    return part;
}

// Tells a run from all others: early versions gave it no name, but its dice are its own. Nothing where neither is
// known. What a newer game has saved of it counts as another run, so that neither copy replaces the other.
std::string run_of(std::string_view text) {
    const auto save = parse_save(text);
    if (!save) return "";
    std::string run = (*save)["run_id"].text();
    const double seed = (*save)["rng_seed"].number();
    if (run.empty() && seed != 0) run = number_text(seed);
    return !run.empty() && is_newer_save(*save) ? run + " newer" : run;
}

bool is_taken(const std::string& path) {
    std::error_code error;
    return std::filesystem::exists(std::filesystem::symlink_status(path_from(path), error));
}

// Where a copy goes that would be called `name`. Little is left there of what is no Latin letter, and two companies may
// have one name, so another run's copy may lie there: then the next number is taken.
std::string backup_path(const std::string& name, std::string_view bytes) {
    const auto numbered = [&](int64_t number) {
        return (number < 2 ? name : fill("%s_%d", name, number)) + std::string(BACKUP);
    };
    const std::string run = run_of(bytes);
    const auto is_of_run = [&](const std::string& path) {
        const auto copy = read_file(path_from(path), MOST_SAVE_BYTES);
        return copy && (*copy == bytes || (!run.empty() && run_of(*copy) == run));
    };
    for (const Backup& copy : backups()) {
        if (!copy.path.starts_with(name)) continue;
        const std::string rest = copy.path.substr(name.size()); // ".qvsave", "_2.qvsave"
        const int64_t number = to_whole(std::string_view(rest).substr(1, rest.find('.') - 1), 1);
        if (copy.path == numbered(number) && is_of_run(copy.path)) return copy.path;
    }
    int64_t free = 1;
    while (is_taken(numbered(free))) ++free;
    return numbered(free);
}

// Two windows that back up at once would choose one name for two runs. Nobody needs longer than the disk.
FileLock hold_backups() {
    const Path path = data_file("backups.lock");
    FileLock lock(path);
    for (int tries = 0; tries < 300 && !lock.ours(); ++tries) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        lock = FileLock(path);
    }
    return lock;
}

// What the list shows of a run that has just been saved or read.
std::string meta_of(const Game& run, const std::string& label) {
    SlotInfo info;
    if (!run.companies.empty()) {
        info.company = run.player().name;
        info.sites = static_cast<int>(run.player().units.size());
    }
    if (info.company.empty()) info.company = "A company";
    info.label = label;
    info.founder = run.player_name;
    info.year = run.year;
    info.months = run.months_elapsed;
    info.worth = personal_worth(run);
    info.difficulty = run.difficulty;
    info.run = run.rules.name;
    info.mode = run.mode;
    info.last_played = run.last_played;
    return record_text(info);
}

} // namespace

Path slot_path(int slot) { return slot_file(slot, "json"); }
Path slot_meta_path(int slot) { return slot_file(slot, "meta"); }

void write_aside(std::function<bool()> write) {
    aside.finish();
    aside.running = std::async(std::launch::async, std::move(write));
}
bool writes_aside() { return aside.running.valid(); }
bool take_failed_write() {
    if (aside.ready()) aside.finish();
    return std::exchange(aside.failed, false);
}

bool has_save(int slot) {
    if (slot >= 0) return file_exists(slot_path(slot));
    for (int any = 0; any < SAVE_SLOTS; ++any)
        if (file_exists(slot_path(any))) return true;
    return false;
}

int first_free_slot() {
    for (int slot = 0; slot < SAVE_SLOTS; ++slot)
        if (!has_save(slot) && !played_elsewhere(slot)) return slot;
    return -1;
}

int claim_free_slot() {
    int slot = first_free_slot();
    // Another window was faster, or has even saved there and left since the look.
    while (!claim_slot(slot) || (slot >= 0 && has_save(slot))) slot = first_free_slot();
    if (slot >= 0) know_save(slot_path(slot), ""); // a save that turns up there is another run's
    return slot;
}

bool slot_is_live(const Game& game, int slot) { return game.configured && slot == game.active_slot; }

std::optional<SlotInfo> slot_info(int slot) {
    if (!has_save(std::max(slot, 0))) return {};
    SlotInfo info;
    if (const auto meta = read_object(slot_meta_path(slot)); meta && read_record(*meta, info)) return info;
    info = {};
    info.company = "A saved run";
    return info;
}

std::vector<Slot> slots() {
    std::vector<Slot> all;
    for (int number = 0; number < SAVE_SLOTS; ++number) {
        const std::string mark = slot_mark(number); // first: what is saved after it makes another
        const auto info = slot_info(number);
        Slot& slot = all.emplace_back();
        if (info) static_cast<SlotInfo&>(slot) = *info;
        slot.slot = number;
        slot.mark = mark;
        slot.used = info.has_value();
        slot.elsewhere = played_elsewhere(number);
    }
    return all;
}

std::string slot_mark(int slot) {
    const Path file = slot_path(slot);
    std::error_code error;
    const auto written = std::filesystem::last_write_time(file, error).time_since_epoch().count();
    // Where file times are whole seconds, two saves may have the same; what is listed of them tells them apart.
    const auto listed = read_file(slot_meta_path(slot), MOST_SAVE_BYTES);
    return fill("%d %d %s", written, size_of_file(file).value_or(0), listed.value_or(""));
}

void load_slot_labels(Game& game) {
    game.slot_labels.clear();
    const auto labels = read_object(labels_path());
    if (!labels) return;
    for (const Json::Member& label : labels->members())
        if (label.value.is_text()) game.slot_labels[label.key] = label.value.text();
}

bool name_slot(Game& game, int slot, std::string_view label) {
    const std::string name(left(trimmed(label), LONGEST_LABEL));
    load_slot_labels(game); // another window may have named its own
    if (name.empty())
        game.slot_labels.erase(label_key(slot));
    else
        game.slot_labels[label_key(slot)] = name;
    const bool kept = replace_file(labels_path(), record_text(game.slot_labels));
    const SlotLock held = hold_slot(nearest(slot)); // or the list could go back to the run before
    if (auto meta = held->ours() ? read_object(slot_meta_path(slot)) : std::nullopt) {
        meta->set("label", name);
        replace_file(slot_meta_path(slot), json_text(*meta));
    }
    game.state_changed.emit();
    return kept;
}

bool delete_slot(Game& game, int slot) {
    const SlotLock held = hold_slot(nearest(slot));
    if (!held->ours()) return false;
    const bool removed = remove_file(slot_path(slot));
    remove_file(slot_meta_path(slot));
    load_slot_labels(game);
    if (game.slot_labels.erase(label_key(slot)) > 0) replace_file(labels_path(), record_text(game.slot_labels));
    return removed;
}

std::string backup_dir() {
#ifdef __ANDROID__
    // The app's own folder on the shared storage, so that backups outlive a reinstall.
    return "/storage/emulated/0/Android/data/org.quorvane.game/files/backups";
#else
    return path_text(data_file("backups"));
#endif
}

std::string backup_slot(int slot) {
    if (!file_exists(slot_path(slot))) return "";
    const std::string folder = backup_dir();
    if (!make_folder(path_from(folder))) {
        log_error(fill("could not make the backup folder at %s", folder));
        return "";
    }
    const auto bytes = read_file(slot_path(slot), MOST_SAVE_BYTES);
    if (!bytes || bytes->empty()) return "";
    const std::string company = slot_info(nearest(slot)).value_or(SlotInfo()).company;
    const FileLock alone = hold_backups();
    const std::string path = backup_path(fill("%s/slot%d_%s", folder, nearest(slot) + 1, file_part(company)), *bytes);
    if (alone.ours() && replace_file(path_from(path), *bytes)) return path;
    log_error(fill("could not write a backup to %s", path));
    return "";
}

std::vector<Backup> backups() {
    const std::string folder = backup_dir();
    std::vector<Backup> found;
    for (const std::string& name : list_files(path_from(folder)))
        if (name.ends_with(BACKUP)) found.push_back({folder + "/" + name, name});
    return found;
}

bool restore_backup(const Game& game, std::string_view path, int slot) {
    const SlotLock held = hold_slot(nearest(slot)); // first: reading takes long enough for somebody else to save there
    if (!held->ours()) return false;
    const auto bytes = read_file(path_from(path), MOST_SAVE_BYTES);
    if (!bytes || bytes->empty()) return false;
    const auto save = parse_run(*bytes);
    if (save && is_newer_save(*save)) return false;
    Game run;
    if (!save || !load_text(run, *bytes)) {
        log_error("that file holds no run that loads");
        return false;
    }
    const Path file = slot_path(slot);
    const bool restored = replace_file(file, *bytes);
    know_save(file, *bytes, restored);
    if (!restored) return false;
    _write_slot_meta(game, slot, run);
    return true;
}

bool may_be_save(std::string_view path) {
    const auto bytes = read_file(path_from(path), MOST_SAVE_BYTES);
    return !bytes || parse_run(*bytes);
}

void _migrate_legacy_save(const Game& game) {
    const Path before = data_file("savegame.json");
    if (!file_exists(before) || has_save(0) || !rename_file(before, slot_path(0))) return;
    const auto text = read_file(slot_path(0), MOST_SAVE_BYTES);
    Game run;
    if (text && load_text(run, *text)) _write_slot_meta(game, 0, run);
}

std::string _slot_meta_live(const Game& game, int slot) { return meta_of(game, label_of(game, slot)); }

void _write_slot_meta(const Game& game, int slot, const Game& run) {
    replace_file(slot_meta_path(slot), meta_of(run, label_of(game, slot)));
}

} // namespace quorvane
