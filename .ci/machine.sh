# What the scripts need from the machine. Sourced by ./play, ./test and .ci/run: "need graphics fonts screen mouse".

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

NO_SDK="Please install the .NET 10 SDK; https://dotnet.microsoft.com/download has it."
has_sdk() { dotnet --list-sdks 2>/dev/null | grep -E '^[1-9][0-9]\.' >/dev/null; }

# grep reads to the end here: with pipefail, stopping early would count as a failure of what feeds it.
has_library() { PATH=$PATH:/sbin ldconfig -p 2>/dev/null | grep -F "$1" >/dev/null; }

# Not all of these folders exist, which must not count as a failure either.
has_font() {
    local folders=(/usr/share/fonts /usr/local/share/fonts "$HOME/.fonts" "$HOME/.local/share/fonts")
    [ -n "$(find "${folders[@]}" -type f 2>/dev/null | grep -iE "$1")" ]
}

# Prints the Debian packages that are missing for one need.
missing_for() {
    case $1 in
    graphics)
        has_library libEGL.so.1 || echo libegl1
        has_library libGL.so.1 || echo libgl1
        ls /usr/lib/*/dri/*_dri.so >/dev/null 2>&1 || echo libgl1-mesa-dri
        has_library libfontconfig.so.1 || echo libfontconfig1
        ;;
    window)
        local library
        for library in libX11.so.6:libx11-6 libXext.so.6:libxext6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 \
            libXfixes.so.3:libxfixes3 libXrandr.so.2:libxrandr2 libXss.so.1:libxss1 libGLX_mesa.so.0:libglx-mesa0; do
            has_library "${library%%:*}" || echo "${library##*:}"
        done
        # Some Wayland desktops leave title and edges of a window to the program.
        [ -z "${WAYLAND_DISPLAY:-}" ] || has_library libdecor-0.so.0 || echo libdecor-0-plugin-1-cairo
        ;;
    fonts)
        has_font 'noto ?sans ?cjk' || echo fonts-noto-cjk
        has_font quicksand || echo fonts-quicksand
        has_font manrope || echo fonts-manrope
        ;;
    screen) command -v Xvfb >/dev/null || echo xvfb ;;
    mouse) command -v xdotool >/dev/null || echo xdotool ;;
    esac
}

# Installs what is missing on Debian; elsewhere says what it is and goes on.
need() {
    [ "$(uname -s)" = Linux ] || return 0
    local packages what
    packages=$(for what in "$@"; do missing_for "$what"; done | sort -u | tr '\n' ' ')
    [ -n "$packages" ] || return 0
    if ! command -v apt-get >/dev/null; then
        echo "Missing on this machine (names of the Debian packages): $packages" >&2
        return 0
    fi
    local as_root=
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null || ! { [ -t 0 ] || sudo -n true 2>/dev/null; }; then
            echo "Please install as root: apt-get install $packages" >&2
            return 1
        fi
        as_root=sudo
    fi
    echo "Installing once: $packages"
    # shellcheck disable=SC2086
    if ! { $as_root apt-get update -qq &&
        $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $packages >/dev/null; }; then
        echo "Could not install: $packages" >&2
        return 1
    fi
}

has_display() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || [ "$(uname -s)" != Linux ]; }

# Starts a virtual screen of the given size on a free number and sets DISPLAY. Its memory can be read at $SCREEN_FILES.
start_screen() {
    SCREEN_FILES=$(mktemp -d)
    local number=$SCREEN_FILES/number
    Xvfb -displayfd 3 -screen 0 "$1x24" -fbdir "$SCREEN_FILES" -nolisten tcp 3>"$number" 2>"$SCREEN_FILES/log" &
    SCREEN_PID=$!
    local tries
    for tries in $(seq 100); do
        [ -s "$number" ] && break
        sleep 0.05
    done
    [ -s "$number" ] || { cat "$SCREEN_FILES/log" >&2; return 1; }
    DISPLAY=:$(cat "$number")
    export DISPLAY
}

stop_screen() {
    [ -z "${SCREEN_PID:-}" ] || kill "$SCREEN_PID" 2>/dev/null || true
    [ -z "${SCREEN_FILES:-}" ] || rm -rf "$SCREEN_FILES"
}
