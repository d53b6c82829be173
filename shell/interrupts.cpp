#include "shell/interrupts.h"

#include "base/text.h"
#include "shell/main_scene.h"
#include "shell/switches.h"
#include "simulation/company/ruin.h"
#include "simulation/events/events.h"
#include "simulation/state/format.h"
#include "simulation/state/speed.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace quorvane {

namespace {
constexpr double READING = 1; // seconds in which nobody has read a page that came by itself
} // namespace

Interrupts::Interrupts(Main& shell, Ads& ads)
    : shell_(shell), game_(shell.game), harness_(under_harness(shell.arguments)), run_serial_(game_.run_serial) {
    Control& pages = *shell.content;
    pages.listen(game_.news, [this](const std::string& text) {
        const auto notice = [this, text] { shell_.toast(text); };
        // News of saves cannot wait: the player may be about to leave. A few others share their kind.
        if (!game_.feed.empty() && game_.feed.front().kind == "ops")
            notice();
        else if (!has_page(text))
            once_told(notice);
    });
    pages.listen(game_.run_finished, [this] { show_end(); });
    pages.listen(game_.event_raised, [this](const std::string& id) {
        if (!harness_) queue_event(id);
    });
    pages.listen(game_.toast_gain, [this](const SaleGain& sale) { show_sale(sale); });
    pages.listen(game_.state_changed, [this] {
        if (!cash_crisis(game_)) crisis_shown_ = false;
        watch_event();
        after_event();
    });
    pages.listen(game_.trophy_earned, [this](const std::string& trophy) {
        if (!harness_) queue([this, trophy] { shell_.push_screen(make_milestone_screen(shell_, trophy)); });
    });
    pages.listen(game_.year_closed, [&ads](const Yearbook& recap) { ads.note_year(recap.year + 1); });
    pages.listen(game_.year_closed, [this](const Yearbook& recap) {
        if (!harness_ && game_.speed <= 1)
            queue_told([this, recap] { shell_.push_screen(make_recap_screen(shell_, recap)); });
    });
    pages.listen(ads.interstitial_due, [this, &ads] { show_interstitial(ads); });
}

// A milestone's page says all that its news does, and what comes of an answer stands on the page that asked.
bool Interrupts::has_page(const std::string& news) const {
    if (harness_) return false;
    const Page* front = shell_.stack.empty() ? nullptr : shell_.stack.back();
    if (front && front->holds_clock && (front->kind == PageKind::Event || front->kind == PageKind::Tax)) return true;
    return !game_.feed.empty() && game_.feed.front().kind == "milestone" && game_.feed.front().text == news;
}

// Whoever is tapping away on the page below answers nothing that they have not read.
void Interrupts::queue(std::function<void()> push) {
    ++queued_;
    const auto show = [this, push = std::move(push)] {
        --queued_;
        bring_unread();
        const size_t below = shell_.stack.size();
        push();
        if (shell_.stack.size() == below) return;
        for (size_t page = below; page < shell_.stack.size(); ++page) shell_.stack[page]->holds_clock = true;
        game_.held = true;
    };
    shell_.content->later([this, show] {
        game_.held = game_.held || page_reveals();
        once_told(show);
    });
}

// For what was in the news just now: the page says it again, and more.
void Interrupts::queue_told(std::function<void()> push) {
    shell_.drop_toast();
    queue(std::move(push));
}

// Also below another page: a hand that was left open under the menu is still being played.
bool Interrupts::page_reveals() const { return std::ranges::any_of(shell_.stack, &Page::revealing); }

void Interrupts::once_told(std::function<void()> show) {
    if (page_reveals())
        untold_.push_back(std::move(show));
    else
        show();
}

void Interrupts::hold_clock() {
    if (!untold_.empty() && !page_reveals())
        for (std::function<void()>& show : std::exchange(untold_, {})) shell_.content->later(std::move(show));
    if (queued_ > 0) return;
    const bool held = std::ranges::any_of(shell_.stack, &Page::holds_clock);
    const bool played = std::ranges::any_of(shell_.stack, &Page::at_play);
    const bool released = std::exchange(game_.held, held || played) && !game_.held;
    // Bills and grave events stop the clock themselves, and it stays so until they are answered.
    const bool asked = game_.pending_event || game_.tax_due || game_.pending_audit;
    if (released && game_.speed == 0 && speed_before_ > 0 && !asked && !game_.finished) set_speed(game_, speed_before_);
    if (!game_.held && !asked) speed_before_ = game_.speed;
}

