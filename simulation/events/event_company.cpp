/*
 * Outcomes of company cards that need more than catalogue data. COMPANY_EVENTS pairs a card's id
 * with a function, and similar cards share one. Each function reads the answer, the scale and the
 * business from its EventCase, then changes the game through the case's charges and closures and
 * the shared scalings. Where a function returns at once for an answer, that answer has no effect
 * here.
 */
#include "simulation/business/goods.h"
#include "simulation/company/month_end.h"
#include "simulation/events/event_case.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "simulation/state/money.h"
#include "simulation/worth/valuation.h"

#include <cmath>

namespace quorvane {

namespace {

// Trade that the month's books show as revenue.
void take_in(const EventCase& e, double amount) { earn(e.co(), amount, For::SALES); }

void fire(const EventCase& e) {
    // Valued before the stock shrinks. With a scale of 0.25 and 40,000 of goods, 10,000 is lost
    // and insurance pays 8,000, unless the founder absorbed the loss.
    const double lost = inventory_value(e.game) * e.scale;
    _scale_stock(e.game, 1 - e.scale);
    if (e.choice == 1) {
        e.tell("%s: you absorbed the loss. %s of stock destroyed.", fmt_money(lost));
        return;
    }
    const double paid = 0.8 * lost;
    earn(e.co(), paid, For::CAPITAL);
    // Claiming has a price: the premium term is set to end twelve months from now.
    e.game.insurance_until = e.game.months_elapsed + 12;
    e.tell("%s: insurance paid %s. Premiums are up for a year.", fmt_money(paid));
}

// A quarter of the scale, taken from the company's assets: a scale of 0.2 charges 5% of them.
void breakdown(const EventCase& e) { e.charge(std::max(0.0, co_assets(e.game, e.co()) * e.scale * 0.25)); }

void inspection(const EventCase& e) {
    if (e.choice != 1) return;
    e._shut_site(1);
    e.charge(0.5 * e.base(), "%s: %s reopens next month.", e.target);
}

void contamination(const EventCase& e) {
    // Only the first answer closes the site and costs regard.
    if (e.choice != 0) return;
    e._shut_site(2);
    _scale_brand(e.game, 0.95);
    e.tell("%s: %s closed for testing. Getting ahead of it cost less.", e.target);
}

void ransomware(const EventCase& e) {
    if (e.choice != 1) return;
    e.shut_company(1);
    e.tell("%s: rebuilding from backups. Nothing trades this month.");
}

void classaction(const EventCase& e) {
    const double base = e.base();
    if (e.choice == 1) {
        // Fighting costs 0.15 or 1.5 of the base. At 55% that averages about 0.76, a little more
        // than the 0.7 of settling but with a far wider spread.
        if (e.lucky(0.55))
            e.charge(0.15 * base, "%s: you won.");
        else
            e.charge(1.5 * base, "%s: you lost.");
    } else if (e.choice == 2) {
        // The recall charges less than settling because 15% of all stock goes with it.
        _scale_stock(e.game, 0.85);
        e.charge(0.4 * base, "%s: recalled and settled.");
    } else {
        e.charge(0.7 * base, "%s: settled.");
    }
}

void patent(const EventCase& e) {
    if (e.choice == 1) {
        e.charge(1.2 * e.base(), "%s: redesigned around it.");
        return;
    }
    // Nothing is charged now; the royalty term runs for sixty months instead.
    e.game.royalty_until = e.game.months_elapsed + 60;
    e.tell("%s: licensed. A royalty is payable for five years.");
}

void strike(const EventCase& e) {
    // Any answer but 1 settles, so holding out is the one that closes the company.
    if (e.choice != 1) {
        e.charge(0.6 * e.base(), "%s: settled with the workforce.");
        return;
    }
    e.shut_company(2);
    _scale_brand(e.game, 0.9);
    e.tell("%s: you held the line. Nothing is moving for two months.");
}

void cyberattack(const EventCase& e) {
    if (e.choice != 1) {
        e.charge(0.4 * e.base(), "%s: ransom paid.");
        return;
    }
    e.charge(0.8 * e.base(), "%s: rebuilt from backups.");
    e.shut_company(1);
}

void full_charge(const EventCase& e) { e.charge(e.base()); }
// Here the scale is a share of the cash on hand, not a multiple of the event base.
void fraud(const EventCase& e) { e.charge(e.till() * e.scale); }
void rent_hike(const EventCase& e) { e.charge(0.5 * e.base()); }
void storm_damage(const EventCase& e) { e.charge(0.3 * e.base()); }

void regard_falls(const EventCase& e) {
    // Regard is multiplied, so strong brands lose more points: at a scale of 0.1, 60 falls to 54
    // and 20 to 18.
    _scale_brand(e.game, 1 - e.scale);
    e.tell("%s: consumer regard has taken a hit.");
}
void endorsement(const EventCase& e) {
    _scale_brand(e.game, 1 + e.scale);
    e.tell("%s: consumer regard is up across the board.");
}
void award(const EventCase& e) {
    _scale_brand(e.game, 1 + 0.5 * e.scale);
    e.tell("%s: doors are opening.");
}
void counterfeit(const EventCase& e) {
    _scale_brand(e.game, 1 - 0.5 * e.scale);
    e.tell("%s: the fakes are costing you regard.");
}
void viral(const EventCase& e) {
    _scale_brand(e.game, 1 + 0.8 * e.scale);
    e.tell("%s: regard is up everywhere the clip plays.");
}
void marathon(const EventCase& e) {
    _scale_brand(e.game, 1 + 0.4 * e.scale);
    e.tell("%s: the city saw your name all day.");
}

void award_money(const EventCase& e, double share) {
    const double amount = share * e.base();
    // Booked as sales, so prizes count towards the month's revenue.
    take_in(e, amount);
    e.tell("%s: %s to the company.", fmt_money(amount));
}
void grant(const EventCase& e) { award_money(e, 0.6); }
void contract(const EventCase& e) { award_money(e, 1.2); }

void busy_season(const EventCase& e) {
    const double amount = 0.5 * e.base();
    take_in(e, amount);
    e.tell("%s: an extra %s over the counters.", fmt_money(amount));
}

void flu_season(const EventCase& e) {
    _scale_brand(e.game, 0.97);
    const int pharmacies = own_count(e.co(), "pharmacy");
    if (pharmacies == 0) {
        e.tell("%s: a slow month on every high street.");
        return;
    }
    // Grows with each pharmacy: three bring 1.2 times the base. The loss of regard above applies
    // either way.
    const double amount = 0.4 * e.base() * pharmacies;
    take_in(e, amount);
    e.tell("%s: your pharmacies did %s of extra trade.", fmt_money(amount));
}

void street_upgrade(const EventCase& e) {
    const double rebate = 0.5 * monthly_upkeep(e.game);
    // Half of a month's upkeep comes back as capital, so it does not show as sales.
    earn(e.co(), rebate, For::CAPITAL);
    e.tell("%s: the month's upkeep came in %s lighter.", fmt_money(rebate));
}

void recession_deal(const EventCase& e) {
    // With 100,000 in the till and a base of 20,000 the budget is 15,000. At a market price of 50
    // the deal price is 30, which buys 500 units.
    const double budget = std::min(0.15 * e.till(), e.base());
    const int product = _shock_target(e.game);
    // Must be tested before the product is used as an index into the prices.
    if (product == Db::NO_PRODUCT) return;
    const double price = e.game.market_price[static_cast<size_t>(product)] * 0.6;
    const double bought = std::floor(budget / std::max(price, 0.01));
    if (bought <= 0) return;
    pay(e.co(), bought * price, For::CAPITAL);
    // Stored at the price actually paid, not at market value.
    _deposit(e.co(), product, bought, bought * price, 50);
    e.tell("%s: %s units of %s at 40%% off.", fmt_int(bought), Db::pname(e.game.products, product));
}

// The ids must match those of the cards. No row sets a grudge, as none of these is a clash with a
// rival.
constexpr BuiltInEvent COMPANY_EVENT_ROWS[] = {
    {"fire", fire},
    {"breakdown", breakdown},
    {"inspection", inspection},
    {"contamination", contamination},
    {"ransomware", ransomware},
    {"classaction", classaction},
    {"fine", full_charge},
    {"tax", full_charge},
    {"patent", patent},
    {"strike", strike},
    {"fraud", fraud},
    {"scandal", regard_falls},
    {"boycott", regard_falls},
    {"endorsement", endorsement},
    {"award", award},
    {"cyberattack", cyberattack},
    {"counterfeit", counterfeit},
    {"rent_hike", rent_hike},
    {"storm_damage", storm_damage},
    {"viral", viral},
    {"marathon", marathon},
    {"grant", grant},
    {"tax_rebate", grant},
    {"contract", contract},
    {"heatwave", busy_season},
    {"championship", busy_season},
    {"wedding_season", busy_season},
    {"tourist_boom", busy_season},
    {"flu_season", flu_season},
    {"street_upgrade", street_upgrade},
    {"recession_deal", recession_deal},
};

} // namespace

// constinit has the table built before any code runs, so start-up code elsewhere can read it
// whatever the order of initialisation.
constinit const Table<BuiltInEvent> COMPANY_EVENTS{COMPANY_EVENT_ROWS};

} // namespace quorvane
