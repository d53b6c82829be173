// The founder's exchange: equity in the own company, shares, bonds and the markets for personal money, one section at a
// time.
#pragma once

#include "simulation/state/game.h"
#include "ui/kit/screen.h"
#include "ui/kit/wealth_cards.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// Down to a small part of a cent, with 4 or 8 places but no zeros at the end
std::string small_price(double price, int places);
std::string token_price(double price); // as small as coins get
PictureView* coin_emblem(const Coin& coin, double size);
std::string without_zeros(std::string decimals);

class StocksTab : public Screen {
  public:
    StocksTab(Shell& shell, std::string_view section) : Screen(shell) {
        if (!section.empty()) tab = section;
    }
    void refresh() override;

    struct Section {
        std::string_view key;
        std::string_view label;
    };
    static std::span<const Section> visible_tabs();

    std::string tab = "company"; // a key of `visible_tabs`, or "you", which only tests and probes show
    int chart_months = 12;       // of every chart on the page; 0 for all
    double fx_stake = 25'000;
    int fx_lev = 5;
    PurseAmounts amounts;

  private:
    void add_section();
    // An order adds to the list of what is held, which stands above the offers. The card that it is given on stays
    // where it is on the screen.
    void stay_at(std::string_view offer);
    void add_offer(std::string_view offer, Control* card) { offers_.emplace_back(offer, card); }
    Control* offer_card(std::string_view offer) const;
    void add_total(std::string_view title, std::string_view what, double sum);
    // Always as high as two lines, so that the cards beside each other stay level
    static void add_level_text(Column* card, std::string text);
    // The months' prices. The last one is today's, which a trade or an event may have moved since.
    void _price_chart(Column* card, const std::vector<double>& prices, double now, Colour tint);
    std::string_view _chart_label() const;

    // Bonds (ui/founder/wealth_bonds.cpp)
    void _add_bonds();
    void add_book();
    void add_lots(Column* card, std::string_view issuer);

    // The own companies (ui/founder/wealth_equity.cpp)
    void _add_own_equity();
    void add_share_history(Column* card);
    void add_issue(Row* row, double lot);
    void add_buy_back(Row* row, double lot);
    void _add_subsidiaries();
    void _sub_card(const Company& sub);
    void _add_own_listing();

    // Rivals (ui/founder/wealth_rivals.cpp)
    void _add_rivals();
    void _rival_card(const Rival& rival);
    void add_rival_orders(Column* card, const Rival& rival);
    void add_buy_out(Column* card, const Rival& rival);
    void _add_competitive_position();

    // Markets for personal money (ui/founder/wealth_markets.cpp)
    void _add_pennies();
    void _penny_card(const PennyStock& stock);
    void _add_crypto();
    void add_own_token();
    void _coin_card(const Coin& coin);

    // Currencies (ui/founder/wealth_forex.cpp)
    void _add_forex();
    void _fx_position_card(const ForexPosition& position);
    void _fx_card(const ForexPair& pair);

    // Predictions and young firms (ui/founder/wealth_bets.cpp)
    void _add_predictions();
    void prediction_card(const Prediction& question);
    void _add_venture();
    void add_venture_book();
    void round_card(const VentureRound& round);

    std::vector<std::pair<std::string, Control*>> offers_; // of this build
    std::string ordered_;                                  // the offer of the last order, until the page is built anew
    double ordered_top_ = 0;
};

} // namespace quorvane
