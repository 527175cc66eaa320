import { movePlace } from "../movePlace";
import { readBio, writeBio } from "./biography/bioValues";
import { emptyPoint, typePlace, writePoint } from "./roadmap/pointValues";

test("a stop whose address was typed anew is no longer where the old one was, unless it reads as before", () => {
  const pune = { ...emptyPoint, title: " Pune ", address: "Pune, India", latitude: 18.5, longitude: 73.8 };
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

test("things change places, and stay at the ends", () => {
  expect(movePlace(["a", "b", "c"], 0, 1)).toEqual(["b", "a", "c"]);
  expect(movePlace(["a", "b", "c"], 2, -1)).toEqual(["a", "c", "b"]);
  expect(movePlace(["a", "b", "c"], 3, -1)).toEqual(["a", "b", "c"]);
});

test("a life is sent without what nobody filled in, and its events keep their places", () => {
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
