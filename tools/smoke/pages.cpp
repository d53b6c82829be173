// Every page that the founder of such a company comes across is opened, and has to say something. At the end stands
// what the run has written down about itself.
#include "ui/kit/pages.h"
#include "catalogue/events.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/events/events.h"
#include "simulation/goals/fortune.h"
#include "simulation/markets/trading.h"
#include "simulation/state/find.h"
#include "tools/smoke/smoke.h"
#include "ui/kit/page.h"

#include <algorithm>

namespace quorvane {

namespace {

// Opens the tabs and then the screens one by one, and checks that each renders. Where a page needs
// an occasion, one is made for it: cash is handed out, a building put up, an event or a stake set
// by hand. Pending events, talks and trial buildings are cleared away after their page, so that
// the next one does not start from them. All steps share one game and one shell and have to run in
// turn. The last also checks the game's own records.
Task<> tabs(SmokeTest& t) {
    for (const std::string_view tab : {"city", "ops", "market", "finance", "stocks", "lab"}) {
        t.shell.show_tab(tab);
        co_await next_frame();
        t.check(SmokeTest::speaks(t.shell.stack.back()), "tab '%s' rendered", tab);
    }
}

Task<> what_interrupts(SmokeTest& t) {
    Game& game = t.game;
    const auto card =
        std::ranges::find_if(Db::EVENTS, [](const Db::EventSpec& event) { return !event.choices.empty(); });
    if (card != Db::EVENTS.end()) {
        // The event is pending before its screen is made, and is taken back afterwards so that it
        // does not hang over the pages that follow.
        game.pending_event = _event_card(game, *card, 0.2);
        co_await t.renders(make_event_screen(t.shell, card->id), fill("event popup renders (%s)", card->id));
        game.pending_event.reset();
    }
    const auto coin = std::ranges::find_if(game.coins, [&](const Coin& c) { return can_trade(game, c.id); });
    if (coin != game.coins.end()) {
        co_await t.renders(make_trading_screen(t.shell, coin->id, "coin"), "trading screen renders");
        // The loop needs no body, since session_advance does the work and returns false once there
        // is nothing left to advance. Only then is the session closed.
        while (session_advance(game)) {
        }
        end_session(game);
    }
    // All that follows uses the rival at index 0, so without rivals the step ends here, and no
    // check fails for it.
    if (game.rivals.empty()) co_return;
    // A stake of 70%: of 1'000'000 shares, 700'000 are held. It is set directly, without a
    // purchase, before the negotiation screen is made.
    game.rivals[0].held = 0.7 * game.rivals[0].shares;
    game._talks_closed.clear();
    co_await t.renders(make_negotiation_screen(t.shell, game.rivals[0].name), "negotiation screen renders");
    game.talks.reset();
    co_await t.renders(make_heads_up_screen(t.shell, 0), "heads-up screen renders");
    game.heads_up.reset();
}

Task<> launch_and_lab(SmokeTest& t) {
    t.game.player().cash += 200'000'000;
    co_await t.renders(make_launch_screen(t.shell, ""), "launch screen renders");
    const int lab = t.build_on("ai_lab", t._worst_free());
    // A lab that could not be built skips the slot picker without failing anything.
    if (lab <= 0) co_return;
    co_await t.renders(make_slot_picker(t.shell, lab, 0), "venture slot picker renders");
    demolish(t.game, lab);
}

// Puts up one type at a time and pulls it down again before the next, so the types never need
// plots side by side. The cash is handed out once, for all of them.
Task<> every_service(SmokeTest& t) {
    t.game.player().cash += 400'000'000;
    for (const std::string_view type :
         {"bank", "cafe",      "restaurant", "spa",   "cinema",       "supermarket", "mall",    "pharmacy",
          "gym",  "hospital",  "insurance",  "fund",  "apartments",   "office",      "hotel",   "software",
          "tv",   "warehouse", "logistics",  "power", "construction", "airport",     "seaport", "university"}) {
        const int unit = t.build_on(type, t._worst_free());
        // A type that cannot be built is passed over in silence, so its screen goes unchecked.
        if (unit <= 0) continue;
        // The first permitted choice goes into slot 0 before the screen is made. Types with
        // nothing to assign are shown as they were built.
        if (const auto options = assignable_for(t.game, *get_unit(t.game, unit)); !options.empty())
            assign_slot(t.game, unit, 0, options.front());
        co_await t.renders(make_unit_screen(t.shell, unit), fill("%s manage screen renders", type));
        demolish(t.game, unit);
    }
}

Task<> the_company(SmokeTest& t) {
    // The id must already be in t.unit, as nothing here builds the store.
    const int store = t.unit["store"];
    t.shell.show_tab("city");
    co_await t.renders(make_unit_screen(t.shell, store), "unit screen rendered");
    co_await t.renders(make_product_picker(t.shell, store, 2), "product picker rendered");
    co_await t.renders(make_build_screen(t.shell, 20), "build screen rendered");
    co_await t.renders(make_menu_screen(t.shell), "menu screen rendered");
    co_await t.renders(make_found_sub_screen(t.shell), "found-subsidiary screen rendered");
}

Task<> the_story(SmokeTest& t) {
    const Game& game = t.game;
    t.check(!game.timeline.empty(), "timeline recorded %d moments", game.timeline.size());
    t.check(game.trophies.contains("first_site"), "first-site trophy earned");
    t.check(game.trophies.size() >= 3, "trophy shelf filling (%d earned)", game.trophies.size());
    t.check(!game.yearbooks.empty(), "yearbooks written (%d years)", game.yearbooks.size());
    const std::vector<FortuneEntry> fortune = fortune_list(game);
    t.check(fortune.size() >= 30, "Fortune 100 has a field of %d companies", fortune.size());
    // Tells whether a company earns more than the one ranked above it, with 0.01 of leeway:
    // 100.005 below 100 passes, 100.02 below 100 does not. adjacent_find stops at the first such
    // pair, so reaching the end means the order holds.
    const auto out_of_order = [](const FortuneEntry& a, const FortuneEntry& b) { return b.revenue > a.revenue + 0.01; };
    t.check(std::ranges::adjacent_find(fortune, out_of_order) == fortune.end(), "Fortune 100 is ranked by revenue");
    const int rank = fortune_rank(game);
    t.check(rank >= 1, "player company holds rank #%d", rank);
    t.check(!game.feed.empty(), "categorized feed populated (%d)", game.feed.size());
    co_await t.renders(make_story_screen(t.shell, ""), "story screen rendered");
}

} // namespace

Task<> smoke_pages(SmokeTest& t) {
    co_await tabs(t);
    co_await what_interrupts(t);
    co_await launch_and_lab(t);
    co_await t.renders(make_map_screen(t.shell), "map screen renders");
    co_await every_service(t);
    co_await the_company(t);
    co_await the_story(t);
}

} // namespace quorvane
