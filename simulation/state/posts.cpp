/*
 * Looks up executive posts among the slots of a company's head offices and turns one into a bonus.
 * `post_of` does the search for both `has_executives` and `exec_effect`, matching a slot's product
 * against the role id. Nothing is cached, so a change to the units shows at the next call.
 */
#include "simulation/state/posts.h"

#include "catalogue/people.h"

#include <algorithm>

namespace quorvane {

namespace {

// Gives the first matching slot; the pointer leads into the company's own units, so don't keep it
// past a change to them.
const UnitSlot* post_of(const Company& co, std::string_view role) {
    for (const Unit& unit : co.units) {
        if (unit.type.kind() != Db::Kind::HEAD_OFFICE) continue;
        for (const UnitSlot& slot : unit.slots)
            if (slot.product == role) return &slot;
    }
    return nullptr;
}

} // namespace

bool has_hq(const Company& co) {
    return std::ranges::any_of(co.units, [](const Unit& unit) { return unit.type.kind() == Db::Kind::HEAD_OFFICE; });
}

bool has_executives(const Company& co) {
    return std::ranges::any_of(Db::EXECUTIVES, [&](const Db::ExecutiveSpec& role) { return post_of(co, role.id); });
}

// Effect times skill: 0.1 with a skill of 1.2 gives 0.12. A post that exists with nobody hired
// counts as skill 1; 0 comes from an empty role or a role without a slot.
double exec_effect(const Company& co, std::string_view role) {
    const UnitSlot* post = role.empty() ? nullptr : post_of(co, role);
    return post ? Db::EXECUTIVES[role].effect * (post->hire ? post->hire->skill : 1) : 0;
}

} // namespace quorvane
