// The guided opening: a coach's card over the whole shell while the player plays on underneath. Some steps wait for the
// player to do something, the others for the card's button.
#pragma once

#include "scene/scene.h"
#include "ui/kit/shell.h"

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class Tutorial : public Control {
  public:
    static constexpr double MIN_DWELL = 1.5; // seconds that each card stays at least

    // A replay shows every card until its button is pressed, also to a player who has done it all.
    explicit Tutorial(Shell& shell, bool replay = false);
    void entered() override;
    void update(double seconds) override;
    double rest() const override { return 0.1; } // a step may be found done that much later

    struct Step {
        std::string title;
        std::string body;
        std::function<bool()> done; // none for a step that only its button ends
        std::string button;
    };

    const bool replay;
    int step = -1;
    std::vector<Step> _steps;
    Panel* _card = nullptr;
    Label* _title_l = nullptr;
    Label* _body_l = nullptr;

    // Ends the guide, marks the run as having seen it, and gives the pages their room back.
    void _finish();
    static void mark_done();

  private:
    std::vector<Step> steps();
    void build_card();
    void advance();
    void seat();
    void seat_button();
    bool holds(int index) const;

    Shell& shell_;
    Game& game_;
    Column* column_ = nullptr;
    Row* line_ = nullptr; // the text's
    Row* buttons_ = nullptr;
    bool met_before_ = false; // the step was done when it came up
    int step_month_ = 0;
    double dwell_ = 0;
    double first_sale_ = 0;
    double foot_ = -1; // where the card stands: above the bottom, and from both sides
    double left_ = -1;
    double right_ = -1;
};

} // namespace quorvane
