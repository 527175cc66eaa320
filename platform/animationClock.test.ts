test("a frame is never older than an animation that has begun", () => {
  // The browser's next frame was due at 100, and is drawn at 500, when long work is done.
  const draw = jest.fn();
  globalThis.window = { requestAnimationFrame: (callback: FrameRequestCallback) => callback(100) } as never;
  jest.spyOn(performance, "now").mockReturnValue(500);
  require("./animationClock.web");
  const clock = globalThis as unknown as { _getAnimationTimestamp: () => number };
  clock._getAnimationTimestamp = () => 0; // as the kit does when it loads

  window.requestAnimationFrame(draw);
  expect(draw).toHaveBeenLastCalledWith(100);
  expect(clock._getAnimationTimestamp()).toBe(500);
  window.requestAnimationFrame(draw);
  expect(draw).toHaveBeenLastCalledWith(500);
});
