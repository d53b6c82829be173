// A page that the shell shows: it builds itself when it comes onto the stack, and rebuilds its content in `refresh`
// whenever the game or a choice on it has changed. Most pages are a `Screen` (ui/kit/screen.h).
#pragma once

#include "scene/scene.h"

#include <string_view>

namespace quorvane {

struct Game;
class Shell;

// What the shell's guards ask for. Pocket pages show the company's money and the founder's own side by side.
enum class PageKind : unsigned char { Plain, Setup, Event, Tax, Audit, Crisis, End, Pocket };

// What a house has paid the founder for a game whose outcome the player has not seen.
struct UnseenPay {
    double to_founder = 0;
    double from_company = 0; // the same money, where the house is the company's own
    double in_chips = 0;     // still on a table, where it counts as the founder's worth only
    bool operator==(const UnseenPay&) const = default;
};

class Page : public Control {
  public:
    explicit Page(Shell& shell, PageKind kind = PageKind::Plain);

    virtual void refresh() {}
    // Renews in a new theme what `refresh` leaves standing. Most pages leave nothing.
    virtual void restyle() {}
    // Turns to a section of the page; a page without sections stays as it is.
    virtual void show_section([[maybe_unused]] std::string_view key) {}
    // Scrolls a phone down to what the home page's alerts lead here for. A wide window stays at the top.
    virtual void show_remedy() {}
    // What the way back (Escape, a phone's back button) does before it leaves the page; false when it shall leave.
    virtual bool step_back() { return false; }
    // What the purses do not show yet, because the page still reveals it.
    virtual UnseenPay unseen_pay() const { return {}; }
    // Whether a hand is being played, or the page still reveals how a game went. Cards and notices that come by
    // themselves wait for it.
    virtual bool revealing() const { return false; }
    // Whether the founder's money lies on a table. No month passes meanwhile: nothing else takes from that purse, and
    // no autosave ends the game.
    virtual bool at_play() const { return false; }
    // Whether the player has dropped the run behind the page, and no way leads back to it.
    virtual bool dropped_run() const { return false; }
    // How high the card stands that the page keeps at its foot. Notices stand above it.
    virtual double foot_card() const { return 0; }
    // While it plays, the game's changes wait.
    virtual bool animated() const { return stage().time.moves(*this); }
    // Puts cards for wide windows beside the page; true when there is something to show.
    virtual bool build_side([[maybe_unused]] Column* box) { return false; }

    Shell& shell;
    Game& game;
    const PageKind kind;
    bool built = false;       // set after the first refresh
    bool holds_clock = false; // came by itself: no month passes until it is closed

  protected:
    virtual void _build() {} // once, before the first refresh
    void entered() override;
};

} // namespace quorvane
