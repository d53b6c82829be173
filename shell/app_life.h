// What happens to the program around the game: it is sent to the background, closed, or left with the back button.
#pragma once

#include <optional>
#include <string_view>

namespace quorvane {

class Interrupts;
class Main;

class AppLife {
  public:
    AppLife(Main& shell, const Interrupts& interrupts);

  private:
    bool has_run() const;
    bool save();
    bool step_back();
    void go_back();
    bool may_leave(std::string_view way_out);
    bool was_told();

    // The first notice that leaving loses the run
    struct Notice {
        int run;
        double stage, wall; // when it came, on both clocks
    };

    Main& shell_;
    const Interrupts& interrupts_;
    std::optional<Notice> notice_;
    double asked_at_ = -10; // on the stage's clock, the last time that the player wanted to leave
};

} // namespace quorvane
