/*
 * Holds the price list of the cars and two smaller tables of drawing figures for cars, boats and
 * aircraft, and answers simple questions about the cars. The rows are compile-time constants,
 * checked by assertions on their counts, and the public tables at the end are built on them.
 * Looking a car up and asking whether an id is a car both go through the public table by id, while
 * the price range is worked out from the raw rows during compilation. Nothing here changes at run
 * time, so there is no state to guard and no order of calls to keep.
 */
#include "catalogue/cars.h"

#include <algorithm>

namespace quorvane::Db {
namespace {

using enum Perk;

// The cars after the first forty share a line for each body style.
constexpr std::string_view GRAND_TOURER = "Long bonnet, two seats and the manners to cross a continent in a day.";
// Track cars take their figures from price bands that the four shared styles have in common.
// `appreciates` is -0.013 up to 70.1 million, -0.01 from 74.9 to 170 million, -0.0075 from 180 to
// 310, -0.005 from 320 to 580 and -0.0025 from 620 million up. Within a band the track car has
// about 1.15 times the power of the grand tourer, 2.76 against 2.4 at -0.0075, and 0.003 more
// `vol`. A new price that crosses a band calls for the other figures of the row to move with it.
constexpr std::string_view TRACK_CAR =
    "At home on the circuit and barely polite on the road. Bring earplugs and a friend with a trailer.";
constexpr std::string_view OPEN_TOP = "The roof folds away in nine seconds. Your hair takes the rest of the day.";
// The weakest of the four styles for its price, at about 0.85 times the power of a grand tourer:
// 0.77 against 0.9 in the lowest band and 1.27 against 1.5 in the next. In return its `vol` is
// 0.002 lower, and its `hold` is 0.84 in both bands where the grand tourer has 0.82. The cars that
// use this line cost less than 100 million, so the higher bands have no figures for the style.
constexpr std::string_view CHAUFFEUR_CAR =
    "Made to be driven in, not to be driven. The best of it happens behind the front seats.";

// clang-format off
// id, category, name, cost, effect, power, hold, appreciates, vol
// flavour line, size (unused), retired
constexpr LuxurySpec CAR_ROWS[] = {
    {"car_hatch", "Cars", "Wendle Pip", 15'000'000, BRAND, 0.3, 0.86, -0.0075, 0.01,
     "Small, red and no longer made. The last of its kind that you could park without a plan.", 0.12, true},
    {"car_ev", "Cars", "Ohmark E7", 30'400'000, BRAND, 0.5, 0.8, -0.014, 0.016,
     "Silent, swift, and worth noticeably less by the time you reach the office."},
    {"car_ostmann", "Cars", "Ostmarr R90", 43'600'000, BRAND, 0.8, 0.82, -0.011, 0.013,
     "Engineered by people who iron their overalls. It loses value exactly on schedule."},
    {"car_britannia", "Cars", "Brythorne Mark Four", 62'800'000, BRAND, 1.2, 0.84, -0.0085, 0.014,
     "Walnut, wool and a small oil stain wherever it has been happy."},
    {"car_ferretti", "Cars", "Feralio Rosso", 81'000'000, BRAND, 1.6, 0.85, -0.0075, 0.015,
     "Other colors can be ordered. Nobody has found out what happens if you do."},
    {"car_lambrusco", "Cars", "Lambresca Ambra", 120'000'000, BRAND, 2, 0.86, -0.006, 0.017,
     "The doors open upwards, and so do the mouths of passers-by."},
    {"car_nero", "Cars", "Casanera Notte", 670'000'000, BRAND, 3.4, 0.9, 0.0012, 0.02,
     "So black that the paint is listed as an absence. It is worth more each year, discreetly."},
    {"car_valkerra", "Cars", "Valkerra Tor", 1'100'000'000, BRAND, 4.2, 0.91, 0.0022, 0.022,
     "It has a top speed, and nobody with insurance has ever reported it."},
    {"car_barrington", "Cars", "1938 Barrowby Drophead", 1'700'000'000, STANDING, 0.05, 0.94, 0.0045, 0.025,
     "Built for a duke who never learned to drive. One careful owner, and it was the chauffeur."},
    {"car_grauman", "Cars", "1954 Graumond Silver Wing", 2'500'000'000, STANDING, 0.08, 0.95, 0.005, 0.026,
     "Eleven are left. Each of the owners believes that the other ten are restored."},
    {"car_rossellini", "Cars", "1962 Rosselane Corsa", 9'000'000'000, BRAND, 38, 0.96, 0.006, 0.028,
     "The one in the photograph above every mechanic's bench. People lower their voices near it."},
    {"car_sedan", "Cars", "Meriton Four", 34'000'000, BRAND, 0.6, 0.83, -0.012, 0.012,
     "Four doors, five seats and no opinions. It depreciates like a gentleman, quietly and all the time."},
    {"car_suv", "Cars", "Tarrock Summit", 49'600'000, BRAND, 0.9, 0.82, -0.0125, 0.013,
     "Built for mountains and used for curbs. The mountains have been told to expect it."},
    {"car_roadster", "Cars", "Pelluria Barchetta", 93'200'000, BRAND, 1.5, 0.85, -0.007, 0.015,
     "No roof, no boot and no excuse. Bring a scarf."},
    {"car_muscle", "Cars", "1969 Brannock Thunderer", 90'700'000, STANDING, 0.03, 0.92, 0.0035, 0.024,
     "It corners like a wardrobe, and everybody forgives it. Prices climb as noisily as the engine."},
    {"car_limo", "Cars", "Ambray State Eight", 150'000'000, DEALS, 0.05, 0.7, -0.009, 0.011,
     "More contracts have been signed in the back of this than in most boardrooms. The ashtrays are full of pen caps."},
    {"car_borgatti", "Cars", "Borgarde Seize", 1'400'000'000, BRAND, 5, 0.92, 0.0028, 0.023,
     "Sixteen cylinders, each with its own signature. The sixteen mechanics are invoiced separately."},
    {"car_prewar", "Cars", "1936 Delavoine Torpille", 6'000'000'000, STANDING, 0.95, 0.97, 0.0065, 0.03,
     "Shaped by a sculptor whom nobody had told about doors. Museums send it birthday cards."},
    {"car_f1", "Cars", "Hexley GP7", 2'200'000'000, STANDING, 0.07, 0.93, 0.0048, 0.032,
     "It won two races and has refused to idle ever since. Comes with a laptop and three anxious men."},
    {"car_vanguard", "Cars", "Hobbard Mule", 5'400'000, BRAND, 0.5, 0.76, -0.0165, 0.022,
     "Honest, square and almost affordable. It sheds value as if it had a train to catch."},
    {"car_meridian", "Cars", "Merridan Volta", 32'300'000, BRAND, 0.7, 0.79, -0.015, 0.018,
     "The battery is excellent. So will next year's be, and that is the trouble with it."},
    {"car_roku", "Cars", "Rokuda Six", 37'100'000, BRAND, 0.8, 0.85, -0.008, 0.013,
     "Light, exact and never once broken. Its owners are allowed to be a little smug."},
    {"car_vector", "Cars", "Vexley V2", 46'700'000, BRAND, 1, 0.84, -0.009, 0.014,
     "Every figure in the brochure is true. The one for resale is on the back, in gray."},
    {"car_kommand", "Cars", "Kommendor Six", 55'600'000, BRAND, 1.1, 0.89, -0.003, 0.011,
     "Drawn with a ruler and never redrawn. Few things keep their value like a brick."},
    {"car_ursa", "Cars", "Ursane Nord", 67'700'000, BRAND, 1.3, 0.84, -0.0085, 0.014,
     "Large, warm and alarmingly quick over short distances. Do not wake it suddenly."},
    {"car_steinweg", "Cars", "Steinholt GT9", 70'100'000, BRAND, 1.5, 0.91, 0.0012, 0.015,
     "Engine in the back, luggage in the front, money in the bank. Owners discuss it like farmland."},
    {"car_marlowe", "Cars", "Marlaine V12", 89'500'000, BRAND, 1.8, 0.84, -0.0065, 0.016,
     "Twelve cylinders doing the work of six, beautifully."},
    {"car_verona", "Cars", "Veronda Salita", 100'000'000, BRAND, 1.9, 0.83, -0.008, 0.014,
     "An off-roader for people who dress for dinner. Its tires have read about mud."},
    {"car_monarch", "Cars", "Monarrow Saloon", 120'000'000, STANDING, 0.02, 0.82, -0.0105, 0.012,
     "The back seat reclines and the front seat needs a license. You will only ever know one of them."},
    {"car_novanta", "Cars", "Novarra Ninety", 130'000'000, BRAND, 2.2, 0.86, -0.0045, 0.017,
     "It shouts at traffic lights, and they have started to turn green early."},
    {"car_sovereign", "Cars", "Sovrane Landau", 160'000'000, STANDING, 0.03, 0.8, -0.0125, 0.012,
     "Its bonnet arrives four seconds before you do. It is worth a fifth less once you have stepped out."},
    {"car_revento", "Cars", "Reverante Sette", 170'000'000, BRAND, 2.5, 0.87, -0.004, 0.018,
     "Every surface is a wing, including the cup holder. It gets lonely below third gear."},
    {"car_falkirk", "Cars", "Falkmere Brothers GT", 300'000'000, STANDING, 0.03, 0.92, 0.003, 0.018,
     "Beaten by hand by two brothers who no longer speak. Collectors rather hope they never make up."},
    {"car_gemini", "Cars", "Gemellora Due", 590'000'000, BRAND, 3.3, 0.89, 0.0009, 0.019,
     "Two engines that agree on nothing but the direction."},
    {"car_aria", "Cars", "Arietta Uno", 930'000'000, STANDING, 0.05, 0.91, 0.002, 0.021,
     "The exhaust is tuned to a clean A. Two orchestras have complained, and one has asked for a lift."},
    {"car_kestrel", "Cars", "Kestrane R", 1'000'000'000, STANDING, 0.055, 0.91, 0.0026, 0.022,
     "It weighs less than the handbook, which is bound in leather."},
    {"car_sirocco", "Cars", "Siroqua Sabbia", 1'100'000'000, STANDING, 0.06, 0.9, 0.0016, 0.021,
     "Warm, dry and gone before you have turned your head. Pedestrians find sand in their pockets."},
    {"car_vanquisher", "Cars", "Vankesson Five", 1'300'000'000, STANDING, 0.07, 0.93, 0.0036, 0.024,
     "Forty exist, and thirty-nine owners would like to hear from you."},
    {"car_zephyr", "Cars", "Zephyrine LM", 1'400'000'000, STANDING, 0.08, 0.92, 0.003, 0.023,
     "Very quiet up to the speed of rumor. After that you hear it in the next valley."},
    {"car_vetro", "Cars", "Vetrano Chiaro", 120'000'000, BRAND, 1.72, 0.82, -0.01, 0.018, TRACK_CAR},
    {"car_tarnhelm", "Cars", "Tarnholt Hex", 330'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_azzurro", "Cars", "Azzurine Corsa", 160'000'000, BRAND, 1.72, 0.82, -0.01, 0.018, TRACK_CAR},
    {"car_solano", "Cars", "Solanto R5", 230'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_dunmore", "Cars", "Dunmoor Tourer", 70'100'000, BRAND, 0.9, 0.82, -0.013, 0.012, GRAND_TOURER},
    {"car_amberline", "Cars", "Amberlyn Blaze", 180'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_paladin", "Cars", "Paladorn Nine", 390'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_scarlatti", "Cars", "Scarlanti Rosso", 280'000'000, BRAND, 2.4, 0.84, -0.0075, 0.018, GRAND_TOURER},
    {"car_lido", "Cars", "Lidora Aperta", 140'000'000, BRAND, 1.65, 0.81, -0.01, 0.015, OPEN_TOP},
    {"car_whitcombe", "Cars", "Whitcoombe Four-Litre", 56'800'000, BRAND, 0.9, 0.82, -0.013, 0.012, GRAND_TOURER},
    {"car_emberton", "Cars", "Embertine Cendre", 250'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_castellan", "Cars", "Castellard Volante", 440'000'000, BRAND, 3.85, 0.85, -0.005, 0.021, OPEN_TOP},
    {"car_tempesta", "Cars", "Tempestra Grigia", 190'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_halloway", "Cars", "Hallowmere Eight", 49'600'000, BRAND, 0.77, 0.84, -0.013, 0.01, CHAUFFEUR_CAR},
    {"car_argent", "Cars", "Argentelle Fastback", 78'600'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_verdano", "Cars", "Verdassa Pista", 270'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_marchetti", "Cars", "Marchesco Barchetta", 170'000'000, BRAND, 1.65, 0.81, -0.01, 0.015, OPEN_TOP},
    {"car_nocturne", "Cars", "Noctaire Limousine", 62'800'000, BRAND, 0.77, 0.84, -0.013, 0.01, CHAUFFEUR_CAR},
    {"car_cardenza", "Cars", "Cardenzo Avorio", 100'000'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_goldcrest", "Cars", "Goldcrane K9", 360'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_alabaster", "Cars", "Alabastra Bianca", 670'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_violetta", "Cars", "Violane Decapotable", 500'000'000, BRAND, 3.85, 0.85, -0.005, 0.021, OPEN_TOP},
    {"car_lazuli", "Cars", "Lazulane Cielo", 120'000'000, BRAND, 1.65, 0.81, -0.01, 0.015, OPEN_TOP},
    {"car_smaragd", "Cars", "Smaragden GT", 90'700'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_crimsonne", "Cars", "Crimsonne Berlinette", 110'000'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_belvoir", "Cars", "Belvarre Grand Salon", 81'000'000, BRAND, 1.27, 0.84, -0.01, 0.013, CHAUFFEUR_CAR},
    {"car_nightjar", "Cars", "Nightjarre Roadster", 530'000'000, BRAND, 3.85, 0.85, -0.005, 0.021, OPEN_TOP},
    {"car_pearlman", "Cars", "Perlemann Coupe", 310'000'000, BRAND, 2.4, 0.84, -0.0075, 0.018, GRAND_TOURER},
    {"car_caldera", "Cars", "Calderane 500", 200'000'000, BRAND, 2.4, 0.84, -0.0075, 0.018, GRAND_TOURER},
    {"car_sterlyn", "Cars", "Sterlinde Town Car", 68'900'000, BRAND, 0.77, 0.84, -0.013, 0.01, CHAUFFEUR_CAR},
    {"car_aurelio", "Cars", "Aurelante Oro", 240'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_tealstone", "Cars", "Tealstane 700", 410'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_obsidia", "Cars", "Obsidane Nero", 480'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_marina", "Cars", "Marinelle Bleue", 150'000'000, BRAND, 1.65, 0.81, -0.01, 0.015, OPEN_TOP},
    {"car_greenwold", "Cars", "Greenwold Shooting Brake", 64'000'000, BRAND, 0.9, 0.82, -0.013, 0.012, GRAND_TOURER},
    {"car_ivoire", "Cars", "Ivoirelle Blanche", 580'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_dorato", "Cars", "Doratelli Oro Antico", 140'000'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_redonda", "Cars", "Redondal Aperta", 220'000'000, BRAND, 2.64, 0.83, -0.0075, 0.018, OPEN_TOP},
    {"car_quicksilver", "Cars", "Quicksilvane Twelve", 920'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_amethyste", "Cars", "Amethysse Violet", 750'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_burgunder", "Cars", "Burgundar Coupe", 74'900'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_graphene", "Cars", "Graphane Drophead", 380'000'000, BRAND, 3.85, 0.85, -0.005, 0.021, OPEN_TOP},
    {"car_esmeralda", "Cars", "Esmeranda Verde", 280'000'000, BRAND, 2.76, 0.84, -0.0075, 0.021, TRACK_CAR},
    {"car_stripewell", "Cars", "Stripewell 24", 840'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_tangerra", "Cars", "Tangerra Arancio", 320'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_cobaltine", "Cars", "Cobaltine Azur", 85'900'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_citrona", "Cars", "Limonessa Gialla", 250'000'000, BRAND, 2.64, 0.83, -0.0075, 0.018, OPEN_TOP},
    {"car_palladin", "Cars", "Palladane GT4", 110'000'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
    {"car_vermiglio", "Cars", "Vermiglia Sprint", 430'000'000, BRAND, 4.02, 0.86, -0.005, 0.024, TRACK_CAR},
    {"car_regenta", "Cars", "Regentrice Saloon", 94'400'000, BRAND, 1.27, 0.84, -0.01, 0.013, CHAUFFEUR_CAR},
    {"car_platina", "Cars", "Platinelle Six-Door", 59'200'000, BRAND, 0.77, 0.84, -0.013, 0.01, CHAUFFEUR_CAR},
    {"car_iolanthe", "Cars", "Iolanthine Rosa", 620'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_verdemar", "Cars", "Verdemare Spiaggia", 180'000'000, BRAND, 2.64, 0.83, -0.0075, 0.018, OPEN_TOP},
    {"car_blancmont", "Cars", "Blancmont Un", 1'000'000'000, BRAND, 5.52, 0.88, -0.0025, 0.027, TRACK_CAR},
    {"car_rubino", "Cars", "Rubinelle Granturismo", 130'000'000, BRAND, 1.5, 0.82, -0.01, 0.015, GRAND_TOURER},
};
// clang-format on
static_assert(std::size(CAR_ROWS) == 94);
static_assert(std::ranges::count(CAR_ROWS, BRAND, &LuxurySpec::effect) == 80 &&
              std::ranges::count(CAR_ROWS, STANDING, &LuxurySpec::effect) == 13);
// Counts the cars that gain value, from `car_gemini` at 0.0009 to `car_prewar` at 0.0065. The
// comparison is strict, so a car at exactly 0 would not count; as no row holds 0, the other 77
// lose value. A slipped minus sign is what this catches, since it would leave the number of rows
// and the perks untouched. Price does not decide the sign: `car_steinweg` gains at 70.1 million,
// while `car_blancmont` loses at a thousand million. The cars with a shared flavour line are all
// among the losers.
static_assert(std::ranges::count_if(CAR_ROWS, [](const LuxurySpec& car) { return car.appreciates > 0; }) == 17);

// The square root of a craft's real length over 110 metres; the limousine is the one car drawn wider than the others.
constexpr LuxScale SCALE_ROWS[] = {
    {"car_limo", 1.22},
    {"speedboat", 0.55},
    {"yacht", 0.8},
    {"megayacht", 1.0},
    {"helicopter", 0.58},
    {"chopper_exec", 0.68},
    {"jet", 0.8},
    {"airline", 1.0},
    {"sea_yacht_110", 1.0},
    {"sea_yacht_100", 0.953},
    {"sea_yacht_95", 0.929},
    {"sea_yacht_90", 0.905},
    {"sea_yacht_85", 0.879},
    {"sea_yacht_80", 0.853},
    {"sea_yacht_70", 0.798},
    {"sea_submarine", 0.798},
    {"sea_schooner", 0.674},
    {"sea_sail_dark", 0.603},
    {"sea_cat", 0.588},
    {"sea_sportfish", 0.447},
    {"sea_racer_white", 0.369},
    {"sea_racer_red", 0.357},
    {"sea_console_off", 0.344},
    {"sea_console_azure", 0.33},
    {"sea_console_night", 0.33},
    {"sea_rib", 0.286},
    {"sea_dayboat", 0.286},
    {"sea_runabout_wood", 0.286},
    {"sea_runabout_red", 0.278},
    {"sea_bowrider", 0.27},
    {"sea_bowrider_gold", 0.27},
    {"sea_pontoon", 0.261},
    {"sea_wake", 0.252},
    {"sea_speed_black", 0.252},
    {"sea_sub_white", 0.202},
    {"sea_sub_orange", 0.202},
    {"sea_sub_yellow", 0.202},
    {"sea_sub_small", 0.195},
    {"sea_jet_dark", 0.176},
    {"sea_jet_red", 0.173},
    {"sea_jet_lime", 0.173},
    {"sea_jet_blue", 0.171},
    {"air_sst", 0.751},
    {"air_narrow", 0.603},
    {"air_regional", 0.572},
    {"air_heavy", 0.522},
    {"air_jet_silver", 0.522},
    {"air_jet_black", 0.522},
    {"air_jet_top", 0.522},
    {"air_sst_biz", 0.522},
    {"air_jet_navy", 0.513},
    {"air_jet_super", 0.505},
    {"air_jet_gold", 0.505},
    {"air_turboprop", 0.495},
    {"air_jet_white", 0.495},
    {"air_jet_light", 0.486},
    {"air_jet_mid", 0.486},
    {"air_tilt", 0.393},
    {"air_fighter", 0.381},
    {"air_heli_twin", 0.357},
    {"air_heli_red", 0.35},
    {"air_heli_blue", 0.344},
    {"air_heli_white", 0.344},
    {"air_heli_gold", 0.344},
    {"air_heli_black", 0.344},
    {"air_heli_navy", 0.344},
    {"air_twin", 0.316},
    {"air_float", 0.316},
    {"air_heli_light", 0.316},
    {"air_single", 0.278},
    {"air_glider", 0.252},
    {"air_biplane", 0.252},
    {"air_evtol", 0.234},
};
// Adding or dropping a row stops the build until this number is changed along with it. For a new
// craft of 80 metres the value is the root of 80 / 110, which is 0.853 as in `sea_yacht_80`. The
// root keeps small craft visible beside large ones: a quarter of the length still gives half the
// scale, where a plain ratio would give a quarter. The assertion sees only the number of rows, so
// a wrong scale or a misspelt id passes it.
static_assert(std::size(SCALE_ROWS) == 73);

// Fractions entered for each craft by itself and not derived from the scales above: `megayacht`
// and `airline` both have a scale of 1.0, yet stand here at 0.834 and 0.711. A change to a scale
// therefore does not carry over to this table. The number of rows is not asserted, so a row lost
// here goes unnoticed by the build.
constexpr LuxBase BASE_ROWS[] = {
    {"yacht", 0.818},   {"megayacht", 0.834},  {"speedboat", 0.814},    {"jet", 0.771},
    {"airline", 0.711}, {"helicopter", 0.801}, {"chopper_exec", 0.824},
};

} // namespace

// Rows are found by id, so an id must stay unique among them, and renaming one means renaming it
// in `CAR_TRIM` as well. The columns are filled by position: a value put in or left out in the
// middle of a row shifts all that follow it. Only `car_hatch` goes on past the flavour line, to
// its size and the retired flag; the other 93 rows leave both to their defaults.
constinit const Table<LuxurySpec> CARS{CAR_ROWS};
// Cars and other craft share this table, but `car_limo` is the only car in it. That an id is found
// in `CARS` therefore says nothing about whether it has a scale here.
constinit const Table<LuxScale> LUX_SCALE{SCALE_ROWS};
// Its seven ids all have a scale as well, but not the other way round: `car_limo` and the ids that
// begin with `sea_` or `air_` have no row here. A lookup that starts from an id of `LUX_SCALE`
// must allow for that.
constinit const Table<LuxBase> LUX_BASE{BASE_ROWS};

// Nothing is checked on the way to the table, so an id that may belong to a boat or an aircraft
// should go through `is_car` first. The reference leads to constant data that lasts as long as the
// program, so callers may keep it.
const LuxurySpec& car_spec(std::string_view id) { return CARS[id]; }

// Membership of the table decides, not the `car_` at the start of the id: `speedboat` gives false,
// and so would an id with the prefix but no row. The retired flag plays no part, so `car_hatch`
// still counts as a car.
bool is_car(std::string_view id) { return CARS.has(id); }

// Gives the lowest and the highest price among the rows, at present 5,400,000 for `car_vanguard`
// and 9,000,000,000 for `car_rossellini`. Retired cars are not left out, so one could set either
// end; `car_hatch` at 15,000,000 does not.
CarCosts car_costs() {
    // The empty braces stand for the default order, less-than, and the last argument makes it
    // compare costs instead of whole rows. Being `constexpr`, the search is over before the
    // program runs and a call only hands out two numbers. `minmax` needs at least one row, which
    // the asserted count of 94 guarantees.
    constexpr auto ends = std::ranges::minmax(CAR_ROWS, {}, &LuxurySpec::cost);
    // `ends` holds copies of two whole rows, of which only the costs are passed on. They fill
    // `CarCosts` by position, lowest first, so its first two fields must keep that order.
    return {ends.min.cost, ends.max.cost};
}

} // namespace quorvane::Db
