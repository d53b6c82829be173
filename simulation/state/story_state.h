// What is told of a run: news, honours, yearbooks, and the wider world's fortunes.
#pragma once

#include "simulation/state/records.h"
#include "simulation/state/run_record.h"

#include <string>
#include <vector>

namespace quorvane {

struct StoryState {
    std::vector<Magnate> _magnates;
    std::vector<std::string> headlines; // newest first
    // Runs opposite to `timeline`, though both hold the same type: a new entry belongs at the
    // front here and at the back there.
    std::vector<StoryEntry> feed;       // newest first
    std::vector<StoryEntry> timeline;   // oldest first
    // One month count for each name, sorted by name and not by month; marking a name again cannot
    // add a second entry.
    MonthMarks trophies;
    std::vector<Cover> covers;
    std::vector<Yearbook> yearbooks;
    MonthMarks fortune_prev;
    MonthMarks rich_prev;
    int _built_this_year = 0;
    double _year_worth_anchor = 0;
    // This and the next three have counterparts of the same types in `Yearbook`.
    int _lux_bought = 0;
    double _lux_spent = 0;
    int _lux_sold = 0;
    double _lux_proceeds = 0;
    // Starts below 0, so it cannot equal a month counted from the start of the run.
    int hustle_month = -99;
    int lottery_month = -99;
};
// The keys drop the leading underscore of the members, so `_lux_spent` is saved as "lux_spent".
template <class Fields> void fields(Fields& f, StoryState& s) {
    f("magnates", s._magnates);
    f("headlines", s.headlines);
    f("feed", s.feed);
    f("timeline", s.timeline);
    f("trophies", s.trophies);
    f("covers", s.covers);
    f("yearbooks", s.yearbooks);
    f("fortune_prev", s.fortune_prev);
    f("rich_prev", s.rich_prev);
    f("built_this_year", s._built_this_year);
    f("year_worth_anchor", s._year_worth_anchor);
    f("lux_bought", s._lux_bought);
    f("lux_spent", s._lux_spent);
    f("lux_sold", s._lux_sold);
    f("lux_proceeds", s._lux_proceeds);
    f("hustle_month", s.hustle_month);
    f("lottery_month", s.lottery_month);
}

} // namespace quorvane
