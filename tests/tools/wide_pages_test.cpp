// Every tab, chip, stepper and loan of every page in a wide window. Whoever presses one finds it under the pointer
// again, and all that they had read above it where it was.
#include "base/text.h"
#include "fresh_pages.h"
#include "scene/inspect.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <cmath>

using namespace quorvane;

namespace {

constexpr Vec2 WINDOW{2276, 1280}; // of every screen that is 16 to 9

// What stands directly on a page, known by its words. Amounts may change.
struct Card {
    std::string words;     // the first ones
    std::string all_words; // which two cards share only if they are the same
    Rect place;
};

// Gathers the words of the visible controls in a card and drops each word with a digit in it, so
// "Owed $2,000 today" becomes "Owed today " and stays the same when the sum changes. The first
// control that has a word left gives the short name for messages.
Card card_of(Control& part) {
    Card card{.words = {}, .all_words = {}, .place = part.global_rect()};
    for (const Control* control : all_controls(part)) {
        if (!control->visible_in_tree()) continue;
        const std::string text = read(*control).text;
        std::string words;
        for (const std::string_view word : split(text, ' '))
            if (!word.empty() && std::ranges::none_of(word, [](unsigned char c) { return std::isdigit(c); }))
                (words += word) += ' ';
        card.all_words += words;
        if (card.words.empty()) card.words = words;
    }
    return card;
}

// Less than one pixel apart, which leaves room for rounding in the layout.
bool near(double a, double b) { return std::abs(a - b) < 1; }

// Opens a page, presses its choices one by one and compares where the cards stood before and
// after. Buttons are known by their number in choices() and looked up again after each wait,
// because a page may replace them when it rebuilds.
class WidePages : public testing::TestWithParam<const char*> { // the game's state
  protected:
    // Nothing where no marks tell the cards' places.
    Screen* open(const Shot& shot) {
        pages_.open(shot);
        return page();
    }
    void settle() { pages_.wait(0.15); }
    Screen* page() {
        // Pages with one column or without marks give null, and the test passes them over.
        Screen* page = pages_.page();
        return page && page->two_columns() && page->body->marked() ? page : nullptr;
    }

    static bool is_choice(const Button& button) {
        const bool loan = button.text().starts_with("Borrow") || button.text().starts_with("Repay");
        // The minus is the typographic sign, not the hyphen of the keyboard; a stepper labelled
        // with a hyphen would go untested.
        return (is_chip(button) || loan || button.text() == "+" || button.text() == "−") && !button.disabled() &&
               button.visible_in_tree();
    }
    static std::vector<Button*> choices(Screen& page) {
        std::vector<Button*> found = all_of<Button>(*page.body);
        std::erase_if(found, [](const Button* button) { return !is_choice(*button); });
        return found;
    }
    static std::vector<std::string> texts(Screen& page) {
        std::vector<std::string> texts;
        for (const Button* choice : choices(page)) texts.push_back(choice->text());
        return texts;
    }
    static std::vector<Card> cards(Screen& page) {
        std::vector<Card> cards;
        for (Control* card = page.body->first_child(); card; card = card->next())
            if (card->visible()) cards.push_back(card_of(*card));
        return cards;
    }

