// The module reads the build value once, on loading, so each case loads it again. Blank offers all
// providers, unknown names none.
test.each([
  [undefined, ["google", "vk", "telegram"]],
  [" ", ["google", "vk", "telegram"]],
  ["email", []],
  ["email, VK", ["vk"]],
])("a build with %j offers %j", (value, offered) => {
  jest.resetModules();
  jest.doMock("platform/buildValues", () => ({ buildValue: () => value }));
  expect(require("./offeredProviders").offeredProviders).toEqual(offered);
});
