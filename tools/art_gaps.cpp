/*
 * Builds lists of ids, mostly from the catalogue, looks for a packaged picture for each, and turns
 * the number of gaps into the program's exit code. Control runs from run to check_all, which
 * passes each kind of thing to _check with the folders that may hold its pictures. _check asks
 * has_art about each key, prints one line and gives back its count, and check_all adds these up
 * for the verdict. No state is kept between calls.
 */
#include "tools/art_gaps.h"

#include "base/text.h"
#include "catalogue/db.h"
#include "scene/program.h"

#include <algorithm>
#include <iostream>

namespace quorvane {
namespace {

// One hit is enough, in either format, so a picture in a later folder covers for a gap in the
// first.
bool has_art(std::string_view key, std::initializer_list<std::string_view> folders) {
    return std::ranges::any_of(folders, [key](std::string_view folder) {
        return has_packaged(fill("%s/%s.webp", folder, key)) || has_packaged(fill("%s/%s.png", folder, key));
    });
}

// The views own no text, so the rows' ids must outlive the list.
template <class Rows> std::vector<std::string_view> keys_of(const Rows& rows) {
    std::vector<std::string_view> keys;
    for (const auto& row : rows) keys.push_back(row_id(row));
    return keys;
}

} // namespace

void ArtGaps::run(Main&) { quit(check_all() == 0 ? 0 : 1); }

int ArtGaps::check_all() {
    std::vector<std::string_view> homes = keys_of(Db::LUXURIES);
    // Homes stay in the luxury check below as well, so a home that lacks both pictures adds two to
    // the total.
    std::erase_if(homes, [](std::string_view id) { return Db::luxury_cat(id) != "Homes"; });
    // Other events pass by as a line of news.
    std::vector<std::string_view> events;
    for (const Db::EventSpec& event : Db::EVENTS)
        if (!event.choices.empty()) events.push_back(event.id);

    int missing = 0;
    missing += _check("building", {Db::BUILD_ORDER.begin(), Db::BUILD_ORDER.end()}, {"buildings_modern", "buildings"});
    missing += _check("trading floor", {"company", "holdings", "penny", "predict", "vc", "bonds", "crypto", "fx"},
                      {"exchange"});
    missing += _check("staff", keys_of(Db::STAFF), {"staff"});
    missing += _check("luxury", keys_of(Db::LUXURIES), {"luxuries_modern", "luxuries"});
    missing += _check("home on the map", homes, {"estates_modern", "estates"});
    missing += _check("car", keys_of(Db::CARS), {"cars_iso"});
    missing += _check("event that stops the month", events, {"events"});
    missing += _check("moment banner", {"tax_bill", "tax_audit", "cash_crisis"}, {"covers"});
    std::cout << fill("=== ART GAPS %s (%d missing) ===\n", missing == 0 ? "PASS" : "FAIL", missing) << std::flush;
    return missing;
}

int ArtGaps::_check(std::string_view kind, const std::vector<std::string_view>& keys,
                    std::initializer_list<std::string_view> folders) {
    std::vector<std::string> missing;
    for (const std::string_view key : keys)
        if (!has_art(key, folders)) missing.emplace_back(key);
    if (missing.empty())
        std::cout << fill("  ok    every %s has art (%d)\n", kind, keys.size());
    else
        std::cout << fill("  MISSING %s art (%d): %s\n", kind, missing.size(), joined(missing, ", "));
    return static_cast<int>(missing.size());
}

} // namespace quorvane
