# Sourced by ./play and ./test: checks the prerequisites and provides a virtual screen where there is no display.

say() { echo "$*" >&2; }

need_dotnet() {
    dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return
    say "Driftrow needs the .NET 10 SDK (the command dotnet). Install it, then start again."
    exit 1
}

has_display() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || [ "$(uname)" != Linux ]; }

# Installs Xvfb, the Mesa software renderer and the X11 libraries that the window library loads, if any is missing.
need_virtual_screen() {
    if ! command -v dpkg-query >/dev/null; then
        command -v xvfb-run >/dev/null && return
        say "There is no display here. Install Xvfb, xauth and Mesa's software renderer, then start again."
        exit 1
    fi

    local missing=() name
    for name in xvfb xauth libgl1 libgl1-mesa-dri libglx-mesa0 libx11-6 libxext6 libxrandr2 libxinerama1 libxcursor1 libxi6 libxtst6; do
        dpkg-query -W -f '${db:Status-Status}\n' "$name" 2>/dev/null | grep -qx installed || missing+=("$name")
    done
    [ ${#missing[@]} -eq 0 ] && return

    local as_root=()
    [ "$(id -u)" -eq 0 ] || as_root=(sudo)
    if [ "$(id -u)" -eq 0 ] || command -v sudo >/dev/null; then
        say "Installing ${missing[*]}"
        "${as_root[@]}" apt-get update -qq </dev/null >&2
        "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
            apt-get install -y -qq --no-install-recommends "${missing[@]}" </dev/null >&2 && return
    fi
    say "These packages are missing. Install them as root, then start again: apt-get install ${missing[*]}"
    exit 1
}

# Runs a command on the real display, or on a virtual one if there is none.
on_a_screen() {
    if has_display; then
        "$@"
    else
        need_virtual_screen
        # Without -noreset the server restarts when its last client leaves, and refuses the next one meanwhile.
        xvfb-run -a -s "-screen 0 1920x2160x24 -nolisten tcp -noreset" "$@"
    fi
}
