// A player's first evening with the whole game, by hand: a company is founded from nothing, the coach leads through the
// opening, a year passes with all that interrupts it, the run is saved, loaded by the next start of the program, and
// ends.
#include "../own_folder.h"
#include "base/files.h"
#include "scene/inspect.h"
#include "shell/main_scene.h"
#include "shell/nav_bar.h"
#include "shell/toast.h"
#include "simulation/business/building.h"
#include "simulation/business/shelves.h"
#include "simulation/company/shares.h"
#include "simulation/run/clock.h"
#include "simulation/state/event_state.h"
#include "simulation/worth/valuation.h"
#include "ui/kit/ads.h"
#include "ui/kit/pages.h"
#include "ui/map/map_screen.h"
#include "ui/run/tutorial.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <memory>

using namespace quorvane;

namespace {

// One start of the program.
struct Program {
    Game game;
    Ads ads{{.platform = "Linux"}};
    Stage stage{{720, 1280}};
    std::unique_ptr<Main> shell;
    Connection clock = stage.services.connect([this](double seconds) { run_clock(game, seconds); });

    Program() {
        start_up(game);
        shell = std::make_unique<Main>(game, ads, std::vector<std::string>{});
        shell->start();
        frames();
    }

    void frames(int count = 3, double seconds = 1.0 / 60) {
        for (int frame = 0; frame < count; ++frame) stage.frame(seconds);
    }
    Page& page() { return *shell->stack.back(); }

    Button* button(std::string_view text, Control* within = nullptr) {
        for (Button* found : all_of<Button>(within ? *within : stage.root()))
            if (found->visible_in_tree() && !found->disabled() && found->text() == text) return found;
        return nullptr;
    }
    bool press(std::string_view text, Control* within = nullptr) {
        Button* found = button(text, within);
        if (!found) return false;
        found->press();
        frames();
        return true;
    }
    void go_back() {
        stage.handle(KeyEvent{.key = Key::Escape});
        frames();
    }
    // In the card that has this title.
    bool press_on_card(std::string_view title, std::string_view text) {
        for (const Label* label : all_of<Label>(page())) {
            if (label->text() != title) continue;
            for (Control* card = label->parent(); card; card = card->parent())
                if (dynamic_cast<Panel*>(card)) return press(text, card);
        }
        return false;
    }
    // The bar's buttons have no texts: the menu, then the clock's speeds.
    void press_bar(size_t position) {
        all_of<Button>(*shell->_controlbar)[position]->press();
        frames();
    }
    std::string coach() {
        auto* guide = static_cast<Tutorial*>(shell->tutorial_overlay());
        return guide ? guide->_steps[static_cast<size_t>(guide->step)].title : "";
    }
};
constexpr size_t MENU = 0;
constexpr size_t PLAY = 2;

// Lets months pass, and answers whatever stops them.
struct Year {
    int events = 0;
    int bills = 0;

    void play(Program& program, int until) {
        for (int frame = 0; frame < 2000 && program.game.months_elapsed < until; ++frame) {
            if (program.shell->stack.size() > 1) {
                answer(program);
                continue;
            }
            if (program.game.speed == 0) program.press_bar(PLAY);
            program.frames(1, 1);
        }
        while (program.shell->stack.size() > 1) answer(program);
        EXPECT_GE(program.game.months_elapsed, until);
    }

