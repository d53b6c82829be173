/*
 * Stages the places a founder spends time and money in, from garage and dealership to casino and
 * card table, and pictures them; it also measures whether slots and races really move on the
 * screen. show_venues builds the casino and leaves its id in gallery.casino, which the poker and
 * strip steps use and which show_floor needs later, so show_floor has to come second. The motion
 * checks start a game by pressing its button, take two images of the stage a moment apart and
 * count the sampled pixels that differ. Hands are overwritten with fixed cards so the pictures do
 * not depend on the deal.
 */
#include "tools/probes/showcase.h"

#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/ring_table.h"
#include "simulation/casino/video_poker.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/find.h"
#include "tools/smoke/smoke.h"
#include "ui/casino/casino_screen.h"
#include "ui/casino/race_strip.h"
#include "ui/casino/reels.h"
#include "ui/casino/table_screen.h"
#include "ui/collection/garage_screen.h"
#include "ui/collection/showroom_screen.h"
#include "ui/company/market_tab.h"
#include "ui/run/setup_screen.h"

#include <algorithm>

namespace quorvane {

namespace {

Task<> show_cars(Gallery& gallery) {
    Game& game = gallery.game;
    game.personal_cash += 4e9;
    for (const std::string_view piece : {"mansion_beverly", "car_hatch", "car_ev", "car_ostmann", "car_britannia"})
        buy_luxury(game, piece);
    auto* garage = make<GarageScreen>(gallery.shell);
    const std::vector<std::string> cars = garage->floor_cars();
    // The first car is put at a fixed spot and marked as held before the page is shown; an empty
    // floor is pictured as it is.
    if (!cars.empty()) {
        game.car_pose[cars.front()] = {0.62, 0.55};
        garage->_held = cars.front();
    }
    co_await gallery.show(garage, "garage");
    for (const std::string_view home : {"castle", "chalet", "vineyard", "penthouse"}) buy_luxury(game, home);
    co_await gallery.show(make<GarageScreen>(gallery.shell), "garage_many");

    auto* market = make<MarketTab>(gallery.shell);
    gallery.shell.push_screen(market);
    co_await gallery.shoot_at(market, 950, "market_holdings");
    gallery.shell.pop_screen();
}

Task<> show_dealership(Gallery& gallery) {
    Game& game = gallery.game;
    game.player().cash += 200e6;
    // Tries plots from the last one downwards and ends at -1 when none will take a dealership.
    int plot = static_cast<int>(game.plots.size()) - 1;
    while (plot >= 0 && !can_build(game, "dealer", plot)) --plot;
    gallery.need(plot >= 0, "no plot anywhere will take a dealership");
    const int dealer = plot < 0 ? -1 : build(game, "dealer", plot);
    gallery.need(dealer > 0, "the dealership did not build");
    assign_slot(game, dealer, 0, "exotic");
    assign_slot(game, dealer, 1, "car_luxury");
    auto* showroom = make<ShowroomScreen>(gallery.shell, dealer);
    showroom->sel = 2;
    co_await gallery.show(showroom, "showroom");
}

Task<> show_poker(Gallery& gallery) {
    Game& game = gallery.game;
    game.personal_cash += 1e6;
    poker_start(game, gallery.casino, 1000);
    // The dealt hand is replaced by ace to ten in mixed suits, which is a straight and not a
    // flush. This has to happen before the page is pictured and the draw is made.
    if (game.poker) {
        const std::vector<Card> cards = to_cards("AS KH QD JC 10S");
        std::ranges::copy(cards, game.poker->hand.begin());
    }
    auto* page = make<CasinoScreen>(gallery.shell, gallery.casino);
    page->shown_game = "poker";
    gallery.shell.push_screen(page);
    co_await gallery.shoot("casino_poker");
    poker_draw(game);
    co_await gallery.shoot_at(page, 980, "casino_poker_drawn");
    gallery.shell.pop_screen();
}

void check_or_call(Game& game) {
    // Does nothing without a table or when it is not the player's turn, so it can be called at any
    // point of a hand. With 50,000 to call it calls, with 0 it checks.
    if (game.table && table_your_turn(game)) table_act(game, table_to_call(game) > 0 ? "call" : "check");
}

// The page itself lets the founders act, one after the other.
Task<> check_beat(Gallery& gallery) {
    Game& game = gallery.game;
    // The check needs a hand in progress that waits for someone other than seat 0, the player.
    // Otherwise no founder is due, and a log that stands still would prove nothing.
    if (!game.table || game.table->phase == "closed" || game.table->to_act == 0) {
        gallery.fault("the table is not paced: the founders acted instantly, so the beat check cannot run");
        co_return;
    }
    const size_t before = game.table->log.size();
    co_await seconds(1.6);
    // The table may be gone after the wait; that counts as no growth and is reported as a fault
    // too.
    const size_t after = game.table ? game.table->log.size() : before;
    if (after == before) gallery.fault("the table's beat never fired -- the founders are frozen");
    say("  table beat: %d founder action(s) played unattended in 1.6s", after - before);
}

Task<> show_table(Gallery& gallery) {
    Game& game = gallery.game;
    const double pocket = game.personal_cash;
    // A waiting time left from an earlier game is cleared so that the table can start now.
    game.table_cooldown.erase(std::string(TABLE_KEY));
    game.personal_cash = std::max(pocket, 400e6);
    // These three belong to the class and not to one page, so they are set before the page is made
    // and keep their values after it is gone.
    TableScreen::small_blind = 50e3;
    TableScreen::buyin = 10e6;
    TableScreen::seats = 5;
    auto* page = make<TableScreen>(gallery.shell);
    gallery.shell.push_screen(page);
    co_await gallery.shoot("table_sit");

    gallery.need(table_start(game, TableScreen::buyin, TableScreen::small_blind, TableScreen::seats),
                 "the table did not start");
    table_deal(game);
    check_or_call(game);
    page->refresh();
    co_await check_beat(gallery);
    // Plays up to two rounds without waiting for the page's beat: the player checks or calls, then
    // the rivals act until none is due. The cap of 200 steps ends the loop even if a rival always
    // has something to do.
    for (int round = 0; round < 2; ++round) {
        check_or_call(game);
        for (int step = 0; step < 200 && table_step_rival(game); ++step) {
        }
    }
    if (game.table) {
        // Queen and seven against a board of queen, seven and two make two pair. The street is set
        // to match a board of three cards, whatever the hand had reached.
        game.table->seats[0].hole = {to_card("QS"), to_card("7D")};
        game.table->board = to_cards("QH 7C 2S");
        game.table->street = "flop";
        page->refresh();
        co_await gallery.shoot("table_hand");
    }
    table_leave(game);
    // Put back only after leaving the table, so whatever the table did to personal cash on the way
    // out is overwritten as well.
    game.personal_cash = pocket;
    gallery.shell.pop_screen();
}

Task<> show_strip(Gallery& gallery) {
    Game& game = gallery.game;
    if (const std::vector<int> plots = open_plots(game); !plots.empty()) {
        const double till = game.cash();
        // Lifted to at least two trillion for the building and put back after the picture; the
        // Strip itself stays on its plot.
        game.player().cash = std::max(till, 2e12);
        const int strip = build(game, "grand_strip", plots.front());
        gallery.need(strip > 0, "the Strip did not build");
        auto* page = make<CasinoScreen>(gallery.shell, strip);
        gallery.need(!page->_available().empty(), "the Strip offers no games");
        co_await gallery.show(page, "strip_floor");
        game.player().cash = till;
    }
    auto* page = make<CasinoScreen>(gallery.shell, gallery.casino);
    gallery.shell.push_screen(page);
    page->shown_game = "blackjack";
    // Drops a hand left from earlier so that the next line deals a new one.
    game.bj.reset();
    bj_start(game, gallery.casino, 50e3);
    co_await gallery.shoot_at(page, 900, "casino_blackjack");
    page->shown_game = "roulette";
    // Clears the result of the last play, so the roulette page is pictured at the bet.
    page->last = {};
    co_await gallery.shoot_at(page, 940, "casino_bet");
    gallery.shell.pop_screen();
}

// --- What moves ---

Motion motion_between(const Image& before, const Image& after) {
    Motion motion;
    // Looks at every fourth pixel both ways, one in sixteen, and only where both images overlap:
    // 1280 by 720 gives 320 x 180 = 57,600 samples.
    for (int y = 0; y < std::min(before.height(), after.height()); y += 4)
        for (int x = 0; x < std::min(before.width(), after.width()); x += 4) {
            ++motion.sampled;
            // The comparison counts as 1 when the pixels differ and as 0 when they are equal.
            motion.changed += before.at(x, y) != after.at(x, y);
        }
    return motion;
}

// Presses what begins the game; null when there is no such button.
Task<Button*> begin_game(Gallery& gallery, CasinoScreen& page, std::string_view game, std::string_view caption) {
    page.shown_game = game;
    page.show_now(); // also while the last play is still being revealed
    // The page needs time to lay out the chosen game before its button can be looked for.
    co_await settle();
    Button* button = SmokeTest::_find_button(gallery.shell.content, caption);
    if (button) {
        scroll_to(page, *button);
        // Scrolling moves the button, so the page settles again before the press.
        co_await settle();
        button->press();
        co_await frames(2);
    }
    co_return button;
}

// What moves may have been scrolled out of sight by the button.
template <class Moving> void bring_up(CasinoScreen& page) {
    // Goes to the first one found; a page without any stays where it is.
    if (const std::vector<Moving*> found = all_of<Moving>(page); !found.empty()) scroll_to(page, *found.front());
}

Task<> watch_slots(Gallery& gallery, CasinoScreen& page) {
    const Button* begun = co_await begin_game(gallery, page, "slots", "Spin");
    // A missing button is only printed and ends this check; it is not reported as a fault.
    if (!begun) {
        say("=== CASINO ANIM: spin button not found ===");
        co_return;
    }
    bring_up<ReelCell>(page);
    // Lets the scrolling finish before the first image is taken, or the scroll itself would count
    // as motion.
    co_await frames(2);
    const Image before = picture_of(stage());
    co_await seconds(0.3);
    const Motion motion = motion_between(before, picture_of(stage()));
    say("=== CASINO ANIM: %d of %d sampled pixels moved %s ===", motion.changed, motion.sampled, motion.word());
    // Taken after the measurement, so that making the picture does not stretch the 0.3 seconds
    // between the two images.
    co_await gallery.shoot("casino_spun");
}

Task<> watch_race(Gallery& gallery, CasinoScreen& page) {
    const Unit* casino = get_unit(gallery.game, page.unit_id);
    // Overwrites the last slot, before the racing game is asked for. The casino must exist and
    // have at least one slot: with four slots this is index 3.
    assign_slot(gallery.game, page.unit_id, static_cast<int>(casino->slots.size()) - 1, "highroller");
    const Button* begun = co_await begin_game(gallery, page, "racing", "They're off!");
    if (!begun) {
        say("=== RACE ANIM: start button not found ===");
        co_return;
    }
    bring_up<RaceStrip>(page);
    co_await frames(2);
    const Image before = picture_of(stage());
    co_await seconds(0.4);
    const Motion motion = motion_between(before, picture_of(stage()));
    co_await gallery.shoot("casino_race");
    say("=== RACE ANIM: %d sampled pixels moved %s ===", motion.changed, motion.word());
}

} // namespace

Task<> show_venues(Gallery& gallery) {
    Game& game = gallery.game;
    co_await show_cars(gallery);
    const std::vector<int> plots = open_plots(game);
    co_await show_dealership(gallery);
    if (!plots.empty()) {
        game.player().cash += 200e6;
        gallery.casino = build(game, "casino", plots.front());
        gallery.need(gallery.casino > 0, "the casino did not build");
        // The slot is filled before the steps below, which open the games of this casino.
        assign_slot(game, gallery.casino, 0, "tables");
        co_await show_poker(gallery);
        co_await show_table(gallery);
        co_await show_strip(gallery);
    }
    co_await gallery.show(make<SetupScreen>(gallery.shell), "setup");
}

Task<> show_floor(Gallery& gallery) {
    Game& game = gallery.game;
    // A negative id means that there is no casino to walk through.
    if (gallery.casino < 0) co_return;
    assign_slot(game, gallery.casino, 1, "slots");
    game.personal_cash = std::max(game.personal_cash, 50e6);
    auto* page = make<CasinoScreen>(gallery.shell, gallery.casino);
    gallery.shell.push_screen(page);
    co_await gallery.shoot("casino_floor");
    co_await watch_slots(gallery, *page);
    co_await watch_race(gallery, *page);
    gallery.shell.pop_screen();
}

} // namespace quorvane
