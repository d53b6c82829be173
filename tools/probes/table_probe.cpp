// Do the chips of the hold'em table always add up, and does it play alike whether its rivals act at once or in turn?
#include "base/rng.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/casino/ring_table.h"
#include "simulation/run/new_game.h"
#include "simulation/state/format.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

namespace {

// Plays hold'em sittings with a scripted founder and checks that no chip appears or vanishes. Six
// sittings at random come first, with the chips counted before each move and the pocket compared
// on leaving. Then come smaller checks: standing up in mid-hand, a new game during a sitting, and
// leaving a live pot. Last, the same sitting is played once with rivals acting at once and once
// with them stepped one by one, and the closing stacks must match. Findings are gathered instead
// of stopping the run, and any of them turns the exit code to 1.
constexpr int64_t SEED = 90210;
constexpr int SITTINGS = 6;
// Also the bound for every comparison of chips and cash here, so rounding in the sums is not taken
// for a loss.
constexpr double CENT = 0.5; // amounts closer than this are the same
constexpr double BUYIN = 20e6;
constexpr double BLIND = 100e3;

std::string whole_list(const std::vector<double>& values) {
    std::vector<std::string> texts;
    for (const double value : values) texts.push_back(fill("%.0f", value));
    return "[" + joined(texts, ", ") + "]";
}

// Holds one game and the findings of all checks made on it. The checks share the pocket and the
// table, so each sets up the state it needs; those that compare two runs start a new game for
// each.
class Sitting {
  public:
    explicit Sitting(Game& game) : game_(game) {}
    int play();

  private:
    template <class... Values> void broken(std::string_view pattern, const Values&... values) {
        // The namespace is spelled out to switch off lookup by argument type. With string_view
        // arguments that lookup would also find std::fill, whose shape of first, last and value
        // fits a call with a style and a count.
        broken_.push_back(quorvane::fill(pattern, values...));
    }
    // Clears the table's cooldown first, as the sittings follow one another with no months between
    // them. A null result means that the sitting did not start.
    const RingTable* sit(double buyin, double blind, int rivals) {
        game_.table_cooldown.erase(std::string(TABLE_KEY));
        return table_start(game_, buyin, blind, rivals);
    }
    bool in(std::string_view phase) const { return game_.table && game_.table->phase == phase; }
    // All the money on the table: pot, rake taken so far and every stack. While a sitting lasts
    // this must stay at the sum of the buy-ins. It reads the table without asking, so one must
    // exist.
    double chips() const {
        double sum = table_pot(game_) + game_.table->rake;
        for (const TableSeat& seat : game_.table->seats) sum += seat.stack;
        return sum;
    }

    void play_sitting(int k);
    void play_hands(int k, double money);
    void stand_up(int k, double buyin);
    void act_at_random();
    void check_standing_up();
    void check_new_game();
    void check_leaving();
    std::vector<double> walk_out(bool paced);
    void check_pace(bool aggressive);
    std::vector<double> fixed_sitting(bool paced, bool aggressive);
    void act_by_rule(bool aggressive);
    void call_or_check() { table_act(game_, table_to_call(game_) > 0 ? "call" : "check"); }

