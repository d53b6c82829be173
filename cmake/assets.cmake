# Fonts come from their own packages and join the packaged assets when the build is set up, licences beside them.

set(fonts ${CMAKE_SOURCE_DIR}/assets/fonts)

function(packaged_font SOURCE NAME LICENCE)
  find_file(font_${NAME} ${SOURCE} PATHS /usr/share/fonts/truetype /usr/local/share/fonts NO_DEFAULT_PATH)
  if(NOT font_${NAME})
    message(FATAL_ERROR "The font ${SOURCE} is missing: install the package ${LICENCE}.")
  endif()
  configure_file(${font_${NAME}} ${fonts}/${NAME} COPYONLY)
  if(EXISTS /usr/share/doc/${LICENCE}/copyright)
    configure_file(/usr/share/doc/${LICENCE}/copyright ${fonts}/${NAME}.licence COPYONLY)
  endif()
endfunction()

packaged_font(inter-vf/Inter-roman.var.ttf Inter-Variable.ttf fonts-inter-variable)
packaged_font(dejavu/DejaVuSans.ttf DejaVuSans.ttf fonts-dejavu-core)
