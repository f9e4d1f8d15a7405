# Writes a header for the asset compiler with a hash of each module listed below. The asset compiler uses it to
# rebuild the assets whose module has changed.
set(text "#pragma once\n")
set(shared "")
foreach(module core pictures animations sounds fonts)
  file(GLOB files ${SOURCE}/${module}/*)
  set(digests "")
  foreach(file IN LISTS files)
    file(SHA1 ${file} digest)
    string(APPEND digests ${digest})
  endforeach()
  string(SHA1 digest "${digests}${shared}")
  if(module MATCHES "core|pictures")
    set(shared ${digest})  # the modules that follow use its code
  endif()
  string(APPEND text "inline const std::string ${module}Version = \"${digest}\";\n")
endforeach()
string(REPLACE "#pragma once\n" "#pragma once\n\n#include <string>\n\n" text "${text}")
file(CONFIGURE OUTPUT ${OUTPUT} CONTENT "${text}" @ONLY)
