// A double tap on every button of every page. Its second half comes before anybody can have read what the first half
// brought, so it may only do the same again.
#include "../own_folder.h"
#include "base/text.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "tools/known_games.h"
#include "tools/page_shots.h"
#include "ui/casino/table_screen.h"
#include "ui/kit/ads.h"
#include "ui/kit/kept_choices.h"
#include "ui/kit/screen.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <map>

using namespace quorvane;

namespace {

constexpr double HALF = 0.15; // seconds between the two taps
constexpr size_t ALIKE = 2;   // buttons of one text that are tried on a page
using Words = std::vector<std::string>;

Words texts_of(Control& part) {
    Words texts;
    for (const Control* control : all_controls(part))
        if (std::string text = read(*control).text; !text.empty() && control->visible_in_tree())
            texts.push_back(std::move(text));
    return texts;
}

// What a button says, and what is said around it. Amounts may change under a quick finger.
Words meaning_of(Button& button) {
    const size_t own = texts_of(button).size();
    Words all = texts_of(button);
    for (Control* around = button.parent(); around && all.size() == own; around = around->parent())
        all = texts_of(*around);
    Words words;
    for (const std::string& text : all)
        for (const std::string_view word : split(text, ' '))
            if (std::ranges::none_of(word, [](unsigned char c) { return std::isdigit(c); })) words.emplace_back(word);
    return words;
}

struct Evening {
    const char* state; // of the game
    double width;
};
void PrintTo(const Evening& evening, std::ostream* out) { *out << evening.state << ", " << evening.width; }

class DoubleTap : public testing::TestWithParam<Evening> {
  protected:
    void SetUp() override { found_known_game(start_, GetParam().state); }

    // The page as it first shows itself, in a game that nobody has touched.
    void open(const Shot& shot) {
        shell_.reset();
        stage_.reset();
        std::filesystem::remove_all(data_.path);
        make_folder(data_.path);
        TableScreen::small_blind = TableScreen::buyin = 0;
        TableScreen::seats = 5;
        static_cast<quorvane::Run&>(game_) = start_;
        kept_choices(game_) = {};
        stage_ = std::make_unique<Stage>(Vec2{GetParam().width, 1280});
        shell_ = std::make_unique<Main>(game_, ads_, Words());
        shell_->start_playing();
        wait(0.1);
        shot.open(*shell_);
        wait(1);
    }
    void wait(double seconds) {
        for (; seconds > 0.01; seconds -= 0.05) stage_->frame(0.05);
    }

    std::vector<Button*> buttons() {
        std::vector<Button*> found = all_of<Button>(stage_->root());
        std::erase_if(found, [](const Button* button) { return button->disabled() || !button->visible_in_tree(); });
        return found;
    }
    // Scrolls a button into view; false when no finger reaches it.
    bool reach(Button& button) {
        if (auto* page = dynamic_cast<Screen*>(shell_->stack.back()); page && button.is_within(page->body)) {
            page->scroller->set_offset(
                static_cast<int>(std::max(0.0, button.place_in(page->body).y - page->scroller->height() / 2)));
            wait(0.05);
        }
        const Control* hit = stage_->input.hit(button.global_rect().centre());
        return hit && hit->is_within(&button);
    }
    void press(Vec2 at) { stage_->handle(PointerEvent{.kind = PointerEvent::Press, .touch = true, .position = at}); }
    void release(Vec2 at) {
        stage_->handle(PointerEvent{.kind = PointerEvent::Release, .touch = true, .position = at});
    }

    void try_button(const Shot& shot, size_t number) {
        Button& button = *buttons()[number];
        const std::string name = fill("%s, \"%s\"", shot.page, button.text());
        if (!reach(button)) return;
        const Words meant = meaning_of(button);
        const Vec2 at = button.global_rect().centre();
        press(at);
        release(at);
        wait(HALF);
        press(at);
        const std::vector<Button*> now = all_of<Button>(stage_->root());
        if (const auto taken = std::ranges::find_if(now, &Button::pressed); taken != now.end()) {
            EXPECT_EQ(meaning_of(**taken), meant) << name;
            return;
        }
        release(at);
        wait(1);
        const Words after_two = texts_of(stage_->root());

        open(shot);
        reach(*buttons()[number]);
        press(at);
        release(at);
        wait(HALF + 1);
        EXPECT_EQ(texts_of(stage_->root()), after_two) << name;
    }

    const OwnData data_;
    Game start_;
    Game game_;
    Ads ads_;
    std::unique_ptr<Stage> stage_;
    std::unique_ptr<Main> shell_;
};

} // namespace

TEST_P(DoubleTap, does_the_same_again_or_nothing) {
    size_t tried = 0;
    for (const Shot& shot : all_shots(start_)) {
        std::map<std::string, size_t> alike;
        open(shot);
        for (size_t number = 0; number < buttons().size(); ++number) {
            if (++alike[buttons()[number]->text()] > ALIKE) continue;
            ++tried;
            try_button(shot, number);
            open(shot);
        }
    }
    EXPECT_GT(tried, 300u);
}
INSTANTIATE_TEST_SUITE_P(Evenings, DoubleTap,
                         testing::Values(Evening{"typical", 720}, Evening{"typical", 1153}, Evening{"typical", 2048},
                                         Evening{"crisis", 720}));
