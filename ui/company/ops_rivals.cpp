// The company tab's rivals: who leads each trade, who owns the most premises, and a directory of every company.
#include "base/text.h"
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "simulation/rivals/rivals.h"
#include "simulation/state/format.h"
#include "ui/company/ops_tab.h"
#include "ui/kit/art.h"

#include <algorithm>
#include <cmath>
#include <functional>

namespace quorvane {

using namespace Ui;

namespace {

// A kind missing from the table reads as "Retail", the empty kind included, so a new sort of
// company shows up as a shop until it gets a row here. "casino" gives "Casinos & gaming". The
// labels are literals, so the returned view stays valid after the call.
std::string_view trade_of(std::string_view kind) {
    struct Trade {
        std::string_view kind;
        std::string_view label;
    };
    constexpr Trade TRADES[] = {
        {"you", "Your company"},        {"industrial", "Manufacturing"}, {"leisure", "Leisure & hospitality"},
        {"casino", "Casinos & gaming"}, {"farming", "Agriculture"},      {"investor", "Investment"}};
    const auto found = std::ranges::find(TRADES, kind, &Trade::kind);
    return found == std::end(TRADES) ? "Retail" : found->label;
}

// The catalogue's name wins. A type whose entry has an empty name shows its own key with a
// capital, so a row is not left without a caption.
std::string building_label(std::string_view type) {
    const std::string_view name = Db::BUILDINGS[type].name;
    return name.empty() ? capitalised(type) : std::string(name);
}

// The commonest types first.
std::string list_of(const PremisesCount& premises) {
    constexpr size_t NAMED = 4;
    std::vector<std::pair<std::string, int>> types(premises.begin(), premises.end());
    // Stable, so types with equal counts keep the order in which the premises came and the line
    // does not shuffle between rebuilds.
    std::ranges::stable_sort(types, std::greater{}, &std::pair<std::string, int>::second);
    std::vector<std::string> parts;
    // With counts of 5, 3, 2, 2 and 1, the first four are written out and "and more" stands for
    // the fifth. With four types or fewer they are all named and nothing is appended.
    for (size_t i = 0; i < std::min(types.size(), NAMED); ++i)
        parts.push_back(fill("%d %s", types[i].second, building_label(types[i].first)));
    if (types.size() > NAMED) parts.emplace_back("and more");
    return joined(parts, ", ");
}

void add_trade_leaders(Column* card, const Game& game) {
    card->add(title("Who leads each trade"));
    card->add(wrap_label("By takings on the shelves this month, across every company in the city.", FONT_XS, FAINT));
    card->add(separator());
    const auto leaders = market_leaders(game);
    int led = 0;
    for (const std::string_view trade : Db::RETAIL_CATS) {
        // A trade without an entry has no seller at all. It still gets a row, so the card keeps
        // the length and order of the catalogue's list.
        const auto leader = leaders.find(std::string(trade));
        if (leader == leaders.end()) {
            card->add(stat_row(std::string(trade), "nobody selling yet", FAINT, FONT_XS));
            continue;
        }
        const auto& [name, revenue, mine, total, share, own] = leader->second;
        // The flag doubles as a number: a trade the player leads adds one to the tally in the last
        // line.
        led += mine;
        card->add(stat_row(std::string(trade), fill("%s   %s", name, fmt_money_short(revenue)), mine ? GOOD : TEXT));
        // The player's own takings get a second line only where somebody else leads. Where the
        // player leads, the row above already shows them.
        if (own > 0 && !mine)
            card->add(label(fill("you   %s", fmt_money_short(own)), FONT_XS, FAINT, TextAlign::Right));
    }
    card->add(separator());
    card->add(
        wrap_label(fill("You lead %d of the %d trades.", led, Db::RETAIL_CATS.size()), FONT_S, led > 0 ? GOOD : MUTED));
}

void add_premises(Column* card, const PremisesCount& premises) {
    // The sum decides, not whether the map is empty: a map holding only zero counts also reads as
    // no premises.
    int count = 0;
    for (const auto& [type, standing] : premises) count += standing;
    if (count == 0) {
        card->add(wrap_label("No premises on any city map.", FONT_XS, FAINT));
        return;
    }
    card->add(stat_row("Premises", std::to_string(count)));
    card->add(wrap_label(list_of(premises), FONT_XS));
}

void add_firm(Column* card, const FirmRow& firm, int rank, std::string_view logo) {
    Row* head = card->add(hbox(16));
    // Without a picture for the logo the heading simply starts with the name.
    if (PictureView* art = IconView::art_node("logos", logo, 72)) head->add(art);
    Column* names = head->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(fill("%d. %s", rank, firm.name), FONT_M));
    names->add(wrap_label(fill("%s   %s", firm.ceo, trade_of(firm.kind)), FONT_XS, FAINT));
    if (firm.mine) head->add(pill("YOU", GOLD))->fit_y(Fit::Centre);

