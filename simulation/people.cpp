/*
 * Supplies people, faces and firm names as empty values: the name tables hold blank entries, the
 * generators return blanks without touching the game, and the face pool has no elements to index.
 */
#include "simulation/people.h"

namespace quorvane {

const std::array<std::string_view, 36> GEN_FIRST{};
const std::array<std::string_view, 40> GEN_SURNAME{};
std::string _gen_person(Game&) { return {}; }
GeneratedFirm _gen_company(Game&, std::string_view, TakenNames&) { return {}; }
std::string _unique_firm_name(const Game&, std::string_view) { return {}; }
std::span<const std::string_view> _face_pool(bool) { return {}; }
std::string_view _face_of_candidate(std::string_view, uint32_t) { return {}; }
std::string_view face_for_name(std::string_view) { return {}; }

} // namespace quorvane
