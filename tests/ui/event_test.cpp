/*
 * Puts events into the game by hand and walks the player through the page that asks for an answer.
 * A pending event is planted, its page is opened over a plain one, and a press applies the answer,
 * clears the event and leaves the outcome on the page, which then tells what changed. Carrying on
 * closes the page. Tests about the list of changes skip the answer and set an outcome themselves.
 */
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/events/events.h"
#include "simulation/state/event_state.h"
#include "simulation/state/find.h"
#include "simulation/world/world.h"
#include "ui/run/event_screen.h"

#include "scene.h"

namespace quorvane {
namespace {

class EventTest : public PageTest {
  protected:
    // The event has to be pending before its page opens. The plain page beneath is what remains
    // when the event's page closes. Calls in one test pile up pages, so stack sizes are compared
    // with a count taken in the test.
    EventScreen* happen(std::string_view id, double scale = 0.2, std::string target = {}) {
        game.pending_event = PendingEvent{.id = std::string(id), .scale = scale, .target = std::move(target)};
        shell.push_screen(make<Page>(shell)); // what the player was looking at
        return show<EventScreen>(id);
    }
    // No answer is applied, so the game stays as it is and the page can list only the figures
    // given here.
    void answer_changes(const EventOutcome& outcome) {
        EventScreen* page = happen("health_sweep");
        page->outcome = outcome;
        page->refresh();
        frames();
    }
};

TEST_F(EventTest, an_answer_is_applied_once_and_told) {
    EventScreen* page = happen("health_sweep");
    EXPECT_TRUE(says("Kitchen Sweep"));
    EXPECT_TRUE(says("COMPANY CASH"));
    EXPECT_TRUE(says("Contest the findings"));
    press("Do this");
    EXPECT_FALSE(game.pending_event);
    ASSERT_TRUE(page->outcome);
    EXPECT_TRUE(says("Kitchen Sweep: your kitchens closed for a month"));

    // Counted with the event's page on top, so this is the size after exactly one page has closed.
    const size_t below = shell.stack.size() - 1;
    press("Carry on");
    EXPECT_EQ(shell.stack.size(), below);
}

TEST_F(EventTest, each_button_gives_its_own_answer) {
    constexpr const char* TOLD[] = {"reopened cleaner than the day they were built", "you disputed every crumb"};
    // An answer uses the event up, so each choice gets a new one. The buttons stand in the order
    // of the texts in TOLD.
    for (size_t choice = 0; choice < std::size(TOLD); ++choice) {
        EventScreen* page = happen("health_sweep");
        std::vector<Button*> answers = all_of<Button>(*page);
        std::erase_if(answers, [](const Button* button) { return button->text() != "Do this"; });
        ASSERT_EQ(answers.size(), std::size(TOLD));
        answers[choice]->press();
        frames();
        EXPECT_TRUE(says(TOLD[choice]));
    }
}

TEST_F(EventTest, what_came_of_an_answer_is_read_from_its_top) {
    stage.set_size({720, 950}); // between the bars of a short phone
    EventScreen* page = happen("wallet_hack");
    page->scroller->set_offset(page->scroller->farthest());
    frames();
    // Without a page long enough to scroll, the last check would hold for no reason.
    ASSERT_GT(page->scroller->offset(), 0);
    ASSERT_TRUE(press_last("Do this"));
    EXPECT_TRUE(page->outcome);
    EXPECT_EQ(page->scroller->offset(), 0);
}

TEST_F(EventTest, an_answer_to_nothing_closes_the_page) {
    happen("health_sweep");
    const size_t below = shell.stack.size() - 1;
    // The event goes away while its page is open, so the press finds nothing to answer and must
    // close the page without an outcome.
    game.pending_event.reset();
    press("Do this");
    EXPECT_EQ(shell.stack.size(), below);
}

TEST_F(EventTest, the_page_names_what_is_hit_and_the_sum_at_risk) {
    game.player().cash = 40e6;
    happen("fraud", 0.25);
    // The scale is the share of the cash at risk: 0.25 of 40 million is 10 million.
    EXPECT_TRUE(says("At risk"));
    EXPECT_TRUE(says("$10,000,000"));

    happen("breakdown", 0.25, "Corner Shop 4");
    EXPECT_TRUE(says("Corner Shop 4"));
    EXPECT_FALSE(says("At risk"));

    // For this event the target is a product's id, and the page shows the product's name.
    happen("glut", 0.25, "bread");
    EXPECT_TRUE(says(Db::pname(game.products, game.products.find("bread"))));
}

TEST_F(EventTest, a_price_war_says_what_became_of_the_prices) {
    const int shop = build(game, "store", free_plots(game).front());
    const auto fight = [this] {
        // With rivals of size 0 the player's company is the bigger one whatever it owns.
        for (Rival& rival : game.rivals) rival.size = 0; // the bigger firm wins
        happen("rival_pricewar", 0.3);
        press("Do this");
    };
    fight();
    EXPECT_FALSE(says("every price")) << "nothing stands on the shelves";
    EXPECT_TRUE(says("Nothing has moved yet."));

    assign_slot(game, shop, 0, "bread");
    set_price(game, shop, 0, 100);
    fight();
    // The price falls from 100 to 61, which is the 39% told below.
    EXPECT_NEAR(get_unit(game, shop)->slots[0].price, 61, 1e-9);
    EXPECT_TRUE(says("Price War: every price in your shops is 39% lower until you raise it."));
    EXPECT_TRUE(says("No money has moved yet."));
}

TEST_F(EventTest, nothing_is_to_come_of_regard_where_nothing_is_sold) {
    happen("profile_piece");
    press_last("Do this");
    // The full stop matters: this text does not match "Nothing has moved yet.", which is kept for
    // answers whose effect is still to come.
    EXPECT_TRUE(says("Nothing has moved."));
    happen("fire");
    press("Do this");
    EXPECT_TRUE(says("Nothing has moved yet.")) << "premiums are up for a year";
}

TEST_F(EventTest, only_changes_that_matter_are_listed) {
    // Both lie just under what is listed: company cash counts from $1,000, as the last case shows,
    // and 0.4 points of regard are too few.
    answer_changes({.cash = 999, .brand = 0.4});
    EXPECT_FALSE(says("Company cash"));
    EXPECT_FALSE(says("Consumer regard"));
    EXPECT_TRUE(says("Nothing has moved yet."));

    // A missing label counts as red, so expecting false also proves that the text is there. Where
    // red is expected, the check with says beside it proves that.
    const auto in_red = [this](std::string_view text) {
        const auto labels = all_of<Label>(*shell.content);
        const auto sum = std::ranges::find(labels, text, &Label::text);
        return sum == labels.end() || (*sum)->colour().r > (*sum)->colour().g;
    };
    EXPECT_FALSE(in_red("$0")) << "nothing was lost";
    // A loss that rounds to nothing is written as $0, without a minus and not in red.
    answer_changes({.worth = -0.2});
    EXPECT_FALSE(in_red("$0"));

    answer_changes({.personal = -430, .worth = -430});
    EXPECT_TRUE(in_red("-$430"));
    EXPECT_TRUE(says("-$430"));
    EXPECT_FALSE(says("Nothing has moved yet."));

    answer_changes({.cash = 1000, .personal = -2000, .brand = -3.2});
    EXPECT_TRUE(says("+$1,000"));
    EXPECT_TRUE(says("-$2,000"));
    EXPECT_TRUE(says("-3 points"));
    EXPECT_FALSE(says("Nothing has moved yet."));
}

} // namespace
} // namespace quorvane
