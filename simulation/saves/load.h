// From a save back to the running game: defaults for what it lacks, repairs for what has changed since, and a refusal
// of what is damaged.
#pragma once

#include "base/files.h"
#include "simulation/state/game.h"

#include <cstdint>
#include <optional>
#include <string_view>

namespace quorvane {

// A larger file is none of ours, and reading it could fill the memory.
inline constexpr uint64_t MOST_SAVE_BYTES = 16 << 20;

// Loads a slot, or the run's own when none is named. A refused save leaves the running game as it was.
bool load_game(Game& game, int slot = -1);

// The same from the text of a save. The run then belongs to `slot`, or to the slot of the one before.
bool load_text(Game& game, std::string_view text, int slot = -1);

// Whether a text would load; the running game hears nothing of it.
bool loads(std::string_view text);
// A run that stays below it in every list is never refused for its size.
inline constexpr size_t MOST_OF_A_KIND = 1000; // companies, rivals, cities, inventions, questions

// Nothing when the text is no JSON object or larger than any save. Whether a run can be read from it is not known yet.
std::optional<Json> parse_save(std::string_view text);

// Whether a newer version of the game made it: a save, or a backup of one.
bool is_newer_save(const Json& save);
bool is_newer_save(const Path& file);

} // namespace quorvane
