# A room is a folder with a library of its name. Its headers are reached as "room/header.h", and only by the rooms that
# name it: the include path holds one link for each room, not the source folder. Of a room marked WHOLE every file is
# linked, also those that nobody names.

function(room NAME)
  cmake_parse_arguments(ROOM "WHOLE" "WITHOUT;KNOWS" "USES;LIBRARIES" ${ARGN})
  string(REPLACE "/" "_" target ${NAME})
  set(entrance ${CMAKE_BINARY_DIR}/rooms/${target})
  cmake_path(GET NAME PARENT_PATH house)
  file(MAKE_DIRECTORY ${entrance}/${house})
  file(CREATE_LINK ${CMAKE_SOURCE_DIR}/${NAME} ${entrance}/${NAME} SYMBOLIC)

  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${NAME}/*.cpp)
  if(ROOM_WITHOUT)
    list(FILTER sources EXCLUDE REGEX "/${ROOM_WITHOUT}/")
  endif()
  add_library(${target} STATIC ${sources})
  target_link_libraries(${target} PRIVATE quorvane_options)
  if(ROOM_WHOLE)
    target_link_options(${target} INTERFACE
      "SHELL:-Wl,--whole-archive \"$<TARGET_FILE:${target}>\" -Wl,--no-whole-archive")
  endif()
  target_include_directories(${target} PUBLIC ${entrance})
  target_link_libraries(${target} PUBLIC ${ROOM_USES} ${ROOM_LIBRARIES})
  if(ROOM_KNOWS)
    knows(${target} ${ROOM_KNOWS})
  endif()
endfunction()

# A house of topic rooms, named from the foot of its stairs: each uses those before it and what the whole house may use.
# Whoever links the house gets all of them.
function(house NAME)
  cmake_parse_arguments(HOUSE "WHOLE" "KNOWS" "ROOMS;USES" ${ARGN})
  set(below)
  set(whole)
  if(HOUSE_WHOLE)
    set(whole WHOLE)
  endif()
  foreach(topic ${HOUSE_ROOMS})
    room(${NAME}/${topic} ${whole} USES ${HOUSE_USES} ${below} KNOWS ${HOUSE_KNOWS})
    list(APPEND below ${NAME}_${topic})
  endforeach()
  add_library(${NAME} INTERFACE)
  target_link_libraries(${NAME} INTERFACE ${below})
endfunction()
