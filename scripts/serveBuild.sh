#!/usr/bin/env bash
# Builds the app for the browser and serves it at http://localhost:8082 for the browser tests.
set -eu
cd "$(dirname "$0")/.."
export CI=1 EXPO_NO_TELEMETRY=1 EXPO_OFFLINE=1
npx expo export --platform web --output-dir dist/e2e
exec npx tsx scripts/serveFolder.ts dist/e2e 8082
