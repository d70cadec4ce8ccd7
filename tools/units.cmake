# Small files would read the same headers and instantiate the same templates again and again. So the files of a room
# are compiled together, up to 16 in a unit; more would make the build slow after a small change. Local names of the
# files in a room must differ.
#
# JoinIntoUnits(RESULT TOP FILE…) writes the units for files below the folder TOP. Units name their files relative to
# TOP, so that other worktrees find them in the compiler's cache.
function(JoinIntoUnits result top)
    set(rooms "")
    foreach(file IN LISTS ARGN)
        file(RELATIVE_PATH file ${CMAKE_SOURCE_DIR}/${top} ${file})
        if(file MATCHES "^(app/composition|cloud/server|(game|kit|ads)/[^/]+)/" AND top STREQUAL "src")
            set(room ${CMAKE_MATCH_1})
        elseif(file MATCHES "^(game/[^/]+|[^/]+)/" AND top STREQUAL "tests")
            set(room ${CMAKE_MATCH_1})
        elseif(file MATCHES "^(engine/[^/]+|[^/]+)/")
            set(room ${CMAKE_MATCH_1})
        else()
            set(room top)
        endif()
        string(REPLACE "/" "-" room ${room})
        list(APPEND rooms ${room})
        list(APPEND lines_${room} "#include \"${file}\"")
    endforeach()
    list(REMOVE_DUPLICATES rooms)

    set(units "")
    foreach(room IN LISTS rooms)
        set(size 16)
        if(room STREQUAL "app-composition")
            # Each of its files includes a whole room.
            set(size 4)
        endif()
        list(LENGTH lines_${room} count)
        math(EXPR last "${count} - 1")
        foreach(first RANGE 0 ${last} ${size})
            list(SUBLIST lines_${room} ${first} ${size} lines)
            list(JOIN lines "\n" text)
            set(unit ${CMAKE_BINARY_DIR}/units/${top}-${room}-${first}.cpp)
            # This writes only units that have changed.
            file(CONFIGURE OUTPUT ${unit} CONTENT "${text}\n")
            list(APPEND units ${unit})
        endforeach()
    endforeach()
    set(${result} ${units} PARENT_SCOPE)
endfunction()

# BuildQuickly(OPTIONS UNIT…) compiles the units with these options, and with the standard headers read only once. The
# compiler gets the headers from its standard input, in the root folder, so that the result contains no path and is the
# same in every worktree.
function(BuildQuickly options)
    set(headers ${CMAKE_SOURCE_DIR}/tools/standard_headers.h)
    set(read ${CMAKE_BINARY_DIR}/standard_headers.pch)
    add_custom_command(
        OUTPUT ${read}
        COMMAND sh -c "\"$@\" <\"$0\"" ${headers} ${CMAKE_CXX_COMPILER} -std=c++20 -pthread -D_GLIBCXX_ASSERTIONS
            ${options} -g1 -fpch-instantiate-templates -Xclang -fno-pch-timestamp -x c++-header - -o ${read}
        WORKING_DIRECTORY /
        DEPENDS ${headers}
        COMMENT "Reading the standard headers"
        VERBATIM)
    set_source_files_properties(${ARGN} PROPERTIES COMPILE_OPTIONS "${options};-include-pch;${read}" OBJECT_DEPENDS ${read})
endfunction()
