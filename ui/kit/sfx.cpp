/*
 * Plays music, ambience and effects through one service that exists from start() to stop(). Calls
 * outside that span make no sound, though the switches can still be read and set. While the
 * service runs it holds both switches, and the setters also write them to the preferences for the
 * next start. Effects are loaded when first played and kept by name.
 */
#include "ui/kit/sfx.h"

#include "base/log.h"
#include "base/text.h"
#include "scene/program.h"
#include "scene/sound.h"
#include "ui/kit/preferences.h"

#include <algorithm>
#include <array>
#include <map>
#include <optional>
#include <string>

namespace quorvane::Sfx {

namespace {

// play() refuses any name not listed here, and start() logs each one whose file is missing.
constexpr std::string_view EFFECTS[] = {"build", "cash", "notify",    "sale",      "win",        "heavy",    "city",
                                        "chip",  "card", "card_flip", "slot_spin", "casino_win", "chip_big", "jackpot"};

struct Service {
    SoundPlayer music_player{SoundPlayer::Music};
    // Three players let three effects overlap.
    std::array<SoundPlayer, 3> effects{SoundPlayer(SoundPlayer::Effect), SoundPlayer(SoundPlayer::Effect),
                                       SoundPlayer(SoundPlayer::Effect)};
    SoundPlayer ambience{SoundPlayer::Ambience};
    SoundRef track = load_sound("audio/music_main.mp3");
    // The transparent comparison lets play() search with a string_view without building a string.
    std::map<std::string, SoundRef, std::less<>> sounds; // missing ones too
    bool music = true;
    bool sfx = true;

    // Music that is already playing is left alone, so switching it on twice does not start it
    // over.
    void play_music() {
        if (music && track && !music_player.playing()) music_player.play(track);
    }
};
std::optional<Service> service;

std::string file_of(std::string_view id) { return fill("audio/sfx_%s.mp3", id); }

} // namespace

void start() {
    const Settings saved = preferences();
    // The saved switches must be set before play_music(), since a new service has both on.
    service.emplace();
    service->music = saved.flag("audio", "music", true);
    service->sfx = saved.flag("audio", "sfx", true);
    service->play_music();
    if (service->sfx) open_sound();
    for (const std::string_view id : EFFECTS)
        if (!has_packaged(file_of(id)))
            log_error(
                fill("The sound \"%s\" has no file: write sound/effects/%s.sco, then sound/render %s", id, id, id));
}

void stop() { service.reset(); }

void play(std::string_view id) {
    if (!service || !service->sfx) return;
    if (std::ranges::find(EFFECTS, id) == std::end(EFFECTS))
        return log_error(fill("No sound is called \"%s\": EFFECTS in ui/kit/sfx.cpp names them all", id));
    auto sound = service->sounds.find(id);
    // An empty result is kept as well, so a missing file is looked for once and not at every play.
    if (sound == service->sounds.end()) sound = service->sounds.emplace(id, load_sound(file_of(id))).first;
    if (!sound->second) return;
    // With all three busy, a fourth effect takes over the first player.
    const auto idle = std::ranges::find_if(service->effects, [](const SoundPlayer& p) { return !p.playing(); });
    (idle == service->effects.end() ? service->effects.front() : *idle).play(sound->second);
}

void play_ambience(std::string_view file) {
    // Ambience obeys the music switch, not the one for effects.
    if (!service || !service->music) return;
    if (SoundRef sound = load_sound("audio/" + std::string(file))) service->ambience.play(std::move(sound));
}

void stop_ambience() {
    if (service) service->ambience.stop();
}

bool music_on() { return service ? service->music : preferences().flag("audio", "music", true); }
bool sfx_on() { return service ? service->sfx : preferences().flag("audio", "sfx", true); }

void set_music(bool on) {
    if (service) {
        service->music = on;
        if (on)
            service->play_music();
        else
            service->music_player.stop();
    }
    set_preference("audio", "music", on);
}

void set_sfx(bool on) {
    if (service) service->sfx = on;
    if (service && on) open_sound();
    set_preference("audio", "sfx", on);
}

} // namespace quorvane::Sfx
