/*
 * Builds the card that ranks the founders by wealth, or by following on the creator route.
 * add_to() takes the ranked list from the simulation, puts the first three on a podium and walks
 * the remaining entries in order, adding a row for those that shown() lets through and a note with
 * the number skipped between them. Places count from 1 while list indexes count from 0, and the
 * code converts between the two at each border. Nothing is kept between calls, so a refresh builds
 * the card anew.
 */
#include "ui/founder/rich_list.h"

#include "base/text.h"
#include "simulation/founder/photo.h"
#include "simulation/state/format.h"
#include "simulation/state/people.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/art.h"
#include "ui/kit/screen.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace quorvane::RichList {

using namespace Ui;

namespace {

constexpr std::array<Colour, 3> MEDALS = {Colour("#d4af37"), Colour("#b8bfc9"), Colour("#c08a52")};
constexpr int ENDS = 5;           // rows kept at each end of a long list
constexpr double MARK_WIDTH = 26; // of a movement, so that the sums stand below each other

// A medal's colour as text, on the present theme's cards
Colour medal_ink(Colour medal) { return is_dark() ? medal : medal.darker(0.3f); }
// The colour thinned by this share: toward white on a light card, into the card on a dark one
Colour medal_wash(Colour medal, float thinned) {
    // A share of 0.82 leaves an alpha of 0.18 on a dark card, while on a light one the colour
    // stays opaque and is made lighter instead.
    return is_dark() ? medal.with_alpha(1 - thinned) : medal.lighter(thinned);
}

std::string worth_text(const Game& game, const RichEntry& entry) {
    // On the creator route worth is a count of people or the like rather than money, so it is
    // written without a currency.
    return creator_route(game) ? fmt_count(entry.worth) : fmt_money_short(entry.worth);
}

Control* face(const Game& game, const RichEntry& entry, double size, Colour ring) {
    // The player wears the chosen avatar. Other founders get a face looked up by name, with the
    // first letter of the name handed over as well.
    const std::string_view portrait = entry.is_player ? avatar_id(game) : face_for_name(entry.name);
    return IconView::avatar(portrait, size, upper(left(entry.name, 1)), ring);
}

// Small enough for no word to be broken on the podium, even on a phone
double type_for(std::string_view text, double size) {
    constexpr double ROOM = 184; // with a hyphen behind
    double longest = 0;
    // Text can wrap at spaces and hyphens, so the widest piece between them decides whether a word
    // would have to be broken.
    for (const std::string_view word : split(text, ' '))
        for (const std::string_view part : split(word, '-')) longest = std::max(longest, text_width(part, size));
    // Shrinks in proportion and rounds down so that the piece surely fits: 230 wide at size 20
    // gives 20 * 184 / 230 = 16.
    return longest > ROOM ? std::floor(size * ROOM / longest) : size;
}

// Place must be 1, 2 or 3, as it picks the medal. The stands share one row, and the winner rises
// because the other two get a gap on top.
void add_winner(const Game& game, Row* podium, const RichEntry& entry, int place) {
    constexpr double RISE = 56; // of the winner above the two beside them
    const bool first = place == 1;
    const Colour medal = MEDALS[static_cast<size_t>(place - 1)];
    const Colour ground = first ? medal_wash(medal, 0.82f) : PANEL_HI;
    Column* stand = podium->add(vbox(0));
    if (!first) stand->add(gap(RISE));
    Column* column = stand->add<Panel>(_pad(_box(ground, RADIUS, medal, 2), 8, 8))->wide()->tall()->add<Column>(6);
    const auto centred = [column](std::string text, double size, Colour colour) {
        // The size has to be worked out before the text is moved into the label.
        const double type = type_for(text, size);
        column->add(wrap_label(std::move(text), type, colour))->set_align(TextAlign::Centre);
    };
    column->add(pill(std::to_string(place), medal_ink(medal)));
    column->add(face(game, entry, first ? 116 : 88, entry.is_player ? ACCENT : medal))->fit_x(Fit::Centre);
    centred(entry.name, first ? FONT_S : FONT_XS, TEXT);
    centred(entry.company, FONT_XS, MUTED); // faint text drowns in the frame's colour
    // Takes up the spare height, so the sums and the blocks below them line up at the foot
    // although names wrap to different heights.
    column->add(spacer())->tall();
    // In a dark theme the card shows through the winner's ground.
    const Colour sum = readable(medal_ink(medal), PANEL.mixed(ground.with_alpha(1), ground.a));
    column->add(title(worth_text(game, entry), first ? FONT_M : FONT_S, sum, TextAlign::Centre));
    column->add<Panel>(_box(medal_wash(medal, 0.55f), 0, medal, 1))->set_min_height(first ? 34 : 16)->wide();
}

void add_podium(const Game& game, Column* card, const std::vector<RichEntry>& list) {
    Row* podium = card->add(hbox(8));
    // Second, first, third from left to right, which puts the winner in the middle.
    for (const int place : {2, 1, 3}) add_winner(game, podium, list[static_cast<size_t>(place - 1)], place);
    card->add(separator());
}

// Of a long list only both ends and the player's neighbours
bool shown(int index, int start, int count, int player) {
    // With three on the podium, up to 12 further entries are shown whole, so nothing is skipped in
    // a list of 15 or fewer.
    if (count - start <= 2 * ENDS + 2) return true;
    // Player is an index here, not a place. In a list of 20 with the player at index 11, the rows
    // are 3 to 7, 10 to 12 and 15 to 19.
    return index < start + ENDS || index >= count - ENDS || std::abs(index - player) <= 1;
}

Label* movement(const Game& game, const RichEntry& entry, int place) {
    const auto found = game.rich_prev.find(rich_key(entry));
    // A founder who was not in the previous ranking gets 0, which the next line treats as no
    // movement.
    const int before = found == game.rich_prev.end() ? 0 : found->second;
    if (before <= 0 || before == place) return label("·", FONT_S, FAINT, TextAlign::Centre);
    // A smaller place is a better one: from 5 to 3 points up, from 3 to 5 points down.
    return before > place ? label("▲", FONT_S, GOOD) : label("▼", FONT_S, BAD);
}

void add_row(const Game& game, Column* card, const RichEntry& entry, int place) {
    Row* row = card->add(hbox(10));
    const auto centred = [row](Control* control) { return row->add(control)->fit_y(Fit::Centre); };
    centred(label(std::to_string(place), FONT_M, entry.is_player ? ACCENT : FAINT))->set_min_width(44);
    centred(face(game, entry, 56, entry.is_player ? ACCENT : LINE));

    Column* who = vbox(2);
    centred(who);
    Row* name = who->add(hbox(8));
    Label* called = name->add(label(entry.name, FONT_S, entry.is_player ? TEXT : MUTED));
    constexpr double WIDEST = 290; // with the pill, on a phone
    // Only a name that is too wide is made to wrap and stretch. A short one keeps its own width,
    // so the "YOU" pill stands right behind it.
    if (called->min_width() > WIDEST) called->set_mode(Label::Wrapped)->wide();
    if (entry.is_player) name->add(pill("YOU", ACCENT));
    who->add(label(entry.company + (entry.tradable ? "  ·  listed" : ""), FONT_XS, entry.tradable ? LINK : FAINT))
        ->set_mode(Label::Wrapped)
        ->wide();

    centred(label(worth_text(game, entry), FONT_S, entry.is_player ? cash_color(entry.worth) : MUTED));
    centred(movement(game, entry, place))->set_min_width(MARK_WIDTH);
}

} // namespace

