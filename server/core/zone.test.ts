import { Zone } from "./zone";

test("hours of the day can run over midnight, and the last one belongs to them", () => {
  const at = Date.parse("2027-01-05T20:30Z"); // 02:00 in Kolkata
  const isBetween = (first: number, last: number) => new Zone("Asia/Kolkata").isBetween(first, last, at);
  const found = [isBetween(22, 2), isBetween(22, 1), isBetween(2, 8), isBetween(8, 20)];
  expect(found).toEqual([true, false, true, false]);
});

test("the day begins with the midnight there, also when the clocks have changed since", () => {
  const day = (zone: string, at: string) => new Date(new Zone(zone).startOfDay(Date.parse(at))).toISOString();
  expect(day("America/New_York", "2027-03-14T20:00Z")).toBe("2027-03-14T05:00:00.000Z");
  expect(day("Asia/Kolkata", "2027-03-14T20:00Z")).toBe("2027-03-14T18:30:00.000Z");
});
