/*
 * Runs the casino page around its games: whose house it is, which games its floors open, the
 * stake, and when an outcome may be seen. Each redraw passes through refresh(), which finds the
 * house again, corrects game and stake, and rebuilds the page around the shown game's panel. A
 * panel hands its action to _bet_controls(), whose button goes through play() to run one round and
 * then show_now(). While an outcome is still hidden, ordinary refreshes wait and another tap
 * reveals it instead of starting a round. All games share one stake, which is chosen against the
 * purse.
 */
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "simulation/casino/blackjack.h"
#include "simulation/casino/video_poker.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane {

using namespace Ui;

Page* make_casino_screen(Shell& shell, int unit_id, int rival) { return make<CasinoScreen>(shell, unit_id, rival); }

namespace {

struct FloorGame {
    // Also the name of the tile's picture and, capitalised, the text on its button.
    std::string_view key;
    std::string_view floor; // that offers it
    std::string_view title;
    std::string_view subtitle;
    std::string_view sound; // of a new play
};
// The order is that of the tiles. The first open entry is also the game shown when the current one
// is not on offer.
constexpr std::array<FloorGame, 6> FLOOR_GAMES = {{
    {"slots", "slots", "SLOTS", "Pick a stake and spin.", "slot_spin"},
    {"roulette", "tables", "ROULETTE", "Single zero. The wheel remembers nothing.", "chip"},
    {"blackjack", "tables", "BLACKJACK", "Dealer stands on 17. A natural pays 3 to 2.", "card"},
    {"baccarat", "tables", "PUNTO BANCO", "The cards play themselves. You only pick a side.", "card"},
    {"poker", "tables", "FIVE-CARD DRAW", "Keep what you want. The rest are replaced.", "card"},
    {"racing", "highroller", "", "", "chip"},
}};
// An unknown key gets the first entry, so the reference is always valid.
const FloorGame& floor_game(std::string_view key) {
    const auto found = std::ranges::find(FLOOR_GAMES, key, &FloorGame::key);
    return found == FLOOR_GAMES.end() ? FLOOR_GAMES.front() : *found;
}

bool has(const std::vector<std::string_view>& list, std::string_view item) {
    return std::ranges::find(list, item) != list.end();
}

constexpr double RULES_ROOM = 40; // a game's name and rules, above its table

// Rounds to the nearest multiple, halves upwards: 1260 in units of 500 is 2.52, which becomes 3
// and so 1500. The unit must not be zero.
double to_multiple(double sum, double unit) { return std::floor(sum / unit + 0.5) * unit; }

} // namespace

CasinoScreen::CasinoScreen(Shell& shell, int unit_id, int rival)
    : Screen(shell, PageKind::Pocket), unit_id(unit_id), rival_index(rival) {
    // The name is kept because it outlasts the index, which find_house() looks up anew. An empty
    // name means the player's own house, and much of the page decides by that.
    if (is_rival(game, rival)) rival_name_ = game.rivals[static_cast<size_t>(rival)].name;
}

void CasinoScreen::_build() { Sfx::play_ambience("sfx_casino_amb.mp3"); }

// Walking out costs the hand that is still open.
void CasinoScreen::left() {
    Sfx::stop_ambience();
    forfeit_hands();
}

void CasinoScreen::forfeit_hands() {
    forfeit_bj(game);
    forfeit_poker(game);
}

// --- The house ---

bool CasinoScreen::find_house() {
    // The player's own house needs its unit to exist. A rival's is searched by name, and the index
    // is brought up to date on the way, so code that reads rival_index should run after this.
    if (rival_name_.empty()) return get_unit(game, unit_id) != nullptr;
    rival_index = rival_position(game, rival_name_);
    return rival_index >= 0;
}

