// The body of each car within its 512 by 512 sprite, without the empty canvas around it.
#include "catalogue/cars.h"

namespace quorvane::Db {
namespace {

// car, then x, y, width and height in pixels
constexpr CarTrim TRIM_ROWS[] = {
    {"car_alabaster", {25, 195, 462, 292}},  {"car_amberline", {25, 172, 462, 320}},
    {"car_amethyste", {25, 195, 462, 292}},  {"car_argent", {25, 199, 462, 293}},
    {"car_aria", {25, 196, 462, 291}},       {"car_aurelio", {25, 195, 462, 292}},
    {"car_azzurro", {25, 171, 462, 321}},    {"car_barrington", {27, 170, 458, 318}},
    {"car_belvoir", {25, 178, 462, 309}},    {"car_blancmont", {25, 195, 462, 292}},
    {"car_borgatti", {25, 196, 462, 291}},   {"car_britannia", {26, 190, 460, 297}},
    {"car_burgunder", {25, 173, 462, 319}},  {"car_caldera", {25, 190, 462, 297}},
    {"car_cardenza", {25, 190, 462, 297}},   {"car_castellan", {25, 202, 462, 285}},
    {"car_citrona", {25, 191, 462, 301}},    {"car_cobaltine", {25, 199, 462, 293}},
    {"car_crimsonne", {25, 199, 462, 293}},  {"car_dorato", {25, 190, 462, 297}},
    {"car_dunmore", {25, 190, 462, 297}},    {"car_emberton", {25, 195, 462, 292}},
    {"car_esmeralda", {25, 195, 462, 292}},  {"car_ev", {25, 202, 462, 290}},
    {"car_f1", {19, 158, 465, 327}},         {"car_falkirk", {26, 190, 460, 297}},
    {"car_ferretti", {25, 196, 462, 291}},   {"car_gemini", {25, 177, 462, 315}},
    {"car_goldcrest", {25, 195, 462, 292}},  {"car_graphene", {25, 202, 462, 285}},
    {"car_grauman", {26, 190, 460, 297}},    {"car_greenwold", {25, 199, 462, 293}},
    {"car_halloway", {25, 178, 462, 309}},   {"car_hatch", {28, 165, 455, 320}},
    {"car_iolanthe", {25, 195, 462, 292}},   {"car_ivoire", {25, 195, 462, 292}},
    {"car_kestrel", {25, 177, 462, 315}},    {"car_kommand", {49, 140, 414, 347}},
    {"car_lambrusco", {25, 196, 462, 291}},  {"car_lazuli", {25, 202, 462, 285}},
    {"car_lido", {25, 202, 462, 285}},       {"car_limo", {25, 252, 461, 236}},
    {"car_marchetti", {25, 202, 462, 285}},  {"car_marina", {25, 202, 462, 285}},
    {"car_marlowe", {26, 190, 460, 297}},    {"car_meridian", {26, 180, 460, 307}},
    {"car_monarch", {26, 180, 460, 307}},    {"car_muscle", {26, 180, 460, 307}},
    {"car_nero", {25, 196, 462, 291}},       {"car_nightjar", {25, 202, 462, 285}},
    {"car_nocturne", {25, 178, 462, 309}},   {"car_novanta", {25, 196, 462, 291}},
    {"car_obsidia", {25, 195, 462, 292}},    {"car_ostmann", {26, 180, 460, 307}},
    {"car_paladin", {25, 195, 462, 292}},    {"car_palladin", {25, 190, 462, 297}},
    {"car_pearlman", {25, 190, 462, 297}},   {"car_platina", {25, 178, 462, 309}},
    {"car_prewar", {27, 170, 458, 318}},     {"car_quicksilver", {25, 195, 462, 292}},
    {"car_redonda", {25, 202, 462, 285}},    {"car_regenta", {25, 178, 462, 309}},
    {"car_revento", {25, 196, 462, 291}},    {"car_roadster", {26, 202, 460, 285}},
    {"car_roku", {26, 190, 460, 297}},       {"car_rossellini", {26, 190, 460, 297}},
    {"car_rubino", {25, 190, 462, 297}},     {"car_scarlatti", {25, 190, 462, 297}},
    {"car_sedan", {26, 180, 460, 307}},      {"car_sirocco", {25, 196, 462, 291}},
    {"car_smaragd", {25, 190, 462, 297}},    {"car_solano", {25, 195, 462, 292}},
    {"car_sovereign", {26, 180, 460, 307}},  {"car_steinweg", {26, 190, 460, 297}},
    {"car_sterlyn", {25, 178, 462, 309}},    {"car_stripewell", {25, 195, 462, 292}},
    {"car_suv", {31, 140, 451, 347}},        {"car_tangerra", {25, 195, 462, 292}},
    {"car_tarnhelm", {25, 195, 462, 292}},   {"car_tealstone", {25, 195, 462, 292}},
    {"car_tempesta", {25, 195, 462, 292}},   {"car_ursa", {33, 146, 447, 342}},
    {"car_valkerra", {25, 196, 462, 291}},   {"car_vanguard", {24, 168, 464, 320}},
    {"car_vanquisher", {25, 196, 462, 291}}, {"car_vector", {26, 190, 460, 297}},
    {"car_verdano", {25, 195, 462, 292}},    {"car_verdemar", {25, 202, 462, 285}},
    {"car_vermiglio", {25, 195, 462, 292}},  {"car_verona", {30, 150, 452, 338}},
    {"car_vetro", {25, 195, 462, 292}},      {"car_violetta", {25, 202, 462, 285}},
    {"car_whitcombe", {25, 190, 462, 297}},  {"car_zephyr", {25, 196, 462, 291}},
};

} // namespace

constinit const Table<CarTrim> CAR_TRIM{TRIM_ROWS};

} // namespace quorvane::Db
