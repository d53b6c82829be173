// The running game: plain state, grouped by area. What acts on it are free functions, one small header for each area.
#pragma once

#include "base/signal.h"
#include "simulation/state/bets_state.h"
#include "simulation/state/business_state.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/creator_state.h"
#include "simulation/state/ending_state.h"
#include "simulation/state/event_state.h"
#include "simulation/state/founder_state.h"
#include "simulation/state/identity.h"
#include "simulation/state/month_state.h"
#include "simulation/state/play_state.h"
#include "simulation/state/story_state.h"
#include "simulation/state/tax_state.h"
#include "simulation/state/world_state.h"

#include <map>
#include <string>
#include <vector>

namespace quorvane {

// What a save holds, part by part, in the order of the file. The companies and their markets are saved beside it.
template <class... Parts> struct SavedParts : Parts... {};
template <class Fields, class... Parts> void fields(Fields& f, SavedParts<Parts...>& run) {
    (fields(f, static_cast<Parts&>(run)), ...);
}
using SavedRun = SavedParts<RunIdentity, ClockState, WorldState, BusinessState, EventState, EndingState, TaxState,
                            BetsState, StoryState, FounderState, CreatorState>;

// Everything that a new game resets and a load replaces.
// Made, copied and dropped in game.cpp alone: the code for it is large, and each file that copies a run would build it
// anew.
struct Run : SavedRun, MarketState, Generators, Pace, EventAnswer, PlayState, MonthState {
    Run();
    Run(const Run& other);
    Run(Run&& other) noexcept;
    Run& operator=(const Run& other);
    Run& operator=(Run&& other) noexcept;
    ~Run();
};

struct Game : Run {
    Game();
    Game(const Game& other);
    Game(Game&& other) noexcept;
    Game& operator=(const Game& other);
    Game& operator=(Game&& other) noexcept;
    ~Game();

    // Announced to whoever watches the game. They also fire inside a month: listeners mark and defer, never rebuild.
    Signal<> state_changed;
    Signal<> month_ticked;
    Signal<std::string> news;
    Signal<> run_finished;
    Signal<std::string> event_raised;
    Signal<SaleGain> toast_gain;
    Signal<std::string> trophy_earned;
    Signal<Yearbook> year_closed;

    // These outlive a run.
    std::map<std::string, std::string> slot_labels;
    std::vector<std::string> banned_cities; // home cities that a probe keeps out of the draw
    double cost_growth = 0;                 // a probe's factor for repeated buildings; 0 in play
    bool no_autosave = false;
    bool saves_aside = false; // January's save goes to the disk while the game goes on; run_clock tells if it failed
    std::string avatar_error; // why the founder's last photo was refused
    int run_serial = 0;       // raised by each new game and each load
    int session_serial = 0;   // raised by each trading session
    std::map<std::string, int64_t> perf; // microseconds spent in each stage of the month

    // Views of the player's company; neutral while there is none.
    double cash() const { return companies.empty() ? 0 : companies[0].cash; }
    double debt() const { return companies.empty() ? 0 : companies[0].debt; }
    double share_price() const { return companies.empty() ? 1 : companies[0].share_price; }
    std::string company_name() const { return companies.empty() ? "Mogul Industries" : companies[0].name; }
    Company& player() { return companies.front(); }
    const Company& player() const { return companies.front(); }
};

// Whether the founder is a creator with a channel rather than the head of a business.
inline bool creator_route(const Game& game) { return game.mode == "influencer"; }

} // namespace quorvane
