// The whole catalogue: every constant of the game world, looked up by id. It never changes; what a run adds to it lives
// in the run's ProductIndex.
#pragma once

#include "catalogue/assignment.h"
#include "catalogue/buildings.h"
#include "catalogue/content.h"
#include "catalogue/corporate.h"
#include "catalogue/creator.h"
#include "catalogue/design.h"
#include "catalogue/digital.h"
#include "catalogue/economy.h"
#include "catalogue/markets.h"
#include "catalogue/people.h"
#include "catalogue/products.h"
#include "catalogue/property.h"
#include "catalogue/rules.h"
#include "catalogue/scenarios.h"
#include "catalogue/tax.h"
#include "catalogue/title.h"
#include "catalogue/ventures.h"
#include "catalogue/venues.h"
#include "catalogue/world.h"
