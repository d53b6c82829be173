// The pieces of the channel: what is in the making, and what is still being watched.
#include "base/text.h"
#include "catalogue/content.h"
#include "simulation/creator/library.h"
#include "simulation/creator/topics.h"
#include "simulation/state/format.h"
#include "ui/kit/sparkline.h"
#include "ui/studio/make_screen.h"
#include "ui/studio/studio_look.h"
#include "ui/studio/studio_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

constexpr size_t PIECES_SHOWN = 8;
constexpr double THUMBNAIL_H = 104;

std::string format_name(const ContentPiece& piece) {
    const std::string_view name = Db::CONTENT_FORMATS[piece.format].name;
    return std::string(name.empty() ? "?" : name);
}

void add_in_making(const Game& game, Column* card, const ContentPiece& piece) {
    if (PictureView* art = thumbnail(piece.topic, THUMBNAIL_H, true)) card->add(art);
    card->add(wrap_title(format_name(piece) + "  ·  in production", FONT_M, WARN));
    card->add(wrap_label(release_text(game, piece)));
}

// A line needs two points, so a piece with a shorter history gets a meter of how much of its
// opening audience is left. With an opening of 1000 and 350 views that is 0.35, which is not above
// 0.4 and shows as a warning. More views than the opening count as full.
void add_audience(Column* card, const ContentPiece& piece) {
    if (piece.hist.size() >= 2) {
        card->add<Sparkline>()->setup(piece.hist, piece.viral >= 0 ? SPOT : LINK, fmt_count)->set_min_height(120);
        return;
    }
    const double left = std::clamp(piece.views / std::max(piece.opening, 1.0), 0.0, 1.0);
    card->add(meter(left, left > 0.4 ? LINK : WARN));
}

// Why a piece came out as it did
std::string reasons_of(const Game& game, const ContentPiece& piece) {
    // Gathered in a fixed order, and only what stands out: a fit or trend of exactly 1 and plain
    // luck add nothing, so the text can be empty.
    std::vector<std::string> reasons;
    if (piece.plan) reasons.push_back(fill("%d out of 10", piece.plan->reception));
    if (const double fit = topic_fit(piece.topic, piece.format); fit != 1)
        reasons.emplace_back(fit > 1 ? "the subject suits it" : "the subject fights it");
    // The trend is taken for the month in which work began, not the one it came out in: made in
    // month 14 with a format of 3 months, it is judged by month 11.
    const int begun = piece.made - Db::CONTENT_FORMATS[piece.format].months;
    if (const double trend = topic_trend(game, piece.topic, begun); trend != 1)
        reasons.emplace_back(trend > 1 ? "a hot subject" : "a tired subject");
    // The topic is looked for first, so that a piece without a known one is not called off the
    // beat.
    if (Db::CONTENT_TOPICS.has(piece.topic) && Db::CONTENT_TOPICS[piece.topic].home != game.self_creator->niche)
        reasons.emplace_back("off your beat");
    if (piece.collab) reasons.push_back("with " + *piece.collab);
    if (const Luck luck = luck_of(piece); luck != Luck::Plain)
        reasons.emplace_back(luck == Luck::Good ? "a lucky week" : "a bad week");
    return joined(reasons, "  ·  ");
}

void add_live(const Game& game, Column* card, const ContentPiece& piece) {
    const int age = months_out(game, piece);
    if (PictureView* art = thumbnail(piece.topic, THUMBNAIL_H)) card->add(art);
    Row* row = card->add(hbox());
    Column* what = row->add(vbox(2));
    what->add(title(format_name(piece), FONT_M));
    what->add(label(age <= 0 ? "published this month" : counted(age, "month") + " ago", FONT_XS, FAINT));
    Column* fares = row->add<Column>(2.0);
    fares->add(label(fmt_count(piece.views) + " watching", FONT_S, SPOT, TextAlign::Right));
    fares->add(label("earned " + fmt_money(piece.earned), FONT_XS, GOOD, TextAlign::Right));
    if (std::string reasons = reasons_of(game, piece); !reasons.empty())
        card->add(wrap_label(std::move(reasons), FONT_XS, FAINT));
    add_audience(card, piece);

    Row* foot = card->add(hbox());
    foot->add(label(fill("%s fans from this one", fmt_fans(piece.fans)), FONT_XS, FAINT))->wide()->fit_y(Fit::Centre);
    if (piece.seq > 0) foot->add(pill("FOLLOW-UP", LINK));
    if (piece.viral >= 0) foot->add(pill("WENT AGAIN", SPOT));
}