std::vector<std::string_view> CasinoScreen::floors() const {
    const Unit* unit = get_unit(game, unit_id);
    // Only a casino chooses its floors; whoever else has one behind the door has them all.
    if (!rival_name_.empty() || (unit && unit->type.kind() != Db::Kind::CASINO))
        return {"slots", "tables", "highroller"};
    std::vector<std::string_view> floors;
    // Empty slots are skipped and repeats are dropped: slots, tables, slots gives two floors.
    // Without a unit the list stays empty and the page shows the closed floor.
    if (unit)
        for (const UnitSlot& slot : unit->slots)
            if (!slot.product.empty() && !has(floors, slot.product.id())) floors.push_back(slot.product.id());
    return floors;
}

// The games follow the order of the table above, not that of the unit's slots. A tables floor
// alone opens roulette, blackjack, baccarat and poker.
std::vector<std::string_view> CasinoScreen::_available() const {
    const std::vector<std::string_view> open = floors();
    std::vector<std::string_view> games;
    for (const FloorGame& offered : FLOOR_GAMES)
        if (has(open, offered.floor)) games.push_back(offered.key);
    return games;
}

std::string CasinoScreen::house_name() const {
    // Only the first word of the rival's name is used, so "Golden Star Group" runs the "Golden
    // Casino".
    if (!rival_name_.empty()) return fill("%s Casino", split(rival_name_, ' ').front());
    const Unit* unit = get_unit(game, unit_id);
    return unit && !unit->name.empty() ? unit->name : "Casino";
}

// --- The page ---

void CasinoScreen::refresh() {
    if (!find_house()) {
        // Only the page on top may close itself; with another one above it, it just stops
        // redrawing.
        if (shell.stack.back() == this) shell.pop_screen();
        return;
    }
    const double now = stage().time.seconds();
    // A rebuild now would cut off the running reveal. The first build and the one that starts an
    // animation pass, the others are put off until the outcome is out.
    if (built && !animate_next_ && now < revealed_at_) {
        // One waiting redraw is enough for any number of calls: with the reveal at 12.0 and the
        // time at 10.5, the first call sets a redraw in 1.5 seconds and the later ones do nothing.
        if (!std::exchange(redraw_waits_, true)) refresh_in(revealed_at_ - now);
        return;
    }
    told_later_.clear();
    const int offset = begin_rebuild();
    const std::vector<std::string_view> games = _available();
    if (games.empty()) {
        show_closed_floor();
        return end_rebuild(offset);
    }
    // The floors may have changed since the last redraw. The game is settled first, then the stake
    // type, and then the bet, whose minimum depends on that type.
    if (!has(games, shown_game)) shown_game = games.front();
    if (!has(floors(), "highroller")) stakes = "slots";
    // The bet is only ever raised here. One that the purse no longer covers stays, and refusal()
    // gives the reason on the button.
    bet = std::max(bet, paytable(stakes).min_bet);

    begin_head();
    add_header(games);
    add_rules();
    begin_main();
    // The count before the panel is built is the index of the first thing it adds. A panel must
    // therefore add its table to the body before anything else, as switch_game() scrolls to it.
    const int above = body->child_count();
    add_panel(); // the table, and beside it the stake and all that follows
    table_ = body->child(above);
    // The panel's stake controls have moved on to the side column, so the main one has to be
    // chosen again.
    begin_main();
    add_visit_card();
    begin_beside(); // in reach without a scroll, however tall the table is
    if (!game.rivals.empty()) add_founders_card();
    end_rebuild(offset);
    // The flag serves a single round's rebuild. Left on, it would replay the animation at the next
    // refresh and let that refresh past the wait above.
    if (animate_next_) later([this] { animate_next_ = false; });
}

// Not under a finger, whose button would go with it.
void CasinoScreen::refresh_in(double seconds) {
    after(seconds, [this] {
        // Tries again every 0.05 seconds until the finger is up. The flag for the waiting redraw
        // stays set meanwhile, so that refresh() starts no second timer.
        if (shell.pointer_down()) return refresh_in(0.05);
        // Cleared before the call, since refresh() may find another reveal running and must be
        // able to wait again.
        redraw_waits_ = false;
        refresh();
    });
}

