#include "scene/sound.h"

#include "base/log.h"
#include "scene/program.h"

#include <mutex>
#include <string>

#include <SDL_mixer.h>

namespace quorvane {
namespace {

constexpr int MUSIC_VOLUME = 26;    // −14 dB, of 128
constexpr int AMBIENCE_VOLUME = 16; // −18 dB
constexpr int EFFECT_VOLUME = 51;   // −8 dB
constexpr int MUSIC_FADE = 100;     // milliseconds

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
        const std::lock_guard lock(mutex_);
        if (known || broken_) return known;
        known = make();
        if (!known) {
            broken_ = true;
            log_error(std::string("A sound cannot be played: ") + Mix_GetError());
        }
        return known;
    }

    std::string bytes_;
    std::mutex mutex_;
    Mix_Chunk* chunk_ = nullptr;
    Mix_Music* music_ = nullptr;
    bool broken_ = false;
};

SoundRef load_sound(std::string_view path) {
    auto bytes = read_packaged(path);
    return bytes ? std::make_shared<Sound>(std::move(*bytes)) : nullptr;
}

// Whether an ambience is still asked for when it is decoded.
struct SoundPlayer::Turn {
    std::mutex mutex;
    bool over = false;
};

SoundPlayer::SoundPlayer(Kind kind) : kind_(kind) {}

SoundPlayer::~SoundPlayer() { stop(); }

void SoundPlayer::play(SoundRef sound) {
    stop();
    sound_ = std::move(sound);
    if (!sound_ || !has_device()) return;
    if (kind_ == Music) {
        if (Mix_Music* music = sound_->music()) {
            Mix_HaltMusic(); // whose fade would otherwise be waited for
            Mix_VolumeMusic(MUSIC_VOLUME);
            Mix_PlayMusic(music, -1);
        }
        return;
    }
    if (channel_ < 0) {
        channel_ = next_channel();
        Mix_Volume(channel_, kind_ == Ambience ? AMBIENCE_VOLUME : EFFECT_VOLUME);
    }
    if (kind_ == Ambience)
        play_when_decoded();
    else if (Mix_Chunk* chunk = sound_->chunk())
        Mix_PlayChannel(channel_, chunk, 0);
}

// A minute and a half takes longer to decode than a frame may last.
void SoundPlayer::play_when_decoded() {
    turn_ = std::make_shared<Turn>();
    decoding_ = std::async(std::launch::async, [turn = turn_, sound = sound_, channel = channel_]() mutable {
        Mix_Chunk* chunk = sound->chunk();
        const std::lock_guard lock(turn->mutex);
        if (chunk && !turn->over) Mix_PlayChannel(channel, chunk, -1);
        sound.reset();
    });
}

void SoundPlayer::stop() {
    if (turn_) {
        const std::lock_guard lock(turn_->mutex);
        turn_->over = true;
    }
    if (playing()) {
        if (kind_ == Music)
            Mix_FadeOutMusic(MUSIC_FADE);
        else
            Mix_HaltChannel(channel_);
    }
    sound_.reset();
}

bool SoundPlayer::playing() const {
    if (!sound_ || !has_device()) return false;
    if (kind_ == Ambience) return true;
    return kind_ == Music ? Mix_PlayingMusic() != 0 : channel_ >= 0 && Mix_Playing(channel_) != 0;
}

} // namespace quorvane
