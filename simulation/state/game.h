// The running game: plain state, grouped by area. What acts on it are free functions, one small header for each area.
#pragma once

#include "base/rng.h"
#include "base/signal.h"
#include "catalogue/products.h"
#include "catalogue/rules.h"
#include "simulation/state/channel.h"
#include "simulation/state/company.h"
#include "simulation/state/holdings.h"
#include "simulation/state/month_state.h"
#include "simulation/state/place.h"
#include "simulation/state/play_state.h"
#include "simulation/state/records.h"
#include "simulation/state/rival.h"

#include <array>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace quorvane {

inline constexpr double START_PERSONAL = 25'000'000;
inline constexpr double MIN_FOUNDING = 5'000'000;
inline constexpr int START_YEAR = 2026;
inline constexpr double START_SHARES = 10'000'000;
inline constexpr double GOAL_NET_WORTH = 250'000'000;
inline constexpr double SURPLUS_COVER = 1.0;
// Seconds a month at each speed; the clock offers the first two.
inline constexpr std::array<double, 4> SPEED_SECS = {0, 8, 4, 1.8};
inline constexpr std::array<const char*, 4> SPEED_NAMES = {"||", ">", ">>", ">>>"};
inline constexpr int GRID_W = 15;
inline constexpr int GRID_H = 15;
inline constexpr double RIVAL_VALUE_PER_SIZE = 30'000'000;
inline constexpr double RIVAL_MARGIN = 0.18;
inline constexpr double RIVAL_OVERHEAD_PER_SIZE = 100'000;
inline constexpr double RIVAL_DRIVE_PIVOT = 0.82;
inline constexpr double RIVAL_DRIVE = 0.26;
inline constexpr double RIVAL_SIZE_DRIFT = 0.0035;
inline constexpr double PAYOUT_RATIO = 0.4;
inline constexpr double EARNINGS_MULTIPLE = 8.0;
inline constexpr double SHARE_PREMIUM = 1.03;
inline constexpr double SHARE_DISCOUNT = 0.97;
inline constexpr double LOWEST_SHARE_PRICE = 0.05;
inline constexpr double CONTROL = 0.5;

struct Film {
    std::string id;
    std::string name;
    double hype = 1;
    double quality = 1;
    int age = 0;
    bool gone = false;
};
template <class Fields> void fields(Fields& f, Film& film) {
    f("id", film.id);
    f("name", film.name);
    f("hype", film.hype);
    f("quality", film.quality);
    f("age", film.age);
    f("gone", film.gone);
}

struct Bond {
    std::string name; // the issuer: "Treasury" or a rival
    double face = 0;
    double rate = 0; // a month
};
template <class Fields> void fields(Fields& f, Bond& bond) {
    f("name", bond.name);
    f("face", bond.face);
    f("rate", bond.rate);
}

// An event that waits for the player's answer. What the purses held at the draw caps what it may cost.
struct PendingEvent {
    std::string id;
    double scale = 0;
    std::string target;
    double purse = -1;
    double till = -1;
    double room = -1;
    int site = -1;
};
template <class Fields> void fields(Fields& f, PendingEvent& e) {
    f("id", e.id);
    f("scale", e.scale);
    f("target", e.target);
    f("purse", e.purse);
    f("till", e.till);
    f("room", e.room);
    f("site", e.site);
}

// Takeover talks with a rival's chief executive.
struct TalksRound {
    double offer = 0;
    std::string reply; // "accepted", "walked" or "countered"
    double ask = 0;
};
struct Talks {
    std::string rival;
    std::string style;
    double reserve = 0; // the lowest price they would take; never shown
    double fair = 0;
    double minority = 0;
    double asking = 0;
    int patience = 0;
    int round = 0;
    double last_offer = 0;
    std::vector<TalksRound> history;
    bool done = false;
    double agreed = 0;
};

// The latest sale that bore a taxable gain or loss.
struct SaleGain {
    std::string what;
    double proceeds = 0;
    double basis = 0;
    double gain = 0;
    double tax = 0;
    double rate = 0;
    int month = 0;
};

struct LotteryDraw {
    int tickets = 0;
    double cost = 0;
    double won = 0;
    std::string best;
};

using MonthMarks = std::map<std::string, int>; // from a name or id to a month count

// What sets the seeds of the other generators apart from the run's own.
inline constexpr uint64_t FILM_OFFSET = 101;
inline constexpr uint64_t PENNY_DICE = 0x50454E4E; // "PENN"
inline constexpr uint64_t FOREX_DICE = 0x464F5245; // "FORE"
inline constexpr uint64_t SLOT_DICE = 0x534C4F54;  // "SLOT"

