// The setup page's choice of a run: a difficulty for an open one, or a scenario from the shelf.
#include "ui/run/setup_screen.h"

#include "base/text.h"
#include "simulation/goals/career.h"
#include "ui/kit/art.h"

namespace quorvane {

namespace {

// The pattern needs a %d and then a %s, which takes the plural ending: 1 gives "1 win", 3 gives "3
// wins".
std::string wins_text(std::string_view pattern, int wins) { return fill(pattern, wins, wins == 1 ? "" : "s"); }

} // namespace

// Until difficulties are unlocked there are no tabs, and picking_scenario is forced to true on
// each build. The page therefore can't get stuck on open runs with no chip to leave them.
void SetupScreen::_chooser() {
    const Career record = career();
    const bool tabs = record.difficulties_unlocked();
    if (!tabs) picking_scenario = true;

    begin_beside();
    Column* card = add_card();
    if (tabs) {
        card->add(Ui::heading("Choose your run"));
        Row* row = card->add(Ui::hbox());
        // Going to the open run drops the chosen scenario and the founding sum that went with it.
        // The other tab only changes what is listed, so the difficulty stays as it was.
        row->add(Ui::chip("Open run", !picking_scenario, then_refresh([this] {
                              picking_scenario = false;
                              scenario.clear();
                              founding = 0;
                          })));
        row->add(Ui::chip("Scenario", picking_scenario, then_refresh([this] { picking_scenario = true; })));
    } else {
        card->add(Ui::heading("Your first company"));
        card->add(Ui::wrap_label("Every run is a scenario: a starting sum, a target, and a field of rivals already "
                                 "ahead of you. Win one and the next opens."));
        card->add(Ui::wrap_label(fill("Win %d and you can set the difficulty yourself.%s", DIFFICULTY_TAB_WINS,
                                      record.wins > 0 ? " The same scenario counts each time." : "")));
    }
    card->add(Ui::separator());
    if (picking_scenario)
        _scenarios(card, record);
    else
        _difficulties(card, record);
}

// --- Open runs ---

void SetupScreen::_difficulties(Column* card, const Career& record) {
    card->add(Ui::wrap_label("PICK A DIFFICULTY  ·  no story, no clock but your own", Ui::FONT_XS, Ui::FAINT));
    Grid* grid = card->add(Ui::grid(2));
    for (const Db::DifficultySpec& row : Db::DIFFICULTIES) {
        const bool open = record.difficulty_unlocked(row);
        const std::string name(row.name);
        // unlock_wins is read only for a locked row, so a row without a value there must be one
        // that counts as unlocked. A locked chip is never shown as chosen, even if its id is the
        // current difficulty.
        grid->add(Ui::chip(open ? name : name + wins_text("  ·  %d win%s", *row.fields.unlock_wins),
                           open && difficulty == row.id, [this, open, key = row.id] {
                               if (open) pick_difficulty(key);
                           }));
    }
    // Custom is not a row of the table, so it has its own chip. It is not tested against the
    // career record here.
    grid->add(Ui::chip("Custom", difficulty == "custom", [this] {
        scenario.clear();
        picked = true;
        _use_custom();
    }));
    const std::string desc = _rules().desc;
    card->add(Ui::wrap_label(desc.empty() ? "Your own settings." : desc));
}

// The three fields are changed together: a scenario left standing would still claim the run, and
// zero puts aside a founding sum chosen under other rules.
void SetupScreen::pick_difficulty(std::string_view key) {
    difficulty = key;
    scenario.clear();
    founding = 0;
    picked = true;
    refresh();
}

// --- Scenarios ---

void SetupScreen::_scenarios(Column* card, const Career& record) {
    card->add(Ui::wrap_label("PICK A SCENARIO  ·  it sets its own capital, goal and rivals", Ui::FONT_XS, Ui::FAINT));
    card->add(Ui::wrap_label(wins_text("%d career win%s", record.wins), Ui::FONT_XS, Ui::FAINT));
    begin_rows();
    // In two columns each scenario gets a card of its own. Otherwise the tiles are stacked inside
    // the card that holds the heading.
    for (const Db::ScenarioSpec& row : Db::SCENARIOS)
        _scenario_tile(two_columns() ? add_card() : card->add(Ui::vbox(6)), row, record);
    // The hint goes away once a scenario is chosen or difficulties are unlocked. The cast gives
    // both branches one pointer type, which the conditional needs.
    if (scenario.empty() && !record.difficulties_unlocked())
        (two_columns() ? static_cast<Control*>(body) : card)
            ->add(Ui::wrap_label("Locked scenarios open as you win runs -- any run, any difficulty.", Ui::FONT_XS,
                                 Ui::FAINT));
}

// open is worked out once and then steers the picture, the button and the press, so the three
// agree. A locked tile has a tinted picture that can't be tapped and shows the wins it needs.
void SetupScreen::_scenario_tile(Column* tile, const Db::ScenarioSpec& row, const Career& record) {
    const bool open = record.opens(row);
    if (PictureView* art = IconView::cover("scenarios", row.id, 150)) {
        art->set_focus(0.3)->show_at_least(0.8); // on a wide page too, nobody in it loses their head
        tile->add(art);
        if (open)
            art->on_tap([this, id = row.id] { pick_scenario(id); });
        else
            art->set_tint({0.45f, 0.45f, 0.5f});
    }
    const std::string name = (record.has_won(row.id) ? "✓ " : "") + std::string(row.name);
    // What can be begun stands out from what is locked.
    Button* button = tile->add(open ? Ui::solid_button(name, Ui::ACCENT, nullptr, true)
                                    : Ui::small_button(wins_text("🔒 %d win%s", row.unlock_wins)));
    // Pressing a locked scenario redraws the page and leaves the choice as it was.
    button->set_text_clipped(true)->on_press([this, open, id = row.id] {
        if (open)
            pick_scenario(id);
        else
            refresh();
    });
    if (scenario == row.id) {
        // The gold look is written over every state of the button, so the chosen scenario keeps it
        // while hovered or pressed.
        ButtonLook& look = button->change_look();
        for (ButtonLook::Part& state : look.parts) state = {Ui::_button_box(Ui::GOLD, Ui::GOLD), Colour("#1a1206")};
    }
    tile->add(Ui::wrap_label(std::string(row.desc)));
    tile->add(Ui::wrap_label("WIN: " + std::string(row.win_line), Ui::FONT_S, Ui::ACCENT));
    if (!two_columns()) tile->add(Ui::gap(6)); // cards have room around them
}

// Goes further than pick_difficulty: the path returns to bootstrap and the offer is emptied, so
// funding picked for an earlier choice does not follow into the scenario.
void SetupScreen::pick_scenario(std::string_view id) {
    scenario = id;
    founding = 0;
    path = "bootstrap";
    offer.clear();
    picked = true;
    refresh();
}

} // namespace quorvane
