// What is open while the founder trades or gambles, and never saved: the trading session, the product launch, the hands
// and the tables. An absent record means that none is open.
#pragma once

#include "simulation/state/cards.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct TradingSession {
    int serial = 0;            // no other session of the program has it
    std::string kind = "coin"; // or "stock"
    std::string purse = "personal";
    std::string coin;
    std::string stock; // the rival's name
    std::vector<double> path;
    int step = 0;
    double held = 0;
    double opening_held = 0;
    double opening_cash = 0;
    double opening_price = 0;
    double opening_gains = 0; // of the founder's tax year
    double cost = 0;
    int trades = 0;
    double fees = 0;
    bool acted = false;
};

// What a split of a product's launch budget promises.
struct LaunchForecast {
    double share = 0; // of the product's market
    double brand = 0;
    double tech = 0;
    double price = 0; // on the shelves
    double monthly = 0;
    double quarter = 0;
    double budget = 0;
    double payback = 0; // months
};
struct ProductLaunch {
    std::string pid;
    LaunchForecast plan;
    int placed = 0; // shops
    int started = 0;
};

inline constexpr size_t BJ_DECKS = 6;

struct BlackjackHand {
    int unit = -1;
    int rival = -1;
    double bet = 0;
    bool over = false;
    std::string_view outcome; // "blackjack", "win", "push", "lose" or "bust"
    std::vector<Card> player;
    std::vector<Card> dealer;
    double payout = 0;
    std::array<Card, BJ_DECKS * 52> shoe{}; // dealt from the end
    size_t left = 0;
    bool sess = false; // the casino's page has recorded the hand
};

// Video poker.
struct DrawHand {
    int unit = -1;
    int rival = -1;
    double bet = 0;
    std::array<Card, 5> hand{};
    Deck deck;
    std::array<bool, 5> hold{};
    bool drawn = false;
    bool over = false;
    double payout = 0;
    std::string_view result; // the name and the key of the row that paid
    std::string_view key;
};

struct RaceHorse {
    std::string_view name;
    double strength = 1;
    double odds = 0; // what a win returns of the stake
    bool yours = false;
};
struct RaceCard {
    int unit = -1;
    std::array<RaceHorse, 6> horses{};
    bool run = false;
    std::array<int, 6> order{}; // the winner first
    double bet = 0;
    double payout = 0;
    int pick = 0;
    bool sess = false; // the casino's page has recorded the race
};

// One hand of hold'em between the founder and a rival's.
struct HeadsUpHand {
    int rival = -1;
    std::string name; // the firm's
    std::string ceo;
    std::string_view style;
    double ante = 0;
    double pot = 0;
    std::array<Card, 2> mine{};
    std::array<Card, 2> theirs{};
    std::vector<Card> board;
    Deck deck;
    std::string_view street = "preflop";
    double to_call = 0;
    double my_street = 0;
    double their_street = 0;
    double staked = 0;   // by the founder, in the whole hand
    bool all_in = false; // the purse's last dollar went into this hand
    int raises = 0;      // on this street
    std::vector<std::string> log;
    std::string_view outcome; // "folded", "won_fold", "won", "lost" or "split"
    double won = 0;           // net
    bool revealed = false;
    std::optional<BestHand> my_hand; // after a showdown
    std::optional<BestHand> their_hand;
};

struct TableSeat {
    int rival = -1; // the founder has none
    std::string name;
    std::string firm;
    std::string_view style;
    double stack = 0;
    std::array<Card, 2> hole{};
    bool live = false; // dealt in and not folded
    bool allin = false;
    double bet = 0;   // on this street
    double total = 0; // in this hand
    bool acted = false;
    std::string_view last; // the action that the table shows
    bool busted = false;
    std::optional<BestHand> shown; // after a showdown
};
struct TableResult {
    std::vector<int> winners; // seats
    std::vector<double> paid; // to each winner, after a showdown
    double pot = 0;
    bool showdown = false;
};
// The ring table, from sitting down to standing up.
struct RingTable {
    std::vector<TableSeat> seats; // the founder's first
    double buyin = 0;
    double sb = 0;
    double bb = 0;
    int button = 0;
    std::vector<Card> board;
    Deck deck;
    std::string_view street = "preflop";
    double cur_bet = 0;
    double min_raise = 0;
    int raises = 0; // full ones, on this street
    int to_act = -1;
    int hand_no = 0;
    std::string_view phase = "ready"; // then "hand" and "showdown" in turn, and "closed"
    std::vector<std::string> log;     // of this hand
    double rake = 0;                  // of the whole visit
    TableResult result;
    bool you_folded = false;
    int steps = 0; // rivals' moves that were watched in this hand
};

// Takeover talks with a rival's chief executive.
struct TalksRound {
    double offer = 0;
    std::string reply; // "accepted", "walked" or "countered"
    double ask = 0;
};
struct Talks {
    std::string rival;
    std::string style;
    double reserve = 0; // the lowest price they would take; never shown
    double fair = 0;
    double minority = 0;
    double asking = 0;
    int patience = 0;
    int round = 0;
    double last_offer = 0;
    std::vector<TalksRound> history;
    bool done = false;
    double agreed = 0;
};

// The latest sale that bore a taxable gain or loss.
struct SaleGain {
    std::string what;
    double proceeds = 0;
    double basis = 0;
    double gain = 0;
    double tax = 0;
    double rate = 0;
    int month = 0;
};

struct LotteryDraw {
    int tickets = 0;
    double cost = 0;
    double won = 0;
    std::string best;
};

struct PlayState {
    int active_slot = -1;
    std::optional<Talks> talks;
    std::optional<SaleGain> last_sale;
    std::optional<LotteryDraw> last_lottery;
    // The risky investment.
    double crash_stake = 0;
    double crash_bust = 0;
    int _crash_prev_hustle = -99;

    std::optional<TradingSession> session;
    std::optional<ProductLaunch> launch;
    std::optional<BlackjackHand> bj;
    std::optional<DrawHand> poker;
    std::optional<RaceCard> race;
    std::optional<HeadsUpHand> heads_up;
    std::optional<RingTable> table;
    bool table_paced = false; // the rivals' moves wait for `table_step_rival`

    // Where open hands and tables remember a rival by its position in the list of rivals: whoever removes a rival moves
    // them on.
    std::vector<int*> rival_seats();
};

} // namespace quorvane
