/*
 * Exercises the sleep timer through its rendered buttons and, in the last test, by calling
 * `setSleepTimer` directly. Fake timers stand in for waiting, while spies on the player's `pause`
 * and the dialog's `alert` record the outcome. The timer, the chosen minutes and the playing item
 * live in modules rather than in the component, so they outlast a render and carry over between
 * tests.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { audioPlayerService } from "../audioPlayerService";
import { nowPlaying, playbackProgress } from "../nowPlaying";
import { SleepTimer } from "./SleepTimer";
import { setSleepTimer, sleepMinutes } from "./sleeping";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

const pause = jest.spyOn(audioPlayerService, "pause");
const alert = jest.spyOn(dialog, "alert");
const { t } = getTranslation();
const press = (title: string) => fireEvent.press(screen.getByRole("button", { name: title }));
/**
 * The async variant also lets promise callbacks run between timers, and `act` applies the
 * resulting renders.
 */
const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));

beforeAll(textsReady);
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  pause.mockResolvedValue();
  alert.mockResolvedValue();
  // Something must be playing, or the end of the timer returns before it pauses.
  nowPlaying.set({ title: "Bowls", artist: "", artwork: "", state: "playing", rate: 1 });
});

test("only the latest choice stops the sound", async () => {
  await render(<SleepTimer>{null}</SleepTimer>);
  await press("10m");
  await pass(5);
  await press("30m");
  // Minute 34 in total: the 10m choice would have fired at minute 10, and the 30m one, made at
  // minute 5, is due at 35.
  await pass(29);
  expect(pause).not.toHaveBeenCalled();
  await pass(1);
  expect(pause).toHaveBeenCalledTimes(1);
  expect(alert.mock.lastCall?.[0].message).toBe(t("multimedia.sleepTimer.stopped"));
});

test("can be switched off, and continues after leaving the player", async () => {
  const player = await render(<SleepTimer>{null}</SleepTimer>);
  await press("10m");
  await press(t("multimedia.sleepTimer.off"));
  expect(alert.mock.lastCall?.[0].message).toBe(t("multimedia.sleepTimer.disabled"));
  await pass(60);
  expect(pause).not.toHaveBeenCalled();
  await press(`${t("multimedia.sleepTimer.title")}: 20m`);
  await player.unmount();
  await pass(20);
  expect(pause).toHaveBeenCalledTimes(1);
});

test("stops the sound while timers are suspended, and is reset by a sign-out", () => {
  setSleepTimer(10);
  jest.setSystemTime(Date.now() + 10 * 60_000); // changes the clock without running timers
  playbackProgress.set({ position: 600, duration: 0 });
  expect(pause).toHaveBeenCalledTimes(1);
  // Set again because the pause has already reset the minutes to 0, which would make the last
  // check pass without the sign-out.
  setSleepTimer(10);
  nowPlaying.set(undefined);
  expect(sleepMinutes.get()).toBe(0);
});
