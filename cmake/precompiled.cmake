# What nearly every file of a kind of room reads is compiled once for that kind. Such a header must name only rooms that
# each room of its kind may use, so that the walls stand. The names are written <so>, without this machine's paths, which
# lets a second clone find the compiled files in the compiler cache.

set(KNOWN_standard <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <string> <string_view>
  <unordered_map> <utility> <vector>)
set(KNOWN_scene ${KNOWN_standard} <scene/scene.h>)
set(KNOWN_game ${KNOWN_standard} <simulation/state/game.h>)
set(KNOWN_pages ${KNOWN_game} <ui/kit/kit.h>)
set(KNOWN_tests ${KNOWN_standard} <gtest/gtest.h>)
set(KNOWN_scene_tests ${KNOWN_scene} <gtest/gtest.h>)
set(KNOWN_game_tests ${KNOWN_game} <gtest/gtest.h>)
set(KNOWN_page_tests ${KNOWN_pages} <gtest/gtest.h>)

# Gives a target the headers of its kind; the first target of a kind compiles them for all.
function(knows TARGET KIND)
  get_property(first GLOBAL PROPERTY FIRST_${KIND})
  if(first)
    target_precompile_headers(${TARGET} REUSE_FROM ${first})
  else()
    target_precompile_headers(${TARGET} PRIVATE ${KNOWN_${KIND}})
    set_property(GLOBAL PROPERTY FIRST_${KIND} ${TARGET})
  endif()
endfunction()
