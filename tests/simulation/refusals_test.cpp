// What the player may not do changes nothing at all, whatever a page or a harness passes in.
#include "base/log.h"
#include "scene.h"
#include "simulation/business/building.h"
#include "simulation/business/finance_houses.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/business/shelves.h"
#include "simulation/business/showroom.h"
#include "simulation/casino/baccarat.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/hustle.h"
#include "simulation/casino/race_book.h"
#include "simulation/casino/ring_table.h"
#include "simulation/casino/roulette.h"
#include "simulation/casino/slot_machine.h"
#include "simulation/casino/video_poker.h"
#include "simulation/company/credit.h"
#include "simulation/company/executives.h"
#include "simulation/company/rebrand.h"
#include "simulation/company/rescue.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/creator/collaborations.h"
#include "simulation/creator/content.h"
#include "simulation/creator/creator.h"
#include "simulation/creator/sponsors.h"
#include "simulation/creator/studio.h"
#include "simulation/events/events.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/founder/tax.h"
#include "simulation/markets/bonds.h"
#include "simulation/markets/coins.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/pennies.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/markets/trading.h"
#include "simulation/markets/ventures.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/run/product_launch.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"
#include "simulation/worth/holdings_value.h"

#include <cmath>
#include <functional>
#include <limits>
#include <utility>

