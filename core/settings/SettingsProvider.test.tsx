/*
 * Renders hooks inside the real provider and checks slideshow timing, the separation of users, the
 * theme mode and the number of renders. The user id, picture addresses and app state are mocked,
 * so a test can switch users or send the app to the background. The settings live in a
 * module-level store that outlasts each rendered provider, so a test that signs in also signs out
 * at its end.
 */
import { act, renderHook } from "@testing-library/react-native";
import { changeSession } from "core/session/session";
import type { User } from "core/session/user";
import type { PropsWithChildren } from "react";
import { SettingsProvider, useSettings } from "./SettingsProvider";
import { settings } from "./settings";
import { useSetting } from "./useSetting";
import { getPresetUris } from "./wallpapers";

jest.mock("core/session/UserProvider", () => ({ useUserId: () => mockUserId }));
jest.mock("platform/pictures", () => ({
  getPictureAddress: ({ testUri }: { testUri: string }) => `https://selvara.app/${testUri}`,
}));

/**
 * Jest moves `jest.mock` calls above these declarations and only lets their factories use outside
 * variables whose names start with "mock". The values are read when the mocked functions run, not
 * when the mocks are created.
 */
let mockUserId: number | undefined;
const mockListeners = new Set<(state: string) => void>();
jest.mock("platform/appState", () => ({
  watchAppState: (listener: (state: string) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));

const wrapper = ({ children }: PropsWithChildren) => <SettingsProvider>{children}</SettingsProvider>;
/**
 * The asynchronous `act` also lets promises and effects started by the timers finish before the
 * next check.
 */
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const turn = (state: string) =>
  act(async () => {
    for (const listener of mockListeners) listener(state);
  });

test("the slideshow runs in the foreground, and a change of its settings doesn't shorten the current slide", async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(useSettings, { wrapper });
  const [first, second, third, fourth] = getPresetUris();
  const shown = () => result.current.activeWallpaper;
  expect(result.current).toMatchObject({ isSettingsLoaded: true, chatBackground: "#F2EFE6" });
  expect(shown()).toBe(first);

  await pass(30);
  expect(shown()).toBe(second);
  await turn("background");
  // Twenty intervals of 30 seconds pass in the background without a new slide.
  await pass(600);
  expect(shown()).toBe(second);
  await turn("active");
  await pass(30);
  expect(shown()).toBe(third);

  await pass(29);
  // Adding a slide restarts the timer 29 seconds into the current slide. The old timer would have
  // fired 1 second later, but the third slide stays for another full 30 seconds, checked as 29 +
  // 1.
  await act(() => result.current.addWallpaperSlide("own.jpg"));
  await pass(29);
  expect(shown()).toBe(third);
  await pass(1);
  expect(shown()).toBe(fourth);

  await act(() => result.current.setIsSlideshowEnabled(false));
  await pass(60);
  expect(shown()).toBe(result.current.portalBackground);
});

test("a photo used as chat background is only visible to its own user", async () => {
  const signIn = async (id?: number) => {
    mockUserId = id;
    changeSession({ user: id ? ({ ID: id } as User) : undefined });
    // The mocked `useUserId` can't trigger a render itself, so the provider only sees the new id
    // after this.
    await rerender(undefined);
  };
  const { result, rerender } = await renderHook(useSettings, { wrapper });
  const first = result.current.chatBackground;
  await signIn(1);
  await act(() => result.current.setChatBackground("own.jpg", "image"));
  // Signing out runs the provider's effect cleanup, which puts back the first backgrounds. User
  // 1's photo must later come from the stored settings.
  await signIn();
  expect(result.current.chatBackground).toBe(first);
  await signIn(2);
  expect(result.current.chatBackground).toBe(first);
  await signIn(1);
  expect(result.current.chatBackground).toBe("own.jpg");
  await signIn();
});

test("light or dark mode follows the device until the user chooses one", async () => {
  const { result } = await renderHook(useSettings, { wrapper });
  expect(result.current).toMatchObject({ isDarkMode: false, vTheme: { mode: "light" } });
  await act(() => result.current.setThemeMode("dark"));
  expect(result.current).toMatchObject({ isDarkMode: true, vTheme: { mode: "dark" } });
});

test("the next slide only re-renders components that show it", async () => {
  jest.useFakeTimers();
  const draw = jest.fn(() => useSetting("portalIconStyle"));
  await renderHook(draw, { wrapper });
  const shown = settings.get().portal.slide;
  const drawn = draw.mock.calls.length;
  await pass(30);
  // Shows that the slide did change, since otherwise an unchanged render count would prove
  // nothing.
  expect(settings.get().portal.slide).not.toBe(shown);
  expect(draw).toHaveBeenCalledTimes(drawn);
});
