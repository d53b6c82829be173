/*
 * Plays the casino page through its buttons and compares what it shows with the state of the game.
 * The simulation settles a round at the tap, while the page reveals it over many frames; much of
 * the code here is about that interval: which sums, buttons and refreshes have to wait, and that a
 * round is staked and counted once. CasinoTest picks the rival that runs a casino and opens either
 * its house or one of the player's own. Tests then press, run frames until the reveal is over, and
 * read the purse, the visit's totals and the last result.
 */
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "business.h"
#include "simulation/casino/race_book.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/format.h"
#include "ui/casino/card_face.h"
#include "ui/casino/race_strip.h"

#include <array>

namespace quorvane {
namespace {

class CasinoTest : public BusinessTest {
  protected:
    int house = 0; // the rival whose casino it is
    CasinoScreen* page = nullptr;

    void SetUp() override {
        BusinessTest::SetUp();
        game.personal_cash = 1e9;
        // Needs a rival of kind "casino": without one this is the size of the list, and firm()
        // would read past its end.
        house = static_cast<int>(std::ranges::find(game.rivals, "casino", &Rival::kind) - game.rivals.begin());
    }
    // The -1 stands where visit_own gives a unit's id, since this house belongs to a rival.
    void visit_rival() { page = show<CasinoScreen>(-1, house); }
    void visit_own(const Unit& unit) { page = show<CasinoScreen>(unit.id); }
    Rival& firm() { return game.rivals[static_cast<size_t>(house)]; }

    // Whoever wins, the sum across the table stays.
    double on_the_table() { return game.personal_cash + firm().house_pnl; }

