/*
 * Splits each city's monthly demand for every retail product among company shelves, rivals and the
 * choice to buy nothing, in proportion to attraction. `Market` first works out demand and what the
 * rivals draw, then sorts the open shelves by product and city, and clears one product after
 * another. Shelves sell out of their company's common stock, so those cleared earlier take from it
 * first. Rivals hold no stock here: their earnings are summed per unit of attraction and paid out
 * at the end.
 */
#include "simulation/business/retail.h"

#include "simulation/business/building.h"
#include "simulation/business/effects.h"
#include "simulation/business/goods.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/money.h"
#include "simulation/world/world.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace quorvane {

namespace {

// A rival's store count in a city is divided by this: one store gives a presence of 0.5, two give
// 1, four give 2.
constexpr double RIVAL_PRESENCE_NORM = 2.0;
constexpr double RIVAL_PRESENCE_ABSENT = 0.25;
constexpr double RIVAL_TRAFFIC_ABSENT = 0.55;
// It also keeps the total that demand is divided by above zero in a city where nobody sells.
constexpr double NOBODY = 0.6; // the attraction of buying nothing

// The categories that rivals trade in, and one more for whatever else is sold.
constexpr size_t CATS = FOCUS_CATS.size() + 1;
using ByCat = std::array<double, CATS>;

constexpr size_t HEALTH = focus_position("Health");
constexpr size_t AUTO = focus_position("Auto");

// One slot of goods on sale.
struct Shelf {
    size_t company = 0;
    // `unit` and `slot` point into the companies' own vectors, so no unit or slot may be added or
    // removed while a market is being cleared.
    Unit* unit = nullptr;
    UnitSlot* slot = nullptr;
    double traffic = 1;
    double attraction = 0;
};

// What a company's shelves share.
struct Seller {
    double shelf_factor = 1;
    double brand_bonus = 0;
    double pull = 1;
    double auto_pull = 1;
    double health_pull = 1;
    // Summed by `sell` over all products of a category, then copied to the company by
    // `book_categories`.
    ByCat revenue{};
};

// What every product's demand in a city is multiplied by; 0 where the country is closed.
std::vector<double> appetites(const Game& game) {
    // Compounds by 0.25% a month: about 1.03 after a year and 1.35 after ten.
    const double growth = std::pow(1.0025, game.months_elapsed);
    std::vector<double> boost(game.cities.size(), 1);
    for (const Company& co : game.companies)
        for (const Unit& unit : co.units) {
            const Db::Giving& gives = unit.type.spec().gives;
            if (gives.what != Db::Gift::CITY_DEMAND) continue;
            double& there = boost[static_cast<size_t>(plot_of(game, unit).city)];
            // The strongest gift in the city counts, not the sum: gifts of 0.1 and 0.2 give 1.2.
            // Units of any company qualify, and the lift reaches all who sell there.
            there = std::max(there, 1 + gives.each);
        }
    std::vector<double> all;
    for (size_t city = 0; city < game.cities.size(); ++city)
        all.push_back(country_open(game, game.cities[city].country)
                          ? game.economy * city_economy(game, static_cast<int>(city)) * growth * boost[city] *
                                game.rules.demand_mult()
                          : 0);
    return all;
}

// One clearing of every market. Rivals earn in proportion to what they draw, so each city and category first adds up
// what a unit of attraction earns, and pays all its rivals once at the end.
class Market {
  public:
    explicit Market(Game& game) : game_(game), cities_(game.cities.size()), rivals_(game.rivals.size()) {}

    // The order matters: `rival_attraction` skips cities by `demand_`, clearing needs the sorted
    // shelves and the rivals' sums, and `pay_rivals` needs `earned_` from all products. `sellers_`
    // is only ever appended to, so a `Market` is good for one run.
    void run() {
        reset();
        sellers();
        demand_ = appetites(game_);
        rival_attraction();
        gather();
        const auto& retail = game_.products.retail_ids();
        for (size_t i = 0; i < retail.size(); ++i) clear_product(i, retail[i]);
        pay_rivals();
        book_categories();
    }

