# shellcheck shell=sh
# What the commands in the root share. To be read in (". tools/setup.sh") from the root folder.

# npm writes this file last, when all its packages are there.
fetched=tools/AssetBuilder/node_modules/.package-lock.json

# Installs Debian packages, or names the one command that does.
install_packages() {
    [ $# -gt 0 ] || return 0
    if ! command -v apt-get >/dev/null; then
        echo "Please install these first (names as in Debian): $*" >&2
        exit 1
    elif [ "$(id -u)" = 0 ]; then
        as=
    elif command -v sudo >/dev/null && { [ -t 0 ] || sudo -n true 2>/dev/null; }; then
        as=sudo
    else
        echo "Please run this once as root:  apt-get install -y --no-install-recommends $*" >&2
        exit 1
    fi
    echo "These Debian packages are missing, and are installed now, with all that they need: $*"
    case " $* " in *" npm "*) echo "npm alone needs some 370 more, which take a few minutes …" ;; esac
    get="$as env DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends $*"
    $get >/dev/null 2>&1 || { $as apt-get update -qq && $get >/dev/null; } && return
    echo "They could not be installed. Please see to it, and try again." >&2
    exit 1
}

# What it takes to build the game: the .NET SDK, and npm for the icons, lettering and instruments.
# Debian packages that the caller needs beside them are asked for in the same breath.
need_builder() {
    export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
    # Small servers and containers have no ICU library, and the SDK doesn't need it for this.
    export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
    # It answers only where there is an SDK that global.json accepts.
    if ! dotnet --version >/dev/null 2>&1; then
        wanted=$(sed -nE 's/.*"version": "([0-9]+).*/\1/p' global.json)
        echo "Please install the .NET $wanted SDK first: https://dotnet.microsoft.com/download" >&2
        command -v dotnet >/dev/null && dotnet --list-sdks | sed 's/^/Here is only /; s/ \[.*//' >&2
        exit 1
    fi
    [ -e "$fetched" ] || command -v npm >/dev/null || set -- nodejs npm "$@"
    install_packages "$@"
}

# Names what is missing of the libraries that a window needs on Linux. A desktop has them all, but for the one that draws title bars where
# the desktop leaves that to programs.
missing_for_window() {
    [ "$(uname)" = Linux ] || return 0
    known=$(/sbin/ldconfig -p 2>/dev/null) || return 0
    while read -r library packages; do
        case $known in *"$library "*) ;; *) echo "$packages" ;; esac
    done <<LIBRARIES
libGL.so.1 libgl1
libX11.so.6 libx11-6
libXext.so.6 libxext6
libXcursor.so.1 libxcursor1
libXi.so.6 libxi6
libXrandr.so.2 libxrandr2
libXfixes.so.3 libxfixes3
libxkbcommon.so.0 libxkbcommon0
libasound.so.2 libasound2
$(case ${WAYLAND_DISPLAY:+$XDG_CURRENT_DESKTOP} in *GNOME* | *weston*) echo libdecor-0.so.0 libdecor-0-0 libdecor-0-plugin-1-cairo ;; esac)
LIBRARIES
}

# Whether something that a thing is built of has changed since: is_old THING SOURCES…
is_old() {
    thing=$1
    shift
    # Fetching packages touches the asset builder's folder but changes nothing.
    [ ! -e "$thing" ] || [ -n "$(find "$@" -name node_modules -prune -o -newer "$thing" ! -path tools/AssetBuilder -print | head -n 1)" ]
}

# Runs a dotnet command that builds something. It speaks when that fails, but then always, and before it takes minutes.
build() {
    [ -d artifacts/obj ] || echo "Fetching libraries and building. The first time this takes some minutes …" >&2
    mkdir -p artifacts
    # The projects build on each other, so further processes would only cost their start.
    dotnet "$@" -m:1 -v q -nologo --tl:off >artifacts/build.txt 2>&1 && return
    code=$?
    if grep -m 1 'error NU1301' artifacts/build.txt >&2; then
        echo "Libraries are still to be fetched from the internet, which can't be reached now. Please try again when it can." >&2
        return 1
    fi
    faults=$(grep -E 'error|warning' artifacts/build.txt | sort -u)
    echo "${faults:-$(cat artifacts/build.txt)}" >&2
    echo "The build has failed: 'dotnet $1 $2' ended with code $code." >&2
    [ $code -lt 128 ] || echo "Something has killed it. Is there enough free memory?" >&2
    return 1
}

# Makes artifacts/play, the finished game, unless it is up to date.
build_game() {
    built=artifacts/play/built
    is_old $built src/Engine src/Game src/Phone src/Server src/Desktop assets tools/AssetBuilder Directory.Build.props Directory.Packages.props global.json || return 0
    # shellcheck disable=SC2046
    need_builder $(missing_for_window)
    if [ -e $built ]; then
        echo "Something is new: building the game …"
    else
        echo "Building the game …"
    fi
    mkdir -p artifacts/play
    touch artifacts/play/begun
    build publish src/Desktop -c Release -o artifacts/play &&
        build build tools/AssetBuilder -c Release &&
        dotnet artifacts/bin/AssetBuilder/release/AssetBuilder.dll &&
        mv artifacts/play/begun $built
}

# Makes artifacts/serve, the server alone, unless it is up to date.
build_server() {
    is_old artifacts/serve/built src/Engine src/Server src/Serve assets/server assets/dictionary tools/AssetBuilder/Words \
        Directory.Build.props Directory.Packages.props global.json || return 0
    need_builder
    mkdir -p artifacts/serve/dictionary
    touch artifacts/serve/begun
    build publish src/Serve -c Release -o artifacts/serve &&
        build build tools/AssetBuilder -c Release &&
        dotnet artifacts/bin/AssetBuilder/release/AssetBuilder.dll &&
        cp artifacts/content/dictionary/meanings.txt artifacts/serve/dictionary/ &&
        mv artifacts/serve/begun artifacts/serve/built
}

# A .NET that lies in a place of its own is found through this. The command may be a script that lies elsewhere: then .NET itself tells.
if [ -z "${DOTNET_ROOT-}" ] && command -v dotnet >/dev/null; then
    DOTNET_ROOT=$(dirname "$(readlink -f "$(command -v dotnet)")")
    [ -d "$DOTNET_ROOT/host/fxr" ] || DOTNET_ROOT=$(dotnet --list-runtimes | sed -nE 's|^Microsoft.NETCore.App .*\[(.*)[/\\]shared[/\\].*|\1|p' | tail -n 1)
    export DOTNET_ROOT
fi
