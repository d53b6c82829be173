// The casino's floor: the founder plays slots, tables and races with their own money, against a casino of their own or
// as a guest of a rival. The page decides when a game is played and how its outcome is revealed; the rules are the
// simulation's.
//
// What a tap brings is animated in the one build that follows it. Every other build shows all things at rest, so a
// month that ends never plays a card twice.
#pragma once

#include "scene/time.h"
#include "simulation/casino/baccarat.h"
#include "simulation/casino/roulette.h"
#include "simulation/casino/slot_machine.h"
#include "ui/casino/felt.h"
#include "ui/kit/screen.h"

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace quorvane {

// How one visit went so far.
struct CasinoVisit {
    int spins = 0; // plays of any game
    double staked = 0;
    double returned = 0;
    double best_win = 0;
    double worst_loss = 0;
    int streak = 0; // plays won in a row
    int best_streak = 0;
};

// A spin of the wheel, with the bet as it was named when it was placed.
struct RouletteShown : RouletteResult {
    std::string backed;
    double wheel_from = 0; // where the wheel stood before, and comes to rest now, in turns
    double wheel_to = 0;
};

class CasinoScreen : public Screen {
  public:
    // A casino of the founder's companies, or, with a rival's position, that rival's.
    CasinoScreen(Shell& shell, int unit_id, int rival = -1);

    void refresh() override;
    bool build_side(Column* side) override;
    UnseenPay unseen_pay() const override;
    bool revealing() const override;
    // The stake of a card game lies in the purse until its end, and cannot be played at another table meanwhile.
    bool at_play() const override;
    bool outcome_hidden() const { return hidden_; }
    // The games that the house's floors offer.
    std::vector<std::string_view> _available() const;

    int unit_id;
    int rival_index;                  // follows its firm when the list of rivals changes
    std::string shown_game = "slots"; // or "roulette", "blackjack", "baccarat", "poker" or "racing"
    std::string stakes = "slots";     // or "highroller"
    double bet = 0;
    std::variant<std::monostate, SpinResult, RouletteShown, BaccaratResult> last;
    std::string roulette_bet = "red";
    int roulette_pick = 7;
    std::string bacc_side = "player";
    int race_pick = 0;
    CasinoVisit visit;
    double _race_started = 0; // on the stage's clock; 0 while no race runs

    static constexpr double DEAL_BEAT = 0.3;     // between two cards
    static constexpr double FELT_WIDE_MIN = 700; // the page's width from which the roulette felt lies down

    // --- For the games' panels and what they draw ---

    void _record(double staked, double payout);
    bool animated() const override { return _race_started != 0 || Page::animated(); }
    // Ends the race on the strip and shows who won.
    void _finish_race();
    // Shows the page anew after a tap on it, at once.
    void show_now();

  protected:
    void _build() override;
    void left() override;
    void resized() override;
    void visibility_changed() override;

  private:
    // Which cards of a hand were not there at the last build: their numbers in the deal, or -1.
    struct Fresh {
        std::vector<int> order;
        int count = 0;
        int turned = -1; // lay there face down
    };

    // --- The frame: casino_screen.cpp, casino_visit.cpp ---
    bool find_house();
    std::vector<std::string_view> floors() const;
    std::string house_name() const;
    void show_closed_floor();
    void add_header(const std::vector<std::string_view>& games);
    void add_hero(Column* card);
    void add_stake_types();
    void add_rules();
    void add_panel();
    // A round under way. Where the stake stands beside the table, its moves take the place of the button that began it.
    struct Round {
        double staked = 0;
        std::string note;
        std::function<void(Row*)> add_moves;
        bool over = false; // the moves go once that is seen
    };
    void _bet_controls(std::string_view action, std::function<void()> play, std::optional<Round> round = {});
    void fill_stakes(Column* card, const Round* round);
    void add_action(Column* card, std::string_view action, const std::function<void()>& play);
    void add_stake_steps(Column* card, const Round* round);
    void choose_stake(const std::function<double()>& stake, std::optional<double> part = {});
    double stake_of(double part) const; // of the purse, and at least the minimum
    double stake_step() const;
    std::string_view refusal() const; // why nothing can be staked now
    void add_visit_card();
    void fill_visit_card(Column* card, const CasinoVisit& visit, bool narrow);
    void add_founders_card();
    void fill_founders_card(Column* card);
    void switch_game(std::string_view key);
    void forfeit_hands();

    // --- The games ---
    void _slots_ui();
    void add_verdict(Column* column, const SpinResult& result, double stop);
    void add_paid_lines(Column* column, const SpinResult& result);
    void add_paytable();
    void _roulette_ui();
    void _baccarat_ui();
    void _racing_ui();
    void _blackjack_ui();
    void _poker_ui();
    void _bj_settle();
    void add_bj_table(const BlackjackHand& hand);
    void add_bj_buttons(Row* row, bool on_felt);
    void add_bj_moves(Column* card, double staked);
    void add_bj_result(Column* card, std::string_view outcome, double net);
    void add_poker_cards(Column* felt, const DrawHand& hand, const Fresh& fresh);
    double poker_card_height() const;
    void add_empty_poker_table();
    void add_poker_pays();
    void fill_poker_pays(Column* card);
    void add_hand(Column* felt, const std::vector<std::string>& cards, const Fresh& fresh, double lead);
    void add_coup(const BaccaratResult& coup);
    void draw_race_card();
    void end_race();
    void add_runners(const RaceCard& card);
    void add_race_result(Column* felt, const RaceCard& card);
    void add_race_controls(const RaceCard& card, std::function<void(Row*)> add_moves);

    // --- What the player has seen ---
    // The game is settled at the tap, but until its outcome is shown the page tells of no money that came with it: no
    // figure on the stage reads the purse, the house or the visit but through these.
    double purse() const { return game.personal_cash - unseen_payout_; }
    double limit() const;
    const CasinoVisit& visit_seen() const { return hidden_ ? seen_visit_ : visit; }
    // Fills a part of the page now, and anew when the outcome is shown.
    void as_seen(Control* part, std::function<void()> fill);
    // Fills it once the outcome is known.
    void once_seen(Control* part, std::function<void()> fill);
    void hide_outcome(double payout);
    void outcome_in(double seconds); // counted from the build that a play animates
    void show_outcome();
    void see_outcome();
    void keep_action_in_place(const std::function<void()>& change);

    // --- Motion ---

    // A play: its build animates. A double click is one play, and a tap while its outcome is still hidden shows that
    // and stakes nothing.
    void play(const std::function<void()>& act);
    template <class Change> auto then_show(Change change) {
        return [this, change](auto... value) {
            change(value...);
            show_now();
        };
    }
    // Keeps builds that no tap asked for away until everything is revealed.
    void reveal_lasts(double seconds);
    void refresh_in(double seconds);
    void _flourish(Control* control, int order, double beat = 0.055, double lead = 0);
    // Lays a card into a row, onto what lies there. A fresh one falls: its number in the deal is not negative.
    Control* lay(Row* row, Control* card, Control* under, int order, double beat, double lead = 0);
    void _after_deal(Control* control, double air);
    void _reveal_after(Control* control, double delay);
    Label* _payout_label(double net, double size, TextAlign align = TextAlign::Centre, double delay = 0);

    Fresh _fresh_cards(const std::string& tag, std::vector<std::string> cards);

    std::string rival_name_;
    std::optional<double> bet_part_; // of the purse, where the stake was chosen as one
    bool next_spin_ = false;         // another stake was chosen since the last one
    Weak<Control> action_;           // the button that starts a play
    Weak<Control> table_;            // where the game on show begins
    double played_at_ = -1;          // on the stage's clock
    bool animate_next_ = false;
    bool hidden_ = false;      // the last play's outcome
    double unseen_payout_ = 0; // already in the purse
    CasinoVisit seen_visit_;
    std::string_view sting_; // the sound of a win that is not seen yet
    struct Told {
        Weak<Control> part;
        std::function<void()> fill;
    };
    std::vector<Told> told_later_;
    Timer outcome_{this, [this] { show_outcome(); }};
    double revealed_at_ = 0; // on the stage's clock
    bool redraw_waits_ = false;
    bool wide_felt_ = false;
    std::map<std::string, std::vector<std::string>> dealt_; // by the hand's tag
};

} // namespace quorvane
