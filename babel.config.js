// A component that the React Compiler can't handle fails the build instead of being skipped in silence.
module.exports = (api) => {
  api.cache(true);
  return {
    presets: [["babel-preset-expo", { "react-compiler": { panicThreshold: "all_errors" } }]],
  };
};
