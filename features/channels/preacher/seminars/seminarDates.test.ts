/*
 * Checks how the next start of a seminar is found from its schedule, and how seminars are ordered
 * by it. All cases share one fixed moment as the present, so the results don't depend on the day
 * the tests run.
 */
import type { BookableService, ServiceScheduleEntry } from "features/services";
import { findNextStart, sortSeminars } from "./seminarDates";

/**
 * A date and time without an offset is read as local time. findNextStart also goes by the device's
 * clock, so the tests hold in any timezone.
 */
const at = (text: string) => new Date(text).getTime();
const now = at("2027-03-03T12:30"); // a Wednesday
/**
 * By default an entry has neither a date nor a weekday, so each case adds the one it needs.
 */
const entry = (values: Partial<ServiceScheduleEntry>): ServiceScheduleEntry => ({
  id: 1,
  isActive: true,
  timeStart: "19:00",
  specificDate: "",
  ...values,
});

// Weekdays count from Sunday as 0. From Wednesday, 3, to Monday, 1, it is (1 - 3 + 7) % 7 = 5
// days, which gives March 8. "7:5" reads as 07:05, already past at 12:30, so a week is added.
// "25:99" is cut to the highest hour and minute.
test.each<[string, Partial<ServiceScheduleEntry>, string | undefined]>([
  ["later today", { dayOfWeek: 3 }, "2027-03-03T19:00"],
  ["missed today, so in a week", { dayOfWeek: 3, timeStart: "7:5" }, "2027-03-10T07:05"],
  ["over the end of the week", { dayOfWeek: 1 }, "2027-03-08T19:00"],
  ["a day of the calendar, wherever one lives", { specificDate: "2027-03-05" }, "2027-03-05T19:00"],
  ["without a time", { specificDate: "2027-03-05", timeStart: "" }, "2027-03-05T00:00"],
  ["at a time that no clock shows", { specificDate: "2027-03-05", timeStart: "25:99" }, "2027-03-05T23:59"],
  ["over", { specificDate: "2027-03-03", timeStart: "12:00" }, undefined],
  ["on a day that nobody can read", { specificDate: "soon" }, undefined],
  ["called off", { specificDate: "2027-03-05", isActive: false }, undefined],
  ["on an eighth day of the week", { dayOfWeek: 7 }, undefined],
  ["on no day", {}, undefined],
])("a seminar %s", (_, values, start) => {
  expect(findNextStart([entry(values)], now)).toBe(start && at(start));
});

test("the next seminar comes first, those without a date last", () => {
  // The cast allows for objects with just an id and schedules, which is all that sortSeminars
  // reads.
  const service = (id: number, ...schedules: ServiceScheduleEntry[]) =>
    ({ id, schedules }) as BookableService;
  const services = [
    service(1),
    service(2, entry({ specificDate: "2027-04-01" })),
    service(3),
    service(4, entry({ specificDate: "2027-05-01" }), entry({ dayOfWeek: 4 })),
  ];
  // Service 4 leads because its Thursday entry falls on March 4, ahead of its own date in May and
  // of service 2 in April. Those without a start follow by falling id.
  expect(sortSeminars(services, now).map(({ service }) => service.id)).toEqual([4, 2, 3, 1]);
});
