// Invented people and firms: who founds the rivals, sits in the chairs and fills the rich list, and the faces they
// wear.
#pragma once

#include "simulation/state/game.h"

#include <array>
#include <functional>
#include <set>
#include <span>
#include <string>
#include <string_view>

namespace quorvane {

extern const std::array<std::string_view, 36> GEN_FIRST;
extern const std::array<std::string_view, 40> GEN_SURNAME;

// The kinds of firm, in the order in which the founders of the rich list pick theirs.
inline constexpr std::array<std::string_view, 6> FIRM_KINDS = {"retail",  "industrial", "farming",
                                                               "leisure", "casino",     "investor"};

// A first name and a surname.
std::string _gen_person(Game& game);

struct GeneratedFirm {
    std::string name;
    std::string ceo;
};
using TakenNames = std::set<std::string, std::less<>>;
// A firm whose name is not taken; the name then is.
GeneratedFirm _gen_company(Game& game, std::string_view kind, TakenNames& taken);
// Whether somebody else trades under the name.
bool name_taken(const Game& game, std::string_view candidate);
// The name, or the name with a suffix, that no other firm trades under; nor may it be the name given beside.
std::string _unique_firm_name(const Game& game, std::string_view want, std::string_view but_not = {});

bool is_womans_name(std::string_view first_name);
// Portraits of women or of men, in the order in which faces are picked.
std::span<const std::string_view> _face_pool(bool female);
std::string_view _face_of_candidate(std::string_view first_name, uint32_t hash);
// The same name always wears the same face.
std::string_view face_for_name(std::string_view full_name);

} // namespace quorvane
