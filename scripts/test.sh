#!/usr/bin/env bash
# Types, lint, unit tests, browser tests.
set -eu
cd "$(dirname "$0")/.."
npx tsc
npx biome check .
npx jest --silent
npx playwright test
