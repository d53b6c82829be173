# Fonts come from their own packages and join the packaged assets at build time, licences beside them.

set(fonts ${CMAKE_BINARY_DIR}/assets/fonts)
