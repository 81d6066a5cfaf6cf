#!/usr/bin/env bash
# Installs the system packages that the game needs, and with "tests" also those of its tests. Debian as root installs them, others are told.
set -u
packages=(libegl1 libgl1-mesa-dri libgl1 fonts-noto-core fonts-noto-cjk flite)
# a test starts a sound server of its own; beside a desktop's other one it would displace that one, so the test is skipped there
[ "${1:-}" = tests ] && ! command -v pipewire-pulse >/dev/null && packages+=(pulseaudio)

command -v dpkg-query >/dev/null || exit 0
installed=$(dpkg-query -W -f='${db:Status-Status} ${Package}\n' "${packages[@]}" 2>/dev/null)
missing=()
for package in "${packages[@]}"; do
  [[ $'\n'$installed$'\n' == *$'\n'"installed $package"$'\n'* ]] || missing+=("$package")
done
[ ${#missing[@]} -eq 0 ] && exit 0

if [ "$(id -u)" -ne 0 ]; then
  echo "Missing system packages. Please run: sudo apt-get install ${missing[*]}" >&2
  exit 1
fi

echo "Installing ${missing[*]}"
export DEBIAN_FRONTEND=noninteractive
install=(apt-get install -y --no-install-recommends -o DPkg::Lock::Timeout=120 "${missing[@]}")
"${install[@]}" >/dev/null 2>&1 && exit 0
apt-get update >/dev/null && "${install[@]}" >/dev/null && exit 0
echo "Could not install ${missing[*]}" >&2
exit 1
