// A second world: bets on the future, young firms, licences for new cities, and a product of one's own.
#include "catalogue/design.h"
#include "catalogue/products.h"
#include "catalogue/ventures.h"
#include "simulation/business/inventions.h"
#include "simulation/business/licensing.h"
#include "simulation/markets/predictions.h"
#include "simulation/markets/ventures.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "simulation/state/format.h"
#include "simulation/world/world.h"
#include "simulation/worth/holdings_value.h"
#include "tools/smoke/smoke.h"
#include "ui/run/setup_screen.h"

#include <algorithm>
#include <cmath>

namespace quorvane {

namespace {

// Starts a new game and takes it through prediction bets, venture rounds, city licences and an
// invented product. All four groups act on the same Game, and each sets the purse it spends from,
// personal or company, so an earlier gain or loss does not decide whether a later one can pay.
// Time is the other thing they share: 172 months have gone by when the licences are tested, 12
// from the opening year, 15 from the bets and 145 from the ventures.
constexpr int64_t SECOND_WORLD = 4242;

// Bets are paid from personal_cash, not from the company till, so that is the balance set and
// watched throughout. The first half opens and closes one position, and the second half bets both
// ways on a single question.
void predictions(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash = 20'000'000;
    // In a calm economy no question is decided before it is asked.
    game.economy = 1;
    game._econ_drift = 0;
    t.months(1);
    // The month just played may have moved the economy, so both values are set again before the
    // board is filled by a direct tick.
    game.economy = 1;
    game._econ_drift = 0;
    _tick_predictions(game);
    t.check(game.predictions.size() == size_t{Db::PREDICTION_OPEN}, "the board opens %d questions",
            game.predictions.size());
    // The largest distance from an even price covers both ends at once. With a floor of 0.05,
    // prices from 0.05 to 0.95 would pass, since neither end is more than 0.45 from the middle;
    // the extra 0.001 absorbs rounding.
    double worst = 0;
    for (const Prediction& question : game.predictions) worst = std::max(worst, std::abs(question.price - 0.5));
    t.check(worst <= 0.5 - Db::PREDICTION_FLOOR + 0.001, "and none of them is a certainty");
    if (!t.check(game.predictions.size() >= 2, "there are two questions to bet on")) return;

    // The bet and the close both take the question's id, while its place in the vector is used
    // only to read it. No month passes in between, so place 0 is still the same question.
    const int first = game.predictions[0].id;
    const double before = game.personal_cash;
    t.check(bet_prediction(game, first, 1, 1'000'000), "a bet can be placed");
    t.check(game.personal_cash < before, "and it costs what it costs");
    // The absolute value is tested because the sign of held is not the point here, only that a
    // position exists.
    t.check(std::abs(game.predictions[0].held) > 0, "leaving a position on the book");
    t.check(prediction_value(game) > 0, "which counts into what you are worth (%s)", fmt_money(prediction_value(game)));
    t.check(close_prediction(game, first) > 0, "and can be closed out early");

    t.months_answering(14);
    game.economy = 1;
    game._econ_drift = 0;
    _tick_predictions(game);
    t.check(game.predictions.size() == size_t{Db::PREDICTION_OPEN}, "the board refills as questions settle");
    if (game.predictions.size() < 2) return;

    game.personal_cash = 100'000'000;
    // This reference points into the vector, so it must not be used after anything that adds or
    // removes questions. No tick or month runs before its last use.
    Prediction& second = game.predictions[1];
    // An even price gives both sides the same starting point, whatever the market had made of the
    // question.
    second.price = 0.5;
    const int id = second.id;
    bet_prediction(game, id, 1, 2'000'000);
    const double yes = second.held;
    t.check(yes > 0, "a YES position opens");
    // The purse is read after the YES bet and before the opposite one. If the first bet left 98
    // million, the second must leave more than that, which it can do only by paying out the old
    // position. Less than half the YES holding may remain, so an exact zero is not demanded.
    const double purse = game.personal_cash;
    bet_prediction(game, id, -1, 2'000'000);
    t.check(std::abs(second.held) < 0.5 * yes, "taking the other side closes it out");
    t.check(game.personal_cash > purse, "and hands money BACK rather than charging twice (%s)",
            fmt_money(game.personal_cash - purse));
}

void ventures(SmokeTest& t) {
    Game& game = t.game;
    game.personal_cash = 200'000'000;
    // A month has to pass for the rounds to be put on the table before one can be backed.
    t.months(1);
    t.check(game.vc_rounds.size() == size_t{Db::VENTURE_OPEN}, "%d rounds are on the table", game.vc_rounds.size());
    if (!t.check(!game.vc_rounds.empty(), "there is a round to back")) return;
    const double before = game.personal_cash;
    t.check(back_venture(game, game.vc_rounds[0].id), "a cheque can be written");
    t.check(game.personal_cash < before, "and it leaves the account");
    t.check(game.venture_book.size() == 1, "leaving a position on the book");
    t.check(venture_at_cost(game) > 0, "carried at cost (%s)", fmt_money(venture_at_cost(game)));
    // The wait is 144 months, which is twelve years. Only one position was opened, so an empty
    // book means that this one has ended, whichever way it went.
    t.months_answering(144);
    t.check(game.venture_book.empty(), "and every position exits or dies inside twelve years");
}

// Returns the lowest-numbered city that is not open, or -1 when there is none. The default for
// but_not matches no city, because numbering starts at 0; passing a city's number finds the next
// closed one without opening anything.
int closed_city(const Game& game, int but_not = -1) {
    for (int city = 0; city < static_cast<int>(game.cities.size()); ++city)
        if (city != but_not && !city_open(game, city)) return city;
    return -1;
}

void city_licences(SmokeTest& t) {
    Game& game = t.game;
    const int city = closed_city(game);
    // City 0 fails this test along with -1, so the first city is expected to be open from the
    // start.
    if (!t.check(city > 0, "a run has cities left to buy")) return;
    const double price = city_licence_cost(game, city);
    t.check(price > 0, "and one of them can be priced (%s)", fmt_money(price));
    game.player().cash = 2 * price;
    t.check(open_city(game, city), "and bought");
    t.check(city_open(game, city), "and it opens for trade");
    const int next = closed_city(game);
    if (next < 0) return;
    // The probe is a third city that is never bought. Pricing it before and after the second
    // licence shows what one more open city does to the same quote. With no third city left, probe
    // is -1 and the comparison is skipped.
    const int probe = closed_city(game, next);
    const double probe_before = probe < 0 ? 0 : city_licence_cost(game, probe);
    game.player().cash = 2 * city_licence_cost(game, next);
    t.check(open_city(game, next), "a second licence bought");
    if (probe >= 0)
        t.check(city_licence_cost(game, probe) >= probe_before, "the same city never gets cheaper as the field grows");
}

void branded_products(SmokeTest& t) {
    Game& game = t.game;
    game.player().cash = 300'000'000;
    // The count is taken before anything is invented, so exactly one new id can be expected later.
    // Scoring the two plans in between must not add a product.
    const size_t known = game.products.all_ids().ids().size();
    t.check(Db::is_product(game.products, "phone"), "the base product exists to be branded");
    const DesignPlan premium{"everything",
                             "violet",
                             {{"design", {{"looks", 1}, {"ergonomics", 1}}},
                              {"engineering", {{"reliability", 2}}},
                              {"launch", {{"packaging", 2}, {"reviews", 1}}}}};
    const DesignPlan cheap{"lean", "blue", {{"engineering", {{"cost", 2}}}, {"launch", {{"shelf", 1}}}}};
    // Both plans are scored on the same base product, so the differences come from the plans
    // alone. The cheap plan must win on demand and lose on both craft and selling price.
    const BrandScore fine = score_brand(game, "phone", premium);
    const BrandScore plain = score_brand(game, "phone", cheap);
    t.check(fine.craft > 1.1, "a premium build scores high on craft (%.2f)", fine.craft);
    t.check(plain.demand > fine.demand, "and the cheap one is wanted by more people");
    t.check(plain.craft < fine.craft, "while being the worse object");
    t.check(plain.sell < fine.sell, "and asking less for itself");
    const auto ids = brandable_ids(game);
    t.check(ids.size() > 20, "there are %d products worth branding", ids.size());
    t.check(std::ranges::find(ids, "phone") != ids.end(), "and the base is one of them");

    const std::string id = invent_product(game, "The Slab", "phone", premium);
    if (!t.check(!id.empty(), "a product can be branded")) return;
    const int product = game.products.find(id);
    const int base = game.products.find("phone");
    // Products are rows, and this number indexes the market price, the stock and the brand alike.
    // Each vector's size is compared with it before the row is read.
    const auto at = static_cast<size_t>(product);
    t.check(game.products.all_ids().ids().size() == known + 1, "and it joins the world's product list");
    t.check(Db::is_product(game.products, id) && Db::pname(game.products, product) == "The Slab",
            "under the name you gave it");
    t.check(game.products[product].cat == game.products[base].cat, "in the base product's own category (%s)",
            game.products[product].cat);
    t.check(Db::inputs_of(game.products, product).size() == Db::inputs_of(game.products, base).size(),
            "built from the same materials as the thing it is a version of");
    t.check(Db::base_price(game.products, product) > Db::base_price(game.products, base),
            "and priced above it, because it was sold above it");
    // The size test appears again among the arguments because they are evaluated even when the
    // condition is false, so the && alone would not protect that read.
    t.check(game.market_price.size() > at && game.market_price[at] > 0, "with a market price of its own (%s)",
            fmt_price(game.market_price.size() > at ? game.market_price[at] : 0));
    const Company& co = game.player();
    t.check(co.stock.size() > at && co.brand.size() > at, "and a stock and brand row on every company");
    if (co.brand.size() > at)
        t.check(co.brand[at] > Db::BRAND_START, "a launch campaign starts it with real awareness (%.0f)", co.brand[at]);
    // The invention is looked up afresh on every call, so no pointer is kept across the months
    // that pass or the load further down, either of which may move it.
    const auto invention = [&] { return invention_of(game, id); };
    t.check(!invention_ready(game, *invention()), "it is not on sale the day you design it");
    t.check(invention()->base_pid == "phone", "and it remembers what it is a version of");
    t.check(!invention()->ink.empty(), "its colour is stored as a name, which is what JSON can give back");
    // One month beyond the design time is allowed, so the product is ready whichever side of a
    // month's end the count starts on.
    t.months_answering(Db::INVENT_MONTHS + 1);
    t.check(invention_ready(game, *invention()), "after %d months it is ready", Db::INVENT_MONTHS);
    if (!t.check(!game.rivals.empty(), "there is a rival to licence it to")) return;
    const std::string rival = game.rivals[0].name;
    const double before = game.cash();
    t.check(licence_invention(game, id, rival), "a rival can licence it");
    t.check(game.cash() > before, "paying a signing fee up front (%s)", fmt_money(game.cash() - before));
    // The refusal is tested here, and the single licence counted after the load confirms that the
    // second attempt left no entry behind.
    t.check(!licence_invention(game, id, rival), "and cannot licence the same product twice");

    save_game(game);
    load_game(game);
    // A load rebuilds the game's state, so the pointer is fetched again, and tested for null
    // before its fields are read.
    const Invention* loaded = invention();
    if (!t.check(loaded && loaded->name == "The Slab" && Db::is_product(game.products, id),
                 "an invented product survives a save"))
        return;
    t.check(loaded->licences.size() == 1, "with its licences intact");
    t.check(loaded->ink == "violet", "and its colour still reads back as the colour you chose");
    t.check(loaded->base_pid == "phone", "and still knows what it is a version of");
}

} // namespace

Task<> smoke_second_world(SmokeTest& t) {
    new_game(t.game, SECOND_WORLD);
    // The influencer route has no checks here. While it is absent from the list a note is printed;
    // as soon as it is listed the run fails on purpose, so that it cannot open untested.
    const auto& open = SetupScreen::ROUTES_OPEN;
    if (std::ranges::find(open, "influencer") == open.end())
        t.print("  ----  influencer route parked; its assertions skipped");
    else
        t.check(false, "the influencer route is open, and nothing here checks it yet");
    t.months_answering(12);
    // The mode is set and the creator dropped after the opening year and before the four groups,
    // which all run as a business.
    t.game.mode = "business";
    t.game.self_creator.reset();
    predictions(t);
    ventures(t);
    city_licences(t);
    branded_products(t);
    co_return;
}

} // namespace quorvane