namespace quorvane {
namespace {

// Throws bad or unaffordable requests at nearly the whole game and checks that they leave the run
// as it was. A table of attempts holds one call, or a few, for each action; the tests feed it
// amounts, ids and names that nobody can mean, or sums too large to pay. Whether anything changed
// is judged by comparing the text of state_of before and after, together with busy. A second table
// asks for ordinary things with no money at all. The last test lets huge sums through to a month's
// end and a save, and looks for negative cash and numbers that are not finite.
constexpr double INF = std::numeric_limits<double>::infinity();
// NaN fails every comparison and infinity passes any "at least" check, so each finds guards that
// zero and negative sums do not.
const double NO_AMOUNTS[] = {0, -1, -1e300, std::nan(""), INF, -INF};
// Two lie below every index and two far above; the extremes are still valid ints, so a check that
// adds to or multiplies them could overflow.
constexpr int NO_IDS[] = {-1, -2'000'000'000, 999'999, 2'000'000'000};
// The last one would do harm if a name were ever used as a format string.
constexpr std::string_view NO_NAMES[] = {"", " ", "nobody knows this", "%s%n"};

// Every action gets an amount, an id and a text and ignores those it does not need. That lets one
// loop drive them all, and each entry fixes its other arguments to valid ones, so that just the
// bad one can be the reason for a refusal.
struct Attempt {
    const char* name;
    std::function<void(Game&, double amount, int id, std::string_view text)> act;
};

// A company with a shop, a farm and a bank, whose founder holds a few coins and penny stocks.
struct Settled {
    Settled() {
        // The order matters: the company must be founded before it can build, and the units must
        // stand before the months run.
        found(game);
        shop = built(game, "shop", "bread").id;
        farm = built(game, "farm", "corn").id;
        bank = built(game, "bank").id;
        // Three months give the company some history before anything is tried.
        for (int month = 0; month < 3; ++month) advance_month(game);
        // An open event or tax bill would give "answer" and "tax without a bill" something real to
        // settle.
        game.pending_event.reset();
        game.tax_due.reset();
        // Without holdings, selling a bad share of them would change nothing in any case and prove
        // nothing. The check below makes sure that both purchases went through.
        buy_coin(game, "solaris", 1000);
        buy_penny(game, "quanta", 1000);
        EXPECT_TRUE(crypto_value(game) > 0 && penny_value(game) > 0);
    }

    Game game;
    // -1 stands until the constructor has built the unit.
    int shop = -1;
    int farm = -1;
    int bank = -1;
};

// The actions keep copies of these ids and names and receive the game as an argument. They can
// therefore run on any copy of the settled game, as the last test does.
std::vector<Attempt> attempts(const Settled& settled) {
    const Game& game = settled.game;
    const int shop = settled.shop;
    const int farm = settled.farm;
    const int bank = settled.bank;
    // A plot that is already taken, for building on top of the shop. The one after it serves for
    // building something unknown, where the type and not the ground should be refused.
    const int plot = get_unit(game, shop)->plot;
    // Belongs to the last city of the list, where the young company should not be able to build.
    const int abroad = city_plot_range(game, static_cast<int>(game.cities.size()) - 1);
    const std::string rival = game.rivals.at(0).name;
    // A real question on which nothing has been staked: a bad amount is then the only thing wrong
    // with the bet, and closing it has nothing to close.
    const int question = game.predictions.at(0).id;
    return {
        {"build nowhere", [](Game& g, double, int id, std::string_view) { build(g, "store", id); }},
        {"build nothing", [=](Game& g, double, int, std::string_view text) { build(g, text, plot + 1); }},
        {"build on a shop", [=](Game& g, double, int, std::string_view) { build(g, "store", plot); }},
        {"build abroad", [=](Game& g, double, int, std::string_view) { build(g, "store", abroad); }},
        {"demolish", [](Game& g, double, int id, std::string_view) { demolish(g, id); }},
        {"open city", [](Game& g, double, int id, std::string_view) { open_city(g, id); }},
        {"open country", [](Game& g, double, int, std::string_view text) { open_country(g, text); }},
        {"funding", [](Game& g, double amount, int, std::string_view text) { take_funding(g, amount, 0.1, text); }},
        {"funding share",
         [](Game& g, double amount, int, std::string_view text) { take_funding(g, 1e6, amount, text); }},
        {"slot of no unit", [](Game& g, double, int id, std::string_view) { assign_slot(g, id, 0, "bread"); }},
        {"no slot of a unit", [=](Game& g, double, int id, std::string_view) { assign_slot(g, shop, id, "bread"); }},
        {"price", [=](Game& g, double, int id, std::string_view) { set_price(g, shop, id, 5); }},
        {"lab budget", [=](Game& g, double, int id, std::string_view) { set_lab_budget(g, id, 0, 5); }},
        {"ad load", [=](Game& g, double, int, std::string_view) { set_ad_load(g, farm, 0, 0.7); }},
        {"ad budget", [](Game& g, double, int, std::string_view text) { set_ad_budget(g, text, 1000); }},
        {"auto buy", [](Game& g, double, int, std::string_view text) { toggle_auto_buy(g, text); }},
        {"auto sell", [](Game& g, double, int, std::string_view text) { toggle_auto_sell(g, text); }},
        {"buy nothing", [](Game& g, double amount, int, std::string_view) { buy_now(g, "bread", amount); }},
        {"buy unknown", [](Game& g, double, int, std::string_view text) { buy_now(g, text, 10); }},
        {"sell nothing", [](Game& g, double amount, int, std::string_view) { sell_now(g, "steel", amount); }},
        {"sell unknown", [](Game& g, double, int, std::string_view text) { sell_now(g, text, 10); }},
        {"rename", [](Game& g, double, int id, std::string_view) { rename_unit(g, id, "Name"); }},
        {"rename to blanks", [=](Game& g, double, int, std::string_view) { rename_unit(g, shop, "  "); }},
        {"loan", [](Game& g, double amount, int, std::string_view) { take_loan(g, amount); }},
        {"repay", [](Game& g, double amount, int, std::string_view) { repay_loan(g, amount); }},
        {"bond", [](Game& g, double amount, int, std::string_view) { buy_bond(g, "Treasury", amount); }},
        {"bond of nobody", [](Game& g, double, int, std::string_view text) { buy_bond(g, text, 1e6); }},
        {"sell bond", [](Game& g, double, int id, std::string_view) { sell_bond(g, id); }},
        {"invest", [](Game& g, double amount, int, std::string_view) { invest_personal(g, amount); }},
        {"dividend", [](Game& g, double amount, int, std::string_view) { pay_dividend(g, amount); }},
        {"issue", [](Game& g, double amount, int, std::string_view) { issue_shares(g, amount); }},
        {"buy back", [](Game& g, double amount, int, std::string_view) { buy_back_shares(g, amount); }},
        {"rival shares", [=](Game& g, double amount, int, std::string_view) { buy_rival_shares(g, rival, amount); }},
        {"nobody's shares", [](Game& g, double, int, std::string_view text) { buy_rival_shares(g, text, 10); }},
        {"sell shares", [=](Game& g, double amount, int, std::string_view) { sell_rival_shares(g, rival, amount); }},
        {"merge", [](Game& g, double, int, std::string_view text) { merge_rival(g, text); }},
        {"talks", [](Game& g, double, int, std::string_view text) { begin_talks(g, text); }},
        {"offer", [](Game& g, double amount, int, std::string_view) { make_offer(g, amount); }},
        {"close deal", [](Game& g, double, int, std::string_view) { close_deal(g); }},
        {"salary", [](Game& g, double amount, int, std::string_view) { set_salary(g, amount); }},
        {"subsidiary",
         [](Game& g, double amount, int, std::string_view) {
             // Finite sums are raised to the least that a subsidiary takes and would really found
             // one, so only NaN and the infinities count as refusals here. With the huge sums of
             // the last test this entry does nothing.
             if (!std::isfinite(amount)) found_subsidiary(g, amount, "Retail"); // less than the least founds with that
         }},
        {"ipo", [](Game& g, double, int id, std::string_view) { ipo_subsidiary(g, id, 0.2); }},
        {"merge subsidiary", [](Game& g, double, int id, std::string_view) { merge_subsidiary(g, id); }},
        {"rebrand", [](Game& g, double, int, std::string_view) { rebrand(g, " ", "co01"); }},
        {"appoint", [](Game& g, double, int id, std::string_view) { appoint(g, id, 0, Candidate{}); }},
        {"dismiss", [](Game& g, double, int id, std::string_view) { dismiss_exec(g, id, 0); }},
        {"sell possession", [](Game& g, double, int, std::string_view text) { sell_luxury_into_company(g, text); }},
        {"tax without a bill", [](Game& g, double, int id, std::string_view) { settle_tax(g, id); }},
        {"bet", [=](Game& g, double amount, int, std::string_view) { bet_prediction(g, question, 1, amount); }},
        {"bet on nothing", [](Game& g, double, int id, std::string_view) { bet_prediction(g, id, 1, 100); }},
        {"close no bet", [=](Game& g, double, int, std::string_view) { close_prediction(g, question); }},
        {"back nobody", [](Game& g, double, int id, std::string_view) { back_venture(g, id); }},
        {"risky stake", [](Game& g, double amount, int, std::string_view) { crash_start(g, amount); }},
        {"no stake riding", [](Game& g, double amount, int, std::string_view) { crash_cashout(g, amount); }},
        {"sponsor", [](Game& g, double, int, std::string_view) { accept_sponsor(g); }},
        {"piece without a channel", [](Game& g, double, int, std::string_view) { produce_content(g, "short"); }},
        {"collaboration", [](Game& g, double, int, std::string_view text) { start_collab(g, text); }},
        {"studio kit", [](Game& g, double, int, std::string_view) { buy_kit(g, "camera"); }},
        {"cadence", [](Game& g, double, int, std::string_view) { set_cadence(g, "grind"); }},
        {"drop", [](Game& g, double, int, std::string_view) { run_drop(g); }},
        {"forex", [](Game& g, double amount, int id, std::string_view) { open_forex(g, "eur", id, amount, 5); }},
        {"forex leverage", [](Game& g, double, int id, std::string_view) { open_forex(g, "eur", 1, 1e6, id); }},
        {"close forex", [](Game& g, double, int id, std::string_view) { close_forex(g, id); }},
        {"pennies", [](Game& g, double amount, int, std::string_view) { buy_penny(g, "quanta", amount); }},
        {"sell pennies", [](Game& g, double amount, int, std::string_view) { sell_penny(g, "quanta", amount); }},
        {"coin", [](Game& g, double amount, int, std::string_view) { buy_coin(g, "solaris", amount); }},
        {"sell coins", [](Game& g, double amount, int, std::string_view) { sell_coin(g, "solaris", amount); }},
        {"sell no coins", [](Game& g, double, int, std::string_view text) { sell_coin(g, text, 1); }},
        {"watch nothing", [](Game& g, double, int, std::string_view text) { begin_session(g, text); }},
        {"trade unwatched", [](Game& g, double, int, std::string_view) { session_buy(g, 1e6); }},
        {"watch no shares", [](Game& g, double, int, std::string_view text) { begin_stock_session(g, text); }},
        {"sell unwatched", [](Game& g, double, int, std::string_view) { session_sell(g, 1); }},
        {"no trading day", [](Game& g, double, int, std::string_view) { session_advance(g), end_session(g); }},
        {"luxury", [](Game& g, double, int, std::string_view text) { buy_luxury(g, text); }},
        {"staff", [](Game& g, double, int, std::string_view text) { hire_staff(g, text); }},
        {"dismiss staff", [](Game& g, double, int, std::string_view text) { fire_staff(g, text); }},
        {"sell luxury", [](Game& g, double, int, std::string_view text) { sell_luxury(g, text); }},
        {"park", [](Game& g, double, int, std::string_view text) { park_car(g, text, ""); }},
        {"unpark", [](Game& g, double, int, std::string_view text) { store_car(g, text), autopark(g, text); }},
        {"furnish", [](Game& g, double, int, std::string_view text) { place_furniture(g, "penthouse", text); }},
        {"furnish nothing", [](Game& g, double, int, std::string_view text) { place_furniture(g, text, "piano"); }},
        {"clear away", [](Game& g, double, int, std::string_view text) { store_furniture(g, text); }},
        {"show car", [=](Game& g, double, int id, std::string_view) { set_showroom_spot(g, shop, id, 0.5, 0.5); }},
        {"show nowhere", [](Game& g, double, int id, std::string_view) { set_showroom_spot(g, id, 1, 0.5, 0.5); }},
        {"estate", [](Game& g, double, int id, std::string_view) { place_luxury(g, "penthouse", id); }},
        {"invent", [](Game& g, double, int, std::string_view) { invent_product(g, "Name", "", {}); }},
        {"license", [=](Game& g, double, int, std::string_view text) { licence_invention(g, text, rival); }},
        {"launch", [](Game& g, double, int, std::string_view text) { begin_launch(g, text, 1, 0, 0); }},
        {"no launch", [](Game& g, double, int, std::string_view) { run_launch_quarter(g); }},
        {"no talks", [](Game& g, double, int, std::string_view) { walk_away(g); }},
        {"savers' rate", [=](Game& g, double, int, std::string_view text) { set_bank_rate(g, bank, text); }},
        {"no bank's rate", [](Game& g, double, int id, std::string_view) { set_bank_rate(g, id, "high"); }},
        {"capital", [=](Game& g, double amount, int, std::string_view) { inject_bank_capital(g, bank, amount); }},
        {"no bank's capital", [=](Game& g, double, int, std::string_view) { inject_bank_capital(g, shop, 1000); }},
        {"blackjack", [](Game& g, double amount, int id, std::string_view) { bj_start(g, id, amount); }},
        {"no hand", [](Game& g, double, int, std::string_view) { bj_hit(g), bj_stand(g), poker_draw(g); }},
        {"no way out",
         [](Game& g, double, int, std::string_view) {
             // No game is under way, so there is no stake to lose. Forfeiting must notice that by
             // itself, since nothing here asks first.
             forfeit_bj(g);
             forfeit_poker(g);
             forfeit_heads_up(g);
             forfeit_table(g);
             crash_bust_now(g);
         }},
        {"poker", [](Game& g, double amount, int id, std::string_view) { poker_start(g, id, amount); }},
        {"hold nothing", [](Game& g, double, int id, std::string_view) { poker_toggle(g, id); }},
        {"baccarat", [](Game& g, double amount, int id, std::string_view) { baccarat(g, id, "tie", amount); }},
        {"no side", [](Game& g, double, int id, std::string_view text) { baccarat(g, id, text, 1000); }},
        {"roulette", [](Game& g, double amount, int id, std::string_view) { roulette(g, id, "red", amount); }},
        {"no colour", [](Game& g, double, int id, std::string_view text) { roulette(g, id, text, 1000); }},
        {"no pocket", [](Game& g, double, int id, std::string_view) { roulette(g, -1, "straight", 1000, id); }},
        {"slots", [](Game& g, double amount, int id, std::string_view) { spin(g, id, "slots", amount); }},
        {"no race", [](Game& g, double, int id, std::string_view) { race_run(g, 1000, id); }},
        {"hold'em", [](Game& g, double, int id, std::string_view) { start_holdem(g, id, 1000); }},
        {"ante", [](Game& g, double amount, int, std::string_view) { start_holdem(g, 0, amount); }},
        {"no hold'em", [](Game& g, double amount, int, std::string_view text) { holdem_act(g, text, amount); }},
        {"blinds", [](Game& g, double amount, int, std::string_view) { table_start(g, 1e6, amount, 3); }},
        {"no table",
         [](Game& g, double amount, int, std::string_view text) {
             // Dealing, acting, stepping and leaving are all tried without a seat; each must check
             // for the table before touching it.
             table_deal(g);
             table_act(g, text, amount);
             table_step_rival(g);
             table_leave(g);
         }},
        {"answer", [](Game& g, double, int id, std::string_view) { resolve_event(g, id); }},
        {"no run", [](Game& g, double, int, std::string_view text) { load_text(g, text); }},
        {"no sum",
         [=](Game& g, double amount, int, std::string_view) {
             // For prices and budgets a finite sum is brought into range and takes effect, which
             // is a change and no refusal. The last test therefore adds entries of its own for
             // huge prices and budgets.
             if (std::isfinite(amount)) return; // any other has its least
             set_price(g, shop, 0, amount);
             set_lab_budget(g, shop, 0, amount);
             set_ad_budget(g, "bread", amount);
         }},
    };
}

// Whether the founder trades, talks or plays at a table.
bool busy(const Game& game) {
    // Covers what a player can be in the middle of. It is asked beside state_of, so a session or
    // table that was opened counts as a change even where the compared text does not tell.
    return game.session || game.talks || game.launch || game.bj || game.poker || game.race || game.heads_up ||
           game.table;
}

TEST(Refusals, change_nothing) {
    Settled settled;
    Game& game = settled.game;
    // Taken once for the whole table, because a refused attempt leaves the same state for the next
    // one.
    std::string before = state_of(game);
    // Holds the log for as long as the test runs.
    const LogCapture quiet;
    for (const Attempt& attempt : attempts(settled))
        for (size_t i = 0; i < std::size(NO_AMOUNTS); ++i) {
            // The shorter lists wrap round: the fifth amount, INF, goes with the first id, -1, and
            // the first name, the empty one. All six amounts are tried, and each id and name at
            // least once.
            attempt.act(game, NO_AMOUNTS[i], NO_IDS[i % std::size(NO_IDS)], NO_NAMES[i % std::size(NO_NAMES)]);
            if (state_of(game) == before && !busy(game)) continue;
            // The arguments are printed because an attempt runs six times, and the newest headline
            // often tells what went through.
            ADD_FAILURE() << attempt.name << " with " << NO_AMOUNTS[i] << ", " << NO_IDS[i % std::size(NO_IDS)]
                          << ", \"" << NO_NAMES[i % std::size(NO_NAMES)] << "\": " << game.headlines.front();
            // The changed state becomes the new measure; otherwise one failure would be reported
            // again for every attempt after it.
            before = state_of(game);
        }
}

TEST(Refusals, nothing_is_to_be_had_without_money) {
    Settled settled;
    Game& game = settled.game;
    // A launch needs a free shelf. With the shop full it would be refused for want of room, and
    // the test would say nothing about money.
    assign_slot(game, settled.shop, 0, ""); // room for a launch
    // The company and the founder pay from separate purses, and the purchases below draw on both,
    // so both are emptied.
    game.player().cash = 0;
    game.personal_cash = 0;
    // The rival, the question and the round are real and the amounts ordinary. Lack of money is
    // then the one thing left to refuse them for.
    const std::string rival = game.rivals.at(0).name;
    const int question = game.predictions.at(0).id;
    const int round = game.vc_rounds.at(0).id;
    // The purchases hold the game and these ids by reference and must run inside this test, while
    // those still exist.
    const std::pair<const char*, std::function<void()>> purchases[] = {
        {"a shop", [&] { build(game, "shop", free_plot(game)); }},
        {"a city", [&] { open_city(game, game.rules.cities_for_licences()); }},
        {"a country", [&] { open_country(game, "de"); }},
        {"goods", [&] { buy_now(game, "bread", 10); }},
        {"a bond", [&] { buy_bond(game, "Treasury", 1e6); }},
        {"a rival's shares", [&] { buy_rival_shares(game, rival, 10); }},
        {"a subsidiary", [&] { found_subsidiary(game, 5e6, "Retail"); }},
        {"capital", [&] { inject_bank_capital(game, settled.bank, 1000); }},
        {"a name", [&] { rebrand(game, "Another Name", "co01"); }},
        {"an invention", [&] { invent_product(game, "Loaf", "bread", {}); }},
        {"a launch", [&] { begin_launch(game, "soda", 1, 0, 0); }},
        {"a dividend", [&] { pay_dividend(game, 1000); }},
        {"own shares", [&] { invest_personal(game, 1000); }},
        {"a coin", [&] { buy_coin(game, "solaris", 1000); }},
        {"a coin of one's own", [&] { launch_coin(game, "Mine", "ME", "", ""); }},
        {"penny stocks", [&] { buy_penny(game, "quanta", 1000); }},
        {"currency", [&] { open_forex(game, "eur", 1, 1000, 5); }},
        {"a bet", [&] { bet_prediction(game, question, 1, 1000); }},
        {"a venture", [&] { back_venture(game, round); }},
        {"furniture", [&] { buy_luxury(game, "furn_palm"); }},
        {"a risky investment", [&] { crash_start(game, 1000); }},
        {"a lottery ticket", [&] { lottery_play(game, 1); }},
        {"blackjack", [&] { bj_start(game, -1, 1000); }},
        {"poker", [&] { poker_start(game, -1, 1000); }},
        {"baccarat", [&] { baccarat(game, -1, "tie", 1000); }},
        {"roulette", [&] { roulette(game, -1, "red", 1000); }},
        {"slots", [&] { spin(game, -1, "slots", 100'000); }},
        {"hold'em", [&] { start_holdem(game, 0, 1000); }},
        {"a seat", [&] { table_start(game, 1e6, 1000, 3); }},
    };
    // Taken after the shelf was cleared and the purses emptied, so the preparation itself does not
    // count as a change.
    const std::string before = state_of(game);
    for (const auto& [name, buy] : purchases) {
        buy();
        // Stops at the first purchase that goes through, because those after it would be compared
        // with a state that no longer holds.
        ASSERT_TRUE(state_of(game) == before && !busy(game)) << name << ": " << game.headlines.front();
    }
}

// What may be done takes no more than there is.
TEST(Refusals, huge_amounts_leave_sound_books) {
    // Stays untouched: each attempt below works on a copy, so an accepted sum cannot spoil the
    // next one.
    const Settled settled;
    std::vector<Attempt> tried = attempts(settled);
    const int shop = settled.shop;
    // These sums are accepted and brought into range, so they have no place among the refusals,
    // yet they still have to leave sound books.
    tried.push_back({"price", [=](Game& g, double amount, int, std::string_view) { set_price(g, shop, 0, amount); }});
    // A buy-in of any size may be asked for; what matters is that it takes no more than the
    // founder has.
    tried.push_back({"buy-in", [](Game& g, double amount, int, std::string_view) { table_start(g, amount, 1000, 3); }});
    tried.push_back({"budget", [=](Game& g, double amount, int, std::string_view) {
                         set_lab_budget(g, shop, 0, amount);
                         set_ad_budget(g, "bread", amount);
                     }});
    // Both sums are finite and so pass a check for that. 1e300 still overflows to infinity when it
    // is squared, and infinity less infinity is NaN, which would then spread through the accounts.
    for (const Attempt& attempt : tried)
        for (const double amount : {1e18, 1e300}) {
            Game game;
            // Assigns the Run part alone and leaves the rest of the new Game as it was made. The
            // namespace is spelled out because inside a test body a plain Run would find the
            // member function of testing::Test.
            static_cast<quorvane::Run&>(game) = settled.game;
            // Set after the copy, so the assignment cannot overwrite it.
            game.no_autosave = true;
            // A fresh capture for each attempt, so a message is blamed on the one that caused it.
            LogCapture log;
            // Only the amount is extreme here; the id is -1 and the text empty throughout.
            attempt.act(game, amount, -1, "");
            // Whatever was accepted must have been paid for in full: neither purse may end below
            // zero.
            EXPECT_GE(game.cash(), 0) << attempt.name << " with " << amount;
            EXPECT_GE(game.personal_cash, 0) << attempt.name << " with " << amount;
            // A bad number may lie still at first. A month carries it through interest, tax and
            // worth before the books are written out.
            advance_month(game);
            // The text is thrown away. Saving is done for what it logs about numbers that are not
            // finite, which the next line looks for.
            save_text(game);
            EXPECT_FALSE(log.contains("not finite")) << attempt.name << " with " << amount;
        }
}

} // namespace
} // namespace quorvane
