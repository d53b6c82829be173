// The founder's record of the run: its timeline, trophies, rankings, billboards, yearbooks and news.
#include "base/text.h"
#include "simulation/founder/photo.h"
#include "simulation/goals/fortune.h"
#include "simulation/goals/trophies.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "simulation/worth/rich_list.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"
#include "ui/kit/story_cards.h"

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <iterator>
#include <ranges>

namespace quorvane {

using namespace Ui;

namespace {

// One page of the record: the key is what refresh() compares, the label is what the player reads.
struct Tab {
    std::string_view key;
    std::string_view label;
};
// Each key here needs its branch in StoryScreen::refresh(), spelled the same; a key without one
// would show the head and nothing below it.
constexpr Tab TABS[] = {{"timeline", "Timeline"}, {"trophies", "Trophies"}, {"fortune", "Fortune 100"},
                        {"covers", "Billboards"}, {"yearbook", "Yearbook"}, {"news", "News"}};
// Apart from "all", which lets everything through, these are compared with the kind of a feed
// entry and also serve as the text of the chips.
constexpr std::string_view NEWS_KINDS[] = {"all",     "milestone", "build",  "deal",
                                           "finance", "research",  "crisis", "news"};
constexpr size_t FORTUNE_ROWS = 100;
// Counted after the filter, so a rare kind can still fill the list with older entries.
constexpr int NEWS_ROWS = 60;

// Shows one page of the record at a time under a common head. The chosen page and the news filter
// are the only state it adds; the rest is read from the game at each refresh, so changing either
// and refreshing is enough to change what is seen.
class StoryScreen : public Screen {
  public:
    // An empty tab opens the timeline. The key is copied into a string, so the caller's text need
    // not outlive the call.
    StoryScreen(Shell& shell, std::string_view tab) : Screen(shell), tab_(tab.empty() ? "timeline" : tab) {}

    void refresh() override {
        // The offset belongs to this rebuild and has to be handed back to end_rebuild() once the
        // content stands.
        const int offset = begin_rebuild();
        show_head();
        if (tab_ == "timeline") _timeline();
        if (tab_ == "trophies") _trophies();
        if (tab_ == "fortune") _fortune();
        if (tab_ == "covers") _covers();
        if (tab_ == "yearbook") _yearbook();
        if (tab_ == "news") _news();
        end_rebuild(offset);
    }

  private:
    void show_head();
    // The body stands further down in this file but before its first use, as its callers pass
    // lambdas and views whose types only they know.
    template <class List, class Add> void add_list(const List& entries, Add add);
    void _timeline();
    void _trophies();
    void add_shelf(std::string_view heading, const std::vector<const TrophySpec*>& specs, bool earned);
    void _fortune();
    void _covers();
    void _yearbook();
    void _news();

