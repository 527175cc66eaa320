import type { OpenCrashKit } from "platform/crashKit.types";

/** The service looks for its kit once a run, so each test starts a run of its own. */
function startService(openCrashKit: OpenCrashKit) {
  let service!: typeof import("./crashReportingService").crashReportingService;
  jest.isolateModules(() => {
    jest.doMock("platform/crashKit", () => ({ openCrashKit }));
    service = require("./crashReportingService").crashReportingService;
  });
  return service;
}

const createKit = () => ({
  setAttributes: jest.fn(),
  setUserId: jest.fn(),
  log: jest.fn(),
  recordError: jest.fn(),
});

test("the release is tagged with texts, and a caller's own tags win", () => {
  const kit = createKit();
  startService(() => kit).configureReleaseTags({ platform: "tablet", attempt: 2, flavour: undefined });
  const [tags] = kit.setAttributes.mock.lastCall;
  expect(tags).toMatchObject({ app_env: "development", platform: "tablet", attempt: "2" });
  expect(tags).not.toHaveProperty("flavour");
});

const loop: Record<string, unknown> = {};
loop.itself = loop;

test.each([
  [new TypeError("boom"), "boom"],
  ["boom", "boom"],
  [{ code: 7 }, '{"code":7}'],
  [undefined, "undefined"],
  [loop, "[object Object]"],
  [Object.create(null, { toJSON: { value: () => 1n } }), "[object Object]"],
])("%p is recorded as an error", (thrown, message) => {
  const kit = createKit();
  startService(() => kit).recordError(thrown, "js_error");
  expect(kit.log).toHaveBeenCalledWith("js_error");
  expect(kit.recordError).toHaveBeenCalledWith(expect.objectContaining({ message }));
});

test("without a kit errors go to the console, and a kit that fails disturbs nobody", () => {
  const write = jest.spyOn(console, "error").mockImplementation();
  jest.spyOn(console, "warn").mockImplementation();
  const fail = () => {
    throw new Error("broken");
  };

  startService(fail).recordError("boom", "js_error");
  expect(write).toHaveBeenCalledWith("[CrashReporting]", "js_error", new Error("boom"));

  const service = startService(() => ({
    setAttributes: fail,
    setUserId: fail,
    log: fail,
    recordError: fail,
  }));
  service.configureReleaseTags();
  service.setUserContext(42);
  service.logBreadcrumb("app_bootstrap");
  service.recordError("boom", "js_error");
});
