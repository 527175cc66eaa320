test("a frame's timestamp is never older than an animation that has already started", () => {
  // The next frame was scheduled for 100, and is rendered at 500 after a long task.
  const draw = jest.fn();
  globalThis.window = { requestAnimationFrame: (callback: FrameRequestCallback) => callback(100) } as never;
  jest.spyOn(performance, "now").mockReturnValue(500);
  require("./animationClock.web");
  const clock = globalThis as unknown as { _getAnimationTimestamp: () => number };
  clock._getAnimationTimestamp = () => 0; // as react-native-worklets does when it loads

  window.requestAnimationFrame(draw);
  expect(draw).toHaveBeenLastCalledWith(100);
  expect(clock._getAnimationTimestamp()).toBe(500);
  window.requestAnimationFrame(draw);
  expect(draw).toHaveBeenLastCalledWith(500);
});
