#include "shell/main_scene.h"

#include "scene/device.h"
#include "shell/ad_banner.h"
#include "shell/app_life.h"
#include "shell/control_bar.h"
#include "shell/interrupts.h"
#include "shell/nav_bar.h"
#include "shell/switches.h"
#include "shell/toast.h"
#include "shell/top_bar.h"
#include "simulation/state/speed.h"
#include "ui/kit/kit.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace quorvane {

namespace {

constexpr double BASE_W = 720;
constexpr double SIDE_W = 318;
constexpr double SIDE_PAD = 18;
constexpr double BODY_GAP = 14;
static_assert(Main::SIDE_MIN >= BASE_W + NavBar::RAIL_W + BODY_GAP + SIDE_W + SIDE_PAD);

} // namespace

class Main::Frame : public Control {
  public:
    explicit Frame(Main& shell) : shell_(shell) {
        set_name("Main");
        set_updates(Updates::Always);
    }
    void update(double seconds) override { shell_.update(seconds); }
    double rest() const override { return shell_.rest(); }

  private:
    Main& shell_;
};

Main::Main(Game& game, Ads& ads, std::vector<std::string> args) : Shell(game), arguments(std::move(args)) {
    Ui::set_ui_theme(Ui::theme_pref());
    Theme::install(Ui::make_theme());
    frame_ = stage().root().add<Frame>(*this);
    banner_ = make<AdBanner>(ads);
    build();

    frame_->listen(stage().resized, [this] {
        _apply_shell_shape();
        _apply_safe_area();
    });
    frame_->listen(app_events().resumed, [this] { frame_->later([this] { _apply_safe_area(); }); });
    _apply_safe_area();

    frame_->listen(stage().input.pointers, [this](const PointerEvent& event) { follow_pointer(event); });
    frame_->listen(game.state_changed, [this] {
        dirty_ = true;
        ++generation_;
    });
    interrupts_ = std::make_unique<Interrupts>(*this, ads);
    // Whoever connects the month clock does so after this: a hand dealt just now holds the month that would end.
    frame_->listen(stage().services, [this](double) { interrupts_->hold_clock(); });
    life_ = std::make_unique<AppLife>(*this, *interrupts_);
}

Main::~Main() {
    // Some pages settle their business with the game as they leave.
    stack.clear();
    frame_->remove();
}

void Main::build() {
    background_ = frame_->add<Fill>(Ui::BG);
    status_shade_ = frame_->add<Fill>(Colour(0, 0, 0))->set_free({.bottom = 0});
    safe_ = frame_->add<Margin>()->set_name("SafeArea");
    column_ = safe_->add<Column>(0);

    top_bar_ = column_->add<TopBar>();
    body_ = column_->add<Row>(0)->tall()->add<Row>(BODY_GAP)->wide(); // full pictures begin right at the rail
    before_page_ = body_->add<Control>()->wide()->set_visible(false);
    content = body_->add<Control>()->wide()->set_clips(true, false);
    side_ = body_->add<ScrollArea>()->set_min_width(SIDE_W + SIDE_PAD)->set_visible(false);
    side_column_ = side_->add<Margin>(0, 12, SIDE_PAD, 12)->add(Ui::vbox(11));
    behind_side_ = body_->add<Control>()->wide()->set_visible(false);

    control_bar_ = column_->add<ControlBar>([this] { push_screen(make_menu_screen(*this)); },
                                            [this](int speed) { pick_speed(speed); });
    nav_ = make<NavBar>(game);
    nav_->tab_selected.connect_forever([this](const std::string& key) { show_tab(key); });
    nav_->build_pressed.connect_forever([this] {
        show_tab("city");
        push_screen(make_map_screen(*this));
    });
    column_->add(banner_);
    toast_ = safe_->add<Toast>();
    _topbar = top_bar_;
    _controlbar = control_bar_;
    _apply_shell_shape();
}

void Main::start() {
    if (game.configured)
        show_tab("city");
    else
        show_setup();
}

// --- Pages ---

void Main::drop_pages() {
    stack.clear();
    content->clear();
}

void Main::show_tab(std::string_view key) {
    current_tab = std::string(key); // a copy: the key may belong to a page that goes now
    const bool unread = interrupts_->leaves_unread();
    drop_pages();
    push_screen(make_tab(*this, current_tab));
    _update_chrome(true);
    if (unread) interrupts_->ask_again();
}

