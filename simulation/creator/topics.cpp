/*
 * Decides how a topic fares, alone and with a format, and gives a piece its title and length.
 * Trends are rolled from topic, period and seed, titles and lengths from the piece itself, so none
 * of them is stored. What the creator has learned is stored, in `known_fits`, which `learn_fit`
 * writes and `fit_known` reads.
 */
#include "simulation/creator/topics.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/content.h"

namespace quorvane {

namespace {

// Both functions on `known_fits` must use this same key, or learned pairings would no longer be
// found.
std::string pairing(std::string_view topic, std::string_view format) { return fill("%s:%s", topic, format); }

// Without the run's seed: a piece keeps its title and length everywhere.
uint32_t roll_for(const ContentPiece& piece, std::string_view what) {
    // `what` keeps the rolls for title and length apart.
    return stable_hash(fill("%s:%d:%s:%s", what, piece.made, piece.format, piece.topic));
}

} // namespace

double topic_trend(const Game& game, std::string_view topic) { return topic_trend(game, topic, game.months_elapsed); }

double topic_trend(const Game& game, std::string_view topic, int month) {
    if (!Db::CONTENT_TOPICS.has(topic)) return 1;
    // Whole division, so every month of a period shares one roll.
    const int era = month / Db::TREND_PERIOD;
    const uint32_t roll = stable_hash(fill("trend:%s:%d:%d", topic, era, game._rng.signed_seed())) % 100;
    // Of 100 rolls, 0 to 17 are hot, 18 to 39 cold and 40 to 99 steady.
    if (roll < 18) return Db::TREND_HOT;
    return roll < 40 ? Db::TREND_COLD : 1;
}

std::string_view trend_word(const Game& game, std::string_view topic) {
    const double trend = topic_trend(game, topic);
    // Relies on `TREND_HOT` lying above 1 and `TREND_COLD` below it, or a steady topic would get
    // the wrong words.
    if (trend >= Db::TREND_HOT) return "Everywhere right now";
    return trend <= Db::TREND_COLD ? "Nobody is watching this" : "Steady";
}

double topic_fit(std::string_view topic, std::string_view format) {
    const Db::ContentTopic& row = Db::CONTENT_TOPICS[topic];
    if (row.fit.contains(format)) return Db::FIT_GREAT;
    return row.poor.contains(format) ? Db::FIT_POOR : 1;
}

bool fit_known(const Game& game, std::string_view topic, std::string_view format) {
    const auto found = game.known_fits.find(pairing(topic, format));
    return found != game.known_fits.end() && found->second;
}

void learn_fit(Game& game, std::string_view topic, std::string_view format) {
    // A piece without a topic teaches nothing.
    if (!topic.empty()) game.known_fits[pairing(topic, format)] = true;
}

std::string content_title(const ContentPiece& piece) {
    const std::string subject =
        Db::CONTENT_TOPICS.has(piece.topic) ? lower(Db::CONTENT_TOPICS[piece.topic].name) : "this";
    return fill(Db::CONTENT_TITLES[roll_for(piece, "title") % Db::CONTENT_TITLES.size()], subject);
}

std::string content_runtime(const ContentPiece& piece) {
    const Db::ContentRuntime& band = Db::CONTENT_RUNTIME[piece.format];
    // The 1 makes both ends possible: a band of 60 to 120 adds 0 to 60. `greatest` must not be
    // below `least`.
    const int seconds = band.least + static_cast<int>(roll_for(piece, "len") % (band.greatest - band.least + 1));
    // 5,285 seconds become 1:28:05, and 847 become 14:07.
    if (seconds >= 3'600) return fill("%d:%02d:%02d", seconds / 3'600, seconds / 60 % 60, seconds % 60);
    return fill("%d:%02d", seconds / 60, seconds % 60);
}

} // namespace quorvane
