# Compiler settings that every target shares, and the helpers that make a build quick where they are installed.

add_library(quorvane_options INTERFACE)
target_compile_options(quorvane_options INTERFACE
  -Wall -Wextra -Wpedantic -Wno-missing-field-initializers
  # Fused multiply-add gives other last bits on other processors; a run must be the same everywhere.
  -ffp-contract=off
  # Messages name a file by its place in the project, also where the compiler cache took it from another checkout.
  -ffile-prefix-map=${CMAKE_SOURCE_DIR}/=)
# Nobody's build ends at a warning that we have not seen: these are the compilers that the game was built with.
if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU" AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 17)
  target_compile_options(quorvane_options INTERFACE -Werror -Wshadow=local)
endif()

if(QUORVANE_SANITIZE)
  target_compile_options(quorvane_options INTERFACE
    -fsanitize=address,undefined -fno-sanitize-recover=all -fno-omit-frame-pointer)
  target_link_options(quorvane_options INTERFACE -fsanitize=address,undefined)
endif()
if(QUORVANE_ASSERTIONS)
  target_compile_definitions(quorvane_options INTERFACE _GLIBCXX_ASSERTIONS QUORVANE_DEBUG)
  # Where pointers may point is asked for the sake of speed, which is the release's concern: without the question files
  # compile in a twelfth less time.
  target_compile_options(quorvane_options INTERFACE $<$<CXX_COMPILER_ID:GNU>:-fno-tree-pta>)
endif()

find_program(CCACHE ccache)
if(CCACHE AND UNIX)
  set(CMAKE_CXX_COMPILER_LAUNCHER sh ${CMAKE_SOURCE_DIR}/cmake/cached.sh ${CMAKE_SOURCE_DIR} ${CCACHE})
endif()
# A library of which nothing is used at the start is not loaded at the start.
if(UNIX AND NOT APPLE)
  target_link_options(quorvane_options INTERFACE -Wl,--as-needed)
endif()
# In a folder with a space in its name the linker's own list of what it read names files that are none, and every start
# would link anew.
set(CMAKE_LINK_DEPENDS_USE_LINKER FALSE)
find_program(MOLD mold)
find_program(LLD ld.lld)
if(MOLD)
  target_link_options(quorvane_options INTERFACE -fuse-ld=mold)
elseif(LLD)
  target_link_options(quorvane_options INTERFACE -fuse-ld=lld)
endif()
