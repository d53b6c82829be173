/*
 * Ties vehicle products to the collectible cars that stand for them on a dealership floor.
 * CAR_LINES gives a product's own cars, and CAR_LINE_NEAR names the line to borrow from when they
 * number fewer than CAR_LINE_MIN. Both tables use the same product ids, so renaming a line means
 * changing both.
 */
#include "catalogue/showroom.h"

namespace quorvane::Db {
namespace {

// The exotic row has 23 cars, the size given to the ShortList in CarLine, so a longer row needs
// that number raised first. Van, motorbike and car have none of their own.
constexpr CarLine LINE_ROWS[] = {
    {"compact", {"car_hatch"}},
    {"sedan", {"car_ev", "car_halloway", "car_meridian", "car_sedan"}},
    {"coupe",
     {"car_argent", "car_britannia", "car_burgunder", "car_cobaltine", "car_crimsonne", "car_dunmore", "car_ferretti",
      "car_greenwold", "car_smaragd", "car_sterlyn"}},
    {"sports",
     {"car_azzurro", "car_belvoir", "car_lazuli", "car_lido", "car_marchetti", "car_marina", "car_muscle",
      "car_nocturne", "car_ostmann", "car_redonda", "car_roadster", "car_roku", "car_steinweg", "car_vector",
      "car_verdemar", "car_vetro"}},
    {"exotic", {"car_amberline", "car_aurelio",  "car_barrington", "car_citrona",  "car_emberton", "car_esmeralda",
                "car_f1",        "car_falkirk",  "car_goldcrest",  "car_graphene", "car_grauman",  "car_lambrusco",
                "car_marlowe",   "car_novanta",  "car_paladin",    "car_pearlman", "car_revento",  "car_rossellini",
                "car_solano",    "car_tangerra", "car_tarnhelm",   "car_tempesta", "car_verdano"}},
    {"hyper", {"car_alabaster",  "car_amethyste",   "car_aria",     "car_blancmont",  "car_borgatti",  "car_castellan",
               "car_gemini",     "car_iolanthe",    "car_ivoire",   "car_kestrel",    "car_nero",      "car_nightjar",
               "car_obsidia",    "car_quicksilver", "car_sirocco",  "car_stripewell", "car_tealstone", "car_valkerra",
               "car_vanquisher", "car_vermiglio",   "car_violetta", "car_zephyr"}},
    {"suv", {"car_kommand", "car_suv", "car_ursa", "car_verona"}},
    {"pickup", {"car_vanguard"}},
    {"van", {}},
    {"motorbike", {}},
    {"car", {}},
    {"car_luxury",
     {"car_caldera", "car_cardenza", "car_dorato", "car_limo", "car_monarch", "car_palladin", "car_platina",
      "car_prewar", "car_regenta", "car_rubino", "car_scarlatti", "car_sovereign", "car_whitcombe"}},
};

// Compact has 1 car, under the minimum of 3, so it turns to sedan with 4. Van's neighbor pickup
// has only 1, but pickup's neighbor suv has 4. The links form no loop: they end at sports or
// car_luxury.
constexpr CarLineNear NEAR_ROWS[] = {
    {"van", "pickup"},    {"pickup", "suv"},  {"motorbike", "sports"}, {"car", "sedan"},
    {"compact", "sedan"}, {"sedan", "coupe"}, {"suv", "car_luxury"},   {"coupe", "sports"},
};

} // namespace

constinit const Table<CarLine> CAR_LINES{LINE_ROWS};
constinit const Table<CarLineNear> CAR_LINE_NEAR{NEAR_ROWS};

} // namespace quorvane::Db
