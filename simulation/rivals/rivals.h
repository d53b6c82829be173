// The field of rival firms: how they are founded, where their stores stand, and who leads which market.
#pragma once

#include "simulation/state/game.h"

#include <map>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct RosterRow {
    std::string_view kind;
    std::array<double, 6> focus{}; // by `FOCUS_CATS`
};
extern const std::array<RosterRow, 20> RIVAL_ROSTER;
inline constexpr size_t CASINO_ROW = 2; // every field has its casino firm

// The kinds of premises whose largest owner wears a crown.
inline constexpr std::array<std::string_view, 8> CROWN_TYPES = {"casino",  "hotel", "supermarket", "mall",
                                                                "factory", "farm",  "bank",        "store"};

Rival _make_rival(Game& game, std::string_view name, const std::array<double, 6>& focus,
                  std::string_view kind = "retail");
// Rivals are smaller the more of them there are.
double _rival_scale(const Game& game);
int _free_mark(const Game& game, int mark); // this one, or the next that no company bears, while there is one
void _spawn_rivals(Game& game);
// Claims plots in every city, or in one alone.
void _place_rival_stores(Game& game, int rival, int only_city = -1);
// What a rival's stores are, in turn.
std::span<const std::string_view> _rival_palette(const Rival& rival);

// Both before a rival leaves the list: its plots become free, and whatever points at a later rival follows it.
void _release_rival_plots(Game& game, int rival);
void _reindex_rival_refs(Game& game, int gone);

// The mean traffic of a rival's plots in a city.
double rival_traffic(const Game& game, int rival, int city);

using PremisesCount = std::map<std::string, int>; // by building type
PremisesCount rival_premises(const Game& game, int rival);
PremisesCount own_premises(const Game& game);

struct MarketLeader {
    std::string name;
    double revenue = 0;
    bool mine = false;
    double total = 0;
    double share = 0;
    double own = 0; // the player's revenue, leading or not
};
// By retail category; without an entry where nobody sells.
std::map<std::string, MarketLeader> market_leaders(const Game& game);

struct FirmRow {
    std::string name;
    std::string ceo;
    std::string kind; // "you" is the player's company
    bool mine = false;
    int index = -1; // in `rivals`
    double revenue = 0;
    double earnings = 0;
    double cap = 0;
    double price = 0;
    double stake = 0;
    std::map<std::string, double> cat_rev;
    PremisesCount premises;
    int logo = -1;
};
// The player's company and every rival, the largest revenue first.
std::vector<FirmRow> firm_directory(const Game& game);

struct Crown {
    std::string name;
    int count = 0;
    bool mine = false;
    int total = 0;
};
// By crown type; without an entry where nobody has one.
std::map<std::string, Crown> premises_leaders(const std::vector<FirmRow>& rows);
std::map<std::string, Crown> premises_leaders(const Game& game);

// The category that a firm sells most in; "" for a firm that sells nothing.
struct FirmLean {
    std::string_view cat;
    double share = 0;
};
FirmLean firm_lean(const std::map<std::string, double>& cat_rev);

} // namespace quorvane
