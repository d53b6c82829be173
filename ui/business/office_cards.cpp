// Businesses whose slots are filled on a page of their own: the models of an AI lab, the feeds of a social platform and
// the accounts of an advertising agency.

#include "base/text.h"
#include "simulation/business/building.h"
#include "simulation/business/digital.h"
#include "simulation/business/shelves.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/business/unit_cards.h"
#include "ui/kit/pages.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

using namespace Ui;

namespace {

// Fills the slot cards of AI labs, social platforms and advertising agencies. Each card prints the
// slot's number, then either a short line for an empty slot or the present occupant with its
// figures, and closes with the button made here, which opens the slot picker on a new page. Only
// the player's own businesses get that button. The cards themselves assign nothing; the stepper
// for the ad load is the one control that changes the game directly.
void add_picker(const Business& business, int slot, Column* card, const char* text) {
    if (!business.mine) return;
    const auto pick = [&page = business.page, slot] {
        page.shell.push_screen(make_slot_picker(page.shell, page.unit_id, slot));
    };
    // An empty slot is the next thing to see to.
    at_foot(card->add(business.slot(slot).product.empty() ? primary_button(text, pick) : nav_button(text, pick)));
}

void add_pill(Column* card, std::string text, Colour colour) {
    card->add(pill(std::move(text), colour))->fit_x(Fit::Begin);
}

void add_line(Column* card, std::string_view name, std::string_view desc) {
    card->add(wrap_title(std::string(name)));
    card->add(wrap_label(std::string(desc), FONT_XS, FAINT));
}

std::string a_month(double amount) { return fill("%s a month", fmt_money(amount)); }

} // namespace

// --- AI labs ---

void _ai_slot(const Business& lab, int slot, Column* card) {
    const UnitSlot& track = lab.slot(slot);
    // The lookup is made even for an empty slot, and the entry's empty id is what marks that there
    // is no project.
    const Db::AiModel& model = Db::AI_MODELS[track.product.id()];
    card->add(label(fill("Slot %d", slot + 1), FONT_S, MUTED));
    if (model.id.empty()) {
        card->add(label("No project", FONT_M, MUTED));
        return add_picker(lab, slot, card, "Start a project");
    }
    // The clamp keeps the meter within its range, and exactly 1 is the point where a project turns
    // from costing its burn to earning.
    const double progress = std::clamp(track.progress, 0.0, 1.0);
    const bool trained = progress >= 1;
    const Colour colour = trained ? ACCENT : WARN;
    add_pill(card, trained ? "LICENSING" : "TRAINING", colour);
    add_line(card, model.name, model.desc);
    card->add(meter(progress, colour, 12));
    if (trained) {
        card->add(stat_row("Earning", a_month(track.revenue), GOOD));
        // Upkeep is a fixed share of the training burn. It is negated, as the catalogue holds
        // costs as positive amounts.
        card->add(stat_row("Upkeep", fmt_money(-model.burn * Db::AI_MAINTENANCE_SHARE), BAD));
    } else {
        const int left = months_to_train(model, progress);
        card->add(stat_row("Months to go", fmt_int(left), WARN));
        card->add(stat_row("Burning", "-" + a_month(model.burn), BAD));
        // The present burn times the months left: 5 months at 200,000 show as -1,000,000.
        card->add(stat_row("Still to spend", fmt_money(-model.burn * left), BAD));
    }
    add_picker(lab, slot, card, "Change project (forfeits progress)");
}

// --- Social platforms ---

