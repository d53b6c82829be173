// The shell in which every page stands. It keeps the stack of pages, rebuilds the visible one when the game has changed
// and nobody would be disturbed, and gives the window its shape: a shelf of tabs on phones, a rail beside the page on
// wide windows, and a side panel on those with room for it.
#pragma once

#include "scene/program.h"
#include "scene/scene.h"
#include "ui/kit/page.h"
#include "ui/kit/shell.h"

#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace quorvane {

class AdBanner;
class Ads;
class AppLife;
class ControlBar;
class Interrupts;
class NavBar;
class Toast;
class TopBar;

class Main final : public Shell {
  public:
    static constexpr double WIDE_MIN = 900; // from this width on the tabs stand in a rail
    static constexpr double SIDE_MIN = 1208;

    Main(Game& game, Ads& ads, std::vector<std::string> arguments = user_arguments());
    ~Main() override;

    const std::vector<std::string> arguments;

    // The city, or the page that founds a run when there is none.
    void start();

    // --- Pages ---

    void push_screen(Page* page) override;
    bool pop_screen() override;
    void show_tab(std::string_view key) override;
    bool shows(std::initializer_list<PageKind> kinds) const; // anywhere on the stack

    // --- The run ---

    void show_setup() override;
    void start_playing() override;
    void show_end_if_finished() override;

    // --- Around the pages ---

    void toast(std::string_view text) override;
    // No other notice takes its place while it is being read.
    void warn(std::string_view text, double reading);
    void drop_toast();
    void apply_ui_theme(std::string_view choice) override;
    void start_tutorial(bool replay = false) override;
    Control* tutorial_overlay() override;
    double foot_height() const override;

    void consumed_redraw() override;
    bool pointer_down() const override { return pointer_down_; }
    void _redraw_now();
    void _apply_safe_area();

  private:
    void build();
    void show_bars(bool shown);
    void drop_pages();
    void close_tutorial();
    bool _pocket_page() const;
    void pick_speed(int speed);

    class Frame;
    void update(double seconds);
    double rest() const;
    bool page_is_busy() const; // and must not change under the player
    void follow_pointer(const PointerEvent& event);
    void _update_chrome(bool force = false);
    UnseenPay unseen_pay() const; // of all pages: a menu over a table tells nothing either
    void _apply_shell_shape();
    void _refresh_side();
    void seat_page();
    void seat_toast(double seconds = 0);

    // The frame around the pages
    Frame* frame_;
    Fill* background_;
    Fill* status_shade_;
    Margin* safe_;
    Column* column_;
    Row* body_;
    Control* before_page_; // hold page and side panel together in the middle
    Control* behind_side_;
    TopBar* top_bar_;
    ControlBar* control_bar_;
    NavBar* nav_;
    AdBanner* banner_;
    Toast* toast_;
    ScrollArea* side_;
    Column* side_column_;
    bool wide_ = false;
    bool roomy_ = false;
    bool shaped_ = false;

    // The redraw of the visible page
    bool dirty_ = false;        // the game has changed since
    double redraw_block_ = 0;   // seconds for which the page stays as it is
    int generation_ = 0;        // changes of the game so far
    bool pointer_down_ = false; // a finger or the left button
    Vec2 pressed_at_;
    double pressed_since_ = 0; // on the stage's clock
    int pressed_month_ = 0;
    // What the bars showed last
    int shown_generation_ = -1;
    std::string shown_tab_;
    bool shown_pocket_ = false;
    UnseenPay shown_unseen_;

    std::unique_ptr<Interrupts> interrupts_;
    std::unique_ptr<AppLife> life_;
};

} // namespace quorvane
