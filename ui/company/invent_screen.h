// Designs a product of the company's own: what it is based on, where the effort goes, and what it is called.
#pragma once

#include "catalogue/design.h"
#include "simulation/business/inventions.h"
#include "ui/kit/screen.h"

#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class InventScreen : public Screen {
  public:
    using Screen::Screen;

    void refresh() override;

    static constexpr int review_step() { return 1; }
    int step = -1; // the base is chosen; 0: the effort is spent; review_step(): the last look
    std::string base_pid;
    DesignPlan picks;
    std::string product_name; // as typed
    std::string made;         // the id of the product once it is paid for
    std::string search;

  protected:
    void _build() override;

  private:
    void turn_to(int page);
    void go_back();

    void show_bases();
    void list_bases(Cards* list);
    void add_base(Column* list, int product);

    void show_tuning();
    void show_stages();
    void show_outcome();
    void show_budgets();
    void add_pick(const Db::BrandStage& stage, const Db::BrandPick& pick);
    int held(std::string_view stage, std::string_view pick) const;
    int used() const;
    void place(std::string_view stage, std::string_view pick, int by);
    void choose_budget(std::string_view key);

    void show_review();
    void show_naming();
    void show_price(Column* part);
    void build();

    void show_made(const Invention& own);
    void show_next_steps(const Invention& own);
    void add_picture(Column* card, double px);

    // The picks that hold attention in the order in which they got it, those of a stage together.
    struct Pick {
        std::string_view stage;
        std::string_view key;
    };
    std::vector<Pick> entered_;
};

} // namespace quorvane
