#!/usr/bin/env bash
# Builds the browser app, the bundles for both phones and the phones' generated projects, in dist/.
set -eu
cd "$(dirname "$0")/.."
export CI=1 EXPO_NO_TELEMETRY=1 EXPO_OFFLINE=1

# The projects first, since a broken plugin fails here within seconds. They are generated in a temporary folder, which
# leaves the project of `npm run android` as it is.
project=$(mktemp -d)
trap 'rm -rf "$project"' EXIT
ln -s "$PWD"/{app.config.ts,assets,node_modules,scripts} "$project"
cp package.json "$project"
npx expo prebuild --no-install "$project"

npx expo export --platform all --output-dir dist "$@"
mkdir dist/native
cp -r "$project"/{android,ios} dist/native