  private:
    void reset() {
        for (Company& co : game_.companies) {
            // `book_categories` writes only categories that sold something, so last month's
            // entries have to go first.
            co.cat_rev.clear();
            for (Unit& unit : co.units) {
                if (!unit.type.retail()) continue;
                unit.revenue = 0;
                for (UnitSlot& slot : unit.slots) {
                    slot.sold = 0;
                    slot.revenue = 0;
                    slot.util = 0;
                    slot.ran_short = false;
                    // Marks the slots of a shut shop. `each_shelf` passes such shops over, so the
                    // zeros set here stand for the month.
                    slot.fresh = months_shut(game_, unit) > 0;
                }
            }
        }
    }

    void sellers() {
        for (const Company& co : game_.companies) {
            const CompanyEffects& effects = effects_of(game_, co);
            Seller seller;
            seller.shelf_factor = 1 + effects.retail;
            if (co.is_player) seller.brand_bonus = luxury_effect(game_, Db::Perk::BRAND);
            seller.pull = (1 + effects.ai_attract) * (1 + effects.gives(Db::Gift::SHELVES));
            seller.auto_pull = 1 + effects.gives(Db::Gift::AUTO_SHELVES);
            seller.health_pull = 1 + effects.gives(Db::Gift::HEALTH_SHELVES);
            // One entry per company in the same order, so that `Shelf::company` indexes both
            // lists.
            sellers_.push_back(seller);
        }
    }

    void rival_attraction() {
        struct Stores {
            int count = 0;
            double traffic = 0;
        };
        std::vector<Stores> stores(cities_ * rivals_);
        for (const Plot& plot : game_.plots) {
            if (plot.rival < 0 || plot.rival >= static_cast<int>(rivals_)) continue;
            Stores& here = stores[static_cast<size_t>(plot.city) * rivals_ + static_cast<size_t>(plot.rival)];
            ++here.count;
            here.traffic += plot.traffic;
        }
        pull_.assign(cities_ * rivals_, 0);
        rival_sum_.assign(cities_, {});
        earned_.assign(cities_, {});
        for (size_t r = 0; r < rivals_; ++r) {
            const Rival& rival = game_.rivals[r];
            // The price index is relative, so it is compared with a reference of 1. Traffic is
            // left at 1 here and multiplied in for each city below.
            const double draw = rival.size * _attract(rival.price_idx, 1, rival.quality, rival.brand, 1);
            for (size_t city = 0; city < cities_; ++city) {
                if (demand_[city] <= 0) continue;
                const Stores& here = stores[city * rivals_ + r];
                // Stores with traffic of 0.8, 1 and 1.2 give an average of 1 and a presence of
                // 1.5. A rival without a store in the city still draws a little: 0.55 * 0.25 =
                // 0.1375 of its `draw`.
                const double traffic = here.count > 0 ? here.traffic / here.count : RIVAL_TRAFFIC_ABSENT;
                const double presence = here.count > 0 ? here.count / RIVAL_PRESENCE_NORM : RIVAL_PRESENCE_ABSENT;
                const double pull = draw * traffic * presence;
                pull_[city * rivals_ + r] = pull;
                // `pull_` is kept without the category's focus, so `pay_rivals` has to multiply by
                // it again.
                for (size_t cat = 0; cat < CATS; ++cat) rival_sum_[city][cat] += pull * rival.focus_on(cat);
            }
        }
    }

    // Sorts the shelves by product and city; those that share both stay in the order of companies, units and slots.
    void gather() {
        const auto& retail = game_.products.retail_ids();
        row_.assign(static_cast<size_t>(game_.products.size()), -1);
        for (size_t i = 0; i < retail.size(); ++i) row_[static_cast<size_t>(retail[i])] = static_cast<int>(i);

        // A counting sort with one extra place at the end. Counts of 2, 0 and 3 become the starts
        // 0, 2, 2, 5, so the shelves of a key run from `first_[key]` up to `first_[key + 1]`. Both
        // passes must visit the same shelves, or the second would write beyond its places.
        first_.assign(retail.size() * cities_ + 1, 0);
        each_shelf([&](size_t place, const Shelf&) { ++first_[place + 1]; });
        std::partial_sum(first_.begin(), first_.end(), first_.begin());
        shelves_.resize(first_.back());
        // A copy serves as the write positions, because `first_` must keep the starts for
        // `clear_product`.
        std::vector<size_t> next(first_.begin(), first_.end());
        each_shelf([&](size_t place, const Shelf& shelf) { shelves_[next[place]++] = shelf; });
    }

