// `caller` tells Babel's Expo preset for whom it builds, as the bundler does for the real app.
// The plugin loads lazy code as `require` does: Jest has no `import()`.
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
  // Native kits are published as they were written, Fastify's cookie kit as an ES module. The other packages run as they are.
  transformIgnorePatterns: [
    "/node_modules/(?!@?expo|[^/]*/?[^/]*react-native|@react-navigation|@noble|cookie/|marked|nitro-core|standard-navigation)",
    "/node_modules/(react-native-reanimated/plugin|@react-native/babel-preset)/",
  ],
  setupFilesAfterEnv: ["<rootDir>/scripts/testing/setup.ts"],
});

module.exports = {
  // Every server begins with the whole demo community, and on a busy machine that takes its time.
  testTimeout: 30_000,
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
      // Fastify's cookie kit is written as an ES module.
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
