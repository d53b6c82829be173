// Behind the menu button: the running game in three lines, saving and loading, starting over, the look, the sound, and
// the guide.
#pragma once

#include "ui/kit/screen.h"

#include <string_view>

namespace quorvane {

class MenuScreen : public Screen {
  public:
    using Screen::Screen;
    void refresh() override;

    static const std::string_view PRIVACY_URL; // set by the build; empty where it shows no ads

  private:
    void head();
    void actions();
    void themes();
    void sound();
    void help();
    void offer_tutorial();
    void privacy();

    bool confirm_new_ = false; // the first of two taps that start over
};

} // namespace quorvane
