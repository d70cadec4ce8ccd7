# What ./play and ./test share; they load this file from the top folder.

# Tools from elsewhere, conda's for example, do not find the system's libraries.
PATH=/usr/bin:$PATH

# Installs the packages of packages.txt that are missing; with "all" also those that only the tests need. If none is
# missing, it asks for no password and needs no network.
InstallPackages()
{
    local packages missing install settings sudo=
    packages=$(if [ "$1" = all ]; then cat; else sed '/^# Only for/,$d'; fi <packages.txt | grep -v '^#')
    # A later clang counts as clang-19.
    missing=$(comm -23 <(sort <<<"$packages") \
        <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' ${packages//-19/-??} 2>/dev/null |
            sed -n 's/-[2-9][0-9]/-19/; s/^installed //p' | sort))
    [ -z "$missing" ] && return
    if ! command -v apt-get >/dev/null; then
        echo "This system has no apt-get. Use Debian 12 or later; a container or a virtual machine will do." >&2
        exit 1
    fi

    install="apt-get -q update && apt-get -q satisfy -y --no-install-recommends '$(
        sed -E 's/(.*)-19(.*)/& | \1\2 (>= 1:19)/' <<<"$missing" | paste -sd,)'"
    # By default, the package would start a database that keeps running.
    if grep -q '^postgresql$' <<<"$missing"; then
        settings=/etc/postgresql-common/createcluster.d
        install="mkdir -p $settings && echo create_main_cluster = false >$settings/no-cluster.conf && $install"
    fi
    [ "$(id -u)" = 0 ] || sudo=$(command -v sudo)
    if [ "$(id -u)" = 0 ] || [ -n "$sudo" ]; then
        echo "Installing $(echo $missing)" >&2
        $sudo env DEBIAN_FRONTEND=noninteractive sh -c "$install" >&2 && return
    fi
    echo "Some packages are missing. Run this as root, then start again:" >&2
    echo "    $install" >&2
    exit 1
}

# Runs a tool without the shell's settings, which may be meant for another compiler. In a container the user may have no
# home for the compiler's cache.
Clean()
{
    local home=~
    [ -w "$home" ] || home=$PWD/build
    env -i HOME="$home" LANG=C.UTF-8 PATH="$PATH" "$@"
}

# Build FOLDER TYPE TARGET: builds a target in build/FOLDER and is silent when there is nothing to do.
Build()
{
    local folder=build/$1 lock log jobs
    local origin=$(pwd -P; dpkg-query -W 'clang-??' libc6-dev linux-libc-dev 'libstdc++-*-dev')
    if ! mkdir -p "$folder" 2>/dev/null || [ ! -w "$folder" ]; then
        echo "You may not write to $(pwd)/$folder. Delete build as root, or copy the project to your home folder." >&2
        exit 1
    fi
    # Another run at the same time waits here. Otherwise it would replace programs that this one has already started.
    # The lock is on the folder itself, so that is emptied below but never replaced.
    exec {lock}<"$folder"
    flock -n $lock || { echo "Waiting for another build in $folder" >&2; flock $lock; }
    # After an update of the compiler or of the system's headers, the compiler refuses the headers that it has prepared.
    # Ninja does not notice, because packaged files have old dates. And CMake finds nothing after the folder was moved.
    if [ "$origin" != "$(cat "$folder/origin" 2>/dev/null)" ]; then
        if ! ln -sfn . "$folder/link" 2>/dev/null; then
            echo "The disk of $(pwd) has no links, like most USB sticks. Copy the project to your home folder." >&2
            exit 1
        fi
        if [[ $(pwd) =~ ['][#;$"|*?<>\'] ]]; then
            echo "CMake cannot build in $(pwd), because of the ${BASH_REMATCH[0]} in this path. Rename the folder." >&2
            exit 1
        fi
        echo "Building everything; this takes a few minutes" >&2
        find "$folder" -mindepth 1 -delete
        log=$(Clean cmake -S . -B "$folder" -G Ninja -DCMAKE_BUILD_TYPE="$2" 2>&1) || { echo "$log" >&2; exit 1; }
        echo "$origin" >"$folder/origin"
    fi
    # When memory runs out, the system ends a compiler, and nothing tells why. Each takes up to half a gigabyte, and a
    # container may have less than its machine.
    jobs=$({
        nproc
        awk '/^MemAvailable/ { print int($2 / 5e5) }' /proc/meminfo
        awk '/[0-9]/ { print int($1 / 5e8) }' /sys/fs/cgroup/memory.max
    } 2>/dev/null | sort -n | head -1)
    # A long build prints its progress after each tenth; all other output comes from the compiler.
    Clean NINJA_STATUS='[%f %t] ' ninja -C "$folder" -j $((jobs > 1 ? jobs : 1)) "$3" 2>&1 | mawk -W interactive '
        /^\[[0-9]+ [0-9]+\] / {
            tenth = int(substr($1, 2) * 10 / ($2 + 0))
            if ($2 + 0 > 30 && tenth > told) print "Built " (told = tenth) * 10 " %"
            next
        }
        !/^(ninja: (no work to do|Entering directory)|-- )/' >&2
    [ "${PIPESTATUS[0]}" = 0 ] || exit 1
    exec {lock}>&-
}
