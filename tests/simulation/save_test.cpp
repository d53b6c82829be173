// A run on disk: what goes in comes out, whatever fails on the way, and whatever is in the file.
#include "../own_folder.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/hustle.h"
#include "simulation/company/ruin.h"
#include "simulation/goals/goals.h"
#include "simulation/markets/trading.h"
#include "simulation/run/clock.h"
#include "simulation/run/month.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/saves/saved_run.h"
#include "simulation/state/event_state.h"
#include "simulation/state/find.h"
#include "simulation/state/month_books.h"
#include "simulation/state/speed.h"
#include "simulation/world/economy.h"
#include "simulation/worth/valuation.h"

#include <cmath>
#include <csignal>
#include <functional>
#include <sys/wait.h>
#include <unistd.h>

using namespace quorvane;

namespace {

struct SaveTest : testing::Test {
    // Toasts are gathered as they are sent, in order, and stay until a test clears them. To check
    // that something was not told, clear them first or be sure that it cannot have been told
    // earlier.
    void SetUp() override {
        game.news.connect_forever([this](const std::string& text) { toasts.push_back(text); });
    }
    // The refusal belongs to the whole process, not to the fixture. A test that an ASSERT ends
    // halfway would otherwise hand its failing disk to the next one.
    void TearDown() override { refuse_file_steps(nullptr); }
    bool told(std::string_view part) const {
        return std::ranges::any_of(toasts, [&](const std::string& text) { return text.find(part) != text.npos; });
    }

    // Declared before the game, so the folder is there before the game is made and outlives it.
    OwnData data;
    Game game;
    std::vector<std::string> toasts;
};

void play(Game& game, int months) {
    for (int month = 0; month < months; ++month) {
        // Nobody answers events here, so one that is pending is dropped before the month goes on.
        game.pending_event.reset();
        advance_month(game);
    }
}

// A few businesses and some years of history.
void settle(Game& game, int months = 30) {
    // The order counts: units[0] is the shop, units[1] the farm, and the tests below pick them by
    // these numbers.
    built(game, "shop", "bread");
    built(game, "farm", "wheat");
    built(game, "spa");
    built(game, "hq");
    play(game, months);
}

// Gives a tree that a test can edit and turn back into text with json_text, which is how most
// damaged or older files below are made.
Json saved(const Game& game) { return *parse_json(save_text(game)); }

// Through a fresh game and back into text, key by key.
void expect_same_after_load(const std::string& text) {
    // A game of its own, so a value that the loader forgets cannot be hidden by one left from the
    // run that was saved.
    Game game;
    ASSERT_TRUE(load_text(game, text));
    const Json before = *parse_json(text);
    const Json after = saved(game);
    // The loop below walks the keys of the first text and would not notice one that the second has
    // in addition; the count does.
    ASSERT_EQ(after.members().size(), before.members().size());
    for (const Json::Member& member : before.members())
        EXPECT_EQ(json_text(after[member.key]), json_text(member.value)) << member.key;
}

} // namespace

