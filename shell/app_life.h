// What happens to the program around the game: it is sent to the background, closed, or left with the back button.
#pragma once

namespace quorvane {

class Main;

class AppLife {
  public:
    explicit AppLife(Main& shell);

  private:
    void save_in_passing();
    void go_back();

    Main& shell_;
    bool save_failed_ = false; // the player knows, and the next Back leaves all the same
};

} // namespace quorvane
