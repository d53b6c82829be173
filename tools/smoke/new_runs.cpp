// A grown run is saved and loaded, slots run out, a humble founder begins with a corner shop, and whoever has lost it
// all starts over.
#include "base/files.h"
#include "base/json.h"
#include "catalogue/buildings.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "simulation/business/shelves.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/month_books.h"
#include "simulation/world/world.h"
#include "simulation/worth/valuation.h"
#include "tools/smoke/smoke.h"
#include "ui/kit/page.h"
#include "ui/kit/pages.h"
#include "ui/run/setup_screen.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

// Takes one game through saving, loading, losing and starting over, in steps that share t.game and
// t.unit. The order counts: the first step writes a save and notes its slot, the second edits that
// very file and loads it, and the third plays on with the company so restored. The later steps
// start new runs, which do away with that company, so nothing after them can count on it. Only the
// bankruptcy waits for frames, since it goes through real screens.
constexpr double RETIRED_BOOK = 4'500'000'000;

int sites(const Game& game) { return static_cast<int>(game.player().units.size()); }

// The figures are noted first and the run is wiped by new_game before the load, so a match has to
// come from the file and not from what was still in memory.
void round_trip(SmokeTest& t) {
    Game& game = t.game;
    const double worth = net_worth(game), owned = ownership(game);
    const int months = game.months_elapsed;
    const size_t moments = game.timeline.size(), trophies = game.trophies.size();
    t.check(save_game(game), "save written");
    // Noted before new_game, after which the active slot may be another one. retired_building
    // looks the slot up in t.unit to edit the same file.
    const int slot = t.unit["saved slot"] = game.active_slot;
    // A file whose size cannot be read counts as 0 and fails the lower bound. The divisor is 1024
    // * 1024, so 524'288 bytes read as 0.50 MB.
    const double megabytes = static_cast<double>(size_of_file(slot_path(slot)).value_or(0)) / 1'048'576;
    t.check(megabytes > 0 && megabytes < 3, "the save is %.2f MB, inside what can be read back", megabytes);
    new_game(game);
    t.check(game.months_elapsed == 0, "new game reset the clock");
    t.check(load_game(game, slot), "save loaded");
    t.check(game.months_elapsed == months, "months restored (%d)", game.months_elapsed);
    t.check(std::abs(net_worth(game) - worth) < 1, "net worth restored (%s)", fmt_money(net_worth(game)));
    // Unlike the other figures this one is not measured above: it is what an earlier step left in
    // t.unit, as subsidiary does after its merger.
    t.check(sites(game) == t.unit["sites"], "sites restored (%d)", sites(game));
    t.check(game.timeline.size() == moments, "timeline survived the round trip (%d)", game.timeline.size());
    t.check(game.trophies.size() == trophies, "trophies survived the round trip (%d)", game.trophies.size());
    t.check(std::abs(ownership(game) - owned) < 0.001, "share register restored (%.1f%% owned)", ownership(game) * 100);
}

// A save of a time when football clubs could still be built.
void retired_building(SmokeTest& t) {
    Game& game = t.game;
    const int slot = t.unit["saved slot"], standing = sites(game);
    auto save = parse_save(read_file(slot_path(slot)).value_or(""));
    // The code below dereferences save and takes the front of its companies, so both must be
    // there. The parse is tested first, as the second half already reads through it.
    if (!t.check(save && (*save)["companies"].items().size() > 0, "the save names its companies")) return;
    Json& company = save->member("companies").array().front();
    // With no slots and empty books, the book value is the one sum this site brings, and so the
    // one to look for in cash after the load.
    company.member("units").add(Json::Object{{"id", 987654},
                                             {"co", 0},
                                             {"plot", -1},
                                             {"type", "club"},
                                             {"name", "Football Club"},
                                             {"book", RETIRED_BOOK},
                                             {"slots", Json::Array()},
                                             {"fin", Json::Object()},
                                             {"fin12", Json::Object()}});
    // Read from the file, because the load replaces what the game holds. A company saved with
    // 1'000'000 in cash has to come back with 4'501'000'000.
    const double cash = company["cash"].number();
    replace_file(slot_path(slot), json_text(*save));
    t.check(load_game(game, slot), "a save carrying a retired building still loads");
    // standing was counted before the file was edited, so an equal count means that the added site
    // went and no real one went with it.
    t.check(sites(game) == standing, "the ghost site closed at load (%d sites stand)", sites(game));
    t.check(std::abs(game.cash() - (cash + RETIRED_BOOK)) < 1, "and its book value came back in cash");
    t.months(3);
    t.check(std::isfinite(net_worth(game)), "three months tick clean with the ghost gone");
}

void play_goes_on(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash += 80'000'000;
    const int lab = t.build_on("lab", t._worst_free());
    t.check(lab > 0, "lab built after load");
    assign_slot(game, lab, 0, "soda");
    // A reference, so that it shows the new level once the months have passed, while before keeps
    // the old one. No load or new run may come between, as it could replace the array under it.
    const double& tech = game.player().tech[static_cast<size_t>(game.products.find("soda"))];
    const double before = tech;
    t.months(12);
    t.check(std::isfinite(net_worth(game)), "one more year after load is stable");
    t.check(tech > before, "R&D raised soda tech %.1f -> %.1f", before, tech);
}

