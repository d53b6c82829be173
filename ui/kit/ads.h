// Advertising on phones: a banner below the game, and a full-screen advertisement at the close of some years. Builds
// for desktops show none, and test builds do not even load the network's plug-in.
#pragma once

#include "base/clock.h"
#include "base/signal.h"

#include <functional>
#include <string>
#include <string_view>

namespace quorvane {

// What the network's plug-in offers under the name "QuorvaneAds". It places the banner itself.
class AdPlugin {
  public:
    virtual ~AdPlugin() = default;
    virtual void initialize(std::string_view game_id, bool test_mode) = 0;
    virtual void show_banner(std::string_view unit) = 0;
    virtual void hide_banner() = 0;
    virtual void load_interstitial(std::string_view unit) = 0;
    virtual void show_interstitial(std::string_view unit) = 0;

    Signal<> ads_ready, banner_shown, interstitial_closed;
    Signal<std::string, std::string> ads_init_failed, banner_failed, interstitial_failed; // code and message
};

// The build and the machine that it runs on.
struct AdHost {
    std::string platform;
    bool debug_build = false;
    AdPlugin* plugin = nullptr;
    std::function<int64_t()> clock = wall_seconds;

    static AdHost here();
};

class Ads {
  public:
    explicit Ads(AdHost host = AdHost::here());

    static constexpr int BANNER_H = 96;
    static constexpr int INTERSTITIAL_YEARS = 4; // of the game, between two advertisements
    static constexpr int INTERSTITIAL_MIN_SECS = 180;
    static constexpr std::string_view UNIT_BANNER = "Banner_Android"; // on both kinds of phones
    static constexpr std::string_view UNIT_INTERSTITIAL = "Interstitial_Android";
    static constexpr int BUILD = 18;

    bool enabled() const { return !host_.debug_build; }
    bool debug_build() const { return host_.debug_build; }
    bool premium_build() const { return host_.platform != "Android" && host_.platform != "iOS"; }
    std::string_view game_id() const;
    int banner_height() const { return premium_build() ? 0 : BANNER_H; }
    int tries() const { return tries_; } // banner requests after the first

    AdPlugin* backend = nullptr;
    bool sdk_ready = false;
    bool banner_live = false;
    std::string status = "starting"; // read by tests

    Signal<> changed;          // the plug-in is ready
    Signal<> interstitial_due; // one may be shown now

    void update(double seconds);

    // --- How often a full-screen advertisement comes ---

    void note_year(int year); // at each close of a year, with the year that begins
    void mark_shown(int year);
    void hold(bool on) { held_ = on; }
    bool held() const { return held_; }

  private:
    void attach();
    void ready();
    void banner_failed(const std::string& code, const std::string& message);
    void interstitial_failed(const std::string& code, const std::string& message);
    void load_interstitial();
    void ask_for_banner(double seconds);

    AdHost host_;
    double since_request_ = 0;
    int tries_ = 0;
    int interstitial_failures_ = 0; // in a row
    double reload_in_ = 0;
    int shown_year_;
    int64_t shown_at_ = 0;
    bool held_ = false;
};

} // namespace quorvane
