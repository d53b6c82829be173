/*
 * Files what happens in the run into lists of limited length. push_news puts the newest first in
 * headlines and feed, log_event puts it last in the timeline, and both stamp their entries through
 * entry_of.
 */
#include "simulation/state/news.h"

#include "simulation/state/format.h"

namespace quorvane {

namespace {

constexpr size_t MOST_HEADLINES = 60;
constexpr size_t MOST_FEED = 200;
constexpr size_t MOST_TIMELINE = 400;

StoryEntry entry_of(const Game& game, std::string_view kind, std::string_view text) {
    return {game.months_elapsed, game.year, game.month, std::string(kind), std::string(text)};
}

// Drops the oldest before inserting, so a full list of 60 is cut to 59 and ends at 60 again. The
// limit must be at least 1, or most - 1 wraps round.
template <class T> void push_front(std::vector<T>& list, T item, size_t most) {
    if (list.size() >= most) list.resize(most - 1);
    list.insert(list.begin(), std::move(item));
}

} // namespace

void push_news(Game& game, std::string_view text, std::string_view kind) {
    if (game._event_log) game._event_log->emplace_back(text);
    push_front(game.headlines, date_string(game) + "  " + std::string(text), MOST_HEADLINES);
    push_front(game.feed, entry_of(game, kind, text), MOST_FEED);
    game.news.emit(std::string(text));
}

void log_event(Game& game, std::string_view kind, std::string_view text) {
    game.timeline.push_back(entry_of(game, kind, text));
    if (game.timeline.size() > MOST_TIMELINE) game.timeline.erase(game.timeline.begin());
}

} // namespace quorvane
