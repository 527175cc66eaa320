/*
 * Checks that a move to another time zone keeps the hour on the clock and shifts the moment in
 * UTC.
 */
import { emptyFestival, moveFestival } from "./festivalValues";

test("a festival at six is at six in whichever time zone it takes place", () => {
  const start = { festivalTimezone: "Europe/Moscow", festivalStartAt: "2027-02-01T15:00:00.000Z" };
  // Moscow is at UTC+3, so 15:00Z is 18:00 there. Kolkata is at UTC+5:30, where 18:00 is 12:30Z.
  expect(moveFestival({ ...emptyFestival(0), ...start }, "Asia/Kolkata")).toMatchObject({
    festivalTimezone: "Asia/Kolkata",
    festivalStartAt: "2027-02-01T12:30:00.000Z",
  });
});
