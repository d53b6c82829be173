// Does every page of a company with years of history fit its column?
#include "scene/inspect.h"
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/business/building.h"
#include "simulation/company/credit.h"
#include "simulation/run/month.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/company/ops_tab.h"

#include <algorithm>

namespace quorvane {

namespace {

std::string described(const Control& control) {
    const Reading reading = read(control);
    if (reading.kind == Kind::Label) return fill("%s \"%s\"", reading.class_name, left(reading.text, 46));
    if (reading.kind == Kind::Button) return fill("%s [%s]", reading.class_name, left(reading.text, 30));
    return reading.class_name;
}
// Rows and columns only arrange other controls, so their own width explains little and _parts
// looks inside them. Other controls are printed as one line and not opened.
bool is_box(const Control& control) {
    return dynamic_cast<const Row*>(&control) || dynamic_cast<const Column*>(&control);
}

// The depth counts down from 3, which indents the levels by 6, 12 and 18 spaces and stops the
// listing after the third.
void _parts(const Control& box, int depth) {
    if (depth == 0) return;
    for (const Control* part = box.first_child(); part; part = part->next()) {
        say("%s%5.0fpx  %s", std::string(6 * (4 - depth), ' '), part->min_width(), described(*part));
        if (is_box(*part)) _parts(*part, depth - 1);
    }
}

// The walk goes on below a control that is too wide, so one wide label is listed again under each
// wide ancestor. The innermost WIDE line is the one that points to the cause. The limit stays that
// of the page's column at every depth.
void _widest(const Control& control, double limit) {
    for (const Control* child = control.first_child(); child; child = child->next()) {
        if (child->min_width() > limit + 1) {
            say("  WIDE %5.0fpx  %s", child->min_width(), described(*child));
            if (is_box(*child)) _parts(*child, 3);
        }
        _widest(*child, limit);
    }
}

// 1 when the page's content is wider than its column.
int _page(const std::string& name, const Page* page) {
    // A missing page, one that is not a Screen and a screen without a body count as 0 and print
    // nothing.
    const auto* screen = dynamic_cast<const Screen*>(page);
    if (!screen || !screen->body) return 0;
    const double need = screen->body->min_width();
    const double have = screen->width() - 2 * Screen::EDGE_PAD;
    // One pixel of slack keeps rounding from being reported: content that needs 701 of 700 passes,
    // 702 does not.
    if (need <= have + 1) {
        say("%-14s ok    needs %4.0f of %4.0f", name, need, have);
        return 0;
    }
    say("%-14s OVER  needs %4.0f of %4.0f -- every card on this page is drawn %.0fpx too wide and painted over at the "
        "column edge",
        name, need, have, need - have);
    _widest(*screen->body, have);
    return 1;
}

// Gives the pages a company with shops, debt and 36 months behind it. It is then saved and loaded
// again, so the pages are measured on what a save brings back; the two printed lines let the
// history before and after be compared. Slot 4 is overwritten.
Task<> play_in(Game& game) {
    constexpr int SLOT = 4;
    new_game(game, 4242);
    game.configured = true;
    co_await frames(8);
    game.personal_cash = game.player().budget = 50e6;
    const std::vector<int> plots = open_plots(game);
    for (size_t i = 0; i < std::min<size_t>(8, plots.size()); ++i) build(game, "shop", plots[i]);
    // Borrowed to the limit before the months are played, so the debt runs through the whole
    // history.
    take_loan(game, credit_limit(game));
    for (int month = 0; month < 36; ++month) advance_month(game);
    co_await frames(8);
    say("played in: %d unit(s), %d month(s) of history", game.player().units.size(), game.player().history.size());
    save_game(game, SLOT);
    load_game(game, SLOT);
    co_await frames(8);
    say("reloaded: %d unit(s), %d month(s) of history, company %s", game.player().units.size(),
        game.player().history.size(), game.player().name.empty() ? "?" : game.player().name);
}

Task<> probe(Main& shell) {
    co_await play_in(shell.game);
    answer_events(shell.game); // whose page would cover all others
    const Vec2 size = stage().size();
    say("pane %.0fx%.0f", size.x, size.y);
    int wide = 0;
    for (const std::string_view tab : {"city", "ops", "market", "finance", "stocks", "lab", "founder"}) {
        shell.show_tab(tab);
        co_await frames(8);
        if (shell.stack.empty()) continue;
        wide += _page(std::string(tab), shell.stack.back());
        auto* company = dynamic_cast<OpsTab*>(shell.stack.back());
        if (!company) continue;
        // The company page keeps its sections behind one tab, so each is chosen, rebuilt by
        // refresh and given frames for layout before it is measured. Without the refresh the old
        // section's content could be measured under the new name.
        for (const std::string_view section : {"overview", "biz", "brands", "rivals", "money", "growth"}) {
            company->section = section;
            company->refresh();
            co_await frames(8);
            wide += _page(fill("ops/%s", section), company);
            // The pane's width is part of the name, so runs at different widths keep their own
            // picture: 720 gives moneytab_720.
            if (section == "money") save_shot(fill("moneytab_%.0f", size.x));
        }
    }
    if (wide > 0)
        say("=== MONEYSHOT: %d page(s) wider than their column ===", wide);
    else
        say("=== MONEYSHOT OK (every page fits its column) ===");
    // The exit code is 0 for wide pages too; the result is told by the printed lines alone.
    quit(0);
}

} // namespace

void MoneyShot::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
