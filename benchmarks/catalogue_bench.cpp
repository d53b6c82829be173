// What the month's loops pay for asking the catalogue.
#include "catalogue/economy.h"
#include "catalogue/world.h"

#include <benchmark/benchmark.h>

namespace quorvane::Db {

// Every product in every city, as a month of retail asks for it. To stay below 0.1 ms.
static void city_demand_of_all(benchmark::State& state) {
    const ProductIndex products;
    for (auto _ : state) {
        double wanted = 0;
        for (const CitySpec& city : CITIES)
            for (const int product : products.all_ids())
                wanted += city_demand(products, product, city.demand, city.wealth);
        benchmark::DoNotOptimize(wanted);
    }
}
BENCHMARK(city_demand_of_all)->Unit(benchmark::kMillisecond);

} // namespace quorvane::Db