    // As somebody who waits to see what comes of it.
    bool play(std::string_view move) {
        // False when there is no such button, so a caller may try a move that the hand no longer
        // allows. The 360 frames let the reveal end before anything is read.
        const bool found = press_first(move);
        frames(60 * 6);
        return found;
    }
};

TEST_F(CasinoTest, every_game_is_played_by_its_buttons_and_no_dollar_is_lost) {
    visit_rival();
    const double before = on_the_table();
    for (int spin = 0; spin < 20; ++spin) EXPECT_TRUE(play("Spin"));
    EXPECT_EQ(page->visit.spins, 20);
    press("Roulette");
    for (const char* bet : {"BLACK", "17", "25-36", "0"}) {
        press(bet);
        EXPECT_TRUE(play("Spin the wheel"));
        EXPECT_EQ(std::get<RouletteShown>(page->last).bet, page->bet);
    }
    press("Blackjack");
    for (int hand = 0; hand < 10; ++hand) {
        EXPECT_TRUE(play("Deal"));
        // Neither result is checked: a natural leaves nothing to hit, and a hand that went over 21
        // nothing to stand on.
        play("Hit");
        play("Stand");
        press("Deal again");
    }
    press("Baccarat");
    press("Tie  ·  8:1");
    EXPECT_TRUE(play("Deal"));
    press("Poker");
    EXPECT_TRUE(play("Deal"));
    // One deal before the loop and one at the end of each turn make six hands for five draws, so
    // the last lies open when the page is left.
    for (int draw = 0; draw < 5; ++draw) {
        EXPECT_TRUE(play("Draw"));
        EXPECT_TRUE(play("Deal again"));
    }
    // Slots, roulette, blackjack, baccarat and poker in that order. The sixth poker hand is open
    // and does not count yet.
    EXPECT_EQ(page->visit.spins, 20 + 4 + 10 + 1 + 5);
    EXPECT_NEAR(on_the_table(), before, 1e-3);
    EXPECT_NEAR(game.personal_cash, 1e9 + page->visit.returned - page->visit.staked, 1e-3);

    // The hand just dealt stays with the house.
    const double pocket = game.personal_cash;
    shell.pop_screen();
    frames();
    EXPECT_FALSE(game.poker);
    // Leaving ends the open hand and takes its stake of 50,000, which the purse still held until
    // now. The house gains the same, so the sum across the table stays.
    EXPECT_DOUBLE_EQ(game.personal_cash, pocket - 50'000);
    EXPECT_NEAR(on_the_table(), before, 1e-3);
}

TEST_F(CasinoTest, every_stake_lies_on_what_was_chosen) {
    visit_rival();
    press("Roulette");
    // The copy carries the state that the next number comes from, so a spin played on it foretells
    // the real one and leaves the game as it was.
    Game ahead = game;
    const int number = roulette(ahead, -1, "red", page->bet, 0, house)->number; // the wheel's next one
    press(std::to_string(number));
    EXPECT_TRUE(play("Spin the wheel"));
    // The payout is 36 times the stake of 50,000, so 1.8 million.
    EXPECT_EQ(std::get<RouletteShown>(page->last).payout, 36 * 50e3) << number;
    for (const RouletteBet& field : ROULETTE_BETS) {
        if (field.key == "straight") continue;
        press(upper(field.name));
        for (int spin = 0; spin < 8; ++spin) {
            EXPECT_TRUE(play("Spin the wheel"));
            const auto& shown = std::get<RouletteShown>(page->last);
            EXPECT_EQ(shown.won, _roulette_wins(field.key, shown.number, 0)) << field.name << ": " << shown.number;
        }
    }
    press("Slots");
    press("High roller");
    // A grid that both machines price alike, such as a loss on both, does not show which of them
    // was played. The loop goes on until the two prices differ, for 200 spins at most.
    bool told = false; // by a win that the other machine pays otherwise
    for (int spin = 0; spin < 200 && !told; ++spin) {
        EXPECT_TRUE(play("Spin"));
        const auto& shown = std::get<SpinResult>(page->last);
        const double own = _price_grid(shown.grid, "highroller", shown.bet).payout;
        EXPECT_EQ(shown.payout, own);
        told = own != _price_grid(shown.grid, "slots", shown.bet).payout;
    }
    EXPECT_TRUE(told);
    press("Baccarat");
    for (const BaccaratSide& side : BACCARAT_SIDES) {
        press(fill("%s  ·  %d:%d", side.name, side.wins, side.of));
        EXPECT_TRUE(play("Deal"));
        EXPECT_EQ(std::get<BaccaratResult>(page->last).side, side.id);
    }
    press("Racing");
    // The third horse on the card, so the pick below has to be 2 and not the first one by default.
    EXPECT_TRUE(press_first(game.race->horses[2].name));
    EXPECT_TRUE(press_first("They're off!"));
    EXPECT_EQ(game.race->pick, 2);
}

TEST_F(CasinoTest, whoever_taps_in_haste_or_turns_away_stakes_once) {
    visit_rival();
    const double purse = game.personal_cash;
    // True while the page holds back money from what it shows, or is still revealing a round.
    const auto hidden = [this] { return page->unseen_pay() != UnseenPay() || page->revealing(); };
    EXPECT_TRUE(press_first("Spin"));
    // This tap follows at once and changes nothing: the round stays hidden. The one after 40
    // frames ends the reveal, and neither stakes again.
    press_first("Spin");
    EXPECT_TRUE(hidden());
    frames(40);
    press_first("Spin");
    EXPECT_FALSE(hidden()) << "the next tap jumps to the end";
    EXPECT_EQ(page->visit.spins, 1);
    EXPECT_EQ(game.personal_cash, purse + page->visit.returned - page->visit.staked);

    press("Racing");
    EXPECT_TRUE(press_first("They're off!"));
    EXPECT_TRUE(says("YOUR SESSION")) << "what was seen stays";
    // Covering the page ends the reveal at once, so the race is counted, as the second round, when
    // the page is back on top.
    shell.push_screen(make<Page>(shell));
    EXPECT_FALSE(hidden()) << "other pages show every purse as it is";
    shell.pop_screen();
    frames();
    EXPECT_TRUE(button("Fresh card"));
    EXPECT_EQ(page->visit.spins, 2);

    press("Fresh card");
    frames(30);
    // Presses the button itself and runs no frames, so that two taps can fall between the same two
    // frames.
    const auto tap = [this](std::string_view start) {
        for (Button* found : all_of<Button>(*page))
            if (found->text().starts_with(start)) return found->press();
    };
    tap("They're off!");
    tap("Roulette"); // before the next frame
    EXPECT_FALSE(hidden());
    EXPECT_EQ(page->visit.spins, 3);
}

TEST_F(CasinoTest, a_race_is_recorded_once_when_the_winner_is_known) {
    visit_rival();
    press("Racing");
    EXPECT_TRUE(press_first("They're off!"));
    EXPECT_FALSE(button("Fresh card"));
    frames(60);
    // The refresh falls into the running race and must neither count it nor start it again.
    page->refresh(); // a month passes
    EXPECT_EQ(page->visit.spins, 0);
    frames(300);
    EXPECT_EQ(page->visit.spins, 1);
    press("Fresh card");
    EXPECT_FALSE(game.race->run);
    EXPECT_EQ(page->visit.spins, 1);
}

// The order is fixed once race_run returns; the strip only decides how the horses get there. At
// 1.5 seconds the leader may be anyone, at 2.8 it has to be the winner.
TEST_F(CasinoTest, who_leads_a_race_before_the_home_stretch_wins_no_oftener_than_any_other) {
    constexpr int RACES = 600;
    visit_rival();
    int held = 0;
    for (int race = 0; race < RACES; ++race) {
        race_card(game, -1);
        ASSERT_TRUE(race_run(game, 1, 0, house));
        const RaceStrip* strip = page->body->add<RaceStrip>(*page, *game.race);
        const auto leader_at = [strip](double seconds) {
            int leader = 0;
            // Horses that are level leave the lead with the lower index.
            for (int horse = 1; horse < 6; ++horse)
                if (strip->way(horse, seconds) > strip->way(leader, seconds)) leader = horse;
            return leader;
        };
        held += leader_at(1.5) == game.race->order.front();
        EXPECT_EQ(leader_at(2.8), game.race->order.front());
    }
    // With six horses, an early leader that tells nothing wins about one race in six, 100 of 600.
    // The limit of 150 leaves room for chance.
    EXPECT_LT(held, RACES / 4);
}

TEST_F(CasinoTest, a_pair_too_low_to_pay_is_named) {
    visit_rival();
    press("Poker");
    EXPECT_TRUE(play("Deal"));
    // The card's face lies directly in its button, so the parent of the third face is what holds
    // the third card.
    static_cast<Button*>(all_of<CardFace>(*page)[2]->parent())->press();
    EXPECT_EQ(game.poker->hold, (std::array{false, false, true, false, false}));
    std::ranges::copy(to_cards("10S 10H 4D 7C 8S"), game.poker->hand.begin());
    // With all five held the draw replaces none, and the pair of tens put into the hand is what
    // gets judged.
    game.poker->hold.fill(true);
    EXPECT_TRUE(play("Draw"));
    EXPECT_TRUE(says("Pair of Tens"));
}

TEST_F(CasinoTest, a_house_offers_what_its_floors_do) {
    struct Case {
        std::vector<std::string_view> floors;
        std::vector<std::string_view> games;
    };
    Unit& unit = add_unit("casino");
    for (const Case& c : {Case{{}, {}}, Case{{"tables"}, {"roulette", "blackjack", "baccarat", "poker"}},
                          Case{{"slots", "highroller"}, {"slots", "racing"}}}) {
        // One unit serves all the cases, so the slots beyond a case's floors are set too, or they
        // would keep those of the case before.
        for (size_t slot = 0; slot < unit.slots.size(); ++slot)
            unit.slots[slot].product.set(game.products, slot < c.floors.size() ? c.floors[slot] : "");
        visit_own(unit);
        EXPECT_EQ(page->_available(), c.games);
        EXPECT_EQ(says("Nothing open yet"), c.games.empty());
        // With no game on offer the page falls back to slots; otherwise it opens on the first one
        // offered.
        EXPECT_EQ(page->shown_game, c.games.empty() ? "slots" : c.games.front());
        EXPECT_EQ(button("High roller") != nullptr, c.floors.size() == 2);
    }
    // Relies on the last case, whose page is still open and has the high roller floor.
    press("High roller");
    EXPECT_EQ(page->bet, 1e6);
    press("Normal stakes");
    EXPECT_EQ(page->bet, 50e3);
}

TEST_F(CasinoTest, stakes_go_from_the_minimum_to_the_whole_purse) {
    game.personal_cash = 30e3;
    visit_rival();
    // A purse of 30,000 is below the least stake of 50,000.
    EXPECT_TRUE(button("Not enough personal cash")->disabled());
    game.personal_cash = 10e6;
    page->refresh();
    for (const auto& [chip, bet] : {std::pair{"1%", 100e3}, std::pair{"10%", 1e6}, std::pair{"All in", 10e6}}) {
        press(chip);
        EXPECT_EQ(page->bet, bet);
    }
    // One step down from 10 million is 500,000 here.
    press("−");
    EXPECT_EQ(page->bet, 9.5e6);
}

TEST_F(CasinoTest, after_a_loss_half_is_half_of_what_is_left) {
    game.personal_cash = 16e6;
    visit_rival();
    press("Racing"); // most picks lose, and none returns its stake
    // Whether it was lost.
    const auto race = [this] {
        const double purse = game.personal_cash;
        EXPECT_TRUE(press_first("They're off!"));
        EXPECT_EQ(page->bet, game.race->bet) << "nothing tells how it ends";
        frames(60 * 8);
        press_first("Fresh card");
        return game.personal_cash < purse;
    };
    press("Half");
    int lost = 0;
    // Six losses in a row stake 8, 4, 2, 1, 0.5 and 0.25 million and leave 250,000, whose half of
    // 125,000 is still above the least stake of 50,000. After a win the stake stays as it was, so
    // the purse is never smaller than that.
    for (int run = 0; run < 50 && lost < 6; ++run) { // then half is still more than the least stake
        const double bet = page->bet;
        lost += race();
        EXPECT_EQ(page->bet, std::min(bet, game.personal_cash / 2)) << "and never rises by itself";
    }
    EXPECT_EQ(lost, 6);

    // One step off "All in" gives 9.5 million, a sum no chip stands for. A loss leaves 500,000,
    // yet the sum is kept and the button says that it is too much. The purse is filled again
    // before each try, until a race is lost.
    for (int run = 0; run < 20; ++run) {
        game.personal_cash = 10e6;
        press("All in");
        press("−");
        if (race()) break;
    }
    EXPECT_EQ(page->bet, 9.5e6) << "a sum of one's own stays";
    EXPECT_TRUE(button("Not enough personal cash"));
}

TEST_F(CasinoTest, the_sums_below_the_reels_belong_to_one_spin) {
    // The text of the label that follows the caption, or nothing when the caption is missing or is
    // the last label.
    const auto below = [this](std::string_view caption) {
        const auto labels = all_of<Label>(*shell.content);
        const auto found = std::ranges::find(labels, caption, [](Label* label) { return label->text(); });
        return std::distance(found, labels.end()) > 1 ? (*std::next(found))->text() : "";
    };
    const auto tells_a_spin = [this] { return says("Nothing.") || says(" paid."); };
    visit_rival();
    press("10%");
    // Both have to be seen: a win, so that TOTAL WIN has something to clear, and a loss, after
    // which 10% of the smaller purse is a smaller stake.
    bool won = false, fell = false;
    for (int spin = 0; spin < 40 && !(won && fell); ++spin) {
        const double staked = page->bet;
        ASSERT_TRUE(play("Spin"));
        EXPECT_EQ(below("TOTAL BET"), fmt_money_short(staked));
        EXPECT_TRUE(tells_a_spin());
        won = won || std::get<SpinResult>(page->last).payout > 0;
        fell = fell || page->bet < staked;
        // The second press goes back to 10%, the stake the page already had after the spin. The
        // sums must still be cleared, so comparing stakes alone would not do.
        for (const char* another : {"−", "10%"}) { // also when the first stake is chosen again
            press(another);
            EXPECT_EQ(below("TOTAL BET"), fmt_money_short(page->bet));
            EXPECT_EQ(below("TOTAL WIN"), "$0");
            EXPECT_FALSE(tells_a_spin() || says("Line "));
        }
    }
    EXPECT_TRUE(won && fell) << "the next stake falls below the last after a loss";
}

TEST_F(CasinoTest, a_house_that_cannot_pay_a_win_says_so_and_takes_no_stake) {
    visit_rival();
    // The player now owns every share of the house.
    firm().held = firm().shares;
    page->refresh();
    EXPECT_TRUE(button("Nothing to win: this house is all yours")->disabled());
    Unit& unit = add_unit("casino");
    unit.slots[0].product.set(game.products, "slots");
    visit_own(unit);
    EXPECT_TRUE(press_first("Spin"));
    // Emptied after the tap, so the spin is already under way; the warning is looked for once it
    // is over.
    game.player().cash = 0;
    frames(60 * 8);
    page->refresh();
    EXPECT_TRUE(button("Your company has no cash to pay a win")->disabled());
}

TEST_F(CasinoTest, what_is_staked_on_cards_is_not_played_at_another_table) {
    visit_rival();
    press("Poker");
    press("All in");
    EXPECT_TRUE(press_first("Deal"));
    frames(60);
    // Both ways to a founder's table are shut: the one button says why, and the other stays but is
    // disabled.
    const auto waits = [this] {
        return button("Finish your hand first") && button("Finish your hand first")->disabled() &&
               button("Play heads-up")->disabled();
    };
    EXPECT_TRUE(waits());
    EXPECT_TRUE(press_first("Draw"));
    EXPECT_TRUE(waits()) << "until the hand is told";
    frames(60 * 6);
    EXPECT_TRUE(button("Sit at the table") && !button("Play heads-up")->disabled());
}

TEST_F(CasinoTest, each_founder_is_met_by_their_own_button) {
    visit_rival();
    // The last button belongs to the last rival, so a page that opened the same founder for all of
    // them would be found out.
    ASSERT_TRUE(press_last("Play heads-up"));
    EXPECT_TRUE(says(game.rivals.back().ceo));
    EXPECT_FALSE(says(game.rivals.front().ceo));
}

TEST_F(CasinoTest, a_founder_who_has_played_this_month_says_when_to_come_back) {
    // The wait is kept under the founder's name and ends at a month counted from the start of the
    // run, here the next one.
    game.table_cooldown[game.rivals.front().name] = game.months_elapsed + 1;
    visit_rival();
    press("Play heads-up");
    frames();
    EXPECT_TRUE(says("Come back in 1 month."));
}

TEST_F(CasinoTest, a_natural_is_not_told_before_it_is_dealt) {
    visit_rival();
    press("Blackjack");
    for (int deals = 0; deals < 200; ++deals) {
        const double purse = game.personal_cash;
        ASSERT_TRUE(press_first("Deal"));
        // A hand that goes on after the deal is no natural. It is stood on and cleared away so
        // that another can be dealt.
        if (!game.bj->over) {
            frames(30);
            EXPECT_TRUE(play("Stand"));
            press("Deal again");
            continue;
        }
        EXPECT_TRUE(button("Hit") && !button("Deal again"));
        // The purse already has the result. Less the part not yet shown, it is what it was before
        // the deal.
        EXPECT_EQ(game.personal_cash - page->unseen_pay().to_founder, purse);
        frames(60 * 8);
        EXPECT_TRUE(!button("Hit") && button("Deal again"));
        return;
    }
    FAIL() << "no natural in 200 deals";
}

TEST_F(CasinoTest, a_guest_stays_with_the_same_house_until_it_closes) {
    visit_rival();
    const std::string name = firm().name;
    Page* below = shell.stack.front();
    for (const bool covered : {false, true}) {
        if (covered) shell.push_screen(make<Page>(shell));
        // First another rival goes, and the page has to follow its house to a new position. Then
        // the house itself goes, while the page is covered.
        const int gone = covered ? rival_position(game, name) : 0;
        ASSERT_TRUE(covered || gone != house);
        // Called while the list is still whole, so that positions kept elsewhere in the game fit
        // it once the rival is erased.
        _reindex_rival_refs(game, gone);
        game.rivals.erase(game.rivals.begin() + gone);
        page->refresh();
        if (!covered) {
            EXPECT_EQ(game.rivals[static_cast<size_t>(page->rival_index)].name, name);
            EXPECT_TRUE(press_first("Spin"));
            // The fixture's house still holds the old position here, so the page's own index is
            // used.
            EXPECT_NE(game.rivals[static_cast<size_t>(page->rival_index)].house_pnl, 0);
        }
    }
    // The page at the bottom, the casino and the one that covers it. Once uncovered, the casino
    // leaves by itself.
    ASSERT_EQ(shell.stack.size(), 3u) << "a covered page removes nobody";
    shell.pop_screen();
    EXPECT_EQ(shell.stack.back(), below);
}

TEST_F(CasinoTest, beside_the_table_every_round_goes_on_where_it_began) {
    struct Case {
        const char* game;
        const char* start;
        std::vector<const char*> moves; // the last one ends the round
    };
    // Takes the first visible button whose text starts so; "Deal" therefore also finds "Deal
    // again" when the round is over.
    const auto place = [this](std::string_view start) {
        for (const Button* shown : all_of<Button>(*shell.content))
            if (shown->visible_in_tree() && shown->text().starts_with(start)) return shown->global_rect();
        ADD_FAILURE() << "No button says \"" << start << "\"";
        return Rect();
    };
    stage.set_size({2276, 1280});
    visit_rival();
    ASSERT_TRUE(page->two_columns());
    for (const Case& c : {Case{"Slots", "Spin", {}}, Case{"Roulette", "Spin the wheel", {}},
                          Case{"Blackjack", "Deal", {"Hit", "Stand"}}, Case{"Baccarat", "Deal", {}},
                          Case{"Poker", "Deal", {"Draw"}}, Case{"Racing", "They're off!", {"Fresh card"}}}) {
        SCOPED_TRACE(c.game);
        press(c.game);
        const Rect start = place(c.start);
        EXPECT_LT(start.bottom(), 1140) << "below the window's edge";
        const int played = page->visit.spins;
        EXPECT_TRUE(press_first(c.start));
        // "Fresh card" appears only when the race has been run.
        if (c.start == std::string_view("They're off!")) frames(60 * 8);
        for (const char* move : c.moves) {
            EXPECT_EQ(place(move).y, start.y) << move;
            EXPECT_EQ(place(move).h, start.h) << move;
        }
        frames(30);
        // Only the last move is pressed. The ones before it, such as "Hit", are just measured.
        if (!c.moves.empty()) press(c.moves.back());
        frames(60 * 8);
        EXPECT_EQ(place(c.start).y, start.y) << "after the round";
        EXPECT_EQ(page->visit.spins, played + 1);
        EXPECT_EQ(page->scroller->offset(), 0);
    }
}

// The dealer's cards lie still at the tap on "Stand", however many will follow, and none ends below the stake's card.
TEST_F(CasinoTest, a_blackjack_hand_has_room_in_every_wide_window) {
    for (const Vec2 window : {Vec2{1707, 1280}, {2048, 1152}, {2276, 1280}, {2276, 1140}, {2987, 1280}, {3840, 1600}}) {
        SCOPED_TRACE(window.x);
        stage.set_size(window);
        visit_rival();
        ASSERT_TRUE(page->two_columns());
        press("Blackjack");
        // A hand that is over at the deal has no "Stand" to press, so another is dealt.
        do {
            press_first("Deal");
            frames(60 * 3);
        } while (game.bj->over);
        const auto left_edges = [this] {
            std::vector<double> edges;
            for (const CardFace* card : all_of<CardFace>(*page)) edges.push_back(card->global_rect().x);
            return edges;
        };
        const std::vector<double> before = left_edges(); // the dealer's open card, and the founder's two
        BlackjackHand& hand = *game.bj;
        // The dealer is given 2 and 2, and the cards to come are 3, 2, 3 and 9. That makes 4, 7,
        // 9, 12 and then 21: six cards, the last drawn at 12 and none too many.
        hand.dealer = {hand.dealer.front(), to_cards("2S").front()};
        hand.dealer.front() = to_cards("2H").front();
        // The shoe is dealt from its end, where left counts the cards still in it: the next card
        // is at left - 1, the one after it at left - 2.
        for (size_t next = 1; const Card card : to_cards("3S 2D 3H 9C")) hand.shoe[hand.left - next++] = card;
        press("Stand");
        frames(1);
        std::vector<double> after = left_edges();
        // The dealer's six come first, then the founder's two, so the founder's first card moves
        // from index 1 to index 6.
        ASSERT_EQ(after.size(), 6u + 2u);
        EXPECT_EQ(after[0], before[0]);
        EXPECT_EQ(after[6], before[1]);
        // "Hit" is still there during the reveal, and its left edge marks where the stake's card
        // begins.
        const double stake = button("Hit")->global_rect().x;
        for (const CardFace* card : all_of<CardFace>(*page)) EXPECT_LT(card->global_rect().right(), stake);
        frames(60 * 5);
    }
}

TEST_F(CasinoTest, a_month_that_ends_waits_until_the_reels_stand) {
    visit_rival();
    EXPECT_TRUE(press_first("Spin"));
    // The last child of the body holds the reels. A refresh that rebuilt the page now would put
    // another object there, as the one put off until the end does.
    const Control* reels = page->body->child(page->body->child_count() - 1);
    page->refresh();
    EXPECT_EQ(page->body->child(page->body->child_count() - 1), reels);
    frames(60 * 8);
    EXPECT_NE(page->body->child(page->body->child_count() - 1), reels);
}

} // namespace
} // namespace quorvane
