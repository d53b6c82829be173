// The months that an invented product has sold, kept apart from its units, which come and go.
#include "simulation/business/building.h"
#include "simulation/business/inventions.h"
#include "simulation/state/month_books.h"

#include <cmath>

namespace quorvane {

namespace {

void add(ProductMonth& sum, const ProductMonth& month) {
    sum.units += month.units;
    sum.revenue += month.revenue;
    sum.made += month.made;
}

ProductMonth this_month(const Game& game, std::string_view product) {
    const ProductSales sales = product_sales(game, product);
    return {sales.units, sales.revenue, sales.made};
}

// A product without a log and one with an empty log both give null, so callers need only one
// check.
const std::vector<ProductMonth>* log_of(const Game& game, std::string_view product) {
    const auto found = game.prod_log.find(std::string(product));
    return found == game.prod_log.end() || found->second.empty() ? nullptr : &found->second;
}

} // namespace

ProductMonth product_window(const Game& game, std::string_view product, int months) {
    // Zero or less asks for the whole life of the product; without a life entry it goes on to the
    // log.
    if (months <= 0)
        if (const auto life = game.prod_life.find(std::string(product)); life != game.prod_life.end())
            return life->second;
    const auto* log = log_of(game, product);
    // Before the first month is closed, a window of one month shows the running month instead of
    // nothing.
    if (!log) return months == 1 ? this_month(game, product) : ProductMonth{};
    ProductMonth sum;
    for (size_t i = log->size() - months_counted(log->size(), months); i < log->size(); ++i) add(sum, (*log)[i]);
    return sum;
}

int product_months(const Game& game, std::string_view product) {
    const auto* log = log_of(game, product);
    return log ? static_cast<int>(log->size()) : 0;
}

void _close_products(Game& game) {
    for (const Invention& invention : game.inventions) {
        const ProductMonth month = this_month(game, invention.id);
        auto& log = game.prod_log[invention.id];
        // The oldest month makes room before the new one comes in, so the log never grows beyond
        // UNIT_HISTORY. The life total below still holds what was dropped, and it adds unrounded
        // figures, so it can differ slightly from the sum of the log.
        if (log.size() >= UNIT_HISTORY) log.erase(log.begin());
        log.push_back({std::round(month.units), std::round(month.revenue), std::round(month.made)});
        add(game.prod_life[invention.id], month);
    }
}

} // namespace quorvane
