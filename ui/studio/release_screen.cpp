#include "ui/studio/release_screen.h"

#include "base/text.h"
#include "catalogue/content.h"
#include "scene/tween.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/sfx.h"
#include "ui/studio/studio_look.h"

#include <algorithm>

namespace quorvane {

using namespace Ui;

namespace {

struct Verdict {
    double reach; // views for each fan there was before
    std::string_view text;
    Colour colour;
    bool went_well;
};

Verdict verdict_on(double reach) {
    if (reach >= 1.5) return {reach, "It got out. People who have never heard of you watched this.", GOOD, true};
    if (reach >= 0.8)
        return {reach, "A good one. Most of the channel turned up and some of them brought somebody.", GOOD, true};
    if (reach >= 0.4)
        return {reach, "Steady. The people who always watch watched, and that is the job most months.", TEXT, false};
    return {reach, "It did not travel. Not every one does, and the library still earns from it.", BAD, false};
}

std::string_view remark_on_luck(double luck, bool went_well) {
    if (luck > 1.3)
        return went_well ? "The algorithm picked it up. That is luck, and it is not repeatable."
                         : "The luck was with it, too. Without that it would have been worse.";
    if (luck < 0.8)
        return went_well ? "And it did that on a bad week." : "Nothing wrong with it. It landed on a bad week.";
    return "";
}

} // namespace

void ReleaseScreen::_build() {
    tween(this)
        .number(
            0, 1, RUN, [this](double part) { count_to(part); }, Curve::CubicOut)
        .call([this] {
            done_ = true;
            _reveal();
            if (verdict_on(piece_.opening / std::max(fans_before_, 1.0)).reach >= 1.5) Sfx::play("cash");
        });
}

void ReleaseScreen::refresh() {
    const int offset = begin_rebuild();
    fans_gained_ = std::max(0.0, following(game) - fans_before_);
    const std::string_view format = Db::CONTENT_FORMATS[piece_.format].name;
    const std::string_view about = Db::CONTENT_TOPICS[piece_.topic].name;
    add_heading("It is out");
    Column* card = add_card();
    if (PictureView* art = thumbnail(piece_.topic, 150)) card->add(art);
    card->add(wrap_title(fill("%s  ·  %s", format.empty() ? "A piece" : format, about.empty() ? "no subject" : about),
                         FONT_M));
    card->add(separator());
    card->add(heading("Views in the first month"));
    views_ = card->add(title("0", FONT_HERO, SPOT));
    meter_ = card->add(meter(0, SPOT, 12));
    fans_ = card->add(label("+0 fans", FONT_M, MUTED));
    verdict_ = body->add(vbox(12));
    body->add(nav_button("How it came out  ›", [this] { shell.pop_screen(); }));
    count_to(counted_);
    if (done_) _reveal();
    end_rebuild(offset);
}

void ReleaseScreen::count_to(double part) {
    counted_ = part;
    if (views_) views_->set_text(fmt_count(piece_.opening * part));
    if (fans_) fans_->set_text(fill("+%s fans", fmt_fans(fans_gained_ * part)));
    set_meter(meter_, part);
}

void ReleaseScreen::_reveal() {
    if (!verdict_) return;
    Column* card = Ui::card();
    verdict_->add(card_root(card));
    const Verdict verdict = verdict_on(piece_.opening / std::max(fans_before_, 1.0));
    card->add(wrap_title(std::string(verdict.text), FONT_M, verdict.colour));
    if (const std::string_view remark = remark_on_luck(piece_.luck, verdict.went_well); !remark.empty())
        card->add(wrap_label(std::string(remark), FONT_S, FAINT));
}

} // namespace quorvane
