/*
 * Resolves a building id against the catalogue once, at construction, so that later questions need
 * no search.
 */
#include "simulation/state/line.h"

#include "catalogue/economy.h"

namespace quorvane {

BuildingType::BuildingType() : slot_value_(Db::PROD_VALUE_PER_SLOT) {}

// Members are initialised in the order of their declaration: kind_ must stay after spec_ and
// before slot_value_, because retail() reads it.
BuildingType::BuildingType(std::string_view id)
    : id_(id), position_(Db::BUILDINGS.index(id)), spec_(&Db::BUILDINGS[id]), kind_(spec_->kind),
      slot_value_(retail() ? Db::shelf_value(id) : Db::slot_value(id)) {}

} // namespace quorvane
