/*
 * Builds the ordered list of pages for the layout probe, each a key paired with a function that
 * makes the page when it is called. Small wrappers compose these functions: one calls a page's
 * maker, one sets fields on the finished page, and one changes the game before the page is made.
 * The add functions append their rows group by group, and layout_pages joins the groups. Building
 * the list touches no game. Changes come only when a row is opened, act on the one game held by
 * the shell, and are not undone by the wrappers.
 */
#include "tools/known_games.h"
#include "tools/probes/layout_probe.h"

#include "catalogue/buildings.h"
#include "catalogue/luxuries.h"
#include "scene/scene.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/business/inventions.h"
#include "simulation/business/shelves.h"
#include "simulation/casino/ring_table.h"
#include "simulation/founder/luxuries.h"
#include "simulation/goals/trophies.h"
#include "simulation/markets/trading.h"
#include "simulation/saves/save.h"
#include "simulation/state/find.h"
#include "tools/probes/frame.h"
#include "ui/casino/casino_screen.h"
#include "ui/casino/heads_up_screen.h"
#include "ui/company/invent_screen.h"
#include "ui/company/market_tab.h"
#include "ui/company/ops_tab.h"
#include "ui/company/rebrand_screen.h"
#include "ui/founder/coin_launch_screen.h"
#include "ui/founder/founder_tab.h"
#include "ui/kit/pages.h"
#include "ui/run/setup_screen.h"
#include "ui/run/tax_screen.h"
#include "ui/studio/make_screen.h"
#include "ui/studio/release_screen.h"
#include "ui/studio/studio_screen.h"

#include <algorithm>

