// What the home tab shows a creator in place of the fortune and the map: the audience, and the channel's latest pieces.
#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/creator/library.h"
#include "simulation/creator/sponsors.h"
#include "simulation/creator/topics.h"
#include "simulation/goals/goals.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "simulation/worth/valuation.h"
#include "ui/company/city_tab.h"
#include "ui/kit/pages.h"
#include "ui/studio/studio_look.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// An upper limit only: show_reel cuts a longer reel down to this and leaves a shorter one as it
// is.
constexpr size_t PIECES_SHOWN = 6;

// Years are whole and rounded down: 23 months gives 23 / 12 = 1 and counts as one year. Zero or a
// negative age reads as this month.
std::string age_text(int months) {
    if (months <= 0) return "this month";
    return (months < 12 ? counted(months, "month") : counted(months / 12, "year")) + " ago";
}

// One month or less, zero included, shares a single wording, so the numbered form starts at 2.
std::string wait_text(int months) { return months <= 1 ? "out next month" : fill("in %d months", months); }

// The picture with the piece's length in its corner
void add_thumbnail(Column* column, const ContentPiece& piece) {
    // Without a picture the card gets neither image nor length badge, and its text simply starts
    // at the top.
    PictureView* art = thumbnail(piece.topic, 96, in_making(piece));
    if (!art) return;
    // Picture and badge share this layer instead of being stacked in the column, which lets the
    // badge lie over the picture. Its height is the same 96 that is asked of the thumbnail, so
    // change both together.
    Control* layer = column->add<Control>()->set_min_height(96)->wide();
    layer->add(art);
    Panel* badge = layer->add<Panel>(_pad(_box(Colour{0, 0, 0, 0.74f}, 6), 8, 2));
    badge->add(label(content_runtime(piece), FONT_XS, Colour{1, 1, 1}));
    // All four sides are tied to the bottom right corner and moved 6 inwards, which leaves a box
    // without size. It then grows left and up to fit its text, so a longer running time never
    // pushes past the picture's edge.
    badge->set_free({.left = 1,
                     .top = 1,
                     .right = 1,
                     .bottom = 1,
                     .left_by = -6,
                     .top_by = -6,
                     .right_by = -6,
                     .bottom_by = -6,
                     .grow_x = FreePlace::ToBegin,
                     .grow_y = FreePlace::ToBegin});
}

Column* video_card(const Game& game, const ContentPiece& piece) {
    Column* column = vbox(4);
    add_thumbnail(column, piece);
    column->add(wrap_title(content_title(piece), FONT_S));
    // The release countdown is asked only for a piece still in the making, and views and age only
    // for one that is out.
    if (in_making(piece))
        column->add(wrap_label(wait_text(months_to_release(game, piece)), FONT_XS, WARN));
    else
        column->add(wrap_label(fill("%s views  ·  %s", fmt_count(piece.views), age_text(months_out(game, piece))),
                               FONT_XS, FAINT));
    return column;
}

} // namespace

// The section is chosen before the screen is pushed. The sponsor button passes "money"; the other
// buttons here take the default, "make".
void CityTab::open_studio(std::string_view section) {
    Page* studio = make_studio_screen(shell);
    studio->show_section(section);
    shell.push_screen(studio);
}

void CityTab::show_audience() {
    const double fans = following(game);
    Column* card = add_card();
    Row* head = card->add(hbox());
    Column* audience = head->add(vbox(2));
    audience->add(heading("Your audience"));
    audience->add(title(fmt_fans(fans) + " fans", FONT_XL, SPOT));
    // The change compares the last two closed books, not the live count above, so it needs two of
    // them. A book without a fan figure counts as 0. Going from 1200 to 1500 shows +300; for a
    // loss the sign is set by hand and the number printed without its own.
    if (const std::vector<MonthBook>& months = game.player().history; months.size() >= 2) {
        const double change = months.back().fans.value_or(0) - months[months.size() - 2].fans.value_or(0);
        Column* month = head->add<Column>(2.0);
        month->add(heading("Last month"))->set_align(TextAlign::Right);
        month->add(label((change >= 0 ? "+" : "−") + fmt_count(std::abs(change)), FONT_L, change >= 0 ? GOOD : BAD,
                         TextAlign::Right));
    }

    // The divisor is at least 1, so a goal of 0 cannot divide by zero. The clamp stops the meter
    // and the printed percentage at 100 once the goal is passed: 150 fans of 100 still gives 1.0.
    const double progress = std::clamp(fans / std::max(follower_goal(game), 1.0), 0.0, 1.0);
    card->add(meter(progress, SPOT, 12));
    card->add(stat_row(fill("Goal  %s fans", fmt_fans(follower_goal(game))), fill("%.1f%%", progress * 100)));
    add_time_left(card);
    card->add(stat_row("Net worth  ·  the fuel", fmt_money(personal_worth(game)), MUTED));
    card->add(separator());

    // Without a channel of their own the player is shown a default one. Its cadence and lean index
    // the catalogue tables below unchecked, so the defaults must be valid entries too.
    const Channel channel = game.self_creator.value_or(Channel());
    const double regard = regard_of(channel);
    Row* row = card->add(hbox());
    row->add(label(fill("Regard  %.0f", regard), FONT_S, regard_colour(regard)));
    row->add(label(fill("%s  ·  %s", Db::CREATOR_CADENCE[channel.cadence].name, Db::CREATOR_LEAN[channel.lean].name),
                   FONT_XS, FAINT, TextAlign::Right))
        ->set_mode(Label::Ended)
        ->wide()
        ->fit_y(Fit::Centre);
    if (sponsor_offer(game))
        card->add(nav_button("Open the Studio  ·  an offer is waiting", [this] { open_studio("money"); }));
    else
        card->add(nav_button("Open the Studio", [this] { open_studio(); }));
}

void CityTab::show_reel() {
    Row* head = body->add(hbox());
    head->add(heading("Your channel"))->fit_y(Fit::Centre);
    head->add(spacer());
    head->add(label(fmt_fans(following(game)) + " fans", FONT_XS, SPOT));
    // An empty list has two meanings, told apart by whether anything was ever published. The early
    // return leaves out the tiles and the pair of buttons below them.
    if (game.contents.empty()) {
        Column* card = add_card();
        card->add(wrap_label(ever_published(game)
                                 ? "Nothing is being watched any more."
                                 : "Nothing published yet. The channel starts the day you post something."));
        card->add(buy_button("Make something", [this] { open_studio(); }));
        return;
    }
    constexpr double LEAST_WIDTH = 250;
    Grid* tiles = add_card()->add(Ui::tiles(2, LEAST_WIDTH, 16));
    std::vector<int> newest = channel_reel(game);
    // The minimum matters because resize can also lengthen: a reel of 2 would be filled up with
    // zeros, and piece 0 would show again and again.
    newest.resize(std::min(newest.size(), PIECES_SHOWN));
    // The reel holds positions in game.contents, not the pieces themselves.
    for (const int piece : newest) tiles->add(video_card(game, game.contents[static_cast<size_t>(piece)]));
    const auto [studio, map] = halves(body, 8);
    studio->add(nav_button("Open the studio", [this] { open_studio(); }));
    map->add(nav_button("Open city map", [this] { open_map(); }));
}

} // namespace quorvane
