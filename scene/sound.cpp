#include "scene/sound.h"

#include "base/log.h"
#include "scene/program.h"

#include <mutex>
#include <string>
#include <utility>
#include <vector>

#include <SDL_loadso.h>
#include <SDL_mixer.h>
#include <SDL_thread.h>
#include <SDL_timer.h>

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
        if (!music_) return;
        // The mixer would wait for the end of a fade, which never comes where the sound server has stopped answering.
        for (int waited = 0; fades() && waited < 2 * MUSIC_FADE; waited += 10) SDL_Delay(10);
        if (fades()) MIX(HaltMusic)();
        MIX(FreeMusic)(music_);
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
    static bool fades() { return MIX(FadingMusic)() == MIX_FADING_OUT; }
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

// Opened beside the game, with the first sound: a sound server may take long to answer, or never do. A machine without
// a device stays silent.
struct SoundDevice {
    enum State : unsigned char { Closed, Opening, Open, Missing };

    std::mutex mutex; // of the players, too: whatever waits begins on the device's thread
    State state = Closed;
    std::vector<SoundPlayer*> waiting;

    void open() {
        if (state != Closed) return;
        state = Opening;
        // Any thread but SDL's own would leave behind what SDL remembers of it.
        SDL_Thread* thread = SDL_CreateThread(wait_for_answer, "sound", this);
        if (!thread) state = Missing;
        SDL_DetachThread(thread);
    }

  private:
    static int SDLCALL wait_for_answer(void* self) {
        const bool opened = has_mixer() && MIX(OpenAudio)(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0;
        if (!opened) log_warning(std::string("No sound device: ") + SDL_GetError());
        auto& device = *static_cast<SoundDevice*>(self);
        const std::lock_guard lock(device.mutex);
        device.state = opened ? Open : Missing;
        for (SoundPlayer* player : std::exchange(device.waiting, {}))
            if (opened) player->begin();
        return 0;
    }
};

namespace {
SoundDevice& device() {
    static SoundDevice& only = *new SoundDevice; // never destroyed: the program's end does not wait for an answer
    return only;
}
} // namespace

void open_sound() {
    const std::lock_guard lock(device().mutex);
    device().open();
}

SoundPlayer::SoundPlayer(Kind kind) : kind_(kind) {}

SoundPlayer::~SoundPlayer() { stop(); }

void SoundPlayer::play(SoundRef sound) {
    stop();
    if (!sound) return;
    const std::lock_guard lock(device().mutex);
    device().open();
    const bool waits = device().state == SoundDevice::Opening;
    if (waits && kind_ == Effect) return;
    sound_ = std::move(sound);
    if (waits)
        device().waiting.push_back(this);
    else if (device().state == SoundDevice::Open)
        begin();
}

void SoundPlayer::begin() {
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
    const std::lock_guard lock(device().mutex);
    std::erase(device().waiting, this);
    if (turn_) {
        const std::lock_guard turn(turn_->mutex);
        turn_->over = true;
    }
    if (device().state == SoundDevice::Open && sounds()) {
        if (kind_ == Music)
            MIX(FadeOutMusic)(MUSIC_FADE);
        else
            MIX(HaltChannel)(channel_);
    }
    sound_.reset();
}

bool SoundPlayer::playing() const {
    const std::lock_guard lock(device().mutex);
    return sounds();
}

bool SoundPlayer::sounds() const {
    const SoundDevice::State state = device().state;
    if (!sound_ || state == SoundDevice::Missing) return false;
    if (state == SoundDevice::Opening || kind_ == Ambience) return true;
    return kind_ == Music ? MIX(PlayingMusic)() != 0 : channel_ >= 0 && MIX(Playing)(channel_) != 0;
}

} // namespace quorvane
