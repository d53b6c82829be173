// Turns what happens in the game into pages over whatever the player is looking at, and into short notices. The game
// tells of it in the middle of a month, so pages wait for the end of the frame and then check again whether they are
// still due.
#pragma once

#include "ui/kit/page.h"

#include <functional>
#include <string>
#include <vector>

namespace quorvane {

class Ads;
class Main;
struct SaleGain;

class Interrupts {
  public:
    Interrupts(Main& shell, Ads& ads);

    void run_started();
    // Whether the player who goes elsewhere now has not seen all that came by itself.
    bool leaves_unread() const;
    // Whether the visible page came by itself, and too short a time ago to be read.
    bool shows_unread() const;
    // Before such a page comes, or is uncovered by the one that came with it.
    void bring_unread();
    // Shows what still waits for an answer.
    void ask_again();
    // Looks for what waited behind an event's page.
    void after_event();
    void show_end();

    // Each frame: no month passes while a page that came by itself waits to be read, or a hand to be played.
    void hold_clock();
    // The player's own wish, which holds when that page is closed.
    void chose_speed(int speed) { speed_before_ = speed; }

  private:
    void queue(std::function<void()> push);
    void queue_told(std::function<void()> push);
    // Nothing that comes by itself tells how a game ends before the page does.
    void once_told(std::function<void()> show);
    bool has_page(const std::string& news) const;
    bool page_reveals() const;
    bool event_due() const;
    void queue_event(const std::string& id);
    void watch_event();
    void watch_tax();
    void show_bill();
    void watch_audit();
    void watch_crisis();
    // Shows a page while something in the game asks for it, once at a time.
    void watch(PageKind kind, bool (*asked)(const Game&), std::function<void()> push);
    void show_sale(const SaleGain& sale);
    void show_interstitial(Ads& ads);

    Main& shell_;
    Game& game_;
    const bool harness_;
    bool crisis_shown_ = false; // for the crisis that goes on
    int run_serial_ = 0;
    std::vector<std::function<void()>> untold_; // wait for the page
    int queued_ = 0;                            // pages that come at the end of this frame
    double came_at_ = 0;                        // on the stage's clock, the last of them
    int speed_before_ = 0;                      // how fast the months went when the first of them came
};

} // namespace quorvane
