// What the slots of casinos, kitchens and wellness venues can be set to, and how venues crowd and help each other.
#pragma once

#include "catalogue/figure.h"
#include "catalogue/products.h"

namespace quorvane::Db {

struct CasinoFloor {
    std::string_view id;
    std::string_view name;
    double draw = 0;     // money wagered, relative to a slot floor
    double edge = 0;     // share of it that the house keeps on average
    double variance = 0; // standard deviation of the month's luck around 1
    std::string_view desc;
};

extern const Table<CasinoFloor> CASINO_FLOORS;
extern const std::span<const std::string_view> CASINO_FLOOR_ORDER;

// Wagered a month on a floor of draw 1 at traffic 1, city wealth 1 and a neutral economy.
inline constexpr double CASINO_BASE_HANDLE = 6'000'000;
inline constexpr double CASINO_TRAFFIC_POWER = 1.35;

// By venue type: each peer in the city adds this weight to the 1 that the pull is divided by. Other types are never
// crowded.
extern const Table<Figure> VENUE_CROWDING;

struct Dish {
    std::string_view id;
    std::string_view name;
    double ticket = 0;               // dollars taken per cover
    double covers = 0;               // wanted a month at traffic 1 in a neutral economy
    ShortList<Ingredient, 6> inputs; // used per cover
    std::string_view desc;
};

extern const Table<Dish> CAFE_MENU;
extern const std::span<const std::string_view> CAFE_MENU_ORDER;
extern const Table<Dish> RESTAURANT_MENU;
extern const std::span<const std::string_view> RESTAURANT_MENU_ORDER;

// A restaurant's reputation, from 0 to 100: where it starts, and what a well or badly supplied month changes.
inline constexpr double RESTAURANT_REP_START = 35.0;
inline constexpr double RESTAURANT_REP_GAIN = 2.5;
inline constexpr double RESTAURANT_REP_LOSS = 6.0;

// By building type: the traffic it adds to every plot within the radius, counted in columns and in rows.
extern const Table<Figure> SERVICE_AURA;
inline constexpr int SERVICE_AURA_RADIUS = 2;

// A room of a spa or gym, or a ward of a hospital.
struct WellnessRoom {
    std::string_view id;
    std::string_view name;
    double rate = 0; // dollars a month at city wealth 1
    double pull = 0; // exponent on the city's wealth
    std::string_view desc;
};

extern const Table<WellnessRoom> SPA_MENU;
extern const std::span<const std::string_view> SPA_MENU_ORDER;
extern const Table<WellnessRoom> GYM_MENU;
extern const std::span<const std::string_view> GYM_MENU_ORDER;
extern const Table<WellnessRoom> HOSPITAL_MENU;
extern const std::span<const std::string_view> HOSPITAL_MENU_ORDER;

// The monthly training spend at which a room's skill heads for one half; gyms and hospitals use it too.
inline constexpr double SPA_TRAINING_REF = 30'000;

} // namespace quorvane::Db
