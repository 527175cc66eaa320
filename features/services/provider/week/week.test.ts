/*
 * Checks the week helpers on plain values, from reading and writing a schedule to adding, copying
 * and validating windows. Reading a null schedule supplies the default week, and most cases
 * replace a single day of it. Windows are written as text such as "09:00-18:00", which keeps the
 * tables short.
 */
import type { DaySchedule } from "../../serviceRecords";
import { addWindow, copyDay, findProblem, listTimes, readWeek, switchDay, writeWeek } from "./week";

const defaults = readWeek(null);

/**
 * Builds a day that is on. "09:00-" gives a window with an empty end, and no arguments give a day
 * without windows.
 */
function day(...windows: string[]): DaySchedule {
  const slots = windows.map((window) => {
    const [startTime = "", endTime = ""] = window.split("-");
    return { startTime, endTime };
  });
  return { enabled: true, slots };
}

test("a new week is Monday to Friday from 9 to 18, without a limit", () => {
  const { weeklySlots, ...rest } = writeWeek(defaults);
  expect(Object.keys(weeklySlots)).toHaveLength(7);
  expect(weeklySlots).toMatchObject({ friday: day("09:00-18:00"), sunday: { enabled: false, slots: [] } });
  // A limit of 0 is written as undefined, and serializing leaves such a key out.
  expect(JSON.parse(JSON.stringify(rest))).toEqual({ slotDuration: 60, breakBetween: 0 });
});

test("keeps the stored schedule, but drops the windows of days off", () => {
  const tuesday = { ...day("10:00-11:00", "12:00-13:00"), enabled: false };
  const week = readWeek({
    weeklySlots: { tuesday },
    slotDuration: 50,
    breakBetween: 7,
    maxBookingsPerDay: 4,
  });
  // Monday isn't among the stored days, so it comes from the defaults. 50 is kept although the
  // session card doesn't offer it.
  expect(week).toMatchObject({ monday: defaults.monday, slotDuration: 50 });
  expect(writeWeek(week)).toMatchObject({
    weeklySlots: { tuesday: { enabled: false, slots: [] } },
    breakBetween: 7,
    maxBookingsPerDay: 4,
  });
  // Switching a day on starts again from the default window instead of bringing the old ones back.
  expect(switchDay(tuesday)).toEqual(day("09:00-18:00"));
});

test.each([
  [["09:00-18:00"], "19:00-20:00"],
  [[], "09:00-10:00"],
  [["09:00-21:00"], "22:00-23:00"],
  [["09:00-22:00"], "late"],
  [["09:00-23:30"], "late"],
  [["09:00-"], "late"],
  [["01:00-02:00", "03:00-04:00", "05:00-06:00", "07:00-08:00", "09:00-10:00"], "full"],
])("adds a window after %j: %s", (windows, next) => {
  const isRefused = next === "late" || next === "full";
  // After 22:00 the new window would end at 00:00, and after 23:30 it would start at 00:30. Both
  // wrap past midnight and fail the check that times increase. A missing end parses to -1 and
  // fails too.
  expect(addWindow(day(...windows))).toEqual(isRefused ? next : day(...windows, next));
});

test.each([
  [["09:00-12:00", "12:00-15:00"], undefined],
  [[], undefined],
  [["13:00-15:00", "09:00-13:30"], { day: "tuesday" }],
  [["10:30-09:30"], { day: "tuesday", window: { startTime: "10:30", endTime: "09:30" } }],
  [["09:00-"], { day: "tuesday", window: { startTime: "09:00", endTime: "" } }],
])("checks the windows %j: %j", (windows, problem) => {
  // Windows may touch, as at 12:00. They are sorted by start before the overlap check, so
  // 09:00-13:30 is found to run into 13:00-15:00 although it is listed second.
  expect(findProblem({ ...defaults, tuesday: day(...windows) })).toEqual(problem);
  expect(findProblem({ ...defaults, tuesday: { ...day(...windows), enabled: false } })).toBeUndefined();
});

test("copies windows to days that are on, and leaves days off alone", () => {
  const week = { ...defaults, monday: day("07:00-08:00") };
  const copied = copyDay(week, "monday");
  // Monday is the source, and the weekend is off by default, so neither is in the patch.
  expect(Object.keys(copied)).toEqual(["tuesday", "wednesday", "thursday", "friday"]);
  expect(copied.friday).toEqual(week.monday);
});

test("offers every half hour as a start, and only later ones as an end", () => {
  const window = { startTime: "22:30", endTime: "23:00" };
  expect(listTimes("startTime", window)).toHaveLength(48);
  // 23:30 is the last half hour of a day, as midnight would be written 00:00. Without a readable
  // start there is nothing to compare with, so no end is offered.
  expect(listTimes("endTime", window)).toEqual(["23:00", "23:30"]);
  expect(listTimes("endTime", { startTime: "", endTime: "" })).toEqual([]);
});
