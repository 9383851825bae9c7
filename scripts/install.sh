#!/usr/bin/env bash
# Installs the packages and, with --with-chromium, a browser for the tests, unless they are there already.
set -eu
cd "$(dirname "$0")/.."

# npm writes this file at the end of an installation. If it is missing or older than the lock file, packages are missing.
if [ ! node_modules/.package-lock.json -nt package-lock.json ]; then
  npm ci --no-audit --no-fund
  touch node_modules/.package-lock.json
fi

if [ "${1:-}" = --with-chromium ] && ! command -v chromium >/dev/null; then
  sudo=$([ "$(id -u)" = 0 ] || echo sudo)
  $sudo apt-get update -qq
  $sudo apt-get install -y -qq --no-install-recommends chromium
fi