// Knows a piece again after a month has ended, when it may stand elsewhere in the list, or nowhere.
struct PieceMark {
    // Copies what it needs, so that it still holds when the piece has moved or gone. These have to
    // be values that stay the same for the life of a piece; views or earnings would not do, as the
    // mark would stop matching.
    explicit PieceMark(const ContentPiece& piece)
        : format(piece.format), topic(piece.topic), made(piece.made), opening(piece.opening), seq(piece.seq) {}
    // All five fields have to be equal, the opening exactly so, which works because it is a plain
    // copy and not worked out again.
    bool operator==(const PieceMark&) const = default;

    std::string format, topic;
    int made;
    double opening;
    int seq;
};

// Gives the place in the list as it is now, or -1 when the piece is gone. Should two pieces agree
// in every field, the first is taken.
int find_again(const Game& game, const PieceMark& mark) {
    const auto found =
        std::ranges::find_if(game.contents, [&](const ContentPiece& piece) { return PieceMark(piece) == mark; });
    return found == game.contents.end() ? -1 : static_cast<int>(found - game.contents.begin());
}

} // namespace

void StudioScreen::show_library() {
    if (game.contents.empty()) {
        add_card()->add(wrap_label(ever_published(game)
                                       ? "Nothing is being watched any more."
                                       : "Nothing published yet. The channel starts the day you post something."));
        return;
    }
    // Counts every piece that is out, not just those shown below, so the heading can say 12 above
    // 8 cards. With none out, all there is must be in production.
    const auto out = std::ranges::count_if(game.contents, [](const ContentPiece& piece) { return !in_making(piece); });
    add_heading(out > 0 ? fill("Still being watched  ·  %d", out) : "In production");
    add_card()->add(stat_row("The library earns", fmt_money(content_income(game)) + " a month", GOOD));
    // Worked out once here and handed to each card, as it is the same for the whole list.
    const double median = median_opening(game);
    begin_rows();
    std::vector<int> newest = channel_reel(game);
    // The min lets this only shorten the list: 20 become 8, while 3 stay 3 and are not padded with
    // zeros, which would show the first piece again.
    newest.resize(std::min(newest.size(), PIECES_SHOWN));
    for (const int piece : newest) show_piece(piece, median);
}

void StudioScreen::show_piece(int at, double median) {
    const ContentPiece& piece = game.contents[static_cast<size_t>(at)];
    Column* card = add_card();
    // A piece in the making ends here, so it is never offered a follow-up.
    if (in_making(piece)) return add_in_making(game, card, piece);
    add_live(game, card, piece);

    // The lift is a factor on the opening: 1.25 is told as 25% ahead, and at 1 or below there is
    // nothing to offer.
    const double lift = sequel_lift(game, at, median);
    if (lift <= 1) return;
    const int left = sequel_left(game, at);
    card->add(separator());
    card->add(
        wrap_label(fill("This one is landing. A follow-up would open %d%% ahead — ", std::round((lift - 1) * 100)) +
                       (left <= 1 ? "last month to do it." : fill("%d months before the moment passes.", left)),
                   FONT_S, GOOD));
    card->add(at_foot(buy_button(
        "Make another like this",
        [this, mark = PieceMark(piece)] {
            // Neither the index nor the reference is kept for the press, since the list may have
            // changed by then. The piece is found again by its mark and asked about again, and if
            // a follow-up is no longer possible the page is just redrawn.
            const int found = find_again(game, mark);
            if (!can_sequel(game, found)) return refresh();
            shell.push_screen(MakeScreen::sequel_of(shell, found));
        },
        true)));
}

} // namespace quorvane
