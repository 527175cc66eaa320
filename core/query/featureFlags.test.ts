// Checks how a build value switches a flag.
test.each([
  [" Off ", false],
  ["0", false],
  ["disabled", false],
  ["", true],
  ["maybe", true],
  [undefined, true],
])("the build value %j sets the flag to %s", (value, isOn) => {
  // `FEATURE_FLAGS` is computed on import, so each case must load the module anew.
  jest.resetModules();
  jest.doMock("platform/buildValues", () => ({ buildValue: () => value }));
  expect(require("./featureFlags").FEATURE_FLAGS.queryLayer).toBe(isOn);
});
