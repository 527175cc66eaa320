import { formatDuration, formatFileSize, formatTime } from "./formats";

test.each([
  [0, "0 B"],
  [512, "512.0 B"],
  [1536, "1.5 KB"],
  [1024 ** 2, "1.0 MB"],
  [1024 ** 4, "1024.0 GB"], // larger units would be missing
])("%d bytes are written as %s", (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text);
});

test.each([
  [59, "59s", "0:59"],
  [600, "10:00", "10:00"],
  [3605, "60:05", "60:05"],
  [Number.NaN, "0:00", "0:00"],
])("%d seconds are written as %s and %s", (seconds, text, time) => {
  expect([formatDuration(seconds), formatTime(seconds)]).toEqual([text, time]);
});
