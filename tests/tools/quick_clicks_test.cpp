// Somebody who clicks faster than one can read gets through on every page, though never with the second half of a
// double click. Only what cannot be undone waits for a hand that has rested.
#include "base/text.h"
#include "fresh_pages.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <map>

using namespace quorvane;

namespace {

constexpr size_t ALIKE = 2; // buttons of one text that are tried on a page

class QuickClicks : public testing::Test {
  protected:
    struct Hand {
        bool touch;
        double gap;  // seconds from click to click
        bool stays;  // where it clicked to open the page
        double most; // seconds until a click counts
    };

    void click(PointerEvent::Kind kind, const Hand& hand, Vec2 at) {
        pages_.stage().handle(PointerEvent{.kind = kind,
                                           .touch = hand.touch,
                                           .button = hand.touch ? PointerEvent::None : PointerEvent::Left,
                                           .position = at});
    }

    // Seconds from the click that uncovered the page to the first one that the button there answers; 0 if none does.
    double answered(Vec2 at, const Hand& hand) {
        const Vec2 opened_at = hand.stays ? at : Vec2{at.x, std::fmod(at.y + 300, pages_.stage().size().y)};
        Button* cover = pages_.stage().root().add<Button>("Open", [&cover] { cover->remove(); });
        cover->set_filter(PointerFilter::Stop);
        pages_.stage().layout();
        click(PointerEvent::Press, hand, opened_at);
        click(PointerEvent::Release, hand, opened_at);
        for (int clicks = 1; clicks * hand.gap < 3; ++clicks) {
            pages_.stage().frame(hand.gap);
            click(PointerEvent::Press, hand, at);
            const bool heard = std::ranges::any_of(all_of<Button>(pages_.stage().root()), &Button::pressed);
            pages_.stage().input.take_press({.touch = hand.touch}, nullptr); // the page stays as it is
            click(PointerEvent::Release, hand, at);
            if (heard) return clicks * hand.gap;
        }
        return 0;
    }

    FreshPages pages_{"typical", {720, 1280}};
};

} // namespace

TEST_F(QuickClicks, get_through_on_every_page_but_for_what_cannot_be_undone) {
    constexpr Hand HANDS[] = {{false, 0.1, true, 1.1},  {true, 0.2, true, 1.2},   {false, 0.3, true, 1.2},
                              {true, 0.3, true, 1.2},   {true, 0.45, true, 1.35}, {true, 0.6, true, 0.6},
                              {true, 0.1, false, 0.6},  {false, 0.3, false, 0.6}, {true, 0.3, false, 0.6},
                              {false, 0.45, false, 0.9}};
    int tried = 0;
    int deaf = 0;
    for (const Shot& shot : pages_.all()) {
        std::map<std::string, size_t> alike;
        pages_.open(shot);
        const auto buttons = [this] { return buttons_of(pages_.stage().root()); };
        for (size_t number = 0; number < buttons().size(); ++number) {
            Button& button = *buttons()[number];
            if (++alike[button.text()] > ALIKE || !pages_.reach(button)) continue;
            const std::string text = button.text();
            const bool deliberate = button.deliberate();
            ++tried;
            deaf += deliberate;
            for (const Hand& hand : HANDS) {
                const std::string name = fill("%s, \"%s\", each %.2f s", shot.page, text, hand.gap);
                pages_.stage().frame(1);
                const Vec2 at = buttons()[number]->global_rect().centre(); // the coach's card makes way
                const double after = answered(at, hand);
                if (deliberate && hand.gap < 0.5) {
                    EXPECT_EQ(after, 0) << name;
                    continue;
                }
                EXPECT_GE(after, 0.5) << name << ": nobody has read it";
                EXPECT_LE(after, hand.most + 0.001) << name;
            }
            if (shot.page == "trading_screen") pages_.open(shot); // or its day would end
        }
    }
    EXPECT_GT(tried, 300);
    EXPECT_LT(deaf, tried / 15);
}

TEST_F(QuickClicks, buy_and_end_nothing_for_good_on_a_page_that_they_have_just_opened) {
    const std::pair<std::string_view, std::string_view> for_good[] = {
        {"build_screen", "Build here"}, {"found_sub_screen", "Found with"},       {"heads_up_screen", "Sit down"},
        {"hustle_screen", "STAKE IT"},  {"studio_screen", "Make something with"}, {"trading_screen", "Close out"},
    };
    pages_.start().personal_cash += 1e9;
    pages_.start().player().cash += 1e9;
    for (const Shot& shot : pages_.all())
        for (const auto& [page, text] : for_good) {
            if (shot.page != page) continue;
            pages_.open(shot);
            const std::vector<Button*> buttons = buttons_of(pages_.stage().root());
            const auto found =
                std::ranges::find_if(buttons, [&](const Button* each) { return each->text().starts_with(text); });
            ASSERT_TRUE(found != buttons.end() && pages_.reach(**found)) << text;
            EXPECT_EQ(answered((*found)->global_rect().centre(), {true, 0.3, true, 0}), 0) << text;
        }
}