TEST_F(SaveTest, every_record_and_every_optional_key_survives) {
    found(game);
    settle(game);
    // The first load marks the cities that trade, so the run to compare with is a loaded one.
    ASSERT_TRUE(load_text(game, save_text(game)));

    Company& co = game.player();
    co.borrowed_month = 3;
    // Quotes and a backslash have to be escaped on the way out and come back as they were.
    co.ceo = "Ann \"Q\" O'Neil\\";
    co.ad_manual[2] = true;
    UnitSlot& slot = co.units[0].slots[0];
    slot.occ = 0.5;
    slot.hire = Candidate{"c1", "cfo", "Bea Ortiz", "f2", "frugal", "Frugal", "Counts twice.", 1.25, 9000, 4};
    co.units[0].aura["12"] = -0.07;
    game.luxuries.push_back({"mansion_lake", 5e6, 6e6, 7e6, 2});
    // A third has no exact decimal form, so it returns unchanged only if enough digits are
    // written.
    game.personal_cash = 1.0 / 3;
    // An estate needs a plot that neither a business nor a rival holds.
    Plot& home = *std::ranges::find_if(game.plots, &Plot::is_free);
    home.estate = "mansion_lake";
    Prediction bet;
    bet.id = 4;
    bet.ends = game.months_elapsed + 5;
    bet.truth = true;
    game.predictions.push_back(bet);
    Yearbook book;
    // The amounts in these records differ from one another, so two fields that change places on
    // the way show up.
    book.tax = TaxSettlement{2027, "full", 1, 2, 3, 4, 5, 6};
    game.yearbooks.push_back(book);
    game.tax_due = TaxBill{1, 2, 3, 4, 5, 2028, 1};
    game.pending_audit = Audit{9, 8, 7, 6, 5};
    game._last_tax = book.tax;
    game.self_creator = Channel{};
    game.self_creator->notes["vlog"] = 2;
    game.home_decor["mansion_lake"] = {};
    game.car_pose["roadster"] = {0.25, 0.75};
    game.luxuries.push_back({"car_lambrusco", 5e6, 6e6, 7e6, 2});
    game.car_homes["car_lambrusco"] = "mansion_lake";
    begin_session(game, game.coins[0].id);
    game._talks_closed["Rival & Sons"] = 12;
    game.trophies["first_million"] = 7;
    // Far beyond 2^53, up to which a double holds each whole number. Passed through a double, this
    // state would be rounded and the dice would fall differently after loading.
    game._rng.set_state(0xFFFF'FFFF'FFFF'FFF1);

    const std::string text = save_text(game);
    expect_same_after_load(text);
}

TEST_F(SaveTest, two_loads_of_one_file_play_on_alike) {
    found(game);
    settle(game);
    ASSERT_TRUE(save_game(game, 1));
    std::string ends[2];
    for (std::string& end : ends) {
        Game run;
        // Without this, January of the first run would overwrite slot 1, and the second run would
        // begin from another file.
        run.no_autosave = true;
        ASSERT_TRUE(load_game(run, 1));
        play(run, 24);
        end = save_text(run);
    }
    // The whole text is compared, so the dice must go on from where they stood in the file and all
    // that steers a month must be in the save.
    EXPECT_EQ(ends[0], ends[1]);
}

TEST_F(SaveTest, who_loads_each_month_earns_to_the_dollar_what_others_earn) {
    found(game);
    for (int farm = 0; farm < 12; ++farm) built(game, "farm", "wheat");
    const std::string start = save_text(game);
    ASSERT_TRUE(load_text(game, start)); // which marks the cities that trade
    // One run plays straight through, while the other is saved and loaded after each month.
    // Something kept in memory but not in the file makes them drift apart.
    Game loaded;
    loaded.no_autosave = true;
    ASSERT_TRUE(load_text(loaded, start));
    double lowest = 0;
    for (int month = 0; month < 36; ++month) {
        play(game, 1);
        play(loaded, 1);
        ASSERT_TRUE(load_text(loaded, save_text(loaded)));
        // Exact equality is meant. A difference in the last digit would feed into the following
        // month and grow.
        ASSERT_EQ(loaded.cash(), game.cash()) << month;
        ASSERT_EQ(personal_worth(loaded), personal_worth(game)) << month;
        // Remembers the deepest fall of the wheat market. Had twelve farms not pressed the price,
        // the equality above would say nothing about whether pressure is saved.
        lowest = std::min(lowest, market_pressure(game, game.products.find("wheat")));
    }
    EXPECT_LT(lowest, -0.1) << "they sell more than the market takes";
}

TEST_F(SaveTest, a_save_of_an_older_game_loads_with_calm_markets) {
    found(game);
    for (int farm = 0; farm < 12; ++farm) built(game, "farm", "wheat");
    play(game, 6);
    Json older = saved(game);
    // Erase reports whether the key was there, so the test fails if a key gets another name
    // instead of quietly removing nothing.
    for (const char* key : {"market_flow", "market_pressure"}) ASSERT_TRUE(older.erase(key));
    // Loaded into the same game, whose markets have taken six months of wheat. The zeros below
    // therefore have to be set by the loader; values left over would show.
    ASSERT_TRUE(load_text(game, json_text(older)));
    for (const int product : game.products.all_ids()) EXPECT_EQ(market_pressure(game, product), 0);
    play(game, 1);
}

// A run may well have earned nothing yet, be worth less than nothing, and keep its cars in storage.
TEST_F(SaveTest, only_what_a_save_lacks_is_made_up_for) {
    found(game);
    settle(game, 3);
    game.luxuries = {{"car_lambrusco", 5e6, 6e6, 7e6, 2}};
    game.car_homes.clear();
    game.trophies.clear();
    // A negative anchor is a real value. A loader that took it, or an empty list, for missing
    // would overwrite what the player has.
    game._year_worth_anchor = -3e6;
    const Json file = saved(game);
    // With the keys present, empty stays empty and the anchor stays at -3 million. Without them
    // the car gets a home, trophies are filled in and the anchor becomes the present worth.
    for (const bool lacks : {false, true}) {
        Json save = file;
        for (const char* key : {"car_homes", "trophies", "year_worth_anchor"})
            if (lacks) save.erase(key);
        ASSERT_TRUE(load_text(game, json_text(save)));
        EXPECT_EQ(game.car_homes.empty(), !lacks);
        EXPECT_EQ(game.trophies.empty(), !lacks);
        EXPECT_EQ(game._year_worth_anchor, lacks ? personal_worth(game) : -3e6);
    }
}

TEST_F(SaveTest, books_with_entries_that_are_no_longer_kept_load_and_play_on_alike) {
    found(game);
    settle(game, 6);
    const std::string now = save_text(game);
    // Puts entries that the books do not know before "bond_loss" in the text. They must be passed
    // over and must not change how the run goes on.
    const std::string older =
        replaced(now, R"("bond_loss":)",
                 R"("economy":0.9,"shops":{"takings":5,"asked":1,"brand":20,"shelves":3},)"
                 R"("largest_claim":{"what":"Fine","amount":7},"own_loss":{"what":"Theft","amount":8},)"
                 R"("bond_loss":)");
    // If the books no longer wrote "bond_loss", nothing would be inserted and both runs would be
    // trivially alike.
    ASSERT_NE(older, now);
    std::string ends[2];
    for (const int old : {0, 1}) {
        Game run;
        run.no_autosave = true;
        ASSERT_TRUE(load_text(run, old ? older : now));
        play(run, 6);
        ends[old] = save_text(run);
    }
    EXPECT_EQ(ends[0], ends[1]);
}

TEST_F(SaveTest, one_seed_makes_one_save) {
    std::string texts[2];
    for (std::string& text : texts) {
        Game run = founded("standard", 99);
        settle(run);
        run.run_id.clear(); // tells the second in which the run began
        text = save_text(run);
    }
    EXPECT_EQ(texts[0], texts[1]);
}

TEST_F(SaveTest, the_slot_holds_a_whole_save_whatever_fails) {
    found(game);
    settle(game, 2);
    ASSERT_TRUE(save_game(game, 0));
    const auto before = read_file(slot_path(0));
    const std::string info = record_text(*slot_info(0));
    // The run moves on a month, so a save that slipped through would differ from the bytes kept
    // above.
    play(game, 1);
    for (const FileStep step :
         {FileStep::open, FileStep::write, FileStep::flush, FileStep::close, FileStep::measure, FileStep::rename}) {
        LogCapture log;
        // Returning true makes the step fail. One kind of step fails per round, for the slot and
        // for the backup alike, and after each the slot, its details and the list of backups must
        // be as before.
        refuse_file_steps([&](FileStep asked) { return asked == step; });
        EXPECT_FALSE(save_game(game, 0));
        EXPECT_TRUE(game.headlines.front().ends_with("What was saved before has been kept.")) << "nobody was told";
        EXPECT_EQ(backup_slot(0), "");
        EXPECT_TRUE(log.contains("The save could not be written; the previous one has been kept."));
        EXPECT_TRUE(log.contains("could not write a backup to"));
        EXPECT_EQ(read_file(slot_path(0)), before);
        EXPECT_EQ(record_text(*slot_info(0)), info);
        EXPECT_TRUE(backups().empty());
    }

    for (int steps = 0; steps < 12; ++steps) {
        // A refusal is an orderly failure; a killed process cleans up nothing. A child is
        // therefore killed at its first step, then at its second, and so on.
        const pid_t child = fork();
        if (child == 0) {
            refuse_file_steps([left = steps](FileStep) mutable {
                // With steps at 0 the first call already finds left at 0. Once steps exceeds the
                // number of steps that a save takes, the child gets through and the save is whole.
                if (left-- == 0) raise(SIGKILL);
                return false;
            });
            save_game(game, 0);
            // Leaves without destructors, so the child does not tear down the fixture whose folder
            // the parent still uses, nor run on into the next tests.
            _exit(0);
        }
        int status = 0;
        // The parent must not look at the slot before the child is gone.
        waitpid(child, &status, 0);
        // The parent itself still carries the refusal from the loop above.
        refuse_file_steps(nullptr);
        // Old or new, the slot must hold a save that loads; which of the two depends on where the
        // child was stopped.
        Game run;
        EXPECT_TRUE(load_game(run, 0)) << "killed at step " << steps;
    }
}

TEST_F(SaveTest, january_is_saved_beside_the_running_game) {
    found(game);
    game.no_autosave = false;
    game.active_slot = 2;
    game.saves_aside = true;
    set_speed(game, 1);
    // Twelve months from a start in January pass one turn of the year, and with it one automatic
    // save.
    const auto play_a_year = [&] {
        play(game, 12);
        return game.year;
    };
    int year = play_a_year();
    EXPECT_EQ(slot_info(2)->year, year) << "whoever reads the slot waits for the save";
    play_a_year();
    Game other;
    ASSERT_TRUE(load_game(other, 2));
    // The slot now holds the second January, one year after the first; year is raised here and
    // serves below as the last good save.
    EXPECT_EQ(other.year, ++year);

    LogCapture log;
    // Set after the load, which has waited for the second save, so the refusal hits the third
    // alone.
    refuse_file_steps([](FileStep step) { return step == FileStep::flush; });
    play_a_year();
    // Reading the slot waits until the failing save is over. The refusal may be lifted only after
    // that, or the save might still get through.
    EXPECT_EQ(slot_info(2)->year, year) << "what was saved before is kept";
    refuse_file_steps(nullptr);
    EXPECT_FALSE(told("could not be saved"));
    // A save made aside does not speak up by itself: its failure is told when the clock next runs,
    // and then dropped.
    run_clock(game, 0.01);
    EXPECT_TRUE(told("could not be saved"));
    toasts.clear();
    run_clock(game, 0.01);
    EXPECT_FALSE(told("could not be saved")) << "once is enough";
}

TEST_F(SaveTest, what_cannot_be_saved_is_settled_first) {
    found(game);
    game.active_slot = -1;
    const double cash = game.personal_cash;
    const int before = game.hustle_month;
    // The stake leaves the personal cash and the month's hustle is used up. Neither can be left
    // hanging in a save, so saving calls the game off and restores both, even when there turns out
    // to be no slot.
    ASSERT_TRUE(crash_start(game, 100'000));
    EXPECT_FALSE(save_game(game)); // there is no slot, but the stake is back all the same
    EXPECT_EQ(game.personal_cash, cash);
    EXPECT_EQ(game.hustle_month, before);
    EXPECT_TRUE(told("The risky investment was called off"));
    EXPECT_TRUE(told("This run has no save slot"));

    // A slot that is named becomes the run's own, which is why the next call does without a
    // number.
    EXPECT_TRUE(save_game(game, 3));
    EXPECT_EQ(game.active_slot, 3);
    EXPECT_TRUE(save_game(game));
    EXPECT_EQ(first_free_slot(), 0);
}

TEST_F(SaveTest, a_save_of_two_keys_is_a_run) {
    found(game);
    settle(game, 3);
    // Set beforehand to show that a key missing from the file leaves the value of the running game
    // alone.
    game.player_name = "Ada";
    const auto plots = game.plots.size();
    ASSERT_TRUE(load_text(game, R"({"v":4.0,"companies":[{"units":[{"id":41,"type":"shop","plot":0}]}]})"));
    EXPECT_EQ(game.player_name, "Ada");
    EXPECT_EQ(game.plots.size(), plots);
    EXPECT_EQ(game._rng.seed(), 7u);
    EXPECT_TRUE(game.configured);
    EXPECT_EQ(game.rules.goal(), Db::preset_rules("standard").goal());
    EXPECT_FALSE(game.coins.empty() || game.pennies.empty() || game.forex.empty() || game._magnates.empty());
    // Only the loaded unit stands on the plots that the other run left, and the next one gets an id of its own.
    EXPECT_EQ(game.plots[0].unit, 41);
    EXPECT_EQ(std::ranges::count_if(game.plots, [](const Plot& plot) { return plot.unit != -1; }), 1);
    EXPECT_EQ(game.player().units[0].slots.size(), static_cast<size_t>(Db::BUILDINGS["shop"].slots));
    // The counter is missing from the file, so it is set past the highest id in use: 41 gives 42.
    EXPECT_EQ(game._next_unit_id, 42);
    play(game, 13);
}

// The loader's bounds are meant for damaged files. No run may grow out of them: it would be lost.
TEST_F(SaveTest, the_largest_empire_loads) {
    found(game);
    for (const Db::CountrySpec& country : Db::COUNTRIES) game.countries_open[std::string(country.id)] = true;
    for (City& city : game.cities) city.open = true;
    for (size_t plot = 0; plot < game.plots.size(); ++plot) {
        // Rivals are cleared away so that the player can build on each plot, and the cash is
        // filled up again each time.
        game.plots[plot].rival = -1;
        game.player().cash = 1e12;
        const int mall = build(game, "mall", static_cast<int>(plot));
        const std::vector<std::string> menu = assignable_for(game, *get_unit(game, mall));
        // Twelve different goods per mall, because the file also grows with what is on the shelves
        // and in stock.
        for (size_t slot = 0; slot < 12; ++slot) assign_slot(game, mall, static_cast<int>(slot), menu[slot]);
    }
    play(game, 2);
    // Histories are filled to their limits with copies of the last entry, which spares playing all
    // those months. The two months above provide that entry.
    Company& co = game.player();
    while (co.history.size() < MONTHS_KEPT) co.history.push_back(co.history.back());
    for (Unit& unit : co.units)
        while (unit.log.size() < UNIT_HISTORY) unit.log.push(unit.log.back());
    EXPECT_TRUE(load_text(game, save_text(game)));
}

TEST_F(SaveTest, what_the_catalogue_lost_is_paid_back) {
    found(game);
    settle(game, 3);
    // From here on the run holds things that the catalogue does not know: a building type,
    // luxuries, a member of staff and an event card.
    game.player().units[0].type = "zeppelin_yard";
    game.player().units[0].name = "Old Yard";
    game.player().units[0].book = 5000;
    // After the yard is gone the farm moves up to units[0], and this good, which is not for its
    // shelf, must have been taken off there.
    game.player().units[1].slots[0].product.set(game.products, "beer");
    game.luxuries = {{"moon_rock", 1, 2500, 0, 0}, {"hotel", 1, 500, 0, 0}};
    game.staff = {{"driver", {"Ada"}}, {"falconer", {"Bo"}}};
    game.pending_event = PendingEvent{"no_such_card", 1};
    // These figures are taken before loading, since the load replaces what they are read from.
    const size_t units = game.player().units.size();
    const int plot = game.player().units[0].plot;
    const double personal = game.personal_cash;
    const double cash = game.cash();
    Json file = saved(game);
    Json& co = file.member("companies").array()[0];
    Json& beer = co.member("stock").member("beer");
    beer.set("qty", 10);
    beer.set("cost", 3.5);
    // Emptied in the running game, so the refund and the toast can come only from the luxuries in
    // the file.
    game.luxuries.clear();

    ASSERT_TRUE(load_text(game, json_text(file)));
    EXPECT_EQ(game.player().units.size(), units - 1);
    EXPECT_EQ(game.plots[static_cast<size_t>(plot)].unit, -1);
    // The yard comes back at its book value of 5000, and the ten beers at what they cost, 10 * 3.5
    // = 35.
    EXPECT_EQ(game.cash(), cash + 5000 + 35);
    EXPECT_TRUE(game.player().units[0].slots[0].product.empty());
    EXPECT_TRUE(game.luxuries.empty());
    EXPECT_EQ(game.staff.size(), 1); // nobody knows what a falconer earns
    // Luxuries were the founder's own, so their present values, 2500 and 500, go to the personal
    // cash and not to the company.
    EXPECT_EQ(game.personal_cash, personal + 3000);
    EXPECT_FALSE(game.pending_event);
    EXPECT_TRUE(told("Holdings the market no longer lists were sold for $3"));
    EXPECT_TRUE(told("Put it on a plot and it earn instead of sitting there."));
    EXPECT_TRUE(told("Old Yard has closed"));
    // A closed business makes the headlines; the sale of private holdings is told to the player
    // but does not follow it there.
    EXPECT_NE(game.headlines[0].find("Old Yard has closed"), std::string::npos);
    EXPECT_EQ(game.headlines[1].find("Holdings the market"), std::string::npos);
}

TEST_F(SaveTest, a_bad_file_changes_nothing) {
    found(game);
    settle(game, 3);
    const Json good = saved(game);
    const std::string before = save_text(game);
    // Each edit works on a fresh copy of the good file, so a text has one thing wrong and is
    // refused for that.
    const auto with = [&](const std::function<void(Json&)>& edit) {
        Json file = good;
        edit(file);
        return json_text(file);
    };
    const auto first = [](Json& file, const char* list) -> Json& { return file.member(list).array()[0]; };
    const std::string whole = json_text(good);
    // First come texts that are no save or are cut short, then a whole save made too long by 17
    // MiB of spaces, then well-formed ones with a value out of range, of the wrong type, or nested
    // too deep.
    const std::vector<std::string> refused = {
        "",
        "[]",
        "{",
        whole.substr(0, 64),
        whole.substr(0, whole.size() / 2),
        whole.substr(0, whole.size() - 1),
        whole + std::string(17 << 20, ' '),
        with([](Json& file) { file.set("month", 13); }),
        with([](Json& file) { file.set("month", "May"); }),
        with([](Json& file) { file.set("next_unit_id", 3e9); }),
        with([&](Json& file) { first(file, "cities").set("cols", 0); }),
        with([&](Json& file) { first(file, "cities").set("rows", 65); }),
        with([&](Json& file) { first(file, "cities").set("first_plot", -1); }),
        with([&](Json& file) { first(file, "plots").set("city", 1000); }),
        with([&](Json& file) { first(file, "companies").set("units", "none"); }),
        with([&](Json& file) {
            Json deep;
            // Each pass wraps the last array in another, 70 levels in all. The loader has no use
            // for "note", so the depth itself must be what it refuses.
            for (int i = 0; i < 70; ++i) deep = Json(Json::Array{deep});
            file.set("note", deep);
        }),
        // A few bytes each, but hundreds once they are records.
        "{\"v\":4,\"companies\":[{\"units\":[{}" +
            [] {
                std::string many;
                // Three bytes each make about 3 MB, well below the text refused for its length
                // above. What has to be limited here is the number of entries.
                for (int i = 0; i < 1'000'000; ++i) many += ",{}";
                return many;
            }() +
            "]}]}",
    };
    for (const std::string& text : refused) {
        LogCapture log;
        EXPECT_FALSE(load_text(game, text)) << text.substr(0, 80);
        EXPECT_TRUE(log.contains(fill("The save could not be read back (%d bytes).", text.size())));
    }
    // Checked after all refusals together: the loader may not touch the running game before it has
    // accepted the file.
    EXPECT_EQ(save_text(game), before);
    toasts.clear();
    // These are proper JSON, but of a lower version or without a company. They get a message about
    // their age instead of the one about damage.
    for (const char* text : {"{\"v\":3,\"companies\":[{}]}", "{\"v\":4}", "{\"v\":4,\"companies\":[]}"})
        EXPECT_FALSE(load_text(game, text));
    EXPECT_EQ(toasts, std::vector<std::string>(3, "That save was made by an older version and can't be loaded."));
}

TEST_F(SaveTest, odd_values_are_put_right) {
    found(game);
    settle(game, 3);
    Json file = saved(game);
    file.set("personal_cash", Json());
    // One owner lies beyond the list and one below -1. Both become -1, a plot without a rival.
    file.member("plots").array()[3].set("rival", 999);
    file.member("plots").array()[4].set("rival", -7);
    // Leaves at most 20 plots between the city's start and the end of the list, so the city has to
    // shrink instead of reading past it.
    file.member("cities").array().back().set("first_plot", static_cast<int>(game.plots.size()) - 20);
    // A bet that would end in month 100,000 is brought back to twelve months from now. Its id of 9
    // also decides the counter erased below, which must become 10.
    file.member("predictions").add(Json(Json::Object{{"id", 9}, {"ends", 100'000}}));
    file.erase("next_prediction");
    file.member("inventions").add(Json(Json::Object{{"id", "own_1"}, {"cat", "Food"}, {"base", -1}}));
    file.member("rules").set("econ_vol", -1);
    // A billion years are 12 billion months, more than an int holds, so the deadline has to be
    // limited before it is counted in months.
    file.member("rules").set("deadline_years", 1e9);
    file.member("rivals").array()[0].member("focus").erase("Food");
    ASSERT_TRUE(load_text(game, json_text(file)));
    EXPECT_EQ(game.personal_cash, 0);
    EXPECT_EQ(game.plots[3].rival, -1);
    EXPECT_EQ(game.plots[4].rival, -1); // or nobody could ever build there
    EXPECT_LE(game.cities.back().plot_count(), 20);
    EXPECT_GT(game.cities.back().plot_count(), 0);
    EXPECT_EQ(game.predictions.back().ends, game.months_elapsed + 12);
    EXPECT_EQ(game._next_prediction, 10);
    EXPECT_EQ(game.rules.econ_vol(), 0);
    EXPECT_GT(months_left(game), 0);
    EXPECT_GT(Db::base_price(game.products, game.products.find("own_1")), 0);
    EXPECT_EQ(game.rivals[0].focus[0], 0.5); // half its trade, not none
    // Values that were put right must also stand up to being played with.
    play(game, 3);

    // A key that stands twice: whichever value counts, nothing reads beyond it.
    EXPECT_TRUE(
        load_text(game, R"({"v":4,"companies":[{"units":[],"id":0,"name":"","is_player":true,"mine":true,"cash":0,
        "debt":0,"overdraft":0,"cat_rev":{},"units":[{"slots":[],"id":1,"co":0,"type":"spa","plot":0,"name":"","book":0,
        "slots":[{},{},{}]}]}],"cities":[{}],"plots":[],"cities":[]})"));

    // A city without any plot left is still one that a later load takes.
    file.member("cities").array().back().set("first_plot", 1'000'000);
    ASSERT_TRUE(load_text(game, json_text(file)));
    EXPECT_TRUE(load_text(game, save_text(game)));

    // However far a run has come, it loads again after its next month.
    file.set("year", 1'000'000'000);
    // Still below the loader's limit of 2^30 - 1, which leaves room for the month played next.
    file.set("months_elapsed", 1'000'000'000);
    ASSERT_TRUE(load_text(game, json_text(file)));
    LogCapture quiet; // growth has no numbers for that
    play(game, 1);
    EXPECT_TRUE(load_text(game, save_text(game)));
}

TEST_F(SaveTest, a_business_without_a_plot_of_its_own_is_paid_back) {
    found(game);
    settle(game, 3);
    const double cash = game.cash();
    const size_t sound = game.player().units.size();
    Json file = saved(game);
    Json& units = file.member("companies").array()[0].member("units");
    // A copy, not a reference: adding units below may move the array that it was read from.
    const Json taken = units.array()[0]["plot"];
    // By turns the shops claim a plot that is already taken, no plot, and one that does not exist.
    // At 5 each, 20,000 of them give back 100,000.
    for (int i = 0; i < 20'000; ++i)
        units.add(Json(Json::Object{{"id", 1000 + i},
                                    {"type", "shop"},
                                    {"book", 5},
                                    {"plot", i % 3 == 0   ? taken
                                             : i % 3 == 1 ? Json(-1)
                                                          : Json(1'000'000)}}));
    toasts.clear();
    ASSERT_TRUE(load_text(game, json_text(file)));
    EXPECT_EQ(game.player().units.size(), sound);
    EXPECT_EQ(game.cash(), cash + 100'000);
    // One toast for the lot, not one per business.
    EXPECT_EQ(toasts, std::vector<std::string>{
                          "20000 businesses stood on no plot and have closed. Their book value came back in cash."});
    EXPECT_TRUE(save_game(game, 0));
}

TEST_F(SaveTest, no_number_of_a_file_makes_an_infinite_worth) {
    found(game);
    settle(game, 3);
    Json file = saved(game);
    Json& company = file.member("companies").array()[0];
    // Each number is finite by itself, but quantity times cost would be 1e616 and overflow to
    // infinity.
    for (const char* product : {"bread", "beer"})
        for (const char* part : {"qty", "cost", "quality"}) company.member("stock").member(product).set(part, 1e308);
    for (const char* part : {"cash", "overdraft"}) company.set(part, 1e308);
    file.set("personal_cash", -1e308);
    ASSERT_TRUE(load_text(game, json_text(file)));
    // The check comes before the month is played, so the first round looks at the run just as it
    // was loaded.
    for (int month = 0; month < 3; ++month, play(game, 1)) {
        EXPECT_TRUE(std::isfinite(game.cash()));
        EXPECT_TRUE(std::isfinite(personal_worth(game)));
    }
    EXPECT_TRUE(load_text(game, save_text(game)));
}

// Ids count up for ever, and a file can begin at their end.
TEST_F(SaveTest, a_run_that_has_used_up_its_ids_loads_and_saves_on) {
    found(game);
    settle(game, 3);
    constexpr int LAST = (1 << 30) - 1; // the loader takes none beyond
    Json file = saved(game);
    for (const char* counter :
         {"next_unit_id", "next_co_id", "next_venture", "next_prediction", "next_fx", "next_film_id", "next_invention"})
        file.set(counter, LAST);
    Json& company = file.member("companies").array()[0];
    // The first round has the counters at their end with that id unused. In the second a unit
    // bears it already, so counting on from there would give two businesses one id.
    for (const bool used : {false, true}) {
        if (used) company.member("units").array()[1].set("id", LAST);
        ASSERT_TRUE(load_text(game, json_text(file)));
        // Read after the load, which rebuilds the units and may change an id.
        const int before = game.player().units[1].id;
        game.player().cash = 1e9;
        const int shop = built(game, "shop").id;
        EXPECT_NE(shop, before);
        // Compares addresses, because finding some unit would not be enough: the id must lead to
        // the old unit and not to the new shop.
        EXPECT_EQ(get_unit(game, before), &game.player().units[1]);
        play(game, 2);
        EXPECT_TRUE(load_text(game, save_text(game)));
        EXPECT_EQ(get_unit(game, shop)->type, "shop");
    }
}

TEST_F(SaveTest, slots_have_names_and_tell_what_they_hold) {
    found(game);
    settle(game, 14);
    // Spaces at the ends are cut off first and then the length, so 40 letters remain of the 50.
    name_slot(game, 1, "  " + std::string(50, 'x'));
    ASSERT_TRUE(save_game(game, 1));
    const std::vector<Slot> all = slots();
    ASSERT_EQ(all.size(), 5u);
    EXPECT_FALSE(all[0].used);
    EXPECT_TRUE(all[1].used);
    EXPECT_EQ(all[1].label, std::string(40, 'x'));
    EXPECT_EQ(all[1].company, game.company_name());
    EXPECT_EQ(all[1].months, 14);
    EXPECT_EQ(all[1].sites, 4);
    EXPECT_DOUBLE_EQ(all[1].worth, personal_worth(game));

    // Plays the part of a second window, which knows the labels from the disk alone.
    Game next;
    load_slot_labels(next);
    EXPECT_EQ(next.slot_labels, game.slot_labels);
    name_slot(next, 3, "of another window");
    // This game has not seen the label that the other window has just given to slot 3. Writing its
    // own must add to what is on the disk instead of replacing it.
    name_slot(game, 1, "mine");
    load_slot_labels(next);
    EXPECT_EQ(next.slot_labels["3"], "of another window");
    delete_slot(next, 3);
    // A name of nothing but spaces takes the label away.
    name_slot(game, 1, "   ");
    EXPECT_EQ(slot_info(1)->label, "");
    // Without the small file beside the save, the slot still counts as used and gets a general
    // name.
    remove_file(slot_meta_path(1));
    EXPECT_EQ(slot_info(1)->company, "A saved run");
    ASSERT_TRUE(save_game(game, 1));
    EXPECT_TRUE(delete_slot(game, 1));
    std::vector<std::string> left = list_files(data_folder());
    // Lock files may stay behind; they are no part of a run.
    std::erase_if(left, [](const std::string& name) { return name.ends_with(".lock"); });
    EXPECT_EQ(left, std::vector<std::string>{"slot_labels.json"}) << "the run is still there";
    EXPECT_FALSE(delete_slot(game, 1));
    EXPECT_FALSE(has_save());
}

TEST_F(SaveTest, a_new_run_does_not_bear_the_name_of_an_erased_one) {
    found(game);
    for (const int slot : {1, 2}) {
        name_slot(game, slot, slot == 1 ? "first" : "second");
        ASSERT_TRUE(save_game(game, slot));
    }
    ASSERT_TRUE(delete_slot(game, 2));
    // The label must be gone both from memory and from the disk, so the second round reads the
    // labels anew first.
    for (const bool started_again : {false, true}) {
        if (started_again) load_slot_labels(game);
        ASSERT_TRUE(save_game(game, 2));
        EXPECT_EQ(slot_info(2)->label, "") << started_again;
    }
    EXPECT_EQ(slot_info(1)->label, "first");
}

TEST_F(SaveTest, backups_come_back_and_only_whole_ones) {
    found(game);
    settle(game, 14);
    game.player().name = "Zoë & Sons";
    ASSERT_TRUE(save_game(game, 0));
    const std::string path = backup_slot(0);
    // Files count slots from 1, as the player sees them. Capitals become small, and each character
    // other than a plain letter or digit becomes one underscore: the ë, the two spaces and the
    // ampersand give four.
    EXPECT_TRUE(path.ends_with("/slot1_zo____sons.qvsave")) << path;
    ASSERT_EQ(backups().size(), 1u);
    EXPECT_EQ(backups()[0].path, path);

    const auto before = read_file(slot_path(0));
    const std::string other = path_text(data.path / "other.qvsave");
    // Empty, not an object, without a company, and cut short: each has to be turned down before
    // the slot is touched.
    for (const char* text : {"", "[]", "{\"v\":4}", "{\"months_elapsed\":"}) {
        ASSERT_TRUE(replace_file(path_from(other), text));
        EXPECT_FALSE(restore_backup(game, other, 0));
    }
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    EXPECT_FALSE(restore_backup(game, path, 0));
    refuse_file_steps(nullptr);
    EXPECT_EQ(read_file(slot_path(0)), before);

    ASSERT_TRUE(restore_backup(game, path, 4));
    EXPECT_EQ(read_file(slot_path(4)), before);
    const SlotInfo live = *slot_info(0);
    const SlotInfo restored = *slot_info(4);
    // The details of the restored slot are worked out from the save itself and have to agree with
    // those written when it was saved.
    EXPECT_EQ(restored.company, "Zoë & Sons");
    EXPECT_EQ(restored.months, live.months);
    EXPECT_EQ(restored.worth, live.worth);

    // The company owes far more than it has when the run ends. What the slot shows must then be
    // the founder's own worth, also when it is worked out from a backup.
    game.player().debt = 1e12;
    end_run(game, "insolvent", "");
    ASSERT_TRUE(save_game(game, 0));
    ASSERT_TRUE(restore_backup(game, backup_slot(0), 4));
    EXPECT_EQ(slot_info(4)->worth, personal_worth(game)) << "the debts were the company's";
}

TEST_F(SaveTest, a_backup_replaces_the_runs_own_and_no_other) {
    const auto backed_up = [this](const char* company) {
        game.player().name = company;
        EXPECT_TRUE(save_game(game, 0));
        const std::string path = backup_slot(0);
        // A backup is a copy byte for byte, whatever number its name has been given.
        EXPECT_EQ(read_file(path_from(path)), read_file(slot_path(0)));
        return path_text(path_from(path).filename());
    };
    // A run, its company, and the copy that it gets. Without a name of its own a run is known by its dice.
    const std::tuple<const char*, uint64_t, const char*, const char*> copies[] = {
        {"a", 1, "Кит", "slot1____.qvsave"},     {"b", 1, "Λύρ", "slot1_____2.qvsave"},
        {"c", 1, "דגן", "slot1_____3.qvsave"},   {"b", 1, "Λύρ", "slot1_____2.qvsave"},
        {"", 5, "Ωρα", "slot1_____4.qvsave"},    {"", 6, "Кит", "slot1_____5.qvsave"},
        {"", 5, "Ωρα", "slot1_____4.qvsave"},    {"a", 1, "Mogul 2", "slot1_mogul_2.qvsave"},
        {"b", 1, "Mogul", "slot1_mogul.qvsave"}, {"c", 1, "Mogul", "slot1_mogul_3.qvsave"}};
    found(game);
    for (const auto& [run, dice, company, file] : copies) {
        game.run_id = run;
        game._rng.set_seed(dice);
        // The three-letter names all turn into underscores, so the runs must be kept apart by
        // number, and "b" comes back to its own _2. "Mogul 2" has taken slot1_mogul_2, so the
        // Mogul of run "c" has to go on to _3.
        EXPECT_EQ(backed_up(company), file) << run << dice;
    }

    ASSERT_TRUE(remove_file(path_from(backup_dir()) / "slot1_mogul.qvsave"));
    EXPECT_EQ(backed_up("Mogul"), "slot1_mogul_3.qvsave") << "its own, although a lower number is free";
    const Path letter = path_from(backup_dir()) / "slot1_kite.qvsave";
    // The name fits but the content is no save, so the file is somebody's own and the backup takes
    // the next number.
    ASSERT_TRUE(replace_file(letter, "A letter"));
    EXPECT_EQ(backed_up("Kite"), "slot1_kite_2.qvsave");
    EXPECT_EQ(read_file(letter), "A letter");
}

TEST_F(SaveTest, what_a_newer_game_has_saved_is_left_as_it_is) {
    found(game);
    game.no_autosave = false;
    ASSERT_TRUE(save_game(game, 1));
    Json file = saved(game);
    file.set("v", SAVE_VERSION + 1);
    file.set("moon_base", 1);
    const std::string newer = json_text(file);
    const auto before = read_file(slot_path(1));
    // Slot 0 first holds a save that this game can read and gets a backup of it. The newer save
    // then takes the slot, to show that its backup does not push out that one.
    ASSERT_TRUE(replace_file(slot_path(0), *before));
    const std::string older = backup_slot(0);
    ASSERT_TRUE(replace_file(slot_path(0), newer));

    const int serial = game.run_serial;
    EXPECT_FALSE(load_game(game, 0));
    EXPECT_EQ(toasts.back(), "That save was made by a newer version of the game. Only that can load it.");
    // An unchanged serial and slot show that the refused load has not begun a new run.
    EXPECT_EQ(game.run_serial, serial);
    EXPECT_EQ(game.active_slot, 1);
    const std::string copy = backup_slot(0);
    // A save that cannot be read here can still be copied, unchanged.
    EXPECT_EQ(read_file(path_from(copy)), newer);
    EXPECT_EQ(read_file(path_from(older)), before) << "this game restores no other";
    const auto other = read_file(slot_path(1));
    EXPECT_FALSE(restore_backup(game, copy, 1));
    EXPECT_EQ(read_file(slot_path(1)), other);

    // A folder that two computers share may bring it into the slot being played.
    ASSERT_TRUE(replace_file(slot_path(1), newer));
    // A year brings the automatic save, which finds the newer file in slot 1. Slot 0 is taken too,
    // so the run moves to slot 2.
    play(game, 12);
    EXPECT_EQ(read_file(slot_path(1)), newer);
    EXPECT_EQ(slot_info(2)->months, 12) << "the run has to stay somewhere";
}

// Two computers that share the data folder know nothing of each other's locks.
TEST_F(SaveTest, what_another_computer_has_saved_and_the_run_being_played_are_both_kept) {
    found(game);
    game.no_autosave = false;
    game.saves_aside = true;
    Game other = founded("standard", 99);
    other.player().name = "Kite";
    const std::string elsewhere = save_text(other);
    const auto january = [&] {
        play(game, 12);
        return true;
    };
    // The automatic save, a save without a number and a save into the run's own slot by number
    // must all notice the foreign file.
    const std::function<bool()> ways[] = {january, [&] { return save_game(game); },
                                          [&] { return save_game(game, game.active_slot); }};
    for (const auto& save : ways) {
        // In one round the other computer goes back to an earlier save of this very run, so the
        // run's identity is not enough to tell the two apart. In the other the run has not yet
        // saved, and a different run turns up in its slot.
        for (const bool saved_before : {true, false}) {
            new_game(game);
            ASSERT_EQ(game.active_slot, 0);
            std::string theirs = elsewhere;
            if (saved_before) {
                ASSERT_TRUE(save_game(game));
                theirs = *read_file(slot_path(0)); // which they go back to
                // Makes the second save differ from the first, which is the one put back.
                ++game.personal_cash;
                ASSERT_TRUE(save_game(game));
            }
            ASSERT_TRUE(replace_file(slot_path(0), theirs));
            // The save succeeds, but in the next free slot, and what the other computer wrote
            // stays as it is.
            EXPECT_TRUE(save());
            EXPECT_TRUE(read_file(slot_path(0)) == theirs);
            EXPECT_EQ(game.active_slot, 1);
            EXPECT_TRUE(told("Another computer has saved in slot 1 since. Your run goes on in slot 2."));
            EXPECT_EQ(slot_info(1)->months, game.months_elapsed);
            toasts.clear();
            EXPECT_TRUE(save());
            EXPECT_EQ(game.active_slot, 1) << "once is enough";
            EXPECT_FALSE(told("Another computer"));
            // Both slots are emptied so that the next round is founded in slot 0 again.
            for (const int slot : {0, 1}) delete_slot(game, slot);
        }
    }

    // With all slots taken there is nowhere to move to. The last one saved is the active one,
    // which the player sees as slot 5.
    for (int slot = 0; slot < SAVE_SLOTS; ++slot) ASSERT_TRUE(save_game(game, slot));
    ASSERT_TRUE(replace_file(slot_path(game.active_slot), elsewhere));
    bool changed = false;
    const Connection listening = game.state_changed.connect([&] { changed = true; });
    EXPECT_FALSE(save_game(game));
    EXPECT_TRUE(changed) << "pages name the slot";
    EXPECT_TRUE(told("Another computer has saved in slot 5 since. Pick a slot for your run under Save game."));
    // The run is left without a slot, so a later save without a number cannot fall on the foreign
    // file.
    EXPECT_EQ(game.active_slot, -1);
    EXPECT_TRUE(read_file(slot_path(4)) == elsewhere);
}

TEST_F(SaveTest, a_run_founded_while_the_disk_was_away_replaces_none_of_its_saves) {
    found(game);
    ASSERT_TRUE(save_game(game, 0));
    const auto kept = read_file(slot_path(0));
    const OwnFolder away;
    ASSERT_TRUE(rename_file(data_folder(), away.path / "disk"));
    // With the folder gone no slot looks taken, so the new run gets slot 0, where the earlier
    // run's save will be once the disk is back.
    new_game(game, 8);
    ASSERT_EQ(game.active_slot, 0);
    // Whatever has been made in the folder's place must go before the old one can be moved back
    // under its name.
    ASSERT_TRUE(remove_folder(data_folder()) && rename_file(away.path / "disk", data_folder()));
    EXPECT_TRUE(save_game(game));
    EXPECT_EQ(game.active_slot, 1);
    EXPECT_TRUE(read_file(slot_path(0)) == kept);
}

TEST_F(SaveTest, a_run_stays_in_its_slot_whatever_its_own_program_does) {
    found(game);
    game.no_autosave = false;
    game.saves_aside = true;
    ASSERT_TRUE(save_game(game, 1));
    LogCapture quiet;
    const auto fail_at = [](FileStep step) { return [step](FileStep asked) { return asked == step; }; };
    // The folder's own entry may fail to reach the disk, though the save has taken its place.
    const auto fail_once_written = [](FileStep asked) {
        // Does by hand what the rename would have done, copying the finished temporary file over
        // the save, and then reports a failure. The save is on the disk although the program is
        // told that it is not.
        for (const std::string& name : list_files(data_folder()))
            if (asked == FileStep::rename && name.starts_with("save_1.json."))
                std::filesystem::copy_file(data_file(name), data_file("save_1.json"),
                                           std::filesystem::copy_options::overwrite_existing);
        return asked == FileStep::rename;
    };
    const std::function<void()> deeds[] = {
        [&] { EXPECT_TRUE(save_game(game)); },
        [&] { EXPECT_TRUE(load_game(game)); },
        [&] { EXPECT_TRUE(restore_backup(game, backup_slot(1), 3)); },
        [&] { EXPECT_TRUE(name_slot(game, 1, "Mine")); },
        [&] {
            const std::string copy = backup_slot(1);
            // Makes the slot differ from the copy, so restoring really replaces something. The
            // restore then reports failure although the file has changed, and the run must still
            // know that change as its own.
            ++game.personal_cash;
            EXPECT_TRUE(save_game(game));
            refuse_file_steps(fail_once_written);
            EXPECT_FALSE(restore_backup(game, copy, 1));
            refuse_file_steps(nullptr);
        },
        [&] { refuse_file_steps(fail_at(FileStep::flush)); },
        [&] { refuse_file_steps(fail_once_written); },
        [&] { refuse_file_steps(fail_at(FileStep::rename)); },
        [&] { refuse_file_steps(nullptr); },
        [&] { EXPECT_TRUE(remove_folder(data_folder())); },
    };
    // Ten deeds over twenty years, so each comes round twice. Refusals set by one deed last
    // through the year that follows it, until another deed changes them.
    for (int year = 0; year < 20; ++year) {
        slot_path(1); // waits for January's save
        deeds[static_cast<size_t>(year) % std::size(deeds)]();
        play(game, 12);
        EXPECT_EQ(game.active_slot, 1) << year;
        EXPECT_FALSE(told("Another computer")) << year;
    }
    EXPECT_TRUE(save_game(game));
    EXPECT_EQ(slot_info(1)->months, game.months_elapsed);
}

TEST_F(SaveTest, two_saves_within_a_second_are_told_apart_on_every_disk) {
    found(game);
    const auto mark_of = [this](const char* company) {
        game.player().name = company;
        EXPECT_TRUE(save_game(game, 0));
        // Both files get the same time after each save, and both company names have four letters.
        // Neither time nor length can tell the saves apart, so the mark has to depend on the
        // content.
        for (const Path& file : {slot_path(0), slot_meta_path(0)}) std::filesystem::last_write_time(file, {});
        return slot_mark(0);
    };
    EXPECT_NE(mark_of("Kite"), mark_of("Hawk"));
}

TEST_F(SaveTest, the_single_save_of_early_versions_moves_once) {
    found(game);
    ASSERT_TRUE(replace_file(data.path / "savegame.json", save_text(game)));
    _migrate_legacy_save(game);
    EXPECT_EQ(slot_info(0)->founder, game.player_name);
    // A second file under the early name finds slot 0 taken. It must stay where it is and not
    // replace the run that moved there.
    ASSERT_TRUE(replace_file(data.path / "savegame.json", "second"));
    _migrate_legacy_save(game);
    EXPECT_TRUE(file_exists(data.path / "savegame.json"));
    EXPECT_TRUE(load_game(game, 0));
}

TEST_F(SaveTest, a_slot_that_another_window_plays_is_left_alone) {
    found(game);
    ASSERT_TRUE(save_game(game, 1));
    const auto before = read_file(slot_path(1));
    ASSERT_TRUE(save_game(game, 0)); // gives slot 1 back
    const FileLock other_window(data_file("save_1.lock"));
    // The lock alone tells that a slot is in use; the other window need not have saved anything
    // since.
    EXPECT_TRUE(slots()[1].elsewhere);
    EXPECT_FALSE(save_game(game, 1));
    EXPECT_TRUE(told("Slot 2 is being played in another window"));
    EXPECT_FALSE(load_game(game, 1));
    EXPECT_FALSE(delete_slot(game, 1));
    EXPECT_FALSE(restore_backup(game, backup_slot(0), 1));
    EXPECT_EQ(read_file(slot_path(1)), before);
    EXPECT_EQ(game.active_slot, 0) << "the run goes on in its own slot";
    // Slot 3 is free to claim, but writing to it fails. The run must then still hold the lock of
    // slot 0, or another window could take it.
    refuse_file_steps([](FileStep step) { return step == FileStep::write; });
    EXPECT_FALSE(save_game(game, 3));
    refuse_file_steps(nullptr);
    EXPECT_TRUE(FileLock::held(data_file("save_0.lock"))) << "a save that failed elsewhere gives its own slot away";

    // Slots 0 and 1 hold saves and slot 2 has just a lock, so the new run has to pass over all
    // three.
    const FileLock founding(data_file("save_2.lock"));
    new_game(game);
    EXPECT_EQ(game.active_slot, 3) << "a run just founded has its slot, also before its first save";
}

TEST_F(SaveTest, a_new_run_takes_no_slot_in_which_another_window_has_just_saved) {
    // The save is there as soon as the slot is claimed: this one is the lock itself.
    std::filesystem::create_symlink("save_0.lock", slot_path(0));
    ASSERT_EQ(first_free_slot(), 0);
    // The slot has to be looked at again once its lock is held, and given up if a save is there.
    new_game(game);
    EXPECT_EQ(game.active_slot, 1);
}

TEST_F(SaveTest, what_would_not_load_never_replaces_a_good_save) {
    found(game);
    ASSERT_TRUE(save_game(game, 0));
    const auto before = read_file(slot_path(0));
    // One invention more than the loader accepts. Saving must find this out before the good file
    // in the slot is replaced.
    game.inventions.resize(MOST_OF_A_KIND + 1);
    EXPECT_FALSE(save_game(game, 0));
    EXPECT_EQ(read_file(slot_path(0)), before);
}

TEST_F(SaveTest, a_data_folder_that_vanishes_is_made_again) {
    found(game);
    // The folder vanishes under a run that is already going, so saving cannot count on a folder
    // made at the start.
    std::filesystem::remove_all(data_folder());
    EXPECT_TRUE(save_game(game, 0));
}