    card->add(stat_row("Revenue this month", fmt_money(firm.revenue), firm.mine ? GOOD : TEXT));
    card->add(stat_row("Profit", fmt_money(firm.earnings), money_color(firm.earnings)));
    // Takings of 1 or less get no margin, which keeps the division away from zero. Earnings of 30
    // on takings of 120 read as 25.0%.
    if (firm.revenue > 1)
        card->add(stat_row("Margin", fill("%.1f%%", firm.earnings / firm.revenue * 100), money_color(firm.earnings)));
    card->add(stat_row("Valued at", fmt_money_short(firm.cap), LINK));
    // The player's own company gets no share price row here. For the others the stake is a
    // fraction, so 0.25 reads as 25%, and anything up to 0.001 counts as holding nothing.
    if (!firm.mine) {
        const bool held = firm.stake > 0.001;
        const std::string stake = held ? fill("   ·   you own %.0f%%", firm.stake * 100) : "";
        card->add(stat_row("Share price", fmt_price(firm.price) + stake, held ? ACCENT : MUTED));
    }
    // An empty category means there is no lean to tell, and the row is left out.
    if (const FirmLean lean = firm_lean(firm.cat_rev); !lean.cat.empty())
        card->add(stat_row("Mostly", fill("%s   %d%% of takings", lean.cat, std::round(lean.share * 100)), MUTED));
    add_premises(card, firm.premises);
}

} // namespace

void OpsTab::_add_rivals() {
    // A run without rivals ends here with one card, so the leaders and the directory below are
    // built only when there is somebody to compare with.
    if (game.rivals.empty()) {
        Column* card = add_card();
        card->add(title("You have the run of the place"));
        card->add(
            wrap_label("No competitors were spawned for this run, so every shelf in every city is yours to fill."));
        return;
    }
    add_trade_leaders(add_card(), game);
    const std::vector<FirmRow> firms = firm_directory(game);
    // The cards that follow go beside the page until begin_main is called again. Without that
    // second call the whole directory would end up beside the page too.
    begin_beside();
    add_premises_leaders(firms);
    begin_main();

    Column* head = add_card();
    head->add(title("Every company"));
    head->add(wrap_label(fill("%d firms trading, ranked by what they took this month.", firms.size())));
    begin_rows();
    // The rank is only the position in the list, counted from 1. Nothing is sorted here, so the
    // numbers are right only as long as firm_directory hands over the firms by takings.
    int rank = 0;
    for (const FirmRow& firm : firms)
        add_firm(add_card(), firm, ++rank, firm.mine ? game.company_logo : IconView::mark(firm.logo));
}

void OpsTab::add_premises_leaders(const std::vector<FirmRow>& firms) {
    const auto crowns = premises_leaders(firms);
    // Leaving before the card is made avoids a heading with nothing under it.
    if (crowns.empty()) return;
    Column* card = add_card();
    card->add(title("Who owns the most"));
    card->add(wrap_label("Premises standing on the city maps, counted across every company.", FONT_XS, FAINT));
    card->add(separator());
    // CROWN_TYPES sets the order of the rows. Unlike the trades above, a type without a leader is
    // skipped, not shown as vacant.
    for (const std::string_view type : CROWN_TYPES) {
        const auto crown = crowns.find(std::string(type));
        if (crown == crowns.end()) continue;
        const auto& [name, count, mine, total] = crown->second;
        card->add(stat_row(building_label(type), fill("%s   %d of %d", name, count, total), mine ? GOOD : TEXT));
    }
}

} // namespace quorvane
