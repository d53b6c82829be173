// What is open while the founder trades or gambles, and never saved: the trading session, the product launch, the hands
// and the tables. An absent record means that none is open.
#pragma once

#include <optional>
#include <string>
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

struct PlayState {
    std::optional<TradingSession> session;
    std::optional<ProductLaunch> launch;

    // Where open hands and tables remember a rival by its position in the list of rivals: whoever removes a rival moves
    // them on.
    std::vector<int*> rival_seats() { return {}; }
};

} // namespace quorvane