    // With the place of its product and city in `first_`.
    template <class Visit> void each_shelf(Visit&& visit) {
        for (size_t company = 0; company < game_.companies.size(); ++company)
            for (Unit& unit : game_.companies[company].units) {
                if (!unit.type.retail() || months_shut(game_, unit) > 0) continue;
                const Plot& plot = plot_of(game_, unit);
                const auto city = static_cast<size_t>(plot.city);
                for (UnitSlot& slot : unit.slots) {
                    const int product = slot.product.product();
                    const int row = product < 0 ? -1 : row_[static_cast<size_t>(product)];
                    if (row >= 0)
                        visit(static_cast<size_t>(row) * cities_ + city, Shelf{company, &unit, &slot, plot.traffic});
                }
            }
    }

    void clear_product(size_t position, int product) {
        const std::string_view cat = Db::cat_of(game_.products, product);
        const size_t cat_at = focus_position(cat);
        const double season = Db::season(cat, game_.month);
        const double ref_price = expected_price(game_, product);
        double sold = 0;
        double wanted = 0;
        for (size_t city = 0; city < cities_; ++city) {
            // A closed city counts neither as sold nor as wanted, so it does not lower the share
            // of the market.
            if (demand_[city] <= 0) continue;
            const City& place = game_.cities[city];
            const double demand =
                Db::city_demand(game_.products, product, place.demand, place.wealth) * demand_[city] * season;
            const size_t key = position * cities_ + city;
            const std::span<Shelf> shelves(shelves_.data() + first_[key], first_[key + 1] - first_[key]);
            sold += clear_city(product, cat_at, city, demand, ref_price, shelves);
            wanted += demand;
        }
        // Units sold by all companies over units wanted: 300 of 1200 give 0.25. The floor of 0.001
        // avoids a division by zero when no city is open.
        game_.share_of_market[static_cast<size_t>(product)] = std::clamp(sold / std::max(wanted, 0.001), 0.0, 1.0);
    }

    double clear_city(int product, size_t cat, size_t city, double demand, double ref_price, std::span<Shelf> shelves) {
        // With rivals at 2.4 and two shelves at 1.5 and 0.5, the total is 5; of 1000 units wanted,
        // 300 and 100 go to the shelves. What a shelf cannot supply is not offered to the others.
        // All attractions are taken before anything is sold, since a sale can empty the stock and
        // so change the quality that `_shelf_quality` returns.
        double total = NOBODY + rival_sum_[city][cat];
        for (Shelf& shelf : shelves) {
            shelf.attraction = attraction(shelf, product, cat, ref_price);
            total += shelf.attraction;
        }
        // At a demand of 1000, a total of 5 and a price of 10, each unit of attraction earns 2000.
        // A rival with a pull of 0.6, a focus of 2 and a price index of 0.9 later gets 2160 of it.
        earned_[city][cat] += demand / total * ref_price;
        double sold = 0;
        for (Shelf& shelf : shelves) sold += sell(shelf, product, cat, demand * shelf.attraction / total);
        return sold;
    }

    double attraction(const Shelf& shelf, int product, size_t cat, double ref_price) const {
        const Company& co = game_.companies[shelf.company];
        const Seller& seller = sellers_[shelf.company];
        const double brand = std::min(100.0, co.brand[static_cast<size_t>(product)] + seller.brand_bonus);
        double drawn = _attract(shelf.slot->price, ref_price, _shelf_quality(co, product), brand, shelf.traffic);
        drawn *= shelf.unit->type.spec().draw;
        drawn *= seller.pull;
        if (cat == AUTO) drawn *= seller.auto_pull;
        if (cat == HEALTH) drawn *= seller.health_pull;
        return drawn;
    }

