// The founder's own: purse, possessions, markets and inventions.
#pragma once

#include "simulation/state/holdings.h"
#include "simulation/state/run_record.h"

#include <map>
#include <string>
#include <vector>

namespace quorvane {

struct FounderState {
    double personal_cash = 0;
    std::vector<LuxuryEntry> luxuries;
    std::map<std::string, StaffMember> staff;
    std::map<std::string, std::string> car_homes; // "" is the driveway; a car without an entry is stored
    std::map<std::string, Pose> car_pose;
    std::map<std::string, std::vector<DecorEntry>> home_decor;
    std::map<std::string, std::map<std::string, Pose>> showroom_pose; // by a dealer's unit id, then by spot
    std::vector<Coin> coins;
    std::vector<CoinLaunch> launches;
    int last_launch = -9999;
    std::vector<PennyStock> pennies;
    std::vector<ForexPair> forex;
    std::vector<ForexPosition> fx_book;
    int _next_fx = 1;
    std::vector<Invention> inventions;
    int _next_invention = 1;
    MonthMarks launch_cooldown; // by product
    MonthMarks table_cooldown;  // by the rival's name; "__table__" is the ring table
    MonthMarks _traded_this_month;
    MonthMarks _session_settled;
    std::map<std::string, MonthPath> month_paths; // of this month, by asset as in `_traded_this_month`
};
template <class Fields> void fields(Fields& f, FounderState& s) {
    f("personal_cash", s.personal_cash);
    f("coins", s.coins);
    f("pennies", s.pennies);
    f("forex", s.forex);
    f("fx_book", s.fx_book);
    f("next_fx", s._next_fx);
    f("luxuries", s.luxuries);
    f("car_homes", s.car_homes);
    f("car_pose", s.car_pose);
    f("home_decor", s.home_decor);
    f("showroom_pose", s.showroom_pose);
    f("staff", s.staff);
    f("inventions", s.inventions);
    f("next_invention", s._next_invention);
    f("launches", s.launches);
    f("last_launch", s.last_launch);
    f("launch_cooldown", s.launch_cooldown);
    f("table_cooldown", s.table_cooldown);
    f("traded_this_month", s._traded_this_month);
    f("session_settled", s._session_settled);
    f("month_paths", s.month_paths);
}

} // namespace quorvane
