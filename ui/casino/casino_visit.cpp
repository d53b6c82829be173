// What the casino's page keeps of a visit, the founders who play there, and how outcomes are revealed.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "scene/tween.h"
#include "simulation/casino/casino.h"
#include "simulation/casino/ring_table.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/casino/card_face.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <utility>

namespace quorvane {

using namespace Ui;

// --- The visit ---

void CasinoScreen::_record(double staked, double payout) {
    // Only a net above zero is a win: a stake that merely comes back breaks the streak and makes
    // no sound.
    const double net = payout - staked;
    ++visit.spins;
    visit.staked += staked;
    visit.returned += payout;
    // Both extremes start at zero, so the best win is never negative and the worst loss never
    // positive.
    visit.best_win = std::max(visit.best_win, net);
    visit.worst_loss = std::min(visit.worst_loss, net);
    visit.streak = net > 0 ? visit.streak + 1 : 0;
    visit.best_streak = std::max(visit.best_streak, visit.streak);
    // The sound is only chosen here; see_outcome plays it. On a stake of 100, a payout of 600 nets
    // 500 and is a jackpot, while 599 is an ordinary win.
    sting_ = net <= 0 ? "" : net >= 5 * staked ? "jackpot" : "casino_win";
    // The visit already counts this round. While the outcome is hidden, the page reads seen_visit_
    // instead, which still holds the figures from before it.
    animate_next_ ? hide_outcome(payout) : see_outcome();
}

// Where there is a panel beside the page, the session stands in it, and the tables keep the whole page.
void CasinoScreen::add_visit_card() {
    if (panel_beside()) return;
    Column* card = add_card();
    // With an outcome hidden this runs twice, now and at the reveal, so it has to clear the card
    // first.
    as_seen(card, [this, card] {
        card->clear();
        fill_visit_card(card, visit_seen(), false);
    });
}

// False leaves the side untouched: there is no panel, no house, or no game on offer.
bool CasinoScreen::build_side(Column* side) {
    if (!panel_beside() || !find_house() || _available().empty()) return false;
    Column* card = Ui::card();
    side->add(card_root(card));
    as_seen(card, [this, card] {
        card->clear();
        fill_visit_card(card, visit_seen(), true);
    });
    return true;
}

// The parameter hides the member of the same name on purpose: the figures must be those the player
// has seen, not the live record.
void CasinoScreen::fill_visit_card(Column* card, const CasinoVisit& visit, bool narrow) {
    // The local takes the name of the long format, which therefore has to be qualified here.
    const auto fmt_money = narrow ? fmt_money_short : quorvane::fmt_money;
    if (visit.spins > 0) {
        const double net = visit.returned - visit.staked;
        card->add(heading("Your session"));
        card->add(title((net > 0 ? "+" : "") + fmt_money(net), FONT_XL, money_color(net)));
        card->add(stat_row("Rounds", fmt_int(visit.spins)));
        card->add(stat_row("Staked", fmt_money(visit.staked)));
        card->add(stat_row("Returned", fmt_money(visit.returned)));
        // The floor of 1 avoids a division by zero. With 200 staked and 190 returned, the rate is
        // 95.0%.
        card->add(stat_row("Return rate", fill("%.1f%%", visit.returned / std::max(visit.staked, 1.0) * 100),
                           money_color(net)));
        card->add(separator());
        card->add(stat_row("Biggest win", fmt_money(visit.best_win), GOOD));
        card->add(stat_row("Worst round", fmt_money(visit.worst_loss), BAD));
        card->add(
            stat_row("Best streak", fill("%d in a row", visit.best_streak), visit.best_streak >= 3 ? ACCENT : MUTED));
        if (visit.streak >= 2) card->add(hbox())->add(pill(fill("ON A %d-ROUND RUN", visit.streak), WARN));
        card->add(separator());
    }
    card->add(wrap_label(rival_name_.empty()
                             ? "You own this house, so everything you lose here goes to the company. A bet is a "
                               "transfer from your bank into your own business with the edge shaved off on the way. If "
                               "you want a real gamble, find someone else's casino on the map."
                             : "This is a competitor's house. Every dollar you lose funds them and every dollar you "
                               "win comes out of their earnings, so a good night here shows up on the exchange "
                               "tomorrow.",
                         FONT_XS, FAINT));
}

void CasinoScreen::add_founders_card() {
    Column* card = add_card();
    // Filled anew at the reveal, because the end of a hand is what frees the buttons.
    as_seen(card, [this, card] {
        card->clear();
        fill_founders_card(card);
    });
}

bool CasinoScreen::at_play() const {
    // While the outcome is hidden, a finished hand counts as well; otherwise the buttons that open
    // again would tell that it is over.
    if (hidden_) return game.bj || game.poker;
    return (game.bj && !game.bj->over) || (game.poker && !game.poker->drawn);
}

void CasinoScreen::fill_founders_card(Column* card) {
    const bool busy = at_play();
    card->add(heading("Founders at the table"));
    const auto tell = [card] {
        card->add(wrap_label("No-limit hold'em, six-max, their money against yours. Pick your buy-in and the blinds; "
                             "what you take off a founder comes straight off their fortune on the rich list."));
    };
    tell_and_press(tell, [this, card, busy] {
        const bool open = table_can_sit(game);
        card->add(primary_button(busy ? "Finish your hand first" : "Sit at the table",
                                 [this] { shell.push_screen(make_table_screen(shell)); }))
            ->set_disabled(!open || busy);
        // A closed table and an unfinished hand both disable the button. The hand is named on the
        // button itself, the closed table needs this line.
        if (!open)
            card->add(wrap_label(fill("The founders are back at work. The table deals again in %s.",
                                      counted(table_wait_months(game), "month")),
                                 FONT_S, WARN));
    });
    card->add(separator());
    card->add(wrap_label("Or one founder, one hand, heads-up:"));
    for (const Rival& rival : game.rivals) {
        Row* row = card->add(hbox(12));
        Column* who = row->add(vbox(2));
        who->add(title(rival.ceo, FONT_S));
        who->add(label(rival.name, FONT_XS, MUTED))->set_mode(Label::Clipped)->wide();
        // The tap looks the rival up by name, since a position or reference taken now could be out
        // of date when the list has changed.
        row->add(small_button(
                     "Play heads-up",
                     [this, name = rival.name] {
                         shell.push_screen(make_heads_up_screen(shell, rival_position(game, name)));
                     },
                     220))
            ->set_disabled(busy);
        // Compared by address, so the last rival gets no line below.
        if (&rival != &game.rivals.back()) card->add(separator());
    }
}

// --- What the player has seen ---

UnseenPay CasinoScreen::unseen_pay() const {
    if (!hidden_) return {};
    // In the player's own house the payout is held back on both sides: 300 gives 300 and 300. In a
    // rival's house it gives 300 and 0.
    const Company* house = rival_name_.empty() ? company_of_unit(game, unit_id) : nullptr;
    return {unseen_payout_, house && house->is_player ? unseen_payout_ : 0};
}

// A card that comes by itself lets the player see the win counted, too. It would charge a purse in which a stake lies.
bool CasinoScreen::revealing() const {
    // The flag covers the time from the tap to its build, before revealed_at_ is set; the clock
    // covers the counting that goes on after the outcome is shown.
    return at_play() || hidden_ || animate_next_ || stage().time.seconds() < revealed_at_;
}

double CasinoScreen::limit() const { return house_limit(game, rival_index, unit_id, unseen_payout_); }

// The fill runs before it is moved into the list; the other way round there would be nothing left
// to call.
void CasinoScreen::as_seen(Control* part, std::function<void()> fill) {
    fill();
    if (hidden_) told_later_.push_back({part, std::move(fill)});
}

// Unlike as_seen, this leaves the part empty while the outcome is hidden, for content that would
// itself be the news.
void CasinoScreen::once_seen(Control* part, std::function<void()> fill) {
    if (hidden_)
        told_later_.push_back({part, std::move(fill)});
    else
        fill();
}

// The payout is in the purse already and purse() takes it off again. From 1,000 with 100 staked
// and 300 paid, the cash is 1,200 and the page shows 900.
void CasinoScreen::hide_outcome(double payout) {
    hidden_ = true;
    unseen_payout_ = payout;
}

void CasinoScreen::outcome_in(double seconds) {
    reveal_lasts(seconds + 0.3);
    // A build at rest must not start the timer again, or it would put off an outcome that is
    // already on its way.
    if (!animate_next_ || !hidden_) return;
    outcome_.start(seconds);
}

// Ends the hiding without drawing anything; callers redraw what they need. The payout is released
// before the stake is worked out, so that the purse is whole by then. With half of the purse
// chosen, a stake of 500 from 1,000 drops to about 250 after a loss, while a win leaves it at 500.
void CasinoScreen::see_outcome() {
    hidden_ = false;
    unseen_payout_ = 0;
    seen_visit_ = visit;
    outcome_.stop();
    // After a loss, half of the purse is less than it was. A stake never rises by itself.
    if (bet_part_) bet = std::min(bet, stake_of(*bet_part_));
    // Taking the sound out as it is played keeps a second call, with nothing new to show, silent.
    if (const std::string_view sting = std::exchange(sting_, ""); !sting.empty()) Sfx::play(sting);
}

// Another page covers this one, and there every purse is up to date: the round is seen, and shown at rest on return.
void CasinoScreen::visibility_changed() {
    if (visible()) return;
    // The race ends first, so that an outcome it still hides is seen by the next call.
    if (_race_started > 0) end_race();
    see_outcome();
    // Nothing is left to wait for, so revealing() no longer holds on to the clock of the
    // interrupted motion.
    revealed_at_ = 0;
}

// Nothing moves under a finger.
void CasinoScreen::show_outcome() {
    // Tries again every 0.05 seconds while the pointer is down; until then the outcome stays
    // hidden.
    if (shell.pointer_down()) return outcome_.start(0.05);
    // Has to come before the fills: they read the visit, the purse and at_play(), and would show
    // the old state once more.
    see_outcome();
    if (!find_house()) return refresh();
    stage().input.page_changes(); // a tap meant for the last move starts no new round
    keep_action_in_place([this] {
        // The flag is up only while the fills run, so that their rows fade and count in, and then
        // returns to what it was.
        const bool animated = std::exchange(animate_next_, true);
        // The list is emptied before the fills run, so each runs once. A part that a newer build
        // has removed is skipped, since its fill holds a plain pointer to it.
        for (const Told& told : std::exchange(told_later_, {}))
            if (told.part && told.part->in_tree()) told.fill();
        animate_next_ = animated;
    });
}

// --- Motion ---

void CasinoScreen::reveal_lasts(double seconds) {
    // The longest reveal wins. If the reels stop after 2 seconds, outcome_in asks for 2.3 and the
    // net sum then extends it to 3.02.
    if (animate_next_) revealed_at_ = std::max(revealed_at_, stage().time.seconds() + seconds);
}

void CasinoScreen::_flourish(Control* control, int order, double beat, double lead) {
    if (animate_next_) deal_in(control, order, beat, lead);
}

Control* CasinoScreen::lay(Row* row, Control* card, Control* under, int order, double beat, double lead) {
    // The place holds both cards, the lower one added first. It is what the caller gets back, so
    // the fall of the upper card does not move it.
    Control* place = row->add<Control>();
    if (under) place->add(under);
    place->add(card);
    if (order >= 0) _flourish(card, order, beat, lead);
    return place;
}

void CasinoScreen::_after_deal(Control* control, double air) {
    if (animate_next_ && air > 0) show_after(control, air);
}

// At rest the control is left alone and fully visible; it is made transparent only where a tween
// follows to bring it back.
void CasinoScreen::_reveal_after(Control* control, double delay) {
    if (!animate_next_) return;
    control->set_opacity(0);
    tween(control).wait(delay).opacity(1, 0.28);
}

Label* CasinoScreen::_payout_label(double net, double size, TextAlign align, double delay) {
    const auto text = [](double sum) { return (sum > 0 ? "+" : "") + fmt_money(sum); };
    Label* line = title(text(net), size, money_color(net), align);
    if (!animate_next_) return line;
    // Blank until the count begins, so the sum is not given away. The pivot follows the alignment,
    // and the swelling leaves the aligned edge in place.
    line->set_text("")->set_pivot({align == TextAlign::Left ? 0 : align == TextAlign::Right ? 1 : 0.5, 0.5});
    Tween& count = tween(line);
    count.wait(delay).number(
        0, net, 0.55, [line, text](double sum) { line->set_text(text(sum)); }, Curve::QuadraticOut);
    if (net > 0) count.scale({1.16, 1.16}, 0.11, Curve::QuadraticOut).scale({1, 1}, 0.18, Curve::Overshoot);
    // Counting takes 0.55 seconds and the swelling of a win 0.11 + 0.18, together 0.84, so 0.9
    // covers both.
    reveal_lasts(delay + 0.9);
    return line;
}

// Compares the hand with the last one under its tag, place by place. If K and ? become K, 9 and 4,
// the order is -1, 0, 1, the count is 2 and turned is 1: the 9 was lying there face down.
CasinoScreen::Fresh CasinoScreen::_fresh_cards(const std::string& tag, std::vector<std::string> cards) {
    std::vector<std::string>& before = dealt_[tag];
    Fresh fresh;
    for (size_t i = 0; i < cards.size(); ++i) {
        const bool known = i < before.size() && before[i] == cards[i];
        if (!known && i < before.size() && before[i] == "?") fresh.turned = static_cast<int>(i);
        fresh.order.push_back(known ? -1 : fresh.count++);
    }
    // The memory moves on with each call, also in a build at rest. A second call with the same
    // cards finds nothing fresh, so a build should ask once per hand and keep the answer.
    before = std::move(cards);
    return fresh;
}

} // namespace quorvane