    double sell(Shelf& shelf, int product, size_t cat, double wanted) {
        Company& co = game_.companies[shelf.company];
        Seller& seller = sellers_[shelf.company];
        const double capacity =
            Db::shelf_capacity(game_.products, product, shelf.unit->type.slot_value()) * seller.shelf_factor;
        const double capped = std::min(wanted, capacity);
        const Withdrawal got = _withdraw(game_, co, product, std::floor(capped), true);
        _note_use(co, product, got.qty);
        UnitSlot& slot = *shelf.slot;
        // Flooring alone can lose almost one unit, hence the margin of 1. If 40.5 is the cap, 40
        // are asked for: getting 40 is no shortage, getting 38 is. This is set before the early
        // return, so that a shelf that got nothing is marked too.
        slot.ran_short = got.qty < capped - 1;
        if (got.qty <= 0) return 0;

        const double revenue = got.qty * slot.price;
        earn(co, revenue, For::SALES, shelf.unit);
        book(co, got.cost, For::SOLD, shelf.unit);
        seller.revenue[cat] += revenue;
        slot.sold = got.qty;
        slot.revenue = revenue;
        // Measured against the shelf's room, not against what buyers wanted, so weak demand and
        // lack of stock both lower it.
        slot.util = got.qty / std::max(capacity, 0.001);
        shelf.unit->revenue += revenue;
        return got.qty;
    }

    void pay_rivals() {
        for (size_t r = 0; r < rivals_; ++r) {
            Rival& rival = game_.rivals[r];
            rival.revenue = 0;
            for (size_t cat = 0; cat < CATS; ++cat) {
                double revenue = 0;
                for (size_t city = 0; city < cities_; ++city) revenue += earned_[city][cat] * pull_[city * rivals_ + r];
                revenue *= rival.focus_on(cat) * rival.price_idx;
                rival.revenue += revenue;
                // The extra category counts in the rival's total but has no entry of its own.
                if (cat < FOCUS_CATS.size()) rival.cat_rev[std::string(FOCUS_CATS[cat])] = revenue;
            }
        }
    }

    void book_categories() {
        for (size_t c = 0; c < game_.companies.size(); ++c)
            for (size_t cat = 0; cat < FOCUS_CATS.size(); ++cat)
                if (sellers_[c].revenue[cat] > 0)
                    game_.companies[c].cat_rev[std::string(FOCUS_CATS[cat])] = sellers_[c].revenue[cat];
    }

    Game& game_;
    size_t cities_;
    size_t rivals_;
    std::vector<Seller> sellers_;
    std::vector<double> demand_;   // by city
    std::vector<double> pull_;     // by city and rival
    std::vector<ByCat> rival_sum_; // by city: what all rivals draw
    std::vector<ByCat> earned_;    // by city: what one unit of attraction earns
    std::vector<int> row_;         // by product: its row among the retail products, or -1
    std::vector<Shelf> shelves_;   // by product, then city
    std::vector<size_t> first_;    // where each product and city begins among them
};

} // namespace

void _tick_retail(Game& game) { Market(game).run(); }

// Follows the same formula as `clear_product`, so the two must change together. It gives 0 where
// the country is closed. Each call works out the appetites of all cities.
double units_wanted(const Game& game, int city, int product) {
    const City& place = game.cities[static_cast<size_t>(city)];
    return Db::city_demand(game.products, product, place.demand, place.wealth) *
           appetites(game)[static_cast<size_t>(city)] * Db::season(Db::cat_of(game.products, product), game.month);
}

double shoppers_spend(const Game& game, int city, int product) {
    return units_wanted(game, city, product) * expected_price(game, product);
}

double _attract(double price, double ref_price, double quality, double brand, double traffic) {
    // At the expected price this is 1. The bounds keep a giveaway from drawing more than 2.8 times
    // as much, and a steep price from drawing less than a fifth.
    const double value = std::clamp(std::pow(ref_price / std::max(price, 0.01), Db::PRICE_ELASTICITY), 0.2, 2.8);
    // Neither quality nor brand at 0 stops sales: quality 50 without a brand gives 1.3 * 0.55 =
    // 0.715, while 100 in both gives 2.2 * 1.8 = 3.96.
    return value * (0.4 + quality / 100 * 1.8) * (0.55 + brand / 100 * 1.25) * traffic;
}

double _shelf_quality(const Company& co, int product) {
    if (product < 0 || product >= static_cast<int>(co.stock.size())) return Db::MARKET_QUALITY;
    const StockEntry& entry = co.stock[static_cast<size_t>(product)];
    // The quality of a used-up stock no longer counts; the shelf then draws like one with ordinary
    // market goods.
    return entry.qty > 0 ? entry.quality : Db::MARKET_QUALITY;
}

} // namespace quorvane
