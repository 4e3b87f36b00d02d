# How the laboratory's modules are built. A folder's CMakeLists.txt says what it has; how is said here, once.
#
#     lab_library    a shared library, with resources
#     lab_plugin     a simulation plug-in
#     lab_headers    compiles headers once for many modules
#     lab_resources  compiles a resource script and embeds it in a module
#     lab_pictures   draws a module's bitmaps, icons and cursors from code
#     lab_waves      makes sounds from code
#     lab_test       a test program

if(NOT CMAKE_BUILD_TYPE)
    set(CMAKE_BUILD_TYPE RelWithDebInfo)
endif()
option(LAB_SANITIZE "Build everything under the address and undefined-behaviour sanitizers" OFF)

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_POSITION_INDEPENDENT_CODE ON)

# The program, its libraries and its plug-ins stand in one directory, its sounds beside it.
set(LAB_BIN ${CMAKE_BINARY_DIR}/bin)
set(LAB_WAVES ${CMAKE_BINARY_DIR}/waves)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${LAB_BIN})
set(CMAKE_LIBRARY_OUTPUT_DIRECTORY ${LAB_BIN})
set(CMAKE_BUILD_RPATH_USE_ORIGIN ON)

# The cache serves every clone of the repository, wherever it lies. Precompiled headers need the sloppiness.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
                                    CCACHE_SLOPPINESS=pch_defines,time_macros ${CCACHE})
endif()
find_program(WINDRES x86_64-w64-mingw32-windres REQUIRED)
find_package(GTest REQUIRED)
find_package(Freetype REQUIRED)
find_path(LAB_FONTS LiberationSans-Regular.ttf REQUIRED
          PATHS /usr/share/fonts/truetype/liberation /usr/share/fonts/truetype/liberation2)

# Asserts stay in: they cost little, and a broken promise must not pass for a result. Unique symbols would keep
# plug-ins and their libraries in memory for ever.
set(CMAKE_CXX_FLAGS_RELWITHDEBINFO "-O2 -g1")
add_compile_options(-Wall -Wextra -Werror -Woverloaded-virtual -Wno-missing-field-initializers -fno-gnu-unique
                    -Wno-restrict) # g++ 12 sees it in assigning a literal to a string
if(LAB_SANITIZE)
    set(CMAKE_CXX_FLAGS_RELWITHDEBINFO "-O1 -g1")
    # The sanitizers' own code misleads the warning about uninitialized values.
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer
                        -Wno-maybe-uninitialized)
    add_link_options(-fsanitize=address,undefined)
endif()
include_directories(${CMAKE_SOURCE_DIR})

# What ./run builds: the program with all its plug-ins, no tests.
add_custom_target(laboratory)

# lab_library(NAME [FILE name.dll] SOURCES … [LIBS …] [RESOURCES script.rc])
# A shared library. FILE is its name on disk where something looks it up by that name.
function(lab_library name)
    cmake_parse_arguments(ARG "" "FILE;RESOURCES" "SOURCES;LIBS" ${ARGN})
    add_library(${name} SHARED ${ARG_SOURCES})
    target_link_libraries(${name} PUBLIC ${ARG_LIBS})
    if(ARG_FILE)
        set_target_properties(${name} PROPERTIES PREFIX "" SUFFIX "" OUTPUT_NAME ${ARG_FILE})
    endif()
    if(ARG_RESOURCES)
        lab_resources(${name} ${ARG_RESOURCES})
    endif()
endfunction()

