// Every kind of business that can stand on a plot. One row of `BUILDINGS` tells a building whole: what it costs, what
// its slots take, how it looks and what owning one does; the shelves, the pages, the map and the lists below follow.
#pragma once

#include "base/colour.h"
#include "base/short_list.h"
#include "base/table.h"

#include <algorithm>
#include <array>
#include <span>
#include <string_view>
#include <variant>

namespace quorvane::Db {

// What a business does: it decides the rules of its month and the cards of its page.
enum class Kind {
    NONE,
    SHOP,        // sells goods from its shelves, at prices that the owner sets
    MAKER,       // turns inputs and wages into stock
    LAB,         // makes the company's products better
    HEAD_OFFICE, // seats executives; one to a company
    AI_LAB,
    SOCIAL,
    AGENCY,
    CASINO,
    CAFE,
    RESTAURANT, // a kitchen that lives by its reputation
    WELLNESS,   // rooms whose staff must be trained: spas, gyms and hospitals
    CINEMA,
    BANK,
    INSURER,
    FUND,
    LETTINGS,
    HOUSING, // lettings, and mortgages that may fail
    HOTEL,
    SOFTWARE,
    TV,
    WORKS,     // earns by itself, without slots
    CORPORATE, // runs the three lines of its book in `CORP_LINES`
};

// What owning a building does for the rest of the company.
enum class Gift {
    NONE,
    MARKET_PREMIUM, // share of the price saved when buying, until the market's premium is gone
    UPKEEP,         // share of every building's upkeep saved
    BUILD_COST,     // share of the building price saved
    CITY_DEMAND,    // more demand in the city it stands in, however many stand there
    TRAINING,       // staff learn faster
    RESEARCH,       // laboratories learn faster
    LEISURE,        // more takings of leisure businesses
    ADVERTISING,    // advertising reaches further
    BRAND,          // every product's brand holds at least so many points
    SHELVES,        // shelves draw more buyers: all of them, or those with goods of one category
    AUTO_SHELVES,
    HEALTH_SHELVES,
    INTEREST,     // share of the interest on the company's debt saved
    SHARE_SPREAD, // no spread on shares
};
struct Giving {
    Gift what = Gift::NONE;
    double each = 0; // for every building of the type
    double most = 0; // for all of them together

    constexpr double of(int owned) const { return std::min(each * owned, most); }
};

// What a building's take grows with.
enum class Scale { FLAT, DEMAND, WEALTH, UNITS };

// What the roof of a building without a picture carries on the map.
enum class Roof { PLAIN, CHIMNEY, MAST, FURROWS, DERRICK, RIDGE, BEACON };
struct Looks {
    double height = 0; // of the block on the map, in its footprints; 0 leaves it to the map
    double size = 1;   // of the picture on its plot, against the others
    double lift = 0;   // how much of half a cell's height the picture is raised by
    Roof roof = Roof::PLAIN;
};

// How the business page speaks of the slots. Where a text is missing, the kind has one of its own.
struct SlotWords {
    std::string_view heading;
    // Of a menu's slot, without and with its number; what an empty one is; what choosing a line is called; and how many
    // choices stand side by side, as many as show every name whole on a phone.
    std::string_view slot;
    std::string_view empty;
    std::string_view choose;
    int columns = 2;
};

// A page that a business opens to whoever owns it.
enum class Behind { NOTHING, SHOWROOM, CASINO };
struct Door {
    Behind what = Behind::NOTHING;
    std::string_view text;
};

struct AiModel;
struct BankDesk;
struct CasinoFloor;
struct Dish;
struct ExecutiveSpec;
struct FundMandate;
struct HotelBlock;
struct InsuranceLine;
struct Lease;
struct SocialFeed;
struct SoftwareProduct;
struct TvShow;
struct WellnessRoom;
using Menu =
    std::variant<std::monostate, const Table<AiModel>*, const Table<BankDesk>*, const Table<CasinoFloor>*,
                 const Table<Dish>*, const Table<ExecutiveSpec>*, const Table<FundMandate>*, const Table<HotelBlock>*,
                 const Table<InsuranceLine>*, const Table<Lease>*, const Table<SocialFeed>*,
                 const Table<SoftwareProduct>*, const Table<TvShow>*, const Table<WellnessRoom>*>;

struct BuildingSpec {
    std::string_view id; // and the name of its picture
    std::string_view name;
    std::string_view short_name;
    std::string_view cat; // one of `BUILD_CATS`
    bool landmark = false;
    Colour tint;
    double cost = 0;
    double upkeep = 0; // a month

