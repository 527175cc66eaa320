/*
 * Checks how a seminar's next start is found from its schedule entries, and how services are
 * sorted by it. Entries hold local times in the service's timezone, while the expected values are
 * UTC, so 19:00 in Moscow is 16:00Z. The current time is passed in, which keeps the results
 * independent of the day the tests run.
 */
import { findNextStart, sortSeminars } from "./seminarDates";
import type { BookableService, ServiceScheduleEntry } from "./serviceRecords";

/**
 * Active at 19:00 but without a day, so each case adds its own date or weekday.
 */
const entry = (values: Partial<ServiceScheduleEntry>): ServiceScheduleEntry => ({
  id: 1,
  isActive: true,
  timeStart: "19:00",
  specificDate: "",
  dayOfWeek: undefined,
  ...values,
});

const now = Date.parse("2027-03-03T09:30Z"); // a Wednesday, 12:30 in Moscow

// "7:5" is read as 07:05, which has passed at 12:30. An empty time counts as midnight, which is
// 21:00Z of the day before, and 25:99 is limited to 23:59.
test.each<[string, Partial<ServiceScheduleEntry>, string | undefined]>([
  ["later today", { dayOfWeek: 3 }, "2027-03-03T16:00Z"],
  ["that has passed today is next week", { dayOfWeek: 3, timeStart: "7:5" }, "2027-03-10T04:05Z"],
  ["continues in the next week", { dayOfWeek: 1 }, "2027-03-08T16:00Z"],
  ["on a fixed date", { specificDate: "2027-03-05" }, "2027-03-05T16:00Z"],
  ["without a time", { specificDate: "2027-03-05", timeStart: "" }, "2027-03-04T21:00Z"],
  ["at an invalid time", { specificDate: "2027-03-05", timeStart: "25:99" }, "2027-03-05T20:59Z"],
  ["over", { specificDate: "2027-03-03", timeStart: "12:00" }, undefined],
  ["on an unreadable date", { specificDate: "soon" }, undefined],
  ["called off", { specificDate: "2027-03-05", isActive: false }, undefined],
  ["on an invalid weekday", { dayOfWeek: 7 }, undefined],
  ["without a day", {}, undefined],
])("a seminar in Moscow %s", (_, values, start) => {
  const service = { schedules: [entry(values)], timezone: "Europe/Moscow" };
  expect(findNextStart(service, now)).toBe(start && Date.parse(start));
});

test.each([
  // Already Wednesday night in Vladivostok, still Tuesday evening in New York.
  ["Asia/Vladivostok", "2027-03-03T14:30Z", "2027-03-10T09:00Z"],
  ["America/New_York", "2027-03-03T02:30Z", "2027-03-04T00:00Z"],
  // Daylight saving time begins before the next date.
  ["America/New_York", "2027-03-11T01:00Z", "2027-03-17T23:00Z"],
])("every Wednesday at seven in %s, asked at %s", (timezone, now, start) => {
  // New York is at UTC-5 on 3 March and at UTC-4 on 17 March, so seven in the evening moves from
  // 00:00Z to 23:00Z. Adding days of 24 hours to an instant would miss that by an hour.
  expect(findNextStart({ schedules: [entry({ dayOfWeek: 3 })], timezone }, Date.parse(now))).toBe(
    Date.parse(start),
  );
});

test("sorts by next date, and puts services without a date last", () => {
  const service = (id: number, ...schedules: ServiceScheduleEntry[]) =>
    ({ id, schedules, timezone: "Europe/Moscow" }) as BookableService;
  const services = [
    service(1),
    service(2, entry({ specificDate: "2027-04-01" })),
    service(3),
    service(4, entry({ specificDate: "2027-05-01" }), entry({ dayOfWeek: 4 })),
  ];
  // The earliest entry counts: service 4 is next on Thursday, 4 March, ahead of 1 April for
  // service 2. Of the two without a date, the higher id comes first.
  expect(sortSeminars(services, now).map(({ service }) => service.id)).toEqual([4, 2, 3, 1]);
});