    Game& game_;
    // The founder's own dice with a fixed seed, so that a finding can be played again with the
    // same choices.
    Rng dice_{SEED};
    std::vector<std::string> broken_;
    int checks_ = 0;
    double worst_drift_ = 0;
    int hands_ = 0;
    double net_ = 0;
    int _last_steps = 0; // rivals' moves that the last fixed sitting asked for one by one
};

// With nothing to pay it checks 55% of the time, raises 35% and goes all in 10%. With a bet to
// meet it folds 20%, calls 55%, raises 20% and goes all in 5%. If the stack does not exceed what
// is owed, the raising share falls through to all in, making that 25%. A raise goes to the least
// allowed times a random factor.
void Sitting::act_at_random() {
    const double draw = dice_.uniform();
    const double owed = table_to_call(game_);
    const auto raise = [&](double most) {
        table_act(game_, "raise", table_min_raise_to(game_) * dice_.uniform(1, most));
    };
    if (owed <= 0) {
        if (draw < 0.55) return table_act(game_, "check");
        if (draw < 0.9) return raise(3);
        return table_act(game_, "allin");
    }
    if (draw < 0.2) return table_act(game_, "fold");
    if (draw < 0.75) return table_act(game_, "call");
    if (draw < 0.95 && game_.table->seats[0].stack > owed) return raise(2.5);
    table_act(game_, "allin");
}

// Plays hands until the table closes, counting the chips before every move against money, the sum
// brought to the table. A drift or a stalled rival ends the sitting at once with a finding; a
// negative stack is noted and play goes on. The step limit keeps a table that never closes from
// hanging the probe.
void Sitting::play_hands(int k, double money) {
    constexpr int MOST_STEPS = 4000;
    table_deal(game_);
    int steps = 0;
    for (; steps < MOST_STEPS && game_.table && !in("closed"); ++steps) {
        const RingTable& table = *game_.table;
        const double drift = std::abs(chips() - money);
        ++checks_;
        worst_drift_ = std::max(worst_drift_, drift);
        if (drift > CENT)
            return broken("sitting %d hand %d: chips off by %.2f (%s)", k, table.hand_no, drift, table.phase);
        for (const TableSeat& seat : table.seats)
            if (seat.stack < -0.01) broken("sitting %d: negative stack for %s", k, seat.name);
        if (in("showdown")) {
            table_deal(game_);
        } else if (in("hand")) {
            // Rivals are not stepped by hand here, so the engine must have moved them all before
            // it returns; any other turn would leave this loop with nothing to do.
            if (!table_your_turn(game_))
                return broken("sitting %d: hand phase but not my turn -- the rival loop stalled", k);
            act_at_random();
        } else {
            return;
        }
    }
    if (steps == MOST_STEPS) broken("sitting %d: did not finish in %d steps", k, MOST_STEPS);
}

// Reads stack, blind and seats before leaving, since table_leave ends the sitting. It then checks
// two things apart: that the pocket grew by the stack, and that the reported net is stack less
// buy-in. A stack of 260,000 on a buy-in of 200,000 must return 260,000 and report 60,000.
void Sitting::stand_up(int k, double buyin) {
    if (!game_.table) return broken("sitting %d: table vanished mid-sitting", k);
    hands_ += game_.table->hand_no;
    const size_t seats = game_.table->seats.size();
    const double blind = game_.table->sb;
    const double stack = game_.table->seats[0].stack;
    const double before = game_.personal_cash;
    const std::optional<TableVisit> visit = table_leave(game_);
    const double returned = game_.personal_cash - before;
    if (std::abs(returned - stack) > CENT)
        broken("sitting %d: standing up returned %s, stack was %s", k, fmt_money(returned), fmt_money(stack));
    if (!visit || std::abs(visit->net - (stack - buyin)) > CENT)
        broken("sitting %d: reported net %s, real %s", k, fmt_money(visit ? visit->net : 0), fmt_money(stack - buyin));
    net_ += stack - buyin;
    say("  sitting %d: %d seats, blinds %s, buy-in %s, %d hands, net %s", k, seats, fmt_money(blind), fmt_money(buyin),
        visit ? visit->hands : 0, fmt_money(stack - buyin));
}

// Blinds and depths repeat every three sittings while the number of rivals varies. Sitting 0 has a
// small blind of 5,000, so a big one of 10,000, and 20 of those make a buy-in of 200,000. RIVALS
// needs an entry for each sitting: raising SITTINGS alone would leave zeros at its end.
void Sitting::play_sitting(int k) {
    constexpr std::array<double, 3> BLINDS = {5e3, 25e3, 100e3};
    constexpr std::array<double, 3> DEPTHS = {20, 60, 150}; // buy-in, in big blinds
    constexpr std::array<int, SITTINGS> RIVALS = {5, 3, 1, 5, 2, 4};
    const double blind = BLINDS[k % 3];
    const double buyin = blind * 2 * DEPTHS[k % 3];
    const double before = game_.personal_cash;
    if (!sit(buyin, blind, RIVALS[k])) return broken("sitting %d would not start", k);
    if (std::abs(game_.personal_cash - (before - buyin)) > CENT)
        broken("sitting %d: buy-in did not leave the pocket", k);
    // Counts the seats really taken, not the rivals asked for, so the expected sum holds even if
    // fewer sat down.
    play_hands(k, buyin * static_cast<double>(game_.table->seats.size()));
    stand_up(k, buyin);
}

// Leaves straight after the deal. The pocket is read after the buy-in has left it, so what comes
// back may be less than the buy-in but not more.
void Sitting::check_standing_up() {
    constexpr double SMALL_BUYIN = 1e6;
    if (!sit(SMALL_BUYIN, 5e3, 4)) return;
    const size_t seats = game_.table->seats.size();
    table_deal(game_);
    const double before = game_.personal_cash;
    table_leave(game_);
    const double moved = game_.personal_cash - before;
    say("  mid-hand stand-up: pocket moved %s (a fold forfeits at most the blinds)", fmt_money(moved));
    if (moved > SMALL_BUYIN + CENT) broken("mid-hand stand-up returned more than the buy-in");
    if (seats < 2) broken("second table seated nobody");
}

// Starts a new game while a hand is being played; a table left over would belong to a game that is
// gone.
void Sitting::check_new_game() {
    game_.personal_cash = 500e6;
    if (sit(50e6, BLIND, 4)) {
        table_deal(game_);
        new_game(game_, 4242);
        if (game_.table) broken("a live sitting survived new_game");
    }
    say("  after new_game mid-sitting: table empty=%s, pocket=%s", true_false(!game_.table),
        fmt_money(game_.personal_cash));
}

// Stands up in a hand that others are still in. Gives what leaked, the founder's and the rivals' net, the pot and the
// number of seats; nothing when no such hand came.
std::vector<double> Sitting::walk_out(bool paced) {
    // Pacing is off and the seed is the same in both runs, so both reach the same hand by the same
    // moves. Only the leaving itself differs.
    game_.table_paced = false;
    new_game(game_, SEED + 11);
    game_.personal_cash = 3e9;
    const double pocket = game_.personal_cash;
    if (!sit(BUYIN, BLIND, 5)) return {};
    const auto others = [&] {
        return std::ranges::count_if(game_.table->seats.begin() + 1, game_.table->seats.end(), &TableSeat::live);
    };
    // At least two others must still be in, so that the hand has to be played out after the
    // founder goes, and there must be a pot that could be lost on the way.
    const auto ready = [&] { return in("hand") && table_your_turn(game_) && others() >= 2 && table_pot(game_) > 0; };
    for (int step = 0; step < 80 && game_.table && !ready(); ++step) {
        if (in("ready") || in("showdown"))
            table_deal(game_);
        else if (in("hand") && table_your_turn(game_))
            call_or_check();
        else
            return {};
    }
    if (!game_.table || !ready()) return {};

    // Pot and seats are read before leaving, while the hand they describe still stands.
    const double pot = table_pot(game_);
    const double seats = static_cast<double>(game_.table->seats.size());
    const auto house = [&] {
        double sum = 0;
        for (const Rival& rival : game_.rivals) sum += rival.house_pnl;
        return sum;
    };
    // The rivals' result is the change in their summed house_pnl across the founder's leaving.
    const double house_before = house();
    game_.table_paced = paced;
    const std::optional<TableVisit> visit = table_leave(game_);
    game_.table_paced = false;
    const double yours = game_.personal_cash - pocket;
    const double theirs = house() - house_before;
    // What one side loses the others or the rake must gain. If you lose 100,000, the rivals win
    // 95,000 and the rake takes 5,000, the leak is 0.
    const double leak = yours + theirs + (visit ? visit->rake : 0);
    // Rounded to whole units so that check_leaving can compare two runs with a plain !=. The leak
    // must stay first, as it is read by front().
    return {std::round(leak), std::round(yours), std::round(theirs), std::round(pot), seats};
}

// Each run is tested for a leak on its own, then both are compared as a whole. Both tests are
// needed: two runs could leak the same sum and still match.
void Sitting::check_leaving() {
    const std::vector<double> instant = walk_out(false);
    const std::vector<double> paced = walk_out(true);
    if (instant.empty() || paced.empty()) {
        broken("the walk-out comparison sitting would not start");
    } else {
        for (const auto& [how, result] : {std::pair("instant", &instant), std::pair("paced", &paced)})
            if (std::abs(result->front()) > CENT)
                broken("%s walk-out leaked %s -- the pot was destroyed", how, fmt_money(result->front()));
        if (instant != paced)
            broken("leaving mid-hand settled differently while paced: %s vs %s", whole_list(paced),
                   whole_list(instant));
    }
    say("  walk out mid-hand (leak, you, founders, pot, seats):  instant %s  paced %s", whole_list(instant),
        whole_list(paced));
}

// Decides from the table's state alone, without dice, so two equal sittings get equal moves. The
// aggressive style goes by hand number modulo 4: 1 raises to twice the least while raises remain,
// 2 folds to a bet on the turn, 3 raises on the river, and 0 only calls or checks. Hand 5 is
// therefore a raising hand.
void Sitting::act_by_rule(bool aggressive) {
    const RingTable& table = *game_.table;
    const bool may_raise = table.raises < TABLE_MAX_RAISES;
    const int turn = aggressive ? table.hand_no % 4 : 0;
    if (turn == 1 && may_raise) return table_act(game_, "raise", 2 * table_min_raise_to(game_));
    if (turn == 2 && table.street == "turn" && table_to_call(game_) > 0) return table_act(game_, "fold");
    if (turn == 3 && table.street == "river" && may_raise)
        return table_act(game_, "raise", 1.5 * table_min_raise_to(game_));
    call_or_check();
}

// The closing stacks.
std::vector<double> Sitting::fixed_sitting(bool paced, bool aggressive) {
    game_.table_paced = false;
    new_game(game_, SEED + 7);
    game_.personal_cash = 3e9;
    if (!sit(BUYIN, BLIND, 5)) return {};
    // Switched on before the first deal, so that the rivals' first moves are paced as well.
    game_.table_paced = paced;
    _last_steps = 0;
    table_deal(game_);
    for (int step = 0; step < 8000 && game_.table && !in("closed"); ++step) {
        // Asked first in every round: a rival still to move must go before the founder or the next
        // deal. Each such step is counted, which lets check_pace see whether pacing took place.
        if (table_step_rival(game_))
            ++_last_steps;
        else if (in("showdown"))
            table_deal(game_);
        else if (in("hand") && table_your_turn(game_))
            act_by_rule(aggressive);
        else
            break;
    }
    // Taken before table_leave, which would settle the sitting, and rounded so that the two runs
    // can be compared exactly.
    std::vector<double> stacks;
    if (game_.table)
        for (const TableSeat& seat : game_.table->seats) stacks.push_back(std::round(seat.stack));
    game_.table_paced = false;
    table_leave(game_);
    return stacks;
}

// Compares the closing stacks of an instant and a paced sitting of the same style. The step counts
// guard the comparison: with no steps in the paced run, or some in the instant one, equal stacks
// would prove nothing. The count is copied after each run because the next one resets it.
void Sitting::check_pace(bool aggressive) {
    const std::string_view style = aggressive ? "aggressive" : "passive";
    const std::vector<double> instant = fixed_sitting(false, aggressive);
    const int instant_steps = _last_steps;
    const std::vector<double> paced = fixed_sitting(true, aggressive);
    const int paced_steps = _last_steps;
    if (paced_steps == 0) broken("the paced %s run never stepped a founder -- that comparison is vacuous", style);
    if (instant_steps > 0) broken("the instant %s run stepped %d founder(s) by hand", style, instant_steps);
    if (instant.empty() || paced.empty())
        broken("the %s comparison sitting would not start", style);
    else if (instant != paced)
        broken("paced %s play diverged from instant: %s vs %s", style, whole_list(paced), whole_list(instant));
    say("  paced vs instant, %s policy: %s (%d stepped by hand, %d by the engine loop)", style,
        instant == paced && !paced.empty() ? "identical closing stacks" : "DIVERGED", paced_steps, instant_steps);
}

// The random sittings come first because the later checks start new games and reset the pocket.
// Hands and net are summed only over those sittings, while the findings cover all the checks.
int Sitting::play() {
    new_game(game_, SEED);
    game_.personal_cash = 2e9;
    say("=== TABLE (random policy, %d sittings) ===", SITTINGS);
    for (int k = 0; k < SITTINGS; ++k) play_sitting(k);
    check_standing_up();
    check_new_game();
    check_leaving();
    for (const bool aggressive : {false, true}) check_pace(aggressive);
    say("  %d conservation checks, worst drift %.4f, %d hands, random-policy net %s", checks_, worst_drift_, hands_,
        fmt_money(net_));
    say("=== TABLE %s ===", verdict(broken_.empty()));
    for (const std::string& finding : broken_) say("  broken: %s", finding);
    return broken_.empty() ? 0 : 1;
}

} // namespace

// The result of play becomes the exit code: 0 with no findings, 1 with any.
void TableProbe::run(Main& shell) { quit(Sitting(shell.game).play()); }

} // namespace quorvane
