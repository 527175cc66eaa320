// `caller` gives Babel's Expo preset the target platform, as Metro does for the real app.
// The plugin converts `import()` to `require`, as Jest doesn't support it.
const buildFor = (caller) => ({
  "\\.m?[jt]sx?$": [
    "babel-jest",
    {
      caller: { name: "metro", bundler: "metro", ...caller },
      plugins: ["@babel/plugin-transform-dynamic-import"],
    },
  ],
});

const shared = {
  modulePaths: ["<rootDir>"],
  testMatch: ["**/*.test.{ts,tsx}"],
};

const phone = (platform, folders) => ({
  ...shared,
  displayName: platform,
  preset: "jest-expo",
  haste: { defaultPlatform: platform, platforms: ["android", "ios", "native"] },
  roots: folders.map((folder) => `<rootDir>/${folder}`),
  resolver: "react-native-worklets/jest/resolver.js",
  transform: buildFor({ platform, supportsReactCompiler: true }),
  // Only these packages are transformed: React Native's are published as source code, some others as ES modules.
  transformIgnorePatterns: [
    "/node_modules/(?!@?expo|[^/]*/?[^/]*react-native|@react-navigation|@noble|cookie/|marked|nitro-core|standard-navigation)",
    "/node_modules/(react-native-reanimated/plugin|@react-native/babel-preset)/",
  ],
  setupFilesAfterEnv: ["<rootDir>/scripts/testing/setup.ts"],
});

module.exports = {
  // Each test server starts with the whole demo community, which takes seconds on a busy machine.
  testTimeout: 30_000,
  testSequencer: "<rootDir>/scripts/testing/longestFirst.js",
  projects: [
    phone("ios", ["app", "core", "features", "i18n", "platform", "scripts/testing"]),
    phone("android", ["scripts/testing"]),
    {
      ...shared,
      displayName: "server",
      testEnvironment: "node",
      roots: ["<rootDir>/server", "<rootDir>/scripts"],
      testPathIgnorePatterns: ["<rootDir>/scripts/testing/"],
      transform: buildFor({ platform: "web", isServer: true }),
      // `cookie` (a dependency of Fastify) is an ES module.
      transformIgnorePatterns: ["/node_modules/(?!cookie/)"],
    },
    {
      ...shared,
      displayName: "simulation",
      testEnvironment: "node",
      roots: ["<rootDir>/simulation"],
      globalSetup: "<rootDir>/simulation/world/buildApp.ts",
      transform: buildFor({ platform: "web", isServer: true }),
      transformIgnorePatterns: ["/node_modules/(?!cookie/)"],
    },
  ],
};
