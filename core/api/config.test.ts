/*
 * Checks how the server addresses follow from the platform and the build values. The config
 * computes its constants while it is being imported, so each case loads a new copy of it with its
 * own mocks.
 */
import type { Platform } from "react-native";

function load(platform: typeof Platform.OS, values: Record<string, string>): typeof import("./config") {
  // Without the reset, `require` would return the copy of the previous case. The mocks have to be
  // registered before it as well; `doMock` isn't moved to the top of the file, so it can use the
  // arguments.
  jest.resetModules();
  jest.doMock("platform/buildValues", () => ({ buildValue: (name: string) => values[name] }));
  jest.doMock("react-native", () => ({ Platform: { OS: platform } }));
  return require("./config");
}

const production = "https://api.selvara.example";

// The texts "null" and "undefined" count as no address. Android then uses the emulator's host, the
// others production.
test.each([
  ["android", "http://10.0.0.5:8080", "http://10.0.0.5:8080"],
  ["android", "null", "http://10.0.2.2:8000"],
  ["ios", undefined, production],
  ["ios", "http://LocalHost:8080", production], // localhost would be the phone itself
  ["web", "http://localhost:8080", "http://localhost:8080"],
  ["web", "undefined", production],
] as const)("on %s the address %s leads to %s", (platform, value, address) => {
  const { API_BASE_URL } = load(platform, value ? { API_BASE_URL: value } : {});
  expect(API_BASE_URL).toBe(address);
});

test("the WebSocket uses TLS whenever the API does", () => {
  // Replacing "http" by "ws" keeps the "s" of "https", which gives "wss".
  expect(load("ios", {}).WS_PATH).toBe("wss://api.selvara.example/api");
  expect(load("web", { API_BASE_URL: "http://localhost:8080" }).WS_PATH).toBe("ws://localhost:8080/api");
});

test("a build without APP_ENV is a development build", () => {
  expect(load("ios", { APP_ENV: "" }).APP_ENV).toBe("development");
  expect(load("ios", { APP_ENV: "production" }).APP_ENV).toBe("production");
});
