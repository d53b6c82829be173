// A field that no save names is lost at the next load. Each saved record is counted: the members that its struct has,
// against those that its `fields` names.
#include "base/hash.h"
#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/cars.h"
#include "catalogue/products.h"
#include "simulation/saves/saved_run.h"
#include "simulation/state/game.h"

#include <gtest/gtest.h>

#include <set>
#include <string>
#include <utility>

using namespace quorvane;

namespace {

struct Anything {
    template <class T> operator T() const;
};

template <class T, size_t... I> constexpr bool takes(std::index_sequence<I...>) {
    return requires { T{(static_cast<void>(I), Anything{})...}; };
}
// How many members an aggregate has: as many as its braces take.
template <class T, size_t N = 40> constexpr size_t members() {
    if constexpr (takes<T>(std::make_index_sequence<N>()))
        return N;
    else
        return members<T, N - 1>();
}

// Two members under one key would overwrite each other.
struct Counter {
    std::set<std::string, std::less<>> keys;
    template <class T> void operator()(std::string_view key, T&&) { keys.emplace(key); }
};

// Returns the record's keys as one number.
template <class T, class Saved = T> uint32_t expect_all_saved(const char* record, int unsaved = 0, Saved value = {}) {
    Counter counter;
    fields(counter, value);
    EXPECT_EQ(std::ssize(counter.keys) + unsaved, std::ptrdiff_t{members<T>()})
        << record << " has a member that its `fields` does not name: name it there, or a save loses it. What no save "
        << "needs belongs into a struct without fields.";
    return stable_hash(joined({counter.keys.begin(), counter.keys.end()}, ","));
}

} // namespace

TEST(SavedFields, name_every_member_of_every_saved_record) {
    uint32_t names = 0; // a sum, so that their order does not matter
#define SAVED(RECORD) names += expect_all_saved<RECORD>(#RECORD)
    SAVED(RunIdentity);
    SAVED(ClockState);
    SAVED(WorldState);
    SAVED(BusinessState);
    SAVED(EventState);
    SAVED(EndingState);
    SAVED(TaxState);
    SAVED(BetsState);
    SAVED(StoryState);
    SAVED(FounderState);
    SAVED(CreatorState);
    SAVED(Film);
    SAVED(Bond);
    SAVED(PendingEvent);
    SAVED(LuxuryEntry);
    SAVED(StaffMember);
    SAVED(Pose);
    SAVED(DecorEntry);
    SAVED(Coin);
    SAVED(CoinLaunch);
    SAVED(PennyStock);
    SAVED(ForexPair);
    SAVED(ForexPosition);
    SAVED(DesignPlan);
    SAVED(Invention);
    SAVED(ProductMonth);
    SAVED(Rival);
    SAVED(MonthBook);
    SAVED(StockEntry);
    SAVED(UnitBook);
    SAVED(Candidate);
    SAVED(UnitSlot);
    SAVED(Unit);
    SAVED(Prediction);
    SAVED(VentureRound);
    SAVED(VentureStake);
    SAVED(Magnate);
    SAVED(StoryEntry);
    SAVED(Cover);
    SAVED(Yearbook);
    SAVED(TaxBill);
    SAVED(TaxSettlement);
    SAVED(OpenTax);
    SAVED(Audit);
    SAVED(City);
    SAVED(Plot);
    SAVED(Channel);
    SAVED(RivalCreator);
    SAVED(ContentPiece);
    SAVED(PlanScore);
    SAVED(MonthPath);
#undef SAVED
    Game game;
    Company co;
    names += expect_all_saved<Company>("Company", 1, SavedCompany{game.products, co}); // what a month uses begins anew
    names += expect_all_saved<Db::RuleFields>("RuleFields", -5, Db::RunRules{}); // which names five more of its own

    for (const SavedRng& dice : SAVED_RNGS) names += stable_hash(dice.key);
    for (const auto ids : {Db::BUILDINGS.ids(), Db::PRODUCTS.ids(), Db::LUXURIES.ids(), Db::CARS.ids()})
        for (const std::string_view id : ids) names += stable_hash(id);
    EXPECT_EQ(names, 178396862u)
        << "What a save can hold has other names than before, and an older game would drop those it "
        << "does not know: raise SAVE_VERSION in simulation/saves/saved_run.h, and put " << names << "u here.";
}
