// Feeds the loader with damaged and hostile saves. What it accepts has to play on and to be saved again.
#include "base/files.h"
#include "base/log.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"

#include <cstdlib>
#include <cstring>
#include <random>

using namespace quorvane;

// Comes with libFuzzer: its usual mutation of bytes, which knows nothing of the format.
extern "C" size_t LLVMFuzzerMutate(uint8_t* data, size_t size, size_t max_size);

namespace {

// The data folder has to be set before new_game runs. The fixed 7 gives each run of the fuzzer the
// same call to start from.
Game founded() {
    set_data_folder("build/fuzz/data"); // tests/fuzz/run starts at the project's top
    Game game;
    game.no_autosave = true;
    new_game(game, 7);
    return game;
}

using Random = std::minstd_rand;

// A count of 0 gives 0, since a remainder by zero is undefined.
size_t pick(Random& random, size_t count) { return count ? random() % count : 0; }

Json odd_value(Random& random) {
    static const Json ODD[] = {Json(),    Json(0),          Json(-1),   Json(1),         Json(0.5),
                               Json(2e9), Json(-1e9),       Json(1e9),  Json(1e308),     Json(-1e300),
                               Json(""),  Json("own_1"),    Json(true), Json(1e-300),    Json(Json::Array{}),
                               Json(13),  Json("bank"),     Json(64),   Json(1'000'000), Json(Json::Object{}),
                               Json(999), Json("%s%n\\\""), Json(-99),  Json("retail")};
    return ODD[pick(random, std::size(ODD))];
}

// Changes one value somewhere in the tree, so that the text stays a save that the loader has to look into.
void change(Json& value, Random& random) {
    // One visit in five changes the value at hand, the others go down into a random child. A leaf
    // or an empty container ends the descent and is replaced.
    const bool here = random() % 5 == 0;
    if (value.is_object() && !value.members().empty()) {
        const size_t at = pick(random, value.members().size());
        if (!here) return change(value.object()[at].value, random);
        // Half of the changes to an object remove a member, an eighth repeat a key and the rest
        // replace a value.
        if (random() % 2)
            value.object().erase(value.object().begin() + static_cast<ptrdiff_t>(at));
        else if (random() % 4 == 0) // a key that stands twice
            value.object().push_back({value.members()[at].key, odd_value(random)});
        else
            value.object()[at].value = odd_value(random);
    } else if (value.is_array() && !value.items().empty()) {
        const size_t at = pick(random, value.items().size());
        if (!here) return change(value.array()[at], random);
        if (random() % 2)
            value.add(Json(value.items()[at]));
        else
            value.array().erase(value.array().begin() + static_cast<ptrdiff_t>(at));
    } else {
        value = odd_value(random);
    }
}

} // namespace

extern "C" size_t LLVMFuzzerCustomMutator(uint8_t* data, size_t size, size_t max_size, unsigned seed) {
    // All choices hang on the given seed, so the same input and seed give the same result.
    Random random(seed);
    auto save = parse_save({reinterpret_cast<const char*>(data), size});
    // Text that does not parse can only be changed as bytes. One parsed save in eight goes that
    // way too, so that broken syntax is still tried.
    if (!save || random() % 8 == 0) return LLVMFuzzerMutate(data, size, max_size);
    for (size_t left = 1 + pick(random, 4); left > 0; --left) change(*save, random);
    const std::string text = json_text(*save);
    // Data still holds the original here, because change worked on the parsed copy.
    if (text.size() > max_size) return LLVMFuzzerMutate(data, size, max_size);
    std::memcpy(data, text.data(), text.size());
    return text.size();
}

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    // The capture lives through all the calls and is emptied in each, or its text would grow with
    // every input.
    static LogCapture quiet;
    // Founded once, as a fresh game for each input would cost time. Being const, it hands each
    // call the same start.
    static const Game before = founded();
    quiet.text.clear();

    Game game;
    game.no_autosave = true;
    static_cast<Run&>(game) = before;
    if (!load_text(game, {reinterpret_cast<const char*>(data), size})) return 0;
    for (int month = 0; month < 2; ++month) advance_month(game);
    // A game that was accepted must also load from its own save; abort is what tells the fuzzer of
    // a failure.
    if (!load_text(game, save_text(game))) std::abort();
    return 0;
}