void _social_slot(const Business& platform, int slot, Column* card) {
    const UnitSlot& line = platform.slot(slot);
    const Db::SocialFeed& feed = Db::SOCIAL_FEEDS[line.product.id()];
    card->add(label(fill("Slot %d", slot + 1), FONT_S, MUTED));
    if (feed.id.empty()) {
        card->add(label("No feed", FONT_M, MUTED));
        return add_picker(platform, slot, card, "Launch a feed");
    }
    add_line(card, feed.name, feed.desc);
    // Audience is a head count here, so it is printed as a whole number and has no meter.
    card->add(stat_row("Audience", fill("%s users", fmt_int(line.audience)), LINK));
    card->add(stat_row("Earning", a_month(line.revenue), money_color(line.revenue)));
    card->add(separator());

    // The load is stored as a fraction but shown and stepped in whole percent: 0.347 becomes 35.
    // The meter and set_ad_load take fractions again, hence their division by 100.
    const double load = std::round(std::clamp(line.load, 0.0, 1.0) * 100);
    const auto percent = [](double value) { return fill("%.0f%%", value); };
    card->add(heading("Ad load  ·  " + percent(load)));
    card->add(meter(load / 100, WARN, 12));
    // On a platform of somebody else the load can be read from the meter but not changed.
    if (platform.mine)
        card->add(stepper(load, 5, platform.page.then_refresh([&page = platform.page, slot](double value) {
            set_ad_load(page.game, page.unit_id, slot, value / 100);
        }),
                          {.formatter = percent, .max = 100}));
    card->add(wrap_label("Advertising harder earns more per user and drives them away faster. Leaving a feed alone "
                         "grows it, and the goodwill lifts consumer regard on everything you sell.",
                         FONT_XS, FAINT));
    add_picker(platform, slot, card, "Change feed (loses the audience)");
}

// --- Advertising agencies ---

namespace {

void add_house_account(Column* card, std::string account) {
    add_pill(card, "HOUSE ACCOUNT", ACCENT);
    card->add(wrap_title(std::move(account)));
    card->add(
        whole_row("Your advertising goes", fill("%.0f%% further on this line", Db::AGENCY_HOUSE_DISCOUNT * 100), GOOD));
    card->add(wrap_label("Does not stack with a marketing chief. Whichever is better applies.", FONT_XS, FAINT));
}

void add_client(const Business& agency, const UnitSlot& account, std::string_view name, Column* card) {
    const Game& game = agency.page.game;
    // Accounts hold the client's name, not a pointer, so a rival that has left the game is found
    // out here and the fee and brand rows are skipped.
    const Rival* client = rival_by_name(game, name);
    add_pill(card, "CLIENT", LINK);
    card->add(wrap_title(std::string(name)));
    if (!client) {
        card->add(wrap_label("This client no longer exists.", FONT_S, BAD));
        return;
    }
    // Before its first month, what that will bring.
    const bool told = account.revenue > 0 || months_shut(game, agency.unit) > 0;
    // With no revenue yet, the fee is the forecast of account_fee. If the building has been shut
    // for a month or more, a revenue of 0 is a true result and is shown as such.
    card->add(stat_row("Fee", a_month(told ? account.revenue : account_fee(game, *client)), GOOD));
    card->add(stat_row("Their brand", fill("%.0f / 100", client->brand), WARN));
    card->add(wrap_label(fill("You are being paid to make a competitor stronger: their brand climbs %.2f a month for "
                              "as long as you hold the account, and you meet them on every shelf you both stock.",
                              Db::AGENCY_BRAND_LIFT),
                         FONT_XS, WARN));
}

} // namespace

void _agency_slot(const Business& agency, int slot, Column* card) {
    const Game& game = agency.page.game;
    const UnitSlot& line = agency.slot(slot);
    const std::string& account = line.product.id();
    card->add(label(fill("Account %d", slot + 1), FONT_S, MUTED));
    // The kind of account is read from the start of its id. What is neither a house account nor
    // yields a client's name counts as no account.
    if (account.starts_with(HOUSE_ACCOUNT))
        add_house_account(card, slot_label(game, account, agency.unit.type));
    else if (const std::string_view client = account_of(CLIENT_ACCOUNT, account); !client.empty())
        add_client(agency, line, client, card);
    else
        card->add(label("No account", FONT_M, MUTED));
    // This wording goes by the id itself and not by the branch taken above, and the button follows
    // in all three cases.
    add_picker(agency, slot, card, account.empty() ? "Take an account" : "Change account");
}

} // namespace quorvane
