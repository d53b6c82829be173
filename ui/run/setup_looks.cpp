// The setup page's pickers for the founder's face and the company's mark.
#include "ui/run/setup_screen.h"

#include "base/text.h"
#include "catalogue/people.h"
#include "scene/device.h"
#include "simulation/founder/photo.h"
#include "ui/kit/art.h"

#include <chrono>
#include <future>

namespace quorvane {

namespace {

Colour ring(bool chosen) { return chosen ? Ui::ACCENT : Ui::LINE; }

// A button that holds a picture.
Button* tile(double height, bool chosen, Control* picture, Ui::Callback pressed) {
    // The button has no text of its own, since the picture is added as a child. Without a picture
    // it is still a button that can be pressed.
    Button* tile = make<Button>("", std::move(pressed))->set_min_height(height)->wide();
    ButtonLook& look = tile->change_look();
    const Colour lit = Ui::is_dark() ? Ui::ACCENT.with_alpha(0.2f) : Ui::ACCENT.lighter(0.88f);
    const StyleBox box =
        chosen ? Ui::_box(lit, Ui::RADIUS, Ui::ACCENT, 3) : Ui::_box(Ui::PANEL, Ui::RADIUS, Ui::LINE, 1);
    // All states share one box, so the thick accent border that marks the choice is not lost when
    // the button is hovered or pressed.
    for (ButtonLook::Part& state : look.parts) state = {box, Ui::TEXT};
    if (picture) tile->add(picture)->fit_x(Fit::Centre)->fit_y(Fit::Centre);
    return tile;
}

void add_caption(Row* row, std::string title, std::string note) {
    Column* column = row->add(Ui::vbox(2))->fit_y(Fit::Centre);
    column->add(Ui::title(std::move(title), Ui::FONT_M));
    column->add(Ui::wrap_label(std::move(note), Ui::FONT_XS, Ui::FAINT));
}

} // namespace

void SetupScreen::_add_portrait() {
    Column* card = add_card();
    Row* head = card->add(Ui::hbox(14));
    const std::string_view name = trimmed(founder);
    // The avatar is given the first letter of the trimmed name, in upper case: "ada" gives "A". A
    // blank name gives "F".
    head->add(IconView::avatar(avatar, 96, name.empty() ? "F" : upper(cut(name, 0, 1))))->fit_y(Fit::Centre);
    add_caption(head, "Your portrait", "Shown on your founder page and the rich list.");

    Row* sexes = card->add(Ui::hbox());
    // Changes only which faces are listed. The portrait chosen before stays, so the grid may show
    // none as chosen until a face is picked.
    for (const auto& [key, label] : {std::pair{"m", "Male"}, std::pair{"f", "Female"}})
        sexes->add(Ui::chip(label, avatar_sex == key, then_refresh([this, key = key] { avatar_sex = key; })));
    Grid* faces = card->add(Ui::grid(4));
    for (const Db::AvatarSpec& face : Db::AVATARS) {
        if (face.sex != avatar_sex) continue;
        const bool chosen = face.id == avatar;
        faces->add(tile(128, chosen, IconView::avatar(face.id, 104, "?", ring(chosen)),
                        then_refresh([this, id = face.id] { avatar = id; })));
    }

    // Without a file dialog the card ends here, so neither the photo button nor an error from an
    // earlier try is shown.
    if (!has_file_dialog()) {
        card->add(Ui::wrap_label("Picking a photo from your gallery isn't available on this device.", Ui::FONT_XS,
                                 Ui::FAINT));
        return;
    }
    card->add(Ui::tinted_button(avatar == CUSTOM_AVATAR ? "Choose a different photo" : "Use my own photo", Ui::LINK,
                                [this] { pick_photo(); }));
    card->add(Ui::wrap_label("Your photo stays on this device.", Ui::FONT_XS, Ui::FAINT));
    if (!game.avatar_error.empty())
        card->add(Ui::wrap_label(game.avatar_error + " Try a photo from your gallery rather than a cloud folder.",
                                 Ui::FONT_XS, Ui::BAD));
}

namespace {

// A camera's photo takes a while to read: the page goes on meanwhile, and may have gone when the portrait is ready.
Task<> take_portrait(Game& game, std::string path, Weak<SetupScreen> page) {
    // The path is copied into the worker, which runs on its own thread. The loop below asks with a
    // wait of zero and then sleeps 0.05 seconds, so the page is not blocked, and get() finds the
    // result ready.
    std::future<std::string> portrait = std::async(std::launch::async, [path] { return portrait_of(path); });
    while (portrait.wait_for(std::chrono::seconds(0)) != std::future_status::ready) co_await seconds(0.05);
    // Taken before keep_portrait, which puts the new portrait into the game. Read any later, the
    // old face could not be given back.
    const std::string before = game.avatar;
    if (!keep_portrait(game, portrait.get())) co_return;
    // The picture kept for the custom avatar belongs to the photo before, so it is dropped before
    // the page draws again.
    IconView::forget_custom_avatar();
    if (!page || !page->in_tree()) co_return;
    // The exchange does two things at once: the page receives the new portrait as its choice, and
    // the game gets back the face it had.
    page->avatar = std::exchange(game.avatar, before); // the run being played keeps its face
    page->refresh();
}

} // namespace

// The answer comes later, when the page may be closed. The callback therefore holds the page
// weakly and tests it before the redraw, while the game is held by reference and must outlive the
// dialog.
void SetupScreen::pick_photo() {
    const auto answered = [&game = game, page = Weak<SetupScreen>(this)](bool chosen,
                                                                         const std::vector<std::string>& paths) {
        if (chosen && !paths.empty()) return stage().start(take_portrait(game, paths.front(), page));
        // Closing the dialog without a choice clears an older error. Only a choice that brings
        // back no path sets a new one.
        game.avatar_error = chosen ? "No file came back from the picker." : "";
        if (page && page->in_tree()) page->refresh();
    };
    choose_file("Choose a photo", {"Images", {"*.png", "*.jpg", "*.jpeg", "*.webp"}}, answered);
}

void SetupScreen::_add_logo_card() {
    Column* card = add_card();
    Row* head = card->add(Ui::hbox(14));
    // A logo without a picture is left out, and the caption then stands alone.
    if (PictureView* mark = IconView::art_node("logos", logo, 72)) head->add(mark);
    add_caption(head, "Company logo", "Shown beside the company name.");
    Grid* logos = card->add(Ui::grid(5));
    // Marks are numbered from 0 to MARKS - 1, and each number is turned into the id under which
    // the logo is stored and compared.
    for (int mark = 0; mark < IconView::MARKS; ++mark) {
        const std::string id = IconView::mark(mark);
        logos->add(tile(104, id == logo, IconView::art_node("logos", id, 76), then_refresh([this, id] { logo = id; })));
    }
}

} // namespace quorvane
