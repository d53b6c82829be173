/*
 * Connects the game to an advertising plug-in and keeps asking it for a banner and a full-screen
 * advertisement. Outside debug builds the constructor attaches to the plug-in, whose ready signal
 * starts the first requests. From then on update() must be called with the passing seconds, since
 * it times both the repeated banner requests and the delayed reloads. The close of a year goes
 * through note_year, which signals that an advertisement is due but shows nothing itself.
 */
#include "ui/kit/ads.h"

#include "base/log.h"
#include "base/text.h"
#include "scene/device.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::string_view PLUGIN_SINGLETON = "QuorvaneAds";
constexpr int UNSEEN = -9999; // no year was closed yet
constexpr int INTER_MAX_TRIES = 6;
constexpr double FIRST_RELOAD = 8; // seconds, doubled with each failure
constexpr int BANNER_TRIES = 20;
constexpr double BANNER_SECS = 2;

} // namespace

// The cast is unchecked, so whatever is registered under this name must really be an AdPlugin. A
// null result means there is no plug-in and is handled in attach().
AdHost AdHost::here() {
    return {platform_name(), is_debug_build(), static_cast<AdPlugin*>(native_plugin(PLUGIN_SINGLETON))};
}

// In a debug build `backend` stays null, which makes update() and load_interstitial() return
// without doing anything.
Ads::Ads(AdHost host) : host_(std::move(host)), shown_year_(UNSEEN) {
    if (enabled())
        attach();
    else
        status = "ads off in this test build";
}

std::string_view Ads::game_id() const {
    return host_.platform == "iOS" ? QUORVANE_AD_GAME_IOS : QUORVANE_AD_GAME_ANDROID;
}

void Ads::attach() {
    if (!host_.plugin) {
        status = "no plugin (desktop or an export without the addon)";
        return;
    }
    backend = host_.plugin;
    // The handlers hold `this`, so the object must stay at its address for as long as the plug-in
    // can emit.
    backend->ads_ready.connect_forever([this] { ready(); });
    backend->ads_init_failed.connect_forever([this](const std::string& code, const std::string& message) {
        status = fill("init failed: %s", code);
        log_warning(fill("[ads] The advertising SDK did not initialise: %s %s", code, message));
    });
    backend->interstitial_closed.connect_forever([this] {
        interstitial_failures_ = 0;
        load_interstitial();
    });
    backend->interstitial_failed.connect_forever(
        [this](const std::string& code, const std::string& message) { interstitial_failed(code, message); });
    status = "plugin found, initialising";
    // Comes after the connections, so that a signal raised during the call already finds its
    // handler.
    backend->initialize(game_id(), host_.debug_build);
}

void Ads::ready() {
    // A second ready signal must not connect the banner handlers twice, or each event would be
    // handled twice.
    if (!sdk_ready) {
        backend->banner_failed.connect_forever(
            [this](const std::string& code, const std::string& message) { banner_failed(code, message); });
        backend->banner_shown.connect_forever([this] {
            banner_live = true;
            status = "banner shown";
            log_note("[ads] banner shown");
        });
    }
    sdk_ready = true;
    status = "SDK ready, waiting for the shelf";
    if (premium_build()) return;
    status = "asking for a banner";
    backend->show_banner(UNIT_BANNER);
    changed.emit();
    load_interstitial();
}

void Ads::update(double seconds) {
    if (!backend || !sdk_ready || premium_build()) return;
    // The time is clamped to exactly 0, which makes the comparison below reliable. At 0 the outer
    // test fails on the next update, so one wait leads to one reload.
    if (reload_in_ > 0) {
        reload_in_ = std::max(reload_in_ - seconds, 0.0);
        if (reload_in_ == 0) {
            status = fill("reloading interstitial (try %d)", interstitial_failures_);
            load_interstitial();
        }
    }
    if (!banner_live) ask_for_banner(seconds);
}

// --- Banner ---

void Ads::ask_for_banner(double seconds) {
    // Short frames add up until two seconds have passed. Twenty tries therefore take about 40
    // seconds, after which the status says that it gave up. The count is not reset when a banner
    // appears.
    since_request_ += seconds;
    if (since_request_ < BANNER_SECS) return;
    since_request_ = 0;
    if (tries_ >= BANNER_TRIES) {
        status = fill("gave up asking for a banner after %d tries", BANNER_TRIES);
        return;
    }
    ++tries_;
    status = fill("asking for a banner (try %d)", tries_);
    backend->show_banner(UNIT_BANNER);
}

void Ads::banner_failed(const std::string& code, const std::string& message) {
    status = fill("banner failed: %s", code);
    log_warning(fill("[ads] banner failed: %s %s", code, message));
    // Lets update() begin asking again, within the tries that are left.
    banner_live = false;
}

// --- Full-screen advertisements ---

void Ads::load_interstitial() {
    if (backend && !premium_build()) backend->load_interstitial(UNIT_INTERSTITIAL);
}

void Ads::interstitial_failed(const std::string& code, const std::string& message) {
    status = fill("interstitial failed: %s", code);
    log_warning(fill("[ads] interstitial failed: %s %s", code, message));
    if (premium_build()) return;
    // The waits run 8, 16, 32, 64, 128 and 256 seconds for failures one to six. The seventh in a
    // row sets no new wait. The count starts again when an advertisement is closed.
    if (++interstitial_failures_ > INTER_MAX_TRIES)
        status = fill("interstitial gave up after %d tries", INTER_MAX_TRIES);
    else
        reload_in_ = std::ldexp(FIRST_RELOAD, interstitial_failures_ - 1);
}

void Ads::note_year(int year) {
    if (premium_build() || !enabled()) return;
    if (shown_year_ == UNSEEN) {
        mark_shown(year); // the first close only starts the count
        return;
    }
    // Both limits must be met: after one in year 10, the next is due in year 14 at the earliest,
    // and not within 180 seconds of the last by the clock.
    if (year - shown_year_ < INTERSTITIAL_YEARS || host_.clock() - shown_at_ < INTERSTITIAL_MIN_SECS) return;
    // Nothing is recorded here. Whoever shows the advertisement has to call mark_shown, or the
    // next close of a year signals again.
    interstitial_due.emit();
}

void Ads::mark_shown(int year) {
    shown_year_ = year;
    shown_at_ = host_.clock();
}

} // namespace quorvane
