/*
 * Turns a picture file into a square PNG and keeps it as the founder's face. `portrait_of` does
 * the reading and scaling without the game; `keep_portrait` then writes the file and changes the
 * game, or records why it could not.
 */
#include "simulation/founder/photo.h"

#include "catalogue/people.h"
#include "image/codec.h"
#include "simulation/state/news.h"

#include <algorithm>

namespace quorvane {

namespace {

constexpr int PHOTO_SIDE = 512;
constexpr uint64_t MOST_BYTES = 128u << 20; // more than any camera writes

bool refuse(Game& game, std::string_view why) {
    game.avatar_error = why;
    push_news(game, why);
    return false;
}

// Cuts equally from both ends of the longer side: 1600 by 1200 becomes 1200 by 1200, starting 200
// from the left.
Image centre_square(const Image& picture) {
    const int side = std::min(picture.width(), picture.height());
    return picture.cropped({(picture.width() - side) / 2, (picture.height() - side) / 2, side, side});
}

} // namespace

Path custom_avatar_path() { return data_file("founder_photo.png"); }

std::string portrait_of(std::string_view source_path) {
    const auto bytes = read_file(path_from(source_path), MOST_BYTES);
    const auto picture = bytes ? decode_image(*bytes, PHOTO_SIDE) : std::nullopt;
    if (!picture || picture->empty()) return {};
    const Image photo = centre_square(*picture);
    // Only larger pictures are scaled; a small one keeps its size.
    return encode_png(photo.width() > PHOTO_SIDE ? resized(photo, PHOTO_SIDE, PHOTO_SIDE, Filter::lanczos) : photo);
}

bool keep_portrait(Game& game, const std::string& portrait) {
    game.avatar_error.clear();
    if (portrait.empty()) return refuse(game, "Could not read that image.");
    // The avatar changes only after the file is written, so a failed write leaves the earlier
    // choice standing.
    if (!replace_file(custom_avatar_path(), portrait)) return refuse(game, "Could not save that photo.");
    game.avatar = CUSTOM_AVATAR;
    game.state_changed.emit();
    return true;
}

bool set_custom_avatar(Game& game, std::string_view source_path) {
    return keep_portrait(game, portrait_of(source_path));
}

// Falls back to "m1" when the photo's file has gone or the id is unknown, without changing
// `game.avatar`. The view may point into that string, so it must not outlive a change of it.
std::string_view avatar_id(const Game& game) {
    if (game.avatar == CUSTOM_AVATAR && file_exists(custom_avatar_path())) return CUSTOM_AVATAR;
    return Db::AVATARS.has(game.avatar) ? std::string_view(game.avatar) : "m1";
}

} // namespace quorvane
