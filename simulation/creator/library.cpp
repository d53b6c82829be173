/*
 * Carries each published piece from its release through its fading, and judges which are worth a
 * sequel. `_tick_content` walks `contents` once a month: a finished piece comes out, one already
 * out pays, wins followers and decays, and one below the floor is removed. Money and followers are
 * gathered in a `ContentMonth` and booked after the walk. The sequel functions compare a piece's
 * opening with the median of those that are out. Removal shifts later positions, so an index must
 * not be kept over a month's end.
 */
#include "simulation/creator/library.h"

#include "base/hash.h"
#include "base/text.h"
#include "catalogue/content.h"
#include "catalogue/creator.h"
#include "simulation/creator/content.h"
#include "simulation/creator/topics.h"
#include "simulation/state/format.h"
#include "simulation/state/news.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Null for a position outside `contents`. The pointer goes stale once pieces are added or removed.
const ContentPiece* piece_at(const Game& game, int piece) {
    const bool there = piece >= 0 && static_cast<size_t>(piece) < game.contents.size();
    return there ? &game.contents[static_cast<size_t>(piece)] : nullptr;
}

// Dollars per view, before the economy has its say.
double view_rate(const Game& game, const Db::ContentFormat& format) {
    if (!game.self_creator) return 0;
    return Db::CONTENT_CPM / 1000 * format.arpu * Db::creator_lean(game.self_creator->lean).arpu *
           Db::CREATOR_NICHES[game.self_creator->niche].arpu;
}

// `made` is set to the month of release, so age, sequel window and viral chance count from here
// and not from the start of production.
void come_out(Game& game, ContentPiece& piece, const Db::ContentFormat& format) {
    piece.state = "live";
    piece.views = piece.opening;
    piece.made = game.months_elapsed;
    piece.hist = {std::round(piece.opening)};
    learn_fit(game, piece.topic, piece.format); // older saves hold pieces that had not taught it yet
    push_news(game, fill("Your %s is out. It %s: %s views in the first month.", lower(format.name),
                         luck_word(piece.luck), fmt_count(piece.opening)));
}

// Returns the followers that whoever watches now brings.
double win_fans(ContentPiece& piece, const Db::ContentFormat& format) {
    // The piece keeps its own tally, but the caller must pass the returned number on to the
    // channel.
    const double fans = piece.views * format.convert;
    piece.fans += fans;
    return fans;
}

// Once in its life a piece that is a few months old may be found by everybody.
bool goes_viral(Game& game, ContentPiece& piece, const Db::ContentFormat& format) {
    const int age = game.months_elapsed - piece.made;
    if (piece.viral >= 0 || age < 2) return false;
    // One hash serves two rolls: the last four digits decide whether it happens, the three before
    // them how strongly. With 123450042 the chance roll is 0.0042 and the strength lies 0.345 of
    // the way from the least to the greatest.
    const uint32_t hash = stable_hash(fill("viral:%d:%d:%d", game.months_elapsed, piece.made, game._rng.signed_seed()));
    if (hash % 10'000 / 10'000.0 >= Db::CONTENT_VIRAL_CHANCE) return false;
    piece.views *=
        Db::CONTENT_VIRAL_MIN + hash / 10'000 % 1'000 / 1'000.0 * (Db::CONTENT_VIRAL_MAX - Db::CONTENT_VIRAL_MIN);
    piece.viral = game.months_elapsed;
    ++game.viral_total;
    push_news(game,
              fill("Your %s from %d months ago has taken off again: %s watching.", lower(format.name), age,
                   fmt_count(piece.views)),
              "creator");
    return true;
}

struct ContentMonth {
    double earned = 0;
    double fans = 0;
};

void live_month(Game& game, ContentPiece& piece, const Db::ContentFormat& format, ContentMonth& month) {
    // Pay is for the views before this month's decay, so the first payment is for the whole
    // opening.
    const double pay = piece.views * view_rate(game, format) * std::clamp(game.economy, 0.6, 1.4);
    piece.earned += pay;
    piece.total += piece.views;
    month.earned += pay;
    // For a piece released at the end of month 5 this holds in month 6 alone, so its opening wins
    // followers once. Only a viral month wins them again.
    if (piece.made == game.months_elapsed - 1) month.fans += win_fans(piece, format);
    piece.views *= format.decay;
    // Comes after the decay, so the surge multiplies what is left. Its followers arrive at once,
    // but its views are first paid next month.
    if (goes_viral(game, piece, format)) month.fans += win_fans(piece, format);
    piece.hist.push_back(std::round(piece.views));
    // Drops the oldest entries and keeps the last `CONTENT_HISTORY`.
    if (piece.hist.size() > Db::CONTENT_HISTORY)
        piece.hist.erase(piece.hist.begin(), piece.hist.end() - Db::CONTENT_HISTORY);
}

} // namespace

