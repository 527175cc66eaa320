/*
 * The name is the URI's last segment, and the type repeats that name's extension unchanged.
 */
import { namePhoto } from "./roomPhoto";

test.each([
  ["file:///cache/IMG 1.PNG", "IMG 1.PNG", "image/PNG"],
  ["blob:http://localhost/5f0c-11", "5f0c-11", "image/jpeg"],
  ["content://media/photos/", "room-image.jpg", "image/jpg"],
])("%s is sent as %s", (uri, name, type) => {
  expect(namePhoto(uri)).toEqual({ uri, name, type });
});