// Every new round goes through here. The action given decides for itself whether the round takes
// place.
void CasinoScreen::play(const std::function<void()>& act) {
    constexpr double DOUBLE_CLICK = 0.4; // seconds
    const double now = stage().time.seconds();
    // With a round begun at 10.0, a tap at 10.3 is dropped, while one at 10.5 is taken and reveals
    // the outcome if that is still hidden.
    if (now - played_at_ < DOUBLE_CLICK) return;
    if (hidden_) {
        stage().input.page_changes(); // so that a third tap starts nothing that was not read
        return show_now();
    }
    // The house may have gone since the button was drawn. The redraw then closes the page instead
    // of playing.
    if (!find_house()) return show_now();
    // Set only when a round begins, so a tap that merely reveals an outcome does not block the
    // next one.
    played_at_ = now;
    Sfx::play(floor_game(shown_game).sound);
    // Set before the action and the signal, so that a refresh set off by either is not put off.
    animate_next_ = true;
    act();
    game.state_changed.emit(); // not every game announces what it moved
    show_now();
}

void CasinoScreen::show_now() {
    // With no reveal time left, the refresh below cannot be made to wait.
    revealed_at_ = 0;
    // A round about to be animated keeps its outcome hidden, and so does a race still under way.
    if (!animate_next_ && _race_started == 0) see_outcome(); // the page shows everything at rest
    keep_action_in_place([this] { refresh(); });
    shell.consumed_redraw();
}

// The stake's buttons stay under the finger, whatever the outcome takes above them. Beside the table nothing does.
void CasinoScreen::keep_action_in_place(const std::function<void()>& change) {
    if (two_columns()) return change();
    // Held weakly, because the change usually rebuilds the page and destroys this button.
    const Weak<Control> before = action_;
    const double height = before ? before->global_rect().y : 0;
    change();
    // Without a button on both sides of the change there is nothing to align, and the same button
    // means that nothing was rebuilt.
    if (!before || !action_ || action_ == before.get() || !action_->in_tree()) return;
    // The new button has no valid place until the layout has run. If it stood at 500 and now
    // stands at 620, the page scrolls 120 further and it is back under the finger.
    stage().layout();
    scroller->set_offset(scroller->offset() + static_cast<int>(std::lround(action_->global_rect().y - height)));
}

void CasinoScreen::resized() {
    Screen::resized();
    // Only the roulette cloth has two layouts of its own to choose from, so only a change across
    // its limit needs a rebuild.
    if (built && wide_felt_ != (width() >= FELT_WIDE_MIN) && shown_game == "roulette")
        next_frame([this] { refresh(); });
}

void CasinoScreen::show_closed_floor() {
    Column* card = add_card();
    card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
    card->add(title("Nothing open yet"));
    card->add(wrap_label("This casino has no gaming floors running. Set a floor to Slots for the machines, or Table "
                         "Games for roulette and blackjack."));
}

void CasinoScreen::add_header(const std::vector<std::string_view>& games) {
    Column* card = add_card();
    Row* way_back = card->add(hbox(16));
    way_back->add(back_button([this] { shell.pop_screen(); }))->fit_y(Fit::Centre);
    add_hero(card);
    if (!rival_name_.empty()) {
        // In a wide window it stands where else nothing would, so that the tables begin higher.
        Control* place = two_columns() ? static_cast<Control*>(way_back) : card;
        place
            ->add(wrap_label("Someone else's house. What you lose is gone for good, and what you win comes out of "
                             "their earnings, which shows up in their share price.",
                             FONT_S, ACCENT))
            ->wide();
    }

    begin_beside();
    constexpr double LEAST_TILE = 130;
    Grid* tiles = body->add(Ui::tiles(3, LEAST_TILE, 10));
    for (const std::string_view key : games) {
        const auto enter = [this, key] { switch_game(key); };
        Column* tile = tiles->add(vbox(0));
        if (PictureView* picture = IconView::cover("casino", key, 74)) tile->add(picture)->on_tap(enter);
        // The tile carries the key and not the title, so the game headed PUNTO BANCO is called
        // Baccarat here.
        const std::string name = capitalised(key);
        Button* door = tile->add(key == shown_game ? _gold_button(name, enter) : button(name, enter))
                           ->set_face(Face::Bold)
                           ->set_min_height(TAP_S)
                           ->set_size_of_text(FONT_S)
                           ->set_text_clipped(true);
        // Six abreast have room for all names at one size.
        for (ButtonLook::Part& part : door->change_look().parts) part.box.margin.left = part.box.margin.right = 4;
    }
    if (has(floors(), "highroller")) add_stake_types();
}

