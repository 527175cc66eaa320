/*
 * Drives the drift watcher with a fake clock and fake timers, and checks when the effects are
 * reduced and restored. Each test begins in adaptive mode on Android with nothing reduced, since
 * other platforms never reduce.
 */
import { Platform } from "react-native";
import { reportRuntimeStress, watchRenderDrift } from "./autoDegrade";
import { settings } from "./settings";

let now = 0;
let stop = () => {};

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, "OS", "android");
  jest.spyOn(performance, "now").mockImplementation(() => now);
  jest.spyOn(console, "warn").mockImplementation();
  jest.spyOn(console, "info").mockImplementation();
  settings.change({ performanceMode: "adaptive", runtimePerformanceState: { isAutoDegraded: false } });
  stop = watchRenderDrift();
});
afterEach(() => stop());

/** Simulates timer ticks that are the given number of milliseconds late. */
function tick(late: number, times = 1) {
  for (let count = 0; count < times; count++) {
    // The clock must move before the timer fires, because the callback reads it to work out the
    // drift.
    now += 1000 + late;
    jest.advanceTimersByTime(1000);
  }
}
const state = () => settings.get().runtimePerformanceState;

test("lasting lag reduces the effects until it has been gone for two minutes", () => {
  // The heavy count goes 1, 0, 1 and reaches the limit of 2 only with the next late tick.
  tick(300);
  tick(0);
  tick(300);
  expect(state()).toEqual({ isAutoDegraded: false });
  tick(300);
  expect(state()).toEqual({ isAutoDegraded: true, reason: "render" });

  tick(0, 119);
  // One late tick discards 119 calm ones, so the count to 120 starts again.
  tick(300);
  tick(0, 119);
  expect(state().isAutoDegraded).toBe(true);
  tick(0);
  expect(state()).toEqual({ isAutoDegraded: false });
});

test("a screen can report lag, which is ignored in battery saver mode", () => {
  reportRuntimeStress("scroll");
  // Ignored, as the effects are already reduced, so the first reason remains.
  reportRuntimeStress("render");
  expect(state()).toEqual({ isAutoDegraded: true, reason: "scroll" });

  stop();
  settings.change({ performanceMode: "battery_saver" });
  stop = watchRenderDrift();
  expect(state()).toEqual({ isAutoDegraded: false });
  reportRuntimeStress("scroll");
  tick(500, 5);
  expect(state()).toEqual({ isAutoDegraded: false });
});
