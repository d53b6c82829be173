// The body of each car within its 512 by 512 sprite, without the empty canvas around it.
#include "catalogue/cars.h"

namespace quorvane::Db {
namespace {

// car, then x, y, width and height in pixels
constexpr CarTrim TRIM_ROWS[] = {
    {"car_alabaster", {25, 195, 462, 292}},  {"car_amberline", {25, 187, 462, 305}},
    {"car_amethyste", {25, 192, 462, 300}},  {"car_argent", {25, 201, 462, 291}},
    {"car_aria", {25, 198, 462, 294}},       {"car_aurelio", {25, 217, 462, 275}},
    {"car_azzurro", {36, 133, 440, 359}},    {"car_barrington", {25, 211, 462, 281}},
    {"car_belvoir", {25, 201, 462, 291}},    {"car_blancmont", {25, 176, 462, 316}},
    {"car_borgatti", {25, 197, 462, 295}},   {"car_britannia", {25, 188, 462, 304}},
    {"car_burgunder", {25, 214, 462, 278}},  {"car_caldera", {25, 208, 462, 284}},
    {"car_cardenza", {25, 210, 462, 282}},   {"car_castellan", {25, 207, 462, 285}},
    {"car_citrona", {25, 209, 462, 283}},    {"car_cobaltine", {24, 204, 463, 288}},
    {"car_crimsonne", {25, 193, 462, 299}},  {"car_dorato", {25, 197, 462, 295}},
    {"car_dunmore", {25, 165, 462, 327}},    {"car_emberton", {24, 195, 463, 297}},
    {"car_esmeralda", {25, 157, 462, 335}},  {"car_ev", {25, 200, 462, 292}},
    {"car_f1", {24, 158, 465, 327}},         {"car_falkirk", {25, 201, 462, 291}},
    {"car_ferretti", {25, 201, 462, 291}},   {"car_gemini", {25, 200, 462, 292}},
    {"car_goldcrest", {25, 199, 462, 293}},  {"car_graphene", {25, 170, 462, 322}},
    {"car_grauman", {25, 142, 462, 350}},    {"car_greenwold", {25, 189, 462, 303}},
    {"car_halloway", {25, 209, 462, 283}},   {"car_hatch", {28, 165, 455, 320}},
    {"car_iolanthe", {25, 199, 462, 293}},   {"car_ivoire", {25, 196, 462, 296}},
    {"car_kestrel", {25, 179, 462, 313}},    {"car_kommand", {49, 140, 414, 347}},
    {"car_lambrusco", {24, 204, 463, 288}},  {"car_lazuli", {25, 195, 462, 297}},
    {"car_lido", {25, 177, 462, 315}},       {"car_limo", {25, 252, 461, 236}},
    {"car_marchetti", {25, 199, 462, 293}},  {"car_marina", {25, 195, 462, 297}},
    {"car_marlowe", {25, 215, 462, 277}},    {"car_meridian", {25, 207, 462, 285}},
    {"car_monarch", {25, 203, 462, 289}},    {"car_muscle", {25, 198, 462, 294}},
    {"car_nero", {25, 173, 462, 319}},       {"car_nightjar", {25, 202, 462, 290}},
    {"car_nocturne", {25, 218, 462, 274}},   {"car_novanta", {25, 160, 462, 332}},
    {"car_obsidia", {25, 172, 462, 320}},    {"car_ostmann", {25, 199, 462, 293}},
    {"car_paladin", {25, 175, 462, 317}},    {"car_palladin", {25, 149, 462, 343}},
    {"car_pearlman", {25, 208, 462, 284}},   {"car_platina", {25, 221, 462, 271}},
    {"car_prewar", {25, 248, 462, 244}},     {"car_quicksilver", {25, 209, 462, 283}},
    {"car_redonda", {25, 176, 462, 316}},    {"car_regenta", {25, 201, 462, 291}},
    {"car_revento", {25, 143, 462, 349}},    {"car_roadster", {24, 189, 463, 303}},
    {"car_roku", {25, 161, 462, 331}},       {"car_rossellini", {24, 192, 463, 300}},
    {"car_rubino", {25, 212, 462, 280}},     {"car_scarlatti", {25, 203, 462, 289}},
    {"car_sedan", {25, 209, 462, 283}},      {"car_sirocco", {25, 200, 462, 292}},
    {"car_smaragd", {25, 204, 462, 288}},    {"car_solano", {25, 232, 462, 260}},
    {"car_sovereign", {25, 212, 462, 280}},  {"car_steinweg", {25, 146, 462, 346}},
    {"car_sterlyn", {25, 216, 462, 276}},    {"car_stripewell", {25, 152, 462, 340}},
    {"car_suv", {31, 140, 451, 347}},        {"car_tangerra", {25, 183, 462, 309}},
    {"car_tarnhelm", {25, 191, 462, 301}},   {"car_tealstone", {25, 194, 462, 298}},
    {"car_tempesta", {25, 145, 462, 347}},   {"car_ursa", {24, 161, 463, 331}},
    {"car_valkerra", {25, 197, 462, 295}},   {"car_vanguard", {25, 175, 462, 317}},
    {"car_vanquisher", {25, 203, 462, 289}}, {"car_vector", {25, 201, 462, 291}},
    {"car_verdano", {25, 192, 462, 300}},    {"car_verdemar", {25, 178, 462, 314}},
    {"car_vermiglio", {25, 154, 462, 338}},  {"car_verona", {25, 145, 462, 347}},
    {"car_vetro", {25, 193, 462, 299}},      {"car_violetta", {25, 201, 462, 291}},
    {"car_whitcombe", {24, 210, 463, 282}},  {"car_zephyr", {25, 153, 462, 339}},
};

} // namespace

// The 94 boxes carry the same ids as `CARS` but stand in alphabetical order, so the two tables
// have to be matched by id and never by position. A box is measured from the top left corner:
// `car_limo` at {25, 252, 461, 236} covers x from 25 to 486 and y from 252 to 488. The bottom
// edges lie between 485 and 492, so the cars stand on nearly one ground line, while the tops vary
// far more. When a sprite is redrawn its box must follow, or part of the body falls outside it.
// `constinit` has the table ready before any start-up code runs.
constinit const Table<CarTrim> CAR_TRIM{TRIM_ROWS};

} // namespace quorvane::Db
