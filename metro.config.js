const { getConfig } = require("expo/config");
const { getDefaultConfig } = require("expo/metro-config");

// With live bindings, every module that imports all of React keeps its own copy of React's exports: 1 MB in all.
// Without them an index file loads all that it names, and an exported `let` must not change once its module has run.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS = "0";

const config = getDefaultConfig(__dirname);
// The browser reads codes with WebAssembly, shipped with the app.
config.resolver.assetExts.push("wasm");
// The app's settings and its folder are written into its modules, and all projects of a machine share one cache:
// another checkout, or other settings, must not find the old modules there.
config.cacheVersion = JSON.stringify([__dirname, getConfig(__dirname).exp.extra]);
// A module runs when it is first used: the start waits for what the first screen needs, not for all of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
