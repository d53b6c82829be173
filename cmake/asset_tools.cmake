# The program that prepares the packaged pictures stands apart: the game needs neither its code nor its SVG library.

pkg_check_modules(DRAWINGS REQUIRED IMPORTED_TARGET librsvg-2.0)

file(GLOB sources CONFIGURE_DEPENDS tools/assets/*.cpp)
list(FILTER sources EXCLUDE REGEX "/main.cpp$")
# One of them lets the bot of the balance probe play.
list(APPEND sources tools/probes/balance_bot.cpp tools/probes/frame.cpp)
add_library(asset_tools STATIC EXCLUDE_FROM_ALL ${sources})
target_include_directories(asset_tools PUBLIC ${CMAKE_BINARY_DIR}/rooms/tools)
target_link_libraries(asset_tools PUBLIC simulation catalogue image base PRIVATE quorvane_options PkgConfig::DRAWINGS)

add_executable(assets_tool EXCLUDE_FROM_ALL tools/assets/main.cpp)
target_link_libraries(assets_tool PRIVATE quorvane_options asset_tools)
