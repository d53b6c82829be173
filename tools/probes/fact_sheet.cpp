// How large is the game?
#include "catalogue/db.h"
#include "scene/program.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>

namespace quorvane {

// Reads only the catalogue and starts no game. The figures are the sizes of the tables themselves,
// so a new entry shows up without a change here.
void FactSheet::run(Main&) {
    const auto fact = [](std::string_view what, size_t count) { say("%-20s%d", what, count); };
    // Counts the entries of the order list, as several lines below do, so something left out of
    // its order list is not in the figure.
    fact("business types", Db::BUILD_ORDER.size());
    fact("products", Db::PRODUCTS.size());
    fact("luxuries", Db::LUXURIES.size());
    fact("luxury categories", Db::LUXURY_CAT_ORDER.size());
    fact("cities", Db::CITIES.size());
    fact("difficulties", Db::DIFFICULTIES.size());
    // Printed apart from the others because it carries a second number, the events that offer at
    // least one choice.
    say("%-20s%d (%d ask you to decide)", "random events", Db::EVENTS.size(),
        std::ranges::count_if(Db::EVENTS, [](const Db::EventSpec& event) { return !event.choices.empty(); }));
    fact("currency pairs", Db::FOREX_PAIRS.size());
    fact("content formats", Db::FORMAT_ORDER.size());
    fact("content topics", Db::TOPIC_ORDER.size());
    fact("creator niches", Db::CREATOR_NICHES.size());
    fact("studio kit", Db::KIT_ORDER.size());
    fact("penny stocks", Db::PENNY_STOCKS.size());
    fact("crypto tokens", Db::CRYPTOS.size());
    fact("corporate types", Db::CORP_LINES.size());
    fact("housing lines", Db::HOUSING_LINE_ORDER.size());
    quit(0);
}

} // namespace quorvane
