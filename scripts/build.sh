#!/usr/bin/env bash
# The browser build and the bundles for both phones, in dist/.
set -eu
cd "$(dirname "$0")/.."
export CI=1 EXPO_NO_TELEMETRY=1 EXPO_OFFLINE=1
npx expo export --platform all --output-dir dist "$@"
