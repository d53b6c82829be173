#include "ui/run/setup_screen.h"

#include "base/clamp.h"
#include "base/text.h"
#include "catalogue/rules.h"
#include "catalogue/title.h"
#include "simulation/goals/career.h"
#include "simulation/saves/save.h"
#include "simulation/saves/save_slots.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/run/guide.h"

#include <algorithm>
#include <utility>

namespace quorvane {

namespace {

struct Route {
    std::string_view key;
    std::string_view art;
    std::string_view title;
    std::string_view line;
    const Colour& colour;
    std::string_view button;
};
const Route ROUTES[] = {
    {"business", "route_boardroom", "BECOME A FOUNDER", "Build an empire. Factories, stores, stock, rivals.",
     Ui::ACCENT, "Get started"},
    {"influencer", "route_spotlight", "THE CREATOR",
     "Build an audience. Content, drops, and one day your own platform.", Ui::SPOT, "Build the audience"},
};

bool is_open(std::string_view route) {
    return std::ranges::find(SetupScreen::ROUTES_OPEN, route) != SetupScreen::ROUTES_OPEN.end();
}

// All lines of text that stand one below the other, but not what stands in rows.
void centre_lines(Control& column) {
    for (Control* child = column.first_child(); child; child = child->next()) {
        if (auto* label = dynamic_cast<Label*>(child))
            label->set_align(TextAlign::Centre);
        else if (dynamic_cast<Column*>(child) || dynamic_cast<Panel*>(child))
            centre_lines(*child);
    }
}

} // namespace

Page* make_setup_screen(Shell& shell) { return make<SetupScreen>(shell); }

// --- The run being set up ---

Db::RunRules SetupScreen::_rules() const {
    if (!scenario.empty()) return Db::scenario_rules(Db::SCENARIOS[scenario]);
    return difficulty == "custom" ? custom : Db::preset_rules(difficulty);
}

void SetupScreen::_ensure_founding() {
    const Db::RunRules rules = _rules();
    const double capital = rules.capital();
    if (founding <= 0) founding = rules.founding();
    founding = clamp_upper(founding, std::min(Db::MIN_FOUNDING, 0.5 * capital), capital);
}

// --- The page ---

SetupScreen::Step SetupScreen::step_now() const {
    const bool lost_slot = has_slot_ && game.active_slot < 0; // to a backup
    const bool owns = !game.finished && !confirmed && !game.companies.empty() && !game.player().units.empty();
    if (game.configured && (lost_slot || owns)) return Step::Warning;
    if (route.empty()) return Step::Title;
    if (route == "influencer") return Step::Creator;
    return picked ? Step::Run : Step::Choice;
}

// A run without a slot can be gone back to only where the page still asks about it.
bool SetupScreen::dropped_run() const { return game.active_slot < 0 && step_now() != Step::Warning; }

void SetupScreen::refresh() {
    int offset = begin_rebuild();
    const Step before = std::exchange(step_, step_now());
    if (before != step_) scroller->set_offset(offset = 0); // what is new is read from its top

    const bool centred = opening();
    body->tall(centred ? 1 : 0)->pack(Pack::Centre);
    _ensure_founding();
    _city();
    const bool choosing = step_ == Step::Creator || step_ == Step::Run;
    if (step_ == Step::Choice) begin_head();
    if (choosing) begin_beside(); // it has been read on the title
    // On a phone the founder's was read a moment ago; a creator begins with another sum.
    if (centred || two_columns() || step_ == Step::Creator) _head();
    if (choosing) begin_main();
    if (!centred) _route_badge();
    if (step_ == Step::Warning) _warning();
    if (step_ == Step::Title) _title();
    if (step_ == Step::Creator) _influencer_body();
    if (step_ == Step::Run) _run_detail();
    if (step_ != Step::Choice) centre_lines(*body);
    // These keep their own alignment.
    if (step_ == Step::Choice) _chooser();
    if (step_ == Step::Title) _guide();
    end_rebuild(offset);
}

bool SetupScreen::step_back() {
    if (route.empty()) return false;
    if (step_ == Step::Run)
        picked = false;
    else
        route.clear();
    refresh();
    return true;
}

void SetupScreen::resized() {
    Screen::resized();
    if (!built || !opening()) return;
    later([this] {
        if (before_city_ != room_for_city()) refresh();
    });
}

// In a window too narrow for two columns the cards would hide all of it but the edges.
bool SetupScreen::room_for_city() const { return width() > TWO_COLUMNS; }

// Where the first pages leave room beside their column, the city lies behind it.
void SetupScreen::_city() {
    before_city_ = room_for_city();
    if (!city_)
        city_ = insert(0, make<PictureView>(IconView::art_for("branding", "title_city"), PictureView::Covering))
                    ->set_focus(0.45);
    city_->set_visible(before_city_ && opening());
}

void SetupScreen::_head() {
    const Picture scene = IconView::art_for("branding", "main_image");
    const Picture name = before_city_ ? IconView::art_for("branding", "name") : Picture();
    if (opening() && name) {
        body->add(make<PictureView>(name))->show_at_least(1);
    } else if (opening() && scene) {
        const double height = 684.0 * scene.height() / std::max(scene.width(), 1) * 1.15;
        body->add(IconView::cover("branding", "main_image", height, height))->set_focus(1); // the name is at its foot
    }
    Column* card = add_card();
    if (!scene) {
        if (PictureView* logo = IconView::art_node("branding", "logo", 300))
            card->add(logo)->fit_x(Fit::Centre);
        else
            card->add(Ui::title(std::string(Db::GAME_TITLE), Ui::FONT_XL));
    }
    // Before anything is chosen: the run that everybody may begin with.
    const bool choice = picked || career().difficulties_unlocked() || !scenario.empty();
    const Db::RunRules rules = choice ? _rules() : Db::scenario_rules(*Db::SCENARIOS.begin());
    const std::string owners = rules.rivals() > 0 ? "already belong to " + counted(rules.rivals(), "established group")
                                                  : "belong to nobody yet";
    card->add(Ui::wrap_label(fill("It is January %d. You have %s of your own money and %s. The shelves %s.", START_YEAR,
                                  fmt_money(route == "influencer" ? _capital() : rules.capital()),
                                  rules.no_building() ? "the markets to put it in" : "a city with room to build in",
                                  owners)));
    if (step_ == Step::Title && !rules.win_line.empty() && !has_save()) // whoever has a run knows it
        card->add(Ui::wrap_label("WIN: " + rules.win_line, Ui::FONT_M, Ui::ACCENT));
}

void SetupScreen::_warning() {
    Column* card = add_card();
    card->add(Ui::heading("You already have a company"));
    const std::string owned =
        fill("%s with %s and %s of personal money", game.company_name(),
             counted(std::ssize(game.player().units), "business", "es"), fmt_money(game.personal_cash));
    const auto go_on = then_refresh([this] {
        has_slot_ = game.active_slot >= 0;
        keep_run(game); // where that fails, the player is asked before another takes its place
        confirmed = true;
    });
    if (game.active_slot >= 0) {
        card->add(Ui::wrap_label(
            fill("%s is kept in slot %d. You can load it again whenever you like.", owned, game.active_slot + 1)));
        card->add(Ui::nav_button("Found another company", go_on));
    } else {
        card->add(Ui::wrap_label(fill("Starting a new run discards %s. There is no undo.", owned)));
        card->add(Ui::confirm_button("I understand, discard it", go_on));
    }
    body->add(Ui::primary_button("‹ Back to my company", [this] { shell.return_to_run(); }));
}

void SetupScreen::_title() {
    _route_cards();
    load_button();
}

void SetupScreen::_guide() {
    Button* how = body->add(Ui::small_button(show_guide ? "▼  How to play" : "▶  How to play"));
    how->on_press([this] {
        show_guide = !show_guide;
        refresh();
        if (!show_guide) return;
        // The new page needs a layout before it can be scrolled to its button.
        Control* opened = body->child("guide");
        opened->next_frame([this, opened] {
            opened->next_frame(
                [this, opened] { scroller->set_offset(static_cast<int>(opened->place_in(body).y) - 8); });
        });
    });
    how->set_name("guide");
    if (show_guide) Guide::add_sections(*body);
}

// The list shows the run being played as it was left, and leads back to it.
void SetupScreen::load_button() {
    const bool left_one = game.configured && game.active_slot >= 0;
    if (!left_one && !has_save()) return;
    body->add(Ui::nav_button("Load saved game", [this] {
        keep_run(game);
        shell.push_screen(make_saves_screen(shell, "load"));
    }));
}

bool SetupScreen::finds_slot() const {
    return std::ranges::any_of(
        slots(), [this](const Slot& slot) { return !slot.used && !slot.elsewhere && !slot_is_live(game, slot.slot); });
}

// The new run takes the place of the one being played, which is saved first. Where that fails the player decides,
// unless it has no slot: then they were asked before they came here.
void SetupScreen::start_buttons(Button* start, Ui::Callback begin) {
    const auto found = [this, begin = std::move(begin)] {
        game.avatar = avatar;
        game.company_logo = logo;
        begin();
    };
    const bool free = finds_slot();
    body->add(start)->on_press([this, found, free] {
        if (free && !finds_slot()) return refresh(); // another window took it since, which is told first
        if (game.active_slot < 0 || keep_run(game)) return found();
        unsaved_ = true;
        refresh();
    });
    if (unsaved_) body->add(Ui::confirm_button("Confirm: drop the unsaved run", found));
    if (!free)
        body->add(Ui::wrap_label("All save slots are full. The new run is kept only once you pick one for it under "
                                 "Save game.",
                                 Ui::FONT_S, Ui::WARN));
    load_button();
}

// --- Routes ---

void SetupScreen::_route_cards() {
    if (ROUTES_OPEN.size() > 1) add_heading("How do you want to make it?");
    for (const Route& way : ROUTES) {
        if (!is_open(way.key)) continue;
        Column* card = add_card();
        const auto take = [this, key = way.key] { take_route(key); };
        if (PictureView* art = IconView::cover("covers", way.art, 205)) {
            card->add(art)->set_focus(0.35); // with the heads
            art->on_tap(take);
        }
        card->add(Ui::title(std::string(way.title), Ui::FONT_L, way.colour));
        card->add(Ui::wrap_label(std::string(way.line)));
        card->add(Ui::solid_button(std::string(way.button), way.colour, take));
    }
}

void SetupScreen::take_route(std::string_view key) {
    route = key;
    if (route == "influencer" && !company.starts_with("@"))
        company = "@" + replaced(replaced(lower(founder), " ", ""), ".", "");
    refresh();
}

void SetupScreen::_route_badge() {
    Row* row = body->add(Ui::hbox());
    const bool creator = route == "influencer";
    row->add(creator ? Ui::pill("THE CREATOR", Ui::SPOT) : Ui::pill("BECOME A FOUNDER", Ui::ACCENT));
    row->add(Ui::spacer());
    const bool several = ROUTES_OPEN.size() > 1;
    row->add(Ui::solid_button(several ? "‹ Change route" : "‹ Title", Ui::BAD.darker(0.12f),
                              then_refresh([this, several] {
                                  route.clear();
                                  if (!several) picked = false;
                              }),
                              true));
}

} // namespace quorvane