    std::string tab_;
    // Kept in the screen rather than in the page's controls, since a chip's click rebuilds those.
    std::string news_filter_ = "all";
};

// Builds the part that all tabs share. It runs before the tab's own content, which is laid out
// below or beside it by the begin_ calls that each tab makes.
void StoryScreen::show_head() {
    begin_head();
    Column* card = add_card();
    Row* top = card->add(hbox());
    top->add(back_button([this] { shell.pop_screen(); }));
    top->add(spacer());
    top->add(pill(fill("EST. %d", START_YEAR), GOLD));

    Row* row = card->add(hbox(16));
    row->add(IconView::avatar(avatar_id(game), 110, upper(cut(game.player_name, 0, 1))))->fit_y(Fit::Centre);
    Column* who = row->add(vbox(6))->pack(Pack::Centre);
    who->add(wrap_title(game.player_name));
    Row* company = who->add(hbox(8));
    // The picture may be missing, and a null control must not be added to the row; the name then
    // stands alone.
    if (PictureView* logo = IconView::art_node("logos", game.company_logo, 40)) company->add(logo);
    company->add(wrap_title(game.company_name(), FONT_S, GOLD))->fit_y(Fit::Centre);
    who->add(label("Founder & CEO", FONT_XS, FAINT));
    // The figures go to the card itself in a narrow window. In a wide one this is pointed at a
    // column within the row, and the lines that fill it stay the same.
    Column* facts = card;
    if (wide_columns()) { // in the office's place, so that more of the record is seen at once
        facts = row->add(vbox())->wide(0.75)->fit_y(Fit::Centre);
    } else {
        if (PictureView* office = IconView::art_node("buildings", "hq", 130)) row->add(office);
        card->add(separator());
    }
    // The total is the length of the trophy catalogue, so new trophies raise it without a change
    // here.
    facts->add(stat_row("Trophies", fill("%d of %d", game.trophies.size(), trophy_specs().size()), GOLD));
    facts->add(stat_row("Fortune 100 rank", fill("#%d", fortune_rank(game))));
    facts->add(stat_row("Rich list rank", fill("#%d", rich_rank(game))));
    begin_beside();
    add_choices(body->add(chips(3)), TABS, tab_);
}

// Beside the first line of what it marks
Label* mark(std::string_view kind, double size) {
    // The box is as tall as one FONT_S line whatever the dot's own size, and it keeps to the top,
    // so the dot stays by the first line when the text wraps.
    return label("●", size, kind_tint(kind))->set_min_height(LINE_HEIGHT * FONT_S)->fit_y(Fit::Begin);
}

// A card with a line for each entry. In a wide window the second half stands beside the first.
template <class List, class Add> void StoryScreen::add_list(const List& entries, Add add) {
    // The number is needed before the first row is made, to know where the second half begins.
    // Entries may be a view without a size of its own, which distance() can count too.
    const auto count = std::ranges::distance(entries);
    begin_main();
    Column* card = add_card();
    for (std::ptrdiff_t at = 0; const auto& entry : entries) {
        // The first half takes the odd entry: of 7, entries 0 to 3 stay and 4 to 6 go on. The card
        // is replaced here, so the callback must use the one it is given and not keep an earlier
        // one.
        if (at > 0 && at == (count + 1) / 2) card = go_on_beside(card);
        add(card, entry);
        ++at;
    }
}

void StoryScreen::_timeline() {
    if (game.timeline.empty()) {
        begin_main();
        add_card()->add(wrap_label("Nothing yet. Foundings, deals, breakthroughs, crises and records all land here as "
                                   "they happen."));
        return;
    }
    // The timeline is stored with new entries at its end, so it is walked backwards to show the
    // latest first.
    add_list(std::views::reverse(game.timeline), [](Column* card, const StoryEntry& entry) {
        // Asks the card and not the entry's number, so a second card also begins without a line at
        // its top.
        if (card->child_count() > 0) card->add(separator());
        Row* row = card->add(hbox(12));
        row->add(mark(entry.kind, FONT_S));
        Column* what = row->add(vbox(2));
        what->add(wrap_label(entry.text, FONT_S, TEXT));
        what->add(label(date_text(entry.year, entry.month), FONT_XS, FAINT));
    });
}

// --- Trophies ---

void StoryScreen::_trophies() {
    begin_rows();
    // These hold pointers and not copies, so what trophy_specs() returns has to outlive this call.
    std::vector<const TrophySpec*> earned;
    std::vector<const TrophySpec*> ahead;
    // Each trophy lands on exactly one shelf, and both shelves keep the order of the catalogue.
    for (const TrophySpec& spec : trophy_specs())
        (game.trophies.contains(std::string(spec.id)) ? earned : ahead).push_back(&spec);
    add_shelf("Earned", earned, true);
    add_shelf("Still ahead", ahead, false);
}

void StoryScreen::add_shelf(std::string_view heading, const std::vector<const TrophySpec*>& specs, bool earned) {
    constexpr double SIZE = 200;
    // Returns before the heading, so a player with no trophies doesn't see an empty "Earned"
    // shelf.
    if (specs.empty()) return;
    add_heading(fill("%s  ·  %d", heading, specs.size()));
    Grid* shelf = body->add(tiles(2, 270, 12));
    for (const TrophySpec* spec : specs) {
        Column* card = Ui::card();
        shelf->add(card_root(card));
        // A trophy without artwork gets a star instead, filled when earned and hollow when not.
        if (PictureView* badge = IconView::art_node("trophies", spec->id, SIZE)) {
            // The same picture serves both shelves; greyed and half transparent, it reads as not
            // yet won.
            if (!earned) badge->set_tint({0.55f, 0.55f, 0.6f})->set_opacity(0.55);
            card->add(badge)->fit_x(Fit::Centre);
        } else {
            card->add(title(earned ? "★" : "☆", 2 * FONT_HERO, earned ? GOLD : FAINT, TextAlign::Centre));
        }
        card->add(wrap_title(std::string(spec->title), FONT_S, earned ? TEXT : MUTED))->set_align(TextAlign::Centre);
        const auto month = game.trophies.find(std::string(spec->id));
        // The month is stored beside the trophy's id. Only a positive one is written, so a trophy
        // recorded with 0 shows no month.
        if (month != game.trophies.end() && month->second > 0)
            card->add(wrap_label(fill("Month %d", month->second), FONT_XS, GOLD))->set_align(TextAlign::Centre);
        card->add(wrap_label(std::string(spec->desc), FONT_XS, FAINT))->set_align(TextAlign::Centre);
    }
}

// --- The largest companies ---

void StoryScreen::_fortune() {
    add_card()->add(wrap_label("Every company in the country, ranked by annual revenue. Movement is against last "
                               "January's table."));
    const std::vector<FortuneEntry> list = fortune_list(game);
    // The counter lives in the lambda, hence mutable. It relies on add_list() calling once for
    // each entry in ranking order, and it starts at 0 again with each refresh.
    add_list(std::views::take(list, FORTUNE_ROWS), [this, place = 0](Column* card, const FortuneEntry& entry) mutable {
        ++place;
        const bool own = entry.kind == "you";
        const auto before = game.fortune_prev.find(entry.name);
        // Places climbed since the stored table: from 12 to 9 gives 3 and an upward mark, from 9
        // to 12 gives -3 and a downward one. A company that was not in the table gets 0 and a dot.
        const int climbed = before != game.fortune_prev.end() && before->second > 0 ? before->second - place : 0;
        if (card->child_count() > 0) card->add(separator());
        Row* row = card->add(hbox(10));
        row->add(label(fill("#%d", place), FONT_S, own ? GOLD : MUTED))->set_min_width(70);
        row->add(climbed > 0   ? label(fill("▲%d", climbed), FONT_XS, GOOD)
                 : climbed < 0 ? label(fill("▼%d", -climbed), FONT_XS, BAD)
                               : label("·", FONT_XS, FAINT))
            ->set_min_width(52)
            ->fit_y(Fit::Centre);
        // The player's own company stands out first, then a subsidiary; the others keep the plain
        // text colour.
        row->add(wrap_title(entry.name, FONT_S, own ? GOLD : entry.kind == "sub" ? PLUM : TEXT));
        row->add(label(fmt_money_short(entry.revenue), FONT_S, money_color(entry.net)));
    });
}

void StoryScreen::_covers() {
    begin_main();
    if (game.covers.empty())
        add_card()->add(wrap_label("Nothing in lights yet. The city puts your face up for the big ones: the first "
                                   "billion, the top of the rich list, a monopoly, a landmark deal."));
    begin_rows();
    Grid* billboards = body->add(tiles(1, 700, 28));
    // Stored oldest first, shown newest first.
    for (const Cover& cover : std::views::reverse(game.covers)) billboards->add(cover_card(game, cover));
    if (!game.covers.empty()) body->add(gap(4));
}

// --- Yearbooks ---

void add_tax(Column* card, const TaxSettlement& tax) {
    card->add(separator());
    card->add(label("TAX", FONT_XS, FAINT));
    // The assessed sum is written as it is, while the two payments below are negated so that they
    // read as money going out.
    card->add(stat_row("Assessed", fmt_money(tax.assessed)));
    card->add(stat_row("  company", fmt_money(-tax.corp), BAD));
    card->add(stat_row("  personal", fmt_money(-tax.personal), BAD));
    card->add(stat_row("You chose", tax.choice));
    // Half a unit or less is taken as rounding and not as money kept back, so the last two lines
    // are left out.
    if (!(tax.carried > 0.5)) return;
    card->add(stat_row("Kept back", fmt_money(tax.carried), WARN));
    // Heat is a share of 1: 0.35 is written as 35%.
    card->add(stat_row("  their attention", fill("%d%%", std::lround(tax.heat * 100)), WARN));
}

void add_luxuries(Column* card, const Yearbook& year) {
    // Leaves out the whole section, line and heading included, in a year without purchases, sales
    // or pieces owned.
    if (year.lux_bought <= 0 && year.lux_sold <= 0 && year.lux_items <= 0) return;
    card->add(separator());
    card->add(label("THE COLLECTION", FONT_XS, FAINT));
    if (year.lux_bought > 0)
        card->add(stat_row("Bought", fill("%d  ·  %s", year.lux_bought, fmt_money(year.lux_spent)), GOLD));
    if (year.lux_sold > 0) card->add(stat_row("Sold", fill("%d  ·  %s", year.lux_sold, fmt_money(year.lux_proceeds))));
    if (year.lux_items > 0) {
        // Basis is what the pieces still owned cost: worth 1200 against 1000 paid shows +200. Only
        // the plus is added by hand below; a loss goes to fmt_money() as a negative sum.
        const double gain = year.lux_value - year.lux_basis;
        card->add(
            stat_row("Worth now", fill("%s  ·  %s", counted(year.lux_items, "piece"), fmt_money(year.lux_value))));
        card->add(stat_row("Against what you paid", (gain >= 0 ? "+" : "") + fmt_money(gain), money_color(gain)));
    }
    // Reached only while pieces are owned, as the test at the top has returned otherwise.
    if (year.lux_bought <= 0 && year.lux_sold <= 0)
        card->add(label("Nothing bought or sold this year.", FONT_XS, FAINT));
}

void StoryScreen::_yearbook() {
    begin_rows();
    if (game.yearbooks.empty())
        add_card()->add(wrap_label("The first yearbook is written when the first January closes."));
    for (const Yearbook& year : std::views::reverse(game.yearbooks)) {
        Column* card = add_card();
        card->add(title(std::to_string(year.year), FONT_L, LINK));
        card->add(stat_row("Revenue", fmt_money(year.revenue), GOOD));
        card->add(stat_row("Net", fmt_money(year.net), money_color(year.net)));
        card->add(stat_row("Your worth", worth_and_change(year), money_color(year.worth_delta)));
        card->add(stat_row("Businesses", fill("%d  (%d opened)", year.sites, year.built)));
        card->add(stat_row("Rich list", fill("#%d", year.rank)));
        card->add(stat_row("Fortune 100", fill("#%d", year.fortune)));
        // The settlement is optional, and a year without one has no tax section.
        if (year.tax) add_tax(card, *year.tax);
        add_luxuries(card, year);
    }
}

// --- News ---

void StoryScreen::_news() {
    Grid* kinds = body->add(chips(4));
    // The lambda keeps a copy of the view. That is enough after this function ends, as the text it
    // points to is a constant.
    for (const std::string_view kind : NEWS_KINDS)
        kinds->add(chip(capitalised(kind), news_filter_ == kind, then_refresh([this, kind] { news_filter_ = kind; })));
    const auto asked = [this](const StoryEntry& entry) { return news_filter_ == "all" || news_filter_ == entry.kind; };
    std::vector<StoryEntry> news;
    // Copied into a vector because a filter view can't be walked through a const reference, which
    // is how add_list() takes its entries. The limit comes after the filter and so counts matching
    // entries only.
    std::ranges::copy(game.feed | std::views::filter(asked) | std::views::take(NEWS_ROWS), std::back_inserter(news));
    if (news.empty()) {
        begin_main();
        add_card()->add(wrap_label("Nothing under this filter yet."));
        return;
    }
    add_list(news, [](Column* card, const StoryEntry& entry) {
        Row* row = card->add(hbox(10));
        row->add(mark(entry.kind, FONT_XS));
        row->add(wrap_label(entry.text));
    });
}

} // namespace

Page* make_story_screen(Shell& shell, std::string_view tab) { return make<StoryScreen>(shell, tab); }

} // namespace quorvane
