// The first page of the game and of every new run: it leads from the title over the choice of a run to its start.
// Choices live as long as the page. The game hears of them when the run begins: until then it still holds the one
// before.
#pragma once

#include "catalogue/creator.h"
#include "catalogue/rules.h"
#include "catalogue/scenarios.h"
#include "simulation/founder/photo.h"
#include "simulation/goals/career.h"
#include "ui/kit/screen.h"

#include <array>
#include <string>
#include <string_view>

namespace quorvane {

class SetupScreen : public Screen {
  public:
    explicit SetupScreen(Shell& shell) : Screen(shell, PageKind::Setup) {}
    void refresh() override;
    bool step_back() override;
    bool dropped_run() const override;

    // The ways to play that the title offers, of "business" and "influencer".
    static constexpr std::array<std::string_view, 1> ROUTES_OPEN = {"business"};

    // What a creator begins with, whatever the difficulty.
    static constexpr double CREATOR_POOL = 2 * Db::CREATOR_START_CASH;

    std::string founder = "A. Mogul";
    std::string company = "Mogul Industries"; // a creator's handle
    std::string difficulty = "humble";        // or "custom"
    double founding = 0;                      // what goes into the company; worked out again when it is 0
    Db::RunRules custom;
    bool show_advanced = false;
    bool confirmed = false;                            // the player gave up the running company
    std::string avatar = std::string(avatar_id(game)); // at first those of the run before
    std::string logo = game.company_logo;
    std::string avatar_sex = "m";
    std::string path = "bootstrap"; // or "funded"
    std::string route;              // "" for the title, "influencer", or else the founder's
    std::string niche = "gaming";
    std::string platform_home = "vlogging";
    std::string stake_style = "side"; // or "allin" or "safety"
    bool show_guide = false;
    std::string scenario; // "" for an open run
    bool picking_scenario = false;
    bool picked = false; // a difficulty or a scenario
    std::string offer;   // the investors' deal that was taken: "", "seed" or "series"
    std::array<int, 3> pitch = {-1, -1, -1};

    // The rules of the run being set up, and the founder's money under them.
    Db::RunRules _rules() const;
    double _capital() const { return route == "influencer" ? CREATOR_POOL : _rules().capital(); }
    int _pitch_score() const;
    bool _pitch_done() const;
    double _stake_for(std::string_view offer) const;
    double _stake_frac() const;

    void _start();
    void _start_influencer();

  protected:
    void resized() override;

  private:
    enum class Step : unsigned char { Warning, Title, Choice, Run, Creator };
    Step step_now() const;
    bool opening() const { return step_ == Step::Title || step_ == Step::Warning; }

    // Title (ui/run/setup_screen.cpp)
    void _ensure_founding();
    void _head();
    bool room_for_city() const;
    void _city();
    void _warning();
    void _title();
    void _guide();
    void _route_cards();
    void _route_badge();
    void take_route(std::string_view key);
    void load_button();
    void start_buttons(Button* start, Ui::Callback begin);
    bool finds_slot() const; // the new run, once the one being played is saved

    // The choice of a run (ui/run/setup_chooser.cpp)
    void _chooser();
    void _difficulties(Column* card, const Career& record);
    void _scenarios(Column* card, const Career& record);
    void _scenario_tile(Column* tile, const Db::ScenarioSpec& row, const Career& record);
    void pick_difficulty(std::string_view key);
    void pick_scenario(std::string_view id);

    // The founder's run (ui/run/setup_run.cpp)
    void _run_detail();
    void _terms(const Db::RunRules& rules);
    void _names(std::string_view company_heading, std::string_view note);
    void _beginning();
    void _pitch(Column* card);
    void _offers(Column* card);
    void _business_tail();
    void _money_note(const Db::RunRules& rules);
    void _founding_split();

    // Faces and marks (ui/run/setup_looks.cpp)
    void _add_portrait();
    void _add_logo_card();
    void pick_photo();

    // Rules of the player's own (ui/run/setup_rules.cpp)
    void _use_custom();
    void _custom_panel();

    // The creator's run (ui/run/setup_creator.cpp)
    void _influencer_body();
    void _creator_terms();
    void _niches();
    void _platforms();
    void _stake();

    Step step_ = Step::Title;
    PictureView* city_ = nullptr;
    bool before_city_ = false;
    bool unsaved_ = false;                  // the run being played could not be saved, and would be lost
    bool has_slot_ = game.active_slot >= 0; // the run being played, when the player was last told

    bool custom_run() const { return difficulty == "custom" && scenario.empty(); }
    void deadline_row(Column* card, const Db::RunRules& rules);
};

} // namespace quorvane