namespace quorvane {

namespace {

using Open = std::function<Page*(Main&)>;

// A page as it opens by itself.
template <class... Args, class... Values> Open plain(Page* (*maker)(Shell&, Args...), Values... values) {
    // The values are captured by copy because the row is opened long after this call has returned.
    // For a string_view only the view is copied, so its characters must outlive the list, as
    // literals do. Default arguments are lost through a function pointer, so rows have to spell
    // out every argument after the shell.
    return [=](Main& shell) { return maker(shell, values...); };
}
// A page whose choices are made before it is shown.
template <class PageType> Open chosen(std::function<void(PageType&)> choose) {
    // The choices are made after construction, so they replace whatever the page set up for
    // itself, and before the caller gets the page to show. PageType cannot be deduced from a
    // lambda, so callers must name it.
    return [=](Main& shell) {
        auto* page = make<PageType>(shell);
        choose(*page);
        return page;
    };
}
// In a state that the game is put into first.
Open when(std::function<void(Game&)> prepare, Open open) {
    // The preparation runs at every opening and before the inner function, so that a maker which
    // reads the game finds it ready. Nested uses run from the outside in.
    return [=](Main& shell) {
        prepare(shell.game);
        return open(shell);
    };
}
// Makes plain store a string_view instead of the const char* that a bare literal would give.
std::string_view text(std::string_view value) { return value; }

// Gives the first free plot, or 0 when there is none, so the result alone does not prove that a
// plot was free.
int any_free_plot(const Game& game) {
    const std::vector<int> free = free_plots(game);
    return free.empty() ? 0 : free.front();
}
// The money has to arrive before build is called. Three times the catalogue cost is added to what
// the player has, and whatever is left over stays in the game. The return value is passed on by
// the callers as the id of the unit.
int build_paid(Game& game, std::string_view type) {
    game.player().cash += 3 * Db::BUILDINGS[type].cost;
    return build(game, type, any_free_plot(game));
}
// Takes the first unit of the type if there is one and builds only otherwise, so opening a page
// again does not add another building.
int any_owned(Game& game, std::string_view type) {
    const auto unit = std::ranges::find_if(game.player().units, [&](const Unit& u) { return u.type == type; });
    return unit == game.player().units.end() ? build_paid(game, type) : unit->id;
}

// --- States ---

void own_one_of_each(Game& game) {
    // Goes by category, not by type: one unit of any type in the category is enough. A category
    // without types is skipped because there would be no first type to build. On a later call only
    // the categories still lacking a unit are built.
    for (const Db::BuildCat& cat : Db::BUILD_CATS) {
        const bool owned = std::ranges::any_of(game.player().units,
                                               [&](const Unit& unit) { return cat.types.contains(unit.type.id()); });
        if (!owned && !cat.types.empty()) build_paid(game, cat.types[0]);
    }
}
void own_a_brand(Game& game) {
    // One invention of any kind is enough, so repeated openings do not pile up brands. The long
    // name is there to stretch the page.
    if (!game.inventions.empty()) return;
    game.player().cash += 500e6;
    invent_product(game, "Kessler Continental Grand Tourer", "car", {});
}
// The key must stay the same as the one that the milestone-cover row hands to its page. A cover is
// issued at each call, without looking at those already there.
void grace_a_cover(Game& game) { _issue_cover(game, "worth_1b", "The Billion-Dollar Founder"); }
void grace_any_cover(Game& game) {
    // Steps in only when the game has no cover at all; otherwise the covers it already has are
    // shown.
    if (game.covers.empty()) _issue_cover(game, "", "The quiet retailer who ended up owning half the high street");
}
void buy_all(Game& game, const std::vector<std::string_view>& pieces) {
    // The money is added at every call, even if all the pieces are owned already. Ownership is
    // asked again before each purchase, so a piece named twice is not bought twice once the first
    // purchase has gone through.
    game.personal_cash += 500e6;
    for (const std::string_view piece : pieces)
        if (!owns_luxury(game, piece)) buy_luxury(game, piece);
}
void buy_watches(Game& game) {
    std::vector<std::string_view> watches;
    // The category is compared by exact spelling. Pieces bought by an earlier row are left to
    // buy_all to skip, so this only completes the set.
    for (const Db::LuxurySpec& piece : Db::LUXURIES)
        if (piece.category == "Watches") watches.push_back(piece.id);
    buy_all(game, watches);
}
void sell_art(Game& game) {
    // Loops over a copy because selling changes the game's own list, which could upset a loop
    // running over it.
    const std::vector<LuxuryEntry> owned = game.luxuries;
    for (const LuxuryEntry& piece : owned)
        if (Db::luxury_cat(piece.id) == "Art") sell_luxury(game, piece.id);
}
void owe_tax(Game& game) {
    // The bill is written straight into the game, not worked out from the months played; only its
    // year and month are taken from there. Designated initializers must keep the order in which
    // the members are declared.
    game.tax_due = TaxBill{.corp = 41.92e9,
                           .personal = 8.4e9,
                           .profit = 96e9,
                           .drawn = 12e9,
                           .gains = 3.1e9,
                           .year = game.year,
                           .month = game.month};
}
void be_audited(Game& game) {
    // The two sources add up to the bill: 9 billion from the company and 9.6 billion from the
    // pocket make 18.6 billion. Keep them in step when changing a figure.
    game.pending_audit = Audit{.bill = 18.6e9, .owed = 12.4e9, .years = 4, .from_company = 9e9, .from_pocket = 9.6e9};
}
void fill_yearbook(Game& game) {
    // Without a yearbook there is nothing to fill, and back() on an empty list would be undefined.
    if (game.yearbooks.empty()) return;
    Yearbook& year = game.yearbooks.back();
    // The sums agree with one another: 121.4 million and 38.9 million make the 160.3 million paid,
    // and 184.5 million assessed less that leaves the 24.2 million carried. A yearbook whose year
    // is 0 gets 2030 in the settlement.
    year.tax = TaxSettlement{.year = year.year ? year.year : 2030,
                             .choice = "Move it offshore and say nothing",
                             .assessed = 184.5e6,
                             .corp = 121.4e6,
                             .personal = 38.9e6,
                             .paid = 160.3e6,
                             .carried = 24.2e6,
                             .heat = 0.62};
    year.lux_bought = 3;
    year.lux_spent = 41.8e6;
    year.lux_sold = 1;
    year.lux_proceeds = 6.45e6;
    year.lux_items = 11;
    // The value lies 17.6 million under the basis, so the page has a collection that has lost
    // worth to show.
    year.lux_value = 128.7e6;
    year.lux_basis = 146.3e6;
}

// A full table in the middle of a hand, with the longest amounts.
void sit_at_the_table(Game& game) {
    constexpr std::array<std::string_view, 6> MOVES = {"All in", "Raise", "Check", "Call", "Fold", "Bet"};
    game.table_paced = false;
    // Raises the cash to at least 5 billion but never lowers it, so a richer game keeps its money.
    game.personal_cash = std::max(game.personal_cash, 5e9);
    // Has to come before table_start. Erasing an entry that is not there does nothing.
    game.table_cooldown.erase(std::string(TABLE_KEY));
    // A table left from an earlier opening is used again. The second test is needed because
    // starting may leave the game without a table, and everything below reaches into it.
    if (!game.table) table_start(game, 2e9, 5e6, 5);
    if (!game.table) return;
    table_deal(game);
    RingTable& table = *game.table;
    // Overwrites the seats after the deal, so that the deal cannot replace these values. The moves
    // repeat after six seats: seat 6 would show "All in" again, like seat 0. The amounts have many
    // digits to make the labels long.
    for (size_t i = 0; i < table.seats.size(); ++i) {
        table.seats[i].last = MOVES[i % MOVES.size()];
        table.seats[i].bet = 1'234'567'890;
        table.seats[i].stack = 987'654'321'098;
    }
    // With this board the first seat holds two pairs, queens and sevens. The three cards on the
    // board must go with the street named below them.
    table.seats[0].hole = {to_card("QS"), to_card("7D")};
    table.board = to_cards("QH 7C 2S");
    table.street = "flop";
}

// --- Hands, designs and pieces to show ---

HeadsUpHand hand() {
    // The base for the two later hands. Each side has put in the ante of 1 million, which gives
    // the pot of 2 million. The board is not set, as no shared card is out yet.
    return {.rival = 0,
            .name = "Probe",
            .ceo = "A Founder",
            .style = "ruthless",
            .ante = 1e6,
            .pot = 2e6,
            .mine = {to_card("AS"), to_card("10H")},
            .theirs = {to_card("KD"), to_card("KC")},
            .staked = 1e6,
            .log = {"Both of you are in for $1.00M."}};
}
HeadsUpHand hand_at_river() {
    HeadsUpHand river = hand();
    // The pot adds up: 9 million staked here, and 15 million from the rival including the 6
    // million bet that is still to be called, make 24 million.
    river.pot = 24e6;
    river.board = to_cards("QS JD 9C 3H 7S");
    river.street = "river";
    river.to_call = river.their_street = 6e6;
    river.staked = 9e6;
    river.raises = 1;
    river.log = {"The river.", "A Founder bets $6.00M."};
    return river;
}
HeadsUpHand hand_shown() {
    HeadsUpHand shown = hand_at_river();
    // The pot is twice the 24 million staked, so both sides have put in the same and nothing is
    // left to call.
    shown.pot = 48e6;
    shown.to_call = shown.their_street = 0;
    shown.staked = 24e6;
    shown.raises = 0;
    shown.log = {"Ace high beats a pair of kings."};
    shown.outcome = "won";
    shown.won = 21.12e6;
    shown.revealed = true;
    shown.my_hand = BestHand{.value = 0, .name = "Straight"};
    shown.their_hand = BestHand{.value = 0, .name = "One pair"};
    return shown;
}
// Takes a function, not a finished hand, so each opening gets a fresh one. It is set on the page
// after construction and leaves the game alone.
Open duel(HeadsUpHand (*shown)()) {
    return [=](Main& shell) {
        auto* page = make<HeadsUpScreen>(shell, 0);
        page->probe_hand = shown();
        return page;
    };
}

Page* open_baccarat(Main& shell) {
    // The page needs the id of a casino, so one is built if the player has none.
    auto* page = make<CasinoScreen>(shell, any_owned(shell.game, "casino"));
    page->shown_game = "baccarat";
    // Shows a lost bet. The cards 9, 4 and 3 make 16, which counts as 6; a 10 counts as nothing,
    // so 10 and 8 make 8. The banker wins, and the 5 million on the player is gone. The suits hold
    // one letter for each card, in the same order.
    page->last = BaccaratResult{.player = {9, 4, 3},
                                .banker = {10, 8},
                                .p_suits = "HSD",
                                .b_suits = "CH",
                                .p_total = 6,
                                .b_total = 8,
                                .winner = "banker",
                                .side = "player",
                                .bet = 5e6,
                                .payout = 0,
                                .net = -5e6};
    return page;
}

// Without a second argument the function is empty, and calling it would throw, hence the test.
// Choices belonging to earlier steps are not filled in, so a row must set what its own step needs.
Open coin_step(CoinLaunchScreen::Step step, std::function<void(CoinLaunchScreen&)> choose = nullptr) {
    return chosen<CoinLaunchScreen>([=](CoinLaunchScreen& page) {
        page.step = step;
        if (choose) choose(page);
    });
}
Open coin_launched(bool hit) {
    return coin_step(CoinLaunchScreen::STEP_DONE, [=](CoinLaunchScreen& page) {
        // Only the page receives this result; no coin is launched in the game. A hit raises 190.4
        // million on a spend of 50 million, a miss raises nothing on 200 million.
        page.result = LaunchResult{.hit = hit,
                                   .raise = hit ? 190.4e6 : 0,
                                   .spend = hit ? 50e6 : 200e6,
                                   .name = "Probe Coin",
                                   .sym = "PRBE",
                                   .price = hit ? 3.4 : 0.11,
                                   .rug = hit ? 0.012 : 0.06};
    });
}

// Both the review page and the finished product use this design, so a change here shows on both.
DesignPlan design() {
    return {
        .budget = "everything",
        .ink = "violet",
        .plan = {{"design", {{"ergonomics", 2}}}, {"engineering", {{"reliability", 3}}}, {"launch", {{"reviews", 2}}}}};
}
Page* open_corporate(Main& shell) {
    // Puts up a new theater at every opening, even if one is owned.
    const int id = build_paid(shell.game, "theater");
    // The slot stays empty if the unit is not found or no line can be assigned to it. The page is
    // made last, so that it opens on the unit with its line in place.
    if (const Unit* unit = get_unit(shell.game, id))
        if (const std::vector<std::string> lines = assignable_for(shell.game, *unit); !lines.empty())
            assign_slot(shell.game, id, 0, lines.front());
    return make_unit_screen(shell, id);
}
Page* open_invented(Main& shell) {
    auto* page = make<InventScreen>(shell);
    page->base_pid = "phone";
    page->picks = design();
    // The product is really invented and stays in the game for the rows after this one. It gets
    // the same design as the page's picks, so the two agree.
    page->made = invent_product(shell.game, "Probe Slab", "phone", design());
    return page;
}

// Each adds to the choices of the one before.
Open make_step(MakeScreen::Step step, bool sequel = false) {
    // The comparisons rely on the order of the steps in the enum. At the budget step, for example,
    // the format and the topic are filled in but the budget is still open, as it would be for a
    // player who has just arrived there.
    return chosen<MakeScreen>([=](MakeScreen& page) {
        page.step = step;
        if (step >= MakeScreen::STEP_TOPIC) page.format_key = "documentary";
        if (step >= MakeScreen::STEP_BUDGET) page.topic = "deepdive";
        if (step >= MakeScreen::STEP_STAGE) page.budget_key = "lavish";
        if (step >= MakeScreen::STEP_REVIEW)
            page.plan = {{"idea", {{"hook", 3}, {"research", 4}}},
                         {"shoot", {{"coverage", 4}, {"sound", 3}}},
                         {"edit", {{"polish", 4}, {"package", 3}}}};
        if (!sequel) return;
        // These fields are set for a sequel only; other pages keep their defaults.
        page.seq = 1;
        page.lift = 1.42;
        page.parent_line = "1.4M";
    });
}
Open release(ContentPiece piece) {
    // The piece is kept by value, so every opening shows the same release, and it is not added to
    // the game's contents.
    return [=](Main& shell) { return make<ReleaseScreen>(shell, piece, 90'000); };
}

Page* open_market(Main& shell, std::string_view kind) {
    Game& game = shell.game;
    game.personal_cash = std::max(game.personal_cash, 5e9);
    std::string id;
    // Takes the first rival or coin that can be traded at this moment. Rivals are known by name
    // and coins by id, and any kind other than "stock" is looked up among the coins. If nothing
    // can be traded, id stays empty and the page is still made.
    if (kind == "stock") {
        const auto rival =
            std::ranges::find_if(game.rivals, [&](const Rival& r) { return can_trade_stock(game, r.name); });
        if (rival != game.rivals.end()) id = rival->name;
    } else {
        const auto coin = std::ranges::find_if(game.coins, [&](const Coin& c) { return can_trade(game, c.id); });
        if (coin != game.coins.end()) id = coin->id;
    }
    return make_trading_screen(shell, id, kind);
}

// --- The table ---

void add_company(std::vector<LayoutPage>& pages) {
    const auto setup = [](std::function<void(SetupScreen&)> choose) { return chosen<SetupScreen>(choose); };
    // The section and the growth tab are held by value because the rows outlive this function. The
    // growth tab is set for every section, and only company-growth-rnd asks for one other than
    // "ads".
    const auto ops = [](std::string section, std::string growth = "ads") {
        return chosen<OpsTab>([=](OpsTab& page) {
            page.section = section;
            page.growth_tab = growth;
        });
    };
    const auto founder = [](std::string section) {
        return chosen<FounderTab>([=](FounderTab& page) { page.section = section; });
    };
    // The layout probe compares keys with "setup-landing" to decide which page must be centred, so
    // renaming that row would silently drop the check.
    const std::vector<LayoutPage> rows = {
        {"setup-landing", setup([](SetupScreen& page) { page.confirmed = true; })},
        {"milestone-cover", when(grace_a_cover, plain(make_milestone_screen, text("worth_1b")))},
        {"setup-influencer", setup([](SetupScreen& page) { page.route = "influencer"; })},
        {"setup-guide", setup([](SetupScreen& page) { page.confirmed = page.show_guide = true; })},
        {"setup-advanced", setup([](SetupScreen& page) {
             page.route = "founder";
             page.show_advanced = true;
         })},
        {"setup-funded", setup([](SetupScreen& page) {
             page.route = "founder";
             page.path = "funded";
         })},
        {"money", plain(make_finance_tab)},
        {"trade", plain(make_market_tab)},
        {"businesses", plain(make_ops_tab)},
        {"assets", plain(make_stocks_tab, text(""))},
        {"growth", plain(make_lab_tab)},
        {"city", plain(make_city_tab)},
        {"founder", plain(make_founder_tab)},
        {"company-biz", when(own_one_of_each, ops("biz"))},
        {"company-brands", when(own_a_brand, ops("brands"))},
        {"company-money", ops("money")},
        {"company-rivals", ops("rivals")},
        {"company-growth", ops("growth")},
        {"company-growth-rnd", ops("growth", "rnd")},
        {"market-goods", chosen<MarketTab>([](MarketTab& page) { page.view = "goods"; })},
        {"founder-money", founder("money")},
        {"founder-collection", founder("collection")},
        {"founder-story", founder("story")},
        {"stocks-holdings", plain(make_stocks_tab, text("holdings"))},
    };
    pages.insert(pages.end(), rows.begin(), rows.end());
}

void add_ventures(std::vector<LayoutPage>& pages) {
    const auto rich = [](Game& game) { game.player().cash += 20e9; };
    // The choices are set directly, without walking through the steps, so a late step has to be
    // given its picks here.
    const auto invent = [](int step, DesignPlan picks) {
        return chosen<InventScreen>([=](InventScreen& page) {
            page.base_pid = "phone";
            page.step = step;
            page.picks = picks;
        });
    };
    // The plot is picked when the page opens, not when the list is made, because rows opened
    // before may have built on plots that were free.
    const auto build_page = [](Main& shell) { return make_build_screen(shell, any_free_plot(shell.game)); };
    const std::vector<LayoutPage> rows = {
        {"holdem-preflop", duel(hand)},
        {"holdem-river", duel(hand_at_river)},
        {"holdem-showdown", duel(hand_shown)},
        {"casino-baccarat", open_baccarat},
        {"rebrand-mark", plain(make_rebrand_screen)},
        {"rebrand-name", chosen<RebrandScreen>([](RebrandScreen& page) {
             page.step = RebrandScreen::STEP_NAME;
             page.new_name = "Helios Continental Holdings";
         })},
        {"coin-name", plain(make_coin_launch_screen)},
        {"coin-mark", coin_step(CoinLaunchScreen::STEP_MARK, [](auto& page) { page.mark = "mine_star"; })},
        {"coin-push", coin_step(CoinLaunchScreen::STEP_PUSH, [](auto& page) { page.coin_name = "Probe Coin"; })},
        {"coin-review", coin_step(CoinLaunchScreen::STEP_REVIEW, [](auto& page) { page.tier_key = "saturate"; })},
        {"coin-done-hit", coin_launched(true)},
        {"coin-done-miss", coin_launched(false)},
        {"stocks-crypto", plain(make_stocks_tab, text("crypto"))},
        {"luxury-shop", plain(make_luxury_screen, text("Cars"))},
        {"unit-corporate", open_corporate},
        {"build", when(rich, build_page)},
        {"invent", plain(make_invent_screen)},
        {"invent-tune", invent(0, {})},
        {"invent-review", invent(InventScreen::review_step(), design())},
        {"invent-done", open_invented},
    };
    pages.insert(pages.end(), rows.begin(), rows.end());
}

void add_studio(std::vector<LayoutPage>& pages) {
    const auto studio = [](std::string tab) {
        return chosen<StudioScreen>([=](StudioScreen& page) { page.tab = tab; });
    };
    // Not const, because the loop below rewraps every row.
    std::vector<LayoutPage> rows = {
        {"studio-channel", plain(make_city_tab)},
        {"studio-founder", plain(make_founder_tab)},
        {"studio", plain(make_studio_screen)},
        {"studio-make", studio("make")},
        {"studio-library", studio("library")},
        {"studio-money", studio("money")},
        {"make-format", make_step(MakeScreen::STEP_FORMAT)},
        {"make-topic", make_step(MakeScreen::STEP_TOPIC)},
        {"make-budget", make_step(MakeScreen::STEP_BUDGET)},
        {"make-sequel", make_step(MakeScreen::STEP_BUDGET, true)},
        {"make-stage", make_step(MakeScreen::STEP_STAGE)},
        {"make-review", make_step(MakeScreen::STEP_REVIEW)},
        {"release-hit", release({.format = "documentary",
                                 .opening = 480'000,
                                 .luck = 1.42,
                                 .topic = "deepdive",
                                 .plan = PlanScore{.reception = 9, .best = "The research", .worst = "The packaging"}})},
        {"release-flop", release({.format = "short",
                                  .opening = 900,
                                  .luck = 0.62,
                                  .topic = "reaction",
                                  .plan = PlanScore{.reception = 3, .best = "The hook", .worst = "The sound"}})},
    };
    // The probe turns the game back into a company before each page, so each row has to make the
    // player famous again. The old function is copied into the wrapper before the assignment, so a
    // row does not end up calling itself.
    for (LayoutPage& row : rows) row.open = when(become_famous, row.open);
    pages.insert(pages.end(), rows.begin(), rows.end());
}

void add_run(std::vector<LayoutPage>& pages) {
    // Writes the current game to slot 0, so that the pages for loading and saving have a save to
    // show.
    const auto save = [](Game& game) { save_game(game, 0); };
    // The plain tax row shows whatever tax state the game is in, while tax-bill sets up its own
    // bill first. The bill, the audit and the table stay in the game afterwards.
    const std::vector<LayoutPage> rows = {
        {"garage", plain(make_garage_screen, text(""))},
        {"tax", plain(make_tax_screen)},
        {"tax-outcome", chosen<TaxScreen>([](TaxScreen& page) {
             page.outcome = TaxScreen::Outcome{
                 .name = "Paid in full", .after = "Nothing owed, nothing carried.", .answer = {.pays = 4.2e6}};
         })},
        {"crisis", plain(make_crisis_screen)},
        {"trade-stock", [](Main& shell) { return open_market(shell, "stock"); }},
        {"trade-coin", [](Main& shell) { return open_market(shell, "coin"); }},
        {"table", when(sit_at_the_table, plain(make_table_screen))},
        {"tax-bill", when(owe_tax, plain(make_tax_screen))},
        {"tax-audit", when(be_audited, plain(make_audit_screen))},
        {"menu", plain(make_menu_screen)},
        {"saves-load", when(save, plain(make_saves_screen, text("load")))},
        {"saves-save", when(save, plain(make_saves_screen, text("save")))},
        {"story", plain(make_story_screen, text(""))},
        {"story-trophies", plain(make_story_screen, text("trophies"))},
        {"story-covers", when(grace_any_cover, plain(make_story_screen, text("covers")))},
        {"story-yearbook", when(fill_yearbook, plain(make_story_screen, text("yearbook")))},
        {"hustle", plain(make_hustle_screen)},
    };
    pages.insert(pages.end(), rows.begin(), rows.end());
    // The sections are literals, so the views kept by plain stay valid after the loop.
    for (const std::string_view section : {"bonds", "penny", "predict", "vc", "fx", "you"})
        pages.push_back({fill("stocks-%s", section), plain(make_stocks_tab, section)});
}

void add_collection(std::vector<LayoutPage>& pages) {
    // The pieces are captured by value and bought when the room opens. The key only names the row;
    // the id is what selects the room.
    const auto room = [](std::string key, std::string_view id, std::vector<std::string_view> pieces) {
        return LayoutPage{"room-" + key,
                          when([=](Game& game) { buy_all(game, pieces); }, plain(make_collection_room, id))};
    };
    // The order matters here: the watches row buys four pieces before room-watches-full adds the
    // rest, and room-empty sells the art that the gallery row bought.
    const std::vector<LayoutPage> rows = {
        room("gallery", "gallery", {"art", "art_street", "sculpture", "art_modern", "art_oldmaster", "violin"}),
        room("watches", "watches", {"watch_moon", "watch_tourbillon", "watch_diver", "watch_gmt"}),
        {"room-watches-full", when(buy_watches, plain(make_collection_room, text("watches")))},
        room("jewelry", "jewelry", {"jewels", "tiara", "necklace_royal", "jewel_crown"}),
        room("dock", "dock", {"yacht", "megayacht", "speedboat"}),
        room("hangar", "hangar", {"jet", "airline", "helicopter", "chopper_exec"}),
        {"room-empty", when(sell_art, plain(make_collection_room, text("gallery")))},
        {"trillion-city", when(be_very_rich, plain(make_city_tab))},
        {"trillion-money", when(be_very_rich, plain(make_finance_tab))},
        {"trillion-trade", when(be_very_rich, plain(make_market_tab))},
        {"trillion-founder", when(be_very_rich, plain(make_founder_tab))},
        {"trillion-you", when(be_very_rich, plain(make_stocks_tab, text("you")))},
    };
    pages.insert(pages.end(), rows.begin(), rows.end());
    // The key is the category in lower case without spaces, so "Watches" would give
    // luxury-watches, while the page still gets the category as it is spelled in the catalogue.
    for (const std::string_view category : Db::LUXURY_CAT_ORDER)
        pages.push_back({"luxury-" + replaced(lower(category), " ", ""), plain(make_luxury_screen, category)});
}

} // namespace

// The list can be opened more than once, as the probe does for each window width. State functions
// must therefore cope with a game that they have already changed.
std::vector<LayoutPage> layout_pages() {
    std::vector<LayoutPage> pages;
    add_company(pages);
    add_ventures(pages);
    add_studio(pages);
    add_run(pages);
    add_collection(pages);
    return pages;
}

void lead_a_company(Game& game) {
    // Undoes what become_famous sets: the mode, the channel and the contents. Money, buildings and
    // brands are left as they are, so this can be called between any two pages.
    game.mode = "business";
    game.self_creator.reset();
    game.contents.clear();
    game.player().name = "Kessler Mammoth Motors";
}

void become_famous(Game& game) {
    game.mode = "influencer";
    game.self_creator = Channel{.niche = "gaming", .platform = "streaming", .followers = 1.4e6, .deal_tier = 2};
    // Replaces the contents instead of adding to them, so repeated calls do not make the library
    // grow.
    game.contents = known_pieces(game.months_elapsed);
}

void be_very_rich(Game& game) {
    // Cash and share price are set outright, which restores them after purchases. The coins are
    // added to at each call, so after three calls a holding is 120 million larger.
    game.player().cash = 1.24e12;
    game.personal_cash = 0.98e12;
    game.player().share_price = 8450;
    for (Coin& coin : game.coins) coin.held += 40e6;
}

} // namespace quorvane