void CasinoScreen::add_hero(Column* card) {
    PictureView* picture = IconView::cover("casino", "hero", 190);
    // Without the picture, a plain row gives the same name and purse.
    if (!picture) {
        Row* row = card->add(hbox());
        row->add(title(house_name()))->set_mode(Label::Ended);
        Row* money = row->add(hbox());
        // Starts by emptying the row, so that running it again replaces the sum instead of adding
        // a second one.
        as_seen(money, [this, money] {
            money->clear();
            money->add(pill(fmt_money(purse()), GOLD));
        });
        return;
    }
    constexpr float LIGHT = 0.3f; // dimmed, for the texts on it
    Control* scene = card->add<Control>()->wide();
    scene->add(picture)->set_tint({LIGHT, LIGHT, LIGHT});
    Column* texts = scene->add<Margin>(16, 0, 16, 0)->add<Column>(6)->pack(Pack::Centre);
    texts->add(felt_caption(rival_name_.empty() ? "WELCOME TO" : "YOU ARE A GUEST AT", TextAlign::Centre));
    texts->add(title(upper(house_name()), FONT_L, CHIP_GOLD, TextAlign::Centre))->set_mode(Label::Ended);
    StyleBox badge = _pad(_box({0, 0, 0, 0.55f}, 999, CHIP_GOLD.with_alpha(0.6f), 1), 18, 6);
    Label* money = texts->add<Panel>(badge)->fit_x(Fit::Centre)->add<Label>("", FONT_S, FELT_MONEY, Face::Bold);
    as_seen(money, [this, money] { money->set_text(fmt_money_full(purse())); });
}

void CasinoScreen::add_stake_types() {
    body->add(label("STAKE TYPE", FONT_XS, FAINT));
    Row* chips = body->add(hbox(8));
    for (const auto& [name, mode] : {std::pair{"Normal stakes", "slots"}, std::pair{"High roller", "highroller"}})
        chips->add(chip(name, stakes == mode, then_show([this, mode] {
                            // The type changes before the minimum is read, so the bet becomes the
                            // least stake of the type just chosen, whatever it was before.
                            choose_stake([&] {
                                stakes = mode;
                                return paytable(stakes).min_bet;
                            });
                        })));
}

// The race book says it on its own card. Beside each other, all tables stand at the same height.
void CasinoScreen::add_rules() {
    const FloorGame& shown = floor_game(shown_game);
    // In two columns the row is added even when its texts are empty, as it is with racing, because
    // it holds the height.
    if (shown.subtitle.empty() && !two_columns()) return;
    Row* row = body->add(hbox(12));
    row->add(heading(shown.title));
    row->add(label(std::string(shown.subtitle), FONT_XS, MUTED))->set_mode(Label::Ended)->wide();
}

void CasinoScreen::add_panel() {
    if (shown_game == "slots") return _slots_ui();
    if (shown_game == "roulette") return _roulette_ui();
    if (shown_game == "blackjack") return _blackjack_ui();
    if (shown_game == "baccarat") return _baccarat_ui();
    if (shown_game == "poker") return _poker_ui();
    // Racing is what remains, so a new game without a line of its own above would show the race
    // book.
    _racing_ui();
}

