/*
 * Runs the update hook together with the real release service; HTTP, the opening of addresses, the
 * build values and the installed build number are mocked. A test sets `androidRelease`, which the
 * fake server returns, and then starts the app, possibly several times. Storage is cleared before
 * each test but not between starts, so a later start sees what an earlier one has dismissed.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { exchange, type HttpRequest } from "core/api/http";
import { openAddress } from "core/openAddress";
import { buildValue } from "platform/buildValues";
import type { PropsWithChildren } from "react";
import { Platform } from "react-native";
import { useAndroidUpdate } from "./useAndroidUpdate";

jest.mock("core/api/http");
jest.mock("core/openAddress");
jest.mock("platform/buildValues", () => ({ buildValue: jest.fn() }));
// The installed build is 41, so the server's 42 is offered, and another 41 isn't.
jest.mock("platform/device", () => ({ buildNumber: "41" }));

const requests: HttpRequest[] = [];
let androidRelease: object | undefined;

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.replaceProperty(Platform, "OS", "android");
  jest.spyOn(console, "warn").mockImplementation();
  // Reads `androidRelease` at each request, so a test can publish another build between two
  // starts. When it is undefined, JSON leaves the key out and the server answers `{}`.
  jest.mocked(exchange).mockImplementation(async (request) => {
    requests.push(request);
    return { status: 200, headers: {}, text: JSON.stringify({ androidRelease }) };
  });
  // The last test expects no requests at all, so those of earlier tests have to go.
  requests.length = 0;
});

/**
 * The version code is text here, while the tests expect the number 42: the service has to convert
 * it.
 */
const newRelease = { downloadUrl: "https://selvara.example/42.apk", versionCode: "42" };

/** Starts the app, which checks for an update as soon as the splash is over. */
async function startApp() {
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  );
  return (await renderHook(() => useAndroidUpdate(true, false), { wrapper })).result;
}

test.each([
  ["a newer build", newRelease, 42],
  ["the installed build", { ...newRelease, versionCode: 41 }, undefined],
  ["a build without a number", { ...newRelease, versionCode: "new" }, undefined],
  ["a build without a URL", { ...newRelease, downloadUrl: " " }, undefined],
  ["no release", undefined, undefined],
])("%s (%j) offers version %s", async (_, published, offered) => {
  androidRelease = published;
  const app = await startApp();
  expect(app.current.release?.versionCode).toBe(offered);
});

test("a dismissed build isn't offered again, the next one is", async () => {
  androidRelease = newRelease;
  const app = await startApp();
  // `dismiss` clears the offer at once and stores the dismissal in the background. The second
  // start shows that it was stored.
  await act(() => app.current.dismiss());
  expect(app.current.release).toBeUndefined();
  expect((await startApp()).current.release).toBeUndefined();

  androidRelease = { ...newRelease, versionCode: 43 };
  expect((await startApp()).current.release?.versionCode).toBe(43);
});

test("the offer stays until the download has opened", async () => {
  androidRelease = newRelease;
  const app = await startApp();

  // The hook keeps the offer only if `openDownload` caught an error, so an address that didn't
  // open has to reach it as one.
  jest.mocked(openAddress).mockResolvedValueOnce(false);
  await act(() => app.current.download.run());
  expect(app.current.release?.versionCode).toBe(42);

  jest.mocked(openAddress).mockResolvedValueOnce(true);
  await act(() => app.current.download.run());
  expect(app.current.release).toBeUndefined();
  // An opened download is remembered like a dismissal, so build 42 isn't offered again.
  expect((await startApp()).current.release).toBeUndefined();
});

test.each([
  ["other phones", "ios", undefined],
  ["builds for Google's store", "android", "0"],
] as const)("%s never check for updates", async (_, system, setting) => {
  jest.replaceProperty(Platform, "OS", system);
  jest.mocked(buildValue).mockImplementation((name) => (name === "UPDATE_PROMPT" ? setting : undefined));
  await startApp();
  // Looks at the requests, as a missing offer could also mean that the server had nothing newer.
  expect(requests).toEqual([]);
});
