# How sources become programs in little time: shared headers are read once, files are compiled in batches, and what any
# checkout on this machine has compiled is not compiled again.

set(BATCH 12 CACHE STRING "how many files of a folder are compiled as one; 1 is best for editors and small edits")

# An update of the system brings headers and libraries with old dates, in which Ninja sees no change, but what was compiled
# before no longer fits. So each command names the state of Debian's packages for development; the cache ignores it.
file(GLOB PACKAGES CONFIGURE_DEPENDS /var/lib/dpkg/info/*-dev*.list)
# Those of a clock that was ahead would have Ninja run CMake over and over.
execute_process(COMMAND find /var/lib/dpkg/info -name *-dev*.list -not -newermt now OUTPUT_VARIABLE PAST ERROR_QUIET)
string(REPLACE "\n" ";" PAST "${PAST}")
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${PAST})
execute_process(COMMAND stat --format=%n%Y ${PACKAGES} OUTPUT_VARIABLE SYSTEM ERROR_QUIET)
string(MD5 SYSTEM "${SYSTEM}")
set(CMAKE_CXX_COMPILER_LAUNCHER env SYSTEM=${SYSTEM})
# What was found before may lie elsewhere now, or be gone.
if(NOT SYSTEM STREQUAL KNOWN_SYSTEM)
    set(KNOWN_SYSTEM ${SYSTEM} CACHE INTERNAL "")
    get_directory_property(FOUND CACHE_VARIABLES)
    list(FILTER FOUND INCLUDE REGEX "^pkgcfg_lib_|^__pkg_config_checked_|^CLANG_FORMAT$")
    foreach(NAME ${FOUND})
        unset(${NAME} CACHE)
    endforeach()
endif()

# Precompiled headers are never taken from the cache (no pch_defines): it would confuse those that differ in remarks, and
# the compiler refuses one whose headers have changed since.
find_program(CCACHE ccache)
if(CCACHE)
    list(APPEND CMAKE_CXX_COMPILER_LAUNCHER CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=time_macros ${CCACHE})
endif()

# The sources below the folders given, as they are handed to the compiler. Files of one folder share a batch, so names
# that are local to a file must differ from those of its neighbours.
function(sources_below RESULT)
    list(TRANSFORM ARGN APPEND /*.cpp)
    file(GLOB_RECURSE FILES RELATIVE ${CMAKE_SOURCE_DIR} CONFIGURE_DEPENDS ${ARGN})
    list(FILTER FILES EXCLUDE REGEX "^game/Main.cpp$")
    if(BATCH EQUAL 1)
        set(${RESULT} ${FILES} PARENT_SCOPE)
        return()
    endif()
    foreach(FILE ${FILES})
        cmake_path(GET FILE PARENT_PATH FOLDER)
        math(EXPR SEEN_IN_${FOLDER} "${SEEN_IN_${FOLDER}} + 1")
        math(EXPR NUMBER "(${SEEN_IN_${FOLDER}} - 1) / ${BATCH}")
        set(NAME ${CMAKE_BINARY_DIR}/batches/${FOLDER}/${NUMBER}.cpp)
        list(APPEND BATCHES ${NAME})
        string(APPEND "TEXT_OF_${NAME}" "#include \"${FILE}\"\n")
    endforeach()
    list(REMOVE_DUPLICATES BATCHES)
    foreach(NAME ${BATCHES})
        file(CONFIGURE OUTPUT ${NAME} CONTENT "${TEXT_OF_${NAME}}")
    endforeach()
    set(${RESULT} ${BATCHES} PARENT_SCOPE)
endfunction()

set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)

# Compiles the headers that nearly every file reads, and any further ones given, once for the target.
function(precompile TARGET)
    target_precompile_headers(${TARGET} PRIVATE
        <algorithm> <array> <chrono> <cmath> <deque> <filesystem> <fstream> <functional> <map> <memory> <numeric>
        <optional> <set> <span> <string> <unordered_map> <vector>
        <engine/object/Link.h> <engine/object/Object.h> <engine/object/Routines.h> <engine/object/Scenes.h> ${ARGN})
    # The result holds the checkout's path, so the cache must not tell builds apart by it. It sees the headers
    # themselves instead, under a name that is the same in each checkout.
    set(HEADER CMakeFiles/${TARGET}.dir/cmake_pch.hxx)
    file(CONFIGURE OUTPUT ${HEADER}.pch.sum CONTENT ${TARGET})
    target_compile_options(${TARGET} PRIVATE "SHELL:-Xclang -include -Xclang ${HEADER}")
endfunction()
