#include "scene/sound.h"

#include "base/log.h"
#include "scene/program.h"

#include <mutex>
#include <string>

#include <SDL_loadso.h>
#include <SDL_mixer.h>

namespace quorvane {
namespace {

constexpr int MUSIC_VOLUME = 26;    // −14 dB, of 128
constexpr int AMBIENCE_VOLUME = 16; // −18 dB
constexpr int EFFECT_VOLUME = 51;   // −8 dB
constexpr int MUSIC_FADE = 100;     // milliseconds

// The mixer brings two dozen libraries along. Linux would load them with the program, which takes a tenth of the time
// to the first picture, so there they come with the first sound.
#if defined(__linux__) && !defined(__ANDROID__)
void* mixer() {
    static void* const library = SDL_LoadObject("libSDL2_mixer-2.0.so.0");
    return library;
}
bool has_mixer() { return mixer() != nullptr; }
#define MIX(name) reinterpret_cast<decltype(&Mix_##name)>(SDL_LoadFunction(mixer(), "Mix_" #name))
#else
bool has_mixer() { return true; }
#define MIX(name) Mix_##name
#endif

// Opened with the first sound; a machine without one stays silent.
bool has_device() {
    static const bool opened = [] {
        if (has_mixer() && MIX(OpenAudio)(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0) return true;
        log_warning(std::string("No sound device: ") + Mix_GetError());
        return false;
    }();
    return opened;
}

int next_channel() {
    static int used = 0;
    MIX(AllocateChannels)(used + 1);
    return used++;
}

} // namespace

// The mixer streams music and holds everything else decoded, so a sound becomes what its first player needs.
class Sound {
  public:
    explicit Sound(std::string bytes) : bytes_(std::move(bytes)) {}
    ~Sound() {
        if (chunk_) MIX(FreeChunk)(chunk_);
        if (music_) MIX(FreeMusic)(music_);
    }
    Sound(const Sound&) = delete;
    Sound& operator=(const Sound&) = delete;

    Mix_Chunk* chunk() {
        return made(chunk_, [this] { return MIX(LoadWAV_RW)(file(), 1); });
    }
    Mix_Music* music() {
        return made(music_, [this] { return MIX(LoadMUS_RW)(file(), 1); });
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
            MIX(HaltMusic)(); // whose fade would otherwise be waited for
            MIX(VolumeMusic)(MUSIC_VOLUME);
            MIX(PlayMusic)(music, -1);
        }
        return;
    }
    if (channel_ < 0) {
        channel_ = next_channel();
        MIX(Volume)(channel_, kind_ == Ambience ? AMBIENCE_VOLUME : EFFECT_VOLUME);
    }
    if (kind_ == Ambience)
        play_when_decoded();
    else if (Mix_Chunk* chunk = sound_->chunk())
        MIX(PlayChannel)(channel_, chunk, 0);
}

// A minute and a half takes longer to decode than a frame may last.
void SoundPlayer::play_when_decoded() {
    turn_ = std::make_shared<Turn>();
    decoding_ = std::async(std::launch::async, [turn = turn_, sound = sound_, channel = channel_]() mutable {
        Mix_Chunk* chunk = sound->chunk();
        const std::lock_guard lock(turn->mutex);
        if (chunk && !turn->over) MIX(PlayChannel)(channel, chunk, -1);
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
            MIX(FadeOutMusic)(MUSIC_FADE);
        else
            MIX(HaltChannel)(channel_);
    }
    sound_.reset();
}

bool SoundPlayer::playing() const {
    if (!sound_ || !has_device()) return false;
    if (kind_ == Ambience) return true;
    return kind_ == Music ? MIX(PlayingMusic)() != 0 : channel_ >= 0 && MIX(Playing)(channel_) != 0;
}

} // namespace quorvane
