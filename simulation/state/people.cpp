/*
 * Invents people and firms from word lists and the game's random numbers, checks firm names
 * against those in use, and picks portraits. _gen_company builds on _gen_person, since a firm may
 * bear its founder's surname. Faces draw no random numbers: the first name selects the pool and a
 * hash the place in it. The order and length of the lists therefore matter, as picks are made by
 * remainder.
 */
#include "simulation/state/people.h"

#include "base/hash.h"
#include "base/short_list.h"
#include "base/text.h"
#include "catalogue/people.h"
#include "simulation/state/find.h"

#include <algorithm>

namespace quorvane {

// Entries must hold no space, because the first space in a full name marks where the first name
// ends.
const std::array<std::string_view, 36> GEN_FIRST = {
    "Aldric",   "Isolde", "Bastian", "Corvin", "Dorian",  "Edrik",   "Maribel",    "Fenwick", "Garrick",
    "Hollis",   "Ivor",   "Ottilie", "Jorah",  "Kester",  "Leopold", "Magnus",     "Niall",   "Rosalind",
    "Osric",    "Perrin", "Quillon", "Rowan",  "Saskia",  "Silvan",  "Tobias",     "Ulric",   "Verner",
    "Theodora", "Wystan", "Yorick",  "Zoltan", "Ambrose", "Caspian", "Wilhelmina", "Lucan",   "Thaddeus"};

const std::array<std::string_view, 40> GEN_SURNAME = {
    "Ashgrove",   "Blackmere", "Calderwick", "Dunmarrow",  "Elverstone",   "Farrowby",    "Glasswell",
    "Harkenfell", "Ironby",    "Jessamere",  "Kettleburn", "Larkspire",    "Marrowgate",  "Netherby",
    "Oxbarrow",   "Pellworth", "Quenby",     "Ravensholt", "Saltmere",     "Thornaby",    "Underhay",
    "Vantling",   "Wexcombe",  "Yarrowick",  "Zellenholt", "Abernook",     "Brackenshaw", "Coldwater-Pryce",
    "Dovercote",  "Emberlain", "Fennimoor",  "Greywick",   "Hollowmere",   "Kingsmarl",   "Lindenfell",
    "Mossgrave",  "Norwen",    "Overfell",   "Pemberlock", "Rookwood-Vane"};

namespace {

// Each of these stands in GEN_FIRST as well. A woman's name added there must be added here too, or
// its bearer gets a face from the men's pool.
constexpr std::array<std::string_view, 7> GEN_FIRST_F = {"Isolde", "Maribel",  "Ottilie",   "Rosalind",
                                                         "Saskia", "Theodora", "Wilhelmina"};

constexpr std::array<std::string_view, 20> GEN_CO_A = {"Quel", "Vost", "Tarn", "Brev", "Zeph", "Kald", "Mirr",
                                                       "Fenn", "Drav", "Olv",  "Thal", "Hest", "Grun", "Pell",
                                                       "Skar", "Wyst", "Jorv", "Nimb", "Corv", "Yarr"};
constexpr std::array<std::string_view, 20> GEN_CO_B = {
    "ombrey", "andrel", "ivoss", "uneth",  "orwick", "elmara", "imbel", "ontair", "adune", "ystal",
    "ermond", "ovane",  "uldar", "etrine", "azzen",  "irrow",  "emmis", "ordel",  "umbry", "alque"};

struct SectorWords {
    std::string_view kind;
    ShortList<std::string_view, 5> words;
};
constexpr std::string_view row_id(const SectorWords& sector) { return sector.kind; }
// The keys are spelt as in FIRM_KINDS, and the first word of a row also serves the fallback name
// in _gen_company.
constexpr SectorWords SECTOR_ROWS[] = {
    {"retail", {"Retail", "Stores", "Markets", "Goods", "Trading"}},
    {"industrial", {"Industries", "Works", "Corp", "Manufacturing", "Group"}},
    {"farming", {"Farms", "Foods", "Harvest", "Provisions"}},
    {"leisure", {"Leisure", "Resorts", "Entertainment", "Hospitality"}},
    {"casino", {"Casinos", "Gaming", "Palace", "Grand Casino"}},
    {"investor", {"Capital", "Holdings", "Partners", "Trust"}},
};
// constinit makes the compiler build the table, so it is ready before any code runs at start-up.
constinit const Table<SectorWords> GEN_SECTOR{SECTOR_ROWS};

// Takes one draw from the game's generator, so an added or dropped call shifts every later draw.
// The list must not be empty, as its size is the divisor.
template <class List> std::string_view picked(Game& game, const List& list) {
    return list[game._rng.bits() % list.size()];
}

} // namespace

std::string _gen_person(Game& game) {
    // Two statements fix the order of the draws; as arguments of one call they could be evaluated
    // in either order.
    const std::string_view first = picked(game, GEN_FIRST);
    const std::string_view surname = picked(game, GEN_SURNAME);
    return fill("%s %s", first, surname);
}

// Each attempt draws a new founder along with a new name, so the number of draws depends on how
// many names clash.
GeneratedFirm _gen_company(Game& game, std::string_view kind, TakenNames& taken) {
    const auto& words = GEN_SECTOR.row_or(kind, "retail").words;
    for (int attempt = 0; attempt < 40; ++attempt) {
        GeneratedFirm firm;
        firm.ceo = _gen_person(game);
        if (game._rng.uniform() < 0.5) {
            // Everything after the first space is the surname: "Isolde Ashgrove" in retail may
            // give "Ashgrove Stores".
            firm.name = firm.ceo.substr(firm.ceo.find(' ') + 1);
        } else {
            // Joins a beginning and an ending, as "Vost" and "andrel" make "Vostandrel"; separate
            // statements keep the order of the draws fixed.
            firm.name = picked(game, GEN_CO_A);
            firm.name += picked(game, GEN_CO_B);
        }
        firm.name += ' ';
        firm.name += picked(game, words);
        // The insertion tests and reserves the name in one step. The comparison is exact, so
        // unlike in name_taken a difference in case makes another name.
        if (taken.insert(firm.name).second) return firm;
    }
    return {fill("Meridian %s", words[0]), _gen_person(game)};
}

// Ignores case and the blanks around the candidate. A blank candidate counts as not taken.
bool name_taken(const Game& game, std::string_view candidate) {
    const std::string name = lower(trimmed(candidate));
    if (name.empty()) return false;
    const auto is = [&](const std::string& other) { return lower(other) == name; };
    return std::ranges::any_of(subsidiaries(game), is, &Company::name) ||
           std::ranges::any_of(game.rivals, is, &Rival::name) ||
           std::ranges::any_of(game._magnates, is, &Magnate::company);
}

// Tries the bare name first and then the suffixes in order: if "Tarn" is in use, "Tarn Group"
// comes next. The name in but_not is ruled out whatever its case or outer blanks, and an empty one
// rules out nothing.
std::string _unique_firm_name(const Game& game, std::string_view want, std::string_view but_not) {
    const auto free = [&](std::string_view name) {
        return !name_taken(game, name) && (but_not.empty() || !equal_no_case(trimmed(name), trimmed(but_not)));
    };
    for (const std::string_view suffix : {"", " Group", " Holdings", " Partners", " International"}) {
        std::string name = fill("%s%s", want, suffix);
        if (free(name)) return name;
    }
    return std::string(want);
}

bool is_womans_name(std::string_view first_name) {
    return std::ranges::find(GEN_FIRST_F, first_name) != GEN_FIRST_F.end();
}

// The first letter of an avatar's id, m or f, decides its pool. Both pools are built on the first
// call and live as long as the program, so the spans stay valid. Neither may be empty, because
// callers divide by the size.
std::span<const std::string_view> _face_pool(bool female) {
    static const auto pool_of = [](char sex) {
        std::vector<std::string_view> pool;
        for (const Db::AvatarSpec& avatar : Db::AVATARS)
            if (avatar.id.front() == sex) pool.push_back(avatar.id);
        return pool;
    };
    static const std::vector<std::string_view> men = pool_of('m');
    static const std::vector<std::string_view> women = pool_of('f');
    return female ? women : men;
}

namespace {

std::span<const std::string_view> faces_for(std::string_view first_name) {
    return _face_pool(is_womans_name(first_name));
}

} // namespace

// The same hash and pool give the same face: with 4 faces, a hash of 130 gives 10 and then place
// 2, the third.
std::string_view _face_of_candidate(std::string_view first_name, uint32_t hash) {
    const auto pool = faces_for(first_name);
    return pool[hash / 13 % pool.size()];
}

// A name without a space is taken whole as the first name. The hash covers the full name, so
// people who share a first name can still look different.
std::string_view face_for_name(std::string_view full_name) {
    const auto pool = faces_for(full_name.substr(0, full_name.find(' ')));
    return pool[stable_hash(full_name) % pool.size()];
}

} // namespace quorvane
