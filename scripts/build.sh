#!/usr/bin/env bash
# The browser build, the bundles for both phones and the phones' generated projects, in dist/.
set -eu
cd "$(dirname "$0")/.."
export CI=1 EXPO_NO_TELEMETRY=1 EXPO_OFFLINE=1

# First what ends soon when a plugin or a permission is broken; apart from the project that `npm run android` keeps.
project=$(mktemp -d)
trap 'rm -rf "$project"' EXIT
ln -s "$PWD"/{app.config.ts,assets,node_modules,scripts} "$project"
cp package.json "$project"
npx expo prebuild --no-install "$project"

npx expo export --platform all --output-dir dist "$@"
mkdir dist/native
cp -r "$project"/{android,ios} dist/native
