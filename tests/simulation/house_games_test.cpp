// The founder against the house: what each game pays, whom it pays, and what a hand that is left open costs.
#include "scene.h"
#include "simulation/casino/baccarat.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/heads_up.h"
#include "simulation/casino/race_book.h"
#include "simulation/casino/ring_table.h"
#include "simulation/casino/roulette.h"
#include "simulation/casino/video_poker.h"
#include "simulation/rivals/rival_month.h"
#include "simulation/rivals/rivals.h"
#include "simulation/rivals/takeovers.h"
#include "simulation/saves/save.h"
#include "simulation/state/founding.h"

#include <algorithm>
#include <cmath>
#include <set>

namespace quorvane {
namespace {

// An endless bet, which the tables must refuse rather than cut down to the pocket.
constexpr double INF = HUGE_VAL;

// _settle_bet moves the founder's net loss, here 100 - 30 = 70, to exactly one house: a rival, the
// own company that holds the unit, or nobody in the books.
TEST(Casino, the_house_gains_what_the_founder_loses) {
    Game game = founded();
    const int shop = built(game, "shop").id;
    game.companies.push_back(_make_company(game, "Sub", 1e6, false));
    // A bare unit with a made-up id is enough, since the house is found by looking up which
    // company holds that id.
    game.companies[1].units.push_back({});
    game.companies[1].units[0].id = 777;
    struct Case {
        int unit;
        int rival;
        double player, subsidiary, guest; // what each house gains of 100 staked and 30 paid back
    };
    // A valid rival takes precedence over a unit, as the fourth case shows. Rival 99 does not
    // exist, so the sixth falls back to the shop's company. With neither, the money simply leaves
    // the pocket.
    for (const Case& c : {Case{shop, -1, 70, 0, 0}, Case{777, -1, 0, 70, 0}, Case{-1, 1, 0, 0, 70},
                          Case{shop, 1, 0, 0, 70}, Case{-1, -1, 0, 0, 0}, Case{shop, 99, 70, 0, 0}}) {
        // Each balance is reset and remembered in one step, so no case sees the money moved by the
        // one before.
        const double pocket = game.personal_cash = 1'000;
        const double player = game.player().cash = 5'000;
        const double subsidiary = game.companies[1].cash = 5'000;
        game.rivals[1].house_pnl = 0;
        _settle_bet(game, c.unit, 100, 30, c.rival);
        EXPECT_EQ(game.personal_cash, pocket - 70);
        EXPECT_EQ(game.player().cash, player + c.player);
        EXPECT_EQ(game.companies[1].cash, subsidiary + c.subsidiary);
        EXPECT_EQ(game.rivals[1].house_pnl, c.guest);
    }
}

TEST(Roulette, every_bet_returns_the_same_share) {
    for (const RouletteBet& bet : ROULETTE_BETS) {
        int wins = 0;
        for (int number = 0; number < ROULETTE_POCKETS; ++number) wins += _roulette_wins(bet.key, number, 17);
        // A bet that covers n of the 37 pockets has to return 36 / n times the stake. dozen2
        // covers 13 to 24 and pays 2, so 12 × (1 + 2) = 36. The missing thirty-seventh part is the
        // house's share.
        EXPECT_EQ(wins * (1 + bet.pays), 36) << bet.key;
        // The text shown to the player is tied to the rule itself, so changing a field without its
        // wording fails here.
        EXPECT_EQ(std::to_string(wins) + " in 37", bet.chance);
        // Zero lies in none of the listed fields; that is what leaves the house its share.
        EXPECT_FALSE(_roulette_wins(bet.key, 0, 0)) << bet.key;
    }
}

// Colour does not follow from parity: 8 and 32 are both even, but one is black and the other red,
// while 29 is black and odd. The expected text also fixes the order of the bets in the table.
TEST(Roulette, a_number_wins_for_the_fields_that_it_lies_in) {
    for (const auto& [number, fields] :
         {std::pair{8, " Black Even 1-18 1-12"}, {29, " Black Odd 19-36 25-36"}, {32, " Red Even 19-36 25-36"}}) {
        std::string won;
        for (const RouletteBet& bet : ROULETTE_BETS)
            if (_roulette_wins(bet.key, number, 0)) won += " " + std::string(bet.name);
        EXPECT_EQ(won, fields) << number;
    }
}

TEST(Roulette, settles_each_spin_to_the_cent) {
    Game game = founded();
    // Enough for the worst run: 2,000 lost spins cost 200,200, so a stake is never cut for want of
    // money.
    game.personal_cash = 1e7;
    std::set<int> numbers;
    for (int i = 0; i < 2'000; ++i) {
        const double pocket = game.personal_cash;
        // Odd spins bet on the second dozen, even ones on the single number 0. The stake has a
        // fraction, so rounding to whole dollars would show.
        const auto result = roulette(game, -1, i % 2 ? "dozen2" : "straight", 100.1, 0);
        ASSERT_TRUE(result);
        numbers.insert(result->number);
        const bool won = i % 2 ? result->number > 12 && result->number < 25 : result->number == 0;
        EXPECT_EQ(result->won, won);
        // The change is net of the stake: +200.20 for the dozen, +3,503.50 for the number, -100.10
        // for a loss.
        EXPECT_NEAR(game.personal_cash - pocket, won ? 100.1 * (i % 2 ? 2 : 35) : -100.1, 0.005);
    }
    // Over 2,000 spins all 37 pockets should turn up; a wheel that skips one or adds another fails
    // here.
    EXPECT_EQ(numbers.size(), 37u);
}

// A hand in play whose next cards are known, the first one first.
BlackjackHand& staged(Game& game, std::string_view player, std::string_view dealer, std::string_view next = "") {
    // The emplace discards any earlier hand. The reference returned points into the game and holds
    // only until that hand is cleared or replaced.
    BlackjackHand& hand = game.bj.emplace();
    hand.rival = 0;
    hand.bet = 100;
    hand.player = to_cards(player);
    hand.dealer = to_cards(dealer);
    if (!next.empty())
        for (const Card card : to_cards(next)) hand.shoe[hand.left++] = card;
    // Cards are taken from the end of the filled part, so the list is turned round to make the
    // first one named the first one dealt.
    std::reverse(hand.shoe.begin(), hand.shoe.begin() + static_cast<std::ptrdiff_t>(hand.left));
    return hand;
}

// One ace counts 11 as long as the total stays within 21, and the others count 1. AS 6S is 17, and
// with a ten it is still 17, as the ace drops from 11 to 1. Without an ace, 25 stays 25.
TEST(Blackjack, counts_aces_as_the_hand_needs_them) {
    for (const auto& [hand, total] : {std::pair{"AS KS", 21},
                                      {"AS AH 9D", 21},
                                      {"KS QS 5S", 25},
                                      {"AS AH AD AC", 14},
                                      {"AS 6S", 17},
                                      {"AS 6S 10H", 17},
                                      {"10S 2H 9C", 21}})
        EXPECT_EQ(bj_total(to_cards(hand)), total) << hand;
}

TEST(Blackjack, settles_a_table_of_hands_to_the_cent) {
    Game game = founded();
    struct Case {
        const char* player;
        const char* dealer;
        const char* next;
        int hits;
        const char* outcome;
        double net;
        size_t dealer_cards;
    };
    // The dealer stands on 17 even when it holds an ace: AH 6H takes no card. From 2H 2D three
    // aces make 15, 16 and 17, so it stops with five cards and beats 16. After a bust it draws
    // nothing, although it has only 16. A 21 in three cards ties with the dealer's AH KH.
    const Case cases[] = {
        {"10S 9S", "10H 8H", "", 0, "win", 100, 2},          {"10S 7S", "AH 6H", "", 0, "push", 0, 2},
        {"10S 8S", "10H 6H", "KD", 0, "win", 100, 3},        {"10S 8S", "10H 9H", "", 0, "lose", -100, 2},
        {"10S 5S", "10H 6H", "KD", 1, "bust", -100, 2},      {"7S 7H", "AH KH", "7D", 1, "push", 0, 2},
        {"10S 6S", "2H 2D", "AC AD AH", 0, "lose", -100, 5},
    };
    for (const Case& c : cases) {
        BlackjackHand& hand = staged(game, c.player, c.dealer, c.next);
        const double pocket = game.personal_cash = 250;
        const double house = game.rivals[0].house_pnl;
        for (int i = 0; i < c.hits; ++i) bj_hit(game);
        // Also called after a bust, where it must leave the outcome and the money as they are.
        bj_stand(game);
        EXPECT_EQ(hand.outcome, c.outcome) << c.player;
        EXPECT_EQ(hand.dealer.size(), c.dealer_cards) << c.player;
        EXPECT_EQ(game.personal_cash - pocket, c.net) << c.player;
        // The rival's gain mirrors the founder's: what one side wins the other loses, to the cent.
        EXPECT_EQ(game.rivals[0].house_pnl - house, -c.net) << c.player;
        // By now the hand is over, so a further card must be refused, and forfeiting only clears
        // the table.
        bj_hit(game);
        forfeit_bj(game);
        EXPECT_EQ(game.personal_cash - pocket, c.net) << "a settled hand moves no more money";
        EXPECT_FALSE(game.bj);
    }
}

TEST(Blackjack, deals_every_hand_from_a_full_shoe) {
    Game game = founded();
    int naturals = 0;
    for (int i = 0; i < 3'000; ++i) {
        // Comes before the pocket is refilled, since forfeiting an open hand takes its stake.
        forfeit_bj(game);
        game.personal_cash = 1'000;
        const BlackjackHand* hand = bj_start(game, -1, 2'000);
        ASSERT_TRUE(hand);
        // A bet above the pocket is cut to what is there: 2,000 asked, 1,000 staked.
        EXPECT_EQ(hand->bet, 1'000);
        if (hand->over) {
            ++naturals;
            ASSERT_EQ(bj_total(hand->player), 21);
            // A dealer's natural turns the player's into a push. Otherwise it pays three to two:
            // 1,000 + 1,500 = 2,500.
            const bool both = hand->dealer.size() == 2 && bj_total(hand->dealer) == 21;
            EXPECT_EQ(hand->outcome, both ? "push" : "blackjack");
            EXPECT_EQ(game.personal_cash, both ? 1'000 : 2'500);
        } else {
            EXPECT_EQ(game.personal_cash, 1'000) << "the stake stays in the pocket";
        }
        // Counts the whole shoe, dealt cards included, as dealing moves only the mark of what is
        // left. With 312 cards and 13 ranks, a minimum of 24 means that each rank has exactly 24,
        // the six decks in full.
        std::array<int, 15> ranks{};
        for (const Card card : hand->shoe) ++ranks[card.value];
        ASSERT_EQ(*std::ranges::min_element(ranks.begin() + 2, ranks.end()), 24);
    }
    // About 142 naturals are expected. The margin of 40 is over three standard deviations, wide
    // enough for luck but not for a wrong deal.
    EXPECT_NEAR(naturals, 3'000 * 0.0475, 40); // 2 × 24/312 × 96/311
}

TEST(Baccarat, follows_the_table_of_third_cards) {
    // By the banker's total: the points of the player's third card on which the banker draws.
    constexpr std::array<std::string_view, 8> DRAWS = {"0123456789", "0123456789", "0123456789", "012345679",
                                                       "234567",     "4567",       "67",         ""};
    Game game = founded();
    int longest = 0;
    for (int i = 0; i < 50'000; ++i) {
        game.personal_cash = 100;
        const char* side = i % 3 == 0 ? "player" : i % 3 == 1 ? "banker" : "tie";
        const auto coup = baccarat(game, -1, side, 100);
        ASSERT_TRUE(coup);
        // The first two cards alone decide who draws, so both totals are worked out again without
        // the third.
        const int player = bacc_total({coup->player[0], coup->player[1]});
        const int banker = bacc_total({coup->banker[0], coup->banker[1]});
        // A total of 8 or 9 on either side ends the coup with two cards each.
        const bool natural = player >= 8 || banker >= 8;
        ASSERT_EQ(coup->player.size(), !natural && player <= 5 ? 3u : 2u);
        // The rule for a player who stands: the banker then draws on 5 or less, just as the player
        // does.
        bool draws = !natural && banker <= 5;
        if (coup->player.size() == 3) {
            // A single card's points are always one digit, which can be looked up in the row for
            // the banker's total. Example: a banker on 3 draws against any third card except an 8,
            // the one digit missing from row 3.
            const char third = static_cast<char>('0' + bacc_total({coup->player[2]}));
            // The index stays within the eight rows, because a banker on 8 or 9 is a natural and
            // the player then has no third card.
            draws = DRAWS[static_cast<size_t>(banker)].find(third) != std::string_view::npos;
        }
        ASSERT_EQ(coup->banker.size(), draws ? 3u : 2u) << player << " against " << banker;
        EXPECT_EQ(coup->p_suits.size() + coup->b_suits.size(), coup->player.size() + coup->banker.size());
        // The banker's side pays 95 on 100, the player's 100 and a tie 800. When the coup is tied,
        // stakes on the other two sides come back.
        const double net = coup->winner == side ? (i % 3 == 0   ? 100
                                                   : i % 3 == 1 ? 95
                                                                : 800)
                                                : (coup->winner == "tie" ? 0 : -100);
        EXPECT_NEAR(game.personal_cash - 100, net, 1e-9);
        longest = std::max<int>(longest, static_cast<int>(coup->player.size() + coup->banker.size()));
    }
    // Both sides must have drawn at least once, or the table above would have been tested only in
    // part.
    EXPECT_EQ(longest, 6);
    // Card numbers above 13 are named as a king, so a bad value still gives a readable name.
    EXPECT_EQ(bacc_card_name(1, 'S') + bacc_card_name(10, 'H') + bacc_card_name(13, 'D') + bacc_card_name(99, 'C'),
              "AS10HKDKC");
}

TEST(RaceBook, keeps_the_house_its_share) {
    Game game = founded();
    for (int i = 0; i < 1'000; ++i) {
        const RaceCard& card = race_card(game, -1);
        std::vector<double> strengths;
        for (const RaceHorse& horse : card.horses) strengths.push_back(horse.strength);
        // All luck there is, in small steps.
        constexpr int STEPS = 2'000;
        std::array<double, 6> chances{};
        // The luck is not drawn but stepped evenly through 0 to 1, taking the middle of each step.
        // The share of steps that a horse wins is then its chance, free of random noise.
        for (int step = 0; step < STEPS; ++step) chances[_race_place(strengths, (step + 0.5) / STEPS)] += 1.0 / STEPS;
        std::set<std::string_view> names;
        for (size_t at = 0; at < 6; ++at) {
            const RaceHorse& horse = card.horses[at];
            names.insert(horse.name);
            // Chance times odds is what a bet returns on average, here 88 cents per dollar. A
            // horse with a chance of 0.25 would be worth 3.52 and is quoted at 3.5, giving 0.875.
            ASSERT_NEAR(chances[at] * horse.odds, 0.88, 0.02) << "but for the rounding of the odds";
            ASSERT_NEAR(std::remainder(horse.odds, 0.1), 0, 1e-9);
            ASSERT_FALSE(horse.yours);
        }
        ASSERT_EQ(names.size(), 6u);
        game.personal_cash = 100;
        const RaceCard* run = race_run(game, 100, i % 6);
        ASSERT_TRUE(run);
        ASSERT_EQ(std::set<int>(run->order.begin(), run->order.end()).size(), 6u);
        // The whole pocket is staked and the odds include the stake, so it ends at 100 × odds or
        // at nothing.
        ASSERT_NEAR(game.personal_cash, run->order[0] == i % 6 ? 100 * run->horses[i % 6u].odds : 0, 1e-9);
        game.personal_cash = 100;
        // Money is put back first, so that the refusal can only come from the card having been
        // run.
        ASSERT_FALSE(race_run(game, 100, 0)) << "a card runs once";
    }

    // An own racehorse takes the last of the six places on the next card.
    game.luxuries.push_back({.id = "racehorse"});
    EXPECT_EQ(race_card(game, -1).horses[5].name, "Your Racehorse");
}

TEST(HouseGames, refuse_what_the_pocket_does_not_hold) {
    Game game = founded();
    struct Case {
        double bet;
        double pocket;
        double stake;
    };
    // Zero, negative, NaN and infinite bets are refused, as is any bet from an empty or negative
    // pocket. 1e300 is absurd but finite, so it is cut to the 100 at hand.
    for (const Case& c : {Case{0, 100, 0}, Case{-5, 100, 0}, Case{50, 0, 0}, Case{50, -100, 0}, Case{-50, -100, 0},
                          Case{std::nan(""), 100, 0}, Case{INF, 100, 0}, Case{1e300, 100, 100}, Case{40, 100, 40}}) {
        // Hands opened by the previous case are cleared before the pocket is set, or their stakes
        // would be taken from the new one.
        forfeit_bj(game);
        forfeit_poker(game);
        game.personal_cash = c.pocket;
        // Serves all five games, whose results all convert to bool and carry a bet. The game has
        // already been played when this runs, as its call is an argument.
        const auto check = [&](const char* name, const auto& hand) {
            EXPECT_EQ(bool(hand), c.stake > 0) << name << " for " << c.bet << " of " << c.pocket;
            EXPECT_EQ(hand ? hand->bet : 0, c.stake) << name;
            // A refusal must cost nothing.
            if (!hand) {
                EXPECT_EQ(game.personal_cash, c.pocket) << name;
            }
            // Refilled so that the next game in the row starts from the same pocket.
            game.personal_cash = c.pocket;
        };
        // A race can be run only on a card that has been drawn up.
        race_card(game, -1);
        check("roulette", roulette(game, -1, "red", c.bet));
        check("blackjack", bj_start(game, -1, c.bet));
        check("baccarat", baccarat(game, -1, "tie", c.bet));
        check("race", race_run(game, c.bet, 0));
        check("poker", poker_start(game, -1, c.bet));
    }
    game.personal_cash = 100;
    EXPECT_FALSE(roulette(game, -1, "purple", 10));
    EXPECT_FALSE(baccarat(game, -1, "dealer", 10));
    race_card(game, -1);
    // The horses are numbered 0 to 5, so 6 is the first number past the end.
    for (const int pick : {-1, 6, 2'000'000'000}) EXPECT_FALSE(race_run(game, 10, pick));
    EXPECT_EQ(game.personal_cash, 100);
}

// A rival's house can lose its market value and no more. Here a bet at even money would win 1e10,
// but the payout stops at the firm's worth.
TEST(HouseGames, a_rival_pays_no_more_than_its_firm_is_worth) {
    Game game = founded();
    game.personal_cash = 1e12;
    Rival& firm = game.rivals[0];
    const double worth = house_limit(game, 0);
    EXPECT_NEAR(worth, firm.price * firm.shares, 1e-3);
    while (!roulette(game, -1, "red", 1e10, 0, 0)->won) {
        // The limit moves with house_pnl, so what the house took in a lost spin is wiped out to
        // keep the limit equal to worth.
        firm.house_pnl = 0;
        game.personal_cash = 1e12;
    }
    EXPECT_NEAR(firm.house_pnl, -worth, 1);
    EXPECT_NEAR(game.personal_cash, 1e12 + worth, 1);
    // After paying out its worth the house has nothing left to lose.
    EXPECT_NEAR(house_limit(game, 0), 0, 1);
}

// The player's share of the firm is taken off the limit, since that part of its value is already
// theirs. Holding 0.6 of the shares leaves 0.4 of the worth to win, and holding all of them leaves
// nothing.
TEST(HouseGames, nor_does_it_pay_the_player_with_their_own_money) {
    Game game = founded();
    Rival& firm = game.rivals[0];
    const double worth = rival_market_cap(firm);
    for (const double part : {0.0, 0.6, 1.0}) {
        firm.held = firm.shares * part;
        firm.house_pnl = 0;
        game.personal_cash = 0;
        _settle_bet(game, -1, 100, 1e12, 0);
        EXPECT_NEAR(game.personal_cash, worth * (1 - part), 1) << part;
        EXPECT_NEAR(firm.house_pnl, -worth * (1 - part), 1) << part;
    }
}

// An own casino can pay out its company's cash on top of the stake. With 40 million in hand, a bet
// of 100 million that should return 200 million returns 140 million.
TEST(HouseGames, an_own_casino_pays_what_its_company_has) {
    Game game = founded();
    const int casino = built(game, "casino").id;
    for (const double cash : {40e6, 0.0, -5e6}) {
        game.player().cash = cash;
        game.personal_cash = 1e9;
        EXPECT_EQ(_settle_bet(game, casino, 1e8, 2e8), 1e8 + std::max(cash, 0.0));
        // The cash is emptied but not driven below zero, and a company already in debt is left
        // with the same debt.
        EXPECT_EQ(game.player().cash, std::min(cash, 0.0));
        EXPECT_EQ(game.personal_cash, 1e9 + std::max(cash, 0.0));
    }
    // A hand can be over as soon as it is dealt, so new ones are started until one stays open.
    while (bj_start(game, casino, 1e6)->over) {
    }
    const double pocket = game.personal_cash;
    demolish(game, casino);
    forfeit_bj(game);
    // The stake of an open blackjack hand is still in the pocket. With the casino demolished no
    // house can claim it, so forfeiting takes nothing.
    EXPECT_EQ(game.personal_cash, pocket) << "nobody is left to win the stake";
}

TEST(HouseGames, nor_does_its_founder_at_the_card_tables) {
    Game game = founded();
    game.personal_cash = 1e13;
    Rival& firm = game.rivals[0];
    const double worth = house_limit(game, 0);
    double pocket = 0;
    do {
        // Each new try needs the firm's books and the pocket as they were, or earlier losses would
        // raise what can be won.
        firm.house_pnl = 0;
        // Without this a second game against the same founder could be refused, and the loop
        // relies on playing until the founder wins.
        game.table_cooldown.clear();
        pocket = game.personal_cash;
        ASSERT_TRUE(start_holdem(game, 0, 1e11));
        while (game.heads_up->outcome.empty()) holdem_act(game, game.heads_up->to_call > 0 ? "call" : "check");
    } while (game.heads_up->outcome != "won" && game.heads_up->outcome != "won_fold");
    // The amount shown to the player has to be the capped one, equal to what really moved.
    EXPECT_NEAR(game.heads_up->won, worth, 1);
    EXPECT_NEAR(firm.house_pnl, -worth, 1);
    EXPECT_NEAR(game.personal_cash, pocket + worth, 1);
}

TEST(HouseGames, a_hand_left_open_is_lost_before_the_next_one_is_dealt) {
    Game game = founded();
    game.personal_cash = 1'000;
    while (bj_start(game, -1, 100)->over) game.personal_cash = 1'000;
    // A bet of 0 opens no hand, yet the call still settles the one left open first: 1,000 - 100 =
    // 900. Video poker below does the same and leaves 800.
    bj_start(game, -1, 0);
    EXPECT_EQ(game.personal_cash, 900);
    poker_start(game, -1, 100);
    poker_start(game, -1, 0);
    EXPECT_EQ(game.personal_cash, 800);
}

TEST(VideoPoker, keeps_what_is_held_and_pays_the_table) {
    struct Case {
        const char* hand;
        const char* result;
        double pays;
    };
    for (const Case& c : {Case{"10S JS QS KS AS", "Royal flush", 250}, Case{"AH 2H 3H 4H 5H", "Straight flush", 50},
                          Case{"JS JH 4D 7C 8S", "Jacks or better", 1}, Case{"10S 10H 4D 7C 8S", "No pair", 0}}) {
        Game game = founded();
        game.personal_cash = 1'000;
        ASSERT_TRUE(poker_start(game, -1, 100, 0));
        // The dealt cards are replaced by known ones after the start, so the result depends on the
        // case alone.
        std::ranges::copy(to_cards(c.hand), game.poker->hand.begin());
        // The range is one too wide at both ends on purpose: -1 and 5 must be ignored, while 0 to
        // 4 hold all five cards.
        for (int card = -1; card <= 5; ++card) poker_toggle(game, card);
        const DrawHand* hand = poker_draw(game);
        EXPECT_EQ(hand->result, c.result);
        EXPECT_EQ(hand->deck.dealt, 5u) << "nothing was drawn";
        // pays is the full return, stake included. Jacks or better gives 900 + 100 = 1,000, which
        // is the stake back and no more.
        EXPECT_EQ(game.personal_cash, 900 + 100 * c.pays);
        EXPECT_EQ(game.rivals[0].house_pnl, 100 - 100 * c.pays);
        poker_toggle(game, 0);
        poker_draw(game);
        forfeit_poker(game);
        EXPECT_EQ(game.personal_cash, 900 + 100 * c.pays) << "a drawn hand moves no more money";
    }
    Game game = founded();
    const DrawHand* hand = poker_start(game, -1, 100);
    // A copy taken before the draw, to compare the new hand with.
    const auto deck = hand->deck.cards;
    poker_toggle(game, 1);
    poker_draw(game);
    // Only card 1 is held. The gaps are filled from left to right with the next cards of the deck,
    // 5 to 8, and the held card keeps its place.
    const std::array after = {deck[5], deck[1], deck[6], deck[7], deck[8]};
    EXPECT_EQ(hand->hand, after);
}

// A hand of each kind against the first rival, 1,000 on each.
void open_hands(Game& game) {
    game.personal_cash = 1e9;
    // Deals again until a hand stays open, as one that is settled at once would leave no stake to
    // test.
    do bj_start(game, -1, 1'000, 0);
    while (game.bj->over);
    poker_start(game, -1, 1'000, 0);
    start_holdem(game, 0, 1'000);
    table_start(game, 1e6, 500, 2);
    table_deal(game);
    // Brings the founder's share of the pot to exactly 1,000, whatever the deal has put in. The
    // difference leaves the stack before total is overwritten, so no chips appear or vanish.
    game.table->seats[0].stack -= 1'000 - game.table->seats[0].total;
    game.table->seats[0].total = 1'000;
    // Wipes out what the repeated blackjack deals won or lost. One stake of 1,000 and the table's
    // buy-in of a million are already out of the pocket; the total with them is 1e9.
    game.personal_cash = 1e9 - 1'000 - 1e6;
}

TEST(HouseGames, stakes_come_back_when_the_house_collapses) {
    Game game = founded();
    open_hands(game);
    // Copied first, because the rival is gone from the list after the tick.
    const std::string name = game.rivals[0].name;
    // A firm of no size and great age is one that the lifecycle step removes.
    game.rivals[0].size = 0;
    game.rivals[0].age = 1'000;
    _tick_rival_lifecycle(game);
    ASSERT_FALSE(rival_by_name(game, name));
    EXPECT_FALSE(game.bj || game.poker || game.heads_up || game.table);
    // Stakes and buy-in are all returned, so the founder is back at the full 1e9.
    EXPECT_NEAR(game.personal_cash, 1e9, 1);
}

// Unlike a collapse, both of these take the stakes: four hands at 1,000 each. The rest of the
// table's buy-in comes back, and the news names the sum.
TEST(HouseGames, a_takeover_and_a_save_settle_open_hands_and_say_so) {
    for (const bool save : {false, true}) {
        Game game = founded();
        open_hands(game);
        std::string told;
        const Connection hears = game.news.connect([&](const std::string& text) { told += text; });
        if (save) {
            // No slot is active, so the save itself fails; the hands must be settled all the same.
            game.active_slot = -1;
            EXPECT_FALSE(save_game(game));
        } else {
            _absorb_rival(game, game.rivals[0].name, 0);
        }
        EXPECT_FALSE(game.bj || game.poker || game.heads_up || game.table);
        EXPECT_NEAR(game.personal_cash, 1e9 - 4'000, 1);
        EXPECT_NE(told.find("$4,000 stayed on the table"), std::string::npos) << told;
    }
}

TEST(HouseGames, a_hand_left_open_loses_its_stake_to_its_house) {
    Game game = founded();
    game.personal_cash = 1'000;
    do bj_start(game, -1, 100, 1);
    while (game.bj->over);
    // Deals that ended at once may have moved money, so the pocket and both houses are set to
    // known figures before the second hand.
    game.personal_cash = 1'000;
    game.rivals[1].house_pnl = game.rivals[2].house_pnl = 0;
    poker_start(game, -1, 200, 2);
    // A firm above them leaves: the hands follow their houses down the list.
    _release_rival_plots(game, 0);
    // Shifts the stored house numbers above the leaving firm down by one, 1 to 0 and 2 to 1, to
    // match the erase that follows. Without it the hands would point at the wrong firms.
    _reindex_rival_refs(game, 0);
    game.rivals.erase(game.rivals.begin());
    EXPECT_EQ(game.bj->rival, 0);
    EXPECT_EQ(game.poker->rival, 1);
    game.active_slot = -1;
    EXPECT_FALSE(save_game(game)); // settles them, slot or no slot
    EXPECT_FALSE(game.bj || game.poker);
    // 1,000 - 100 - 200 = 700, and each stake goes to the firm that dealt the hand, found at its
    // new place.
    EXPECT_EQ(game.personal_cash, 700);
    EXPECT_EQ(game.rivals[0].house_pnl, 100);
    EXPECT_EQ(game.rivals[1].house_pnl, 200);
}

} // namespace
} // namespace quorvane
