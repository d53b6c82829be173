// Developer harnesses run inside the real shell with the real pages. The first switch of the table among the program's
// arguments starts its harness in place of the game.
#pragma once

#include <span>
#include <string>
#include <string_view>

namespace quorvane {

class Main;

struct Switch {
    std::string_view flag;
    bool configures; // the harness plays a real run
    int watchdog;    // seconds after which a harness that hangs is ended; 0 for never
};
extern const std::span<const Switch> SWITCHES;
// None when no argument equals a switch.
const Switch* find_switch(std::span<const std::string> arguments);

// Whether one of the switches asks for a run that no page interrupts; not all of them do.
bool under_harness(std::span<const std::string> arguments);

// Under a switch the program's data lie in a passing folder, so that no harness reaches the player's saves, however it
// ends. --load reads a copy of them. It must come before the game starts up.
class HarnessData {
  public:
    explicit HarnessData(std::span<const std::string> arguments);
    ~HarnessData();
    HarnessData(const HarnessData&) = delete;
};

// What a switch starts. A harness may go on over many frames, and ends the program itself.
struct Harness {
    std::string_view flag;
    void (*run)(Main& shell);
};
// False when the program was started without a switch.
bool start_harness(Main& shell, std::span<const Harness> harnesses);

} // namespace quorvane
