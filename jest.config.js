const iPhone = require("jest-expo/jest-preset");
const android = require("jest-expo/android/jest-preset");

// A time zone with summer time, in which some days have 23 or 25 hours.
process.env.TZ = "Europe/Berlin";

function testsOn(displayName, { watchPlugins: _, ...preset }, which) {
  const [transformer, options] = preset.transform["\\.[jt]sx?$"];
  const compiled = { ...options, caller: { ...options.caller, supportsReactCompiler: true } };
  return {
    ...preset,
    displayName,
    // The React Compiler changes how components behave: tests run them compiled, as users do.
    // A test component that records its props needs "use no memo".
    transform: {
      "^(?!.*/node_modules/).*\\.tsx?$": [transformer, compiled],
      "\\.mjs$": [transformer, options],
      ...preset.transform,
    },
    setupFilesAfterEnv: ["<rootDir>/scripts/jestSetup.ts"],
    moduleNameMapper: { ...preset.moduleNameMapper, "^@/(.*)$": "<rootDir>/src/$1" },
    // These packages are ES modules, which Jest can't load untransformed.
    transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
      pattern.replace("(?!(", "(?!(immer|@noble|@reduxjs|react-redux|reselect|squire-rte|d3-[a-z]+|internmap|"),
    ),
    ...which,
  };
}

module.exports = {
  // Tests are slow on a busy machine.
  testTimeout: 30_000,
  projects: [
    testsOn("iPhone", iPhone, { testPathIgnorePatterns: ["/node_modules/", "/e2e/", "/dist/", "/try/"] }),
    testsOn("Android", android, { testMatch: ["<rootDir>/src/app/everyScreen.test.tsx"] }),
  ],
};
