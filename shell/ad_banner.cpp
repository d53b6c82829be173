/*
 * Sizes the shelf to the height that the ads report and asks the backend for a banner until one is
 * live. Entering the tree, or a change in the ads, runs _sync, which restarts the retry clock
 * while a banner is still wanted and defers a first request. From then on update repeats the
 * request at intervals, until there is a banner or it gives up.
 */
#include "shell/ad_banner.h"

#include "base/text.h"
#include "ui/kit/theme.h"

namespace quorvane {

namespace {
constexpr double RETRY_SECS = 1.5;
constexpr double RETRY_GIVE_UP = 40;
} // namespace

void AdBanner::entered() {
    listen(ads_.changed, [this] { _sync(); });
    set_updates(Updates::Always);
    _sync();
}

void AdBanner::_sync() {
    const int height = ads_.banner_height();
    set_visible(height > 0);
    set_min_height(height);
    redraw();
    if (ads_.backend && !ads_.premium_build() && !ads_.banner_live) {
        waited_ = since_placed_ = 0;
        set_updates(Updates::Always);
    }
    place_soon();
}

void AdBanner::update(double seconds) {
    if (!ads_.backend || ads_.premium_build() || ads_.banner_live) {
        set_updates(Updates::Off);
        return;
    }
    if (!ads_.sdk_ready) return;
    waited_ += seconds;
    // Only time with the SDK ready counts, so a slow start uses up none of the 40 seconds. Once
    // they are over, the ticks stop until _sync turns them on again.
    if (waited_ > RETRY_GIVE_UP) {
        set_updates(Updates::Off);
        return;
    }
    since_placed_ += seconds;
    if (since_placed_ < RETRY_SECS) return;
    since_placed_ = 0;
    place_native();
}

// The first obstacle found ends the attempt and stays in status, which draw prints in debug
// builds.
void AdBanner::place_native() {
    if (!ads_.backend) {
        ads_.status = "no plugin attached";
    } else if (!in_tree()) {
        ads_.status = "shelf not in the tree yet";
    } else if (!ads_.sdk_ready) {
        ads_.status = "waiting for the SDK";
    } else if (!visible()) {
        ads_.status = fill("shelf hidden (height %d)", ads_.banner_height());
        ads_.backend->hide_banner();
    } else if (!ads_.banner_live) {
        ads_.status = "asked for a banner";
        ads_.backend->show_banner(Ads::UNIT_BANNER);
    }
    if (ads_.debug_build() && visible()) redraw();
}

void AdBanner::draw(Canvas& canvas) {
    canvas.fill({0, 0, width(), height()}, Ui::PANEL);
    canvas.fill({0, 0, width(), 1}, Ui::LINE);
    if (ads_.banner_live || !ads_.debug_build()) return;
    const std::string line = fill("b%d be:%d sdk:%d liv:%d try:%d · %s", Ads::BUILD, ads_.backend != nullptr,
                                  ads_.sdk_ready, ads_.banner_live, ads_.tries(), ads_.status);
    canvas.text({0, height() / 2 + 4}, line, Ui::FONT_XS, Ui::FAINT, {.width = width(), .align = TextAlign::Centre});
}

} // namespace quorvane
