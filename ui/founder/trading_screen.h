// One month of a coin or of a rival's shares, traded by hand while its price moves. The page owns the session that it
// opened and no other: it may be closed for it by a save, a month that passes or another page like this one.
#pragma once

#include "scene/time.h"
#include "simulation/markets/trading.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

// The price so far, against the price at which the player came in. The month spans the whole width.
class PriceChart : public Chained<PriceChart> {
  public:
    PriceChart(std::vector<double> path, double opening) : path_(std::move(path)), opening_(opening) {}

    void show(int step);
    void draw(Canvas& canvas) override;

  private:
    std::vector<double> path_;
    double opening_;
    int step_ = 0;
};

class TradingScreen : public Screen {
  public:
    static constexpr double TICK = 0.42; // seconds between steps

    // A coin's id, or with the kind "stock" a rival's name.
    TradingScreen(Shell& shell, std::string_view id, std::string_view kind = "coin");

    void refresh() override;

  protected:
    void _build() override;
    void left() override;

  private:
    const TradingSession* session() const; // this page's own
    void advance();
    void finish();

    void show_live(const TradingSession& session);
    void add_subject(Column* card, const TradingSession& session);
    void add_position(const TradingSession& session);
    void show_unavailable();
    void show_report(const SessionReport& report);
    void update_texts();

    std::string id_;
    bool stock_;
    int serial_ = 0;
    std::optional<SessionReport> report_;
    Timer tick_{this, [this] { advance(); }};
    // Of the latest build, changed in place at each step.
    Weak<Label> price_, clock_, holding_, edge_;
    Weak<PriceChart> chart_;
};

} // namespace quorvane
