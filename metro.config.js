const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);
// The browser reads codes with WebAssembly, shipped with the app.
config.resolver.assetExts.push("wasm");

module.exports = config;