# lab_plugin(NAME [TRIAL] SOURCES … RESOURCES script.rc [MODEL …] [PICTURES …] [TESTS …] [LIBS …])
# NAME.sim beside the program: sources, plug-in frame and resources. MODEL names the sources that know physics and no
# windows, PICTURES the code that draws icons and bitmaps. TESTS make the program NAME_test, which has the model and a
# desk that works the plug-in as a student does. A TRIAL plug-in serves the tests of a library: it stands beside
# them, where the program does not find it.
#
# A plug-in is linked anew whenever gliv changes, since the catalogue leaves out plug-ins that are older than gliv.dll.
function(lab_plugin name)
    cmake_parse_arguments(ARG "TRIAL" "RESOURCES" "SOURCES;MODEL;PICTURES;TESTS;LIBS" ${ARGN})
    add_library(${name} MODULE ${ARG_SOURCES})
    lab_plugin_code(${name})
    lab_headers_from(${name} plugin_frame)
    set(libraries plugin_shared ${ARG_LIBS} gliv)
    if(ARG_MODEL) # without the common headers it shows that it needs no windows
        add_library(${name}_model OBJECT ${ARG_MODEL})
        lab_plugin_code(${name}_model)
        list(PREPEND libraries ${name}_model)
    endif()
    target_link_libraries(${name} PRIVATE plugin_frame ${libraries})
    target_link_options(${name} PRIVATE -Wl,--version-script=${CMAKE_SOURCE_DIR}/cmake/plugin.exports)
    set_target_properties(${name} PROPERTIES PREFIX "" SUFFIX .sim
                                             LINK_DEPENDS ${CMAKE_SOURCE_DIR}/cmake/plugin.exports)
    if(NOT LAB_SANITIZE) # the sanitizers' own functions come with the program
        target_link_options(${name} PRIVATE -Wl,-z,defs)
    endif()
    if(ARG_PICTURES)
        lab_pictures(${name} ${ARG_PICTURES})
    endif()
    lab_resources(${name} ${ARG_RESOURCES})
    if(ARG_TRIAL)
        set_target_properties(${name} PROPERTIES LIBRARY_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/tests)
    else()
        add_dependencies(laboratory ${name})
        add_test(NAME all_plugins_test/${name} COMMAND all_plugins_test --gtest_filter=*/${name})
        # A plug-in that is not found has no tests, which would pass.
        set_tests_properties(all_plugins_test/${name} PROPERTIES FAIL_REGULAR_EXPRESSION "Running 0 tests")
    endif()
    if(ARG_TESTS)
        lab_test(${name}_test SOURCES ${ARG_TESTS} LIBS ${libraries} simulation_desk)
        # At the end: the folder of those headers comes after the libraries that have trial plug-ins.
        cmake_language(EVAL CODE "cmake_language(DEFER DIRECTORY [[${CMAKE_SOURCE_DIR}]]
            CALL lab_headers_from ${name}_test plugin_test_headers)")
        add_dependencies(${name}_test ${name})
    endif()
endfunction()

# lab_headers(TARGET header.h): precompiles the header with the target, from which others reuse it.
function(lab_headers target header)
    target_precompile_headers(${target} PRIVATE ${header})
    # Precompiled headers know the paths of their clone: those of another one, from the cache, don't fit.
    set_target_properties(${target} PROPERTIES CXX_COMPILER_LAUNCHER "")
endfunction()

# lab_headers_from(TARGET OTHER): uses the other target's. The cache would only double the time: it reads them whole
# for every source, and they differ in every clone.
function(lab_headers_from target other)
    target_precompile_headers(${target} REUSE_FROM ${other})
    set_target_properties(${target} PROPERTIES CXX_COMPILER_LAUNCHER "")
endfunction()

# lab_plugin_code(TARGET): for code that goes into plug-ins. They define equal names, so only their entry points are
# seen from outside. The frame itself is an object library of this kind: add_library(plugin_frame OBJECT …).
function(lab_plugin_code target)
    target_compile_options(${target} PRIVATE -fvisibility=hidden)
endfunction()

# lab_resources(TARGET script.rc): compiles the resource script and embeds it in the module, where TModule finds it.
# Scripts that it includes are followed. Pictures that lab_pictures draws for the target are found under their bare
# names; other files that the script takes in stand in the target's property LAB_RESOURCE_INPUTS.
function(lab_resources target script)
    get_filename_component(base ${script} NAME_WE)
    set(compiled ${CMAKE_CURRENT_BINARY_DIR}/${base}.res)
    set(embedding ${CMAKE_CURRENT_BINARY_DIR}/${base}_resources.cpp)
    get_filename_component(path ${script} ABSOLUTE)
    get_filename_component(folder ${path} DIRECTORY)
    lab_picture_directory(${target} pictures)
    set(preprocessor -E -xc-header -DRC_INVOKED -MD -MF ${compiled}.d -MQ ${compiled})
    list(TRANSFORM preprocessor PREPEND --preprocessor-arg=)
    add_custom_command(
        OUTPUT ${compiled}
        COMMAND ${WINDRES} --preprocessor=gcc ${preprocessor} -c 65001 -I ${CMAKE_SOURCE_DIR} -I ${folder}
                -I ${pictures} -O res ${path} ${compiled}
        DEPENDS ${path} $<TARGET_PROPERTY:${target},LAB_RESOURCE_INPUTS>
        DEPFILE ${compiled}.d
        COMMENT "Compiling the resources of ${target}"
        VERBATIM)
    file(CONFIGURE OUTPUT ${embedding} @ONLY CONTENT [[
asm(".section .winres,\"aR\",@progbits\n"
    ".balign 4\n"
    ".incbin \"@compiled@\"\n"
    ".previous\n");
]])
    set_source_files_properties(${embedding} PROPERTIES OBJECT_DEPENDS ${compiled} SKIP_PRECOMPILE_HEADERS ON)
    target_sources(${target} PRIVATE ${embedding})
