/*
 * Prices, checks and carries out a change of the company's name. A name passes through a chain of
 * refusals first, and only one that meets none of them is paid for and put in place. Records that
 * are keyed by the old name then move to the new one, and the month is stored so that the wait for
 * the next change starts.
 */
#include "simulation/company/rebrand.h"

#include "base/text.h"
#include "catalogue/design.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/month_books.h"
#include "simulation/state/news.h"
#include "simulation/state/people.h"
#include "simulation/worth/rich_list.h"

#include <algorithm>

namespace quorvane {

double rebrand_cost(const Game& game) {
    return std::max(Db::REBRAND_COST_SHARE * statement(game, 12).revenue, Db::REBRAND_COST_MIN);
}

bool rebrand_ready(const Game& game) {
    return game.configured && !game.finished && game.mode == "business" && !game.companies.empty() &&
           rebrand_wait(game) == 0;
}

// Falls by one with each month that passes and stops at zero, which is what rebrand_ready asks
// for.
int rebrand_wait(const Game& game) {
    return std::max(0, Db::REBRAND_COOLDOWN - (game.months_elapsed - game.rebrand_month));
}

std::string rebrand_block(const Game& game, std::string_view candidate) {
    const std::string_view name = trimmed(candidate);
    if (name.empty()) return "It needs a name.";
    if (length(name) > Db::COMPANY_NAME_MAX) return fill("That is longer than %d characters.", Db::COMPANY_NAME_MAX);
    // A change of capitals alone is refused as well.
    if (equal_no_case(name, game.company_name())) return "That is already the name.";
    if (name_taken(game, name)) return "Somebody already trades under that name.";
    // Asked before rebrand_ready, which also fails during the wait but could not tell the player
    // how long it lasts.
    if (rebrand_wait(game) > 0) return fill("Not for another %d months.", rebrand_wait(game));
    if (!rebrand_ready(game)) return "There is no company to rename.";
    const double cost = rebrand_cost(game);
    if (game.cash() < cost) return fill("The company cannot cover %s.", fmt_money(cost));
    return "";
}

bool rebrand(Game& game, std::string_view new_name, std::string_view new_logo) {
    // Checked again here, so a caller that skipped rebrand_block still cannot change the name
    // without the money or during the wait.
    if (!rebrand_block(game, new_name).empty()) return false;
    Company& co = game.player();
    const std::string old_name = std::exchange(co.name, std::string(trimmed(new_name)));
    const double fee = rebrand_cost(game);
    pay(co, fee, For::MARKETING);
    // Past honours keep the name under which they were earned; the standings follow the company.
    for (Cover& cover : game.covers)
        if (cover.company.empty()) cover.company = old_name;
    // Moves an entry to its new key with its value untouched; a company that has no entry is left
    // without one.
    const auto rename = [](MonthMarks& places, const std::string& before, std::string now) {
        auto place = places.extract(before);
        if (!place) return;
        place.key() = std::move(now);
        places.insert(std::move(place));
    };
    rename(game.fortune_prev, old_name, co.name);
    // The rich list is keyed by founder and company together, so both keys are built with the same
    // player name.
    rename(game.rich_prev, rich_key({game.player_name, old_name}), rich_key({game.player_name, co.name}));
    if (!new_logo.empty()) game.company_logo = new_logo;
    // Every brand value is scaled down and held within 0 to 100.
    for (double& brand : co.brand) brand = std::clamp(brand * Db::REBRAND_BRAND_KEEP, 0.0, 100.0);
    game.rebrand_month = game.months_elapsed;
    push_news(game,
              fill("%s is now %s. The signage cost %s, and the shelves will take a few months to catch up.", old_name,
                   co.name, fmt_money(fee)),
              "company");
    log_event(game, "company", fill("%s became %s.", old_name, co.name));
    game.state_changed.emit();
    return true;
}

} // namespace quorvane
