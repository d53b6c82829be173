// The floors, menus, rooms and wards that venues offer.
#include "catalogue/venues.h"

namespace quorvane::Db {
namespace {

// id, name, draw, edge, variance, desc
constexpr CasinoFloor CASINO_FLOOR_ROWS[] = {
    {"slots", "Slot Floor", 1, 0.062, 0.14, "Small bets, enormous volume, a steady edge. Dull and dependable."},
    {"tables", "Table Games", 0.9, 0.075, 0.4,
     "Cards, dice and a wheel, run by people who are never surprised. A better edge than the slots, in a bumpier "
     "month."},
    {"highroller", "High-Roller Room", 1.7, 0.045, 1.15,
     "A velvet rope and very few chairs. One guest can make your year, or take it home in a taxi."},
};

// id, name, ticket, covers, inputs, desc
// clang-format off
constexpr Dish CAFE_MENU_ROWS[] = {
    {"drip", "House Drip", 7.5, 14'000, {{"coffee", 0.3}},
     "Filter coffee from a pot that is never empty. Nobody praises it and everybody orders it."},
    {"espresso", "Espresso Bar", 9.5, 11'000, {{"coffee", 0.25}, {"milk", 0.5}},
     "Small cups, loud steam and strong opinions about milk. Fewer customers than the plain stuff, and each one "
     "pays more."},
    {"bakery", "Bakery Counter", 9, 10'000, {{"bread", 0.6}, {"chocolate", 0.25}},
     "Warm rolls and chocolate things beside the till. The smell reaches the street, and nobody can prove that it "
     "is deliberate."},
};
// clang-format on

// id, name, ticket, covers, inputs, desc
// clang-format off
constexpr Dish RESTAURANT_MENU_ROWS[] = {
    {"burger", "Burger Joint", 19, 18'000, {{"livestock", 1.1}, {"flour", 0.5}},
     "Two hands, one napkin, in and out in twelve minutes. The busiest kitchen you can run, and the cheapest plate."},
    {"deli", "Delicatessen", 22, 15'500, {{"flour", 0.9}, {"cheese", 1.1}, {"livestock", 0.6}},
     "Sandwiches the height of a paperback, ordered by number. Most of the day happens between noon and two."},
    {"pizzeria", "Pizzeria", 29, 14'000, {{"flour", 1.4}, {"cheese", 0.9}},
     "Flour, cheese and a very hot oven. Few things so plain have made so many people so happy."},
    {"ramen", "Ramen Bar", 26, 12'500, {{"livestock", 0.7}, {"wheat", 1.1}},
     "A broth that took eighteen hours, finished at the counter in eight minutes. The queue outside is part of the "
     "decoration."},
    {"chinese", "Chinese Restaurant", 33, 11'200, {{"livestock", 1.3}, {"corn", 0.9}},
     "A hundred and forty dishes from four woks. Half of them leave by the back door in paper bags."},
    {"mexican", "Mexican Cantina", 34, 12'480, {{"livestock", 1}, {"cheese", 0.8}, {"corn", 1.2}},
     "Corn, melted cheese and a salsa that comes with a warning. The music is loud because the tables are."},
    {"thai", "Thai Kitchen", 36, 9'200, {{"livestock", 0.9}, {"corn", 1}, {"milk", 0.5}},
     "Sweet, sour and salty, with a small drawing of a chili that should be taken seriously."},
    {"indian", "Indian Kitchen", 38, 9'800, {{"livestock", 1.1}, {"milk", 0.9}, {"wheat", 0.8}},
     "Twelve spices before the pan is even warm. Everyone orders too much bread and nobody has ever regretted it."},
    {"vegan", "Plant Kitchen", 41, 7'600, {{"corn", 1.4}, {"wheat", 0.9}},
     "No meat, and a waiter who will only mention it if asked. It is made of corn and wheat, and priced like a "
     "conviction."},
    {"grill", "American Grill", 52, 8'840, {{"livestock", 2.2}},
     "A slab of beef, a baked potato and a booth to sink into. The cooking is simple, and the butcher's bill is "
     "not."},
    {"trattoria", "Italian Trattoria", 38, 10'920, {{"bread", 1}, {"cheese", 0.9}},
     "Bread on the table before you sit down, and an uncle who may or may not be staff. People come for an hour and "
     "stay for three."},
    {"brasserie", "French Brasserie", 44, 9'880, {{"livestock", 1.2}, {"milk", 1}, {"bread", 0.5}},
     "A zinc bar, paper tablecloths and a sauce that took all morning. The waiter's contempt is included in the "
     "price."},
    {"sushi", "Sushi Bar", 58, 6'760, {{"livestock", 0.9}, {"corn", 0.6}},
     "Twelve seats, one knife and no music. The chef decides what you want, and is right."},
    {"korean", "Korean BBQ", 61, 6'400, {{"livestock", 2.6}},
     "The guests grill their own dinner and thank you for it. They also get through a startling amount of meat."},
    {"seafood", "Seafood House", 67, 5'200, {{"livestock", 1.9}, {"milk", 0.6}},
     "A linen napkin, a tiny fork and a bib. Half the tables are anniversaries, and the other half are apologies."},
    {"steak", "Steakhouse", 96, 3'600, {{"livestock", 3.4}},
     "Dark wood, candles, and a piece of beef with a birth certificate. The smallest crowd in town, paying the "
     "largest bills."},
    {"bar", "Mocktail Bar", 26, 14'560, {{"soda", 1.8}},
     "Crushed ice, paper umbrellas and no regrets in the morning. It is mostly soda, and priced as if it were not."},
    {"patisserie", "Dessert Counter", 30, 11'960, {{"chocolate", 1.2}, {"milk", 0.8}},
     "For people who have already eaten and only came to look. It runs on chocolate, cream and weak resolve."},
};
// clang-format on

// id, name, rate, pull, desc
constexpr WellnessRoom SPA_MENU_ROWS[] = {
    {"massage", "Massage Suites", 120'000, 0.8,
     "Warm oil, whale song and a stranger with strong thumbs. Stiff necks turn up in every sort of city."},
    {"clinic", "Skin Clinic", 150'000, 1.3,
     "White coats, bright lamps and a promise about your pores. The richer the district, the less willingly it ages."},
    {"thermal", "Thermal Baths", 160'000, 1.2,
     "A hot pool, a cold pool, and a sauna in which nobody speaks. Wealthy cities have the time to do all three."},
};

// id, name, rate, pull, desc
constexpr WellnessRoom GYM_MENU_ROWS[] = {
    {"weights", "Weights Floor", 70'000, 0.3,
     "Iron, mirrors and a man who counts out loud. It fills up anywhere, at a modest fee."},
    {"studio", "Class Studio", 90'000, 0.5,
     "Thirty bicycles going nowhere, to music. People come back as long as the instructor frightens them a little."},
    {"pt", "Personal Training", 120'000, 0.9,
     "One trainer, one client, and encouragement that sounds like an argument. Better-off cities pay well to be "
     "shouted at in private."},
};

// id, name, rate, pull, desc
constexpr WellnessRoom HOSPITAL_MENU_ROWS[] = {
    {"er", "Emergency Room", 330'000, 0.1,
     "Open all night, for everyone who was sure that the ladder would hold. Accidents pay no attention to the "
     "neighborhood."},
    {"general", "General Ward", 280'000, 0.2,
     "Clean sheets, regular meals and a chart at the end of the bed. Nothing dramatic happens here, which is the "
     "idea."},
    {"maternity", "Maternity Ward", 300'000, 0.3,
     "Balloons, pacing fathers, and the only patients who arrive without a name. Every city has them, rich or not."},
    {"surgical", "Surgical Ward", 380'000, 0.5,
     "Cold lamps, steady hands and a radio station that nobody admits to choosing. Patients with money travel to a "
     "good surgeon."},
    {"radiology", "Radiology & Imaging", 360'000, 0.7,
     "Expensive machines that hum, and a voice asking you to keep still. Sooner or later the whole building needs its "
     "picture taken."},
    {"private", "Private Wing", 460'000, 1.2,
     "The same doctors with better curtains. It earns its keep where the neighbors are rich and would rather not "
     "wait."},
};

} // namespace

// With traffic and wealth at 1 and a neutral economy, the base handle of 6,000,000 gives the slots
// 6,000,000 x 0.062 = 372,000 a month on average. The tables take 5,400,000 x 0.075 = 405,000, and
// the high-roller room 10,200,000 x 0.045 = 459,000. The last earns most but swings most: its
// deviation of 1.15 is larger than the average luck of 1, against 0.14 for the slots. A change to
// draw or edge should be weighed as their product.
constinit const Table<CasinoFloor> CASINO_FLOORS{CASINO_FLOOR_ROWS};
// Built from the same rows as the table, so a floor added there cannot be forgotten here.
constexpr auto CASINO_FLOOR_ORDER_IDS = ids_of(CASINO_FLOOR_ROWS);
// Views the ids without copying them; the array has to be a named constant so that the view stays
// valid for the whole run.
constinit const std::span<const std::string_view> CASINO_FLOOR_ORDER{CASINO_FLOOR_ORDER_IDS};

// At traffic 1 and a neutral economy the drip takes 14,000 x 7.5 = 105,000 dollars a month and the
// espresso 11,000 x 9.5 = 104,500, so they differ mainly in what they consume. The drip needs
// 14,000 x 0.3 = 4,200 coffee; the espresso needs 2,750 coffee and 5,500 milk.
constinit const Table<Dish> CAFE_MENU{CAFE_MENU_ROWS};
constexpr auto CAFE_MENU_ORDER_IDS = ids_of(CAFE_MENU_ROWS);
// Only the ids are listed here; ticket, covers and inputs are found by looking the id up in
// CAFE_MENU.
constinit const std::span<const std::string_view> CAFE_MENU_ORDER{CAFE_MENU_ORDER_IDS};

// Ticket and covers pull against each other: the burger takes 18,000 x 19 = 342,000 dollars a
// month and the steak 3,600 x 96 = 345,600, at traffic 1 and a neutral economy. Inputs are per
// cover, so the burger uses 19,800 livestock against the steak's 12,240, although a steak needs
// three times as much on the plate. Raising covers therefore raises the demand for goods along
// with the takings. No dish has more than three inputs, and the list has room for six.
constinit const Table<Dish> RESTAURANT_MENU{RESTAURANT_MENU_ROWS};
constexpr auto RESTAURANT_MENU_ORDER_IDS = ids_of(RESTAURANT_MENU_ROWS);
// The rows are not sorted by price, so a reader must not take the last id for the dearest dish.
constinit const std::span<const std::string_view> RESTAURANT_MENU_ORDER{RESTAURANT_MENU_ORDER_IDS};

// A room's fee is its rate times the city's wealth to the power of pull. At wealth 1.6 the massage
// suites come to 120,000 x 1.6^0.8, about 175,000, and the skin clinic to 150,000 x 1.6^1.3, about
// 276,000. At wealth 0.75 they shrink to about 95,000 and 103,000, so the clinic's lead nearly
// vanishes in a poor city. Training is left out of these figures.
constinit const Table<WellnessRoom> SPA_MENU{SPA_MENU_ROWS};
constexpr auto SPA_MENU_ORDER_IDS = ids_of(SPA_MENU_ROWS);
constinit const std::span<const std::string_view> SPA_MENU_ORDER{SPA_MENU_ORDER_IDS};

// The pulls stay below 1, so fees grow more slowly than wealth. By rate and pull alone, the
// weights floor goes from about 64,000 at wealth 0.75 to 81,000 at 1.6, while personal training
// goes from about 93,000 to 183,000.
constinit const Table<WellnessRoom> GYM_MENU{GYM_MENU_ROWS};
constexpr auto GYM_MENU_ORDER_IDS = ids_of(GYM_MENU_ROWS);
// The spa, gym and hospital menus share one row type but keep separate tables and orders, so an id
// has to be looked up in the menu of its own venue type.
constinit const std::span<const std::string_view> GYM_MENU_ORDER{GYM_MENU_ORDER_IDS};

// The pull decides which ward suits which city. By rate and pull alone, at wealth 0.75 the private
// wing brings about 326,000, less than the surgical ward's 329,000 and hardly more than the
// emergency room's 321,000. At wealth 1.6 the private wing reaches about 809,000 and the emergency
// room only 346,000. At wealth 1 the power is 1 whatever the pull, so the rates can be compared
// directly there.
constinit const Table<WellnessRoom> HOSPITAL_MENU{HOSPITAL_MENU_ROWS};
constexpr auto HOSPITAL_MENU_ORDER_IDS = ids_of(HOSPITAL_MENU_ROWS);
constinit const std::span<const std::string_view> HOSPITAL_MENU_ORDER{HOSPITAL_MENU_ORDER_IDS};

} // namespace quorvane::Db