endfunction()

# lab_pictures(TARGET source.cpp …): builds and runs the module's drawing code, which defines DrawPictures() (see
# artwork/pictures/README.md), before its resource script is compiled. May stand in a subfolder of the target's.
function(lab_pictures target)
    lab_picture_directory(${target} pictures)
    lab_run_maker(${target} picture ${pictures} stamp ${ARGN})
    set_property(TARGET ${target} APPEND PROPERTY LAB_RESOURCE_INPUTS ${stamp})
endfunction()

# lab_waves(TARGET source.cpp …): the same for sounds. The code defines MakeWaves() (see artwork/waves/wave.h), and its
# files stand in ${LAB_WAVES} before the target is ready.
function(lab_waves target)
    file(MAKE_DIRECTORY ${LAB_WAVES})
    lab_run_maker(${target} wave ${LAB_WAVES} stamp ${ARGN})
endfunction()

function(lab_picture_directory target result)
    get_target_property(directory ${target} BINARY_DIR)
    file(MAKE_DIRECTORY ${directory}/pictures)
    set(${result} ${directory}/pictures PARENT_SCOPE)
endfunction()

# Makes a program of the sources and the picture or the wave tool, and runs it in the directory when it has changed.
function(lab_run_maker target tool directory result)
    list(GET ARGN 0 first)
    get_filename_component(base ${first} NAME_WE)
    set(maker ${target}_${base}_maker)
    set(stamp ${CMAKE_CURRENT_BINARY_DIR}/${maker}.stamp)
    add_executable(${maker} ${ARGN})
    target_link_libraries(${maker} PRIVATE ${tool}_tool)
    set_target_properties(${maker} PROPERTIES RUNTIME_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/makers)
    add_custom_command(
        OUTPUT ${stamp}
        COMMAND ${maker}
        COMMAND ${CMAKE_COMMAND} -E touch ${stamp}
        DEPENDS ${maker}
        WORKING_DIRECTORY ${directory}
        COMMENT "Making the ${tool}s of ${target}"
        VERBATIM)
    add_custom_target(${maker}_run DEPENDS ${stamp})
    add_dependencies(${target} ${maker}_run)
    set(${result} ${stamp} PARENT_SCOPE)
endfunction()

# lab_test(NAME SOURCES … [LIBS …] [FILTER pattern] [DISPLAY]): one GoogleTest program, run as one test; with
# DISPLAY on an X server of its own.
function(lab_test name)
    cmake_parse_arguments(ARG "DISPLAY" "FILTER" "SOURCES;LIBS" ${ARGN})
    list(TRANSFORM ARG_FILTER PREPEND --gtest_filter=)
    add_executable(${name} ${ARG_SOURCES})
    target_link_libraries(${name} PRIVATE ${ARG_LIBS} GTest::gtest_main)
    set_target_properties(${name} PROPERTIES RUNTIME_OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/tests
                                             BUILD_RPATH ${LAB_BIN})
    if(ARG_DISPLAY)
        lab_display_test(${name})
    else()
        add_test(NAME ${name} COMMAND ${name} ${ARG_FILTER})
    endif()
endfunction()

# lab_display_test(PROGRAM): runs it as a test on a screen of 1366 × 768.
function(lab_display_test name)
    add_test(NAME ${name} COMMAND xvfb-run -a -s "-screen 0 1366x768x24" $<TARGET_FILE:${name}>)
    # The desktop libraries keep much until the end; servers that start at once would choose the same number.
    set_tests_properties(${name} PROPERTIES ENVIRONMENT ASAN_OPTIONS=detect_leaks=0 RESOURCE_LOCK display)
endfunction()
