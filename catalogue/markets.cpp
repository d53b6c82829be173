// The boards of the trading desk, in the order in which they are shown and moved.
#include "catalogue/markets.h"

namespace quorvane::Db {
namespace {

// id, name, sym, price, fail, desc
constexpr PennyStock PENNY_STOCK_ROWS[] = {
    {"auric", "Auric Prospecting", "AURP", 0.42, 0.02,
     "Has been one drill hole away from gold since the year it was founded."},
    {"helio", "Helios Biotic", "HLBX", 1.15, 0.026,
     "Its miracle yoghurt awaits the results of a study on eleven people, nine of them staff."},
    {"cobalt", "Cobalt Ridge Mining", "CBRG", 0.08, 0.03,
     "The ridge is real, and geologists are divided on the cobalt."},
    {"quanta", "Quanta Microsystems", "QNTM", 2.6, 0.018, "Owns patents. Has never shipped anything."},
    {"verdant", "Verdant AgriTech", "VRDT", 0.75, 0.022,
     "Grows lettuce in the dark, for roughly the price of jewelry."},
    {"orbital", "Orbital Salvage", "ORBS", 3.4, 0.024,
     "Will collect dead satellites as soon as it can afford a live one."},
    {"meridian", "Meridian Shipping", "MRDN", 0.19, 0.028,
     "Owns three ships, two of which were floating on the date of the annual report."},
    {"lumen", "Lumen Display", "LMND", 1.85, 0.02, "Makes a screen so thin that investors have yet to see it."},
};

// The size is deduced, so a new name needs no count changed and PENNY_RELIST grows with it. Mind
// the commas: two neighbouring literals without one between them join into a single name and still
// compile. An entry is a bare name and brings no symbol, price or monthly chance of its own.
constexpr std::string_view PENNY_RELIST_LIST[] = {
    "Pinnacle Resource",    "Vector Bio",       "Ironvale Metals", "Solace Power",
    "Halcyon Robotics",     "Northwind Marine", "Cinder Labs",     "Aperture Optics",
    "Redstone Exploration", "Cascade Hydrogen", "Tessera Compute", "Bright Harbor Foods",
};

// id, name, sym, price, vol, rug, drift, desc
constexpr CryptoCoin CRYPTO_ROWS[] = {
    {"bitgold", "BitGold", "BGD", 28'000, 0.22, 0, 0.006,
     "The oldest coin on the board, and the nearest thing here to a grown-up. It can still lose a fifth of itself in a "
     "month."},
    {"etherium", "Aetherium", "AET", 1'800, 0.28, 0, 0.0065,
     "Half of the other coins live on its network and pay it rent. Livelier than BitGold, and about as hard to kill."},
    {"solaris", "Solaris", "SOL", 96, 0.38, 0.0006, 0.007,
     "Very fast, very cheap, and now and then switched off altogether. Its admirers call this maintenance."},
    {"avalon", "Avalon", "AVL", 34, 0.42, 0.001, 0.0068,
     "Promises an island of calm finance. The crossing is rough, and some passengers have been at sea for years."},
    {"linkchain", "Linkchain", "LNK", 14.5, 0.45, 0.0012, 0.006,
     "Tells the other coins what things cost in the real world. Honest work, priced like a rumor."},
    {"polyx", "PolyX", "PLX", 0.82, 0.52, 0.002, 0.0055,
     "Handles ten thousand payments a second. It is waiting for the ten thousand payments."},
    {"shibaru", "Shibaru", "SHB", 0.000021, 0.85, 0.012, 0.003,
     "A coin with a dog on it. There is no second part to the plan."},
    {"moonpup", "MoonPup", "PUP", 0.000004, 1.1, 0.022, 0.0015,
     "A smaller dog, in a space helmet. Holders are certain that it is going to the moon, and vague about who is "
     "flying."},
    {"quantumx", "QuantumX", "QTX", 3.4, 0.75, 0.016, 0.004,
     "Its white paper has the word quantum on every page and an explanation on none of them."},
    {"yieldmax", "YieldMax", "YMX", 1.1, 0.95, 0.03, 0.008,
     "Pays nine per cent a week, out of next week's deposits. Nobody likes the person who asks about the week after."},
};

// key, name, cost, blurb
constexpr LaunchTier LAUNCH_TIER_ROWS[] = {
    {"garage", "Post it and hope", 2'000'000, "A website, a whitepaper nobody reads, and a forum post."},
    {"paid", "Paid promotion", 12'000'000, "Sponsored posts, a launch party, and somebody to write the copy."},
    {"blitz", "Influencer blitz", 50'000'000, "Every feed, every podcast, for six weeks straight."},
    {"saturate", "Everywhere at once", 200'000'000,
     "Stadium naming rights money, spent on a coin that does not exist yet."},
};

// These are keys, not pictures, and the compiler checks nothing about their spelling, so a new key
// needs art under exactly the same name.
constexpr std::string_view COIN_MARKS_LIST[] = {
    "mine_bolt", "mine_star", "mine_orbit", "mine_knot", "mine_prism", "mine_wave",
    "mine_cube", "mine_key",  "mine_moon",  "mine_seed", "mine_gate",  "mine_eye",
};

// id, code, name, rate, yield, vol, desc
constexpr ForexPair FOREX_PAIR_ROWS[] = {
    {"eur", "EUR", "Euro", 1.09, 0.032, 0.021,
     "Twenty governments share it, so it moves by committee. Calm and heavily traded, and it pays a little less than "
     "the dollar."},
    {"gbp", "GBP", "Pound Sterling", 1.27, 0.048, 0.024,
     "Old, proud, and touchy about elections. It pays about what the dollar does, so whatever you make here you make "
     "on the rate."},
    {"jpy", "JPY", "Japanese Yen", 0.0067, 0.005, 0.023,
     "The whole world borrows it to buy something else. Holding it costs four per cent a year, until the day everyone "
     "wants to pay it back at once."},
    {"chf", "CHF", "Swiss Franc", 1.13, 0.014, 0.019,
     "Where money goes to lie down. The calmest currency on the board, and you are charged for the quiet."},
    {"cad", "CAD", "Canadian Dollar", 0.74, 0.042, 0.02,
     "It trades on oil, timber and the mood of its southern neighbor. Little carry, little drama, and a decent place "
     "to learn."},
    {"aud", "AUD", "Australian Dollar", 0.66, 0.041, 0.026,
     "A bet on iron ore, with a beach attached. It climbs while the world is building and slides when the world starts "
     "to fret."},
    {"mxn", "MXN", "Mexican Peso", 0.058, 0.105, 0.038,
     "The carry trade that everybody is already in. It pays six points a year over the dollar, and can take them back "
     "in one bad week."},
    {"brl", "BRL", "Brazilian Real", 0.18, 0.115, 0.042,
     "Coffee, soya and a central bank that does not joke about inflation. You collect seven points over the dollar, "
     "and you earn each of them."},
    {"zar", "ZAR", "South African Rand", 0.055, 0.082, 0.045,
     "Gold, platinum and sudden gusts. The pay is good but the swings are wider, so many trade it and few marry it."},
    {"try", "TRY", "Turkish Lira", 0.03, 0.42, 0.075,
     "The interest looks like a misprint. It is there because the currency falls, and it does not fall smoothly: it "
     "gaps."},
};

} // namespace

// At a monthly chance of 0.03, cobalt is still listed after a year with 0.97^12, about 69 per
// cent, against 80 for quanta at 0.018. Price and fail are neighbouring doubles filled by
// position, so swapping them would compile. Through constinit the compiler guarantees that the
// table is ready before any dynamic initialiser runs.
constinit const Table<PennyStock> PENNY_STOCKS{PENNY_STOCK_ROWS};

// The span owns nothing and points at the array above, which works because a namespace-scope array
// lives as long as the program. Building it from a temporary list would leave it dangling.
constinit const std::span<const std::string_view> PENNY_RELIST{PENNY_RELIST_LIST};

// A rug of 0, as for bitgold and etherium, rules a rug pull out. Reversion works on logarithms: a
// coin at half its fair value has a gap of 0.693 and closes at least 0.08 of it, 0.055, which
// lifts the price by about 5.7 per cent before the month's shock. Prices run from 28'000 down to
// 0.000004, so no single fixed number of decimals suits them all.
constinit const Table<CryptoCoin> CRYPTOS{CRYPTO_ROWS};

// Costs over LAUNCH_UNIT give the sizes 1, 6, 25 and 100. The chance of investors is then 0.06,
// 0.127, 0.232 and, capped from 0.415, 0.38, while the payout before luck falls from 12 times the
// cost to 5.9, 3.3 and 1.9. The row "garage" has to stay, because launch_tier falls back on it for
// a key it cannot find.
constinit const Table<LaunchTier> LAUNCH_TIERS{LAUNCH_TIER_ROWS};

// Like PENNY_RELIST this is only a view, so its size follows the array and no text is copied.
constinit const std::span<const std::string_view> COIN_MARKS{COIN_MARKS_LIST};

// Carry is the yield less 0.045: the lira earns 0.375 a year, while the yen costs 0.04.
// FOREX_PARITY takes 0.6 of that back through the fair rate, 0.225 for the lira. With leverage 20
// the margin is 5 per cent of the position, so before carry and charges a fall of 3.75 per cent
// leaves a quarter of it and closes the position; that is half of one monthly deviation of the
// lira.
constinit const Table<ForexPair> FOREX_PAIRS{FOREX_PAIR_ROWS};

} // namespace quorvane::Db
