import { Zone } from "./zone";

test("a range of hours can span midnight and includes its last hour", () => {
  const at = Date.parse("2027-01-05T20:30Z"); // 02:00 in Kolkata
  const isBetween = (first: number, last: number) => new Zone("Asia/Kolkata").isBetween(first, last, at);
  const found = [isBetween(22, 2), isBetween(22, 1), isBetween(2, 8), isBetween(8, 20)];
  expect(found).toEqual([true, false, true, false]);
});

test("the day begins at local midnight, even if the clocks have changed since", () => {
  const day = (zone: string, at: string) => new Date(new Zone(zone).startOfDay(Date.parse(at))).toISOString();
  expect(day("America/New_York", "2027-03-14T20:00Z")).toBe("2027-03-14T05:00:00.000Z");
  expect(day("Asia/Kolkata", "2027-03-14T20:00Z")).toBe("2027-03-14T18:30:00.000Z");
});
