test.each([
  [" Off ", false],
  ["0", false],
  ["disabled", false],
  ["", true],
  ["maybe", true],
  [undefined, true],
])("a build value of %j means %s", (value, isOn) => {
  jest.resetModules();
  jest.doMock("platform/buildValues", () => ({ buildValue: () => value }));
  expect(require("./featureFlags").FEATURE_FLAGS.queryLayer).toBe(isOn);
});
