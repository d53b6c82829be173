// Sounds: one music track, one ambience track and short effects, each a player that holds one sound. Without a sound
// device everything stays silent and behaves the same. Until the device has answered, music and ambience wait and
// effects are dropped.
#pragma once

#include <future>
#include <memory>
#include <string_view>

namespace quorvane {

// A packaged MP3, decoded once.
class Sound;
using SoundRef = std::shared_ptr<Sound>;

// `path` is within the packaged assets, as "audio/sfx_cash.mp3". None when the file is missing.
SoundRef load_sound(std::string_view path);

// Opens the device ahead, so that the first effect is heard. The first sound does it, too.
void open_sound();

class SoundPlayer {
  public:
    enum Kind : unsigned char { Music, Ambience, Effect }; // music and ambience repeat without end

    explicit SoundPlayer(Kind kind);
    ~SoundPlayer();
    SoundPlayer(const SoundPlayer&) = delete;
    SoundPlayer& operator=(const SoundPlayer&) = delete;

    // Starts a sound from its beginning, in place of what was playing.
    void play(SoundRef sound);
    void stop(); // music fades out in a tenth of a second
    bool playing() const;

  private:
    struct Turn;
    friend struct SoundDevice;
    void begin();
    void play_when_decoded();
    bool sounds() const;

    Kind kind_;
    int channel_ = -1;
    SoundRef sound_;
    std::shared_ptr<Turn> turn_;
    std::future<void> decoding_;
};

} // namespace quorvane
