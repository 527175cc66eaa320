import { formatDuration, formatFileSize, formatTime } from "./formats";

test.each([
  [0, "en", "0 B"],
  [512, "en", "512.0 B"],
  [1536, "en", "1.5 KB"],
  [1536, "ru", "1,5 КБ"],
  [1024 ** 2, "en", "1.0 MB"],
  [1024 ** 4, "en", "1024.0 GB"], // there is no larger unit
] as const)("%d bytes in %s: %s", (bytes, language, text) => {
  expect(formatFileSize(bytes, language)).toBe(text);
});

test.each([
  [59, "59s", "0:59"],
  [600, "10:00", "10:00"],
  [3605, "60:05", "60:05"],
  [Number.NaN, "0:00", "0:00"],
])("%d seconds are formatted as %s and %s", (seconds, text, time) => {
  expect([formatDuration(seconds, "en"), formatTime(seconds)]).toEqual([text, time]);
});