void add_to(Screen& page) {
    const Game& game = page.game;
    const bool creator = creator_route(game);
    const std::vector<RichEntry> list = rich_list(game);
    const int count = static_cast<int>(list.size());
    const int place = rich_rank(game);

    Column* card = page.add_card();
    Row* head = card->add(hbox());
    head->add(heading(creator ? "Creator chart" : "Rich list"))->fit_y(Fit::Centre);
    head->add(spacer());
    head->add(pill(fill("#%d of %d", place, count), place == 1 ? ACCENT : WARN));
    if (!creator) card->add(wrap_label("Companies count here at their market value.", FONT_XS, FAINT));
    // The podium reads the first three entries without checking, so it needs at least three.
    if (count >= 3) add_podium(game, card, list);

    const int start = std::min(3, count);
    // The index that would follow the last row shown. Any distance between it and the next row is
    // the number of entries left out.
    int next = start;
    for (int index = start; index < count; ++index) {
        if (!shown(index, start, count, place - 1)) continue;
        // With rows 3 to 7 shown and 10 next, this notes 10 - 8 = 2 more in between.
        if (index > next) {
            card->add(wrap_label(fill("· %d more in between ·", index - next), FONT_XS, FAINT))
                ->set_align(TextAlign::Centre);
            card->add(separator());
        }
        add_row(game, card, list[static_cast<size_t>(index)], index + 1);
        // Each row but the last closes with a line, so the note above doesn't need one before it.
        if (index + 1 < count) card->add(separator());
        next = index + 1;
    }
    card->add(wrap_label(creator ? "Fame follows fortune: a founder's reach is what their money buys. Take share off "
                                   "their company and their name fades with it."
                                 : "Founders marked \"listed\" are worth their stake in a company you can buy into. "
                                   "Every share you take off them is wealth that moves from their column to yours, "
                                   "and any of them will play you heads-up at a casino's card table.",
                         FONT_XS, FAINT));
}

} // namespace quorvane::RichList
