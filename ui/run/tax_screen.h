// The yearly tax bill: what is assessed, what earlier bills left open, the three ways to answer it, and then a receipt.
#pragma once

#include "simulation/founder/tax.h"
#include "ui/kit/screen.h"

#include <optional>
#include <string_view>

namespace quorvane {

class TaxScreen : public Screen {
  public:
    explicit TaxScreen(Shell& shell) : Screen(shell, PageKind::Tax) {}
    void refresh() override;
    bool build_side(Column* side) override {
        add_month_card(side);
        add_place_card(side);
        return true;
    }

    struct Outcome {
        std::string_view name;
        std::string_view after;
        TaxAnswer answer;
        TaxExposure exposure;
    };
    std::optional<Outcome> outcome; // once the player has answered

  private:
    void _build() override;
    void show_assessment(const TaxBill& bill);
    void show_answers(const TaxBill& bill);
    void show_quiet_year();
    void show_receipt();
    void answer(int choice);
};

} // namespace quorvane
