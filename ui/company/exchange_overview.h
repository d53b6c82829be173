// What the markets did, everything held there, and the doors to the trading floors.
#pragma once

namespace quorvane {

class Screen;

// The page keeps how many months the chart shows; 0 is all of them.
void build_exchange_overview(Screen& page, int& chart_months);

} // namespace quorvane