struct ClockState {
    int year = START_YEAR;
    int month = 1;
    int months_elapsed = 0;
    int speed = 0;
    double _accum = 0; // frame time gathered toward the next month
    Rng _rng;          // its seed is the seed of the run
    Rng _film_rng;
    Rng _penny_rng;
    Rng _fx_rng;
    Rng _slot_rng;
};

struct RunIdentity {
    bool configured = false;
    std::string run_id;
    Db::RunRules rules;
    std::string difficulty = "standard";
    std::string mode = "business"; // or "influencer"
    std::string player_name = "A. Mogul";
    std::string avatar = "m1";
    std::string company_logo = "co00";
    bool tutorial_seen = false;
    int active_slot = -1;
    double last_played = 0;
};

struct WorldState {
    std::vector<City> cities;
    std::vector<Plot> plots;
    std::map<std::string, bool> countries_open = {{"usa", true}};
    int world_grew_month = -99;
    int world_repair_rev = 0;
    double economy = 1;
    double _econ_drift = 0;
    mutable int _reachable_cities = -1; // counted again when below 0
};

// By product, as long as the run's product index.
struct MarketState {
    Db::ProductIndex products;
    std::vector<double> market_price;
    std::vector<double> share_of_market;
    std::vector<double> _market_flow;
    std::vector<double> _market_pressure;
};

struct BusinessState {
    std::vector<Company> companies; // the player's first, then its subsidiaries
    std::vector<Rival> rivals;
    int _next_unit_id = 1;
    int _next_co_id = 1;
    double salary = 0;
    int rebrand_month = -99;
    std::vector<Bond> bonds;
    std::vector<Film> films;
    int _next_film_id = 1;
    std::optional<Talks> talks;
    MonthMarks _talks_closed; // by the rival's name
    int absorbed_count = 0;
    MonthMarks _rival_settled; // by the rival's name
    std::map<std::string, std::vector<ProductMonth>> prod_log;
    std::map<std::string, ProductMonth> prod_life;
};

struct EventState {
    std::optional<PendingEvent> pending_event;
    MonthMarks _event_cooldown;
    int insurance_until = 0;
    int royalty_until = 0;
    // While an answer is applied.
    double _event_purse = -1;
    double _event_till = -1;
    double _event_room = -1;
    int _event_site = -1;
    std::vector<std::string> _event_log;
    bool _resolving_event = false;
    // While the month itself applies a card, after its trade: closures then begin with the next month.
    bool _month_applies_event = false;
};

struct ProgressState {
    bool finished = false;
    std::string verdict;
    bool goal_announced = false;
    bool deadline_off = false;
    std::string win_reason;
    std::map<std::string, int> alt_hold;
    int scenario_hold = 0;

    std::vector<std::string> headlines; // newest first
    std::vector<StoryEntry> feed;       // newest first
    std::vector<StoryEntry> timeline;   // oldest first
    MonthMarks trophies;
    std::vector<Cover> covers;
    std::vector<Yearbook> yearbooks;
    MonthMarks fortune_prev;
    MonthMarks rich_prev;
    std::vector<Magnate> _magnates;
    int _built_this_year = 0;
    int _lux_bought = 0;
    double _lux_spent = 0;
    int _lux_sold = 0;
    double _lux_proceeds = 0;
    double _year_worth_anchor = 0;

    std::optional<TaxBill> tax_due;
    double tax_heat = 0;
    std::vector<OpenTax> _tax_open;
    double _taxable_personal = 0;
    double _taxable_gains = 0;
    std::optional<TaxSettlement> _last_tax;
    std::optional<Audit> pending_audit;
    std::optional<SaleGain> last_sale;

    std::vector<Prediction> predictions;
    int _next_prediction = 1;
    std::vector<VentureRound> vc_rounds;
    std::vector<VentureStake> venture_book;
    int _next_venture = 1;

    int hustle_month = -99;
    int lottery_month = -99;
    double crash_stake = 0;
    double crash_bust = 0;
    int _crash_prev_hustle = -99;
    std::optional<LotteryDraw> last_lottery;
};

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

struct CreatorState {
    std::optional<Channel> self_creator;
    std::vector<RivalCreator> creators;
    std::vector<ContentPiece> contents;
    std::map<std::string, bool> known_fits;
    int last_collab = -999;
    int viral_total = 0;
};

// Everything that a new game resets and a load replaces.
struct Run : ClockState,
             RunIdentity,
             WorldState,
             MarketState,
             BusinessState,
             EventState,
             ProgressState,
             FounderState,
             CreatorState,
             PlayState,
             MonthState {};

struct Game : Run {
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