void CasinoScreen::switch_game(std::string_view key) {
    // A race still on the strip is settled and recorded first, as its panel will not be there to
    // finish it.
    if (_race_started > 0) end_race();
    shown_game = key;
    last = {};
    // With the old button forgotten, show_now() does not scroll to keep the new game's button
    // where that one was.
    action_ = {};
    forfeit_hands();
    game.state_changed.emit(); // the purse may have paid for the hand
    show_now();
    // The rebuild has set both again, unless the new game shows no action button or the floor is
    // closed.
    if (!table_ || !action_ || two_columns()) return;
    // Down to the game, and as far as its button, if both fit.
    stage().layout();
    const double top = table_->place_in(body).y;
    const double button = action_->place_in(body).y + action_->height() + 24;
    // With the table at 600, the button's end at 1100 and a view of 700, the wish is 400, raised
    // to 560 so that the rules stay in sight at the top. With the end at 1400 it is 700, lowered
    // to 600, as the table's top must not scroll away.
    scroller->set_offset(static_cast<int>(std::clamp(button - scroller->height(), top - RULES_ROOM, top)));
}

// --- The stake ---

void CasinoScreen::_bet_controls(std::string_view action, std::function<void()> play_once, std::optional<Round> round) {
    begin_beside();
    Column* card = felt_card();
    body->add(card_root(card));
    // The action and the round are moved into the callback, which owns them from here and can fill
    // the card again, so it clears it first.
    as_seen(card, [this, card, action, once = std::move(play_once), round = std::move(round)] {
        card->clear();
        // A round that is over but still hidden counts as being played. Otherwise the button for a
        // new round would tell that it has ended.
        const bool playing = round && (!round->over || hidden_);
        fill_stakes(card, playing ? &*round : nullptr);
        playing ? round->add_moves(card->add(hbox(10))) : add_action(card, action, once);
    });
}

void CasinoScreen::fill_stakes(Column* card, const Round* round) {
    Row* money = card->add(hbox(8));
    money->add(felt_caption("YOUR MONEY"));
    // The loss colour warns that the purse does not cover the bet. It is held back during a round
    // and while an outcome is hidden, when the stake may already have been paid.
    money->add<Label>(fmt_money_full(purse()), FONT_M, round || hidden_ || purse() >= bet ? FELT_MONEY : FELT_LOSS,
                      Face::Bold);
    Row* terms = card->add(hbox(8));
    terms->add(felt_caption(round ? round->note : fill("STAKE  ·  MINIMUM %s", fmt_money(stake_of(0)))));
    if (!round) terms->add<Label>(fill("PAYS WINS UP TO %s", fmt_money_short(limit())), FONT_XS, CHIP_GOLD);
    add_stake_steps(card, round);
}

void CasinoScreen::add_action(Column* card, std::string_view action, const std::function<void()>& play_once) {
    // While a round runs nobody is told that they are out of money: they may have won.
    const std::string_view why = hidden_ ? "" : refusal();
    // An empty reason means that the round may be played. Otherwise the reason itself becomes the
    // text of a disabled button.
    Button* made = why.empty()
                       ? _gold_button(fill("%s  ·  %s", action, fmt_money(bet)), [this, play_once] { play(play_once); })
                       : _felt_chip(std::string(why), false, nullptr);
    made->set_min_height(TAP)->set_text_clipped(true)->set_disabled(!why.empty());
    if (!why.empty()) made->set_size_of_text(FONT_S)->change_look()[ButtonLook::Disabled].text = FELT_LOSS;
    // Kept for show_now() and switch_game(), which scroll by the place of this button.
    action_ = card->add(made);
}