  private:
    // One page may have come above another, so each is taken as it shows itself.
    void answer(Program& program) {
        if (program.press("Do this") || program.press("Get on with it"))
            ++events;
        else if (program.press("Pay it in full"))
            ++bills;
        else if (!program.press("Carry on") && !program.press("Done") && !program.press("Onward"))
            program.go_back();
    }
};

void found_company(Program& program) {
    ASSERT_TRUE(program.press("Get started"));
    ASSERT_TRUE(program.press("From Nothing"));
    ASSERT_TRUE(program.press("Start in 2026"));
    EXPECT_TRUE(program.game.configured);
    EXPECT_EQ(program.coach(), "Welcome, founder");
    const Panel& notice = *all_of<Panel>(*all_of<Toast>(program.stage.root()).front()).front();
    const Control& card = *program.shell->tutorial_overlay()->first_child();
    EXPECT_LE(notice.global_rect().bottom(), card.global_rect().y);
    EXPECT_LE(card.global_rect().bottom(), program.shell->_controlbar->global_rect().y);
}

// On the first plot that the money is enough for.
void build_on_map(Program& program) {
    // The bar draws its buttons itself.
    all_of<NavBar>(program.stage.root()).front()->build_pressed.emit();
    program.frames(100);
    EXPECT_EQ(program.coach(), "Claim a corner");
    int plot = 0;
    while (!can_build(program.game, "smallholding", plot)) ++plot;
    auto* map = dynamic_cast<MapScreen*>(&program.page());
    ASSERT_TRUE(map);
    map->map->plot_pressed.emit(plot);
    program.frames();
    ASSERT_TRUE(program.press("Build here"));
    ASSERT_TRUE(program.press_on_card("Smallholding", "Build here"));
    ASSERT_EQ(program.game.player().units.size(), 1u);
    program.frames(200);
    EXPECT_EQ(program.coach(), "Fill the slot");
}

} // namespace

TEST(FirstEvening, goes_from_nothing_to_the_end) {
    const OwnData data;

    auto program = std::make_unique<Program>();
    found_company(*program);
    build_on_map(*program);
    Game* game = &program->game;
    assign_slot(*game, game->player().units[0].id, 0, "wheat");
    program->frames(200);
    EXPECT_EQ(program->coach(), "Open the doors");
    program->shell->show_tab("city");

    Year year;
    pay_dividend(*game, 10'000); // for the tax letter to have something to ask for
    year.play(*program, 2);
    program->frames(200);
    EXPECT_EQ(program->coach(), "Your first takings");
    ASSERT_TRUE(program->press("Skip"));
    EXPECT_FALSE(program->shell->tutorial_overlay());
    if (year.events == 0) {
        game->pending_event = PendingEvent{.id = "health_sweep", .scale = 0.2, .site = game->player().units[0].id};
        game->state_changed.emit();
        program->frames();
    }
    year.play(*program, 12);
    EXPECT_GE(year.events, 1);
    EXPECT_EQ(year.bills, 1);
    EXPECT_FALSE(game->finished);

    // Saved by hand, and gone on with after the next start.
    program->press_bar(MENU);
    ASSERT_TRUE(program->press("Save game"));
    ASSERT_TRUE(program->press("Replace this run"));
    const std::string run = game->run_id;
    const double worth = personal_worth(*game);
    program.reset();
    program = std::make_unique<Program>();
    game = &program->game;
    EXPECT_FALSE(game->configured);
    ASSERT_TRUE(program->press("Load saved game"));
    ASSERT_TRUE(program->press("Load this run"));
    EXPECT_EQ(game->run_id, run);
    EXPECT_EQ(game->months_elapsed, 12);
    EXPECT_DOUBLE_EQ(personal_worth(*game), worth);
    EXPECT_FALSE(program->shell->tutorial_overlay());
    year.play(*program, 14);

    // A debt that nothing can cover ends it.
    game->player().cash = -1e9;
    program->press_bar(PLAY);
    program->frames(2, 1);
    if (program->page().kind == PageKind::Crisis) program->go_back(); // the clock waits for whoever reads it
    program->frames(10, 1);
    EXPECT_TRUE(game->finished);
    EXPECT_EQ(game->verdict, "insolvent");
    while (program->page().kind != PageKind::End && program->shell->stack.size() > 1) program->go_back();
    ASSERT_TRUE(program->press("Start a new run"));
    ASSERT_TRUE(program->press("Really discard this company and start over?"));
    EXPECT_TRUE(program->button("Get started"));
}
