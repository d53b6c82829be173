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
    bool save();
    bool step_back();
    void go_back();
    bool holds_back(std::string_view way_out);

    Main& shell_;
    const Interrupts& interrupts_;
    std::optional<int> told_in_; // the month in which the player heard that leaving loses the run
};

} // namespace quorvane