    // Presses a choice that was scrolled to the window's upper edge. False when it led away.
    bool press(Screen& on, size_t number, const std::string& name) {
        // Leaves the choice 20 below the upper edge: one at 700 scrolls the page to 680. One at 10
        // keeps it at 0, and near the end farthest() is the limit, so the choice then stands lower
        // in the window.
        on.scroller->set_offset(
            std::clamp(static_cast<int>(choices(on)[number]->place_in(on.body).y) - 20, 0, on.scroller->farthest()));
        settle();
        // Looked up after the scrolling has settled, so that the place noted below is the one
        // where the pointer would be.
        Button& choice = *choices(on)[number];
        const std::string text = choice.text();
        const std::string first_word = text.substr(0, text.find(' ')); // the sum behind it may change
        const Rect at = choice.global_rect();
        // Taken after the scrolling and before the press, so both lists have the same scroll
        // position to start from and a difference comes from the press.
        const std::vector<Card> before = cards(on);
        choice.press();
        settle();
        // Also false when the same page has lost its two columns or its marks. Nothing is compared
        // then, and the caller must not go on with this page.
        if (page() != &on) return false;
        const std::vector<Card> after = cards(on);
        for (const Control* card = on.body->first_child(); card; card = card->next()) {
            if (!card->visible()) continue;
            EXPECT_LE(card->min_width(), card->width() + 1) << name << " shows more than a card has room for";
        }

        // All buttons are searched, not just the choices, since the pressed one may be disabled by
        // now. At the old corner there must be one that begins with the same first word, has its
        // text cut off, or is a choice itself.
        const auto now = all_of<Button>(*on.body);
        EXPECT_TRUE(std::ranges::any_of(now,
                                        [&](const Button* button) {
                                            const Rect place = button->global_rect();
                                            return near(place.x, at.x) && near(place.y, at.y) &&
                                                   (button->text().starts_with(first_word) || button->text_clipped() ||
                                                    is_choice(*button));
                                        }))
            << name << " is no longer under the pointer";
        // One of two equal columns with the gap between them: a body of 1200 and a gap of 20 would
        // give 590.
        const double column = std::floor((on.body->width() - Cards::ACROSS) / 2);
        for (const Card& card : before) {
            // A card counts as above if it ends no lower than the button begins and the button's
            // left edge lies within its width. Cards in the other column may therefore change
            // their height.
            const bool above = card.place.bottom() <= at.y && card.place.x <= at.x && at.x < card.place.right();
            if (above) {
                EXPECT_TRUE(std::ranges::any_of(after,
                                                [&](const Card& other) {
                                                    return near(other.place.x, card.place.x) &&
                                                           near(other.place.y, card.place.y) &&
                                                           near(other.place.h, card.place.h) &&
                                                           other.words == card.words;
                                                }))
                    << name << " moved \"" << card.words << "\" above it";
            }
            const auto same = [&](const Card& other) { return other.all_words == card.all_words; };
            // Cards across both columns are passed over, and so are those whose words occur twice,
            // because nobody could tell which of the two is which afterwards.
            if (!near(card.place.w, column) || std::ranges::count_if(before, same) != 1) continue;
            // A card may move up or down here, but not into the other column. One that is gone or
            // has other words now is not compared.
            if (const auto found = std::ranges::find_if(after, same); found != after.end()) {
                EXPECT_TRUE(near(found->place.x, card.place.x)) << name << " took \"" << card.words << "\" across";
            }
        }
        return true;
    }

    FreshPages pages_{GetParam(), WINDOW};
};

} // namespace

TEST_P(WidePages, nothing_moves_under_the_pointer) {
    int pressed = 0;
    for (const Shot& shot : pages_.all()) {
        const Screen* first = open(shot);
        const size_t count = first ? choices(*page()).size() : 0;
        for (size_t number = 0; number < count; ++number) {
            // Opened anew for each choice, so that a press starts from the page as it first
            // appears and not from what the last press left.
            Screen* on = open(shot);
            const std::vector<std::string> before = texts(*on);
            const std::string name = fill("%s, \"%s\"", shot.page, before[number]);
            ++pressed;
            // press() has to come first: when it returns false the page may no longer exist, and
            // texts() would read it. The same texts as before mean that no new section has opened.
            if (!press(*on, number, name) || texts(*on) == before) continue;
            // It turned to a section with choices of its own.
            for (size_t inner = 0; inner < choices(*on).size(); ++inner, ++pressed)
                if (std::string text = texts(*on)[inner]; std::ranges::find(before, text) == before.end())
                    if (!press(*on, inner, fill("%s, then \"%s\"", name, text))) break;
        }
    }
    EXPECT_GT(pressed, 50);
}
INSTANTIATE_TEST_SUITE_P(Games, WidePages, testing::Values("typical", "overfull"));
