// The luxury page's other tabs: what is owned, who works for the household, and what all of it does for the company.
#include "base/text.h"
#include "catalogue/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "ui/collection/luxury_screen.h"
#include "ui/collection/piece_art.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <map>

namespace quorvane {

using namespace Ui;

namespace {

// Growth as a share of the price paid: 200 paid and 250 now gives 0.25. The floor of 1 under the
// divisor keeps a piece that cost nothing from dividing by zero.
double gain(const LuxuryEntry& owned) { return (owned.value - owned.paid) / std::max(owned.paid, 1.0); }

// How the company feels what the collection lends it.
struct PerkText {
    Db::Perk perk;
    // Takes one number, the perk's power times unit; a doubled percent sign prints as a single
    // one.
    const char* pattern;
    // Turns a stored share into what is read: 0.05 times 100 prints as 5%, while brand is already
    // in points and stays as it is.
    double unit;
};
// The order here is the order of the rows on the perks tab. A perk without an entry gets no row
// there, whatever its power.
constexpr PerkText PERKS[] = {
    {Db::Perk::CREDIT, "%.0f%% off your interest rate", 100},
    {Db::Perk::BRAND, "+%.0f brand on everything you sell", 1},
    {Db::Perk::DEALS, "%.0f%% off buying a competitor", 100},
    {Db::Perk::UPKEEP, "%.0f%% off business running costs", 100},
    {Db::Perk::STANDING, "%.0f%% fewer and milder setbacks", 100},
};

} // namespace

// --- What is owned ---

void LuxuryScreen::show_owned() {
    // With nothing owned the page ends here, before any choices or rows are made.
    if (game.luxuries.empty()) {
        add_card()->add(wrap_label("You own nothing but the business. Possessions here aren't trophies: they buy "
                                   "standing, credit and access the company can feel."));
        return;
    }
    add_owned_choices();
    begin_rows();
    list(owned_rows());
}

// "all" comes first and is there whatever is owned, so that add_owned_choices() has a key to fall
// back on. The others follow the shop's category order, not the order of the map.
std::vector<LuxuryScreen::Choice> LuxuryScreen::owned_categories() const {
    std::map<std::string_view, int> counts;
    for (const LuxuryEntry& owned : game.luxuries) ++counts[Db::luxury_cat(owned.id)];
    std::vector<Choice> categories = {{"all", fill("All  (%d)", game.luxuries.size())}};
    for (const std::string_view category : Db::LUXURY_CAT_ORDER)
        if (counts.size() > 1 && counts.contains(category))
            categories.push_back({std::string(category), fill("%s  (%d)", category, counts[category])});
    return categories;
}

void LuxuryScreen::add_owned_choices() {
    const std::vector<Choice> categories = owned_categories();
    // Selling the last piece of a category, or being left with a single category, takes the chosen
    // key off the list. It goes back to "all" here, before owned_rows() filters by it; otherwise
    // the list could be empty although something is owned.
    if (std::ranges::find(categories, owned_filter, &Choice::key) == categories.end()) owned_filter = "all";
    const std::vector<Choice> sorts = {{"newest", "Newest"}, {"value", "Value"}, {"gain", "Gain"}, {"name", "A–Z"}};
    add_list_choices(categories, owned_filter, sorts, owned_sort);
}

std::vector<LuxuryScreen::Entry> LuxuryScreen::owned_rows() const {
    // Pointers into game.luxuries, so that sorting moves no entries. They don't outlive this call:
    // the rows handed back point at the catalogue's specs instead.
    std::vector<const LuxuryEntry*> pieces;
    for (const LuxuryEntry& owned : game.luxuries)
        if (owned_filter == "all" || owned_filter == Db::luxury_cat(owned.id)) pieces.push_back(&owned);
    // Highest first. The sort is stable, so pieces of equal value keep the order they have in
    // game.luxuries.
    const auto most = [&pieces](auto value) {
        std::ranges::stable_sort(pieces, [&](const auto* a, const auto* b) { return value(*a) > value(*b); });
    };
    // Names run upwards, value and gain downwards. "newest" has no branch of its own: it is the
    // final else, which turns the order of game.luxuries around, so it relies on later purchases
    // standing later there.
    if (owned_sort == "value")
        most([](const LuxuryEntry& owned) { return owned.value; });
    else if (owned_sort == "gain")
        most(gain);
    else if (owned_sort == "name")
        std::ranges::stable_sort(pieces, {}, [](const auto* owned) { return luxury_spec(owned->id).name; });
    else
        std::ranges::reverse(pieces);

    std::vector<Entry> rows;
    for (const LuxuryEntry* owned : pieces) rows.push_back({{}, &luxury_spec(owned->id)});
    return rows;
}

void LuxuryScreen::add_owned(const LuxuryEntry& owned) {
    const Db::LuxurySpec& piece = luxury_spec(owned.id);
    const double change = owned.value - owned.paid;
    // What a sale pays, kept apart from the current value: the card shows both, and the sell
    // button quotes this one.
    const double price = resale_value(owned);
    Column* card = add_card();
    const auto [names, facts] = beside_picture(card, picture_of(owned.id));
    names->add(wrap_title(piece_name(owned.id), FONT_M));
    names->add(wrap_label(std::string(perk_label(piece.effect)), FONT_XS, ACCENT));

    card->add(stat_row("Paid", fmt_money(owned.paid)));
    // A loss brings its own minus from the number, so just the plus is added by hand: 1000 paid
    // and 1200 now reads +20%, 900 now reads -10%.
    card->add(stat_row("Worth now",
                       fill("%s   (%s%.0f%%)", fmt_money(owned.value), change >= 0 ? "+" : "", gain(owned) * 100),
                       money_color(change)));
    // Measured against the price paid, not against today's value. A piece that has gained can
    // still be red here when its resale price lies below what it cost.
    card->add(stat_row("If you sold", fmt_money(price), price < owned.paid ? BAD : GOOD));
    facts->add(trend(piece));
    if (Db::placeable_on_map(owned.id)) add_home_doors(card, facts, owned.id);
    if (Db::luxury_cat(owned.id) == "Furniture") {
        // home_decor pairs a home's id with its plan. The first home whose plan holds this id is
        // the one named; if none does, the piece is in storage.
        const auto home = std::ranges::find_if(game.home_decor, [&](const auto& decor) {
            return std::ranges::find(decor.second, owned.id, &DecorEntry::id) != decor.second.end();
        });
        const bool stands = home != game.home_decor.end();
        card->add(stat_row("Standing in", stands ? piece_name(home->first) : "Storage", stands ? GOLD : MUTED));
    }
    // The button outlives this call and owned is a reference into the game's list, so the id is
    // captured as a copy.
    Button* sell = card->add(sell_button(fill("Sell for %s", fmt_money(price)), [this, id = owned.id] {
        Sfx::play("sale");
        sell_luxury(game, id);
    }));
    at_foot(sell)->set_deliberate();
}

// Adds the ways into a home and onto the map. The row that names its plot is made before the doors
// in a wide layout and after them in a narrow one; one of the two calls to add_place runs, not
// both.
void LuxuryScreen::add_home_doors(Column* card, Column* facts, const std::string& home) {
    const bool abreast = two_columns(); // a home's card is as low as its neighbours then
    // Negative while the home has no plot. That leaves out the map row and makes the button say
    // "Place" instead of "Move".
    const int plot = estate_plot(game, home);
    const auto add_place = [&] {
        if (plot >= 0) facts->add(stat_row("On the map", plot_label(game, plot), GOLD, abreast ? FONT_XS : FONT_S));
    };
    if (abreast) add_place();
    Control* doors = in_a_line(card);
    // home is a reference parameter, so both handlers capture a copy that is still there when the
    // button is pressed.
    const auto enter = [this, home] { shell.push_screen(make_mansion_screen(shell, home)); };
    doors->add(solid_button("Step inside", GOLD, enter, abreast))->wide(2);
    if (!abreast) add_place();
    // A first placing and a later move take the same path: place_on_map() notes the home and opens
    // the map.
    const auto move = [this, home] { place_on_map(home); };
    const char* text = plot >= 0 ? "Move it on the map" : "Place it on the map";
    doors->add(abreast ? small_button(text, move) : button(text, move))->wide(3);
}

// --- The household ---

void LuxuryScreen::show_staff() {
    const double wages = staff_cost(game);
    Column* payroll = add_card();
    payroll->add(stat_row("Monthly payroll", fmt_money(wages), wages > 0 ? BAD : MUTED, FONT_M));
    payroll->add(wrap_label("Paid from your own pocket every month. If the money isn't there, the dearest hire walks "
                            "first. Most cost more than they bring until the company takes in $350M a year.",
                            FONT_XS, FAINT));
    begin_rows();
    constexpr double FACE = 108; // as high as three lines, so that nothing moves when somebody is hired
    for (const Db::StaffSpec& role : Db::STAFF) {
        // staff is looked up by role, so a role is either filled or free. That one answer decides
        // the frame, the pill and which button the card gets.
        const bool hired = game.staff.contains(std::string(role.id));
        Column* card = add_card();
        frame_chosen(card, hired, GOLD);
        Row* head = card->add(hbox(16));
        // Without a picture the names take the whole row.
        if (PictureView* face = IconView::cover("staff", role.id, FACE))
            head->add(face)->wide(0)->set_min_width(FACE)->fit_y(Fit::Centre);
        Column* names = head->add(vbox(4))->pack(Pack::Centre);
        names->add(wrap_title(std::string(role.name), FONT_M));
        // A role without a named person skips this line instead of leaving a blank one.
        if (const std::string name = staff_name(game, role.id); !name.empty())
            names->add(wrap_label(name, FONT_S, GOLD));
        names->add(wrap_label(fill("%s / month", fmt_money(role.cost)), FONT_XS));
        if (hired) head->add(pill("ON STAFF", GOLD))->fit_y(Fit::Begin);
        card->add(wrap_label(std::string(role.desc), two_columns() ? FONT_XS : FONT_S));

        const std::string_view perk = perk_label(role.effect);
        // In a wide window the button stands beside it, so that the whole household is seen at once.
        const bool beside = two_columns();
        Control* foot = in_a_line(card, 16);
        // Brand power is in points and the rest are shares: 2 reads "+2 brand", 0.03 reads "+3%".
        // An effect without a label is headed "Effect".
        Row* effect = stat_row(std::string(perk.empty() ? "Effect" : perk),
                               role.effect == Db::Perk::BRAND ? fill("+%.0f brand", role.power)
                                                              : fill("+%.0f%%", role.power * 100),
                               ACCENT, beside ? FONT_XS : FONT_S);
        foot->add(effect)->wide(3);
        at_foot(beside ? foot : effect);
        if (beside) effect->fit_y(Fit::Centre);
        // Hiring needs one month's pay in the personal purse: at a cost of 5000, 5000 is enough
        // and 4999 leaves the button disabled.
        if (hired)
            foot->add(sell_button("Let them go", [this, id = role.id] { fire_staff(game, id); }))
                ->set_deliberate()
                ->wide(2);
        else
            foot->add(buy_button("Hire",
                                 [this, id = role.id] {
                                     Sfx::play("cash");
                                     hire_staff(game, id);
                                 }))
                ->set_deliberate()
                ->set_disabled(game.personal_cash < role.cost)
                ->wide(2);
    }
}

// --- What it does for the company ---

void LuxuryScreen::show_perks() {
    Column* card = add_card();
    card->add(heading("What the collection gets you"));
    bool any = false;
    for (const PerkText& perk : PERKS) {
        // What the company feels of this perk altogether, as opposed to the effect of one piece or
        // one role shown on the cards.
        const double power = felt_effect(game, perk.perk);
        // Written as a negation so that a value that isn't a number is passed over too, along with
        // zero and less.
        if (!(power > 0)) continue;
        any = true;
        card->add(stat_row(std::string(perk_label(perk.perk)), fill(perk.pattern, power * perk.unit), ACCENT, FONT_XS));
    }
    // Shown when the loop added no row, so the card is not left with a bare heading.
    if (!any)
        card->add(wrap_label("Nothing yet. Every item in the shop buys one of these: cheaper credit, brand, deal "
                             "access, cheaper operations or standing."));
}

} // namespace quorvane