void Interrupts::run_started() {
    // A crisis is offered once, but another run's crisis is another one.
    if (run_serial_ != game_.run_serial) crisis_shown_ = false;
    run_serial_ = game_.run_serial;
    speed_before_ = game_.speed;
    ask_again();
}

// The last page stands on all others, and may have come under a finger that was on its way elsewhere.
bool Interrupts::leaves_unread() const {
    const auto waiting = std::ranges::count_if(shell_.stack, &Page::holds_clock);
    return waiting > 1 || (waiting == 1 && stage().time.seconds() - came_at_ < READING);
}

bool Interrupts::shows_unread() const {
    return !shell_.stack.empty() && shell_.stack.back()->holds_clock && stage().time.seconds() - came_at_ < READING;
}

void Interrupts::bring_unread() {
    stage().input.card_comes(READING);
    came_at_ = stage().time.seconds();
}

void Interrupts::ask_again() {
    watch_event();
    after_event();
}

void Interrupts::after_event() {
    watch_tax();
    watch_audit();
    watch_crisis();
}

// --- Pages that wait for an answer ---

bool Interrupts::event_due() const {
    return game_.pending_event && !game_.finished && !shell_.shows({PageKind::Event, PageKind::Setup});
}

void Interrupts::queue_event(const std::string& id) {
    queue([this, id] {
        if (!event_due() || game_.pending_event->id != id) return;
        if (game_.speed > 0 && event_spec(id).severity != "minor") set_speed(game_, 0);
        shell_.push_screen(make_event_screen(shell_, id));
    });
}

void Interrupts::watch_event() {
    if (harness_ || !game_.configured || !event_due()) return;
    const std::string id = game_.pending_event->id;
    if (!event_spec(id).id.empty()) queue_event(id);
}

void Interrupts::watch(PageKind kind, bool (*asked)(const Game&), std::function<void()> push) {
    const auto due = [this, kind, asked] {
        return asked(game_) && !game_.finished && !shell_.shows({kind, PageKind::Event, PageKind::Setup});
    };
    if (harness_ || !game_.configured || !due()) return;
    queue_told([due, push = std::move(push)] {
        if (due()) push();
    });
}

void Interrupts::watch_tax() {
    const auto asked = [](const Game& game) { return game.tax_due.has_value(); };
    watch(PageKind::Tax, asked, [this] { show_bill(); });
}

void Interrupts::show_bill() {
    // The next month would settle the bill without the player.
    if (game_.speed > 0) set_speed(game_, 0);
    shell_.push_screen(make_tax_screen(shell_));
}

void Interrupts::watch_audit() {
    const auto asked = [](const Game& game) { return game.pending_audit.has_value(); };
    watch(PageKind::Audit, asked, [this] {
        // It is about the years before this month's bill, so it is read first and the bill lies below.
        if (game_.tax_due && !shell_.shows({PageKind::Tax})) show_bill();
        shell_.push_screen(make_audit_screen(shell_));
    });
}

void Interrupts::watch_crisis() {
    if (crisis_shown_) return;
    watch(PageKind::Crisis, cash_crisis, [this] {
        crisis_shown_ = true;
        shell_.push_screen(make_crisis_screen(shell_));
    });
}

void Interrupts::show_end() {
    const auto given = [this](std::string_view flag) {
        return std::ranges::find(shell_.arguments, flag) != shell_.arguments.end();
    };
    if (given("--smoke") || given("--balance")) return;
    speed_before_ = 0; // whoever plays on does so at leisure
    queue([this] { shell_.push_screen(make_end_screen(shell_)); });
}

// --- Notices and advertisements ---

void Interrupts::show_sale(const SaleGain& sale) {
    const std::string what = sale.what.empty() ? "it" : sale.what;
    if (sale.gain <= 0) {
        shell_.toast(fill("Sold %s at a loss of %s. No tax on that one.", what, fmt_money(std::abs(sale.gain))));
        return;
    }
    shell_.toast(fill("Sold %s for %s. %s of that is gain, so %s is owed at %.0f%%.", what, fmt_money(sale.proceeds),
                      fmt_money(sale.gain), fmt_money(sale.tax), sale.rate * 100));
}

void Interrupts::show_interstitial(Ads& ads) {
    // A declined one is due again a year later.
    if (!ads.backend || ads.held() ||
        shell_.shows({PageKind::Event, PageKind::Crisis, PageKind::Tax, PageKind::End, PageKind::Setup}))
        return;
    ads.backend->show_interstitial(Ads::UNIT_INTERSTITIAL);
    ads.mark_shown(game_.year);
}

} // namespace quorvane
