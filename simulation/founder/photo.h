// The founder's face: a portrait of the catalogue, or a photo of the player's own.
#pragma once

#include "base/files.h"
#include "simulation/state/game.h"

#include <string>
#include <string_view>

namespace quorvane {

inline constexpr std::string_view CUSTOM_AVATAR = "custom";

Path custom_avatar_path();
// The founder's portrait of any picture file, ready to be kept; empty when the file is no picture. It touches no game,
// so that a large photo can be read beside the frame.
std::string portrait_of(std::string_view source_path);
bool keep_portrait(Game& game, const std::string& portrait);
// Makes the founder's photo of any picture file. On failure the old one stays and `avatar_error` says why.
bool set_custom_avatar(Game& game, std::string_view source_path);
std::string_view avatar_id(const Game& game);

} // namespace quorvane
