// The game's sounds: music without end, the sound of a place, and short effects; and the player's two switches for
// them. Before `start` and without sound files all is silent.
#pragma once

#include <string_view>

namespace quorvane::Sfx {

void start(); // starts the music, if the player wants any
void stop();  // before the program ends

// "build", "cash", "notify", "sale", "win", "heavy", "city", "chip", "card", "slot_spin", "casino_win", "jackpot"; and
// "card_flip" and "chip_big", which are not heard yet
void play(std::string_view id);
void play_ambience(std::string_view file);
void stop_ambience();

bool music_on();
bool sfx_on();
void set_music(bool on);
void set_sfx(bool on);

} // namespace quorvane::Sfx