// Leaves no slot free, sees how a new run copes, and then puts both files of each slot back byte
// for byte.
void every_slot_full(SmokeTest& t) {
    Game& game = t.game;
    // What each slot held, to be put back.
    std::array<std::array<std::optional<std::string>, 2>, SAVE_SLOTS> held;
    // A slot is two files. The save comes first and its meta second, here and in held alike.
    const auto files = [](int slot) { return std::array{slot_path(slot), slot_meta_path(slot)}; };
    for (int slot = 0; slot < SAVE_SLOTS; ++slot) {
        // Read before anything is written. A file that was not there leaves an empty optional,
        // which means "remove" further down, not "write nothing into it".
        for (size_t file = 0; file < 2; ++file) held[static_cast<size_t>(slot)][file] = read_file(files(slot)[file]);
        if (!has_save(slot)) replace_file(slot_path(slot), "{}");
    }
    new_game(game);
    t.check(game.active_slot == -1, "with every slot full, a new run claims none");
    t.check(!save_game(game), "and the autosave declines instead of guessing");
    // This writes over whatever slot 1 held, one more reason for having put the bytes aside.
    t.check(save_game(game, 1), "naming a slot from Save & Load claims the run");
    t.check(game.active_slot == 1, "which owns that slot from then on");
    for (int slot = 0; slot < SAVE_SLOTS; ++slot)
        for (size_t file = 0; file < 2; ++file) {
            const auto& bytes = held[static_cast<size_t>(slot)][file];
            if (bytes)
                replace_file(files(slot)[file], *bytes);
            else
                remove_file(files(slot)[file]);
        }
}

// The cost depends on the plot as well as on the type, so each free plot is priced, and the first
// of the cheapest is taken. Without a free plot the answer is -1, so callers test for an id above
// 0.
int build_cheaply(SmokeTest& t, std::string_view type) {
    const std::vector<int> free = t._free_plots();
    const auto cheapest = std::ranges::min_element(free, {}, [&](int plot) { return build_cost(t.game, type, plot); });
    return cheapest == free.end() ? -1 : t.build_on(type, *cheapest);
}

void humble_run(SmokeTest& t) {
    Game& game = t.game;
    // Set before new_game, which deals out the opening cash by it, and put back at the end so that
    // later runs do not inherit it.
    game.difficulty = "humble";
    new_game(game, 777);
    game.rules.fields.event_mult = 0; // a card could ruin so small a company
    t.check(game.cash() < 4'000'000, "a humble company opens on pocket money (%s)", fmt_money(game.cash()));
    const int shop = build_cheaply(t, "shop");
    t.check(shop > 0, "a corner shop fits inside it (%s left)", fmt_money(game.cash()));
    assign_slot(game, shop, 0, "soda");
    assign_slot(game, shop, 1, "bread");
    // Below 0 means still to be built, so a try that found no free plot is repeated in a later
    // month.
    int workshop = -1, smallholding = -1;
    for (int month = 0; month < 30; ++month) {
        // Leaves a fifth of the list price as a cushion: a building listed at 1'000'000 is tried
        // only with more than 1'200'000 in hand.
        const auto affords = [&](std::string_view type) { return game.cash() > 1.2 * Db::BUILDINGS[type].cost; };
        // At most one of the two is tried in a month, the workshop first. While the workshop is
        // still too dear, the smallholding may go ahead of it.
        if (workshop < 0 && affords("workshop")) {
            workshop = build_cheaply(t, "workshop");
            if (workshop > 0) assign_slot(game, workshop, 0, "soda");
        } else if (smallholding < 0 && affords("smallholding")) {
            smallholding = build_cheaply(t, "smallholding");
            if (smallholding > 0) assign_slot(game, smallholding, 0, "corn");
        }
        t.months_answering(1);
    }
    t.check(workshop > 0 && smallholding > 0, "the workshop and smallholding followed within thirty months");
    const double revenue = last_month(game).revenue;
    t.check(revenue > 0, "the corner shop trades (%s last month)", fmt_money(revenue));
    t.check(std::isfinite(net_worth(game)), "and two humble years hold together");
    game.difficulty = "standard";
}

Task<> bankrupt(SmokeTest& t) {
    Main& shell = t.shell;
    // Asked afresh each time, because a tap can change the stack. An empty stack gives null, which
    // the checks below turn into a failure and not a crash.
    const auto top = [&shell]() -> Page* { return shell.stack.empty() ? nullptr : shell.stack.back(); };
    t.game.verdict = "insolvent";
    t.game.finished = true;
    shell.push_screen(make_end_screen(shell));
    co_await next_frame();
    t.check(top() && top()->kind == PageKind::End, "the bankrupt ending screen shows");
    Button* fresh = t._find_button(top(), "Start a new run");
    // check hands its condition back, so a missing button is reported and never pressed.
    if (t.check(fresh, "it offers a fresh start")) fresh->press();
    co_await next_frame();
    Button* discard = t._find_button(top(), "Really discard");
    if (t.check(discard, "and asks for one confirming tap")) discard->press();
    co_await next_frame();
    co_await next_frame();
    t.check(dynamic_cast<SetupScreen*>(top()), "confirming lands on the setup screen (got %s)",
            top() ? class_name(*top()) : "empty stack");
}

void nothing_follows(SmokeTest& t) {
    Game& game = t.game;
    // Both leftovers are planted by hand, so that new_game has something to clear away.
    game.pending_event = PendingEvent{.id = "zombie", .scale = 1};
    game._event_cooldown["sev:crisis"] = 999;
    new_game(game, 4242);
    t.check(!game.pending_event, "a stale event does not follow into a new run");
    t.check(game._event_cooldown.empty(), "nor do the old run's event cooldowns");
}

} // namespace

Task<> smoke_new_runs(SmokeTest& t) {
    round_trip(t);
    retired_building(t);
    play_goes_on(t);
    every_slot_full(t);
    humble_run(t);
    // Awaited to its end, because the next step starts a new run in the same game.
    co_await bankrupt(t);
    nothing_follows(t);
}

} // namespace quorvane
