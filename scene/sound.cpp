#include "scene/sound.h"

#include "base/log.h"
#include "scene/program.h"

#include <string>

#include <SDL_mixer.h>

namespace quorvane {
namespace {

constexpr int MUSIC_VOLUME = 26;    // −14 dB, of 128
constexpr int AMBIENCE_VOLUME = 16; // −18 dB
constexpr int EFFECT_VOLUME = 51;   // −8 dB

// Opened with the first sound; a machine without one stays silent.
bool has_device() {
    static const bool opened = [] {
        if (Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0) return true;
        log_warning(std::string("No sound device: ") + Mix_GetError());
        return false;
    }();
    return opened;
}

int next_channel() {
    static int used = 0;
    Mix_AllocateChannels(used + 1);
    return used++;
}

} // namespace

// The mixer streams music and holds everything else decoded, so a sound becomes what its first player needs.
class Sound {
  public:
    explicit Sound(std::string bytes) : bytes_(std::move(bytes)) {}
    ~Sound() {
        if (chunk_) Mix_FreeChunk(chunk_);
        if (music_) Mix_FreeMusic(music_);
    }
    Sound(const Sound&) = delete;
    Sound& operator=(const Sound&) = delete;

    Mix_Chunk* chunk() {
        return made(chunk_, [this] { return Mix_LoadWAV_RW(file(), 1); });
    }
    Mix_Music* music() {
        return made(music_, [this] { return Mix_LoadMUS_RW(file(), 1); });
    }

  private:
    SDL_RWops* file() const { return SDL_RWFromConstMem(bytes_.data(), int(bytes_.size())); }
    template <class T, class Make> T* made(T*& known, Make make) {
        if (known || broken_) return known;
        known = make();
        if (!known) {
            broken_ = true;
            log_error(std::string("A sound cannot be played: ") + Mix_GetError());
        }
        return known;
    }

    std::string bytes_;
    Mix_Chunk* chunk_ = nullptr;
    Mix_Music* music_ = nullptr;
    bool broken_ = false;
};

SoundRef load_sound(std::string_view path) {
    auto bytes = read_packaged(path);
    return bytes ? std::make_shared<Sound>(std::move(*bytes)) : nullptr;
}

SoundPlayer::SoundPlayer(Kind kind) : kind_(kind) {}

SoundPlayer::~SoundPlayer() { stop(); }

void SoundPlayer::play(SoundRef sound) {
    stop();
    sound_ = std::move(sound);
    if (!sound_ || !has_device()) return;
    if (kind_ == Music) {
        if (Mix_Music* music = sound_->music()) {
            Mix_VolumeMusic(MUSIC_VOLUME);
            Mix_PlayMusic(music, -1);
        }
        return;
    }
    if (channel_ < 0) {
        channel_ = next_channel();
        Mix_Volume(channel_, kind_ == Ambience ? AMBIENCE_VOLUME : EFFECT_VOLUME);
    }
    if (Mix_Chunk* chunk = sound_->chunk()) Mix_PlayChannel(channel_, chunk, kind_ == Ambience ? -1 : 0);
}

void SoundPlayer::stop() {
    if (!playing()) return;
    if (kind_ == Music)
        Mix_HaltMusic();
    else
        Mix_HaltChannel(channel_);
}

bool SoundPlayer::playing() const {
    if (!sound_ || !has_device()) return false;
    return kind_ == Music ? Mix_PlayingMusic() != 0 : channel_ >= 0 && Mix_Playing(channel_) != 0;
}

} // namespace quorvane
