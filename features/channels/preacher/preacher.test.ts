/*
 * Checks the pure helpers behind a preacher's editing screens: how a stop's values become a
 * request, how list items are moved, and how a biography is written. Two tests pass their results
 * through JSON, which drops undefined keys, so they compare what a request body would hold.
 */
import { movePlace } from "../movePlace";
import { readBio, writeBio } from "./biography/bioValues";
import { emptyPoint, typePlace, writePoint } from "./roadmap/pointValues";

test("a stop loses its coordinates when its address changes, unless the old address is typed again", () => {
  const pune = { ...emptyPoint, title: " Pune ", address: "Pune, India", latitude: 18.5, longitude: 73.8 };
  // The edit clears both coordinates and "Delhi" differs from the stored address, so writePoint
  // doesn't restore them. The timezone goes too, because there is no event time.
  const sent = writePoint({ ...pune, ...typePlace({ address: "Delhi" }) }, pune);
  expect(JSON.parse(JSON.stringify(sent))).toEqual({
    title: "Pune",
    status: "future",
    city: "",
    address: "Delhi",
    note: "",
  });
  const again = { ...pune, ...typePlace({ address: pune.address }) };
  expect(writePoint(again, pune)).toMatchObject({ latitude: 18.5, longitude: 73.8 });
});

// An index outside the list, such as 3 of 3 items, leaves the order as it was.
test("moves items up and down, but not past the ends", () => {
  expect(movePlace(["a", "b", "c"], 0, 1)).toEqual(["b", "a", "c"]);
  expect(movePlace(["a", "b", "c"], 2, -1)).toEqual(["a", "c", "b"]);
  expect(movePlace(["a", "b", "c"], 3, -1)).toEqual(["a", "b", "c"]);
});

test("leaves empty fields out of a profile and keeps the order of its events", () => {
  // The blank title " " drops its event despite the description, yet "Left home" keeps position 2,
  // its index before the drop.
  const event = (title: string, description = "") => ({ key: title, title, eventDate: "", description });
  const values = {
    ...readBio(null),
    organizationName: "ISKCON",
    departureDate: "2020-01-05",
    events: [event("Born"), event(" ", "?"), event("Left home ", " ")],
  };
  expect(JSON.parse(JSON.stringify(writeBio(values)))).toEqual({
    bio: "",
    birthPlace: "",
    organizationName: "ISKCON",
    mathKey: "ISKCON",
    events: [
      { title: "Born", position: 0 },
      { title: "Left home", position: 2 },
    ],
  });
});
