// The tables of content production.
#include "catalogue/content.h"

namespace quorvane::Db {
namespace {

// id, name, cost, reach, decay, arpu, months, convert, desc
constexpr ContentFormat CONTENT_FORMAT_ROWS[] = {
    {"short", "Short", 2'000, 0.55, 0.42, 1.6, 0, 0.004,
     "Half your audience sees it, hardly anybody pays for it, and by Thursday it is gone."},
    {"video", "Long Video", 12'000, 0.3, 0.68, 6.5, 1, 0.012,
     "The honest middle: decent reach, decent money, and a life of several months."},
    {"stream", "Live Stream", 5'000, 0.22, 0.3, 9, 0, 0.02,
     "Good money while you are live, and next to none the morning after. Whoever sits through it tends to follow you."},
    {"podcast", "Podcast Episode", 7'000, 0.14, 0.86, 5, 1, 0.016,
     "Few people hear it when it comes out. They are still hearing it a year later, usually while washing up."},
    {"series", "Series Episode", 40'000, 0.42, 0.76, 8, 2, 0.022,
     "Two months of work, and an ending that makes people wait for the next one. Wide reach, and money to match."},
    {"documentary", "Documentary", 180'000, 0.38, 0.93, 11, 6, 0.03,
     "Six months, one subject and a great deal of rain. It pays best, wins the most followers, and is still being "
     "watched when you have forgotten the rain."},
};

// id, name, cost, reach, desc
constexpr ContentBudget CONTENT_BUDGET_ROWS[] = {
    {"cheap", "On a shoestring", 0.45, 0.62, "A phone, a window and your cousin. It looks exactly as it cost."},
    {"normal", "Properly made", 1, 1,
     "A plan, a spare battery and somebody who can edit. Nobody will mention the production, which is the compliment."},
    {"lavish", "Everything at it", 2.6, 1.55,
     "Drones, extras and a van that only brings lunch. It travels further than anything else you could make, and so "
     "does the invoice."},
};

// id, value
constexpr Figure MAKE_TAP_ROWS[] = {
    {"cheap", 3},
    {"normal", 5},
    {"lavish", 7},
};

// key, name, ask, then each pick: key, name, craft, pull, desc
constexpr MakeStage MAKE_STAGE_ROWS[] = {
    {"idea",
     "The idea",
     "Before anything is shot, what is this for?",
     {{"hook", "The hook", 0.15, 1,
       "The first five seconds, in which most people leave. Give them a reason to see the sixth."},
      {"research", "The research", 1, 0.15, "Reading all of it, so that the comments have nothing left to correct."},
      {"shotlist", "The shot list", 0.65, 0.55,
       "Knowing at breakfast what you need by sunset. It saves the day, and leaves something for the trailer."}}},
    {"shoot",
     "The shoot",
     "The day itself. Where does it go?",
     {{"presence", "Being watchable", 0.35, 0.85,
       "Looking into a piece of glass as if it had just said something funny."},
      {"coverage", "Getting the shots", 0.9, 0.3,
       "Every angle twice, and then the hands. The edit always asks for the one you skipped."},
      {"sound", "Sound and light", 0.85, 0.25,
       "People will put up with a dark picture, but never with a humming fridge."}}},
    {"edit",
     "The edit",
     "What it becomes on the way out.",
     {{"pacing", "The pacing", 0.55, 0.75,
       "Cutting the pause, and then the sentence before it. Whatever is left moves."},
      {"polish", "The polish", 1, 0.2,
       "Captions, colors, and the cough in minute nine. Nobody notices this work, only that it is missing."},
      {"package", "Title and thumbnail", 0.1, 1.05,
       "Four words and a face of mild alarm. They decide whether anyone sees the rest."}}},
};

// id, pull, stage
constexpr FormatShape FORMAT_SHAPE_ROWS[] = {
    {"short", 0.72, {0.22, 0.28, 0.5}},  {"video", 0.52, {0.3, 0.35, 0.35}},
    {"stream", 0.6, {0.18, 0.64, 0.18}}, {"podcast", 0.36, {0.4, 0.42, 0.18}},
    {"series", 0.44, {0.44, 0.3, 0.26}}, {"documentary", 0.26, {0.46, 0.28, 0.26}},
};

// id, name, home, fit, poor
constexpr ContentTopic CONTENT_TOPIC_ROWS[] = {
    {"reviews", "Reviews", "tech", {"video", "short"}, {"documentary"}},
    {"unboxing", "Unboxings", "tech", {"short", "video"}, {"podcast", "documentary"}},
    {"builds", "Build Projects", "tech", {"series", "documentary"}, {"short"}},
    {"playthrough", "Playthroughs", "gaming", {"stream", "series"}, {"documentary"}},
    {"speedrun", "Speedruns", "gaming", {"stream", "short"}, {"podcast"}},
    {"esports", "Esports", "gaming", {"stream", "documentary"}, {"short"}},
    {"dayinlife", "Day in the Life", "lifestyle", {"video", "short"}, {"documentary"}},
    {"home", "Home & Interiors", "lifestyle", {"video", "series"}, {"stream"}},
    {"fitness", "Fitness", "lifestyle", {"short", "series"}, {"documentary"}},
    {"markets", "Markets & Money", "business", {"podcast", "video"}, {"short"}},
    {"interviews", "Interviews", "business", {"podcast", "series"}, {"short"}},
    {"deepdive", "Deep Dives", "business", {"documentary", "podcast"}, {"short"}},
    {"citybreak", "City Breaks", "travel", {"video", "short"}, {"podcast"}},
    {"expedition", "Expeditions", "travel", {"documentary", "series"}, {"short"}},
    {"food", "Food & Markets", "travel", {"short", "video"}, {"podcast"}},
    {"reaction", "Reactions", "streaming", {"stream", "short"}, {"documentary"}},
    {"charity", "Charity Streams", "streaming", {"stream"}, {"short", "documentary"}},
    {"community", "Community Q&A", "streaming", {"stream", "podcast"}, {"documentary"}},
};

// id, name, cost, reach, cheaper, slots, desc
constexpr StudioKit STUDIO_KIT_ROWS[] = {
    {"camera", "A Proper Camera", 9'000, 0.1, 0, 0,
     "Your mother stops asking whether you are sleeping enough. More people stay past the opening shot."},
    {"audio", "Sound Kit", 14'000, 0.08, 0, 0,
     "A microphone on an arm and a blanket on the wall. It turns out that you were quite interesting all along."},
    {"lighting", "Lighting Rig", 26'000, 0.09, 0, 0,
     "Three lamps, and it is always ten in the morning. Thumbnails get noticed from further away."},
    {"edit", "Edit Suite", 60'000, 0.06, 0.14, 1,
     "Two screens and a chair that forgives. Everything you make gets cheaper, and there is room for one more piece in "
     "the works."},
    {"studio", "A Real Studio", 240'000, 0.14, 0.1, 1,
     "Four walls that are not your bedroom. You stop hiring other people's, and a second set fits behind the first."},
    {"crew", "A Small Crew", 600'000, 0.18, 0, 1,
     "Three people who know where the cables go. Everything looks better, and something is always being made while you "
     "sleep."},
};

// id, value
constexpr Figure CONTENT_SLOT_ROWS[] = {
    {"rest", 1},
    {"steady", 2},
    {"grind", 3},
};

// Each line holds "%s" exactly once and no other percent sign. The subject may open the title, as
// in "%s, explained properly", or sit inside it, so a new line has to read well with a topic name
// in that place.
constexpr std::string_view CONTENT_TITLES_LIST[] = {
    "I tried %s for 30 days",
    "The truth about %s",
    "Why %s is harder than it looks",
    "I spent $10,000 on %s",
    "%s, explained properly",
    "24 hours of %s",
    "What actually happened with %s",
    "Everything wrong with %s",
    "The %s video I nearly didn't post",
    "I was wrong about %s",
    "This changed how I think about %s",
    "Nobody warned me about %s",
    "%s is not what you think",
    "I went all in on %s",
};

// id, least, greatest, in seconds
constexpr ContentRuntime CONTENT_RUNTIME_ROWS[] = {
    {"short", 25, 75},
    {"video", 11 * 60, 28 * 60},
    {"stream", 88 * 60, 245 * 60},
    {"podcast", 42 * 60, 96 * 60},
    {"series", 21 * 60, 49 * 60},
    {"documentary", 47 * 60, 112 * 60},
};

} // namespace

// The extern declaration in content.h gives this constant external linkage; a const at namespace
// scope would otherwise stay private to this source. constinit makes the build fail if the table
// can't be set up at compile time, so code that runs during static initialization in other sources
// finds it ready.
constinit const Table<ContentFormat> CONTENT_FORMATS{CONTENT_FORMAT_ROWS};
// A span owns nothing, so the ids need a named object that lives as long as the program. constexpr
// also gives it internal linkage, although it stands outside the unnamed namespace.
constexpr auto FORMAT_ORDER_IDS = ids_of(CONTENT_FORMAT_ROWS);
// The ids come from the same rows as the table, so a new format needs no second list to be edited.
constinit const std::span<const std::string_view> FORMAT_ORDER{FORMAT_ORDER_IDS};

// The "normal" row has to stay: content_budget() falls back to it for an id that it doesn't find.
constinit const Table<ContentBudget> CONTENT_BUDGETS{CONTENT_BUDGET_ROWS};
constexpr auto BUDGET_ORDER_IDS = ids_of(CONTENT_BUDGET_ROWS);
constinit const std::span<const std::string_view> BUDGET_ORDER{BUDGET_ORDER_IDS};

// Keyed by the budget ids, so a new budget needs a row here too, or make_taps() gives it the 5 of
// "normal". The count holds for each stage: over three stages a cheap piece gets 9 decisions and a
// lavish one 21.
constinit const Table<Figure> MAKE_TAPS{MAKE_TAP_ROWS};

// These rows are keyed by key instead of id, which is why content.h supplies a row_id() for them.
// Picks add up by the tap: five taps on "hook" give 0.75 craft and 5 pull, five on "research" the
// reverse. A stage has room for three picks at most.
constinit const Table<MakeStage> MAKE_STAGES{MAKE_STAGE_ROWS};

// The three weights go by position, in the order of the stages: idea, shoot, edit. In each row
// they add up to 1, as in 0.18 + 0.64 + 0.18 for "stream", and a changed row should keep that sum.
constinit const Table<FormatShape> FORMAT_SHAPE{FORMAT_SHAPE_ROWS};

// The fit and poor lists hold format ids, at most two each, and a format in neither list is
// neutral. No topic lists a format in both. A video of reviews off its home niche opens at 1.5 *
// 0.72 = 1.08. Take care with "streaming", which is a niche, and "stream", which is a format.
constinit const Table<ContentTopic> CONTENT_TOPICS{CONTENT_TOPIC_ROWS};
constexpr auto TOPIC_ORDER_IDS = ids_of(CONTENT_TOPIC_ROWS);
constinit const std::span<const std::string_view> TOPIC_ORDER{TOPIC_ORDER_IDS};

// With every piece of kit the reach fields add up to 0.65 and the slots to 3. The id "edit" is
// also the key of a production stage, which does no harm as the two live in separate tables.
constinit const Table<StudioKit> STUDIO_KIT{STUDIO_KIT_ROWS};
constexpr auto KIT_ORDER_IDS = ids_of(STUDIO_KIT_ROWS);
constinit const std::span<const std::string_view> KIT_ORDER{KIT_ORDER_IDS};

// An unknown cadence counts as "steady", so that row must stay. With the kit's three extra slots a
// steady channel can have 2 + 3 = 5 pieces in production.
constinit const Table<Figure> CONTENT_SLOTS{CONTENT_SLOT_ROWS};

// Titles have no ids, so they are offered as a plain span over the list and not as a table.
constinit const std::span<const std::string_view> CONTENT_TITLES{CONTENT_TITLES_LIST};

// Bounds are in seconds, so the longer formats are written as minutes times 60: a video runs from
// 660 to 1,680. Least stays below greatest in each row.
constinit const Table<ContentRuntime> CONTENT_RUNTIME{CONTENT_RUNTIME_ROWS};

} // namespace quorvane::Db
