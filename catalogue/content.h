// What a channel makes and how a piece fares: formats, budgets, production stages, topics, kit and the library.
#pragma once

#include <array>

#include "base/short_list.h"
#include "base/table.h"
#include "catalogue/figure.h"

namespace quorvane::Db {

struct ContentFormat {
    std::string_view id;
    std::string_view name;
    double cost = 0;
    double reach = 0;   // share of the audience reached in the opening month
    double decay = 0;   // share of the views kept from month to month
    double arpu = 0;    // ad income per 1,000 views, in CONTENT_CPM
    int months = 0;     // in production; 0 is out at once and needs no slot
    double convert = 0; // share of the views that become followers
    std::string_view desc;
};

extern const Table<ContentFormat> CONTENT_FORMATS;
extern const std::span<const std::string_view> FORMAT_ORDER;

struct ContentBudget {
    std::string_view id;
    std::string_view name;
    double cost = 1;
    double reach = 1;
    std::string_view desc;
};

extern const Table<ContentBudget> CONTENT_BUDGETS;
extern const std::span<const std::string_view> BUDGET_ORDER;
inline const ContentBudget& content_budget(std::string_view id) { return CONTENT_BUDGETS.row_or(id, "normal"); }

// By budget: the decisions that it gives in each production stage.
extern const Table<Figure> MAKE_TAPS;
inline int make_taps(std::string_view budget) { return static_cast<int>(MAKE_TAPS.row_or(budget, "normal").value); }

struct MakePick {
    std::string_view key;
    std::string_view name;
    double craft = 0; // added by one tap
    double pull = 0;  // reach added by one tap
    std::string_view desc;
};

struct MakeStage {
    std::string_view key;
    std::string_view name;
    std::string_view ask;
    ShortList<MakePick, 3> picks;
};
constexpr std::string_view row_id(const MakeStage& stage) { return stage.key; }

extern const Table<MakeStage> MAKE_STAGES;

// What a format wants of the work.
struct FormatShape {
    std::string_view id;
    double pull = 0.5;                                // the share of reach that suits it
    std::array<double, 3> stage = {0.34, 0.33, 0.33}; // weights of the stages
};

// A format without a row reads as an even one.
extern const Table<FormatShape> FORMAT_SHAPE;

// How far a plan may miss a format's shape for free, and the balance lost per unit beyond.
inline constexpr double MAKE_BALANCE_SLACK = 0.08;
inline constexpr double MAKE_BALANCE_BITE = 1.45;
// Planned pieces of a format after which the studio tells what it wants.
inline constexpr int MAKE_NOTES_REVEAL = 3;

struct ContentTopic {
    std::string_view id;
    std::string_view name;
    std::string_view home; // the niche whose beat it is
    ShortList<std::string_view, 2> fit;
    ShortList<std::string_view, 2> poor;
};

extern const Table<ContentTopic> CONTENT_TOPICS;
extern const std::span<const std::string_view> TOPIC_ORDER;

// Opening multipliers: a format that suits the topic or fights it, a topic off the channel's beat, and the trends,
// which change with each period of months.
inline constexpr double FIT_GREAT = 1.5;
inline constexpr double FIT_POOR = 0.66;
inline constexpr double OFF_NICHE = 0.72;
inline constexpr int TREND_PERIOD = 8;
inline constexpr double TREND_HOT = 1.65;
inline constexpr double TREND_COLD = 0.7;

struct StudioKit {
    std::string_view id;
    std::string_view name;
    double cost = 0;
    double reach = 0;   // added to the reach of every piece
    double cheaper = 0; // taken off every price
    int slots = 0;      // added to the pieces that may be in production at once
    std::string_view desc;
};

extern const Table<StudioKit> STUDIO_KIT;
extern const std::span<const std::string_view> KIT_ORDER;

// By cadence: pieces that may be in production at once, before the kit's.
extern const Table<Figure> CONTENT_SLOTS;
inline int content_slots(std::string_view cadence) {
    return static_cast<int>(CONTENT_SLOTS.row_or(cadence, "steady").value);
}

// The bonus for each recent piece of the same format, and the most it can reach.
inline constexpr double CONTENT_STREAK = 0.06;
inline constexpr double CONTENT_STREAK_CAP = 0.36;
// A piece this far above the median may be followed up for some months; the lift shrinks with each generation.
inline constexpr double SEQUEL_MIN_RATIO = 1.15;
inline constexpr int SEQUEL_WINDOW = 4;
inline constexpr double SEQUEL_LIFT = 0.5;
inline constexpr double SEQUEL_DECAY = 0.55;

// Ad income per 1,000 views.
inline constexpr double CONTENT_CPM = 1.0;
// Monthly views below which a piece leaves the library, the most pieces in it, and the months each one remembers.
inline constexpr double CONTENT_FLOOR = 500.0;
inline constexpr int CONTENT_KEEP = 40;
inline constexpr int CONTENT_HISTORY = 24;
// Chance each month of going viral, and the range of the multiple.
inline constexpr double CONTENT_VIRAL_CHANCE = 0.0035;
inline constexpr double CONTENT_VIRAL_MIN = 3.5;
inline constexpr double CONTENT_VIRAL_MAX = 9.0;

// Title lines with one "%s" for the subject.
extern const std::span<const std::string_view> CONTENT_TITLES;

struct ContentRuntime {
    std::string_view id;
    int least = 600; // seconds
    int greatest = 1'200;
};

// By format; one without a row runs for 10 to 20 minutes.
extern const Table<ContentRuntime> CONTENT_RUNTIME;

} // namespace quorvane::Db
