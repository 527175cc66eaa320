import { markNewDays } from "./newDay";

test("a day separator precedes the first message of each day in the device's time zone", () => {
  const at = (...time: [number, number, number, number, number]) => new Date(...time).toISOString();
  const times = [
    at(2027, 0, 3, 23, 59),
    at(2027, 0, 4, 0, 0),
    at(2027, 0, 4, 23, 59),
    at(2027, 0, 5, 0, 1),
    undefined, // from the assistant
  ];
  const messages = times.map((createdAt, id) => ({ id: String(id), createdAt }));
  const look = (hasOlder: boolean) =>
    markNewDays(messages, "2027-01-05", hasOlder).map((row) => ("day" in row ? row.day : row.id));
  expect(look(false)).toEqual(["2027-01-03", "0", "2027-01-04", "1", "2", "2027-01-05", "3", "4"]);
  expect(look(true)).toEqual(["0", "2027-01-04", "1", "2", "2027-01-05", "3", "4"]);
});
