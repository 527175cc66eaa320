/*
 * Checks how a room is turned into form values and back into an update, and which fault blocks
 * saving.
 */
import { readRoom } from "../Room";
import { fillSettings, findMissing, writeSettings } from "./settingsForm";

/**
 * The spaces around two texts and the time offset are deliberate input: the texts must come back
 * trimmed, and 07:00 at +03:00 as 04:00 UTC.
 */
const room = readRoom({
  ID: 3,
  name: "Утро",
  description: " С чаем ",
  bookCode: "gita-mahatmya",
  currentChapter: 2,
  currentVerse: 13,
  language: "hi",
  location: " Москва ",
  startTime: "2030-05-09T07:00:00+03:00",
  showPurport: true,
} as never);

test("an unchanged form sends the room's own values, even a book that the app doesn't know", () => {
  expect(writeSettings(fillSettings(room))).toEqual({
    name: "Утро",
    description: "С чаем",
    bookCode: "gita-mahatmya",
    currentChapter: 2,
    currentVerse: 13,
    language: "hi",
    location: "Москва",
    startTime: "2030-05-09T04:00:00.000Z",
    showPurport: true,
  });
});

// `showPurport` survives as well, while the position returns to chapter 1, verse 1.
test("without a reading, only its language is kept", () => {
  expect(writeSettings({ ...fillSettings(room), isReading: false })).toEqual({
    name: "Утро",
    description: "С чаем",
    bookCode: "",
    currentChapter: 1,
    currentVerse: 1,
    language: "hi",
    location: "",
    startTime: null,
    showPurport: true,
  });
});

// A name of spaces counts as missing, and a missing book matters only while the reading is on.
test.each([
  [{ name: "  " }, "chat.roomNameRequired"],
  [{ bookCode: "" }, "reader.selectBook"],
  [{ bookCode: "", isReading: false }, undefined],
])("%j misses %s", (changes, missing) => {
  expect(findMissing({ ...fillSettings(room), ...changes })?.text).toBe(missing);
});
