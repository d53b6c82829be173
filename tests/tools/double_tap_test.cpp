// A double tap on every button of every page. Its second half comes before anybody can have read what the first half
// brought, so it may only do the same again.
#include "base/text.h"
#include "fresh_pages.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <map>

using namespace quorvane;

namespace {

constexpr double HALF = 0.15; // seconds between the two taps
constexpr size_t ALIKE = 2;   // buttons of one text that are tried on a page
using Words = std::vector<std::string>;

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
// Without a space, at which CTest would lose how long the case takes, and start it last.
void PrintTo(const Evening& evening, std::ostream* out) { *out << evening.state << '_' << evening.width; }

class DoubleTap : public testing::TestWithParam<Evening> {
  protected:
    std::vector<Button*> buttons() { return buttons_of(pages_.stage().root()); }
    void press(Vec2 at) {
        pages_.stage().handle(PointerEvent{.kind = PointerEvent::Press, .touch = true, .position = at});
    }
    void release(Vec2 at) {
        pages_.stage().handle(PointerEvent{.kind = PointerEvent::Release, .touch = true, .position = at});
    }

    void try_button(const Shot& shot, size_t number) {
        Button& button = *buttons()[number];
        const std::string name = fill("%s, \"%s\"", shot.page, button.text());
        if (!pages_.reach(button)) return;
        const Words meant = meaning_of(button);
        const Vec2 at = button.global_rect().centre();
        press(at);
        release(at);
        pages_.wait(HALF);
        press(at);
        const std::vector<Button*> now = all_of<Button>(pages_.stage().root());
        if (const auto taken = std::ranges::find_if(now, &Button::pressed); taken != now.end()) {
            EXPECT_EQ(meaning_of(**taken), meant) << name;
            return;
        }
        release(at);
        pages_.wait(1);
        const Words after_two = texts_of(pages_.stage().root());

        pages_.open(shot);
        pages_.reach(*buttons()[number]);
        press(at);
        release(at);
        pages_.wait(HALF + 1);
        EXPECT_EQ(texts_of(pages_.stage().root()), after_two) << name;
    }

    FreshPages pages_{GetParam().state, {GetParam().width, 1280}};
};

} // namespace

TEST_P(DoubleTap, does_the_same_again_or_nothing) {
    size_t tried = 0;
    for (const Shot& shot : pages_.all()) {
        std::map<std::string, size_t> alike;
        pages_.open(shot);
        for (size_t number = 0; number < buttons().size(); ++number) {
            if (++alike[buttons()[number]->text()] > ALIKE) continue;
            ++tried;
            try_button(shot, number);
            pages_.open(shot);
        }
    }
    EXPECT_GT(tried, 300u);
}
INSTANTIATE_TEST_SUITE_P(Evenings, DoubleTap,
                         testing::Values(Evening{"typical", 720}, Evening{"typical", 1153}, Evening{"typical", 2048},
                                         Evening{"crisis", 720}));
