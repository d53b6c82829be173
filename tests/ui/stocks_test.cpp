/*
 * Opens StocksTab at one of its sections over a hand-set game, presses buttons found by their
 * label, and checks both the game state behind the page and the words on it. The fixture supplies
 * the opened page, a single rival with round figures, and a press for labels that stand on several
 * cards. Most tests change the game behind an open page and then call refresh, since the texts and
 * the disabled buttons are read from what was last drawn. Where cards look alike, press_last aims
 * at the lowest one, so an order that reaches the wrong item shows up in the game.
 */
#include "ui/founder/wealth_tab.h"

#include "scene.h"
#include "simulation/company/shares.h"
#include "simulation/company/subsidiaries.h"
#include "simulation/markets/forex.h"
#include "simulation/markets/predictions.h"
#include "simulation/run/month.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/worth/holdings_value.h"
#include "ui/kit/sparkline.h"

namespace quorvane {
namespace {

// The pages share one game and one shell, so whatever a test buys or sets stays in force when it
// opens the next section.
class StocksTest : public PageTest {
  protected:
    // Puts a new page on top of the shell's stack and leaves the earlier ones below it, which is
    // why a second open() brings up the way back.
    StocksTab* open(std::string_view section) { return show<StocksTab>(section); }
    // Cuts the list to one rival so that a label such as "Buy $1.00M" belongs to a single card. A
    // million shares at $10 make the firm worth $10M. The reference points into game.rivals and
    // holds only until that list is resized.
    Rival& only_rival() {
        game.rivals.resize(1);
        Rival& rival = game.rivals[0];
        rival.name = "Rival Works";
        rival.shares = 1e6;
        rival.price = 10;
        rival.held = 0;
        return rival;
    }
    // The same chart and orders stand on many cards; the first one serves.
    void tap(std::string_view text) {
        // A failed ASSERT leaves only this helper, not the test that called it, so the later
        // checks of that test still run and may fail as a consequence.
        ASSERT_TRUE(button(text)) << text;
        button(text)->press();
        frames();
    }
};

TEST_F(StocksTest, every_section_opens_at_its_own_chip) {
    // Both purses are filled because some sections spend the founder's own money and others the
    // company's.
    game.personal_cash = game.player().cash = 1e9;
    for (const StocksTab::Section& section : StocksTab::visible_tabs()) {
        StocksTab* page = open("bonds");
        press(section.label);
        EXPECT_EQ(page->tab, section.key);
        // The chips are buttons too, one for each visible tab. Only a count above theirs shows
        // that the section has brought a button of its own.
        EXPECT_GT(all_of<Button>(*page).size(), StocksTab::visible_tabs().size()) << section.key << " is empty";
    }
    EXPECT_EQ(open("")->tab, "company");
    open("you");
    EXPECT_TRUE(button("Pay dividend"));
}

TEST_F(StocksTest, only_a_page_with_another_below_leads_back) {
    StocksTab* first = open("company");
    EXPECT_FALSE(button("‹ Back"));
    open("bonds");
    press("‹ Back");
    // Compares addresses: going back must uncover the very page that was opened first, not build
    // another like it.
    EXPECT_EQ(shell.stack.back(), first);
}

TEST_F(StocksTest, shares_are_issued_and_bought_back_in_round_lots) {
    game.player().cash = 50e6;
    StocksTab* page = open("company");
    // The buyback label follows the shares held by outsiders. With none outside it offers 0 and is
    // disabled; after the issue below it offers 200K.
    EXPECT_TRUE(button("Buy 0 shares")->disabled()) << "the founder owns everything";
    press("Issue 200K shares");
    // The founder's 10M shares and the 200K new ones make 10.2M. Buying the same lot back must end
    // at exactly 10M again.
    EXPECT_DOUBLE_EQ(game.player().shares_out, 10.2e6);
    page->refresh();
    press("Buy 200K shares");
    EXPECT_DOUBLE_EQ(game.player().shares_out, 10e6);

    // A debt of $400M outweighs everything the company is worth, so a new share would have no
    // price to be sold at. The page has to give that reason beside the disabled button.
    game.player().cash = -400e6;
    page->refresh();
    EXPECT_TRUE(button("Issue 200K shares")->disabled());
    EXPECT_TRUE(says("what the company owes is more than the lot of it"));
}

TEST_F(StocksTest, a_double_click_moves_only_once_what_does_not_come_back_whole) {
    stage.set_size({720, 5000}); // all of it in reach
    game.player().cash = game.personal_cash = 50e6;
    // Outsiders need shares before a buyback can be tried. The issue also has to come before the
    // table, whose last two sums are priced from the state it leaves behind.
    issue_shares(game, 1e6);
    const struct {
        std::string_view section, text;
        double brings; // to the company
    } cases[] = {{"you", "Invest in company", 2e6},
                 {"you", "Pay dividend", -2e6},
                 {"company", "Issue 200K shares", share_issue_value(game, 200e3)},
                 {"company", "Buy 200K shares", -200e3 * buyback_price(game)}};
    // Copies only the Run part of the game, and the loop assigns only that part back, so what the
    // game object adds to it stays as it is. The name is qualified because testing::Test has a
    // member called Run, which a test body would find first.
    const quorvane::Run before = game;
    for (const auto& [section, text, brings] : cases) {
        static_cast<quorvane::Run&>(game) = before;
        open(section);
        frames(60); // the page was read
        ASSERT_TRUE(button(text)) << text;
        const double cash = game.cash();
        double_click(*button(text));
        // A second click that counted would double the sum, for example 4M instead of the 2M
        // invested, far outside the tolerance of 1.
        EXPECT_NEAR(game.cash() - cash, brings, 1) << text;
    }
}

// With 10M shares in the founder's hands, issuing 400K on top of 19.6M gives 20.0M and exactly
// half, which is still enough. On top of 19.7M it gives 20.1M and about 49.75%, which is not. The
// last two rows repeat the losing figures where no vote threatens.
TEST_F(StocksTest, whoever_would_lose_the_company_by_an_issue_is_warned_of_it) {
    const struct {
        const char* name;
        double shares; // of which the founder holds ten million
        const char* mode;
        bool ousted_before;
        bool warned;
    } CASES[] = {
        {"half is left", 19.6e6, "business", false, false},
        {"less than half is left", 19.7e6, "business", false, true},
        {"a creator", 19.7e6, "influencer", false, false},
        {"who plays on after it", 19.7e6, "business", true, false},
    };
    for (const auto& [name, shares, mode, ousted_before, warned] : CASES) {
        // Starts every row from a new game, since the row before may have ended its own with a
        // verdict.
        new_game(game, 7);
        game.configured = true;
        game.mode = mode;
        // The state of a player who was voted out earlier and chose to go on: the verdict stands,
        // and the board cannot end the run a second time.
        game.deadline_off = ousted_before;
        game.verdict = ousted_before ? "ousted" : "";
        game.player().shares_out = shares;
        open("company");
        EXPECT_EQ(says("Below half, the board votes you out at the month's end."), warned) << name;
        press("Issue 400K shares");
        // The vote falls at the month's end, so the month has to pass before the outcome can be
        // read. Warning and outcome are held to the same flag, which rules out both a false alarm
        // and a loss without notice.
        advance_month(game);
        EXPECT_EQ(game.finished, warned) << name;
    }
}

// The lowest price is the highest of several figures, and the card names the one that decides. The
// steps below raise them in turn: $4.00 from the books, $7.50 from the past months, $9.00 from the
// investors.
TEST_F(StocksTest, a_card_names_the_least_that_a_share_costs) {
    Company& co = game.player();
    co.cash = 50e6;
    co.share_price = 2;
    for (const std::string_view section : {"company", "you"}) {
        // The second pass finds 12.5M shares left over from the first, so the founder's sole
        // ownership has to be restored before the text can be absent.
        co.shares_out = co.owner_shares;
        StocksTab* page = open(section);
        EXPECT_FALSE(says("Here a share costs at least")) << "all shares are the founder's";
        // $50M of cash over 12.5M shares gives the $4.00 a share that the page is to name, twice
        // the share price of $2.
        co.shares_out = 12.5e6;
        // Past months would bring in a price of their own, and the first pass leaves two of them
        // at $7.50.
        co.history.clear();
        page->refresh();
        EXPECT_TRUE(says("Here a share costs at least $4.00, what it stands for in the books.")) << section;
        co.history.assign(2, MonthBook{.share = 7.5});
        page->refresh();
        EXPECT_TRUE(says("at least $7.50, the highest month-end price of the last 13 months.")) << section;
        // Once the share price itself reaches the floor, the floor changes nothing and the card
        // stops mentioning it.
        co.share_price = 7.5;
        page->refresh();
        EXPECT_FALSE(says("Here a share costs at least")) << section;
        co.share_price = 2;
    }
    // The $7.50 months are still in the history, so $9.00 shows only if the larger of the two
    // wins.
    co.investors_paid = 9;
    open("company");
    EXPECT_TRUE(says("at least $9.00, what your investors paid for it."));
}

TEST_F(StocksTest, only_a_founder_is_scored_on_the_stake) {
    StocksTab* page = open("company");
    EXPECT_TRUE(says("future profits. The goal is scored on YOUR stake."));
    // Checks that the explanation itself is still there before checking that the goal is gone;
    // otherwise a blank page would pass.
    const auto expect_unscored = [&] {
        page->refresh();
        EXPECT_TRUE(says("future profits."));
        EXPECT_FALSE(says("scored on"));
    };
    game.rules.scenario_win = "six_trades";
    expect_unscored();
    // Takes the scenario away again, so that in the last check the mode alone must silence the
    // line about the goal.
    game.rules.scenario_win = "";
    game.mode = "influencer";
    expect_unscored();
}

TEST_F(StocksTest, a_rival_is_bought_up_to_control_and_sold_again) {
    only_rival();
    game.player().cash = 100e6;
    StocksTab* page = open("holdings");
    EXPECT_TRUE(says("Buying costs 3% over the price, and selling brings 3% less than it."));
    press("Buy $1.00M");
    // At 3% over $10 a share costs $10.30, so $1M buys about 97,087 of the million shares. That is
    // less than a tenth and far from control.
    EXPECT_NEAR(game.rivals[0].held, 1e6 / 10.3, 1);
    page->refresh();
    EXPECT_FALSE(says("CONTROLLED"));
    // Matches the beginning of the label only, because the rest of it is not fixed here.
    for (Button* order : all_of<Button>(*page))
        if (order->text().starts_with("Take control")) order->press();
    EXPECT_NEAR(rival_stake(game.rivals[0]), 0.51, 1e-5);
    page->refresh();
    EXPECT_TRUE(says("CONTROLLED"));
    // Control at 51% leaves 49% with others, so buying must stay possible. It ends only when the
    // whole firm is held, as set next.
    EXPECT_FALSE(button("Buy $1.00M")->disabled());
    game.rivals[0].held = game.rivals[0].shares;
    page->refresh();
    EXPECT_TRUE(button("Buy $1.00M")->disabled()) << "nobody else has a share left to sell";
    press("Sell all");
    EXPECT_EQ(game.rivals[0].held, 0);
    // Owning an exchange lifts the 3% on both sides, and the line that explains it goes too.
    game.player().units.emplace_back().type = "exchange";
    page->refresh();
    EXPECT_FALSE(says("Buying costs"));
}

TEST_F(StocksTest, an_old_page_never_sells_another_bond) {
    // The two Treasuries differ in nothing but their face value, so neither name nor rate can tell
    // which one was sold.
    game.bonds = {{"Fallen Firm", 5e6, 0.01}, {"Treasury", 5e6, 0.004}, {"Treasury", 25e6, 0.004}};
    open("bonds");
    // These buttons were drawn for three bonds and are kept while the list changes under them, as
    // on a page that has not been redrawn.
    std::vector<Button*> sales;
    for (Button* found : all_of<Button>(*shell.content))
        if (found->text().starts_with("Sell")) sales.push_back(found);
    ASSERT_EQ(sales.size(), 3u);
    game.bonds.erase(game.bonds.begin()); // its issuer failed meanwhile
    // The button was drawn for the $5M Treasury at index 1, where the $25M one stands after the
    // removal. It must sell nothing, so both bonds are still there.
    sales[1]->press();
    ASSERT_EQ(game.bonds.size(), 2u);
    frames();
    // After the redraw the first sale button belongs to the $5M Treasury again, and pressing it
    // leaves the $25M one.
    for (Button* found : all_of<Button>(*shell.content))
        if (found->text().starts_with("Sell")) {
            found->press();
            break;
        }
    ASSERT_EQ(game.bonds.size(), 1u);
    EXPECT_EQ(game.bonds[0].face, 25e6);
}

TEST_F(StocksTest, one_choice_of_period_serves_all_charts) {
    Rival& rival = only_rival();
    // One month is a single point and makes no line, so the page puts a sentence in place of the
    // chart.
    rival.hist = {8};
    StocksTab* page = open("holdings");
    EXPECT_TRUE(says("Price history starts next month."));
    rival.hist.assign(40, 10);
    // Of 40 months, the last six are indices 34 to 39. They begin at 5 and end at 10, a gain of
    // 100%; a window one month longer would begin at 10 and show no gain.
    rival.hist[34] = 5;
    page->refresh();
    EXPECT_TRUE(says("PRICE  ·  1 YEAR"));
    press("6M");
    EXPECT_EQ(page->chart_months, 6);
    EXPECT_TRUE(says("▲ 100.0%"));
}

TEST_F(StocksTest, currencies_are_traded_with_borrowed_money) {
    game.personal_cash = 60'000;
    open("fx");
    tap("$100K");
    // A stake of $100K is more than the $60K in the purse, although the position itself is paid
    // for mostly with borrowed money.
    EXPECT_TRUE(button("Long")->disabled());
    tap("$25K");
    tap("20x");
    // $25K at 20x controls $500K. A move of 3.75% on that is $18,750, three quarters of the stake,
    // so the position is closed before the whole stake is gone.
    EXPECT_TRUE(says("Controlling $500K  ·  closed out on a 3.75% move against you"));
    tap("Short");
    ASSERT_EQ(game.fx_book.size(), 1u);
    EXPECT_EQ(game.fx_book[0].side, -1);
    EXPECT_TRUE(says("SHORT 20x"));
    const double payout = fx_payout(game, game.fx_book[0]);
    ASSERT_LT(payout, fx_equity(game, game.fx_book[0])) << "closing costs a fee";
    const std::vector<Label*> labels = all_of<Label>(*shell.stack.back());
    // Labels come in the order of the page, so the one right after "Worth now" holds its value. It
    // must be the payout after the fee, the same sum that the closing button promises.
    EXPECT_EQ((*(std::ranges::find(labels, "Worth now", &Label::text) + 1))->text(), fmt_money(payout));
    EXPECT_TRUE(button("Close  ·  take " + fmt_money(payout)));
    for (Button* found : all_of<Button>(*shell.content))
        if (found->text().starts_with("Close  ·  take")) {
            found->press();
            break;
        }
    EXPECT_TRUE(game.fx_book.empty());
}

TEST_F(StocksTest, a_double_click_closes_one_currency_position) {
    game.personal_cash = 1e6;
    open("fx");
    tap("Short");
    tap("Short");
    ASSERT_EQ(game.fx_book.size(), 2u);
    EXPECT_TRUE(says("SHORT 5x"));
    frames(60); // the page was read
    // The two positions are alike, and when the first card goes, the second moves up to where the
    // pointer rests. The second click lands there and must not close it.
    double_click(*button("Close  ·  take " + fmt_money(fx_payout(game, game.fx_book[0]))));
    EXPECT_EQ(game.fx_book.size(), 1u) << "the other one came under the finger";
}

TEST_F(StocksTest, a_struck_off_stock_cannot_be_bought) {
    game.pennies.resize(1);
    game.pennies[0].dead = true;
    game.pennies[0].price = 0.0001;
    open("penny");
    // Rounded to cents the price would read as nothing, so four decimals are needed here.
    EXPECT_TRUE(says("$0.0001 a share"));
    EXPECT_TRUE(says("STRUCK OFF."));
    EXPECT_FALSE(button("$10K"));
}

TEST_F(StocksTest, cheap_coins_show_their_whole_price_and_fallen_ones_can_only_be_sold) {
    game.coins = {Coin{.id = "a", .price = 0.000042, .hist = {0.00004, 0.000042}},
                  Coin{.id = "b", .price = 0.5, .held = 1e7, .rugged = true},
                  Coin{.id = "c", .name = "Own Coin", .price = 1, .mine = true}};
    open("crypto");
    EXPECT_TRUE(says("$0.000042"));
    // The chart writes prices with a formatter of its own, which has to keep the small digits just
    // as the card does.
    EXPECT_EQ(all_of<Sparkline>(*shell.content).at(0)->fmt(0.000042), "$0.000042");
    EXPECT_TRUE(says("$0.50"));
    tap("Sell half");
    EXPECT_DOUBLE_EQ(game.coins[1].held, 5e6);
    // Removes the first coin only, which puts the fallen one ahead of the founder's own in the
    // game's list. The page then has to reorder them instead of following the list.
    game.coins.erase(game.coins.begin(), game.coins.begin() + 1);
    open("crypto");
    const std::vector<Label*> labels = all_of<Label>(*shell.stack.back());
    const auto own = std::ranges::find(labels, "Own Coin", &Label::text);
    const auto fallen = std::ranges::find_if(labels, [](Label* l) { return l->text().starts_with("RUGGED"); });
    // Both are iterators into the same list of labels, so the smaller one stands higher on the
    // page. A missing own coin would give the end of the list and fail.
    EXPECT_LT(own, fallen) << "the founder's own coins come first";
    // A coin can be the founder's own and fallen at once, and the notice must survive that.
    game.coins[0].mine = true;
    open("crypto");
    EXPECT_TRUE(says("RUGGED. Nobody wants it any more."));
}

TEST_F(StocksTest, a_bet_against_is_worth_the_other_share) {
    // A negative holding is a bet on NO. At a price of 0.3 for YES, each NO share is worth 0.7, so
    // 1,500 of them come to $1,050. The card rounds the count to 2K but not the money.
    game.predictions = {
        Prediction{.id = 1, .kind = "world", .question = "Snow?", .ends = 1, .held = -1500, .price = 0.3}};
    game.personal_cash = 300e3;
    open("predict");
    EXPECT_TRUE(says("NO  ·  2K shares"));
    EXPECT_TRUE(says("Pays if it does not"));
    EXPECT_TRUE(says("$1,050"));
    EXPECT_TRUE(says("1 month"));
    EXPECT_TRUE(button("YES $1.00M")->disabled());
    press("Close out");
    EXPECT_EQ(game.predictions[0].held, 0);
}

// The first question must stay untouched while the last card is used. YES gives a positive holding
// and NO a negative one, so multiplying by the side makes both positive, and the cost must equal
// the full stake.
TEST_F(StocksTest, each_stake_goes_on_its_own_side_of_its_own_question) {
    const struct {
        const char* button;
        int side;
        double stake;
    } CASES[] = {{"YES $10K", 1, 10e3}, {"NO $50K", -1, 50e3}, {"YES $250K", 1, 250e3}, {"NO $1.00M", -1, 1e6}};
    for (const auto& [text, side, stake] : CASES) {
        game.predictions = {Prediction{.id = 4, .kind = "world", .question = "Snow?", .ends = 3, .price = 0.3},
                            Prediction{.id = 9, .kind = "world", .question = "Rain?", .ends = 3, .price = 0.6}};
        game.personal_cash = 5e6;
        open("predict");
        ASSERT_TRUE(press_last(text));
        EXPECT_EQ(game.predictions[0].held, 0) << text;
        EXPECT_GT(game.predictions[1].held * side, 0) << text;
        EXPECT_DOUBLE_EQ(game.predictions[1].cost, stake) << text;
    }
}

TEST_F(StocksTest, a_bet_whose_answer_was_seen_is_closed_and_says_why) {
    game.predictions = {Prediction{.id = 1, .kind = "coin_up", .subject = game.coins[0].id, .held = 10, .price = 0.3}};
    game.personal_cash = 300e3;
    StocksTab* page = open("predict");
    EXPECT_FALSE(button("YES $10K")->disabled());
    // A recorded path for the coin that the question is about gives the answer away. The button
    // was enabled just before, so this entry alone must close the bet.
    game.month_paths[game.coins[0].id] = {{1, 2}, 0};
    page->refresh();
    for (const char* way : {"YES $10K", "NO $10K", "Close out"}) EXPECT_TRUE(button(way)->disabled()) << way;
    EXPECT_TRUE(says("the answer is known"));
}

// What is bought joins a list above the offers or a card's own figures.
TEST_F(StocksTest, an_order_can_be_given_twice_without_moving_the_pointer) {
    game.personal_cash = game.player().cash = 1e9;
    // The predict row needs a question on offer before its page is opened.
    _tick_predictions(game);
    const struct {
        std::string_view section, order;
    } ORDERS[] = {{"holdings", "Buy $25.00M"},  {"penny", "$1.00M"},       {"predict", "YES $1.00M"},
                  {"bonds", "Buy $25,000,000"}, {"crypto", "Buy $25.00M"}, {"fx", "Long"}};
    for (const double width : {720.0, 2276.0})
        for (const auto& [section, order] : ORDERS) {
            stage.set_size({width, 1280});
            StocksTab* page = open(section);
            // Looks the button up anew at each call, because a refresh may replace it. The lowest
            // match is taken, since it is the one that anything added above would push down.
            const auto last = [&, text = order] {
                const Button* found = nullptr;
                for (const Button* button : all_of<Button>(*page))
                    if (button->text() == text) found = button;
                return found;
            };
            ASSERT_TRUE(last()) << section;
            const double before = last()->global_rect().y;
            const_cast<Button*>(last())->press();
            page->refresh();
            frames();
            EXPECT_NEAR(last()->global_rect().y, before, 1) << section << " at " << width;
        }
}

TEST_F(StocksTest, a_venture_round_is_backed_once) {
    game.venture_book.clear();
    game.vc_rounds = {VentureRound{.id = 5, .name = "New Firm", .stage = "seed", .ticket = 250e3, .closes = 2}};
    game.personal_cash = 254e3;
    StocksTab* page = open("vc");
    EXPECT_TRUE(says("open for 2 more months"));
    EXPECT_TRUE(button("Write the check")->disabled()) << "there is a fee";
    // $254K does not cover the $250K ticket with its fee and $255K does, so the fee lies above $4K
    // and not above $5K.
    game.personal_cash = 255e3;
    page->refresh();
    press("Write the check");
    EXPECT_TRUE(says("YOUR BOOK  ·  1"));
    EXPECT_TRUE(says("Nothing is raising this month."));
}

TEST_F(StocksTest, a_subsidiary_is_founded_and_merged_back) {
    game.player().cash = 6.5e6;
    StocksTab* page = open("company");
    press("Found a subsidiary  ($5,000,000)");
    // The form opens at $8M, more than the $6.5M at hand. One step down would be $7M, still too
    // much, so it lands on all the company has.
    EXPECT_TRUE(button("Found with $8,000,000")->disabled());
    press("−");
    press("Media");
    EXPECT_TRUE(says("TV Network, Social Media Platform"));
    press("Found with $6,500,000");
    ASSERT_EQ(subsidiaries(game).size(), 1u);
    EXPECT_EQ(subsidiaries(game)[0].focus, "Media");
    EXPECT_EQ(shell.stack.back(), page);

    press("Merge back ($0)");
    EXPECT_TRUE(subsidiaries(game).empty());
    // The founding capital comes back whole, so founding and merging at once neither costs nor
    // earns anything.
    EXPECT_DOUBLE_EQ(game.cash(), 6.5e6);
}

TEST_F(StocksTest, a_quarter_of_the_chosen_subsidiary_is_floated) {
    game.player().cash = 100e6;
    for (const char* name : {"First", "Second"}) found_subsidiary(game, 10e6, "Retail", name);
    open("company");
    // The last card belongs to "Second", so its ownership falls to 0.75 while "First" stays whole.
    ASSERT_TRUE(press_last("Float 25% (IPO)"));
    EXPECT_DOUBLE_EQ(sub_ownership(subsidiaries(game)[0]), 1);
    EXPECT_DOUBLE_EQ(sub_ownership(subsidiaries(game)[1]), 0.75);
    ASSERT_TRUE(press_last("Merge back"));
    ASSERT_EQ(subsidiaries(game).size(), 1u);
    EXPECT_EQ(subsidiaries(game)[0].name, "First");
}

TEST_F(StocksTest, a_subsidiarys_card_names_the_sums_behind_its_buttons) {
    game.player().cash = 100e6;
    found_subsidiary(game, 10e6, "Retail", "First");
    // Index 0 is the player's own company, and the first subsidiary follows it.
    Company& sub = game.companies[1];
    sub.debt = 4e6;
    open("company");
    EXPECT_TRUE(says("$4,000,000")) << "of debts";
    const double cash = sub.cash;
    const std::string raised = fmt_money_short(float_proceeds(sub, 0.25));
    EXPECT_TRUE(says(raised));
    press("Float 25% (IPO)");
    // The money goes to the subsidiary, not to its parent. Both sums are compared in the short
    // form because that is how the card shows them.
    EXPECT_EQ(fmt_money_short(sub.cash - cash), raised);
}

TEST_F(StocksTest, a_fourth_subsidiary_and_one_that_builds_nothing_are_not_offered) {
    game.player().cash = 100e6;
    for (const char* name : {"First", "Second", "Third"}) {
        open("company");
        EXPECT_FALSE(button("Three subsidiaries are the most"));
        found_subsidiary(game, 10e6, "Retail", name);
    }
    open("company");
    ASSERT_TRUE(button("Three subsidiaries are the most"));
    EXPECT_TRUE(button("Three subsidiaries are the most")->disabled());
    // Drops the subsidiaries, so that the missing section can only come from the rule against
    // building and not from the limit of three.
    game.companies.resize(1);
    game.rules.fields.no_building = true;
    open("company");
    EXPECT_FALSE(says("SUBSIDIARIES"));
}

TEST_F(StocksTest, a_founder_is_told_which_capital_is_too_little) {
    constexpr std::string_view LASTS = "Most such companies run out of money unless they begin with $40,000,000.";
    game.player().cash = 60e6;
    open("company");
    press("Found a subsidiary  ($5,000,000)");
    EXPECT_FALSE(says("Most such companies"));
    press("Finance");
    EXPECT_TRUE(says(LASTS));
    while (!button("Found with $5,000,000")) press("−");
    EXPECT_TRUE(says("Its first business costs " + fmt_money(first_business_cost(game, "Finance"))));
    while (!button("Found with $50,000,000")) press("+");
    EXPECT_FALSE(says(LASTS));
    EXPECT_FALSE(says("Its first business costs"));
}

TEST_F(StocksTest, whoever_owns_several_sells_the_one_whose_button_is_pressed) {
    game.predictions = {Prediction{.id = 4, .kind = "world", .ends = 3, .held = 100, .price = 0.3},
                        Prediction{.id = 9, .kind = "world", .ends = 3, .held = 100, .price = 0.6}};
    open("predict");
    ASSERT_TRUE(press_last("Close out"));
    EXPECT_EQ(game.predictions[0].held, 100);
    EXPECT_EQ(game.predictions[1].held, 0);

    game.pennies.resize(2);
    for (PennyStock& stock : game.pennies) stock.held = 100;
    open("penny");
    ASSERT_TRUE(press_last("Sell all"));
    EXPECT_EQ(game.pennies[0].held, 100);
    EXPECT_EQ(game.pennies[1].held, 0);

    // Same name and same rate again, so the face value has to show which one is left.
    game.bonds = {{"Treasury", 5e6, 0.004}, {"Treasury", 25e6, 0.004}};
    open("bonds");
    ASSERT_TRUE(press_last("Sell "));
    ASSERT_EQ(game.bonds.size(), 1u);
    EXPECT_EQ(game.bonds[0].face, 5e6);

    game.fx_book = {{.id = 1, .cur = game.forex[0].id, .margin = 5e3},
                    {.id = 2, .cur = game.forex[1].id, .margin = 5e3}};
    open("fx");
    ASSERT_TRUE(press_last("Close  ·"));
    ASSERT_EQ(game.fx_book.size(), 1u);
    EXPECT_EQ(game.fx_book[0].id, 1);
}

TEST_F(StocksTest, each_offer_sells_what_its_card_names) {
    game.personal_cash = game.player().cash = 1e9;
    open("bonds");
    ASSERT_TRUE(press_last("Buy $25,000,000"));
    EXPECT_EQ(game.bonds.at(0).name, game.rivals.back().name);

    open("fx");
    ASSERT_TRUE(press_last("Long"));
    EXPECT_EQ(game.fx_book.at(0).cur, game.forex.back().id);

    game.venture_book.clear();
    game.vc_rounds = {VentureRound{.id = 5, .name = "One", .stage = "seed", .ticket = 250e3, .closes = 2},
                      VentureRound{.id = 6, .name = "Two", .stage = "seed", .ticket = 250e3, .closes = 2}};
    open("vc");
    ASSERT_TRUE(press_last("Write the check"));
    EXPECT_EQ(game.venture_book.at(0).name, "Two");

    // At 70% of both rivals, talks are offered on two cards, and the name in game.talks tells
    // whose were opened.
    game.rivals.resize(2);
    for (Rival& rival : game.rivals) rival.held = rival.shares * 0.7;
    open("holdings");
    ASSERT_TRUE(press_last("Open talks"));
    EXPECT_EQ(game.talks->rival, game.rivals[1].name);
}

// The form starts at $8M and goes up by one million as far as $20M, then to $30M and $50M. The
// last step goes to $60M because that is all the company has, and there the plus is disabled. The
// way down passes the same sums.
TEST_F(StocksTest, a_subsidiarys_capital_grows_by_the_million_and_later_by_round_sums) {
    game.player().cash = 60e6;
    open("company");
    press("Found a subsidiary  ($5,000,000)");
    for (const char* sum : {"$9,000,000", "$10,000,000", "$11,000,000"}) {
        press("+");
        EXPECT_TRUE(button(std::string("Found with ") + sum)) << sum;
    }
    for (int million = 12; million <= 20; ++million) press("+");
    for (const char* sum : {"$30,000,000", "$50,000,000", "$60,000,000"}) {
        press("+");
        EXPECT_TRUE(button(std::string("Found with ") + sum)) << sum;
    }
    EXPECT_TRUE(button("+")->disabled());
    for (const char* sum : {"$50,000,000", "$30,000,000", "$20,000,000", "$19,000,000"}) {
        press("−");
        EXPECT_TRUE(button(std::string("Found with ") + sum)) << sum;
    }
}

} // namespace
} // namespace quorvane
