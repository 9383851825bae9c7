#!/usr/bin/env bash
# Measures the speed of the browser build relative to a nearly empty app with the same packages.
# `npm run bench -- --no-build` measures the last build.
set -eu
cd "$(dirname "$0")/.."
export CI=1 EXPO_NO_TELEMETRY=1 EXPO_OFFLINE=1
out=$PWD/dist/bench

build() { npx expo export --platform web --output-dir "$out/$1" >"$out/$1.log" 2>&1 || { cat "$out/$1.log"; exit 1; }; }

if [ "${1:-}" != --no-build ]; then
  mkdir -p "$out"
  empty=$(mktemp -d)
  trap 'rm -rf "$empty"' EXIT
  cp scripts/bench/empty/* "$empty"
  ln -s "$PWD/node_modules" "$empty/node_modules"
  echo '{ "name": "empty", "version": "1.0.0", "main": "index.ts" }' >"$empty/package.json"
  (cd "$empty" && build empty)
  build app
fi

npx tsx scripts/bench/measure.ts "$out"
