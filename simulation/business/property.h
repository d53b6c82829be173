// Businesses that let or sell space: apartments, offices, housing estates and hotels.
#pragma once

#include "catalogue/property.h"
#include "simulation/business/loss_news.h"
#include "simulation/state/game.h"

namespace quorvane {

void _tick_property(Game& game, Company& co, Unit& unit, const Table<Db::Lease>& leases);
void _tick_housing(Game& game, Company& co, Unit& unit, LossNews& losses);
void _tick_hotel(Game& game, Company& co, Unit& unit);

} // namespace quorvane
