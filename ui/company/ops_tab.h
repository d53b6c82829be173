// The company tab: who the company is, how its businesses earn, and the ways to grow it.
#pragma once

#include "simulation/business/production.h"
#include "ui/kit/list_tools.h"
#include "ui/kit/screen.h"

#include <string>
#include <vector>

namespace quorvane {

struct FirmRow;
struct Invention;

class OpsTab : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;
    void show_section(std::string_view key) override {
        section = key;
        refresh();
    }
    bool build_side(Column* side) override;

    std::string section = "overview"; // or "biz", "brands", "rivals", "money" or "growth"
    std::string period = "month";     // of all figures of single businesses and brands
    ListState list_state;             // the list of businesses
    std::string list_cat = "All";
    int list_page = 0;   // of the businesses, from 0
    int stmt_period = 1; // months of the income statement; 0 is all
    double loan_amount = 1'000'000;
    std::string growth_tab = "ads"; // or "rnd"

  private:
    using Result = BusinessResult;       // for the length of one rebuild
    std::vector<Result> results() const; // over the chosen period
    std::string _period_label() const;

    void add_banner();
    void add_ways_to_grow();
    void add_sections();
    void add_first_steps();
    void add_money();
    void add_growth();

    // The dashboard
    void _add_dashboard();
    void add_identity();
    void add_revenue();
    void add_profit();
    void add_snapshot();
    void add_top_businesses();

    // The businesses (ui/company/ops_businesses.cpp)
    void add_businesses();
    void _add_period_picker();
    void _add_pnl_groups(const std::vector<Result>& all);
    static std::vector<Result> losers_of(std::vector<Result> results); // the worst first
    void _add_losers(const std::vector<Result>& all);
    void add_worst(const std::vector<Result>& all);
    void add_loser(Column* card, const Result& loser);
    void _add_business_list(const std::vector<Result>& all);
    void add_list_choices(const std::vector<Result>& all);
    void add_list(std::vector<Result> rows);
    void _compact_row(const Result& result);
    void add_amounts(Row* row, const UnitBook& book);
    void add_door(Row* row, const Unit& unit, std::string text);

    // The player's own products (ui/company/ops_brands.cpp)
    void _add_brands();
    void add_brand(const Invention& own);
    void add_brand_sales(Column* card, const Invention& own);

    // Everybody in business (ui/company/ops_rivals.cpp)
    void _add_rivals();
    void add_premises_leaders(const std::vector<FirmRow>& firms);
};

} // namespace quorvane
