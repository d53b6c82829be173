// Pictures of all pages can be taken in every scenario, also where nothing may be built.
#include "catalogue/scenarios.h"
#include "fresh_pages.h"

#include <gtest/gtest.h>

using namespace quorvane;

TEST(PageShots, open_every_page_in_every_scenario) {
    int opened = 0;
    for (const Db::ScenarioSpec& scenario : Db::SCENARIOS) {
        FreshPages pages(scenario.id, {720, 1280});
        const std::vector<Shot> shots = pages.all();
        pages.open(shots.front());
        for (const Shot& shot : shots) {
            pages.reopen(shot, pages.start());
            pages.wait(0.05);
            ++opened;
        }
    }
    EXPECT_GT(opened, 500);
}
