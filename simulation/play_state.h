// What is open while the founder trades or gambles, and never saved: the trading session, the product launch, the hands
// and the tables. An absent record means that none is open.
#pragma once

#include "simulation/cards.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

struct TradingSession {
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

struct PlayState {
    std::optional<TradingSession> session;
    std::optional<ProductLaunch> launch;
    std::optional<BlackjackHand> bj;
    std::optional<DrawHand> poker;
    std::optional<RaceCard> race;

    // Where open hands and tables remember a rival by its position in the list of rivals: whoever removes a rival moves
    // them on.
    std::vector<int*> rival_seats() {
        std::vector<int*> seats;
        if (bj) seats.push_back(&bj->rival);
        if (poker) seats.push_back(&poker->rival);
        return seats;
    }
};

} // namespace quorvane
