# A room is a folder with a library of its name. Its headers are reached as "room/header.h", and only by the rooms that
# name it: the include path holds one link for each room, not the source folder. Of a room marked WHOLE every file is
# linked, also those that nobody names.

function(room NAME)
  cmake_parse_arguments(ROOM "WHOLE" "WITHOUT" "USES;LIBRARIES" ${ARGN})
  set(entrance ${CMAKE_BINARY_DIR}/rooms/${NAME})
  file(MAKE_DIRECTORY ${entrance})
  file(CREATE_LINK ${CMAKE_SOURCE_DIR}/${NAME} ${entrance}/${NAME} SYMBOLIC)

  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${NAME}/*.cpp)
  if(ROOM_WITHOUT)
    list(FILTER sources EXCLUDE REGEX "/${ROOM_WITHOUT}/")
  endif()
  add_library(${NAME} STATIC ${sources})
  target_link_libraries(${NAME} PRIVATE quorvane_options)
  if(ROOM_WHOLE)
    target_link_options(${NAME} INTERFACE
      "SHELL:-Wl,--whole-archive $<TARGET_FILE:${NAME}> -Wl,--no-whole-archive")
  endif()
  target_include_directories(${NAME} PUBLIC ${entrance})
  target_link_libraries(${NAME} PUBLIC ${ROOM_USES} ${ROOM_LIBRARIES})
endfunction()