std::vector<int> channel_reel(const Game& game) {
    std::vector<int> reel(game.contents.size());
    // Three pieces give 2, 1, 0. This is newest first only as long as new pieces are appended to
    // `contents`.
    for (size_t i = 0; i < reel.size(); ++i) reel[i] = static_cast<int>(reel.size() - 1 - i);
    return reel;
}

int months_to_release(const Game& game, const ContentPiece& piece) {
    // Ready in month 7 and asked in month 5 gives 3, as the piece is first seen in month 8.
    return std::max(1, piece.ready + 1 - game.months_elapsed); // it comes out at the end of the month that is meant
}

int months_out(const Game& game, const ContentPiece& piece) {
    // What was in production comes out as its month ends, and is first seen in the next.
    return game.months_elapsed - piece.made - (Db::CONTENT_FORMATS[piece.format].months > 0 ? 1 : 0);
}

// Faded pieces leave `contents`, but the pairings they taught remain as a trace.
bool ever_published(const Game& game) { return !game.contents.empty() || !game.known_fits.empty(); }

// Leaves out the economy, which `live_month` applies, so the sum actually paid can differ.
double content_income(const Game& game) {
    double income = 0;
    for (const ContentPiece& piece : game.contents)
        if (!in_making(piece)) income += piece.views * view_rate(game, Db::CONTENT_FORMATS[piece.format]);
    return income;
}

double median_opening(const Game& game) {
    std::vector<double> openings;
    for (const ContentPiece& piece : game.contents)
        if (!in_making(piece)) openings.push_back(piece.opening);
    if (openings.empty()) return 0;
    // With an even number this is the upper of the two middle values: 100, 200, 300 and 400 give
    // 300.
    const auto middle = openings.begin() + static_cast<ptrdiff_t>(openings.size() / 2);
    std::ranges::nth_element(openings, middle);
    // At least 1, so that 0 can only mean that nothing is out, and callers may divide by any other
    // result.
    return std::max(*middle, 1.0);
}

double content_ratio(const Game& game, int piece) {
    const double median = median_opening(game);
    const ContentPiece* found = piece_at(game, piece);
    return found && median > 0 ? found->opening / median : 0;
}

int sequel_left(const Game& game, int piece) {
    const ContentPiece* found = piece_at(game, piece);
    return found ? std::max(0, Db::SEQUEL_WINDOW - (game.months_elapsed - found->made)) : 0;
}

// Returns 1, meaning no lift, for a piece that is missing, unfinished, too old or too weak, which
// is what `can_sequel` tests for.
double sequel_lift(const Game& game, int piece, double median) {
    const ContentPiece* found = piece_at(game, piece);
    if (!found || in_making(*found) || !(median > 0) || sequel_left(game, piece) == 0) return 1;
    const double ratio = found->opening / median;
    if (ratio < Db::SEQUEL_MIN_RATIO) return 1;
    // Runs from 0 at the least ratio to 1 at three times the median, so a bare hit earns a quarter
    // of the lift and a big one all of it. Each earlier generation multiplies that by
    // `SEQUEL_DECAY`.
    const double hit = std::clamp((ratio - Db::SEQUEL_MIN_RATIO) / (3 - Db::SEQUEL_MIN_RATIO), 0.0, 1.0);
    return 1 + Db::SEQUEL_LIFT * (0.25 + 0.75 * hit) * std::pow(Db::SEQUEL_DECAY, std::max(found->seq, 0));
}

double sequel_lift(const Game& game, int piece) { return sequel_lift(game, piece, median_opening(game)); }

bool can_sequel(const Game& game, int piece) { return sequel_lift(game, piece) > 1; }

double _tick_content(Game& game) {
    ContentMonth month;
    // A piece takes one branch a month, so one that comes out now is first paid in the next month.
    for (size_t i = 0; i < game.contents.size();) {
        ContentPiece& piece = game.contents[i];
        const Db::ContentFormat& format = Db::CONTENT_FORMATS[piece.format];
        bool stays = true;
        if (format.id.empty()) {
            // of a format that this version no longer knows
        } else if (in_making(piece)) {
            if (game.months_elapsed >= piece.ready) come_out(game, piece, format);
        } else {
            live_month(game, piece, format, month);
            stays = piece.views >= Db::CONTENT_FLOOR;
        }
        // After an erase the next piece slides into position `i`, so moving on as well would skip
        // it. `piece` must not be used past this point.
        if (stays)
            ++i;
        else
            game.contents.erase(game.contents.begin() + static_cast<ptrdiff_t>(i));
    }
    if (game.self_creator) game.self_creator->followers += month.fans;
    game.personal_cash += month.earned;
    game._taxable_personal += month.earned;
    return month.earned;
}

} // namespace quorvane
