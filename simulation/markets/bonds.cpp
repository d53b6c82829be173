/*
 * Buys, marks, sells and settles bonds, and pays the month's interest and rival dividends. A
 * purchase fixes the monthly rate from the issuer's size and earnings at that time, while mark and
 * bid follow its present size. Sale and settlement end in the same helper, which removes the bond,
 * credits the money and books what is missing from the face. A bond is known by its position in
 * the book, so removing one shifts the later ones down.
 */
#include "simulation/markets/bonds.h"

#include "base/text.h"
#include "catalogue/ventures.h"
#include "simulation/markets/rival_shares.h"
#include "simulation/state/business_state.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/state/news.h"
#include "simulation/worth/holdings_value.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

constexpr std::string_view TREASURY = "Treasury";
constexpr double BOND_DISTRESS_SIZE = 0.45; // below this size a rival's paper trades under par

// Takes a bond off the book for what it brings; returns its face.
double cash_in(Game& game, size_t bond, double got) {
    // Read before the erase, after which this position holds another bond or none.
    const double face = game.bonds[bond].face;
    game.bonds.erase(game.bonds.begin() + static_cast<std::ptrdiff_t>(bond));
    earn(game.player(), got, For::CAPITAL);
    // At par the difference is 0, which `_book_bond_loss` ignores.
    _book_bond_loss(game, face - got);
    return face;
}

bool is_bond(const Game& game, int bond) { return bond >= 0 && static_cast<size_t>(bond) < game.bonds.size(); }

} // namespace

double treasury_rate_mo(const Game& game) { return game.rules.interest() * Db::TREASURY_SPREAD / 12; }

double corp_bond_rate_mo(const Game& game, const Rival& issuer) {
    // Size 1.2 or more gives 0, and size 0.6 gives 0.5. An issuer of size 0.6 that loses money
    // thus pays 0.002 + 0.002 + 0.003 = 0.007 a month above the Treasury.
    const double smallness = 1 - std::clamp(issuer.size, 0.2, 1.2) / 1.2;
    return treasury_rate_mo(game) + 0.002 + 0.004 * smallness + (issuer.earnings < 0 ? 0.003 : 0);
}

double bond_mark(const Game& game, const Bond& bond) {
    const Rival* issuer = bond.name == TREASURY ? nullptr : rival_by_name(game, bond.name);
    // The Treasury's paper, and that of a name no longer among the rivals, stands at its full
    // face.
    if (!issuer) return 1;
    // Health runs from 0 at `RIVAL_FAIL_SIZE` to 1 at `BOND_DISTRESS_SIZE`; halfway between them,
    // the mark lies halfway between the recovery rate and par.
    const double health =
        std::clamp((issuer->size - RIVAL_FAIL_SIZE) / (BOND_DISTRESS_SIZE - RIVAL_FAIL_SIZE), 0.0, 1.0);
    return std::lerp(Db::CORP_RECOVERY, 1.0, health);
}

double bond_bid(const Game& game, int bond) {
    if (!is_bond(game, bond)) return 0;
    const Bond& held = game.bonds[static_cast<size_t>(bond)];
    return held.face * bond_mark(game, held) * Db::BOND_SELL_HAIRCUT;
}

double bonds_bid(const Game& game) {
    double bid = 0;
    // The bounds test of `is_bond` also ends the loop.
    for (int bond = 0; is_bond(game, bond); ++bond) bid += bond_bid(game, bond);
    return bid;
}

std::array<double, 2> bond_lots(const Game& game) {
    constexpr double RICH = 2e9; // a twentieth of it goes into one bond, so that idle money needs few taps
    const auto [small, large] = Db::BOND_LOTS;
    const double money = game.cash() + bonds_value(game); // buying moves no lot, and buildings pay for none
    // The large lot grows in steps: 5 billion holds two whole `RICH`, so 4 billion / 20 = 200
    // million. Below 2 billion the step is 0 and the catalogue's lot stands.
    return {small, std::max(large, std::floor(money / RICH) * RICH / 20)};
}

void buy_bond(Game& game, std::string_view issuer, double face) {
    // Written as negated comparisons so that a NaN is refused as well.
    if (!(face > 0) || !(game.cash() >= face)) return;
    const Rival* rival = rival_by_name(game, issuer);
    // From here on `rival` is null only for the Treasury, so the next line may dereference it.
    if (issuer != TREASURY && !rival) return;
    const double rate = issuer == TREASURY ? treasury_rate_mo(game) : corp_bond_rate_mo(game, *rival);
    pay(game.player(), face, For::CAPITAL);
    game.bonds.push_back({std::string(issuer), face, rate});
    push_news(game, fill("Bought %s of %s paper at %.2f%% a month.", fmt_money(face), issuer, rate * 100));
    game.state_changed.emit();
}

void sell_bond(Game& game, int bond) {
    if (!is_bond(game, bond)) return;
    const double got = bond_bid(game, bond);
    // A copy, since the bond and its name are gone after `cash_in`.
    const std::string issuer = game.bonds[static_cast<size_t>(bond)].name;
    const double face = cash_in(game, static_cast<size_t>(bond), got);
    push_news(game, fill("Sold the %s bond for %s, %s below face.", issuer, fmt_money(got), fmt_money(face - got)));
    game.state_changed.emit();
}

void _book_bond_loss(Game& game, double amount) {
    if (!(amount > 0) || game.companies.empty()) return;
    book(game.player(), amount, For::BAD_BONDS);
}

void _settle_issuer_bonds(Game& game, std::string_view issuer, bool failed) {
    // Backwards, because erasing a bond moves only those behind it, which have been visited
    // already.
    for (size_t i = game.bonds.size(); i-- > 0;) {
        if (game.bonds[i].name != issuer) continue;
        const double got = game.bonds[i].face * (failed ? Db::CORP_RECOVERY : 1);
        const double face = cash_in(game, i, got);
        if (failed)
            push_news(game, fill("%s DEFAULTED. Its bonds recovered %s of %s face.", issuer, fmt_money(got),
                                 fmt_money(face)));
        else
            push_news(game, fill("%s's bonds were redeemed at par: %s.", issuer, fmt_money(got)));
    }
}

void _tick_investments(Game& game) {
    if (game.companies.empty()) return;
    double income = 0;
    // The rate is the one stored at purchase and already monthly: a face of 1,000,000 at 0.004
    // brings 4,000.
    for (const Bond& bond : game.bonds) income += bond.face * bond.rate;
    for (const Rival& rival : game.rivals) income += monthly_dividend(rival);
    earn(game.player(), income, For::INVESTMENTS);
}

} // namespace quorvane
