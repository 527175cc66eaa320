/*
 * Tests how stored reading positions and font sizes are read back, including values in older
 * formats. Each case writes raw text to the store first, so parsing is tested along with the range
 * limits.
 */
import { asyncStore } from "platform/asyncStore";
import { lastRead } from "./lastRead";
import { changeSize, readerFontSize, toOfferedSize } from "./readerFont";

// Jest hoists this call above the imports, so the modules under test get the stub.
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));

test("reads the last position in the format of earlier versions", async () => {
  await asyncStore.setItem("last_read_bg_7", "12");
  expect(await lastRead("bg", 7).get()).toEqual({ verse: 12 });
  const place = { canto: 10, chapter: 3, verse: 0 };
  await lastRead("bg", 7).set(place);
  expect(await lastRead("bg", 7).get()).toEqual(place);
  expect(await lastRead("bg").get()).toBeNull();
});

// Columns: stored text, size in rooms, size in the settings, size after one step up. For "34",
// rooms keep 34, the settings fall back to 16, and a step gives 16 + 2 = 18. For "30", the step is
// capped at 30.
test.each([
  ["34", 34, 16, 18],
  ["30", 30, 30, 30],
  ["12pt", 12, 12, 14],
  ["11", 16, 16, 18],
  ["large", 16, 16, 18],
])(
  "the stored size %s is %d in rooms, %d in the settings, and %d after one step up",
  async (text, ...sizes) => {
    await asyncStore.setItem("reader_font_size", text);
    const size = await readerFontSize.get();
    expect([size, toOfferedSize(size), changeSize(size, 1)]).toEqual(sizes);
  },
);