    Kind kind = Kind::NONE;
    int slots = 0;
    // What the slots take: products of one source, goods of some categories (none named: whatever consumers buy), or
    // the lines of a menu.
    std::string_view makes;
    ShortList<std::string_view, 3> sells;
    Menu picks;
    double slot_value = 0; // goods a month that a slot makes or sells, in dollars; 0 is the usual of its kind
    int crew = 0;          // for each slot at work; 0 is the usual of its kind
    SlotWords words;

    bool licenced = false; // every further one costs more to open
    bool leisure = false;
    // Lives on rich people, whom a cheap city lacks.
    bool wealthy_guests = false;
    double crowding = 0;    // how much each peer in the city takes from the pull
    double aura = 0;        // traffic that it adds to the plots around it
    double guests = 0;      // how strongly it draws hotel guests to its city
    double draw = 1;        // factor on the attraction of its shelves
    bool quiet = false;     // lives without passers-by, so a subsidiary builds it where land is quiet
    bool any_stock = false; // a subsidiary fills its shelves with any goods, whatever `sells` says
    bool alerts = false;    // the company is warned of its empty shelves and waiting lines
    Door door;
    std::string_view opening; // news when it opens and lifts the demand of %s, its city

    // The monthly take of what sells no products: whole for works, and the base that a corporate building's lines are
    // shares of.
    double revenue = 0;
    Scale scale = Scale::FLAT;
    Giving gives;
    std::string_view bonus; // the same in words

    Looks looks;
    std::string_view desc;
};
// In the order in which lists and filters show them.
extern const Table<BuildingSpec> BUILDINGS;
extern const std::span<const std::string_view> BUILD_ORDER;

// The types that give something, in stored order.
std::span<const BuildingSpec* const> givers(Gift what);

// The menu of a type whose slots pick such lines; empty for any other type.
template <class Row> const Table<Row>& menu_of(const BuildingSpec& type) {
    static constinit const Table<Row> none{{}};
    const auto* menu = std::get_if<const Table<Row>*>(&type.picks);
    return menu ? **menu : none;
}

// --- What the rows come to ---

struct BuildCat {
    std::string_view name;
    ShortList<std::string_view, 40> types; // landmarks last, cheapest first
};
constexpr std::string_view row_id(const BuildCat& cat) { return cat.name; }
extern const Table<BuildCat> BUILD_CATS;

// The businesses whose slots are shelves.
extern const std::span<const std::string_view> RETAIL_TYPES;
inline bool is_retail_type(std::string_view building_type) { return BUILDINGS[building_type].kind == Kind::SHOP; }

// The venues of which every further one costs more to open.
extern const std::span<const std::string_view> LICENCED_TYPES;
inline constexpr double EXPANSION_PREMIUM = 0.35; // for each one the company already owns
inline constexpr double EXPANSION_CAP = 2.4;      // the highest factor

struct UtilitySpec {
    std::string_view id;
    double revenue = 0;
    Scale scale = Scale::FLAT;
    std::string_view bonus;
};
extern const Table<UtilitySpec> UTILITIES;
// Units a company must own for the units scale to be 1.
inline constexpr double CORP_UNITS_NORM = 40;

// --- Cities and subsidiaries ---

// Base price of the first, second and third city licensed beyond those open at the start.
inline constexpr std::array<double, 3> CITY_LICENCES = {100'000'000, 500'000'000, 1'000'000'000};
// Home cities that a new world holds closed, ready to be licensed.
inline constexpr int EXPANSION_CITIES = 3;

// What a subsidiary's chief executive builds, in turn; repeats are meant.
struct SubVertical {
    std::string_view name;
    std::array<std::string_view, 3> builds;
    double lasting_capital = 0; // most that begin with less run out of money; 0 where few do
};
constexpr std::string_view row_id(const SubVertical& vertical) { return vertical.name; }
extern const Table<SubVertical> SUB_VERTICALS;

} // namespace quorvane::Db
