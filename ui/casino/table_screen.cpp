/*
 * Shows the poker table by rebuilding it from the game's state after each change, and paces what
 * the player sees. refresh() clears the layer, lays out seats, board and buttons, and ends in
 * arm_beat(), which keeps a timer running while a rival has to act or cards are still to be
 * turned. on_beat() takes one such step and calls show_now(), which closes the circle. At a
 * showdown the state is settled before the player has seen the board, so open_board_ and
 * told_hand_ mark how much has been revealed, and move_of(), stack_of() and gold_edge() hold back
 * the rest.
 */
#include "ui/casino/table_screen.h"

#include "base/text.h"
#include "scene/drawing.h"
#include "scene/stage.h"
#include "simulation/casino/poker_hands.h"
#include "simulation/founder/photo.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/people.h"
#include "ui/casino/card_face.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <span>

namespace quorvane {

using namespace Ui;

Page* make_table_screen(Shell& shell) { return make<TableScreen>(shell); }

namespace {

constexpr double SEAT_W = 150;
constexpr double GAP = 4;        // between the cards
constexpr double BELOW_BAR = 74; // the first line under the page's buttons
constexpr double EDGE = 20;

// As fractions of the felt: at its top, then clockwise.
constexpr std::array<Vec2, 5> RIVAL_SPOTS = {{{0.5, -0.03}, {0.93, 0.2}, {0.93, 0.76}, {0.07, 0.76}, {0.07, 0.2}}};

constexpr Colour ROOM("#141a26");
constexpr Colour RAIL("#0b0e14");
constexpr Colour WHITE{1, 1, 1};

// Without a line width the oval is filled; with one its outline is drawn and closed.
void draw_oval(Canvas& canvas, const Rect& area, Colour colour, double line = 0) {
    constexpr int POINTS = 72;
    std::array<Vec2, POINTS> points;
    for (int i = 0; i < POINTS; ++i) {
        const double angle = i * 2 * std::numbers::pi / POINTS;
        points[static_cast<size_t>(i)] =
            area.centre() + Vec2{std::cos(angle) * area.w / 2, std::sin(angle) * area.h / 2};
    }
    line > 0 ? canvas.polyline(points, colour, line, true) : canvas.polygon(points, colour);
}

// "Ada Lovelace" is "Ada L." at the table.
std::string short_name(const std::string& name) {
    // A name of one word stays whole.
    const std::vector<std::string_view> words = split(name, ' ');
    return words.size() < 2 ? name : fill("%s %s.", words.front(), left(words.back(), 1));
}

// "a Pair of Aces", but "Two pair, Aces and Kings" and "Ace high".
std::string with_article(const std::string& hand) {
    for (const std::string_view none : {"Two ", "Three ", "Four "})
        if (hand.starts_with(none)) return hand;
    // The comma tells a bare high card from a longer name that also ends in "high": "Ace high"
    // stays as it is, while "Straight, Nine high" would get its article.
    const bool high_card = hand.ends_with(" high") && hand.find(',') == std::string::npos;
    return high_card ? hand : "a " + hand;
}

Colour move_colour(std::string_view move) {
    if (move == "Fold" || move == "Out") return FAINT;
    if (move == "Raise" || move == "Bet" || move == "All in") return WARN;
    if (move == "Wins") return GOOD;
    return move == "Call" || move == "Check" ? LINK : MUTED;
}

// A face with the seat's last move on its lower edge. What comes and goes moves nothing else.
Control* face_with_move(Control* face, double size, std::string_view move, Colour colour) {
    constexpr double BELOW = 22;
    // Room for the move is reserved whether there is one or not, as seats are centred by their
    // height and would jump otherwise.
    Control* place = make<Control>()->set_min_size(SEAT_W, size + BELOW);
    place->add(face)->fit_x(Fit::Centre)->fit_y(Fit::Begin);
    if (!move.empty()) place->add(pill(std::string(move), colour))->fit_y(Fit::End);
    return place;
}
Control* bet_pill(double bet) {
    constexpr double HEIGHT = 38;
    // The gap keeps a place for the bet, for the same reason as in face_with_move().
    return bet > 0 ? static_cast<Control*>(pill(fmt_money(bet), GOLD)) : gap(HEIGHT);
}

// Golden while everybody waits for this seat
Panel* name_plate(std::string name, double stack, bool acts) {
    const StyleBox box =
        acts ? _box(RAIL, 10, CHIP_GOLD, 3) : _box(RAIL.with_alpha(0.92f), 10, WHITE.with_alpha(0.1f), 1);
    Panel* plate = make<Panel>(_pad(box, 8, 4));
    Column* lines = plate->fit_x(Fit::Centre)->add<Column>(0);
    lines->add(make<Label>(std::move(name), FONT_XS, WHITE, Face::Bold, TextAlign::Centre))
        ->set_mode(Label::Ended)
        ->set_min_width(126);
    lines->add(make<Label>(fmt_money(stack), FONT_XS, CHIP_GOLD, Face::Regular, TextAlign::Centre));
    return plate;
}

} // namespace

TableScreen::TableScreen(Shell& shell) : Page(shell, PageKind::Pocket) {}

void TableScreen::_build() {
    set_clips(true, false);
    add<Drawing>([this](Canvas& canvas, Vec2 size) {
        canvas.fill({0, 0, size.x, size.y}, ROOM);
        // Asked for at each drawing, so the felt follows the size of the page.
        const Rect table = felt();
        draw_oval(canvas, table.grown(18), RAIL);
        draw_oval(canvas, table, FELT.darker(0.12f));
        draw_oval(canvas, table, WHITE.with_alpha(0.1f), 2);
        draw_oval(canvas, table.grown(-26), FELT_LINE.lighter(0.08f), 3);
    });
    // refresh() empties this layer and nothing else, which leaves the room and the felt below it
    // in place.
    layer_ = add<Control>();
    game.table_paced = true;
    if (game.table && game.table->phase == "showdown") told_hand_ = game.table->hand_no; // settled before this page
    // Stakes from richer days, or from another run
    if (2 * small_blind * TABLE_MIN_BB > game.personal_cash) small_blind = buyin = 0;
}

// Whatever road leads away, the founder's chips come home.
void TableScreen::left() {
    // Beats drive the game as well as the picture, so they end before the table is given up.
    beat_.stop();
    game.table_paced = false;
    table_leave(game);
}

void TableScreen::resized() {
    // The places in the layer are fixed numbers worked out from the page's size, so a new size
    // needs a new build. Before the first build there is nothing to lay out.
    if (built) next_frame([this] { refresh(); });
}

const TableScreen::Sizes& TableScreen::sizes() const {
    static constexpr Sizes NARROW{
        .hole = {84, 118}, .board = {66, 92}, .shown = {38, 54}, .face = 56, .caption = FONT_XS};
    static constexpr Sizes WIDE{
        .hole = {104, 146}, .board = {94, 132}, .shown = {60, 84}, .face = 84, .caption = FONT_S};
    return width() < Screen::TWO_COLUMNS ? NARROW : WIDE;
}

Rect TableScreen::felt() const {
    // A narrow page of 400 gets a felt of 344 with 28 on either side, for the seats overlap its
    // edge.
    const double wide = width() < Screen::TWO_COLUMNS ? std::min(width() * 0.86, 640.0) : 1240;
    return {(width() - wide) / 2, height() * 0.17, wide, height() / 2};
}

Vec2 TableScreen::spot_of(int seat) const {
    const Rect table = felt();
    // Rivals count from 1, as seat 0 is the founder's and is placed by add_founder(). From the
    // fifth rival on, all would share the last spot.
    const Vec2 spot = RIVAL_SPOTS[static_cast<size_t>(std::min(seat - 1, 4))];
    return {table.x + spot.x * table.w, table.y + spot.y * table.h};
}

Rect TableScreen::put(Control* control, Vec2 top_middle, double wide) {
    layer_->add(control);
    // The height follows from the width, since wrapped text grows taller as it gets narrower.
    // Callers use the returned area to place things beside this one.
    const Rect area{top_middle.x - wide / 2, top_middle.y, wide, control->min_height(wide)};
    // With the right and bottom anchors at 0 as well, all four distances count from the layer's
    // top left corner, so the control keeps this exact area.
    control->set_free({.right = 0,
                       .bottom = 0,
                       .left_by = area.x,
                       .top_by = area.y,
                       .right_by = area.right(),
                       .bottom_by = area.bottom()});
    return area;
}

Rect TableScreen::put_centred(Control* control, Vec2 centre, double wide) {
    return put(control, {centre.x, centre.y - control->min_height(wide) / 2}, wide);
}

// --- The page ---

void TableScreen::refresh() {
    // A refresh may be asked for before _build() has made the layer.
    if (!layer_) return;
    layer_->clear();
    add_top_bar();
    if (game.table) {
        const RingTable& table = *game.table;
        // Three marks steer the dealing: shown_hand_ is the hand last drawn, shown_board_ the
        // cards already on view, and open_board_ the cards that may be seen now. A new hand starts
        // the last two at zero.
        const bool same_hand = table.hand_no == shown_hand_;
        if (!same_hand) shown_board_ = open_board_ = 0;
        // In play the whole board is open at once. At a showdown that is being turned, open_board_
        // stays where it was, and open_next() moves it on.
        if (!turning_cards()) open_board_ = table.board.size();
        for (int seat = 1; seat < static_cast<int>(table.seats.size()); ++seat) add_rival(seat);
        add_centre();
        add_founder(!same_hand);
        add_price_of_leaving();
        add_actions();
        shown_hand_ = table.hand_no;
        // Brought up to date only after the drawing, because add_centre() and add_founder()
        // compare both counts to find what is new. After the flop they stand at 3 and 3; the turn
        // makes it 4 against 3, and one card is dealt in.
        shown_board_ = open_board_;
    } else {
        // Hand numbers are forgotten with the table. Otherwise hand 1 of the next sitting could
        // pass for one already shown or told.
        shown_hand_ = told_hand_ = 0;
        add_sit_down_card();
    }
    arm_beat();
}

void TableScreen::show_now() {
    refresh();
    shell.consumed_redraw();
}

void TableScreen::add_top_bar() {
    Row* bar = hbox(10);
    bar->add(back_button([this] { stand_up(); }));
    if (game.table) {
        const RingTable& table = *game.table;
        bar->add(pill(fill("NLH  %s / %s", fmt_money_short(table.sb), fmt_money_short(table.bb)), GOLD));
        bar->add(pill(fill("Hand %d / %d", table.hand_no, TABLE_HANDS), MUTED));
    }
    bar->add(spacer());
    bar->add(pill(fmt_money_short(game.personal_cash), LINK));
    put(bar, {width() / 2, 12}, width() - 2 * EDGE);
}

void TableScreen::add_rival(int at) {
    const RingTable& table = *game.table;
    const TableSeat& seat = table.seats[static_cast<size_t>(at)];
    const bool playing = table.phase == "hand";
    const bool acts = playing && table.to_act == at;
    // A seat whose rival can no longer be found gets an empty name here, while the plate still
    // uses the name kept in the seat.
    const std::string ceo = is_rival(game, seat.rival) ? game.rivals[static_cast<size_t>(seat.rival)].ceo : "";

    const double size = sizes().face;
    Column* column = vbox(3);
    Control* face = IconView::avatar(face_for_name(ceo), size, "?", acts ? CHIP_GOLD : SILVER);
    // Folded seats fade during the hand only; at the showdown just those without chips stay faded.
    if (seat.busted || (playing && !seat.live)) face->set_opacity(0.45);
    column->add(face_with_move(face, size, move_of(seat), move_colour(move_of(seat))));
    column->add(name_plate(short_name(seat.name), stack_of(at), acts));
    column->add(bet_pill(seat.bet));
    const Vec2 spot = spot_of(at);
    const Rect area = put_centred(column, spot + Vec2{0, 34}, SEAT_W);
    if (table.button == at) add_dealer_button({spot.x + 0.55 * size, area.y + 0.4 * size});

    // Hole cards lie open as soon as the showdown begins, even while the board is still being
    // turned. Seats that folded or did not have to show keep theirs hidden.
    if (table.phase != "showdown" || !seat.live || !seat.shown) return;
    const Vec2 card_size = sizes().shown;
    Row* hole = make<Row>(GAP);
    for (const Card card : seat.hole) hole->add(card_panel(card, card_size.x, card_size.y, gold_edge(card)));
    const double wide = 2 * card_size.x + GAP;
    // Over the seat, or beside the face where the bar leaves no room.
    const double over = area.y - card_size.y - 8;
    put(hole, over >= BELOW_BAR ? Vec2{spot.x, over} : Vec2{spot.x + size / 2 + 16 + wide / 2, area.y}, wide);
}

void TableScreen::add_dealer_button(Vec2 centre) {
    constexpr double SIZE = 28;
    Drawing* button = make<Drawing>([](Canvas& canvas, Vec2 size) {
        constexpr Colour INK("#c9302c");
        canvas.disc(size / 2, size.x / 2, Colour("#f4f6fa"));
        canvas.ring(size / 2, size.x / 2 - 1, INK, 2);
        canvas.text({0, size.y / 2 + 6}, "D", 17, INK,
                    {.face = Face::Bold, .width = size.x, .align = TextAlign::Centre});
    });
    put_centred(button->set_min_size(SIZE, SIZE), centre, SIZE);
}

void TableScreen::add_centre() {
    const RingTable& table = *game.table;
    const bool settled = table.phase == "showdown";
    Column* column = vbox(10);
    // Once the hand is settled, the pot comes from the result rather than from the table.
    column->add(pill("Pot  " + fmt_money(settled ? table.result.pot : table_pot(game)), GOLD));
    const Vec2 card_size = sizes().board;
    Row* board = column->add(make<Row>(6))->fit_x(Fit::Centre);
    for (size_t i = 0; i < 5; ++i) {
        // Cards that the state already holds but the player may not see yet are drawn as empty
        // places, which also keeps the row at five.
        if (i >= open_board_) {
            board->add(card_place(card_size.x, card_size.y));
            continue;
        }
        Panel* card = board->add(card_panel(table.board[i], card_size.x, card_size.y, gold_edge(table.board[i])));
        // The delay counts from the first new card: the flop's three come one after another, the
        // turn and river at once.
        if (i >= shown_board_) deal_in(card, static_cast<int>(i - shown_board_), 0.09);
    }
    constexpr Colour CHALK("#cfe3d6");
    const Rect table_felt = felt();
    constexpr double CAPTION_H = 54; // two lines, so that the board stays where it is
    column->add(make<Label>(caption(), sizes().caption, CHALK, Face::Regular, TextAlign::Centre))
        ->set_mode(Label::Wrapped)
        ->set_min_size(0.86 * table_felt.w - SEAT_W - 2 * GAP, CAPTION_H) // between the seats
        ->fit_x(Fit::Centre);
    put_centred(column, table_felt.centre() + Vec2{0, 8}, table_felt.w - 40);
}

std::string TableScreen::caption() const {
    const RingTable& table = *game.table;
    if (table.phase == "closed") return "The founders have gone back to work";
    if (table.phase == "showdown" && !turning_cards()) return outcome();
    // A showdown that is still being turned ends up here too, so the caption names the street on
    // view and not the winner. Four cards are the turn, five the river.
    switch (open_board_) {
    case 0:
        return table.phase == "ready" ? "" : "Pre-flop";
    case 3:
        return "The flop";
    default:
        return open_board_ == 4 ? "The turn" : "The river";
    }
}

// The main pot is told first. Side pots may go to other hands.
std::string TableScreen::outcome() const {
    const RingTable& table = *game.table;
    struct Share {
        std::vector<std::string> names;
        const BestHand* hand = nullptr;
    };
    std::vector<Share> shares;
    // Neighbouring winners with hands of equal value share a pot; a different value, or a winner
    // who shows no hand, opens the next share. The grouping relies on the order of the winners in
    // the result.
    for (const int at : table.result.winners) {
        const TableSeat& seat = table.seats[static_cast<size_t>(at)];
        const BestHand* hand = seat.shown ? &*seat.shown : nullptr;
        if (shares.empty() || !hand || shares.back().hand->value != hand->value) shares.push_back({{}, hand});
        shares.back().names.push_back(short_name(seat.name));
    }
    std::string told;
    for (const Share& share : shares) {
        const bool main = told.empty();
        // One winner gives "Ada L. takes the pot", two equal ones "Ada L., Bo K. split the pot",
        // and each further share follows as "; Cy M. takes a side pot".
        told += fill("%s%s %s %s pot", main ? "" : "; ", joined(share.names, ", "),
                     share.names.size() > 1 ? "split" : "takes", main ? "the" : "a side");
        if (share.hand) told += " with " + with_article(share.hand->name);
    }
    return told;
}

void TableScreen::add_founder(bool new_hand) {
    const RingTable& table = *game.table;
    const TableSeat& you = table.seats[0];
    const Rect table_felt = felt();
    const Vec2 base{width() / 2, table_felt.bottom() + 86};

    std::vector<Card> hole;
    for (const Card card : you.hole)
        if (card.value > 0) hole.push_back(card);
    const Vec2 card_size = sizes().hole;
    // The pair is centred a little to the right of the middle, which leaves the left for the
    // founder's face and plate.
    const double cards_x = base.x + 0.55 * card_size.x;
    const double cards_top = base.y - 0.6 * card_size.y;
    constexpr double CARDS_GAP = 8;
    if (!hole.empty()) {
        Row* cards = make<Row>(CARDS_GAP);
        for (size_t i = 0; i < hole.size(); ++i) {
            Panel* card = cards->add(card_panel(hole[i], card_size.x, card_size.y, gold_edge(hole[i])));
            // Only the first drawing of a hand deals the cards in; later refreshes put them there
            // at once.
            if (new_hand) deal_in(card, static_cast<int>(i), 0.14);
        }
        put(cards, {cards_x, cards_top}, 2 * card_size.x + CARDS_GAP);
    }

    Column* column = vbox(3);
    const Colour ring = table_your_turn(game) ? CHIP_GOLD : SILVER;
    const double size = sizes().face;
    Control* face = IconView::avatar(avatar_id(game), size, upper(quorvane::left(game.player_name, 1)), ring);
    column->add(face_with_move(face, size, move_of(you), move_of(you) == "Wins" ? GOOD : LINK));
    column->add(name_plate("You", stack_of(0), table_your_turn(game)));
    // Beside the cards, never on them.
    const double cards_left = cards_x - card_size.x - CARDS_GAP / 2;
    // The seat's right edge has to end 10 before the cards. With cards 104 wide, the first term
    // lies 130 left of the middle and the second 135.8, and the one further left counts.
    const double middle = std::min(base.x - 1.25 * card_size.x, cards_left - 10 - SEAT_W / 2);
    const Rect seat = put_centred(column, {middle, base.y + 24}, SEAT_W);
    if (table.button == 0) add_dealer_button({middle + 0.62 * size, seat.y + 0.4 * size});
    if (you.bet > 0) put_centred(pill(fmt_money(you.bet), GOLD), {base.x, table_felt.bottom() - 26}, 110);

    // Only the open part of the board is used. The whole board would name a hand made with cards
    // that the player has not seen.
    const std::span<const Card> board{table.board.data(), open_board_};
    const size_t known = hole.size() + board.size();
    std::string name;
    // Five cards make a full hand, two are named as a starting hand. With any other number there
    // is nothing to tell.
    if (known >= 5)
        name = holdem_best(hole, board).name;
    else if (known == 2)
        name = holdem_hand_name(hole);
    if (name.empty()) return;
    Label* told = title(name, FONT_S, WHITE, TextAlign::Centre);
    const double wide = width() - 48;
    const double cards_bottom = cards_top + card_size.y;
    // Stays 6 clear of what add_actions() and add_raise_row() put below: the bar starts 78 above
    // the foot, the raise row 144.
    const double lowest = height() - (raising_ ? 150 : 84) - told->min_height(wide);
    if (open_board_ > shown_board_) show_after(told, 0.3); // the cards are on their way
    // The line goes below both cards and seat if it can, moves up where the buttons need the room,
    // but never onto the cards.
    const double top = std::max(cards_bottom + 2, std::min(std::max(cards_bottom, seat.bottom()) + 6, lowest));
    // Beside the founder's chips where the raise leaves no room below them.
    const double from = top < seat.bottom() ? seat.right() : 0;
    put(told, {(from + width()) / 2, top}, width() - from - 24);
}

// Whoever leaves in mid-hand gives it up.
void TableScreen::add_price_of_leaving() {
    const TableSeat& you = game.table->seats[0];
    // Nothing is lost by leaving once the founder has folded, has put nothing in, or the hand is
    // over.
    if (game.table->phase != "hand" || !you.live || you.total <= 0) return;
    const double wide = width() < Screen::TWO_COLUMNS ? 250 : 500; // on a phone a founder sits beside it
    put(wrap_label(fill("Leave now and %s stays in the pot.", fmt_money(you.total)), FONT_XS, FELT_FAINT),
        {EDGE + wide / 2, BELOW_BAR}, wide);
}

// --- The showdown ---

// Who has folded has waited long enough.
bool TableScreen::turning_cards() const {
    const auto& table = game.table;
    // True from the settling of a hand until open_next() marks it as told. A hand won because the
    // others folded has no cards to turn and is told at once.
    return table && table->phase == "showdown" && table->result.showdown && table->seats[0].live &&
           told_hand_ != table->hand_no;
}

UnseenPay TableScreen::unseen_pay() const {
    // The part of the founder's stack that has been paid out but not yet shown. With 900 in the
    // stack, 400 of it just won, stack_of() says 500 and this says 400.
    return {.in_chips = turning_cards() ? game.table->seats[0].stack - stack_of(0) : 0};
}

void TableScreen::open_next() {
    const RingTable& table = *game.table;
    if (open_board_ < table.board.size()) {
        // From an empty board the first step opens three cards for the flop, then one at a time:
        // 0, 3, 4, 5.
        open_board_ = std::max<size_t>(3, open_board_ + 1);
        next_beat_ = BEAT_CARD;
        Sfx::play("card");
    } else {
        // Comes one beat after the last card, so the full board can be read before the winner is
        // named.
        told_hand_ = table.hand_no;
    }
}

std::string_view TableScreen::move_of(const TableSeat& seat) const {
    // By now the last move of a winner may read "Wins", so live seats show at most that they are
    // all in. Folded seats have nothing to hide.
    if (!turning_cards() || !seat.live) return seat.last;
    return seat.allin ? "All in" : "";
}

double TableScreen::stack_of(int seat) const {
    const TableResult& result = game.table->result;
    double stack = game.table->seats[static_cast<size_t>(seat)].stack;
    // The winnings are already in the stack, so they are taken off again until the cards are
    // turned. A seat that won several pots appears several times, and each payment counts.
    if (turning_cards())
        for (size_t i = 0; i < result.winners.size(); ++i)
            if (result.winners[i] == seat) stack -= result.paid[i];
    return stack;
}

double TableScreen::gold_edge(Card card) const {
    const RingTable& table = *game.table;
    // No card is marked before the board is fully turned, nor when the pot was won without a
    // showdown.
    if (table.phase != "showdown" || !table.result.showdown || turning_cards()) return 0;
    const bool won = std::ranges::any_of(table.result.winners, [&](int at) {
        const auto& hand = table.seats[static_cast<size_t>(at)].shown;
        // Just the five cards that make the winning hand count, whether they lie in the hole or on
        // the board.
        return hand && std::ranges::count(hand->five, card) > 0;
    });
    return won ? 4 : 0;
}

// --- The rivals' moves ---

void TableScreen::arm_beat() {
    // The founder's own turn needs no beat: the table waits for a button.
    const bool goes_on = turning_cards() || (game.table && game.table->phase == "hand" && game.table->to_act != 0);
    // A refresh for some other reason, such as a new size, must not start the wait over.
    // next_beat_ also stays as it is for the next start.
    if (goes_on && beat_.running()) return;
    if (goes_on)
        beat_.start(next_beat_);
    else
        beat_.stop();
    // A special wait holds for one beat only.
    next_beat_ = BEAT;
}

// Nobody moves while the player holds the screen.
void TableScreen::on_beat() {
    if (!game.table) return;
    // The step is put off by a whole beat and not dropped, so the table goes on once the finger is
    // lifted.
    if (shell.pointer_down()) return beat_.start(BEAT);
    if (visible()) stage().input.page_changes(); // a menu that covers the table does not
    // Turning comes before playing: the hand is already settled, and no rival has a move left in
    // it.
    if (turning_cards()) {
        open_next();
        return show_now();
    }
    // Taken before the step, as a rival's move can end the betting round and bring the next cards.
    const size_t board = game.table->board.size();
    table_step_rival(game);
    if (game.table && game.table->board.size() > board) {
        // Cards that came in play get their own wait before the next move. If the step led to a
        // showdown, open_next() sets the pace instead.
        if (!turning_cards()) next_beat_ = BEAT_CARD;
        Sfx::play("card");
    }
    // Rebuilds the page and, through arm_beat(), starts the wait for the next rival if there is
    // one.
    show_now();
}

} // namespace quorvane