void Main::push_screen(Page* page) {
    if (!page) return;
    if (!stack.empty()) stack.back()->hide();
    stack.push_back(page);
    content->add(page);
    consumed_redraw();
}

bool Main::pop_screen() {
    if (stack.size() <= 1) return false;
    Page* gone = stack.back();
    // Of the cards that come together, each is seen only when the one above it goes.
    if (gone->holds_clock && stack[stack.size() - 2]->holds_clock) interrupts_->bring_unread();
    const bool was_event = gone->kind == PageKind::Event;
    stack.pop_back();
    gone->remove();
    stack.back()->show();
    stack.back()->refresh();
    consumed_redraw();
    // Bills and audits waited for it, and nothing changes in a paused game that would call them.
    if (was_event) interrupts_->after_event();
    return true;
}

bool Main::shows(std::initializer_list<PageKind> kinds) const {
    return std::ranges::any_of(stack,
                               [&](const Page* page) { return std::ranges::find(kinds, page->kind) != kinds.end(); });
}

bool Main::_pocket_page() const {
    return current_tab == "founder" || (!stack.empty() && stack.back()->kind == PageKind::Pocket);
}

// --- The run ---

void Main::show_bars(bool shown) {
    top_bar_->set_visible(shown);
    control_bar_->set_visible(shown);
    nav_->set_visible(shown);
}

void Main::show_setup() {
    set_speed(game, 0); // no months pass behind the page
    interrupts_->chose_speed(0);
    close_tutorial();
    show_bars(false);
    drop_pages();
    push_screen(make_setup_screen(*this));
}

void Main::start_playing() {
    close_tutorial();
    show_bars(true);
    const bool fresh =
        game.mode == "business" && game.months_elapsed == 0 && (game.companies.empty() || game.player().units.empty());
    // Before the first page, which offers the guide while it is not there.
    if (fresh && !game.tutorial_seen && !game.rules.no_building() && !under_harness(arguments)) start_tutorial();
    show_tab("city");
    interrupts_->run_started();
}

void Main::pick_speed(int speed) {
    interrupts_->chose_speed(speed);
    if (!game.finished)
        set_speed(game, speed);
    else if (!shows({PageKind::End}))
        show_end_if_finished(); // the way to play on, if the page was left
}

void Main::show_end_if_finished() {
    if (game.finished) interrupts_->show_end();
}

// --- Around the pages ---

double Main::foot_height() const {
    return (wide_ ? 0 : NavBar::HEIGHT) + (banner_->visible() ? banner_->height() : 0) +
           (control_bar_->visible() ? control_bar_->height() : 0);
}

// Above the bars and the coach's card.
void Main::seat_toast(double seconds) {
    double foot = foot_height() + (stack.empty() || !stack.back()->built ? 0 : stack.back()->foot_card()) + 18;
    const Control* guide = tutorial_overlay();
    if (const Control* card = guide ? guide->first_child() : nullptr; card && card->visible())
        foot = std::max(foot, guide->height() - card->rect().y + 10);
    toast_->seat(wide_ ? NavBar::RAIL_W + 20 : 20, std::floor(foot), *content, seconds);
}

void Main::toast(std::string_view text) {
    toast_->show_text(text);
    seat_toast();
}

void Main::warn(std::string_view text, double reading) {
    toast_->show_text(text, reading);
    seat_toast();
}

void Main::drop_toast() { toast_->drop(); }

void Main::apply_ui_theme(std::string_view choice) {
    Ui::save_theme_pref(choice);
    Ui::set_ui_theme(Ui::resolve_theme(choice));
    Theme::install(Ui::make_theme());
    background_->set_colour(Ui::BG);
    top_bar_->restyle();
    control_bar_->restyle();
    // Whoever leaves a table loses the hand on it: there every page stays, and shows the new colours as it comes up.
    const bool played = std::ranges::any_of(stack, &Page::at_play);
    if (game.configured && !stack.empty() && !played) return show_tab(current_tab);
    for (Page* page : stack) page->restyle();
    dirty_ = true;
    _update_chrome(true);
    _redraw_now();
}

void Main::close_tutorial() {
    if (Control* overlay = tutorial_overlay()) overlay->remove();
}

void Main::start_tutorial(bool replay) {
    close_tutorial();
    if (make_tutorial) safe_->add(make_tutorial(*this, replay))->set_name("TutorialOverlay");
}

Control* Main::tutorial_overlay() { return safe_->child("TutorialOverlay"); }

} // namespace quorvane
