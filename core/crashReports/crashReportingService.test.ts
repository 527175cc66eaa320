/*
 * Runs fresh copies of the service against a working reporter, one whose methods throw, and an
 * opener that throws. The tests check what reaches the reporter or the console, and that no
 * failure gets back to the caller.
 */
import type { OpenCrashReporter } from "platform/crashReporter.types";

/** The service loads its native module once, so each test needs a fresh copy. */
function startService(openCrashReporter: OpenCrashReporter) {
  let service!: typeof import("./crashReportingService").crashReportingService;
  jest.isolateModules(() => {
    // `doMock` isn't hoisted, so it can use the parameter, but it has to run before the `require`
    // below.
    jest.doMock("platform/crashReporter", () => ({ openCrashReporter }));
    service = require("./crashReportingService").crashReportingService;
  });
  return service;
}

const createReporter = () => ({
  setAttributes: jest.fn(),
  setUserId: jest.fn(),
  log: jest.fn(),
  recordError: jest.fn(),
});

test("release tags are sent as strings, and the caller's tags override the defaults", () => {
  const reporter = createReporter();
  startService(() => reporter).configureReleaseTags({ platform: "tablet", attempt: 2, flavour: undefined });
  const [tags] = reporter.setAttributes.mock.lastCall;
  // The number 2 arrives as "2", "tablet" replaces the default platform, and the undefined flavour
  // is left out.
  expect(tags).toMatchObject({ app_env: "development", platform: "tablet", attempt: "2" });
  expect(tags).not.toHaveProperty("flavour");
});

const loop: Record<string, unknown> = {};
loop.itself = loop;

// `JSON.stringify` throws for the last two, a circular object and a `toJSON` that returns a
// BigInt, so their message comes from `Object.prototype.toString`.
test.each([
  [new TypeError("boom"), "boom"],
  ["boom", "boom"],
  [{ code: 7 }, '{"code":7}'],
  [undefined, "undefined"],
  [loop, "[object Object]"],
  [Object.create(null, { toJSON: { value: () => 1n } }), "[object Object]"],
])("%p is recorded as an error", (thrown, message) => {
  const reporter = createReporter();
  startService(() => reporter).recordError(thrown, "js_error");
  expect(reporter.log).toHaveBeenCalledWith("js_error");
  expect(reporter.recordError).toHaveBeenCalledWith(expect.objectContaining({ message }));
});

test("errors go to the console without the native module, and one that fails never throws", () => {
  const write = jest.spyOn(console, "error").mockImplementation();
  jest.spyOn(console, "warn").mockImplementation();
  const fail = () => {
    throw new Error("broken");
  };

  startService(fail).recordError("boom", "js_error");
  expect(write).toHaveBeenCalledWith("[CrashReporting]", "js_error", new Error("boom"));

  // Here opening succeeds and each method throws. The calls below need no `expect`: an escaping
  // exception would fail the test.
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