std::string_view CasinoScreen::refusal() const {
    // Whether the house can pay comes before whether the player can, since a fuller purse would
    // not help there. A rival's house that is wholly the player's own gets its own text.
    if (limit() < 1) {
        if (rival_name_.empty()) return "Your company has no cash to pay a win";
        const Rival& house = game.rivals[static_cast<size_t>(rival_index)];
        return rival_stake(house) >= 1 ? "Nothing to win: this house is all yours"
                                       : "This house has nothing left to pay";
    }
    return purse() >= bet ? "" : "Not enough personal cash";
}

// The tap shows how the last round went, so what is chosen is a part of the purse after it.
void CasinoScreen::choose_stake(const std::function<double()>& stake, std::optional<double> part) {
    // Must come before the stake is worked out, because stake() may read the purse.
    see_outcome();
    bet_part_ = part;
    bet = stake();
    const auto* spun = std::get_if<SpinResult>(&last);
    // Once set, the mark stays, even if the bet returns to the one last spun.
    next_spin_ = next_spin_ || (spun && bet != spun->bet);
}

// The part runs from 0 for the minimum to 1 for the whole purse. The minimum wins over the purse:
// with 60 in hand and a minimum of 100, even all in is 100, and refusal() then stops the round.
double CasinoScreen::stake_of(double part) const {
    const double least = paytable(stakes).min_bet;
    return std::max(least, purse() * part);
}

// About a twentieth of the purse, in whole minimums and at least one: with a minimum of 100, a
// purse of 10000 steps by 500 and one of 1000 by 100.
double CasinoScreen::stake_step() const {
    const double least = stake_of(0);
    return std::max(least, to_multiple(stake_of(1) * 0.05, least));
}

void CasinoScreen::add_stake_steps(Column* card, const Round* round) {
    const auto add_step = [&](Row* to, std::string text, int steps, bool disabled) {
        to->add(_felt_chip(std::move(text), false, then_show([this, steps] {
                               // The sum is worked out at the tap, from the purse as it is then.
                               // With 10000 in hand and a step of 500, plus on a bet of 9800 gives
                               // 10000. No part is passed, so a stepped bet is not remembered as a
                               // share of the purse.
                               choose_stake(
                                   [&] { return std::clamp(bet + steps * stake_step(), stake_of(0), stake_of(1)); });
                           })))
            ->set_disabled(disabled || round)
            ->set_size_of_text(FONT_M)
            ->set_min_width(74)
            ->wide(0);
    };
    Row* stepper = card->add(hbox(8));
    add_step(stepper, "−", -1, bet <= stake_of(0));
    stepper->add<Panel>(_pad(_box(FELT.darker(0.72f), RADIUS_S, FELT_LINE, 1), 8, 10))
        ->wide()
        ->add(title(fmt_money_full(round ? round->staked : bet), FONT_M, CHIP_GOLD, TextAlign::Centre));
    add_step(stepper, "+", 1, bet >= stake_of(1));

    struct QuickStake {
        std::string_view name;
        double part = 0; // of the purse
    };
    constexpr QuickStake QUICK[] = {{"Min", 0},    {"1%", 0.01},  {"10%", 0.1},
                                    {"25%", 0.25}, {"Half", 0.5}, {"All in", 1}};
    Grid* chips = card->add(grid(3, 8));
    for (const QuickStake& quick : QUICK) {
        const double sum = stake_of(quick.part);
        // Compared with a relative tolerance, as the sums are fractions of the purse. Several can
        // be lit at once: with 1000 in hand and a minimum of 100, Min, 1% and 10% are all the same
        // bet.
        const bool lit = std::abs(bet - sum) <= 1e-9 * sum;
        chips
            ->add(_felt_chip(std::string(quick.name), lit, then_show([this, part = quick.part] {
                                 // The part goes along, so that the choice is remembered as a
                                 // share of the purse and not just as a sum.
                                 choose_stake([&] { return stake_of(part); }, part);
                             })))
            ->set_disabled(round);
    }
}

} // namespace quorvane
