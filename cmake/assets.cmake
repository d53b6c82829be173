# Fonts come from their own packages and join the packaged assets when the build is set up, licences beside them.

set(fonts ${CMAKE_SOURCE_DIR}/assets/fonts)

# The file may bear any of the names that follow, and lie anywhere among the system's fonts.
function(packaged_font NAME LICENCE)
  set(found)
  foreach(file ${ARGN})
    file(GLOB_RECURSE here /usr/share/fonts/${file} /usr/local/share/fonts/${file})
    list(APPEND found ${here})
  endforeach()
  if(NOT found)
    message(FATAL_ERROR "The font ${NAME} is missing: install the package ${LICENCE}.")
  endif()
  list(GET found 0 font)
  configure_file(${font} ${fonts}/${NAME} COPYONLY)
  if(EXISTS /usr/share/doc/${LICENCE}/copyright)
    configure_file(/usr/share/doc/${LICENCE}/copyright ${fonts}/${NAME}.licence COPYONLY)
  endif()
endfunction()

packaged_font(Inter-Variable.ttf fonts-inter-variable Inter-roman.var.ttf InterVariable.ttf)
packaged_font(DejaVuSans.ttf fonts-dejavu-core DejaVuSans.ttf)
